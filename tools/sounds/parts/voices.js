// Who speaks on the island: dragons of every size, the old wizard, hen and pig, a crowd.
import {voice} from '../synth/voice.js';
import {add, arch, driven, hertz, path, samples, smooth} from '../synth/wave.js';
import {part} from './part.js';

// A call is a row of syllables: [starts at, lasts, pitches, vowels], as shares of the length and of the voice's own pitch.
const calls = {
  curious: [[0, .36, [.95, 1.05], 'uu'], [.38, .62, [1, 1.05, 1.55], 'uei']],
  happy: [[0, .4, [1, 1.45, 1.25], 'uei'], [.45, .55, [1.15, 1.8, 1.5], 'uai']],
  peep: [[0, 1, [1.1, 1.4, 1.25], 'uiu']],
  cry: [[0, 1, [.9, 1.5, 1.45, 1.05], 'uaae']],
  squeak: [[0, 1, [1.35, 2, 1.6], 'iei']],
  no: [[0, .42, [.8, .62], 'nu'], [.46, .54, [.78, .72, .5], 'nou']],
  roar: [[0, 1, [.75, 1.2, 1.12, .95, .62], 'uoaao']],
  call: [[0, 1, [.8, 1.3, 1.2, .85], 'uaao']],
  snap: [[0, 1, [1.3, .7], 'ao']],
};
// pitch in hertz, mouth, then how rough, breathy and growling.
const sizes = {
  baby: [560, 1.75, .03, .05, 0, 1.5],
  young: [300, 1.35, .12, .1, 0, 1.35],
  grown: [150, .95, .5, .3, .5, 1.2],
  huge: [88, .7, .75, .45, .6, 1.15],
};

part('dragon', {size: 'baby', mood: 'curious', length: .4, pitch: 1, trill: .35}, ({size, mood, length, pitch, trill}, chance) => {
  if (!sizes[size] || !calls[mood]) throw new Error(`no dragon ${size} ${mood}`);
  const [own, mouth, rough, breath, growl, tilt] = sizes[size], out = new Float32Array(samples(length + .02)), tone = own * pitch * chance.about(1, .03);
  for (const [start, share, pitches, vowel] of calls[mood]) {
    const time = share * length, bend = path(pitches, time), up = growl ? .18 : .12;
    // Little ones roll their call like a purring cat.
    const roll = t => 1 - (growl ? 0 : trill) * smooth(1 - t / time) * (.5 + .5 * Math.sin(t * 2 * Math.PI * 27));
    add(out, voice({length: time, vowel, mouth, rough, breath, growl, tilt, pitch: t => tone * bend(t) * (1 + .012 * Math.sin(t * 38)),
      loud: t => arch(t, time, time * up, time * .55) * roll(t)}, chance), start * length);
  }
  return growl ? driven(out, 1.6) : out;
});

const sung = (notes, each) => path(notes.split(' ').flatMap(note => [hertz(note), hertz(note)]), each * notes.split(' ').length);

part('wizard', {says: 'hum', length: 1.2}, ({says, length}, chance) => {
  const out = new Float32Array(samples(length + .1)), man = {mouth: 1.02, tilt: 1.75, breath: .03, rough: .06};
  const shaken = (pitch, t) => pitch * (1 + .009 * Math.sin(t * 33));
  if (says === 'hum') {
    const notes = ['C3', 'E3', 'D3', 'G2'], each = length / 4;
    notes.forEach((note, i) => {
      const time = each * (i === 3 ? 1.1 : .92), bend = path([hertz(note) * .94, hertz(note), hertz(note)], time);
      add(out, voice({...man, length: time, vowel: 'mm', pitch: t => shaken(bend(t), t), loud: t => arch(t, time, .05, time * .5)}, chance), i * each);
    });
  } else if (says === 'oh') {
    const short = length * .22, long = length * .68, bend = path([118, 112, 150, 235], long);
    add(out, voice({...man, length: short, vowel: 'mm', pitch: () => 112, loud: t => arch(t, short, .03, short * .6)}, chance));
    add(out, voice({...man, length: long, vowel: 'mmo', pitch: t => shaken(bend(t), t), loud: t => arch(t, long, .07, long * .4)}, chance), length * .3);
  } else if (says === 'laugh') {
    const count = 5, each = length / count;
    for (let i = 0; i < count; i++) {
      const time = each * .8, bend = path([178 - i * 12, 150 - i * 10], time), soft = 1 - i * .13;
      add(out, voice({...man, breath: .22, length: time, vowel: i % 2 ? 'ou' : 'oa', pitch: t => shaken(bend(t), t), loud: t => soft * arch(t, time, .035, time * .65)}, chance), i * each);
    }
  } else throw new Error(`the wizard can't say ${says}`);
  return out;
});

part('hen', {count: 2, length: .3}, ({count, length}, chance) => {
  const out = new Float32Array(samples(length + .1)), each = length / count;
  for (let i = 0; i < count; i++) {
    const time = i === count - 1 ? each * .9 : each * .6, bend = path([430, 610, 400], time);
    add(out, voice({length: time, vowel: 'oa', mouth: 1.7, tilt: 1.2, breath: .12, rough: .2, pitch: bend, loud: t => arch(t, time, .012, time * .7)}, chance), i * each);
  }
  return out;
});

part('pig', {count: 2, length: .4}, ({count, length}, chance) => {
  const out = new Float32Array(samples(length + .1)), each = length / count;
  for (let i = 0; i < count; i++) {
    const time = each * .8, bend = path([105, 135, 95], time);
    add(out, voice({length: time, vowel: 'non', mouth: 1.15, tilt: 1.1, breath: .4, rough: .9, growl: .8, pitch: bend,
      loud: t => arch(t, time, .03, time * .6) * (.65 + .35 * Math.sin(t * 2 * Math.PI * 34))}, chance), i * each);
  }
  return out;
});

// Many people at once; some shout lower, some later.
part('crowd', {length: .6, says: 'eai', count: 14}, ({length, says, count}, chance) => {
  const out = new Float32Array(samples(length * 1.3));
  for (let i = 0; i < count; i++) {
    const time = length * chance.between(.75, 1), own = chance.between(125, 330), bend = path([own * .85, own * 1.15, own * .8], time);
    add(out, voice({length: time, vowel: says, mouth: chance.between(.95, 1.3), tilt: 1.4, breath: .2, rough: .2, pitch: bend, loud: t => arch(t, time, .06, time * .6)}, chance),
      chance.next() * length * .15, chance.between(.4, 1) / 3);
  }
  return out;
});
