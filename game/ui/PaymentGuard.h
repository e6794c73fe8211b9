// Protects players from paying by accident when a price, or a video, replaces something free. For two seconds
// the button is grey and takes no payment. Each tap extends this time, but to three seconds at most, because a
// player who keeps tapping wants to pay.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

namespace PaymentGuard {

void protect(Node& button);
[[nodiscard]] bool allows(Node& button);  // call it for each tap before taking the payment

}  // namespace PaymentGuard
