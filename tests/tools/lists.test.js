// The program's lists are complete: node --test tests/tools/lists.test.js
import assert from 'node:assert/strict';
import fs from 'node:fs';
import path from 'node:path';
import {test} from 'node:test';
import {GOALS} from '../../tools/data/goals.js';
import {inProject} from '../../tools/lib/tables.js';

const read = file => fs.readFileSync(inProject(file), 'utf8');
const sources = fs.readdirSync(inProject('game'), {recursive: true}).map(String);
const numbersIn = (text, pattern) => [...text.matchAll(pattern)].map(([, name, number]) => ({name, number: Number(number)}));
const twice = rows => rows.filter((row, i) => rows.findIndex(({number}) => number === row.number) !== i).map(row => row.name);

test('each panel stands in the list of its folder, so that scripts and the test of all panels find it', () => {
  // Parts of a screen, which opens them itself.
  const parts = ['ColorPickerPanel', 'FusionBlackLayer', 'GoalCompleteNotification', 'IntroScene', 'IslandPhoto', 'LoadingLayer', 'Minigame'];
  const classes = new Map(), listed = new Set(parts);
  for (const source of sources) {
    if (source.endsWith('.h'))
      for (const [, name, bases, body] of read(`game/${source}`).matchAll(/^(?:class|struct) (\w+)(?: final)?\s*: ([^{;]+)\{(.*?)^\};/gms))
        classes.set(name, {source, bases: bases.match(/\w+/g).filter(base => base !== name), isMade: /static \w+\* create\w*\(/.test(body)});
    if (source.endsWith('Panels.cpp'))
      for (const [, name] of read(`game/${source}`).matchAll(/"(\w+)"/g)) listed.add(name);
  }
  const isPanel = name => name === 'StorePanel' || (classes.get(name)?.bases.some(isPanel) ?? false);
  const panels = [...classes.keys()].filter(isPanel);
  assert(panels.length > 100, 'the panels are no longer found');
  const missing = panels.filter(name => classes.get(name).isMade && !listed.has(name));
  assert.deepEqual(missing.map(name => `${name} (${path.dirname(classes.get(name).source)})`), []);
});

test('each number of a panel opens one', () => {
  const numbers = numbersIn(read('game/Panels.h').split('namespace PanelZ')[0], /(\w+) = ([1-9]\d*),/g);
  const lists = sources.filter(source => source.endsWith('Panels.cpp')).map(source => read(`game/${source}`)).join('');
  assert(numbers.length > 40, 'the numbers are no longer found');
  assert.deepEqual(twice(numbers), [], 'has the number of another panel');
  assert.deepEqual(numbers.filter(({name}) => !lists.includes(`{Panel::${name},`)).map(({name}) => name), [], 'stands in no list of panels');
});

test('each notification has an id and texts of its own, and is scheduled anew after a start or return', () => {
  const ids = numbersIn(read('game/app/NotificationTable.h'), /constexpr int (\w+) = (\d+);/g);
  const rows = [...read('game/app/NotificationTable.cpp').matchAll(/^ *\{(\d+), (\d+), "/gm)];
  assert(ids.length > 0 && rows.length > 0, 'the notifications are no longer found');
  assert.deepEqual(twice(ids), [], 'has the id of another notification');
  const missing = ids.filter(({number}) => !rows.some(([, first, last]) => +first <= number && number <= +last));
  assert.deepEqual(missing.map(({name}) => name), [], 'has no row in game/app/NotificationTable.cpp');
  // Notifications for waiting times, repeated ones, and stamina, which Reminders schedules through its own
  // class.
  const schedules = ['park/Reminders', 'app/LocalNotificationManager', 'campaign/BattleStamina'].map(file => read(`game/${file}.cpp`)).join('');
  assert.deepEqual(ids.filter(({name}) => !schedules.includes(`NotificationId::${name}`)).map(({name}) => name), [], 'is not scheduled in game/park/Reminders.cpp');
});

test('each type of goal that counts is reported, and has its word for the table of goals', () => {
  const numbers = new Map(numbersIn(read('game/goals/GoalType.h'), /^ +(\w+) = (\d+),/gm).map(({name, number}) => [name, number]));
  const rules = [...read('game/goals/GoalRules.cpp').matchAll(/case (\w+):\s+return \{(\w+),/g)];
  const counting = rules.filter(([, name, counts]) => counts !== 'never' && name !== 'finishHabitat').map(([, name]) => name); // no goal asks for that one
  assert(counting.length > 10, 'the rules are no longer found');
  const reporters = sources.filter(source => source.endsWith('.cpp') && !source.startsWith('goals/')).map(source => read(`game/${source}`)).join('');
  assert.deepEqual(counting.filter(name => !new RegExp(`GoalType::${name}\\b`).test(reporters)), [], 'is reported by nobody: Goal::checkGoalCompletion');
  const worded = Object.values(GOALS).map(([number]) => number);
  assert.deepEqual(counting.filter(name => !worded.includes(numbers.get(name))), [], 'has no word with its number in tools/data/goals.js');
});

test('each minigame has its panel, its level and its card', () => {
  const games = numbersIn(read('game/minigames/frame/MinigameId.h'), /^ {4}(\w+) = (\d+),$/gm);
  const levels = /"AllMiniGameEnableLevel", "([^"]+)"/.exec(read('game/app/RemoteValues.inc'))[1].split(';').map(entry => parseInt(entry));
  const pictures = read('assets/lists/pictures.tsv');
  assert(games.length > 10, 'the games are no longer found');
  const without = holds => games.filter(game => !holds(game)).map(({name}) => name);
  assert.deepEqual(without(({name}) => read('game/minigames/frame/MinigameId.h').includes(`{MinigameId::${name}, "`)), [], 'has no panel in frame/MinigameId.h');
  assert.deepEqual(without(({number}) => levels.includes(number)), [], 'has no level in AllMiniGameEnableLevel');
  assert.deepEqual(without(({number}) => pictures.includes(`/minigame-${number}.png\t`)), [], 'has no card in assets/lists/pictures.tsv');
});
