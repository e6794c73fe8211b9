// Views of places, as backgrounds.
import {Pen} from '../kit/form.js';
import {materials, mix} from '../kit/materials.js';
import {around, ellipse, group, path, polygonPath, rect, round} from '../kit/svg.js';
import {motifs} from '../motifs/motif.js';
import {buildings} from '../world/buildings.js';
import {landscape, walls} from '../world/landscape.js';
import {drawMap} from '../world/maps.js';
import {places} from '../world/places.js';
import {bush, flower, tuft} from '../world/plants.js';
import {podium} from '../world/round-things.js';
import {scatter} from '../world/scatter.js';
import {put} from '../world/thing.js';
import {colourOf, part} from './part.js';

const {wood, gold} = materials;

// horizon: where the ground begins, in pixels from the top of a picture 720 wide. framed: with large things
// at both sides.
part('view', {place: 'meadow', horizon: 560, framed: 'yes', clipped: 'no'}, (drawing, box, {place, horizon, framed, clipped}) => {
  if (!places[place]) throw new Error(`no place ${place}`);
  const scale = Math.min(1, box.w / 720),
    size = {width: box.w / scale, height: box.h / scale};
  const view = group(landscape(drawing, places[place], {...size, horizon, framed: framed === 'yes'}), {x: box.x, y: box.y, scale});
  // Inside a window, nothing may stand on the rim.
  drawing.add(clipped === 'yes' ? `<g clip-path="${drawing.clip(rect(box.x, box.y, box.w, box.h, 10))}">${view}</g>` : view);
});

// A battlefield, 720 wide. floor, kerb: their materials. kind: 'ring', or 'road' for a road whose left and right ends join.
part('battlefield', {place: 'meadow', floor: 'sand', kerb: 'stone', kind: 'ring'}, (drawing, box, {place, floor, kerb, kind}) => {
  if (!places[place]) throw new Error(`no place ${place}`);
  // The floor takes on the light of its place.
  const light = places[place].ground.tones[1],
    lit = Object.fromEntries(Object.entries(colourOf(floor)).map(([shade, tone]) => [shade, mix(tone, light, 0.14)])),
    field = {kind, floor: lit, kerb: colourOf(kerb)},
    scale = box.w / 720,
    view = {width: 720, height: box.h / scale, horizon: 280, framed: false, field};
  drawing.add(group(landscape(drawing, places[place], view), {x: box.x, y: box.y, scale}));
});

part('map', {name: 'shore', half: 1}, (drawing, box, {name, half}) => drawMap(drawing, box, name, half));

// ---- layers and objects drawn over a view. Positions are shares of the picture.
part('dim', {opacity: 0.3, colour: 'night'}, (drawing, {x, y, w, h}, {opacity, colour}) => {
  drawing.add(rect(x, y, w, h, 0, {fill: colourOf(colour).line, fillOpacity: opacity}));
});

// Broad rays of light around a bright middle.
part('beams', {colour: 'gold', count: 16}, (drawing, {x, y, w, h}, {colour, count}) => {
  const c = colourOf(colour),
    [cx, cy] = [x + w / 2, y + h * 0.42],
    far = Math.hypot(w, h);
  const tips = around(cx, cy, far, count * 2),
    rays = Array.from({length: count}, (_, i) => polygonPath([[cx, cy], tips[2 * i], tips[2 * i + 1]])).join('');
  drawing.add(
    rect(x, y, w, h, 0, {
      fill: drawing.radialAt(0.5, 0.42, 0.75, [0, c.light], [0.4, c.base], [1, c.deep]),
      fillOpacity: colour === 'gold' ? 0.72 : 1,
    }),
    path(rays, {fill: mix(c.light, '#ffffff', 0.5), fillOpacity: 0.22}),
    ellipse(cx, cy, w * 0.75, w * 0.75, {fill: drawing.radial([0, '#ffffff', 0.75], [0.5, c.light, 0.5], [1, c.light, 0])}),
  );
});
part('confetti', {count: 70}, (drawing, {x, y, w, h}, {count}) => {
  const random = scatter(61),
    colours = ['#ff6a5c', '#ffd23e', '#6fd45a', '#5cb4f8', '#ffffff', '#ff9cc0'];
  for (let i = 0; i < count; i++) {
    const side = random() < 0.5 ? random() * 0.28 : 1 - random() * 0.28,
      [cx, cy] = [x + w * side, y + h * random()],
      size = 7 + random() * 9;
    drawing.add(
      group(rect(-size, -size / 3, 2 * size, (2 * size) / 3, 2, {fill: colours[Math.floor(random() * colours.length)]}), {
        x: cx,
        y: cy,
        turn: random() * 180,
      }),
    );
  }
});
part('rain', {count: 110}, (drawing, {x, y, w, h}, {count}) => {
  const random = scatter(67);
  let d = '';
  for (let i = 0; i < count; i++) d += `M${round(x + random() * w)} ${round(y + random() * h)}l-9 34`;
  drawing.add(path(d, {fill: 'none', stroke: '#d4e4ff', strokeWidth: 2.4, strokeOpacity: 0.4, strokeLinecap: 'round'}));
});

const thingAt = (drawing, box, x, y, scale, thing) =>
  drawing.add(Pen.motif(drawing, box.x + box.w * x, box.y + box.h * y, 100 * scale, thing, {shadow: false, outline: 2.6}));
// A round stage; size: its width as a share of the picture's.
part('podium', {x: 0.5, y: 0.5, size: 0.6, colour: 'royal', cones: 'no'}, (drawing, box, {x, y, size, colour, cones}) => {
  const k = (box.w * size) / 400;
  thingAt(drawing, box, x, y, k, pen => podium(pen, colourOf(colour), cones === 'yes'));
});
part('gate', {x: 0.5, y: 0.5, size: 0.56}, (drawing, box, {x, y, size}) =>
  thingAt(drawing, box, x, y, 1, pen => pen.place(0, -box.w * size * 0.45, box.w * size, motifs.get('portal'))),
);
part('far-arena', {x: 0.5, y: 0.5, size: 0.3}, (drawing, box, {x, y, size}) =>
  thingAt(drawing, box, x, y, (box.w * size) / 512, pen => pen.place(-256, -420, 100, buildings.colosseum.draw)),
);

// ---- plain surfaces
part('wall', {kind: 'planks', colour: 'wood'}, (drawing, {x, y, w, h}, {kind, colour}) => {
  const c = colourOf(colour),
    dark = colour === 'wood';
  drawing.add(
    group(
      rect(0, 0, w, h, 0, {
        fill: drawing.gradient('down', [0, dark ? '#6c4028' : mix(c.base, c.dark, 0.5)], [1, dark ? '#4c2a1e' : c.dark]),
      }) +
        walls[kind](w, h, dark ? '#2c1610' : mix(c.deep, c.line, 0.4)) +
        rect(0, 0, w, h, 0, {fill: drawing.radialAt(0.5, 0.4, 0.8, [0, '#ffe0a8', 0.22], [0.6, '#2a1030', 0], [1, '#2a1030', 0.5])}),
      {x, y},
    ),
  );
});
part('checker', {light: '#e2dfe6', dark: '#d2ced8', size: 20}, (drawing, {x, y, w, h}, {light, dark, size}) => {
  let d = '';
  for (let row = 0; row * size < h; row++)
    for (let i = row % 2; i * size < w; i += 2) d += `M${x + i * size} ${y + row * size}h${size}v${size}h${-size}Z`;
  drawing.add(rect(x, y, w, h, 0, {fill: light}), path(d, {fill: dark}));
});
// A gaming table: green felt in a wooden rim.
part('felt', {colour: 'green', rim: 34}, (drawing, {x, y, w, h}, {colour, rim}) => {
  const c = colourOf(colour);
  drawing.add(
    rect(x, y, w, h, 0, {fill: drawing.gradient('right', [0, wood.base], [0.5, wood.light], [1, wood.dark])}),
    rect(x + rim - 8, y + rim - 8, w - 2 * rim + 16, h - 2 * rim + 16, 40, {fill: wood.line}),
    rect(x + rim - 4, y + rim - 4, w - 2 * rim + 8, h - 2 * rim + 8, 36, {fill: gold.base}),
    rect(x + rim, y + rim, w - 2 * rim, h - 2 * rim, 32, {
      fill: drawing.radialAt(0.5, 0.4, 0.7, [0, mix(c.dark, c.base, 0.4)], [1, mix(c.deep, c.line, 0.3)]),
    }),
    rect(x + rim + 20, y + rim + 20, w - 2 * rim - 40, h - 2 * rim - 40, 22, {
      fill: 'none',
      stroke: c.light,
      strokeWidth: 3,
      strokeOpacity: 0.4,
    }),
  );
});
// A lawn seen from above, surrounded by a hedge, with an empty middle.
part('garden', {}, (drawing, box) => {
  const {x, y, w, h} = box,
    lawn = ['#b8e868', '#a6dc58'];
  drawing.add(rect(x, y, w, h, 0, {fill: lawn[0]}));
  let d = '';
  for (let row = 0; row * 80 < h; row++) for (let i = row % 2; i * 80 < w; i += 2) d += `M${x + i * 80} ${y + row * 80}h80v80h-80Z`;
  drawing.add(path(d, {fill: lawn[1]}));
  drawing.add(
    ellipse(x + w / 2, y + h * 0.56, w * 0.62, h * 0.36, {fill: drawing.radial([0, '#f4ffb0', 0.7], [1, '#f4ffb0', 0])}),
    rect(x, y, w, h, 0, {fill: drawing.radialAt(0.5, 0.5, 0.75, [0.5, '#2c7040', 0], [1, '#2c7040', 0.5])}),
  );
  const random = scatter(33),
    small = [tuft(), flower('#ffffff'), tuft(), flower('#ffd84a'), tuft()];
  // The small plants form a ring around the middle.
  around(0.5, 0.5, 1, 30).forEach(([a, b], i) => {
    const reach = 0.36 + random() * 0.08;
    thingAt(drawing, box, 0.5 + (a - 0.5) * reach, 0.5 + (b - 0.5) * reach, 1, pen => put(pen, 0, 0, small[i % small.length], 1.1));
  });
  const hedge = [];
  for (let at = 0; at <= w; at += 60) hedge.push([at, 40 + random() * 10], [at, h + 6]);
  for (let at = 84; at < h; at += 36) hedge.push([random() * 10, at], [w - random() * 10, at]);
  const plants = [bush(), bush('#ff8fb8'), bush(), bush('#ffffff')];
  hedge
    .sort((a, b) => a[1] - b[1])
    .forEach(([a, b]) => thingAt(drawing, box, a / w, b / h, 1, pen => put(pen, 0, 0, plants[Math.floor(random() * plants.length)], 1.5)));
});
