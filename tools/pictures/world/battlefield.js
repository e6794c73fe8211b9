// What makes a place a battlefield: a ring for two teams in turns, or a road whose ends join for a stage that scrolls.
import {mix} from '../kit/materials.js';
import {ellipse, path, polygonPath, rect} from '../kit/svg.js';
import {scatter} from './scatter.js';

const SHADE = '#1d1a3a';
const steps = (count, each) => Array.from({length: count}, (_, i) => each(i));

// Flagstones in two tones. They run to a point far behind the horizon, or slant alike where the ends must join.
export function flagstones({width, height, horizon}, tone, joins) {
  const rows = 13,
    columns = 6,
    corner = (column, row) => {
      const depth = (row / rows) ** 1.8,
        x = (column / columns) * width;
      return [joins ? x + depth * width : width / 2 + (x - width / 2) * (0.3 + 1.5 * depth), horizon + (height - horizon) * depth];
    };
  const stones = ['', ''];
  for (let row = 0; row < rows; row++)
    for (let column = -2 * columns; column < 3 * columns; column++)
      stones[(row + column) & 1] += polygonPath([corner(column, row), corner(column + 1, row), corner(column + 1, row + 1), corner(column, row + 1)]);
  const joints = {stroke: tone, strokeWidth: 2.6, strokeOpacity: 0.3, strokeLinejoin: 'round'};
  return path(stones[0], {fill: tone, fillOpacity: 0.16, ...joints}) + path(stones[1], {fill: '#ffffff', fillOpacity: 0.05, ...joints});
}

// Swells of the ground, broader as they come nearer.
function swells(drawing, {width, height, horizon}, tones) {
  return steps(6, i => {
    const y = horizon + (height - horizon) * ((i + 0.6) / 6) ** 1.6,
      size = 5 + 4 * i,
      crest = steps(25, k => [(k * width) / 24, y + size * Math.sin((k / 24) * Math.PI * 2 * (i % 2 ? 1 : 2) + i * 2)]);
    return path(polygonPath([...crest, [width, y + size * 6], [0, y + size * 6]]), {
      fill: drawing.gradient('down', [0, tones.at(-1), 0.5], [1, tones.at(-1), 0]),
    });
  }).join('');
}

const cobble = (x, y, size, tone) =>
  ellipse(x + size * 0.2, y + size * 0.3, size * 1.1, size * 0.55, {fill: SHADE, fillOpacity: 0.22}) +
  ellipse(x, y, size, size * 0.58, {fill: tone, stroke: mix(tone, SHADE, 0.55), strokeWidth: 2}) +
  ellipse(x - size * 0.2, y - size * 0.16, size * 0.55, size * 0.24, {fill: '#ffffff', fillOpacity: 0.35});

// The ground on which they fight, below the marks and things of the place.
export function battleGround(drawing, view, {tones, tile}, kind) {
  const {width, height, horizon} = view,
    random = scatter(41),
    earth = mix(tones[0], '#f0d29a', 0.6),
    rim = mix(tones.at(-1), SHADE, 0.25),
    stone = mix(tones[1], '#c8c2cc', 0.65),
    floor = {
      fill: drawing.gradient('down', [0, earth], [1, mix(earth, tones[1], 0.45)]),
      fillOpacity: tile ? 0.3 : 0.72,
      stroke: rim,
      strokeWidth: 6,
      strokeOpacity: 0.35,
    };
  let out = tile ? '' : swells(drawing, view, tones);
  if (kind === 'road') {
    const edge = (y, size) => steps(25, k => [(k * width) / 24, y + size * Math.sin((k / 24) * Math.PI * 4 + y)]),
      [far, near] = [edge(horizon + 70, 7), edge(height - 250, 14)],
      beyond = line => [[-20, line[0][1]], ...line, [width + 20, line[0][1]]];
    out += path(polygonPath([...beyond(far), ...beyond(near).reverse()]), floor);
    for (const [line, size] of [[far, 9], [near, 17]])
      for (const [x, y] of line.slice(1, -1)) if (random() < 0.6) out += cobble(x, y, size * (0.7 + random() * 0.5), stone);
    return out;
  }
  const [cx, cy, rx, ry] = [width / 2, horizon + (height - horizon) * 0.47, width * 0.6, (height - horizon) * 0.4],
    chalk = {fill: 'none', stroke: mix(earth, '#ffffff', 0.6), strokeOpacity: 0.5};
  out += ellipse(cx, cy, rx, ry, floor) + ellipse(cx, cy, rx * 0.9, ry * 0.9, {...chalk, strokeWidth: 4, strokeDasharray: '26 20'});
  const star = steps(16, i => [cx + Math.sin((i * Math.PI) / 8) * (i % 2 ? 34 : i % 4 ? 70 : 104), cy - Math.cos((i * Math.PI) / 8) * (i % 2 ? 20 : i % 4 ? 42 : 62)]);
  out += ellipse(cx, cy, 124, 74, {...chalk, strokeWidth: 6}) + path(polygonPath(star), {fill: chalk.stroke, fillOpacity: 0.4});
  for (let turn = 0; turn < Math.PI * 2; turn += 0.075 + 0.025 * (1 - Math.cos(turn)))
    out += cobble(cx + rx * Math.sin(turn), cy - ry * Math.cos(turn), (15 - 6 * Math.cos(turn)) * (0.85 + random() * 0.3), stone);
  return out;
}

// What stands at its sides and before it, and the shade that draws the eye to the middle. stand(x, y, thing, scale) draws one.
export function battleFrame(drawing, {width, height, horizon}, {row = [], front = []}, kind, stand) {
  const pick = i => row[(i * 3 + 1) % row.length];
  let out = '';
  if (kind === 'ring' && row.length)
    [0.06, 0.16, 0.86].forEach((depth, i) => {
      const y = horizon + (height - horizon) * depth,
        scale = 1.15 + depth * 0.7;
      out += stand(22 - 14 * i, y, pick(i), scale) + stand(width - 22 + 14 * i, y + 12, pick(i + 1), scale);
    });
  const near = kind === 'ring' ? [0.04, 0.96] : [0.22, 0.72];
  for (const [thing, scale] of front) for (const x of near) out += stand(width * x, height + 6, thing, scale * 0.85);
  out += rect(0, height - 230, width, 230, 0, {fill: drawing.gradient('down', [0, SHADE, 0], [1, SHADE, 0.42])});
  if (kind === 'ring') out += rect(0, 0, width, height, 0, {fill: drawing.radialAt(0.5, 0.5, 0.78, [0.6, SHADE, 0], [1, SHADE, 0.3])});
  return out;
}
