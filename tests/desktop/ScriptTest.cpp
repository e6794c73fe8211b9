// The commands of scripts, on the island of a new player.
#include <filesystem>
#include <fstream>

#include "desktop/Script.h"
#include "engine/scene/Sprite.h"
#include "engine/text/Label.h"
#include "engine/widget/TextField.h"
#include "game/app/Times.h"
#include "game/data/DBUserInfo.h"
#include "game/park/GameHud.h"
#include "game/ui/Buttons.h"
#include "host/Host.h"
#include "tests/park/IslandGame.h"

using engine::Vec2;

namespace {

class ScriptTest : public IslandGame {
protected:
    std::string play(const std::string& script) { return Script::play(script, *program); }
    static std::string remoteValue(const char* key) {
        return host::call("FirebaseManager", "getRemoteConfigValue", {key}).asText();
    }
    static std::string askHost(const char* method) {
        return host::call("ApplicationManager", method).asText();
    }
    static bool isConnected() { return host::call("ApplicationManager", "isConnectedToInternet").asBool(); }
};

TEST_F(ScriptTest, EveryCommandDoesWhatItSays) {
    engine::TextField* field = engine::TextField::create("Name", "DejaVu Sans", 20);
    field->setPosition(360, 300);
    GameHud::current()->addChild(field);
    field->openKeyboard();
    int backKeys = 0;
    field->addBackKeyListener([&](engine::EventKeyboard::KeyCode) { ++backKeys; });
    const std::string picture = home + "/shot.png";

    host::call("AppActivity", "showLocalNotification", {"Title", "Text", 60, 7, "picture.png", "false"});

    int before = 0;
    Vec2 view;
    float zoom = 0;
    const struct {
        std::string line;
        std::function<bool()> holds;
    } cases[] = {
        {"notification 7", [&] { return program->host().notifications().empty(); }},
        {"type \"Anna B.\"", [&] { return field->text() == "Anna B."; }},
        {"key back",
         [&] { return !engine::TextField::focused() && backKeys == 0; }},  // only closes the keyboard
        {"key back", [&] { return backKeys == 1; }},
        {"key back", [&] { return backKeys == 2; }},  // closes what the previous one has opened
        {"wait 2.5", [&] { return getTime() - before >= 2; }},
        {"clock +3600", [&] { return getTime() - before >= 3600 && getTime() - before < 3602; }},
        {"clock 2026-12-26 18:05", [] { return getTmFromTime(getTime()).tm_hour == 18; }},
        {"background 60", [&] { return getTime() - before >= 60; }},
        {"give 3 500", [&] { return amount(ResourceId::bucks) == 600; }},
        {"reward 2 50", [&] { return amount(ResourceId::foods) == 350; }},
        {"open 13\ntap Habitats", [&] { return player->expect("Magic Habitat").empty(); }},
        {"until \"Magic Habitat\" 2", [] { return true; }},
        {"expect \"Magic Hab*\"", [] { return true; }},
        {"refuse \"Magic Egg\"", [] { return true; }},
        {"refuse \"Magic Hab\"", [] { return true; }},
        {"refuse PACKS", [] { return true; }},  // that button is covered by the market
        {"expect card@1 \"* Habitat\"", [] { return true; }},
        {"scroll \"Legendary Habitat\"", [&] { return player->expect("Legendary Habitat").empty(); }},
        {"tap close", [&] { return player->refuse("Magic Habitat").empty(); }},
        {"drag 100 900 300 900 0.5", [&] { return island()->position().x > view.x + 100; }},
        {"down 50% 70%\nmove by -150 0 0.5\nwait 0.5\nup",
         [&] { return island()->position().x < view.x - 100; }},
        {"down 30% 70%\ndown2 70% 70%\nmove2 60% 70% 0.3\nup\nup2", [&] { return island()->scale() < zoom; }},
        {"pinch 360 640 1.3", [&] { return island()->scale() > zoom; }},
        {"net off", [] { return !isConnected(); }},
        {"net on", [] { return isConnected(); }},
        {"country AT", [] { return askHost("getUserCountryCode") == "AT"; }},
        {"remote popUpType 3", [] { return remoteValue("popUpType") == "3"; }},
        {"shot " + picture, [&] { return std::filesystem::file_size(picture) > 100'000; }},
        {"repeat 9 until 610\ngive 3 2\nwait 3\nend", [&] { return amount(ResourceId::bucks) == 610; }},
        {"try repeat 3\ngive 3 1\nend", [&] { return amount(ResourceId::bucks) == 613; }},
        {"try repeat 2 until Nobody\ngive 3 1\nend", [&] { return amount(ResourceId::bucks) == 615; }},
        {"try tap Nobody", [] { return true; }},
        {"level 3", [] { return game().currentUser->level == 3; }},
        {"quit", [] { return engine::Stage::ending(); }},
    };
    for (const auto& [line, holds] : cases) {
        before = getTime();
        view = island()->position();
        zoom = island()->scale();
        EXPECT_EQ(play(line), "");
        EXPECT_TRUE(holds()) << line;
    }
}

TEST_F(ScriptTest, ButtonsOfOneNameAreFoundByOrderAndByNeighbour) {
    std::string pressed;
    for (const auto& [title, place] :
         {std::pair{"Low", Vec2{200, 500}}, {"Right", {500, 710}}, {"Left", {200, 700}}}) {
        engine::Node* row = GameHud::current()->add(engine::Node::create(), place, 50);
        row->add(engine::Label::create(title, "DejaVu Sans", 20), {0, 70});
        addButton(*row, {.name = "buy", .picture = "btn-fallback.png"},
                  [&pressed, name = title] { pressed += name; });
    }
    EXPECT_EQ(play("tap buy@1\ntap buy@2\ntap buy@3\ntap Right>buy"), "");
    EXPECT_EQ(pressed, "LeftRightLowRight");
    EXPECT_NE(play("tap buy@4"), "");
}

TEST_F(ScriptTest, AMissingPictureFailsTheScript) {
    engine::Sprite::create("no-such-picture.png");
    EXPECT_EQ(play("wait 0.1"), "Missing or broken picture: no-such-picture.png");
    program.reset();
}

TEST_F(ScriptTest, ASeedRepeatsTheRandomNumbers) {
    EXPECT_EQ(play("seed 7"), "");
    const auto first = engine::Random::system();
    EXPECT_NE(engine::Random::system(), first);
    EXPECT_EQ(play("seed 7"), "");
    EXPECT_EQ(engine::Random::system(), first);
    engine::Random::release();
}

TEST_F(ScriptTest, ARefusalNamesLineAndReason) {
    EXPECT_EQ(play("wait 0.1  # a moment\n\n  expect Nobody\nquit"),
              "line 3,   expect Nobody: the screen doesn't show \"Nobody\"");
    EXPECT_FALSE(engine::Stage::ending()) << "the script ends at the first refusal";

    for (const auto& [line, reason] :
         {std::pair{"fly 3", "there is no command fly"},
          {"wait soon", "write wait SECONDS"},
          {"drag 1 2 3 4", "write drag PLACE PLACE SECONDS"},
          {"tap 360", "nothing on screen is called \"360\""},
          {"tap 1 2 3", "write tap PLACE"},
          {"tap 360 1281", "that point lies outside of the window"},
          {"expect \"5000", "a quote stays open"},
          {"refuse 5000", "the screen shows \"5000\""},
          {"until Nobody 0.1", "the screen doesn't show \"Nobody\""},
          {"key home", "write key back"},
          {"expect 500", "the screen doesn't show \"500\""},
          {"expect market 5000", "\"market\" doesn't show \"5000\""},
          {"until gone 5000 0.1", "the screen shows \"5000\""},
          {"up", "that finger isn't down"},
          {"scroll Nobody", "no list on screen has \"Nobody\""},
          {"saved \"SELECT 1 UNION SELECT 2\" 1", "it is \"1,2\""},
          {"saved \"SELECT 1 FROM nowhere\" *", "the save can't answer that"},
          {"setting deviceName Phone", "it is \"Desktop\""},
          {"logged nothing", "host.log has 0 such lines"},
          {"repeat 2", "its end is missing"},
          {"repeat 0 until Nobody", "the screen doesn't show \"Nobody\""},
          {"dragon Nobody 1", "there is no dragon Nobody"},
          {"build Castle", "there is no building Castle"},
          {"type Anna", "no text field is open"},
          {"shot /no/such/folder/a.png", "can't write /no/such/folder/a.png"},
          {"clock noon today", "not a date and time: \"noon today\""},
          {"open 999", "there is no panel 999"},
          {"notification 7", "no notification 7 waits"},
          {"give 9 100", "there is no resource 9"},
          {"level 0", "levels begin at 1"},
          {"ad maybe", "an advertisement is watched, skipped, broken, none or app-open"},
          {"net maybe", "write net on or net off"}})
        EXPECT_EQ(play(line), "line 1, " + std::string(line) + ": " + reason);
}

}  // namespace
