// Stages of an advertisement that are reported to the server.
#pragma once

// For a network's advertisement; each report marks one stage.
enum class AdStage { requestSent, loadComplete, loadFailed, shown, closed, clicked, completed };

// For the promotion of our other games; a tap marks two stages.
struct CrossPromoStages {
    bool started = false, closedEarly = false, completed = false;
    bool installClicked = false, storeOpened = false, gameOpened = false;
};
