// Resource icons that burst out, spin and fall off the screen. Only an animation for resources already
// granted; removes itself.
#pragma once

#include <functional>
#include <string>

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class CollectionCoinsNode : public Node {
public:
    static CollectionCoinsNode* create(int count, int resourceId) {
        return make<CollectionCoinsNode>(count, resourceId);
    }
    bool init(int count, int resourceId);

    // `completed` is called once, after the last icon; not called when there are none.
    void showSpinCoinAnimation(std::function<void()> completed);

private:
    void launch(int number);
    void arrive();

    int coinCount = 0, arrivedCount = 0;
    std::string iconName;
    std::function<void()> whenCompleted;
};
