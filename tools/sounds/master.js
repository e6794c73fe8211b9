// The last step for every sound: trims it to its length, sets its loudness and softens its edges.
import {effectLoudness, musicLoudness} from './loudness.js';
import {filtered} from './synth/filter.js';
import {decibels, mixed, samples, smooth} from './synth/wave.js';

const ceiling = decibels(-2.5),
  ahead = samples(0.004);

// A limiter: reduces the volume before a peak and slowly restores it, so that nothing is clipped. In loops the end is followed by
// the start.
function limited(channels, loops) {
  const length = channels[0].length,
    gain = new Float32Array(length).fill(1);
  channels.forEach(channel =>
    channel.forEach((x, i) => {
      gain[i] = Math.min(gain[i], ceiling / Math.max(ceiling, Math.abs(x)));
    }),
  );
  for (const round of loops ? [0, 1] : [0]) {
    // in a loop, the second pass starts with the gain at the end of the first
    let now = round ? gain[length - 1] : 1;
    for (let i = 0; i < length; i++) gain[i] = now = Math.min(gain[i], mixed(now, 1, 1 / 4000));
    for (let i = length - 1, next = round || !loops ? 1 : gain[0]; i >= 0; i--) gain[i] = next = Math.min(gain[i], next + 1 / ahead);
  }
  return channels.map(channel => channel.map((x, i) => x * gain[i]));
}

// Cuts silence at both ends and fades out sounds that are longer than listed.
function fitted(channels, seconds) {
  const peak = Math.max(...channels.map(each => each.reduce((top, x) => Math.max(top, Math.abs(x)), 0)));
  const begin = Math.min(...channels.map(each => each.findIndex(x => Math.abs(x) > peak * decibels(-45))));
  channels = channels.map(each => each.subarray(Math.max(0, begin - samples(0.002))));
  const heard = Math.max(...channels.map(each => each.findLastIndex(x => Math.abs(x) > peak * decibels(-62)))) + 1;
  const length = Math.min(heard, samples(seconds * 1.12 + 0.05)),
    fade = heard > length ? length * 0.45 : Math.min(samples(0.01), length * 0.2);
  return channels.map(each => each.subarray(0, length).map((x, i) => x * smooth(i / samples(0.002)) * smooth((length - i) / fade)));
}

// seconds: the listed length; loudness: the target, in decibels below full scale.
export function mastered(channels, seconds, loudness) {
  const {loops} = channels,
    cleaned = channels.map(each => filtered(filtered(each, 'high', 45, loops), 'low', 11000, loops)); // no rumble, no hiss
  const whole = loops ? cleaned : fitted(cleaned, seconds);
  const gain = decibels(loudness - (loops && seconds > 5 ? musicLoudness : effectLoudness)(whole));
  return limited(
    whole.map(each => each.map(x => x * gain)),
    loops,
  );
}
