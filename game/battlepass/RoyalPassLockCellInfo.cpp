#include "game/battlepass/RoyalPassLockCellInfo.h"

#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/data/DBProductInfo.h"

namespace {

constexpr const char* typeNames[] = {"Coins", "Food", "Gems", "Jigsaw pieces",
                                     "PGBoard pieces"};  // from type 1

constexpr TextPlace promise{{0, 100}, 30, {500, 0}}, nameText{{0, 5}, 28, {170, 90}},
    amountText{{150, 7}, 24, {88, 0}};
constexpr PicturePlace picture{{-140, 5}, 92}, amountPlate{{150, 5}, 110};
constexpr Vec2 stripAt{0, 5}, boxAt{-200, -120}, checkAt{-100, -40};

std::string nameOf(const PassReward& reward) {
    if (reward.type == PassReward::dragon)
        return DBProductInfo::getProductInfo(reward.value).name + "\n" +
               localized(GameApplication::sharedApplication()->gameKind);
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
    window.picture(folder + "box.png", {boxAt});
    window.picture(folder + "check.png", {checkAt});
    return true;
}
