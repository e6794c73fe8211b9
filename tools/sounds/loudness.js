// The perceived loudness of a sound: its energy, weighted like the ear does (ITU-R BS.1770), in decibels below full scale.
import {rate, samples} from './synth/wave.js';

// Two filters of second order; the ear hears deep tones less and those above 2000 Hz more.
function weighting() {
  const shelf = Math.tan((Math.PI * 1681.9744509555319) / rate),
    q = 0.7071752369554193,
    high = 10 ** (3.99984385397 / 20),
    band = high ** 0.499666774155;
  const pass = Math.tan((Math.PI * 38.13547087613982) / rate),
    r = 0.5003270373253953;
  const a0 = 1 + shelf / q + shelf * shelf,
    c0 = 1 + pass / r + pass * pass;
  return [
    [
      (high + (band * shelf) / q + shelf * shelf) / a0,
      (2 * (shelf * shelf - high)) / a0,
      (high - (band * shelf) / q + shelf * shelf) / a0,
      (2 * (shelf * shelf - 1)) / a0,
      (1 - shelf / q + shelf * shelf) / a0,
    ],
    [1, -2, 1, (2 * (pass * pass - 1)) / c0, (1 - pass / r + pass * pass) / c0],
  ];
}

const filters = weighting();

function weighted(input) {
  let wave = input;
  for (const [b0, b1, b2, a1, a2] of filters) {
    let x1 = 0,
      x2 = 0,
      y1 = 0,
      y2 = 0;
    wave = wave.map(x => {
      const y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
      [x2, x1, y2, y1] = [x1, x, y1, y];
      return y;
    });
  }
  return wave;
}

const level = energy => -0.691 + 10 * Math.log10(energy + 1e-12);

// Returns the energy in overlapping windows, each starting a quarter of its length after the previous one.
function energies(channels, seconds) {
  const length = samples(seconds),
    step = length >> 2,
    found = [],
    sums = channels.map(channel => {
      const sum = new Float64Array(channel.length + 1);
      weighted(channel).forEach((x, i) => {
        sum[i + 1] = sum[i] + x * x;
      });
      return sum;
    });
  const end = channels[0].length;
  for (let i = Math.min(0, end - length); i + length <= Math.max(end, length); i += step)
    found.push(sums.reduce((total, sum) => total + (sum[Math.min(end, i + length)] - sum[Math.max(0, i)]) / length, 0));
  return found;
}

// The loudness of a short sound: that of its loudest fifth of a second, about the time that the ear integrates.
export const effectLoudness = channels => level(Math.max(...energies(channels, 0.2)));

// The loudness of music: the mean without its quiet parts.
export function musicLoudness(channels) {
  const all = energies(channels, 0.4),
    mean = list => list.reduce((sum, x) => sum + x, 0) / (list.length || 1);
  const heard = all.filter(x => level(x) > -70);
  return level(mean(heard.filter(x => level(x) > level(mean(heard)) - 10)));
}
