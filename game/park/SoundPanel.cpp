#include "game/park/SoundPanel.h"

#include "engine/files/Settings.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/scene/Sprite.h"
#include "engine/sound/Sound.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/park/GameHud.h"

namespace {

struct Volume {
    const char* caption;
    ConstantText key;
    float least;  // the slider's minimum
    void (*apply)(float);
    float rise;  // height of its row above the middle
};
// Despite its name, musicVolumeKey stores the volume of the effects.
constexpr Volume volumes[] = {{"Sound Volume", musicVolumeKey, 0.001f, Sound::setEffectsVolume, 80},
                              {"Music Volume", bgVolumeKey, 0, Sound::setMusicVolume, -20}};
constexpr float standardVolume = 0.8f;

constexpr float sliderX = 125, partScale = 0.85f, switchRise = -120;
constexpr Vec2 switchAt{50, switchRise}, cameraAt{205, switchRise};

bool isSoundOn() {
    return Settings::getBool(isSoundOnKey, true);
}

float effectiveVolume(const Volume& volume) {
    return isSoundOn() ? Settings::getFloat(volume.key, standardVolume) : 0;
}

}  // namespace

void SoundPanel::setSoundVolume() {
    for (const Volume& volume : volumes) volume.apply(effectiveVolume(volume));
}

bool SoundPanel::init() {
    if (!initWindow(imagesStorePath + "bg-player-edit-back.png", "Sound Settings")) return false;
    setName("SoundPanel");
    loadSoundBar();
    loadSoundOnOff();
    checkSoundStatus();
    loadCameraButton();
    return true;
}

void SoundPanel::addCaption(std::string_view text, float rise) {
    canvas->darkText(text, {{-125, rise}, 30, {220, 0}});
}

void SoundPanel::loadSoundBar() {
    for (int i = 0; i < volumeCount; ++i) {
        const Volume& volume = volumes[i];
        addCaption(volume.caption, volume.rise);
        Slider* slider =
            Slider::create(storeSoundPanelPath + "volume-bg.png", storeSoundPanelPath + "volume.png",
                           storeSoundPanelPath + "volume-btn.png");
        slider->setScale(partScale);
        slider->setRange(volume.least, 1);
        slider->setCallback([&volume](Slider* moved) {
            if (isSoundOn()) Settings::setFloat(volume.key, moved->value());
            volume.apply(moved->value());
        });
        sliders[i] = canvas->add(slider, {sliderX, volume.rise});
    }
}

void SoundPanel::loadSoundOnOff() {
    addCaption("Sound On/Off", switchRise);
    onOffButton = canvas->button(
        {.name = "sound-switch", .picture = storeSoundPanelPath + "sound-active.png", .at = switchAt},
        [this] { btnOnOffCallBack(); });
    onOffButton->setScale(partScale);
}

void SoundPanel::btnOnOffCallBack() {
    if (TouchDispatcher::isRepeatedTap()) return;
    const bool on = !isSoundOn();
    Settings::setBool(isSoundOnKey, on);
    PLOMFirebaseManager::sendAnalyticsEvent(on ? "gaeSoundOn" : "gaeSoundOff", "0", "0", 0);
    checkSoundStatus();
}

void SoundPanel::checkSoundStatus() {
    const bool on = isSoundOn();
    for (int i = 0; i < volumeCount; ++i) {
        sliders[i]->setValue(effectiveVolume(volumes[i]));
        sliders[i]->setEnabled(on);
    }
    if (!on) setSoundVolume();  // because the effects' slider doesn't go down to 0
    Sprite* picture = Sprite::create(storeSoundPanelPath + (on ? "sound-active.png" : "sound-deactive.png"));
    onOffButton->setNormalPicture(picture);
    onOffButton->setPressedPicture(picture);
}

void SoundPanel::loadCameraButton() {
    canvas->button({.name = "camera", .picture = buttonPath + "btn-camera.png", .at = cameraAt}, [this] {
        close();
        GameHud::hideGameHud();
    });
}
