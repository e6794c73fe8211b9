// An animated figure: a dragon at one of its ages, and equally a character, a building's worker or an effect from another
// folder. Drawn from the parts of a sprite sheet, joined and moved by the figure's rig, or by a skeleton file where there
// is one.
//
// The node has no size; its origin is the figure's foot. It plays one sequence after the other for ever; derived classes
// say in callNextSequence what comes at the end of one.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/scene/Sprite.h"
#include "game/EngineNames.h"

namespace engine {
class Skeleton;
}
struct ProductAnimation;
struct ProductSequence;

class ProductBody : public Node {
public:
    // The stage that files and rig rows are named by: "a" for age level 1, "b" for 4, "c" for 7.
    static std::string ageSuffix(int ageLevel);

    // `walks`: sequences with a distance move the figure sideways.
    static ProductBody* create(int id, int ageLevel, bool walks);
    static ProductBody* create(int id, int ageLevel, bool walks, std::string_view folder);
    ProductBody();
    bool init(int id, int ageLevel, bool walks, std::string_view folder);

    // Also ends a pause. Nothing happens for a sequence that the figure lacks.
    virtual void startNewAnimation(int sequence);
    bool hasSequence(int sequence) const;
    int ageLevel() const { return age; }
    virtual bool containsTouchLocation(Touch* touch) const;

    void runJumpAction();  // a hop on the spot; a running one goes on
    void addShadow();
    void showCloseUp();               // with the finer sheet that a dragon has for screens that show it large
    void addBlendMode();              // additive light, for effects
    void setShader(Shader* program);  // null takes it off
    // The boxes of all parts that show now, in world points.
    std::vector<Rect> shownParts() const;
    void setBlackAndWhite() { setColor(black); }  // a dark silhouette
    void setProductToWhite() { setColor(white); }
    void setOpacity(uint8_t opacity) override;
    void setColor(Color3B color) override;

    void stopAllPartsActions();
    void pauseAllPartsActions(bool pauses);  // in a resting pose

    void update(float seconds) override;

    // How many times longer than drawn a sequence takes. The drawings were made for a faster clock.
    static constexpr float usualTimeStretch = 1.2f;
    float timeStretch = usualTimeStretch;

    bool playsAtRandom = false;  // a wandering figure draws its next sequence
    Vec2 home;                   // the spot that it wanders around
    float roam = 2;              // how far, to each side, in cells of the island

protected:
    ~ProductBody() override;
    virtual void callNextSequence();
    int currentSequence() const { return sequenceNumber; }

    float framesPerSecond = 24;

private:
    struct Part;

    void loadSkeleton(const std::string& file);
    void loadParts(std::string_view folder);
    void showPose(float frame);
    void showLooks();
    float walkingDirection() const;
    bool isOver() const;

    int figureId = 0, age = 0;
    std::string suffix;
    std::string closeUpSheet;  // until it is shown
    bool walks = false;

    WeakPtr<Skeleton> skeleton;
    std::vector<Part> parts;
    std::shared_ptr<const ProductAnimation> animation;
    float unit = 1;  // points of one rig unit

    const ProductSequence* playing = nullptr;  // of `animation`
    int sequenceNumber = none, repeatCount = 0;
    float frame = 0;       // of the playing sequence
    float walkSpeed = 0;   // points a second, to the right
    float direction = -1;  // the drawing faces left
    bool hopping = false, resting = false;
    float ground = 0;  // where a hop began
    static constexpr int none = -1;
};
