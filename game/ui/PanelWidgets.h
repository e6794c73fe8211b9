// Small helpers used by many panels: buttons with texts, cropped and grey pictures, skeletons, shaking.
#pragma once

#include <string_view>

#include "engine/widget/ImageItem.h"
#include "game/EngineNames.h"

namespace engine {
class Skeleton;
class Sprite;
}  // namespace engine

struct PanelWidgets {
    // Creates a button with a centred title named "lblTitle".
    static ImageItem* createButtonWithTitle(std::string_view normal, std::string_view pressed,
                                            std::string_view title, float size);
    static ImageItem* createButtonWithTitle(std::string_view picture, std::string_view title, float size);
    // "Watch a video for ... gems", including the player's VIP bonus.
    static ImageItem* createButtonForAds(int amount);
    // Adds a caption named "lblLowerText". `position` is measured from the button's lower left corner, in the
    // unscaled button's points.
    static void addButtonLowerText(Node* button, std::string_view text, float size, Vec2 position,
                                   Color3B color = white);
    static void addButtonLowerText(Node* button, std::string_view text, float size = 24);

    // Shows a rectangle of a picture: `origin` is its upper left corner as a share of the picture, `size` is
    // in the picture's own points. `fit` then scales the sprite by `size.width` / the picture's width.
    static Sprite* cropImage(std::string_view file, Vec2 origin, Size size, bool fit);
    static Sprite* cropImage(std::string_view file, bool fit, float x, float y, float width, float height) {
        return cropImage(file, {x, y}, {width, height}, fit);
    }

    // A plate with round ends in any length; only its middle is stretched. Anchored at its centre.
    static Node* createPlate(std::string_view file, Size size);

    // The default shader turns the sprite grey, for locked items.
    static void addShader(Sprite* sprite, std::string_view name = "shader_GrayScale");
    static void resetShader(Sprite* sprite);

    // A figure from the "RigOther" folder that loops the animation.
    static Skeleton* loadSkeletonAnimation(int id, std::string_view suffix, std::string_view animation);
    static void addBlendModeInSkeleton(Skeleton* skeleton);

    static void highlightSprite(Node* sprite);  // pulses for ever
    // Shakes a node around its position; preset 1 is the weakest, 3 the strongest. Times are in seconds,
    // `magnitude` is the distance in design points.
    static void shakeNode(Node* node, int preset);
    static void shakeNode(Node* node, float interval, float duration, float speed, float magnitude);
};
