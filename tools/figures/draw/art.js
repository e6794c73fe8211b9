/* A small drawing language for shapes in text recipes. One command per line:
     op colour numbers : points
   Outlined and shaded shapes; numbers: width of shadow, light and outline
     S smooth shape, P polygon, O oval (x y rx ry turn), L limb (x y radius), J limb without outline at its root
   Details, drawn inside the preceding shape; number: opacity, or width of a line
     s smooth patch, p polygon, o oval, l smooth line, k straight lines, r rings across a limb (at shares of its length)
   Others
     T thick outlined line; number: its width
     G soft glow (x y radius), fading outwards; number: opacity
     M motif colour colour : x y turn width length
   Colours: a and b (given by the caller), a name of the palette, skin, #rrggbb, or two names with > between
     for a gradient.
   A point that ends in c is a corner. */
import {curve, length, limb, oval, points, sharp, skinOf, spline} from './geometry.js';
import {TableError} from '../../lib/tables.js';
import {readSections} from '../recipes.js';

const OPS = 'SPOLJTGMspolkr';

function command(line) {
  const {text} = line;
  const colon = text.indexOf(':'), [op, ...words] = text.slice(0, colon).trim().split(/\s+/), list = points(text.slice(colon + 1).trim());
  if (colon < 0 || op.length !== 1 || !OPS.includes(op) || !words.length || list.some(p => p.some(v => v !== 'c' && isNaN(v))))
    throw new TableError(line, `not a drawing command: ${text}`);
  return {op, words, colour: words[0], num: words.slice(1).map(Number), list};
}

const read = new Map();
function commands(art) {
  if (typeof art !== 'string') return art;
  if (!read.has(art)) read.set(art, art.trim().split(/\s*\n\s*/).map(text => command({text, where: 'drawing'})));
  return read.get(art);
}

// Reads assets/figures/shapes/{name}.art. Returns a map from a shape's name to the keys of its heading and `art`, its
// commands. If lines with | separate variants, `variants` contains them all.
export function readShapes(name) {
  const shapes = readSections(`shapes/${name}.art`);
  for (const s of shapes.values()) {
    const variants = [[]];
    for (const line of s.lines) if (line.text === '|') variants.push([]); else variants[variants.length - 1].push(command(line));
    [s.art] = variants;
    s.variants = variants;
  }
  return shapes;
}

export const MOTIFS = readShapes('motifs');
export function motif(p, name, x, y, turn, w, l, a, b = a, c = p.c) {
  if (!MOTIFS.has(name)) throw new TableError({where: 'drawing'}, `no motif is called ${name}`);
  p.at(x, y, turn, w, l, () => art(p, MOTIFS.get(name).art, c, a, b));
}

const toneOf = (name, c, a, b) => name === 'a' ? a : name === 'b' ? b : name[0] === '#' ? name : c[name];

// A colour, the skin, or a gradient from the root of the drawing to the farthest point of the path.
function paintOf(p, name, path, c, a, b) {
  if (name === 'skin') return p.skin(c);
  const [from, to] = name.split('>').map(n => toneOf(n, c, a, b));
  if (!to) return from;
  const root = p.m.slice(4);
  const far = p.place(path).reduce((f, k) => k.length > 2 && length(root, k.slice(-2)) > length(root, f) ? k.slice(-2) : f, root);
  return p.gradient(...root, ...far, [[0, from], [1, to]]);
}

function patch(p, {op, num: [n = 1], list}, tone, on) {
  if (op === 's') p.fill(spline(list), tone, n);
  if (op === 'p') p.fill(sharp(list), tone, n);
  if (op === 'o') for (const o of list) p.fill(oval(...o), tone, n);
  if (op === 'l') p.line(curve(list), tone, n);
  if (op === 'k') p.line(sharp(list, false), tone, n);
  if (op === 'r') for (const f of list[0]) {
    const i = Math.round(f * (on.mid.length - 1)), m = on.mid[i];
    p.line(curve([on.left[i], [m[0] - m.ny * m[2] * .4, m[1] + m.nx * m[2] * .4], on.right[i]]), tone, n);
  }
}

function shapesOf({op, list}, thin) {
  if (op === 'S') return [{closed: spline(list)}];
  if (op === 'P') return [{closed: sharp(list)}];
  if (op === 'O') return list.map(o => ({closed: oval(...o)}));
  const on = limb(list.map(([x, y, r]) => [x, y, r * thin])), skin = skinOf(on);
  return [{on, closed: skin.closed, open: op === 'J' ? skin.open : skin.closed}];
}

// Draws commands with pen p in palette c. drawing: their text, or commands from readShapes(). a, b: colours.
export function art(p, drawing, c, a, b) {
  const all = commands(drawing), tone = name => toneOf(name, c, a, b);
  for (let i = 0; i < all.length; i++) {
    const {op, words, colour, num: [shadow, light, ink], list} = all[i];
    if (op === 'M') for (const [x, y, turn, w, l] of list) motif(p, colour, x, y, turn, w, l, tone(words[1]), tone(words[2] || words[1]), c);
    else if (op === 'G') for (const [x, y, r] of list) p.glow(x, y, r, tone(colour), shadow);
    else if (op === 'T') { p.line(curve(list), c.ink, shadow + 1.9); p.line(curve(list), tone(colour), shadow); }
    else if ('SPOLJ'.includes(op)) {
      const inner = [];
      while (all[i + 1] && 'spolkr'.includes(all[i + 1].op)) inner.push(all[++i]);
      for (const {closed, open, on} of shapesOf({op, list}, p.thin || 1)) p.solid(closed, paintOf(p, colour, closed, c, a, b),
        {open, shadow, light, ink, inside: () => inner.forEach(d => patch(p, d, tone(d.colour), on))});
    } else patch(p, all[i], tone(colour));
  }
}
