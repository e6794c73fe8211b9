// The voices on the island: dragons of every size, the old wizard, hen and pig, a crowd.
import {voice} from '../synth/voice.js';
import {add, arch, driven, path, samples, smooth} from '../synth/wave.js';
import {part} from './part.js';

// Says syllables [start, duration, pitches, vowels]. length and pitch are factors for these numbers. up, down: shares of
// a syllable in which it gets louder and softer. trill(share, t): varies the loudness. throat: other parameters of
// voice().
function say(syllables, {length, pitch = 1, up = 0.15, down = 0.55, trill = () => 1, ...throat}, chance) {
  const end = Math.max(...syllables.map(([at, share]) => at + share)) * length;
  const out = new Float32Array(samples(end + 0.02));
  for (const [at, share, pitches, vowel] of syllables) {
    const time = share * length;
    const bend = path(pitches, time);
    const sound = voice(
      {
        ...throat,
        length: time,
        vowel,
        pitch: t => pitch * bend(t) * (1 + 0.01 * Math.sin(t * 35)),
        loud: t => arch(t, time, time * up, time * down) * trill(t / time, t),
      },
      chance,
    );
    add(out, sound, at * length);
  }
  return out;
}

const wave = (hertz, t) => Math.sin(t * 2 * Math.PI * hertz);

// prettier-ignore
const calls = {
  curious: [[0, .36, [.95, 1.05], 'uu'], [.38, .62, [1, 1.05, 1.55], 'uei']],
  happy: [[0, .4, [1, 1.45, 1.25], 'uei'], [.45, .55, [1.15, 1.8, 1.5], 'uai']],
  peep: [[0, 1, [1.1, 1.4, 1.25], 'uiu']],
  cry: [[0, 1, [.9, 1.5, 1.45, 1.05], 'uaae']],
  squeak: [[0, 1, [1.35, 2, 1.6], 'iei']],
  no: [[0, .42, [.8, .62], 'nu'], [.46, .54, [.78, .72, .5], 'nou']],
  roar: [[0, 1, [.75, 1.2, 1.12, .95, .62], 'uoaao']],
  call: [[0, 1, [.8, 1.3, 1.2, .85], 'uaao']],
};
// prettier-ignore
const dragons = {
  baby: {pitch: 560, mouth: 1.75, tilt: 1.5, rough: .03, breath: .05},
  young: {pitch: 300, mouth: 1.35, tilt: 1.35, rough: .12, breath: .1},
  grown: {pitch: 150, mouth: .95, tilt: 1.2, rough: .5, breath: .3, growl: .5},
  huge: {pitch: 88, mouth: .7, tilt: 1.15, rough: .75, breath: .45, growl: .6},
};
part('dragon', {size: 'baby', mood: 'curious', length: 0.4, pitch: 1}, ({size, mood, length, pitch}, chance) => {
  const dragon = dragons[size];
  if (!dragon || !calls[mood]) throw new Error(`no dragon ${size} ${mood}`);
  const own = {...dragon, length, pitch: dragon.pitch * pitch * chance.about(1, 0.03)};
  if (dragon.growl) return driven(say(calls[mood], own, chance), 1.6);
  // Little ones roll their call like a purring cat.
  return say(calls[mood], {...own, trill: (share, t) => 1 - 0.35 * smooth(1 - share) * (0.5 + 0.5 * wave(27, t))}, chance);
});

// prettier-ignore
const wizard = {
  hum: [[0, .23, [123, 131, 131], 'mm'], [.25, .23, [155, 165, 165], 'mm'], [.5, .23, [138, 147, 147], 'mm'], [.75, .27, [92, 98, 98], 'mm']],
  oh: [[0, .22, [112], 'mm'], [.3, .68, [118, 112, 150, 235], 'mmo']],
  laugh: [[0, .16, [178, 150], 'oa'], [.2, .16, [166, 140], 'ou'], [.4, .16, [154, 130], 'oa'], [.6, .16, [142, 120], 'ou'], [.8, .16, [130, 110], 'oa']],
};
part('wizard', {says: 'hum', length: 1.2}, ({says, length}, chance) => {
  if (!wizard[says]) throw new Error(`the wizard can't say ${says}`);
  const man = {mouth: 1.02, tilt: says === 'laugh' ? 1.75 : 1, rough: 0.06, breath: says === 'laugh' ? 0.22 : 0.03};
  return say(wizard[says], {...man, length}, chance);
});

// The same syllable several times.
const again = (count, [share, ...syllable]) => Array.from({length: count}, (_, i) => [i / count, share / count, ...syllable]);

part('hen', {count: 2, length: 0.3}, ({count, length}, chance) =>
  say(again(count, [0.75, [430, 610, 400], 'oa']), {length, up: 0.1, down: 0.7, mouth: 1.7, tilt: 1.2, breath: 0.12, rough: 0.2}, chance),
);

part('pig', {count: 2, length: 0.4}, ({count, length}, chance) => {
  const pig = {mouth: 1.15, tilt: 1.1, breath: 0.4, rough: 0.9, growl: 0.8, trill: (share, t) => 0.65 + 0.35 * wave(34, t)};
  return say(again(count, [0.8, [105, 135, 95], 'non']), {...pig, length}, chance);
});

// Many people at once; some shout lower, some later.
part('crowd', {length: 0.6, says: 'eai', count: 14}, ({length, says, count}, chance) => {
  const out = new Float32Array(samples(length * 1.3));
  for (let i = 0; i < count; i++) {
    const person = {length, pitch: chance.between(125, 330), mouth: chance.between(0.95, 1.3), tilt: 1.4, breath: 0.2, rough: 0.2};
    add(out, say([[chance.next() * 0.15, chance.between(0.75, 1), [0.85, 1.15, 0.8], says]], person, chance), 0, chance.between(0.4, 1));
  }
  return out;
});
