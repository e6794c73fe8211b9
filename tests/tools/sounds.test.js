// The sound tools: node --test tests/tools/*.test.js
import assert from 'node:assert/strict';
import {execFileSync} from 'node:child_process';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import {test} from 'node:test';
import {effectLoudness, musicLoudness} from '../../tools/sounds/loudness.js';
import {mastered} from '../../tools/sounds/master.js';
import {encode} from '../../tools/sounds/mp3.js';
import {readBars, readChord, readNote} from '../../tools/sounds/music/notation.js';
import {players, render} from '../../tools/sounds/music/sampler.js';
import {notesOf, readTune} from '../../tools/sounds/music/tune.js';
import {play} from '../../tools/sounds/recipe.js';
import {colour} from '../../tools/sounds/spectrum.js';
import {rate, wave} from '../../tools/sounds/synth/wave.js';

const folder = fs.mkdtempSync(path.join(os.tmpdir(), 'sounds-'));
const sine = (hertz, seconds) => wave(seconds, t => Math.sin(2 * Math.PI * hertz * t));

test('words share a bar evenly, groups a word, and holds lengthen the note before', () => {
  const all = text => readBars(text).words.map(({word, at, length}) => [word, at, length]);
  assert.deepEqual(all('| C5 - . E5 | [G5 A5] B5 |'), [
    ['C5', 0, 0.5],
    ['E5', 0.75, 0.25],
    ['G5', 1, 0.25],
    ['A5', 1.25, 0.25],
    ['B5', 1.5, 0.5],
  ]);
  assert.deepEqual(all('| C5 | - D5 |'), [
    ['C5', 0, 1.5],
    ['D5', 1.5, 0.5],
  ]);
  assert.throws(() => readBars('| [C5 |'), /bar 1/);
});

test('steps and strikes follow the chord', () => {
  const guitar = {name: 'guitar', low: 52, span: 12},
    bass = {name: 'bass', low: 28},
    notes = (word, player, chord) => readNote(word, player, readChord(chord)).notes;
  assert.deepEqual(notes('x', guitar, 'Am'), [52, 57, 60]);
  assert.deepEqual(
    ['1', '3', '8'].flatMap(word => notes(word, guitar, 'Am')),
    [57, 60, 69],
  );
  assert.deepEqual(notes('1', bass, 'C/E'), [28]);
  assert.throws(() => notes('H5', guitar, 'C'), /no note H5/);
  assert.throws(() => readChord('Cx'), /no chord Cx/);
});

test('a tune repeats its patterns, and a wrong one is shown with file and line', () => {
  const file = path.join(folder, 'tune.txt');
  const tune = lines => {
    fs.writeFileSync(file, `tempo 120\nplay A A\n\n[A]\nchords | C | F |\n${lines}\n`);
    return notesOf(readTune(file));
  };
  const {notes, seconds} = tune('bass | 1 . |');
  assert.equal(seconds, 8);
  assert.deepEqual(
    notes.map(each => each.note),
    [36, 29, 36, 29],
  );
  assert.throws(() => tune('flute | C5 | C5 | C5 |'), /tune\.txt:5: chords: 2 bars don't fit into 3/);
  assert.throws(() => tune('flute | C5 X9 |'), /tune\.txt:6: no note X9/);
  assert.throws(() => tune('lute | C5 |'), /tune\.txt:6: no instrument lute/);
});

test('every seat of the orchestra plays its own instrument', () => {
  const note = (name, at = 0) => ({player: {...players.get(name)}, note: players.get(name).key || 72, at, length: 0.3, strength: 0.7});
  assert.ok(colour(render([note('hat')], 0.4)[0]).middle > 5000);
  const twelve = Array.from({length: 12}, (_, i) => note('flute', i * 0.5));
  for (let i = 0, [wave] = render(twelve, 6); i < 12; i++) {
    const {middle} = colour(wave.subarray((i * rate) / 2, (i * 0.5 + 0.3) * rate));
    assert.ok(middle > 500 && middle < 900, `${i + 1}: ${middle}`);
  }
});

test('loudness is the standard one: a full tone on one side has -3 dB', () => {
  const tone = sine(997, 2);
  assert.ok(Math.abs(musicLoudness([tone, new Float32Array(tone.length)]) + 3.01) < 0.05);
  assert.ok(effectLoudness([sine(60, 1)]) < effectLoudness([sine(2500, 1)]) - 5);
});

test('sounds get their loudness and length, without silence or a click at their ends', () => {
  const [left] = mastered(play('wood C6 at=.3 + hum C4 2', 'test'), 1, -20);
  assert.ok(Math.abs(effectLoudness([left, left]) + 20) < 0.3);
  assert.ok(left.length < rate * 1.3 && Math.abs(left[0]) < 0.001 && Math.abs(left.at(-1)) < 0.001);
  assert.throws(() => play('wood C6 + nothing', 'test'), /no part nothing/);
});

test('a loop is heard again to the sample, without a step', () => {
  const file = path.join(folder, 'loop.mp3'),
    whole = sine(441, 0.5).map(x => x * 0.5);
  encode([whole, whole], file, true);
  const bytes = execFileSync('lame', ['--quiet', '--decode', file, '-']),
    heard = new Int16Array(bytes.buffer.slice(bytes.byteOffset + 44));
  assert.equal(heard.length, whole.length);
  const worst = heard.reduce((most, x, i) => Math.max(most, Math.abs(x / 32768 - whole[i])), 0);
  assert.ok(worst < 0.02, `differs by ${worst}`);
});

test.after(() => fs.rmSync(folder, {recursive: true}));
