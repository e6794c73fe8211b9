// Creates the content of the result screen for each mode: scenery, texts and buttons. Needed only while
// the screen is built; the buttons call the screen's buttonCallBack.
#pragma once

#include "game/campaign/FightWinLoose.h"
#include "game/campaign/ResultWeather.h"

class ResultPanels {
public:
    explicit ResultPanels(FightWinLoose& forScreen) : screen(forScreen), result(forScreen.result) {}
    void loadPanel();

    // Sends the mode's analytics event.
    static void reportResult(const BattleResult& result);

private:
    void loadWon();
    void loadRewardWindow();
    void loadWinner();
    void loadClaimButtons();
    void loadRouletteButtons();
    void loadLost();
    void moveWinLooseBanner();  // only for a defeat; a victory shows a figure instead
    void loadTournamentHints();
    void loadChallengeOffer();

    void addBackdrop(const std::string& picture);
    void addWeather(ResultWeather::Kind kind);
    Sprite* addBand(std::string_view picture, Vec2 place);
    Label* addText(std::string_view text, float size, float rise, Color3B color);
    ImageItem* addResultButton(ResultButton action, const std::string& picture, std::string title = {});
    void loadButtonMenu(const std::vector<ImageItem*>& buttons, float drop, float gap);
    std::string sceneryPicture(std::string_view name) const;

    FightWinLoose& screen;
    const BattleResult& result;
    float textGrowth = 1;
};
