// Small buildings and habitats, as seen on buttons.
import {elements, materials, mix} from '../kit/materials.js';
import {colourOr, draw, motif} from './motif.js';

const {wood, red, white, gold, straw, leaf, soil, blue, paper, violet, rock, orange, yellow} = materials;

motif('stall', pen => {
  pen
    .box(-38, -10, 8, 48, 2, wood)
    .box(30, -10, 8, 48, 2, wood)
    .flat('M-30 -12H30V12H-30Z', '#6e3a1c')
    .place(-16, 4, 26, draw('coin'))
    .place(14, 4, 26, draw('gem'))
    .place(0, 6, 24, draw('berry'))
    .box(-44, 12, 88, 30, 5, wood);
  const stripes = [-46, -27.6, -9.2, 9.2, 27.6];
  pen.form(
    'M-36 -42H36L46 -12Q46 -2 36.800 -2Q27.600 -2 27.600 -12Q27.600 -2 18.400 -2Q9.200 -2 9.200 -12Q9.200 -2 0 -2Q-9.200 -2 -9.200 -12Q-9.200 -2 -18.400 -2Q-27.600 -2 -27.600 -12Q-27.600 -2 -36.800 -2Q-46 -2 -46 -12Z',
    red,
    {
      size: 40,
      inside: stripes
        .map((x, i) => (i % 2 ? `<path d="M${x * 0.78} -42H${(x + 18.4) * 0.78}L${x + 18.4} 0H${x}Z" fill="#fff6e4"/>` : ''))
        .join(''),
    },
  );
});
motif('barn', pen =>
  pen
    .form('M-36 -10L-22 -32L0 -40L22 -32L36 -10V42H-36Z', red, {size: 60})
    .form('M-46 -10L-26 -38L0 -47L26 -38L46 -10L38 -6L22 -30L0 -37L-22 -30L-38 -6Z', white, {size: 14})
    .box(-16, 8, 32, 34, 2, {...red, base: red.dark})
    .stroke('M-14 10L14 40M14 10L-14 40M-15 9H15V41H-15Z', '#fff6e4', 4)
    .box(-8, -22, 16, 14, 3, paper)
    .stroke('M0 -21V-9M-7 -15H7', red.dark, 2.4),
);
motif('barn-plus', pen => pen.place(-4, 2, 90, draw('barn')).place(32, -30, 40, draw('plus', 'green')));
// A habitat as a small plot. The choice is an element's number.
motif('habitat', (pen, choice) => {
  const c = elements[choice || 1];
  pen
    .form('M0 -16L47 10V18L0 44L-47 18V10Z', soil, {size: 20})
    .form('M0 -18L47 9L0 36L-47 9Z', leaf, {size: 40})
    .flat(
      'M0 -8C20 -6 30 2 28 10C26 20 12 26 0 26C-16 26 -30 18 -28 8C-26 0 -14 -8 0 -8Z',
      pen.drawing.gradient('down', [0, c.light], [1, c.base]),
      {stroke: mix(c.dark, c.line, 0.3), strokeWidth: 3},
    )
    .form('M-26 0C-34 -10 -26 -24 -14 -24C-12 -40 12 -42 16 -26C28 -26 34 -10 26 0C16 6 -16 6 -26 0Z', rock, {size: 30})
    .flat('M-6 -30H6V6Q0 10 -6 6Z', c.light)
    .stroke('M-1 -26V0', '#ffffff', 2.6);
});
motif('habitat-plus', pen => pen.place(-4, 4, 92, draw('habitat')).place(30, -28, 42, draw('plus', 'green')));
motif('habitat-dragon', pen => pen.place(0, 8, 98, draw('habitat', '3')).place(6, -12, 70, draw('dragon', 'Sprout')));
motif('coin-habitat', pen => pen.place(0, 12, 88, draw('habitat')).place(0, -22, 52, draw('coin')));
motif('arena', pen => {
  pen.form('M-46 -8C-30 -24 30 -24 46 -8V40H-46Z', straw, {size: 50});
  for (const x of [-34, -12, 12, 34]) pen.flat(`M${x - 7} 38V12C${x - 7} 2 ${x + 7} 2 ${x + 7} 12V38Z`, soil.deep);
  for (const x of [-34, 34]) pen.rod(`M${x} -14V-40`, wood, 3).form(`M${x} -42L${x + 16} -35L${x} -28Z`, red, {size: 10});
});
motif('arena-trophy', pen => pen.place(0, -4, 98, draw('arena')).place(0, 6, 74, draw('trophy')));
motif('tent', (pen, choice) => {
  const c = colourOr(choice, 'red'),
    stripe = '<path d="M0 -40L-14 44H-30ZM0 -40L14 44H-2ZM0 -40L44 44H30Z" fill="#fff6e4"/>';
  pen
    .rod('M0 -30V-48', wood, 3.4)
    .form('M0 -48L18 -43L0 -36Z', yellow, {size: 8})
    .form('M0 -36C14 -18 34 -6 44 -2V42H-44V-2C-34 -6 -14 -18 0 -36Z', c, {size: 60, inside: stripe})
    .flat('M-12 42C-10 22 -4 10 0 4C4 10 10 22 12 42Z', '#4a1c2a', {stroke: c.line, strokeWidth: 2.4});
});
motif('event-tent', pen => pen.place(-20, 4, 66, draw('tent', 'violet')).place(18, 6, 82, draw('tent')));
motif('target-hill', pen =>
  pen
    .form('M-48 42C-40 4 -12 -6 10 -2C32 2 44 22 48 42Z', leaf, {size: 40})
    .rod('M20 8V-18', wood, 4)
    .stroke('M20 -44a13 16 0 1 0 .1 0', orange.line, 10)
    .stroke('M20 -44a13 16 0 1 0 .1 0', orange.base, 5.6),
);
motif('gem-television', pen => pen.place(0, 20, 88, draw('chest-open', 'gem')).place(0, -20, 62, draw('television', 'gem')));
motif('capsule-machine', pen =>
  pen
    .form('M-34 -8H34L40 44H-40Z', red, {size: 44})
    .ball(0, -16, 36, 31, {...blue, light: '#ffffff', base: '#d4f2ff', dark: '#8cc8ea'})
    .place(0, -12, 62, draw('capsules'))
    .ball(0, 22, 9, 9, gold)
    .plate(-20, 34, 40, 8, 3, red.line)
    .box(-16, -50, 32, 10, 4, gold),
);
motif('dice-table', pen =>
  pen
    .box(-30, 14, 10, 32, 2, wood)
    .box(20, 14, 10, 32, 2, wood)
    .ball(0, 14, 47, 18, wood)
    .dot(0, 12, 38, 13, '#3f9a4c')
    .place(0, -12, 78, draw('dice')),
);
motif('gift-stage', pen =>
  pen
    .ball(0, 30, 47, 15, violet)
    .ball(0, 25, 40, 11, {...violet, base: violet.light})
    .place(-20, 2, 48, draw('gift', 'blue'))
    .place(22, 4, 46, draw('gift', 'green'))
    .place(0, -10, 56, draw('gift')),
);
motif('jigsaw-board', pen =>
  pen
    .rod('M-32 46L-20 -30M32 46L20 -30', wood, 6)
    .box(-42, -44, 84, 62, 6, wood)
    .box(-34, -36, 68, 46, 2, paper)
    .place(-14, -14, 36, draw('jigsaw', 'blue'))
    .place(15, -12, 36, draw('jigsaw', 'yellow')),
);
motif('cage', pen => {
  pen.ball(0, -44, 6, 6, gold).form('M-38 -18C-36 -46 36 -46 38 -18Z', gold, {size: 18}).box(-42, 34, 84, 11, 4, gold);
  for (const x of [-32, -16, 0, 16, 32]) pen.rod(`M${x} -18V36`, gold, 3.6);
});
motif('tower', (pen, choice) => {
  const c = colourOr(choice, 'stone');
  pen
    .form('M-24 46V-14H24V46Z', c, {size: 48})
    .stroke('M-22 4H-6M8 4H22M-12 20H10M-22 34H-4M10 34H22', c.deep, 2.4)
    .form('M-31 -12V-34H-19V-26H-7V-34H7V-26H19V-34H31V-12Z', c, {size: 22})
    .flat('M-8 46V28C-8 16 8 16 8 28V46Z', c.line);
});
motif('pillar', (pen, choice) => {
  const c = colourOr(choice, 'stone');
  pen.box(-22, -26, 44, 76, 3, c).stroke('M-8 -18V46M8 -18V46', c.dark, 3).box(-30, -38, 60, 14, 4, c);
});
motif('broken-bridge', pen => {
  pen.rod('M-48 -8Q-34 6 -16 10M48 -8Q34 6 16 10', straw, 3);
  for (const [x, y, turn] of [
    [-42, 8, 6],
    [-28, 14, 12],
    [-13, 20, 26],
    [42, 8, -6],
    [28, 14, -12],
    [14, 22, -32],
  ])
    pen.place(x, y, 17, inner => inner.box(-38, -50, 76, 100, 8, wood), {turn});
});
motif('joystick', pen => pen.ball(0, 0, 46, 46, {...white, base: '#8f88a8', light: '#d8d4e4', dark: '#5c5674'}).ball(0, 0, 21, 21, white));
