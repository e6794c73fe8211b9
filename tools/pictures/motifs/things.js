// Things of daily use: screens, clocks, dice, tools.
import {materials} from '../kit/materials.js';
import {around, ellipse, path, polygonPath} from '../kit/svg.js';
import {colourOr, draw, motif} from './motif.js';

const {gold, red, blue, white, wood, steel, green, yellow, violet, orange, pink, grey, paper, leaf, stone, black} = materials;

motif('television', (pen, choice) => {
  pen
    .rod('M-6 -26L-20 -46M6 -26L20 -46', steel, 4)
    .box(-46, -28, 92, 64, 12, orange)
    .box(-38, -20, 60, 48, 9, {...blue, light: '#c9f4ff', base: '#58c0f4'}, {direction: 'slant'})
    .dot(33, -10, 5, 5, gold.light)
    .dot(33, 6, 5, 5, gold.light)
    .plate(-32, 36, 14, 8, 2, wood.deep)
    .plate(18, 36, 14, 8, 2, wood.deep)
    .stroke('M-32 -8Q-32 -14 -26 -14H-14', '#ffffff', 4, {strokeOpacity: 0.8});
  pen.place(-8, 4, 36, draw(choice || 'play', choice ? '' : 'red'));
});
// Film frame with play triangle. The choice white leaves out the colours.
motif('film', (pen, choice) => {
  const c = choice === 'white' ? white : {...white, line: blue.line};
  pen
    .box(-46, -34, 92, 68, 10, c)
    .flat('M-33 -34V34M33 -34V34', 'none', {stroke: c.line, strokeWidth: 10, strokeDasharray: '8 6.4', strokeDashoffset: -2});
  pen.form('M-13 -19Q-13 -24 -8 -21L18 -4Q23 0 18 4L-8 21Q-13 24 -13 19Z', red, {size: 24});
});
motif('film-off', pen => pen.place(0, 0, 96, draw('film')).place(0, 0, 100, draw('no')));
motif('offline', pen => {
  for (const [r, y] of [
    [40, 22],
    [26, 22],
    [12, 22],
  ])
    pen.rod(`M${-r} ${y - r * 0.75}A${r * 1.25} ${r * 1.25} 0 0 1 ${r} ${y - r * 0.75}`, red, 8);
  pen.ball(0, 26, 6, 6, red).place(0, 0, 104, draw('no', 'white'));
});
motif('clock', pen =>
  pen
    .ball(0, 0, 46, 46, gold)
    .ball(0, 0, 36, 36, white, {shine: 0})
    .markup(
      around(0, 0, 29, 12)
        .map(([x, y], i) => ellipse(x, y, i % 3 ? 1.7 : 3.2, i % 3 ? 1.7 : 3.2, {fill: '#7a4420'}))
        .join(''),
    )
    .stroke('M0 0V-21M0 0L14 9', '#4a2414', 6)
    .dot(0, 0, 4.4, 4.4, red.base),
);
motif('gear', (pen, choice) => {
  const teeth = around(0, 0, 47, 32, -96).map(([x, y], i) => (i % 4 < 2 ? [x, y] : [x * 0.76, y * 0.76]));
  const c = choice ? colourOr(choice) : {light: '#f2f7ff', base: '#a9b7cc', dark: '#66758e', deep: '#4a566c', line: '#2f3850'};
  pen.form(polygonPath(teeth), c, {size: 80}).ball(0, 0, 15, 15, {...c, base: c.deep, light: c.dark}, {shine: 0});
});
motif('gamepad', pen =>
  pen
    .form('M-28 -26H28C44 -26 50 10 47 26C44 40 30 36 22 20H-22C-30 36 -44 40 -47 26C-50 10 -44 -26 -28 -26Z', violet, {size: 56})
    .stroke('M-24 -14V6M-34 -4H-14', '#ffffff', 7)
    .dot(24, -14, 5, 5, yellow.base)
    .dot(34, -4, 5, 5, red.base)
    .dot(14, -4, 5, 5, green.base)
    .dot(24, 6, 5, 5, blue.light),
);
motif('camera', (pen, choice) =>
  pen
    .box(-14, -36, 28, 18, 5, colourOr(choice, 'white'))
    .box(-45, -26, 90, 60, 12, colourOr(choice, 'white'))
    .ball(0, 4, 22, 22, blue)
    .dot(0, 4, 11, 11, '#153a6a')
    .glint(-7, -3, 5, 3.4)
    .dot(33, -14, 4, 4, red.base),
);
motif('speaker', pen =>
  pen
    .form('M-44 -14H-24L0 -36V36L-24 14H-44Z', white, {size: 40})
    .stroke('M14 -16Q24 0 14 16M27 -28Q44 0 27 28', white.line, 13)
    .stroke('M14 -16Q24 0 14 16M27 -28Q44 0 27 28', '#ffffff', 7),
);
motif('speaker-off', pen => pen.form('M-44 -14H-24L0 -36V36L-24 14H-44Z', white, {size: 40}).place(27, 0, 46, draw('cross', 'red')));
motif('calendar', pen =>
  pen
    .box(-38, -32, 76, 74, 8, white)
    .flat('M-36 -18V-24Q-36 -30 -30 -30H30Q36 -30 36 -24V-18Z', red.base)
    .rod('M-18 -40V-28M18 -40V-28', steel, 6)
    .markup(
      [0, 1, 2, 3, 4, 5]
        .map(
          i =>
            `<rect x="${-26 + (i % 3) * 19}" y="${-6 + Math.floor(i / 3) * 20}" width="13" height="13" rx="3" fill="${i === 4 ? yellow.base : '#c9b6c2'}"/>`,
        )
        .join(''),
    ),
);
motif('gift-calendar', pen => pen.place(10, -8, 78, draw('calendar'), {turn: 8}).place(-12, 14, 68, draw('gift')));
motif('book', pen =>
  pen
    .form('M-36 -38Q-36 -46 -28 -46H34Q38 -46 38 -42V40Q38 46 32 46H-28Q-36 46 -36 38Z', paper, {
      size: 40,
      inside: '<path d="M-30 40H38M-30 35H38" stroke="#c99a5e" stroke-width="1.8"/>',
    })
    .form('M-36 -38Q-36 -46 -28 -46H34Q38 -46 38 -42V26Q38 31 33 31H-26Q-34 31 -36 38Z', red, {
      size: 70,
      inside: '<path d="M-24 -46V31" stroke="#7a1830" stroke-opacity=".5" stroke-width="4"/>',
    })
    .ball(7, -8, 18, 18, gold)
    .place(7, -8, 30, draw('paw', 'dark'))
    .box(30, -16, 15, 16, 4, gold)
    .dot(37.5, -8, 2.6, 2.6, gold.line),
);
motif('bulb', pen =>
  pen
    .glow(50, '#fff4a0', 0.8, 0, -8)
    .form('M0 -46C26 -46 36 -24 30 -6C26 6 17 10 16 20H-16C-17 10 -26 6 -30 -6C-36 -24 -26 -46 0 -46Z', yellow, {size: 60})
    .box(-14, 22, 28, 9, 3, steel)
    .box(-11, 33, 22, 9, 4, steel)
    .glint(-13, -24, 8, 5),
);
motif('pencil', pen =>
  pen.place(
    0,
    0,
    104,
    inner =>
      inner
        .form('M-11 -30H11V24L0 46L-11 24Z', yellow, {size: 22})
        .flat('M-11 24L0 46L11 24Q5 19 0 24Q-5 19 -11 24Z', '#fff0d2')
        .flat('M-4 38L0 46L4 38Z', '#3d1c22')
        .box(-12, -46, 24, 16, 5, pink),
    {turn: 45},
  ),
);
motif('watering-can', pen =>
  pen
    .rod('M18 -8C46 -14 46 24 22 20', blue, 6)
    .form('M-26 -2L-42 -22L-48 -14L-26 20Z', blue, {size: 16})
    .form('M-26 -8H22V28Q22 34 16 34H-20Q-26 34 -26 28Z', blue, {size: 44})
    .stroke('M-46 -6L-50 8M-38 -8L-42 6', '#9be8ff', 4)
    .glint(-12, 4, 7, 4),
);
motif('water-sprout', pen => pen.place(14, -14, 74, draw('watering-can')).place(-24, 22, 52, draw('sprout')));
motif('axe', pen =>
  pen.rod('M-30 42L22 -32', wood, 8).form('M8 -44C24 -50 44 -34 46 -16C36 -18 26 -14 20 -6L0 -26Q6 -34 8 -44Z', steel, {size: 34}),
);
motif('paw', (pen, choice) => {
  const fill = choice === 'dark' ? gold.deep : '#ffffff';
  pen
    .dot(0, 14, 21, 17, fill)
    .dot(-27, -8, 8.5, 12, fill)
    .dot(-10, -25, 8.5, 13, fill)
    .dot(10, -25, 8.5, 13, fill)
    .dot(27, -8, 8.5, 12, fill);
});
motif('heart', (pen, choice) =>
  pen
    .form('M0 44C-44 14 -50 -10 -44 -24C-36 -44 -10 -42 0 -22C10 -42 36 -44 44 -24C50 -10 44 14 0 44Z', colourOr(choice, 'red'), {size: 80})
    .glint(-26, -20, 10, 6),
);
motif('empty-heart', pen =>
  pen
    .form('M0 44C-44 14 -50 -10 -44 -24C-36 -44 -10 -42 0 -22C10 -42 36 -44 44 -24C50 -10 44 14 0 44Z', grey, {size: 80})
    .stroke('M0 -20L-9 -4L7 8L-3 26', grey.line, 4),
);
motif('revive', pen => pen.place(0, 0, 100, draw('heart', 'white')).place(2, -2, 44, draw('play', 'red')));
motif('jigsaw', (pen, choice) =>
  pen.form(
    'M-38 -18H-14C-24 -34 -14 -46 -2 -46C10 -46 20 -34 10 -18H32V4C46 -6 50 4 50 12C50 20 44 30 32 20V42H-38V20C-26 28 -18 20 -18 12C-18 4 -26 -4 -38 4Z',
    colourOr(choice, 'green'),
    {size: 66},
  ),
);
motif('jigsaws', pen =>
  pen
    .place(-20, -18, 62, draw('jigsaw', 'red'), {turn: -14})
    .place(22, -14, 60, draw('jigsaw', 'blue'), {turn: 12})
    .place(2, 20, 64, draw('jigsaw', 'green'), {turn: -4}),
);
motif('wheel', pen => {
  const tips = around(0, -4, 38, 8, -112.5),
    colours = [red, yellow, blue, green, violet, orange, pink, leaf];
  pen
    .form('M-20 34H20L28 48H-28Z', wood, {size: 14})
    .ball(0, -4, 45, 45, gold)
    .markup(
      tips
        .map(([x, y], i) =>
          path(`M0 -4L${x} ${y}A38 38 0 0 1 ${tips[(i + 1) % 8].join(' ')}Z`, {fill: colours[i].base, stroke: '#fff6dc', strokeWidth: 1.6}),
        )
        .join(''),
    )
    .ball(0, -4, 10, 10, gold)
    .form('M-8 -50H8L0 -34Z', red, {size: 12});
});
motif('piggy', pen => {
  pen
    .box(-24, 22, 13, 22, 4, pink)
    .box(14, 22, 13, 22, 4, pink)
    .stroke('M42 -2C52 -8 50 -18 42 -14', pink.line, 8)
    .stroke('M42 -2C52 -8 50 -18 42 -14', pink.base, 4)
    .form('M4 -32C32 -32 44 -16 44 2C44 24 26 34 2 34C-16 34 -26 28 -32 18L-46 14V-6L-36 -10C-30 -24 -14 -32 4 -32Z', pink, {size: 64})
    .form('M-22 -26L-26 -44L-6 -32Z', pink, {size: 14})
    .stroke('M-6 -24Q6 -28 20 -23', pink.line, 5)
    .dot(-24, -6, 4.6, 5.4, '#3d1c22')
    .dot(-25.5, -8, 1.7, 1.7, '#ffffff')
    .dot(-41, 2, 2, 3, pink.line)
    .dot(-36, 2, 2, 3, pink.line)
    .dot(-14, 8, 7, 4.6, '#ff6f7d', {fillOpacity: 0.5})
    .place(6, -36, 30, draw('coin'));
});
const pips = {
  1: [[0, 0]],
  2: [
    [-1, -1],
    [1, 1],
  ],
  3: [
    [-1, -1],
    [0, 0],
    [1, 1],
  ],
  4: [
    [-1, -1],
    [1, -1],
    [-1, 1],
    [1, 1],
  ],
  5: [
    [-1, -1],
    [1, -1],
    [0, 0],
    [-1, 1],
    [1, 1],
  ],
  6: [
    [-1, -1],
    [1, -1],
    [-1, 0],
    [1, 0],
    [-1, 1],
    [1, 1],
  ],
};
motif('die', (pen, choice) => {
  pen.box(-42, -42, 84, 84, 18, white);
  for (const [x, y] of pips[choice || 5]) pen.dot(x * 22, y * 22, 8.4, 8.4, '#3d1c22').dot(x * 22 - 2.4, y * 22 - 2.6, 2.4, 2, '#8a6a78');
});
motif('dice', pen => pen.place(-17, 8, 64, draw('die', '5'), {turn: -12}).place(20, -12, 62, draw('die', '3'), {turn: 14}));
motif('hand', pen =>
  pen
    .form(
      'M-16 -42C-16 -50 -2 -50 -2 -42V-14C0 -22 12 -20 12 -12C14 -18 25 -16 25 -8C28 -12 38 -9 37 0V18C36 36 24 46 8 46C-12 46 -20 38 -32 14C-38 4 -28 -4 -22 4L-16 12Z',
      white,
      {size: 50},
    )
    .stroke('M-2 -14V6M12 -10V8M25 -6V10', white.dark, 3),
);
motif('tap', pen => {
  for (const r of [12, 22]) pen.stroke(`M${-8 - r} -34a${r} ${r} 0 1 1 ${2 * r} 0`, '#ffe98a', 5);
  pen.place(2, 8, 84, draw('hand'));
});
motif('shopping-bag', (pen, choice) =>
  pen
    .rod('M-16 -14C-16 -46 16 -46 16 -14', colourOr(choice, 'green'), 6)
    .box(-36, -20, 72, 64, 9, colourOr(choice, 'green'))
    .place(2, 14, 36, draw('play')),
);
motif('rocket', pen =>
  pen.place(
    0,
    0,
    100,
    inner =>
      inner
        .flat('M-12 28L0 50L12 28Z', yellow.base, {below: red.line})
        .form('M-14 4L-32 28L-12 26ZM14 4L32 28L12 26Z', red, {size: 20})
        .form('M0 -48C18 -30 18 4 12 30H-12C-18 4 -18 -30 0 -48Z', orange, {size: 34})
        .ball(0, -14, 8, 8, blue),
    {turn: 90},
  ),
);
motif('bomb', pen =>
  pen
    .rod('M14 -24C20 -42 32 -40 36 -36', {...yellow, base: '#e8c890'}, 5)
    .ball(-4, 10, 36, 36, black)
    .box(6, -32, 18, 14, 4, black)
    .glint(-18, -4, 9, 5.4)
    .flat('M36 -50L40 -40L50 -38L42 -32L44 -22L36 -28L28 -24L30 -33L24 -40L33 -41Z', yellow.light, {below: orange.dark}),
);
motif('wing', pen =>
  pen
    .form(
      'M-40 28C-34 -22 8 -46 46 -42C46 -32 38 -26 32 -24C42 -24 42 -12 28 -8C36 -4 28 8 16 8C20 16 8 24 -2 20C-8 32 -28 40 -40 28Z',
      white,
      {size: 50},
    )
    .stroke('M-20 14C-8 -8 10 -20 28 -26M-14 20C-2 4 10 -4 22 -8', white.dark, 3.4),
);
motif('person', (pen, choice) =>
  pen
    .form('M-36 42C-36 10 -16 8 0 8C16 8 36 10 36 42Z', colourOr(choice, 'grey'), {size: 40})
    .ball(0, -18, 21, 23, colourOr(choice, 'grey')),
);
motif('rose', pen =>
  pen
    .rod('M0 0C4 20 -2 34 2 46', {...leaf, base: leaf.dark}, 5)
    .place(4, 26, 50, inner => inner.form('M0 0C14 -22 40 -22 48 -14C40 8 16 12 0 0Z', leaf, {size: 18}))
    .form('M0 -46C24 -48 34 -28 28 -12C24 4 10 8 0 8C-10 8 -24 4 -28 -12C-34 -28 -24 -48 0 -46Z', red, {size: 50})
    .stroke('M-14 -30C-4 -40 14 -36 14 -24C14 -12 -6 -12 -6 -22C-6 -28 4 -28 4 -23M-26 -14C-14 2 14 2 26 -14', red.deep, 3.6),
);
motif('laugh', pen =>
  pen
    .ball(0, 0, 46, 46, yellow)
    .stroke('M-28 -8Q-19 -20 -10 -8M10 -8Q19 -20 28 -8', '#5a2c14', 6)
    .flat('M-27 6H27C26 26 14 34 0 34C-14 34 -26 26 -27 6Z', '#7a1c22')
    .flat('M-22 7H22V13H-22Z', '#ffffff')
    .dot(0, 28, 12, 6, '#ff7a7a'),
);
motif('pot-lid', (pen, choice) =>
  pen
    .ball(0, 0, 47, 47, {light: '#ffffff', base: '#ffffff', dark: '#c9c9d2', line: choice === 'thick' ? '#5c5c6a' : '#9c9ca8'})
    .dot(0, 0, choice === 'thick' ? 33 : 37, choice === 'thick' ? 33 : 37, '#f4f4f8', {stroke: '#c9c9d2', strokeWidth: 2}),
);
motif('toy-box', pen =>
  pen
    .place(-20, -20, 46, draw('die', '4'), {turn: -14})
    .place(20, -22, 46, draw('jigsaw', 'blue'))
    .place(0, -26, 44, draw('gamepad'))
    .box(-46, -2, 92, 46, 7, wood)
    .place(0, 22, 40, draw('star')),
);
motif('capsules', pen => {
  for (const [x, y, c] of [
    [-24, -14, red],
    [2, -24, blue],
    [26, -12, yellow],
    [-12, 6, green],
    [15, 8, violet],
  ])
    pen.ball(x, y, 15, 15, c).dot(x, y + 5, 12, 8, '#ffffff', {fillOpacity: 0.5});
});
motif('notice-board', pen =>
  pen
    .rod('M-34 46V-40M34 46V-40', wood, 7)
    .box(-44, -40, 88, 66, 6, wood)
    .box(-34, -32, 68, 50, 3, paper)
    .stroke('M-6 -20H26M-6 -6H26M-6 8H26', '#a87848', 5)
    .stroke('M-28 -21L-23 -16L-14 -26M-28 -7L-23 -2L-14 -12', green.dark, 5)
    .stroke('M-27 5H-17V13H-27Z', '#a87848', 3),
);
motif('plank', pen => pen.box(-48, -14, 96, 28, 4, wood));
motif('chain-disc', pen => pen.ball(0, 0, 46, 46, stone).place(0, 0, 84, draw('chained-lock')));
motif('spin-button', pen => pen.ball(0, 4, 46, 40, gold).ball(0, 0, 36, 31, red).place(0, -2, 50, draw('again')));
motif('television-pin', pen =>
  pen
    .form('M0 48L-16 18H16Z', gold, {size: 18})
    .ball(0, -10, 38, 36, gold)
    .ball(0, -10, 29, 27, paper, {shine: 0})
    .place(0, -12, 48, draw('television')),
);
