// Parts shared by several screens of the battle pass.
#pragma once

#include <string>

#include "game/battlepass/RoyalPassSeason.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

namespace PassParts {

constexpr Color4B goldInk{255, 235, 125};

std::string rewardPicture(const PassReward& reward, PassTrack track);
std::string dragonPicture(int productId);
const char* trackTitle(PassTrack track);

void addLevelShield(DesignCanvas& canvas, int level, bool isReached, Vec2 at);
void addLevelBar(DesignCanvas& canvas, float percentage, Vec2 at);  // between two level shields
void addRibbon(DesignCanvas& canvas, std::string_view title, Vec2 at);
void addExclusiveCard(DesignCanvas& canvas, int productId);  // the season's own dragon
Node* makeMascot();                                          // the little crowned dragon

void playPop();
void report(const std::string& event);

}  // namespace PassParts

// The base of the small windows of the pass: a picture with a ribbon at its upper edge.
class PassPopUp : public StorePanel {
public:
    // Hides the window below until this one closes.
    void hide(PassPopUp& below);
    void onClose() override;

protected:
    // Returns the canvas at the window's centre.
    DesignCanvas& loadWindow(std::string_view picture, std::string_view title);

private:
    WeakPtr<PassPopUp> hidden;
};
