// Whole fights in the real scenes, at uneven frame rates. FIGHTS=300 plays 300 fights of random teams per
// scene instead of 6.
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
    static int anyDragon() {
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

    // Plays a fight while an impatient player presses random buttons. Returns all results that are reported
    // until three seconds after the first one.
    static std::vector<bool> playFight(FightScene* scene) {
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

    // The first fight has no own dragons, the second no opponents.
    template <class Scene>
    void fightRandomTeams(BattleType campaign, int battleId) {
        for (int i = 0; i < 12; ++i)
            ASSERT_EQ(SceneSetup::addDragon(std::to_string(anyDragon()), Random::between(1, 40)), "");
        const char* fightCount = std::getenv("FIGHTS");
        for (int seed = 1; seed <= (fightCount ? std::atoi(fightCount) : 6); ++seed) {
            Random::seed(seed);
            prepare(battleId);
            const int maxFighters = TagManager::maxFighterInTeam(static_cast<int>(campaign));
            ProductData::List team = ProductData::allActiveProductData();
            std::ranges::rotate(team, team.begin() + Random::between(0, 12));
            team.resize(seed == 1 ? 0 : Random::between(1, maxFighters));
            chooseTeam(team);
            DBMyFighter::deleteOpponentDatabase();
            for (int left = seed == 2 ? 0 : Random::between(1, maxFighters); left > 0; --left)
                ProductData::createOpponentFighterInDatabase(anyDragon(), Random::between(1, 40), battleId,
                                                             Random::between(1, 3));
            ASSERT_EQ(playFight(Scene::create()).size(), 1u) << "seed " << seed;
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
    for (int i = 0; i < 5; ++i) ASSERT_EQ(SceneSetup::addDragon(std::to_string(starters[i]), 1), "");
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

// The waves are as hard as the first campaign: the usual teams for its battles win them one after another.
TEST_F(Scenes, TheSecondCampaignLastsAsLongAsTheFirst) {
    const std::vector<UsualTeam> teams = usualTeams();
    constexpr int times = 5;
    const auto winsOfTeamAt = [&](int usualTeam, int battle) {
        const auto team = std::ranges::find(teams, usualTeam, &UsualTeam::battle);
        int wins = 0;
        for (int time = 0; time < times; ++time) {
            prepare(2000 + battle);
            chooseTeam({team->dragons.begin(), team->dragons.begin() + 5});
            wins += playFight(FightDragon_Auto_3::create()).at(0);
        }
        return wins;
    };
    EXPECT_GE(winsOfTeamAt(20, 20), 4);
    EXPECT_LE(winsOfTeamAt(40, 30), 1);
    EXPECT_GE(winsOfTeamAt(70, 30), 4);
    EXPECT_LE(winsOfTeamAt(70, 40), 1);
    EXPECT_GE(winsOfTeamAt(100, 40), 4);
}

TEST_F(Scenes, AFigureReportsItsEndThoughItWasPausedOrLacksTheSequence) {
    struct Holder : Node, FighterAnimationHolder {
        void setDragonAnimation(FighterAnimation*) override { ++ends; }
        int ends = 0;
    };
    auto* holder = GameHud::current()->add(make<Holder>(), {});
    auto* figure = holder->add(FighterAnimation::create(starters[0], 1, false), {});
    figure->pauseAllPartsActions(true);
    figure->startNewAnimation(DragonSequence::wincing);
    pass(2);
    EXPECT_EQ(holder->ends, 1);
    figure->startNewAnimation(99);
    pass(1);
    EXPECT_EQ(holder->ends, 2);
}

}  // namespace
