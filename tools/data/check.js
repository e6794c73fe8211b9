// What must hold between the rows of a balance, or the game stops, pays without end or leaves the player stuck.
// Each rule gives its faults as [row, reason]; a fault of the table as a whole has no row.
import {dragonKinds} from '../figures/dragons/traits.js';
import {listedFigures} from '../figures/listed.js';
import {levelOfGoal} from './goals.js';

const pairs = text => text === '0' ? [] : text.split(';').map(pair => pair.split(',').map(Number));
const unique = values => new Set(values).size === values.length;
const rising = values => values.every((value, i) => !i || value > values[i - 1]);
const range = (first, last) => Array.from({length: last - first + 1}, (_, i) => first + i);
const [COINS, FOOD, GEMS, MATERIAL] = [1, 2, 3, 4];
const START = 2830, STAND_IN = 2808; // the first dragon; the cheapest egg, first purchase and stand-in for what is missing
const LEADERS = [2802, 2828, 2887, 2807, 2406, 2844, 2376, 2824, 2375, 2803, 2821, 2808]; // raising goals look for them

// For each row: a reason, or nothing.
const each = (rows, reason) => rows.map(row => [row, reason(row)]).filter(([, text]) => text);
const whole = (holds, reason) => holds ? [] : [[null, reason]];

const dragons = {
  product_info(kinds, {fighter_info, products_land}) {
    const drawn = new Set(dragonKinds().map(kind => kind.id)), fighters = new Set(fighter_info.map(row => row.productid));
    const ids = new Set(kinds.map(kind => kind.productid)), byLevel = [...kinds].sort((a, b) => a.level - b.level);
    const common = kinds.filter(kind => kind.rarity === 5), sold = id => kinds.find(kind => kind.productid === id);
    const first = byLevel.findIndex(kind => kind.star === 5);
    return [
      ...each(kinds, kind => !fighters.has(kind.productid) && 'has no row in fighter_info'),
      ...each(kinds, kind => !drawn.has(kind.productid) && 'has no figure in assets/figures/dragons.tsv'),
      ...each(kinds, kind => kind.rarity !== 6 - kind.star && 'rarity and stars must make 6 together'),
      ...each(kinds, kind => !/^3,[1-9]\d*$/.test(kind.price) && `the price ${kind.price} is not one amount of gems`),
      ...each(kinds, kind => !/^[1-9]/.test(kind.breed_time) && 'needs a time to hatch'),
      ...each(kinds.filter(kind => kind.fusion_recipe !== '0'), kind => {
        const parts = kind.fusion_recipe.split(';');
        return (parts.length > 6 || parts.some(part => !ids.has(parseInt(part)))) && `the recipe ${kind.fusion_recipe} has an unknown kind or more than six`;
      }),
      ...each(kinds, kind => {
        const habitat = products_land.find(row => row.element === kind.element);
        return (!habitat || habitat.level_id > kind.level) && 'is on sale before the habitat of its element';
      }),
      ...range(1, 5).flatMap(rarity => whole(kinds.some(kind => kind.rarity === rarity), `no kind of rarity ${rarity}`)),
      ...whole(common.filter(kind => kind.level === 1).length >= 2, 'tournaments need several common kinds from level 1 on'),
      ...whole(kinds.length >= 25, 'the market needs 25 kinds'),
      ...whole(kinds.some(kind => kind.level <= 7 && +kind.price.split(',')[1] > 20), 'the daily offer needs a kind up to level 7 above 20 gems'),
      ...whole(first >= 12, 'the tower needs twelve kinds before the first with 5 stars'),
      ...[START, STAND_IN, ...LEADERS].flatMap(id => whole(sold(id)?.star === 1 && sold(id).level <= 10, `${id} must have one star and be on sale by level 10`)),
      ...whole(common.every(kind => +kind.price.slice(2) >= +sold(STAND_IN).price.slice(2)), `${STAND_IN} must be the cheapest egg`),
    ];
  },
  fighter_info(fighters, {skills}) {
    const ids = new Set(skills.map(row => row.skillid));
    return each(fighters, row => {
      const known = row.skills.split(',').filter(id => ids.has(Number(id)));
      return known.length !== 3 && `${row.skills} are not three known skills`;
    });
  },
  skills(rows) {
    const stems = new Set(listedFigures().map(row => row.stem));
    return [
      ...each(rows, row => !stems.has(`${row.skillid}b`) && 'has no figure of age b'),
      ...whole(range(8000, 8009).every(id => rows.some(row => row.skillid === id)), 'skills 8000 to 8009 must all exist'),
    ];
  },
  fighter_update: rows => whole(range(0, 5).every(tier => range(1, 5).every(rarity => rows.some(row => row.tier === tier && row.rarity === rarity))),
    'every tier from 0 to 5 needs every rarity'),
  fighter_evolve(rows) {
    const caps = rarity => rows.filter(row => row.rarity === rarity).map(row => row.level_cap);
    return [
      ...range(1, 5).flatMap(rarity => whole(rising(caps(rarity)) && caps(rarity).length === 6, `rarity ${rarity}: six tiers whose last levels rise`)),
      ...each(rows, row => row.tier === 1 && row.level_cap !== 25 && 'the program ends tier 1 at level 25'),
      ...each(rows, row => row.tier > 0 && !/^4,[1-9]\d*$/.test(row.price) && `the price ${row.price} is not one amount of material`),
      ...each(rows, row => row.tier === 2 && row.price !== '4,80' && 'the program asks 80 gems for tier 2'),
    ];
  },
  element_factor: rows => range(1, 12).flatMap(element => whole(
    [f => f > 1, f => f < 1].every(is => rows.filter(row => row.elementid1 === element && is(row.factor)).length === 1),
    `element ${element} must be strong against one and weak against one`)),
};

const island = {
  products_land: rows => [
    ...each(rows, row => row.coin_capacity <= 0 && 'must hold coins'),
    ...each(rows, row => row.buy_coins % 2 && 'its price is halved: list an even number'),
    ...each(rows, row => (row.buy_coins > 0) === (row.buy_bucks > 0) && 'needs a price in coins or in gems, not both'),
  ],
  decor: rows => [
    ...whole([986, 999, 966, 982, ...range(1001, 1006)].every(id => rows.some(row => row.decorid === id)), 'a building, tree or rock of a new island is missing'),
    ...each(rows, row => (row.width < 1 || row.height < 1) && 'needs a size'),
  ],
  farm_info(rows) {
    const crops = rows.filter(row => row.farm_group === 1);
    return [
      ...each(crops, row => !(/^1,\d+$/.test(row.price) && /^2,[1-9]\d*$/.test(row.yield)) && 'a crop costs coins and yields food'),
      ...whole(rising(crops.map(row => row.level)), 'crops must stand in the order of their levels'),
      ...whole(unique(crops.map(row => row.farm_id)) && crops.length <= 12, 'the farm shows twelve crops'),
    ];
  },
};

const battles = {
  battle_info(rows, {product_info, map_info}) {
    const kinds = new Set(product_info.map(row => row.productid)), mode = new Map(map_info.map(row => [row.map_id, row.mode]));
    const right = team => team !== '0' && team.length && pairs(team).every(([kind, level]) => kinds.has(kind) && level >= 1 && level <= 100);
    const first = rows.filter(row => mode.get(row.map_id) === 1), second = rows.filter(row => mode.get(row.map_id) === 2);
    const count = row => pairs(row.opponents).length;
    return [
      ...each(rows, row => !mode.has(row.map_id) && `there is no map ${row.map_id}`),
      ...whole(first.every((row, i) => row.battle_id === i + 1), 'the battles of the first campaign must be numbered from 1 without gaps'),
      ...each(first, row => (!right(row.opponents) || count(row) > 6) && 'needs one to six opponents that exist, with levels from 1 to 100'),
      ...each(first, row => row.battle_id >= 5 && (count(row) < 3) !== (row.battle_id % 5 === 0) && 'one or two opponents mean a boss, and only every fifth battle has one'),
      ...each(first, row => (!row.idle_rate || pairs(row.idle_rate).some(([id, amount]) => ![COINS, FOOD].includes(id) || amount < 1)) && 'treasure is whole coins and food'),
      ...each(first, row => pairs(row.reward).some(([id]) => id === GEMS) && 'gems are never paid here'),
      ...each(second, row => (row.waves.split('_').length !== 3 || row.waves.split('_').some(wave => !right(wave) || pairs(wave).length > 5)) && 'needs three waves of one to five opponents'),
      ...each(second.slice(-1), row => pairs(row.reward).some(([id]) => id === GEMS) && 'can be won for ever: no gems'),
      ...[1094, 1095, 1099].flatMap(id => whole(mode.get(id) === id && rows.filter(row => row.map_id === id).length === 1, `map ${id} needs itself as mode and one battle`)),
    ];
  },
  map_info: rows => [
    ...whole(range(1, 5).every(id => rows.some(row => row.map_id === id && row.mode === 1)), 'maps 1 to 5 belong to the first campaign'),
    ...each(rows, row => row.mode === 2 && row.map_id <= 5 && 'the second campaign needs other numbers'),
  ],
  levels: (rows, {battle_info, map_info}) => [
    ...whole(rising(rows.map(row => row.experience)) && rows[0].experience === 0, 'experience must rise from 0'),
    ...whole(rows.length === battle_info.filter(row => map_info.find(map => map.map_id === row.map_id)?.mode === 1).length + 2, 'one level for each battle, and two'),
  ],
};

const goals = {
  goal_info(rows, design) {
    const order = [1003, 1004, 1005, 511].map(type => rows.findIndex(row => row.goal_level === 1 && row.type === type)); // buy, hatch, place, then fight
    const free = rows.filter(row => row.goal_level === 1 && [101, 511, 1006, 1016].includes(row.type) && row.type !== 511);
    const gems = free.flatMap(row => pairs(row.reward)).filter(([id]) => id === GEMS).reduce((sum, [, amount]) => sum + amount, 0);
    const egg = +design.product_info.find(kind => kind.productid === STAND_IN).price.slice(2);
    return [
      ...whole(rising(order) && order[0] >= 0, 'level 1: buy, hatch, place, then fight'),
      ...whole(gems >= egg, `level 1: goals that cost no gems pay ${gems}, the cheapest egg costs ${egg}`),
      ...each(rows, row => row.steps < 1 && 'needs a step'),
      ...whole(unique(rows.map(row => row.goal_group)), 'each goal needs its own group'),
      ...whole(unique(rows.map(row => row.goal_id)), 'two goals have one number'),
      ...each(rows, row => row.type !== 511 && levelOfGoal(design, row.type, row.key) > row.goal_level && `wants what is not to be had at level ${row.goal_level}`),
      ...each(rows, row => {
        const places = row.title.split('%@').length - 1, two = [8, 44, 1016].includes(row.type);
        return places && places !== (two ? 2 : 1) && `its title needs ${two ? 'two places' : 'one place'} for names`;
      }),
    ];
  },
  daily_info: rows => [
    ...whole(String(rows.map(row => row.day_id)) === '1,2,3,4,5,6,7', 'days are numbered from 1 to 7'),
    ...each(rows, row => (row.day_number !== row.day_id || row.duration !== 86400) && 'must last 86400 seconds'),
    ...each(rows, row => (pairs(row.reward)[0][0] !== GEMS || pairs(row.reward)[0][1] > 20) && 'half of the first amount skips a task: let it be few gems'),
  ],
  daily_task_info: (rows, {daily_info}) => [
    ...each(rows, row => row.target < 1 && 'needs a number of times'),
    ...each(daily_info, day => !rows.some(row => row.day_id === day.day_id) && 'has no task'),
  ],
  vip_info: rows => whole(rising(rows.map(row => row.vip_reach_points)) && rows[0].vip_reach_points === 0, 'points must rise from 0'),
};

// Nothing uses evolution material up.
const rewards = design => ['battle_info', 'goal_info', 'daily_info', 'daily_task_info'].flatMap(table =>
  each(design[table], row => pairs(row.reward ?? '0').some(([id]) => id === MATERIAL) && 'gives evolution material, which nothing uses up')
    .map(fault => [table, ...fault]));

const listRules = {
  'store': (rows, {kinds}) => [
    ...whole(rows.some(row => row.unit === 'pack2'), 'pack2 takes the place of unknown units'),
    ...each(rows.filter(row => row.kind !== 'surprise'), row => !(row.gems > 0 && row.regular > 0) && 'needs gems, with and without its bonus'),
    ...each(rows, row => row.dragon && !kinds.has(row.dragon) && `there is no dragon ${row.dragon}`),
    ...whole(unique(rows.map(row => row.kind + row.price)), 'two units of a kind have one price'),
  ],
  'daily-bonus': rows => whole(rows.length === 30 && rows.every((row, i) => +row.day === i + 1), 'the calendar has thirty days'),
  'pass-levels': (rows, {kinds}) => [
    ...whole(rising(rows.map(row => +row.coins)), 'coins must rise'),
    ...each(rows, row => row.reward.startsWith('dragon') && !kinds.has(row.reward.slice(7)) && 'there is no such dragon'),
  ],
};

const texts = faults => faults.map(([table, row, reason]) => row ? `${table} ${Object.values(row)[1]} (${row.where}): ${reason}` : `${table}: ${reason}`);

// The same for the lists, which have no balances.
export function faultsOfLists(source) {
  const kinds = new Set(source.table('dragons').map(row => row.id));
  return texts(Object.entries(listRules).flatMap(([table, rule]) => rule(source.table(table), {kinds}).map(fault => [table, ...fault])));
}

// Texts such as "goal_info 12 (assets/data/goals.tsv:20): needs a step".
export function faultsOf(design) {
  const rules = {...dragons, ...island, ...battles, ...goals};
  return texts([...Object.entries(rules).flatMap(([table, rule]) => rule(design[table], design).map(fault => [table, ...fault])), ...rewards(design)]);
}
