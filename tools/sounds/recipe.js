// Makes a sound from its recipe: wood 620 + coins 3 at=.1 gain=-6 + room hall.
import {readRecipe, settingsOf} from '../lib/recipe.js';
import {changes, parts} from './parts/part.js';
import './parts/struck.js';
import './parts/air.js';
import './parts/voices.js';
import './parts/tools.js';
import './parts/magic.js';
import './parts/music.js';
import './parts/whole.js';
import {effectLoudness} from './loudness.js';
import {Chance} from './synth/chance.js';
import {add, decibels, rate} from './synth/wave.js';

// Makes all parts equally loud, so that `gain` determines their balance.
function evened(made) {
  const both = Array.isArray(made) ? made : [made, made];
  return {both, level: made.loops ? 1 : decibels(-20 - effectLoudness(both))};
}

const placing = {at: 0, gain: 0, pan: 0, times: 1, every: 0.1};

// Panning with constant loudness.
const sides = pan => [Math.cos(((pan + 1) * Math.PI) / 4), Math.sin(((pan + 1) * Math.PI) / 4)].map(x => x * Math.SQRT2);

function place(channels, both, seconds, gain, pan) {
  const length = Math.round(seconds * rate) + both[0].length;
  if (length > channels[0].length)
    channels = Object.assign(
      channels.map(old => add(new Float32Array(length), old)),
      {loops: channels.loops},
    );
  sides(pan).forEach((level, side) => add(channels[side], both[side], seconds, gain * level));
  return Object.assign(channels, {loops: channels.loops || both.loops});
}

// Returns two channels, with `loops` set if the end leads back to the start. name: seed for random numbers.
export function play(recipe, name) {
  let channels = [new Float32Array(1), new Float32Array(1)];
  readRecipe(recipe).forEach(({name: part, words, settings}, number) => {
    if (changes.has(part)) {
      const {defaults, make} = changes.get(part),
        {loops} = channels;
      channels = make(channels, settingsOf(part, defaults, words, settings));
      channels.loops ||= loops;
      return;
    }
    if (!parts.has(part)) throw new Error(`no part ${part}`);
    const {defaults, make} = parts.get(part),
      own = settingsOf(part, {...defaults, ...placing}, words, settings),
      chance = new Chance(`${name} ${number}`);
    for (let i = 0; i < own.times; i++) {
      const {both, level} = evened(make(own, chance));
      channels = place(channels, both, own.at + i * own.every, level * decibels(own.gain), own.pan);
    }
  });
  return channels;
}
