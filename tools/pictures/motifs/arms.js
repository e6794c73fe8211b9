// Battle and honour: swords, shields, trophies, crowns, keys, locks.
import {materials} from '../kit/materials.js';
import {ellipsePath, starPath} from '../kit/svg.js';
import {colourOr, draw, motif} from './motif.js';

const {gold, steel, red, blue, wood, leaf, iron, orange, white, grey, stone} = materials;

motif('sword', pen =>
  pen
    .flat('M-7 20V-34L0 -49L7 -34V20Z', steel.base, {below: steel.line})
    .flat('M-7 20V-34L0 -49V20Z', '#ffffff')
    .flat('M0 -49L7 -34V20H0Z', steel.dark)
    .flat('M-1.6 18V-34L0 -38L1.6 -34V18Z', '#ffffff')
    .box(-4.5, 24, 9, 18, 3, red)
    .box(-20, 17, 40, 9, 4.5, gold)
    .ball(0, 44, 6.4, 6, gold)
    .dot(0, 21.5, 3, 3, red.base),
);
motif('swords', pen => pen.place(0, 0, 108, draw('sword'), {turn: -45}).place(0, 0, 108, draw('sword'), {turn: 45}));
const shieldShape = 'M0 -46C14 -38 30 -36 42 -36C44 0 34 32 0 47C-34 32 -44 0 -42 -36C-30 -36 -14 -38 0 -46Z';
motif('shield', (pen, choice) => {
  const c = colourOr(choice, 'blue');
  pen
    .form(shieldShape, c === gold ? steel : gold, {size: 84})
    .place(0, 0, 78, inner => inner.form(shieldShape, c, {size: 84}))
    .flat(starPath(0, 2, 15), gold.light, {stroke: gold.line, strokeWidth: 2.5, strokeLinejoin: 'round'});
});
motif('round-shield', (pen, choice) =>
  pen.ball(0, 0, 46, 46, gold).ball(0, 0, 36, 36, colourOr(choice, 'blue')).ball(0, 0, 11, 11, gold).glint(-18, -20, 9, 5),
);
motif('swords-shield', pen => pen.place(0, 2, 78, draw('shield', 'blue')).place(0, 0, 100, draw('swords')));
motif('laurel', pen => {
  for (const side of [-1, 1]) {
    pen.stroke(`M${side * 8} 45C${side * 40} 36 ${side * 48} 0 ${side * 34} -36`, leaf.dark, 4);
    for (const [x, y, turn] of [
      [22, 40, 70],
      [36, 26, 48],
      [43, 8, 22],
      [43, -12, 0],
      [36, -32, -22],
    ])
      pen.place(side * x, y, 26, inner => inner.form('M0 48C-30 20 -26 -20 0 -48C26 -20 30 20 0 48Z', gold, {size: 40}), {
        turn: side * turn,
      });
  }
});
motif('swords-laurel', pen => {
  draw('laurel')(pen);
  pen.place(0, -2, 74, draw('swords'));
});
motif('swords-trophy', pen => pen.place(0, 4, 96, draw('swords')).place(0, -4, 70, draw('trophy')));

motif('trophy', (pen, choice) => {
  const c = colourOr(choice, 'gold');
  pen
    .rod('M-25 -32H-41C-43 -10 -34 0 -18 2M25 -32H41C43 -10 34 0 18 2', c, 5.4)
    .box(-7, 14, 14, 18, 2, c)
    .form('M-29 -42H29C30 -8 20 18 0 18C-20 18 -30 -8 -29 -42Z', c, {size: 56})
    .box(-32, -46, 64, 9, 4.5, c)
    .form('M-20 30H20L24 46H-24Z', wood, {size: 15})
    .flat(starPath(0, -14, 14), '#fffbe0', {stroke: c.deep, strokeWidth: 2, strokeLinejoin: 'round'})
    .stroke('M-20 -32C-20 -12 -16 0 -9 8', '#ffffff', 4.6, {strokeOpacity: 0.75});
});
motif('crown', (pen, choice) => {
  const c = colourOr(choice, 'gold'),
    jewel = c === gold ? red : gold;
  pen.form('M-38 30L-46 -18L-22 0L0 -34L22 0L46 -18L38 30Z', c, {size: 50}).form('M-38 26H38V38Q0 46 -38 38Z', c, {size: 14});
  for (const [x, y] of [
    [-46, -20],
    [0, -38],
    [46, -20],
  ])
    pen.ball(x, y, 6.4, 6.4, c);
  pen.ball(0, 11, 8, 9, jewel).ball(-22, 16, 5, 5.6, blue).ball(22, 16, 5, 5.6, blue);
});
motif('key', (pen, choice) => {
  const c = colourOr(choice, 'gold');
  pen
    .box(-6, -10, 12, 56, 4, c)
    .box(2, 20, 20, 9, 3, c)
    .box(2, 34, 16, 9, 3, c)
    .form('M-25 -25A25 24 0 1 1 25 -25A25 24 0 1 1 -25 -25ZM-10 -26A10 10 0 1 0 10 -26A10 10 0 1 0 -10 -26Z', c, {size: 40})
    .flat('M-10 -26A10 10 0 1 0 10 -26A10 10 0 1 0 -10 -26Z', c.line)
    .stroke('M-17 -33A19 18 0 0 1 -4 -43', '#ffffff', 4.4, {strokeOpacity: 0.9});
});
motif('keys', pen =>
  pen.place(-22, 2, 78, draw('key'), {turn: -24}).place(22, 2, 78, draw('key'), {turn: 24}).place(0, 0, 86, draw('key')),
);
motif('keys-two', pen => pen.place(-14, 0, 88, draw('key'), {turn: -14}).place(16, 0, 88, draw('key'), {turn: 14}));
motif('padlock', (pen, choice) => {
  const c = colourOr(choice, 'gold');
  pen
    .rod('M-20 -4V-22A20 20 0 0 1 20 -22V-4', steel, 10)
    .box(-35, -8, 70, 54, 12, c)
    .dot(0, 14, 8, 8, c.line)
    .flat('M-4 16L-8 33H8L4 16Z', c.line);
});
const chain = pen => {
  for (const x of [-40, -16, 16, 40]) pen.rod(ellipsePath(x, 0, 9, 6), steel, 4.5);
  for (const x of [-28, 0, 28]) pen.rod(`M${x - 8} 0H${x + 8}`, steel, 5);
};
motif('chained-lock', pen => {
  for (const turn of [-38, 38]) pen.place(0, 4, 100, chain, {turn});
  pen.place(0, 4, 74, draw('padlock'));
});
motif('target', pen => {
  for (const [r, c] of [
    [44, red],
    [33, white],
    [22, red],
    [11, gold],
  ])
    pen.ball(-2, 4, r, r, c, {shine: r === 44 ? 0.75 : 0});
  pen.rod('M-2 4L32 -30', wood, 5).form('M28 -26L34 -44L38 -34L48 -30L30 -24Z', blue, {size: 14});
});
motif('skull', (pen, choice) =>
  pen
    .form(
      'M0 -42C28 -42 42 -24 40 0C39 14 30 18 26 22V36Q26 42 18 42H-18Q-26 42 -26 36V22C-30 18 -39 14 -40 0C-42 -24 -28 -42 0 -42Z',
      colourOr(choice, 'white'),
      {size: 70},
    )
    .dot(-16, 0, 10, 11, '#2b1a34')
    .dot(16, 0, 10, 11, '#2b1a34')
    .flat('M0 10L-5 20H5Z', '#2b1a34')
    .stroke('M-9 30V41M0 30V42M9 30V41', '#2b1a34', 3.4),
);
motif('fist', pen =>
  pen
    .box(-34, -26, 62, 50, 18, orange)
    .box(-20, 16, 40, 28, 8, orange)
    .stroke('M-18 -24V2M-2 -25V2M13 -24V2', orange.deep, 4)
    .box(-36, -2, 34, 18, 9, orange)
    .flat('M-28 -24L-22 -36L-16 -25ZM-12 -25L-6 -38L0 -26ZM4 -26L10 -37L16 -25Z', '#fff6dc', {below: orange.line}),
);
motif('war-flag', pen =>
  pen
    .rod('M-30 46V-44', wood, 6)
    .form('M-27 -42C-8 -52 8 -30 42 -40L32 -18L42 4C10 14 -8 -6 -27 4Z', red, {size: 44})
    .place(2, -18, 34, draw('sword'), {turn: 30})
    .ball(-30, -44, 5, 5, gold),
);
motif('flag', pen => pen.rod('M-22 46V-42', wood, 6).form('M-19 -42L34 -24L-19 -4Z', red, {size: 34}));
motif('skull-gate', (pen, choice) => {
  const open = choice === 'open',
    c = open ? stone : grey;
  pen
    .box(-46, -30, 20, 74, 4, c)
    .box(26, -30, 20, 74, 4, c)
    .form('M-46 -22C-40 -52 40 -52 46 -22L34 -14C20 -28 -20 -28 -34 -14Z', c, {size: 24})
    .flat('M-26 44V-14C-20 -24 20 -24 26 -14V44Z', open ? pen.drawing.radial([0, '#ff9a5a'], [1, '#8c1630']) : '#3a3044', {below: c.line});
  pen.place(0, -32, 38, draw('skull'));
  if (!open) pen.place(0, 16, 46, draw('padlock'));
});
motif('claw-marks', (pen, choice) => {
  const c = colourOr(choice, 'white');
  for (const [x, y] of [
    [-26, 4],
    [0, -2],
    [26, 4],
  ])
    pen.flat(
      `M${x + 14} ${y - 46}C${x + 9} ${y - 12} ${x + 2} ${y + 16} ${x - 15} ${y + 43}C${x - 15} ${y + 8} ${x - 10} ${y - 20} ${x + 14} ${y - 46}Z`,
      pen.drawing.gradient('down', [0, '#ffffff'], [0.5, c.base], [1, c.dark]),
      {below: c.line},
    );
});
