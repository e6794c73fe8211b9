// People with round heads and big eyes. A head lies around 0 0 and is about 100 wide.
import {materials} from '../kit/materials.js';
import {path, starPath} from '../kit/svg.js';
import {draw} from '../motifs/motif.js';
import {clump, put} from './thing.js';

const {red, blue, steel, gold, violet, leaf, straw, wood, white, royal, pink, grey, bronze, green} = materials;
const skins = {
  fair: {light: '#fff0dc', base: '#ffd6ae', dark: '#e8a27c', deep: '#c47c60', line: '#6b3424'},
  tan: {light: '#fbdcb4', base: '#eeb483', dark: '#c98258', deep: '#a06040', line: '#5c2c1c'},
  brown: {light: '#d8a070', base: '#b07448', dark: '#80502f', deep: '#603a24', line: '#3c2014'},
};
const hairs = {
  brown: {light: '#c08450', base: '#8a5430', dark: '#5c3420', deep: '#442418', line: '#2c160e'},
  red: {light: '#ffb070', base: '#ec6c34', dark: '#b43c20', deep: '#8c2c1c', line: '#5a1a12'},
  blond: {light: '#fff2a8', base: '#f8cc50', dark: '#d0902c', deep: '#a86c1e', line: '#6a3e0e'},
  black: {light: '#7c6c8c', base: '#443850', dark: '#2c2238', deep: '#1e1628', line: '#140e1c'},
  white: {light: '#ffffff', base: '#eef0f6', dark: '#b8bcd4', deep: '#969cbc', line: '#4a4c6c'},
  green: {light: '#d4f08a', base: '#8ccc4c', dark: '#4c9438', deep: '#34742e', line: '#1f4c22'},
};

const eye = (pen, x, iris) =>
  pen
    .dot(x, 6, 9.5, 12, '#ffffff', {stroke: '#4a2420', strokeWidth: 2.4})
    .dot(x + 0.6, 7.4, 6.8, 9, iris)
    .dot(x + 0.6, 8.4, 4, 5.8, '#2a1420')
    .dot(x - 2, 3.4, 2.8, 3.2, '#ffffff')
    .dot(x + 3, 11, 1.6, 1.8, '#ffffff');

// Hairstyles: the hair behind the head, and the hair in front of it.
const styles = {
  short: {
    front: (pen, c) =>
      pen.form('M-47 -4C-54 -38 -28 -56 0 -55C30 -56 54 -38 47 -4C42 -14 38 -20 30 -24C18 -14 -4 -14 -18 -26C-30 -20 -42 -16 -47 -4Z', c, {
        size: 40,
      }),
  },
  long: {
    back: (pen, c) =>
      pen.form('M-50 -10C-58 -56 58 -56 50 -10C56 20 58 44 46 66C20 74 -20 74 -46 66C-58 44 -56 20 -50 -10Z', c, {size: 80}),
    front: (pen, c) => pen.form('M-49 4C-56 -40 -26 -56 2 -55C32 -56 56 -38 49 4C44 -8 38 -20 24 -28C10 -12 -28 -10 -49 4Z', c, {size: 40}),
  },
  buns: {
    back(pen, c) {
      pen.ball(-46, -34, 18, 18, c).ball(46, -34, 18, 18, c);
    },
    front: (pen, c) =>
      pen.form('M-47 0C-54 -38 -28 -56 0 -55C30 -56 54 -38 47 0C40 -18 20 -30 0 -30C-20 -30 -40 -18 -47 0Z', c, {size: 40}),
  },
  bald: {},
};
const hats = {
  helmet(pen) {
    pen
      .form('M-52 -8C-58 -50 -30 -66 0 -66C30 -66 58 -50 52 -8L40 -12C34 -26 -34 -26 -40 -12Z', steel, {size: 50})
      .form('M-7 -66C-10 -92 20 -96 34 -82C26 -82 14 -78 8 -66Z', red, {size: 20})
      .stroke('M0 -64V-24', steel.dark, 4)
      .ball(-38, -22, 3.4, 3.4, gold)
      .ball(38, -22, 3.4, 3.4, gold);
  },
  wizard(pen) {
    pen
      .form('M-36 -30C-24 -62 -8 -92 22 -108C18 -92 34 -60 38 -30Z', royal, {size: 60})
      .form('M-64 -22C-40 -44 40 -44 64 -22C40 -12 -40 -12 -64 -22Z', royal, {size: 20})
      .stroke('M-38 -36C-16 -28 18 -28 40 -36', gold.base, 6)
      .flat(starPath(4, -62, 11), gold.light, {below: gold.line});
  },
  witch(pen) {
    pen
      .form('M-32 -30C-24 -60 -14 -84 -30 -102C4 -100 30 -64 36 -30Z', violet, {size: 60})
      .form('M-62 -22C-40 -42 40 -42 62 -22C40 -14 -40 -14 -62 -22Z', violet, {size: 20})
      .stroke('M-34 -36C-16 -28 18 -28 38 -36', green.base, 7)
      .box(-6, -40, 14, 13, 2, gold);
  },
  straw(pen) {
    pen
      .form('M-34 -32C-34 -68 34 -68 34 -32Z', straw, {size: 40})
      .form('M-66 -22C-44 -46 44 -46 66 -22C40 -10 -40 -10 -66 -22Z', straw, {size: 22})
      .stroke('M-35 -38C-14 -30 14 -30 35 -38', red.base, 8)
      .stroke('M-52 -24C-30 -34 30 -34 52 -24', straw.dark, 2.4, {strokeOpacity: 0.6});
  },
  hood: (pen, c = leaf) =>
    pen.form('M-54 40C-66 -30 -30 -70 4 -74C34 -70 64 -30 54 40C50 10 44 -22 24 -34C6 -42 -8 -42 -24 -34C-44 -22 -50 10 -54 40Z', c, {
      size: 50,
    }),
  viking(pen) {
    pen
      .form('M-44 -34C-66 -34 -74 -52 -68 -72C-60 -56 -46 -54 -36 -50Z', white, {size: 18})
      .form('M44 -34C66 -34 74 -52 68 -72C60 -56 46 -54 36 -50Z', white, {size: 18});
    pen.form('M-50 -16C-54 -48 -28 -64 0 -64C28 -64 54 -48 50 -16Q0 -32 -50 -16Z', bronze, {size: 50}).ball(0, -32, 6, 6, gold);
  },
  scarf(pen) {
    pen
      .form('M-50 -14C-56 -48 -28 -62 0 -62C28 -62 56 -48 50 -14C30 -30 -30 -30 -50 -14Z', red, {size: 46})
      .form('M46 -22C62 -20 70 -6 66 8C56 4 48 -4 44 -14Z', red, {size: 14});
    for (const [x, y] of [
      [-28, -40],
      [-4, -48],
      [20, -42],
    ])
      pen.dot(x, y, 4.4, 4.4, '#ffffff');
  },
  crown: pen => pen.place(0, -54, 86, draw('crown')),
  tiara(pen) {
    pen.form('M-30 -40C-16 -48 16 -48 30 -40L28 -50L16 -54L0 -70L-16 -54L-28 -50Z', gold, {size: 20}).ball(0, -54, 5, 5, pink);
  },
};
const beards = {
  long: (pen, c) =>
    pen
      .form('M-40 20C-30 34 -14 30 0 26C14 30 30 34 40 20C46 60 20 96 0 104C-20 96 -46 60 -40 20Z', c, {size: 60})
      .form('M0 24C-12 18 -26 22 -30 34C-16 38 -6 36 0 30C6 36 16 38 30 34C26 22 12 18 0 24Z', c, {size: 14}),
  full: (pen, c) =>
    pen
      .form('M-47 4C-40 24 -20 26 0 24C20 26 40 24 47 4C52 44 30 66 0 70C-30 66 -52 44 -47 4Z', c, {size: 40})
      .form('M0 24C-12 16 -26 20 -30 30C-16 36 -6 34 0 29C6 34 16 36 30 30C26 20 12 16 0 24Z', c, {size: 14}),
};

const people = {
  knight: {hair: ['short', 'brown'], hat: 'helmet', coat: steel, iris: '#3f7cc4', back: blue},
  'lady-knight': {hair: ['long', 'red'], hat: 'helmet', coat: steel, iris: '#3f9a5c', back: pink, lashes: true},
  wizard: {hair: ['long', 'white'], hat: 'wizard', beard: ['long', 'white'], coat: royal, iris: '#4c84d8', back: violet},
  witch: {hair: ['long', 'green'], hat: 'witch', coat: violet, iris: '#8a54d0', back: green, lashes: true},
  farmer: {skin: 'tan', hair: ['short', 'blond'], hat: 'straw', coat: blue, iris: '#7c4c2c', back: materials.yellow, freckles: true},
  elf: {hair: ['long', 'blond'], hat: 'hood', coat: leaf, iris: '#3f9a5c', back: materials.sand, ears: true},
  dwarf: {skin: 'tan', hair: ['short', 'red'], hat: 'viking', beard: ['full', 'red'], coat: wood, iris: '#3c6c9c', back: bronze},
  pirate: {
    skin: 'brown',
    hair: ['long', 'black'],
    hat: 'scarf',
    coat: white,
    iris: '#7c4c2c',
    back: materials.crystal,
    lashes: true,
    patch: true,
  },
  king: {hair: ['short', 'white'], hat: 'crown', beard: ['full', 'white'], coat: red, iris: '#3f7cc4', back: gold, fur: true},
  queen: {skin: 'tan', hair: ['buns', 'black'], hat: 'tiara', coat: violet, iris: '#8a54d0', back: pink, lashes: true, fur: true},
};

function hairBehind(pen, name) {
  const [style, shade] = people[name].hair;
  styles[style].back?.(pen, hairs[shade]);
}

// behind: also draws the hair behind the head.
export function head(pen, name, behind = true) {
  const {skin = 'fair', hair, hat, beard, iris, lashes, ears, freckles, patch} = people[name],
    c = skins[skin],
    [style, shade] = hair;
  if (behind) hairBehind(pen, name);
  put(pen, 0, 0, inner => {
    if (ears) inner.form('M-44 0L-74 -22C-72 0 -62 16 -44 18Z', c, {size: 18}).form('M44 0L74 -22C72 0 62 16 44 18Z', c, {size: 18});
    else inner.ball(-48, 8, 9, 11, c).ball(48, 8, 9, 11, c);
    inner.form('M-48 -4C-50 -44 50 -44 48 -4C50 34 24 50 0 50C-24 50 -50 34 -48 -4Z', c, {size: 90});
    inner.dot(-32, 22, 9, 6, '#ff8f8a', {fillOpacity: 0.5}).dot(32, 22, 9, 6, '#ff8f8a', {fillOpacity: 0.5});
    eye(inner, -19, iris);
    eye(inner, 19, iris);
    if (patch) inner.dot(20, 6, 13, 13, '#2c2238').stroke('M-46 -18L48 4', '#2c2238', 4);
    if (lashes) inner.stroke('M-31 -2L-37 -7M31 -2L37 -7', '#4a2420', 3);
    const brow = hairs[shade].dark;
    inner.stroke('M-28 -12C-22 -17 -16 -17 -11 -14M28 -12C22 -17 16 -17 11 -14', brow, 4);
    inner.stroke('M-3 20Q0 23 4 20', c.deep, 3);
    if (!beard || beard[0] === 'long') inner.stroke('M-11 30Q0 39 11 30', '#7c2c2c', 3.4);
    if (freckles) for (const x of [-36, -28, 28, 36]) inner.dot(x, 17 + (x % 8 ? 2 : 0), 1.6, 1.6, c.deep);
  });
  if (beard) put(pen, 0, 0, inner => beards[beard[0]](inner, hairs[beard[1]]));
  if (hair[0] !== 'bald') put(pen, 0, 0, inner => styles[style].front?.(inner, hairs[shade]));
  if (hat) put(pen, 0, 0, inner => hats[hat](inner));
}

// Head and shoulders in a square of 200, for a round portrait.
export function bust(pen, name) {
  const {coat, fur, skin = 'fair'} = people[name];
  hairBehind(pen, name);
  pen
    .form('M-22 34H22V76H-22Z', skins[skin], {size: 30})
    .form('M-88 120C-86 74 -50 62 -22 60Q0 78 22 60C50 62 86 74 88 120Z', coat, {size: 60});
  if (fur)
    put(pen, 0, 0, inner =>
      clump(
        inner,
        Array.from({length: 9}, (_, i) => [-52 + i * 13, 66 + 12 * Math.cos((i - 4) * 0.5), 11]),
        {...white, deep: grey.base},
        {tufts: false},
      ),
    );
  else pen.stroke('M-22 62Q0 82 22 62', coat.dark, 5).ball(0, 86, 6, 6, gold);
  put(pen, 0, 0, inner => head(inner, name, false));
}
export const backOf = name => people[name].back;

// Stands on 0 0, 380 high; the right hand reaches 80 to the right of the middle and 244 up.
export const wizardFigure = pen => {
  const robe = royal;
  pen.form('M-40 -6C-52 4 -8 8 -6 -4ZM8 -4C6 8 50 4 40 -6Z', wood, {size: 14});
  pen.form('M-34 -200C-50 -130 -66 -60 -72 -10C-40 4 40 4 72 -10C64 -60 50 -130 34 -200Z', robe, {
    size: 120,
    inside: [
      [-38, -60, 10],
      [20, -96, 8],
      [44, -40, 10],
      [-8, -30, 7],
      [-26, -130, 7],
    ]
      .map(([x, y, r]) => path(starPath(x, y, r), {fill: gold.light}))
      .join(''),
  });
  pen.stroke('M-70 -14C-40 0 40 0 70 -14', gold.base, 8).stroke('M0 -120V-6', robe.dark, 4, {strokeOpacity: 0.5});
  // The staff stands in the left hand.
  pen.rod('M-88 -2L-76 -232', wood, 7);
  pen
    .glow(34, '#a4f4ff', 0.8, -75, -246)
    .ball(-75, -246, 15, 15, {...materials.crystal, light: '#ffffff'})
    .glint(-80, -252, 4, 3);
  pen
    .form('M-30 -196C-56 -186 -84 -156 -92 -126L-70 -116C-58 -134 -44 -150 -28 -158Z', robe, {size: 34})
    .ball(-80, -118, 12, 12, skins.fair);
  pen.form('M26 -200C44 -214 60 -232 66 -250L88 -236C84 -206 62 -170 30 -156Z', robe, {size: 34}).ball(79, -246, 13, 13, skins.fair);
  pen.place(0, -250, 104, inner => head(inner, 'wizard'));
};
