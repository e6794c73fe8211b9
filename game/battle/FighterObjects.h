// A fighter with its display: the body, which the scene positions through `fighterNode`, and bars in one of
// three layouts. Owned by the scene, which adds the bars where it wants and updates them after each change.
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

    // Time from the start of the attack sequence until the blow lands.
    static constexpr float windUpSeconds = 0.3f;
    // Time from the start of the attack sequence until a ball of breath is in front of the mouth. A flying
    // bolt then replaces the ball.
    static constexpr float breathSeconds = 0.46f;
    // The life bars' white fills are tinted with these colours, dark enough for white numbers.
    static constexpr Color3B ownedLife{75, 165, 35}, opponentLife{215, 55, 40};

    // `size` scales the body.
    static Pointer create(std::shared_ptr<ProductData> dragon, bool owned, float size = 1);
    FighterObjects(std::shared_ptr<ProductData> dragon, bool owned, float size);
    static Team teamOf(const List& fighters);
    // Converts a fighter from a team that teamOf has returned.
    static FighterObjects& of(Fighter* fighter) { return *static_cast<FighterObjects*>(fighter); }

    void setFightAnimation(int dragonSequence);
    float getScalePercentage() const;  // as a factor: 1 means 100 %
    void enlarge(float factor);
    void setVisible(bool visible);  // including its bars
    void flash(Color3B color);      // brief highlight for hits and healing

    const std::string& kindName() const;
    std::string icon() const;
    float facing() const { return isOwned ? 1 : -1; }  // 1 faces right
    float bodyHeight() const;                          // height as drawn
    Vec2 chest() const;                                // the body's centre, relative to the stage's origin
    bool hasBar() const;                               // whether there is a bar above its head
    Vec2 overhead() const;                             // above its head and bar, relative to the stage
    // The frontmost visible point, relative to the stage's origin: the snout, or the breath in front of it.
    Vec2 snout() const;
    // How far the body extends from its feet towards the enemies, at this height above them. Above the head,
    // returns the largest extent at any height.
    float reachAt(float height) const;
    float reachBehind() const;  // how far wings and tail extend behind its feet

    // Life and skill bar below the fighter's current position; the scene adds those that it needs.
    void loadProgressBar(float size = 1);
    // A panel for a top corner of the screen, with name, level and element.
    Node* loadProgressBar_2();
    // A slim bar above the head, to be added to `fighterNode`.
    Node* loadProgressBar_3();
    void updateProgressBar();  // for all layouts
    void updateSkillBar();
    // The percentage shown by a bar: at least ten while the fighter is alive.
    float healthPercentage() const;

    int ageLevel;
    int fightAnimation = DragonSequence::resting;  // the last one started by the scene
    Vec2 home;                                     // its position between attacks
    bool hasShownSkill = false;                    // a dragon's first skill in a fight darkens the stage more
    RefPtr<Node> fighterNode;
    RefPtr<FighterAnimation> body;
    float bodyScaleX = 1, bodyScaleY = 1;
    RefPtr<Sprite> lifeBar, skillBar;
    std::array<WeakPtr<Node>, 4> numbers;  // for damage and healing, from the lowest line up

private:
    std::vector<Rect> shownParts() const;  // boxes relative to its feet, x towards the enemies
    void fillLifeBar(const std::string& picture, Vec2 place, float textSize, Vec2 textPlace);
    void addLevelBadge();
    std::string healthText() const;

    WeakPtr<ProgressBar> lifeProgress, lifeTrail, skillProgress;
    WeakPtr<Sprite> skillGlow;
    WeakPtr<Label> healthLabel;
    float restingStretch;  // random for each fighter, so that a team doesn't move in unison
};
