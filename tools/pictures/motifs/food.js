// Crops, fruit and treats.
import {materials} from '../kit/materials.js';
import {ellipse} from '../kit/svg.js';
import {draw, motif} from './motif.js';

const {leaf, red, orange, yellow, green, violet, blue, white, straw, soil, gold, pink, paper} = materials;
const stalk = (pen, x, y, w = 5) => pen.rod(`M${x} ${y}q2 -8 8 -12`, {...leaf, base: leaf.dark}, w);
const blade = 'M0 0C8 -16 26 -20 38 -14C32 2 14 8 0 0Z';

motif('apple', (pen, choice) => {
  stalk(pen, 0, -18);
  pen
    .form(
      'M0 -22C16 -36 46 -28 43 4C40 32 22 46 8 44C2 42 -2 42 -8 44C-22 46 -40 32 -43 4C-46 -28 -16 -36 0 -22Z',
      choice === 'green' ? green : red,
      {size: 84},
    )
    .place(8, -28, 60, inner => inner.form(blade, leaf, {size: 16}))
    .glint(-22, -6, 11, 6);
});
motif('melon', pen =>
  pen
    .form('M-47 -18H47C46 20 24 42 0 42C-24 42 -46 20 -47 -18Z', green, {size: 50})
    .flat('M-39 -18H39C37 14 20 33 0 33C-20 33 -37 14 -39 -18Z', '#f4ffd8')
    .flat('M-35 -18H35C33 10 18 28 0 28C-18 28 -33 10 -35 -18Z', pen.drawing.gradient('down', [0, '#ff7a6a'], [1, '#e33a4c']))
    .markup(
      [
        [-20, -6],
        [-6, -8],
        [9, -6],
        [22, -7],
        [-12, 8],
        [3, 8],
        [15, 7],
        [-2, 19],
      ]
        .map(([x, y]) => ellipse(x, y, 2.3, 3.6, {fill: '#3d1c22'}))
        .join(''),
    ),
);
motif('melon-slices', pen =>
  pen
    .place(-8, -10, 80, inner =>
      inner.ball(0, 0, 48, 44, green, {
        inside:
          '<path d="M-30 -40Q-46 0 -30 40M-10 -46Q-18 0 -10 46M12 -46Q20 0 12 46M32 -40Q48 0 32 40" fill="none" stroke="#2c7a10" stroke-width="7"/>',
      }),
    )
    .place(12, 16, 76, draw('melon'), {turn: -8}),
);
const carrot = pen => {
  pen
    .form('M-6 -20C-26 -46 -8 -48 0 -26C4 -50 20 -46 8 -20Z', leaf, {size: 20})
    .form('M-17 -20Q0 -32 17 -20C18 6 8 34 0 47C-8 34 -18 6 -17 -20Z', orange, {size: 34})
    .stroke('M-14 -6H-5M6 4H12M-9 14H-3', orange.deep, 3);
};
motif('carrot', carrot);
motif('carrots', pen => pen.place(-20, 0, 88, carrot, {turn: 20}).place(20, 0, 88, carrot, {turn: -20}).place(0, 2, 94, carrot));
const corn = pen => {
  const grains =
    [-12, -4, 4, 12].map(x => `<path d="M${x} -44V40" stroke="#d98a10" stroke-width="1.6" stroke-opacity=".7"/>`).join('') +
    [-30, -20, -10, 0, 10, 20].map(y => `<path d="M-20 ${y}H20" stroke="#d98a10" stroke-width="1.6" stroke-opacity=".7"/>`).join('');
  pen
    .form('M0 -47C16 -44 20 -14 18 22H-18C-20 -14 -16 -44 0 -47Z', yellow, {size: 40, inside: grains})
    .form('M0 47C-28 40 -30 10 -24 -14C-14 4 -4 20 0 47Z', leaf, {size: 24})
    .form('M0 47C28 40 30 10 24 -14C14 4 4 20 0 47Z', leaf, {size: 24});
};
motif('corn', pen => pen.place(-15, 0, 92, corn, {turn: -18}).place(15, 2, 92, corn, {turn: 18}));
motif('pumpkin', pen => {
  pen
    .ball(-24, 8, 22, 32, orange)
    .ball(24, 8, 22, 32, orange)
    .ball(0, 8, 22, 36, orange)
    .rod('M0 -26C0 -38 6 -42 14 -42', {...leaf, base: leaf.dark}, 8)
    .place(10, -22, 56, inner => inner.form(blade, leaf, {size: 16}))
    .glint(-28, -6, 7, 4);
});
motif('grapes', pen => {
  for (const [x, y] of [
    [-26, -12],
    [0, -14],
    [26, -12],
    [-14, 8],
    [13, 8],
    [0, 28],
  ])
    pen.ball(x, y, 15, 15, violet).glint(x - 5, y - 6, 4, 2.6);
  stalk(pen, 0, -28);
  pen.place(2, -26, 62, inner => inner.form(blade, leaf, {size: 16}));
});
const banana = pen =>
  pen
    .form('M-30 -40L-20 -46C-14 0 14 22 44 20L47 29C10 50 -34 16 -30 -40Z', yellow, {size: 30})
    .flat('M-30 -40L-20 -46L-19 -38L-29 -33ZM44 20L47 29L39 31L37 21Z', soil.dark);
motif('banana', banana);
const chilli = pen =>
  pen
    .rod('M-20 -30C-24 -40 -18 -46 -12 -46', {...leaf, base: leaf.dark}, 6)
    .form('M-34 -24C-30 -36 -10 -36 -6 -24C0 4 20 26 42 34C10 44 -34 20 -34 -24Z', red, {size: 28})
    .glint(-24, -14, 6, 3.4, 70);
motif('chillies', pen => pen.place(-8, 0, 88, chilli, {turn: 18}).place(10, -2, 88, chilli, {turn: -14}));
const mushroom = pen =>
  pen
    .form('M-13 0H13C13 20 18 34 16 42Q0 48 -16 42C-18 34 -13 20 -13 0Z', paper, {size: 30})
    .form('M-46 6C-44 -30 -22 -44 0 -44C22 -44 44 -30 46 6C30 14 -30 14 -46 6Z', blue, {size: 48})
    .dot(-20, -14, 7, 6, '#ffffff')
    .dot(8, -24, 8, 6.4, '#ffffff')
    .dot(26, -6, 6, 5, '#ffffff')
    .dot(-2, -2, 5, 3.6, '#ffffff');
motif('mushrooms', pen => pen.place(20, -8, 64, mushroom, {turn: 12}).place(-14, 8, 76, mushroom, {turn: -5}));
motif('star-fruit', pen =>
  pen
    .glow(50, '#fff2a0', 0.9)
    .place(0, 0, 88, draw('star', 'yellow'))
    .dot(0, 3, 4, 4, gold.deep)
    .stroke('M0 3V-22M0 3L22 -4M0 3L14 24M0 3L-14 24M0 3L-22 -4', gold.deep, 2, {strokeOpacity: 0.5}),
);
const cabbage = pen => {
  const ribs = [-24, 0, 24]
    .map(x => `<path d="M0 44Q${x} 18 ${x * 1.3} -24" fill="none" stroke="#f4ffd8" stroke-width="3.4" stroke-opacity=".8"/>`)
    .join('');
  pen
    .form('M-8 44C-46 40 -54 8 -42 -14C-36 -26 -20 -18 -12 0Z', leaf, {size: 40})
    .form('M8 44C46 40 54 8 42 -14C36 -26 20 -18 12 0Z', leaf, {size: 40})
    .ball(0, 2, 32, 36, green, {inside: ribs})
    .form('M0 46C-30 46 -38 22 -30 6C-20 16 -8 20 0 46Z', leaf, {size: 24})
    .form('M0 46C30 46 38 22 30 6C20 16 8 20 0 46Z', leaf, {size: 24})
    .glint(-14, -18, 8, 5);
};
motif('cabbages', pen => pen.place(-18, -12, 66, cabbage).place(20, -10, 66, cabbage).place(0, 12, 74, cabbage));
const peach = pen =>
  pen
    .form('M0 -28C14 -42 46 -32 44 4C42 30 20 46 0 44C-20 46 -42 30 -44 4C-46 -32 -14 -42 0 -28Z', orange, {
      size: 80,
      inside: ellipse(16, 12, 26, 30, {fill: '#f65a45', fillOpacity: 0.5}),
    })
    .stroke('M0 -28C12 -10 12 18 2 36', orange.deep, 3, {strokeOpacity: 0.6})
    .place(6, -28, 62, inner => inner.form(blade, leaf, {size: 16}))
    .glint(-22, -8, 10, 6);
motif('peaches', pen => pen.place(-21, -12, 58, peach).place(21, -14, 58, peach).place(0, 16, 64, peach));
motif('dragon-fruit', pen => {
  const scale = 'M0 0C-12 -8 -12 -22 0 -34C12 -22 12 -8 0 0Z';
  const seeds = [
    [14, -8],
    [26, 0],
    [12, 8],
    [22, 16],
    [10, 22],
    [30, 12],
    [20, -16],
    [18, 4],
  ];
  for (const [x, y, turn] of [
    [-34, -8, -60],
    [-30, 16, -86],
    [-20, -26, -30],
    [0, -34, 0],
    [20, -28, 30],
  ])
    pen.place(x, y, 62, inner => inner.form(scale, leaf, {size: 20}), {turn});
  pen
    .ball(-6, 6, 36, 38, pink)
    .place(-22, 4, 56, inner => inner.form(scale, leaf, {size: 20}), {turn: -24})
    .place(-14, 30, 56, inner => inner.form(scale, leaf, {size: 20}), {turn: -14})
    .ball(20, 6, 27, 33, pink)
    .dot(20, 6, 21, 27, '#ffffff')
    .markup(seeds.map(([x, y]) => ellipse(x, y, 1.9, 2.6, {fill: '#3d1c22'})).join(''));
});
motif('burger', pen =>
  pen
    .form('M-42 -8C-40 -40 -20 -46 0 -46C20 -46 40 -40 42 -8Z', straw, {size: 40})
    .markup(
      [
        [-20, -28],
        [-4, -36],
        [14, -30],
        [26, -20],
        [-8, -22],
      ]
        .map(([x, y]) => ellipse(x, y, 3, 2, {fill: '#fff6dc'}))
        .join(''),
    )
    .form('M-46 -8Q-34 8 -23 -2Q-11 8 0 -2Q11 8 23 -2Q34 8 46 -8Z', leaf, {size: 10})
    .box(-42, 2, 84, 12, 6, soil)
    .flat('M-40 2H40L20 14L4 4Z', yellow.base)
    .box(-43, 16, 86, 9, 4, red)
    .form('M-42 26H42Q42 44 28 44H-28Q-42 44 -42 26Z', straw, {size: 18}),
);
motif('red-berry', pen => pen.ball(0, 0, 46, 46, red).glint(-18, -20, 12, 7));
motif('tea', pen =>
  pen
    .rod('M28 -6C50 -10 48 24 22 20', white, 7)
    .form('M-34 -14H32C32 22 18 36 0 36C-18 36 -34 22 -34 -14Z', white, {size: 50})
    .dot(-1, -14, 32, 7, soil.base)
    .ball(0, 40, 42, 6, white)
    .stroke('M-14 -26Q-20 -34 -12 -42M6 -26Q0 -34 8 -42', '#ffffff', 4, {strokeOpacity: 0.85}),
);
motif('cake', pen =>
  pen
    .form('M-44 2L30 -26Q44 -22 44 -4L44 4L-44 12Z', pink, {size: 24})
    .form('M-44 10L44 2V34L-44 42Z', straw, {size: 30})
    .stroke('M-43 26L43 18', '#ffffff', 5)
    .place(6, -28, 36, draw('berry')),
);
motif('splat', pen =>
  pen
    .form(
      'M0 -40C10 -26 20 -44 28 -30C32 -20 22 -16 40 -8C50 0 36 8 30 8C40 22 26 34 14 24C10 36 -2 46 -10 32C-20 40 -36 30 -28 16C-46 14 -50 0 -34 -4C-46 -18 -30 -32 -18 -22C-16 -34 -8 -44 0 -40Z',
      red,
      {size: 60},
    )
    .dot(-6, -2, 13, 9, red.dark)
    .flat('M-2 -8L8 -22L12 -8L26 -10L14 2Z', leaf.base, {below: leaf.line}),
);
motif('raw-egg', pen =>
  pen
    .form('M-40 14C-50 0 -30 -8 -18 -6C-10 -22 14 -18 18 -8C36 -12 50 4 40 16C44 30 20 34 8 30C-10 40 -36 34 -40 14Z', white, {size: 44})
    .ball(0, 8, 15, 13, yellow)
    .glint(-5, 3, 5, 3)
    .form('M-30 -18L-22 -24L-16 -18L-8 -26L0 -20C0 -40 -28 -46 -30 -18Z', paper, {size: 16}),
);
