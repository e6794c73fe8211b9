// Tunes of assets/sounds/tunes/: settings, then sections with a line for each instrument, repeated until the
// section is over.
//
//   tempo 96            beats a minute
//   beats 4             in a bar
//   swing .3            delays off-beats
//   room hall
//   volume flute -3     louder or softer than the instrument is by itself
//   play A A B A
//
//   [A]
//   chords   | C | Am F |
//   flute    | E5 - G5 . | A5 - - - |
//   harp     | 1 5 8 10 |
//
// "flute/2" is a second flute.
import fs from 'node:fs';
import path from 'node:path';
import {TableError, projectRoot} from '../../lib/tables.js';
import {Chance} from '../synth/chance.js';
import {readBars, readChord, readNote} from './notation.js';
import {players} from './sampler.js';

function player(name, volume) {
  const found = players.get(name.replace(/\/.*/, ''));
  if (!found) throw new Error(`no instrument ${name}`);
  return {...found, gain: found.gain + volume};
}

// {tempo, beats, swing, room, play, volumes, sections}, where sections are
// {name: {bars, chords, lines: [{name, words, bars, where}]}}.
export function readTune(file) {
  const tune = {tempo: 100, beats: 4, swing: 0, room: 'hall', play: [], volumes: {}, sections: {}};
  let section;
  fs.readFileSync(file, 'utf8')
    .split('\n')
    .forEach((text, index) => {
      const line = text.replace(/(^|\s)#.*/, '').trim(),
        where = `${path.relative(projectRoot, file)}:${index + 1}`;
      if (!line) return;
      try {
        const [, name, rest] = /^(\S+)\s*(.*)$/.exec(line);
        if (name.startsWith('[')) section = tune.sections[line.slice(1, -1)] = {lines: []};
        else if (section) {
          const known = section.lines.find(each => each.name === name),
            {words, bars} = readBars(rest);
          if (known) {
            known.words.push(...words.map(each => ({...each, at: each.at + known.bars})));
            known.bars += bars;
          } else section.lines.push({name, words, bars, where});
        } else if (name === 'play') tune.play = rest.split(/\s+/);
        else if (name === 'room') tune.room = rest;
        else if (name === 'volume') {
          const [instrument, volume] = rest.split(/\s+/);
          tune.volumes[instrument] = Number(volume);
        } else if (typeof tune[name] === 'number') tune[name] = Number(rest);
        else throw new Error(`no setting ${name}`);
      } catch (error) {
        throw new TableError({where}, error.message);
      }
    });
  for (const section of Object.values(tune.sections)) finishSection(section);
  return tune;
}

function finishSection(section) {
  section.bars = Math.max(...section.lines.map(line => line.bars));
  for (const line of section.lines)
    if (section.bars % line.bars) throw new TableError(line, `${line.name}: ${line.bars} bars don't fit into ${section.bars}`);
  const chords = section.lines.find(line => line.name === 'chords');
  section.lines = section.lines.filter(line => line !== chords);
  try {
    section.chords = chords && {bars: chords.bars, list: chords.words.map(({word, at}) => ({at, ...readChord(word)}))};
  } catch (error) {
    throw new TableError(chords, error.message);
  }
}

const epsilon = 1e-6;
const chordAt = ({chords}, bar) => chords?.list.findLast(chord => chord.at <= (bar % chords.bars) + epsilon);

// {notes for render(), seconds}
export function notesOf(tune) {
  const bar = (60 / tune.tempo) * tune.beats,
    chance = new Chance('players'),
    notes = [],
    playersByLine = new Map();
  const playerOf = name => {
    if (!playersByLine.has(name)) playersByLine.set(name, player(name, tune.volumes[name] ?? 0));
    return playersByLine.get(name);
  };
  // Delays off-beats by the tune's swing.
  const swung = at => {
    const eighth = at * tune.beats * 2,
      whole = Math.floor(eighth / 2 + epsilon) * 2,
      part = eighth - whole;
    return (whole + (part < 1 ? part * (1 + tune.swing) : 1 + tune.swing + (part - 1) * (1 - tune.swing))) / tune.beats / 2;
  };
  let start = 0;
  for (const name of tune.play) {
    const section = tune.sections[name];
    if (!section) throw new Error(`no section ${name}`);
    for (const line of section.lines) {
      for (let repeat = 0; repeat < section.bars; repeat += line.bars) {
        for (const {word, at, length} of line.words) {
          try {
            const instrument = playerOf(line.name),
              place = repeat + at,
              found = readNote(word, instrument, chordAt(section, place));
            const beat = (place % 1) * tune.beats,
              weight = beat < epsilon ? 0.05 : Math.abs(beat % 1) < epsilon ? 0 : -0.05;
            const from = swung(start + place) * bar,
              until = swung(start + place + length) * bar;
            found.notes.forEach((note, i) =>
              notes.push({
                player: instrument,
                note,
                length: (until - from) * 0.97,
                at: Math.max(0, from + i * instrument.strum + chance.between(0, 0.008)),
                strength: found.strength + weight + chance.between(-0.035, 0.035),
              }),
            );
          } catch (error) {
            throw new TableError(line, error.message);
          }
        }
      }
    }
    start += section.bars;
  }
  return {notes, seconds: start * bar};
}
