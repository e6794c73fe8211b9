#include "game/reporting/PLOMNetworking.h"

#include "engine/app/Stage.h"
#include "engine/files/Settings.h"
#include "engine/net/Http.h"
#include "game/ads/InterStitialAdsManager.h"
#include "game/ads/RWINTAdsManager.h"
#include "game/app/Config.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMApplicationWrapper.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/SessionTime.h"
#include "game/app/SettingKeys.h"
#include "game/app/Singleton.h"
#include "game/app/TagManager.h"
#include "game/app/Times.h"
#include "game/data/DBUserInfo.h"
#include "game/data/MapData.h"
#include "game/data/PlayerState.h"
#include "game/data/ProductData.h"
#include "game/data/ResourceEventsManager.h"
#include "game/data/Resources.h"
#include "game/data/StartStamp.h"
#include "game/reporting/PLOMAppInfo.h"
#include "game/reporting/ReportFields.h"

namespace Settings = engine::Settings;
namespace Http = engine::Http;

struct PLOMNetworking::AdKind {
    const char* tag;
    int adId;
    int shownCount;
    int networkCode;
};

namespace {

constexpr int lastActivitySession = 5;
// Each of the three types of advertisement has its own range of ids. That of rewarded videos begins at 0.
constexpr int firstInterstitialId = 100000, firstRewardedInterstitialId = 200000;

// Names of the fields for a stage's time and source. A stage without a source uses the name "0".
struct StageKeys {
    const char* time;
    const char* source = "0";
};
// In the order of AdStage.
constexpr struct {
    AdStage stage;
    const char* flag;
    StageKeys keys;
} adStages[] = {{AdStage::requestSent, "request_sent", {"request_sent_timestamp", "adrequest_source"}},
                {AdStage::loadComplete, "adload_complete", {"adload_complete_timestamp"}},
                {AdStage::loadFailed, "adload_failed", {"adload_complete_timestamp"}},
                {AdStage::shown, "ad_show", {"ad_show_timestamp", "adshow_source"}},
                {AdStage::closed, "ad_cross", {"ad_cross_timestamp"}},
                {AdStage::clicked, "ad_click", {"ad_click_timestamp"}},
                {AdStage::completed, "adshow_complete", {"adshow_complete_timestamp"}}};

StageKeys keysOf(const CrossPromoStages& stages) {
    if (stages.started) return {"ad_start_timestamp", "ad_start_source"};
    if (stages.closedEarly) return {"ad_closed_timestamp"};
    if (stages.completed) return {"adshow_complete_timestamp", "adshow_complete_source"};
    if (stages.installClicked) return {"install_clicked_timestamp"};
    return {"ad_start_timestamp"};
}

const GameApplication& application() {
    return *GameApplication::sharedApplication();
}
std::int64_t now() {
    return timeOf(getTime());
}
std::int64_t sessionStart() {
    return timeOf(sessionStartStamp());
}
std::int64_t sessionSeconds() {
    return secondsSince(sessionStartStamp());
}
std::int64_t firstPlayTime() {
    return timeOf(firstPlayStamp());
}
int domain() {
    return Settings::getInt(userDomainKey);
}
int level() {
    return PlayerState::currentUser ? PlayerState::currentUser->level : 0;
}
int amountOf(int resource) {
    return Resources::sharedManager()->amountOfResource(resource);
}
const std::string& language() {
    return LocalizationManager::sharedManager()->dictionaryName;
}

// Describes the team as "3_2.333333_5.000000": number of dragons, mean number of stars, mean level.
std::string teamText() {
    const auto team = ProductData::getFighterList(static_cast<int>(application().battleType));
    float stars = 0, levels = 0;
    for (const auto& dragon : team) {
        stars += static_cast<float>(dragon->productInfo.star);
        levels += static_cast<float>(dragon->myFighter.fighter_level);
    }
    const float divisor = team.empty() ? 1 : static_cast<float>(team.size());
    return std::to_string(team.size()) + "_" + std::to_string(stars / divisor) + "_" +
           std::to_string(levels / divisor);
}

// Returns the fields that all reports on advertisements share. Add them after the fields of the stage.
ReportFields playerAtStage(StageKeys keys, const std::string& source) {
    return {{keys.source, source},
            {"os_version", application().appVersion},
            {"appversion", application().appVersion},
            {"user_bucks", amountOf(ResourceId::bucks)},
            {"user_coins", amountOf(ResourceId::coins)},
            {"user_foods", amountOf(ResourceId::foods)},
            {"user_level", level()},
            {keys.time, sessionSeconds()}};
}

// Reports about paying players have their own path on the server.
std::string pathByPurchase(const std::string& report) {
    return (PlayerState::hasPurchased() ? "send_paid_user_" : "send_unpaid_user_") + report;
}

bool hasServer() {
    return GameApplication::sharedApplication() && !Config::sharedManager()->serverRoot.empty();
}

bool canReport() {
    return hasServer() && application().deviceUuid != "0";
}

std::string addressOf(const std::string& path, const ReportFields& fields) {
    return Config::sharedManager()->serverRoot + path +
           "?udid=" + Http::percentEncoded(application().deviceUuid) + "&" + fields.asQuery();
}

void send(const std::string& path, const ReportFields& fields, PLOMNetworking::Completion completion = {}) {
    PLOMNetworking::getRequest(addressOf(path, fields.withoutSpaces()), std::move(completion));
}

Http::Callback httpCallback(PLOMNetworking::Completion completion) {
    if (!completion) return {};
    return [completion = std::move(completion)](const Http::Response& response) {
        const bool success = response.status == Http::ok;
        completion(success, success ? response.body : "");
    };
}

}  // namespace

PLOMNetworking* PLOMNetworking::getInstance() {
    return singleton<PLOMNetworking>();
}

void PLOMNetworking::init() {
    countryCode = PLOMApplicationWrapper::getUserCountryCode();
}

void PLOMNetworking::getRequest(const std::string& address, Completion completion) {
    Http::get(address, httpCallback(std::move(completion)));
}

void PLOMNetworking::postRequest(const std::string& address, const std::string& body, Completion completion) {
    Http::postForm(address, body, httpCallback(std::move(completion)));
}

void PLOMNetworking::sendCustomEvent(const std::string& eventName) {
    if (!hasServer() || Settings::getBool(eventName) ||
        sessionNumber() > TagManager::getRDSEventSessionNumber())
        return;
    Settings::setBool(eventName, true);
    const int eventId = Settings::getInt(eventIdKey) + 1;
    Settings::setInt(eventIdKey, eventId);
    if (Settings::getInt(playStartTimeKey) == 0) Settings::setInt(playStartTimeKey, getTime());
    getRequest(addressOf("send_unpaid_user_playerprogression_status",
                         {{"Event_Id", eventId},
                          {"Session_Id", sessionNumber()},
                          {"Os_Version", PLOMApplicationWrapper::getDeviceOSVersion()},
                          {"Country", countryCode},
                          {"Language", language()},
                          {"Current_App_Version", application().appVersion},
                          {"Session_Time", sessionSeconds()},
                          {"Play_Time", getTotalSessionTime()},
                          {"Play_Start_Date", timeOf(startStamp(playStartTimeKey))},
                          {"Domain_Id", domain()},
                          {"Event_Name", eventName}}));
}

void PLOMNetworking::sendUserActivity(const std::string& activity) {
    if (!canReport() || sessionNumber() > lastActivitySession) return;
    const ReportFields data = {{"Session_Start_Time", sessionStart()},
                               {"Last_Played", now()},
                               {activity, sessionSeconds() + 1},
                               {"userLevel", level()},
                               {"User_Coins", amountOf(ResourceId::coins)},
                               {"User_Foods", amountOf(ResourceId::foods)},
                               {"User_Bucks", amountOf(ResourceId::bucks)},
                               {"User_DomainId", domain()},
                               {"currentAppVersion", application().appVersion},
                               {"AdsImpression", application().sessionVideoAdsShown},
                               {"country", countryCode}};
    send(pathByPurchase("session_activity"),
         {{"numberOfSessionPlayed", sessionNumber()}, {"data", data.packed()}});
}

// Several field names don't match their content, because the server expects it this way.
void PLOMNetworking::sendUnPaidUserCurrentStatus() {
    if (!canReport()) return;
    const engine::Size window = engine::Stage::windowSize();
    send(pathByPurchase("current_status"),
         {{"Play_Start_Date", firstPlayTime()},
          {"Last_Played", now()},
          {"Total_Sessions", sessionNumber()},
          {"Last_Purchase_Time", application().deviceUuidFv},
          {"Last_Purchase_Item", 0},
          {"Last_Purchase_Price", 0},
          {"User_Level", level()},
          {"User_Coins", amountOf(ResourceId::coins)},
          {"User_Foods", amountOf(ResourceId::foods)},
          {"User_Bucks", amountOf(ResourceId::bucks)},
          {"User_Energy", Settings::getInt(playerAgeKey, standardPlayerAge)},
          {"Country", countryCode},
          {"Language", language()},
          {"Currency", lastSavedSessionTime()},
          {"c1", 0},
          {"c2", Settings::getText(fusedKindsKey, "0")},
          {"c3", MapData::getLastCompleteBattleNumber()},
          {"c4", Settings::getInt(giftDayKey)},
          {"c5", application().deviceName},
          {"c6", application().deviceOsVersion},
          {"c7", application().appVersion},
          {"c8", amountOf(ResourceId::evolutionMaterial)},
          {"c9", std::to_string(window.width) + "," + std::to_string(window.height)},
          {"domain_id", domain()}});
}

void PLOMNetworking::sendUserBattleStatus(int battleId, int attempt, int loose, int win) {
    if (!canReport()) return;
    ReportFields fields = {{"Battle_Id", battleId},
                           {"Total_Sessions", sessionNumber()},
                           {"Attempt", attempt},
                           {"Loose", loose},
                           {"Win", win},
                           {"User_Level", level()},
                           {"User_Coins", amountOf(ResourceId::coins)},
                           {"c8", countryCode},
                           {"User_Foods", amountOf(ResourceId::foods)},
                           {"User_Bucks", amountOf(ResourceId::bucks)},
                           {"User_Energy", 0},
                           {"Domain_Id", domain()},
                           {"c1", application().appVersion}};
    if (win > 0 || loose > 0) fields.emplace_back(win > 0 ? "c2" : "c3", teamText());
    fields.emplace_back("c4", firstPlayTime());
    send(pathByPurchase("battle_status"), fields);
}

void PLOMNetworking::sendIDFVData(const ReportFields& fields) {
    if (canReport()) send("send_user_information", fields);
}

void PLOMNetworking::sendUserAdStatus(AdStage stage, const std::string& source) {
    sendUserAdStatusData({"rw", Settings::getInt(adCounterKey), adShowCount,
                          PLOMFirebaseManager::sharedManager()->currentAdCode},
                         stage, source);
}

void PLOMNetworking::sendUserIntAdStatus(AdStage stage, const std::string& source) {
    const InterStitialAdsManager* manager = InterStitialAdsManager::sharedManager();
    sendUserAdStatusData({"int", firstInterstitialId + Settings::getInt(intAdCounterKey),
                          manager->closedCount, manager->currentAdCode},
                         stage, source);
}

void PLOMNetworking::sendUserRwIntAdStatus(AdStage stage, const std::string& source) {
    const RWINTAdsManager* manager = RWINTAdsManager::sharedManager();
    sendUserAdStatusData({"rwint", firstRewardedInterstitialId + Settings::getInt(rwIntAdCounterKey),
                          manager->closedCount, manager->currentAdCode},
                         stage, source);
}

void PLOMNetworking::sendUserAdStatusData(const AdKind& kind, AdStage stage, const std::string& source) {
    if (!canReport()) return;
    ReportFields fields = {
        {"adid", kind.adId}, {"total_session", sessionNumber()}, {"total_ad_show", kind.shownCount}};
    for (const auto& each : adStages) fields.emplace_back(each.flag, each.stage == stage);
    fields.emplace_back("country", countryCode);
    fields.append(playerAtStage(adStages[static_cast<int>(stage)].keys, source));
    fields.append(
        {{"c1", kind.networkCode}, {"c3", kind.tag}, {"c4", application().deviceUuidFv}, {"c5", domain()}});
    send("rewarded_ad_status", fields);
}

void PLOMNetworking::sendUserCrossPromoAdStatus(CrossPromoStages stages) {
    if (!canReport()) return;
    ReportFields fields = {{"adid", Settings::getInt(crossPromoAdCounterKey)},
                           {"total_session", sessionNumber()},
                           {"total_ad_show", crossPromoShowCount},
                           {"ad_start", stages.started},
                           {"ad_closed", stages.closedEarly},
                           {"adshow_complete", stages.completed},
                           {"install_clicked", stages.installClicked},
                           {"store_open", stages.storeOpened},
                           {"game_open", stages.gameOpened},
                           {"country", countryCode},
                           {"language", 0}};
    fields.append(playerAtStage(keysOf(stages), crossPromoSource));
    fields.append({{"c1", crossPromoPackageId},
                   {"c2", crossPromoPlacement},
                   {"c3", crossPromoAdType},
                   {"c4", application().deviceUuidFv},
                   {"c5", domain()}});
    send("cross_promo_ad_status", fields);
}

bool PLOMNetworking::sendBuckSpendEventsOfPreviousSession(const std::string& kind,
                                                          const ReportFields& entries,
                                                          Completion completion) {
    if (!canReport()) return false;
    send(pathByPurchase(kind + "_battle"),
         {{"totalLeagueCompleted", application().battleId}, {"data", entries.packed()}},
         std::move(completion));
    return true;
}

bool ResourceEventsManager::send(const std::string& storeKey, const Table& table,
                                 std::function<void(bool)> answered) {
    ReportFields entries;
    for (const auto& [key, value] : table) entries.emplace_back(key, value);
    return PLOMNetworking::getInstance()->sendBuckSpendEventsOfPreviousSession(
        storeKey, entries,
        [answered = std::move(answered)](bool delivered, const std::string&) { answered(delivered); });
}

void PLOMNetworking::setAppDetailsOf(const std::string& packageId) {
    if (!hasServer()) return;
    getRequest(
        Config::sharedManager()->serverAddress + "appinfo/gplayinfo?appid=" + Http::percentEncoded(packageId),
        [packageId](bool, const std::string& answer) {
            const PLOMAppInfo info = PLOMAppInfo::parseAppInfo(answer);
            if (!info.title.empty()) info.setMemberDataToUserDefaults(packageId);
        });
}
