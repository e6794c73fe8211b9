// Consistency rules for the tables of a balance. Violations would stop the game, pay rewards without limit or leave the
// player stuck. A rule gets the rows of its table and the whole design. need() checks a condition once, each() for every
// given row.
import {dragonKinds} from '../figures/dragons/kinds.js';
import {listedFigures} from '../figures/listed.js';
import {levelOfGoal} from './goals.js';

const [COINS, FOOD, GEMS, MATERIAL] = [1, 2, 3, 4];
const START = 2830; // the first dragon
const STAND_IN = 2808; // the first purchase, also used to replace missing kinds
const KINDS_TO_RAISE = [2802, 2828, 2887, 2807, 2406, 2844, 2376, 2824, 2375, 2803, 2821, 2808]; // as in GoalTargets.cpp
const NEW_ISLAND = [986, 999, 966, 982, 1001, 1002, 1003, 1004, 1005, 1006]; // the objects on a new island
const TIERS = [0, 1, 2, 3, 4, 5];
const RARITIES = [1, 2, 3, 4, 5];

const pairs = text => (text === '0' ? [] : text.split(';').map(pair => pair.split(',').map(Number)));
const gives = (row, resource) => pairs(row.reward ?? '0').some(([id]) => id === resource);
const unique = values => new Set(values).size === values.length;
const rising = values => values.every((value, i) => !i || value > values[i - 1]);
const valuesOf = (rows, column) => rows.map(row => row[column]);

const dragons = {
  product_info(kinds, {fighter_info, products_land}, need, each) {
    const drawn = new Set(valuesOf(dragonKinds(), 'id'));
    const fighters = new Set(valuesOf(fighter_info, 'productid'));
    const ids = new Set(valuesOf(kinds, 'productid'));
    const known = id => kinds.find(kind => kind.productid === id);
    const gems = kind => Number(kind.price.split(',')[1]);
    const habitat = kind => products_land.find(row => row.element === kind.element);
    const parts = kind => (kind.fusion_recipe === '0' ? [] : kind.fusion_recipe.split(';').map(part => parseInt(part)));

    each(kinds, kind => fighters.has(kind.productid), 'has no row in fighter_info');
    each(kinds, kind => drawn.has(kind.productid), 'has no figure in assets/figures/dragons.tsv');
    each(kinds, kind => kind.rarity + kind.star === 6, 'rarity and stars must make 6 together');
    each(kinds, kind => /^3,[1-9]\d*$/.test(kind.price), 'its price must be one amount of gems');
    each(kinds, kind => /^[1-9]/.test(kind.breed_time), 'needs a time to hatch');
    each(kinds, kind => parts(kind).length <= 6, 'its recipe asks for more than six kinds');
    each(kinds, kind => parts(kind).every(id => ids.has(id)), 'its recipe asks for an unknown kind');
    each(kinds, kind => habitat(kind)?.level_id <= kind.level, 'is on sale before the habitat of its element');

    for (const rarity of RARITIES) need(valuesOf(kinds, 'rarity').includes(rarity), `there is no kind of rarity ${rarity}`);
    need(kinds.length >= 25, 'the market needs 25 kinds');
    need(kinds.filter(kind => kind.rarity === 5 && kind.level === 1).length > 1, 'tournaments need several common kinds from level 1 on');
    need(kinds.some(kind => kind.level <= 7 && gems(kind) > 20), 'the daily offer needs a kind up to level 7 above 20 gems');
    const byLevel = [...kinds].sort((a, b) => a.level - b.level);
    need(byLevel.findIndex(kind => kind.star === 5) >= 12, 'the tower needs twelve kinds before the first with 5 stars');
    const early = kind => kind?.star === 1 && kind.level <= 10;
    for (const id of [START, ...KINDS_TO_RAISE]) need(early(known(id)), `${id} must have one star and be on sale by level 10`);
    each(kinds, kind => gems(kind) >= gems(known(STAND_IN)), `no egg may be cheaper than that of ${STAND_IN}`);
  },
  fighter_info(fighters, {skills}, need, each) {
    const ids = new Set(valuesOf(skills, 'skillid').map(String));
    each(fighters, row => row.skills.split(',').filter(id => ids.has(id)).length === 3, 'needs three known skills');
  },
  skills(rows, design, need, each) {
    const figures = new Set(valuesOf(listedFigures(), 'stem'));
    each(rows, row => figures.has(`${row.skillid}b`), 'has no figure of age b');
    for (let id = 8000; id < 8010; id++) need(valuesOf(rows, 'skillid').includes(id), `there is no skill ${id}`);
  },
  fighter_update(rows, design, need) {
    const there = new Set(rows.map(row => `${row.tier} ${row.rarity}`));
    for (const tier of TIERS) for (const rarity of RARITIES) need(there.has(`${tier} ${rarity}`), `tier ${tier} lacks rarity ${rarity}`);
  },
  fighter_evolve(rows, design, need, each) {
    for (const rarity of RARITIES) {
      const last = valuesOf(rows.filter(row => row.rarity === rarity), 'level_cap');
      need(last.length === TIERS.length && rising(last), `rarity ${rarity} needs six tiers whose last levels rise`);
    }
    each(rows, row => row.tier !== 1 || row.level_cap === 25, 'the program ends tier 1 at level 25');
    each(rows, row => row.tier !== 2 || row.price === '4,80', 'the program asks 80 gems for tier 2');
    each(rows, row => row.tier === 0 || /^4,[1-9]\d*$/.test(row.price), 'its price must be one amount of material');
  },
  element_factor(rows, design, need) {
    const factors = element => valuesOf(rows.filter(row => row.elementid1 === element), 'factor').sort();
    for (const element of new Set(valuesOf(rows, 'elementid1'))) {
      const [weak, strong, more] = factors(element);
      need(weak < 1 && strong > 1 && !more, `element ${element} must be strong against one and weak against one`);
      need(
        design.product_info.some(kind => kind.element === element),
        `element ${element} has no dragon`,
      );
    }
  },
};

const island = {
  products_land(rows, design, need, each) {
    each(rows, row => row.coin_capacity > 0, 'must hold coins');
    each(rows, row => row.buy_coins % 2 === 0, 'its price is halved: list an even number');
    each(rows, row => (row.buy_coins > 0) !== (row.buy_bucks > 0), 'needs a price in coins or in gems, not both');
  },
  decor(rows, design, need, each) {
    for (const id of NEW_ISLAND) need(valuesOf(rows, 'decorid').includes(id), `a new island needs ${id}`);
    each(rows, row => row.width > 0 && row.height > 0, 'needs a size');
  },
  farm_info(rows, design, need, each) {
    const crops = rows.filter(row => row.farm_group === 1);
    each(crops, row => /^1,\d+$/.test(row.price) && /^2,[1-9]\d*$/.test(row.yield), 'a crop costs coins and yields food');
    need(rising(valuesOf(crops, 'level')), 'crops must stand in the order of their levels');
    need(crops.length <= 12 && unique(valuesOf(crops, 'farm_id')), 'the farm shows twelve crops');
  },
};

const battles = {
  battle_info(rows, {product_info, map_info}, need, each) {
    const kinds = new Set(valuesOf(product_info, 'productid'));
    const mode = new Map(map_info.map(row => [row.map_id, row.mode]));
    const isTeam = (team, most) => {
      const fighters = pairs(team);
      return fighters.length && fighters.length <= most && fighters.every(([kind, level]) => kinds.has(kind) && level >= 1 && level <= 100);
    };
    const treasure = row => pairs(row.idle_rate);
    const [first, second] = [1, 2].map(campaign => rows.filter(row => mode.get(row.map_id) === campaign));
    const isBoss = row => pairs(row.opponents).length < 3;

    each(rows, row => mode.has(row.map_id), 'its map is missing');
    need(first.every((row, i) => row.battle_id === i + 1), 'the first campaign must be numbered from 1 without gaps');
    each(first, row => isTeam(row.opponents, 6), 'needs one to six opponents that exist, with levels from 1 to 100');
    each(first, row => row.manual_opponents === '0' || isTeam(row.manual_opponents, 6), 'needs such opponents by hand too, or 0');
    each(
      first.slice(4),
      row => isBoss(row) === (row.battle_id % 5 === 0),
      'one or two opponents mean a boss, whom each fifth battle has',
    );
    each(first, row => treasure(row).every(([id, amount]) => [COINS, FOOD].includes(id) && amount >= 1), 'treasure is whole coins and food');
    each(first, row => !gives(row, GEMS), 'gems are never paid here');
    each(second, row => row.waves.split('_').length === 3, 'needs three waves');
    each(
      second,
      row => row.waves.split('_').every(wave => isTeam(wave, 5)),
      'needs one to five opponents that exist in each wave',
    );
    each(second.slice(-1), row => !gives(row, GEMS), 'can be won for ever: no gems');
    for (const id of [1094, 1095, 1099])
      need(mode.get(id) === id && rows.filter(row => row.map_id === id).length === 1, `map ${id} needs itself as mode and one battle`);
  },
  map_info(rows, design, need, each) {
    for (let id = 1; id <= 5; id++) need(rows.some(row => row.map_id === id && row.mode === 1), `map ${id} belongs to the first campaign`);
    each(rows, row => row.mode !== 2 || row.map_id > 5, 'the second campaign needs other numbers');
  },
  levels(rows, {battle_info, map_info}, need) {
    const maps = new Set(valuesOf(map_info.filter(map => map.mode === 1), 'map_id'));
    need(rows[0].experience === 0 && rising(valuesOf(rows, 'experience')), 'experience must rise from 0');
    need(rows.length === battle_info.filter(row => maps.has(row.map_id)).length + 2, 'one level for each battle, and two');
  },
};

const goals = {
  goal_info(rows, design, need, each) {
    const [breed, crop, treasure, battle, buy, hatch, place, raise, several] = [8, 44, 101, 511, 1003, 1004, 1005, 1006, 1016];
    const first = rows.filter(row => row.goal_level === 1);
    const order = [buy, hatch, place, battle].map(type => first.findIndex(row => row.type === type));
    need(order[0] >= 0 && rising(order), 'level 1: buy, hatch, place, then fight');

    const free = first.filter(row => [treasure, raise, several].includes(row.type)).flatMap(row => pairs(row.reward));
    const gems = free.reduce((sum, [id, amount]) => sum + (id === GEMS ? amount : 0), 0);
    const egg = Number(design.product_info.find(kind => kind.productid === STAND_IN).price.slice(2));
    need(gems >= egg, `level 1: goals that cost no gems pay ${gems}, the cheapest egg costs ${egg}`);

    each(rows, row => row.steps >= 1, 'needs a step');
    need(unique(valuesOf(rows, 'goal_id')), 'two goals have one number');
    need(unique(valuesOf(rows, 'goal_group')), 'each goal needs its own group');
    const wanted = row => levelOfGoal(design, row.type, row.key);
    each(rows, row => row.type === battle || wanted(row) <= row.goal_level, 'wants what is not to be had at its level');
    const places = row => row.title.split('%@').length - 1;
    each(rows, row => [0, [breed, crop, several].includes(row.type) ? 2 : 1].includes(places(row)), 'its title has a wrong number of %@');
  },
  daily_info(rows, design, need, each) {
    need(valuesOf(rows, 'day_id').join() === '1,2,3,4,5,6,7', 'days are numbered from 1 to 7');
    each(rows, row => row.day_number === row.day_id && row.duration === 86400, 'must last 86400 seconds');
    each(rows, row => /^3,1?\d(;|$)/.test(row.reward), 'half of the first amount skips a task: let it be few gems');
  },
  daily_task_info(rows, {daily_info}, need, each) {
    each(rows, row => row.target >= 1, 'needs a number of times');
    for (const day of valuesOf(daily_info, 'day_id')) need(valuesOf(rows, 'day_id').includes(day), `day ${day} has no task`);
  },
  vip_info(rows, design, need) {
    need(rows[0].vip_reach_points === 0 && rising(valuesOf(rows, 'vip_reach_points')), 'points must rise from 0');
  },
};

// These lists are the same in all balances. Their rules get the source instead of the design.
const lists = {
  'texts'(rows, source, need) {
    const kinds = new Set(valuesOf(source.table('dragons'), 'name')),
      names = rows.filter(row => kinds.has(row.english));
    for (const language of Object.keys(rows[0]).filter(column => column !== 'where')) {
      const alike = valuesOf(names, language).find((name, i, all) => name && all.indexOf(name) < i);
      need(!alike, `two dragons are called ${alike} in ${language}`);
    }
  },
  'store'(rows, source, need, each) {
    const kinds = new Set(valuesOf(source.table('dragons'), 'id'));
    need(valuesOf(rows, 'unit').includes('pack2'), 'pack2 takes the place of unknown units');
    each(rows, row => row.kind === 'surprise' || (row.gems > 0 && row.regular > 0), 'needs gems, with and without its bonus');
    each(rows, row => !row.dragon || kinds.has(row.dragon), 'its dragon is unknown');
    need(unique(rows.map(row => row.kind + row.price)), 'two units of a kind have one price');
  },
  'daily-bonus'(rows, source, need) {
    need(rows.length === 30 && rows.every((row, i) => Number(row.day) === i + 1), 'the calendar has thirty days');
  },
  'pass-levels'(rows, source, need, each) {
    const kinds = new Set(source.table('dragons').map(row => `dragon ${row.id}`));
    need(rising(valuesOf(rows, 'coins').map(Number)), 'coins must rise');
    each(rows, row => !row.reward.startsWith('dragon') || kinds.has(row.reward), 'its dragon is unknown');
  },
};

// Texts such as "goal_info 12 (assets/data/goals.tsv:20): needs a step".
function faults(rules, rowsOf, context) {
  const found = [];
  for (const [table, rule] of Object.entries(rules)) {
    const need = (holds, reason) => holds || found.push(`${table}: ${reason}`);
    const each = (rows, holds, reason) => {
      for (const row of rows) if (!holds(row)) found.push(`${table} ${Object.values(row)[1]} (${row.where}): ${reason}`);
    };
    rule(rowsOf(table), context, need, each);
  }
  return found;
}

const paid = (rows, design, need, each) => each(rows, row => !gives(row, MATERIAL), 'gives evolution material, which nothing uses up');
const rewards = {battle_info: paid, goal_info: paid, daily_info: paid, daily_task_info: paid};

export const faultsOf = design =>
  [{...dragons, ...island, ...battles, ...goals}, rewards].flatMap(rules => faults(rules, table => design[table], design));
export const faultsOfLists = source => faults(lists, table => source.table(table), source);
