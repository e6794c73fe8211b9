// Asks the player for consent to advertising, once per run. The host stores the answer and passes it to the
// networks; after any answer the game starts them.
#pragma once

class GDPRConsentManager {
public:
    static void getConsent();
    static void onConsentResult();
};
