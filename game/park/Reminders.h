// The notifications that call the player back when something that he waits for is over. Every start and every return cancels
// all notifications, so they are scheduled anew a second later, in case the game is killed, and whenever he leaves.
#pragma once

class ProductData;

namespace Reminders {

void remindOfEgg(const ProductData& egg);
void forgetEgg(const ProductData& egg);  // it was finished early
// Of the trees and rocks that are being cleared away now, which share one notification: it comes when all are gone.
void remindOfRemovals();
// Of every wait that runs now, and those that come again and again. Only while the island is there.
void remindOfEverything();
void remindAfterReturn();  // the same, a second later
// After a start, when the nurseries have reminded of their eggs.
void remindOfAllButEggs();

}  // namespace Reminders
