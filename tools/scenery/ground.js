// The ground of the park: six pictures that join into one sea with islands.
import {Drawing, group, path, rect, round} from '../pictures/kit/svg.js';
import {DistanceField, outlinePath} from './distance.js';
import {freeAreas, freeCells, gridSize, pointOf} from './island.js';

const enlarged = 2.2,
  side = 1024,
  strip = 2248.4,
  [left, middle] = [140, 2960];
// Names and centres, as the island scene places them.
export const pictures = [
  ...[1, 2, 3, 4].map(n => ({name: `newisland${n}`, x: left + Math.floor(strip * n), y: middle})),
  {name: 'newislandtop', x: left + 5618.8, y: middle + strip},
  {name: 'newislandbottom', x: left + 5618.8, y: middle - strip},
];
const world = {x: 0, y: -800, width: 11520, height: 7400};

const cells = new Set(freeCells().map(([x, y]) => x * gridSize + y));
const isFree = (x, y) => {
  const a = x / 64 - gridSize / 2,
    b = (y + 32) / 32;
  return cells.has(Math.floor(gridSize + a - b + 1) * gridSize + Math.floor(gridSize - a - b + 1));
};

export const palettes = {
  evening: {
    grass: ['#d4ee70', '#a6da50', '#7fc846', '#56a848'],
    lip: '#3c8c3c',
    earth: '#a86a3e',
    earthLine: '#4c2a20',
    sand: ['#fff0c0', '#eec07a'],
    shallow: '#86eee0',
    near: '#4cc7d6',
    sea: ['#45a9cc', '#1a5fa4'],
    square: '#f2ff9a',
  },
  midday: {
    grass: ['#dcf67a', '#aee65a', '#84d64c', '#5cbc4a'],
    lip: '#3f9c40',
    earth: '#b87444',
    earthLine: '#502e22',
    sand: ['#fff6cf', '#f6cf86'],
    shallow: '#9cf8ec',
    near: '#5ad8e8',
    sea: ['#3dbbe2', '#1f7ec8'],
    square: '#f6ffb0',
  },
};

let field;
const shores = () => (field ??= new DistanceField(world, 20, isFree).smooth(40));

// The whole world in points with up as minus, so that one drawing serves all six pictures.
export function land(drawing, colours) {
  const near = distance =>
    outlinePath(
      shores()
        .outlines(distance)
        .map(points => points.map(([x, y]) => [x, -y])),
    );
  const lawn = near(26),
    beach = near(120),
    squares = [];
  for (let i = 0; i < gridSize; i += 4)
    for (let k = 0; k < gridSize; k += 4) {
      if ((i + k) % 8) continue;
      const corners = [
        [i, k],
        [i + 4, k],
        [i + 4, k + 4],
        [i, k + 4],
      ].map(([x, y]) => pointOf(x, y));
      squares.push('M' + corners.map(([x, y]) => `${x} ${-y}`).join('L') + 'Z');
    }
  return [
    path(near(260), {fill: colours.near, fillOpacity: 0.6, filter: drawing.blur(40)}),
    path(near(170), {fill: colours.shallow, fillOpacity: 0.85, filter: drawing.blur(12)}),
    path(beach, {fill: colours.sand[0], stroke: '#ffffff', strokeWidth: 14}),
    path(beach, {fill: drawing.gradient('down', [0, colours.sand[0]], [1, colours.sand[1]])}),
    group(path(lawn, {fill: colours.earth, stroke: colours.earthLine, strokeWidth: 6}), {y: 40}),
    group(path(lawn, {fill: colours.lip, stroke: colours.lip, strokeWidth: 4}), {y: 15}),
    path(lawn, {fill: drawing.gradient('down', ...colours.grass.map((colour, i) => [i / 3, colour]))}),
    group(path(squares.join(''), {fill: colours.square, fillOpacity: 0.13}), {clipPath: drawing.clip(path(lawn))}),
  ].join('');
}

export function groundPicture({x, y}, colours) {
  const drawing = new Drawing(side, side),
    reach = (side * enlarged) / 2;
  drawing.add(
    rect(0, 0, side, side, 0, {fill: colours.sea[0]}),
    group(land(drawing, colours), {x: side / 2 - x / enlarged, y: side / 2 + y / enlarged, scale: 1 / enlarged}),
  );
  return drawing.toString();
}
