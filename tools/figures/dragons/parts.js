// Builds a dragon from movable parts, all drawn in their rest position in one picture. Units: pixels of an
// adult dragon. x to the right, y down, feet on y = 0, facing left.
import {MOTIFS, art, motif, readShapes} from '../draw/art.js';
import {mix} from '../draw/colour.js';
import {RAD, curve, lerp, limb, oval, range, skinOf, spline} from '../draw/geometry.js';
import {Pen} from '../draw/pen.js';
import {AGES, planOf} from './builds.js';
import {bareBrow, breath, head, lids, mouth} from './head.js';
import {band, isFan, marks, places, row, wing} from './ornaments.js';
import {coloursOf, has} from './traits.js';

const ARMOUR = readShapes('jewellery');
export const HIDDEN = ['lids', 'wince', 'mouth', 'breath'];

function leg(p, c, {hip: [hx, hy], r1, r2, foot: x, far}, hock) {
  const g = far ? -2.5 : 0, a = r2 * .9, kx = (hx + x) / 2, ky = hy * .45, h = hock * r2, C = far ? c.far : c;
  const side = [ // down the front, around the paw, up the back
    [hx - r1, hy], [kx - r2 * 1.12 - h * .5, ky - h * .5], [x - r2 * .94 + h * .15, g - a * 1.55],
    [x - r2 * 1.75, g - a * .98], [x - r2 * 2, g - a * .3], [x - r2 * 1.4, g], [x + r2 * .7, g], [x + r2 * 1.12, g - a * .6],
    [x + r2 * .96 + h * .3, g - a * 1.6], [kx + r2 * 1.2 + h * .85, ky + h * .2], [hx + r1, hy]];
  p.solid(spline([...side, [hx, hy - r1]]), p.skin(C), { open: curve(side), shadow: 3, light: far ? 0 : 1.6, inside: () => {
    if (c.socks) p.fill(spline([[x - 30, -a * 1.9], [x, -a * 1.5], [x + 30, -a * 1.9], [x + 30, 20], [x - 30, 20]]), C.horn);
  } });
  for (const d of [-1.55, -.75, .02]) p.solid(oval(x + r2 * d, g - a * .24, r2 * .31, r2 * .27), C.horn, {shadow: 0, light: 0, ink: .55});
}

function arm(p, c, spine, far) {
  const s = skinOf(limb(spine)), [x, y, r] = spine[2], C = far ? c.far : c;
  p.solid(s.closed, p.skin(C), {open: s.open, shadow: 2.4, light: far ? 0 : 1.4});
  for (const d of [-.7, .05, .8]) p.solid(oval(x - r * .75, y + r * d * .8, r * .42, r * .3), C.horn, {shadow: 0, light: 0, ink: .5});
}

/* The context for drawing the parts of one dragon: t traits, c colours, q proportions of its age, plan positions,
   rank its stars, which bring ornaments (0 for a baby), add(name, parent, pivot, z, draw) to add a part. */
function builder(t, age, {k, x, ink, measure}) {
  const q = AGES[age], c = coloursOf(t), parts = [];
  const add = (name, parent, [px, py], z, draw) => {
    const p = new Pen({k, x, ink: ink ?? q.ink, c, h: k * (age === 'a' ? 112 : 150), measure});
    draw(p);
    parts.push({name, parent, pivot: parent ? [px * k + x, py * k] : [0, 0], z, out: p.out, box: p.box});
  };
  return {t, c, q, plan: planOf(t, q), old: age === 'c', rank: age === 'a' ? 0 : t.stars, parts, add};
}

function crest(p, {t, c, q}, list, size) {
  if (t.crest !== 'none') row(p, t.crest, list, size * q.crest * (MOTIFS.get(t.crest).crest || 1), 18, c);
}
function plates(p, {t, c}, area, lines) {
  if (!has(t, 'grate')) p.clip(area, () => lines.forEach(l => p.line(curve(l), mix(c.belly, c.dark, .34), .8)));
}

const GRATE = `O #4a2230 0 0 .9 : 0 0 11 11
  o accent : 0 5 12 10
  o glow : 0 8 9 7
  k ink 1.1 : -5 -9, -5 9
  k ink 1.1 : 0 -11, 0 11
  k ink 1.1 : 5 -9, 5 9`;

function addBody(d) {
  const {t, c, q, plan, add} = d, B = q.body;
  add('ground', null, [0, 0], 0, () => {});
  add('body', 'ground', [0, plan.body[0][1]], 1, p => {
    if (plan.coil) return plan.coil.forEach(s => p.solid(skinOf(limb(s)).closed, p.skin(c), {shadow: 4, light: 1.8}));
    crest(p, d, places(plan.back, 3, 1.1, 1), t.build === 'heavy' ? 22 : 17);
    p.solid(spline(plan.body), p.skin(c), { shadow: 5, light: 2, inside: () => {
      const y = plan.body[0][1], belly = spline(plan.belly);
      marks(p, t, c, plan.marks);
      p.fill(belly, c.belly);
      plates(p, d, belly, range(11).map(i => [[-60, y - 8 + (i - 3) * 8.5 * B], [-20, y + (i - 3) * 8.5 * B], [30, y - 2 + (i - 3) * 8.5 * B]]));
      if (has(t, 'grate')) p.at(plan.belly[3][0] - 17 * B, plan.belly[3][1] + 10 * B, 0, B, B, () => art(p, GRATE, c));
    } });
  });
  if (plan.loop) add('loop', 'body', plan.neck[0], 6, p => plan.loop.forEach((s, i) =>
    p.solid(skinOf(limb(s)).closed, p.skin(c), { shadow: 4, light: 1.8, inside: () => {
      if (i) { marks(p, t, c, plan.marks); p.fill(spline(plan.belly), c.belly); }
    } })));
}

function addLimbs({t, c, q, plan, old, rank, add}) {
  const {hold, wing: wings, plate} = plan, onNeck = hold === 'neck';
  if (t.wings !== 'none') {
    add('wingF', hold, wings.far, -6, p => wing(p, t, c.far, ...wings.far, wings.turn - (isFan(t) ? 11 : 15), .9 * wings.size));
    add('wingN', hold, wings.near, onNeck ? 7 : 2, p => wing(p, t, c, ...wings.near, wings.turn, wings.size));
  }
  for (const l of plan.legs) add(l.name, 'body', l.hip, l.far ? -3 : 4, p => {
    leg(p, c, l, l.name[3] === 'B' ? plan.hock : 0);
    if (!l.far && (old || rank > 4)) p.at(l.foot, -l.r2 * 2.1, 0, l.r2, l.r2, () => art(p, ARMOUR.get('cuff').art, c));
  });
  plan.arms.forEach((s, far) => add(far ? 'armF' : 'armN', hold, s[0], onNeck ? (far ? 4 : 6) : (far ? -2 : 6), p => arm(p, c, s, far)));
  if (old) add('guard', hold, plate, onNeck ? 8 : 7, p => p.at(...plate, -14, q.body * .92, q.body * .92, () => art(p, ARMOUR.get('guard').art, c)));
}

function addTail(d) {
  const {t, c, q, plan, old, add} = d, tail = limb(plan.tail, 6), tip = tail.mid[tail.mid.length - 1], bend = 12; // at its third point
  const mark = i => { const m = tail.mid[i]; return [m[0] + m.nx * m[2] * .3, m[1] + m.ny * m[2] * .3, m[2] * .36]; };
  add('tail', 'body', plan.tail[0], plan.coil ? -1 : 3, p => {
    const s = skinOf(tail, 0, bend, false);
    crest(p, d, places(tail.left.slice(3, bend + 1), 3, .85, .7), 14);
    p.solid(s.closed, p.skin(c), {open: s.open, shadow: 3.2, light: 1.6, inside: () => marks(p, t, c, [mark(5), mark(9)])});
  });
  add('tip', 'tail', plan.tail[2], plan.coil ? 0 : 4, p => {
    const s = skinOf(tail, bend), size = Math.max(.66, q.tail), [w, l] = MOTIFS.get(t.tail).tip || [30, 32];
    motif(p, t.tail, tip[0], tip[1], Math.atan2(-tip.ny, -tip.nx) / RAD, w * size, l * size, c.accent, c.glow);
    p.solid(s.closed, p.skin(c), {open: s.open, shadow: 3.2, light: 1.6, inside: () => marks(p, t, c, [mark(15)])});
    if (old) band(p, c, tail, 19, 2.6);
  });
}

function addNeck(d) {
  const {t, c, plan, old, rank, add} = d, four = plan.neck.length > 3;
  add('neck', 'body', plan.neck[0], 5, p => {
    const n = limb(plan.neck), L = n.left, R = n.right, s = skinOf(n, 0, n.mid.length - 1, false);
    const across = (i, f) => [lerp(L[i][0], R[i][0], f), lerp(L[i][1], R[i][1], f)];
    if (plan.long) crest(p, d, places(R.slice().reverse().slice(2, -3), four ? 4 : 2, .8, 1), 15);
    p.solid(s.closed, p.skin(c), { open: s.open, shadow: 3.4, light: 1.6, inside: () => {
      const throat = spline([...L.map(a => [a[0] - 8, a[1]]), ...L.map((_, i) => across(i, .42)).reverse()]);
      if (plan.long) marks(p, t, c, (four ? [4, 8, 11] : [4, 7]).map(i => [...across(i, .72), n.mid[i][2] * .28]));
      p.fill(throat, c.belly);
      plates(p, d, throat, range(L.length >> 1).map(i => 2 * i + 1).map(i => [across(i, -.1), [across(i, .25)[0], across(i, .25)[1] + 2],
        across(i, .6)]));
    } });
    if (plan.long && (old || rank > 2)) band(p, c, n, four ? 9 : 4, old ? 4.6 : 3.2, true);
  });
}

function addHead({t, c, q, plan, old, rank, add}) {
  const joint = plan.neck[plan.neck.length - 1], s = plan.head, inHead = (x, y) => [joint[0] + (x - 13) * s, joint[1] + (y - 15) * s];
  const addFace = (name, parent, pivot, z, draw) => add(name, parent, pivot, z, p => p.at(...inHead(0, 0), 0, s, s, () => draw(p)));
  addFace('head', 'neck', joint, 9, p => {
    head(p, t, c, q);
    if (old && bareBrow(t)) art(p, ARMOUR.get('brow').art, c);
    if ((old || rank > 3) && bareBrow(t)) motif(p, 'gem', -16, -23, 0, old ? 11 : 10, old ? 14 : 13, c.iris);
  });
  addFace('lids', 'head', inHead(-18, -5), 10, p => lids(p, t, c, q, false));
  addFace('wince', 'head', inHead(-18, -5), 10, p => lids(p, t, c, q, true));
  addFace('mouth', 'head', inHead(0, 13), 11, p => mouth(p, t, c, q));
  addFace('breath', 'head', inHead(0, 13), 12, p => breath(p, t, c, q));
}

// Parts at rest: {name, parent, pivot, z, out (picture), box}; z counts among all parts of the figure.
// view: k scale, x shift.
function drawParts(t, age, view) {
  const d = builder(t, age, view), {k} = view;
  for (const add of [addBody, addLimbs, addTail, addNeck, addHead]) add(d);
  return {parts: d.parts, k, legs: d.plan.legs.length, hip: d.plan.legs.length ? -d.plan.legs[0].hip[1] * k : 0};
}

// The parts of a dragon scaled to fit a box, by default that of its age; off: a part's pivot relative to the
// parent's pivot.
export function partsOf(t, age, {width = AGES[age].box, height = width, ink} = {}) {
  const seen = drawParts(t, age, {k: 1, x: 0, measure: true}).parts.filter(p => !HIDDEN.includes(p.name) && p.box[2] > p.box[0]).map(p => p.box);
  const x0 = Math.min(...seen.map(b => b[0])), y0 = Math.min(...seen.map(b => b[1])), x1 = Math.max(...seen.map(b => b[2]));
  const k = .98 * Math.min(width / (x1 - x0), height / -y0), drawn = drawParts(t, age, {k, x: -k * (x0 + x1) / 2, ink});
  for (const p of drawn.parts) {
    const parent = drawn.parts.find(a => a.name === p.parent);
    p.off = parent ? [p.pivot[0] - parent.pivot[0], p.pivot[1] - parent.pivot[1]] : [0, 0];
  }
  return drawn;
}
