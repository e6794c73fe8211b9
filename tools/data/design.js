// Converts the tables of assets/data/ to database rows, by database table. Each row stores its source line in `where`.
import {challengeRows} from '../challenges/rows.js';
import {Battles} from './battles.js';
import {number} from './cells.js';
import {Dragons} from './dragons.js';
import {dayRows, goalRows, vipRows} from './goals.js';
import {islandRows} from './island.js';
import {Source} from './source.js';

// The rows of the design database in one of the balances.
export function designRows(balance) {
  const source = new Source(balance),
    dragons = new Dragons(source);
  const design = {...dragons.rows(), ...new Battles(source, dragons).rows(), ...islandRows(source), ...dayRows(source)};
  return {...design, goal_info: goalRows(source, design)};
}

const spareOfferColumns = `inapp_event_type tilex tiley inapp_event_help inapp_event_status time_start time_end week_days
  session_number total_game_time inapp_count buck_status food_status coin_status inapp_last_purchase inapp_total_spent
  inapp_highest_purchase valided_user inapp_original_price inapp_current_price inapp_original_rewards inapp_current_rewards
  inapp_productid event_duration c1 c2 c3 c4 c5 c6 c7 c8 c9`.split(/\s+/);

const offerRow = (row, order) => ({
  where: row.where,
  inapp_event_id: number(row, 'id'),
  inapp_event_name: row.name,
  inapp_event_description: row.headline,
  inapp_identifier_name: row.unit,
  user_level: row.level,
  total_day_count: row.days,
  event_order: order,
  ...Object.fromEntries(spareOfferColumns.map(column => [column, 0])),
});

// The template for new saves. Profile, island and first dragon are created by the game.
export function saveRows() {
  const source = new Source();
  return {
    resources: source.table('start').map(row => ({
      where: row.where,
      resid: number(row, 'id'),
      res_name: row.icon,
      display_name: row.name,
      amount: number(row, 'amount'),
      capacity: 1000000000,
      bucks_value: number(row, 'worth'),
    })),
    challenge: challengeRows(),
    vip_info: vipRows(source),
    inapp_event: source.table('timed-offers').map(offerRow),
  };
}
