#include "game/ui/BallProperties.h"

#include "engine/action/Action.h"
#include "engine/files/Files.h"
#include "engine/skeleton/Skeleton.h"
#include "game/EngineNames.h"
#include "game/app/Constants.h"

namespace {

std::string fileOf(int id, const std::string& prefix, const std::string& ending) {
    const std::string number = std::to_string(id);
    return skeletalAnimationRigPath + number + "/" + prefix + number + ending;
}

std::string pictureOf(int id) {
    return fileOf(id, "ball", ".png");
}

std::string skeletonOf(int id) {
    return fileOf(id, "", "a.skel");
}

}  // namespace

BallProperties BallProperties::create(int id) {
    const int usableId =
        Files::exists(pictureOf(id)) && Files::exists(skeletonOf(id)) ? id : firstCharacterId;
    return {pictureOf(usableId), usableId};
}

Skeleton* BallProperties::getAnimation() const {
    Skeleton* figure = Skeleton::create(skeletonOf(characterId));
    figure->play("1", true);
    figure->setOpacity(0);
    figure->run(sequence(delay(0.1f), fadeIn(0.1f)));
    return figure;
}
