// The wizard's speech for a new goal. Any tap closes it; then the guidance shows its arrow. Before the speech
// appears, the player sees for a moment what he has just done, and his touches reach the island. Each touch
// delays the speech, but not for more than some seconds.
#pragma once

#include "game/ui/StorePanel.h"

class DesignCanvas;

class SpeakerPanel : public StorePanel {
public:
    static SpeakerPanel* create(const std::string& text) { return make<SpeakerPanel>(text); }
    bool init(const std::string& text);

    void update(float seconds) override;
    void waitAtLeast(float seconds);  // for an animation that the player should see first
    // Whether the speech is complete and a tap closes it.
    bool hasAppeared() const { return box && box->runningActions() == 0; }
    // Whether the speech will appear or close soon if the player does nothing.
    bool isAboutToAppear() const;
    void closeAfterDisappear();

private:
    bool isIslandFree() const;
    void appear();
    void loadWizard(DesignCanvas& stage);
    void onTouchEnded(Touch*, Event*) override;

    std::string speech;
    WeakPtr<Sprite> box;  // null until the speech appears
    float waitingSeconds = 0;
    float islandSeconds = 0;  // since the island became free, before the speech appears
};

// A speech bubble with its text; the tail points to a speaker below its left end.
Sprite* addSpeechBox(Node& stage, const std::string& text);
