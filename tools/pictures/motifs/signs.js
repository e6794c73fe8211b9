// Simple signs: arrows, ticks, crosses, element symbols.
import {elements, legendary, materials, mix} from '../kit/materials.js';
import {around, circle, group, path, starPath} from '../kit/svg.js';
import {colourOr, draw, motif} from './motif.js';

const {green, white, gold} = materials;
const onWhite = choice => colourOr(choice, 'white');

motif('cross', (pen, choice) => pen.rod('M-26 -26L26 26M26 -26L-26 26', onWhite(choice), 20));
motif('plus', (pen, choice) => pen.rod('M-30 0H30M0 -30V30', onWhite(choice), 20));
motif('minus', (pen, choice) => pen.rod('M-28 0H28', onWhite(choice), 20));
motif('tick', (pen, choice) => pen.rod('M-32 2L-10 24L32 -24', colourOr(choice, 'green'), 19));
motif('tick-mark', pen =>
  pen
    .ball(0, 0, 46, 46, white)
    .flat('M-37 0a37 37 0 1 1 74 0a37 37 0 1 1 -74 0z', pen.drawing.gradient('down', [0, green.light], [0.4, green.base], [1, green.deep]))
    .stroke('M-19 1L-5 15L20 -14', green.line, 19)
    .stroke('M-19 1L-5 15L20 -14', '#ffffff', 11),
);
motif('info', (pen, choice) => pen.rod('M0 -4V30M0 -27V-26', onWhite(choice), 18));
motif('exclamation', (pen, choice) => pen.rod('M0 -32V8M0 30V31', onWhite(choice), 16));
motif('question', (pen, choice) => pen.rod('M-18 -18C-18 -40 20 -40 19 -16C18 0 0 0 0 13M0 34V35', onWhite(choice), 14));
motif('play', (pen, choice) => {
  const c = onWhite(choice),
    shape = 'M-32 -38Q-32 -47 -23 -43L40 -7Q47 0 40 7L-23 43Q-32 47 -32 38Z';
  pen.form(shape, c, {size: 50});
});

// Points to the right; its tip touches the edge of the motif's square.
motif('arrow', (pen, choice) =>
  pen.form(
    'M-44 -15H-2V-32Q-2 -40 6 -36L44 -5Q49 0 44 5L6 36Q-2 40 -2 32V15H-44Q-48 15 -48 11V-11Q-48 -15 -44 -15Z',
    colourOr(choice, 'yellow'),
    {size: 50, direction: 'down'},
  ),
);
motif('chevron', (pen, choice) => pen.rod('M-14 -32L18 0L-14 32', colourOr(choice, 'gold'), 20));
motif('up-arrow', (pen, choice) =>
  pen.form('M0 -46L38 -6Q41 0 34 0H17V38Q17 44 11 44H-11Q-17 44 -17 38V0H-34Q-41 0 -38 -6Z', colourOr(choice, 'green'), {size: 50}),
);
motif('down-arrow', (pen, choice) => pen.place(0, 0, 100, draw('up-arrow', choice || 'yellow'), {turn: 180}));
motif('level-up', pen =>
  pen.form('M0 -44L36 -10V8L0 -18L-36 8V-10Z', green, {size: 30}).form('M0 -8L36 26V44L0 18L-36 44V26Z', green, {size: 30}),
);
motif('move', (pen, choice) => {
  const c = onWhite(choice);
  for (const turn of [0, 90, 180, 270]) pen.place(0, 0, 100, inner => inner.form('M0 -47L18 -27H7V-10H-7V-27H-18Z', c, {size: 20}), {turn});
  pen.flat('M-7 -10H7V10H-7Z', c.base);
});
motif('again', (pen, choice) =>
  pen.rod('M26 -20A32 32 0 1 0 32 6', onWhite(choice), 13).form('M14 -14L36 -40L42 -6Z', onWhite(choice), {size: 20}),
);
motif('swap', (pen, choice) => {
  const c = onWhite(choice);
  for (const turn of [0, 180])
    pen.place(0, 0, 100, inner => inner.rod('M-30 4A30 30 0 0 1 16 -25', c, 12).form('M6 -44L38 -20L4 -8Z', c, {size: 18}), {turn});
});
motif('line-down', (pen, choice) => pen.rod('M0 -36V14M-20 -4L0 16L20 -4M-30 36H30', colourOr(choice, 'grey'), 10));

// A ring of dots, fading clockwise.
motif('spinner', pen => {
  around(0, 0, 37, 10).forEach(([x, y], i) =>
    pen.dot(x, y, 8.5 - i * 0.3, 8.5 - i * 0.3, '#ffffff', {
      fillOpacity: 1 - i * 0.09,
      stroke: '#2a1436',
      strokeOpacity: 0.35 * (1 - i * 0.09),
      strokeWidth: 2,
    }),
  );
});

// Element symbols in white. The choice is the element's number.
const symbols = {
  1: 'M0 -14C6 -5 10 0 10 5A10 10 0 0 1 -10 5C-10 0 -6 -5 0 -14Z',
  2: 'M1 -15C2 -8 10 -4 10 5C10 11 5 14 0 14C-6 14 -10 10 -10 4C-10 0 -8 -3 -6 -5C-5 -2 -4 -1 -2 -1C-3 -6 -2 -11 1 -15Z',
  3: 'M-11 11C-14 -4 -4 -13 12 -13C13 2 6 12 -6 10L-10 14Z',
  4: 'M-13 -5H3A4.5 4.5 0 1 0 -1 -10M-13 1H9A4.5 4.5 0 1 1 5 7M-9 7H-1A3.6 3.6 0 1 1 -4 12',
  5: 'M-14 11L-5 -8L0 0L4 -5L14 11Z',
  6: 'M3 -15L-9 3H-1L-4 15L9 -4H1Z',
  7: 'M0 -15C2 -4 4 -2 14 0C4 2 2 4 0 15C-2 4 -4 2 -14 0C-4 -2 -2 -4 0 -15Z',
  8: 'M4 -13A13.5 13.5 0 1 0 12 8A11 11 0 0 1 4 -13Z',
  9: 'M0 -7A7 7 0 1 1 0 7A7 7 0 1 1 0 -7M0 -15V-11M0 11V15M-15 0H-11M11 0H15M-10.6 -10.6L-7.8 -7.8M7.8 7.8L10.6 10.6M-10.6 10.6L-7.8 7.8M7.8 -7.8L10.6 -10.6',
  10: 'M-12 -13L8 7M12 -13L-8 7M-12 5L-5 12M12 5L5 12M-8 8L-12 13M8 8L12 13',
  11: 'M-13 10L-14 -7L-6 0L0 -12L6 0L14 -7L13 10Z',
  12: starPath(0, 0, 14),
};
const lineWidths = {4: 4.4, 9: 3.6, 10: 4.4};

motif('symbol', (pen, choice) => {
  if (!symbols[choice]) throw new Error(`no symbol of element ${choice}`);
  const d = symbols[choice],
    width = lineWidths[choice] ?? 1.6,
    open = choice === '4' || choice === '10',
    line = elements[choice].line;
  const look = {strokeLinecap: 'round', strokeLinejoin: 'round'};
  pen.markup(
    group(
      path(d, {...look, fill: open ? 'none' : line, stroke: line, strokeWidth: width + 4.4, opacity: 0.5, transform: 'translate(0 1)'}) +
        path(d, {...look, fill: open ? 'none' : '#ffffff', stroke: '#ffffff', strokeWidth: width}),
      {scale: 2.9},
    ),
  );
});
motif('element', (pen, choice) => {
  // the symbol on a coin of its colour
  const c = elements[choice],
    face =
      Number(choice) === legendary
        ? pen.drawing.gradient('slant', [0, '#ff7d94'], [0.25, '#ffbb55'], [0.48, '#a6e272'], [0.74, '#5cb4f8'], [1, '#a472f0'])
        : pen.drawing.gradient('down', [0, mix(c.light, c.base, 0.3)], [0.5, c.base], [1, mix(c.base, c.dark, 0.8)]);
  pen
    .ball(0, 0, 46, 46, {...gold, line: c.line})
    .markup(circle(0, 0, 38, {fill: face, stroke: c.line, strokeWidth: 2.4}))
    .place(0, 0, 66, draw('symbol', choice));
});
// A hanging flag. The choice is an element's number, or all.
motif('element-flag', (pen, choice) => {
  const all = choice === 'all',
    c = all ? elements[legendary] : elements[choice];
  const fill =
    all || Number(choice) === legendary
      ? pen.drawing.gradient(
          'right',
          [0, '#ff6f8c'],
          [0.25, '#ffb341'],
          [0.45, '#f6ee5a'],
          [0.65, '#62d66a'],
          [0.82, '#46a8f5'],
          [1, '#9a62ee'],
        )
      : undefined;
  pen
    .form('M-33 -34H33V36Q33 42 27 39L3 25Q0 23 -3 25L-27 39Q-33 42 -33 36Z', c, {size: 66, fill, direction: 'down'})
    .box(-45, -46, 90, 14, 7, gold);
  if (!all) pen.place(0, -4, 62, draw('symbol', choice));
});

motif('diamond', (pen, choice) => pen.form('M0 -44L40 0L0 44L-40 0Z', colourOr(choice, 'gold'), {size: 60}));
motif('no', (pen, choice) => pen.rod('M-32 32L32 -32', colourOr(choice, 'red'), 11));
