#include "game/park/SoundPanel.h"

#include "engine/files/Settings.h"
#include "engine/scene/Sprite.h"
#include "engine/sound/Sound.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/park/GameHud.h"
#include "game/ui/Layout.h"

namespace {

struct Volume {
    const char* caption;
    ConstantText key;
    float least;  // that the slider gives
    void (*apply)(float);
    float rise;  // of its row above the middle
};
constexpr Volume volumes[] = {{"Sound Volume", musicVolumeKey, 0.001f, Sound::setEffectsVolume, 80},
                              {"Music Volume", bgVolumeKey, 0, Sound::setMusicVolume, -20}};
constexpr float standardVolume = 0.8f;

constexpr float captionX = -125, sliderX = 125, switchX = 50, switchRise = -120, captionSize = 30,
                captionWidth = 220;
constexpr float cameraX = 205;
constexpr float partScale = 0.85f;
constexpr uint8_t dimOpacity = 204;

bool isSoundOn() {
    return Settings::getBool(isSoundOnKey, true);
}

float heardVolume(const Volume& volume) {
    return isSoundOn() ? Settings::getFloat(volume.key, standardVolume) : 0;
}

}  // namespace

void SoundPanel::setSoundVolume() {
    for (const Volume& volume : volumes) volume.apply(heardVolume(volume));
}

bool SoundPanel::init() {
    if (!initWithSmallWindow()) return false;
    setName("SoundPanel");
    loadSmallBackground(imagesStorePath + "bg-player-edit-back.png");
    loadCrossButton();
    loadBarTitle("Sound Settings");
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);
    loadSoundBar();
    loadSoundOnOff();
    checkSoundStatus();
    loadCameraButton();
    return true;
}

void SoundPanel::addCaption(std::string_view text, float rise) {
    Label* label = createLabel(text, scaled(captionSize));
    label->shrinkToFit({scaled(captionWidth), 0});
    label->setTextColor(parchmentInk);
    add(label, panelSize.middle() + scaled(captionX, rise));
}

void SoundPanel::loadSoundBar() {
    for (int i = 0; i < volumeCount; ++i) {
        const Volume& volume = volumes[i];
        addCaption(volume.caption, volume.rise);
        Slider* slider =
            Slider::create(storeSoundPanelPath + "volume-bg.png", storeSoundPanelPath + "volume.png",
                           storeSoundPanelPath + "volume-btn.png");
        slider->setScale(scaled(partScale));
        slider->setRange(volume.least, 1);
        slider->setCallback([&volume](Slider* moved) { volume.apply(moved->value()); });
        sliders[i] = add(slider, panelSize.middle() + scaled(sliderX, volume.rise));
    }
}

void SoundPanel::loadSoundOnOff() {
    addCaption("Sound On/Off ", switchRise);
    onOffButton = addButton(*this,
                            {.name = "sound-switch",
                             .picture = storeSoundPanelPath + "sound-active.png",
                             .at = panelSize.middle() + scaled(switchX, switchRise),
                             .scale = scaled(partScale)},
                            [this] { btnOnOffCallBack(); });
}

void SoundPanel::btnOnOffCallBack() {
    const bool on = !isSoundOn();
    Settings::setBool(isSoundOnKey, on);
    PLOMFirebaseManager::sendAnalyticsEvent(on ? "gaeSoundOn" : "gaeSoundOff", "0", "0", 0);
    checkSoundStatus();
}

void SoundPanel::checkSoundStatus() {
    const bool on = isSoundOn();
    for (int i = 0; i < volumeCount; ++i) {
        sliders[i]->setValue(heardVolume(volumes[i]));
        sliders[i]->setEnabled(on);
    }
    if (!on) setSoundVolume();  // the effects' slider stops short of silence
    Sprite* picture = Sprite::create(storeSoundPanelPath + (on ? "sound-active.png" : "sound-deactive.png"));
    onOffButton->setNormalPicture(picture);
    onOffButton->setPressedPicture(picture);
}

void SoundPanel::loadCameraButton() {
    const Vec2 place = panelSize.middle() + scaled(cameraX, switchRise);
    addButton(*this, {.name = "camera", .picture = buttonPath + "btn-camera.png", .at = place}, [this] {
        close();
        GameHud::hideGameHud();
    });
}

void SoundPanel::onClose() {
    if (isSoundOn())
        for (int i = 0; i < volumeCount; ++i)
            if (sliders[i]) Settings::setFloat(volumes[i].key, sliders[i]->value());
}
