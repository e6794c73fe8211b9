#include "game/challenges/FightSign.h"

#include "game/app/Constants.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr float titleSize = 40, width = 130;

}  // namespace

void addFightSign(DesignCanvas& poster, const std::string& name, Vec2 at,
                  const std::function<void()>& fight) {
    ScrollableButton* sign = poster.listButton({.name = name,
                                                .picture = buttonPath + "btn-rect-cir-green-nor.png",
                                                .title = "Fight",
                                                .titleSize = titleSize,
                                                .at = at},
                                               fight);
    sign->setScale(width / sign->getImage()->size().width);
}
