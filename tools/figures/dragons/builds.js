// Positions of all parts: the proportions of the three ages, and of the eight body types.
import {lerp, points} from '../draw/geometry.js';

// Factors of an age. lid: how far the upper lids are lowered; rise: how far the chest is raised; tuck: how far the head
// is set back.
export const AGES = {
  a: {box: 110, ink: 2, head: 1.16, body: .7, leg: .6, neck: .17, tail: .42, wing: .46,
    horn: .5, ear: .85, crest: .72, eye: 1.07, lid: -1, snout: .86, rise: -.04, tuck: 1},
  b: {box: 180, ink: 2.4, head: .86, body: 1, leg: 1, neck: 1, tail: 1, wing: 1,
    horn: 1, ear: 1, crest: 1, eye: 1, lid: 0, snout: 1, rise: 0, tuck: 0},
  c: {box: 220, ink: 2.5, head: .86, body: 1.28, leg: 1.2, neck: 1.02, tail: 1.2, wing: 1.32,
    horn: 1.6, ear: 1.1, crest: 1.5, eye: .84, lid: .06, snout: 1.3, rise: .16, tuck: 0},
};
/* Positions of all parts, in units of an adult dragon, relative to the middle of the body, which is
   leg + half above the ground. neck: root, then steps from it. marks: x y size. wing: near, far, size, turn.
   legs: [part, hip x, y, hip radius, ankle radius, foot x]; N near, F far; hock: bend of hind legs.
   arms: near and far, each shoulder, elbow, hand.
   hold: arms, wings and armour are attached to the neck, this far above its root. */
export const BUILDS = {
  quad: {leg: 27, half: 20, head: 1.13, tuck: [13, -4], hock: .75,
    body: '-36 -4, -31 -19, -10 -24, 12 -21, 28 -14, 36 2, 29 16, 12 21, -12 21, -30 13',
    belly: '-60 -30, -33 -30, -24 -6, -6 11, 20 15, 30 26, 0 60, -60 60', back: '-6 -23, 12 -21, 28 -14',
    marks: '8 -9 5, 22 -4 4.4, -5 -4 4, 13 5 3.4', neck: '-19 -6 17, -6 -18 13, -9 -38 12',
    tail: '26 0 14, 44 11 10.6, 61 13 7.8, 74 3 5.4, 75 -14 3.6', wing: [[11, -17], [0, -21], .98, 0], plate: [-12, -6],
    legs: [['legBF', 16, 4, 9, 7, 11], ['legFF', -22, 4, 9, 6.8, -28], ['legBN', 22, 4, 16, 7.8, 25], ['legFN', -11, 6, 11, 7.6, -14]]},
  tall: {leg: 42, half: 15, head: 1.06, tuck: [13, -4], hock: 1,
    body: '-30 -5, -26 -18, -8 -20, 12 -17, 26 -12, 32 1, 25 14, 10 14, -10 16, -25 11',
    belly: '-60 -30, -28 -30, -20 -4, -6 8, 20 10, 30 26, 0 60, -60 60', back: '-4 -19, 12 -17, 26 -12',
    marks: '8 -7 4.4, 20 -3 4, -4 -3 3.6', neck: '-17 -7 14, -6 -19 10.5, -6 -42 10',
    tail: '22 -3 11, 38 1 8.8, 53 9 7, 66 3 5.2, 69 -13 3.6', wing: [[11, -13], [1, -16], .96, 2], plate: [-8, -6],
    legs: [['legBF', 14, 2, 8, 5.4, 9], ['legFF', -19, 2, 8, 5.2, -25], ['legBN', 20, 2, 13, 6, 23], ['legFN', -11, 4, 9.4, 5.8, -13]]},
  heavy: {leg: 17, half: 23, head: 1.1, tuck: [13, -4], hock: 0,
    body: '-42 0, -38 -20, -18 -37, 8 -42, 30 -30, 42 -8, 38 13, 18 22, -16 22, -36 14',
    belly: '-60 -6, -40 -2, -28 9, 0 14, 30 13, 50 20, 0 60, -60 60', back: '-22 -34, 8 -42, 33 -25',
    marks: '-6 -20 6, 13 -22 5.4, 26 -8 5, 4 -4 4.6', neck: '-24 -10 21, -5 -9 19, -9 -20 17',
    tail: '30 2 16, 48 8 12, 62 3 9, 69 -10 7.4, 68 -24 5.6', wing: [[19, -31], [4, -37], .78, 9], plate: [-12, -14],
    legs: [['legBF', 12, 6, 12, 10, 8], ['legFF', -28, 6, 12, 10, -35], ['legBN', 25, 6, 17, 11, 28], ['legFN', -15, 8, 15, 11, -16]]},
  upright: {leg: 13, half: 35, head: 1.06, tuck: [3, -3], hock: 0,
    body: '-15 -33, 2 -37, 18 -29, 30 -10, 34 10, 27 27, 5 35, -18 31, -28 13, -28 -8, -23 -23',
    belly: '-60 -34, -14 -34, -3 -16, 5 8, 2 24, -8 40, -60 40', back: '10 -34, 24 -20, 32 0',
    marks: '18 -14 5, 25 3 4.6, 13 0 3.6', neck: '-4 -24 18, -1 -9 16, -4 -19 14',
    tail: '20 16 17, 43 26 12, 62 23 8.5, 75 8 5.5, 76 -12 3.6', wing: [[19, -17], [6, -25], .94, 9], plate: [4, -20],
    arms: ['-2 -12 8.5, -13 1 7, -26 -1 6.4', '-17 -12 7, -31 -3 6, -41 -8 5.6'],
    legs: [['legBF', -10, 16, 13, 8.4, -19], ['legBN', 13, 14, 19, 9.4, 8]]},
  round: {leg: 8, half: 29, head: 1.2, tuck: [2, -2], hock: 0,
    body: '-33 2, -28 -18, -6 -29, 18 -25, 33 -6, 33 13, 18 27, -6 29, -26 21',
    belly: '-60 -30, -20 -30, -10 -8, 0 10, 2 26, -2 50, -60 50', back: '6 -29, 20 -23, 32 -5',
    marks: '18 -11 4.8, 24 3 4.4, 11 3 3.6', neck: '-9 -14 16, 0 -3 15, -1 -7 14',
    tail: '20 10 13, 41 17 9.4, 58 14 7, 69 2 5, 71 -13 3.6', wing: [[18, -16], [6, -23], .82, 10], plate: [6, -14],
    arms: ['-4 1 8, -14 11 6.8, -26 9 6', '-20 -1 7, -32 6 6, -41 2 5.4'],
    legs: [['legBF', -12, 17, 10, 8.6, -18], ['legBN', 11, 17, 13, 9.4, 8]]},
  wyvern: {leg: 32, half: 18, head: 1.07, tuck: [12, -4], hock: 1,
    body: '-30 -6, -23 -23, -4 -27, 14 -20, 27 -6, 31 8, 22 17, 4 19, -16 17, -28 8',
    belly: '-60 -30, -27 -30, -18 -4, 0 10, 20 13, 26 26, 0 60, -60 60', back: '-2 -26, 15 -20, 27 -6',
    marks: '7 -11 4.6, 18 0 4, -5 -7 3.6', neck: '-15 -8 15, -10 -17 12, -7 -42 10.4',
    tail: '20 4 12, 41 16 9, 59 16 6.4, 71 4 4.6, 72 -13 3.2', wing: [[8, -18], [-2, -22], 1.08, 2], plate: [-8, -8],
    legs: [['legBF', -10, 6, 10, 5.8, -18], ['legBN', 6, 6, 15, 6.6, 3]]},
  serpent: {leg: 0, half: 23, head: 1.02, tuck: [6, -2], hold: 42, reach: .42,
    coil: ['-32 0 10, -20 -15 12, 4 -20 12.5, 26 -14 12, 35 0 10'],
    loop: ['27 -17 8, 14 -8 11.5, -6 -6 12, -24 -15 8', '38 -5 9, 25 6 13, 0 9.5 14, -25 6 13, -38 -5 9'],
    body: '-42 2, -36 -11', belly: '-60 14, -20 17, 20 17, 60 12, 60 40, -60 40', marks: '-22 4 4, 3 7 4.4, 26 3 4',
    neck: '-1 -2 17, 8 -28 16.5, -3 -54 14.4, -6 -72 12.6', tail: '28 8 11, 50 14 9, 67 8 6.5, 75 -9 4.8, 70 -28 3.2',
    wing: [[14, 0], [1, -7], .9, 11], plate: [6, -1], arms: ['3 0 7, -8 13 6, -21 11 5.4', '-9 0 6, -22 9 5, -32 5 4.8'], legs: []},
  float: {leg: 0, half: 60, head: 1.08, tuck: [3, 0],
    body: '-20 -12, -6 -23, 12 -18, 21 -2, 18 14, 2 20, -15 14, -22 2',
    belly: '-50 -30, -14 -30, -6 -8, 2 8, 4 40, -50 40', back: '6 -21, 20 -6',
    marks: '10 -5 4, 5 8 3.4', neck: '-4 -12 14, -2 -7 13, -4 -15 12',
    tail: '2 6 16, 12 28 13, 32 41 9.4, 54 35 6.4, 60 17 4', wing: [[10, -13], [-2, -16], .98, 7], plate: [2, -8],
    arms: ['-2 -4 7, -12 6 6, -25 4 5.4', '-14 -4 6, -27 2 5, -36 -3 5'], legs: []},
};
// The positions of a dragon's build in the proportions q of its age. t: its traits.
export function planOf(t, q) {
  const b = BUILDS[t.build], B = q.body, cy = -b.leg * q.leg - b.half * B, rise = b.arms ? 0 : q.rise, n = Math.max(q.neck, b.reach || 0);
  const put = (list, ox = 0, oy = cy) => points(list).map(([x, y, r]) => {
    const at = [ox + x * B, oy + (y + x * rise) * B];
    return r > 0 ? [...at, r * B] : at;
  });
  const [root] = put(b.neck), tuck = b.tuck.map(v => v * q.tuck);
  const steps = points(b.neck).slice(1).map(([x, y, r]) => [root[0] + x * n * B, root[1] + y * n * B, r * B]);
  const neck = [root, ...steps].map(([x, y, r]) => [x + tuck[0], y + tuck[1], r]);
  const O = b.hold ? [neck[0][0], neck[0][1] - b.hold * n * B] : [0, cy]; // origin of arms, wings, armour
  const T = put(b.tail), short = q.tail ** .6;
  return {
    hold: b.hold ? 'neck' : 'body', hock: b.hock, head: q.head * (b.head || 1), neck, long: neck[0][1] - neck[neck.length - 1][1] > 14,
    body: put(b.body), belly: put(b.belly), back: b.back && put(b.back), marks: put(b.marks),
    coil: b.coil && b.coil.map(s => put(s)), loop: b.loop && b.loop.map(s => put(s)),
    tail: T.map(([x, y, r]) => [lerp(T[0][0], x, short), lerp(T[0][1], y, short), r]),
    wing: {near: put([b.wing[0]], ...O)[0], far: put([b.wing[1]], ...O)[0], size: b.wing[2] * q.wing, turn: b.wing[3]},
    plate: put([b.plate], ...O)[0], arms: (b.arms || []).map(s => put(s, ...O)),
    legs: b.legs.map(([name, x, y, r1, r2, foot]) => ({name, hip: put([[x, y]])[0], r1: r1 * B, r2: r2 * B, foot: foot * B, far: name[4] === 'F'})),
  };
}
