// Reduces poses to the fewest key frames whose linear interpolation stays close to them.
import {lerp, range} from '../draw/geometry.js';

const WEIGHT = [1, 1, 40, 40, .6, 12], TOLERANCE = .45; // weights of x, y, scale x, scale y, turn, opacity
const JUMP = 6; // weighted the same way: a larger change within a fraction of a frame counts as a jump

// Repeats the first pose at the end of a loop, rotated the shorter way, so that endless rotations don't spin
// back.
const closing = ([x, y, sx, sy, turn, alpha], last) => [x, y, sx, sy, turn + 360 * Math.round((last[4] - turn) / 360), alpha];

const distance = (a, b) => Math.max(...WEIGHT.map((w, i) => w * Math.abs(a[i] - b[i])));

// A part's pose just before it jumps between two frames; if it doesn't jump, its pose in the second frame.
function poseBefore(poseAt, from, to) {
  let a = from, b = to, before = poseAt(a), after = poseAt(b);
  const end = after;
  for (let i = 0; i < 9 && distance(before, after) > JUMP; i++) {
    const middle = (a + b) / 2, pose = poseAt(middle);
    if (distance(before, pose) > distance(pose, after)) { b = middle; after = pose; }
    else { a = middle; before = pose; }
  }
  return distance(before, after) > JUMP ? before : end;
}

/* Returns all poses of a movement as {frames, tracks}. frames: their times; a time appears twice where a part jumps.
   tracks: for each part its poses [x, y, scale x, scale y, turn, opacity] at these times; the opacity doesn't include
   that of its parents. The last pose repeats the first, so that a loop closes; for a movement that is played once it
   repeats the one before. */
export function samples(parts, {frames, pose, once}) {
  const times = [], all = [];
  for (const f of range(frames)) {
    const now = parts.map(pose(f)), before = f ? parts.map((part, i) => poseBefore(at => at === f ? now[i] : pose(at)(part), f - 1, f)) : now;
    if (before.some((pose, i) => pose !== now[i])) { times.push(f); all.push(before); }
    times.push(f);
    all.push(now);
  }
  const last = all[all.length - 1];
  return {frames: [...times, frames], tracks: parts.map((_, i) => [...all.map(a => a[i]), once ? last[i] : closing(all[0][i], last[i])])};
}

/* Indices of the samples that must be keys, including first and last, so that linear interpolation stays close.
   errorAt(i, a, b, share): distance of sample i from the interpolation between a and b at that share; too large if
   above 1. apart(a, b): whether another key is needed between a and b even if all errors are small. */
export function placesOfKeys(frames, errorAt, apart = () => false) {
  const keep = [0], last = frames.length - 1;
  const split = (a, b) => {
    let worst = 1, at = 0;
    for (let i = a + 1; i < b; i++) {
      const e = errorAt(i, a, b, (frames[i] - frames[a]) / (frames[b] - frames[a]));
      if (e > worst) { worst = e; at = i; }
    }
    if (!at && b - a > 1 && apart(a, b)) at = (a + b) >> 1;
    if (!at) return;
    split(a, at);
    keep.push(at);
    split(at, b);
  };
  split(0, last);
  return [...keep, last];
}

// Places keys for whole poses. A rotation by more than 150 degrees gets a key in between, because the direction of half
// a turn is ambiguous.
export const keysOf = (frames, poses) => placesOfKeys(frames,
  (i, a, b, share) => distance(poses[a].map((v, j) => lerp(v, poses[b][j], share)), poses[i]) / TOLERANCE,
  (a, b) => Math.abs(poses[a][4] - poses[b][4]) > 150);

export const number = v => (v.toFixed(Math.abs(v) < 3 ? 3 : 1).replace(/\.?0+$/, '') || '0').replace(/^-0$/, '0');
