#include "game/challenges/Challenge9Alert.h"

#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/campaign/NewChooseTeam.h"
#include "game/challenges/Challenge.h"
#include "game/challenges/Challenge9FightManager.h"
#include "game/market/ProductUpdate.h"

namespace {

constexpr TextPlace sentencePlace{{0, 24}, 30, {490, 196}},
    listPlace{{-245, 24}, 28, {490, 196}, HAlign::left};
constexpr Vec2 buttonAt{0, -124};
// The button's title, alone or beside an icon, relative to the button's centre.
constexpr TextPlace plainTitle{{0, 3}, 28, {150, 0}}, titleBesideIcon{{28, 3}, 26, {136, 0}};

std::string starsOf(const FightRequirement& requirement) {
    return localized(requirement.values.size() == 1 ? "%@ star and above" : "%@ star",
                     requirement.valuesInWords());
}

std::string rarityOf(const FightRequirement& requirement) {
    return requirement.values.empty() ? localized("Rarity") + " : "
                                      : localized("Dragon of %@", requirement.valuesInWords());
}

std::string whoMayJoin(const FightRequirement& requirement, const std::string& challenge) {
    switch (requirement.kind) {
        case FightRequirement::star:
            return localized("%@ Dragons can join the \"%@\"", starsOf(requirement), challenge);
        case FightRequirement::rarity:
            return rarityOf(requirement);
        case FightRequirement::element:
            return localized("%@ element Dragons can join the \"%@\"", requirement.valuesInWords(),
                             challenge);
        case FightRequirement::level:
            return localized("Level %@+ Dragons can join the \"%@\"", requirement.valuesInWords(), challenge);
        default:
            return "";
    }
}

std::string whatIsLacking(const FightRequirement& requirement) {
    switch (requirement.kind) {
        case FightRequirement::star:
            return localized("You need a %@ Dragon for this battle", starsOf(requirement));
        case FightRequirement::rarity:
            return rarityOf(requirement);
        case FightRequirement::element:
            return localized("You need %@ Dragons for this battle", requirement.valuesInWords());
        default:
            return localized("You need at least a level %@ Dragon for this battle",
                             requirement.valuesInWords());
    }
}

void addLine(std::string& text, const std::string& line) {
    text += (text.empty() ? "" : "\n") + line;
}

}  // namespace

bool Challenge9Alert::init(std::shared_ptr<ProductData> refused) {
    hasIcon = refused != nullptr;
    return refused ? showProductAlert(refused) : showGeneralAlert();
}

bool Challenge9Alert::showGeneralAlert() {
    const Challenge9FightManager* fights = Challenge9FightManager::sharedManager();
    std::string message;
    int number = 0;
    const auto addNumbered = [&](const std::string& line) {
        addLine(message, std::to_string(++number) + ". " + line);
    };
    for (const FightRequirement& requirement : fights->selectedRequirements())
        addNumbered(
            whoMayJoin(requirement, fights->getSelectedFightChallenge()->challengeRow.challenge_name));
    if (number > 0) addNumbered(localized("You earn battle rewards after each win"));
    return show("Information", message,
                {.name = "ok", .picture = imagesButtonPath + "btn-alert-view2.png", .title = "OK"},
                [this] { close(); });
}

bool Challenge9Alert::showProductAlert(const std::shared_ptr<ProductData>& dragon) {
    std::string kindMessage, levelMessage;
    for (const FightRequirement& requirement :
         Challenge9FightManager::sharedManager()->selectedRequirements()) {
        if (!requirement.isKnown() || requirement.isMetBy(*dragon)) continue;
        if (requirement.kind == FightRequirement::level)
            levelMessage = whatIsLacking(requirement);
        else
            addLine(kindMessage, whatIsLacking(requirement));
    }
    if (!kindMessage.empty())
        return show(
            "Requirements", kindMessage,
            {.name = "summon", .picture = fightWinLoosePath + "btn-summon-defeat.png", .title = "Summon"},
            [this] {
                leaveTeamChoice();
                loadStorePanel(Panel::dragonMarket);
            });
    return show(
        "Level Up Required", levelMessage,
        {.name = "level-up", .picture = fightWinLoosePath + "btn-upgrade-defeat.png", .title = "Level Up"},
        [this, dragon] {
            leaveTeamChoice();
            ProductUpdate::open(dragon);
        });
}

bool Challenge9Alert::show(std::string_view title, const std::string& message, ButtonLook look,
                           std::function<void()> pressed) {
    if (!initWindow(imagesStorePath + "bg-sub-window-back.png", title)) return false;
    const bool isList = message.find('\n') != std::string::npos;
    canvas->darkText(message.empty() ? "You don't have an eligible fighter for this battle" : message,
                     isList ? listPlace : sentencePlace);
    look.at = buttonAt;
    const std::string caption = std::exchange(look.title, {});
    ImageItem* button = canvas->button(look, std::move(pressed));
    DesignCanvas::within(*button, button->middle(), 1).text(caption, hasIcon ? titleBesideIcon : plainTitle);
    return true;
}

void Challenge9Alert::leaveTeamChoice() {
    close();
    if (NewChooseTeam* teamChoice = NewChooseTeam::sharedManager()) teamChoice->close();
}
