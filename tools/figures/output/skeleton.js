// A figure as a skeleton file in the engine's text form, with its atlas and sheet; there y counts upwards and
// times are seconds.
import {lerp} from '../draw/geometry.js';
import {number, placesOfKeys, samples} from './keys.js';
import {sheetOf, spriteOf} from './sheet.js';

const seconds = frame => +(frame / 24).toFixed(3);

// Index of the value in a pose, tolerance, rest value.
const CHANNELS = {x: [0, .4, 0], y: [1, .4, 0], sx: [2, .01, 1], sy: [3, .01, 1], turn: [4, .5, 0], alpha: [5, .03, 1]};

// The engine sorts parts only by z, so the parts are numbered here in their drawing order.
function layers(parts) {
  const order = [], add = part => {
    const kids = parts.filter(p => p.parent === part.name).sort((a, b) => a.z - b.z);
    kids.filter(k => k.z < part.z).forEach(add);
    order.push(part);
    kids.filter(k => k.z >= part.z).forEach(add);
  };
  parts.filter(p => !p.parent).sort((a, b) => a.z - b.z).forEach(add);
  return order;
}

function partLine(part, region, z) {
  const s = spriteOf(part), words = ['part', part.name];
  if (part.parent) words.push('on', part.parent);
  if (part.off[0] || part.off[1]) words.push('at', number(part.off[0]), number(-part.off[1]));
  if (part.out) words.push('picture', region, 'pivot', number((part.pivot[0] - s.x) / s.w), number(1 - (part.pivot[1] - s.y) / s.h));
  words.push('z', z);
  if (part.add) words.push('add');
  return words.join(' ');
}

function trackLines(part, frames, poses) {
  return Object.entries(CHANNELS).flatMap(([channel, [place, tolerance, rest]]) => {
    const values = poses.map(p => place === 0 ? p[0] - part.off[0] : place === 1 ? part.off[1] - p[1] : p[place]);
    if (values.every(v => Math.abs(v - rest) < 1e-3)) return [];
    const keys = placesOfKeys(frames, (i, a, b, share) => Math.abs(lerp(values[a], values[b], share) - values[i]) / tolerance);
    return [`${part.name} ${channel} ${keys.map(i => `${seconds(frames[i])}:${number(values[i])}`).join(' ')}`];
  });
}

export function skeletonFiles(folder, figure, ending) {
  const {id, letter, parts, moves} = figure, {svg, width, height, places} = sheetOf(parts), stem = id + letter, order = layers(parts);
  const regions = new Map(), names = parts.map(p => { // parts that share a picture share its region
    if (!regions.has(p.out)) regions.set(p.out, p.name);
    return regions.get(p.out);
  });
  const skeleton = ['skeleton 1', ...parts.map((p, i) => partLine(p, names[i], order.indexOf(p))),
    ...moves.flatMap((move, number) => {
      const {frames, tracks} = samples(parts, move);
      return [`animation ${number + 1} ${seconds(move.frames)}`, ...parts.flatMap((p, i) => trackLines(p, frames, tracks[i]))];
    })];
  const atlas = [`page ${stem}.png`, ...parts.flatMap((p, i) => p.out && names[i] === p.name ? [[p.name, ...places[i]].join(' ')] : [])];
  return {
    pictures: [[`${folder}${stem}.png`, svg, width, height]],
    files: [[`${folder}${stem}${ending}`, skeleton.join('\n') + '\n'], [`${folder}${stem}.atlas`, atlas.join('\n') + '\n']],
    rigs: [],
  };
}
