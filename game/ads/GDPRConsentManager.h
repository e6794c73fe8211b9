// Asks for the player's consent to advertising, once in a run. The host keeps the answer and tells the networks; for the
// game every answer starts them.
#pragma once

class GDPRConsentManager {
public:
    static void getConsent();
    static void onConsentResult();
};
