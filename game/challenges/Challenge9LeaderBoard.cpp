#include "game/challenges/Challenge9LeaderBoard.h"

#include "game/app/Constants.h"
#include "game/ui/CanvasList.h"

namespace {

constexpr TextPlace notice{{0, -10}, 32, {500, 240}};
constexpr Size listSize{560, 270};
constexpr Vec2 listPlace{0, -16};
constexpr float rowHeight = 84;
constexpr TextPlace rankText{{-230, 0}, 32, {60, 0}}, nameText{{-185, 0}, 28, {300, 0}, HAlign::left},
    scoreText{{245, 0}, 32, {110, 0}, HAlign::right};

}  // namespace

bool Challenge9LeaderBoard::init() {
    if (!initWindow(imagesStorePath + "bg-sub-window-back.png", "LEADERBOARD")) return false;
    updateUserInfo("Challenge9LeaderBoard");
    noticeLabel = canvas->darkText("Not enough data available!", notice);
    return true;
}

void Challenge9LeaderBoard::loadTableView(const std::vector<Ranking>& rankings) {
    noticeLabel->setVisible(rankings.empty());
    const auto loadRow = [rankings](DesignCanvas& row, int index) {
        row.picture(imagesStorePath + "leaderboard-cell-bg.png");
        row.text(std::to_string(index + 1), rankText);
        row.text(rankings[index].name, nameText);
        row.text(std::to_string(rankings[index].score), scoreText);
    };
    const Size view = listSize * windowScale;
    add(CanvasList::create(view, {.count = static_cast<int>(rankings.size()),
                                  .height = [](int) { return rowHeight; },
                                  .fill = loadRow,
                                  .width = listSize.width,
                                  .enlargesRows = true}),
        toNode(canvas->toWorld(listPlace)) - view.middle(), canvas->z() + 1);
}
