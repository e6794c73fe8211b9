#include "engine/files/Settings.h"
#include "engine/sound/Sound.h"
#include "game/Panels.h"
#include "game/park/SoundPanel.h"
#include "tests/park/IslandGame.h"

using namespace engine;

namespace {

TEST_F(IslandGame, SoundThatIsSwitchedOffComesBackAsItWas) {
    Settings::setFloat("musicVolume", 0.5f);
    loadStorePanel(Panel::soundSettings);
    pass(0.1f);
    EXPECT_EQ(player->tap("sound-switch"), "");
    EXPECT_LT(Sound::effectsVolume(), 0.01f);
    EXPECT_EQ(Sound::musicVolume(), 0);
    EXPECT_EQ(player->tap({360, 100}), "");
    SoundPanel::setSoundVolume();  // as at the next start
    EXPECT_LT(Sound::effectsVolume(), 0.01f);

    loadStorePanel(Panel::soundSettings);
    pass(0.5f);
    EXPECT_EQ(player->tap("sound-switch"), "");
    EXPECT_EQ(Sound::effectsVolume(), 0.5f);
    EXPECT_FLOAT_EQ(Sound::musicVolume(), 0.8f);
}

}  // namespace
