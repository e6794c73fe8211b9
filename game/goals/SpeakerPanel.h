// The wizard's speech when a goal's turn comes. Any tap ends it; then the guidance shows its arrow.
#pragma once

#include "game/ui/StorePanel.h"

class SpeakerPanel : public StorePanel {
public:
    static SpeakerPanel* create(const std::string& text) { return make<SpeakerPanel>(text); }
    using StorePanel::init;
    virtual bool init(const std::string& text);

    void closeAfterDisappear();

private:
    void loadWizard(Node& stage);
    void onTouchEnded(Touch*, Event*) override;

    WeakPtr<Sprite> box;
    bool isLeaving = false;
};

// A speech bubble with its text, whose tail points at a speaker below its left end.
Sprite* addSpeechBox(Node& stage, const std::string& text);
