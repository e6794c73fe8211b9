// Turns a place into a battlefield: with a ring for turn-based fights, or with a road whose left and right ends join, so
// that it can scroll.
import {mix} from '../kit/materials.js';
import {ellipse, path, polygonPath, rect} from '../kit/svg.js';
import {scatter} from './scatter.js';

const SHADE = '#1d1a3a';
const TURN = Math.PI * 2;
const steps = (count, each) => Array.from({length: count}, (_, i) => each(i));

// Flagstones in two tones. Their joints converge behind the horizon. joins: the left and right ends must join, so the
// joints are parallel.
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

const cobble = (x, y, size, tone) =>
  ellipse(x + size * 0.2, y + size * 0.3, size * 1.1, size * 0.55, {fill: SHADE, fillOpacity: 0.22}) +
  ellipse(x, y, size, size * 0.58, {fill: tone, stroke: mix(tone, SHADE, 0.55), strokeWidth: 2}) +
  ellipse(x - size * 0.2, y - size * 0.16, size * 0.55, size * 0.24, {fill: '#ffffff', fillOpacity: 0.35});

const joint = tone => ({stroke: mix(tone, SHADE, 0.45), strokeWidth: 2.4, strokeOpacity: 0.3, strokeLinejoin: 'round'});

// A round floor of paving stones, raised by a kerb, with a star in its middle.
function ring(drawing, {width, height, horizon}, floor, kerb) {
  const random = scatter(41),
    [cx, cy, rx, ry] = [width / 2, horizon + (height - horizon) * 0.47, width * 0.66, (height - horizon) * 0.385],
    // reach: distance from the middle, 1 at the kerb. The far half is shorter and narrower than the near one.
    at = (reach, turn, lift = 0) => {
      const near = -Math.cos(turn) * reach;
      return [cx + rx * reach * Math.sin(turn) * (1 + 0.1 * near), cy + ry * (near + 0.16 * (near * near - 1)) - lift];
    },
    arc = (reach, from, to, lift, count = 4) => steps(count + 1, i => at(reach, from + ((to - from) * i) / count, lift)),
    disc = (reach, lift) => polygonPath(arc(reach, 0, TURN, lift, 72)),
    slab = (inner, outer, from, to, lift) => polygonPath([...arc(outer, from, to, lift), ...arc(inner, to, from, lift)]),
    around = (count, shift, each) => steps(count, i => each(((i + shift) / count) * TURN, ((i + shift + 1) / count) * TURN, i)).join('');

  let out = path(disc(1.09, -34), {fill: SHADE, fillOpacity: 0.25}) + path(disc(1), {fill: floor.base});
  [0.3, 0.44, 0.58, 0.72, 0.86].forEach((inner, row) => {
    out += around(14 + row * 5, row * 0.37, (from, to) =>
      path(slab(inner, inner + 0.14, from, to), {
        fill: mix(floor.base, random() < 0.5 ? floor.light : floor.dark, random() * 0.34),
        ...joint(floor.dark),
      }),
    );
  });
  out += path(disc(1), {fill: drawing.radial([0, floor.light, 0.55], [0.62, floor.light, 0.1], [1, floor.deep, 0.34])});

  const inlay = mix(kerb.base, floor.base, 0.3);
  out += around(16, 0, (from, to, i) => path(slab(0.25, 0.3, from, to), {fill: mix(inlay, kerb.dark, i % 2 ? 0.1 : 0.45), ...joint(kerb.dark)}));
  out += around(8, 0, (from, to, i) => {
    const tip = at(i % 2 ? 0.16 : 0.235, from),
      half = (side, tone) => path(polygonPath([at(0, 0), tip, at(0.07, from + (side * (to - from)) / 2)]), {fill: tone, ...joint(kerb.dark)});
    return half(1, mix(inlay, kerb.light, 0.6)) + half(-1, mix(inlay, kerb.dark, 0.5));
  });

  const outline = {stroke: kerb.line, strokeWidth: 2.6, strokeLinejoin: 'round'},
    wall = (reach, from, to, foot) =>
      path(polygonPath([...arc(reach, from, to, 10), ...arc(reach, to, from, foot)]), {fill: mix(kerb.dark, kerb.deep, random() * 0.6), ...outline});
  out += around(44, 0.5, (from, to) => (Math.cos(from) > 0 ? wall(1, from, to, -4) : wall(1.075, from, to, -22)));
  out += around(44, 0.5, (from, to) =>
    path(slab(1, 1.075, from, to, 10), {fill: mix(kerb.base, kerb.light, 0.15 + random() * 0.5), ...outline}) +
    path(polygonPath(arc(1.05, from + 0.025, to - 0.05, 12)).slice(0, -1), {fill: 'none', stroke: '#ffffff', strokeOpacity: 0.4, strokeWidth: 3, strokeLinecap: 'round'}),
  );
  return out;
}

// A broad road from left to right between two rows of stones, with gaps in its paving.
function road(drawing, {width, height, horizon}, floor, kerb) {
  const random = scatter(41),
    edge = (y, size) => steps(25, k => [(k * width) / 24, y + size * Math.sin((k / 24) * 2 * TURN + y)]),
    [top, bottom] = [horizon + 62, height - 235],
    [far, near] = [edge(top, 7), edge(bottom, 14)],
    beyond = line => [[-20, line[0][1]], ...line, [width + 20, line[0][1]]],
    onBothEnds = (x, draw) => [x - width, x, x + width].filter(each => each > -90 && each < width + 90).map(draw).join('');
  let out = path(polygonPath([...beyond(far), ...beyond(near).reverse()]), {
    fill: drawing.gradient('down', [0, mix(floor.base, floor.dark, 0.4)], [0.4, mix(floor.base, floor.light, 0.35)], [1, mix(floor.base, floor.dark, 0.55)]),
  });
  for (let y = top + 26, row = 0; y < bottom - 30; row++) {
    const size = 20 + (y - top) * 0.045,
      count = Math.round(width / (size * 2.25));
    for (let i = 0; i < count; i++) {
      const x = ((i + (row % 2) / 2) * width) / count,
        tone = mix(floor.base, random() < 0.6 ? floor.light : floor.dark, 0.15 + random() * 0.35),
        [w, h] = [size * (0.85 + random() * 0.2), size * 0.4];
      if (Math.sin((x / width) * 2 * TURN + y / 70) + Math.sin(y / 45 - (x / width) * TURN) + random() < 0.5) continue;
      out += onBothEnds(x, at => ellipse(at, y + 3, w, h, {fill: floor.deep, fillOpacity: 0.22}) + ellipse(at, y, w, h, {fill: tone, ...joint(floor.dark)}));
    }
    y += size * 0.98;
  }
  for (const [line, size] of [[far, 15], [near, 21]])
    for (const [x, y] of line.slice(1)) {
      const grown = size * (0.9 + random() * 0.3),
        tone = mix(kerb.base, kerb.light, random() * 0.5);
      out += onBothEnds(x, at => cobble(at, y, grown, tone));
    }
  return out;
}

// The floor of the battlefield, drawn above the marks and small objects of the place.
export const battleGround = (drawing, view, {kind, floor, kerb}) => (kind === 'road' ? road : ring)(drawing, view, floor, kerb);

// Objects at the battlefield's sides and in front, and a vignette. stand(x, y, thing, scale) draws an object.
export function battleFrame(drawing, {width, height, horizon}, {sides = [], front = []}, {kind}, stand) {
  let out = '';
  if (kind === 'ring')
    for (const [thing, scale, x, y] of sides)
      for (const side of [x * 0.8 + 16, width - x * 0.8 - 16]) out += stand(side, horizon + 20 + y * 0.55, thing, scale * 0.72);
  const near = kind === 'ring' ? [[0.08, 50, 0.9], [0.92, 44, 0.9], [0.22, -8, 0.8], [0.78, -12, 0.8]] : [[0.22, 130, 0.6], [0.72, 112, 0.7], [0.47, 20, 0.85]];
  for (const [thing, scale] of front) for (const [x, rise, size] of near) out += stand(width * x, height - rise, thing, scale * size);
  out += rect(0, height - 230, width, 230, 0, {fill: drawing.gradient('down', [0, SHADE, 0], [1, SHADE, 0.5])});
  if (kind === 'ring') out += rect(0, 0, width, height, 0, {fill: drawing.radialAt(0.5, 0.5, 0.78, [0.6, SHADE, 0], [1, SHADE, 0.3])});
  return out;
}
