// Landmarks: one large object for each picture of the battle maps, about 150 wide and 170 high.
import {materials} from '../kit/materials.js';
import {path} from '../kit/svg.js';
import {banner, barrel, brazier, crate, hanging, palisade, pillar, torch} from './built-things.js';
import {bush, flower, palm, reeds, sunflower} from './plants.js';
import {bricks, dome, drum} from './round-things.js';
import {crystals, flame, rock} from './stones.js';
import {clump, onGround, put} from './thing.js';

const {basalt, cloud, gold, ice, marble, night, paper, red, sand, stone, violet, wood, yellow} = materials;
const LIT = '#ffe27a';

const arch = (pen, x, y, w, h, fill = '#3a1f1c') =>
  pen.flat(`M${x - w / 2} ${y}V${y - h + w / 2}a${w / 2} ${w / 2} 0 0 1 ${w} 0V${y}Z`, fill, {stroke: '#3d1c22', strokeWidth: 2});
const cone = (pen, x, y, r, h, colour) =>
  pen.form(`M${x - r} ${y}Q${x - r * 0.3} ${y - h * 0.4} ${x} ${y - h}Q${x + r * 0.3} ${y - h * 0.4} ${x + r} ${y}A${r} ${r * 0.36} 0 0 1 ${x - r} ${y}Z`, colour, {size: r * 1.4});
const turret = (pen, x, y, r, h, wall, roof, window = LIT) => {
  drum(pen, x, y - h, r, r * 0.36, h, wall, {inside: bricks(x, y - h, r, r * 0.36, h, wall)});
  cone(pen, x, y - h, r * 1.25, r * 2.2, roof);
  arch(pen, x - r * 0.1, y - h * 0.42, r * 0.5, r * 0.9, window);
};

export const pond =
  ([shore, shallow, deep], around = reeds) =>
  pen => {
    const shape = k => `M${-70 * k} -30C${-74 * k} ${-30 - 36 * k} ${-20 * k} ${-30 - 46 * k} ${14 * k} ${-30 - 36 * k}C${60 * k} ${-30 - 38 * k} ${82 * k} ${-30 - 8 * k} ${66 * k} ${-30 + 14 * k}C${46 * k} ${-30 + 42 * k} ${-62 * k} ${-30 + 40 * k} ${-70 * k} -30Z`;
    pen
      .flat(shape(1.14), shore)
      .flat(shape(1), pen.drawing.radial([0, deep], [1, shallow]), {stroke: '#ffffff', strokeOpacity: 0.6, strokeWidth: 3})
      .stroke('M-36 -40q7 -6 14 0q7 -6 14 0M6 -20q7 -6 14 0q7 -6 14 0', '#ffffff', 2.4, {strokeOpacity: 0.6});
    put(pen, -58, -48, around, 0.9);
    put(pen, 56, -2, around, 0.75);
  };

export const windmill = pen => {
  onGround(pen, 46);
  drum(pen, 0, -92, 26, 9, 84, paper, {foot: 38});
  dome(pen, 0, -92, 32, 11, 36, red, {tiles: 2});
  arch(pen, -4, 5, 20, 32);
  for (const turn of [20, 110, 200, 290])
    put(pen, -4, -92, sail => sail.box(0, -68, 20, 50, 2, materials.white).stroke('M0 -56H20M0 -43H20M0 -30H20', wood.dark, 1.8).rod('M0 0V-70', wood, 4), 1, {turn});
  pen.ball(-4, -92, 7, 7, gold);
  put(pen, -50, 8, sunflower, 0.7);
  put(pen, 46, 12, bush('#ff8fb8'), 0.8);
};

export const toadstoolHouse =
  (cap = red) =>
  pen => {
    onGround(pen, 52);
    drum(pen, 0, -66, 30, 10, 58, paper, {foot: 38});
    pen.form('M-70 -66C-72 -116 -30 -140 0 -140C30 -140 72 -116 70 -66C40 -48 -40 -48 -70 -66Z', cap, {size: 80});
    for (const [x, y, r] of [[-38, -92, 13], [4, -116, 11], [40, -86, 12], [0, -76, 8]]) pen.dot(x, y, r, r * 0.75, '#fff6e4');
    arch(pen, -10, 4, 22, 36, wood.dark);
    arch(pen, 20, -20, 13, 18, LIT);
    put(pen, -46, 10, flower('#ffffff'));
  };

export const lighthouse =
  (stripe = red) =>
  pen => {
    put(pen, 0, 8, rock(112, 44, stone));
    const bands = [-100, -58].map(y => path(`M-40 ${y}q40 18 80 0v22q-40 18 -80 0Z`, {fill: stripe.base})).join('');
    drum(pen, 0, -118, 18, 6, 100, materials.white, {foot: 29, inside: bands});
    drum(pen, 0, -124, 26, 8, 6, stripe);
    pen.glow(56, LIT, 0.8, 0, -136).box(-13, -148, 26, 24, 4, yellow);
    cone(pen, 0, -148, 20, 24, stripe);
    arch(pen, -2, -9, 14, 22);
  };

export const wreck = pen => {
  onGround(pen, 64, 16);
  pen
    .rod('M-4 -40L14 -150', wood, 7)
    .form('M10 -138C44 -134 62 -112 60 -80L46 -86L40 -68L24 -78L2 -66C14 -88 16 -112 10 -138Z', paper, {size: 50})
    .form('M14 -152L-20 -150L-10 -142L-22 -132L12 -136Z', red, {size: 16})
    .form('M-76 -72L-44 -64L-40 -50C0 -38 40 -40 74 -56C68 -20 50 2 20 4H-40C-62 -8 -74 -40 -76 -72Z', wood, {size: 56})
    .stroke('M-68 -38C-20 -20 30 -22 66 -34M-56 -14C-20 -4 20 -6 52 -14', wood.deep, 2.6, {strokeOpacity: 0.6})
    .flat('M4 -30L16 -20L30 -28L28 -10L12 0L2 -12Z', '#3a1f1c');
  for (const x of [-48, -24]) pen.dot(x, -34 + (x + 48) * 0.25, 5.5, 5.5, '#3a1f1c', {stroke: gold.base, strokeWidth: 2});
  put(pen, 54, 14, barrel, 0.9);
};

export const pyramid = pen => {
  onGround(pen, 70, 18);
  const courses = [1, 2, 3, 4].map(i => `M${-16.4 * i} ${-126 + 22.8 * i}L${4 * i} ${-126 + 27.6 * i}L${15.6 * i} ${-126 + 21.2 * i}`).join('');
  pen
    .form('M0 -126L78 -20L20 12L-82 -12Z', sand, {size: 100, inside: path('M0 -126L78 -20L20 12Z', {fill: sand.deep, fillOpacity: 0.55})})
    .stroke(courses, sand.deep, 2.4, {strokeOpacity: 0.6})
    .form('M0 -128L16 -105L4 -98L-17 -103Z', gold, {size: 20});
  arch(pen, -28, -1, 20, 32);
};

export const temple = pen => {
  onGround(pen, 66, 18);
  pen.box(-74, -14, 148, 18, 3, sand).box(-64, -26, 128, 14, 3, sand);
  for (const [x, height] of [[-48, 76], [-16, 76], [16, 76], [50, 42]]) put(pen, x, -24, pillar(height, marble));
  pen.form('M-66 -98V-110L-4 -142L22 -128L14 -120L34 -112L30 -98Z', sand, {size: 36}).ball(-8, -117, 8, 8, gold);
  put(pen, 62, 14, rock(34, 22, marble, {edged: true}));
};

export const igloo = pen => {
  onGround(pen, 60, 16);
  dome(pen, 6, -14, 60, 20, 76, materials.snow);
  pen.form('M-58 8V-18C-58 -52 -6 -52 -6 -18V12Q-32 18 -58 8Z', materials.snow, {size: 44});
  arch(pen, -34, 11, 26, 40, '#ffb85c');
  put(pen, 14, -84, banner(materials.blue, {height: 40}));
};

export const castle = (wall, roof, window) => pen => {
  onGround(pen, 68, 20);
  turret(pen, 0, -36, 24, 84, wall, roof, window);
  pen.form('M-46 2V-56H-30V-48H-20V-56H-6V-48H6V-56H20V-48H30V-56H46V2Z', wall, {size: 56});
  for (const x of [-52, 52]) turret(pen, x, 2, 18, 68, wall, roof, window);
  arch(pen, 0, 2, 28, 38, wall.line);
};

export const stoneCircle = pen => {
  pen.glow(70, '#7ff0f2', 0.5, 0, -40);
  for (const [x, y] of [[-44, -44], [46, -44]]) put(pen, x, y, rock(30, 56, stone, {edged: true, moss: true}));
  pen.box(-28, -112, 20, 66, 5, stone).box(8, -112, 20, 66, 5, stone).box(-36, -126, 72, 20, 6, stone);
  put(pen, 0, -18, crystals([0, 20, 46, 0, ice]));
  for (const [x, y] of [[-62, -6], [62, -6], [-24, 14], [28, 14]]) put(pen, x, y, rock(28, y > 0 ? 30 : 52, stone, {edged: true}));
};

export const watchtower = pen => {
  onGround(pen, 50);
  pen.rod('M-30 0L-22 -84M30 0L22 -84M-28 -12L23 -70M28 -12L-23 -70', wood, 6).rod('M-26 -100V-128M26 -100V-128', wood, 4).box(-36, -106, 72, 26, 4, wood);
  pen.form('M-44 -124L0 -162L44 -124Q0 -116 -44 -124Z', red, {size: 40});
  put(pen, -44, 12, palisade(4, 28));
  put(pen, 44, 14, crate);
};

export const warTent = pen => {
  onGround(pen, 66, 18);
  const stripes = [-48, -16, 16, 48].map(x => path(`M0 -124L${x * 1.1 - 8} -56V20h16V-56Z`, {fill: paper.light})).join('');
  put(pen, 0, -116, banner(gold, {height: 34}));
  drum(pen, 0, -56, 56, 16, 46, red, {inside: stripes});
  pen.form('M-66 -56Q-22 -80 0 -122Q22 -80 66 -56A66 18 0 0 1 -66 -56Z', red, {size: 70, inside: stripes}).flat('M0 -38L22 6H-22Z', '#3a1f1c');
  put(pen, -62, 16, torch, 0.9);
  put(pen, 62, 16, hanging(red), 0.9);
};

export const volcano = pen => {
  pen.glow(70, '#ff7a26', 0.7, 0, -104);
  put(pen, 8, -118, smoke => clump(smoke, [[18, -36, 20], [-4, -24, 16], [4, -6, 13]], {...cloud, base: '#9c8c98', light: '#c8bcc4', dark: '#645868', line: night.line}, {tufts: false}));
  pen
    .form('M-80 0C-52 -24 -36 -64 -26 -102H26C36 -64 52 -24 80 0Q0 24 -80 0Z', basalt, {size: 100})
    .form('M-26 -102Q0 -114 26 -102L32 -80Q22 -74 20 -84Q22 -40 10 -36Q0 -40 2 -74Q-8 -78 -12 -62Q-22 -56 -22 -82L-31 -84Z', materials.orange, {size: 30})
    .dot(0, -102, 19, 4.5, '#fff3a6');
  put(pen, -48, 10, flame, 0.7);
};

// The ribs and skull of a prehistoric dragon.
export const skeleton = pen => {
  onGround(pen, 70, 16);
  for (const [x, h] of [[62, 46], [42, 68], [20, 80], [-2, 72]]) pen.rod(`M${x - 12} -6C${x - 22} ${-h} ${x + 12} ${-h - 16} ${x + 12} -18`, paper, 7);
  pen
    .form('M-30 -48Q-22 -84 2 -92Q-10 -70 -10 -44Z', paper, {size: 16})
    .form('M-84 0Q-88 -22 -62 -28Q-52 -58 -24 -52Q-2 -44 -6 -14Q-10 8 -36 8Z', paper, {size: 50})
    .dot(-34, -28, 9, 10, night.line)
    .dot(-34, -27, 3.5, 3.5, '#ff7a5c')
    .dot(-74, -12, 3, 2.4, night.line)
    .stroke('M-76 0l5 -6l5 7l5 -6l5 7l5 -6l5 7', paper.line, 2);
  put(pen, 56, 18, brazier, 0.8);
};

export const oasis = pond([materials.leaf.base, '#86eee0', '#1f9ed8'], palm);
export const iceCastle = castle(ice, materials.blue, '#ffffff');
export const darkCastle = castle(night, violet, LIT);
export const stormCastle = castle(stone, yellow, '#7ff0f2');
