// Large pictures that are used only once: the loading screen, the book's pages, the wide park of the
// evolution game.
import {Pen} from '../kit/form.js';
import {materials, mix} from '../kit/materials.js';
import {ellipse, group, path, rect} from '../kit/svg.js';
import {draw} from '../motifs/motif.js';
import {buildings} from '../world/buildings.js';
import {banner, brazier, palisade, pillar} from '../world/built-things.js';
import {habitatBody, habitatRim} from '../world/habitats.js';
import {landscape, walls} from '../world/landscape.js';
import {places} from '../world/places.js';
import {bush, flower, palm, pine, tree, tuft} from '../world/plants.js';
import {scatter} from '../world/scatter.js';
import {cloud} from '../world/sky.js';
import {rock} from '../world/stones.js';
import {onGround, put} from '../world/thing.js';
import {part} from './part.js';

const {blossom, red, wood, sand, gold, leaf, blue} = materials;
const standing = (drawing, x, y, scale, thing, options) =>
  Pen.motif(drawing, x, y, 100 * scale, thing, {shadow: false, outline: 2.4, ...options});

// ---- the loading screen: sunrise over the island
const sunrise = {
  sky: [
    [0, '#3c5cb4'],
    [0.34, '#8c84cc'],
    [0.62, '#f8a4a0'],
    [0.84, '#ffd08c'],
    [1, '#fff0b4'],
  ],
  sea: [
    [0, '#ffe0a0'],
    [0.12, '#c4d0b8'],
    [0.4, '#4cb4d0'],
    [1, '#2c84c4'],
  ],
  clouds: ['#fffbe8', '#ffd8c4', '#c49cd4'],
};
const habitat = kind => pen =>
  pen.place(-256, -290, 100, inner => {
    habitatBody(inner, kind);
    habitatRim(inner, kind);
  });
const building = name => pen => pen.place(-buildings[name].width / 2, -buildings[name].height, 100, buildings[name].draw);
const dragon = (motif, kind, size) => pen => {
  onGround(pen, size * 0.36, size * 0.08);
  pen.place(0, -size * 0.49, size, draw(motif, kind));
};

part('title-view', {}, (drawing, box) => {
  const random = scatter(90),
    horizon = 400,
    [sunX, sunY] = [360, 372];
  let out =
    rect(0, 0, 720, horizon + 2, 0, {fill: drawing.gradient('down', ...sunrise.sky)}) +
    ellipse(sunX, sunY, 460, 330, {fill: drawing.radial([0, '#fff6c0', 0.95], [0.3, '#ffe09a', 0.55], [1, '#ffb88a', 0])});
  for (let i = -6; i <= 6; i++) {
    const a = (i * Math.PI) / 13,
      at = (angle, r) => `${sunX + r * Math.sin(angle)} ${sunY - r * Math.cos(angle)}`;
    out += path(`M${at(a, 80)}L${at(a - 0.05, 620)}L${at(a + 0.05, 620)}Z`, {
      fill: drawing.gradient([0, 1, 0, 0], [0, '#fffbe0', 0.5], [1, '#fffbe0', 0]),
    });
  }
  out += ellipse(sunX, sunY, 74, 74, {fill: drawing.gradient('down', [0, '#ffffff'], [1, '#fff0a0'])});
  for (const [x, y, scale, shape] of [
    [110, 150, 1, 0],
    [610, 190, 1.1, 3],
    [250, 70, 0.6, 1],
    [500, 84, 0.7, 2],
    [30, 290, 0.7, 4],
    [690, 320, 0.6, 1],
  ])
    out += cloud(drawing, x, y, scale, sunrise.clouds, {shape});
  out += rect(0, horizon, 720, 300, 0, {fill: drawing.gradient('down', ...sunrise.sea)});
  out += path('M-10 402L40 376Q90 352 140 378L190 402ZM540 402L590 380Q650 350 700 376L740 402Z', {fill: '#c08cb0'});
  for (let i = 0; i < 7; i++)
    out += ellipse(sunX + Math.sin(i * 2.1) * 14, horizon + 8 + i * 12, 120 - i * 9, 2 + i * 0.5, {
      fill: '#fffbe0',
      fillOpacity: 0.8 - i * 0.07,
    });

  // The island: beach, a wooded rise behind, the meadow in front.
  const back = 'M-20 560C60 500 160 486 250 470C330 456 420 452 500 474C590 492 660 500 740 548V760H-20Z',
    front = 'M-20 700C120 640 250 668 360 660C480 652 610 640 740 704V1300H-20Z';
  const land = (d, tones, edge) =>
    path(d, {fill: '#fff4d0', stroke: '#ffffff', strokeWidth: 12, strokeOpacity: 0.8, transform: 'translate(0 -16)'}) +
    path(d, {fill: edge, transform: 'translate(0 -5)'}) +
    path(d, {fill: drawing.gradient('down', ...tones.map((tone, i) => [i / (tones.length - 1), tone]))});
  out += land(back, ['#d8f078', '#94cc4c', '#74b444'], '#2f7a3c');
  const behind = [
    [70, 556, 0.7, pine],
    [110, 546, 0.76, tree()],
    [640, 540, 0.74, pine],
    [604, 534, 0.7, tree(blossom)],
    [676, 556, 0.8, tree()],
    [300, 508, 0.6, tree()],
    [452, 510, 0.6, pine],
    [334, 516, 0.56, tree(blossom)],
    [190, 598, 0.42, habitat(2)],
    [540, 596, 0.42, habitat(7)],
    [366, 610, 0.4, building('breed-lab')],
    [20, 640, 0.9, palm],
    [704, 640, 0.9, palm],
    [76, 664, 0.36, habitat(1)],
    [650, 664, 0.36, habitat(12)],
    [258, 640, 0.5, bush('#ff8fb8')],
    [470, 640, 0.5, bush('#ffffff')],
  ];
  for (const [x, y, scale, thing] of behind) out += standing(drawing, x, y, scale, thing);
  out +=
    path(front, {fill: '#1f5230', transform: 'translate(0 -4)'}) +
    path(front, {fill: drawing.gradient('down', [0, '#ccec6c'], [0.3, '#98d04c'], [1, '#4f9c44'])});
  for (let i = 0; i < 20; i++)
    out += ellipse(random() * 720, 730 + random() * 520, 90 + random() * 60, 18 + random() * 14, {
      fill: drawing.radial([0, i % 2 ? '#f0ff9c' : '#3c8c48', 0.4], [1, i % 2 ? '#f0ff9c' : '#3c8c48', 0]),
    });
  // On tall phones only x 65 to 655 is visible.
  const near = [
    [66, 790, 1.7, tree()],
    [664, 786, 1.7, tree(blossom)],
    [24, 880, 1.6, bush('#ff8fb8')],
    [700, 884, 1.6, bush('#ffb04a')],
    [366, 1010, 1, dragon('grown-dragon', 'Ember', 420)],
    [182, 1112, 1, dragon('dragon', 'Ripple', 196)],
    [540, 1114, 1, dragon('dragon', 'Sprout', 196)],
    [56, 1240, 2.1, bush('#ffffff')],
    [668, 1244, 2.1, bush('#ff8fb8')],
    [30, 1120, 1.5, flower('#ffd84a')],
    [694, 1130, 1.5, flower('#ffffff')],
    [150, 1214, 1.8, tuft()],
    [570, 1216, 1.8, tuft()],
  ];
  for (const [x, y, scale, thing] of near) out += standing(drawing, x, y, scale, thing);
  drawing.add(group(out, {x: box.x, y: box.y, scale: box.w / 720}));
});

// ---- an old book, open on a desk
part('open-book', {}, (drawing, {x, y, w, h}) => {
  const leather = {base: '#9c4a34', dark: '#6c2c24', line: '#3c1618'};
  const page = (left, right) =>
    rect(left, y + 44, right - left, h - 88, 10, {
      fill: drawing.gradient(
        'right',
        ...(left < x + w / 2 - 1
          ? [
              [0, '#fbeecb'],
              [0.8, '#fff8e4'],
              [1, '#d8bc8c'],
            ]
          : [
              [0, '#d8bc8c'],
              [0.2, '#fff8e4'],
              [1, '#f8e8c0'],
            ]),
      ),
    });
  drawing.add(
    rect(x, y, w, h, 0, {fill: drawing.gradient('down', [0, '#8c5834'], [1, '#5c3424'])}),
    group(walls.planks(w, h, '#3c2016'), {x, y}),
    rect(x + 10, y + 18, w - 20, h - 28, 26, {fill: '#1c0e14', fillOpacity: 0.4}),
    rect(x + 8, y + 10, w - 16, h - 24, 24, {fill: leather.line}),
    rect(x + 12, y + 14, w - 24, h - 32, 21, {fill: drawing.gradient('down', [0, leather.base], [1, leather.dark])}),
    ...[0, 5, 10].map(i =>
      rect(x + 22 + i, y + 34 + i * 0.7, w - 44 - 2 * i, h - 68 - i * 1.4, 10, {
        fill: mix('#c89c64', '#f4e0b0', i / 10),
        stroke: '#8c6234',
        strokeWidth: 1.4,
      }),
    ),
    page(x + 36, x + w / 2),
    page(x + w / 2, x + w - 36),
    path(`M${x + w / 2} ${y + 40}V${y + h - 40}`, {stroke: '#8c6234', strokeWidth: 3, strokeOpacity: 0.6}),
    ...[
      [x + 22, y + 22],
      [x + w - 22, y + 22],
      [x + 22, y + h - 28],
      [x + w - 22, y + h - 28],
    ].map(([a, b]) => ellipse(a, b, 10, 10, {fill: gold.base, stroke: gold.line, strokeWidth: 3})),
  );
});

// ---- an orchard, a gate at x 1050, an arena; drawn at 3100 x 1730 and scaled to the picture
part('evolution-park', {}, (drawing, box) => {
  // Fence, gate and corridor must be where ArenaRules.cpp stops the dragon.
  const [w, h] = [3100, 1730],
    horizon = 190,
    fence = 1050,
    [north, south] = [1036, 1490];
  let out = landscape(drawing, {...places.valley, rowCount: 22}, {width: w, height: h, horizon, framed: false});
  const middle = (north + south) / 2;
  out += path(`M${w + 20} ${north}H${fence}C${fence - 150} ${north + 40} ${fence - 190} ${middle - 110} ${fence - 190} ${middle}S${fence - 150} ${south - 40} ${fence} ${south}H${w + 20}Z`, {
    fill: drawing.gradient('right', [0, '#f4dca0', 0], [0.07, '#f4dca0'], [1, '#ecc88c']),
  });
  const things = [];
  for (let i = 0; i < 70; i++)
    out += ellipse(fence + ((i * 397) % (w - fence)), north + 30 + ((i * 151) % (south - north - 60)), 9 + (i % 4) * 5, 4 + (i % 3) * 2, {
      fill: '#c8985c',
      opacity: 0.35,
    });
  for (let y = horizon + 30; y < h + 70; y += 34)
    if (y < north - 20 || y > south + 190) things.push([fence, y, 2.2, palisade(2, 34)]);
  things.push([fence, north + 1, 2, gatePost], [fence, south + 170, 2, gatePost]);
  for (const y of [north, south + 20]) for (let x = fence + 130; x < w + 100; x += 208) things.push([x, y, 2, palisade(8, 24, sand)]);
  for (let x = fence + 420; x < w; x += 470) things.push([x + 215, north - 8, 2.2, banner(gold, {height: 84})]);
  for (let i = 0; i < 16; i++) {
    const x = fence + 150 + (i % 8) * 260 + (i > 7 ? 110 : 0);
    if (i < 8 || Math.abs(x - 2250) > 380)
      things.push([x, i > 7 ? 680 + (i % 2) * 60 : 380 + (i % 2) * 50, 2.4, tree(leaf, [red, materials.orange, materials.yellow][i % 3])]);
  }
  things.push(
    [2250, 860, 1.4, building('colosseum')],
    [1400, h - 50, 2.4, bush(blossom.base)],
    [2900, h - 60, 2.4, bush(blossom.base)],
    [2400, h - 50, 2, rock(60, 40)],
    [1850, h - 70, 2.4, bush('#ffb04a')],
  );
  out += things
    .sort((a, b) => a[1] - b[1])
    .map(([x, y, scale, thing]) => standing(drawing, x, y, scale, thing))
    .join('');
  drawing.add(group(out, {x: box.x, y: box.y, scale: box.h / h}));
});
function gatePost(pen) {
  put(pen, 0, 0, pillar(70, sand, {width: 30}));
  put(pen, 0, -68, brazier);
}
