// Tests every listed panel, each in its own game: it opens, fits the smallest and the largest window, its
// buttons have names and can all be pressed, it is translated, and it closes. Screenshots are saved in
// build/screens/.
//
//     build/debug/test-panels --gtest_filter='*/SoundPanel'
//
// scenes/NAME.script is optional: it prepares the game for the panel NAME, or opens the panel itself.
// scenes/NAME.close.script closes a panel that has no button "close" and isn't closed by a tap at the top.
#include <algorithm>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <map>
#include <regex>
#include <set>

#include "desktop/ScreenSearch.h"
#include "desktop/Script.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/scene/Scene.h"
#include "game/PanelList.h"
#include "game/park/GameHud.h"
#include "game/ui/StorePanel.h"
#include "tests/panels/ScreenFaults.h"
#include "tests/park/IslandGame.h"

using engine::Node;
using engine::WeakPtr;

namespace {

const std::filesystem::path scenes = SOURCE_ROOT "tests/panels/scenes", pictures = ASSET_ROOT "../screens";
constexpr const char* wealth = "give 1 1000000\ngive 2 100000\ngive 3 10000";  // enough to buy everything
constexpr int maxPresses = 40, maxOfOneName = 2;
constexpr float openingSeconds = 1.5f, longestAnimation = 20, answerSeconds = 0.6f, closingSeconds = 3;

// Panels that close automatically.
const std::set<std::string> selfClosingPanels{"PiggyBankRewardClaimPanel", "VIPPointsShowPanel"};

std::vector<std::string> panelNames() {
    std::set<std::string> names;
    for (const PanelEntry& entry : allPanels()) names.emplace(entry.name);
    return {names.begin(), names.end()};
}

std::string readScene(const std::string& file) {
    std::ifstream stream(scenes / file);
    return {std::istreambuf_iterator<char>(stream), {}};
}

// Collects the buttons that can be touched now.
void collectButtons(const Node& node, std::vector<const Node*>& buttons) {
    if (!node.visible()) return;
    const engine::Vec2 middle = node.worldBox().middle();
    if (ScreenFaults::isButton(node) && engine::Rect::of(engine::Stage::windowSize()).contains(middle) &&
        engine::TouchDispatcher::reaches(node, middle))
        buttons.push_back(&node);
    for (const Node* child : node.children()) collectButtons(*child, buttons);
}

// Collects untranslated texts, in a language that doesn't use Latin letters: texts that contain a word but no
// letter of that language. Excludes names of games, players and brands; assets/data/proper-names.txt has a
// pattern for each.
void collectEnglish(const Node& node, std::set<std::string>& texts) {
    static const std::regex word("[A-Za-z]{3}"), name = [] {
        std::string patterns = readScene(SOURCE_ROOT "assets/data/proper-names.txt");
        std::ranges::replace(patterns, '\n', '|');
        return std::regex(patterns);
    }();
    if (const auto* label = dynamic_cast<const engine::Label*>(&node)) {
        const std::string& text = label->text();
        const bool isLatin = std::ranges::all_of(text, [](unsigned char letter) { return letter < 0x80; });
        if (isLatin && std::regex_search(text, word) && !std::regex_match(text, name)) texts.insert(text);
    }
    for (const Node* child : node.children()) collectEnglish(*child, texts);
}

class PanelGame : public IslandGame, public testing::WithParamInterface<std::string> {
protected:
    PanelGame(engine::Size size, float safeInset, const std::string& language = "en")
        : IslandGame(size, safeInset, language) {
        EXPECT_EQ(Script::play(wealth, *program), "");
        pass(openingSeconds);
        for (Node* child : GameHud::current()->children()) permanentParts.emplace_back(child);
    }

    void opensFitsAndCloses() {
        ASSERT_EQ(Script::play(readScene(name + ".script"), *program), "") << "in its scene";
        ASSERT_TRUE(open()) << "nothing has opened; does it need a scene?";
        // Some panels show their close button only at the end.
        const std::string wayOut = readScene(name + ".close.script");
        if (wayOut.empty())
            program->play(longestAnimation, [&] { return !panel || ScreenSearch::find("close"); });
        if (!panel) return expectToEndByItself();
        takePicture();
        EXPECT_EQ(ScreenFaults::of(*panel), "");

        const char* usualWay = ScreenSearch::find("close") ? "tap close" : "tap 50% 40";
        EXPECT_EQ(Script::play(wayOut.empty() ? usualWay : wayOut, *program), "") << "on its way out";
        program->play(closingSeconds, [&] { return !panel; });
        EXPECT_FALSE(panel) << "it is still there; does it need a way out?";
        program->play(closingSeconds, [&] { return leftovers().empty(); });
        EXPECT_EQ(leftovers(), "") << "it has left something behind";
    }

    // The effects of buttons are tested elsewhere; here nothing may crash, hang or be missing.
    void survivesEveryButton() {
        std::set<std::string> pressed;
        while (pressed.size() < maxPresses && reopen()) {
            const Node* button = nextButton(pressed);
            if (!button) break;
            std::printf("pressing \"%s\"\n", button->name().c_str());
            std::fflush(stdout);  // shows after a crash which button caused it
            player->tap(onScreen(button->worldBox().middle()));
            if (!program->play(answerSeconds)) return;  // a button may end the game
            program->play(longestAnimation, [&] { return !program->host().advertisementSecondsLeft(); });
            program->play(answerSeconds);
        }
    }

    void fitsInLanguage() {
        ASSERT_EQ(Script::play(readScene(name + ".script"), *program), "") << "in its scene";
        ASSERT_TRUE(open());
        if (!panel) return expectToEndByItself();
        takePicture("-" + language);
        EXPECT_EQ(ScreenFaults::of(*panel), "");
    }

    void showsNoEnglish() {
        ASSERT_EQ(Script::play(readScene(name + ".script"), *program), "") << "in its scene";
        ASSERT_TRUE(open());
        std::set<std::string> english;
        collectEnglish(*engine::Stage::runningScene(), english);
        for (const std::string& text : english) ADD_FAILURE() << "no translation: " << text;
    }

private:
    void expectToEndByItself() const {
        EXPECT_TRUE(selfClosingPanels.contains(name)) << "it has vanished before anybody closed it";
    }

    std::vector<WeakPtr<Node>> newOnHud() const {
        std::vector<WeakPtr<Node>> nodes;
        for (Node* child : GameHud::current()->children())
            if (std::ranges::none_of(permanentParts, [&](const auto& part) { return part.get() == child; }))
                nodes.emplace_back(child);
        return nodes;
    }

    static bool isPanel(const WeakPtr<Node>& node) {
        return dynamic_cast<StorePanel*>(node.get()) != nullptr;
    }

    // Returns the classes of new nodes that still cover the middle of the screen, except for other panels.
    std::string leftovers() const {
        std::string names;
        if (!GameHud::current()) return names;
        for (const auto& node : newOnHud())
            if (!isPanel(node) && node.get() == engine::TouchDispatcher::touchTargetAt(window.middle()))
                names += ScreenSearch::className(*node) + " ";
        return names;
    }

    void closeOthers() const {
        for (const auto& node : newOnHud())
            if (node && isPanel(node) && node.get() != panel.get()) node->removeFromParent();
    }

    // Returns whether the node or a descendant has the class of the tested panel, which may be a tab of
    // another one.
    bool containsPanel(const Node& node) const {
        return ScreenSearch::className(node) == name ||
               std::ranges::any_of(node.children(), [&](const Node* child) { return containsPanel(*child); });
    }

    void findPanelAmong(const std::vector<WeakPtr<Node>>& nodes, bool anyWillDo) {
        const auto first = [&](const auto& test) {
            const auto found = std::ranges::find_if(nodes, test);
            if (!panel && found != nodes.end()) panel = *found;
        };
        first([&](const auto& node) { return containsPanel(*node); });
        if (!anyWillDo) return;
        first(isPanel);
        first([](const auto&) { return true; });
    }

    bool open() {
        findPanelAmong(newOnHud(), false);
        closeOthers();
        if (!panel) {
            const auto before = newOnHud();
            openPanel(*findPanel(name));
            auto opened = newOnHud();
            std::erase_if(opened, [&](const auto& node) {
                return std::ranges::any_of(before, [&](const auto& old) { return old.get() == node.get(); });
            });
            findPanelAmong(opened, true);
        }
        const bool hasOpened = bool(panel);
        program->play(openingSeconds);
        return hasOpened;
    }

    // Returns false if the panel can't be opened again, for example after its reward was taken.
    bool reopen() {
        if (!GameHud::current() && !player->waitForIsland().empty()) return false;
        closeOthers();
        if (panel && panel->isInScene()) return true;
        panel = nullptr;
        Script::play(readScene(name + ".script"), *program);
        return open() && panel;
    }

    // Returns a button that hasn't been pressed yet; null when there is none. Omits later rows of a list, and
    // "close", which has already been tested.
    const Node* nextButton(std::set<std::string>& pressed) const {
        std::vector<const Node*> buttons;
        collectButtons(*panel, buttons);
        std::map<std::string, int> counts;
        for (const Node* button : buttons) {
            const int count = ++counts[button->name()];
            if (count > maxOfOneName || button->name() == "close") continue;
            if (pressed.insert(button->name() + "@" + std::to_string(count)).second) return button;
        }
        return nullptr;
    }

    void takePicture(const std::string& suffix = "") {
        const std::filesystem::path place = pictures / (std::to_string(int(window.width)) + "x" +
                                                        std::to_string(int(window.height)) + suffix);
        std::filesystem::create_directories(place);
        EXPECT_EQ(player->shot((place / (name + ".png")).string()), "");
    }

    const std::string name = GetParam();
    std::vector<WeakPtr<Node>> permanentParts;  // the HUD's children before the test
    WeakPtr<Node> panel;
};

struct SmallestWindow : PanelGame {
    SmallestWindow() : PanelGame({640, 960}, 24) {}
};
struct LargestWindow : PanelGame {
    LargestWindow() : PanelGame({1080, 2340}, 0) {}
};

struct InJapanese : PanelGame {
    InJapanese() : PanelGame({640, 960}, 0, "ja") {}
};

// German by default, because its words are the longest. PANELS_LANGUAGE=th selects another language,
// PANELS_LARGE=1 the largest window.
struct Translated : PanelGame {
    Translated()
        : PanelGame(getenv("PANELS_LARGE") ? engine::Size{1080, 2340} : engine::Size{640, 960}, 0,
                    getenv("PANELS_LANGUAGE") ? getenv("PANELS_LANGUAGE") : "de") {}
};

TEST_P(Translated, Fits) {
    fitsInLanguage();
}

TEST_P(InJapanese, ShowsNoEnglish) {
    const std::set<std::string> forDevelopers{"SimulationPanel", "SimFight", "SimProductUpdate",
                                              "FSProductList"};
    if (!forDevelopers.contains(GetParam())) showsNoEnglish();
}

TEST_P(SmallestWindow, FitsAndSurvivesEveryButton) {
    opensFitsAndCloses();
    if (!HasFatalFailure()) survivesEveryButton();
}

TEST_P(LargestWindow, Fits) {
    opensFitsAndCloses();
}

const auto parameterName = [](const auto& test) { return test.param; };
INSTANTIATE_TEST_SUITE_P(, SmallestWindow, testing::ValuesIn(panelNames()), parameterName);
INSTANTIATE_TEST_SUITE_P(, InJapanese, testing::ValuesIn(panelNames()), parameterName);
INSTANTIATE_TEST_SUITE_P(, Translated, testing::ValuesIn(panelNames()), parameterName);
INSTANTIATE_TEST_SUITE_P(, LargestWindow, testing::ValuesIn(panelNames()), parameterName);

TEST(PanelLists, NamesAndNumbersStandOnceAndEverySceneHasItsPanel) {
    for (const PanelEntry& entry : allPanels()) {
        EXPECT_EQ(findPanel(entry.name), &entry) << entry.name;
        EXPECT_TRUE(entry.number == Panel::unnumbered || findPanel(entry.number) == &entry) << entry.name;
    }
    for (const auto& scene : std::filesystem::directory_iterator(scenes))
        EXPECT_TRUE(findPanel(scene.path().stem().stem().string())) << scene;
}

struct Hud : IslandGame {};

TEST_F(Hud, HasNamesOnItsButtons) {
    pass(openingSeconds);
    std::vector<const Node*> buttons;
    collectButtons(*GameHud::current(), buttons);
    EXPECT_FALSE(buttons.empty());
    for (const Node* button : buttons) EXPECT_NE(button->name(), "") << ScreenSearch::tree();
}

}  // namespace
