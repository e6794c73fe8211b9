#include "game/challenges/Challenge9FightList.h"

#include "game/challenges/Challenge.h"
#include "game/ui/CanvasList.h"

namespace {

constexpr int columns = 2, listZ = 15;
constexpr float rowWidth = 640, rowHeight = 220, bannerWidth = 310, columnX = 158;
constexpr float loneScale = 1.9f;  // for a banner alone in its row
constexpr TextPlace fightName{{0, -66}, 28, {260, 0}};

struct Banner {
    std::string picture, name;
};

void loadRow(DesignCanvas& row, const std::vector<Banner>& banners, int index) {
    for (int i = index * columns; i < (index + 1) * columns && i < std::ssize(banners); ++i) {
        const bool isAlone = i % columns == 0 && i + 1 == std::ssize(banners);
        DesignCanvas& cell = DesignCanvas::within(row, {isAlone            ? 0
                                                        : i % columns == 0 ? -columnX
                                                                           : columnX,
                                                        0});
        if (isAlone) cell.setScale(loneScale);
        cell.picture(banners[i].picture, {{}, bannerWidth});
        cell.text(banners[i].name, fightName);
    }
}

}  // namespace

bool Challenge9FightList::init(const Challenge* challenge) {
    if (!challenge || !initWithTouch()) return false;
    loadBackground(challenge->imageOf("challange-picture.png"));
    loadTopBar();
    loadBarTitle("BATTLE");
    loadCrossButton();
    std::vector<Banner> banners;
    for (const DBChallengeComponent& fight : challenge->components)
        banners.push_back({challenge->imageOf("banner_" + std::to_string(banners.size() + 1) + ".png"),
                           fight.component_name});
    const auto heightOf = [count = std::ssize(banners)](int row) {
        return row * columns + 1 == count ? rowHeight * loneScale : rowHeight;
    };
    addChild(CanvasList::createInMiddleOf(
                 {panelSize.width, panelSize.height - sizeInParent(*topBar).height},
                 {.count = (static_cast<int>(banners.size()) + 1) / columns,
                  .height = heightOf,
                  .fill = [banners](DesignCanvas& row, int index) { loadRow(row, banners, index); },
                  .width = rowWidth}),
             listZ);
    return true;
}
