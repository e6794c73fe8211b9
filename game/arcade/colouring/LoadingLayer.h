// Covers the colouring screen and blocks touches while a picture is being analysed. Removed by its owner.
#pragma once

#include "game/ui/StorePanel.h"

class LoadingLayer : public StorePanel {
public:
    enum class Look { turningIcon, movingFigure };

    static LoadingLayer* createLoading() { return make<LoadingLayer>(Look::turningIcon); }
    static LoadingLayer* create() { return make<LoadingLayer>(Look::movingFigure); }
    bool init(Look look);

private:
    void addIcon();
    void addFigure();
};
