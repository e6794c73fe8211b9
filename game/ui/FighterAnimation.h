// A figure whose screen decides what comes at the end of a sequence: the next blow, falling down, standing still.
#pragma once

#include "game/ui/ProductBody.h"

class FighterAnimation;

// The screens that hold such figures. They are told by the nearest that stands at a level where it expects them.
class FighterAnimationHolder {
public:
    virtual ~FighterAnimationHolder() = default;
    virtual void setDragonAnimation(FighterAnimation* figure) = 0;
    // 1 is the figure's parent.
    virtual bool holdsFiguresAt(int level) const { return level <= 2; }
};

class FighterAnimation : public ProductBody {
public:
    static FighterAnimation* create(int id, int ageLevel, bool walks);
    static FighterAnimation* create(int id, int ageLevel, bool walks, std::string_view folder) {
        return make<FighterAnimation>(id, ageLevel, walks, folder);
    }

    // A sequence that the figure lacks ends after a moment, so that nobody waits for it for ever.
    void startNewAnimation(int sequence) override;

protected:
    // Without a holder the figure stays in its last pose.
    void callNextSequence() override;
};
