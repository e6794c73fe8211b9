// Habitats in natural landscapes: water, fire, nature, air, earth, magic and moon. Each has top and side (materials of
// the plot), body(pen) and rim (nine small things in front of the dragons).
import {materials, mix} from '../kit/materials.js';
import {path, starPath} from '../kit/svg.js';
import {bush, fern, flower, mushroom, reeds, tuft, waterLily} from './plants.js';
import {diamondPath} from './plot.js';
import {shell} from './shore-things.js';
import {crystals, flame, rock, spike} from './stones.js';
import {clump, onGround, put} from './thing.js';

const {amber, amethyst, basalt, cloud, leaf, moonstone, quartz, sand, silver, soil, trunk, turquoise, white, yellow} = materials;
const softly = (d, colour, width, opacity, drawing, blur = width / 4) =>
  path(d, {fill: 'none', stroke: colour, strokeWidth: width, strokeOpacity: opacity, filter: drawing.blur(blur)});

const foam = {light: '#ffffff', base: '#e4fbff', dark: '#9fdcf4', deep: '#7cc4e4', line: '#4f9fd0'};
// Water that lies in a hollow: darker below its upper left bank, with light strokes.
export function pool(pen, d, {colours = ['#9df4ee', '#4fd0f0', '#2a9ae6', '#1b6cc6'], waves = ''} = {}) {
  const {drawing} = pen,
    [light, base, dark, deep] = colours;
  pen.form(
    d,
    {light, base, dark, line: mix(deep, '#0a1a4a', 0.4)},
    {
      size: 0,
      fill: drawing.gradient([0.25, 0, 0.65, 1], [0, light], [0.3, base], [0.7, dark], [1, deep]),
      inside:
        `<g transform="translate(5 7)">${softly(d, mix(deep, '#0a1a4a', 0.4), 18, 0.5, drawing)}</g>` +
        path(d, {fill: 'none', stroke: '#d2fff4', strokeOpacity: 0.85, strokeWidth: 5, transform: 'translate(-1 -3)'}) +
        path(waves, {fill: 'none', stroke: '#e9ffff', strokeWidth: 3.4, strokeLinecap: 'round', strokeOpacity: 0.8}),
    },
  );
}

const water = {
  top: {...sand, light: '#fff3cf', base: '#f0d59a', dark: '#cfa066'},
  side: {light: '#f4eadf', base: '#c9b7b0', dark: '#8f7c88', deep: '#66566c', line: '#40344e'},
  body(pen) {
    pool(pen, diamondPath(256, 168, 212, 104, 0.2), {
      colours: ['#eafff4', '#b4f6ec', '#7ce0e8', '#48b4dc'],
      waves: 'M150 176q16 8 34 0M300 214q18 9 40 0M330 150q14 7 30 0M214 234q14 7 30 0M180 134q10 5 22 0M392 182q10 5 20 0',
    });
    const grey = {shadow: false};
    put(pen, 196, 98, rock(70, 66, undefined, {edged: true, moss: true, ...grey}));
    put(pen, 318, 98, rock(72, 70, undefined, grey));
    put(pen, 258, 82, rock(98, 78, undefined, {edged: true, moss: true, ...grey}));
    pen.form(
      'M240 32C250 26 268 26 276 33C280 60 284 84 288 104C270 114 244 114 228 104C234 82 238 56 240 32Z',
      {...foam, base: '#a8ecff', dark: '#4db4ee', line: '#1f6fb0'},
      {size: 44},
    );
    pen.stroke('M250 34C248 60 244 84 240 108M262 32C262 60 262 86 262 112M271 36C274 62 276 84 280 106', '#ffffff', 4, {
      strokeOpacity: 0.85,
    });
    put(pen, 256, 110, inner =>
      clump(
        inner,
        [
          [-30, -2, 9],
          [32, -2, 9],
          [-11, 3, 10],
          [12, 3, 10],
        ],
        foam,
        {tufts: false},
      ),
    );
    put(pen, 150, 116, rock(46, 32, undefined, grey));
    put(pen, 366, 118, rock(52, 40, undefined, {edged: true, ...grey}));
    put(pen, 404, 138, reeds, 0.9);
    put(pen, 112, 140, reeds, 0.72);
    put(pen, 166, 202, waterLily(), 0.95);
    put(pen, 372, 178, waterLily(false), 0.75);
  },
  rim: [
    rock(44, 30),
    rock(52, 38, undefined, {edged: true, moss: true}),
    rock(40, 26),
    rock(48, 30, undefined, {edged: true}),
    pen => {
      rock(58, 34, undefined, {edged: true})(pen);
      put(pen, -34, 0, shell, 0.9);
    },
    rock(46, 30),
    pen => {
      put(pen, 14, -4, reeds, 0.6);
      rock(40, 26, undefined, {edged: true})(pen);
    },
    rock(48, 34, undefined, {moss: true}),
    rock(42, 30, undefined, {edged: true}),
  ],
};

const cracks =
  'M84 176L120 168L138 182L172 176M150 224L180 214L196 226M344 236L368 220L396 222M420 168L394 158L380 166M300 74L322 88L316 100';
const fire = {
  top: {light: '#a06a72', base: '#6c4050', dark: '#44263a', line: '#26121f'},
  side: {...basalt, base: '#7c3c3c', dark: '#4c2030', deep: '#38162a'},
  body(pen) {
    pen.stroke(cracks, '#b8242c', 7, {strokeOpacity: 0.8}).stroke(cracks, '#ffb23a', 2.8);
    const lava = 'M176 186C170 162 214 146 262 146C318 144 370 158 366 186C364 212 318 232 266 230C214 230 180 212 176 186Z';
    pen.markup(softly(lava, '#ff7a2a', 26, 0.5, pen.drawing, 7)).flat(lava, basalt.line, {stroke: basalt.line, strokeWidth: 12});
    pen.stroke(lava, '#a06a72', 5, {transform: 'translate(0 -2)'});
    pool(pen, lava, {
      colours: ['#ffe76a', '#ffc638', '#ff7a24', '#dd3420'],
      waves: 'M212 176q20 8 42 0M282 200q18 8 38 0M300 168q12 5 26 0',
    });
    pen.dot(236, 204, 8, 5, '#fffbd8', {fillOpacity: 0.7}).dot(334, 184, 6, 4, '#fffbd8', {fillOpacity: 0.6});
    pen.form(
      'M120 138C150 120 176 70 196 30C206 20 262 18 276 28C296 68 326 116 366 132C340 158 156 162 120 138Z',
      {...basalt, light: '#b0747a', base: '#74424f', dark: '#43233a'},
      {
        size: 130,
        inside:
          '<path d="M276 28C296 68 326 116 366 132L300 160C290 120 270 70 252 30Z" fill="#2f1530" fill-opacity=".42"/>' +
          '<path d="M170 92L156 128M186 66L180 86M318 96L336 126" stroke="#2f1530" stroke-opacity=".5" stroke-width="5" stroke-linecap="round"/>',
      },
    );
    pen
      .flat(
        'M208 32C206 56 224 64 220 92C216 118 236 128 238 152C250 158 268 156 276 150C276 126 258 118 262 94C264 72 270 52 264 30Z',
        pen.drawing.gradient('down', [0, '#fff29a'], [0.35, '#ffb52e'], [1, '#ff7a24']),
        {
          stroke: '#8c1f22',
          strokeWidth: 3,
        },
      )
      .stroke('M226 38C226 58 238 70 236 94C234 118 250 128 254 148', '#fffbd0', 6, {strokeOpacity: 0.8})
      .dot(236, 29, 40, 11, '#ff8a2a', {stroke: '#5c1420', strokeWidth: 3})
      .dot(236, 30, 31, 7, '#ffe76a');
    put(pen, 92, 150, rock(44, 46, basalt, {edged: true, cracks: '#ff9a2e'}));
    put(pen, 398, 150, rock(50, 58, basalt, {cracks: '#ff9a2e'}));
    put(pen, 430, 166, rock(34, 30, basalt, {edged: true}));
    put(pen, 132, 172, flame, 0.7);
    put(pen, 420, 184, flame, 0.6);
  },
  rim: [
    spike(36),
    spike(50, true),
    spike(36),
    spike(42, true),
    spike(40, true),
    spike(44, true),
    spike(36),
    spike(52, true),
    spike(34),
  ].map((thing, i) => pen => {
    thing(pen);
    if (i === 2 || i === 6) put(pen, i === 2 ? 26 : -26, 8, flame, 0.7);
  }),
};

const nature = {
  top: {light: '#a6e463', base: '#55b845', dark: '#26823f', line: leaf.line},
  side: soil,
  body(pen) {
    const clearing = diamondPath(256, 178, 214, 98, 0.42);
    pen.form(clearing, {light: '#fff4c8', base: '#f8e0a0', dark: '#d8b070', line: '#2f8a3e'}, {size: 60, line: 5});
    for (const [x, y, r] of [
      [206, 172, 7],
      [304, 206, 9],
      [326, 170, 6],
    ])
      pen.dot(x, y, r, r * 0.45, '#b9975a', {fillOpacity: 0.6});
    for (const [x, y] of [
      [120, 182],
      [392, 198],
      [232, 258],
      [308, 254],
    ])
      put(pen, x, y, tuft());
    put(pen, 196, 122, fern(1.05));
    put(pen, 322, 122, fern(1.05));
    pen.form('M236 118C244 96 242 70 232 50L282 50C272 72 272 96 284 118C288 126 268 130 258 130C246 130 232 126 236 118Z', trunk, {
      size: 50,
    });
    pen
      .stroke('M250 66C252 84 252 100 248 116M264 62C262 80 264 100 268 116', trunk.deep, 3, {strokeOpacity: 0.45})
      .dot(259, 92, 7, 10, trunk.line);
    put(pen, 258, 58, inner =>
      clump(
        inner,
        [
          [0, -28, 26],
          [-44, -14, 25],
          [46, -16, 26],
          [-74, 0, 18],
          [76, 0, 18],
          [-22, -8, 25],
          [24, -8, 25],
          [0, 0, 20],
        ],
        leaf,
      ),
    );
    for (const [x, y] of [
      [206, 34],
      [300, 30],
      [262, 20],
      [236, 66],
      [322, 62],
    ])
      pen.ball(x, y, 5.4, 5.4, materials.red).glint(x - 1.6, y - 1.8, 1.6, 1.2);
    put(pen, 124, 146, fern(0.8));
    put(pen, 398, 146, fern(0.8));
    put(pen, 124, 152, bush());
    put(pen, 396, 152, bush('#ff8fb8'), 1.05);
  },
  rim: [
    bush(),
    bush('#ffb04a'),
    pen => {
      put(pen, 12, 6, mushroom(), 0.9);
      put(pen, -8, 2, mushroom(), 0.6);
    },
    bush(),
    bush('#ff8fb8'),
    bush('#ffffff'),
    pen => {
      put(pen, -10, 6, flower('#ff8fb8'), 1.1);
      put(pen, 6, 0, flower('#ffffff'), 0.9);
      put(pen, 16, 8, tuft(), 1.2);
    },
    bush('#ff8fb8'),
    bush(),
  ],
};

const puff =
  (scale = 1) =>
  pen =>
    clump(
      pen,
      [
        [-20, -8, 12],
        [20, -8, 12],
        [-4, -17, 16],
        [12, -14, 13],
        [0, -6, 12],
      ].map(ball => ball.map(value => value * scale)),
      cloud,
    );
// A toy windmill on a stick.
const pinwheel =
  (colour, height = 34) =>
  pen => {
    pen.rod(`M0 0V${-height}`, trunk, 3.4);
    put(pen, 0, -height, wheel => {
      for (const turn of [0, 90, 180, 270])
        wheel.place(0, 0, 100, sail => sail.form('M0 0L-3 -17C4 -20 12 -16 14 -9Z', turn % 180 ? white : colour, {size: 10}), {turn});
      wheel.ball(0, 0, 3.4, 3.4, yellow);
    });
  };
const windmill = pen => {
  pen
    .form('M-30 0L-19 -74H19L30 0Q0 10 -30 0Z', white, {
      size: 56,
      inside: '<path d="M4 -74H19L30 4H10Z" fill="#7f9cc8" fill-opacity=".4"/>',
    })
    .form(
      'M-25 -70C-22 -96 22 -96 25 -70C10 -62 -10 -62 -25 -70Z',
      {...materials.blue, light: '#c4f0ff', base: '#6cb8f0', dark: '#3a7cc4'},
      {size: 26},
    )
    .form('M-9 4V-14C-9 -26 9 -26 9 -14V4Q0 7 -9 4Z', trunk, {size: 16})
    .dot(0, -46, 7, 7, '#7fb4e4', {stroke: white.line, strokeWidth: 2.4});
  put(pen, 0, -74, sails => {
    for (const turn of [20, 110, 200, 290])
      sails.place(
        0,
        0,
        100,
        sail =>
          sail
            .rod('M0 0V-50', trunk, 3.4)
            .form('M2 -12L17 -15L15 -50L2 -48Z', materials.paper, {size: 16})
            .stroke('M3 -24L15 -26M3 -36L15 -38M9 -14V-49', '#c99a5e', 1.8),
        {turn},
      );
    sails.ball(0, 0, 6, 6, yellow);
  });
};
const swirls =
  'M176 188C176 170 214 160 256 160C306 160 342 172 338 190C334 206 296 214 262 212C236 210 222 202 228 194C234 186 262 184 280 190M96 168q22 -12 42 0M372 208q20 -12 40 0M214 240q24 -10 46 2';
const air = {
  top: {light: '#6cc0fb', base: '#3c8ce8', dark: '#3560c0', line: cloud.line},
  side: {...cloud, base: '#b8dcf4', dark: '#8cbce2', deep: '#7aa8d8'},
  body(pen) {
    pen.stroke(swirls, '#d4f0ff', 5, {strokeOpacity: 0.7});
    put(pen, 178, 112, puff(1.5));
    put(pen, 346, 112, puff(1.55));
    put(pen, 258, 118, windmill, 0.84);
    put(pen, 210, 126, puff(1.2));
    put(pen, 308, 128, puff(1.25));
    put(pen, 112, 158, puff(1.1));
    put(pen, 402, 158, puff(1.1));
    put(pen, 140, 146, pinwheel(materials.pink, 40), 1.1);
    put(pen, 376, 146, pinwheel(materials.blue, 44), 1.1);
  },
  rim: [puff(1), pinwheel(materials.pink), puff(1.1), puff(1.25), puff(1.4), puff(1.2), puff(1.1), pinwheel(materials.blue), puff(1)],
};

const clay = {light: '#ecc48c', base: '#b9804c', dark: '#7c4d2c', deep: '#5c3620', line: '#3f2216'};
const pale = {light: '#f6dcb0', base: '#d0a06a', dark: '#96683e', deep: '#6e4628', line: '#3f2216'};
const earth = {
  top: {light: '#dcb074', base: '#b3804c', dark: '#80502c', line: clay.line},
  side: {...soil, base: '#8c5834'},
  body(pen) {
    const floor = diamondPath(256, 178, 214, 98, 0.42);
    pen
      .form(floor, {light: '#eef8a8', base: '#c8e070', dark: '#8cb448', line: '#5c7a2c'}, {size: 60, line: 4})
      .stroke('M180 176l20 6l10 -8M300 214l16 -8l18 6M316 172l14 4', '#8cb448', 3.4);
    put(pen, 160, 112, rock(88, 76, clay, {edged: true, moss: true}));
    put(pen, 352, 112, rock(92, 82, clay, {moss: true}));
    put(pen, 256, 124, rock(150, 118, pale, {edged: true, moss: true}));
    pen
      .flat(
        'M214 130C212 96 232 76 256 76C282 76 302 98 298 130C284 140 228 140 214 130Z',
        pen.drawing.radialAt(0.5, 0.9, 0.9, [0, '#8a5230'], [0.5, '#4c2a20'], [1, '#24121c']),
        {stroke: clay.line, strokeWidth: 4},
      )
      .stroke('M220 122C220 100 236 84 254 82', '#f6dcb0', 3.4, {strokeOpacity: 0.7});
    put(pen, 206, 138, rock(36, 26, clay));
    put(pen, 312, 138, rock(40, 28, pale, {edged: true}));
    put(pen, 106, 160, crystals([0, 18, 42, -8, amber], [14, 13, 28, 16, amber]));
    put(pen, 404, 160, bush(undefined, {...leaf, light: '#d8ec7a', base: '#a9cf52', dark: '#6a9434'}));
    put(pen, 148, 150, tuft(), 1.4);
    put(pen, 366, 222, tuft(), 1.2);
  },
  rim: [
    rock(44, 32, clay),
    rock(50, 40, pale, {edged: true, moss: true}),
    crystals([0, 17, 36, -6, amber], [13, 12, 24, 16, amber]),
    rock(46, 32, clay, {edged: true}),
    bush(undefined, {...leaf, light: '#d8ec7a', base: '#a9cf52', dark: '#6a9434'}),
    rock(48, 34, pale),
    crystals([-6, 13, 24, -14, amber], [6, 17, 38, 6, amber]),
    rock(52, 42, clay, {edged: true, moss: true}),
    rock(42, 30, pale),
  ],
};

const aquamarine = {light: '#ffffff', base: '#b8fcf0', dark: '#58c8d8', line: turquoise.line};
const starMoss = {light: '#e8c4ff', base: '#ab78ee', dark: '#6a3cb8', deep: '#4c2a92', line: '#331a64'};
export const sparkle = (pen, x, y, r, colour = '#fffbe0') => pen.flat(starPath(x, y, r, 4, 0.26), colour, {fillOpacity: 0.95});
const magic = {
  top: {light: '#fffdf0', base: '#fdf0cc', dark: '#e4c4a8', line: '#331a64'},
  side: {base: '#7a55b4', dark: '#4c2f86', deep: '#38206a', line: '#2c1458'},
  body(pen) {
    const {drawing} = pen;
    pen
      .dot(256, 188, 126, 62, drawing.radial([0, '#7df4f4', 0.6], [0.7, '#7df4f4', 0.4], [1, '#7df4f4', 0]))
      .dot(256, 188, 106, 52, yellow.base, {stroke: yellow.line, strokeWidth: 3})
      .dot(256, 188, 98, 46, drawing.radial([0, '#f0fffa'], [0.55, '#a0f4ec'], [1, '#48ccdc']), {stroke: yellow.dark, strokeWidth: 2})
      .dot(256, 188, 72, 34, 'none', {stroke: '#f2ffff', strokeWidth: 2.6, strokeOpacity: 0.85})
      .stroke(
        'M256 188C256 182 268 182 270 189C272 200 242 202 236 190C230 172 276 166 292 182M190 188h-10M332 188h-10M256 156v-5M256 225v-5M210 165l-6 -4M302 165l6 -4M210 211l-6 4M302 211l6 4',
        '#f2ffff',
        3,
        {strokeOpacity: 0.85},
      );
    onGroundAt(pen, 262, 112, 92, 20);
    put(
      pen,
      262,
      118,
      crystals(
        [-58, 34, 74, -20, quartz],
        [58, 36, 78, 18, quartz],
        [-30, 38, 98, -6, turquoise],
        [34, 38, 92, 8, turquoise],
        [2, 50, 112, 1, aquamarine],
        [-76, 24, 42, -28, amethyst],
        [78, 26, 46, 28, amethyst],
        [-22, 22, 36, -8, turquoise],
        [30, 24, 40, 10, aquamarine],
      ),
    );
    put(pen, 106, 160, crystals([0, 24, 56, -8, turquoise], [18, 18, 34, 14, aquamarine]));
    put(pen, 406, 160, crystals([0, 26, 60, 8, turquoise], [-20, 18, 36, -12, aquamarine]));
    for (const [x, y, r] of [
      [112, 190, 8],
      [150, 224, 7],
      [398, 206, 8],
      [360, 230, 6],
      [424, 178, 6],
      [170, 60, 9],
      [360, 54, 10],
      [80, 118, 7],
      [440, 112, 7],
    ])
      sparkle(pen, x, y, r);
  },
  rim: [
    bush(undefined, starMoss),
    crystals([0, 20, 44, -8, turquoise], [-14, 12, 24, -20, amethyst]),
    bush(undefined, starMoss),
    crystals([0, 16, 30, -8, quartz], [14, 14, 22, 12, amethyst]),
    bush('#ffd84a', starMoss),
    crystals([0, 18, 34, 8, turquoise], [-14, 12, 22, -12, quartz]),
    bush(undefined, starMoss),
    crystals([0, 20, 46, 8, amethyst], [14, 12, 26, 18, quartz]),
    bush(undefined, starMoss),
  ],
};
const onGroundAt = (pen, x, y, rx, ry) => put(pen, x, y, inner => onGround(inner, rx, ry));

const crater = (pen, x, y, r) =>
  pen
    .dot(x, y + r * 0.05, r, r * 0.46, '#9ca4e8', {fillOpacity: 0.9})
    .dot(x, y, r * 0.92, r * 0.4, pen.drawing.gradient('down', [0, '#20205c'], [0.5, '#343884'], [1, '#484ca4']));
// A golden crescent on a stone foot, with stars on threads.
const crescent = pen => {
  pen.glow(78, '#ffe98c', 0.75, 4, -66).form('M-26 0L-18 -16H20L30 0Q2 8 -26 0Z', moonstone, {size: 20});
  pen.form('M26 -120A54 54 0 1 0 56 -38A44 44 0 0 1 26 -120Z', {...yellow, light: '#fffbd0', base: '#ffe06a', dark: '#f0a42e'}, {size: 46});
  pen.stroke('M-14 -92A44 44 0 0 0 -16 -46', '#ffffff', 5, {strokeOpacity: 0.8}).stroke('M26 -118V-88M42 -92V-72', silver.line, 2);
  pen.form(starPath(26, -80, 11), white, {size: 12}).form(starPath(42, -66, 8), white, {size: 8});
};
const starLamp = pen => {
  pen
    .rod('M0 0V-26', silver, 3.6)
    .glow(18, '#fff2a8', 0.8, 0, -32)
    .form(starPath(0, -32, 12), yellow, {size: 12});
};
const moon = {
  top: {light: '#6468c0', base: '#40449c', dark: '#2a2a6c', line: moonstone.line},
  side: {...moonstone, base: '#8a92c4', dark: '#5c649c', deep: '#4a5088'},
  body(pen) {
    for (const [x, y, r] of [
      [256, 190, 100],
      [104, 188, 22],
      [408, 198, 24],
      [180, 242, 16],
      [336, 244, 20],
    ])
      crater(pen, x, y, r);
    put(pen, 176, 120, rock(78, 66, moonstone));
    put(pen, 348, 122, rock(84, 74, moonstone, {edged: true}));
    for (const [x, y, r] of [
      [166, 84, 8],
      [190, 98, 5],
      [338, 82, 8],
    ])
      pen.dot(x, y, r, r * 0.8, '#7c84bc', {stroke: '#ffffff', strokeWidth: 2});
    put(pen, 250, 126, crescent, 0.92);
    put(pen, 216, 134, rock(36, 24, moonstone));
    put(pen, 398, 150, rock(42, 32, moonstone));
    put(pen, 118, 158, starLamp, 1.3);
    put(pen, 420, 170, starLamp, 1.1);
    for (const [x, y, r] of [
      [150, 40, 8],
      [390, 50, 9],
      [90, 104, 7],
      [440, 120, 7],
    ])
      sparkle(pen, x, y, r);
  },
  rim: [
    rock(44, 30, moonstone),
    starLamp,
    rock(46, 32, moonstone, {edged: true}),
    rock(42, 28, moonstone),
    crystals([-8, 15, 28, -12, moonstone], [6, 18, 38, 6, moonstone]),
    rock(46, 30, moonstone, {edged: true}),
    rock(42, 28, moonstone),
    starLamp,
    rock(44, 32, moonstone, {edged: true}),
  ],
};

export const wildHabitats = {1: water, 2: fire, 3: nature, 4: air, 5: earth, 7: magic, 8: moon};
