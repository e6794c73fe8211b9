// The base of the small islands in the sea near the player's land. They are never moved or saved and have no
// button bar: a tap selects one, and the derived class handles it.
#pragma once

#include "game/park/Objects.h"

class SeaIsland : public Objects {
public:
    void callSubFunction(Call code) override;

protected:
    void finishInit(Type type, Footprint ground, const std::string& pictureFile);
    void startFloating(float cells, float seconds);  // distance and duration of each movement
    void highLightSelf();
    bool isHit(Vec2 world) const override;
    virtual void tapped() = 0;  // called when the player isn't busy with something else

    WeakPtr<Sprite> picture;

private:
    bool onTouchBegan(Touch* touch) override;
    void onTouchEnded(const Touch& touch) override;
    void resetHighLight() override;
};
