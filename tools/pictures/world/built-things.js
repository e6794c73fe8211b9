// Man-made things: pillars, flags, fences, barrels, lamps.
import {materials} from '../kit/materials.js';
import {path, starPath} from '../kit/svg.js';
import {flower} from './plants.js';
import {flame} from './stones.js';
import {clump, onGround, put} from './thing.js';

const {wood, gold, marble, red, steel, leaf, copper, violet, yellow, paper} = materials;

export const pillar =
  (height, colour = marble, {width = 18, cap = colour} = {}) =>
  pen => {
    const w = width;
    pen
      .box(-w * 0.5, -height + 6, w, height - 10, 2, colour, {size: w * 1.4})
      .stroke(`M${-w * 0.18} ${-height + 14}V-10M${w * 0.16} ${-height + 14}V-10`, colour.dark, 2, {strokeOpacity: 0.55})
      .box(-w * 0.78, -8, w * 1.56, 9, 3, cap, {size: 12})
      .box(-w * 0.78, -height, w * 1.56, 10, 3, cap, {size: 12});
  };

export const banner =
  (colour = red, {height = 64, badge} = {}) =>
  pen => {
    pen.rod(`M0 0V${-height - 8}`, wood, 4.4).ball(0, -height - 10, 5, 5, gold);
    put(pen, 2, -height, flag => {
      flag.form('M0 0C12 -5 22 5 36 0L30 13L36 28C22 33 12 23 0 28Z', colour, {size: 28});
      if (badge) flag.place(16, 14, 18, badge);
    });
  };
export const hanging =
  (colour = red, {height = 62, badge} = {}) =>
  pen => {
    pen.rod(`M0 0V${-height - 8}`, wood, 4.4).rod(`M-17 ${-height}H17`, wood, 4.4);
    put(pen, 0, -height + 2, cloth => {
      cloth.form('M-14 0H14V38L0 30L-14 38Z', colour, {size: 26}).flat('M-14 2H14V6H-14Z', gold.base);
      if (badge) cloth.place(0, 17, 20, badge);
    });
  };

// Posts with pointed tips, side by side.
export const palisade =
  (count, height = 34, colour = wood) =>
  pen => {
    for (let i = 0; i < count; i++) {
      const x = (i - (count - 1) / 2) * 13,
        h = height * (i % 2 ? 0.92 : 1);
      pen.form(`M${x - 6.5} 2V${-h}L${x} ${-h - 10}L${x + 6.5} ${-h}V2Q${x} 5 ${x - 6.5} 2Z`, colour, {size: 16});
    }
    pen.stroke(`M${-count * 6.5 + 2} ${-height * 0.5}H${count * 6.5 - 2}`, colour.deep, 4);
  };

export const barrel = pen => {
  onGround(pen, 14, 5);
  pen
    .form('M-12 0C-17 -10 -17 -20 -12 -30H12C17 -20 17 -10 12 0Q0 5 -12 0Z', wood, {size: 26})
    .stroke('M-15 -9Q0 -4 15 -9M-15 -21Q0 -17 15 -21', steel.dark, 3.4)
    .dot(0, -30, 12, 4, wood.deep, {stroke: wood.line, strokeWidth: 2});
};

export const crate = pen => {
  onGround(pen, 16, 6);
  pen
    .box(-15, -28, 30, 29, 3, wood)
    .stroke('M-11 -24L11 -3M11 -24L-11 -3', wood.dark, 3.4)
    .stroke('M-14 -25H14M-14 -3H14', wood.light, 2, {strokeOpacity: 0.5});
};

export const urn =
  (colour = marble, blossom = '#ff8fb8') =>
  pen => {
    pen
      .form('M-5 0L-4 -6C-14 -10 -16 -20 -12 -26H12C16 -20 14 -10 4 -6L5 0Q0 2 -5 0Z', colour, {size: 24})
      .box(-14, -30, 28, 6, 3, colour, {size: 8});
    put(pen, 0, -30, plant =>
      clump(
        plant,
        [
          [-8, -4, 7],
          [8, -4, 7],
          [0, -9, 8],
        ],
        leaf,
        {tufts: false},
      ),
    );
    for (const [x, y] of [
      [-8, -36],
      [8, -37],
      [0, -43],
    ])
      put(pen, x, y, flower(blossom), 0.5);
  };

// Short turned posts under a rail.
export const balustrade =
  (count, colour = marble) =>
  pen => {
    const w = count * 11;
    for (let i = 0; i < count; i++) {
      const x = (i - (count - 1) / 2) * 11;
      pen.form(
        `M${x - 3} -2L${x - 4.5} -9C${x - 4.5} -13 ${x - 2} -14 ${x - 2} -19H${x + 2}C${x + 2} -14 ${x + 4.5} -13 ${x + 4.5} -9L${x + 3} -2Z`,
        colour,
        {size: 9},
      );
    }
    pen.box(-w / 2 - 1, -4, w + 2, 6, 2, colour, {size: 8}).box(-w / 2 - 1, -24, w + 2, 7, 3, colour, {size: 8});
  };

// A stack of discs with a lit ball on top.
export const insulator = pen => {
  pen.glow(20, '#fff27a', 0.8, 0, -34);
  for (const y of [-3, -10, -17]) pen.ball(0, y, 10 - (-3 - y) * 0.18, 5, copper, {size: 9});
  pen
    .rod('M0 -20V-24', steel, 4)
    .ball(0, -33, 8, 8, {...yellow, light: '#ffffff', base: '#ffe95c'})
    .glint(-3, -36, 2.6, 1.8);
};

export const bolt = pen => pen.flat('M4 -30L-9 -12H-1L-5 2L10 -18H2Z', '#fff27a', {below: yellow.line});

export const goldPost = pen => pen.rod('M0 0V-24', gold, 5).ball(0, -2, 8, 4, gold, {size: 7}).ball(0, -28, 6, 6, gold);

export const cushion =
  (colour = violet) =>
  pen => {
    onGround(pen, 16, 5);
    pen
      .form('M-18 -2C-22 -10 -18 -16 -10 -15Q0 -20 10 -15C18 -16 22 -10 18 -2C10 2 -10 2 -18 -2Z', colour, {size: 16})
      .ball(0, -12, 3, 2.4, gold)
      .ball(-18, -3, 3, 3, gold)
      .ball(18, -3, 3, 3, gold);
  };

export const goldStar = pen => {
  onGround(pen, 10, 4);
  pen.form('M-10 0L-7 -7H7L10 0Q0 3 -10 0Z', marble, {size: 8}).form(starPath(0, -20, 16), gold, {size: 18});
};

export const lantern = pen => {
  pen
    .rod('M0 0V-46C0 -54 14 -54 14 -46', wood, 4)
    .glow(20, '#ffe58c', 0.8, 14, -34)
    .box(8, -44, 12, 16, 4, {...yellow, base: '#ffd75a'})
    .stroke('M8 -42H20M8 -30H20', wood.line, 3);
};

// A strip of cloth in two colours with a scalloped edge.
export const awning = (pen, x, y, w, h, colour = red, stripes = 6) => {
  const step = w / stripes,
    hem = Array.from({length: stripes}, (_, i) => `q${-step / 2} ${h * 0.34} ${-step} 0`).join('');
  const d = `M${x + w * 0.06} ${y}H${x + w * 0.94}L${x + w} ${y + h}${hem}Z`;
  const inside = Array.from({length: stripes}, (_, i) =>
    i % 2
      ? path(`M${x + w * 0.06 + (w * 0.88 * i) / stripes} ${y}h${(w * 0.88) / stripes}L${x + step * (i + 1)} ${y + h * 1.4}h${-step}Z`, {
          fill: '#fff6e4',
        })
      : '',
  ).join('');
  pen.form(d, colour, {size: h, inside});
};

export const signBoard =
  (badge, colour = paper) =>
  pen => {
    onGround(pen, 18, 6);
    pen.rod('M-16 0V-40M16 0V-40', wood, 5).box(-24, -48, 48, 34, 5, wood).box(-19, -43, 38, 24, 3, colour, {size: 20});
    if (badge) pen.place(0, -31, 22, badge);
  };

export const easelWith = picture => pen => {
  onGround(pen, 30, 7);
  pen.rod('M0 -6V-104', wood, 4).rod('M-24 0L-3 -108M24 0L3 -108', wood, 5);
  pen.box(-30, -98, 60, 60, 3, paper, {size: 20}).place(0, -68, 48, picture).box(-35, -40, 70, 7, 2, wood, {size: 10});
};
export const paintPot = colour => pen => {
  onGround(pen, 16, 5);
  pen.rod('M2 -22L12 -48', wood, 4).ball(13, -50, 4, 6, colour).box(-14, -26, 28, 26, 4, paper, {size: 20});
  pen.box(-14, -18, 28, 10, 1, colour, {size: 10}).ball(0, -26, 14, 5, colour);
};

const fireAt = (pen, x, y, scale) => {
  pen.glow(34 * scale, '#ffb04a', 0.7, x, y - 12);
  put(pen, x, y, flame, scale * 0.8);
};
export const torch = pen => {
  pen.rod('M0 0V-50', wood, 6);
  fireAt(pen, 0, -54, 1);
  pen.form('M-9 -58H9L6 -46H-6Z', steel, {size: 10});
};
export const brazier = pen => {
  onGround(pen, 18, 6);
  pen.rod('M-12 0L0 -24L12 0', gold, 4);
  fireAt(pen, 0, -34, 1.2);
  pen.form('M-20 -38H20C18 -24 8 -20 0 -20C-8 -20 -18 -24 -20 -38Z', gold, {size: 18});
};
// A gathered curtain at the side of a hall, `height` high, on a rod.
export const curtain = (colour, height) => pen => {
  const h = -height;
  pen
    .form(`M-40 ${h}H52C48 ${h * 0.7} 30 ${h * 0.5} 4 ${h * 0.42}C22 ${h * 0.3} 26 ${h * 0.1} 26 0H-40Z`, colour, {size: 70})
    .stroke(
      `M-20 ${h + 6}C-20 ${h * 0.6} -22 ${h * 0.3} -22 -4M2 ${h + 6}C0 ${h * 0.7} -6 ${h * 0.5} -12 ${h * 0.44}M28 ${h + 6}C22 ${h * 0.7} 10 ${h * 0.54} -4 ${h * 0.46}M2 -4C2 ${h * 0.2} 0 ${h * 0.3} -8 ${h * 0.38}`,
      colour.dark,
      4,
      {strokeOpacity: 0.6},
    )
    .form(`M-44 ${h * 0.44}Q-14 ${h * 0.4} 10 ${h * 0.45}V${h * 0.4}Q-14 ${h * 0.35} -44 ${h * 0.39}Z`, gold, {size: 12});
};
