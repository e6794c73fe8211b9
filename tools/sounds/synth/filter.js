// A filter whose frequency may move while it runs. run() splits its input into `low`, `middle` and `high` frequencies.
import {rate} from './wave.js';

export class Filter {
  #a = 0;
  #b = 0;
  #frequency = 0;
  #g = 0;

  // q: 0.7 is neutral, higher values ring at the frequency.
  constructor(frequency, q = 0.7) {
    this.damping = 1 / q;
    this.tune(frequency);
  }

  tune(frequency) {
    if (frequency === this.#frequency) return;
    this.#frequency = frequency;
    this.#g = Math.tan((Math.PI * Math.min(frequency, rate * 0.45)) / rate);
  }

  run(input) {
    const g = this.#g,
      high = (input - (g + this.damping) * this.#a - this.#b) / (1 + g * (g + this.damping));
    const middle = g * high + this.#a,
      low = g * middle + this.#b;
    this.#a = g * high + middle;
    this.#b = g * middle + low;
    this.low = low;
    this.middle = middle * this.damping; // as loud as the input at its frequency
    this.high = high;
    return this;
  }
}

// loops: the end is followed by the start, so the filter begins as if the last round had just ended.
export function filtered(input, kind, frequency, loops = false) {
  const filter = new Filter(frequency);
  if (loops) input.subarray(-rate / 2).forEach(x => filter.run(x));
  return input.map(x => filter.run(x)[kind]);
}
