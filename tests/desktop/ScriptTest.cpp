// What a script can say, on the island of a new player.
#include <filesystem>
#include <fstream>

#include "desktop/Script.h"
#include "engine/widget/TextField.h"
#include "game/app/Times.h"
#include "game/data/DBUserInfo.h"
#include "game/park/GameHud.h"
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
    const struct {
        std::string line;
        std::function<bool()> holds;
    } cases[] = {
        {"notification 7", [&] { return program->host().notifications().empty(); }},
        {"type \"Anna B.\"", [&] { return field->text() == "Anna B."; }},
        {"key back", [&] { return backKeys == 1; }},
        {"wait 2.5", [&] { return getTime() - before >= 2; }},
        {"clock +3600", [&] { return getTime() - before >= 3600 && getTime() - before < 3602; }},
        {"clock 2026-12-26 18:05", [] { return getTmFromTime(getTime()).tm_hour == 18; }},
        {"background 60", [&] { return getTime() - before >= 60; }},
        {"give 3 500", [&] { return amount(ResourceId::bucks) == 600; }},
        {"reward 2 50", [&] { return amount(ResourceId::foods) == 350; }},
        {"open 13", [&] { return player->expect("Magic Habitat").empty(); }},
        {"until \"Magic Habitat\" 2", [] { return true; }},
        {"expect \"Magic Hab\"", [] { return true; }},
        {"refuse \"Magic Egg\"", [] { return true; }},
        {"tap close", [&] { return player->refuse("Magic Habitat").empty(); }},
        {"drag 100 900 300 900 0.5", [&] { return island()->position().x > view.x + 100; }},
        {"pinch 360 640 0.8", [&] { return island()->scale() < 0.9f; }},
        {"net off", [] { return !isConnected(); }},
        {"net on", [] { return isConnected(); }},
        {"country AT", [] { return askHost("getUserCountryCode") == "AT"; }},
        {"remote popUpType 3", [] { return remoteValue("popUpType") == "3"; }},
        {"shot " + picture, [&] { return std::filesystem::file_size(picture) > 100'000; }},
        {"level 3", [] { return game().currentUser->level == 3; }},
        {"quit", [] { return engine::Stage::ending(); }},
    };
    for (const auto& [line, holds] : cases) {
        before = getTime();
        view = island()->position();
        EXPECT_EQ(play(line), "");
        EXPECT_TRUE(holds()) << line;
    }
}

TEST_F(ScriptTest, ChanceRepeatsItself) {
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

    for (const auto& [line, reason] : {std::pair{"fly 3", "there is no command fly"},
                                       {"wait soon", "write wait SECONDS"},
                                       {"drag 1 2 3 4", "write drag X Y X Y SECONDS"},
                                       {"tap 360", "nothing on screen is called \"360\""},
                                       {"tap 1 2 3", "write tap X Y or tap text"},
                                       {"tap 360 1281", "that point lies outside of the window"},
                                       {"expect \"5000", "a quote stays open"},
                                       {"refuse 5000", "the screen shows \"5000\""},
                                       {"until Nobody 0.1", "the screen doesn't show \"Nobody\""},
                                       {"key home", "the only key is back"},
                                       {"type Anna", "no text field is open"},
                                       {"shot /no/such/folder/a.png", "can't write /no/such/folder/a.png"},
                                       {"clock noon today", "not a date and time: \"noon today\""},
                                       {"open 999", "there is no panel 999"},
                                       {"notification 7", "no notification 7 waits"},
                                       {"give 9 100", "there is no resource 9"},
                                       {"level 0", "levels begin at 1"},
                                       {"ad maybe", "an advertisement is watched, skipped or none"},
                                       {"net maybe", "the connection is on or off"}})
        EXPECT_EQ(play(line), "line 1, " + std::string(line) + ": " + reason);
}

}  // namespace
