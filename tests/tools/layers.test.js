// The folders of game/ form layers, and no file includes a higher one: node --test tests/tools/layers.test.js
import assert from 'node:assert/strict';
import fs from 'node:fs';
import path from 'node:path';
import {test} from 'node:test';
import {inProject} from '../../tools/lib/tables.js';

// From the lowest to the highest. Folders of the same layer may use each other.
const layers = [
  ['app', 'data', 'EngineNames.h', 'Panels.h', 'Panels.cpp', 'PanelList.h'],
  ['ui'],
  ['ads', 'reporting'],
  ['activities', 'battle', 'battlepass', 'campaign', 'challenges', 'goals', 'market', 'park', 'store'],
  ['arcade', 'minigames'],
  ['start', 'PanelList.cpp'],
];
const layerOf = file => layers.findIndex(layer => layer.includes(file.split('/')[1]));
const sources = new Map(fs.readdirSync(inProject('game'), {recursive: true}).map(file => `game/${file}`)
  .filter(file => /\.(h|cpp|inc)$/.test(file)).map(file => [file, fs.readFileSync(inProject(file), 'utf8')]));
const includesOf = file => [...sources.get(file).matchAll(/^#include "(game\/[^"]+)"/gm)].map(([, header]) => header);

test('each file belongs to a layer and includes none from above', () => {
  assert(sources.size > 1000, 'the sources are no longer found');
  assert.deepEqual([...sources.keys()].filter(file => layerOf(file) < 0), [], 'belongs to no layer: give its folder one, here and in CONTRIBUTING.md');
  const upward = [...sources.keys()].flatMap(file => includesOf(file).filter(header => layerOf(header) > layerOf(file))
    .map(header => `${file} includes ${header}`));
  assert.deepEqual(upward, [], 'reaches up. Move the function to where it belongs; or declare a plain one in the lower header, define it above, and name that file in the header');
});

test('a header names the file of a higher layer that defines a function of it', () => {
  let found = 0;
  const unnamed = new Set();
  for (const [file, text] of sources) {
    if (!file.endsWith('.cpp')) continue;
    const code = text.replace(/^namespace \{$.*?^\}  \/\/ namespace$/gms, '');
    const definitions = [...code.matchAll(/^\w[\w:<>,*& ]*?(?:(\w+)(?:<[\w, ]+>)?::)?(\w+)\([^;{}]*\)[^;{}]*\{/gm)];
    for (const header of includesOf(file).filter(header => layerOf(header) < layerOf(file)))
      for (const [, owner, name] of definitions) {
        const declares = owner ? `^(?:class|struct) ${owner}\\b[^;]*?\\{` : `^\\w[\\w:<>,*& ]*[ *&]${name}\\([^{}]*?\\);`;
        // MarketPanels.cpp defines marketPanels(): that name is enough.
        if (!new RegExp(declares, 'm').test(sources.get(header)) || path.basename(file, '.cpp').toLowerCase() === name.toLowerCase()) continue;
        ++found;
        if (!sources.get(header).includes(file)) unnamed.add(`${header} doesn't name ${file}, which defines ${name}`);
      }
  }
  assert(found > 10, 'such functions are no longer found');
  assert.deepEqual([...unnamed], []);
});
