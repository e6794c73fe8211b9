// Nothing may cover the island when the player must tap a habitat or nursery. Dragon panels and the fusion
// are opened from many screens, which would stay open.
#pragma once

// Closes all screens and pop-ups on the HUD, without returning to the battle hub.
void clearWayToIsland();
