// What the screens of the ball game have in common. They replace each other, and the island sleeps behind them until one
// is left by its close button.
#pragma once

#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

class BallScreen : public StorePanel {
public:
    void crossCallBack(MenuItem* sender) override;

protected:
    static constexpr int canvasZ = 30;

    bool initBallScreen(const std::string& className, const std::string& reportedName = "");
    Vec2 ballFoot() const;
    Label* addPrompt(std::string_view text, const TextPlace& place);  // it blinks
    Node* addShopButton();
    static void callForAttention(Node& button, bool calls);
    void startRun();

    WeakPtr<DesignCanvas> canvas;  // its origin is the panel's middle
};
