// The client of our reporting server. Every report is a GET request whose answer isn't awaited; failed ones
// are lost. Only batches of ResourceEventsManager are sent again, with new amounts added, until the server
// answers 200. Without a server nothing is sent, without a device id only the events of sendCustomEvent.
// Engine thread only.
#pragma once

#include <functional>
#include <string>

#include "game/reporting/AdStage.h"

struct ReportFields;

class PLOMNetworking {
public:
    // Only status 200 counts as success; after a failure the answer is empty.
    using Completion = std::function<void(bool success, const std::string& answer)>;

    static PLOMNetworking* getInstance();
    void init();

    static void getRequest(const std::string& address, Completion completion = {});
    static void postRequest(const std::string& address, const std::string& body, Completion completion = {});

    // Reports a milestone of a new player, once per install and only in the first sessions.
    void sendCustomEvent(const std::string& eventName);
    // Reports an event, only in the first five sessions.
    void sendUserActivity(const std::string& activity);
    void sendUnPaidUserCurrentStatus();  // for paying players too
    // The last three are 1, 0, 0 when a battle starts, 0, 1, 0 when it is lost and 0, 0, 1 when it is won.
    void sendUserBattleStatus(int battleId, int attempt, int loose, int win);
    void sendIDFVData(const ReportFields& fields);

    void sendUserAdStatus(AdStage stage, const std::string& source);
    void sendUserIntAdStatus(AdStage stage, const std::string& source);
    void sendUserRwIntAdStatus(AdStage stage, const std::string& source);
    // Reports stages of the promotion that the members below describe.
    void sendUserCrossPromoAdStatus(CrossPromoStages stages);

    // Sends a batch of ResourceEventsManager; `kind` is its settings key. If that isn't possible, returns
    // false and doesn't call `completion`.
    bool sendBuckSpendEventsOfPreviousSession(const std::string& kind, const ReportFields& entries,
                                              Completion completion);

    // Fetches the store data of a promoted app and stores it: see PLOMAppInfo.
    void setAppDetailsOf(const std::string& packageId);

    std::string countryCode;
    int adShowCount = 0;          // number of rewarded videos in this run, including the next one
    int crossPromoShowCount = 0;  // number of own videos in this run
    // The last opened promotion. Its later stages are reported with the same values.
    std::string crossPromoPackageId = "0", crossPromoSource = "0", crossPromoPlacement = "0",
                crossPromoAdType = "0";

private:
    struct AdKind;
    void sendUserAdStatusData(const AdKind& kind, AdStage stage, const std::string& source);
};
