// Parts are the elements of recipes: draw(drawing, box, look) paints into the box {x, y, w, h} and returns
// the inner area for the following parts (or nothing, to keep the box). `look` contains the defaults
// overridden by the recipe; values without a name are assigned in the order of the defaults.
import {elements, materials} from '../kit/materials.js';
import {rect} from '../kit/svg.js';

export const parts = new Map();

export function part(name, defaults, draw) {
  if (parts.has(name)) throw new Error(`two parts are called ${name}`);
  parts.set(name, {defaults, draw});
}

// A material by name, an element by number or name.
export function colourOf(name) {
  const colour = materials[name] ?? elements[name] ?? elements.find(each => each?.name === name);
  if (!colour) throw new Error(`no colour ${name}`);
  return colour;
}

export const shrink = ({x, y, w, h}, left, top = left, right = left, bottom = top) => ({
  x: x + left,
  y: y + top,
  w: w - left - right,
  h: h - top - bottom,
});

// Leaves space for a plate's shadow inside the picture, less for small plates.
export function withoutShadow(box, sides = 4, above = 3, below = 9) {
  const k = Math.min(1, Math.min(box.w, box.h) / 70);
  return shrink(box, sides * k, above * k, sides * k, below * k);
}
// A rounded rectangle, smaller than the box by `inset` on all sides. The box contains its radius.
export const insetRect = ({x, y, w, h, radius}, inset, look) =>
  rect(x + inset, y + inset, w - 2 * inset, h - 2 * inset, radius - inset, look);

// Draws the edge that plates have in common, from outside to inside: outline with its shadow, metal rim, thin dark line.
// Returns the area inside, with its radius. line and rim: their widths; dark: colour of the thin line.
export function rimmed(drawing, plate, radius, {colour, metal = materials.gold, dark = colour.line, line, rim, shadow}) {
  const edge = {...plate, radius};
  drawing.add(insetRect(edge, 0, {fill: colour.line, filter: drawing.shadow(...shadow)}));
  if (rim) {
    const shine = drawing.gradient('down', [0, metal.light], [0.25, metal.base], [0.75, metal.dark], [1, metal.deep]);
    drawing.add(insetRect(edge, line, {fill: shine}), insetRect(edge, line + rim, {fill: dark}));
  }
  const inset = line + rim + (rim ? 1 : 0);
  return {...shrink(plate, inset), radius: Math.max(1, radius - inset)};
}
export const middle = ({x, y, w, h}) => [x + w / 2, y + h / 2];
