// The rig of a figure at an age: "a" young, "b" adult, "c" legendary. Rigs stay cached while a figure uses
// them; of the others only the most recently used ones are kept, so don't keep references to a row.
#pragma once

#include <memory>

#include "game/data/Row.h"

// A sprite of a figure and its joint with its parent. Lengths are in rig units.
struct ProductJointPart {
    int parent = -1;  // index of the parent's sprite in the same list; -1 when it is the figure itself
    float anchorX = 0.5f, anchorY = 0.5f;
    float x = 0, y = 0;  // relative to the parent's anchor
    int order = 0;       // z-order
};

// Sprite i of a figure shows the frame with the age and i + 1 as its name: "a1.png".
struct ProductJoint {
    std::vector<ProductJointPart> parts;
};

struct ProductAnimationFrame {
    int time = 0;  // in frames since the start of the sequence
    float x = 0, y = 0;
    float scaleX = 1, scaleY = 1;
    float rotation = 0;  // degrees
    float opacity = 1;
    int turn = 0;  // rotation towards the next frame: 0 the shorter way, else the longer
};

// An animation of a figure, with a track of keyframes for each part.
struct ProductSequence {
    int lastFrame = 0;
    int distance = 0;  // how far the figure walks during it, in rig units; 0 when it stands still
    std::vector<std::vector<ProductAnimationFrame>> tracks;
};

struct ProductAnimation {
    std::vector<ProductSequence> sequences;
};

class DBProductJoint : public Row<DBProductJoint> {
public:
    TABLE(product_joint, integer(productid), text(age),
          text(parts),       // members of each ProductJointPart: "-1 0.5 0 0 0 0 part 0 0.5 0.5 0 60 1"
          text(animations),  // sequences, tracks and frames, separated by " seq ", " part " and " # "
          text(frames),      // lastFrame of each sequence, joined by ","
          text(distance),    // the same for their distance
          text(scale),       // size in battles, in percent
          text(c1),          // how large its pictures are, in percent; at 100 a rig unit is 2 points
          text(c2), text(c3), text(c4), text(c5))

    // Both return 100 when the number isn't set, as in the row that `create` returns for an unknown figure.
    int scaleInFights() const;
    int drawnSize() const;

    static const DBProductJoint& create(int productId, const std::string& age);
    // Both return null when there is no such row. To save memory, readAnimData empties `animations` in the
    // cached row; the database keeps them.
    static std::shared_ptr<const ProductJoint> readJointData(int productId, const std::string& age);
    static std::shared_ptr<const ProductAnimation> readAnimData(int productId, const std::string& age);
};
