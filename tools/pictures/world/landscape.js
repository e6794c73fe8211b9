// Draws landscapes and halls from a table of places: the background, the ground below the horizon, and the objects at its edge.
import {Pen} from '../kit/form.js';
import {mix} from '../kit/materials.js';
import {ellipse, path, polygonPath, rect, round, starPath} from '../kit/svg.js';
import {battleFrame, battleGround, flagstones} from './battlefield.js';
import {layers, spread} from './layers.js';
import {scatter} from './scatter.js';
import {cloud, cloudTones} from './sky.js';
import {put} from './thing.js';

const outline = 2.4;
const FIELD_FOOT = 45; // on a battlefield, small objects are drawn only in this lowest strip
// Raises the objects in front, because a 2:3 window hides the lowest 100 pixels.
const FRONT_RISE = 65;
const standing = (drawing, x, y, thing, scale, options) =>
  Pen.motif(drawing, x, y, 100, pen => put(pen, 0, 0, thing, scale, options), {
    shadow: false,
    outline: outline * Math.min(1.2, scale ** 0.3),
  });

// ---- walls behind halls, from the top down to the horizon
export const walls = {
  bricks(width, height, tone) {
    let d = '';
    for (let row = 0, y = 0; y < height; row++, y += 46) {
      d += `M0 ${y}H${width}`;
      for (let x = row % 2 ? 0 : 45; x <= width; x += 90) d += `M${x} ${y}v46`;
    }
    return path(d, {fill: 'none', stroke: tone, strokeWidth: 4, strokeOpacity: 0.35});
  },
  planks(width, height, tone) {
    let d = '';
    for (let x = 0; x <= width; x += 72) d += `M${x} 0V${height}`;
    const random = scatter(9);
    let grain = '';
    for (let i = 0; i < 60; i++) grain += `M${round(random() * width)} ${round(random() * height)}v${round(40 + random() * 90)}`;
    return (
      path(d, {fill: 'none', stroke: tone, strokeWidth: 5, strokeOpacity: 0.5}) +
      path(grain, {fill: 'none', stroke: tone, strokeWidth: 2.4, strokeOpacity: 0.22, strokeLinecap: 'round'})
    );
  },
  rock(width, height, tone) {
    const random = scatter(17);
    let d = '';
    for (let i = 0; i < 34; i++) {
      const [x, y, r] = [random() * width, random() * height, 36 + random() * 70];
      d += polygonPath(
        Array.from({length: 5}, (_, k) => [x + r * Math.cos(k * 1.26 + random() * 0.5), y + r * 0.7 * Math.sin(k * 1.26 + random() * 0.5)]),
      );
    }
    return path(d, {fill: tone, fillOpacity: 0.12});
  },
  cloth(width, height, tone) {
    let d = '';
    const count = 12;
    for (let i = 0; i < count; i += 2)
      d += `M${width / 2} ${-height * 0.3}L${round((width * (i * 1.6 - count * 0.3)) / count)} ${height}H${round((width * ((i + 1) * 1.6 - count * 0.3)) / count)}Z`;
    return path(d, {fill: tone, fillOpacity: 0.5});
  },
  diamonds(width, height, tone) {
    let d = '';
    for (let y = 0, row = 0; y <= height + 60; y += 60, row++)
      for (let x = row % 2 ? 60 : 0; x <= width + 60; x += 120)
        d += polygonPath([
          [x, y - 34],
          [x + 34, y],
          [x, y + 34],
          [x - 34, y],
        ]);
    return path(d, {fill: tone, fillOpacity: 0.14});
  },
  shelves(width, height, tone) {
    const random = scatter(31),
      colours = ['#c4483c', '#3f7cc4', '#d8a23c', '#5a9a4a', '#8a54b8', '#e8d8b0'];
    let out = '';
    for (let y = 86; y < height; y += 112) {
      for (let x = 12; x < width - 20;) {
        const w = 13 + random() * 17,
          h = 52 + random() * 30;
        if (random() < 0.9) out += rect(x, y - h, w - 2, h, 2, {fill: mix(colours[Math.floor(random() * 6)], tone, 0.38)});
        x += w;
      }
      out += rect(0, y, width, 14, 0, {fill: tone}) + rect(0, y, width, 3, 0, {fill: '#ffe0a0', fillOpacity: 0.25});
    }
    return out;
  },
};

// ---- marks on the ground; near ones are larger
const marks = {
  patches: (drawing, tone, x, y, s, chance) =>
    ellipse(x, y, 90 * s, 20 * s, {fill: drawing.radial([0, tone, 0.28 + chance * 0.15], [1, tone, 0])}),
  pebbles: (drawing, tone, x, y, s, chance) =>
    ellipse(x, y, (7 + chance * 10) * s, (3 + chance * 4) * s, {fill: tone, fillOpacity: 0.55}) +
    ellipse(x - 2 * s, y - 1.6 * s, (4 + chance * 6) * s, (1.2 + chance * 2) * s, {fill: '#ffffff', fillOpacity: 0.3}),
  ripples: (drawing, tone, x, y, s) =>
    path(`M${round(x - 40 * s)} ${round(y)}q${round(20 * s)} ${round(-9 * s)} ${round(40 * s)} 0t${round(40 * s)} 0`, {
      fill: 'none',
      stroke: tone,
      strokeWidth: 3.4 * s,
      strokeOpacity: 0.5,
      strokeLinecap: 'round',
    }),
  cracks: (drawing, tone, x, y, s, chance) =>
    path(
      `M${round(x - 44 * s)} ${round(y - 4 * s)}l${round(26 * s)} ${round((8 - 14 * chance) * s)}l${round(18 * s)} ${round(7 * s)}l${round(30 * s)} ${round(-9 * s)}M${round(x)} ${round(y)}l${round(12 * s)} ${round(12 * s)}`,
      {fill: 'none', stroke: tone, strokeWidth: 3.6 * s, strokeOpacity: 0.75, strokeLinecap: 'round', strokeLinejoin: 'round'},
    ),
};

// ---- what fills the air
const air = {
  clouds: (drawing, width, horizon, {tones = 'midday', count = 5, seed = 3} = {}) =>
    spread(width, count, seed, 120)
      .map(([x, chance], i) =>
        cloud(
          drawing,
          x,
          horizon * (0.2 + 0.62 * ((chance * 11) % 1)),
          0.45 + chance * 0.5,
          Array.isArray(tones) ? tones : cloudTones[tones],
          {shape: i, opacity: 0.92},
        ),
      )
      .join(''),
  stars(drawing, width, horizon, {count = 60, colour = '#fff6d0'} = {}) {
    const random = scatter(77);
    let out = '';
    for (let i = 0; i < count; i++) {
      const [x, y, r] = [random() * width, random() * horizon * 0.9, 0.8 + random() * 2];
      out +=
        i % 9
          ? ellipse(x, y, r, r, {fill: colour, fillOpacity: 0.35 + random() * 0.6})
          : path(starPath(x, y, 5 + r * 2.4, 4, 0.24), {fill: colour, fillOpacity: 0.85});
    }
    return out;
  },
  rays(drawing, width, horizon, {colour = '#fff6c8', x = 0.5, opacity = 0.3} = {}) {
    let d = '';
    for (let i = 0; i < 7; i++) {
      const a = (i - 3) * 0.24,
        reach = horizon * 2.2;
      d += polygonPath([
        [width * x, -60],
        [width * x + Math.sin(a - 0.05) * reach, Math.cos(a - 0.05) * reach],
        [width * x + Math.sin(a + 0.05) * reach, Math.cos(a + 0.05) * reach],
      ]);
    }
    return path(d, {fill: drawing.gradient('down', [0, colour, opacity], [1, colour, 0])});
  },
  flecks(drawing, width, horizon, {colour = '#ffffff', count = 40, height = 1280, r = 4} = {}) {
    const random = scatter(53);
    let out = '';
    for (let i = 0; i < count; i++) {
      const size = r * (0.4 + random());
      out += ellipse(random() * width, random() * height, size, size, {fill: colour, fillOpacity: 0.25 + random() * 0.5});
    }
    return out;
  },
  lightning(drawing, width, horizon) {
    const bolts = [
      `M${width * 0.2} 0l-22 ${horizon * 0.3}h20l-34 ${horizon * 0.36}`,
      `M${width * 0.78} 0l24 ${horizon * 0.24}h-22l30 ${horizon * 0.4}`,
    ].join('');
    return (
      path(bolts, {fill: 'none', stroke: '#ffe87a', strokeWidth: 12, strokeOpacity: 0.35, strokeLinejoin: 'round'}) +
      path(bolts, {fill: 'none', stroke: '#fffbe0', strokeWidth: 4.4, strokeLinejoin: 'round'})
    );
  },
};

/* Draws a place into a view of width x height. framed: also draws the large things at both sides and in front.
   field: {kind: 'ring' or 'road', floor, kerb} makes it a battlefield with a floor and kerb of these materials.
   The entries of a place:
     back: colours from the top to the horizon; wall: [kind, colour]; haze: colour above the horizon
     light: [x, y, radius, colour, disc colour], x and y as shares of the width and of the horizon's height
     far: distant layers; air: effects in the sky; both are lists of [name, options]
     ground: {tones, mark: [[name, colour, count]], tile: colour of flagstones}
     row: things along the horizon; spots: small things on the ground
     sides: [thing, scale, x, y below the horizon]; front: [thing, scale, x, y above the lower edge] */
export function landscape(drawing, place, {width, height, horizon, framed = true, field = null}) {
  const view = {width, height, horizon};
  const {back, wall, light, far = [], haze, air: inAir = [], row = [], ground, spots = [], sides = [], front = []} = place;
  let out = rect(0, 0, width, horizon + 2, 0, {
    fill: drawing.gradient('down', ...back.map((colour, i) => [i / (back.length - 1), colour])),
  });
  if (wall) out += walls[wall[0]](width, horizon, wall[1]);
  if (light) {
    const [x, y, r, colour, disc] = light,
      [cx, cy] = [width * x, horizon * y];
    out += ellipse(cx, cy, r * 3.4, r * 3.4, {fill: drawing.radial([0, colour, 0.85], [0.35, colour, 0.4], [1, colour, 0])});
    if (disc) out += ellipse(cx, cy, r, r, {fill: drawing.gradient('down', [0, '#ffffff'], [1, disc])});
  }
  for (const [name, options] of inAir) if (name !== 'flecks') out += air[name](drawing, width, horizon, options);
  for (const [name, {up = 0, ...options}] of far)
    out += layers[name](drawing, {width, y: horizon - up * horizon, ...options, height: options.height * Math.min(horizon, 620)});
  if (haze) out += rect(0, horizon * 0.5, width, horizon * 0.5 + 2, 0, {fill: drawing.gradient('down', [0, haze, 0], [1, haze, 0.7])});

  const {tones, mark = [], tile} = ground,
    random = scatter(ground.seed ?? 7);
  out += rect(0, horizon, width, height - horizon, 0, {
    fill: drawing.gradient('down', ...tones.map((colour, i) => [[0, 0.25, 1][i] ?? 1, colour])),
  });
  // A trodden oval in the middle, on which creatures stand out.
  out += ellipse(width / 2, horizon + (height - horizon) * 0.42, width * 0.56, (height - horizon) * 0.3, {
    fill: drawing.radial([0, tones[0], 0.75], [0.6, tones[0], 0.4], [1, tones[0], 0]),
  });
  if (tile) out += flagstones(view, tile, !framed && field?.kind !== 'ring');
  for (const [name, tone, count = 26] of mark)
    for (let i = 0; i < count; i++) {
      const depth = (i + random()) / count,
        y = horizon + 8 + (height - horizon) * depth ** 1.3,
        s = 0.45 + 1.1 * depth,
        chance = random(),
        x = random() * width;
      for (const copy of [x, x < 120 * s ? x + width : x > width - 120 * s ? x - width : null])
        if (copy !== null) out += marks[name](drawing, tone, copy, y, s, chance);
    }
  // The things along the horizon, then the small ones on the ground, from back to front.
  const rowSize = 0.8 + horizon / 1400;
  if (row.length)
    out += spread(width, Math.round((width / 720) * (place.rowCount ?? 8)), place.rowSeed ?? 5, 90)
      .map(([x, chance]) => [x, chance, row[Math.floor(chance * 97) % row.length]])
      .sort((a, b) => a[1] - b[1])
      .map(([x, chance, thing]) => standing(drawing, x, horizon + 4 + chance * 14, thing, rowSize * (0.8 + 0.4 * chance)))
      .join('');
  if (spots.length)
    for (let i = 0, count = Math.round((width / 720) * 15); i < count; i++) {
      const depth = (i + random()) / count,
        x = 30 + random() * (width - 60);
      const y = horizon + 46 + (height - horizon - 60) * depth ** 1.2,
        spot = spots[Math.floor(random() * spots.length)];
      if (!field || y > height - FIELD_FOOT) out += standing(drawing, x, y, spot, 0.7 + 0.9 * depth);
    }
  if (field) out += battleGround(drawing, view, field) + battleFrame(drawing, view, place, field, (x, y, thing, scale) => standing(drawing, x, y, thing, scale));
  if (framed) {
    // Each thing is drawn at the left and, mirrored, at the right.
    for (const [thing, scale, x, y] of sides)
      out +=
        standing(drawing, x, horizon + y, thing, scale) + standing(drawing, width - x, horizon + y + 14, thing, scale * 0.96, {flip: true});
    const foot = height - (field ? 0 : FRONT_RISE);
    for (const [thing, scale, x, y] of front)
      out += standing(drawing, x, foot - y, thing, scale) + standing(drawing, width - x, foot - y + 10, thing, scale, {flip: true});
  }
  for (const [name, options] of inAir) if (name === 'flecks') out += air.flecks(drawing, width, horizon, {height, ...options});
  return out;
}
