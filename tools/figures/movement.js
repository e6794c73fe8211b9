// Animation tracks as text: "frame value, frame value, ..."; values are eased in between and return to the
// first one at the end. A frame that appears twice is a jump between its two values.
import {lerp, points} from './draw/geometry.js';
import {TableError} from '../lib/tables.js';
import {readSections} from './recipes.js';

export function valueAt(track, frames, frame) {
  const i = track.findLastIndex(k => k[0] <= frame), [a, v] = track[i], [b, w] = track[i + 1] || [frames, track[0][1]];
  return lerp(v, w, (1 - Math.cos(Math.PI * (frame - a) / (b - a))) / 2);
}

export function readTrack(text, where = 'movement') {
  const track = points(text);
  if (track[0][0] !== 0 || track.some(([f, v], i) => isNaN(f) || isNaN(v) || (i && f < track[i - 1][0])))
    throw new TableError({where}, `no track of rising frames from 0: ${text}`);
  return track;
}

// Movements of a file, one per section: {name, frames, tracks}.
export const readMovements = file => [...readSections(file).values()].map(({name, frames, lines}) => ({
  name, frames, tracks: Object.fromEntries(lines.map(({text, where}) => {
    const [, track, keys] = /^(\w+)\s+(.*)/.exec(text);
    return [track, readTrack(keys, where)];
  })),
}));
