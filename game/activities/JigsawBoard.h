// The jigsaw's picture under the pieces that still cover it. Its place is its middle.
#pragma once

#include <functional>
#include <vector>

#include "engine/scene/Sprite.h"
#include "game/EngineNames.h"

class JigsawRules;

class JigsawBoard : public Node {
public:
    static constexpr float revealSeconds = 0.9f;

    static JigsawBoard* create(const JigsawRules& rules) { return make<JigsawBoard>(rules); }
    bool init(const JigsawRules& rules);

    // From now on a covered piece glows now and then, and taps are reported, also those on uncovered places.
    void invite(std::function<void(int index)> tapped);
    void reveal(int index);
    Vec2 getItemPosition(int index) const;  // in the parent; the board's own place for no piece

private:
    struct Piece {
        WeakPtr<Sprite> cover, shadow, glow;
    };

    Sprite* addPiecePicture(int index, std::string_view kind, int z);
    Vec2 cornerOf(int index) const;  // the upper left one
    bool isPiece(int index) const { return index >= 0 && index < rows * columns; }
    void highlightJigsawPieces(float);
    void resetHighlightJigsawPieces(float = 0);

    int rows = 0, columns = 0;
    Size pieceSize;
    std::vector<Piece> pieces;
    WeakPtr<Sprite> glowing;
    bool isInviting = false;
};
