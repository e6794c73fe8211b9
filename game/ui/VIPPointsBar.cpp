#include "game/ui/VIPPointsBar.h"

#include "engine/scene/ProgressBar.h"
#include "game/app/Constants.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/VIPStatus.h"

namespace {

// On the frame, before it is scaled.
constexpr float textSize = 20, textInset = 22, badgeHeight = 60, badgeInset = 24;
constexpr float levelSize = 60, levelDrop = 8;  // on the badge, before it is scaled

}  // namespace

bool VIPPointsBar::init() {
    if (!Node::init()) return false;
    Sprite* frame = Sprite::create(imagesResourceBarPath + "resource-progress-bar-back.png");
    frame->setScale(deviceScale());
    setSize(sizeInParent(*frame));
    addChild(frame);

    const int level = VIPStatus::getVIPLevel() + 1, points = VIPStatus::getVIPPoint();
    const auto* next = VIPStatus::getVIPInfoForLevel(level);
    ProgressBar* fill = ProgressBar::create(Sprite::create(imagesVIPPath + "vip-score-bar-progress-bar.png"));
    fill->setBar({0, 0.5f}, {1, 0});
    fill->setPercentage(next ? 100.f * static_cast<float>(points) / static_cast<float>(next->vip_reach_points)
                             : 0);
    frame->add(fill, frame->middle());

    const std::string goalText = next ? "/" + std::to_string(next->vip_reach_points) : "";
    Label* label = PanelTexts::createLabel(std::to_string(points) + goalText, textSize);
    label->shrinkToFit({frame->size().width - 2 * textInset - badgeHeight / 2, 0});
    PanelTexts::addLabelShadow(label);
    frame->add(label, frame->middle() - Vec2{textInset, 0}, 1);

    Sprite* badge = Sprite::create(imagesVIPPath + "vip-status-bar.png");
    badge->setScale(badgeHeight / badge->size().height);
    frame->add(badge, {frame->size().width - badgeInset, frame->middle().y}, 1);
    Label* number = PanelTexts::createLabel(std::to_string(level), levelSize);
    PanelTexts::addLabelShadow(number);
    badge->add(number, badge->middle() - Vec2{0, levelDrop});
    return true;
}
