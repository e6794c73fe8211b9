// Small landscapes behind creatures on cards and banners, and plates that are used only once.
import {Pen} from '../kit/form.js';
import {materials, mix, underWhite, veil} from '../kit/materials.js';
import {circle, ellipse, path, polygonPath, around, rect, round, starPath} from '../kit/svg.js';
import {draw} from '../motifs/motif.js';
import {banner} from '../world/built-things.js';
import {darkCastle, warTent} from '../world/landmarks.js';
import {pine} from '../world/plants.js';
import {cloud, cloudTones} from '../world/sky.js';
import {rock} from '../world/stones.js';
import {colourOf, middle, part, parts, shrink} from './part.js';

const {gold, stone} = materials;

// sky: colours from top to bottom; hills: the distant ones; ground: [light, dark]; stars, clouds: whether the sky has them.
const lands = {
  meadow: {sky: ['#6cc0fb', '#e6f8ff'], hills: '#9bd86a', ground: ['#b4e45c', '#4f9e40'], clouds: true},
  beach: {sky: ['#5cc4f4', '#fff2c8'], hills: '#4fc4d8', ground: ['#fff0b8', '#e0ac62'], clouds: true},
  cave: {sky: ['#3a2450', '#7a4c98'], hills: '#4a2f64', ground: ['#6a4a80', '#36204a'], stars: true},
  night: {sky: ['#2a2a6a', '#7a5cb0'], hills: '#3f4a8c', ground: ['#4f8a70', '#28504e'], stars: true},
  evening: {sky: ['#7a5ab0', '#ffc48a'], hills: '#b8709a', ground: ['#c4d860', '#5a9a4a'], clouds: true},
  arena: {sky: ['#7cb4ec', '#fff0cc'], hills: '#d8a868', ground: ['#ffe2a4', '#c48c50'], clouds: true},
  lava: {sky: ['#5a1c30', '#f0703c'], hills: '#6a2430', ground: ['#a8483a', '#42202c']},
  treasure: {sky: ['#4a2a3c', '#c07a3c'], hills: '#8a542c', ground: ['#ffd668', '#b8702a'], stars: true},
  sky: {sky: ['#4aa8f0', '#d8f4ff'], hills: '#f4fbff', ground: ['#ffffff', '#b8dcf4'], clouds: true},
  toys: {sky: ['#ffc4e0', '#fff4d8'], hills: '#a8e4f4', ground: ['#ffe49a', '#f0a860'], stars: true},
};

part('scene', {land: 'meadow', radius: 10}, (drawing, box, {land, radius}) => {
  const look = lands[land];
  if (!look) throw new Error(`no scene ${land}`);
  const {x, y, w, h} = box,
    floor = y + h * 0.7,
    k = Math.min(w, h) / 100;
  let out = rect(x, y, w, h, 0, {fill: drawing.gradient('down', [0, look.sky[0]], [0.75, look.sky[1]])});
  if (look.clouds) {
    const sun = drawing.radial([0, '#fffbe0', 0.9], [0.35, '#fff2b8', 0.4], [1, '#fff2b8', 0]);
    out += circle(x + w * 0.2, y + h * 0.2, 46 * k, {fill: sun});
  }
  if (look.clouds)
    for (const [shape, [a, b, s]] of [
      [0.72, 0.24, 0.34],
      [0.34, 0.38, 0.2],
      [0.95, 0.46, 0.24],
    ].entries())
      out += cloud(drawing, x + w * a, y + h * b, s * k, cloudTones[land === 'evening' ? land : 'midday'], {shape, opacity: 0.92});
  if (look.stars)
    for (const [a, b, s] of [
      [0.12, 0.4, 2],
      [0.4, 0.12, 2.6],
      [0.62, 0.3, 2],
      [0.86, 0.14, 3],
      [0.92, 0.46, 2],
    ])
      out += path(starPath(x + w * a, y + h * b, s * 1.6 * k, 4, 0.3), {fill: '#fff6d0', fillOpacity: 0.85});
  out +=
    path(
      `M${round(x)} ${round(floor)}C${round(x + w * 0.2)} ${round(floor - h * 0.2)} ${round(x + w * 0.34)} ${round(floor - h * 0.16)} ${round(x + w * 0.5)} ${round(floor - h * 0.04)}S${round(x + w * 0.84)} ${round(floor - h * 0.24)} ${round(x + w)} ${round(floor - h * 0.06)}V${round(y + h)}H${round(x)}Z`,
      {fill: look.hills},
    ) +
    path(
      `M${round(x)} ${round(floor)}Q${round(x + w / 2)} ${round(floor - h * 0.08)} ${round(x + w)} ${round(floor)}V${round(y + h)}H${round(x)}Z`,
      {
        fill: drawing.gradient('down', [0, look.ground[0]], [1, look.ground[1]]),
      },
    ) +
    ellipse(x + w * 0.5, y + h * 0.9, w * 0.3, h * 0.05, {fill: '#1d1a3a', fillOpacity: 0.2});
  drawing.add(`<g clip-path="${drawing.clip(rect(x, y, w, h, radius))}">${out}</g>`);
  return {...box, line: '#3d1c22'};
});

// A dark band for text over the lower part of the area. share: its share of the height.
part('footer', {share: 0.28, colour: 'night', opacity: 0.78}, (drawing, {x, y, w, h, line}, {share, colour, opacity}) => {
  const top = y + h * (1 - share),
    c = colourOf(colour);
  drawing.add(
    rect(x, top, w, h * share, 6, {fill: c === materials.night ? veil : mix(c.dark, c.line, 0.4), fillOpacity: opacity}),
    rect(x, top, w, 2, 0, {fill: gold.base, fillOpacity: 0.8}),
  );
  return {x, y, w, h: h * (1 - share), line};
});

// Selects a part of the area for the following parts, in shares of its width and height.
part('area', {x: 0, y: 0, w: 1, h: 1}, (drawing, place, {x, y, w, h}) => ({
  ...place,
  x: place.x + place.w * x,
  y: place.y + place.h * y,
  w: place.w * w,
  h: place.h * h,
}));

// An arrow that fills the picture. to: its direction; the tip touches the middle of that edge.
part('pointer', {to: 'right', colour: 'yellow'}, (drawing, box, {to, colour}) => {
  const c = colourOf(colour),
    upright = to === 'up' || to === 'down',
    long = (upright ? box.h : box.w) - 9,
    wide = (upright ? box.w : box.h) - 8,
    line = Math.max(2, wide * 0.06);
  const neck = wide * 0.2,
    head = Math.min(long * 0.56, wide * 0.62),
    d = `M${round(line - long)} ${round(-neck)}H${round(-head)}V${round(-wide / 2 + line)}L${round(-line)} 0L${round(-head)} ${round(wide / 2 - line)}V${round(neck)}H${round(line - long)}Z`;
  const [cx, cy] = middle(box),
    turn = {right: 0, down: 90, left: 180, up: -90}[to];
  const at = {right: [box.x + box.w - 2, cy - 1], left: [box.x + 2, cy - 1], down: [cx, box.y + box.h - 3], up: [cx, box.y + 2]}[to];
  const face = drawing.gradient(
    {right: [0, 0, 0, 1], left: [0, 1, 0, 0], down: [0, 1, 0, 0], up: [0, 0, 0, 1]}[to],
    [0, c.light],
    [0.5, c.base],
    [1, c.dark],
  );
  drawing.add(
    `<g transform="translate(${round(at[0])} ${round(at[1])})"><g filter="${drawing.shadow(2, 1.6, 0.4)}"><g transform="rotate(${turn})">` +
      path(d, {fill: c.line, stroke: c.line, strokeWidth: line * 2.4, strokeLinejoin: 'round'}) +
      '</g></g>' +
      `<g transform="rotate(${turn})">` +
      path(d, {fill: face, stroke: face, strokeWidth: line * 0.6, strokeLinejoin: 'round'}) +
      path(d, {
        fill: 'none',
        stroke: '#ffffff',
        strokeOpacity: 0.45,
        strokeWidth: line * 0.5,
        strokeLinejoin: 'round',
        transform: 'scale(.9)',
      }) +
      '</g></g>',
  );
});

// A thin line that fades at both ends.
part('rule', {colour: 'paper'}, (drawing, {x, y, w, h}, {colour}) => {
  const tone = colourOf(colour).light;
  drawing.add(
    rect(x, y + h * 0.2, w, h * 0.6, 0, {
      fill: drawing.gradient('right', [0, tone, 0], [0.2, tone, 0.85], [0.8, tone, 0.85], [1, tone, 0]),
    }),
  );
});
part('underline', {colour: 'gold'}, (drawing, {x, y, w, h}, {colour}) => {
  const c = colourOf(colour),
    cx = x + w / 2;
  drawing.add(
    path(`M${x + 2} ${y + h - 1}V${y + h - 4}H${cx - 7}L${cx} ${y + 1}L${cx + 7} ${y + h - 4}H${x + w - 2}V${y + h - 1}Z`, {
      fill: c.base,
      stroke: c.line,
      strokeWidth: 1,
    }),
  );
});
part('strike', {colour: 'red'}, (drawing, {x, y, w, h}, {colour}) => {
  const c = colourOf(colour),
    d = `M${x + 4} ${y + h - 4}L${x + w - 4} ${y + 4}`;
  drawing.add(
    path(d, {stroke: c.line, strokeWidth: 6, strokeLinecap: 'round'}),
    path(d, {stroke: c.base, strokeWidth: 3.4, strokeLinecap: 'round'}),
  );
});

// A general's map on the wall: a coast, the army's route and its targets.
part('war-map', {}, (drawing, {x, y, w, h}) => {
  const at = (a, b) => `${x + w * a} ${y + h * b}`,
    pen = (d, stroke, strokeWidth, more = {}) => path(d, {fill: 'none', stroke, strokeWidth, strokeLinecap: 'round', ...more});
  const coast = [[0.08, 0.52], [0.12, 0.3], [0.24, 0.26], [0.3, 0.14], [0.46, 0.2], [0.58, 0.11], [0.72, 0.19], [0.87, 0.16], [0.93, 0.38], [0.85, 0.54],
      [0.88, 0.72], [0.7, 0.86], [0.55, 0.74], [0.42, 0.88], [0.28, 0.76], [0.14, 0.78]],
    between = i => coast[i % coast.length].map((value, k) => (value + coast[(i + 1) % coast.length][k]) / 2),
    land = `M${at(...between(0))}${coast.map((_, i) => `Q${at(...coast[(i + 1) % coast.length])} ${at(...between(i + 1))}`).join('')}Z`;
  drawing.add(
    rect(x + 4, y + 9, w, h, 12, {fill: '#2a1030', fillOpacity: 0.45}),
    rect(x, y, w, h, 12, {fill: drawing.gradient('down', [0, '#f0d8a4'], [1, '#c89c60']), stroke: '#5c3418', strokeWidth: 4}),
    rect(x + 14, y + 14, w - 28, h - 28, 6, {fill: '#6cb4c0', fillOpacity: 0.7, stroke: '#6c4c28', strokeWidth: 2.5}),
    pen(land, '#e8f4e0', 22, {strokeOpacity: 0.45}),
    path(land, {fill: drawing.gradient('down', [0, '#c4cc74'], [1, '#94ac54']), stroke: '#6c4c28', strokeWidth: 3}),
    pen(`M${at(0.6, 0.3)}Q${at(0.56, 0.46)} ${at(0.62, 0.56)}T${at(0.6, 0.77)}`, '#5ca4c0', 7),
    pen(`M${at(0.2, 0.58)}Q${at(0.32, 0.3)} ${at(0.46, 0.52)}T${at(0.79, 0.42)}`, '#b4242c', 6, {strokeDasharray: '12 13'}),
  );
  const peak = rock(60, 62, materials.rock, {edged: true}),
    things = [[0.55, 0.3, peak, 0.6], [0.62, 0.33, peak, 0.8], [0.3, 0.33, pine, 0.4], [0.36, 0.31, pine, 0.45], [0.79, 0.43, darkCastle, 0.55],
      [0.46, 0.54, banner(materials.red), 0.75], [0.2, 0.62, warTent, 0.42], [0.36, 0.74, pine, 0.4], [0.42, 0.77, pine, 0.45], [0.74, 0.74, peak, 0.65]];
  for (const [a, b, thing, scale] of things) drawing.add(Pen.motif(drawing, x + w * a, y + h * b, 100 * scale, thing, {shadow: false, outline: 1.8}));
  for (const [a, b] of [[0.025, 0.04], [0.975, 0.04], [0.025, 0.96], [0.975, 0.96]])
    drawing.add(circle(x + w * a, y + h * b, 8, {fill: gold.base, stroke: gold.line, strokeWidth: 2.5}));
});

// A niche in a stone wall.
part('niche', {state: 'normal'}, (drawing, box, {state}) => {
  const {x, y, w, h} = shrink(box, 5),
    lit = state === 'lit',
    arch = inset =>
      `M${round(x + inset)} ${round(y + h - inset)}V${round(y + h * 0.44)}C${round(x + inset)} ${round(y - h * 0.1 + inset)} ${round(x + w - inset)} ${round(y - h * 0.1 + inset)} ${round(x + w - inset)} ${round(y + h * 0.44)}V${round(y + h - inset)}Z`;
  drawing.add(
    path(arch(0), {fill: stone.line, filter: drawing.shadow(4, 3, 0.4)}),
    path(arch(3), {
      fill: drawing.gradient('slant', [0, stone.light], [0.5, stone.base], [1, stone.dark]),
    }),
    path(arch(15), {fill: stone.line}),
    path(arch(17), {
      fill: lit
        ? drawing.radial([0, '#fffbe0'], [0.6, '#ffd668'], [1, '#c8782a'])
        : drawing.gradient('down', [0, '#20122c'], [1, '#4a3058']),
    }),
  );
  return {...shrink(box, w * 0.18, h * 0.2), line: stone.line};
});

// A comic explosion.
part('boom', {colour: 'yellow'}, (drawing, box, {colour}) => {
  const [cx, cy] = middle(box),
    c = colourOf(colour);
  const cloud = (scale, spikes) =>
    polygonPath(
      around(0, 0, 1, spikes * 2).map(([a, b], i) => {
        const r = scale * (i % 2 ? 0.68 : i % 4 ? 0.94 : 1);
        return [cx + a * r * (box.w / 2 - 8), cy + b * r * (box.h / 2 - 8)];
      }),
    );
  drawing.add(
    path(cloud(1, 12), {
      fill: materials.red.line,
      stroke: materials.red.line,
      strokeWidth: 8,
      strokeLinejoin: 'round',
      filter: drawing.shadow(5, 4, 0.4),
    }),
    path(cloud(0.97, 12), {
      fill: drawing.radial([0, '#ffb04a'], [1, '#e8372c']),
    }),
    path(cloud(0.74, 12), {
      fill: drawing.radial([0, '#ffffff'], [0.5, c.light], [1, c.base]),
    }),
  );
  return {x: cx - box.w * 0.3, y: cy - box.h * 0.2, w: box.w * 0.6, h: box.h * 0.4, line: materials.red.line};
});

// Pillars at both sides of a tower room.
part('pillars', {colour: 'blue'}, (drawing, {x, y, w, h}, {colour}) => {
  const c = colourOf(colour);
  for (const at of [x + 1, x + w - 27])
    drawing.add(
      rect(at + 4, y, 18, h, 2, {
        fill: drawing.gradient('right', [0, c.light], [0.4, c.base], [1, c.dark]),
        stroke: c.line,
        strokeWidth: 2.4,
      }),
      rect(at, y + 1, 26, 14, 3, {fill: c.base, stroke: c.line, strokeWidth: 2.4}),
      rect(at, y + h - 15, 26, 14, 3, {fill: c.dark, stroke: c.line, strokeWidth: 2.4}),
    );
});

// Dotted outlines of planks, columns x rows.
part('dotted', {columns: 1, rows: 1}, (drawing, {x, y, w, h}, {columns, rows}) => {
  const cell = w / columns,
    step = h / rows;
  for (let i = 0; i < columns * rows; i++)
    drawing.add(
      rect(x + cell * (i % columns) + 3, y + step * Math.floor(i / columns) + 3, cell - 6, step - 6, 7, {
        fill: 'none',
        stroke: '#ffffff',
        strokeWidth: 3,
        strokeDasharray: '2 7',
        strokeLinecap: 'round',
      }),
    );
});

// A machine front with lamps and transparent windows. windows: their number; x, y, w, h: their common area, as shares of the
// picture.
part('machine', {colour: 'red', windows: 3, x: 0.08, y: 0.3, w: 0.84, h: 0.4}, (drawing, box, {colour, windows, x, y, w, h}) => {
  const c = colourOf(colour),
    plate = shrink(box, 6, 4, 6, 10),
    cell = (box.w * w) / windows,
    gap = windows > 1 ? 6 : 0;
  const holes = Array.from({length: windows}, (_, i) => ({
    x: box.x + box.w * x + i * cell + gap,
    y: box.y + box.h * y,
    w: cell - 2 * gap,
    h: box.h * h,
  }));
  const mask = drawing.mask(
    rect(box.x, box.y, box.w, box.h, 0, {fill: '#ffffff'}) +
      holes.map(each => rect(each.x, each.y, each.w, each.h, 12, {fill: '#000000'})).join(''),
  );
  const lamps = [];
  for (let i = 0; i <= 12; i++)
    for (const at of [plate.y + 17, plate.y + plate.h - 17]) lamps.push([plate.x + 26 + ((plate.w - 52) * i) / 12, at]);
  drawing.add(
    `<g mask="${mask}">`,
    rect(plate.x, plate.y, plate.w, plate.h, 44, {fill: c.line, filter: drawing.shadow(6, 5, 0.45)}),
    rect(plate.x + 3, plate.y + 3, plate.w - 6, plate.h - 6, 41, {
      fill: drawing.gradient('down', [0, gold.light], [0.2, gold.base], [1, gold.deep]),
    }),
    rect(plate.x + 32, plate.y + 32, plate.w - 64, plate.h - 64, 24, {fill: c.line}),
    rect(plate.x + 34, plate.y + 34, plate.w - 68, plate.h - 68, 22, {
      fill: drawing.gradient('down', [0, mix(c.light, c.base, 0.4)], [0.4, c.base], [1, c.dark]),
    }),
    ...holes.map(each =>
      rect(each.x - 9, each.y - 9, each.w + 18, each.h + 18, 20, {
        fill: drawing.gradient('down', [0, gold.dark], [0.5, gold.base], [1, gold.light]),
        stroke: c.line,
        strokeWidth: 3,
      }),
    ),
    '</g>',
    ...holes.map(each => rect(each.x, each.y, each.w, each.h, 12, {fill: 'none', stroke: c.line, strokeWidth: 3})),
    ...lamps.map(([a, b], i) => circle(a, b, 7, {fill: i % 4 < 2 ? '#fffbe0' : '#ff8a5c', stroke: gold.line, strokeWidth: 2})),
  );
  return {...shrink(plate, 40), line: c.line};
});

// Over the windows of a machine: the shade of round drums, and two arrows that mark the pay line.
part('reel-glass', {windows: 3}, (drawing, {x, y, w, h}, {windows}) => {
  const cell = w / windows,
    line = y + h / 2,
    shade = drawing.gradient('down', [0, '#5a2a10', 0.6], [0.3, '#5a2a10', 0], [0.7, '#5a2a10', 0], [1, '#5a2a10', 0.6]);
  for (let i = 0; i < windows; i++) drawing.add(rect(x + i * cell + 6, y, cell - 12, h, 12, {fill: shade}));
  for (const [at, way] of [
    [x - 14, 1],
    [x + w + 14, -1],
  ])
    drawing.add(
      `<path d="M${at} ${line - 20}l${34 * way} 20l${-34 * way} 20z" fill="${gold.light}" stroke="${gold.line}" stroke-width="3" stroke-linejoin="round"/>`,
    );
});

// A rounded square for an app icon.
part('app', {colour: 'blue'}, (drawing, box, {colour}) => {
  const {x, y, w, h} = shrink(box, 1),
    c = colourOf(colour),
    r = w * 0.22;
  drawing.add(
    rect(x, y, w, h, r, {fill: c.line}),
    rect(x + w * 0.02, y + w * 0.02, w * 0.96, h * 0.96, r * 0.94, {
      fill: drawing.gradient('down', [0, c.light], [0.6, c.base], [1, c.dark]),
    }),
    rect(x + w * 0.05, y + h * 0.04, w * 0.9, h * 0.4, r * 0.8, {
      fill: drawing.gradient('down', [0, '#ffffff', 0.4], [1, '#ffffff', 0.03]),
    }),
  );
  return {...shrink(box, w * 0.08), line: c.line};
});

// A page that slides up from below: golden upper edge, the other edges run out of the picture.
part('page', {colour: 'royal'}, (drawing, {x, y, w, h}, {colour}) => {
  const c = colourOf(colour);
  drawing.add(
    rect(x - 20, y + 8, w + 40, h + 40, 30, {fill: c.line, filter: drawing.shadow(-3, 4, 0.5)}),
    rect(x - 20, y + 11, w + 40, h + 40, 28, {
      fill: drawing.gradient('right', [0, gold.dark], [0.3, gold.light], [0.7, gold.base], [1, gold.dark]),
    }),
    rect(x - 20, y + 18, w + 40, h + 40, 24, {fill: c.line}),
    rect(x - 20, y + 20, w + 40, h + 40, 23, {
      fill: drawing.gradient('down', [0, mix(c.dark, c.deep, 0.3)], [0.2, c.deep], [1, c.line]),
    }),
  );
  return {x: x + 16, y: y + 34, w: w - 32, h: h - 50, line: c.line};
});

// A golden frame drawn over a card: transparent except for a plain foot. foot: its share of the height.
part('card-frame', {colour: 'gold', foot: 0.26}, (drawing, box, {colour, foot}) => {
  const c = colourOf(colour),
    plate = shrink(box, 3, 2, 3, 8),
    {x, y, w, h} = plate,
    low = box.h * foot,
    hole = {x: x + 11, y: y + 11, w: w - 22, h: h - low - 14};
  const mask = drawing.mask(
    rect(box.x, box.y, box.w, box.h, 0, {fill: '#ffffff'}) + rect(hole.x, hole.y, hole.w, hole.h, 14, {fill: '#000000'}),
  );
  drawing.add(
    `<g mask="${mask}">`,
    rect(x, y, w, h, 24, {fill: c.line, filter: drawing.shadow(4, 3, 0.4)}),
    rect(x + 3, y + 3, w - 6, h - 6, 21, {
      fill: drawing.gradient('down', [0, gold.light], [0.2, gold.base], [0.8, gold.dark], [1, gold.deep]),
    }),
    rect(x + 7, y + 7, w - 14, h - 14, 17, {fill: c.line}),
    rect(x + 8.5, y + 8.5, w - 17, h - 17, 16, {
      fill: drawing.gradient('down', [0, mix(c.light, c.base, 0.4)], [0.6, c.base], [1, c.dark]),
    }),
    '</g>',
    rect(hole.x, hole.y, hole.w, hole.h, 14, {fill: 'none', stroke: c.line, strokeWidth: 2.4}),
    rect(x + 16, y + h - low + 4, w - 32, low - 18, 12, {fill: mix(c.deep, c.line, 0.4), fillOpacity: 0.85}),
  );
  return {x: x + 16, y: y + h - low + 4, w: w - 32, h: low - 18, line: c.line};
});

// The thumb of a slider.
part('thumb', {colour: 'orange'}, (drawing, box, {colour}) => {
  const [cx, cy] = middle(box),
    r = Math.min(box.w, box.h) / 2 - 4,
    c = colourOf(colour);
  drawing.add(
    circle(cx, cy - 1, r, {fill: c.line, filter: drawing.shadow(2, 2, 0.4)}),
    circle(cx, cy - 1, r - 1.6, {
      fill: drawing.gradient('down', [0, c.light], [1, c.dark]),
    }),
    circle(cx, cy - 1, r * 0.68, {
      fill: drawing.gradient('down', [0, '#ffffff'], [1, '#f0e4e4']),
      stroke: c.line,
      strokeWidth: 1,
    }),
  );
});

// A badge with a jagged edge, for two short lines of text.
part('sticker', {colour: 'red'}, (drawing, box, {colour}) => {
  const [cx, cy] = middle(box),
    c = colourOf(colour),
    tips = (rx, ry) =>
      polygonPath(around(0, 0, 1, 36).map(([a, b], i) => [cx + a * rx * (i % 2 ? 0.9 : 1), cy - 2 + b * ry * (i % 2 ? 0.88 : 1)]));
  const look = {strokeLinejoin: 'round'};
  drawing.add(
    path(tips(box.w / 2 - 6, box.h / 2 - 7), {...look, fill: c.line, stroke: c.line, strokeWidth: 5, filter: drawing.shadow(3, 2.4, 0.4)}),
    path(tips(box.w / 2 - 6, box.h / 2 - 7), {
      fill: drawing.gradient('down', [0, gold.light], [1, gold.dark]),
    }),
    path(tips(box.w / 2 - 11, box.h / 2 - 11), {
      ...look,
      fill: drawing.gradient('down', [0, mix(c.light, c.base, 0.5)], [0.5, c.base], [1, c.dark]),
      stroke: c.line,
      strokeWidth: 1.4,
    }),
  );
  return {...shrink(box, box.w * 0.16, box.h * 0.2), line: c.line};
});

// The outline of a wide button, transparent inside.
part('outline', {colour: 'white', width: 6}, (drawing, box, {colour, width}) => {
  const {x, y, w, h} = shrink(box, width / 2 + 1);
  drawing.add(rect(x, y, w, h, h * 0.36, {fill: 'none', stroke: colourOf(colour).light, strokeWidth: width}));
});

// A row of small lamps, some of them lit. If more are lit than there are sockets, sockets are added.
const lamp = (drawing, cx, cy, r, c) =>
  circle(cx, cy, r, {fill: c.line}) +
  circle(cx, cy, r * 0.8, {
    fill: drawing.radialAt(0.4, 0.35, 0.7, [0, '#ffffff'], [0.5, c.light], [1, c.base]),
  });
part('lamps', {lit: 0, sockets: 3}, (drawing, {x, y, w, h}, {lit, sockets}) => {
  const violet = materials.violet,
    count = Math.max(lit, sockets),
    radius = Math.min(h * 0.28, (w / count) * 0.3);
  drawing.add(
    rect(x + 1, y + 1, w - 2, h - 2, h / 2, {fill: violet.line}),
    rect(x + 2.4, y + 2.4, w - 4.8, h - 4.8, h / 2, {fill: violet.deep}),
  );
  for (let i = 0; i < count; i++) {
    const cx = x + (w * (i + 0.9)) / (count + 0.8);
    drawing.add(
      i < lit ? lamp(drawing, cx, y + h / 2, radius, materials.green) : circle(cx, y + h / 2, radius * 0.85, {fill: violet.line}),
    );
  }
});
part('lamp', {colour: 'green'}, (drawing, box, {colour}) => {
  const [cx, cy] = middle(box),
    r = box.w / 2,
    c = colourOf(colour);
  drawing.add(
    circle(cx, cy, r, {
      fill: drawing.radial([0, c.light, 0.9], [0.5, c.base, 0.5], [1, c.base, 0]),
    }),
    lamp(drawing, cx, cy, r * 0.5, c),
  );
});

part('rope', {colour: 'red'}, (drawing, {x, y, w, h}, {colour}) => {
  const c = colourOf(colour),
    d = `M${x + w / 2} ${y}V${y + h}`;
  drawing.add(
    path(d, {stroke: c.line, strokeWidth: w * 0.44}),
    path(d, {stroke: c.base, strokeWidth: w * 0.26}),
    path(d, {stroke: c.light, strokeWidth: w * 0.12, strokeDasharray: '6 5'}),
  );
});
part('net', {colour: 'red'}, (drawing, box, {colour}) => {
  const [cx, cy] = middle(box),
    r = Math.min(box.w, box.h) / 2 - 8,
    c = colourOf(colour),
    ring = drawing.clip(circle(cx, cy, r));
  let ropes = '';
  for (let i = -r; i <= r; i += r / 3.5)
    ropes += `M${round(cx + i - r)} ${round(cy - r)}l${round(2 * r)} ${round(2 * r)}M${round(cx + i + r)} ${round(cy - r)}l${round(-2 * r)} ${round(2 * r)}`;
  drawing.add(
    `<g clip-path="${ring}">`,
    path(ropes, {fill: 'none', stroke: '#6a4424', strokeWidth: 6}),
    path(ropes, {fill: 'none', stroke: '#f2d8a0', strokeWidth: 3}),
    '</g>',
    circle(cx, cy, r, {fill: 'none', stroke: c.line, strokeWidth: 13}),
    circle(cx, cy, r, {
      fill: 'none',
      stroke: drawing.gradient('down', [0, c.light], [1, c.dark]),
      strokeWidth: 8,
    }),
  );
});

part('plain', {colour: 'grey'}, (drawing, {x, y, w, h}, {colour}) => {
  drawing.add(rect(x, y, w, h, 0, {fill: colourOf(colour).base}));
});

// The bar along the bottom of the screen with the round plates of its two large buttons. Buttons that are added later in the game
// have plates of their own.
const bottomButtons = [
  [50, 'red'],
  [590, 'green'],
];
const plankJoints = [196, 444];
part('button-bar', {}, (drawing, box) => {
  const k = box.w / 640;
  parts.get('bar').draw(drawing, {...box, y: box.y + 14, h: box.h - 14}, {colour: 'wood', side: 'bottom'});
  for (const x of plankJoints) {
    const joint = `M${round(box.x + x * k)} ${box.y + 38}V${box.y + box.h}`;
    drawing.add(
      path(joint, {stroke: '#ffe2b0', strokeOpacity: 0.35, strokeWidth: 2, transform: 'translate(2 0)'}),
      path(joint, {stroke: materials.wood.deep, strokeOpacity: 0.6, strokeWidth: 2.4}),
      ...[-9, 10].flatMap(beside =>
        [50, 86].map(y => ellipse(box.x + x * k + beside, box.y + y, 3, 3, {fill: gold.base, stroke: gold.line, strokeWidth: 1.4})),
      ),
    );
  }
  for (const [x, colour] of bottomButtons)
    parts.get('round').draw(drawing, {x: box.x + (x - 47) * k, y: box.y + 3, w: 94 * k, h: 96}, {colour, state: 'normal'});
});

// An arrow of wood on a post.
part('arrow-sign', {}, (drawing, {x, y, w, h}) => {
  const c = materials.wood,
    board = `M${x + 8} ${y + h * 0.1}H${x + w * 0.76}L${x + w - 8} ${y + h * 0.36}L${x + w * 0.76} ${y + h * 0.62}H${x + 8}Z`;
  drawing.add(
    rect(x + w * 0.4, y + h * 0.5, w * 0.1, h * 0.48, 4, {fill: c.dark, stroke: c.line, strokeWidth: 4}),
    path(board, {fill: c.line, stroke: c.line, strokeWidth: 8, strokeLinejoin: 'round', filter: drawing.shadow(5, 4, 0.4)}),
    path(board, {
      fill: drawing.gradient('down', [0, c.light], [0.4, c.base], [1, c.dark]),
      stroke: '#ffe2b0',
      strokeOpacity: 0.5,
      strokeWidth: 2,
      strokeLinejoin: 'round',
    }),
  );
  return {x: x + w * 0.06, y: y + h * 0.14, w: w * 0.74, h: h * 0.44, line: c.line};
});

// Two bolts of lightning that cross in the middle.
part('sparks', {colour: 'white'}, (drawing, {x, y, w, h}, {colour}) => {
  const c = colourOf(colour),
    at = (a, b) => `${round(x + w * a)} ${round(y + h * b)}`,
    look = {strokeLinejoin: 'round'};
  const bolts =
    `M${at(0.04, 0.1)}L${at(0.4, 0.36)}L${at(0.36, 0.46)}L${at(0.62, 0.56)}L${at(0.58, 0.66)}L${at(0.96, 0.92)}L${at(0.52, 0.72)}L${at(0.55, 0.62)}L${at(0.3, 0.5)}L${at(0.34, 0.4)}Z` +
    `M${at(0.96, 0.08)}L${at(0.64, 0.34)}L${at(0.68, 0.46)}L${at(0.4, 0.58)}L${at(0.44, 0.68)}L${at(0.06, 0.94)}L${at(0.38, 0.72)}L${at(0.34, 0.6)}L${at(0.6, 0.48)}L${at(0.56, 0.36)}Z`;
  drawing.add(
    path(bolts, {...look, fill: '#8fe0ff', stroke: '#8fe0ff', strokeWidth: 14, strokeOpacity: 0.8, filter: drawing.blur(7)}),
    path(bolts, {...look, fill: c.light, stroke: c.light, strokeWidth: 4}),
  );
});

// A reel of a slot machine: motifs one below another, each in a cell 140 high. smear: strength of the vertical blur.
const pitch = 140,
  onReel = {spin: ['spin-button'], bag: ['bag', 'gem']};
part('reel', {symbols: '', smear: 0}, (drawing, box, {symbols, smear}) => {
  const strip = symbols
    .split(',')
    .map((name, i) => Pen.motif(drawing, box.x + box.w / 2, box.y + pitch * (i + 0.5), 116, draw(...(onReel[name] ?? [name]))))
    .join('');
  drawing.add(smear ? `<g filter="${drawing.blur(0, smear)}">${strip}</g>` : strip);
});

function nameStrip(drawing, strip, c) {
  drawing.add(
    rect(strip.x, strip.y, strip.w, strip.h, 9, {fill: c.line, filter: drawing.shadow(3, 2, 0.4)}),
    rect(strip.x + 2, strip.y + 2, strip.w - 4, strip.h - 4, 7, {
      fill: drawing.gradient('down', [0, gold.light], [1, gold.dark]),
    }),
    rect(strip.x + 3.6, strip.y + 3.6, strip.w - 7.2, strip.h - 7.2, 6, {
      fill: drawing.gradient('down', [0, underWhite(mix(c.deep, c.line, 0.2))], [1, underWhite(mix(c.deep, c.line, 0.7))]),
    }),
  );
}
part('name-plate', {colour: 'wood'}, (drawing, {x, y, w, h}, {colour}) =>
  nameStrip(drawing, {x: x + 2, y, w: w - 4, h: h - 3}, colourOf(colour)),
);

// A round button with a strip below for its name.
part('named-button', {colour: 'wood', centre: 'plain'}, (drawing, box, {colour, centre}) => {
  const {x, y, w, h} = box,
    c = colourOf(colour),
    strip = {x: x + w * 0.03, y: y + h * 0.735, w: w * 0.94, h: h * 0.235};
  const face = parts.get('round').draw(drawing, {x: x + w * 0.06, y: y + h * 0.005, w: w * 0.88, h: h * 0.88}, {colour, state: 'normal'});
  // A light middle, because a dragon's head would have the same colour as the button.
  if (centre === 'light')
    drawing.add(
      ellipse(face.x + face.w / 2, face.y + face.h / 2, face.w * 0.47, face.h * 0.47, {
        fill: drawing.radial([0, '#fffdf0'], [0.72, '#fff6dc', 0.95], [1, '#fff6dc', 0.1]),
      }),
    );
  nameStrip(drawing, strip, c);
  return face;
});
