// Pieces of the minigames. Each draws into a picture of its own size, w x h, with the pen's 0 0 in the upper
// left corner. Pieces with physics bodies must use the same numbers as the game's code.
import {elements, materials, mix} from '../kit/materials.js';
import {around, ellipsePath, group, path, polygonPath, rect, round, roundRectPath} from '../kit/svg.js';
import {words} from '../kit/text.js';
import {draw} from '../motifs/motif.js';
import {banner} from './built-things.js';
import {minigameScenes} from './minigame-scenes.js';
import {bush, flower, tuft} from './plants.js';
import {scatter} from './scatter.js';
import {cloud, cloudTones} from './sky.js';
import {clusters, flame, rock} from './stones.js';
import {clump, put} from './thing.js';

const {wood, gold, stone, grass, soil, steel, iron, red, blue, yellow, rock: grey, violet, trunk} = materials;
const colourNamed = name => materials[name] ?? elements[name];

// ---- stones
const blockLines = (x, y, w, h, c) => {
  let d = '';
  for (let row = 1; row * 34 < h; row++) {
    d += `M${x + 3} ${round(y + row * 34)}h${w - 6}`;
    const at = x + w * (row % 2 ? 0.36 : 0.64);
    d += `M${round(at)} ${round(y + row * 34 - 34)}v34`;
  }
  return path(d, {fill: 'none', stroke: c.deep, strokeWidth: 2.6, strokeOpacity: 0.45});
};
const column = (pen, x, y, w, h, c = stone) => pen.box(x + 2, y, w - 4, h, 5, c, {size: w, inside: blockLines(x, y, w, h, c)});
const thorns = (pen, x, y, w) => {
  const count = Math.max(2, Math.round(w / 20)),
    step = (w - 8) / count;
  for (let i = 0; i < count; i++)
    pen.form(
      `M${round(x + 4 + i * step)} ${y}L${round(x + 4 + (i + 0.5) * step)} ${y - 13}L${round(x + 4 + (i + 1) * step)} ${y}Z`,
      steel,
      {size: 8},
    );
};
const puffs = (pen, w, y, r) =>
  put(pen, 0, 0, inner =>
    clump(
      inner,
      Array.from({length: Math.round(w / (r * 0.9)) + 1}, (_, i, all = Math.round(w / (r * 0.9))) => [
        r + ((w - 2 * r) * i) / all,
        y + (i % 2 ? -r * 0.2 : r * 0.1),
        r * (i % 2 ? 1 : 0.86),
      ]),
      materials.cloud,
    ),
  );
// Columns with thorns, side by side. heights: in blocks; the highest column fills the picture.
const columns =
  (heights, {onCloud = false} = {}) =>
  (pen, w, h) => {
    const each = w / heights.length,
      foot = onCloud ? 34 : 2,
      top = 15,
      unit = (h - foot - top) / Math.max(...heights);
    heights.forEach((blocks, i) => {
      const y = h - foot - unit * blocks;
      thorns(pen, i * each, y + 2, each);
      column(pen, i * each, y, each, unit * blocks + (onCloud ? 12 : 0));
    });
    if (onCloud) puffs(pen, w, h - 24, 19);
  };

// ---- cages: bars in a frame. Front halves have a thicker sill and a lock, back halves a bow behind.
const cage =
  (metal, {front = true, chain = false, bars = 6, sill = 0, lockAt = 0.5, crossbar = true} = {}) =>
  (pen, w, h) => {
    const top = chain ? h * 0.3 : h * 0.2,
      foot = h - 16 - sill,
      x = w * 0.1,
      step = (w * 0.8) / bars,
      dim = front ? metal : {...metal, light: metal.base, base: metal.dark, dark: metal.deep};
    if (chain)
      for (let y = 6; y < top * 0.5; y += 15)
        pen.stroke(ellipsePath(w / 2, y + 6, 6, 9), dim.line, 7).stroke(ellipsePath(w / 2, y + 6, 6, 9), dim.light, 3);
    const bow = h * 0.04 * (front ? 1 : -0.6);
    for (let i = 0; i <= bars; i++) {
      const t = (i / bars) * 2 - 1;
      pen.rod(`M${round(x + i * step)} ${round(top + bow * (1 - t * t))}V${round(foot + bow * (1 - t * t))}`, dim, w * 0.026);
    }
    const rail = y => `M${round(x - 5)} ${round(y)}Q${w / 2} ${round(y + 2 * bow)} ${round(w - x + 5)} ${round(y)}`;
    pen.rod(rail(foot), dim, w * 0.05);
    if (front) {
      if (crossbar) pen.rod(rail(top + (foot - top) * 0.5), dim, w * 0.026);
      pen.form(
        `M${x - 8} ${top}C${x + 4} ${top * 0.1} ${w - x - 4} ${top * 0.1} ${w - x + 8} ${top}Q${w / 2} ${top + 2 * bow + 8} ${x - 8} ${top}Z`,
        dim,
        {size: 40},
      );
      if (!chain) pen.ball(w / 2, top * 0.2, w * 0.035, w * 0.035, dim);
      pen.place(w * lockAt, top + (foot - top) * 0.54, w * 0.2, draw('padlock'));
    } else pen.rod(rail(top), dim, w * 0.04);
  };

// ---- pins to be pulled. turn: 0 upright with its ring on top
const pin = (colour, length, turn, drop = 0) => (pen, w, h) =>
  pen.place(
    w / 2,
    h / 2 + drop,
    100,
    inner => {
      const c = colourNamed(colour),
        l = length / 2;
      inner.form(`M-8 ${-l + 44}H8V${l - 14}L0 ${l}L-8 ${l - 14}Z`, c, {size: 18, direction: 'right'});
      inner
        .stroke(ellipsePath(0, -l + 24, 18, 18), c.line, 16)
        .stroke(ellipsePath(0, -l + 24, 18, 18), c.base, 10)
        .stroke(ellipsePath(-1.4, -l + 22.6, 18, 18), c.light, 3);
      inner.box(-12, -l + 42, 24, 10, 3, c, {size: 10});
    },
    {turn},
  );

// ---- towers of the pin levels, cut open. Their walls, ramps and posts must be where the game's physics bodies are.
const masonry = (x, y, w, h, c) => {
  let d = '';
  for (let row = 0; row * 46 < h; row++) {
    d += `M${x} ${y + row * 46}h${w}`;
    for (let at = row % 2 ? 44 : 88; at < w; at += 88) d += `M${x + at} ${y + row * 46}v46`;
  }
  return path(d, {fill: 'none', stroke: c.deep, strokeWidth: 2.6, strokeOpacity: 0.4});
};
const towerWalls = (pen, w, h, solids) => {
  const c = {...stone, base: '#a89cb4', dark: '#74688a'},
    mid = w / 2,
    centre = h / 2,
    at = (x, y) => [mid + x, centre - y / 0.98];
  const shade = {...c, light: '#5c5078', base: '#4c4068', dark: '#3c3256', deep: '#241c3c'};
  pen.box(mid - 220, 44, 440, h - 60, 2, shade, {size: 200, inside: masonry(mid - 220, 44, 440, h - 60, shade)});
  for (const x of [mid - 110, mid + 110]) {
    pen.form(`M${x - 26} 190V128A26 26 0 0 1 ${x + 26} 128V190Z`, {...shade, light: '#28306c', base: '#28306c', dark: '#3c4c94'}, {size: 30});
    pen.dot(x - 8, 134, 2, 2, '#fff6c8').dot(x + 10, 160, 1.6, 1.6, '#fff6c8');
  }
  for (let x = mid - 180; x < mid + 170; x += 63) pen.box(x, 8, 44, 34, 4, c, {size: 24});
  pen.box(mid - 220, 32, 440, 26, 4, c, {size: 26});
  const wall = (x, width) => pen.box(x, 36, width, h - 42, 6, c, {size: 40, inside: blockLines(x, 36, width, h - 42, c)});
  wall(mid - 256, 49);
  wall(mid + 207, 49);
  for (const x of [mid - 262, mid + 201]) for (const k of [0, 1]) pen.box(x + k * 34, 8, 26, 34, 4, c, {size: 20});
  const floor = at(0, -380)[1];
  pen.box(6, floor, w - 12, h - floor - 4, 6, c, {size: 44, inside: blockLines(6, floor, w - 12, h - floor - 4, c)});
  for (const points of solids) pen.form(polygonPath(points.map(([x, y]) => at(x, y))), c, {size: 26});
  pen.stroke(`M${mid - 204} 44V${floor - 2}M${mid + 204} 44V${floor - 2}`, '#2c1c40', 5, {strokeOpacity: 0.4});
};
const post = (x, y, w, h) => [
  [x - w / 2, y + h / 2],
  [x + w / 2, y + h / 2],
  [x + w / 2, y - h / 2],
  [x - w / 2, y - h / 2],
];
const sockets = y => [
  [
    [-210, y + 16],
    [-186, y],
    [-210, y - 18],
  ],
  [
    [210, y + 16],
    [186, y],
    [210, y - 18],
  ],
];
const pinTowers = {
  1: [post(0, -230, 30, 300), ...sockets(150)],
  2: [],
  3: [
    [
      [0, 111],
      [210, 237],
      [214, 200],
      [10, 96],
    ],
    post(0, -288, 30, 185),
    ...sockets(10),
  ],
};
// The shaft of the first pin game; x and y from its lower left corner.
const chute = (pen, w, h) => {
  const c = {...stone, base: '#b4a094', dark: '#7c6864'},
    shade = {...c, light: '#6c5854', base: '#584644', dark: '#463634', deep: '#2c201e'},
    outline = points => polygonPath(points.map(([x, y]) => [x, h - y])),
    solid = (...points) => pen.form(outline(points), c, {size: 40, inside: masonry(-20, -8, w + 20, h, c)});
  pen.form(outline(post(165, 262, 310, 518)), shade, {size: 120, inside: masonry(0, 14, w, h, shade)});
  solid([3, 207], [3, 556], [23, 556], [23, 207]);
  solid([3, 207], [23, 207], [156, 155], [220, 102], [220, 3], [3, 3]);
  solid([235, 521], [327, 521], [327, 3], [285, 3], [295, 180]);
  pen.stroke(`M24 ${h - 207}L156 ${h - 155}L220 ${h - 102}V${h - 4}M235 ${h - 519}L295 ${h - 180}L285 ${h - 4}`, '#f4e4d0', 3.4, {
    strokeOpacity: 0.7,
  });
};

// ---- rooms, roofs and feet of the towers that dragons conquer
const room = colour => (pen, w, h) => {
  const c = colourNamed(colour);
  pen.box(
    3,
    3,
    w - 6,
    h - 6,
    4,
    {...c, base: mix(c.dark, c.deep, 0.4), light: c.dark, dark: c.deep},
    {size: 60, inside: blockLines(3, 3, w - 6, h - 6, c)},
  );
  pen
    .box(w * 0.42, h * 0.18, w * 0.16, h * 0.34, w * 0.08, {...materials.crystal, base: '#8cd0f4'}, {size: 22})
    .stroke(`M${w / 2} ${h * 0.19}V${h * 0.51}`, c.line, 3);
  pen
    .box(1, h - 22, w - 2, 20, 4, {...stone, base: mix(stone.base, c.base, 0.3)}, {size: 20})
    .box(1, 1, 15, h - 2, 4, c, {size: 16})
    .box(w - 16, 1, 15, h - 2, 4, c, {size: 16});
};
const roof = (colour, skull) => (pen, w, h) => {
  const c = colourNamed(colour);
  put(pen, w / 2, 60, banner(skull ? materials.black : yellow, {height: 40, badge: skull && draw('skull')}), 0.9);
  pen.form(`M6 ${h - 26}L${w * 0.5} 36L${w - 6} ${h - 26}Q${w / 2} ${h - 4} 6 ${h - 26}Z`, c, {
    size: 90,
    inside: path(
      `M${w * 0.28} ${h * 0.56}Q${w / 2} ${h * 0.68} ${w * 0.72} ${h * 0.56}M${w * 0.14} ${h * 0.74}Q${w / 2} ${h * 0.9} ${w * 0.86} ${h * 0.74}`,
      {fill: 'none', stroke: c.deep, strokeWidth: 4, strokeOpacity: 0.5},
    ),
  });
  pen.box(10, h - 22, w - 20, 20, 6, stone, {size: 20});
};
const foot = colour => (pen, w, h) => {
  const c = colourNamed(colour);
  pen
    .box(14, 3, w - 28, h * 0.42, 5, {...stone, base: mix(stone.base, c.base, 0.35)}, {size: 24})
    .box(
      2,
      h * 0.42,
      w - 4,
      h * 0.55,
      8,
      {...stone, base: mix(stone.base, c.base, 0.45)},
      {size: 30, inside: blockLines(2, h * 0.42 - 20, w - 4, h, stone)},
    );
};
const pillarOf = (colour, shaftColour = colour) => (pen, w, h) => {
  const c = colourNamed(colour),
    shaft = colourNamed(shaftColour);
  pen
    .box(22, 24, w - 44, h, 6, shaft, {size: 80, direction: 'right', inside: blockLines(22, 24, w - 44, h, shaft)})
    .box(4, 4, w - 8, 30, 8, {...c, base: mix(c.base, c.light, 0.4)}, {size: 26});
  pen.ball(w / 2, h * 0.4, 25, 25, gold).place(w / 2, h * 0.4, 34, draw('paw'));
};

// ---- ground
const hem = (x, w, y, drop, count) => {
  let d = `M${x} ${y}`;
  for (let i = 0; i < count; i++) d += `q${round(w / count / 2)} ${drop * (1 + (i % 3) * 0.35)} ${round(w / count)} 0`;
  return d;
};
const strips = {
  meadow: {top: grass, earth: soil},
  beach: {top: {...materials.sand, light: '#fff6d4'}, earth: {...materials.sand, base: '#e0b070', dark: '#b47c4c'}},
  night: {
    top: {light: '#8cd0a0', base: '#3f8a70', dark: '#245a5c', deep: '#1c4850', line: '#122c3c'},
    earth: {light: '#7c6c94', base: '#54486c', dark: '#3c3254', deep: '#2c2440', line: '#1c1630'},
  },
  savannah: {
    top: {light: '#f8dc7c', base: '#d8a84c', dark: '#a87434', deep: '#80542a', line: '#54341c'},
    earth: {...soil, base: '#a46c44'},
  },
  jungle: {top: {...grass, light: '#b8e868', base: '#5cac44'}, earth: {...soil, base: '#7c5438', dark: '#54382c'}},
  cave: {
    top: {light: '#d8a878', base: '#a87850', dark: '#7c5438', deep: '#5c3c2c', line: '#3c241c'},
    earth: {...soil, base: '#74503c', dark: '#4c342c'},
  },
  ice: {
    top: {light: '#ffffff', base: '#dcf4ff', dark: '#94ccf0', deep: '#74acd8', line: '#2c5c94'},
    earth: {light: '#d4f0ff', base: '#8cc4e8', dark: '#4c84bc', deep: '#3c6ca0', line: '#234c7c'},
  },
};
// The cut earth between two depths: paler layers, stones and a few crystals. Its ends join.
function buried(pen, w, from, to, earth) {
  const random = scatter(21),
    gems = [materials.amethyst, materials.turquoise, materials.amber];
  for (let y = from + 40, layer = 0; y < to; y += 190, layer++) {
    const wave = (step, swing) => `q${step / 2} ${swing} ${step} 0${`t${step} 0`.repeat(3)}`;
    pen.flat(`M0 ${y}${wave(w / 4, layer % 2 ? 26 : -22)}v${56 + 14 * (layer % 3)}${wave(-w / 4, 18)}Z`, earth.light, {
      fillOpacity: 0.16,
    });
  }
  for (let y = from + 50, i = 0; y < to; y += 62, i++) {
    const x = 60 + ((i * 0.41 + random() * 0.1) % 1) * (w - 120),
      size = 26 + random() * 30;
    if (i % 4 === 3) put(pen, x, y, clusters(gems[i % 3])[0], 0.8);
    else put(pen, x, y, rock(size * 1.3, size, {...earth, base: mix(earth.base, earth.light, 0.3)}, {shadow: false, edged: i % 2 === 1}));
  }
}
// A strip of ground, level above; its ends join.
const strip = name => (pen, w, h) => {
  const {top, earth} = strips[name],
    random = scatter(12);
  pen.markup(rect(0, 8, w, h, 0, {fill: pen.drawing.gradient('down', [0, earth.base], [1, earth.dark])}));
  for (let i = 0; i < 26; i++)
    pen.dot(40 + random() * (w - 80), 70 + random() * (h - 90), 8 + random() * 18, 5 + random() * 9, i % 2 ? earth.deep : earth.light, {
      fillOpacity: 0.35,
    });
  buried(pen, w, 70, h, earth);
  pen.markup(
    path(`${hem(0, w, 44, 20, 12)}V0H0Z`, {fill: top.line}) +
      path(`${hem(0, w, 40, 20, 12)}V3H0Z`, {fill: pen.drawing.gradient('down', [0, top.light], [0.5, top.base], [1, top.dark])}) +
      rect(0, 3, w, 6, 0, {fill: '#ffffff', fillOpacity: 0.4}),
  );
};
// A hillside, painted level and deep enough for the highest window; things slide along its track. Its ends
// join.
const hillside = name => (pen, w, h) => {
  const {top, earth} = strips[name],
    random = scatter(12),
    road = 92;
  pen.markup(rect(0, 8, w, h, 0, {fill: pen.drawing.gradient('down', [0, earth.base], [0.6, earth.dark], [1, earth.deep])}));
  for (let i = 0; i < 60; i++)
    pen.dot(30 + random() * (w - 60), road + 50 + random() * (h - road), 8 + random() * 18, 5 + random() * 9, i % 2 ? earth.deep : earth.light, {
      fillOpacity: 0.3,
    });
  buried(pen, w, road + 40, h, earth);
  pen.markup(
    path(`${hem(0, w, road + 4, 20, 12)}V0H0Z`, {fill: top.line}) +
      path(`${hem(0, w, road, 20, 12)}V3H0Z`, {fill: pen.drawing.gradient('down', [0, top.light], [0.5, top.base], [1, top.dark])}) +
      rect(0, 3, w, 6, 0, {fill: '#ffffff', fillOpacity: 0.4}),
  );
  for (let x = 40; x < w - 20; x += 80) pen.dot(x, 24 + random() * 50, 10 + random() * 10, 3, top.dark, {fillOpacity: 0.35});
};
// Ground cut open, with a pit for the cart: x 360 to 457, its floor 147 above the lower edge of a picture 720
// wide.
const pit = name => (pen, w, h) => {
  const {earth} = strips[name];
  strip(name)(pen, w, h);
  pen.markup(
    rect(357, 0, 103, h - 147, 0, {fill: earth.line}) +
      rect(362, 0, 93, h - 150, 0, {
        fill: pen.drawing.gradient('right', [0, earth.deep], [0.3, mix(earth.deep, earth.line, 0.5)], [1, earth.dark]),
      }),
  );
  // The gallery in which the dragon waits.
  pen.markup(
    rect(466, 92, w, h - 239, 22, {fill: earth.line}) +
      rect(471, 97, w, h - 247, 18, {fill: pen.drawing.gradient('down', [0, mix(earth.deep, earth.line, 0.6)], [1, earth.dark])}),
  );
  pen.glow(110, '#ffc060', 0.45, 600, 220);
  pen.box(456, 84, 18, h - 232, 3, wood, {size: 18}).box(448, 78, w, 20, 3, wood, {size: 20});
  pen.box(356, h - 152, w, 12, 3, wood, {size: 12});
};
const cliff = side => (pen, w, h) =>
  pen.place(
    side === 'left' ? 0 : w,
    0,
    100,
    inner => {
      const earth = {...soil, base: '#b07448', light: '#dca470'};
      inner.form(
        `M-20 30H${w - 14}C${w - 4} 80 ${w - 40} 130 ${w - 30} 200C${w - 16} 280 ${w - 60} 340 ${w - 44} 420C${w - 30} 480 ${w - 60} 520 ${w - 50} ${h + 20}H-20Z`,
        earth,
        {size: 140},
      );
      for (const [x, y, r] of [
        [70, 140, 26],
        [210, 190, 20],
        [120, 300, 30],
        [260, 330, 18],
        [60, 430, 22],
        [200, 460, 26],
      ])
        inner.ball(x, y, r, r * 0.64, {...earth, base: '#8c5836'}, {size: 20});
      inner.form(
        `M-20 4H${w - 6}V34Q${w - 30} 62 ${w - 54} 40Q${w - 84} 70 ${w - 112} 44Q${w - 150} 76 ${w - 184} 46Q${w - 220} 74 ${w - 250} 42Q${w - 300} 70 -20 40Z`,
        grass,
        {size: 40},
      );
    },
    {flip: side === 'right'},
  );
// A diamond with earth below it; neighbours lie half a width and 64 pixels apart.
const diamond = (w, inset) => `M${w / 2} ${inset}L${w - 1.3 * inset} 64L${w / 2} ${128 - inset}L${1.3 * inset} 64Z`;
const landTile = c => (pen, w, h) => {
  pen.form(`M3 64H${w - 3}V${h - 65}L${w / 2} ${h - 3}L3 ${h - 65}Z`, soil, {size: 50}).form(diamond(w, 2), c, {size: 30});
  for (const [x, y] of [
    [54, 64],
    [106, 82],
  ])
    put(pen, x, y, tuft(c));
};
const landGlow = (pen, w) => pen.flat(diamond(w, 5), '#fff27a', {fillOpacity: 0.6}).stroke(diamond(w, 5), '#fffbd0', 5);
const platform = (pen, w, h) =>
  pen
    .form(`M14 24L34 ${h - 10}H${w - 34}L${w - 14} 24Z`, stone, {size: 40})
    .box(3, 4, w - 6, 26, 10, {...stone, base: mix(stone.base, stone.light, 0.4)}, {size: 26});
const grassCap = (pen, w, h) => pen.form(`M4 18C4 2 ${w - 4} 2 ${w - 4} 18${'q-11 34 -22 0'.repeat(9)}Z`, grass, {size: h * 0.7});
// The river is 260 high; below it the meadow goes on, and both are wider than any upright window.
const river = (pen, w, h) => {
  const shore = 190,
    random = scatter(4);
  pen.markup(rect(0, 40, w, shore + 40, 0, {fill: pen.drawing.gradient('down', [0, '#4cc4f0', 0], [0.14, '#4cc4f0'], [1, '#1f7cc8'])}));
  for (let x = 40; x < w; x += 130) pen.stroke(`M${x} ${round(86 + random() * 60)}q14 -9 28 0t28 0`, '#e4fbff', 4, {strokeOpacity: 0.8});
  pen.form(`M-20 ${h + 20}V${shore}${'q60 -30 120 0t120 0'.repeat(Math.ceil(w / 240) + 1)}V${h + 20}Z`, grass, {size: 80});
  const things = [bush('#ff8fb8'), tuft(), flower('#ffd84a'), tuft(), bush(), flower('#ff8fb8'), tuft()];
  for (let i = 0, y = shore + 50; y < h; i++, y += 13) put(pen, 30 + ((i * 347) % (w - 60)), y, things[i % things.length], 1.3);
};

// ---- wheels
const fieldColours = [red, yellow, blue, materials.green, violet, materials.orange, materials.pink, materials.crystal];
const wheel = (pen, w) => {
  const r = w / 2;
  pen.ball(r, r, r - 5, r - 5, gold, {size: 60});
  fieldColours.forEach((c, i) => {
    const edge = angle => [r + (r - 27) * Math.sin(angle), r - (r - 27) * Math.cos(angle)],
      [a, b] = [edge((i * Math.PI) / 4), edge(((i + 1) * Math.PI) / 4)];
    pen.markup(
      path(`M${r} ${r}L${round(a[0])} ${round(a[1])}A${r - 27} ${r - 27} 0 0 1 ${round(b[0])} ${round(b[1])}Z`, {
        fill: pen.drawing.radialAt(0.5, 0.5, 0.7, [0, c.light], [0.5, mix(c.light, c.base, 0.5)], [1, c.base]),
        stroke: '#fff6dc',
        strokeWidth: 4,
      }),
    );
  });
  for (const [x, y] of around(r, r, r - 16, 16)) pen.dot(x, y, 5.4, 5.4, '#fffbe0', {stroke: gold.line, strokeWidth: 1.8});
  pen.ball(r, r, 34, 34, gold).place(r, r, 40, draw('star'));
};
const wheelStand = (pen, w, h) => {
  pen
    .form(`M${w * 0.34} ${h * 0.7}H${w * 0.66}L${w * 0.8} ${h - 8}H${w * 0.2}Z`, wood, {size: 60})
    .box(w * 0.14, h - 34, w * 0.72, 28, 10, gold, {size: 26});
  pen
    .ball(w / 2, w / 2, w / 2 - 5, w / 2 - 5, {...red, dark: red.deep}, {size: 80})
    .ball(w / 2, w / 2, w / 2 - 22, w / 2 - 22, gold, {size: 40});
  for (const [x, y] of around(w / 2, w / 2, w / 2 - 13, 24)) pen.dot(x, y, 5, 5, '#fffbe0', {stroke: red.line, strokeWidth: 1.8});
};
// Every field shows its reward.
const fan = (pen, w, h) => {
  const [cx, cy, r] = [w / 2, h - 14, Math.min(w / 2, h - 10) - 18],
    fields = 5,
    hub = r * 0.36;
  const at = (k, t) => [round(cx - r * k * Math.cos(Math.PI * t)), round(cy - r * k * Math.sin(Math.PI * t))];
  pen.form(`M${cx - r - 8} ${cy + 8}V${cy}A${r + 8} ${r + 8} 0 0 1 ${cx + r + 8} ${cy}V${cy + 8}Z`, gold, {size: 60});
  for (let i = 0; i < fields; i++) {
    const c = i % 2 ? violet : red,
      [from, to, middle] = [i, i + 1, i + 0.5].map(border => border / fields),
      [x, y] = at(0.78, middle);
    pen.markup(
      path(`M${at(0.3, from)}L${at(0.96, from)}A${r * 0.96} ${r * 0.96} 0 0 1 ${at(0.96, to)}L${at(0.3, to)}Z`, {
        fill: pen.drawing.gradient('down', [0, c.light], [1, c.dark]),
        stroke: c.line,
        strokeWidth: 3,
      }) + group(words(0, 0, 'X2', {size: 50, line: c.line}), {x, y, turn: 180 * middle - 90}),
    );
  }
  pen.form(`M${cx - hub} ${cy + 4}A${hub} ${hub} 0 0 1 ${cx + hub} ${cy + 4}Z`, blue, {size: 60});
};

// ---- burning hoop, seen from the side: each half is one bow
const hoop = front => (pen, w, h) => {
  const d = `M${w / 2} 34A${w * 0.3} ${h / 2 - 40} 0 0 ${front ? 0 : 1} ${w / 2} ${h - 34}`,
    side = front ? -1 : 1;
  pen.rod(d, front ? red : {...red, light: red.base, base: red.dark}, 15);
  for (let i = 0; i <= 6; i++) {
    const a = (Math.PI * i) / 6;
    put(pen, w / 2 + side * w * 0.3 * Math.sin(a), h / 2 - (h / 2 - 40) * Math.cos(a) + 6, flame, 0.72);
  }
};

const cart = (pen, w, h) => {
  pen.form(`M8 14H${w - 8}L${w - 20} ${h - 26}H20Z`, wood, {
    size: 60,
    inside: path(`M12 36H${w - 12}M16 58H${w - 16}`, {stroke: wood.deep, strokeWidth: 3, strokeOpacity: 0.5}),
  });
  pen.box(4, 6, w - 8, 13, 4, iron, {size: 12}).stroke(`M36 16L42 ${h - 28}M${w - 36} 16L${w - 42} ${h - 28}`, iron.base, 6);
  for (const x of [34, w - 34]) pen.ball(x, h - 19, 16, 16, iron).ball(x, h - 19, 6, 6, steel);
};
const boulder = (pen, w, h) =>
  pen.form(roundRectPath(4, 4, w - 8, h - 8, w * 0.18), grey, {
    size: w * 0.7,
    inside:
      path(`M${w * 0.62} 0L${w * 0.74} ${h * 0.3}L${w * 0.6} ${h * 0.56}L${w * 0.78} ${h}H${w}V0Z`, {fill: grey.dark, fillOpacity: 0.4}) +
      path(`M${w * 0.2} ${h * 0.3}l${w * 0.18} ${h * 0.1}l-${w * 0.06} ${h * 0.2}`, {
        fill: 'none',
        stroke: grey.deep,
        strokeWidth: 3.4,
        strokeOpacity: 0.6,
      }),
  });
const pebble = (pen, w, h) => pen.ball(w / 2, h / 2, w / 2 - 3, h / 2 - 3, grey).glint(w * 0.36, h * 0.3, w * 0.1, w * 0.06);
const campFire = (pen, w, h) => {
  pen.glow(66, '#ffb04a', 0.8, w / 2, h * 0.55);
  put(pen, w * 0.32, h - 22, flame, 1.5);
  put(pen, w * 0.68, h - 22, flame, 1.5, {flip: true});
  put(pen, w / 2, h - 16, flame, 2.6);
  pen.rod(`M${w * 0.18} ${h - 10}L${w * 0.8} ${h - 26}M${w * 0.82} ${h - 10}L${w * 0.2} ${h - 26}`, trunk, 12);
};
const seaRock = (pen, w, h) => {
  pen.form(
    `M${w * 0.16} ${h - 30}L${w * 0.24} ${h * 0.5}L${w * 0.2} 26Q${w / 2} 8 ${w * 0.8} 26L${w * 0.78} ${h * 0.44}L${w * 0.88} ${h - 30}Z`,
    {...soil, base: '#b07448', light: '#dca470'},
    {size: 70},
  );
  pen.form(`M10 24C10 2 ${w - 10} 2 ${w - 10} 24${'q-10 26 -20 0'.repeat(5)}Z`, grass, {size: 26});
  pen.dot(w / 2, h - 26, w / 2 - 2, 15, '#e4fbff', {fillOpacity: 0.85}).dot(w / 2, h - 22, w / 2 - 12, 11, '#4cc4f0');
};

// ---- rooms and tables
const cardTable = (pen, w, h) => {
  pen.dot(w / 2 + 4, h / 2 + 14, w / 2 - 8, h / 2 - 16, '#120a2a', {fillOpacity: 0.35});
  pen.ball(w / 2, h / 2 - 4, w / 2 - 6, h / 2 - 12, wood, {size: 90}).ball(w / 2, h / 2 - 6, w / 2 - 32, h / 2 - 38, gold, {size: 20});
  pen
    .dot(w / 2, h / 2 - 6, w / 2 - 38, h / 2 - 44, pen.drawing.radial([0, '#5cbc5c'], [0.7, '#34904a'], [1, '#22703c']))
    .dot(w / 2, h / 2 - 6, w / 2 - 66, h / 2 - 72, 'none', {stroke: '#a8e88c', strokeWidth: 3, strokeOpacity: 0.5});
};
const easel = (pen, w, h) => {
  pen
    .rod(`M${w * 0.3} ${h - 10}L${w * 0.46} 14M${w * 0.7} ${h - 10}L${w * 0.54} 14`, wood, 16)
    .rod(`M${w * 0.5} 20V${h - 40}`, {...wood, base: wood.dark}, 12);
  pen.box(w * 0.1, h * 0.62, w * 0.8, 26, 8, wood, {size: 26}).box(w * 0.42, 4, w * 0.16, 26, 6, wood, {size: 20});
};
const hook = (pen, w, h) => pen.rod(`M6 ${h * 0.24}H12C24 ${h * 0.24} 24 ${h * 0.7} 10 ${h * 0.72}`, iron, 5);
const braceLine = (w, h) => `M12 10Q${w / 2} ${h * 1.16} ${w - 12} 10`;
const brace = (pen, w, h) => pen.rod(braceLine(w, h), wood, 11);
const plank = (pen, w, h) =>
  pen
    .box(2, 3, w - 4, h - 7, 5, wood, {
      size: 20,
      inside: path(`M6 ${h * 0.4}H${w * 0.6}M${w * 0.4} ${h * 0.62}H${w - 8}`, {stroke: wood.deep, strokeWidth: 2, strokeOpacity: 0.5}),
    })
    .dot(11, h / 2 - 1, 2.6, 2.6, iron.dark)
    .dot(w - 11, h / 2 - 1, 2.6, 2.6, iron.dark);

// A lid like a gift's, over a cell; the strip below it is calm.
const giftLid = colour => (pen, w, h) => {
  const c = colourNamed(colour);
  pen
    .box(3, 22, w - 6, h - 28, 12, c, {size: 60})
    .box(w / 2 - 9, 22, 18, h - 62, 0, gold, {size: 14})
    .box(2, 14, w - 4, 24, 8, c, {size: 24})
    .box(w / 2 - 10, 14, 20, 24, 2, gold, {size: 14});
  pen.form(`M${w / 2} 16C${w / 2 - 30} -8 ${w / 2 - 36} 12 ${w / 2} 18C${w / 2 + 36} 12 ${w / 2 + 30} -8 ${w / 2} 16Z`, gold, {size: 16});
  pen.plate(10, h - 36, w - 20, 24, 9, mix(c.deep, c.line, 0.5), {fillOpacity: 0.9});
};
const cloudOf = shape => (pen, w, h) =>
  pen.markup(cloud(pen.drawing, w / 2, h - 12, Math.min(w / 184, (h - 8) / 84), cloudTones.midday, {shape}));
const cloudSeat = (pen, w, h) => {
  const r = Math.min(w * 0.13, h * 0.3);
  put(pen, 0, 0, inner =>
    clump(
      inner,
      [
        ...Array.from({length: 7}, (_, i) => [
          r + 8 + ((w - 2 * r - 16) * i) / 6,
          h * 0.56 + (i % 2) * 6 + Math.abs(i - 3) * 3,
          r * (1.1 - Math.abs(i - 3) * 0.08),
        ]),
        [w * 0.36, h * 0.74, r],
        [w * 0.62, h * 0.74, r * 1.05],
      ],
      materials.cloud,
    ),
  );
};
const cloudBank = (pen, w, h) => {
  const random = scatter(15),
    fill = pen.drawing.gradient('down', [0, '#ffffff'], [1, '#d4ecfb']);
  pen.markup(rect(0, h * 0.42, w, h, 0, {fill: '#e4f4fd'}));
  for (let row = 0; row < 3; row++)
    for (let i = 0; i <= 9; i++) {
      const r = 52 + (i % 9 ? random() * 26 : 20);
      pen.dot((i * w) / 9, h * (0.34 + row * 0.2) + (i % 2) * 10, r, r * 0.8, fill, {fillOpacity: 0.95});
    }
};

export const pieces = {
  'stone-small': (pen, w, h) => {
    thorns(pen, 0, 15, w);
    column(pen, 0, 13, w, h - 15);
  },
  'columns-1': columns([1]),
  'columns-2': columns([2]),
  'columns-22': columns([1, 1]),
  'columns-234': columns([2, 3, 4], {onCloud: true}),
  'columns-121': columns([1, 2, 1]),
  'columns-122222': columns([1, 2, 2, 2, 2, 2]),
  'columns-23': columns([2, 3]),
  'columns-322': columns([3, 2, 2]),
  'columns-2223': columns([2, 2, 2, 3], {onCloud: true}),
  'columns-34': columns([3, 4], {onCloud: true}),
  'columns-33': columns([3, 3], {onCloud: true}),
  'hoop-front': hoop(true),
  'hoop-back': hoop(false),
  'rescue-cage': cage(iron, {bars: 4, lockAt: 0.86}),
  'offer-cage': cage(gold, {bars: 3, sill: 94, lockAt: 0.84, crossbar: false}),
  'dungeon-cage': cage(iron, {front: false}),
  'dungeon-cage-front': cage(iron, {bars: 4, lockAt: 0.84}),
  'hanging-cage': cage(iron, {front: false, chain: true, bars: 5}),
  'hanging-cage-front': cage(iron, {chain: true, bars: 5, lockAt: 0.8}),
  'pin-upright': pin('gold', 412, 0),
  'pin-lying': pin('gold', 472, 90),
  'pin-slanting': pin('gold', 232, 14),
  'pin-gold': pin('gold', 246, -66, 8),
  'pin-silver': pin('silver', 246, -66, 8),
  'pin-red': pin('red', 246, -66, 8),
  'pin-tower-1': (pen, w, h) => towerWalls(pen, w, h, pinTowers[1]),
  'pin-tower-2': (pen, w, h) => towerWalls(pen, w, h, pinTowers[2]),
  'pin-tower-3': (pen, w, h) => towerWalls(pen, w, h, pinTowers[3]),
  chute,
  'room-blue': room('blue'),
  'room-red': room('red'),
  'roof-blue': roof('blue'),
  'roof-red': roof('red', true),
  'foot-blue': foot('blue'),
  'foot-red': foot('red'),
  'pillar-blue': pillarOf('blue'),
  'pillar-red': pillarOf('red', 'sand'),
  'hillside-meadow': hillside('meadow'),
  'hillside-beach': hillside('beach'),
  'hillside-night': hillside('night'),
  'strip-savannah': strip('savannah'),
  'pit-cave': pit('cave'),
  'pit-jungle': pit('jungle'),
  'pit-desert': pit('beach'),
  'pit-ice': pit('ice'),
  'cliff-left': cliff('left'),
  'cliff-right': cliff('right'),
  'land-glow': landGlow,
  'land-dark': landTile({...grass, light: '#9cd85c', base: '#5cac44', dark: '#357c38'}),
  'land-light': landTile({...grass, light: '#e0f88c', base: '#a4dc58', dark: '#5cac44'}),
  'stone-cover': (pen, w, h) =>
    pen
      .box(3, 3, w - 6, h - 8, 12, {...stone, light: '#ffffff', base: '#d8cedc', dark: '#a094ac'}, {size: w})
      .stroke(`M18 ${h * 0.3}l10 6M${w - 30} ${h - 26}l12 -5`, stone.dark, 3, {strokeOpacity: 0.5}),
  'stone-platform': platform,
  'grass-cap': grassCap,
  river,
  'fortune-wheel': wheel,
  'wheel-stand': wheelStand,
  'double-fan': fan,
  ...minigameScenes,
  'mine-cart': cart,
  boulder,
  pebble,
  'camp-fire': campFire,
  'sea-rock': seaRock,
  'card-table': cardTable,
  easel,
  hook,
  brace,
  'brace-light': (pen, w, h) => pen.stroke(braceLine(w, h), '#ffffff', 17, {strokeOpacity: 0.8}),
  shelves: (pen, w, h) => [0.49, 0.895].forEach(y => pen.box(22, h * y - 6, w - 44, 15, 4, wood, {size: 15})),
  'bridge-plank': plank,
  'lid-red': giftLid('red'),
  'lid-blue': giftLid('blue'),
  'coin-corner': (pen, w, h) => pen.place(58, h - 62, 112, draw('heap', 'coin')),
  'cloud-seat': cloudSeat,
  'cloud-bank': cloudBank,
  ...Object.fromEntries([0, 1, 2, 3, 4].map(shape => [`soft-cloud-${shape + 1}`, cloudOf(shape)])),
};
