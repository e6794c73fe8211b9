// Moving a placed object to other cells: small cells under it, green where it may stand and red where not, follow the
// finger; the object turns red where it can't stay.
#pragma once

#include <optional>
#include <vector>

#include "game/park/TimedObject.h"

class MovableObject : public TimedObject {
public:
    bool moving() const { return isMoving; }
    void onExit() override { letGo(); }

protected:
    static MovableObject* movingObject();  // there is one at most
    // Begins; the object's own cells count as free meanwhile. The island is in that state then.
    void setMoveComponent(int gameState = IslandMode::movingObject);
    void resetMove();  // ends; whoever stays takes its cells again
    // The object keeps its place under the finger that took it, and the view stands still.
    void takeGrip(Vec2 world);
    void followFinger(Vec2 world);
    // Goes where the player has tapped. False when it has no room there.
    bool comeTo(Vec2 world);
    // Undoes what a finger has set: when it lifts or is taken away, when the move ends and when the object goes.
    virtual void letGo();
    // Puts the object on free cells, or red on others.
    void setGreenMoveComponent(Cell last);
    void setRedMoveCompnnent(Cell last);

    bool isMoving = false, isGripped = false;
    std::optional<Cell> lastFreeCell;  // where it stands; empty while it is red
    Cell moveStartCell;                // where a tap brings it back to

private:
    void scrollAtEdge(float seconds);
    std::optional<Cell> freePlaceNear(Cell last) const;
    void colorCells();

    Vec2 finger;
    Cell grip;                         // from the finger's cell to the object's last one
    std::vector<WeakPtr<Node>> cells;  // row after row
};
