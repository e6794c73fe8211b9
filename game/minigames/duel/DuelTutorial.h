// What the first duel games show: a line of advice on a sign, and a hand that drags along a dashed trail.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"
#include "game/data/StoredNumber.h"

class DuelTutorial : public Node {
public:
    static constexpr int lessons = 3;

    // After a won game. The count stops behind the last lesson.
    static void passLesson(const StoredNumber& count) {
        if (count.get() <= lessons) count.set(count.next());
    }

    static DuelTutorial* create() { return make<DuelTutorial>(); }
    // Lessons count from 1; for any other number nothing shows. `foot` is the middle of the sign's lower edge.
    void showTutorialText(int lesson, Vec2 foot);
    void showHand(Vec2 from, Vec2 to);

private:
    void drawTrail(Node& trail, Vec2 from, Vec2 to);
};
