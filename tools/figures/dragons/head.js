// A dragon's head seen from the side, with everything that moves in its face.
// Origin in the middle of the skull, joint at 13 15.
import {art, motif, readShapes} from '../draw/art.js';
import {mix} from '../draw/colour.js';
import {RAD, curve, lerp, oval, points, range, sharp, spline} from '../draw/geometry.js';
import {ears, horns, marks, places, row} from './ornaments.js';
import {has} from './traits.js';

const JEWELLERY = readShapes('jewellery');

// Front of the head from chin to brow, mouth line, nostril.
export const SNOUTS = {
  soft: ['-26 29, -41 24, -51 13, -50 2, -43 -3, -39 -9', '-45 17, -35 21.5, -20 21.5, -6 16, 0 9', [-47, 6]],
  pug: ['-24 30, -38 26, -46 16, -46 5, -41 -2, -39 -9', '-40 18, -32 22.5, -19 22, -6 16, 0 9', [-42, 7]],
  long: ['-28 28, -48 25, -63 16, -64 5, -55 -1, -44 -3, -39 -11', '-57 17, -44 21.5, -22 21, -7 16, 0 9', [-60, 7]],
  duck: ['-24 29, -42 30, -59 27, -65 18, -59 10, -47 6, -40 0, -39 -9', '-62 17, -50 21, -34 18, -18 21, 0 10', [-52, 10.5]],
  box: ['-26 31, -46 31, -58 21, -59 3, -50 -6, -41 -8', '-54 17, -42 21, -22 22, -6 18, 1 11', [-54, 4]],
  sharp: ['-26 27, -46 21, -60 11, -64 3, -52 0, -42 -4, -39 -11', '-57 11, -42 18, -22 21, -7 16, 1 8', [-57, 5]],
  beak: ['-18 29, -32 29, -46 26, -61 20 c, -56 9, -48 1, -43 -4, -39 -10', '-57 19.5, -45 21.5, -30 22, -15 19, 0 8', [-46, 7]],
};
// Upper lid at nose side, middle and cheek side, in fractions of the eye.
export const EYES = { round: {}, star: {star: 1}, soft: {lid: [-.8, -.74, -.3]}, bold: {lid: [-.3, -.62, -.96]}, cat: {lid: [-.46, -.72, -.9], slit: 1} };
const BREATH = ['', // by element: motif and its colours
  ['drop', '#6fd0ff', '#e4f8ff'], ['flame', '#ff7a26', '#ffe45a'], ['leaf', '#5cc24a', '#d8f79a'], ['puff', '#f4fbff', '#ffffff'],
    ['rock', '#b08a64', '#d8c0a0'],
  ['bolt', '#ffd83a', '#ffffff'], ['star', '#d08cff', '#ffffff'], ['moon', '#e4e9fa', '#ffffff'], ['sun', '#ffc23a', '#fff3b0'],
    ['blade', '#d5dcec', '#ffffff'],
  ['gem', '#ff7ab8', '#ffffff'], ['star', '#ffe46a', '#ffffff']];

export function faceOf(t, q) {
  const [front, mouth, nose] = SNOUTS[t.snout], X = x => x < -38 ? -38 + (x + 38) * q.snout : x,
    stretch = s => points(s).map(([x, y, ...k]) => [X(x), y, ...k]);
  return {
    skull: spline([...points('0 -35, 18 -30, 30 -14, 31 3, 25 17, 10 26, -8 29'), ...stretch(front), ...points('-38.5 -18, -32 -28, -17 -34')]),
    mouth: stretch(mouth), nose: [X(nose[0]), nose[1]], beak: t.snout === 'beak',
    pale: spline(t.snout === 'beak' ? [...stretch('-26 40, -25 20, -30 8, -37 -1, -48 -12'), [-90, -10], [-90, 50]]
      : [...stretch('-70 -3, -46 -5'), ...points('-34 7, -16 13, 0 17, 12 30, 0 44, -80 44')]),
    eyes: [[-31.5, -6, 7.4 * q.eye, 13 * q.eye, true], [-6, -4, 13 * q.eye, 16 * q.eye, false]],
  };
}

export function head(p, t, c, q) {
  const f = faceOf(t, q), m = f.mouth, corner = m[m.length - 1], top = t.ears === 'none' ? 4 : 3;
  if (has(t, 'halo')) { const o = oval(10, -14, 43, 43); p.fill(o, c.glow, .4); p.line(o, c.ink, 4); p.line(o, c.glow, 2.2); }
  if (t.mane !== 'none') row(p, t.mane, range(8).reverse().map(i => {
    const a = (-112 + i * 29) * RAD, x = Math.cos(a), y = Math.sin(a);
    return [2 + x * 29, -3 + y * 29, x, y, i % 2 ? 1 : .86];
  }), 26 * lerp(q.crest, 1, .4), 10, c);
  ears(p, t, c, q, true);
  horns(p, t, c, q, true);
  if (t.crest !== 'none' && t.mane === 'none') row(p, t.crest, places(points('0 -34, 18 -29, 30 -13, 32 4'), top, .8, 1), 17 * q.crest, 14, c);
  p.solid(f.skull, p.skin(c), { light: 2, inside: () => {
    p.fill(f.pale, f.beak ? c.horn : c.belly);
    marks(p, t, c, points('15 -20 4.5, 23 -5 3.6, 5 -27 3.2'));
    p.fill(oval(-8, -28, 8, 2.6, -8), '#ffffff', .34);
    p.fill(oval(f.nose[0] * .9 + 3, f.nose[1] - 5, 4.6, 2, -15), '#ffffff', .5);
  } });
  p.line(curve(m), c.ink, .95);
  p.line(curve([[corner[0] - 3.4, corner[1] - 1.4], [corner[0], corner[1] - .6], [corner[0] + 3, corner[1] + 1.4]]), c.ink, .9);
  const tooth = ([x, y], l) => p.solid(sharp([[x - 2.4, y - .5], [x + 2.6, y], [x - .2, y + l]]), '#ffffff', {shadow: 0, light: 0, ink: .5});
  if (has(t, 'fang')) tooth(m[1], 6.5);
  if (has(t, 'saber')) { tooth(m[1], 15 * q.horn); tooth(m[2], 13 * q.horn); }
  if (has(t, 'tusk')) { tooth(m[1], -9); tooth(m[2], -9); }
  p.fill(oval(f.nose[0], f.nose[1], 1.7, 2.4, 25), c.ink);
  for (const e of f.eyes) eye(p, t, c, q, ...e);
  p.fill(oval(18, 10, 6, 3.6, -14), '#ff6f86', .4);
  for (const e of ['beard', 'moustache', 'thirdeye']) if (has(t, e)) art(p, JEWELLERY.get(e).art, c);
  ears(p, t, c, q, false);
  horns(p, t, c, q, false);
  for (const e of ['helm', 'cap']) if (has(t, e)) art(p, JEWELLERY.get(e).art, c);
}

export const bareBrow = t => !['royal', 'hat', 'crown', 'crescent'].includes(t.horns) && !has(t, 'helm') && !has(t, 'cap');

export function eye(p, t, c, q, x, y, rx, ry, far) { // far: nose on its right
  const E = oval(x, y, rx, ry), o = EYES[t.eyes], ix = x - rx * .12, iy = y + ry * .06, ir = rx * .86, jr = ry * .86;
  const l = o.lid ? o.lid.map((v, i) => q.lid < 0 ? lerp(v, [-.8, -1.02, -.84][i], .6) : v + q.lid) : q.lid > 0 ? [-.54, -.74, -.82] : null;
  const lid = l && (far ? [[x - rx * 1.2, y + ry * l[2]], [x, y + ry * l[1]], [x + rx * 1.1, y + ry * l[0]]]
    : [[x - rx * 1.1, y + ry * l[0]], [x, y + ry * l[1]], [x + rx * 1.22, y + ry * l[2]]]);
  p.line(E, c.ink, 1);
  p.fill(E, '#ffffff');
  p.clip(E, () => {
    p.fill(oval(ix, iy, ir, jr), mix(c.iris, '#1a1030', .62));
    p.fill(oval(ix, iy + jr * .2, ir * .86, jr * .76), c.iris);
    p.fill(oval(ix, iy + jr * .58, ir * .62, jr * .34), mix(c.iris, '#ffffff', .6), .9);
    p.fill(oval(ix, iy - jr * .02, ir * (o.slit ? .27 : .56), jr * (o.slit ? .8 : .62)), '#1b1230');
    if (o.star) p.at(ix - ir * .24, iy + jr * .02, -10, ir * 1.2, jr * .74, () => motif(p, 'glint', 0, 0, 0, 1, 1, c.white));
    else p.fill(oval(ix - ir * .3, iy - jr * (l ? .24 : .42), ir * .38, jr * .28), '#ffffff');
    p.fill(oval(ix + ir * .38, iy + jr * .38, ir * .18, jr * .15), '#ffffff', .95);
    if (l) p.fill(spline([...lid.map((a, i) => i === 1 ? a : [...a, 'c']), [x + rx * 2, y - ry * 2, 'c'], [x - rx * 2, y - ry * 2, 'c']]),
      mix(c.main, c.dark, .1));
  });
  if (l) p.line(curve(lid), c.ink, t.eyes === 'soft' || q.lid < 0 ? 1.5 : 2);
  else p.at(x, y, 0, rx, ry, () => p.fill(spline('-1.08 -.3 c, -.86 -.74, 0 -1.16, .9 -.72, 1.24 -.34 c, .8 -.52, 0 -.88, -.76 -.52'), c.ink));
}
// ---- parts that are normally scaled to nothing, and shown by key frames
export function lids(p, t, c, q, pain) {
  const f = faceOf(t, q);
  p.clip(f.skull, () => {
    for (const [x, y, rx, ry] of f.eyes) p.at(x, y, 0, rx, ry, () =>
      p.fill(spline('-1.32 -.2, -1.16 -.88, -.5 -1.08, .2 -1.2, 1.24 -1.1, 1.42 -.2, 1.1 .9, 0 1.2, -1.1 .9'), p.skin(c)));
    for (const [x, y, rx, ry, far] of f.eyes) p.at(x, y, 0, far && pain ? -rx : rx, ry, () =>
      pain ? p.line(sharp('.85 -.42, -.75 .06, .85 .46', false), c.ink, 1.8) : p.line(curve('-.9 .34, -.4 -.1, .4 -.1, .98 .34'), c.ink, 1.7));
  });
  for (const [x, y, rx, ry] of f.eyes) p.extendBox(p.place(oval(x, y, rx * 1.45, ry * 1.3)));
}

export function mouth(p, t, c, q) {
  const f = faceOf(t, q), m = f.mouth, n = m.length - 1, [fx, fy] = m[0], [cx] = m[n], w = cx - fx, b = Math.max(...m.map(a => a[1]));
  const jaw = k => spline([[fx + k, fy + k * .2, 'c'], ...m.slice(1, n), [cx - k * .5, m[n][1] + k * .2, 'c'],
    [cx - w * .06 - k * .6, b + 6], [cx - w * .26, b + 19 - k], [fx + w * .36, b + 23 - k], [fx + w * .12 + k, b + 13 - k * .7]]);
  p.solid(jaw(0), f.beak ? c.horn : c.belly, {shadow: 3, light: 0});
  p.solid(jaw(4.6), '#7a1c38', { shadow: 0, light: 0, ink: .6, inside: () => {
    p.fill(oval(fx + w * .46, b + 17, w * .27, 8, -6), '#ff7f8e');
    p.fill(oval(fx + w * .4, b + 14, w * .12, 2.6, -6), '#ffb0b6');
  } });
  for (const [x, y] of [m[1], m[3]]) p.solid(sharp([[x - 2.8, y - .4], [x + 2.8, y - .4], [x - .2, y + 6]]), '#ffffff',
    {shadow: 0, light: 0, ink: .45});
}

export function breath(p, t, c, q) {
  const [x, y] = faceOf(t, q).mouth[0], [name, a, b] = BREATH[t.element];
  points('-2 6 -96 26, -16 -8 -66 30, -18 14 -86 34').forEach(([dx, dy, turn, l], i) => motif(p, name, x + dx, y + dy, turn, l * .86, l,
    p.hue(i, a), b));
}
