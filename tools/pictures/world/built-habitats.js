// Habitats with buildings: electric, sun, war, king, legendary and fountain. Their entries are explained in wild-habitats.js.
import {elements, materials, rainbow} from '../kit/materials.js';
import {ellipsePath, path, starPath} from '../kit/svg.js';
import {draw} from '../motifs/motif.js';
import {balustrade, barrel, bolt, cushion, goldPost, goldStar, hanging, insulator, palisade, pillar, urn} from './built-things.js';
import {cactus, sunflower} from './plants.js';
import {alongEdge, diamondPath} from './plot.js';
import {crystals, rock} from './stones.js';
import {clump, onGround, put} from './thing.js';
import {pool, sparkle} from './wild-habitats.js';

const {wood, gold, marble, red, copper, steel, yellow, iron, cloud, orange} = materials;

// ---- electric
const coil =
  (height, radius = 18) =>
  pen => {
    onGround(pen, radius * 1.5, 10);
    pen.box(-radius * 1.4, -8, radius * 2.8, 12, 4, iron, {size: 14}).box(-5, -height, 10, height - 6, 2, steel, {size: 12});
    for (let y = -12; y > -height + 16; y -= 10) pen.ball(0, y, radius, 7, copper, {size: 12});
    pen
      .glow(radius * 2.1, '#fff27a', 0.75, 0, -height - radius * 0.5)
      .ball(0, -height - radius * 0.5, radius * 0.95, radius * 0.95, {...yellow, light: '#ffffff', base: '#ffe24a'});
    pen.glint(-radius * 0.35, -height - radius * 0.9, radius * 0.28, radius * 0.18);
  };
const arc = (pen, d) => pen.stroke(d, '#ffb52e', 8, {strokeOpacity: 0.6}).stroke(d, '#fff6a0', 4.6).stroke(d, '#ffffff', 2);
// A small coil from which lightning jumps.
const spark = pen => {
  coil(16, 12)(pen);
  put(pen, 18, -14, bolt, 0.8, {turn: 40});
  put(pen, -18, -14, bolt, 0.7, {turn: -50, flip: true});
};
const electric = {
  top: {light: '#8c9cf4', base: '#5a64cc', dark: '#383c94', line: elements[6].line},
  side: {...copper, base: '#b06a34', dark: '#7c4420', deep: '#683618'},
  body(pen) {
    const {drawing} = pen;
    pen
      .dot(256, 188, 112, 54, copper.base, {stroke: copper.line, strokeWidth: 4})
      .dot(256, 186, 104, 49, drawing.radial([0, '#6c84f0'], [0.6, '#4448b4'], [1, '#2c2c7c']), {stroke: '#fff2a0', strokeWidth: 3})
      .stroke('M256 162L244 184H262L250 210', '#fff27a', 6)
      .stroke('M92 172L132 160M420 176L380 162M154 232L186 214M358 232L326 216', '#5c3c28', 7)
      .stroke('M92 172L132 160M420 176L380 162M154 232L186 214M358 232L326 216', '#fff27a', 2.6);
    put(pen, 172, 122, coil(54, 15));
    put(pen, 342, 122, coil(58, 15));
    put(pen, 256, 122, coil(74, 19));
    arc(pen, 'M190 62L206 54L210 66L232 46M322 58L308 48L302 62L282 44');
    put(pen, 112, 162, insulator, 1.3);
    put(pen, 402, 162, insulator, 1.3);
  },
  rim: [insulator, rock(42, 28, iron, {edged: true}), spark, insulator, spark, insulator, spark, rock(44, 30, iron), insulator],
};

// ---- sun
const sandstone = {light: '#fff0b0', base: '#f0c060', dark: '#c4843a', deep: '#965c28', line: '#6a3a14'};
const sunDisc = pen => {
  const rays = Array.from({length: 12}, (_, i) => i * 30);
  pen.glow(56, '#ffe58c', 0.8);
  for (const turn of rays) pen.place(0, 0, 100, ray => ray.form(`M-6 -26L0 ${turn % 60 ? -40 : -46}L6 -26Z`, orange, {size: 10}), {turn});
  pen
    .ball(0, 0, 28, 28, {...yellow, light: '#fffbd0', base: '#ffd23e'})
    .ball(0, 0, 17, 17, {...yellow, light: '#ffffff', base: '#ffea7a'})
    .glint(-7, -8, 5, 3.4);
};
const sunStone = (w, h) => pen => {
  rock(w, h, sandstone, {edged: true})(pen);
  pen.dot(-w * 0.06, -h * 0.42, w * 0.13, w * 0.13, '#ff8a3c', {stroke: sandstone.line, strokeWidth: 1.8});
};
const sun = {
  top: {light: '#f49c64', base: '#d8683c', dark: '#a0422c', line: sandstone.line},
  side: sandstone,
  body(pen) {
    pen
      .dot(256, 188, 118, 56, sandstone.base, {stroke: sandstone.line, strokeWidth: 3})
      .dot(256, 188, 108, 49, pen.drawing.radial([0, '#58d4d0'], [1, '#1c8ca8']), {stroke: sandstone.deep, strokeWidth: 2})
      .stroke('M186 178q24 -12 48 0t48 0t44 -2M200 204q22 -10 44 0t50 -2', '#a8f4e8', 4, {strokeOpacity: 0.7})
      .stroke('M92 190q16 -8 32 0M390 206q16 -8 32 0M196 246q18 -8 36 0', '#ffc890', 3, {strokeOpacity: 0.6});
    for (const [x, w] of [
      [256, 190],
      [256, 150],
    ])
      pen.form(
        `M${x - w / 2} ${x === 256 && w > 160 ? 128 : 112}L${x - w / 2 + 8} ${w > 160 ? 110 : 94}H${x + w / 2 - 8}L${x + w / 2} ${w > 160 ? 128 : 112}Q${x} ${w > 160 ? 136 : 118} ${x - w / 2} ${w > 160 ? 128 : 112}Z`,
        sandstone,
        {size: 24},
      );
    put(pen, 196, 98, pillar(72, sandstone, {width: 20}));
    put(pen, 316, 98, pillar(72, sandstone, {width: 20}));
    put(pen, 256, 60, sunDisc, 1.06);
    put(pen, 116, 158, cactus, 0.95);
    put(pen, 400, 160, sunStone(54, 46));
    put(pen, 150, 150, sunflower, 0.9);
    put(pen, 370, 148, sunflower, 0.8);
  },
  rim: [
    sunStone(44, 34),
    sunflower,
    rock(42, 28, sandstone),
    pen => put(pen, 0, 0, cactus, 0.66),
    sunStone(54, 38),
    rock(46, 30, sandstone, {edged: true}),
    pen => put(pen, 0, 0, cactus, 0.6),
    sunflower,
    sunStone(44, 32),
  ],
};

// ---- war
const shield =
  (choice, size = 40) =>
  pen => {
    onGround(pen, size * 0.4, 5);
    pen.place(0, -size * 0.46, size, draw('round-shield', choice));
  };
const warEarth = {light: '#d89a78', base: '#a4624c', dark: '#6e3a34', deep: '#522a2a', line: '#3a1620'};
const fence = alongEdge(palisade(4, 24));
const war = {
  top: {light: '#fff0c4', base: '#f0d094', dark: '#c89860', line: warEarth.line},
  side: warEarth,
  body(pen) {
    pen
      .dot(256, 188, 112, 53, '#fff0c8', {stroke: red.dark, strokeWidth: 5})
      .stroke('M190 176l22 8M300 206l26 -8M330 176l12 6M214 208l14 -6', '#d8b074', 4);
    put(pen, 172, 112, palisade(7, 52));
    put(pen, 342, 112, palisade(7, 52));
    put(pen, 256, 106, inner => {
      inner.box(-48, -66, 12, 72, 3, wood).box(36, -66, 12, 72, 3, wood).box(-56, -78, 112, 16, 4, wood);
      inner.place(0, -36, 68, draw('swords-shield'));
    });
    put(pen, 204, 118, hanging(red, {height: 70}));
    put(pen, 308, 118, hanging(red, {height: 70}));
    put(pen, 112, 160, barrel, 1.2);
    put(pen, 138, 168, barrel);
    put(pen, 402, 164, inner => {
      inner.rod('M-26 0L-18 -44M26 0L18 -44M-26 -30H26', wood, 5);
      for (const x of [-12, 2, 16]) inner.place(x, -28, 50, draw('sword'), {turn: 180 + x * 0.4});
    });
  },
  rim: [fence, fence, shield('red', 40), fence, shield('red', 46), fence, barrel, fence, fence],
};

// ---- king
const royal = {light: '#dcb0ff', base: '#9650d0', dark: '#602c98', deep: '#481e7c', line: '#2c1050'};
const throne = pen => {
  pen
    .form('M-34 0V-58C-34 -92 34 -92 34 -58V0Z', gold, {size: 60})
    .form('M-24 -10V-56C-24 -78 24 -78 24 -56V-10Z', red, {size: 44})
    .stroke('M-12 -60V-30M0 -66V-30M12 -60V-30', red.dark, 2.4, {strokeOpacity: 0.7})
    .box(-38, -30, 13, 32, 5, gold, {size: 14})
    .box(25, -30, 13, 32, 5, gold, {size: 14})
    .form('M-26 -24H26V-12Q0 -4 -26 -12Z', red, {size: 14})
    .box(-28, -12, 56, 14, 3, gold, {size: 14});
  pen.place(0, -92, 40, draw('crown'));
};
const king = {
  top: {light: '#fbeed8', base: '#e6cfc0', dark: '#b494a4', line: royal.line},
  side: {...marble, base: '#c4a8c0', dark: '#8c6c98', deep: '#745480'},
  body(pen) {
    const {drawing} = pen;
    const tiles = 'M134 106L378 226M195 76L439 196M73 136L317 256M378 106L134 226M317 76L73 196M439 136L195 256';
    pen.markup(
      `<g clip-path="${drawing.clip(path(diamondPath(256, 166, 236, 114)))}">${path(tiles, {stroke: '#b494a4', strokeWidth: 3, strokeOpacity: 0.7})}</g>`,
    );
    pen
      .flat(ellipsePath(256, 190, 122, 56), gold.base, {stroke: royal.line, strokeWidth: 3.4})
      .flat(ellipsePath(256, 189, 113, 50), drawing.radial([0, '#fffbe0'], [0.7, gold.light], [1, gold.base]), {
        stroke: gold.deep,
        strokeWidth: 2,
      });
    pen
      .flat('M222 118H290L300 160H212Z', red.base, {stroke: gold.base, strokeWidth: 5})
      .dot(256, 189, 78, 33, 'none', {stroke: gold.dark, strokeWidth: 2.6, strokeOpacity: 0.8});
    pen.form('M192 124L202 110H310L320 124Q256 134 192 124Z', {...marble, base: '#f0dcc8'}, {size: 16});
    put(pen, 182, 120, pillar(92, gold, {width: 15}));
    put(pen, 330, 120, pillar(92, gold, {width: 15}));
    put(pen, 256, 116, throne, 0.86);
    put(pen, 134, 148, hanging(red, {height: 76}));
    put(pen, 380, 148, hanging(red, {height: 76}));
    put(pen, 96, 168, urn(gold, '#c98cf0'));
    put(pen, 416, 168, urn(gold, '#c98cf0'));
  },
  rim: [goldPost, cushion(royal), goldPost, cushion(red), urn(gold, '#c98cf0'), cushion(royal), goldPost, cushion(red), goldPost],
};

// ---- legendary
const rail = (...look) => alongEdge(balustrade(...look));
const pearl = {light: '#ffffff', base: '#fff0f6', dark: '#d8a8d8', deep: '#a878c0', line: '#4a2a78'};
const prism = {...pearl, base: '#9fe8ff', dark: '#b46cf0', light: '#ffffff'};
const legendary = {
  top: {light: '#ffffff', base: '#ffe8f4', dark: '#d4b0ec', line: pearl.line},
  side: {...gold, base: '#ffc94a', dark: '#e08a2a', deep: '#c4701e', line: '#5c2c50'},
  body(pen) {
    const {drawing} = pen;
    pen
      .dot(256, 188, 122, 57, gold.base, {stroke: pearl.line, strokeWidth: 3})
      .dot(256, 187, 113, 51, drawing.gradient('right', ...rainbow))
      .dot(256, 187, 86, 38, '#ffffff', {fillOpacity: 0.5})
      .dot(256, 187, 60, 26, '#fffbe8', {fillOpacity: 0.8})
      .flat(starPath(256, 187, 22, 5), gold.base, {transform: 'translate(0 103) scale(1 .45)'});
    const bow = r => `M${256 - r} 118A${r} ${r} 0 0 1 ${256 + r} 118`;
    rainbow.forEach(([, colour], i) => pen.stroke(bow(84 - i * 9), colour, 10));
    pen.stroke(bow(90), pearl.line, 3).stroke(bow(43), pearl.line, 3).stroke(bow(80), '#ffffff', 3, {strokeOpacity: 0.7});
    const arch = 'M190 122V66C190 -4 322 -4 322 66V122H300V68C300 22 212 22 212 68V122Z';
    put(pen, 0, 0, inner => inner.form(arch, gold, {size: 60}));
    pen.place(256, 22, 36, draw('gem'));
    for (const x of [166, 346])
      put(pen, x, 124, inner =>
        clump(
          inner,
          [
            [-18, -6, 11],
            [18, -6, 11],
            [0, -14, 15],
            [0, -4, 12],
          ],
          {...cloud, base: '#fff4fb', dark: '#e0b4e4', deep: '#c494d4', line: '#8a5cac'},
        ),
      );
    put(pen, 104, 162, crystals([0, 22, 54, -6, prism], [16, 16, 32, 14, {...pearl, base: '#ffb0dc', dark: '#e85cb0'}]));
    put(pen, 408, 162, crystals([0, 22, 54, 6, {...pearl, base: '#ffe27a', dark: '#f09a3c'}], [-16, 16, 32, -14, prism]));
    for (const [x, y, r] of [
      [140, 40, 10],
      [376, 46, 10],
      [84, 110, 8],
      [434, 104, 8],
    ])
      sparkle(pen, x, y, r);
  },
  rim: [
    goldStar,
    rail(4, pearl),
    crystals([0, 18, 36, -6, prism]),
    rail(4, pearl),
    goldStar,
    rail(4, pearl),
    crystals([0, 18, 36, 6, {...pearl, base: '#ffb0dc', dark: '#e85cb0'}]),
    rail(4, pearl),
    goldStar,
  ],
};

// ---- fountain
const basin = (pen, y, r) =>
  pen
    .form(
      `M${-r} ${y}C${-r * 0.9} ${y + r * 0.44} ${-r * 0.3} ${y + r * 0.5} 0 ${y + r * 0.5}C${r * 0.3} ${y + r * 0.5} ${r * 0.9} ${y + r * 0.44} ${r} ${y}Z`,
      marble,
      {size: r},
    )
    .ball(0, y, r, r * 0.24, marble, {size: 12})
    .dot(0, y, r * 0.84, r * 0.16, '#5cd0f4');
const fountain = {
  top: {light: '#ffffff', base: '#efe6e4', dark: '#c0b0c4', line: marble.line},
  side: {...marble, base: '#d4c6d0', dark: '#9c8aa8', deep: '#84709a'},
  body(pen) {
    pool(pen, diamondPath(256, 172, 196, 94, 0.24), {waves: 'M150 178q16 8 34 0M310 214q18 9 40 0M336 156q14 7 30 0M204 234q14 7 30 0'});
    put(pen, 256, 126, inner => {
      inner.form('M-14 0L-8 -40H8L14 0Q0 6 -14 0Z', marble, {size: 24});
      basin(inner, -34, 66);
      inner.form('M-8 -34L-5 -70H5L8 -34Z', marble, {size: 14});
      basin(inner, -66, 38);
      inner.ball(0, -78, 8, 10, gold);
      const jets =
        'M0 -88C-6 -112 -34 -106 -34 -68M0 -88C6 -112 34 -106 34 -68M-34 -62C-56 -66 -62 -52 -62 -32M34 -62C56 -66 62 -52 62 -32';
      inner.stroke(jets, '#4db4ee', 8).stroke(jets, '#e4fbff', 5).stroke('M0 -88V-108', '#e4fbff', 5);
      for (const x of [-62, 62]) inner.stroke(`M${x} -30V4`, '#c4f4ff', 5);
    });
    put(pen, 256, 132, inner =>
      clump(
        inner,
        [
          [-62, 0, 9],
          [62, 0, 9],
          [-46, 4, 7],
          [46, 4, 7],
        ],
        {light: '#ffffff', base: '#e4fbff', dark: '#9fdcf4', deep: '#7cc4e4', line: '#4f9fd0'},
        {tufts: false},
      ),
    );
    put(pen, 128, 138, urn(marble, '#ff8fb8'), 1.1);
    put(pen, 386, 138, urn(marble, '#ffb04a'), 1.1);
  },
  rim: [urn(), rail(4), rail(5), rail(5), urn(marble, '#ffd84a'), rail(5), rail(5), rail(4), urn()],
};

export const builtHabitats = {6: electric, 9: sun, 10: war, 11: king, 12: legendary, 25: fountain};
