// Still pictures of a dragon from the same shapes: the icon of its head, the view from the front, its egg.
import {MOTIFS, art, motif} from '../draw/art.js';
import {mix} from '../draw/colour.js';
import {RAD, curve, limb, oval, points, range, sharp, skinOf, spline} from '../draw/geometry.js';
import {Pen} from '../draw/pen.js';
import {AGES, BUILDS} from './builds.js';
import {bareBrow, eye} from './head.js';
import {ears, earsOf, horns, hornsOf, isFan, marks, places, row, wing} from './ornaments.js';
import {coloursOf, has} from './traits.js';

const fit = (box, w, h, s) => { // scales the box to w x h and aligns it to the middle of the lower edge
  const [x0, y0, x1, y1] = box, k = Math.min(w * .98 / (x1 - x0), h * .98 / (y1 - y0));
  return `<g transform="translate(${w / 2},${h * .99})scale(${k})translate(${-(x0 + x1) / 2},${-y1})">${s}</g>`;
};
export function icon(dragon, size) {
  const head = dragon.parts.find(p => p.name === 'head');
  return fit(head.box, size, size, head.out);
}

// By build: half the width of the body, and the number of feet (1: coiled, 0: floating).
const FRONT = {quad: [31, 4], tall: [26, 4], heavy: [41, 4], upright: [34, 2], round: [37, 2], wyvern: [28, 2], serpent: [26, 1], float: [25, 0]};
// muzzle: half width, half height, middle
const NOSE = {soft: [22, 13, 12], pug: [19, 12, 11], long: [19, 17, 14], duck: [29, 11, 13], box: [27, 16, 12], sharp: [18, 15, 13],
  beak: [15, 16, 12]};
export function front(t, w = 220, h = 220) {
  const q = AGES.b, c = coloursOf(t), p = new Pen({k: 1, x: 0, ink: 2.5, c, h: 165}), [b, feet] = FRONT[t.build], both = f => { f(1); f(-1); };
  const tail = limb(feet ? [[b * .4, -26, 15], [b + 12, -18, 10], [b + 28, -24, 6.4],
    [b + 30, -42, 4]] : '4 -46 17, 10 -24 14, 28 -11 10, 48 -16 6.5, 52 -34 4');
  const end = tail.mid[tail.mid.length - 1], flat = {shadow: 0, light: 0};
  both(s => wing(p, t, c, s * 10, -68, s * 8, .98 * (isFan(t) ? .84 : 1), s));
  motif(p, t.tail, end[0], end[1], Math.atan2(-end.ny, -end.nx) / RAD, 30, 32, c.accent, c.glow);
  p.solid(skinOf(tail).closed, p.skin(c), {shadow: 3, light: 1.6});
  const foot = (x, y, r, far) => {
    const C = far ? c.far : c, top = far ? -16 : -44;
    const side = [[-.8, top], [-.86, y - 14], [-1.16, y - 6], [-.8, y], [.8, y], [1.16, y - 6], [.86, y - 14],
      [.8, top]].map(([a, v]) => [x + a * r, v]);
    p.solid(spline(side), p.skin(C), {open: curve(side), shadow: 2.6, light: far ? 0 : 1.4});
    for (const d of [-.66, 0, .66]) p.solid(oval(x + r * d, y - 2.4, r * .3, r * .26), C.horn, {...flat, ink: .55});
  };
  if (feet === 4) both(s => foot(s * b * .78, -3, 9, true));
  if (feet === 1) art(p, `L skin 4 1.8 : -44 -21 9, -26 -15 13, 0 -17 13, 26 -15 13, 44 -21 9
    L skin 4 1.8 : -46 -17 10, -28 -11 14, 0 -9 14, 28 -11 14, 46 -17 10`, c);
  const low = [-38, -22, -14, 0, -14][feet], half = [[b * .62, -82], [b * .98, -54], [b * .92, low - 10], [b * .4, low]];
  p.solid(spline([[0, -92], ...half, ...half.map(([x, y]) => [-x, y]).reverse()]), p.skin(c), { shadow: 5, inside: () => {
    const belly = spline([[0, -96], [b * .42, -80], [b * .56, -48], [b * .4, low - 2], [0, low + 8], [-b * .4, low - 2], [-b * .56, -48],
      [-b * .42, -80]]);
    marks(p, t, c, [[-b * .78, -50, 4.4], [b * .8, -46, 4.4], [b * .72, -64, 3.4]]);
    p.fill(belly, c.belly);
    p.clip(belly, () => { for (let y = -70; y < 0; y += 9) p.line(curve([[-b * .7, y - 3], [0, y + 2], [b * .7, y - 3]]),
      mix(c.belly, c.dark, .34), .8); });
  } });
  if (feet > 1) both(s => foot(s * b * (feet === 4 ? .42 : .56), 0, feet === 4 ? 9.4 : 11));
  if (BUILDS[t.build].arms) both(s => {
    const l = skinOf(limb([[s * b * .84, -60, 7], [s * b * 1.02, -46, 6], [s * b * .66, -38, 5.6]]));
    p.solid(l.closed, p.skin(c), {open: l.open, shadow: 2.4, light: 1.3});
  });
  if (t.stars > 2) art(p, 'S metal 1.6 1.3 : -20 -80, 0 -73, 20 -80, 21 -73 c, 0 -66, -21 -73 c\n M gem iris : 0 -60 0 10 13', c);
  p.at(0, -112, 0, .98, .98, () => {
    const [nw, nh, ny] = NOSE[t.snout], beak = t.snout === 'beak';
    const skull = spline('0 -34, 20 -30, 33 -14, 35 4, 28 18, 14 27, 0 29, -14 27, -28 18, -35 4, -33 -14, -20 -30');
    if (has(t, 'halo')) { const o = oval(0, -12, 46, 46); p.fill(o, c.glow, .4); p.line(o, c.ink, 4); p.line(o, c.glow, 2.2); }
    if (t.mane !== 'none') row(p, t.mane, range(13).map(i => {
      const x = Math.cos((i * 26 - 246) * RAD), y = Math.sin((i * 26 - 246) * RAD);
      return [x * 30, y * 29 - 2, x, y, i % 2 ? 1 : .86];
    }), 27, 0, c);
    else if (t.crest !== 'none') row(p, t.crest, places(points('-22 -27, -10 -33, 10 -33, 22 -27'), 4, .9, .9), 17, 0, c);
    both(s => p.at(s * 5, -4, 0, s, 1, () => ears(p, t, c, q, false)));
    p.solid(skull, p.skin(c), { shadow: 5, inside: () => {
      marks(p, t, c, points('-22 -20 3.6, 22 -21 3.6, 0 -27 3'));
      p.fill(oval(-9, -27, 8, 2.6, -10), '#ffffff', .34);
      if (!beak) p.fill(oval(0, ny + 4, nw, nh), c.belly);
    } });
    if (beak) p.solid(spline([[0, ny - nh], [nw, ny - 2], [5, ny + nh * .8], [0, ny + nh * 1.2, 'c'], [-5, ny + nh * .8], [-nw, ny - 2]]),
      c.horn, {shadow: 3, light: 0, ink: .8});
    both(s => p.fill(oval(s * nw * .3, ny + 4 - nh * .5, 1.6, 2.2, s * 20), c.ink));
    p.line(curve([[-nw * .62, ny + 6], [-nw * .3, ny + 10.5], [0, ny + 8.5], [nw * .3, ny + 10.5], [nw * .62, ny + 6]]), c.ink, .95);
    const tooth = has(t, 'saber') ? 14 : has(t, 'fang') || has(t, 'tusk') ? 6 : 0;
    if (tooth) both(s => p.at(s * nw * .42, ny + 9.5, 0, 1, 1,
      () => p.solid(sharp([[-2.4, 0], [2.4, 0], [0, tooth]]), '#ffffff', {...flat, ink: .5})));
    eye(p, t, c, q, -16, -5, 11.5, 15, true);
    eye(p, t, c, q, 16, -5, 11.5, 15, false);
    both(s => p.fill(oval(s * 26, 10, 5, 3.2), '#ff6f86', .4));
    if (has(t, 'moustache')) both(s => p.at(0, ny, 0, s, 1, () => art(p, 'S #fff8ee 1.6 0 : 0 2, 10 1, 20 7, 32 -4 c, 25 13, 10 11', c)));
    if (hornsOf(t)?.one) horns(p, t, c, q, false, true); else both(s => p.at(0, 0, 0, s, 1, () => horns(p, t, c, q, false)));
    if (has(t, 'cap')) art(p, 'S accent 3 1.8 : -34 -20 c, -24 -37, 0 -45, 24 -37, 34 -20 c, 12 -28, -12 -28', c);
    if (has(t, 'helm')) art(p, 'S #ffd04a 3.4 2 : -36 4 c, -34 -20, -18 -38, 0 -42, 18 -38, 34 -20, 36 4 c, 26 -16, 6 -24, 0 -14 c, -6 -24, -26 -16', c);
    if (t.stars > 3 && bareBrow(t)) motif(p, 'gem', 0, -20, 0, 10, 13, c.iris);
  });
  return fit(p.box, w, h, p.out);
}
export function egg(t, w = 120, h = 150) {
  const c = coloursOf(t), p = new Pen({k: 1, x: 0, ink: 2.6, c, h: 120}), crown = t.mane !== 'none' ? t.mane : t.crest;
  const foam = range(9).map(i => [i * 14 - 56, i % 2 ? -22 : -36]);
  if (crown !== 'none') row(p, crown, points('-34 -92 -.8 -.6 .8, -20 -112 -.5 -.86 .95, 0 -122 0 -1 1.1, 20 -112 .5 -.86 .95, 34 -92 .8 -.6 .8'), 24, 0, c);
  else if (earsOf(t)?.art[0].op === 'M') for (const s of [-1, 1]) p.at(s * 20, -106, s * 34, s * .85, .85, () => art(p, earsOf(t).art, c));
  p.solid(spline('0 -124, 26 -108, 45 -68, 45 -34, 28 -8, 0 -1, -28 -8, -45 -34, -45 -68, -26 -108'), p.skin(c),
    { shadow: 8, light: 3.4, inside: () => {
    p.fill([...curve(foam), ['L', 60, 10], ['L', -60, 10], ['Z']], c.belly);
    p.line(curve(foam), c.accent, 2.2);
    marks(p, t, c, points('-27 -86 7, 24 -94 5.6, 34 -58 6.4, -35 -52 5.4, 2 -108 4.6'));
    p.fill(oval(-20, -90, 8, 15, 24), '#ffffff', .4);
    p.fill(oval(-30, -66, 3.6, 5, 20), '#ffffff', .4);
  } });
  const [mw, ml] = MOTIFS.get(t.tail).tip || [30, 32], k = 38 / Math.max(mw, ml);
  motif(p, t.tail, 0, -46, 0, mw * k, ml * k, c.accent, c.glow);
  return fit(p.box, w, h, p.out);
}
