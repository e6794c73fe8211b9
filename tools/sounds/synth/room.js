// The room around a sound: eight echoes that feed each other until they fade.
import {falling, rate, samples} from './wave.js';

const delays = [0.0297, 0.0371, 0.0411, 0.0437, 0.0531, 0.0573, 0.0617, 0.0673]; // of a large room, in seconds

// name: [size, seconds until the echo is gone, frequency above which walls absorb it, loudness]
export const rooms = {
  none: [0, 0, 0, 0],
  wood: [0.45, 0.45, 4200, 0.1],
  hall: [1, 1.5, 3800, 0.16],
  cave: [1.3, 2.2, 2400, 0.3],
  sky: [1.1, 1.1, 5000, 0.1],
};

// Takes and returns two channels. The result is longer by the room's time.
export function inRoom([left, right], name, loudness = 1) {
  const room = rooms[name];
  if (!room) throw new Error(`no room ${name}`);
  const [size, time, damping, level] = room;
  if (!level) return [left, right];
  const length = left.length + samples(time),
    out = [new Float32Array(length), new Float32Array(length)];
  const lines = delays.map(delay => ({
    buffer: new Float32Array(Math.round(delay * size * rate)),
    at: 0,
    low: 0,
    back: falling(delay * size, time),
  }));
  const soft = 1 - Math.exp((-2 * Math.PI * damping) / rate),
    before = samples(0.008 * size);
  const wet = level * loudness,
    count = lines.length,
    bass = {left: 0, right: 0},
    values = new Float32Array(count);
  for (let i = 0; i < length; i++) {
    const l = left[i - before] ?? 0,
      r = right[i - before] ?? 0;
    bass.left += (l - bass.left) * 0.025; // the deepest tones get no echo
    bass.right += (r - bass.right) * 0.025;
    let sum = 0;
    for (let n = 0; n < count; n++) {
      const line = lines[n];
      line.low += (line.buffer[line.at] - line.low) * soft;
      sum += values[n] = line.low * line.back;
    }
    sum *= 2 / count;
    let a = 0,
      b = 0;
    for (let n = 0; n < count; n++) {
      const line = lines[n];
      line.buffer[line.at] = (n % 2 ? r - bass.right : l - bass.left) + values[n] - sum;
      if (++line.at === line.buffer.length) line.at = 0;
      if (n % 2) b += n & 2 ? -values[n] : values[n];
      else a += n & 2 ? -values[n] : values[n];
    }
    out[0][i] = (left[i] ?? 0) + a * wet;
    out[1][i] = (right[i] ?? 0) + b * wet;
  }
  return out;
}
