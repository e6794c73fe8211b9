// Things at the water's edge.
import {materials} from '../kit/materials.js';
import {starPath} from '../kit/svg.js';
import {put} from './thing.js';

const {wood, orange, red, paper} = materials;

export function shell(pen) {
  pen
    .form('M0 0C-18 -2 -20 -18 0 -22C20 -18 18 -2 0 0Z', {light: '#fff0ea', base: '#ffb3a0', dark: '#dd6f74', line: '#7c2f4a'}, {size: 22})
    .stroke('M0 0L-11 -17M0 0L-4 -21M0 0L4 -21M0 0L11 -17', '#b8506a', 1.8);
}

export const starfish = pen =>
  pen.form(starPath(0, 0, 14, 5, 0.42), orange, {size: 14}).dot(0, 0, 2, 2, paper.light).dot(0, -6, 1.3, 1.3, paper.light);

const boat = pen =>
  pen
    .dot(4, 12, 48, 13, '#0f3f78', {fillOpacity: 0.35})
    .form('M-46 -8C-30 2 26 2 44 -12C44 6 30 18 0 18C-28 18 -42 8 -46 -8Z', red, {
      size: 30,
      inside: '<path d="M-48 -1C-28 9 26 9 46 -5" fill="none" stroke="#fff0d8" stroke-width="5"/>',
    })
    .flat('M-40 -8C-26 -2 24 -2 38 -11C24 -16 -24 -15 -40 -8Z', '#8c5430', {stroke: wood.line, strokeWidth: 2.2})
    .stroke('M-12 -14L-8 -4M14 -15L18 -5', wood.base, 6);

// A jetty that leads down to the left, with a boat beside it.
export const jetty = pen => {
  const post = (x, y) => pen.form(`M${x - 4} ${y + 16}V${y - 8}Q${x} ${y - 13} ${x + 4} ${y - 8}V${y + 16}Z`, wood, {size: 10});
  post(-92, 38);
  post(-58, 22);
  for (let i = 0; i < 7; i++) {
    const x = -i * 13,
      y = i * 6.5;
    pen.form(
      `M${x - 14} ${y - 9}L${x - 25} ${y - 3.5}L${x + 12} ${y + 15}L${x + 23} ${y + 9.5}Z`,
      {...wood, light: paper.light, base: '#d69a5c'},
      {size: 12},
    );
  }
  post(-66, 56);
  post(-30, 38);
  post(4, 20);
  put(pen, -20, 58, boat, 0.9);
};
