#include "game/ui/ModernLook.h"

#include "game/app/Constants.h"
#include "game/app/TagManager.h"

std::string pictureForDesign(std::string_view classic, std::string_view modern) {
    return TagManager::getFullGameNewUIType() == 1 ? fullGameNewUIPath + modern : std::string(classic);
}
