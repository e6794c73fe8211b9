// Rocks, crystals and flames.
import {materials, mix} from '../kit/materials.js';
import {path, round} from '../kit/svg.js';
import {onGround, put} from './thing.js';

const {rock: grey, leaf} = materials;

// A boulder of width w and height h; edged: with corners instead of a round back; cracks: a colour that glows
// in it.
export const rock =
  (w, h, colour = grey, {edged = false, cracks, moss, flip = false, shadow = true} = {}) =>
  pen => {
    const at = (a, b) => `${round(a * w * (flip ? -1 : 1))} ${round(b * h)}`;
    const outline = edged
      ? `M${at(-0.5, -0.05)}L${at(-0.42, -0.5)}Q${at(-0.36, -0.72)} ${at(-0.16, -0.82)}L${at(0.06, -0.98)}Q${at(0.2, -1.02)} ${at(0.28, -0.84)}L${at(0.48, -0.4)}Q${at(0.54, -0.2)} ${at(0.46, -0.04)}Q${at(0, 0.1)} ${at(-0.5, -0.05)}Z`
      : `M${at(-0.5, -0.06)}C${at(-0.54, -0.4)} ${at(-0.4, -0.66)} ${at(-0.2, -0.88)}C${at(-0.06, -1.04)} ${at(0.16, -1.02)} ${at(0.3, -0.84)}C${at(0.46, -0.62)} ${at(0.54, -0.34)} ${at(0.5, -0.06)}C${at(0.34, 0.08)} ${at(-0.34, 0.08)} ${at(-0.5, -0.06)}Z`;
    const [lit, dim] = flip ? [colour.dark, colour.light] : [colour.light, colour.dark];
    const top = `M${at(-0.2, -0.88)}Q${at(0.08, -1.1)} ${at(0.3, -0.84)}L${at(0.1, -0.62)}L${at(-0.28, -0.54)}L${at(-0.42, -0.5)}Z`,
      side = `M${at(0.3, -0.84)}Q${at(0.54, -0.4)} ${at(0.5, 0)}L${at(0.14, 0.1)}L${at(0.1, -0.62)}Z`;
    let inside = `<path d="${side}" fill="${flip ? mix(dim, colour.base, 0.4) : dim}" fill-opacity=".5"/><path d="${top}" fill="${flip ? colour.light : lit}" fill-opacity=".6"/>`;
    if (cracks)
      inside += `<path d="M${at(-0.3, 0)}L${at(-0.12, -0.34)}L${at(0.02, -0.2)}L${at(0.2, -0.5)}" fill="none" stroke="${cracks}" stroke-width="2.8" stroke-linecap="round" stroke-linejoin="round"/>`;
    if (moss)
      inside += path(
        `M${at(-0.6, -0.66)}V${round(-1.1 * h)}H${round(0.6 * w * (flip ? -1 : 1))}L${at(0.4, -0.72)}C${at(0.3, -0.56)} ${at(0.2, -0.68)} ${at(0.12, -0.5)}C${at(0.02, -0.66)} ${at(-0.08, -0.44)} ${at(-0.16, -0.6)}C${at(-0.24, -0.44)} ${at(-0.34, -0.44)} ${at(-0.42, -0.56)}Z`,
        {fill: pen.drawing.gradient('down', [0, leaf.light], [1, leaf.dark]), stroke: leaf.deep, strokeWidth: 1.4, strokeOpacity: 0.6},
      );
    if (shadow) onGround(pen, w * 0.48, Math.min(h * 0.3, w * 0.16));
    pen.form(outline, colour, {size: Math.min(w, h), inside});
  };

// A crystal needle of width w and height h.
export const crystal =
  (w, h, colour, {turn = 0} = {}) =>
  pen =>
    pen.place(
      0,
      0,
      100,
      inner => {
        const at = (a, b) => `${round(w * a)} ${round(-h * b)}`;
        inner
          .flat(
            `M${at(-0.5, 0)}L${at(-0.5, 0.72)}L${at(-0.08, 1)}L${at(0.5, 0.66)}L${at(0.42, 0)}Z`,
            inner.drawing.gradient('down', [0, colour.light], [0.55, colour.base], [1, mix(colour.base, colour.dark, 0.5)]),
            {
              below: colour.line,
            },
          )
          .flat(`M${at(-0.08, 1)}L${at(0.5, 0.66)}L${at(0.42, 0)}L${at(0.1, 0)}L${at(0.08, 0.6)}Z`, colour.dark, {fillOpacity: 0.62})
          .flat(`M${at(-0.5, 0.72)}L${at(-0.08, 1)}L${at(0.08, 0.6)}L${at(-0.3, 0.52)}Z`, '#ffffff', {fillOpacity: 0.6})
          .stroke(`M${at(-0.3, 0.46)}L${at(-0.3, 0.16)}`, '#ffffff', Math.max(1.6, w * 0.1), {strokeOpacity: 0.8});
      },
      {turn},
    );

// A group of crystals. needles: [x, width, height, turn, colour].
export const crystals =
  (...needles) =>
  pen => {
    for (const [x, w, h, turn, colour] of needles) put(pen, x, 0, crystal(w, h, colour, {turn}));
  };

// A cluster of each colour.
export const clusters = (...colours) =>
  colours.map(colour => crystals([0, 26, 62, -8, colour], [20, 18, 38, 14, colour], [-20, 16, 30, -20, colour]));

export const flame = pen =>
  pen
    .flat('M0 0C-14 0 -17 -12 -12 -21C-10 -17 -8 -16 -6 -16C-8 -26 -2 -34 5 -40C4 -30 14 -24 14 -12C14 -4 8 0 0 0Z', '#ff6a2c', {
      below: '#8c1f22',
    })
    .flat('M0 -1C-9 -1 -10 -9 -7 -14C-4 -12 -3 -14 -2 -22C4 -18 9 -12 8 -7C7 -3 4 -1 0 -1Z', '#ffd23e')
    .flat('M0 -2C-4 -2 -5 -6 -3 -9C0 -8 1 -10 2 -12C5 -8 4 -2 0 -2Z', '#fffbd0');

// A spike of hardened lava.
export const spike =
  (h, glowing = false, colour = materials.basalt) =>
  pen => {
    const y = k => round(-h * k);
    const outline = `M-20 2C-16 ${y(0.4)} -10 ${y(0.75)} -2 ${y(1)}C6 ${y(0.7)} 16 ${y(0.4)} 21 2Q0 9 -20 2Z`;
    pen.form(outline, colour, {
      size: 34,
      inside: `<path d="M-2 ${y(1)}C6 ${y(0.7)} 16 ${y(0.4)} 21 4L4 6Z" fill="${colour.deep}" fill-opacity=".5"/>`,
    });
    if (glowing) pen.stroke(`M-10 0L-4 ${y(0.3)}L2 ${y(0.18)}L6 ${y(0.46)}`, '#ff9a2e', 2.8);
  };
