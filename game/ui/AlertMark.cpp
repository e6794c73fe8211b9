#include "game/ui/AlertMark.h"

#include "game/app/Constants.h"
#include "game/ui/Pulse.h"

Sprite* addAlertMark(Node& button, std::string_view name) {
    Sprite* mark = Sprite::create(imagesResourceBarPath + "exclamatory.png");
    mark->setName(name);
    mark->setVisible(false);
    beckon(*mark);
    return button.add(mark, {mark->middle().x, button.size().height - mark->middle().y}, 1);
}
