// The panel of a token challenge: its dragons in a row, and below them the cards of the current stage.
#pragma once

#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

class CardStrip;
class Challenge;
class DBChallengeUnit;

class Challenge3ComponentView : public StorePanel {
public:
    static Challenge3ComponentView* create(Challenge* challenge) {
        return make<Challenge3ComponentView>(challenge);
    }
    Challenge3ComponentView();
    bool init(Challenge* challenge);

protected:
    ~Challenge3ComponentView() override;

private:
    void loadWindow();
    void loadTimeLeft(DesignCanvas& canvas);
    void updateComponent();
    void loadComponentList();
    void loadComponent(DesignCanvas& cell, int component);
    void loadComponentButton(DesignCanvas& cell, int component, const std::string& price);
    void loadUnitListView();
    void componentCallBack(int component);
    void buyResourceCallBack(const DBChallengeUnit& unit, int card);
    void tutorialCallBack();

    RefPtr<Challenge> challengeObject;  // kept alive, because the last claim removes it from the island
    int currentComponent = -1;
    WeakPtr<CardStrip> componentStrip, unitStrip;
};
