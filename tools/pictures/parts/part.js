// A part is what a recipe can name: draw(drawing, box, look) paints into the box {x, y, w, h} and returns the calm
// place that is left for the parts after it (or nothing: the same box). `look` holds the recipe's settings over the defaults;
// words without a name go to the settings in the order of the defaults.
import {elements, materials} from '../kit/materials.js';

export const parts = new Map();

export function part(name, defaults, draw) { parts.set(name, {defaults, draw}); }

// A material by name, an element by number or name.
export function colourOf(name) {
  const colour = materials[name] ?? elements[name] ?? elements.find(each => each?.name === name);
  if (!colour) throw new Error(`no colour ${name}`);
  return colour;
}

export const shrink = ({x, y, w, h}, left, top = left, right = left, bottom = top) =>
  ({x: x + left, y: y + top, w: w - left - right, h: h - top - bottom});

// The room that a plate leaves for its shadow inside the picture, less on small ones.
export function withoutShadow(box, sides = 4, above = 3, below = 9) {
  const k = Math.min(1, Math.min(box.w, box.h) / 70);
  return shrink(box, sides * k, above * k, sides * k, below * k);
}
export const middle = ({x, y, w, h}) => [x + w / 2, y + h / 2];
