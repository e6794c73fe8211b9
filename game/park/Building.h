// The base of buildings, habitats and farms: their pictures blink while selected and turn red on used cells,
// a tap opens their button bar, and they can be moved. Derived classes add what is specific to their kind.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "game/goals/GuidanceStep.h"
#include "game/park/Objects.h"
#include "game/park/PLOMMenu.h"

class GoalData;

class Building : public Objects, public ButtonCallBackDelegate {
public:
    void callSubFunction(Call code) override;
    void menuCallBack(MenuItem* button) override;

    void highLightSelf();  // selects the object
    void loadMenu();       // opens its button bar

    static Building* movingBuilding();  // the object being moved, or null
    static Building* openedOne();       // the object being moved, or the one whose button bar is open
    void giveUpMove() { cancelMove(); }
    // The next guidance step if the current goal involves this building in its present state.
    virtual GuidanceStep guidanceStep(const GoalData&) const { return GuidanceStep::none; }

protected:
    // Call it in a derived init once record, kind and pictures are set: occupies cells and listens for taps.
    void finishInit();
    // Adds a picture that blinks, turns red and fades with the building. The first one must be a sprite; its
    // pixels are used for hit tests.
    void addPicture(Node* picture, int z);

    // --- defined by each kind ---
    virtual std::string displayName() const = 0;
    virtual std::string displayLevel() const { return {}; }
    // The text shown at the selected building.
    virtual std::string selfInformation() const {
        return displayLevel().empty() ? displayName() : displayLevel();
    }
    virtual Footprint savedFootprint() const = 0;
    virtual void saveCell(Cell cell) = 0;
    virtual std::vector<PLOMButtonItem> menuButtons() { return {}; }  // the buttons while it isn't moved
    virtual void fillMenu() {}                                        // called when the buttons are shown
    virtual void menuPressed(const std::string& /*action*/) {}
    virtual const char* tapSound() const { return nullptr; }
    // Called after a tap on the action icon, or when the work was finished with gems.
    virtual void collect() {}
    virtual bool endsGuidance() const;  // whether opening this building's buttons ends the guidance

    virtual bool hitByCell() const { return true; }  // whether a tap on its ground counts too
    virtual bool canMove() { return true; }
    virtual void setMove();     // confirms the new place, if its cells are free
    virtual void cancelMove();  // returns to the old place
    // Called for taps on the object while it is on used cells.
    virtual void tapOnUsedCells(int tapsInARow);
    // Whether a tap has a special meaning in this island mode, for example choosing the building.
    virtual bool awaitsSpecialTap(int /*gameState*/) { return false; }
    // Handles such a tap. Returns false when it has no special meaning.
    virtual bool handleSpecialTap(int /*gameState*/) { return false; }

    void resetHighLight() override;
    void blink();
    void stopBlinking();
    void setPicturesOpacity(uint8_t opacity);
    bool isHit(Vec2 world) const override;
    bool takesTouch(Vec2 world) const override { return isMoving || isHit(world); }
    // Whether opening this object's buttons would cover the other's action icon, or scroll it away.
    bool menuDisturbs(const Building& other) const;
    void returnToFreePlace();

private:
    void startMoving();
    void endMove();
    bool onTouchBegan(Touch* touch) override;
    void onTouchEnded(const Touch& touch) override;
    void endDrag();
    void tapWhileMoving(Vec2 world, bool onObject, int tapsInARow);
    void bounce();
    Vec2 wayIntoView() const;
    void scrollIntoView() const;

    struct Picture {
        WeakPtr<Node> sprite;
        Color3B color;  // its colour on free cells
    };
    std::vector<Picture> pictures;
};
