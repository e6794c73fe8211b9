// Trees, bushes and flowers.
import {materials, mix} from '../kit/materials.js';
import {around, round} from '../kit/svg.js';
import {clump, onGround, put} from './thing.js';

const {leaf, pine: needles, trunk, grass, berry} = materials;

const bark = (pen, d, lines) =>
  pen.form(d, trunk, {
    size: 26,
    inside: `<path d="${lines}" fill="none" stroke="${trunk.deep}" stroke-opacity=".5" stroke-width="2.2" stroke-linecap="round"/>`,
  });

const crown = [
  [4, -74, 20],
  [-24, -54, 19],
  [27, -52, 19],
  [-10, -66, 20],
  [17, -62, 19],
  [-12, -44, 16],
  [13, -42, 17],
  [1, -54, 20],
];
export const tree =
  (colour = leaf, fruit) =>
  pen => {
    onGround(pen, 30);
    bark(
      pen,
      'M-8 -2C-5 -14 -6 -26 -12 -38L14 -38C8 -26 7 -14 11 -2C14 2 6 4 1 4C-5 4 -12 2 -8 -2Z',
      'M-3 -4C-2 -14 -2 -22 -4 -32M4 -6C3 -16 4 -24 6 -32',
    );
    put(pen, 0, 0, inner => clump(inner, crown, colour));
    if (fruit)
      for (const [x, y] of [
        [-24, -52],
        [-4, -70],
        [12, -44],
        [28, -58],
        [-10, -36],
      ])
        pen.ball(x, y, 4.6, 4.6, fruit).glint(x - 1.4, y - 1.6, 1.4, 1);
  };

export const pine = pen => {
  onGround(pen, 26);
  bark(pen, 'M-6 2L-5 -18L6 -18L7 2Q0 5 -6 2Z', 'M0 0V-14');
  for (const [y, w, h] of [
    [-16, 64, 36],
    [-38, 52, 34],
    [-58, 38, 34],
  ]) {
    const at = (a, b) => `${round(w * a)} ${round(y + b)}`,
      side = k =>
        k > 0
          ? `C${at(0.16, -h * 0.6)} ${at(0.34, -h * 0.25)} ${at(0.54, -4)}C${at(0.56, 4)} ${at(0.4, 4)} ${at(0.3, 1)}C${at(0.2, 8)} ${at(0.06, 7)} ${at(0, 2)}`
          : `C${at(-0.06, 7)} ${at(-0.2, 8)} ${at(-0.3, 1)}C${at(-0.4, 4)} ${at(-0.56, 4)} ${at(-0.54, -4)}C${at(-0.34, -h * 0.25)} ${at(-0.16, -h * 0.6)} ${at(0, -h)}Z`;
    put(pen, 0, 0, inner => inner.form(`M${at(0, -h)}${side(1)}${side(-1)}`, needles, {size: 44}));
  }
};

const frond = 'M0 0C10 -14 30 -16 44 2C40 2 37 1 34 0C35 4 34 6 33 8C29 4 26 3 23 2C23 6 22 8 20 10C16 4 8 4 0 0Z';
export const palm = pen => {
  onGround(pen, 20);
  bark(pen, 'M-7 0C-6 -22 -10 -42 -12 -62L-2 -62C-1 -42 3 -22 7 0Q0 4 -7 0Z', 'M-14 -52h18M-13 -40h18M-11 -28h18M-10 -16h20');
  for (const [turn, scale, flip] of [
    [14, 1, true],
    [14, 1],
    [-26, 0.95, true],
    [-26, 0.95],
    [-84, 0.66],
  ])
    put(pen, -7, -62, inner => inner.place(0, 0, 100 * scale, leafPen => leafPen.form(frond, leaf, {size: 40}), {turn}), 1, {flip});
  pen.ball(-10, -56, 5, 5, trunk).ball(-1, -54, 5, 5, {...trunk, base: '#c07a3c'});
};

// Bent trunk with a hole and two crowns.
export const oldTree = pen => {
  onGround(pen, 32);
  bark(
    pen,
    'M-12 0C-4 -12 -12 -22 -8 -36C-14 -42 -26 -44 -34 -52L-28 -58C-18 -50 -8 -50 -2 -48C2 -58 12 -64 18 -74L28 -70C24 -58 14 -50 12 -38C10 -22 8 -12 16 0C12 5 6 1 2 3C-2 6 -8 1 -12 0Z',
    'M-2 -4C2 -14 -4 -24 2 -36M8 -44C10 -50 16 -56 20 -64',
  );
  pen.dot(1, -22, 4, 6, trunk.line);
  put(pen, 0, 0, inner =>
    clump(
      inner,
      [
        [20, -84, 14],
        [34, -72, 13],
        [8, -76, 12],
        [22, -70, 13],
      ],
      {...leaf, light: '#d6e46a', base: '#88ac3c', dark: '#4c7a34'},
    ),
  );
  put(pen, 0, 0, inner =>
    clump(
      inner,
      [
        [-32, -64, 13],
        [-42, -52, 11],
        [-22, -54, 11],
        [-32, -50, 11],
      ],
      {...leaf, light: '#d6e46a', base: '#88ac3c', dark: '#4c7a34'},
    ),
  );
};

export const bush =
  (flowers, colour = leaf) =>
  pen => {
    onGround(pen, 26, 8);
    clump(
      pen,
      [
        [-16, -10, 12],
        [16, -10, 12],
        [0, -16, 15],
        [-6, -7, 10],
        [8, -7, 10],
      ],
      colour,
    );
    if (flowers)
      for (const [x, y] of [
        [-15, -14],
        [2, -24],
        [15, -12],
        [-3, -8],
      ])
        put(pen, x, y, flower(flowers), 0.55);
  };

export const flower =
  (colour = '#ff8fb8') =>
  pen => {
    for (const [x, y] of around(0, 0, 5.6, 5))
      pen.flat(`M${round(x - 4.6)} ${round(y)}a4.6 4.6 0 1 1 9.2 0a4.6 4.6 0 1 1 -9.2 0`, mix(colour, '#ffffff', 0.15), {
        below: mix(colour, '#5a1c4c', 0.6),
      });
    pen.dot(0, 0, 3.8, 3.8, '#ffd84a', {stroke: '#b5610f', strokeWidth: 1.2});
  };

export const tuft =
  (colour = grass) =>
  pen =>
    pen
      .flat('M-7 0C-7 -5 -9 -7 -10 -9C-6 -8 -4 -5 -3 -2C-3 -7 -2 -11 0 -14C2 -10 3 -6 2 -2C4 -6 7 -8 10 -9C8 -6 7 -3 6 0Z', colour.dark)
      .flat('M-4 0C-4 -4 -6 -6 -7 -7C-3 -6 -2 -3 -1 -1C-1 -5 -1 -8 0 -11C2 -8 2 -4 1 0Z', colour.light, {fillOpacity: 0.75});

export const reeds = pen => {
  pen
    .form('M-8 0C-9 -20 -14 -34 -20 -42C-10 -36 -4 -20 -3 0Z', leaf, {size: 12})
    .form('M2 0C2 -26 6 -44 14 -56C12 -40 9 -20 8 0Z', leaf, {size: 12})
    .form('M-3 0C-4 -20 -4 -40 0 -52C3 -38 4 -18 3 0Z', leaf, {size: 12})
    .stroke('M-11 0C-11 -18 -10 -40 -9 -60M9 0C10 -16 14 -34 19 -46', leaf.line, 3)
    .box(-13, -74, 8, 20, 4, trunk)
    .place(20, -44, 100, inner => inner.box(-4, -18, 8, 18, 4, trunk), {turn: 18});
};

export const waterLily =
  (withFlower = true) =>
  pen => {
    pen.dot(0, 4, 30, 13, '#0f4f92', {fillOpacity: 0.4});
    pen.form('M0 0L26 -7C34 3 18 13 0 13C-18 13 -31 6 -30 -2C-28 -10 -14 -14 0 -14C8 -14 15 -13 20 -11Z', leaf, {size: 26});
    if (withFlower)
      put(pen, 0, 0, inner =>
        inner.form(
          'M0 0C-14 -2 -16 -12 -14 -15C-9 -14 -7 -12 -5 -10C-5 -16 -2 -21 0 -23C3 -21 5 -16 5 -10C7 -12 10 -14 14 -15C16 -11 14 -2 0 0Z',
          berry,
          {
            size: 22,
            fill: inner.drawing.gradient('down', [0, '#ffe3ee'], [1, '#ff7fae']),
          },
        ),
      );
  };

const bigLeaf = pen =>
  pen
    .form('M0 0C-20 -16 -24 -46 -2 -74C22 -50 22 -18 0 0Z', leaf, {size: 44})
    .stroke('M0 0C-2 -24 -2 -44 -2 -66M-1 -20L-14 -32M-1 -20L12 -32M-2 -38L-14 -50M-2 -38L11 -50', leaf.deep, 2.4, {strokeOpacity: 0.55});

export const fern =
  (scale = 1) =>
  pen => {
    for (const [turn, size] of [
      [-62, 0.8],
      [62, 0.8],
      [-32, 0.9],
      [32, 0.9],
      [0, 1],
    ])
      pen.place(0, 0, 70 * size * scale, bigLeaf, {turn, line: 0.8});
  };

export const mushroom =
  (colour = materials.red) =>
  pen =>
    pen
      .form('M-6 0C-5 -8 -5 -12 -7 -16L7 -16C5 -12 5 -8 6 0Q0 4 -6 0Z', materials.white, {size: 14})
      .form('M-18 -14C-18 -30 -8 -36 0 -36C8 -36 18 -30 18 -14C10 -10 -10 -10 -18 -14Z', colour, {size: 24})
      .dot(-7, -24, 4, 4, '#ffffff')
      .dot(6, -29, 3.4, 3, '#ffffff')
      .dot(9, -18, 3.6, 3.4, '#ffffff');

export const cactus = pen => {
  onGround(pen, 14, 6);
  const green = {...leaf, base: '#5fb454', dark: '#2f7a48'};
  pen.rod('M-2 -24H-16V-40M3 -18H16V-34', green, 10).form('M-9 0V-48C-9 -62 9 -62 9 -48V0Q0 4 -9 0Z', green, {size: 20});
  pen.stroke('M-3 -8V-46M4 -8V-46', green.deep, 1.8, {strokeOpacity: 0.5});
  put(pen, 0, -58, flower('#ff8fb8'), 0.7);
};

export const sunflower = pen => {
  pen.rod('M0 0C2 -16 -2 -26 0 -38', leaf, 4).form('M1 -12C8 -22 16 -22 20 -20C18 -12 10 -8 1 -12Z', leaf, {size: 12});
  for (const [x, y] of around(0, -44, 11, 9)) pen.ball(x, y, 6, 6, materials.yellow, {size: 6});
  pen.ball(0, -44, 9, 9, trunk);
};
