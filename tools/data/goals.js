// The goals, the daily event, the colouring pictures and the VIP levels.
import {TableError} from '../lib/tables.js';
import {amounts, choice, number, within} from './cells.js';

const GOALS = {
  breed: 8,
  'buy farm': 31,
  'harvest food': 33,
  clear: 36,
  'harvest crop': 44,
  'collect treasure': 101,
  'start battle': 504,
  'win battle': 511,
  'win tournament': 512,
  'buy habitat': 1001,
  buy: 1003,
  hatch: 1004,
  place: 1005,
  raise: 1006,
  'raise several': 1016,
  'buy pack': 1017,
};
const TASKS = {video: 1, 'win battle': 2, jigsaw: 3, raise: 4, evolve: 5, chest: 6, tournament: 7};

// The player level from which a goal can be reached; design: the rows made so far.
export function levelOfGoal(design, type, key) {
  const [first, second] = key.split(',').map(Number);
  const level = (table, column, id, value = 'level') => design[table].find(row => row[column] === id)?.[value];
  switch (type) {
    case GOALS.breed:
      return Math.max(level('product_info', 'productid', first), level('product_info', 'productid', second));
    case GOALS['buy farm']:
    case GOALS['harvest food']:
      return level('farm_info', 'farm_id', first);
    case GOALS.clear:
      return level('decor', 'decorid', first, 'level_id');
    case GOALS['harvest crop']:
      return level('farm_info', 'farm_id', second);
    case GOALS['start battle']:
    case GOALS['win battle']:
      return level('battle_info', 'battle_id', first, 'battle_id');
    case GOALS['buy habitat']:
      return level('products_land', 'products_landid', first, 'level_id');
    case GOALS.buy:
    case GOALS.hatch:
    case GOALS.place:
    case GOALS.raise:
      return level('product_info', 'productid', first);
    default:
      return 1;
  }
}

// A row of the table with several keys stands for several goals.
export function goalRows(source, design) {
  return source.table('goals').flatMap(row =>
    row.key.split(' ').map((key, i, keys) => {
      const type = choice(row, 'goal', GOALS),
        possible = levelOfGoal(design, type, key);
      if (!possible) throw new TableError(row, `there is no ${key}`);
      const level = row.level ? within(row, 'level', i / (keys.length - 1 || 1)) : possible,
        id = number(row, 'id') + i;
      return {
        where: row.where,
        goal_id: id,
        title: row.title,
        speech: row.speech,
        type,
        steps: number(row, 'steps'),
        key,
        goal_level: level,
        goal_order: id,
        goal_group: id,
        guidance: choice(row, 'guided', {yes: 1, '': 0}),
        reward: amounts(row, 'reward', level),
      };
    }),
  );
}

export const vipRows = source =>
  source.table('vip').map((row, i) => ({
    where: row.where,
    vip_id: i,
    vip_name: `VIP ${i + 1}`,
    vip_reach_points: number(row, 'points'),
    battle_reward: row.loot === '0' ? '0' : `1,${row.loot};2,${row.loot}`,
    battle_energy: number(row, 'stamina'),
  }));

export function dayRows(source) {
  return {
    daily_info: source.table('daily-days').map(row => ({
      where: row.where,
      day_id: number(row, 'day'),
      day_number: number(row, 'day'),
      duration: 86400,
      reward: amounts(row, 'reward'),
    })),
    daily_task_info: source.table('daily-tasks').map((row, i) => ({
      where: row.where,
      task_id: i + 1,
      description: row.text,
      day_id: number(row, 'day'),
      type: choice(row, 'task', TASKS),
      target: number(row, 'times'),
      reward: amounts(row, 'reward'),
    })),
    paintnumbers_info: source.table('colouring').map((row, i) => ({
      where: row.where,
      display_order: i + 1,
      paintnumbers_id: number(row, 'id'),
      price: number(row, 'gems'),
    })),
    vip_info: vipRows(source),
  };
}
