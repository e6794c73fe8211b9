// The resources that players earn, which look the same everywhere.
import {materials, mix} from '../kit/materials.js';
import {circle, ellipse, path, starPath} from '../kit/svg.js';
import {colourOr, motif} from './motif.js';

const {gold, berry, leaf, gem, crystal, blue} = materials;

const claw =
  'M0 2C6 2 10 6 9 10C8 13 4 12 0 12C-4 12 -8 13 -9 10C-10 6 -6 2 0 2ZM-8 3C-12 3 -13 -2 -12 -5C-11 -8 -8 -10 -7 -12C-5 -7 -4 1 -8 3Z' +
  'M0 0C-4 0 -5 -5 -4 -8C-3 -11 -1 -13 0 -15C1 -13 3 -11 4 -8C5 -5 4 0 0 0ZM8 3C4 1 5 -7 7 -12C8 -10 11 -8 12 -5C13 -2 12 3 8 3Z';

function disc(pen, sign) {
  const d = pen.drawing;
  pen
    .form('M-46 0a46 46 0 1 1 92 0a46 46 0 1 1 -92 0z', gold, {fill: gold.deep, shine: 0, size: 20})
    .markup(
      circle(0, -3, 44.5, {
        fill: d.gradient('slant', [0, gold.light], [0.4, gold.base], [1, gold.dark]),
      }) +
        ellipse(0, -3, 33.5, 32, {
          fill: d.gradient('slant', [0, gold.dark], [1, '#ffd75c']),
          stroke: gold.deep,
          strokeWidth: 3,
          strokeOpacity: 0.7,
        }) +
        sign,
    )
    .stroke('M-32 -24A40 40 0 0 1 -4 -39', '#ffffff', 6.5, {strokeOpacity: 0.95});
}
motif('coin', pen =>
  disc(
    pen,
    path(claw, {fill: gold.deep, transform: 'translate(2 1) scale(1.85)'}) +
      path(claw, {fill: gold.light, transform: 'translate(0 -2) scale(1.85)'}),
  ),
);
motif('crown-coin', pen => {
  const crown = 'M-12 9L-14 -7L-6 0L0 -11L6 0L14 -7L12 9Z';
  disc(
    pen,
    path(crown, {fill: gold.deep, transform: 'translate(2 1) scale(1.6)'}) +
      path(crown, {fill: gold.light, transform: 'translate(0 -2) scale(1.6)'}),
  );
});

motif('berry', pen => {
  const seeds = [
    [-24, -2],
    [-8, 9],
    [10, -3],
    [24, 11],
    [-17, 24],
    [5, 29],
  ]
    .map(([x, y]) => ellipse(x, y, 3.2, 4.4, {fill: '#ffe08a'}))
    .join('');
  pen
    .form('M0 -22C27 -38 48 -14 42 12C36 36 15 47 0 47C-15 47 -36 36 -42 12C-48 -14 -27 -38 0 -22Z', berry, {size: 90, inside: seeds})
    .form(
      'M0 -17C-12 -15 -27 -23 -31 -36C-17 -38 -8 -34 -2 -29C-4 -38 0 -46 6 -48C11 -42 11 -34 8 -29C15 -34 25 -34 32 -30C27 -19 13 -13 0 -17Z',
      leaf,
      {size: 30},
    )
    .glint(-22, -8, 9, 5);
});

motif('gem', (pen, choice) => {
  const tones =
    !choice || choice === 'green'
      ? ['#d6ffb8', '#7df070', '#35cc5a', '#169a52']
      : (c => [mix(c.light, '#ffffff', 0.4), c.light, c.base, c.dark])(colourOr(choice));
  const [a, b, c, d] = tones,
    line = choice ? colourOr(choice).line : gem.line;
  pen
    .flat('M-26 -38L26 -38L47 -9L0 45L-47 -9Z', c, {below: line})
    .flat('M-26 -38L0 -38L-18 -9L-47 -9Z', a)
    .flat('M0 -38L26 -38L18 -9L-18 -9Z', b)
    .flat('M26 -38L47 -9L18 -9Z', c)
    .flat('M-47 -9L-18 -9L0 45Z', c)
    .flat('M-18 -9L18 -9L0 45Z', mix(c, b, 0.45))
    .flat('M47 -9L18 -9L0 45Z', d)
    .stroke('M-26 -38L26 -38M-47 -9L47 -9M-18 -9L0 -38L18 -9', '#ffffff', 2.6, {strokeOpacity: 0.38})
    .stroke('M-29 -25L-20 -32L-6 -32', '#ffffff', 5.6);
});

motif('crystal', pen => {
  const tall = 'M-4 -46L17 -23L15 31L-4 42L-21 29L-21 -23Z',
    right = 'M23 -15L39 0L35 34L15 41Z',
    left = 'M-23 0L-39 13L-35 35L-17 39Z';
  pen
    .flat(right, '#2f8fe6', {below: crystal.line})
    .flat(left, '#6fd0ff', {below: crystal.line})
    .flat('M23 -15L39 0L27 38L15 41Z', '#1f6fc6')
    .flat('M-23 0L-29 38L-17 39Z', '#3a9ff0')
    .flat(tall, '#4db8ff', {below: crystal.line})
    .flat('M-4 -46L-21 -23L-21 29L-8 19L-8 -19Z', '#b9f2ff')
    .flat('M-4 -46L17 -23L15 31L-4 42L-8 19L-8 -19Z', '#3aa2f4')
    .flat('M17 -23L15 31L-4 42L6 15L8 -17Z', '#2479d4')
    .stroke('M-15 -17L-15 11', '#ffffff', 5);
});

// A star with soft tips. The choice is its colour, gold by default, or empty for a star not yet earned.
motif('star', (pen, choice) => {
  if (choice === 'empty')
    return void pen.flat(starPath(0, 3, 40), '#2a1436', {
      fillOpacity: 0.45,
      stroke: '#2a1436',
      strokeOpacity: 0.45,
      strokeWidth: 12,
      strokeLinejoin: 'round',
    });
  const c = colourOr(choice, 'gold'),
    face = pen.drawing.gradient('slant', [0, c.light], [0.45, c.base], [1, c.dark]),
    soft = {stroke: face, strokeWidth: 11, strokeLinejoin: 'round'};
  pen
    .flat(starPath(0, 3, 50), c.line, {below: c.line, strokeWidth: 3})
    .flat(starPath(0, 3, 41), face, soft)
    .flat(starPath(-2, -1, 24), '#ffffff', {
      fillOpacity: 0.38,
      stroke: '#ffffff',
      strokeOpacity: 0.38,
      strokeWidth: 8,
      strokeLinejoin: 'round',
    });
});
motif('xp', pen => {
  const c = blue,
    face = pen.drawing.gradient('slant', [0, '#b5efff'], [0.45, c.base], [1, '#1b6cc6']);
  pen
    .flat(starPath(0, 3, 50), c.line, {below: c.line})
    .flat(starPath(0, 3, 41), face, {stroke: face, strokeWidth: 11, strokeLinejoin: 'round'})
    .stroke('M-28 -9L-12 -12L-6 -24', '#ffffff', 5, {strokeOpacity: 0.9});
});

// Heaps: the choice is what lies there. Back row first.
const places = {
  small: [
    [-18, 18, 46],
    [20, 16, 46],
    [1, 26, 50],
  ],
  heap: [
    [-8, -22, 38],
    [14, -16, 38],
    [-26, 0, 40],
    [6, 0, 42],
    [31, 4, 38],
    [-34, 26, 40],
    [-10, 24, 44],
    [16, 27, 44],
    [36, 28, 36],
  ],
};
export const pile = (pen, name, spots, draw) =>
  spots.forEach(([x, y, size], i) => pen.place(x, y, size, draw(name), {turn: [-14, 10, 0, -8, 16, 6][i % 6]}));
export const heapPlaces = places;
