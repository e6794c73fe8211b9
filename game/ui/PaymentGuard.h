// Protects players from paying by accident when a price, or a video, replaces something free. For about a
// second its button is grey and takes no payment. A tap extends this, but not for long: a player who keeps
// tapping wants to pay.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

namespace PaymentGuard {

void protect(Node& button);
[[nodiscard]] bool allows(Node& button);  // call it for each tap before taking the payment

}  // namespace PaymentGuard
