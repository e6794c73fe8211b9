// Tones without an instrument: hums, glows, rising power, sweeps of a spring.
import {Filter} from '../synth/filter.js';
import {add, arch, falling, hertz, inScale, path, rate, samples, smooth, wave} from '../synth/wave.js';
import {part} from './part.js';
import {struck} from './struck.js';

const list = text =>
  String(text)
    .split(/[\s>]+/)
    .map(hertz);

// Several soft tones with slowly changing loudness: "C3 G3 E4".
part('hum', {notes: 'C3 G3', length: 0.8, up: 0.3, bright: 0.3}, ({notes, length, up, bright}, chance) => {
  const out = new Float32Array(samples(length));
  for (const tone of list(notes))
    for (const detune of [-0.004, 0.003]) {
      const phase = chance.between(0, 6),
        sway = chance.between(3, 7);
      let turn = chance.next();
      add(
        out,
        wave(length, t => {
          turn += (tone * (1 + detune)) / rate;
          const angle = turn * 2 * Math.PI;
          return (
            (Math.sin(angle) + bright * Math.sin(angle * 2) + bright * bright * Math.sin(angle * 3)) *
            (0.75 + 0.25 * Math.sin(phase + t * sway))
          );
        }),
        0,
        0.3,
      );
    }
  return out.map((x, i) => x * arch(i / rate, length, length * up, length * (1 - up)));
});

// A tone that glides: "C4>C5>G5". wobble: how much it trembles.
part('glide', {pitch: 'C4>C5', length: 0.4, up: 0.2, bright: 0.25, wobble: 0}, ({pitch, length, up, bright, wobble}) => {
  const bend = path(list(pitch), length);
  let turn = 0;
  return wave(length, t => {
    turn += (bend(t) * (1 + wobble * 0.04 * Math.sin(t * 2 * Math.PI * 11))) / rate;
    const angle = turn * 2 * Math.PI;
    return (
      (Math.sin(angle) + bright * Math.sin(2 * angle) + bright * bright * Math.sin(3 * angle)) *
      arch(t, length, length * up, length * (1 - up))
    );
  });
});

// Many small glass bells that play notes of the scale, from one pitch to another.
part('sparkle', {count: 10, length: 0.5, from: 'C6', to: 'C8', spread: 1}, ({count, length, from, to, spread}, chance) => {
  const low = hertz(from),
    steps = Math.log2(hertz(to) / low) * 5,
    out = new Float32Array(samples(length + 0.5));
  for (let i = 0; i < count; i++) {
    const step = Math.max(0, Math.round((steps * i) / Math.max(1, count - 1) + chance.between(-1.2, 1.2))),
      place = i / count;
    add(
      out,
      struck('gem', low * 2 ** (inScale(step) / 12), chance, {ring: 0.9, hard: 0.6}),
      place ** spread * length,
      chance.between(0.4, 1) * (1 - 0.5 * place),
    );
  }
  return out;
});

// Growing power: a chord with noise that gets louder, higher and brighter.
part('power', {notes: 'C3 G3 C4', length: 0.8, rise: 12, air: 0.3}, ({notes, length, rise, air}, chance) => {
  const filter = new Filter(300, 2),
    tones = list(notes).map(tone => ({tone, turn: chance.next()}));
  return wave(length, (t, i) => {
    const share = t / length,
      bend = 2 ** ((rise * smooth(share)) / 12);
    let sum = 0;
    for (const each of tones) {
      each.turn += (each.tone * bend) / rate;
      const angle = each.turn * 2 * Math.PI;
      sum += Math.sin(angle) + 0.4 * share * Math.sin(2 * angle) + 0.2 * share * Math.sin(3 * angle);
    }
    if (i % 16 === 0) filter.tune(300 + 2600 * share * share);
    return (
      ((sum / tones.length) * (0.8 + 0.2 * Math.sin(t * 2 * Math.PI * (6 + 14 * share))) + filter.run(chance.noise()).middle * air * 3) *
      share ** 1.3 *
      smooth((length - t) / (length * 0.08))
    );
  });
});

// A spring or a rubber ball: jumps up in pitch and trembles.
part('boing', {pitch: 'C4', to: 'G5', length: 0.22}, ({pitch, to, length}) => {
  const bend = path([hertz(pitch), hertz(to)], length * 0.7);
  let turn = 0;
  return wave(length, t => {
    turn += (bend(t) * (1 + 0.05 * Math.sin(t * 2 * Math.PI * 34) * falling(t, length))) / rate;
    const angle = turn * 2 * Math.PI;
    return (Math.sin(angle) + 0.2 * Math.sin(2 * angle)) * smooth(t * 250) * falling(t, length * 1.6) * smooth((length - t) * 60);
  });
});
