// Plays the built files of figures like the game does. Run: node --test tests/tools/*.test.js
import assert from 'node:assert/strict';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import {test} from 'node:test';
import {dragon} from '../../tools/figures/dragons/dragon.js';
import {dragonKinds} from '../../tools/figures/dragons/kinds.js';
import {listedFigures} from '../../tools/figures/listed.js';
import {jointedFiles} from '../../tools/figures/output/rig.js';
import {skeletonFiles} from '../../tools/figures/output/skeleton.js';
import {readFigure} from '../../tools/figures/play.js';
import {readSections} from '../../tools/figures/recipes.js';
import {scenes} from '../../tools/figures/scenes.js';
import {Stage} from '../../tools/figures/stage.js';
import {inProject} from '../../tools/lib/tables.js';

const folder = fs.mkdtempSync(path.join(os.tmpdir(), 'figures-'));
test.after(() => fs.rmSync(folder, {recursive: true}));

function writtenAndRead(figure, made) {
  const stem = `${figure.id}${figure.letter}`;
  fs.writeFileSync(path.join(folder, `${stem}.png`), '');
  fs.writeFileSync(path.join(folder, 'rigs.sql'), made.rigs.join(''));
  for (const [name, text] of made.files) fs.writeFileSync(path.join(folder, name), text);
  return readFigure(folder, stem, path.join(folder, 'rigs.sql'));
}

// A box that moves and fades, with a lid that rotates by almost a full turn.
function smallStage(once) {
  const stage = new Stage(once ? 1 : 2, 'a');
  stage.part('box', stage.picture('O #ff0000 : 0 0 20 10'), {at: [5, -30]});
  stage.part('lid', stage.picture('O #00ff00 : 0 0 9 9'), {on: 'box', at: [0, -10], z: 1});
  stage.move(48, {box: {x: '0 0, 20 60', alpha: '0 1, 30 .4'}, lid: {turn: f => f * 7, y: '0 0, 24 -12'}}, {once});
  return stage;
}

const baby = dragonKinds()[0];
for (const [name, figure, write, seconds] of [
  ['a dragon as a rig', dragon(baby, 'b'), jointedFiles, false],
  ['a loop as a skeleton', smallStage(false), (f, s) => skeletonFiles(f, s, '.skel'), true],
  ['a movement played once as a skeleton', smallStage(true), (f, s) => skeletonFiles(f, s, '.json'), true],
]) test(`${name} moves as it was drawn`, () => {
  const read = writtenAndRead(figure, write('', figure));
  figure.moves.forEach((move, m) => {
    for (let frame = 0; frame < move.frames; frame++) {
      const drawn = move.pose(frame), played = read.moves[m].pose(seconds ? frame / 24 : frame);
      figure.parts.forEach((part, i) => {
        const [x, y, sx, sy, turn, alpha] = drawn(part), now = played(read.parts[i]);
        [[x, now[0], 1], [-y, now[1], 1], [sx, now[2], .04], [sy, now[3], .04], [turn, now[4], 1.2], [alpha, now[5], .08]].forEach(([a, b, near], value) =>
          assert.ok(Math.abs(a - b) <= near, `${part.name}, movement ${m}, frame ${frame}, value ${value}: ${a} became ${b}`));
      });
    }
  });
});

test('a part that jumps is never seen on its way', () => {
  const stage = new Stage(3, 'a');
  stage.part('head', stage.picture('O #ff0000 : 0 0 20 10'));
  stage.move(48, {head: {sx: '0 1, 20 1, 20 -1', alpha: f => (f < 30.5 ? 1 : 0)}});
  const {parts: [head], moves: [move]} = writtenAndRead(stage, jointedFiles('', stage));
  const seen = frame => move.pose(frame)(head);
  assert.deepEqual([19.9, 20, 30.9, 31].map(frame => [Math.sign(seen(frame)[2]), seen(frame)[5]]), [[1, 1], [-1, 1], [-1, 1], [-1, 0]]);
});

test('every listed figure is made and stays within what the game can play', () => {
  for (const {stem, folder: place, files} of listedFigures().filter(row => !row.folder.includes('/Animal/'))) {
    assert.ok(scenes[stem], `${place}${stem} has no recipe`);
    const stage = new Stage(+stem.slice(0, -1), stem.slice(-1));
    scenes[stem](stage);
    if (!/\.(skel|json)/.test(files)) assert.ok(stage.parts.length <= 99 && stage.moves.length <= 12, `${stem}: ${stage.parts.length} parts, ${stage.moves.length} movements`);
  }
});

test('a wrong recipe is named by file and line', () => {
  const file = path.join(folder, 'wrong.txt');
  fs.writeFileSync(file, '# shapes\n[one]\nS a : 0 0\n[one]\n');
  assert.throws(() => readSections(path.relative(inProject('assets/figures'), file)), /wrong\.txt:4: one stands here/);
});
