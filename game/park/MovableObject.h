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
    void resetMove();  // ends the move; an object that stays must then call makeRed
    // Starts dragging: keeps the object's offset to the finger and disables scrolling.
    void takeGrip(Vec2 world);
    void followFinger(Vec2 world);
    // Moves the object to where the player has tapped. False when there is no space.
    bool moveToTap(Vec2 world);
    // Ends the drag. Called when the touch ends or is cancelled, when the move ends and on exit.
    virtual void letGo();
    // Moves the object to free cells, or shows it red on others.
    void setGreenMoveComponent(Cell last);
    void setRedMoveCompnnent(Cell last);

    bool isMoving = false, isGripped = false;
    std::optional<Cell> lastFreeCell;  // the object's cell; empty while it is red
    Cell moveStartCell;                // the cell to which a tap returns the red object

private:
    void scrollAtEdge(float seconds);
    std::optional<Cell> freePlaceNear(Cell last) const;
    void colorCells();

    Vec2 finger;
    Cell grip;                         // offset from the finger's cell to the object's last cell
    std::vector<WeakPtr<Node>> cells;  // row after row
};
