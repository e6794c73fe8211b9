// What the program walks as lists is complete: node --test tests/tools/lists.test.js
import assert from 'node:assert/strict';
import fs from 'node:fs';
import path from 'node:path';
import {test} from 'node:test';
import {inProject} from '../../tools/lib/tables.js';

const read = file => fs.readFileSync(inProject(file), 'utf8');
const sources = fs.readdirSync(inProject('game'), {recursive: true}).map(String);

test('each panel stands in the list of its folder, so that scripts and the test of all panels find it', () => {
  // Parts of a screen that opens them.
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

test('each notification has its row of texts', () => {
  const ids = [...read('game/app/NotificationTable.h').matchAll(/constexpr int (\w+) = (\d+);/g)];
  const rows = [...read('game/app/NotificationTable.cpp').matchAll(/^ *\{(\d+), (\d+), "/gm)];
  assert(ids.length > 0 && rows.length > 0, 'the notifications are no longer found');
  const missing = ids.filter(([, , id]) => !rows.some(([, first, last]) => +first <= +id && +id <= +last));
  assert.deepEqual(missing.map(([, name]) => name), []);
});
