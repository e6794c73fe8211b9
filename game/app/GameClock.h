// The game's time never runs back. When the phone's clock was set back, waits, earnings and seasons go on from the latest time
// that the game has seen; once the clock is past that, they follow it again. The calendar is always the phone's.
#pragma once

namespace GameClock {

// Looks at the clock: when the save is open, when the app comes back, and each second.
void keepGoing();

}  // namespace GameClock
