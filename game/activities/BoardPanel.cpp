#include "game/activities/BoardPanel.h"

#include "engine/sound/Sound.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/ui/AlertView.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/RewardBar.h"

namespace {

constexpr float barDrop = 122, barDistance = 196;
// Relative to the centre of a cell.
constexpr PicturePlace prizeIcon{{0, 16}, 46};
constexpr TextPlace prizeAmount{{0, -19}, 24, {68, 0}};

}  // namespace

bool BoardPanel::initBoard() {
    if (!initWithTouch()) return false;
    canvas = &DesignCanvas::addTo(*this, panelSize.middle());
    canvas->setScale(std::min(panelSize.width / design.width, panelSize.height / design.height));
    return true;
}

bool BoardPanel::initTitledBoard(std::string_view backgroundPicture, std::string_view title) {
    if (!initBoard()) return false;
    loadBackground(backgroundPicture);
    loadTopBar();
    loadCrossButton();
    loadBarTitle(title);
    loadScoreBar({ResourceId::coins, ResourceId::foods, ResourceId::bucks});
    for (const auto& [resource, bar] : bars)
        bar->setPosition(panelSize.width / 2 + scaled(barDistance * (resource - ResourceId::foods)),
                         panelSize.height - scaled(barDrop));
    playSound("get-free-gems.mp3");
    return true;
}

void BoardPanel::loadScoreBar(std::initializer_list<int> resources) {
    int row = 0;
    for (const int resource : resources) bars[resource] = RewardBar::addTo(*this, resource, row++);
}

void BoardPanel::flyPrize(int resource, Vec2 from) {
    playSound("boxOpen.mp3");
    bars.at(resource)->receive(canvas->toParent().apply(from));
}

void BoardPanel::showHeldAmounts() {
    for (const auto& [resource, bar] : bars)
        bar->show(Resources::sharedManager()->amountOfResource(resource));
}

void BoardPanel::watchVideo(const std::string& clickEvent, RewardedVideo::Offer offer,
                            std::function<void()> reward) {
    sendEvent(clickEvent);
    offer.otherwise = RewardedVideo::Otherwise::nothing;
    if (RewardedVideo::show(this, std::move(offer), std::move(reward)) == RewardedVideo::Shown::nothing)
        showAlert("Watch Video!", "Video ad is not available right now.");
}

void BoardPanel::sendEvent(const std::string& name) {
    PLOMFirebaseManager::sendAnalyticsEvent(name);
}

void BoardPanel::playChestSound(std::string_view file) {
    Sound::playEffect(imagesMinigamePuzzleGamePath + std::string(file));
}

void BoardPanel::showPrize(Node& cell, const Prize& prize) {
    DesignCanvas& face = DesignCanvas::within(cell, cell.middle());
    face.picture(pictureOf(prize.resource), prizeIcon);
    face.darkText(getStringFromValue(prize.amount), prizeAmount);
}

CountdownLabel* BoardPanel::addClock(DesignCanvas& on, const TextPlace& place) {
    return on.text(CountdownLabel::create(place.size, getClockTimeString), place);
}
