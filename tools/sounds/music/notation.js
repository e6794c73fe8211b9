// Reads bars: | E5 - [G5 A5] . |
// The words of a bar share its time evenly, [ ] shares one word's time among several.
// "-" holds the note before, "." is silence, ' after a note is an accent, a comma makes it softer.
// Other words follow the current chord: 1 3 5 8 are its steps, x plays all of it (or strikes a drum), X does so
// harder.
import {noteNumber} from '../synth/wave.js';

// prettier-ignore
const intervals = {
  '': [0, 4, 7], m: [0, 3, 7], 5: [0, 7], 6: [0, 4, 7, 9], m6: [0, 3, 7, 9], 7: [0, 4, 7, 10], m7: [0, 3, 7, 10],
  maj7: [0, 4, 7, 11], 9: [0, 4, 7, 10, 14], m9: [0, 3, 7, 10, 14], add9: [0, 4, 7, 14], sus2: [0, 2, 7], sus4: [0, 5, 7], dim: [0, 3, 6], aug: [0, 4, 8],
};

// "Am7/E" -> {root, bass, tones}: pitch classes and intervals above the root.
export function readChord(name) {
  const [, root, kind, bass = root] = /^([A-G][#b]?)([a-z]*\d*)(?:\/([A-G][#b]?))?$/.exec(name) ?? [];
  if (!(kind in intervals)) throw new Error(`no chord ${name}`);
  return {root: noteNumber(`${root}0`) % 12, bass: noteNumber(`${bass}0`) % 12, tones: intervals[kind]};
}

// Returns {words: [{word, at, length}], bars}, with times in bars from the start. A hold makes the preceding note longer.
export function readBars(text) {
  const found = [],
    bars = text
      .split('|')
      .map(each => each.trim())
      .filter(each => each);
  const share = (words, at, length) => {
    const each = length / words.length;
    words.forEach((word, i) => {
      const start = at + i * each;
      if (Array.isArray(word)) share(word, start, each);
      else if (word !== '-') found.push({word, at: start, length: each});
      else if (found.length) found.at(-1).length += each;
    });
  };
  bars.forEach((bar, i) => {
    const open = [[]];
    for (const word of bar.match(/[[\]]|[^\s[\]]+/g)) {
      if (word === '[') open.push([]);
      else if (word === ']') {
        const group = open.pop();
        if (!open.length || !group.length) throw new Error(`bar ${i + 1}: ] without [`);
        open.at(-1).push(group);
      } else open.at(-1).push(word);
    }
    if (open.length > 1) throw new Error(`bar ${i + 1}: [ without ]`);
    share(open[0], i, 1);
  });
  return {words: found.filter(each => each.word !== '.'), bars: bars.length};
}

// The lowest note of a pitch class from `low` on.
const from = (low, pitch) => low + ((((pitch - low) % 12) + 12) % 12);

function step(chord, number, low) {
  if (number === 1) return from(low, low < 48 ? chord.bass : chord.root);
  const place = (number - 1) % 7,
    [, third = 7, fifth = 7] = chord.tones,
    seventh = chord.tones.find(each => each === 10 || each === 11) ?? 12;
  return from(low, chord.root) + Math.floor((number - 1) / 7) * 12 + [0, 2, third, 5, fifth, 9, seventh][place];
}

// The chord's notes within a span. Of two adjacent semitones the upper one is left out, because they would sound dissonant.
function whole(chord, low, span) {
  const notes = [];
  for (let note = low; note < low + span; note++)
    if (chord.tones.some(tone => (chord.root + tone - note) % 12 === 0) && notes.at(-1) !== note - 1) notes.push(note);
  return notes;
}

// Returns {notes, strength} for a word: MIDI note numbers, and a strength from 0 to 1.
export function readNote(word, player, chord) {
  const strength = word.endsWith("'") || word === 'X' ? 0.95 : word.endsWith(',') ? 0.5 : 0.74;
  const plain = word.replace(/[',]$/, ''),
    strike = /^x$/i.test(plain);
  if (player.key && strike) return {notes: [player.key], strength};
  if (player.bank === 128) throw new Error(`${player.name} can't play ${word}`); // a drum kit has no notes
  const note = noteNumber(plain);
  if (note !== null) return {notes: [note], strength};
  if (!strike && !/^\d+$/.test(plain)) throw new Error(`no note ${word}`);
  if (!chord) throw new Error(`${word} needs a chord`);
  return {notes: strike ? whole(chord, player.low, player.span || 12) : [step(chord, Number(plain), player.low)], strength};
}
