// Uncovers the island, so that the player can tap a habitat or nursery, or see the market. Needed because dragon
// panels, the fusion and the level-up pop-up are opened from many screens, which would stay open.
#pragma once

// Closes all screens and pop-ups on the HUD, without returning to the battle hub.
void clearWayToIsland();
