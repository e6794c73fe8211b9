// The pin game in the tower: pull the pins so that only gold reaches the dragon.
#pragma once

#include "game/minigames/pins/PinGame.h"
#include "game/minigames/pins/PinLevel.h"

class PullThePinLevels : public PinGame {
public:
    // The number of the next game. The games repeat in rounds: the five towers, then the mine.
    static constexpr StoredNumber gameNumber{"Pull_The_Pin_Levels_Level", 1};
    static constexpr int gamesInRound = PinLevel::count + 1;

    static PullThePinLevels* create() { return make<PullThePinLevels>(); }
    bool init() override;

private:
    struct ShownPin {
        WeakPtr<Sprite> picture;
        WeakPtr<Node> collider;
    };

    void loadTowerByLevel();
    void loadKeys();
    void loadDragon();
    void loadTutorial();
    void loadHazard();
    void loadPhysicsBodiesByLevel();

    bool fingerDown(Vec2 place) override;
    std::optional<size_t> pinAt(Vec2 world) const;
    void pull(size_t index);
    void jerk(size_t index);  // shows that another pin blocks this one
    void winLossCheck();

    const PinLevel* level = nullptr;
    std::vector<ShownPin> pins;
    WeakPtr<ProductBody> dragon;
    PinLevel::PinSet pulled = 0;
    WeakPtr<Label> tutorialLabel;
};
