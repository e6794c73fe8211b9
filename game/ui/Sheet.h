// A node for a layout that must be seen whole on every window: its children stand in the points of the design, at scale 1,
// and the sheet is scaled to fit.
#pragma once

#include <algorithm>

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

// In the middle of a room that begins at the parent's origin.
inline Node* addSheet(Node& parent, Size design, Size room, int z = 1) {
    Node* sheet = Node::create();
    sheet->setSize(design);
    sheet->setAnchor(0.5f, 0.5f);
    sheet->setScale(std::min(room.width / design.width, room.height / design.height));
    return parent.add(sheet, room.middle(), z);
}
