// "Sound Settings": volumes for effects and music, a switch for both, and a camera button that hides the HUD.
// Volumes are applied and saved at once.
#pragma once

#include <array>

#include "engine/widget/Slider.h"
#include "game/ui/PopUpWindow.h"

class SoundPanel : public PopUpWindow {
public:
    static SoundPanel* create() { return make<SoundPanel>(); }
    static void setSoundVolume();  // applies the player's settings; callable from any thread

    static SoundPanel* sharedManager() { return findOpen<SoundPanel>(); }
    bool init() override;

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
