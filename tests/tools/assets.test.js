// The asset tools: node --test tests/tools/*.test.js
import assert from 'node:assert/strict';
import {spawnSync} from 'node:child_process';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import {test} from 'node:test';
import {AssetWriter} from '../../tools/lib/asset-writer.js';
import {readRecipe} from '../../tools/lib/recipe.js';
import {expandBraces, inProject, readTable} from '../../tools/lib/tables.js';

const folder = fs.mkdtempSync(path.join(os.tmpdir(), 'assets-'));
const square = colour => `<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8"><rect width="8" height="8" fill="${colour}"/></svg>`;

test('braces give all combinations, and the same braces the same value', () => {
  const all = (...texts) => expandBraces(...texts).map(each => each.texts.join(' '));
  assert.deepEqual(all('a{1..2,5}.png'), ['a1.png', 'a2.png', 'a5.png']);
  assert.deepEqual(all('{x,y}/{1..2}', '{1..2}'), ['x/1 1', 'x/2 2', 'y/1 1', 'y/2 2']);
  assert.deepEqual(all('{,low/}a'), ['a', 'low/a']);
  assert.equal(all('{element}').length, readTable(inProject('assets/data/elements.tsv')).length);
});

test('a table names file and line of a row that is too long', () => {
  const file = path.join(folder, 'wrong.tsv');
  fs.writeFileSync(file, 'path\trecipe\na\tb\n\nc\td\te\n');
  assert.throws(() => readTable(file), /wrong\.tsv:4: 3 cells/);
});

test('recipes are parts with words and settings', () => {
  assert.deepEqual(readRecipe('button blue radius=9 + words "FREE SPIN" at=right'), [
    {name: 'button', words: ['blue'], settings: {radius: '9'}}, {name: 'words', words: ['FREE SPIN'], settings: {at: 'right'}}]);
  assert.throws(() => readRecipe('button + colour=red'), /no part/);
});

test('only what changed is written again, and what is no longer made goes', async () => {
  const build = async pictures => {
    const writer = new AssetWriter('test', folder);
    for (const [name, colour] of Object.entries(pictures)) writer.picture(name, square(colour), 8, 8);
    await writer.finish();
    return writer.written;
  };
  const there = name => fs.existsSync(path.join(folder, name));
  assert.equal(await build({'a.png': 'red', 'b.jpg': 'red'}), 2);
  assert.equal(await build({'a.png': 'red', 'b.jpg': 'blue'}), 1);
  assert.equal(await build({'a.png': 'red'}), 0);
  assert.deepEqual([there('a.png'), there('b.jpg')], [true, false]);
  fs.writeFileSync(new AssetWriter('test', folder).stampFile, ''); // what a full disk leaves
  assert.equal(await build({'a.png': 'red'}), 1);
});

test('a wrong picture fails the build and is tried again', async () => {
  const writer = new AssetWriter('test-wrong', folder);
  writer.picture('c.png', '<svg', 8, 8);
  await assert.rejects(writer.finish(), /c\.png/);
  assert.ok(!fs.existsSync(path.join(folder, 'c.png')));
});

test('work on all cores ends with the first error, while others still send their results', () => {
  const work = path.join(folder, 'work.mjs'), main = path.join(folder, 'main.mjs');
  fs.writeFileSync(work, `export default item => { if (item === 3) throw new Error('wrong'); return Buffer.alloc(3e7); };`);
  fs.writeFileSync(main, `import {onAllCores} from '${inProject('tools/lib/on-all-cores.js')}';
    onAllCores('file://${work}', [...Array(40).keys()]).catch(error => console.log(error.message));`);
  const {stdout, stderr} = spawnSync('node', [main], {encoding: 'utf8', timeout: 60000});
  assert.deepEqual([stdout, stderr], ['wrong\n', '']);
});

test('pixels for tap tests have no zero byte where something is, and only zeros elsewhere', async () => {
  const writer = new AssetWriter('test-tap', folder);
  writer.picture('tap.png', '<svg xmlns="http://www.w3.org/2000/svg" width="2" height="1"><rect width="1" height="1" fill="#000"/><rect x="1" width="1" height="1" fill="#fff" fill-opacity=".05"/></svg>', 2, 1, 'tap');
  await writer.finish();
  const row = (await import('node:zlib')).inflateSync(fs.readFileSync(path.join(folder, 'tap.png')).subarray(41, -16));
  assert.deepEqual([...row.subarray(1)], [1, 1, 1, 255, ...(row[0] === 1 ? [255, 255, 255, 1] : [0, 0, 0, 0])]);
});

test('a wrong recipe is shown with file and line', () => {
  const copy = path.join(folder, 'project');
  fs.mkdirSync(copy);
  for (const name of ['assets', 'tools']) fs.cpSync(inProject(name), path.join(copy, name), {recursive: true});
  const table = path.join(copy, 'assets/pictures/general.tsv');
  fs.appendFileSync(table, 'btn-wrong.png\tbutton green\n');
  const lines = fs.readFileSync(table, 'utf8').replace('+ book', '+ bok');
  fs.writeFileSync(table, lines);
  const {status, stderr} = spawnSync(path.join(copy, 'tools/pictures/build'), [path.join(copy, 'out'), '--only', 'Replace/Book'], {encoding: 'utf8'});
  assert.equal(status, 1);
  assert.match(stderr, new RegExp(`assets/pictures/general.tsv:${lines.split('\n').findIndex(line => line.includes('+ bok')) + 1}: no part or motif bok`));
});

test.after(() => fs.rmSync(folder, {recursive: true}));
