// Plays notes on the instruments of the sound font: a list of notes becomes a MIDI file, FluidSynth renders
// it.
import {execFileSync} from 'node:child_process';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import {inProject, readTable} from '../../lib/tables.js';
import {noteNumber, rate, samples} from '../synth/wave.js';

const soundFont = '/usr/share/sounds/sf2/FluidR3_GM.sf2';
const ticks = 1000; // per second
const reserve = 12; // decibels by which `gain` can make an instrument louder

export const players = new Map(
  readTable(inProject('assets/sounds/instruments.tsv')).map(row => {
    const [bank, preset, key = 0] = row.preset.split(':').map(Number);
    const number = name => Number(row[name]);
    return [
      row.name,
      {
        name: row.name,
        bank,
        preset,
        key,
        low: noteNumber(row.low),
        span: number('span'),
        strum: number('strum'),
        ring: number('ring'),
        gain: number('gain'),
        pan: number('pan'),
      },
    ];
  }),
);

const numberBytes = value => (value < 128 ? [value] : [...numberBytes(value >> 7).map(each => each | 128), value & 127]);

function midiFile(notes, seconds) {
  const everyone = [...new Set(notes.map(note => note.player))],
    events = [];
  const channels = new Map(everyone.map((player, i) => [player, i < 9 ? i : i + 1])); // the tenth channel always plays drums
  if (everyone.length > 15) throw new Error('more than 15 instruments at once');
  channels.forEach((channel, player) => {
    const control = (number, value) => events.push([0, 0xb0 | channel, number, value]);
    control(0, player.bank >> 7);
    control(32, player.bank & 127);
    events.push([0, 0xc0 | channel, player.preset]);
    control(7, Math.min(127, Math.round(127 * 10 ** ((player.gain - reserve) / 40))));
    control(10, Math.round(64 + player.pan * 0.63));
  });
  for (const {player, note, at, length, strength} of notes) {
    const channel = channels.get(player),
      start = Math.max(1, Math.round(at * ticks));
    events.push([start, 0x90 | channel, note, Math.max(1, Math.min(127, Math.round(strength * 127)))]);
    events.push([Math.max(start + 1, Math.round((at + Math.max(length, player.ring)) * ticks) - 1), 0x80 | channel, note, 0]);
  }
  const isStart = event => (event[1] & 0xf0) === 0x90;
  events.sort((a, b) => a[0] - b[0] || isStart(a) - isStart(b)); // at the same time, notes end before others begin
  let now = 0;
  const track = events.flatMap(([at, ...bytes]) => {
    const wait = numberBytes(at - now);
    now = at;
    return [...wait, ...bytes];
  });
  track.push(...numberBytes(Math.max(0, Math.round(seconds * ticks) - now)), 0xff, 0x2f, 0);
  const head = Buffer.from('MThd\0\0\0\x06\0\0\0\x01\0\0MTrk\0\0\0\0', 'latin1');
  head.writeUInt16BE(ticks / 2, 12); // at MIDI's own 120 beats a minute
  head.writeUInt32BE(track.length, 18);
  return Buffer.concat([head, Buffer.from(track)]);
}

// notes: [{player, note, at, length, strength}], times in seconds. Gives two channels.
export function render(notes, seconds) {
  const folder = fs.mkdtempSync(path.join(os.tmpdir(), 'notes-')),
    tune = path.join(folder, 'notes.mid'),
    sound = path.join(folder, 'notes.raw');
  try {
    fs.writeFileSync(tune, midiFile(notes, seconds));
    execFileSync(
      'fluidsynth',
      [
        '-niq',
        '-z',
        '1024',
        '-g',
        String(0.4 * 10 ** (reserve / 20)),
        '-r',
        String(rate),
        '-T',
        'raw',
        '-O',
        'float',
        '-F',
        sound,
        ...['dynamic-sample-loading=1', 'reverb.active=0', 'chorus.active=0', 'midi-bank-select=mma'].flatMap(each => [
          '-o',
          `synth.${each}`,
        ]),
        soundFont,
        tune,
      ],
      {stdio: ['ignore', 'ignore', 'pipe']},
    );
    const bytes = fs.readFileSync(sound),
      both = new Float32Array(bytes.buffer, bytes.byteOffset, bytes.length >> 2),
      length = samples(seconds);
    if (both.length < 2 * length) throw new Error('FluidSynth wrote too little; is the temporary folder full?');
    const left = new Float32Array(length),
      right = new Float32Array(length);
    for (let i = 0; i < length; i++) {
      left[i] = both[2 * i];
      right[i] = both[2 * i + 1];
    }
    return [left, right];
  } finally {
    fs.rmSync(folder, {recursive: true});
  }
}
