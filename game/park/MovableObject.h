// Moves a placed object to other cells: markers for its cells follow the finger, green on free cells and red
// on used ones; the object turns red where it can't stay.
#pragma once

#include <optional>
#include <vector>

#include "game/park/TimedObject.h"

class MovableObject : public TimedObject {
public:
    bool moving() const { return isMoving; }
    void onExit() override { letGo(); }

protected:
    static MovableObject* movingObject();  // at most one; null when none is moving
    // Starts moving in the given island state; meanwhile the object's own cells count as free.
    void setMoveComponent(int gameState = IslandMode::movingObject);
    void resetMove();  // ends the move; if the object stays, call makeRed to mark its cells as used
    // Starts dragging: keeps the object's offset to the finger and disables scrolling.
    void takeGrip(Vec2 world);
    void followFinger(Vec2 world);
    // Moves the object to where the player has tapped. False when there is no space.
    bool moveToTap(Vec2 world);
    // Ends the drag. Called when the touch ends or is cancelled, when the move ends and on exit.
    virtual void letGo();
    // Move the object so that `last` is its last cell. The first is for free cells, the second for used ones,
    // on which the object turns red.
    void setGreenMoveComponent(Cell last);
    void setRedMoveCompnnent(Cell last);

    bool isMoving = false, isGripped = false;
    std::optional<Cell> lastFreeCell;  // the moved object's last cell; empty while the object is red
    Cell moveStartCell;                // a tap on the red object returns it to this cell

private:
    void scrollAtEdge(float seconds);
    std::optional<Cell> freePlaceNear(Cell last) const;
    void colorCells();

    Vec2 finger;
    Cell grip;                           // offset from the finger's cell to the object's last cell
    std::vector<WeakPtr<Node>> markers;  // row after row
};
