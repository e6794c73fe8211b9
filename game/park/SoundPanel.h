// "Sound Settings": a volume for effects and one for the music, a switch for both, and the camera, which leaves the player
// alone with his island. The volumes are heard at once and kept when the panel closes.
#pragma once

#include <array>

#include "engine/widget/Slider.h"
#include "game/ui/PopUpWindow.h"

class SoundPanel : public PopUpWindow {
public:
    static SoundPanel* create() { return make<SoundPanel>(); }
    static void setSoundVolume();  // as the player has set it; from any thread

    static SoundPanel* sharedManager() { return findOpen<SoundPanel>(); }
    bool init() override;
    void onClose() override;

private:
    static constexpr int volumeCount = 2;

    void loadSoundBar();
    void loadSoundOnOff();
    void loadCameraButton();
    void addCaption(std::string_view text, float rise);
    void btnOnOffCallBack();
    void checkSoundStatus();

    std::array<WeakPtr<Slider>, volumeCount> sliders;
    WeakPtr<ImageItem> onOffButton;
};
