// Before the player is asked to tap a habitat or a nursery, nothing may cover the island. A dragon's panel and the fusion
// are opened from many screens, which stay open below them.
#pragma once

// Closes the screens and pop-ups on the HUD. None of them leads back to the battle hub.
void clearWayToIsland();
