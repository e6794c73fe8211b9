#include "game/battle/SkillMenu.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/widget/Menu.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/data/DBUserInfo.h"
#include "game/data/ProductData.h"
#include "game/ui/AlertView.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelTexts.h"

namespace {

constexpr const char* buttonPictures[] = {"btn-skill-bg-unlocked.png", "btn-skill-bg-unlocked.png",
                                          "btn-skill-bg-unlocked-3.png", "btn-skill-bg-unlocked-4.png"};
// clang-format off
constexpr const char* lockedMessage = "You need to reach level %@ to unlock this powerful skill, or unlock it for this battle by watching an ad";
// clang-format on
constexpr int plainHit = -1, maxSkills = 3;

// The options, relative to the board's centre. Only the upper half of the board is visible.
constexpr Vec2 gridStep{145, 46};
constexpr float gridY = 98, boardHeight = 230;
// The contents of an option, relative to its left edge.
constexpr float iconWidth = 52, iconX = 44, titleX = 80, titleSize = 29, titleMargin = 18;
constexpr const char* lockPicture = "Replace/Challenge/challange-lock.png";
constexpr Vec2 lockShift{14, -10};  // relative to the skill's icon
constexpr float lockWidth = 34;
constexpr float slideSeconds = 0.5f, glowSeconds = 0.7f, pulseSeconds = 0.1f, pulseLarge = 1.15f,
                pulseSmall = 0.9f;
constexpr Color3B dullGlow{100, 100, 100}, lockedColor{130, 130, 130};
constexpr float pointerRise = 75, pointerBob = 40, bobSeconds = 0.5f;
// The arrow at the strongest option.
constexpr int firstLevelWithHint = 5;
constexpr float hintScale = 0.5f, hintInset = 25, hintRise = 20;
constexpr float hintRiseSeconds = 0.35f, hintFallSeconds = 0.25f, hintSquashSeconds = 0.2f,
                hintFlashDelay = 0.65f, hintFlashSeconds = 0.15f, hintFlashRest = 0.05f;
constexpr Vec2 hintSquash{1.25f, 0.7f};
constexpr Color3B hintFlash{255, 155, 0};
constexpr Color3B messageColor{255, 110, 90};
constexpr float messageY = 260, messageWidth = 600, messageSize = 30, messageSeconds = 2.5f,
                messagePop = 1.2f;

Vec2 placeOf(int position) {
    return {position % 2 == 0 ? -gridStep.x : gridStep.x, gridY + (position < 2 ? gridStep.y : -gridStep.y)};
}

bool isLocked(const DBSkillInfo& skill) {
    return skill.unlock_level < 1;
}

void possibleSkillButtonHighlight(Node& glow) {
    glow.run(forever(sequence(tintTo(glowSeconds, dullGlow), tintTo(glowSeconds, glow.color()))));
}

void scaleEffectFast(Node& button) {
    button.run(sequence(scaleTo(pulseSeconds, pulseLarge), scaleTo(pulseSeconds, pulseSmall),
                        scaleTo(pulseSeconds, 1)));
}

// Jumps, is squashed on landing, and flashes.
void downDirectionAnimation(Node& arrow) {
    arrow.run(
        forever(sequence(moveBy(hintRiseSeconds, {0, hintRise}), moveBy(hintFallSeconds, {0, -hintRise}),
                         scaleTo(hintSquashSeconds, hintSquash.x * hintScale, hintSquash.y * hintScale),
                         scaleTo(hintSquashSeconds, hintScale))));
    arrow.run(forever(sequence(delay(hintFlashDelay), tintTo(hintFlashSeconds, hintFlash),
                               tintTo(hintFlashSeconds, white), delay(hintFlashRest))));
}

float hiddenY() {
    return -scaled(boardHeight) - Stage::safeArea().y;
}

}  // namespace

bool SkillMenu::init(Chosen chosen) {
    onChosen = std::move(chosen);
    setName("menuSkill");
    setScale(deviceScale());
    setPosition(Stage::safeArea().size().width / 2, hiddenY());
    addChild(Sprite::create(fightSkillsPath + "btn-skill-bg.png"));
    return true;
}

void SkillMenu::reloadSkillMenu(FighterObjects::Pointer own, FighterObjects::Pointer opponent) {
    fighter = std::move(own);
    target = std::move(opponent);
    if (skillPanel) skillPanel->removeFromParent();
    skillPanel = add(Menu::create(), {}, 1);
    buttons = {addOption(0, nullptr)};
    for (int i = 0; i < std::min<int>(maxSkills, static_cast<int>(fighter->skills.size())); ++i)
        buttons.emplace_back(addOption(i + 1, &fighter->skills[i]));
    if (GameApplication::sharedApplication()->currentUser->level >= firstLevelWithHint &&
        TagManager::getFightArrowType() == 1)
        markStrongestOption();
}

ImageItem* SkillMenu::addOption(int position, const DBSkillInfo* skill) {
    const int skillIndex = position - 1;
    const std::string id = std::to_string(skill ? skill->skillid : 0);
    ImageItem* button = PanelTexts::createButton(fightSkillsPath + buttonPictures[position],
                                                 fightSkillsPath + "btn-skill-bg-unlocked-selected.png");
    button->setName("Skill-" + id);
    button->setCallback([this, skillIndex](MenuItem* sender) { useSkillOwn(skillIndex, *sender); });
    const Vec2 middle = button->middle();

    const bool isLockedSkill = skill && isLocked(*skill);
    const std::string icon = skill ? "skill-" + id + ".png" : "simple-hit.png";
    fitWidth(*button->add(Sprite::create(fightSkillsPath + icon), {iconX, middle.y}), iconWidth);
    Label* title = button->add(PanelTexts::createLabel(skill ? skill->skill_name : "Hit", titleSize),
                               {titleX, middle.y});
    title->setTextColor(white);
    PanelTexts::addLabelOutline(title);
    title->shrinkToFit({button->size().width - titleX - titleMargin, 0});
    title->setAnchor(0, 0.5f);
    if (isLockedSkill) {
        button->setColor(lockedColor);
        fitWidth(*button->add(Sprite::create(lockPicture), Vec2{iconX, middle.y} + lockShift, 1), lockWidth);
    }

    Sprite* glow = button->add(Sprite::create(fightSkillsPath + "btn-skill-bg-glow.png"), middle, -1);
    glow->setName("highlightSkillImage");
    glow->setVisible(!skill || (!isLockedSkill && skillIndex < fighter->productData->myFighter.energy));
    possibleSkillButtonHighlight(*glow);
    return skillPanel->add(button, placeOf(position));
}

// If several are equally strong, the last one is marked.
void SkillMenu::markStrongestOption() {
    const FightAttributes attributes = fighter->against(*target);
    int best = attributes.hpMinusForFight(FightAttributes::ownedSide, 0);
    size_t bestPosition = 0;
    for (size_t position = 1; position < buttons.size(); ++position) {
        const int damage =
            attributes.hpMinusForFight(FightAttributes::ownedSide, fighter->skills[position - 1].skillid);
        if (damage < best) continue;
        best = damage;
        bestPosition = position;
    }
    Node& button = *buttons[bestPosition];
    Sprite* arrow = button.add(Sprite::create(imagesFightPath + "arow-red.png"),
                               {button.size().width - hintInset, button.middle().y});
    arrow->setScale(hintScale);
    downDirectionAnimation(*arrow);
}

void SkillMenu::skillButtonsSetEnable(bool open) {
    isOpen = open;
    stopAllActions();
    if (tutorialPointer) tutorialPointer->setVisible(open);
    run(easeCubicOut(moveTo(slideSeconds, {x(), open ? 0 : hiddenY()})));
}

void SkillMenu::pointAt(int position) {
    if (tutorialPointer) tutorialPointer->removeFromParent();
    if (position < 0) return;
    tutorialPointer =
        add(Sprite::create(storePath + "btn-down.png"), placeOf(position) + Vec2{0, pointerRise}, 2);
    tutorialPointer->setName("tutorialPointer");
    tutorialPointer->setVisible(isOpen);
    tutorialPointer->run(
        forever(sequence(moveBy(bobSeconds, {0, pointerBob}), moveBy(bobSeconds, {0, -pointerBob}))));
}

void SkillMenu::useSkillOwn(int skillIndex, Node& button) {
    if (!isOpen) return;
    const DBSkillInfo* skill = skillIndex == plainHit ? nullptr : &fighter->skills[skillIndex];
    if (skill) {
        if (isLocked(*skill)) return offerUnlock(skillIndex);
        if (fighter->productData->myFighter.energy < 0) return showEnergyMessage();
        fighter->productData->myFighter.updateDatabase();
    }
    scaleEffectFast(button);
    onChosen(skill);
}

void SkillMenu::offerUnlock(int skillIndex) {
    AlertView* alert = AlertView::create(
        "Powerful Skill Locked", localized(lockedMessage, Fighter::getSkillUnlockLevel(skillIndex)), this);
    alert->addButtonWithTitle("No, Thanks");
    alert->addAdButtonWithTitle("Unlock\nfor this battle", [this, skillIndex] { unlockByVideo(skillIndex); });
    alert->show();
}

// Unlocks the skill only for this fight.
void SkillMenu::unlockByVideo(int skillIndex) {
    PLOMFirebaseManager::sendAnalyticsEvent("gaeUnlockSkill_AdsWatchClicked");
    const auto unlock = [this, skillIndex, learner = fighter] {
        learner->skills[skillIndex].unlock_level = 1;
        reloadSkillMenu(fighter, target);
    };
    RewardedVideo::Offer offer;
    offer.source = "UnlockSkillAds";
    offer.event = "gaeUnlockSkill_AdsWatched";
    offer.otherwise = RewardedVideo::Otherwise::ownVideo;
    offer.ownSource = "UnlockSkill_OwnAds";
    offer.ownReward = [unlock] {
        PLOMFirebaseManager::sendAnalyticsEvent("gaeUnlockSkill_OwnAdsCompleted");
        unlock();
    };
    const auto shown = RewardedVideo::show(this, std::move(offer), [unlock] {
        PLOMFirebaseManager::sendAnalyticsEvent("gaeUnlockSkill_AdsWatchCompleted");
        unlock();
    });
    if (shown == RewardedVideo::Shown::ownVideo)
        PLOMFirebaseManager::sendAnalyticsEvent("gaeUnlockSkill_OwnAdsWatched");
}

void SkillMenu::showEnergyMessage() {
    Label* label = add(
        PanelTexts::createLabel(localized("Collect %@ Magic Mushrooms to use this skill.", 0), messageSize),
        {0, messageY}, 3);
    label->setTextColor(messageColor);
    PanelTexts::addLabelOutline(label);
    label->shrinkToFit({messageWidth, 0});
    label->run(sequence(scaleTo(pulseSeconds, messagePop), scaleTo(pulseSeconds, 1), delay(messageSeconds),
                        fadeOut(1), removeSelf()));
}
