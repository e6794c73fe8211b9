// Things of the world: plants, stones, lamps. Each is a function of a pen that draws it with its foot at 0 0, in pixels
// of a habitat's picture. A tree is about 100 high.
import {mix} from '../kit/materials.js';
import {ellipsePath, round} from '../kit/svg.js';

// Small things get thinner outlines.
export const put = (pen, x, y, thing, scale = 1, options = {}) =>
  pen.place(x, y, 100 * scale, thing, {line: Math.min(1, scale ** 0.6), ...options});

// The shadow that a thing of half width r throws on the ground, to the right.
export const onGround = (pen, r, height = r * 0.34, opacity = 0.34) =>
  pen.dot(
    r * 0.4,
    height * 0.2,
    r * 1.25,
    height,
    pen.drawing.radial([0, '#1d2a52', opacity], [0.72, '#1d2a52', opacity * 0.8], [1, '#1d2a52', 0]),
  );

// Leaves, clouds, smoke: balls [x, y, r] from back to front, each lit from the upper left.
export function clump(pen, balls, colour, {tufts = true} = {}) {
  const fill = pen.drawing.radialAt(0.32, 0.26, 0.82, [0, colour.light], [0.42, colour.base], [0.95, colour.dark]);
  for (const [x, y, r] of balls) pen.flat(ellipsePath(x, y, r), fill, {below: colour.line});
  if (!tufts) return;
  balls.forEach(([x, y, r], i) => {
    if (r < 9 || (balls.length > 6 && i % 3 === 1)) return;
    pen
      .stroke(
        `M${round(x - r * 0.55)} ${round(y - r * 0.28)}q${round(r * 0.16)} ${round(-r * 0.3)} ${round(r * 0.46)} ${round(-r * 0.34)}`,
        mix(colour.light, '#ffffff', 0.35),
        Math.max(1.6, r * 0.1),
        {strokeOpacity: 0.8},
      )
      .stroke(
        `M${round(x + r * 0.1)} ${round(y + r * 0.55)}q${round(r * 0.3)} ${round(-r * 0.04)} ${round(r * 0.46)} ${round(-r * 0.36)}`,
        colour.deep,
        Math.max(1.4, r * 0.09),
        {strokeOpacity: 0.45},
      );
  });
}
