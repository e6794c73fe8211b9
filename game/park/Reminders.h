// The notifications that call the player back when something that he waits for is over. Every start and every return cancels
// all notifications, so they are scheduled anew when the island is there and whenever he leaves.
#pragma once

class ProductData;

namespace Reminders {

void remindOfEgg(const ProductData& egg);
// Of every wait that runs now, and those that come again and again. Only while the island is there.
void remindOfEverything();
// The same after a start, when the nurseries have reminded of their eggs.
void remindOfAllButEggs();

}  // namespace Reminders
