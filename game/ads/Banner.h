// The banner during battles and the ball game, of the network chosen by a remote value. Not shown when it
// isn't loaded, or to players who have ever paid.
#pragma once

namespace Banner {

void load();  // called once, when the networks start
void show();
void remove();

}  // namespace Banner
