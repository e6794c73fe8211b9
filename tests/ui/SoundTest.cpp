#include "engine/sound/Sound.h"
#include "game/Panels.h"
#include "game/park/SoundPanel.h"
#include "tests/park/IslandGame.h"

using namespace engine;

namespace {

TEST_F(IslandGame, SoundThatIsSwitchedOffComesBackAsItWas) {
    loadStorePanel(Panel::soundSettings);
    pass(0.1f);
    EXPECT_EQ(player->tap({500, 550}), "");  // the middle of the effects' slider
    const float chosen = Sound::effectsVolume();
    EXPECT_NEAR(chosen, 0.5f, 0.1f);
    EXPECT_EQ(player->tap("sound-switch"), "");
    EXPECT_LT(Sound::effectsVolume(), 0.01f);
    EXPECT_EQ(Sound::musicVolume(), 0);
    EXPECT_EQ(player->tap({360, 100}), "");
    SoundPanel::setSoundVolume();  // as at the next start
    EXPECT_LT(Sound::effectsVolume(), 0.01f);

    loadStorePanel(Panel::soundSettings);
    pass(0.5f);
    EXPECT_EQ(player->tap("sound-switch"), "");
    EXPECT_EQ(Sound::effectsVolume(), chosen);
    EXPECT_FLOAT_EQ(Sound::musicVolume(), 0.8f);
}

}  // namespace
