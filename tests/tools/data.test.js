// Consistency of the game's data, and whether the first battles can be won.
import assert from 'node:assert/strict';
import {execFileSync} from 'node:child_process';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import {test} from 'node:test';
import {packRows, table} from '../../tools/challenges/rows.js';
import {amounts, within} from '../../tools/data/cells.js';
import {faultsOf, faultsOfLists} from '../../tools/data/check.js';
import {insertStatements, writeDatabase} from '../../tools/data/database.js';
import {designRows, saveRows} from '../../tools/data/design.js';
import {Fights} from '../../tools/data/fights.js';
import {shapesOf} from '../../tools/data/shapes.js';
import {Source, balances} from '../../tools/data/source.js';
import {usualTeam} from '../../tools/data/usual-teams.js';
import {untranslated} from '../../tools/data/untranslated.js';
import {lightNumbers} from '../../tools/figures/scenes/families.js';
import {Renderer} from '../../tools/lib/renderer.js';
import {opaquePixels} from '../../tools/lib/opaque-pixels.js';
import {inProject, listedPictures, readList} from '../../tools/lib/tables.js';
import {elements} from '../../tools/pictures/kit/materials.js';

const folder = fs.mkdtempSync(path.join(os.tmpdir(), 'data-'));
test.after(() => fs.rmSync(folder, {recursive: true}));
const pay = (purse, list) => {
  for (const [id, amount] of list.split(';').map(pair => pair.split(',').map(Number))) purse[id] = (purse[id] ?? 0) + amount;
};

// The total cost of a dragon at a level, in coins and food, calculated with the code's own constants.
const code = file => fs.readFileSync(inProject('game', file), 'utf8');
const divisor = Number(/getBuyCostMultiplier,.*?(\d+)\)/.exec(code('app/RemoteValues.inc'))[1]);
const levelPrices = [...code('data/DBMyProduct.cpp').matchAll(/\{(\d+), (\d+)\}/g)].map(([, food, coins]) => [coins, food]);
const costOf = level => [0, 1].map(value => levelPrices.slice(1, level).reduce((sum, price) => sum + Math.floor(price[value] / divisor), 0));

for (const balance of balances) {
  test(`balance ${balance} holds together`, () => assert.deepEqual(faultsOf(designRows(balance)), []));

  test(`balance ${balance}: no goal pays more for a habitat than the market asks`, () => {
    const design = designRows(balance), price = {};
    for (const habitat of design.products_land) price[habitat.products_landid] = habitat.buy_coins / divisor;
    for (const goal of design.goal_info.filter(row => row.type === 1001)) {
      const paid = {};
      pay(paid, goal.reward);
      assert.ok(paid[1] < price[goal.key], `goal ${goal.goal_id} pays ${paid[1]} of ${price[goal.key]} coins`);
    }
  });

  // The player buys the six cheapest eggs, feeds all equally, and evolves as many dragons as he can afford.
  test(`balance ${balance}: the battles of the first hour can be won with the dragons one has by then`, () => {
    const design = designRows(balance), fights = new Fights(design), purse = {};
    const team = [2830, 2808, 2801, 2802, 2803, 2807], sizes = [1, 2, 3, 3, 3, 4, 4, 4, 4, 5, 5, 5, 5, 5]; // by battle, then all
    const evolution = design.fighter_evolve.find(row => row.tier === 1 && row.rarity === 5).price.slice(2);
    for (const {resid, amount} of saveRows().resources) purse[resid] = amount;
    for (const kind of team.slice(1)) purse[3] -= design.product_info.find(row => row.productid === kind).price.slice(2);
    for (const battle of design.battle_info.slice(0, 19)) {
      const size = sizes[battle.battle_id - 1] ?? 6, evolved = Math.max(0, Math.floor(purse[3] / evolution));
      const levels = highest => team.slice(0, size).map((_, i) => (i < evolved ? highest : Math.min(highest, 10)));
      const affordable = highest => [0, 1].every(value => levels(highest).reduce((sum, level) => sum + costOf(level)[value], 0) <= purse[value + 1]);
      let highest = 1;
      while (highest < 25 && affordable(highest + 1)) highest++;
      const won = fights.chanceOf(levels(highest).map((level, i) => [team[i], level]), battle);
      assert.ok(won >= .5, `battle ${battle.battle_id}: levels ${levels(highest)} win ${Math.round(won * 100)} %`);
      pay(purse, battle.reward);
      for (let second = 0; second < 60; second++) pay(purse, battle.idle_rate); // a minute until the next one
      for (const goal of design.goal_info) if (goal.type === 511 && goal.key === String(battle.battle_id)) pay(purse, goal.reward);
    }
  });

  test(`balance ${balance}: all later battles ask for about the team that players have by then`, () => {
    const design = designRows(balance), fights = new Fights(design);
    for (const battle of design.battle_info.slice(19, 100)) {
      const more = fights.levelsMissing(usualTeam(design, battle.battle_id), battle), isBoss = battle.battle_id % 5 === 0;
      assert.ok(more >= (isBoss ? -5 : -12) && more <= (isBoss ? 8 : 4), `battle ${battle.battle_id} asks for ${more} levels more`);
    }
  });

  test(`balance ${balance}: the fights of the challenges ask for the teams of their days`, () => {
    const design = designRows(balance), fights = new Fights(design), challengeBattle = 1095;
    const stages = table('challenges').filter(row => row.kind !== 'tokens').flatMap(row => packRows(row).challenge_component);
    const missing = (name, battle) => {
      const stage = stages.find(each => each.component_name === name), [level, count] = stage.c3.split(',').map(Number);
      const kind = stage.componentid.split(',').at(-1), opponents = Array.from({length: count}, (_, i) => `${kind},${level + i}`).join(';');
      return fights.levelsMissing(usualTeam(design, battle), {battle_id: challengeBattle, opponents});
    };
    // A battle at which the usual team can win this challenge, and one at which it can't yet.
    for (const [name, won, lost] of [['Eye of the Storm', 70, 40], ['Stone Titan', 40, 20], ['Lava Titan', 100, 70], ['Sea Titan', 0, 100]]) {
      if (won) assert.ok(missing(name, won) <= 0, `${name} is too strong at battle ${won}`);
      assert.ok(missing(name, lost) > 0, `${name} is too weak at battle ${lost}`);
    }
  });
}

test('store, calendar and battle pass hold together', () => assert.deepEqual(faultsOfLists(new Source()), []));

test('code, tables and colours know the same elements', () => {
  const names = new Source().table('elements').map(row => row.element),
    {length} = names;
  assert.equal(Number(/int count = (\d+)/.exec(code('data/Elements.h'))[1]), length, 'Elements::count');
  const inCode = [...code('data/Elements.cpp').matchAll(/\{"(\w+)", [\d.]+, \d+, \d+, "/g)].map(([, name]) => name);
  assert.deepEqual(inCode, names, 'game/data/Elements.cpp has other names, or another order');
  const coloured = elements.slice(1).map(({name}) => name);
  assert.deepEqual(coloured, names.map(name => name.toLowerCase()), 'tools/pictures/kit/materials.js has other names, or another order');
  for (const [name, number] of Object.entries(lightNumbers))
    assert.equal(Number(new RegExp(`${name} = (\\d+)`).exec(code('data/Elements.h'))[1]), number, `${name} in tools/figures/scenes/families.js`);
  // The lists describe these one by one, so they don't follow the table.
  const listed = new Set([...listedPictures().map(picture => picture.path), ...readList('figures').flatMap(row => row.files.split(' '))]);
  const ofLast = [
    `Replace/ProductLand/l${length}.png`,
    `Replace/Store/background-${length}.png`,
    `Replace/InAppPurchase/Background/in-app-bg-element-id-${length}.jpg`,
    ...Object.values(lightNumbers).map(base => `${base + length}b.skel`),
  ];
  assert.deepEqual(ofLast.filter(name => !listed.has(name)), [], 'missing in assets/lists/');
});

test('no text lacks a translation, painted or not', () => assert.deepEqual(untranslated(), []));

test('the check names table, row and reason', () => {
  for (const [table, change, expected] of [
    [
      'products_land',
      row => {
        row.coin_capacity = 0;
      },
      /^products_land 1 \(assets\/data\/elements\.tsv:\d+\): must hold coins$/,
    ],
    [
      'product_info',
      row => {
        row.fusion_recipe = '1-1-1-1';
      },
      /^product_info \d+ .*unknown kind/,
    ],
    [
      'battle_info',
      row => {
        row.opponents = '2801,0';
      },
      /^battle_info 1 .*levels from 1 to 100/,
    ],
    [
      'goal_info',
      row => {
        row.goal_order = 0;
        row.reward = '4,5';
      },
      /^goal_info 1 .*evolution material/,
    ],
  ]) {
    const design = designRows('A');
    change(design[table][0]);
    assert.match(faultsOf(design).join('\n'), new RegExp(expected.source, 'm'));
  }
});

test('cells are read as designers write them, and wrong ones named', () => {
  const row = {where: 'x.tsv:3', pay: '300 coins, 5 gems', each: '20 food x level', wrong: '5 stones', level: '3-5'};
  assert.equal(amounts(row, 'pay'), '1,300;3,5');
  assert.equal(amounts(row, 'each', 4), '2,80');
  assert.throws(() => amounts(row, 'wrong'), /x\.tsv:3: wrong/);
  assert.deepEqual(
    [0, 0.5, 1].map(share => within(row, 'level', share)),
    [3, 4, 5],
  );
});

test('the same rows give the same database', () => {
  const sql = fs.readFileSync(inProject('assets/data/design-schema.sql'), 'utf8') + insertStatements(designRows('B'));
  const [one, two] = ['one', 'two'].map(name => path.join(folder, `${name}.sqlite`));
  writeDatabase(one, sql);
  writeDatabase(two, sql);
  assert.ok(fs.readFileSync(one).equals(fs.readFileSync(two)));
  assert.equal(
    execFileSync('sqlite3', [one, 'SELECT price FROM fighter_evolve WHERE tier=5 AND rarity=1'], {encoding: 'utf8'}).trim(),
    '4,200',
  );
});

test('shapes follow what is drawn', async () => {
  const renderer = new Renderer(1),
    file = path.join(folder, 'steps.png');
  await renderer.render(
    '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="100"><path d="M0 50H20V0H40V100H0Z"/></svg>',
    file,
    40,
    100,
  );
  renderer.close();
  const shapes = shapesOf(opaquePixels(file), '2').map(corners => corners.match(/-?[\d.]+/g).map(Number)),
    tops = shapes.map(values => Math.max(...values));
  assert.deepEqual(
    shapes.map(values => values.length),
    [8, 8],
  );
  assert.ok(tops[0] < 0 && tops[0] > -5 && tops[1] > 43, `tops ${tops}`);
});
