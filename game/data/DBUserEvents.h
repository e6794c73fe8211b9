// A purchase, with the player's situation at that moment. Rows are only added, never changed.
#pragma once

#include "game/data/Row.h"

class DBUserEvents : public SaveRow<DBUserEvents> {
public:
    TABLE(user_events, integer(eventid),
          integer(type),  // 1 purchase
          text(name),     // what was bought
          text(price), integer(userlevel), integer(numberofsession),
          integer(totalgametime),       // days since the first start, plus 1
          integer(currentsessiontime),  // seconds
          integer(firstinstall),        // time of the first start
          integer(gems), integer(coins), integer(food), integer(energy), text(devicetype), text(os),
          text(fbid), text(guildid), text(appversion), text(currency), text(language), text(country),
          integer(validated), text(history), integer(datastatus), text(c1), text(c2), text(c3), text(c4),
          text(c5), text(c6), text(c7), text(c8), text(c9))

    // The default country is the device's.
    void setDefaultValue();

    bool updateDatabase() const = delete;
    static bool deleteDatabase(int key) = delete;

    // Read once: later purchases are included only from the next start on, except the player's very first.
    static const std::vector<DBUserEvents>& getAllUserEvents();
};
