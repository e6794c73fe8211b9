-- The tables of a save from the first release. Don't change them: such saves must always remain loadable.
CREATE TABLE users (uid INTEGER PRIMARY KEY, UDID TEXT, coins INTEGER, bucks INTEGER, experience INTEGER,
  active_screenid INTEGER, level INTEGER, last_visited INTEGER);
CREATE TABLE resources (resid INTEGER PRIMARY KEY, res_name TEXT, display_name TEXT, amount INTEGER, capacity INTEGER,
  bucks_value INTEGER, c1 TEXT DEFAULT '0', c2 TEXT DEFAULT '0', c3 TEXT DEFAULT '0', c4 TEXT DEFAULT '0', c5 TEXT
  DEFAULT '0');
CREATE TABLE screens (screenid INTEGER PRIMARY KEY, name TEXT, decorid INTEGER, last_fed INTEGER, last_cleaned
  INTEGER, last_tapped INTEGER, last_loved INTEGER);
CREATE TABLE my_product (my_productid INTEGER PRIMARY KEY AUTOINCREMENT, productid INTEGER, screenid INTEGER, my_name
  TEXT, time_stamp INTEGER, my_level INTEGER, my_tier INTEGER, my_pieces INTEGER, cost TEXT, c1 TEXT, c2 TEXT, c3
  TEXT, c4 TEXT, c5 TEXT, c6 TEXT, c7 TEXT, c8 TEXT, c9 TEXT);
CREATE TABLE my_fighter (my_fighterid INTEGER PRIMARY KEY, my_productid INTEGER, productid INTEGER, battleid INTEGER,
  fighter_name TEXT, fighter_level INTEGER, power INTEGER, attack INTEGER, defence INTEGER, health INTEGER, speed
  INTEGER, skills TEXT, energy INTEGER, ownership INTEGER, team_info TEXT, winloose_count INTEGER, equipment TEXT,
  locked INTEGER, c1 TEXT, c2 TEXT, c3 TEXT, c4 TEXT, c5 TEXT, c6 TEXT, c7 TEXT, c8 TEXT, c9 TEXT);
CREATE TABLE active_decor (active_decorid INTEGER PRIMARY KEY, decorid INTEGER, screenid INTEGER, positionx INTEGER,
  positiony INTEGER, zindex INTEGER, tilex INTEGER, tiley INTEGER, roadID INTEGER, c2 INTEGER, c3 INTEGER, c4 INTEGER,
  c5 INTEGER, c6 INTEGER);
CREATE TABLE my_products_land (my_product_landid INTEGER, product_landid INTEGER, my_productid TEXT, screenid INTEGER,
  timestamp INTEGER, tilex INTEGER, tiley INTEGER, land_level INTEGER, last_time_coin_collection INTEGER, c2 TEXT, c3
  TEXT, c4 TEXT, c5 TEXT, c6 TEXT, PRIMARY KEY(my_product_landid));
CREATE TABLE my_farm (my_farmid INTEGER, farm_id INTEGER, screenid INTEGER, my_level INTEGER, tilex INTEGER, tiley
  INTEGER, time_stamp INTEGER, food_id INTEGER, my_humanId TEXT, c1 TEXT, c2 TEXT, c3 TEXT, c4 TEXT, c5 TEXT, c6 TEXT,
  c7 TEXT, c8 TEXT, c9 TEXT, PRIMARY KEY(my_farmid));
CREATE TABLE my_battle (my_battleid INTEGER PRIMARY KEY, battleid INTEGER, is_unlock INTEGER, is_claim INTEGER,
  last_time_collect INTEGER, number_of_play INTEGER, number_of_win INTEGER, c1 TEXT, c2 TEXT, c3 TEXT, c4 TEXT, c5
  TEXT, c6 TEXT, c7 TEXT, c8 TEXT, c9 TEXT);
CREATE TABLE my_map (my_mapid INTEGER PRIMARY KEY, map_id INTEGER, is_unlock INTEGER, is_claim INTEGER, number_of_play
  INTEGER, c1 TEXT, c2 TEXT, c3 TEXT, c4 TEXT, c5 TEXT, c6 TEXT, c7 TEXT, c8 TEXT, c9 TEXT);
CREATE TABLE my_goal (my_goal_id INTEGER, goal_id INTEGER, goal_current_step INTEGER, goal_status INTEGER, c1 TEXT, c2
  TEXT, c3 TEXT, c4 TEXT, c5 TEXT, c6 TEXT, c7 TEXT, c8 TEXT, c9 TEXT, PRIMARY KEY(my_goal_id));
CREATE TABLE inapp_event (inapp_event_id INTEGER PRIMARY KEY, inapp_event_name TEXT, inapp_event_type INTEGER, tilex
  INTEGER, tiley INTEGER, inapp_event_description TEXT, inapp_event_help TEXT, inapp_event_status INTEGER, user_level
  TEXT, time_start TEXT, time_end TEXT, week_days TEXT, session_number TEXT, total_game_time TEXT, total_day_count
  TEXT, inapp_count TEXT, buck_status TEXT, food_status TEXT, coin_status TEXT, inapp_last_purchase TEXT,
  inapp_total_spent TEXT, inapp_highest_purchase TEXT, valided_user INTEGER, inapp_identifier_name TEXT,
  inapp_original_price TEXT, inapp_current_price TEXT, inapp_original_rewards TEXT, inapp_current_rewards TEXT,
  inapp_productid TEXT, event_duration INTEGER, event_order INTEGER, c1 TEXT, c2 TEXT, c3 TEXT, c4 TEXT, c5 TEXT, c6
  TEXT, c7 TEXT, c8 TEXT, c9 TEXT);
CREATE TABLE my_image_table (my_image_id INTEGER, my_imageid INTEGER, pos_x INTEGER, pos_y INTEGER, c1 TEXT, c2 TEXT,
  c3 TEXT, c4 TEXT, c5 TEXT, c6 TEXT, c7 TEXT, c8 TEXT, c9 TEXT, PRIMARY KEY(my_image_id));
CREATE TABLE active_daily (active_id INTEGER, day_id INTEGER, time_stamp INTEGER, status INTEGER, claim_status
  INTEGER, c1 TEXT, c2 TEXT, c3 TEXT, c4 TEXT, c5 TEXT, c6 TEXT, c7 TEXT, c8 TEXT, c9 TEXT, PRIMARY KEY(active_id));
CREATE TABLE active_daily_task (active_id INTEGER, task_id INTEGER, task_complete INTEGER, status INTEGER,
  claim_status INTEGER, c1 TEXT, c2 TEXT, c3 TEXT, c4 TEXT, c5 TEXT, c6 TEXT, c7 TEXT, c8 TEXT, c9 TEXT, PRIMARY
  KEY(active_id));
CREATE TABLE user_events (eventid INTEGER PRIMARY KEY, type INTEGER, name TEXT, price TEXT, userlevel INTEGER,
  numberofsession INTEGER, totalgametime INTEGER, currentsessiontime INTEGER, firstinstall INTEGER, gems INTEGER,
  coins INTEGER, food INTEGER, energy INTEGER, devicetype TEXT, os TEXT, fbid TEXT, guildid TEXT, appversion TEXT,
  currency TEXT, language TEXT, country TEXT, validated INTEGER, history TEXT, datastatus INTEGER, c1 TEXT, c2 TEXT,
  c3 TEXT, c4 TEXT, c5 TEXT, c6 TEXT, c7 TEXT, c8 TEXT, c9 TEXT);
CREATE TABLE challenge (challengeid INTEGER PRIMARY KEY, challenge_name TEXT, challenge_type INTEGER, time_start TEXT,
  time_end TEXT, buy_bucks INTEGER, buy_coins INTEGER, challenge_decription TEXT, challenge_help TEXT,
  challenge_status INTEGER, tilex INTEGER, tiley INTEGER, c1 TEXT, c2 TEXT, c3 TEXT, c4 TEXT, c5 TEXT, c6 TEXT, c7
  TEXT, c8 TEXT, c9 TEXT);
CREATE TABLE challenge_component (challenge_component_id INTEGER PRIMARY KEY, challengeid INTEGER, componentid TEXT,
  component_type INTEGER, component_name TEXT, component_order INTEGER, component_description TEXT, timestamp INTEGER,
  buy_bucks INTEGER, component_status INTEGER, c2 TEXT, c3 TEXT, c4 TEXT, c5 TEXT, c6 TEXT, c7 TEXT, c8 TEXT, c9
  TEXT);
CREATE TABLE challenge_unit (unit_id INTEGER PRIMARY KEY, challenge_component_id INTEGER, unit_type INTEGER, value
  INTEGER, unit_status INTEGER, buy_bucks INTEGER, c1 TEXT, c2 TEXT, c3 TEXT, c4 TEXT, c5 TEXT, c6 TEXT, c7 TEXT, c8
  TEXT, c9 TEXT);
CREATE TABLE vip_info (vip_id INTEGER PRIMARY KEY, vip_name TEXT, vip_reach_points INTEGER, vip_unlock_bonus TEXT
  DEFAULT '0', vip_description TEXT DEFAULT '0', battle_reward TEXT DEFAULT '0', battle_energy INTEGER DEFAULT 0,
  battle_refill_time INTEGER DEFAULT 0, daily_bonus INTEGER DEFAULT 0, jigsaw_claim_slot INTEGER DEFAULT 0,
  tevern_spin_slot INTEGER DEFAULT 0, inapp_pack_chest INTEGER DEFAULT 0, inapp_bucks INTEGER DEFAULT 0, reduced_time
  INTEGER DEFAULT 0, c1 TEXT DEFAULT '0', c2 TEXT DEFAULT '0', c3 TEXT DEFAULT '0', c4 TEXT DEFAULT '0', c5 TEXT
  DEFAULT '0', c6 TEXT DEFAULT '0', c7 TEXT DEFAULT '0', c8 TEXT DEFAULT '0', c9 TEXT DEFAULT '0');
CREATE TABLE product_joint (productid INTEGER, age TEXT, parts TEXT, animations TEXT, frames TEXT, distance TEXT,
  scale TEXT, c1 TEXT, c2 TEXT DEFAULT '0', c3 TEXT DEFAULT '0', c4 TEXT DEFAULT '0', c5 TEXT DEFAULT '0', PRIMARY KEY
  (productid, age));
