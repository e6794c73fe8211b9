#include "game/minigames/frame/MinigameTableAlertView.h"

#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"

namespace {

constexpr TextPlace messagePlace{{0, 20}, 30, {410, 150}};
constexpr Vec2 okPlace{-120, -120}, unlockPlace{120, -120};
constexpr Vec2 unlockTitleShift{20, 2};
constexpr float unlockTitleSize = 30, unlockTitleRoom = 138;

}  // namespace

bool MinigameTableAlertView::init(int level, std::function<void()> unlock) {
    if (!initWindow(imagesStorePath + "bg-sub-window-back.png", localized("Battle Level %@ required", level)))
        return false;
    setName("MinigameTableAlertView");
    const int battle = level - 1;  // winning it raises the player to that level
    canvas->darkText(
        localized("Win battle %@ to unlock this minigame, or unlock it now by watching ads.", battle),
        messagePlace);
    canvas->button(
        {.name = "ok", .picture = imagesButtonPath + "btn-alert-view2.png", .title = "OK", .at = okPlace},
        [this] { close(); });
    addUnlockTitle(*canvas->button(
        {.name = "unlock", .picture = storePlayerSelectionPath + "btnAd.png", .at = unlockPlace},
        [this, unlock] {
            if (unlock) unlock();
            close();
        }));
    return true;
}

void MinigameTableAlertView::addUnlockTitle(Node& button) {
    Label* title = createLabel("Unlock Now", unlockTitleSize);
    addLabelOutline(title);
    title->shrinkToFit({unlockTitleRoom, 0});
    button.add(title, button.middle() + unlockTitleShift, 1);
}
