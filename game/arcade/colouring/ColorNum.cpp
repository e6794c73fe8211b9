#include "game/arcade/colouring/ColorNum.h"

namespace {

template <class List>
void replaceByLast(List& list, std::size_t index) {
    std::swap(list[index], list.back());
    list.pop_back();
}

}  // namespace

void ColorNum::insertPointScale(Pixel point, float scale) {
    points.push_back(point);
    scales.push_back(scale);
}

void ColorNum::removeAt(std::size_t index) {
    if (isCompleted) return;
    replaceByLast(points, index);
    replaceByLast(scales, index);
    if (!labels.empty()) {
        if (labels[index]) labels[index]->removeFromParent();
        replaceByLast(labels, index);
    }
    isCompleted = points.empty();
}
