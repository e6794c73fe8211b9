#include "game/activities/JigsawBoard.h"

#include "engine/action/Action.h"
#include "game/activities/JigsawRules.h"
#include "game/app/Constants.h"
#include "game/ui/PanelWidgets.h"

namespace {

// A piece's picture consists of its core and the tabs at its right and lower edges.
constexpr Size core{175, 155}, withTabs{236, 209};
constexpr int shadowZ = 1, coverZ = 2, glowZ = 3, frameZ = 4;
constexpr float frameScale = 1.035f, firstGlowSeconds = 2, glowSeconds = 5;
constexpr Color3B revealTint{75, 109, 173};

}  // namespace

bool JigsawBoard::init(const JigsawRules& rules) {
    rows = rules.rows;
    columns = rules.columns;
    Sprite* picture =
        Sprite::create(imagesMinigameJigsawPath + std::to_string(rules.productId()) + "-jigsaw.jpg");
    setSize(picture->size());
    setAnchor(0.5f, 0.5f);
    add(picture, middle());
    add(Sprite::create(imagesMinigameJigsawPath + "boardBackground.png"), middle(), frameZ)
        ->setSize({size().width * frameScale, size().height * frameScale});

    pieceSize = {size().width / columns, size().height / rows};
    pieces.resize(rows * columns);
    // From the last to the first, so that each piece's tabs cover its neighbours.
    for (int index = rows * columns - 1; index >= 0; --index) {
        if (!JigsawRules::canClaimJigsawPieceIndex(index)) continue;
        Piece& piece = pieces[index];
        piece = {addPiecePicture(index, "", coverZ), addPiecePicture(index, "shadow-", shadowZ),
                 addPiecePicture(index, "glow-", glowZ)};
        piece.cover->setName("piece-" + std::to_string(index));
        piece.glow->setVisible(false);
    }
    return true;
}

Sprite* JigsawBoard::addPiecePicture(int index, std::string_view kind, int z) {
    const int row = index / columns, column = index % columns;
    const int shape = 1 + (column > 0 ? 1 : 0) + (row > 0 ? 2 : 0);  // depends on which sides have sockets
    Sprite* sprite = Sprite::create(
        imagesMinigameJigsawPath + "jigsaw-piece-" + std::string(kind) + std::to_string(shape) + ".png",
        {0, 0, (column == columns - 1 ? core : withTabs).width, (row == rows - 1 ? core : withTabs).height});
    sprite->setAnchor(0, 1);
    sprite->setScale(pieceSize.width / core.width, pieceSize.height / core.height);
    return add(sprite, cornerOf(index), z);
}

Vec2 JigsawBoard::cornerOf(int index) const {
    return {pieceSize.width * (index % columns), pieceSize.height * (rows - index / columns)};
}

Vec2 JigsawBoard::getItemPosition(int index) const {
    if (!isPiece(index)) return position();
    return toParent().apply(cornerOf(index) + Vec2{pieceSize.width / 2, -pieceSize.height / 2});
}

void JigsawBoard::makeInteractive(std::function<void(int index)> tapped) {
    isInteractive = true;
    scheduleOnce(&JigsawBoard::highlightJigsawPieces, firstGlowSeconds);
    const auto ended = [this, tapped = std::move(tapped)](Touch* touch, Event*) {
        if (!covers(touch->location())) return;
        const Vec2 place = toNode(touch->location());
        const int column = std::min(static_cast<int>(place.x / pieceSize.width), columns - 1);
        const int row = std::min(static_cast<int>((size().height - place.y) / pieceSize.height), rows - 1);
        tapped(row * columns + column);
    };
    addTouchListener(
        {.began = [this](Touch* touch, Event*) { return covers(touch->location()); },
         .ended = ended,
         .hit = [this](Vec2 world) { return covers(world) ? this : nullptr; },
         .aim = [this](Vec2 world) { return covers(world) ? std::optional(world) : std::nullopt; }});
}

void JigsawBoard::reveal(int index) {
    if (isInteractive) resetHighlightJigsawPieces();
    if (!isPiece(index) || !pieces[index].cover) return;
    const Piece piece = std::exchange(pieces[index], {});
    piece.cover->run(sequence(tintTo(0.25f, revealTint), tintTo(0.25f, white), fadeOut(0.4f), removeSelf()));
    piece.shadow->removeFromParent();
    piece.glow->removeFromParent();
}

void JigsawBoard::highlightJigsawPieces(float) {
    scheduleOnce(&JigsawBoard::resetHighlightJigsawPieces, glowSeconds);
    const int index = JigsawRules::getRandomJigsawPieceClaimIndex();
    if (!isPiece(index) || !pieces[index].glow) return;
    glowing = pieces[index].glow;
    glowing->setVisible(true);
    PanelWidgets::highlightSprite(glowing.get());
}

void JigsawBoard::resetHighlightJigsawPieces(float) {
    if (const auto glow = std::exchange(glowing, nullptr)) {
        glow->stopAllActions();
        glow->setColor(white);
        glow->setVisible(false);
    }
    unschedule(&JigsawBoard::resetHighlightJigsawPieces);
    scheduleOnce(&JigsawBoard::highlightJigsawPieces, glowSeconds);
}
