// Generates a voice: a tone with all its overtones, coloured by the mouth's resonances, with breath and roughness.
import {Filter} from './filter.js';
import {mixed, rate, samples} from './wave.js';

// The resonances of a mouth in hertz, with their loudness.
// prettier-ignore
export const vowels = {
  a: [[760, 1], [1200, .7], [2700, .25]],
  e: [[480, 1], [1850, .55], [2600, .3]],
  i: [[300, 1], [2200, .45], [3000, .3]],
  o: [[450, 1], [820, .7], [2600, .12]],
  u: [[320, 1], [720, .45], [2400, .06]],
  m: [[240, 1], [1050, .3], [2200, .15]],
  n: [[400, 1], [1350, .35], [2400, .12]],
};

// The mouth moves through the given vowels. mouth: 1 is a man's, higher is smaller.
function mouthAt(text, mouth) {
  const shapes = [...text].map(letter => vowels[letter]);
  if (shapes.includes(undefined)) throw new Error(`no vowels ${text}`);
  return share => {
    const place = Math.min(share, 0.9999) * (shapes.length - 1),
      i = Math.floor(place),
      next = shapes[i + 1] ?? shapes[i];
    return shapes[i].map(([f, level], n) => [mixed(f, next[n][0], place - i) * mouth, mixed(level, next[n][1], place - i)]);
  };
}

// pitch and loud are functions of time. tilt: how fast overtones fade (1 bright, 2 dull). breath, rough,
// growl: 0 to 1. growl adds a tone an octave below, as in a big animal.
export function voice({length, pitch, loud, vowel = 'a', mouth = 1, tilt = 1.3, breath = 0.05, rough = 0, growl = 0}, chance) {
  const out = new Float32Array(samples(length)),
    shape = mouthAt(vowel, mouth),
    block = 64,
    air = [0, 1, 2].map(() => new Filter(500, 5));
  let turn = 0,
    target = 0,
    shake = 0,
    levels = [],
    resonances = shape(0);
  for (let i = 0; i < out.length; i++) {
    const t = i / rate;
    if (i % block === 0) {
      target += (chance.noise() - target) * 0.18;
      const f = pitch(t) * (growl ? 0.5 : 1);
      resonances = shape(t / length);
      resonances.forEach(([frequency], n) => air[n].tune(frequency));
      levels = [];
      for (let n = 1; n * f < 9000 && n < 120; n++) {
        let open = 0.03;
        for (const [frequency, level] of resonances) open += level / Math.hypot(1, (n * f - frequency) / (60 + frequency * 0.07));
        levels.push((open / n ** (tilt - 0.6)) * (growl && n % 2 ? growl : 1) * Math.min(1, (9000 - n * f) / 2000));
      }
    }
    shake += (target - shake) * 0.02;
    turn += (pitch(t) * (growl ? 0.5 : 1) * (1 + shake * rough * 0.5)) / rate;
    // All overtones from one sine and cosine.
    const angle = turn * 2 * Math.PI,
      twice = 2 * Math.cos(angle);
    let before = 0,
      now = Math.sin(angle),
      sum = 0;
    for (const level of levels) {
      sum += level * now;
      [before, now] = [now, twice * now - before];
    }
    const noise = chance.noise();
    let hiss = 0;
    resonances.forEach(([, level], n) => {
      hiss += air[n].run(noise).middle * level;
    });
    out[i] = (sum * 0.3 * (1 + shake * rough) + hiss * breath * 3) * loud(t);
  }
  return out;
}
