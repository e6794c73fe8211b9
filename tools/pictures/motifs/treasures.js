// Motifs of the store and the VIP levels.
import {materials} from '../kit/materials.js';
import {colourOr, draw, motif} from './motif.js';
import {pile} from './resources.js';

const {gold, pink} = materials;
const glass = {light: '#ffffff', base: '#ffd9ec', dark: '#f09ac4', deep: '#c8609a', line: '#7a2454'};

// The rows of gems in the jar, from its bottom up.
const jarRows = [
  [[-14, 23], [2, 24], [17, 22]],
  [[-23, 13], [-7, 13], [9, 13], [25, 11]],
  [[-12, 2], [3, 2], [18, 1], [31, 1]],
  [[-4, -9], [11, -10], [24, -9]],
];

// A glass piggy bank. The choice is its number of rows of gems; 4 fill it up to the slot.
motif('piggy-jar', (pen, choice) => {
  const gems = jarRows.slice(0, Number(choice)).reverse().flat();
  pen.rod('M41 -4C52 -10 50 4 45 1C42 -3 49 -9 50 -12', pink, 2.2);
  for (const x of [-22, 14]) pen.box(x, 25, 14, 17, 5, pink);
  pen.form('M-10 -26L-9 -42Q3 -39 6 -28Z', pink, {size: 14}).place(12, -38, 19, draw('gem'), {turn: 14, line: 0.6});
  pen.ball(2, 3, 41, 33, glass, {fill: pen.drawing.radial([0, '#fff6fb'], [0.7, '#ffdcee'], [1, '#f7a9d0'])});
  for (const [x, y] of gems) pen.place(x, y, 18, draw('gem'), {turn: ((x * 7 + y * 13) % 50) - 10, line: 0.5});
  pen
    .dot(2, 3, 40, 32, '#ffe4f2', {fillOpacity: 0.16})
    .stroke('M22 -20Q35 -13 38 0', '#ffffff', 3.4, {strokeOpacity: 0.9})
    .stroke('M-14 30Q6 37 26 26', '#ffffff', 1.6, {strokeOpacity: 0.7})
    .box(0, -32, 24, 6, 3, gold)
    .plate(4, -30, 16, 2, 1, gold.line)
    .form('M-29 -16L-32 -36Q-17 -35 -12 -24Z', pink, {size: 14})
    .ball(-40, 4, 9, 11, pink)
    .dot(-43, 4, 1.4, 2.8, pink.line)
    .dot(-37.5, 4, 1.4, 2.8, pink.line)
    .dot(-24, -7, 3.8, 4.8, '#3d1c22')
    .dot(-25.2, -8.8, 1.4, 1.6, '#ffffff');
});

// A long, low heap of gems with coins and food at its ends, for something to stand behind. The choice is its
// number of rows.
motif('hoard', (pen, choice) => {
  const rows = Number(choice) || 1;
  for (let row = rows - 1; row >= 0; row--) {
    const count = rows + 2 - row;
    pile(pen, 'gem', Array.from({length: count}, (_, i) => [(i - (count - 1) / 2) * 12.5, 12 - row * 8, 18]), draw);
  }
  const end = 15 + rows * 5.5;
  for (const [thing, side] of [['coin', -1], ['berry', 1]]) {
    const places = [[end - 4, 6], [end + 1, 15], [end - 9, 18]].slice(rows > 1 ? 0 : 1);
    pile(pen, thing, places.map(([x, y]) => [side * x, y, 17]), draw);
  }
});

// The crown of the highest VIP levels, between two wings of the chosen colour and above a jewel.
motif('winged-crown', (pen, choice) => {
  const c = colourOr(choice, 'white');
  for (const flip of [false, true])
    pen.place(0, 0, 100, side => side.form('M14 24C16 -6 30 -28 48 -36C50 -24 48 -16 43 -11C48 -8 46 2 38 6C41 12 36 18 29 18C28 24 22 27 14 24Z', c, {size: 30}), {flip});
  pen.place(0, -2, 66, draw('crown')).place(0, 32, 30, draw('gem', choice));
});
