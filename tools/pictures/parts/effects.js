// Light and shadow effects, without outlines.
import {materials, mix, veil} from '../kit/materials.js';
import {around, circle, ellipse, path, polygonPath, rect, round, starPath} from '../kit/svg.js';
import {colourOf, middle, part, shrink} from './part.js';

const lightOf = name => (name === 'white' ? ['#ffffff', '#ffffff'] : [mix(colourOf(name).light, '#ffffff', 0.4), colourOf(name).base]);

// Soft round light, transparent at the picture's edge.
part('glow', {colour: 'gold', opacity: 0.9}, (drawing, box, {colour, opacity}) => {
  const [cx, cy] = middle(box),
    [light, base] = lightOf(colour);
  drawing.add(
    ellipse(cx, cy, box.w / 2, box.h / 2, {
      fill: drawing.radial([0, light, opacity], [0.35, mix(light, base, 0.5), opacity * 0.6], [0.7, base, opacity * 0.18], [1, base, 0]),
    }),
  );
});

// Rays from the middle, fading outwards. hollow: share of the radius without rays.
part('rays', {colour: 'gold', count: 12, opacity: 0.8, hollow: 0}, (drawing, box, {colour, count, opacity, hollow}) => {
  const [cx, cy] = middle(box),
    r = Math.min(box.w, box.h) / 2,
    [light, base] = lightOf(colour);
  const tips = around(cx, cy, r, count * 2, -90 - 90 / count),
    rays = Array.from({length: count}, (_, i) => polygonPath([[cx, cy], tips[2 * i], tips[2 * i + 1]])).join('');
  const inner = hollow
    ? [
        [0, light, 0],
        [Math.max(0, hollow - 0.06), light, 0],
        [hollow + 0.06, light, opacity],
      ]
    : [[0, light, opacity]];
  drawing.add(path(rays, {fill: drawing.radial(...inner, [0.65, base, opacity * 0.5], [1, base, 0])}));
});

// A star of light with long and short tips.
part('burst', {colour: 'white', tips: 16}, (drawing, box, {colour, tips}) => {
  const [cx, cy] = middle(box),
    r = Math.min(box.w, box.h) / 2,
    [light, base] = lightOf(colour);
  const long = around(0, 0, r * 0.98, tips).map(([x, y], i) => (i % 2 ? [x * 0.66, y * 0.66] : [x, y])),
    low = around(0, 0, r * 0.26, tips, -90 + 180 / tips);
  drawing.add(
    `<g transform="translate(${round(cx)} ${round(cy)})">` +
      circle(0, 0, r * 0.95, {
        fill: drawing.radial([0, light, 0.8], [0.5, base, 0.22], [1, base, 0]),
      }) +
      path(polygonPath(long.flatMap((tip, i) => [tip, low[i]])), {
        fill: drawing.radial([0, '#ffffff', 1], [0.45, light, 0.95], [1, base, 0.1]),
      }) +
      '</g>',
  );
});

// A ball of light that flies to the right. White, so that the game can tint it.
part('comet', {}, (drawing, box) => {
  const cy = middle(box)[1],
    r = box.h / 2,
    cx = box.x + box.w - r,
    tail = width => `M${cx} ${cy - width}Q${cx - r * 1.5} ${cy - width} ${box.x} ${cy}Q${cx - r * 1.5} ${cy + width} ${cx} ${cy + width}Z`;
  drawing.add(
    path(tail(r * 0.62), {fill: '#ffffff', fillOpacity: 0.35}),
    path(tail(r * 0.36), {fill: '#ffffff', fillOpacity: 0.7}),
    circle(cx, cy, r, {fill: drawing.radial([0, '#ffffff', 1], [0.6, '#ffffff', 1], [1, '#ffffff', 0])}),
  );
});

// A soft oval shadow below an object.
part('shadow', {opacity: 0.42}, (drawing, box, {opacity}) => {
  const [cx, cy] = middle(box),
    tone = '#1d1a3a';
  drawing.add(
    ellipse(cx, cy, box.w / 2, box.h / 2, {
      fill: drawing.radial([0, tone, opacity], [0.6, tone, opacity * 0.75], [1, tone, 0]),
    }),
  );
});

// A half-transparent cover for a card. inset: distance from its edges.
part('cover', {colour: 'night', opacity: 0.55, radius: 18, inset: 3}, (drawing, box, {colour, opacity, radius, inset}) => {
  const {x, y, w, h} = shrink(box, inset),
    c = colourOf(colour);
  drawing.add(
    rect(x, y, w, h, Math.min(radius, h * 0.3), {
      fill: colour === 'white' ? '#ffffff' : c === materials.night ? veil : mix(c.dark, c.line, 0.5),
      fillOpacity: opacity,
    }),
  );
  return box;
});

// The glowing outline of a card or cell, transparent inside.
part('halo', {colour: 'gold', radius: 22, inset: 10, veil: 0}, (drawing, box, {colour, radius, inset, veil}) => {
  const k = Math.min(1, Math.min(box.w, box.h) / 110),
    edge = inset * Math.max(0.5, k),
    {x, y, w, h} = shrink(box, edge),
    c = colourOf(colour),
    r = Math.min(radius, h * 0.35);
  const line = (width, stroke, look) => rect(x, y, w, h, r, {fill: 'none', stroke, strokeWidth: width * Math.max(0.55, k), ...look});
  if (veil) drawing.add(rect(x, y, w, h, r, {fill: c.light, fillOpacity: veil}));
  drawing.add(
    line(edge * 1.1, c.base, {strokeOpacity: 0.9, filter: drawing.blur(edge * 0.36)}),
    line(7, c.dark),
    line(4, drawing.gradient('down', [0, '#fffde8'], [0.5, c.light], [1, c.base])),
  );
});
part('halo-round', {colour: 'gold'}, (drawing, box, {colour}) => {
  const [cx, cy] = middle(box),
    r = (Math.min(box.w, box.h) / 2) * 0.84,
    c = colourOf(colour);
  drawing.add(
    circle(cx, cy, r, {fill: 'none', stroke: c.base, strokeWidth: r * 0.2, strokeOpacity: 0.9, filter: drawing.blur(r * 0.07)}),
    circle(cx, cy, r, {fill: 'none', stroke: c.light, strokeWidth: r * 0.07}),
  );
});
part('circle-line', {colour: 'white', width: 5}, (drawing, box, {colour, width}) => {
  const [cx, cy] = middle(box),
    r = Math.min(box.w, box.h) / 2 - width;
  drawing.add(
    circle(cx, cy, r, {fill: 'none', stroke: lightOf(colour)[0], strokeOpacity: 0.35, strokeWidth: width * 1.9}),
    circle(cx, cy, r, {fill: 'none', stroke: lightOf(colour)[0], strokeWidth: width * 0.8}),
  );
});

// Particles: white, so that the game can tint them.
part('speck', {shape: 'dot'}, (drawing, box, {shape}) => {
  const [cx, cy] = middle(box),
    r = Math.min(box.w, box.h) / 2;
  if (shape === 'dot')
    return void drawing.add(
      circle(cx, cy, r - 0.5, {
        fill: drawing.radial([0, '#ffffff', 1], [0.55, '#ffffff', 0.95], [1, '#ffffff', 0]),
      }),
    );
  const d = shape === 'star' ? starPath(cx, cy, r * 0.82, 5, 0.5) : starPath(cx, cy, r * 0.95, 4, 0.24);
  drawing.add(
    circle(cx, cy, r, {
      fill: drawing.radial([0, '#ffffff', 0.6], [1, '#ffffff', 0]),
    }),
    path(d, {fill: '#ffffff', stroke: '#ffffff', strokeWidth: r * 0.12, strokeLinejoin: 'round'}),
  );
});

// Light falling from above.
part('beam', {colour: 'white', opacity: 0.7}, (drawing, {x, y, w, h}, {colour, opacity}) => {
  const [light] = lightOf(colour),
    cone = (top, foot) =>
      `M${x + w * (0.5 - top)} ${y}H${x + w * (0.5 + top)}L${x + w * (0.5 + foot)} ${y + h * 0.8}H${x + w * (0.5 - foot)}Z`;
  const fade = drawing.gradient('down', [0, light, opacity], [0.7, light, opacity * 0.35], [1, light, 0]);
  drawing.add(
    path(cone(0.1, 0.4), {fill: fade, fillOpacity: 0.55, filter: drawing.blur(w * 0.02)}),
    path(cone(0.05, 0.26), {fill: fade, filter: drawing.blur(w * 0.014)}),
    ellipse(x + w / 2, y + h * 0.78, w * 0.4, h * 0.05, {
      fill: drawing.radial([0, light, opacity], [1, light, 0]),
    }),
  );
});

// Light over the whole picture, fading towards its edges.
part('veil', {colour: 'gold', opacity: 0.6}, (drawing, {x, y, w, h}, {colour, opacity}) => {
  const [light, base] = lightOf(colour);
  drawing.add(
    rect(x, y, w, h, 0, {
      fill: drawing.radial([0, light, opacity], [0.5, base, opacity * 0.4], [1, base, 0]),
    }),
  );
});

part('soap-bubble', {}, (drawing, box) => {
  const [cx, cy] = middle(box),
    r = Math.min(box.w, box.h) / 2 - 3;
  drawing.add(
    circle(cx, cy, r, {
      fill: drawing.radial([0, '#ffffff', 0], [0.8, '#bfe8ff', 0.1], [1, '#d8f4ff', 0.5]),
    }),
    circle(cx, cy, r, {
      fill: 'none',
      strokeWidth: 2.4,
      stroke: drawing.gradient('slant', [0, '#ffffff'], [0.4, '#9fe0ff'], [0.7, '#ffc0e8'], [1, '#ffffff']),
    }),
    path(`M${cx - r * 0.7} ${cy - r * 0.3}A${r * 0.78} ${r * 0.78} 0 0 1 ${cx - r * 0.2} ${cy - r * 0.74}`, {
      fill: 'none',
      stroke: '#ffffff',
      strokeWidth: r * 0.1,
      strokeLinecap: 'round',
    }),
  );
});
