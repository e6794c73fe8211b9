// Air, water, fire and earth: filtered noise. up: share of the length in which the sound gets louder.
import {Filter} from '../synth/filter.js';
import {add, arch, falling, path, rate, samples, smooth, wave} from '../synth/wave.js';
import {part} from './part.js';

const points = text =>
  String(text)
    .split(/[\s>]+/)
    .map(Number);

// Moving air: "300>1800>600" are the pitches that it passes through. narrow: higher values give more tone and less air.
export function rush(pitches, length, narrow, up, chance) {
  const filter = new Filter(1000, narrow),
    pitch = path(pitches, length),
    low = new Filter(200, 0.7);
  return wave(length, (t, i) => {
    if (i % 16 === 0) filter.tune(pitch(t));
    return low.run(filter.run(chance.noise()).middle).high * arch(t, length, length * up, length * (1 - up)) * 3;
  });
}
part('whoosh', {pitch: '300>1600>500', length: 0.4, narrow: 1.5, up: 0.45}, ({pitch, length, narrow, up}, chance) =>
  rush(points(pitch), length, narrow, up, chance),
);

// Gusts that swell and sink, with a whistling edge.
part('wind', {length: 1.2, pitch: 500, narrow: 4}, ({length, pitch, narrow}, chance) => {
  const tones = [1, 1.5, 2.2].map(times => ({
    filter: new Filter(pitch * times, narrow * 1.5),
    phase: chance.between(0, 6),
    speed: chance.between(3, 6),
    times,
  }));
  const air = new Filter(pitch, 0.7);
  return wave(length, (t, i) => {
    const noise = chance.noise();
    let sum = air.run(noise).low * 0.5;
    for (const tone of tones) {
      const sway = Math.sin(tone.phase + t * tone.speed);
      if (i % 16 === 0) tone.filter.tune(pitch * tone.times * (1 + 0.25 * sway));
      sum += (tone.filter.run(noise).middle * (0.7 + 0.5 * sway)) / tone.times;
    }
    return sum * arch(t, length, length * 0.4, length * 0.55) * 2;
  });
});

// Many short, dry sounds: leaves, straw, paper, gravel. size: seconds of each; pitch: its middle frequency.
export function rustle({length, pitch, count, size, up}, chance) {
  const out = new Float32Array(samples(length + size * 2));
  for (let n = 0; n < count; n++) {
    const at = chance.next() * length,
      filter = new Filter(chance.between(0.6, 1.5) * pitch, 1.2),
      time = size * chance.between(0.4, 1.6);
    const grain = wave(time, t => filter.run(chance.noise()).middle * arch(t, time, time * 0.3, time * 0.7));
    add(out, grain, at, chance.between(0.2, 1) * arch(at, length, length * up, length * (1 - up)));
  }
  return out;
}
const dry = (name, defaults) => part(name, {length: 0.35, pitch: 3000, count: 60, size: 0.02, up: 0.3, ...defaults}, rustle);
dry('leaves', {pitch: 3200, count: 70, size: 0.025});
dry('straw', {pitch: 2500, count: 45, size: 0.018});
dry('paper', {pitch: 2400, count: 40, size: 0.03, up: 0.5});
dry('gravel', {pitch: 900, count: 90, size: 0.03, up: 0.15});
dry('cloth', {pitch: 1100, count: 50, size: 0.05, up: 0.4});

// A shell or wood that breaks: few sharp cracks, close to each other.
part('crack', {length: 0.3, pitch: 1800, count: 9, size: 0.008}, ({length, pitch, count, size}, chance) => {
  const out = new Float32Array(samples(length + 0.1));
  for (let n = 0; n < count; n++) {
    const filter = new Filter(pitch * chance.between(0.6, 1.7), 2.5),
      time = size * chance.between(1, 4);
    add(
      out,
      wave(time * 2, t => filter.run(chance.noise()).middle * falling(t, time) * smooth(t * 1500)),
      length * (n / count) ** 1.3 * chance.about(1, 0.2),
      chance.between(0.3, 1),
    );
  }
  return out;
});

// A soft blow of air: smoke, a cushion, a fire ball that goes up.
part('puff', {length: 0.35, pitch: 700, up: 0.08}, ({length, pitch, up}, chance) => {
  const filter = new Filter(pitch, 0.8);
  return wave(length, (t, i) => {
    if (i % 16 === 0) filter.tune(pitch * (0.35 + 0.65 * falling(t, length * 1.5)));
    return filter.run(chance.noise()).low * falling(t, length) * smooth(t / (length * up)) * smooth((length - t) * 30) * 2.4;
  });
});

// An explosion as in a cartoon: a deep thump that sinks, a cloud of noise, no sharp edge.
part('boom', {length: 1, pitch: 70, dust: 900, up: 0.008}, ({length, pitch, dust, up}, chance) => {
  const cloud = new Filter(dust, 0.7),
    rumble = new Filter(160, 0.8);
  let turn = 0;
  return wave(length, (t, i) => {
    turn += (pitch * (0.55 + 1.4 * falling(t, 0.18))) / rate;
    if (i % 16 === 0) cloud.tune(dust * (0.2 + 0.8 * falling(t, length * 0.9)));
    const noise = chance.noise(),
      body = Math.sin(turn * 2 * Math.PI) * falling(t, length * 0.8);
    const air = cloud.run(noise).low * falling(t, length * 0.7) * 1.8 + rumble.run(noise).low * falling(t, length * 1.4) * 2.2;
    return Math.tanh((body * 1.1 + air) * 1.2) * smooth(t / up) * smooth((length - t) * 12);
  });
});

// Thunder: the clap tears, then rolls away.
part('thunder', {length: 1, pitch: 1600}, ({length, pitch}, chance) => {
  const tear = new Filter(pitch, 0.8),
    roll = new Filter(150, 0.9);
  let crackle = 0,
    swell = 0;
  return wave(length, (t, i) => {
    if (i % 90 === 0) crackle = chance.next() ** 3 * falling(t, 0.35);
    if (i % 3000 === 0) swell = chance.between(0.3, 1);
    const noise = chance.noise();
    return (
      (tear.run(noise).low * (crackle * 2.4 + falling(t, 0.16) * 0.8) + roll.run(noise).low * swell * 3 * falling(t, length * 1.6)) *
      smooth(t * 300) *
      smooth((length - t) * 8)
    );
  });
});

// Water: a wave that breaks and runs out.
part('surf', {length: 1.2, pitch: 1400}, ({length, pitch}, chance) => {
  const body = new Filter(400, 0.7),
    foam = new Filter(pitch, 0.6),
    fizz = new Filter(3600, 0.9);
  let drops = 0;
  return wave(length, (t, i) => {
    if (i % 60 === 0) drops = chance.next() ** 2;
    if (i % 16 === 0) foam.tune(pitch * (0.4 + 0.8 * smooth(t / (length * 0.35)) - 0.5 * smooth((t - length * 0.4) / length)));
    const noise = chance.noise(),
      crest = arch(t, length, length * 0.3, length * 0.65);
    return (
      (body.run(noise).low * 1.4 + foam.run(noise).low + fizz.run(noise).middle * drops * 0.5 * smooth((t - length * 0.2) * 6)) * crest
    );
  });
});

// Fire: a low roar with crackles.
part('fire', {length: 0.8, pitch: 500, up: 0.2}, ({length, pitch, up}, chance) => {
  const body = new Filter(pitch, 0.8),
    spark = new Filter(2600, 2);
  let flicker = 1,
    snap = 0;
  return wave(length, (t, i) => {
    if (i % 700 === 0) flicker += (chance.between(0.5, 1.2) - flicker) * 0.6;
    if (chance.next() < 0.0006) snap = 1;
    snap *= 0.994;
    const noise = chance.noise();
    return (body.run(noise).low * flicker * 2 + spark.run(noise).middle * snap * 0.5) * arch(t, length, length * up, length * (1 - up));
  });
});

// Air bubbles and drops: a tone that jumps up.
export function bubble(pitch, chance, length = 0.09) {
  let turn = 0;
  return wave(length, t => {
    turn += (pitch * (1 + 1.1 * smooth(t / length))) / rate;
    return Math.sin(turn * 2 * Math.PI) * falling(t, length * 1.1) * smooth(t * 400) * smooth((length - t) * 200);
  });
}
part('bubbles', {count: 8, length: 0.6, pitch: 420, range: 2, rise: 0}, ({count, length, pitch, range, rise}, chance) => {
  const out = new Float32Array(samples(length + 0.15));
  for (let n = 0; n < count; n++)
    add(
      out,
      bubble(pitch * range ** chance.next() * 2 ** ((rise * n) / count / 12), chance, chance.between(0.05, 0.11)),
      (length * (n + chance.next() * 0.8)) / count,
      chance.between(0.4, 1),
    );
  return out;
});
part('drop', {pitch: 700, length: 0.1}, ({pitch, length}, chance) => bubble(pitch, chance, length));
// A hollow little pop.
part('pop', {pitch: 380, length: 0.07, air: 0.3}, ({pitch, length, air}, chance) => {
  const filter = new Filter(pitch * 4, 0.8);
  let turn = 0;
  return wave(length, t => {
    turn += (pitch * (0.6 + 1.6 * smooth(t / length))) / rate;
    return (
      (Math.sin(turn * 2 * Math.PI) + filter.run(chance.noise()).low * air * falling(t, length * 0.4)) *
      falling(t, length * 1.3) *
      smooth(t * 700) *
      smooth((length - t) * 150)
    );
  });
});
