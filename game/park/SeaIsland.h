// A small island that floats beside the player's. It is never moved or saved and has no button bar: a tap selects it, and
// its kind says what follows.
#pragma once

#include "game/park/Objects.h"

class SeaIsland : public Objects {
public:
    void callSubFunction(Call code) override;

protected:
    void settle(Type type, Footprint ground, const std::string& pictureFile);
    void startFloating(float cells, float seconds);
    void highLightSelf();
    bool isHit(Vec2 world) const override;
    virtual void tapped() = 0;  // while the player is busy with nothing else

    WeakPtr<Sprite> picture;

private:
    bool onTouchBegan(Touch* touch) override;
    void onTouchEnded(const Touch& touch) override;
    void resetHighLight() override;
};
