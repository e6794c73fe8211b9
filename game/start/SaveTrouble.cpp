#include "game/start/SaveTrouble.h"

#include "engine/app/Stage.h"
#include "engine/core/EngineThread.h"
#include "game/ui/AlertView.h"

namespace {

AlertView* showAlertOf(SaveTrouble trouble) {
    if (trouble == SaveTrouble::damaged)
        return showAlert("Your game can't be opened",
                         "Its file is damaged. Nothing was deleted: please contact our support.");
    return showAlert("Your game can't be saved",
                     "The storage is full or can't be written to. Make room, then start the game again.");
}

}  // namespace

void showSaveTrouble(SaveTrouble trouble) {
    engine::runOnEngineThread([trouble] {
        static WeakPtr<AlertView> shown;
        if (shown && shown->parent()) return;
        shown = showAlertOf(trouble);
        shown->whenClosed(Stage::end);
    });
}
