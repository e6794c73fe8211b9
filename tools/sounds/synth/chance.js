// Random numbers with a text as seed, so that every build gives the same sounds.
export class Chance {
  #state;

  constructor(text) {
    this.#state = 2166136261;
    for (const letter of text) this.#state = Math.imul(this.#state ^ letter.codePointAt(0), 16777619);
  }

  next() {
    // 0 to 1
    this.#state = (this.#state + 0x6d2b79f5) | 0;
    let x = Math.imul(this.#state ^ (this.#state >>> 15), 1 | this.#state);
    x = (x + Math.imul(x ^ (x >>> 7), 61 | x)) ^ x;
    return ((x ^ (x >>> 14)) >>> 0) / 4294967296;
  }

  between(low, high) {
    return low + (high - low) * this.next();
  }
  about(value, share) {
    return value * this.between(1 - share, 1 + share);
  }
  noise() {
    return this.next() * 2 - 1;
  }
}
