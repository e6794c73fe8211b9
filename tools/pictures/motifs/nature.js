// Plants, eggs, and the powers of the elements.
import {elements, materials, mix} from '../kit/materials.js';
import {around, polygonPath, starPath} from '../kit/svg.js';
import {colourOr, draw, motif} from './motif.js';

const {leaf, soil, red, orange, yellow, blue, straw, paper, rock, violet, silver, stone} = materials;

motif('sprout', pen =>
  pen
    .rod('M0 40C2 20 -2 6 0 -8', {...leaf, base: leaf.dark}, 6)
    .form('M0 -6C-10 -30 -34 -34 -46 -26C-42 -4 -20 4 0 -6Z', leaf, {size: 24})
    .form('M0 -10C6 -36 30 -44 44 -36C42 -12 22 -2 0 -10Z', leaf, {size: 24})
    .form('M-26 44C-20 32 20 32 26 44Z', soil, {size: 12}),
);
motif('furrow', pen => {
  for (const x of [-30, 0, 30]) pen.place(x, -6, 46, draw('sprout'));
  pen.form('M-47 14C-30 4 30 4 47 14L40 40H-40Z', soil, {size: 28}).stroke('M-36 24H36M-34 33H34', soil.deep, 3, {strokeDasharray: '12 7'});
});
motif('tree', (pen, choice) =>
  pen
    .box(-7, 10, 14, 34, 4, soil)
    .form(
      'M0 -46C20 -46 28 -32 26 -26C42 -22 44 2 28 8C20 20 -20 20 -28 8C-44 2 -42 -22 -26 -26C-28 -32 -20 -46 0 -46Z',
      colourOr(choice, 'leaf'),
      {size: 56},
    ),
);
motif('tree-axe', pen => pen.place(-10, 0, 88, draw('tree')).place(22, 14, 66, draw('axe'), {flip: true}));
motif('egg', (pen, choice) => {
  const c = choice && choice !== 'spotted' ? colourOr(choice) : paper,
    spot = c === paper ? red.base : mix(c.dark, c.base, 0.3);
  pen
    .form('M0 -47C22 -47 36 -10 36 12C36 34 20 47 0 47C-20 47 -36 34 -36 12C-36 -10 -22 -47 0 -47Z', c, {
      size: 72,
      inside: [
        [-14, -18, 8],
        [14, -6, 10],
        [-20, 14, 9],
        [8, 24, 8],
        [26, 16, 6],
        [4, -34, 5],
      ]
        .map(([x, y, r]) => `<ellipse cx="${x}" cy="${y}" rx="${r}" ry="${r * 1.1}" fill="${spot}" fill-opacity=".85"/>`)
        .join(''),
    })
    .glint(-14, -24, 9, 5, -60);
});
motif('nest', (pen, choice) => {
  if (choice) pen.place(0, -12, 74, draw('egg', choice));
  pen
    .form('M-47 8C-30 20 30 20 47 8C46 34 28 44 0 44C-28 44 -46 34 -47 8Z', straw, {size: 30})
    .stroke('M-36 22L-10 30M-20 34L10 26M6 34L34 22M-30 16L-4 22M14 20L40 14', straw.deep, 3, {strokeOpacity: 0.7});
});
motif('eggs', (pen, choice) => {
  for (const [x, y, s] of [
    [-24, -18, 44],
    [24, -18, 44],
    [0, -24, 48],
    [-14, 14, 52],
    [16, 14, 52],
  ])
    pen.place(x, y, s, draw('egg', choice));
});
motif('cracked-egg', pen =>
  pen
    .place(0, -12, 62, draw('dragon-head', 'Sprout'))
    .form('M-38 8L-26 0L-14 12L-2 0L10 12L24 0L38 8C38 34 20 46 0 46C-20 46 -38 34 -38 8Z', paper, {size: 40})
    .dot(-16, 26, 6, 7, red.base)
    .dot(14, 28, 7, 7, red.base),
);
motif('cloud', (pen, choice) =>
  pen.form('M-34 24C-52 22 -50 -4 -30 -4C-28 -28 8 -34 16 -12C34 -20 52 2 38 18Q34 24 26 24Z', colourOr(choice, 'white'), {size: 50}),
);

// Powers, in light colours, because they are shown on dark buttons.
motif('fire-ball', pen =>
  pen
    .flat(
      'M-2 -48C14 -34 10 -22 22 -26C20 -14 40 -8 40 14C40 34 22 47 0 47C-22 47 -40 34 -40 12C-40 -4 -30 -10 -28 -24C-20 -18 -18 -14 -14 -12C-16 -26 -10 -38 -2 -48Z',
      pen.drawing.gradient('down', [0, '#ff8a3c'], [1, '#d8262c']),
      {below: red.line},
    )
    .flat(
      'M2 -18C12 -4 24 2 22 20C20 34 10 40 0 40C-12 40 -24 32 -22 16C-20 6 -12 6 -10 -4C-4 0 2 -8 2 -18Z',
      pen.drawing.gradient('down', [0, '#ffe45c'], [1, '#ff9a2e']),
    )
    .flat('M0 12C6 20 10 24 8 32C4 38 -6 38 -8 30C-8 24 -2 20 0 12Z', '#fffbd8'),
);
motif('wave', pen =>
  pen
    .form('M-48 34C-36 -34 10 -50 38 -30C48 -20 46 -4 34 -2C36 -14 22 -20 12 -10C0 2 12 24 48 26L46 38H-46Z', blue, {size: 60})
    .stroke('M-34 26C-26 -10 0 -30 24 -28', '#ffffff', 5, {strokeOpacity: 0.85})
    .dot(36, -38, 5, 5, '#d4f7ff')
    .dot(46, -28, 3.4, 3.4, '#d4f7ff'),
);
motif('leaf-whirl', pen => {
  for (const turn of [0, 120, 240])
    pen.place(
      0,
      0,
      100,
      inner => inner.form('M2 -8C-6 -34 14 -50 34 -42C40 -20 24 -4 2 -8Z', leaf, {size: 26}).stroke('M4 -10L26 -34', leaf.deep, 2.6),
      {turn},
    );
  pen.stroke('M-44 -10A46 46 0 0 1 -28 -36M44 14A46 46 0 0 1 24 40', '#d8ff9a', 5);
});
motif('bolt', (pen, choice) => pen.form('M12 -48L-32 8H-6L-14 48L32 -12H6Z', colourOr(choice, 'yellow'), {size: 40}));
motif('falling-rock', pen =>
  pen
    .form('M-30 -8L-8 -26L22 -20L36 4L26 34L-6 42L-34 24Z', {...materials.bronze}, {size: 60})
    .stroke('M-8 -24L0 0L-20 22M0 0L30 6', materials.bronze.deep, 3)
    .stroke('M-22 -46V-28M4 -50V-34M28 -46V-30', '#ffffff', 5, {strokeOpacity: 0.8}),
);
motif('wind', pen => {
  const d = 'M-44 -14H10A14 14 0 1 0 -4 -32M-44 4H30A14 14 0 1 1 16 24M-32 20H-4A11 11 0 1 1 -16 36';
  pen.stroke(d, elements[4].line, 17).stroke(d, '#ffffff', 10).stroke(d, '#bfe8ff', 3);
});
motif('magic-star', (pen, choice) => {
  const c = colourOr(choice, 'violet');
  pen
    .form(starPath(0, 0, 49, 4, 0.36), c, {size: 44})
    .flat(starPath(0, 0, 26, 4, 0.36), '#ffffff', {fillOpacity: 0.7})
    .flat(starPath(34, -32, 12, 4, 0.3), '#ffffff', {below: c.line})
    .flat(starPath(-34, 30, 10, 4, 0.3), '#ffffff', {below: c.line});
});
motif('sun', pen =>
  pen
    .form(polygonPath(around(0, 0, 49, 24).map(([x, y], i) => (i % 2 ? [x * 0.68, y * 0.68] : [x, y]))), orange, {size: 60})
    .ball(0, 0, 27, 27, yellow)
    .glint(-9, -10, 8, 5),
);
motif('moon', pen =>
  pen
    .form('M16 -44A46 46 0 1 0 42 28A38 38 0 0 1 16 -44Z', silver, {size: 40})
    .flat(starPath(22, -12, 10, 4, 0.3), '#fff6c0', {below: silver.line}),
);
motif('swirl', (pen, choice) => {
  const c = colourOr(choice, 'violet');
  pen.ball(0, 0, 47, 47, c);
  for (const turn of [0, 120, 240])
    pen.place(0, 0, 100, inner => inner.flat('M0 0C4 -26 26 -34 40 -18C28 -22 14 -14 0 0Z', '#ffffff', {fillOpacity: 0.75}), {turn});
  pen.dot(0, 0, 7, 7, '#ffffff');
});
motif('portal', (pen, choice) => {
  pen
    .glow(50, '#c98cff', 0.7)
    .form('M-42 44V-4C-42 -58 42 -58 42 -4V44H24V-2C24 -34 -24 -34 -24 -2V44Z', stone, {size: 22})
    .flat('M-24 44V-2C-24 -34 24 -34 24 -2V44Z', pen.drawing.radial([0, '#ffffff'], [0.35, '#d8a8ff'], [1, '#6a33b4']));
  if (choice) pen.place(0, 12, 54, draw(choice));
  pen.box(-48, 38, 96, 9, 3, stone).dot(-33, 6, 3, 3, '#e3b1ff').dot(33, 6, 3, 3, '#e3b1ff').dot(0, -34, 4, 4, '#e3b1ff');
});
motif('cave', pen =>
  pen
    .form('M-48 42C-50 0 -34 -20 -22 -32C-10 -48 18 -46 28 -30C42 -16 50 6 48 42Z', rock, {size: 60})
    .flat(
      'M-26 42C-28 6 -12 -14 0 -14C12 -14 28 6 26 42Z',
      pen.drawing.radialAt(0.5, 0.7, 0.8, [0, '#d8a8ff'], [0.5, '#7a3cc9'], [1, '#2a1440']),
      {stroke: rock.line, strokeWidth: 3},
    ),
);
