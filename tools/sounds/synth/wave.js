// A wave is one channel of a sound, a Float32Array with 44100 values a second. This file contains envelopes and simple
// changes for waves.
export const rate = 44100;
export const samples = seconds => Math.max(1, Math.round(seconds * rate));

// at(t, i): the value at t seconds.
export function wave(seconds, at) {
  const out = new Float32Array(samples(seconds));
  for (let i = 0; i < out.length; i++) out[i] = at(i / rate, i);
  return out;
}

export const decibels = value => 10 ** (value / 20);
const clamped = x => Math.min(1, Math.max(0, x));
export const smooth = x => {
  const c = clamped(x);
  return c * c * (3 - 2 * c);
};
export const mixed = (a, b, share) => a + (b - a) * share;

// Falls by 60 dB in the given time.
export const falling = (t, time) => Math.exp((-6.9 * t) / time);
// Up, held, down again: 0 at both ends.
export const arch = (t, length, up, down) => smooth(t / up) * smooth((length - t) / down);

// A value that moves through the given points, evenly spread over the length: pitch bends, sweeps.
export function path(points, length) {
  const last = points.length - 1;
  return t => {
    const place = clamped(t / length) * last,
      i = Math.min(Math.floor(place), last - 1);
    return last ? mixed(points[i], points[i + 1], smooth(place - i)) : points[0];
  };
}

export function add(into, from, seconds = 0, gain = 1) {
  const start = Math.round(seconds * rate),
    end = Math.min(from.length, into.length - start);
  for (let i = Math.max(0, -start); i < end; i++) into[start + i] += from[i] * gain;
  return into;
}

// Distorts softly: loud sounds get more overtones and no peaks.
export function driven(input, amount) {
  const scale = 1 / Math.tanh(amount);
  return input.map(x => Math.tanh(x * amount) * scale);
}

const semitones = {C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11};

// "C4" is 60, "F#5" 78; null for anything else.
export function noteNumber(name) {
  const found = /^([A-G])([#b]?)(-?\d)$/.exec(name);
  return found && semitones[found[1]] + (found[2] === '#') - (found[2] === 'b') + 12 * (Number(found[3]) + 1);
}

// The five tones that everything in the game is tuned to, in semitones above C.
export const scale = [0, 2, 4, 7, 9];
export const inScale = step => Math.floor(step / 5) * 12 + scale[((step % 5) + 5) % 5];

// A pitch in a recipe is a note's name or a number of hertz; "C5+3" is three steps of the scale higher.
export function hertz(pitch) {
  const [, base, steps] = /^(.+)\+(\d+)$/.exec(pitch) ?? [];
  if (base) return hertz(base) * 2 ** (inScale(Number(steps)) / 12);
  const note = noteNumber(String(pitch)),
    value = note === null ? Number(pitch) : 440 * 2 ** ((note - 69) / 12);
  if (!(value > 0)) throw new Error(`${pitch} is no pitch`);
  return value;
}
