#include "game/minigames/frame/MinigameTableAlertView.h"

#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"

namespace {

constexpr float textSize = 30, messageRise = 20, messageMargin = 120, messageHeight = 200;
constexpr float buttonDrop = 120, buttonX = 120;
constexpr Vec2 unlockTitleShift{20, 2};
constexpr float unlockTitleRoom = 138;

}  // namespace

bool MinigameTableAlertView::init(int level, std::function<void()> unlock) {
    if (!initWithSmallWindow()) return false;
    setName("MinigameTableAlertView");
    loadBackgroundColor();
    loadSmallBackground(imagesStorePath + "bg-sub-window-back.png");
    loadCrossButton();
    loadTitle(localized("Battle Level %@ required", level));
    titleLabel->setTextColor(white);
    addLabelOutline(titleLabel.get());

    Label* message =
        createLabel(localized("Win battle %@ to unlock this minigame or Unlock Now by watching ads.", level),
                    scaled(textSize));
    message->setBox({shownSize(*background).width - scaled(messageMargin), scaled(messageHeight)});
    message->setTextColor(parchmentInk);
    add(message, panelSize.middle() + scaled(0, messageRise), 1);

    addButton(*this,
              {.name = "ok",
               .picture = imagesButtonPath + "btn-alert-view2.png",
               .title = "OK",
               .at = panelSize.middle() + scaled(-buttonX, -buttonDrop)},
              [this] { close(); });
    addUnlockTitle(*addButton(*this,
                              {.name = "unlock",
                               .picture = storePlayerSelectionPath + "btnAd.png",
                               .at = panelSize.middle() + scaled(buttonX, -buttonDrop)},
                              [this, unlock] {
                                  if (unlock) unlock();
                                  close();
                              }));
    return true;
}

void MinigameTableAlertView::addUnlockTitle(Node& button) {
    Label* title = createLabel("Unlock Now", textSize);
    addLabelOutline(title);
    title->shrinkToFit({unlockTitleRoom, 0});
    button.add(title, button.middle() + unlockTitleShift, 1);
}
