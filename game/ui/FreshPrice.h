// A price, or a video, that has taken the place of something free. For about a second it takes no payment, so that nobody
// pays who only tapped once too often. Its button is grey meanwhile, and a tap makes it wait anew, but never for long: who
// goes on tapping wants it.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

namespace FreshPrice {

void appearOn(Node& button);
[[nodiscard]] bool takesPayment(Node& button);  // asked by each tap, before it pays

}  // namespace FreshPrice
