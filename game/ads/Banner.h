// The banner during fights and the ball game, of the network that a remote value names. Without one, or while its banner
// isn't loaded, nothing happens; nor for a player who has ever paid.
#pragma once

namespace Banner {

void load();  // once, when the networks start
void show();
void remove();

}  // namespace Banner
