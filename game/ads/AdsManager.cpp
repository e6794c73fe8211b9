#include "game/ads/AdsManager.h"

#include <algorithm>
#include <set>

#include "engine/app/Application.h"
#include "engine/app/Stage.h"
#include "engine/core/Random.h"
#include "engine/files/PropertyList.h"
#include "engine/widget/WebView.h"
#include "game/Panels.h"
#include "game/ads/AdHelpers.h"
#include "game/app/Config.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMApplicationWrapper.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/ResourceDownloader.h"
#include "game/app/Singleton.h"
#include "game/app/TagManager.h"
#include "game/app/Texts.h"
#include "game/reporting/CrossPromoUnit.h"
#include "game/reporting/PLOMAppInfo.h"
#include "game/reporting/PLOMNetworking.h"
#include "game/ui/Layout.h"

namespace {

constexpr const char* listFile = "online-config.plist";
constexpr std::size_t longestEventName = 39;
constexpr int largestWeight = 1'000'000, maxTries = 1000;

constexpr Size pageSize{900, 485};
constexpr float pageDrop = 167.5f;
constexpr int pageZ = 10;

// Returns the valid entries, sorted by key.
PromoList entriesOf(const Value& list) {
    PromoList entries;
    for (const auto& [key, line] : list.asMap())
        if (PromoEntry entry = PromoEntry::parse(line.asText()); !entry.packageId.empty())
            entries.push_back(std::move(entry));
    return entries;
}

const PromoEntry* entryAt(const PromoList& list, int index) {
    return index >= 0 && index < std::ssize(list) ? &list[index] : nullptr;
}

std::string packageOf(const PromoEntry* entry) {
    return entry ? entry->packageId : "";
}

bool isPackageId(const std::string& text) {
    return !text.empty() &&
           std::ranges::all_of(text, [](unsigned char c) { return std::isalnum(c) || c == '.' || c == '_'; });
}

}  // namespace

AdsManager::AdsManager() = default;
AdsManager::~AdsManager() = default;

AdsManager* AdsManager::sharedManager() {
    return singleton<AdsManager>();
}

void AdsManager::init() {
    AdHelpers::recordClass(typeid(this));
    readLists(PropertyList::read(plistPath + listFile));
    if (const std::string& folder = Config::sharedManager()->plistUrl; !folder.empty())
        ResourceDownloader::create(folder + listFile, {});
}

// --- the lists ---

void AdsManager::readLists(const Value& file) {
    const auto isThisGame = [](const PromoEntry& entry) {
        return entry.packageId == GameApplication::sharedApplication()->storePackageId;
    };
    adsList = entriesOf(file["plomad"]);
    std::erase_if(adsList, isThisGame);
    selectAd();

    rewardAdsList.clear();
    for (const PromoEntry& entry : entriesOf(file["plomadReward"]))
        if (!isThisGame(entry)) addRewardEntry(entry);
    generateAdsIndexUniquely();
    loadWebView();
}

void AdsManager::checkForPixelAndParseData(const Value& file) {
    const auto isThisGame = [](const PromoEntry& entry) {
        return entry.storeId == Config::sharedManager()->appStoreId;
    };
    PromoList family = entriesOf(file["plomad_tolv"]);
    if (std::ranges::none_of(family, isThisGame)) family = entriesOf(file["plomad_pixel"]);
    adsList.clear();
    for (const PromoEntry& member : family)
        for (const PromoEntry& entry : entriesOf(file["plomadios"]))
            if (entry.storeId == member.storeId && !isThisGame(entry)) adsList.push_back(entry);
    selectAd();

    rewardAdsList.clear();
    const PromoList rewarded = entriesOf(file["plomadRewardios"]);
    for (auto entry = rewarded.rbegin(); entry != rewarded.rend(); ++entry)
        if (!isThisGame(*entry)) addRewardEntry(*entry);
    generateAdsIndexUniquely();
    loadWebView();
}

void AdsManager::selectAd() {
    adsList = shuffled(adsList);
    selectedAdsIndex = adsList.empty() ? noApp : static_cast<int>(Random::system() % adsList.size());
}

// Games that the player already has get half the weight, but at least 1.
void AdsManager::addRewardEntry(PromoEntry entry) {
    if (PLOMApplicationWrapper::isGameInstalledWithPackageName(entry.packageId)) entry.weight /= 2;
    entry.weight = std::clamp(entry.weight, 1, largestWeight);
    rewardAdsList.push_back(std::move(entry));
}

std::string AdsManager::getAdsBundleId(int index) const {
    return packageOf(entryAt(adsList, index));
}

std::string AdsManager::getAdsRewardBundleId(int index) const {
    return packageOf(entryAt(rewardAdsList, index));
}

const PromoEntry* AdsManager::findEntry(const std::string& packageId) const {
    for (const PromoList* list : {&adsList, &rewardAdsList})
        for (auto entry = list->rbegin(); entry != list->rend(); ++entry)
            if (entry->packageId == packageId) return &*entry;
    return nullptr;
}

std::string AdsManager::getGameIdFromBundleId(const std::string& packageId) const {
    const PromoEntry* entry = findEntry(packageId);
    return entry ? entry->storeId : "";
}

// --- choosing games for the own video ---

int AdsManager::getCurrentCrossPromoIndex() const {
    std::int64_t total = 0;
    for (const PromoEntry& entry : rewardAdsList) total += entry.weight;
    if (total <= 0) return noApp;
    std::int64_t left = Random::system() % total;
    int index = 0;
    while ((left -= rewardAdsList[index].weight) >= 0) ++index;
    return index;
}

int AdsManager::setCurrentCrossPromoIndex() {
    return currentCrossPromoIndex = getCurrentCrossPromoIndex();
}

const PromoEntry* AdsManager::currentEntry() const {
    return entryAt(rewardAdsList, currentCrossPromoIndex);
}

// Chooses games at random until each was chosen, and leaves out most direct repetitions. After `maxTries`
// choices, the missing games are appended.
void AdsManager::generateAdsIndexUniquely() {
    adsIndexSequence.clear();
    sequencePosition = 0;
    std::set<int> missing;
    for (int i = 0; i < std::ssize(rewardAdsList); ++i) missing.insert(i);
    for (int tries = 0; tries < maxTries && !missing.empty(); ++tries) {
        const int index = getCurrentCrossPromoIndex();
        if (adsIndexSequence.size() < 2 || adsIndexSequence.back() != index)
            adsIndexSequence.push_back(index);
        missing.erase(index);
    }
    adsIndexSequence.insert(adsIndexSequence.end(), missing.begin(), missing.end());
}

void AdsManager::loadWebView() {
    if (sequencePosition >= adsIndexSequence.size()) sequencePosition = 0;
    currentCrossPromoIndex = adsIndexSequence.empty() ? noApp : adsIndexSequence[sequencePosition++];
    if (!currentEntry()) return;
    const CrossPromoUnit unit = CrossPromoUnit::create(*currentEntry());
    if (TagManager::getIsInstallInfoShow() == 1 &&
        PLOMAppInfo::getMemberDataFromUserDefaults(unit.packageId).title.empty())
        PLOMNetworking::getInstance()->setAppDetailsOf(unit.packageId);

    if (unit.adType != CrossPromoUnit::playable || unit.playablePages.empty() || !hudNode()) return;
    if (!webView) createWebView();
    webView->load(unit.playablePages[Random::system() % unit.playablePages.size()]);
}

// The page's centre is left of the window, because the page is only loaded in advance.
void AdsManager::createWebView() {
    const Size window = Stage::windowSize();
    webView =
        hudNode()->add(WebView::create(), {-window.width / 2, window.height / 2 - scaled(pageDrop)}, pageZ);
    webView->setAnchor(0.5f, 0);
    webView->setSize(pageSize * deviceScale());
    webView->scriptScheme = "https";
    webView->scriptCallback = [](const std::string& address) {
        sharedManager()->onWebViewJSCallback(address);
    };
}

WebView* AdsManager::getWebView() {
    if (!webView) loadWebView();
    return webView.get();
}

// A page may only open games from our lists.
void AdsManager::onWebViewJSCallback(const std::string& address) const {
    const std::vector<std::string> parts = componentsSeparatedByWord(address, "id=");
    if (parts.size() >= 2 && isPackageId(parts.back()) && findEntry(parts.back()))
        openURLAds(parts.back(), "OwnAdOn_PAHT");
}

// --- opening other games and pages ---

void AdsManager::sendAppEvent(const std::string& kind, const std::string& source,
                              const std::string& packageId) {
    const std::string shortName = replaceAll(replaceAll(packageId, "com.", ""), ".", "");
    PLOMFirebaseManager::sendAnalyticsEvent(
        (kind + "_" + source + "_" + shortName).substr(0, longestEventName));
}

void AdsManager::openURLAds(const std::string& packageId, const std::string& source) {
    if (packageId.empty()) return;
    const bool installed = PLOMApplicationWrapper::isGameInstalledWithPackageName(packageId);
    AdHelpers::sendSessionEvent(installed ? "gaeCrossPromoGameOpen" : "gaeCrossPromoStoreOpen", 0);
    sendAppEvent(installed ? "gOpen" : "gUrl", source, packageId);
    PLOMNetworking* reports = PLOMNetworking::getInstance();
    reports->crossPromoPackageId = packageId;
    reports->sendUserCrossPromoAdStatus(
        {.installClicked = true, .storeOpened = !installed, .gameOpened = installed});
    if (installed) return PLOMApplicationWrapper::startInstalledGameWithPackageName(packageId);
    const std::string referrer =
        PLOMApplicationWrapper::getBundleId() + "_" + source + "%26utm_medium%3D" + source;
    PLOMApplicationWrapper::startGameFromPlayStoreWithPackageName(packageId, referrer);
}

void AdsManager::openURLTC() {
    if (const std::string& page = Config::sharedManager()->privacyUrl; !page.empty())
        Application::openAddress(page.c_str());
}
