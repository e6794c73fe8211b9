// The map with the current battle of a campaign: a button for each battle, a trail up to the current one, and
// the Fight button. A battle unlocked by the last victory is revealed with an animation. MapDesign and
// MapDesignCampaign2 contain what is specific to their campaign.
#pragma once

#include "game/campaign/BattleMap.h"
#include "game/data/MapData.h"

class CampaignMap : public BattleMap {
protected:
    struct Look {
        std::string topBar, cross;
        std::string pictures, smallPictures;  // folders; `smallPictures` is for weak devices
    };
    bool initWithCampaign(BattleType campaign, const Look& look);

    virtual void startBattle() = 0;              // starts the selected battle of `mapData`
    virtual void startAnyBattle(int index) = 0;  // for testers
    virtual void battleCallBack(int index);
    virtual std::string buttonTextOf(const DBBattleInfo& battle) const = 0;  // as shown on its button
    // Adds decorations to the current battle.
    virtual void decorateCurrent(int index, Node& fightButton) = 0;

    Vec2 placeOf(int index) const;  // position of a battle on the land

    MapData::Pointer mapData;  // the campaign's current map

private:
    void loadPictures(const Look& look);
    void loadAllBattles(bool revealsCurrent);
    ScrollableButton* addBattleButton(int index, bool looksOpen);
    void addTrail(int index, bool grows);
    void loadCurrentBattle(int index, bool isRevealed);
    void unlockNewBattle(ScrollableButton& button, ScrollableButton& fight, WeakPtr<Node> lock);
    void showArrowSprite(int index, Node& fightButton);
};
