// Store data of a promoted app: title and ratings. Fetched once by PLOMNetworking and stored in the settings,
// with the app's package id as prefix of the keys.
#pragma once

#include <string>

struct PLOMAppInfo {
    // Missing or invalid members stay empty or 0.
    static PLOMAppInfo parseAppInfo(const std::string& json);
    static PLOMAppInfo getMemberDataFromUserDefaults(const std::string& packageId);
    void setMemberDataToUserDefaults(const std::string& packageId) const;

    // "25 million", "25 thousand", "9999"
    std::string getFormattedRatings() const;
    std::string getFormattedReview() const;
    std::string getFormattedInstalls() const;

    std::string title;  // empty until the data has arrived
    float score = 0;
    int ratings = 0, reviews = 0, minInstalls = 0;
    std::string installs;
};
