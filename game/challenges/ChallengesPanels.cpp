#include "game/PanelList.h"
#include "game/challenges/Challenge.h"
#include "game/challenges/Challenge3ComponentView.h"
#include "game/challenges/Challenge9Alert.h"
#include "game/challenges/Challenge9FightList.h"
#include "game/challenges/Challenge9LeaderBoard.h"
#include "game/challenges/Challenge9Summon.h"
#include "game/challenges/ChallengeData.h"
#include "game/challenges/ChooseChallenge9Fight.h"
#include "game/challenges/ColosseumTournamentInfo.h"
#include "game/challenges/ColosseumTournamentPanel.h"

namespace {

// Creates the panel for the first listed challenge of this type.
template <class ItsPanel, DBChallenge::Type type>
Node* createForFirst() {
    for (Challenge* challenge : ChallengeData::allObjects())
        if (challenge->challengeRow.challenge_type == type) return ItsPanel::create(challenge);
    return nullptr;
}

}  // namespace

PanelList challengesPanels() {
    return {
        {Panel::fightChallenge, "ChooseChallenge9Fight", PanelZ::popUp, ChooseChallenge9Fight::create},
        {Panel::tournaments, "ColosseumTournamentPanel", PanelZ::popUp, ColosseumTournamentPanel::create},
        {Panel::unnumbered, "ColosseumTournamentInfo", PanelZ::levelUp,
         [] { return ColosseumTournamentInfo::create(nullptr); }},
        {Panel::unnumbered, "Challenge3ComponentView", PanelZ::popUp,
         createForFirst<Challenge3ComponentView, DBChallenge::tokens>},
        {Panel::unnumbered, "Challenge9FightList", PanelZ::popUp,
         createForFirst<Challenge9FightList, DBChallenge::fights>},
        {Panel::unnumbered, "Challenge9Summon", PanelZ::hub,
         createForFirst<Challenge9Summon, DBChallenge::fights>},
        {Panel::unnumbered, "Challenge9Alert", PanelZ::profile,
         [] { return Challenge9Alert::create(nullptr); }},
        {Panel::unnumbered, "Challenge9LeaderBoard", PanelZ::popUp, Challenge9LeaderBoard::create},
    };
}
