// The map that holds the current battle of a campaign: a button for each battle, a trail as far as the player has come, and
// the Fight button. A battle that the last victory has opened is revealed before his eyes.
// MapDesign and MapDesignCampaign2 say what is special about their campaign.
#pragma once

#include "game/campaign/BattleMap.h"
#include "game/data/MapData.h"

class CampaignMap : public BattleMap {
protected:
    struct Look {
        std::string topBar, cross;
        std::string pictures, smallPictures;  // folders; the second for low devices
    };
    bool initWithCampaign(BattleType campaign, const Look& look);

    virtual void startBattle() = 0;              // the selected one of `record`
    virtual void startAnyBattle(int index) = 0;  // for testers
    virtual void battleCallBack(int index);
    virtual std::string numberOf(const DBBattleInfo& battle) const = 0;
    // What else stands at the battle that is to be fought.
    virtual void decorateCurrent(int index, Node& fightButton) = 0;

    Vec2 placeOf(int index) const;

    MapData::Pointer record;

private:
    void loadPictures(const Look& look);
    void loadAllBattles(bool revealsCurrent);
    ScrollableButton* addBattleButton(int index, bool looksOpen);
    void addTrail(int index, bool grows);
    void loadCurrentBattle(int index, bool isRevealed);
    void unlockNewBattle(ScrollableButton& button, ScrollableButton& fight, WeakPtr<Node> lock);
    void showArrowSprite(int index, Node& fightButton);
};
