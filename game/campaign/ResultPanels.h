// Builds what the result screen shows for a won or lost battle of each mode: the scenery, the texts and the buttons.
// It lives only while it builds; the buttons lead to the screen's buttonCallBack.
#pragma once

#include "game/campaign/FightWinLoose.h"
#include "game/campaign/ResultWeather.h"

class ResultPanels {
public:
    explicit ResultPanels(FightWinLoose& forScreen) : screen(forScreen), result(forScreen.result) {}
    void loadPanel();

    // The analytics event of the mode.
    static void reportResult(const BattleResult& result);

private:
    void loadWon();
    void loadRewardWindow();
    void loadWinner();
    void loadClaimButtons();
    void loadRouletteButtons();
    void loadLost();
    void moveWinLooseBanner();  // that of a defeat; a victory has a figure in its place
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
