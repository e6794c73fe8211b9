// A fighter on the battlefield: its body, which the scene places by `fighterNode`, and its bars in one of three layouts.
// The scene owns it, adds the drawn parts where it wants them and calls the updates after each change.
#pragma once

#include <array>
#include <memory>
#include <string>
#include <vector>

#include "engine/scene/ProgressBar.h"
#include "engine/text/Label.h"
#include "game/battle/Fighter.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/FighterAnimation.h"

class FighterObjects : public Fighter {
public:
    using Pointer = std::shared_ptr<FighterObjects>;
    using List = std::vector<Pointer>;

    // From the start of the attack sequence to the moment in which the blow lands.
    static constexpr float windUpSeconds = 0.3f;
    // To the one in which its breath stands before its mouth as a ball, which a bolt then takes over.
    static constexpr float breathSeconds = 0.46f;
    // The fills of the life bars are white, and get these colours, dark enough for white numbers.
    static constexpr Color3B ownedLife{75, 165, 35}, opponentLife{215, 55, 40};

    // `size` enlarges the body.
    static Pointer create(std::shared_ptr<ProductData> dragon, bool owned, float size = 1);
    FighterObjects(std::shared_ptr<ProductData> dragon, bool owned, float size);
    static Team teamOf(const List& fighters);
    // For a fighter of a team made by teamOf.
    static FighterObjects& of(Fighter* fighter) { return *static_cast<FighterObjects*>(fighter); }

    void setFightAnimation(int pose);
    float getScalePercentage() const;
    void enlarge(float factor);
    void setVisible(bool visible);  // with its bars
    void flash(Color3B color);      // lights up for a moment, at a hit or a heal

    const std::string& kindName() const;
    std::string icon() const;
    float facing() const { return isOwned ? 1 : -1; }  // 1 looks to the right
    float bodyHeight() const;                          // as drawn
    Vec2 chest() const;                                // the middle of the body, in the space of its place
    bool wearsBar() const;                             // above its head
    Vec2 overhead() const;                             // above its head and the bar that it wears
    // The foremost of what it shows now, there: its snout, or the breath that has left it.
    Vec2 snout() const;
    // How far it reaches towards its enemies, at a height above its feet; above its head, at its longest.
    float reachAt(float height) const;
    float reachBehind() const;

    // Life and skill bar below the place where the fighter stands now; the scene adds those that it wants.
    void loadProgressBar(float size = 1);
    // A panel for a top corner of the screen, with name, level and element.
    Node* loadProgressBar_2();
    // A slim bar above the head, to be added to `fighterNode`.
    Node* loadProgressBar_3();
    void updateProgressBar();  // of any layout
    void updateSkillBar();
    // What a bar shows of the health: never less than a tenth while the fighter lives.
    float healthPercentage() const;

    int ageLevel;
    int fightAnimation = DragonPose::resting;  // the one that the scene started last
    Vec2 home;                                 // where it stands between its attacks
    bool hasShownSkill = false;                // in this fight
    RefPtr<Node> fighterNode;
    RefPtr<FighterAnimation> body;
    float bodyScaleX = 1, bodyScaleY = 1;
    RefPtr<Sprite> lifeBar, skillBar;
    std::array<WeakPtr<Node>, 4> numbers;  // that show above its head, from the lowest line up

private:
    std::vector<Rect> shownParts() const;  // from its feet, x towards its enemies
    void fillLifeBar(const std::string& picture, Vec2 place, float textSize, Vec2 textPlace);
    void addLevelBadge();
    std::string healthText() const;

    WeakPtr<ProgressBar> lifeProgress, lifeTrail, skillProgress;
    WeakPtr<Sprite> skillGlow;
    WeakPtr<Label> healthLabel;
    float restingStretch;  // its own, so that a team doesn't breathe and blink in step
};
