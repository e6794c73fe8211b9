// The ground of the park: islands below the free cells, with beaches and shallow water, in eight adjoining
// pictures. Away from the islands the water fades to transparent, so that the open sea behind is visible.
import {materials, mix} from '../kit/materials.js';
import {Pen} from '../kit/form.js';
import {Drawing, ellipse, group, path, rect} from '../kit/svg.js';
import {DistanceField, outlinePath} from './distance-field.js';
import {freeCells, gridSize, pointOf} from './free-cells.js';
import {bush, flower, mushroom, tuft} from './plants.js';
import {scatter} from './scatter.js';
import {openSea} from './sky.js';
import {rock} from './stones.js';
import {jetty, shell, starfish} from './shore-things.js';

// How the island scene places the pictures: their scale, and the points of their middles.
const enlarged = 2.2,
  side = 1024;
const reach = (side * enlarged) / 2,
  strip = 2248.4,
  first = {x: 140, y: 2960};
export const pictures = {
  ...Object.fromEntries([1, 2, 3, 4].map(n => [`newisland${n}`, {x: first.x + Math.floor(strip * n), y: first.y}])),
  newislandtop: {x: first.x + Math.floor(strip * 2), y: first.y + strip},
  newislandtop2: {x: first.x + Math.floor(strip * 3), y: first.y + strip},
  newislandbottom: {x: first.x + Math.floor(strip * 2), y: first.y - strip},
  newislandbottom2: {x: first.x + Math.floor(strip * 3), y: first.y - strip},
};

// sun, dusk: colour and opacity of the light on the lawns from the upper left and of the shade at the lower right.
export const lights = {
  evening: {
    lawn: ['#e0ee74', '#b0da50', '#7cc248', '#459a46'],
    sun: ['#ffdc7c', 0.5],
    dusk: ['#1f3a86', 0.34],
    square: '#fff8a4',
    lip: ['#5cac40', '#2b7440'],
    earth: ['#c98a50', '#74432f'],
    sand: ['#fff0c4', '#f8d494', '#dca468'],
    water: ['#a8f0dc', '#5cd0d4', '#3caed4', openSea.evening],
  },
  midday: {
    lawn: ['#dcf680', '#b0e65c', '#86d64e', '#58b64a'],
    sun: ['#ffffc8', 0.3],
    dusk: ['#1c6c70', 0.14],
    square: '#fcffb8',
    lip: ['#64bc44', '#338440'],
    earth: ['#d4965c', '#7c4a34'],
    sand: ['#fff6d4', '#fbe0a4', '#ecc07c'],
    water: ['#b4fcf0', '#74ecec', '#46cce8', openSea.midday],
  },
};

// Distances in points from the free cells.
const shore = {lawn: 44, beach: 122, foam: 136, wet: 115, open: 560},
  cliff = 44,
  lipHeight = 17;
const world = {x: 0, y: -800, width: 11520, height: 7400};

// How far a point lies inside the area that the pictures cover.
const covered = (x, y) => {
  const inside = (left, right, low, high) => Math.min(x - left, right - x, y - low, high - y),
    {newisland1, newisland4, newislandtop, newislandtop2, newislandbottom} = pictures;
  return Math.max(
    inside(newisland1.x - reach, newisland4.x + reach, first.y - reach, first.y + reach),
    inside(newislandtop.x - reach, newislandtop2.x + reach, newislandbottom.y - reach, newislandtop.y + reach),
  );
};
const narrowest = 92; // free cells nearer to the edge of the pictures get no land
const waves = (x, y) => 9 * Math.sin(x / 83 + y / 210) + 8 * Math.sin(y / 71 - x / 190 + 2) + 4 * Math.sin(x / 37 + y / 29);

const fields = (() => {
  let made;
  return () => {
    if (made) return made;
    const cells = new Set(freeCells().map(([x, y]) => x * gridSize + y)),
      isFree = (x, y) => {
        const across = x / 64 - gridSize / 2,
          up = (y + 32) / 32;
        return (
          cells.has(Math.floor(gridSize + across - up + 1) * gridSize + Math.floor(gridSize - across - up + 1)) && covered(x, y) > narrowest
        );
      };
    const free = new DistanceField(world, 20, isFree).smooth(40);
    const land = free.map((x, y, distance) => distance + waves(x, y) * Math.min(1, Math.max(0, covered(x, y) - narrowest) / 200));
    // The beach is narrower where the pictures end.
    const coast = land.map((x, y, distance) => Math.max(distance, shore.beach + 26 - covered(x, y)));
    // 0 at the beach, 1 where the water is fully transparent: far out, or just inside the pictures' outer edge.
    const fade = coast.map((x, y, distance) => {
      const out = distance - shore.foam,
        left = Math.max(0, covered(x, y) - 4);
      return out <= 0 ? out / 100 : Math.max(out / (shore.open - shore.foam), out / (out + left));
    });
    return (made = {land, coast, fade});
  };
})();

export const isLawn = (x, y) => fields().land.at(x, y) < shore.lawn;

const flipped = points => points.map(([x, y]) => [x, -y]);
const area = points =>
  points.reduce((sum, [x, y], i) => sum + x * points[(i + 1) % points.length][1] - points[(i + 1) % points.length][0] * y, 0);

// One path for each island with its lagoons, so that each island has its own gradients.
function islands(distance) {
  const outlines = fields().land.outlines(distance).map(flipped),
    outer = outlines.filter(points => area(points) * area(outlines[0]) > 0 === true),
    inner = outlines.filter(points => !outer.includes(points));
  const contains = (points, [x, y]) =>
    points.reduce((inside, [ax, ay], i) => {
      const [bx, by] = points[(i + 1) % points.length];
      return ay > y !== by > y && x < ((bx - ax) * (y - ay)) / (by - ay) + ax ? !inside : inside;
    }, false);
  return outer.map(points => outlinePath([points, ...inner.filter(hole => contains(points, hole[0]))]));
}

const bands = 40,
  solid = 0.36; // up to here the water is opaque
// The pictures overlap by a few points. To avoid drawing half-transparent water twice there, each picture
// clips it to its own cell with this clip path.
const cellClip = 'own-cell';
function water(drawing, colours) {
  const stops = colours.water,
    around = t => outlinePath(fields().fade.outlines(t).map(flipped)),
    tone = t => {
      const k = Math.min(stops.length - 1.001, t ** 0.6 * (stops.length - 1));
      return mix(stops[Math.floor(k)], stops[Math.floor(k) + 1], k % 1);
    };
  let sea = '',
    mask = '';
  for (let i = bands; i >= 0; i--) {
    const t = Math.max(0.001, i / bands),
      d = around(t),
      level = Math.round(255 * Math.min(1, (1 - t) / (1 - solid)) ** 1.4);
    sea += path(d, {fill: tone(t)});
    if (level < 255) mask += path(d, {fill: `rgb(${level},${level},${level})`});
  }
  return group(sea, {mask: drawing.mask(group(mask, {clipPath: `url(#${cellClip})`}) + path(around(solid), {fill: '#ffffff'}))});
}

const squares = (() => {
  let d = '';
  for (let column = 0; column < gridSize; column += 4)
    for (let row = 0; row < gridSize; row += 4) {
      if ((column + row) % 8) continue;
      const corners = [
        [column, row],
        [column + 4, row],
        [column + 4, row + 4],
        [column, row + 4],
      ].map(([x, y]) => pointOf(x, y));
      d += outlinePath([flipped(corners)]);
    }
  return d;
})();

// Small things at points whose distance from the free cells lies between two values.
function strewn(seed, count, from, to, draw) {
  const random = scatter(seed),
    found = [];
  for (let i = 0; i < count; i++) {
    const x = 1300 + random() * 8950,
      y = -300 + random() * 6500,
      distance = fields().land.at(x, y);
    if (distance > from && distance < to && covered(x, y) > 120) found.push([x, -y, random()]);
  }
  return found.sort((a, b) => a[1] - b[1]).map(([x, y, chance]) => draw(x, y, chance));
}

// Small things on the line at a distance from the free cells, between one and three gaps apart.
function alongShore(seed, distance, gap, draw) {
  const random = scatter(seed),
    found = [];
  for (const points of fields().land.outlines(distance)) {
    let [last, way] = [points[0], gap];
    for (const [x, y] of points) {
      if (Math.hypot(x - last[0], y - last[1]) < way || covered(x, y) < 120) continue;
      [last, way] = [[x, y], gap * (1 + 2 * random())];
      found.push([x, -y, random()]);
    }
  }
  return found.sort((a, b) => a[1] - b[1]).map(([x, y, chance]) => draw(x, y, chance));
}

const patches = drawing =>
  strewn(21, 500, -2000, shore.lawn, (x, y, chance) => {
    const tone = chance < 0.6 ? '#f0ff96' : '#2f8f48',
      size = 150 + 190 * ((chance * 7) % 1);
    return ellipse(x, y, size, size * 0.4, {fill: drawing.radial([0, tone, chance < 0.6 ? 0.42 : 0.26], [1, tone, 0])});
  }).join('');

function lawn(drawing, colours, d) {
  const light = drawing.gradient([0.1, 0, 0.75, 1], ...colours.lawn.map((colour, i) => [[0, 0.3, 0.62, 1][i], colour])),
    clip = drawing.clip(path(d));
  const edge = (stroke, strokeWidth, strokeOpacity, x, y) =>
    path(d, {fill: 'none', stroke, strokeWidth, strokeOpacity, transform: `translate(${x} ${y})`});
  const cover = (direction, [colour, opacity]) => path(d, {fill: drawing.gradient(direction, [0, colour, opacity], [0.55, colour, 0])});
  return (
    path(d, {fill: light}) +
    group(
      patches(drawing) +
        path(squares, {fill: colours.square, fillOpacity: 0.13}) +
        edge('#2f7a3c', 26, 0.16, -8, -10) +
        edge('#f4ffb0', 9, 0.7, 3, 4),
      {clipPath: clip},
    ) +
    cover([0, 0, 1, 1], colours.sun) +
    cover([1, 1, 0, 0], colours.dusk)
  );
}

// All islands, in points, y downwards.
function land(drawing, colours) {
  const around = distance => outlinePath(fields().coast.outlines(distance).map(flipped));
  const beach = around(shore.beach),
    lawns = islands(shore.lawn),
    edge = lawns.join('');
  const layers = (from, to, fill) => {
    let out = '';
    for (let y = from; y > to; y -= 6) out += path(edge, {fill, transform: `translate(0 ${y})`});
    return out;
  };
  const stones = strewn(5, 2600, shore.lawn + 46, shore.beach - 12, (x, y, chance) =>
    ellipse(x, y, 5 + chance * 9, 3 + chance * 5, {fill: mix('#fff6da', '#c08a5c', chance), fillOpacity: 0.75}),
  );
  const light = drawing.gradient([0.1, 0, 0.6, 1], [0, colours.sand[0]], [0.5, colours.sand[1]], [1, colours.sand[2]]);
  return (
    path(around(shore.foam + 34), {
      fill: 'none',
      stroke: '#ffffff',
      strokeWidth: 6,
      strokeOpacity: 0.5,
      strokeDasharray: '120 60 210 90',
      strokeLinecap: 'round',
    }) +
    path(around(shore.foam), {fill: '#ffffff', fillOpacity: 0.9}) +
    path(beach, {fill: mix(colours.sand[2], '#b07a50', 0.3)}) +
    path(around(shore.wet), {fill: light}) +
    stones.join('') +
    // The lawn stands on a low cliff and throws its shadow on the sand.
    path(edge, {fill: '#6a3f2c', fillOpacity: 0.16, transform: `translate(16 ${cliff + 22})`}) +
    path(edge, {fill: '#6a3f2c', fillOpacity: 0.24, transform: `translate(9 ${cliff + 12})`}) +
    path(edge, {fill: colours.earth[1], stroke: '#4c2a20', strokeWidth: 7, transform: `translate(0 ${cliff})`}) +
    layers(cliff - 2, cliff * 0.6, colours.earth[1]) +
    layers(cliff * 0.6, lipHeight, mix(...colours.earth, 0.4)) +
    path(edge, {fill: colours.lip[1], stroke: '#1f5230', strokeWidth: 6, transform: `translate(0 ${lipHeight})`}) +
    layers(lipHeight - 2, 0, mix(...colours.lip, 0.5)) +
    path(edge, {fill: 'none', stroke: colours.lip[1], strokeWidth: 8}) +
    lawns.map(d => lawn(drawing, colours, d)).join('')
  );
}

// From a place on the lawn to the lower left, as far as the water's edge.
const jetties = [
  [5790, 2250],
  [2500, 2500],
  [8700, 2500],
].map(([x, y]) => {
  while (fields().land.at(x, y) < shore.beach - 24) [x, y] = [x - 2, y - 4];
  return [x, y];
});
const ripple = 'q10 -7 20 0q10 7 20 0';
function details(drawing) {
  const thing = (x, y, draw, scale, outline = 3.4) => Pen.motif(drawing, x, y, 100 * scale, draw, {shadow: false, outline});
  const blossoms = ['#ff8fb8', '#ffffff', '#ffd84a', '#ffb04a'];
  return [
    ...strewn(3, 900, shore.foam + 60, 380, (x, y, chance) =>
      path(`M${x} ${y}${ripple}`, {
        fill: 'none',
        stroke: '#ffffff',
        strokeWidth: 5,
        strokeLinecap: 'round',
        strokeOpacity: 0.2 + chance * 0.35,
      }),
    ),
    ...strewn(8, 420, shore.foam + 14, shore.foam + 120, (x, y, chance) => {
      const size = 30 + chance * 40;
      return (
        ellipse(x, y, size * 0.8, size * 0.28, {fill: '#ffffff', fillOpacity: 0.6}) +
        thing(x, y, rock(size, size * 0.8, materials.rock, {edged: chance > 0.5, moss: chance > 0.7, shadow: false}), 1)
      );
    }),
    ...strewn(11, 1700, -2000, shore.lawn - 30, (x, y, chance) =>
      chance < 0.7 ? thing(x, y, tuft(), 1.6 + chance) : thing(x, y, flower(blossoms[Math.floor(chance * 40) % 4]), 1.1 + chance * 0.4),
    ),
    // Along the lawn's edge nothing can be built, so that is where bushes grow.
    ...alongShore(14, shore.lawn - 18, 150, (x, y, chance) =>
      chance < 0.85 ? thing(x, y, bush(blossoms[Math.floor(chance * 60) % 6]), 1.1 + chance * 0.8) : thing(x, y, mushroom(), 1.1),
    ),
    ...alongShore(17, shore.wet - 10, 420, (x, y, chance) => thing(x, y, chance < 0.5 ? shell : starfish, 1.2, 1.8)),
    ...jetties.map(([x, y]) => thing(x, -y, jetty, 2)),
  ].join('');
}

const drawn = {};
// The whole sea, drawn once for each light; a picture shows its part.
function sea(light) {
  if (!drawn[light]) {
    const drawing = new Drawing(1, 1),
      colours = lights[light];
    drawing.add(water(drawing, colours) + land(drawing, colours) + details(drawing));
    drawn[light] = drawing.inner('ground');
  }
  return drawn[light];
}
export function drawGround(drawing, box, name, light) {
  const {x, y} = pictures[name],
    scale = box.w / (2 * reach),
    cell = rect(x - strip / 2, -y - strip / 2, strip, strip, 0);
  drawing.add(
    `<clipPath id="ground-${cellClip}">${cell}</clipPath>`,
    group(sea(light), {x: box.x + box.w / 2 - x * scale, y: box.y + box.h / 2 + y * scale, scale}),
  );
}
