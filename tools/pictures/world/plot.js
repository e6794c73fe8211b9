// The raised diamond of ground on which a habitat, a nursery or a farm stands: 512 x 312 pixels, its foot on
// the lower edge.
import {path, round} from '../kit/svg.js';
import {put} from './thing.js';

export const plotSize = {width: 512, height: 312};
const centre = {x: 256, y: 166},
  half = {w: 243, h: 120},
  thick = 14;

// A diamond whose corners are cut at the share `cut` of its sides.
export function diamondPath(cx, cy, w, h, cut = 0.16) {
  const corners = [
    [cx, cy - h],
    [cx + w, cy],
    [cx, cy + h],
    [cx - w, cy],
  ];
  const towards = ([x, y], [a, b]) => `${round(x + (a - x) * cut)} ${round(y + (b - y) * cut)}`;
  return (
    corners
      .map((corner, i) => {
        const before = corners[(i + 3) % 4],
          after = corners[(i + 1) % 4];
        return `${i ? 'L' : 'M'}${towards(corner, before)}Q${round(corner[0])} ${round(corner[1])} ${towards(corner, after)}`;
      })
      .join('') + 'Z'
  );
}

// top: material of the upper face; side: of the two faces below, the left one lit.
export function plot(pen, top, side, {inside = '', w = half.w, h = half.h, cx = centre.x, cy = centre.y, height = thick} = {}) {
  const face = diamondPath(cx, cy, w, h),
    foot = diamondPath(cx, cy + height, w, h),
    {drawing} = pen;
  const part = (x, from, to) =>
    `<g clip-path="${drawing.clip(`<rect x="${x}" y="${cy - h}" width="${w}" height="${2 * h + height}"/>`)}">` +
    path(foot, {fill: drawing.gradient('right', [0, from], [1, to])}) +
    '</g>';
  pen
    .flat(diamondPath(cx + 5, cy + height + 7, w + 3, h), '#1d2a52', {fillOpacity: 0.3})
    .flat(foot, side.line, {below: side.line})
    .markup(part(cx - w, side.base, side.dark) + part(cx, side.deep, side.dark))
    .form(face, {...top, line: side.line}, {size: 110, inside});
}

// Positions of the small objects along the two front edges, from left to right.
const rimSpots = [
  [42, 186],
  [86, 210],
  [134, 234],
  [194, 264],
  [256, 292],
  [318, 264],
  [378, 234],
  [426, 210],
  [470, 186],
];
const edgeFall = 26.3; // degrees between an edge of the grid and the level
// Marks things such as fences that must be drawn parallel to the plot's edge.
export const alongEdge = thing => Object.assign(pen => thing(pen), {leans: true});
// things: one for each spot, null leaves it free.
export const rim = (pen, things) => {
  if (things.length !== rimSpots.length) throw new Error(`a rim has ${rimSpots.length} things`);
  things
    .map((thing, i) => ({thing, x: rimSpots[i][0], y: rimSpots[i][1]}))
    .sort((a, b) => a.y - b.y)
    .forEach(({thing, x, y}) => thing && put(pen, x, y, thing, 1, {lean: thing.leans ? Math.sign(256 - x) * edgeFall : 0}));
};
