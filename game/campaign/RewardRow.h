// The cards of a result screen that show what a victory brings: a card for each resource with the VIP bonus beside the
// amount, the dragon that was freed, and for players without VIP a card that offers it. It only shows.
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "game/data/ResourceList.h"
#include "game/ui/CountUp.h"

class RewardRow : public Node {
public:
    struct Card {
        int resource = 0;
        int base = 0, bonus = 0;
        WeakPtr<Node> node;
        WeakPtr<Label> baseLabel;
        std::unique_ptr<CountUp> shownBonus;  // null without one
    };

    static bool hasVIP();

    // Its place is its middle; it has the size of its pictures. `withBonus`: the list holds the VIP bonus of a player who
    // has one. `rescuedKind` 0 is none.
    static RewardRow* create(const ResourceList& reward, bool withBonus, int rescuedKind,
                             std::function<void()> vipPressed) {
        return make<RewardRow>(reward, withBonus, rescuedKind, std::move(vipPressed));
    }
    bool init(const ResourceList& reward, bool withBonus, int rescuedKind, std::function<void()> vipPressed);

    const std::vector<Card>& resourceCards() const { return cards; }
    void showDoubled();

private:
    Node* addCard(const std::string& picture);
    void rewardResource(int resource, int amount, bool isRaised);
    void addBonus(Card& card);
    void addRescueCard(int kind);
    void addVIPCard(std::function<void()> pressed);

    std::vector<Card> cards;
};
