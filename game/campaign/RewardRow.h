// The cards of a result screen that show a victory's reward: one for each resource, with the VIP bonus beside
// the amount, one for a rescued dragon, and for players without VIP one that offers it. Display only.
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
        std::unique_ptr<CountUp> shownBonus;  // null without a bonus
    };

    static bool hasVIP();

    // Anchored at its centre; has the size of its pictures. `withBonus` means that `reward` includes the
    // player's VIP bonus. `rescuedKind` is 0 if no dragon was rescued. Without `vipPressed`, VIP isn't offered.
    static RewardRow* create(const ResourceList& reward, bool withBonus, int rescuedKind,
                             std::function<void()> vipPressed) {
        return make<RewardRow>(reward, withBonus, rescuedKind, std::move(vipPressed));
    }
    bool init(const ResourceList& reward, bool withBonus, int rescuedKind, std::function<void()> vipPressed);

    const std::vector<Card>& resourceCards() const { return cards; }
    void showDoubled();

private:
    Node* addCard(const std::string& picture);
    void rewardResource(int resource, int amount, bool hasBonus);  // adds the card of a resource
    void addBonus(Card& card);
    void addRescueCard(int kind);
    void addVIPCard(std::function<void()> pressed);

    std::vector<Card> cards;
};
