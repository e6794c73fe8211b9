// The goals, the daily event, the colouring pictures and the VIP levels.
import {TableError} from '../lib/tables.js';
import {amounts, choice, number, within} from './cells.js';

// The tables to which a goal's key refers: table, column of the key, column of the level.
const THINGS = {
  dragon: ['product_info', 'productid', 'level'],
  farm: ['farm_info', 'farm_id', 'level'],
  battle: ['battle_info', 'battle_id', 'battle_id'],
  habitat: ['products_land', 'products_landid', 'level_id'],
  decor: ['decor', 'decorid', 'level_id'],
};
// The number of each goal type, and what its key refers to.
export const GOALS = {
  breed: [8, 'dragon', 'dragon'],
  'buy farm': [31, 'farm'],
  'harvest food': [33, 'farm'],
  clear: [36, 'decor'],
  'harvest crop': [44, 'farm', 'farm'],
  'collect treasure': [101],
  'start battle': [504, 'battle'],
  'win battle': [511, 'battle'],
  'win tournament': [512],
  'buy habitat': [1001, 'habitat'],
  buy: [1003, 'dragon'],
  hatch: [1004, 'dragon'],
  place: [1005, 'dragon'],
  raise: [1006, 'dragon'],
  'raise several': [1016],
  'buy pack': [1017],
};
const TASKS = {video: 1, 'win battle': 2, jigsaw: 3, raise: 4, evolve: 5, chest: 6, tournament: 7};

// The player level at which a goal can be reached; NaN for unknown keys. design: the rows created so far.
export function levelOfGoal(design, type, key) {
  const ids = key.split(',').map(Number),
    [, ...things] = Object.values(GOALS).find(([number]) => number === type);
  const levels = things.map((thing, i) => {
    const [table, column, level] = THINGS[thing];
    return design[table].find(row => row[column] === ids[i])?.[level];
  });
  return Math.max(1, ...levels);
}

// A table row with several keys defines several goals.
export function goalRows(source, design) {
  return source.table('goals').flatMap(row =>
    row.key.split(' ').map((key, i, keys) => {
      const [type] = choice(row, 'goal', GOALS),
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
        reward: amounts(row, 'reward', possible),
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
