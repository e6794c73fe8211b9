// An animated figure: a dragon at one of its ages, a character, a building's worker or an effect. Composed of
// parts of a sprite sheet and animated by the figure's rig, or by a skeleton file if there is one.
//
// The node has no size; its origin is at the figure's feet. It plays one sequence after another; derived
// classes override callNextSequence to choose the next one.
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
    // The age's suffix in file names and rig rows: "a", "b" and "c" for age levels 1, 4 and 7, two letters
    // such as "ax" for the other levels up to 9. Any further level gives "ay".
    static std::string ageSuffix(int ageLevel);

    // `walks`: whether sequences with a distance move the figure sideways.
    static ProductBody* create(int id, int ageLevel, bool walks);
    static ProductBody* create(int id, int ageLevel, bool walks, std::string_view folder);
    ProductBody();
    bool init(int id, int ageLevel, bool walks, std::string_view folder);

    // Also resumes a paused figure. Without the sequence the figure keeps its pose.
    virtual void startNewAnimation(int sequence);
    bool hasSequence(int sequence) const;
    int ageLevel() const { return age; }
    virtual bool containsTouchLocation(Touch* touch) const;

    void runJumpAction();  // hops on the spot; does nothing during a hop
    void addShadow();
    void showCloseUp();               // uses a high-resolution sheet, for screens that show it large
    void addBlendMode();              // additive blending, for effects
    void setShader(Shader* program);  // null removes it
    // The bounding boxes of all visible parts, in world points.
    std::vector<Rect> shownParts() const;
    void setBlackAndWhite() { setColor(black); }  // shows a dark silhouette
    void setProductToWhite() { setColor(white); }
    void setOpacity(uint8_t opacity) override;
    void setColor(Color3B color) override;

    void stopAllPartsActions();
    void pauseAllPartsActions(bool pauses);  // true pauses in the standing pose, false resumes

    void update(float seconds) override;

    // Sequences last this many times longer than their frame rate alone would give.
    static constexpr float usualTimeStretch = 1.2f;
    float timeStretch = usualTimeStretch;

    bool playsAtRandom = false;  // chooses its next sequence at random
    Vec2 home;                   // centre of the area in which it walks
    float roam = 2;              // how far it usually walks from `home` to each side, in island cells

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
    void applyColorAndOpacity();
    float walkingDirection() const;
    bool isOver() const;

    int figureId = 0, age = 0;
    std::string suffix;
    std::string closeUpSheet;  // file of the high-resolution sheet; empty once it is used
    bool walks = false;

    WeakPtr<Skeleton> skeleton;
    std::vector<Part> parts;
    std::shared_ptr<const ProductAnimation> animation;
    float unit = 1;  // size of one rig unit in points

    const ProductSequence* playing = nullptr;  // points into `animation`
    int sequenceNumber = none, repeatCount = 0;
    float frame = 0;       // position in the current sequence, in frames
    float walkSpeed = 0;   // points per second, positive to the right
    float direction = -1;  // -1 left, as the figure is drawn; 1 right
    bool hopping = false, paused = false;
    float ground = 0;  // y position at the start of a hop
    static constexpr int none = -1;
};
