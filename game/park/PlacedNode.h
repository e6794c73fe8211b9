// A node that stands on cells of the island's grid and stands for a record of the island: a building, a tree, a dragon.
// Objects is what the kinds derive from; this is its lowest layer: place, kind, selection, and the calls that reach an
// object by its kind and index.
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
    // What others tell an object; each kind acts on what concerns it.
    enum class Call {
        standsOnFreeCells = 1,
        standsOnUsedCells = 2,
        selectItself = 3,
        deselected = 4,
        slotEnded = 5,   // a timer ran out; its number is finishedSlot
        slotBought = 6,  // a nursery's timer was finished with gems
        allSlotsEnded = 7,
        collectBought = 8,  // the work was finished with gems: do what a tap on the action icon does
        dropArrow = 9,
        dropVideoIcon = 10
    };

    // Reaches the object of that kind at that index; nobody when there is none.
    static void callSubClassFunction(Call code, PlacedObject object);
    virtual void callSubFunction(Call) {}
    static PlacedNode* selectedOne();  // null when nothing is selected

    PlacedObject self() const { return {objectType, objectIndex}; }
    void setObjectSelected();
    bool isSelectedObjectSelf() const;
    // Ends the present selection, whatever it is, and takes its button bar off the screen.
    static void resetHighLightSelf();

    void setObjectPosition();
    void updateDrawingOrder() { setZ(tileRect.drawOrder()); }
    void makeRed();    // its cells are used
    void makeGreen();  // its cells are free
    // Brings it to the middle of the screen.
    void setFocus(float seconds = 0.2f, bool force = true) const;

    // A text that rises from the object, in red.
    void showMessage(std::string_view text) { showMessage(text, middleOfFootprint()); }
    void showMessage(std::string_view text, Vec2 place);  // in the parent's space
    void showResourceCollection(int resourceId);          // icons fly to their place in the resource bar
    void showResourceCut(const ResourceList& resources);  // amounts rise from it, a list below the other

    int objectIndex = 0;  // in the list of its kind
    Footprint tileRect;

protected:
    // Above the middle of the footprint, in the node's own space: where icons stand.
    virtual Vec2 placeOfIcon() const;
    Vec2 middleOfFootprint() const;  // in the parent's space
    // The point, or the nearest one where something that wide is wholly on the screen.
    Vec2 placeOnScreen(Vec2 point, float halfWidth) const;

    int objectType = 0;
};
