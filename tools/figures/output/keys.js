// Turns poses into the fewest key frames whose straight movement stays close to them.
import {lerp, range} from '../draw/geometry.js';

const WEIGHT = [1, 1, 40, 40, .6, 12], TOLERANCE = .45; // pixels, scale, degrees, opacity

// The first pose again, turned on to it the short way, so that what goes round and round doesn't spin back.
const closing = ([x, y, sx, sy, turn, alpha], last) => [x, y, sx, sy, turn + 360 * Math.round((last[4] - turn) / 360), alpha];

/* All poses of a movement: for each part (in order) a list of frames + 1 poses [x, y, scale x, scale y, turn, opacity].
   The last one is the first again, so that a loop closes; a movement that is played once ends where it ended.
   Opacity is the part's own. */
export function samples(parts, {frames, pose, once}) {
  const all = range(frames).map(f => parts.map(pose(f)));
  return parts.map((_, i) => [...all.map(a => a[i]), once ? all[frames - 1][i] : closing(all[0][i], all[frames - 1][i])]);
}

// Frames that must be keys, the first included. A key never turns by half a circle or more: the way round would be lost.
export function keysOf(poses) {
  const keep = [0];
  const split = (a, b) => {
    let worst = TOLERANCE, at = 0;
    for (let f = a + 1; f < b; f++) {
      const e = Math.max(...WEIGHT.map((w, i) => w * Math.abs(lerp(poses[a][i], poses[b][i], (f - a) / (b - a)) - poses[f][i])));
      if (e > worst) { worst = e; at = f; }
    }
    if (!at && b - a > 1 && Math.abs(poses[a][4] - poses[b][4]) > 150) at = (a + b) >> 1;
    if (!at) return;
    split(a, at);
    keep.push(at);
    split(at, b);
  };
  split(0, poses.length - 1);
  return keep;
}

export const number = v => (v.toFixed(Math.abs(v) < 3 ? 3 : 1).replace(/\.?0+$/, '') || '0').replace(/^-0$/, '0');
