#include "game/battlepass/RoyalPassLockCellInfo.h"

#include "game/app/Constants.h"
#include "game/data/DBProductInfo.h"

namespace {

constexpr const char* typeNames[] = {"Coins", "Food", "Gems", "Jigsaw pieces",
                                     "Board pieces"};  // reward types 1 to 5

constexpr TextPlace promise{{0, 108}, 30, {500, 0}}, nameText{{0, 22}, 28, {170, 90}},
    amountText{{150, 24}, 24, {88, 0}};
constexpr PicturePlace picture{{-150, 22}, 92}, amountPlate{{150, 22}, 110}, box{{0, -96}};
constexpr Vec2 stripAt{0, 22}, checkAt{-108, -12};

std::string nameOf(const PassReward& reward) {
    if (reward.type == PassReward::dragon) return DBProductInfo::getProductInfo(reward.value).name;
    return reward.type >= 1 && reward.type <= static_cast<int>(std::size(typeNames))
               ? typeNames[reward.type - 1]
               : "Info";
}

}  // namespace

bool RoyalPassLockCellInfo::init(const PassReward& reward, PassTrack track) {
    if (!initWithSmallWindow()) return false;
    const auto& folder = challengeRoyalPassLockCellInfoPath;
    DesignCanvas& window = loadWindow(folder + "bg-lock-cell-info.png", PassParts::trackTitle(track));
    window.text("Guaranteed Rewards", promise);
    window.picture(folder + "bg-info-back.png", {stripAt});
    window.picture(PassParts::rewardPicture(reward, track), picture);
    window.darkText(nameOf(reward), nameText);
    window.picture(folder + "info-reward-value.png", amountPlate);
    window.text("x" + std::to_string(reward.amount()), amountText);
    window.picture(folder + "box.png", box);
    window.picture(folder + "check.png", {checkAt});
    return true;
}
