// Whole fights in the real scenes, at uneven frame rates. FIGHTS=300 makes the run of random teams a long one.
#include "engine/widget/Menu.h"
#include "game/app/TagManager.h"
#include "game/battle/FightDragon.h"
#include "game/battle/FightDragon_Auto_2.h"
#include "game/battle/FightDragon_Auto_3.h"
#include "game/data/DBProductInfo.h"
#include "game/park/GameHud.h"
#include "tests/battle/Arena.h"

namespace {

class Scenes : public Arena {
protected:
    static int anyKind() {
        const auto& kinds = DBProductInfo::getAllProductInfo();
        return kinds[Random::system() % kinds.size()].productid;
    }

    static void chooseTeam(const ProductData::List& members) {
        const int team = static_cast<int>(game().battleType);
        for (const auto& dragon : ProductData::getFighterList(team))
            dragon->myFighter.removeFighterFromTeam(team);
        int place = 0;
        for (const auto& dragon : members) dragon->myFighter.addFighterInTeam(team, ++place);
    }

    static void findButtons(Node& node, std::vector<RefPtr<MenuItem>>& found) {
        if (auto* item = dynamic_cast<MenuItem*>(&node); item && item->isEnabled()) found.emplace_back(item);
        for (Node* child : node.children()) findButtons(*child, found);
    }

    // The results that a fight has given some seconds after its first, while an impatient player presses any button.
    static std::vector<bool> resultsOf(FightScene* scene) {
        const auto before = GameHud::current()->children();
        const RefPtr<FightScene> kept = scene;
        std::vector<bool> results;
        scene->whenDecided = [&](bool won) {
            results.push_back(won);
            EXPECT_EQ(won, isAnyAlive(FighterObjects::teamOf(scene->ownedFighters)) && !scene->isTimeUp());
        };
        showOnHud(scene, PanelZ::hub);
        for (float time = 0, end = 1800; time < end;) {
            const float frame = Random::real(0.02f, 0.1f);
            time += frame;
            Stage::frame(frame);
            if (!results.empty()) end = std::min(end, time + 3);
            if (Random::between(0, 3) > 0) continue;
            std::vector<RefPtr<MenuItem>> buttons;
            findButtons(*scene, buttons);
            if (!buttons.empty()) buttons[Random::system() % buttons.size()]->activate();
        }
        for (const RefPtr<Node>& node : std::vector<RefPtr<Node>>(GameHud::current()->children().begin(),
                                                                  GameHud::current()->children().end()))
            if (std::ranges::find(before, node.get()) == before.end()) node->removeFromParent();
        return results;
    }

    // Teams and waves may be empty.
    template <class Scene>
    void fightRandomTeams(BattleType campaign, int battleId) {
        for (int i = 0; i < 12; ++i)
            ASSERT_EQ(Scenery::addDragon(std::to_string(anyKind()), Random::between(1, 40)), "");
        const char* asked = std::getenv("FIGHTS");
        for (int seed = 1; seed <= (asked ? std::atoi(asked) : 6); ++seed) {
            Random::seed(seed);
            prepare(battleId);
            const int most = TagManager::maxFighterInTeam(static_cast<int>(campaign));
            ProductData::List team = ProductData::allActiveProductData();
            std::ranges::rotate(team, team.begin() + Random::between(0, 12));
            team.resize(seed == 1 ? 0 : Random::between(1, most));
            chooseTeam(team);
            DBMyFighter::deleteOpponentDatabase();
            for (int left = seed == 2 ? 0 : Random::between(1, most); left > 0; --left)
                ProductData::createOpponentFighterInDatabase(anyKind(), Random::between(1, 40), battleId,
                                                             Random::between(1, 3));
            ASSERT_EQ(resultsOf(Scene::create()).size(), 1u) << "seed " << seed;
        }
    }
};

TEST_F(Scenes, AutomaticFightsEndWithOneResult) {
    fightRandomTeams<FightDragon_Auto>(BattleType::Campaign, 7);
}

TEST_F(Scenes, FightsWithSkillsEndWithOneResult) {
    fightRandomTeams<FightDragon_Auto_2>(BattleType::Campaign, 7);
}

TEST_F(Scenes, WaveFightsEndWithOneResult) {
    fightRandomTeams<FightDragon_Auto_3>(BattleType::Campaign2, 2001);
}

TEST_F(Scenes, ManualFightsEndWithOneResult) {
    setRemote("fightDragonType2", "2");
    fightRandomTeams<FightDragon>(BattleType::Campaign, 7);
}

TEST_F(Scenes, DragonsStandInThePlacesChosenForThem) {
    for (int i = 0; i < 5; ++i) ASSERT_EQ(Scenery::addDragon(std::to_string(starters[i]), 1), "");
    ProductData::List team = ProductData::allActiveProductData();
    std::ranges::reverse(team);
    const auto membersOf = [](FightScene* scene) {
        ProductData::List members;
        for (const auto& fighter : scene->ownedFighters) members.push_back(fighter->productData);
        return members;
    };
    prepare(7);
    chooseTeam(team);
    EXPECT_EQ(membersOf(FightDragon::create()), team);
    EXPECT_EQ(membersOf(FightDragon_Auto::create()), team);
    EXPECT_EQ(membersOf(FightDragon_Auto_2::create()), team);
    prepare(2001);
    chooseTeam(team);
    EXPECT_EQ(membersOf(FightDragon_Auto_3::create()), team);
}

// Five starters rise from level 1 to 7 by the twentieth battle. The opponents of two stars that follow ask for the first
// evolution, at level 11, and the last ones for 15. BALANCE=1 fights every battle, and often.
TEST_F(Scenes, TheSecondCampaignAsksForTheLevelsItWasPlannedFor) {
    const bool isLong = std::getenv("BALANCE") != nullptr;
    const int times = isLong ? 20 : 5;
    ProductData::List team;
    for (int i = 0; i < 5; ++i) {
        ASSERT_EQ(Scenery::addDragon(std::to_string(starters[i]), 1), "");
        team.push_back(ProductData::allActiveProductData().back());
    }
    const auto percentWon = [&](int battle, int level) {
        for (const auto& dragon : team) raise(*dragon, level);
        int wins = 0;
        for (int time = 0; time < times; ++time) {
            prepare(2000 + battle);
            chooseTeam(team);
            wins += resultsOf(FightDragon_Auto_3::create()).at(0);
        }
        if (isLong) std::printf("battle %d at level %d: %d of %d\n", battle, level, wins, times);
        return 100 * wins / times;
    };
    EXPECT_LT(percentWon(20, 1), 50);
    for (int battle = 1; battle <= 40; ++battle) {
        if (!isLong && battle != 1 && battle % 20 != 0) continue;
        const int level = battle <= 20 ? 1 + 6 * battle / 20 : std::max(11, 7 + 8 * (battle - 20) / 20);
        EXPECT_GE(percentWon(battle, level), 70) << "battle " << battle;
        if (battle != 20) continue;
        EXPECT_LT(percentWon(40, level), 50);
    }
}

TEST_F(Scenes, AFigureReportsItsEndThoughItWasPausedOrLacksTheSequence) {
    struct Holder : Node, FighterAnimationHolder {
        void setDragonAnimation(FighterAnimation*) override { ++ends; }
        int ends = 0;
    };
    auto* holder = GameHud::current()->add(make<Holder>(), {});
    auto* figure = holder->add(FighterAnimation::create(starters[0], 1, false), {});
    figure->pauseAllPartsActions(true);
    figure->startNewAnimation(DragonPose::wincing);
    pass(2);
    EXPECT_EQ(holder->ends, 1);
    figure->startNewAnimation(99);
    pass(1);
    EXPECT_EQ(holder->ends, 2);
}

}  // namespace
