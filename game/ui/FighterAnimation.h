// A figure whose screen decides what follows a sequence: the next blow, falling down, standing still.
#pragma once

#include "game/ui/ProductBody.h"

class FighterAnimation;

// Implemented by screens with such figures. At the end of a sequence setDragonAnimation is called for the
// figure's nearest ancestor whose holdsFiguresAt returns true.
class FighterAnimationHolder {
public:
    virtual ~FighterAnimationHolder() = default;
    virtual void setDragonAnimation(FighterAnimation* figure) = 0;
    // `distance` is 1 if this node is the figure's parent, 2 if it is the parent's parent, and so on.
    virtual bool holdsFiguresAt(int distance) const { return distance <= 2; }
};

class FighterAnimation : public ProductBody {
public:
    static FighterAnimation* create(int id, int ageLevel, bool walks);
    static FighterAnimation* create(int id, int ageLevel, bool walks, std::string_view folder) {
        return make<FighterAnimation>(id, ageLevel, walks, folder);
    }

    // A missing sequence ends after a moment, so that nothing waits for it for ever.
    void startNewAnimation(int sequence) override;

protected:
    // Without a holder the figure keeps its last pose.
    void callNextSequence() override;
};
