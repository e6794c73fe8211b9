// Buttons and the small round plates. State: normal, pressed, disabled.
import {elements, legendary, materials, mix, rainbow} from '../kit/materials.js';
import {around, circle, ellipse, path, polygonPath, rect} from '../kit/svg.js';
import {colourOf, insetRect, middle, part, rimmed, shrink, withoutShadow} from './part.js';

const {gold, stone, grey} = materials;
const goldRim = [
  [0, gold.light],
  [0.35, gold.base],
  [1, gold.deep],
];
const stoneRim = [
  [0, stone.light],
  [0.35, stone.base],
  [1, stone.dark],
];

// Layers, the lowest first: outline with shadow, rim, lip, face, gloss, light along the edge.
part('button', {colour: 'green', state: 'normal', radius: 0}, (drawing, box, {colour, state, radius}) => {
  const small = Math.min(1, box.h / 64),
    pressed = state === 'pressed',
    disabled = state === 'disabled';
  const c = disabled ? grey : colourOf(colour);
  const {x, y, w, h} = withoutShadow(box);
  const r = radius || Math.min(h * 0.36, 26),
    lip = Math.max(2, Math.round(h * 0.1)),
    sunk = pressed ? lip - 2 * small : 0;
  const body = rimmed(drawing, {x, y: y + sunk, w, h: h - sunk}, r, {
    colour: c,
    metal: disabled ? stone : gold,
    line: 1.4 + 1.6 * small,
    rim: 1 + 2 * small,
    shadow: pressed ? [2 * small, 1.5 * small, 0.3] : [4 * small, 3 * small],
  });
  const face = {...body, h: body.h - (pressed ? 2 * small : lip)},
    corner = body.radius;
  const tone = each => mix(each, c.deep, pressed ? 0.16 : 0);
  drawing.add(
    insetRect(body, 0, {
      fill: drawing.gradient('down', [0, c.dark], [1, c.deep]),
    }),
    insetRect(face, 0, {
      fill: drawing.gradient('down', [0, tone(mix(c.light, c.base, 0.25))], [0.5, tone(c.base)], [1, tone(mix(c.base, c.dark, 0.55))]),
    }),
    rect(face.x + 4 * small, face.y + 3 * small, face.w - 8 * small, face.h * 0.42, corner - 3 * small, {
      fill: drawing.gradient('down', [0, '#ffffff', pressed ? 0.22 : 0.5], [1, '#ffffff', 0.06]),
    }),
    insetRect(face, 1, {
      fill: 'none',
      strokeWidth: 2 * small,
      stroke: drawing.gradient('down', [0, mix(c.light, '#ffffff', 0.5), pressed ? 0.4 : 0.95], [0.45, c.light, 0.1], [1, c.dark, 0.5]),
    }),
  );
  return {...face, line: c.line};
});

part('round', {colour: 'wood', state: 'normal', rim: 'gold'}, (drawing, box, {colour, state, rim: metal}) => {
  const {x, y, w, h} = withoutShadow(box),
    size = Math.min(w, h),
    r = size / 2,
    cx = x + w / 2,
    cy = y + h / 2;
  const disabled = state === 'disabled',
    small = Math.min(1, size / 60);
  const c = disabled ? grey : colour === 'paper' ? {...materials.paper, light: '#ffffff', line: materials.wood.line} : colourOf(colour);
  const line = 1.2 + 1.8 * small,
    rim = Math.max(1.6, size * 0.055),
    lip = state === 'pressed' ? 1 : Math.max(1.4, size * 0.055),
    q = r - line - rim;
  const face =
    Number(colour) === legendary
      ? drawing.gradient('slant', ...rainbow)
      : drawing.gradient('down', [0, mix(c.light, c.base, 0.3)], [0.5, c.base], [1, mix(c.base, c.dark, 0.7)]);
  drawing.add(
    circle(cx, cy, r, {fill: c.line, filter: drawing.shadow(4 * small, 3 * small)}),
    circle(cx, cy, r - line, {fill: drawing.gradient('slant', ...(disabled || metal === 'stone' ? stoneRim : goldRim))}),
    circle(cx, cy, q + 1.2, {fill: c.line}),
    circle(cx, cy, q, {fill: c.deep}),
    ellipse(cx, cy - lip / 2, q, q - lip / 2, {fill: face}),
    ellipse(cx, cy - q * 0.44, q * 0.74, q * 0.42, {
      fill: drawing.gradient('down', [0, '#ffffff', 0.55], [1, '#ffffff', 0.04]),
    }),
  );
  return {x: cx - q, y: cy - q - lip / 2, w: 2 * q, h: 2 * q, line: c.line, round: true};
});

// A badge: white rim, coloured disc.
part('badge', {colour: 'red'}, (drawing, box, {colour}) => {
  const plate = withoutShadow(box, 2, 1.5, 4),
    [cx, cy] = middle(plate),
    r = Math.min(plate.w, plate.h) / 2,
    c = colourOf(colour);
  const rim = Math.max(1.2, r * 0.09);
  drawing.add(
    circle(cx, cy, r, {fill: c.line, filter: drawing.shadow(2, 1.5, 0.4)}),
    circle(cx, cy, r - rim, {fill: '#ffffff'}),
    circle(cx, cy, r - 2 * rim - 0.6, {
      fill: drawing.gradient('down', [0, c.light], [0.4, c.base], [1, c.deep]),
    }),
  );
  return {x: cx - r + 2 * rim, y: cy - r + 2 * rim, w: 2 * (r - 2 * rim), h: 2 * (r - 2 * rim), line: c.line, round: true};
});

// A plain dark or light disc, half transparent.
part('disc', {colour: 'night', opacity: 0.6}, (drawing, box, {colour, opacity}) => {
  const [cx, cy] = middle(box),
    r = Math.min(box.w, box.h) / 2 - 1,
    c = colourOf(colour);
  drawing.add(
    circle(cx, cy, r, {fill: c.dark, fillOpacity: opacity}),
    circle(cx, cy, r - 1, {
      fill: 'none',
      strokeWidth: 2,
      stroke: drawing.gradient('down', [0, '#ffffff', 0.1], [1, '#ffffff', 0.35]),
    }),
  );
  return {x: cx - r, y: cy - r, w: 2 * r, h: 2 * r, round: true};
});

const hexagon = (cx, cy, r) => polygonPath(around(cx, cy, r, 6));

part('hexagon', {colour: 'blue'}, (drawing, box, {colour}) => {
  const plate = withoutShadow(box, 2, 2, 4),
    [cx, cy] = middle(plate),
    r = plate.h / 2 - 3,
    c = colourOf(colour);
  const rim = drawing.gradient('down', [0, gold.light], [1, gold.deep]);
  const face =
    c === elements[legendary]
      ? drawing.gradient('slant', ...rainbow)
      : drawing.gradient('down', [0, mix(c.light, c.base, 0.4)], [0.5, c.base], [1, mix(c.base, c.dark, 0.8)]);
  drawing.add(
    path(hexagon(cx, cy, r), {fill: c.line, stroke: c.line, strokeWidth: 6, strokeLinejoin: 'round', filter: drawing.shadow(2, 1.5, 0.4)}),
    path(hexagon(cx, cy, r - 1), {fill: rim, stroke: rim, strokeWidth: 3, strokeLinejoin: 'round'}),
    path(hexagon(cx, cy, r - 4), {fill: face, stroke: c.line, strokeWidth: 1.6, strokeLinejoin: 'round'}),
  );
  return shrink(plate, plate.w * 0.2);
});

const shieldPath = ({x, y, w, h}) =>
  `M${x} ${y + h * 0.1}Q${x + w * 0.3} ${y + h * 0.1} ${x + w / 2} ${y}Q${x + w * 0.7} ${y + h * 0.1} ${x + w} ${y + h * 0.1}` +
  `V${y + h * 0.5}Q${x + w * 0.96} ${y + h * 0.84} ${x + w / 2} ${y + h}Q${x + w * 0.04} ${y + h * 0.84} ${x} ${y + h * 0.5}Z`;

part('shield', {colour: 'gold'}, (drawing, box, {colour}) => {
  const plate = withoutShadow(box),
    c = colourOf(colour),
    k = Math.min(1, plate.w / 90),
    line = 1 + 2 * k;
  const look = {strokeLinejoin: 'round'};
  const inner = shrink(plate, line + 5 * k),
    metal = c === gold ? materials.wood : gold;
  drawing.add(
    path(shieldPath(plate), {...look, fill: c.line, filter: drawing.shadow(4 * k, 3 * k)}),
    path(shieldPath(shrink(plate, line)), {
      fill: drawing.gradient('down', [0, metal.light], [0.35, metal.base], [1, metal.deep]),
    }),
    path(shieldPath(inner), {
      ...look,
      fill: drawing.gradient('down', [0, mix(c.light, c.base, 0.35)], [0.5, c.base], [1, mix(c.base, c.dark, 0.8)]),
      stroke: c.line,
      strokeWidth: 1 + k,
    }),
    path(shieldPath(shrink(inner, 2 * k)), {
      ...look,
      fill: 'none',
      stroke: drawing.gradient('down', [0, '#ffffff', 0.8], [0.4, '#ffffff', 0.1], [1, c.deep, 0.4]),
      strokeWidth: 1 + k,
    }),
  );
  return {...shrink(inner, inner.w * 0.12, inner.h * 0.12), line: c.line};
});
