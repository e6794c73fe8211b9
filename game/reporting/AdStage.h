// The stages in the life of an advertisement that are reported to the server.
#pragma once

// Of a network's advertisement; a report marks one.
enum class AdStage { requestSent, loadComplete, loadFailed, shown, closed, clicked, completed };

// Of the promotion of our other games; a tap marks two.
struct CrossPromoStages {
    bool started = false, closedEarly = false, completed = false;
    bool installClicked = false, storeOpened = false, gameOpened = false;
};
