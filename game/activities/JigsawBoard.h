// The jigsaw's picture, covered by the pieces that aren't claimed yet. Anchored at its centre.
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

    // Lets a covered piece glow from time to time, and reports taps, also on uncovered places.
    void makeInteractive(std::function<void(int index)> tapped);
    void reveal(int index);
    Vec2 getItemPosition(int index) const;  // in the parent's space; the board's position for invalid indices

private:
    struct Piece {
        WeakPtr<Sprite> cover, shadow, glow;
    };

    Sprite* addPiecePicture(int index, std::string_view kind, int z);
    Vec2 cornerOf(int index) const;  // the piece's upper left corner
    bool isPiece(int index) const { return index >= 0 && index < rows * columns; }
    void highlightJigsawPieces(float);  // lets a random covered piece glow
    void resetHighlightJigsawPieces(float = 0);

    int rows = 0, columns = 0;
    Size pieceSize;
    std::vector<Piece> pieces;
    WeakPtr<Sprite> glowing;
    bool isInteractive = false;
};
