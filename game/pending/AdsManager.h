// The maker's own advertisements and pages, not built yet.
#pragma once

class AdsManager {
public:
    static void openURLTC() {}  // the terms, in the browser
};
