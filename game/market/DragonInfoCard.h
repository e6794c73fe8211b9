// The card at the bottom of a dragon's panel: power, level, tier and battle values, and the button with the
// price of its next step. Display only; the panel handles the buttons. Anchored at its centre.
#pragma once

#include <functional>
#include <memory>
#include <optional>

#include "game/market/DragonCare.h"
#include "game/ui/CountUp.h"
#include "game/ui/DesignCanvas.h"

class StatTiles;

class DragonInfoCard : public DesignCanvas {
public:
    static constexpr float height = 440;

    struct Buttons {
        std::function<void()> levelUp, evolve;
    };
    static DragonInfoCard* create(std::shared_ptr<const ProductData> dragon, Buttons buttons) {
        return make<DragonInfoCard>(std::move(dragon), std::move(buttons));
    }
    bool init(std::shared_ptr<const ProductData> dragon, Buttons buttons);

    // Call it after a new level or tier. After `wait` seconds the values count up.
    void showUpdateCountAnim(float wait = 0);
    ImageItem* nextButton() const;  // the visible level-up or evolve button, or null
    // Pay this price, because remote values may have changed the current one since it was shown.
    const DragonCare::LevelPrice& shownPrice() const { return price; }

private:
    void loadLevelRows();
    void loadNextStep(Buttons buttons);
    Label* loadUpdateValue(Node& row, int resource);
    void updateProductInfo();
    void countValues();
    void showPrice();

    std::shared_ptr<const ProductData> product;
    DragonCare::LevelPrice price;
    std::optional<CountUp> power;
    WeakPtr<Label> powerLabel, levelLabel, coinPriceLabel, foodPriceLabel, maxLevelLabel, nextEvolveLabel;
    WeakPtr<Node> tierMarkers, levelUpGroup, evolveGroup, coinRow, foodRow;
    WeakPtr<ProgressBar> levelBar;
    WeakPtr<StatTiles> stats;
    WeakPtr<ImageItem> levelUpButton, evolveButton;
};
