#include "game/ui/Sounds.h"

#include <string>

#include "engine/sound/Sound.h"
#include "game/app/Constants.h"

int playSound(std::string_view name, bool loop) {
    const std::string file = std::string(name) + (name.ends_with(".mp3") ? "" : ".mp3");
    return engine::Sound::playEffect(soundPath + file, loop);
}
