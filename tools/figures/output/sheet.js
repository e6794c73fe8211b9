// A sprite sheet with all pictures of a figure in rows, not rotated or trimmed, and the list of their
// positions.
import {propertyList} from '../../lib/property-list.js';

// A part's box in whole pixels, with a border of one transparent pixel; an empty part becomes a transparent dot.
export const spriteOf = ({box: [x0, y0, x1, y1]}) => x1 < x0 ? {x: -1, y: -1, w: 2, h: 2}
  : {x: Math.floor(x0) - 1, y: Math.floor(y0) - 1, w: Math.ceil(x1) - Math.floor(x0) + 2, h: Math.ceil(y1) - Math.floor(y0) + 2};

export const page = (w, h, inner) => `<svg xmlns="http://www.w3.org/2000/svg" width="${w}" height="${h}">${inner}</svg>`;

// The same picture in a higher resolution, by the factor `times`.
export const enlarged = ([file, svg, w, h], times) =>
  [file, svg.replace(`width="${w}" height="${h}"`, `width="${w * times}" height="${h * times}" viewBox="0 0 ${w} ${h}"`), w * times, h * times];

function rows(sprites, width) {
  let x = 1, y = 1, high = 0, right = 0;
  const places = sprites.map(s => {
    if (x + s.w + 1 > width) { x = 1; y += high + 1; high = 0; }
    const place = {...s, at: [x, y]};
    x += s.w + 1;
    high = Math.max(high, s.h);
    right = Math.max(right, x);
    return place;
  });
  return {places, w: right, h: y + high + 1};
}

// Arranges the parts' pictures on a sheet; equal pictures appear only once. Returns svg, width, height and places:
// [x, y, width, height] for each part.
export function sheetOf(parts) {
  const pictures = [...new Set(parts.map(p => p.out))].map(out => ({out, ...spriteOf(parts.find(p => p.out === out))})).sort((a, b) => b.h - a.h);
  const widest = Math.max(...pictures.map(s => s.w)) + 2;
  let best;
  for (let width = widest; width <= Math.max(widest, 2048); width += 16) {
    const r = rows(pictures, width);
    if (!best || r.w * r.h < best.w * best.h) best = r;
  }
  const place = new Map(best.places.map(s => [s.out, [...s.at, s.w, s.h]]));
  return {
    width: best.w, height: best.h,
    svg: page(best.w, best.h, best.places.map(s => `<g transform="translate(${s.at[0] - s.x},${s.at[1] - s.y})">${s.out}</g>`).join('')),
    places: parts.map(p => place.get(p.out)),
  };
}

// Frames are called by age letter and number: a1.png, a2.png ...
export const frameList = (letter, places) => propertyList({
  frames: Object.fromEntries(places.map(([x, y, w, h], i) => [`${letter}${i + 1}.png`, {frame: `{{${x},${y}},{${w},${h}}}`}])),
});
