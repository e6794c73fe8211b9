// Plays figures like the game, using only the built files: rig rows with their sheets, skeletons with their atlas. A
// read figure is {image, parts, moves: [{name, frames, pose}]}. frames: the movement's length, in frames for a rig and
// in seconds for a skeleton. pose(time)(part) returns [x, y, scale x, scale y, turn, opacity], y up.
import fs from 'node:fs';
import path from 'node:path';
import {lerp} from './draw/geometry.js';

const picture = file => `data:image/png;base64,${fs.readFileSync(file).toString('base64')}`;

// Interpolates linearly between keys [time, ...values]; the last key is followed by the first.
function between(keys, end, time) {
  const i = keys.findLastIndex(k => k[0] <= time), a = keys[i], b = keys[i + 1] || [end, ...keys[0].slice(1)];
  return a.slice(1).map((v, j) => lerp(v, b[j + 1], b[0] > a[0] ? (time - a[0]) / (b[0] - a[0]) : 1));
}

const filled = (text, defaults) => {
  const values = text.split(' ').map(Number);
  return defaults.map((d, i) => values[i] ?? d);
};

function readRig(sheet, rigs) {
  const [, id, letter] = /(\d+)([abc])\.png$/.exec(sheet), start = `INSERT INTO product_joint VALUES(${id},'${letter}','`;
  const row = fs.readFileSync(rigs, 'utf8').split('\n').find(l => l.startsWith(start));
  if (!row) throw new Error(`no rig row for ${id}${letter}`);
  const [parts, animations, frames] = row.slice(start.length).split("','"), plist = fs.readFileSync(sheet.replace('.png', '.plist'), 'utf8');
  const places = new Map([...plist.matchAll(/<key>(\w+)\.png<\/key>[^{]*\{\{(\d+),(\d+)\},\{(\d+),(\d+)\}\}/g)].map(([, name, ...r]) => [name,
    r.map(Number)]));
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

// Returns the numbers after a name in a line, as many as `fallback` has.
const after = (words, name, fallback) => {
  const i = words.indexOf(name);
  return i < 0 ? fallback : fallback.map((_, j) => Number(words[i + 1 + j]));
};

function readSkeleton(file) {
  const stem = file.replace(/\.\w+$/, ''), parts = [], moves = [];
  const places = new Map(fs.readFileSync(`${stem}.atlas`,
    'utf8').trim().split('\n').slice(1).map(l => l.split(' ')).map(([name, ...r]) => [name, r.map(Number)]));
  for (const words of fs.readFileSync(file, 'utf8').trim().split('\n').slice(1).map(l => l.split(' '))) {
    if (words[0] === 'part') parts.push({
      i: parts.length, name: words[1], parent: words.includes('on') ? parts.findIndex(p => p.name === words[words.indexOf('on') + 1]) : -1,
      at: after(words, 'at', [0, 0]), anchor: after(words, 'pivot', [.5, .5]), z: after(words, 'z', [0])[0],
      place: places.get(words[words.indexOf('picture') + 1]) ?? [0, 0, 0, 0], add: words.includes('add'), inherits: true});
    else if (words[0] === 'animation') {
      const tracks = {}, end = Number(words[2]);
      const value = (part, channel, rest, time) => {
        const keys = tracks[`${part.name} ${channel}`];
        return keys ? between(keys, end, time)[0] : rest;
      };
      moves.push({name: words[1], frames: end, tracks,
        pose: time => part => [part.at[0] + value(part, 'x', 0, time), part.at[1] + value(part, 'y', 0, time),
        value(part, 'sx', 1, time), value(part, 'sy', 1, time), value(part, 'turn', 0, time), value(part, 'alpha', 1, time)]});
    } else moves[moves.length - 1].tracks[`${words[0]} ${words[1]}`] = words.slice(2).map(k => k.split(':').map(Number));
  }
  return {image: picture(`${stem}.png`), parts, moves, flat: true};
}

export function readFigure(folder, stem, rigs) {
  const skeleton = ['skel', 'json'].map(ending => path.join(folder, `${stem}.${ending}`)).find(file => fs.existsSync(file));
  return skeleton ? readSkeleton(skeleton) : readRig(path.join(folder, `${stem}.png`), rigs);
}

// The picture of a single part, with its pivot at 0 0.
function sprite({anchor, place: [x, y, w, h], add}, alpha, image) {
  return alpha <= 0 || !w ? '' : `<svg x="${-anchor[0] * w}" y="${(anchor[1] - 1) * h}" width="${w}" height="${h}" viewBox="${x} ${y} ${w} ${h}"`
    + ` opacity="${alpha.toFixed(3)}"${add ? ' style="mix-blend-mode:screen"' : ''}><use href="#${image}"/></svg>`;
}
const placed = ([x, y, sx, sy, turn]) => `translate(${x},${-y})rotate(${turn})scale(${sx},${sy})`;

// SVG markup of one pose. image: id of the figure's picture in the document. Rig parts are drawn before or behind their
// parent, skeleton parts (flat) in one global order.
export function posed({parts, flat}, pose, image) {
  const inOrder = list => list.sort((a, b) => a.z - b.z || a.i - b.i);
  if (flat) return inOrder([...parts]).map(part => {
    let transform = '', alpha = 1;
    for (let p = part; p; p = parts[p.parent]) {
      const now = pose(p);
      transform = placed(now) + transform;
      alpha *= now[5];
    }
    return `<g transform="${transform}">${sprite(part, alpha, image)}</g>`;
  }).join('');
  const show = part => {
    const now = pose(part), kids = inOrder(parts.filter(p => p.parent === part.i));
    if (!now[2] || !now[3]) return '';
    return `<g transform="${placed(now)}">${kids.filter(k => k.z < part.z).map(show).join('')}${sprite(part, now[5], image)}`
      + `${kids.filter(k => k.z >= part.z).map(show).join('')}</g>`;
  };
  return inOrder(parts.filter(p => p.parent < 0)).map(show).join('');
}
