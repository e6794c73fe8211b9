// A store offer that is shown while its conditions hold. A condition is a text: "0" always, "5" from 5 on,
// "5-10" from 5 to 10.
#pragma once

#include "game/data/Row.h"

class InAppEvent;

class DBInAppEvent : public SaveRow<DBInAppEvent> {
public:
    enum Status { untilBought = 0, always = 1, bought = 3 };

    TABLE(inapp_event, integer(inapp_event_id),
          text(inapp_event_name),  // title
          integer(inapp_event_type), integer(tilex), integer(tiley), text(inapp_event_description),
          text(inapp_event_help), integer(inapp_event_status),
          text(user_level),  // a condition, like the other columns that isEventOpen checks
          text(time_start), text(time_end), text(week_days), text(session_number), text(total_game_time),
          text(total_day_count), text(inapp_count), text(buck_status), text(food_status), text(coin_status),
          text(inapp_last_purchase), text(inapp_total_spent), text(inapp_highest_purchase),
          integer(valided_user),
          text(inapp_identifier_name),  // id of the InAppUnit that it sells
          text(inapp_original_price), text(inapp_current_price), text(inapp_original_rewards),
          text(inapp_current_rewards), text(inapp_productid), integer(event_duration),
          integer(event_order),  // offers are tried in this order, lowest first
          text(c1), text(c2), text(c3), text(c4), text(c5), text(c6), text(c7), text(c8), text(c9))

    static std::vector<DBInAppEvent> onOffer();  // the offers that can be bought, sorted by event_order
    // Checks user_level, session_number, total_day_count, inapp_count, buck_status, food_status and
    // coin_status.
    bool isEventOpen() const;
    static bool isDataOkWithFormat(const std::string& condition, int value);

    // Shows the offer on the island; defined in game/store/InAppEvent.cpp.
    InAppEvent* loadInAppEvent() const;
};
