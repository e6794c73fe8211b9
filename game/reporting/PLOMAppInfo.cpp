#include "game/reporting/PLOMAppInfo.h"

#include <cmath>
#include <limits>

#include "engine/files/Settings.h"
#include "game/app/LocalizationManager.h"
#include "game/app/ValueMapFromJSON.h"

namespace Settings = engine::Settings;

namespace {

std::string shortCount(int count) {
    constexpr int million = 1000000, thousand = 1000, minInThousands = 10000;
    if (count >= million) return localized("%@ million", count / million);
    if (count >= minInThousands) return localized("%@ thousand", count / thousand);
    return std::to_string(count);
}

}  // namespace

PLOMAppInfo PLOMAppInfo::parseAppInfo(const std::string& json) {
    const engine::Value answer = ValueMapFromJSON::getValueMapFromJsonString(json);
    const auto text = [&](const char* key) { return answer[key].isText() ? answer[key].asText() : ""; };
    const auto count = [&](const char* key) { return answer[key].isInt() ? answer[key].asInt() : 0; };
    const engine::Value& scoreValue = answer["score"];
    const bool isValidScore =
        (scoreValue.isInt() || scoreValue.isDouble()) &&
        std::abs(scoreValue.asDouble()) <= static_cast<double>(std::numeric_limits<float>::max());
    return {.title = text("title"),
            .score = isValidScore ? scoreValue.asFloat() : 0,
            .ratings = count("ratings"),
            .reviews = count("reviews"),
            .minInstalls = count("minInstalls"),
            .installs = text("installs")};
}

PLOMAppInfo PLOMAppInfo::getMemberDataFromUserDefaults(const std::string& packageId) {
    return {.title = Settings::getText(packageId + "_title"),
            .score = Settings::getFloat(packageId + "_score"),
            .ratings = Settings::getInt(packageId + "_ratings"),
            .reviews = Settings::getInt(packageId + "_reviews"),
            .minInstalls = Settings::getInt(packageId + "_minInstalls"),
            .installs = Settings::getText(packageId + "_installs")};
}

void PLOMAppInfo::setMemberDataToUserDefaults(const std::string& packageId) const {
    Settings::setFloat(packageId + "_score", score);
    Settings::setInt(packageId + "_ratings", ratings);
    Settings::setInt(packageId + "_reviews", reviews);
    Settings::setInt(packageId + "_minInstalls", minInstalls);
    Settings::setText(packageId + "_installs", installs);
    Settings::setText(packageId + "_title", title);  // written last, because it marks the others as complete
}

std::string PLOMAppInfo::getFormattedRatings() const {
    return shortCount(ratings);
}

std::string PLOMAppInfo::getFormattedReview() const {
    return shortCount(reviews);
}

std::string PLOMAppInfo::getFormattedInstalls() const {
    return shortCount(minInstalls);
}
