// The lists that the game reads besides its databases: store, calendar, battle pass, promoted games, countries, translations.
import {TableError} from '../lib/tables.js';
import {propertyList} from '../lib/property-list.js';
import {amounts, choice, number} from './cells.js';
import {dictionaries} from './translations.js';

const PASS_GOALS = {
  battle: 1001,
  'second campaign': 1002,
  tournament: 1003,
  tower: 1004,
  'habitat coins': 2001,
  'harvest food': 2002,
  raise: 2003,
  'raise element': 2004,
  jigsaw: 3001,
  chest: 3002,
  minigame: 3003,
};
const DRAGON = 6; // type of a dragon as a reward of the battle pass
const NO_REWARD = {type: -1, value: '0'};
const BONUS = {3: 1, 2: 2}; // the calendar's own numbers for gems (3) and food (2)

// Returns eight fields; the last two are unused. The contents appear twice: with the bonus gems, and without them.
function storeUnit(row) {
  const contents = gems => (row.kind === 'bucks' ? gems : [gems, row.coins, row.food, row.dragon].map(Number).join('-'));
  if (/,/.test(row.name)) throw new TableError(row, 'a name has no comma');
  return [row.name, row.price, contents(row.gems), row.kind, row.price, contents(row.regular), 0, 0].join();
}

const reward = (row, column) => {
  const [, dragon] = /^dragon (\d+)$/.exec(row[column]) ?? [];
  if (dragon) return {type: DRAGON, value: dragon};
  if (!row[column]) return NO_REWARD;
  const [type, value] = amounts(row, column).split(',');
  return {type: Number(type), value};
};

function battlePass(source) {
  const levels = source.table('pass-levels'),
    goals = source.table('pass-goals'),
    elements = {'': 0, ...source.elementNumbers()};
  const last = reward(levels.at(-1), 'reward');
  if (last.type !== DRAGON) throw new TableError(levels.at(-1), 'the last reward is the dragon of the season');
  const every = period =>
    goals
      .filter(row => row.every === period)
      .map(row => ({
        goalid: number(row, 'id'),
        goal_title: row.title,
        goal_type: choice(row, 'goal', PASS_GOALS),
        goal_step: number(row, 'times'),
        goal_product: choice(row, 'element', elements),
        reward_Value: number(row, 'coins'),
      }));
  return {
    RewardProdutId: Number(last.value),
    RoyalPassData: levels.map(row => {
      const [paid, free] = [reward(row, 'reward'), reward(row, 'free')];
      return {
        level: number(row, 'level'),
        level_name: `Level ${row.level}`,
        pass_value: number(row, 'coins'),
        reward_type: paid.type,
        reward_Value: paid.value,
        free_pass_reward_type: free.type,
        free_pass_reward_value: free.value,
      };
    }),
    RoyalPassGoalData: {RoyalPassDailyGoal: every('day'), RoyalPassWeeklyGoal: every('week')},
  };
}

const calendar = rows => ({
  BonusData: rows.map(row => {
    const [, stars] = /^dragon with ([2-5]) stars$/.exec(row.reward) ?? [],
      [type, quantity] = stars ? [] : amounts(row, 'reward').split(',').map(Number);
    if (!stars && !BONUS[type]) throw new TableError(row, 'gives gems, food or a dragon');
    return {day: number(row, 'day'), type: stars ? Number(stars) + 2 : BONUS[type], quantity: quantity ?? 1};
  }),
});

const game = row => [row.name, row.package, `adicon-default-${row.icon}.png`, row.store, `adloding-${row.icon}`, 1, row.weight || 0].join();
const byPackage = rows => Object.fromEntries(rows.map(row => [row.package, game(row)]));

// Returns the path and text of each file.
export function lists(source) {
  const games = source.table('promoted-games');
  const files = {
    'Replace/Plist/localization.plist': dictionaries(source.table('texts'), source.table('dragons').map(row => row.name)),
    'Replace/Plist/GTM-Q7HMWT.plist': {inapppurchasenew: Object.fromEntries(source.table('store').map(row => [row.unit, storeUnit(row)]))},
    'Replace/Plist/online-config.plist': {plomad: byPackage(games), plomadReward: byPackage(games.filter(row => row.weight))},
    'Replace/Store/PlayerSelection/country-names.plist': Object.fromEntries(source.table('countries').map(row => [row.code, row.name])),
    'Replace/Store/DailyBonus/daily-bonus-data.json': calendar(source.table('daily-bonus')),
    'Replace/Challenge/RoyalPass/royal-pass-data.json': battlePass(source),
  };
  return Object.entries(files).map(([name, data]) => [
    name,
    name.endsWith('.json') ? `${JSON.stringify(data, null, 1)}\n` : propertyList(data),
  ]);
}
