#include "game/battlepass/RoyalPassInfo.h"

#include "engine/action/Action.h"
#include "game/app/Constants.h"

namespace {

struct Page {
    const char *picture, *title, *text;
};
constexpr Page pages[] = {
    {"bg-royal-pass-info-1.png", "SUPREME POINTS",
     "Complete goals to earn Supreme Points and claim tons of awesome free & premium rewards!"},
    {"bg-royal-pass-info-2.png", "PREMIUM REWARDS",
     "Unlock premium rewards with the Supreme Pass and complete the goals to obtain them! Everything on the "
     "premium path could be yours!"}};

constexpr Vec2 ribbonAt{0, 308}, arrowAt{275, 0};
constexpr TextPlace explanation{{0, 190}, 25, {500, 140}};
constexpr float turnSeconds = 0.5f;

}  // namespace

bool RoyalPassInfo::init() {
    if (!initWithSmallWindow()) return false;
    DesignCanvas& window = loadWindow(challengeRoyalPassInfoPath + pages[0].picture, "");
    background->setVisible(false);  // only used for the window's size
    pageRow = &DesignCanvas::within(window, {});
    float x = 0;
    for (const Page& page : pages) {
        DesignCanvas& sheet = DesignCanvas::within(*pageRow, {x, 0});
        sheet.picture(challengeRoyalPassInfoPath + page.picture);
        PassParts::addRibbon(sheet, page.title, ribbonAt);
        sheet.text(page.text, explanation);
        sheet.setVisible(false);
        x += panelSize.width / windowScale;
    }
    const std::string arrow = storePath + "btn-right.png";
    previous = window.button({.name = "previous", .picture = arrow, .at = -arrowAt}, [this] { turnTo(0); });
    previous->setScale(-1, 1);
    next = window.button({.name = "next", .picture = arrow, .at = arrowAt}, [this] { turnTo(1); });
    turnTo(0);
    return true;
}

void RoyalPassInfo::turnTo(int page) {
    previous->setVisible(page == 1);
    next->setVisible(page == 0);
    const auto& sheets = pageRow->children();
    sheets[page]->setVisible(true);
    pageRow->stopAllActions();
    pageRow->run(sequence(moveTo(turnSeconds, -sheets[page]->position()),
                          call([otherPage = sheets[1 - page]] { otherPage->setVisible(false); })));
}
