// The pictures on the entry cards of the minigames, the end panel's dial, and the scenery of the duels. Drawn
// like the pieces.
import {materials} from '../kit/materials.js';
import {ellipsePath, group, path, polygonPath, rect, round} from '../kit/svg.js';
import {words} from '../kit/text.js';
import {draw} from '../motifs/motif.js';
import {torch} from './built-things.js';
import {tuft} from './plants.js';
import {floatingIsland} from './round-things.js';
import {clusters} from './stones.js';
import {put} from './thing.js';

const {blue, gold, grass, green, iron, red, soil, stone, yellow} = materials;

// ---- the dial
// The needle turns about a point 350 below the picture's middle; these borders in degrees decide the reward.
const borders = [-30, -26, -17, -7.2, 5.8, 16, 25, 30],
  factors = [2, 3, 4, 5, 4, 3, 2],
  factorColours = {2: blue, 3: green, 4: yellow, 5: red};
const dial = (pen, w, h) => {
  const at = (r, degrees) => [w / 2 + r * Math.sin((degrees * Math.PI) / 180), h / 2 + 350 - r * Math.cos((degrees * Math.PI) / 180)];
  const point = (r, degrees) => at(r, degrees).map(round).join(' ');
  const band = (inner, outer, from, to) =>
    `M${point(inner, from)}L${point(outer, from)}A${outer} ${outer} 0 0 1 ${point(outer, to)}L${point(inner, to)}A${inner} ${inner} 0 0 0 ${point(inner, from)}Z`;
  pen.form(band(374, 446, -30.6, 30.6), gold, {size: 60});
  factors.forEach((factor, i) => {
    const c = factorColours[factor],
      turn = (borders[i] + borders[i + 1]) / 2,
      [x, y] = at(420, turn);
    pen.markup(
      path(band(380, 440, borders[i], borders[i + 1]), {fill: pen.drawing.gradient('down', [0, c.light], [1, c.dark]), stroke: c.line, strokeWidth: 2.4}) +
        group(words(0, 0, `x${factor}`, {size: factor === 2 ? 23 : 34, line: c.line}), {x, y, turn}),
    );
  });
};

// ---- land that floats
const isle = (pen, w, h) => floatingIsland(pen, w / 2, h * 0.3, w / 2 - 5, h * 0.24, h * 0.43);
// The rock below the merge board, whose front edges run from the picture's upper corners to 256 below its
// middle.
const underside = (pen, w, h) => {
  const c = {...materials.rock, base: '#a08a94', dark: '#6c5470'},
    at = ([x, y]) => [w * x, h * y],
    shape = (...points) => polygonPath(points.map(at));
  const outline = shape([0.01, 0.03], [0.04, 0.24], [0.1, 0.3], [0.13, 0.5], [0.21, 0.53], [0.27, 0.74], [0.35, 0.75], [0.42, 0.93], [0.5, 0.99],
    [0.57, 0.86], [0.65, 0.84], [0.71, 0.66], [0.8, 0.62], [0.85, 0.42], [0.93, 0.34], [0.99, 0.03]);
  const lit = shape([0.1, 0.3], [0.13, 0.5], [0.21, 0.53], [0.17, 0.2]) + shape([0.27, 0.74], [0.35, 0.75], [0.37, 0.4], [0.25, 0.3]),
    dim = shape([0.5, 0], [0.48, 0.7], [0.5, 1], [1, 1], [1, 0]),
    clefts = shape([0.57, 0.86], [0.65, 0.84], [0.62, 0.4]) + shape([0.71, 0.66], [0.8, 0.62], [0.78, 0.2]);
  pen.form(outline, c, {
    size: 120,
    inside: path(lit, {fill: c.light, fillOpacity: 0.4}) + path(dim, {fill: c.deep, fillOpacity: 0.4}) + path(clefts, {fill: c.deep, fillOpacity: 0.5}),
  });
  for (const [x, y, colour] of [[0.3, 0.6, materials.amethyst], [0.56, 0.77, materials.turquoise], [0.82, 0.42, materials.amethyst]])
    put(pen, w * x, h * y, clusters(colour)[0], 0.6);
};
// The sandy place on which an activity of the hub stands.
const clearing = (pen, w, h) => {
  pen.ball(w / 2, h * 0.83, w / 2 - 4, h * 0.155, {...materials.sand, line: materials.sand.deep}, {size: 40});
  for (const x of [0.07, 0.93]) put(pen, w * x, h * 0.84, tuft(), 1.3);
};

// ---- the light on a floating island over which the dragon is held: the outline of its upper face
const slabGlow = (pen, w, h) => {
  const face = ellipsePath(w / 2, h * 0.3, w / 2 - 9, h * 0.3 - 9);
  pen.markup(
    path(face, {fill: gold.light, fillOpacity: 0.7, stroke: gold.base, strokeWidth: 10, filter: pen.drawing.blur(2)}) +
      path(face, {fill: 'none', stroke: '#ffffff', strokeWidth: 4}),
  );
};

// ---- a stretch of dungeon before its wall; the ends join
const dungeonStone = {light: '#74708c', base: '#55526c', dark: '#3a3850', deep: '#28263a', line: '#181622'};
const dungeon = (pen, w, h) => {
  const floor = h * 0.86,
    vault = 250,
    bay = w / 2;
  for (const x of [bay / 2, w - bay / 2]) {
    const door = `M${x - 78} ${floor}V${floor - 150}A78 78 0 0 1 ${x + 78} ${floor - 150}V${floor}Z`;
    pen.markup(path(door, {fill: '#14121e', stroke: dungeonStone.dark, strokeWidth: 20}));
    for (const bar of [-52, -26, 0, 26, 52])
      pen.stroke(`M${x + bar} ${floor}V${floor - 150 - Math.sqrt(68 ** 2 - bar ** 2)}`, dungeonStone.base, 6);
    pen.stroke(`M${x - 68} ${floor - 50}h136M${x - 68} ${floor - 140}h136`, dungeonStone.base, 6);
    pen.form(`M${x - bay / 2} -10H${x + bay / 2}V${vault}h-30A${bay / 2 - 30} 170 0 0 0 ${x - bay / 2 + 30} ${vault}h-30Z`, dungeonStone, {size: 90});
    for (let link = 0; link < 5; link++) pen.stroke(ellipsePath(x, 92 + link * 21, link % 2 ? 3 : 8, 13), iron.dark, 5);
  }
  for (const x of [0, bay, w]) {
    pen.box(x - 30, vault, 60, floor - vault, 4, dungeonStone, {size: 60});
    for (let y = vault + 70; y < floor; y += 70) pen.stroke(`M${x - 28} ${y}h56`, dungeonStone.deep, 3);
    pen.box(x - 42, vault - 14, 84, 30, 6, dungeonStone, {size: 30}).box(x - 42, floor - 20, 84, 36, 6, dungeonStone, {size: 30});
  }
  // The pillars at the ends have no torch, because a window's edge would cut it in half.
  put(pen.glow(190, '#ff9c40', 0.34, bay, vault + 90), bay, vault + 190, torch, 1.7);
};

// ---- entry cards
const pinCard = (pen, w, h) => {
  pen.markup(rect(w * 0.24, h * 0.08, w * 0.6, h * 0.86, 6, {fill: '#241830', fillOpacity: 0.55}));
  pen.place(w * 0.54, h * 0.27, 80, draw('heap', 'coin')).place(w * 0.54, h * 0.75, 96, draw('dragon', 'Sprout'));
  for (const x of [0.2, 0.82]) pen.box(w * x, h * 0.06, 14, h * 0.9, 4, stone, {size: 14});
  pen.rod(`M${w * 0.16} ${h * 0.44}H${w * 0.95}`, gold, 10).rod(ellipsePath(w * 0.11, h * 0.44, 11, 11), gold, 7);
};
const mineCard = (pen, w, h) => {
  const side = Math.min(w / 3.3, 56),
    fields = ['1', 'flag', '', '1', '2', '', 'dug', '1', 'bomb', 'dug', '1', ''];
  fields.forEach((field, i) => {
    const x = w / 2 + ((i % 3) - 1) * side,
      y = h / 2 + (Math.floor(i / 3) - 1.5) * side,
      covered = field === '' || field === 'flag',
      ink = field === '1' ? blue : green;
    pen.box(x - side / 2 + 3, y - side / 2 + 3, side - 6, side - 6, 8, covered ? stone : soil, {size: side});
    if (Number(field)) pen.markup(words(x, y, field, {size: side * 0.72, colour: ink.light, line: ink.line}));
    if (field === 'flag' || field === 'bomb') pen.place(x, y, side * 0.82, draw(field));
  });
};
const mergeCard = (pen, w, h) => {
  const [dx, dy] = [w * 0.155, 18],
    place = (row, column) => [w / 2 + (column - row) * dx, h * 0.54 + (column + row) * dy];
  for (let row = 0; row < 3; row++)
    for (let column = 0; column < 3; column++) {
      const [x, y] = place(row, column),
        top = (column + row) % 2 ? grass : {...grass, light: '#e0f88c', base: '#a4dc58'};
      pen.form(`M${x - dx} ${y}v10l${dx} ${dy}l${dx} ${-dy}v-10Z`, soil, {size: 20});
      pen.form(`M${x - dx} ${y}l${dx} ${dy}l${dx} ${-dy}l${-dx} ${-dy}Z`, top, {size: 40});
    }
  for (const cell of [0, 1, 2]) {
    const [x, y] = place(cell, 2 - cell);
    pen.place(x, y - 20, 56, draw('egg', 'red'));
  }
  pen.glow(70, '#fff6b0', 0.9, w / 2, h * 0.25).place(w / 2, h * 0.25, 96, draw('dragon', 'Ember'));
};
const isleCard = (pen, w, h) => {
  for (const [x, y, size] of [[0.7, 0.3, 44], [0.36, 0.66, 58]]) floatingIsland(pen, w * x, h * y, size, size * 0.3, size * 0.7);
  pen.place(w * 0.7, h * 0.21, 52, draw('chest-open', 'coin')).place(w * 0.36, h * 0.52, 88, draw('dragon', 'Crescent'), {flip: true});
};
const catcherLine = (pen, w, h) =>
  pen.rod(`M${w * 0.42} ${h * 0.68}L${w * 0.62} ${h * 0.42}`, red, 4).place(w * 0.68, h * 0.27, 92, draw('dragon', 'Drift'));
const drawCard = (pen, w, h) => {
  pen.rod(`M${w * 0.5} ${h * 0.24}C${w * 1.05} ${h * 0.4} ${w * 0.1} ${h * 0.38} ${w * 0.28} ${h * 0.66}`, {...stone, base: '#ffffff'}, 7);
  pen.place(w * 0.46, h * 0.18, 54, draw('berry')).place(w * 0.27, h * 0.78, 84, draw('dragon-head', 'Ripple'), {flip: true});
  pen.place(w * 0.75, h * 0.78, 84, draw('dragon-head', 'Ember'));
};

export const minigameScenes = {
  'factor-dial': dial,
  isle,
  underside,
  clearing,
  'isle-card': isleCard,
  'slab-glow': slabGlow,
  'dungeon-vaults': dungeon,
  'pin-card': pinCard,
  'mine-card': mineCard,
  'merge-card': mergeCard,
  'catcher-line': catcherLine,
  'draw-card': drawCard,
};
