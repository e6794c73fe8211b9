#include "game/store/PiggyBankPanel.h"

#include "engine/action/Action.h"
#include "engine/core/Clock.h"
#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/data/Resources.h"
#include "game/store/PiggyBankRewardClaimPanel.h"
#include "game/ui/AlertView.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/ReadingDirection.h"

namespace {

constexpr const char* tutorialSeenKey = "isPiggyBankTutorialOn";
constexpr const char* claimOrdinals[] = {"1st", "2nd", "3rd", "4th", "5th"};
constexpr int coverZ = 10;

// Layout while the jar is filling.
constexpr TextPlace needed{{0, 292}, 25, {420, 0}}, filled{{0, 10}, 24};
constexpr Vec2 jarAt{0, 146}, infoAt{228, 215}, milestonesAt{0, -116}, sourcesAt{0, -254};
constexpr float raysWidth = 420, pileRise = 14, popSeconds = 0.1f, popGrowth = 1.2f;
struct Milestone {
    const char* picture;
    float x, width, popDelay;
};
constexpr Milestone milestones[] = {{"600-gem.png", 208, 96, 0.3f},
                                    {"600-gem.png", 104, 76, 0.5f},
                                    {"300-gem.png", 0, 76, 0.7f},
                                    {"300-gem.png", -104, 62, 0.9f},
                                    {"100-gem.png", -208, 56, 1.1f}};
constexpr TextPlace sourcesHeading{{0, -168}, 21, {330, 0}},
    firstSource{{-222, -208}, 22, {290, 0}, HAlign::left};
constexpr float sourceStep = 32;

// Layout for the full jar.
constexpr PicturePlace fullJar{{0, 10}, 380}, reachedIcon{{-62, 270}, 64};
constexpr TextPlace reachedAmount{{-22, 270}, 60, {}, HAlign::left}, reachedWords{{0, 215}, 28, {420, 0}};
constexpr PicturePlace fullPlate{{0, 255}, 340};
constexpr TextPlace fullWords{{0, 258}, 44, {280, 0}};
constexpr Color3B cannotClaimTint{130, 130, 130};
constexpr Vec2 timeFrameAt{0, -200}, watchAt{-92, -212}, claimAt{0, -305};
constexpr TextPlace timeLeft{{14, -212}, 24}, claimPrice{{20, 3}, 38};
constexpr PicturePlace timeStrip{{8, -212}, 192};

std::string picturePath(std::string_view name) {
    return storePiggyBankPath + name;
}

// The picture shows more rows of gems for a fuller jar.
std::string pictureOfJar(const PiggyBankManager::Jar& jar) {
    constexpr int maxRows = 3;
    const int rows = (maxRows * jar.gems + jar.capacity - 1) / jar.capacity;
    return rows == 0 ? "bank-bg.png" : "bank-bg-" + std::to_string(rows) + ".png";
}

void addRays(DesignCanvas& window, Vec2 at) {
    window.picture(storeProductUpdatePath + "stage-rays.png", {at, raysWidth})->setZ(-1);
}

void loadMilestones(DesignCanvas& bar) {
    bar.bar(picturePath("event-progress-empty.png"), picturePath("event-progress-fill.png"), {}, 100);
    for (const Milestone& milestone : milestones) {
        bar.picture(picturePath("event-progress-cut.png"), {{milestone.x, 0}});
        Sprite* pile =
            bar.picture(picturePath(milestone.picture), {{milestone.x, pileRise}, milestone.width});
        pile->setAnchor(0.5f, 0);
        pile->run(sequence(delay(milestone.popDelay), scaleTo(popSeconds, pile->scale() * popGrowth),
                           scaleTo(popSeconds, pile->scale())));
    }
}

}  // namespace

bool PiggyBankPanel::init() {
    if (!initWindow(picturePath("event-panel.png"), "Piggy Bank Event!")) return false;
    jar = PiggyBankManager::loadPiggyBankGems();
    if (jar.isFull())
        loadPiggyBankFullInfo();
    else
        loadPiggyBankInfo();
    if (!Settings::getBool(tutorialSeenKey)) {
        loadPiggyBankTutorial();
        Settings::setBool(tutorialSeenKey, true);
    }
    PLOMFirebaseManager::sendAnalyticsEvent("gaePiggyBank_Open_GameHud", "0", "0", 1);
    return true;
}

void PiggyBankPanel::loadPiggyBankInfo() {
    canvas->picture(picturePath("bg-info-txt.png"), {needed.at});
    canvas->text(localized("You need at least %@ Gems to collect.", jar.capacity), needed);
    addRays(*canvas, jarAt);
    canvas->picture(picturePath(pictureOfJar(jar)), {jarAt});
    canvas->bar(picturePath("panel-progress-bar-back.png"), picturePath("panel-progress-bar.png"), filled.at,
                percentageOf(jar.gems, jar.capacity));
    canvas->text(std::to_string(jar.gems) + "/" + std::to_string(jar.capacity), filled);
    loadMilestones(DesignCanvas::within(*canvas, milestonesAt));

    canvas->picture(picturePath("text-bg.png"), {sourcesAt});
    canvas->picture(picturePath("text-head-bg.png"), {sourcesHeading.at});
    canvas->text("Piggy Bank can be filled by:", sourcesHeading);
    TextPlace line = firstSource;
    for (const std::string& source :
         {std::string("Winning campaign battles"), std::string("Winning minigames"),
          "Evolving " + std::string(application->gameKind) + "s", std::string("Leveling up")}) {
        ReadingDirection::follow({canvas->text("-" + localized(source), line)},
                                 line.at.x + line.room.width / 2);
        line.at.y -= sourceStep;
    }
    canvas->button({.name = "info", .picture = picturePath("btn-piggy-bank-info.png"), .at = infoAt}, [this] {
        loadPiggyBankTutorial();
        playSound("tap-button");
    });
}

void PiggyBankPanel::loadPiggyBankFullInfo() {
    addRays(*canvas, fullJar.at);
    canvas->picture(picturePath("600-gem.png"), fullJar);
    if (jar.gems < PiggyBankManager::maximumGems) {
        canvas->picture(pictureOf(ResourceId::bucks), reachedIcon);
        canvas->text(std::to_string(jar.capacity), reachedAmount);
        canvas->text("Gems Reached!", reachedWords);
    } else {
        canvas->picture(picturePath("max-gems.png"), fullPlate);
        canvas->text("BANK FULL", fullWords);
    }
    if (jar.timeLeft > 0) loadTimeInfo();
    if (jar.isClaimed) return;
    claimButton = canvas->button({.name = "break", .picture = picturePath("gems-btn.png"), .at = claimAt},
                                 [this] { claimCallBack(); });
    DesignCanvas::within(*claimButton, claimButton->middle(), 1).text(std::to_string(jar.price), claimPrice);
    setClaimButton();
}

void PiggyBankPanel::setClaimButton() {
    claimButton->setColor(jar.isFull() ? white : cannotClaimTint);
}

void PiggyBankPanel::loadTimeInfo() {
    canvas->picture(picturePath("piggy-full-text-panel.png"), {timeFrameAt});
    canvas->picture(picturePath("time-bg.png"), timeStrip);
    canvas->picture(picturePath("watch.png"), {watchAt});
    canvas->text(CountdownLabel::create(timeLeft.size, getClockTimeStringWithDay), timeLeft)
        ->runUntil(WallClock::now() + jar.timeLeft);
}

void PiggyBankPanel::loadPiggyBankTutorial() {
    addChild(PiggyBankTutorial::create(), coverZ);
}

void PiggyBankPanel::claimCallBack() {
    if (jar.gems < PiggyBankManager::minimumClaimGems) {
        showAlert("Can't Claim???",
                  localized("You need at least %@ to claim", PiggyBankManager::minimumClaimGems));
        return;
    }
    PLOMFirebaseManager::sendAnalyticsEvent(std::string("gaePiggyBankClaim_") + claimOrdinals[jar.claimCount],
                                            "0", "0", 1);
    if (!PiggyBankManager::breakJar()) {
        showAlert("Can't Claim???", "You do not have enough resources to claim.");
        return;
    }
    claimButton->setVisible(false);
    addChild(PiggyBankRewardClaimPanel::create(jar.gems, [this] { close(); }), coverZ);
}

bool PiggyBankTutorial::init() {
    if (!initWindow(picturePath("bg-tutorial-1.png"), "Piggy Bank Event!")) return false;
    loadCrossButton(picturePath("btn-piggy-bank-cross.png"));
    return true;
}
