// Round constructions: floors, towers, domes and floating islands. cx, cy is the middle of the upper face.
import {materials, mix} from '../kit/materials.js';
import {ellipsePath, path, round} from '../kit/svg.js';
import {put} from './thing.js';
import {tuft} from './plants.js';

const {grass, soil, rock} = materials;

// An upright drum with a flat top of half axes rx and ry.
export function drum(
  pen,
  cx,
  cy,
  rx,
  ry,
  height,
  colour,
  {inside = '', top = {...colour, base: mix(colour.base, colour.light, 0.5)}, foot = rx} = {},
) {
  const wall = `M${cx - rx} ${cy}L${cx - foot} ${cy + height}A${foot} ${(ry * foot) / rx} 0 0 0 ${cx + foot} ${cy + height}L${cx + rx} ${cy}Z`;
  const shade = path(`M${cx + rx * 0.3} ${cy}L${cx + foot * 0.3} ${cy + height + ry}H${cx + rx * 1.2}V${cy}Z`, {
    fill: colour.dark,
    fillOpacity: 0.4,
  });
  pen
    .form(wall, colour, {size: Math.min(height + ry, rx), direction: 'right', inside: shade + inside})
    .ball(cx, cy, rx, ry, top, {size: ry * 1.2});
}

// Returns the lines of mortar on a drum's wall, for its option `inside`.
export function bricks(cx, cy, rx, ry, height, colour, rows = Math.max(2, Math.round(height / 18))) {
  let lines = '';
  const bow = (t, y) => round(cy + y + ry * Math.sqrt(Math.max(0, 1 - t * t)));
  for (let row = 1; row <= rows; row++) {
    const y = (height * row) / (rows + 0.5);
    lines += `M${round(cx - rx)} ${round(cy + y)}A${rx} ${ry} 0 0 0 ${round(cx + rx)} ${round(cy + y)}`;
    const step = 0.3;
    for (let t = -0.95 + (row % 2 ? 0.08 : 0.23); t < 1; t += step)
      lines += `M${round(cx + rx * t)} ${bow(t, y - height / (rows + 0.5))}V${bow(t, y)}`;
  }
  return path(lines, {fill: 'none', stroke: colour.deep, strokeWidth: 2.4, strokeOpacity: 0.4});
}

export function dome(pen, cx, cy, rx, ry, height, colour, {tiles = 3} = {}) {
  const d = `M${cx - rx} ${cy}C${cx - rx * 0.92} ${cy - height * 0.62} ${cx - rx * 0.4} ${cy - height * 0.94} ${cx} ${cy - height}C${cx + rx * 0.4} ${cy - height * 0.94} ${cx + rx * 0.92} ${cy - height * 0.62} ${cx + rx} ${cy}A${rx} ${ry} 0 0 1 ${cx - rx} ${cy}Z`;
  let rows = '';
  for (let i = 1; i <= tiles; i++) {
    const t = i / (tiles + 1),
      r = rx * Math.sqrt(1 - (1 - t) ** 2.4),
      y = cy - height * (1 - t) * 0.98,
      count = Math.max(4, Math.round(r / 11));
    rows += `M${round(cx - r)} ${round(y)}`;
    for (let k = 0; k < count; k++) {
      const next = -1 + (2 * (k + 1)) / count;
      rows += `Q${round(cx + r * (next - 1 / count))} ${round(y + ry * t * Math.sqrt(1 - Math.min(1, (next - 1 / count) ** 2)) + 9)} ${round(cx + r * next)} ${round(y + ry * t * Math.sqrt(Math.max(0, 1 - next * next)))}`;
    }
  }
  const inside =
    path(rows, {fill: 'none', stroke: colour.dark, strokeWidth: 3, strokeOpacity: 0.6}) +
    path(
      `M${cx + rx * 0.16} ${cy - height}C${cx + rx * 0.5} ${cy - height * 0.6} ${cx + rx * 0.46} ${cy} ${cx + rx * 0.4} ${cy + ry * 1.2}H${cx + rx * 1.1}V${cy - height}Z`,
      {fill: colour.dark, fillOpacity: 0.32},
    );
  pen.form(d, colour, {size: Math.min(rx, height) * 1.2, inside});
}

// A piece of land that floats: grass above, earth and rock hanging below, `depth` deep.
export function floatingIsland(pen, cx, cy, rx, ry, depth, {top = {...grass, light: '#dcf27c', base: '#9bd650', dark: '#58a53c'}} = {}) {
  // A point below the front rim, at the share a of the width and b of the depth.
  const at = (a, b) => `${round(cx + rx * a)} ${round(cy + ry * Math.sqrt(1 - a * a) + depth * b)}`;
  const rocks = `M${at(-0.97, 0)}L${at(-0.86, 0.3)}L${at(-0.68, 0.36)}L${at(-0.54, 0.62)}L${at(-0.34, 0.6)}L${at(-0.18, 0.86)}L${at(-0.02, 1)}L${at(0.14, 0.76)}L${at(0.32, 0.72)}L${at(0.46, 0.5)}L${at(0.66, 0.52)}L${at(0.82, 0.26)}L${at(0.97, 0)}Z`;
  const facets =
    path(
      `M${at(0.06, 0.1)}L${at(-0.02, 1)}L${at(0.14, 0.76)}L${at(0.32, 0.72)}L${at(0.4, 0.3)}L${at(0.46, 0.5)}L${at(0.66, 0.52)}L${at(0.82, 0.26)}L${at(0.97, 0)}Z`,
      {fill: rock.deep, fillOpacity: 0.5},
    ) +
    path(
      `M${at(-0.86, 0.3)}L${at(-0.68, 0.36)}L${at(-0.6, 0)}L${at(-0.9, 0)}ZM${at(-0.34, 0.6)}L${at(-0.18, 0.86)}L${at(-0.14, 0.2)}L${at(-0.4, 0.1)}Z`,
      {fill: rock.light, fillOpacity: 0.4},
    );
  pen.form(rocks, {...rock, base: '#a08a94', dark: '#6c5470'}, {size: depth * 0.7, inside: facets});
  // Earth, with a hem of grass that hangs over it.
  const skirt = (drop, swing, count) => {
    let hem = `M${round(cx + rx)} ${round(cy)}`;
    for (let i = 0; i < count; i++) {
      const a = (Math.PI * (i + 1)) / count,
        m = (Math.PI * (i + 0.5)) / count;
      hem += `Q${round(cx + rx * Math.cos(m))} ${round(cy + ry * Math.sin(m) + drop + swing * (1 + (i % 3) * 0.5))} ${round(cx + rx * Math.cos(a))} ${round(cy + ry * Math.sin(a) + drop * Math.sin(a) * 0.7)}`;
    }
    return `${hem}A${rx} ${ry} 0 0 1 ${round(cx + rx)} ${round(cy)}Z`;
  };
  pen
    .form(skirt(depth * 0.24, 9, 11), soil, {size: 40})
    .form(skirt(depth * 0.07, 7, 19), {...grass, base: '#5cae3c', dark: '#2f7c3a'}, {size: 16});
  pen.form(ellipsePath(cx, cy, rx, ry), top, {size: ry});
  for (const [a, b] of [
    [-0.7, 0.3],
    [0.62, 0.42],
    [0.1, 0.84],
    [-0.3, 0.76],
  ])
    put(pen, cx + rx * a, cy + ry * b, tuft(), 1.2);
}

// A stage of two steps, 400 wide, whose upper face lies around 0 0. cones: light that rises from its rim.
export function podium(pen, colour, cones = false) {
  const {drawing} = pen;
  if (cones)
    for (const [x, lean] of [
      [-150, -70],
      [150, 70],
      [-60, -20],
      [60, 20],
    ])
      pen.flat(
        `M${x - 14} 0L${x + lean - 60} -420H${x + lean + 60}L${x + 14} 0Z`,
        drawing.gradient([0, 1, 0, 0], [0, '#fff6c8', 0.75], [1, '#fff6c8', 0]),
      );
  pen.dot(0, 60, 220, 60, drawing.radial([0, '#120a2a', 0.5], [0.7, '#120a2a', 0.35], [1, '#120a2a', 0]));
  drum(pen, 0, 22, 196, 50, 22, colour);
  drum(pen, 0, 0, 164, 42, 20, {...colour, base: mix(colour.base, colour.light, 0.3)});
  pen.dot(0, 0, 146, 36, materials.gold.base).dot(0, 0, 139, 33, drawing.radial([0, '#ffffff'], [0.5, colour.light], [1, colour.base]));
  for (let i = 0; i < 11; i++) {
    const a = (Math.PI * (i + 0.5)) / 11;
    pen.ball(-181 * Math.cos(a), 33 + 46 * Math.sin(a), 6, 6, {...materials.yellow, light: '#ffffff'}, {size: 6});
  }
}
