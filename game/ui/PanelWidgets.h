// Small things that many panels use: buttons with texts, cropped and grey pictures, skeletons, shaking.
#pragma once

#include <string_view>

#include "engine/widget/ImageItem.h"
#include "game/EngineNames.h"

namespace engine {
class Skeleton;
class Sprite;
}  // namespace engine

struct PanelWidgets {
    // With a title "lblTitle" in its middle.
    static ImageItem* createButtonWithTitle(std::string_view normal, std::string_view pressed,
                                            std::string_view title, float size);
    static ImageItem* createButtonWithTitle(std::string_view picture, std::string_view title, float size);
    // "Watch a video for so many gems", with the player's VIP bonus.
    static ImageItem* createButtonForAds(int amount);
    // A caption "lblLowerText" in the button's own points.
    static void addButtonLowerText(Node* button, std::string_view text, float size, Vec2 position,
                                   Color3B color = white);
    static void addButtonLowerText(Node* button, std::string_view text, float size = 24);

    // A rectangle of a picture: its upper left corner as a share of the picture, its size in points. `fit` scales the
    // whole picture to the width.
    static Sprite* cropImage(std::string_view file, Vec2 origin, Size size, bool fit);
    static Sprite* cropImage(std::string_view file, bool fit, float x, float y, float width, float height) {
        return cropImage(file, {x, y}, {width, height}, fit);
    }

    // A plate with round ends in any length: only its middle is stretched. Its place is its middle.
    static Node* createPlate(std::string_view file, Size size);

    static void addShader(Sprite* sprite, std::string_view name = "shader_GrayScale");  // grey: locked
    static void resetShader(Sprite* sprite);

    // A figure of the "RigOther" folder that plays the animation for ever.
    static Skeleton* loadSkeletonAnimation(int id, std::string_view suffix, std::string_view animation);
    static void addBlendModeInSkeleton(Skeleton* skeleton);

    static void highlightSprite(Node* sprite);  // pulses for ever
    // Shakes about the place where the node stands; presets 1 to 3 grow stronger.
    static void shakeNode(Node* node, int preset);
    static void shakeNode(Node* node, float interval, float duration, float speed, float magnitude);
};
