// The rig of a figure at an age: "a" young, "b" adult, "c" legendary. Rows and what is read from them are kept
// while a figure moves by them, and the latest of the others; so a row is for reading at once, not for holding.
#pragma once

#include <memory>

#include "game/data/Row.h"

// A sprite of a figure and how it hangs on its parent. Lengths are in rig units.
struct ProductJointPart {
    int parent = -1;  // position in the same list; -1 is the body itself
    float anchorX = 0.5f, anchorY = 0.5f;
    float x = 0, y = 0;  // from the parent's anchor
    int order = 0;       // of drawing
};

// Sprite i of a figure shows the frame named by the age and i + 1: "a1.png".
struct ProductJoint {
    std::vector<ProductJointPart> parts;
};

struct ProductAnimationFrame {
    int time = 0;  // in frames from the start of the sequence
    float x = 0, y = 0;
    float scaleX = 1, scaleY = 1;
    float rotation = 0;  // degrees
    float opacity = 1;
    int turn = 0;  // towards the next frame: 0 the shorter way round, else the longer
};

// One movement of a figure, with a track of frames for each of its parts.
struct ProductSequence {
    int lastFrame = 0;
    int distance = 0;  // how far the figure walks meanwhile; 0 it stays
    std::vector<std::vector<ProductAnimationFrame>> tracks;
};

struct ProductAnimation {
    std::vector<ProductSequence> sequences;
};

class DBProductJoint : public Row<DBProductJoint> {
public:
    TABLE(product_joint, integer(productid), text(age),
          text(parts),       // "-1 0.5 0 0 0 0 part 0 0.5 0.5 0 60 1"
          text(animations),  // sequences, tracks and frames, divided by " seq ", " part " and " # "
          text(frames), text(distance),
          text(scale),  // size in fights, percent
          text(c1),     // size of the drawing, percent
          text(c2), text(c3), text(c4), text(c5))

    // Both read as 100 when the row or the number is missing.
    int scaleInFights() const;
    int drawnSize() const;

    static const DBProductJoint& create(int productId, const std::string& age);
    // Null when there is no such row. The row's `animations` are empty once they are read.
    static std::shared_ptr<const ProductJoint> readJointData(int productId, const std::string& age);
    static std::shared_ptr<const ProductAnimation> readAnimData(int productId, const std::string& age);
};
