// The game's time never runs back. When the phone's clock is set back, waits, earnings and seasons go on from the latest time
// that the game has seen. The calendar is always the phone's.
//
// - By less than a day, as travellers do: the game's time stays ahead by those hours.
// - To a time within the last long pause: the phone had run ahead since that pause. The next start moves what was stamped
//   since then back, and what the wrong clock had ended, a season or a day of VIP, goes on.
// - Further: the phone is behind. Once its clock is past the game's time, that follows it again.
#pragma once

namespace GameClock {

// When the save is open and nothing else has read it yet.
void begin();
// Looks at the clock: when the app comes back, and each second.
void keepGoing();

}  // namespace GameClock
