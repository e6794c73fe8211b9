// Containers: chests, gifts, baskets, bags; and heaps. The choice names the contents, or colour/contents.
import {materials, mix} from '../kit/materials.js';
import {rect} from '../kit/svg.js';
import {colourOr, draw, motif, motifs} from './motif.js';
import {heapPlaces, pile} from './resources.js';

const {gold, wood, straw, sand, red, paper} = materials;

// 'violet/gem' gives [violet, 'gem']; 'gem' alone the first colour.
function choose(choice, colour, contents) {
  const words = choice.split('/').filter(Boolean),
    held = words.find(word => motifs.has(word) || word === 'light');
  return [
    colourOr(
      words.find(word => word !== held),
      colour,
    ),
    held ?? contents,
  ];
}

motif('heap', (pen, choice) => pile(pen, choice || 'coin', heapPlaces.heap, draw));
motif('few', (pen, choice) => pile(pen, choice || 'coin', heapPlaces.small, draw));
motif('three', (pen, choice) =>
  pile(
    pen,
    choice || 'coin',
    [
      [0, -20, 52],
      [-25, 18, 52],
      [25, 18, 52],
    ],
    draw,
  ),
);
motif('two', (pen, choice) =>
  pile(
    pen,
    choice || 'coin',
    [
      [-18, -8, 62],
      [18, 12, 62],
    ],
    draw,
  ),
);

const planksOn = (x, y, w, h, c) => [0.33, 0.66].map(at => rect(x, y + h * at, w, 1.8, 0, {fill: c.deep, fillOpacity: 0.6})).join('');
const bands = [-30, 24];

function lock(pen, y) {
  pen
    .box(-9, y - 6, 18, 20, 4, gold)
    .dot(0, y + 2, 3, 3, gold.line)
    .plate(-1.4, y + 2, 2.8, 7, 1, gold.line);
}
motif('chest', (pen, choice) => {
  const [c] = choose(choice, 'wood', '');
  pen
    .form('M-44 -8C-44 -36 -30 -40 0 -40C30 -40 44 -36 44 -8Z', c, {size: 34, inside: planksOn(-44, -40, 88, 32, c)})
    .box(-44, -8, 88, 48, 5, c, {inside: planksOn(-44, -8, 88, 48, c)});
  for (const x of bands)
    pen.flat(
      `M${x - 2} 39V-36Q${x + 3} -39 ${x + 8} -38V39Z`,
      pen.drawing.gradient('down', [0, gold.light], [0.5, gold.base], [1, gold.dark]),
      {stroke: gold.line, strokeWidth: pen.line * 0.6},
    );
  pen.box(-46, -12, 92, 9, 3, gold);
  lock(pen, -6);
});
motif('chest-open', (pen, choice) => {
  const [c, held] = choose(choice, 'wood', 'coin');
  pen
    .glow(50, '#ffe98a', 0.9, 0, -14)
    .form(
      'M-44 -12L-38 -42Q-36 -47 -28 -47H28Q36 -47 38 -42L44 -12Z',
      {...c, base: mix(c.dark, c.deep, 0.4), light: c.base, dark: c.deep},
      {size: 30},
    )
    .stroke('M-38 -42Q-36 -47 -28 -47H28Q36 -47 38 -42', gold.base, 5);
  if (held === 'light')
    pen.flat(
      'M-34 2L-46 -44L-16 -26L0 -49L16 -26L46 -44L34 2Z',
      pen.drawing.gradient('down', [0, '#fffbe0', 0.1], [0.6, '#fff2a8', 0.95], [1, '#ffffff']),
    );
  else
    pile(
      pen,
      held,
      [
        [-20, -18, 32],
        [4, -24, 34],
        [25, -17, 32],
        [-30, -6, 30],
        [-8, -8, 34],
        [14, -7, 34],
        [32, -4, 28],
      ],
      draw,
    );
  pen.box(-46, 2, 92, 40, 5, c, {inside: planksOn(-46, 2, 92, 40, c)});
  for (const x of bands)
    pen.plate(x - 2, 3, 10, 38, 1, pen.drawing.gradient('down', [0, gold.light], [0.5, gold.base], [1, gold.dark]), {
      stroke: gold.line,
      strokeWidth: pen.line * 0.6,
    });
  pen.box(-48, -2, 96, 9, 3, gold);
  lock(pen, 6);
});

function bow(pen, y, c) {
  pen
    .form(`M0 ${y}C-10 ${y - 22} -34 ${y - 22} -30 ${y - 6}C-28 ${y + 4} -12 ${y + 2} 0 ${y}Z`, c, {size: 18})
    .form(`M0 ${y}C10 ${y - 22} 34 ${y - 22} 30 ${y - 6}C28 ${y + 4} 12 ${y + 2} 0 ${y}Z`, c, {size: 18})
    .ball(0, y - 1, 7, 6.4, c);
}
motif('gift', (pen, choice) => {
  const [c] = choose(choice, 'red', ''),
    tie = c === red ? gold : red;
  pen
    .box(-36, -10, 72, 54, 5, c)
    .plate(-8, -10, 16, 53, 0, pen.drawing.gradient('right', [0, tie.light], [0.5, tie.base], [1, tie.dark]))
    .box(-42, -24, 84, 20, 5, c)
    .plate(-9, -23, 18, 18, 0, pen.drawing.gradient('right', [0, tie.light], [1, tie.base]));
  bow(pen, -24, tie);
});
motif('gift-open', (pen, choice) => {
  const [c, held] = choose(choice, 'red', ''),
    tie = c === red ? gold : red;
  pen.glow(50, '#ffe98a', 1, 0, -10).place(
    10,
    -30,
    70,
    inner => {
      inner.box(-48, -14, 96, 24, 6, c).plate(-10, -13, 20, 22, 0, tie.base);
      bow(inner, -14, tie);
    },
    {turn: 18},
  );
  if (held)
    pile(
      pen,
      held,
      [
        [-16, -4, 34],
        [14, -6, 36],
        [0, -14, 34],
      ],
      draw,
    );
  else pen.flat('M-30 2L-46 -34L-12 -20L0 -46L14 -20L46 -34L30 2Z', '#fff8c8', {fillOpacity: 0.85});
  pen.box(-38, 0, 76, 44, 5, c).plate(-8, 1, 16, 42, 0, pen.drawing.gradient('right', [0, tie.light], [0.5, tie.base], [1, tie.dark]));
});

const above = [
  [-18, -22, 36],
  [8, -26, 36],
  [-30, -6, 36],
  [27, -10, 36],
  [-4, -8, 38],
];
motif('basket', (pen, choice) => {
  pen.rod('M-34 -2C-34 -50 34 -50 34 -2', straw, 6);
  pile(pen, choice || 'berry', above, draw);
  // Each line is as long as the basket is wide at its height.
  const weave = [8, 18, 28].map(y => {
    const half = 41 - 0.2 * y,
      step = half / 4;
    return `M${-half} ${y}q${step / 2} -5 ${step} 0` + `t${step} 0`.repeat(7);
  });
  pen
    .form('M-42 2H42L34 40Q33 44 28 44H-28Q-33 44 -34 40Z', straw, {size: 40})
    .stroke(weave.join(''), straw.deep, 2.4, {strokeOpacity: 0.6})
    .box(-45, -4, 90, 11, 5, straw);
});
motif('crate', (pen, choice) => {
  pile(
    pen,
    choice || 'berry',
    [
      [-25, -16, 38],
      [2, -22, 38],
      [27, -15, 38],
      [-12, -6, 36],
      [14, -5, 36],
    ],
    draw,
  );
  pen.box(-44, 0, 88, 20, 3, wood).box(-44, 21, 88, 20, 3, wood);
  for (const x of [-42, 32]) pen.box(x, -3, 10, 47, 2, wood);
  for (const [x, y] of [
    [-37, 10],
    [-37, 31],
    [37, 10],
    [37, 31],
  ])
    pen.dot(x, y, 2.4, 2.4, wood.line);
});
motif('bag', (pen, choice) => {
  pile(
    pen,
    choice || 'coin',
    [
      [-14, -26, 32],
      [13, -27, 32],
      [0, -33, 32],
    ],
    draw,
  );
  pen
    .form('M-20 -16C-44 0 -48 44 -28 45H28C48 44 44 0 20 -16Z', sand, {size: 60})
    .form('M-26 -26Q-20 -18 -22 -10H22Q20 -18 26 -26Q12 -20 0 -24Q-12 -20 -26 -26Z', sand, {size: 12})
    .rod('M-21 -12Q0 -6 21 -12', red, 4.5)
    .place(0, 18, 40, draw(choice || 'coin'));
});
motif('sack', pen =>
  pen
    .form('M-18 -22C-46 0 -50 45 -28 46H28C50 45 46 0 18 -22Z', sand, {size: 64})
    .form('M-24 -44Q-14 -32 -19 -20H19Q14 -32 24 -44Q12 -38 0 -43Q-12 -38 -24 -44Z', sand, {size: 18})
    .rod('M-20 -21Q0 -15 20 -21', red, 6)
    .ball(0, 16, 19, 19, red)
    .place(0, 16, 34, draw('paw')),
);
motif('bowl', (pen, choice) => {
  pile(
    pen,
    choice || 'gem',
    [
      [-20, -14, 36],
      [4, -20, 38],
      [24, -12, 36],
      [-8, -2, 36],
      [14, -1, 36],
    ],
    draw,
  );
  pen.form('M-46 2H46C46 28 26 42 0 42C-26 42 -46 28 -46 2Z', wood, {size: 40}).box(-48, -3, 96, 10, 5, gold);
});
motif('bucket', (pen, choice) => {
  pen.rod('M-34 -8C-30 -48 30 -48 34 -8', materials.iron, 4);
  pile(pen, choice || 'gem', above, draw);
  pen
    .form('M-38 0H38L30 42Q29 45 25 45H-25Q-29 45 -30 42Z', materials.steel, {size: 40})
    .box(-41, -5, 82, 10, 5, materials.steel)
    .stroke('M-35 18Q0 25 35 18', materials.steel.dark, 3);
});
motif('cart', (pen, choice) => {
  pile(
    pen,
    choice || 'gem',
    [
      [-24, -20, 36],
      [2, -28, 38],
      [26, -20, 36],
      [-10, -10, 38],
      [14, -9, 38],
    ],
    draw,
  );
  pen.form('M-46 -6H46L36 26H-36Z', wood, {size: 32, inside: planksOn(-46, -6, 92, 32, wood)}).box(-49, -11, 98, 9, 4, gold);
  for (const x of [-23, 23]) pen.ball(x, 32, 13, 13, wood).ball(x, 32, 4, 4, gold);
});
motif('ticket', (pen, choice) => {
  const c = colourOr(choice, 'gold');
  pen
    .form('M-46 -26H46V-9A9 9 0 0 0 46 9V26H-46V9A9 9 0 0 0 -46 -9Z', c, {size: 50})
    .stroke('M-37 -18H37M-37 18H37', c.deep, 2.4, {strokeOpacity: 0.6})
    .stroke('M-26 -17V17M26 -17V17', c.deep, 2.4, {strokeDasharray: '3 5'})
    .place(0, 0, 40, draw('crown', c === gold ? 'red' : 'gold'));
});
motif('letter', pen =>
  pen
    .box(-44, -30, 88, 60, 6, paper)
    .stroke('M-42 -27L0 8L42 -27M-42 28L-12 -2M42 28L12 -2', paper.deep, 3.4)
    .ball(0, 4, 13, 13, red)
    .place(0, 4, 22, draw('paw')),
);
