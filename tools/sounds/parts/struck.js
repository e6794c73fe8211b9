// Struck objects that ring. Each material has its own overtones.
import {Filter} from '../synth/filter.js';
import {add, falling, hertz, inScale, rate, samples, smooth, wave} from '../synth/wave.js';
import {part} from './part.js';

// tones: [times the pitch, loudness, seconds of ringing]; knock: loudness, seconds and pitch of the blow
// itself.
// prettier-ignore
const materials = {
  wood: {tones: [[1, 1, .11], [2.68, .35, .06], [5.1, .12, .03]], knock: [.35, .012, 1800]},
  hollow: {tones: [[1, 1, .2], [1.52, .4, .14], [2.9, .25, .07], [4.6, .08, .04]], knock: [.3, .02, 1200]},
  stone: {tones: [[1, 1, .07], [1.48, .7, .06], [2.13, .5, .05], [3.4, .25, .03]], knock: [.8, .02, 1500]},
  clay: {tones: [[1, 1, .06], [1.63, .6, .05], [2.72, .35, .03]], knock: [.3, .006, 3200]},
  bone: {tones: [[1, 1, .05], [2.2, .6, .03], [3.7, .3, .02]], knock: [.5, .005, 3600]},
  coin: {tones: [[1, 1, .32], [1.49, .55, .26], [2.31, .4, .2], [3.12, .22, .13], [3.9, .1, .09]], knock: [.2, .004, 4500]},
  iron: {tones: [[1, 1, .4], [1.51, .5, .35], [2.76, .5, .28], [4.1, .25, .18], [5.4, .15, .12]], knock: [.3, .006, 3000]},
  gem: {tones: [[1, 1, .5], [2, .25, .35], [3.01, .16, .22], [5.2, .07, .1]], knock: [.05, .004, 4000]},
  bell: {tones: [[.5, .25, 1.4], [1, 1, 1.1], [1.19, .25, .8], [2, .45, .7], [2.74, .2, .45], [4.1, .1, .25]], knock: [.08, .005, 3000]},
  skin: {tones: [[1, 1, .3], [1.59, .45, .18], [2.14, .25, .12], [2.9, .12, .08]], knock: [.35, .02, 900], bend: .25},
  rubber: {tones: [[1, 1, .14], [2, .25, .07]], knock: [.15, .015, 700], bend: .5},
};

// ring: factor for the time of ringing; hard: loudness of the overtones and of the knock.
export function struck(material, pitch, chance, {ring = 1, hard = 1} = {}) {
  const {
    tones,
    knock: [loud, time, colour],
    bend = 0,
  } = materials[material];
  const length = Math.max(...tones.map(tone => tone[2])) * ring,
    out = new Float32Array(samples(length + 0.01));
  tones.forEach(([times, level, seconds], number) => {
    const frequency = pitch * times * chance.about(1, number ? 0.008 : 0),
      gain = level * hard ** Math.min(2, number);
    if (frequency > 12000) return;
    let turn = 0;
    for (let i = 0, end = Math.min(out.length, samples(seconds * ring)); i < end; i++) {
      const t = i / rate;
      turn += (frequency * (1 + bend * falling(t, 0.09))) / rate;
      out[i] += gain * Math.sin(turn * 2 * Math.PI) * falling(t, seconds * ring) * smooth((seconds * ring - t) * 200);
    }
  });
  const filter = new Filter(colour, 0.8);
  add(
    out,
    wave(time * 3, t => filter.run(chance.noise()).low * falling(t, time * 2)),
    0,
    loud * hard * 2,
  );
  return out.map((x, i) => x * smooth(i / 60)); // softens the first millisecond
}

for (const material of Object.keys(materials))
  part(material, {pitch: 'C5', ring: 1, hard: 1}, ({pitch, ring, hard}, chance) => struck(material, hertz(pitch), chance, {ring, hard}));

// Many small blows. spread: 1 for even intervals; above 1 most of them are at the beginning.
export function shower(count, length, chance, spread, hit) {
  const out = new Float32Array(samples(length + 0.6));
  for (let i = 0; i < count; i++) {
    const place = ((i + chance.between(0, 0.7)) / count) ** spread;
    add(out, hit(place, i), place * length, chance.between(0.35, 1) * (1 - 0.45 * place));
  }
  return out;
}

// Heaps of the same thing: coins, gems, chips, dice, stones. Their pitches wander within `range` steps of the
// scale; `rise` semitones upwards.
const heap = (name, material, defaults) =>
  part(
    name,
    {count: 6, length: 0.4, pitch: 'C7', range: 5, spread: 1, ring: 1, hard: 1, rise: 0, ...defaults},
    ({count, length, pitch, range, spread, ring, hard, rise}, chance) =>
      shower(count, length, chance, spread, place =>
        struck(
          material,
          hertz(pitch) * 2 ** ((inScale(Math.floor(chance.next() * range)) + rise * place) / 12) * chance.about(1, 0.006),
          chance,
          {ring, hard},
        ),
      ),
  );
heap('coins', 'coin', {pitch: 'C7', range: 4, ring: 0.8, hard: 0.7});
heap('gems', 'gem', {pitch: 'C7', range: 6, hard: 0.8});
heap('chips', 'clay', {pitch: 2300, range: 3});
heap('dice', 'bone', {pitch: 1300, range: 4});
heap('stones', 'stone', {pitch: 240, range: 6, spread: 0.8});

// Clicks of a wheel. slower: 1 for a constant speed; above 1 it slows down.
part(
  'ratchet',
  {count: 8, length: 0.4, pitch: 'G5', slower: 1, material: 'wood', hard: 0.7},
  ({count, length, pitch, slower, material, hard}, chance) => {
    const out = new Float32Array(samples(length + 0.1));
    for (let i = 0; i < count; i++) {
      const click = struck(material, hertz(pitch) * (i % 2 ? 1.06 : 1) * chance.about(1, 0.01), chance, {ring: 0.5, hard});
      add(out, click, (i / count) ** slower * length, chance.about(0.8, 0.12));
    }
    return out;
  },
);
