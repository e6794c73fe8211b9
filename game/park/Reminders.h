// Schedules the notifications that tell the player when something is ready. All notifications are cancelled
// when the game starts or returns from the background. They are scheduled again a second later, in case the
// game is killed, and whenever the player leaves.
#pragma once

class ProductData;

namespace Reminders {

void remindOfEgg(const ProductData& egg);
void forgetEgg(const ProductData& egg);  // call it when the egg was finished early
// Trees and rocks being removed share one notification, which comes when all are gone.
void remindOfRemovals();
// Schedules the notifications for everything that the player waits for. Call it only while the island exists.
void remindOfEverything();
void remindAfterReturn();  // calls remindOfEverything a second later
// For a start, when the nurseries have already scheduled the notifications for their eggs.
void remindOfAllButEggs();

}  // namespace Reminders
