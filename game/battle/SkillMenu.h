// The controls of the manual fight: a board at the bottom of the screen with the plain hit and the skills of
// the dragon on the field. Locked skills can be unlocked for this battle by watching a video.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/widget/ImageItem.h"
#include "game/battle/FighterObjects.h"

class SkillMenu : public Node {
public:
    using Chosen = std::function<void(const DBSkillInfo* skill)>;  // `skill` is null for the plain hit

    // Places itself at the middle of the screen's lower edge.
    static SkillMenu* create(Chosen chosen) { return make<SkillMenu>(std::move(chosen)); }
    bool init(Chosen chosen);

    void reloadSkillMenu(FighterObjects::Pointer own, FighterObjects::Pointer opponent);
    // A closed menu ignores taps and slides out.
    void skillButtonsSetEnable(bool open);
    // Shows the tutorial's pointer above an option: 0 is the plain hit, 1 the first skill. -1 removes the
    // pointer.
    void pointAt(int position);

private:
    ImageItem* addOption(int position, const DBSkillInfo* skill);
    void markStrongestOption();
    void useSkillOwn(int skillIndex, Node& button);  // -1 is the plain hit
    void offerUnlock(int skillIndex);
    void unlockByVideo(int skillIndex);
    void showEnergyMessage();

    Chosen onChosen;
    FighterObjects::Pointer fighter, target;
    WeakPtr<Node> skillPanel, tutorialPointer;
    std::vector<WeakPtr<ImageItem>> buttons;
    bool isOpen = false;
};
