// The frequency spectrum of a sound over time.
import {rate} from './synth/wave.js';

// Energies of the frequencies from 0 to half the rate, of `size` values around a place in the wave.
export function spectrumAt(wave, middle, size = 2048) {
  const re = new Float64Array(size),
    im = new Float64Array(size);
  for (let i = 0; i < size; i++) re[i] = (wave[middle - size / 2 + i] ?? 0) * (0.5 - 0.5 * Math.cos((2 * Math.PI * i) / size));
  for (let i = 1, j = 0; i < size; i++) {
    let bit = size >> 1;
    for (; j & bit; bit >>= 1) j ^= bit;
    j ^= bit;
    if (i < j) [re[i], re[j]] = [re[j], re[i]];
  }
  for (let half = 1; half < size; half *= 2)
    for (let k = 0; k < half; k++) {
      const c = Math.cos((Math.PI * k) / half),
        s = -Math.sin((Math.PI * k) / half);
      for (let i = k; i < size; i += 2 * half) {
        const j = i + half,
          x = re[j] * c - im[j] * s,
          y = re[j] * s + im[j] * c;
        re[j] = re[i] - x;
        im[j] = im[i] - y;
        re[i] += x;
        im[i] += y;
      }
    }
  return Float64Array.from({length: size / 2}, (_, i) => ((re[i] ** 2 + im[i] ** 2) / size ** 2) * 16);
}

// The spectral centroid in hertz, and the share of the energy above 5000 Hz.
export function colour(wave) {
  let sum = 0,
    weighted = 0,
    high = 0;
  for (let at = 1024; at < wave.length + 1024; at += 1024)
    spectrumAt(wave, at).forEach((energy, i) => {
      const frequency = (i * rate) / 2048;
      sum += energy;
      weighted += energy * frequency;
      if (frequency > 5000) high += energy;
    });
  return {middle: weighted / sum, high: high / sum};
}
