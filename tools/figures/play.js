// Plays figures as the game does, from the written files alone: rig rows with their sheets, skeletons with their atlas.
// A read figure is {parts, moves: [{name, frames, pose}], images}; a pose gives for a part [x, y, scale x, scale y, turn, opacity], y up.
import fs from 'node:fs';
import {lerp} from './draw/geometry.js';

const picture = file => `data:image/png;base64,${fs.readFileSync(file).toString('base64')}`;

// Straight between keys [time, ...values]; after the last one back to the first.
function between(keys, end, time) {
  const i = keys.findLastIndex(k => k[0] <= time), a = keys[i], b = keys[i + 1] || [end, ...keys[0].slice(1)];
  return a.slice(1).map((v, j) => lerp(v, b[j + 1], b[0] > a[0] ? (time - a[0]) / (b[0] - a[0]) : 1));
}

const filled = (text, defaults) => {
  const values = text.split(' ').map(Number);
  return defaults.map((d, i) => values[i] ?? d);
};

export function readRig(sheet, rigs) {
  const [, id, letter] = /(\d+)([abc])\.png$/.exec(sheet), start = `INSERT INTO product_joint VALUES(${id},'${letter}','`;
  const row = fs.readFileSync(rigs, 'utf8').split('\n').find(l => l.startsWith(start));
  if (!row) throw new Error(`no rig row for ${id}${letter}`);
  const [parts, animations, frames] = row.slice(start.length).split("','"), plist = fs.readFileSync(sheet.replace('.png', '.plist'), 'utf8');
  const places = new Map([...plist.matchAll(/<key>(\w+)\.png<\/key>.*?\{\{(\d+),(\d+)\},\{(\d+),(\d+)\}\}/g)].map(([, name, ...r]) => [name, r.map(Number)]));
  return {
    image: picture(sheet),
    parts: parts.split(' part ').map((text, i) => {
      const [parent, ax, ay, x, y, z] = filled(text, [-1, .5, .5, 0, 0, 0]);
      return {i, parent, anchor: [ax, ay], at: [x, y], z, place: places.get(`${letter}${i + 1}`)};
    }),
    moves: animations.split(' seq ').map((sequence, i) => {
      const end = +frames.split(',')[i];
      const tracks = sequence.split(' part ').map(t => t.split(' # ').map(k => filled(k, [0, 0, 0, 1, 1, 0, 1])));
      return {name: String(i), frames: end, pose: frame => part => between(tracks[part.i], end, frame)};
    }),
  };
}

// One pose as SVG; the picture of the figure must stand in the document as #image.
export function posed({parts}, pose, image) {
  const show = (part, opacity) => {
    const [x, y, sx, sy, turn, alpha] = pose(part), [px, py, w, h] = part.place, seen = part.inherits ? alpha * opacity : alpha;
    if (!sx || !sy) return '';
    const kids = parts.filter(p => p.parent === part.i).sort((a, b) => a.z - b.z || a.i - b.i);
    const own = seen > 0 ? `<svg x="${-part.anchor[0] * w}" y="${(part.anchor[1] - 1) * h}" width="${w}" height="${h}" viewBox="${px} ${py} ${w} ${h}"`
      + ` opacity="${seen.toFixed(3)}"${part.add ? ' style="mix-blend-mode:screen"' : ''}><use href="#${image}"/></svg>` : '';
    return `<g transform="translate(${x},${-y})rotate(${turn})scale(${sx},${sy})">${kids.filter(k => k.z < part.z).map(k => show(k, seen)).join('')}`
      + own + kids.filter(k => k.z >= part.z).map(k => show(k, seen)).join('') + '</g>';
  };
  return parts.filter(p => p.parent < 0).sort((a, b) => a.z - b.z || a.i - b.i).map(p => show(p, 1)).join('');
}
