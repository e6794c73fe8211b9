#include "game/ui/XpBarDetails.h"

#include <algorithm>

#include "game/app/Constants.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/ui/EditNamePanel.h"

namespace {

constexpr TextPlace nameCaption{{0, 100}, 24, {400, 0}}, playerName{{150, 26}, 26, {270, 0}};
constexpr Vec2 namePlace{0, 52}, pencilPlace{182, 52}, barPlace{45, -70};
constexpr PicturePlace badge{{-180, -66}, 120};
constexpr TextPlace levelText{{-180, -70}, 36, {60, 0}}, barText{{45, -69}, 24, {300, 0}};

}  // namespace

bool XpBarDetails::init() {
    if (!initWindow(imagesStorePath + "bg-sub-window-back.png", "Game Progress!")) return false;
    loadSxpBar();
    loadVillageName();
    return true;
}

void XpBarDetails::loadSxpBar() {
    const DBUserInfo& player = *PlayerState::currentUser;
    const int gained = std::max(0, player.levelExperience), span = player.levelExperienceSpan;
    canvas->bar(imagesResourceBarPath + "xp-bar-frame-large.png",
                imagesResourceBarPath + "xp-bar-progress-large.png", barPlace, percentageOf(gained, span));
    canvas->text(getStringFromValue(gained) + "/" + getStringFromValue(span), barText);
    canvas->picture(imagesResourceBarPath + "xpr-large.png", badge);
    canvas->text(std::to_string(player.level), levelText);
}

void XpBarDetails::loadVillageName() {
    canvas->darkText("Player Name:", nameCaption);
    const auto edit = [this] { editProfileNameCallBack(); };
    ImageItem* plate = canvas->button(
        {.name = "name", .picture = imagesStorePath + "edit-player-name-transperant.png", .at = namePlace},
        edit);
    // setText doesn't translate, so a name that is also a word of the game stays as it is.
    DesignCanvas::within(*plate, {}, 1).text("", playerName)->setText(EditNamePanel::profileName());
    canvas->button(
        {.name = "edit-name", .picture = imagesStorePath + "btn-edit-profile-name.png", .at = pencilPlace},
        edit);
}

void XpBarDetails::editProfileNameCallBack() {
    close();
    loadStorePanel(Panel::editName);
}
