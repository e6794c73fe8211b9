// Ornaments on a dragon's body and head: rows of motifs, marks, wings, horns, ears, rings.
import {MOTIFS, art, motif, readShapes} from '../draw/art.js';
import {mix} from '../draw/colour.js';
import {RAD, curve, length, lerp, range, spline} from '../draw/geometry.js';

export const MARKS = readShapes('marks'), WINGS = readShapes('wings'), HORNS = readShapes('horns'), EARS = readShapes('ears');

// Undefined for "none".
export const hornsOf = t => HORNS.get(t.horns);
export const earsOf = t => EARS.get(t.ears);
export const isFan = t => MOTIFS.get(t.wings)?.fan; // wings made of one motif

export function marks(p, t, c, list) {
  if (t.pattern === 'strata') { // continuous bands across the whole figure, matching at the joints
    for (const i of range(9)) p.rawLine(curve(range(11).map(j => [j * 32 - 160, -p.h * (1.02 - i * .125) + Math.sin(j * 1.6 + i) * p.h * .012])),
      i % 2 ? c.accent : c.glow, p.h * (i % 2 ? .042 : .03), .62);
  } else if (t.pattern !== 'none') {
    const kinds = MARKS.get(t.pattern).variants;
    list.forEach(([x, y, s], i) => p.at(x, y, 0, s, s, () => art(p, kinds[i % kinds.length], c)));
  }
}

export function wing(p, t, c, x, y, turn, size, flip = 1) {
  const fan = isFan(t), s = size * (fan ? 1.2 : 1);
  p.at(x, y, turn, s * flip, s, () => {
    if (!fan) return art(p, WINGS.get(t.wings).art, c);
    const [n, turn0, turn1, long0, long1, w] = fan;
    art(p, 'J skin 2 1.4 : 0 6 7.4, 2 -3 7.2, 5 -10 6', c);
    for (let i = n - 1; i >= 0; i--) {
      const u = i / (n - 1);
      motif(p, t.wings, 6, lerp(-9, -2, u), lerp(turn0, turn1, u), w, lerp(long0, long1, u), p.hue(i, c.wing), c.glow, c);
    }
    if (t.wings === 'feather') for (const [x, y, d] of [[5, -1, 86], [6, -5, 62], [6, -8, 38]])
      motif(p, 'feather', x, y, d, 16, 26, mix(c.wing, c.main, .5), mix(c.wing, c.main, .2), c);
  });
}

export function horns(p, t, c, q, far, middle) {
  const h = hornsOf(t);
  if (!h || (far && h.one)) return;
  const size = lerp(1, q.horn, h.grow || 1), [x, y] = h.one || (far ? h.far : h.near), k = size * (far ? .87 : 1);
  p.thin = size ** -.45; // horns get longer, but only a little thicker
  p.at(middle ? 0 : x, y, far ? h.farTurn || 0 : h.turn || 0, far && h.flip ? -k : k, k, () => art(p, h.art, far ? c.far : c));
  p.thin = 1;
}

export function ears(p, t, c, q, far) {
  const ear = earsOf(t), s = q.ear * (far ? .87 : 1);
  if (!ear) return;
  p.at(far ? -18 : 24, far ? -27 : -10, far ? -23 : ear.turn, s, s, () => art(p, ear.art, far ? c.far : c));
}

// A row of motifs on a line of [x, y, outward x, outward y, size]
export function row(p, name, list, size, lean, c) {
  list.forEach(([x, y, nx, ny, k], i) =>
    motif(p, name, x - nx * size * .16, y - ny * size * .16, Math.atan2(nx, -ny) / RAD + lean, size * .78 * k, size * k, p.hue(i, c.accent),
      c.glow, c));
}

// n places on a line that runs to the right with the outside above; first, last: sizes at its ends.
export function places(line, n, first = 1, last = 1) {
  const run = [0];
  line.forEach((a, i) => { if (i) run.push(run[i - 1] + length(line[i - 1], a)); });
  return range(n).map(j => {
    const u = n > 1 ? j / (n - 1) : .5, d = run[run.length - 1] * u;
    const i = Math.max(1, run.findIndex(r => r >= d)), a = line[i - 1], b = line[i], l = length(a, b), t = (d - run[i - 1]) / l;
    return [lerp(a[0], b[0], t), lerp(a[1], b[1], t), (b[1] - a[1]) / l, -(b[0] - a[0]) / l, lerp(first, last, u)];
  });
}

// A metal ring around a limb
export function band(p, c, l, i, w, gem) {
  const a = l.left[i], b = l.right[i], m = l.mid[i], fx = -m.ny, fy = m.nx, cx = (a[0] + b[0]) / 2, cy = (a[1] + b[1]) / 2;
  const edge = ([x, y], s) => [x + fx * s + (x - cx) * .1, y + fy * s + (y - cy) * .1], low = s => [cx + fx * (s - w * 1.1), cy + fy * (s - w * 1.1)];
  p.solid(spline([edge(a, -w), low(-w), edge(b, -w), [...edge(b, w), 'c'], low(w), [...edge(a, w), 'c']]), c.metal, {shadow: 1.8, light: 1.4});
  if (gem) motif(p, 'gem', lerp(low(0)[0], a[0], .35), low(0)[1] + w * 2.4, 0, w * 2.6, w * 3.2, c.iris);
}
