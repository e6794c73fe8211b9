// The card at the foot of the dragon's panel: its power, level, tier and fight values, and the button for its next step
// with the price. It only shows; the panel acts on the buttons. The node's place is the card's middle.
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

    void showUpdateCountAnim(float wait = 0);  // the dragon has risen; its values run up after the wait
    ImageItem* nextButton() const;             // the one in sight, or null
    // Holds, though prices may be tuned from outside meanwhile.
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
