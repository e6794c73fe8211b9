// The store figures of a promoted app. PLOMNetworking fetches them once; they are kept in the settings under keys that
// begin with the app's package id.
#pragma once

#include <string>

struct PLOMAppInfo {
    // Members that are missing or of another kind stay empty or 0.
    static PLOMAppInfo parseAppInfo(const std::string& json);
    static PLOMAppInfo getMemberDataFromUserDefaults(const std::string& packageId);
    void setMemberDataToUserDefaults(const std::string& packageId) const;

    // "25 million", "25 thousands", "9999"
    std::string getFormattedRatings() const;
    std::string getFormattedReview() const;
    std::string getFormattedInstalls() const;

    std::string title;  // empty until the figures have arrived
    float score = 0;
    int ratings = 0, reviews = 0, minInstalls = 0;
    std::string installs;
};
