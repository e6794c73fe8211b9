// The client of our reporting server. Every report is one GET request that nobody waits for. One that fails is lost, but
// for a batch of the earn and spend log, which comes again, grown, until it is answered with the status 200. With no server
// set nothing is sent, and without a device id only the progression events are. Engine thread only.
#pragma once

#include <functional>
#include <string>

#include "game/reporting/AdStage.h"

struct ReportFields;

class PLOMNetworking {
public:
    // Success is the status 200 and nothing else; a failure has an empty answer.
    using Completion = std::function<void(bool success, const std::string& answer)>;

    static PLOMNetworking* getInstance();
    void init();

    static void getRequest(const std::string& address, Completion completion = {});
    static void postRequest(const std::string& address, const std::string& body, Completion completion = {});

    // A milestone of a new player. Call it every time: it goes out once for each install, in the first sessions only.
    void sendCustomEvent(const std::string& eventName);
    // A named moment of the first five sessions.
    void sendUserActivity(const std::string& activity);
    void sendUnPaidUserCurrentStatus();
    // (1, 0, 0) when a battle starts, (0, 1, 0) when it is lost, (0, 0, 1) when it is won.
    void sendUserBattleStatus(int battleId, int attempt, int loose, int win);
    void sendIDFVData(const ReportFields& fields);

    void sendUserAdStatus(AdStage stage, const std::string& source);
    void sendUserIntAdStatus(AdStage stage, const std::string& source);
    void sendUserRwIntAdStatus(AdStage stage, const std::string& source);
    void sendUserCrossPromoAdStatus(CrossPromoStages stages);  // with the context below

    // One batch of the earn and spend log; `kind` is its settings key. False, and no completion, when nothing can be sent.
    bool sendBuckSpendEventsOfPreviousSession(const std::string& kind, const ReportFields& entries,
                                              Completion completion);

    // Asks for the store figures of a promoted app and keeps them: see PLOMAppInfo.
    void setAppDetailsOf(const std::string& packageId);

    std::string countryCode;
    int adShowCount = 0;          // rewarded videos of this run
    int crossPromoShowCount = 0;  // own videos of this run
    // The promotion that opened last. Its later stages are reported with the same values.
    std::string crossPromoPackageId = "0", crossPromoSource = "0", crossPromoPlacement = "0",
                crossPromoAdType = "0";

private:
    struct AdKind;
    void sendUserAdStatusData(const AdKind& kind, AdStage stage, const std::string& source);
};
