// Things that rub, creak and bite.
import {Filter} from '../synth/filter.js';
import {add, arch, falling, hertz, path, rate, samples, smooth, wave} from '../synth/wave.js';
import {rustle} from './air.js';
import {part} from './part.js';
import {struck} from './struck.js';

// Teeth that rub over wood or metal, each with a small push. teeth: their number per second, over time.
function rubbed({length, teeth, pitch, narrow, up}, chance) {
  const tones = [1, 1.7, 2.6].map(times => new Filter(pitch * times, narrow)),
    speed = path(teeth, length);
  let turn = 0,
    push = 0;
  return wave(length, t => {
    turn += speed(t) / rate;
    if (turn > 1) {
      turn -= chance.about(1, 0.12);
      push = chance.between(0.6, 1);
    }
    push *= 0.985;
    const noise = chance.noise() * push;
    return tones.reduce((sum, tone, i) => sum + tone.run(noise).middle / (i + 1), 0) * arch(t, length, length * up, length * 0.4) * 2;
  });
}

// One stroke of a saw, down or back.
part('saw', {length: 0.3, pitch: 900}, ({length, pitch}, chance) =>
  rubbed({length, pitch, narrow: 2, up: 0.3, teeth: [60, 110, 80]}, chance),
);
// A hinge or a leaning tree.
part('creak', {length: 0.35, pitch: 420, teeth: 45}, ({length, pitch, teeth}, chance) =>
  rubbed({length, pitch, narrow: 9, up: 0.25, teeth: [teeth * 0.7, teeth, teeth * 1.5]}, chance),
);
// Stone over stone.
part('grind', {length: 0.6, pitch: 170}, ({length, pitch}, chance) => {
  const stones = rustle({length, pitch: 700, count: Math.round(length * 160), size: 0.03, up: 0.2}, chance);
  return add(rubbed({length, pitch, narrow: 1.5, up: 0.2, teeth: [35, 50, 42]}, chance), stones, 0, 0.5);
});

// A blade that leaves its sheath or cuts the air: a thin metal tone that rises out of a hiss.
part('blade', {length: 0.3, pitch: 2100, ring: 1}, ({length, pitch, ring}, chance) => {
  const out = new Float32Array(samples(length + 0.5 * ring)),
    bend = path([0.75, 0.95, 1.15], length);
  const edges = [1, 1.48, 2.07].map(times => ({filter: new Filter(pitch * times, 14), times}));
  add(
    out,
    wave(length, (t, i) => {
      const noise = chance.noise();
      let sum = 0;
      for (const {filter, times} of edges) {
        if (i % 16 === 0) filter.tune(pitch * times * bend(t));
        sum += filter.run(noise).middle / times;
      }
      return sum * arch(t, length, length * 0.6, length * 0.35) * 3;
    }),
  );
  return add(out, struck('iron', pitch * 1.1, chance, {ring: ring * 0.9, hard: 0.6}), length * 0.75, 0.22);
});

// Jaws that close on something: a snap, something soft, a crunch.
part('bite', {pitch: 'F3', juice: 0.4, length: 0.22}, ({pitch: tone, juice, length}, chance) => {
  const pitch = hertz(tone),
    out = new Float32Array(samples(length + 0.15)),
    wet = new Filter(900, 1.5);
  add(out, struck('bone', pitch * 3.2 * chance.about(1, 0.12), chance, {hard: 0.7}), 0, 0.7);
  add(out, struck('skin', pitch * 0.7 * chance.about(1, 0.1), chance, {ring: 0.5, hard: 0.5}));
  add(out, rustle({length: length * 0.8, pitch: 1300, count: 22, size: 0.012, up: 0.15}, chance), 0.005, 0.8);
  return add(
    out,
    wave(length, t => wet.run(chance.noise()).middle * juice * (1 + Math.sin(t * 2 * Math.PI * 46)) * falling(t, length) * smooth(t * 60)),
    0.01,
  );
});

// A heavy blow of a claw or of magic: body, air and a little grit.
part('blow', {pitch: 'G2', length: 0.3, grit: 0.4}, ({pitch, length, grit}, chance) => {
  const out = new Float32Array(samples(length + 0.1)),
    air = new Filter(1100, 0.8);
  add(out, struck('skin', hertz(pitch) * chance.about(1, 0.1), chance, {ring: 0.8, hard: 0.7}));
  return add(
    out,
    wave(length, (t, i) => {
      if (i % 16 === 0) air.tune(1500 * (0.25 + 0.75 * falling(t, length)));
      return air.run(chance.noise()).low * falling(t, length * 0.8) * smooth(t * 500) * grit * 2.5 * smooth((length - t) * 40);
    }),
  );
});
