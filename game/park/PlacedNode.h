// The base of everything on the island's grid: buildings, trees, dragons. Stores its cells and its kind,
// and its index in the list of that kind. Manages the selection, and forwards calls to other objects.
#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/scene/Node.h"
#include "game/EngineNames.h"
#include "game/app/SharedState.h"
#include "game/data/ResourceList.h"
#include "game/park/Cell.h"

class PlacedNode : public Node {
public:
    enum Type {
        habitat = 1,
        nursery = 2,
        dragon = 3,
        treeOrRock = 4,
        farm = 5,
        breedLab = 6,
        fusionBuilding = 7,
        challengeIsland = 8,
        colosseum = 9,
        adsIsland = 10,
        offerIsland = 11
    };
    // Messages to an object; each kind handles those that concern it.
    enum class Call {
        standsOnFreeCells = 1,
        standsOnUsedCells = 2,
        selectItself = 3,
        deselected = 4,
        slotEnded = 5,      // only for nurseries: an egg's time is over (see TimedObject::finishedSlot)
        slotBought = 6,     // only for nurseries: an egg was finished with gems
        allSlotsEnded = 7,  // the object's last running timer has ended
        collectBought = 8,  // the work was finished with gems; acts like a tap on the action icon
        removeGoalArrow = 9,
        removeVideoIcon = 10
    };

    // Calls the object of this kind with this index, if there is one.
    static void callSubClassFunction(Call code, PlacedObject object);
    virtual void callSubFunction(Call) {}
    static PlacedNode* selectedOne();  // null when nothing is selected

    PlacedObject self() const { return {objectType, objectIndex}; }
    void setObjectSelected();
    bool isSelectedObjectSelf() const;
    // Deselects the selected object, if any, and removes its button bar.
    static void resetHighLightSelf();

    void setObjectPosition();
    void updateDrawingOrder() { setZ(tileRect.drawOrder()); }
    void makeRed();    // marks its cells as used
    void makeGreen();  // marks its cells as free
    // Scrolls it to the middle of the screen.
    void setFocus(float seconds = 0.2f, bool force = true) const;
    bool isInFocus() const;  // whether it is near the middle of the screen

    // Shows a red text that rises from the object.
    void showMessage(std::string_view text) { showMessage(text, middleOfFootprint()); }
    void showMessage(std::string_view text, Vec2 place);  // in the parent's space
    void showResourceCollection(int resourceId);          // icons fly to the resource bar
    void showResourceCut(const ResourceList& resources);  // amounts rise from it, one below another

    int objectIndex = 0;  // index in the list of its kind
    Footprint tileRect;

protected:
    // The position for icons, above the middle of the footprint; in the node's own space.
    virtual Vec2 placeOfIcon() const;
    Vec2 middleOfFootprint() const;  // in the parent's space
    // Returns the point, moved sideways if the screen's edge would cut off a node of this half width there.
    Vec2 placeOnScreen(Vec2 point, float halfWidth) const;

    int objectType = 0;
};
