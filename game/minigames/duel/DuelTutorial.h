// The tutorial in the first games of each duel: a hint on a sign, and a hand that drags along a dashed line.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"
#include "game/data/StoredNumber.h"

class DuelTutorial : public Node {
public:
    static constexpr int lessons = 3;

    // Call it after a won game. The count stops after the last lesson.
    static void passLesson(const StoredNumber& count) {
        if (count.get() <= lessons) count.set(count.next());
    }

    static DuelTutorial* create() { return make<DuelTutorial>(); }
    // Lessons are numbered from 1; for other numbers nothing is shown. `foot` is the middle of the sign's
    // lower edge.
    void showTutorialText(int lesson, Vec2 foot);
    Node* showHand(Vec2 from, Vec2 to);  // returns the hand with its line

private:
    void drawTrail(Node& trail, Vec2 from, Vec2 to);
};
