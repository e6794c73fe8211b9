// All rows of the databases by table, made from the tables of assets/data/. Each knows in `where` the line that it comes from.
import {Battles} from './battles.js';
import {number} from './cells.js';
import {Dragons} from './dragons.js';
import {dayRows, goalRows, vipRows} from './goals.js';
import {islandRows} from './island.js';
import {Source} from './source.js';

// The game's design in one of its balances.
export function designRows(balance) {
  const source = new Source(balance),
    dragons = new Dragons(source);
  const design = {...dragons.rows(), ...new Battles(source, dragons).rows(), ...islandRows(source), ...dayRows(source)};
  return {...design, goal_info: goalRows(source, design)};
}

// The template of a new player's save. The game itself makes the profile, the island and the first dragon.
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
    vip_info: vipRows(source),
  };
}
