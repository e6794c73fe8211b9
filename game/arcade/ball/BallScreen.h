// The base of the ball game's screens. They replace each other; the island is paused behind them until the
// player leaves the game.
#pragma once

#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

class BallScreen : public StorePanel {
public:
    void crossCallBack(MenuItem* sender) override;

protected:
    static constexpr int canvasZ = 30;

    bool initBallScreen(const std::string& className, const std::string& reportedName = "");
    Vec2 ballFoot() const;                                            // where the ball touches the ground
    Label* addPrompt(std::string_view text, const TextPlace& place);  // adds a blinking text
    void addJumpHint();                                               // only for beginners
    Node* addShopButton();
    static void setPulsing(Node& button, bool pulsing);
    void startRun();

    WeakPtr<DesignCanvas> canvas;  // its origin is the panel's middle
};
