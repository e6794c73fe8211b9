// What the buildings, habitats and farms of the island have in common: their pictures blink while selected and turn red on
// used cells, a tap opens their button bar, and they can be moved. A kind's own file says what is special about it.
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

    static Building* movingOne();  // that the player has picked up, or null
    static Building* openedOne();  // the same, or the one whose button bar is open
    void giveUpMove() { cancelMove(); }
    // The step that guides the player on, when the goal of the moment has to do with this building as it is now.
    virtual GuidanceStep guidanceStep(const GoalData&) const { return GuidanceStep::none; }

protected:
    // Called by a kind's init, after its record, kind and pictures are set: takes its cells and listens for taps.
    void settle();
    // A picture that blinks, turns red and fades with the building. The first, a sprite, is tested by pixel for taps.
    void addPicture(Node* picture, int z);

    // --- what each kind says of itself ---
    virtual std::string displayName() const = 0;
    virtual std::string displayLevel() const { return {}; }
    // The line on the selected building.
    virtual std::string selfInformation() const {
        return displayLevel().empty() ? displayName() : displayLevel();
    }
    virtual Footprint savedFootprint() const = 0;
    virtual void saveCell(Cell cell) = 0;
    virtual std::vector<PLOMButtonItem> menuButtons() { return {}; }  // in the normal state
    virtual void fillMenu() {}                                        // after they are on the screen
    virtual void menuPressed(const std::string& /*action*/) {}
    virtual const char* tapSound() const { return nullptr; }
    // The action icon was tapped, or its work was finished with gems.
    virtual void collect() {}
    virtual bool endsGuidance() const;  // whoever has opened this one's buttons has turned away from the goal

    virtual bool hitByCell() const { return true; }  // a tap on its ground counts too
    virtual bool canMove() { return true; }
    virtual void setMove();     // stays where it was moved to, if it may
    virtual void cancelMove();  // goes back
    // A tap on the object while it stands on used cells.
    virtual void tapOnUsedCells(int tapsInARow);
    // A touch that means something else than a tap in the normal state. True when it was dealt with.
    virtual bool takesSpecialTouch(int /*gameState*/) { return false; }
    virtual bool endsSpecialTouch(int /*gameState*/) { return false; }

    void resetHighLight() override;
    void blink();
    void stopBlinking();
    void setPicturesOpacity(uint8_t opacity);
    bool isHit(Vec2 world) const override;
    void returnToFreePlace();

private:
    void startMoving();
    void endMove();
    bool onTouchBegan(Touch* touch) override;
    void onTouchEnded(const Touch& touch) override;
    void endDrag();
    void tapWhileMoving(Vec2 world, bool onObject, int tapsInARow);
    void bounce();
    void comeIntoView() const;

    struct Picture {
        WeakPtr<Node> sprite;
        Color3B color;  // its own
    };
    std::vector<Picture> pictures;
};
