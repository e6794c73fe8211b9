#include <algorithm>

#include "game/app/Constants.h"
#include "game/data/ProductData.h"
#include "game/park/GameHud.h"
#include "game/ui/CoinSpark.h"
#include "game/ui/ResourceClaimAnimation.h"
#include "game/ui/ResourceFlyAnimation.h"
#include "game/ui/ShopCustomer.h"
#include "game/ui/SkeletalHabitat.h"
#include "game/ui/StorePanel.h"
#include "tests/park/IslandGame.h"

using namespace engine;

namespace {

class ShowTest : public IslandGame {};

// One to ten icons fly. All of them arrive and are removed afterwards.
TEST_F(ShowTest, ResourcesFlyToTheirTarget) {
    const Vec2 from{100, 200}, to{500, 900};
    for (const auto& [count, icons, isSlow] : {std::tuple{0, 1u, false}, {25, 10u, false}, {3, 3u, true}}) {
        Node* holder = Node::create();
        GameHud::current()->addChild(holder);
        holder->addChild(
            isSlow ? static_cast<Node*>(ResourceFlyAnimation::create(ResourceId::coins, count, from, to))
                   : ResourceClaimAnimation::create(ResourceId::coins, count, from, to));
        size_t most = 0, arrived = 0;
        for (int frame = 0; frame < 180 && !holder->children().empty(); ++frame) {
            const Node* flight = holder->children().front();
            most = std::max(most, flight->children().size());
            arrived = std::ranges::count_if(flight->children(), [&](const Node* icon) {
                return flight->toWorld(icon->position()).distance(to) < 1;
            });
            pass(1.f / 60);
        }
        EXPECT_EQ(most, icons);
        EXPECT_EQ(arrived, icons);
        EXPECT_TRUE(holder->children().empty());
    }
}

TEST_F(ShowTest, AFigureRepeatsStaysOrGoesAtTheEndOfItsSequence) {
    const std::string figures = skeletalAnimationAnimalPath + "2808/";
    const WeakPtr<ProductBody> customer = ShopCustomer::create(2808, 1, true, figures),
                               habitat = SkeletalHabitat::create(2808, 1, true, figures),
                               spark = CoinSpark::create(2808, 1, true, figures);
    constexpr int walking = 2;
    for (const auto& body : {customer, habitat, spark}) {
        GameHud::current()->addChild(body.get());
        body->startNewAnimation(walking);
    }
    pass(6);
    EXPECT_FALSE(spark);
    const float customerX = customer->x(), habitatX = habitat->x();
    pass(0.3f);
    EXPECT_NE(customer->x(), customerX);
    EXPECT_EQ(habitat->x(), habitatX);
}

TEST_F(ShowTest, CardsShowADragonsLevelStarsAndTiers) {
    EXPECT_FLOAT_EQ(StorePanel::loadProductStar(3, 16, 5)->size().width, 58);
    EXPECT_TRUE(StorePanel::loadProductStar(0, 16, 5)->children().empty());

    ProductData& dragon = *IslandRecords::activeProducts.front();
    dragon.myProduct.my_level = 37;
    dragon.myProduct.my_tier = 1;
    dragon.productInfo.max_tier = 3;
    const Node* tiers = StorePanel::loadProductTier(dragon.productInfo, dragon.myProduct, 20);
    for (int i = 0; i < 3; ++i)
        EXPECT_EQ(tiers->childByName("imgTierCompleted" + std::to_string(i))->visible(), i < 1);

    Node* card = StorePanel::loadProductInfo(dragon, false);
    GameHud::current()->addChild(card, 10);
    EXPECT_EQ(player->expect("37"), "");
    EXPECT_FALSE(card->childByName("selMarkSpr")->visible());
    EXPECT_TRUE(card->childByName("btnProductInfo"));
}

}  // namespace
