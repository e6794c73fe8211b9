// SVG as text: shapes, path commands and a Drawing that shares equal gradients, clips and filters.
import {shade} from './materials.js';

export const round = n => Math.round(n * 100) / 100;

// {strokeWidth: 3} gives ' stroke-width="3"'; empty values are left out.
export const attributes = values =>
  Object.entries(values)
    .filter(([, value]) => value !== undefined && value !== null && value !== '')
    .map(
      ([name, value]) =>
        ` ${name.replace(/[A-Z]/g, letter => '-' + letter.toLowerCase())}="${typeof value === 'number' ? round(value) : value}"`,
    )
    .join('');

export const path = (d, look = {}) => `<path d="${d}"${attributes(look)}/>`;
export const rect = (x, y, width, height, radius, look = {}) =>
  `<rect${attributes({x, y, width: Math.max(0, width), height: Math.max(0, height), rx: Math.max(0, Math.min(radius, width / 2, height / 2)), ...look})}/>`;
export const ellipse = (cx, cy, rx, ry, look = {}) => `<ellipse${attributes({cx, cy, rx, ry, ...look})}/>`;
export const circle = (cx, cy, r, look) => ellipse(cx, cy, r, r, look);

// lean: degrees by which horizontal lines slope down to the right, like an edge of the island's grid.
export function group(inner, {x = 0, y = 0, scale = 1, flip = false, turn = 0, lean = 0, ...look} = {}) {
  const steps = [];
  if (x || y) steps.push(`translate(${round(x)} ${round(y)})`);
  if (turn) steps.push(`rotate(${round(turn)})`);
  if (lean) steps.push(`skewY(${round(lean)})`);
  if (scale !== 1 || flip)
    steps.push(`scale(${flip ? -Math.round(scale * 1e4) / 1e4 : Math.round(scale * 1e4) / 1e4} ${Math.round(scale * 1e4) / 1e4})`);
  return `<g${attributes({transform: steps.join(' '), ...look})}>${inner}</g>`;
}

export function roundRectPath(x, y, w, h, radius) {
  const r = Math.max(0, Math.min(radius, w / 2, h / 2)),
    arc = `a${round(r)} ${round(r)} 0 0 1 `;
  return (
    `M${round(x + r)} ${round(y)}h${round(w - 2 * r)}${arc}${round(r)} ${round(r)}v${round(h - 2 * r)}${arc}${round(-r)} ${round(r)}` +
    `h${round(2 * r - w)}${arc}${round(-r)} ${round(-r)}v${round(2 * r - h)}${arc}${round(r)} ${round(-r)}z`
  );
}
export const ellipsePath = (cx, cy, rx, ry = rx) =>
  `M${round(cx - rx)} ${round(cy)}a${round(rx)} ${round(ry)} 0 1 1 ${round(2 * rx)} 0a${round(rx)} ${round(ry)} 0 1 1 ${round(-2 * rx)} 0z`;
export const polygonPath = points => 'M' + points.map(([x, y]) => `${round(x)} ${round(y)}`).join('L') + 'Z';

// Points on a circle. from: angle of the first one in degrees, by default at the top.
export const around = (cx, cy, radius, count, from = -90) =>
  Array.from({length: count}, (_, i) => {
    const angle = ((from + (360 * i) / count) * Math.PI) / 180;
    return [cx + radius * Math.cos(angle), cy + radius * Math.sin(angle)];
  });
export const starPath = (cx, cy, radius, points = 5, inner = 0.52) =>
  polygonPath(around(cx, cy, radius, points).flatMap((tip, i) => [tip, around(cx, cy, radius * inner, points, -90 + 180 / points)[i]]));

const directions = {down: [0, 0, 0, 1], right: [0, 0, 1, 0], slant: [0.1, 0, 0.8, 1]};

export class Drawing {
  #shared = new Map();
  #body = [];

  constructor(width, height) {
    this.width = width;
    this.height = height;
  }

  add(...markup) {
    this.#body.push(...markup);
  }

  // Multiplies red, green and blue of everything added so far.
  tint(red, green, blue) {
    const filter = this.#url(
      id =>
        `<filter id="${id}" x="0" y="0" width="100%" height="100%" filterUnits="userSpaceOnUse" color-interpolation-filters="sRGB">` +
        `<feColorMatrix values="${red} 0 0 0 0 0 ${green} 0 0 0 0 0 ${blue} 0 0 0 0 0 1 0"/></filter>`,
    );
    this.#body = [`<g filter="${filter}">${this.#body.join('')}</g>`];
  }

  // Definitions with the same text get the same id.
  define(make) {
    const key = make('');
    if (!this.#shared.has(key)) this.#shared.set(key, `d${this.#shared.size + 1}`);
    return this.#shared.get(key);
  }
  #url(make) {
    return `url(#${this.define(make)})`;
  }

  #stops(stops) {
    return stops
      .map(
        ([offset, colour, opacity = 1]) => `<stop${attributes({offset, stopColor: colour, stopOpacity: opacity === 1 ? '' : opacity})}/>`,
      )
      .join('');
  }
  // Stops are [0 to 1, colour, opacity]. Direction: down, right, slant, or [x1, y1, x2, y2] as shares of the
  // shape.
  gradient(direction, ...stops) {
    const [x1, y1, x2, y2] = directions[direction] ?? direction;
    return this.#url(id => `<linearGradient id="${id}"${attributes({x1, y1, x2, y2})}>${this.#stops(stops)}</linearGradient>`);
  }
  radial(...stops) {
    return this.radialAt(0.5, 0.5, 0.5, ...stops);
  }
  radialAt(cx, cy, r, ...stops) {
    return this.#url(id => `<radialGradient id="${id}"${attributes({cx, cy, r})}>${this.#stops(stops)}</radialGradient>`);
  }
  clip(markup) {
    return this.#url(id => `<clipPath id="${id}">${markup}</clipPath>`);
  }
  mask(markup) {
    return this.#url(id => `<mask id="${id}">${markup}</mask>`);
  }
  blur(across, down = across) {
    return this.#url(
      id =>
        `<filter id="${id}" x="-40%" y="-40%" width="180%" height="180%"><feGaussianBlur stdDeviation="${round(across)} ${round(down)}"/></filter>`,
    );
  }
  shadow(down = 4, deviation = 3, opacity = 0.38) {
    return this.#url(
      id =>
        `<filter id="${id}" x="-30%" y="-30%" width="160%" height="170%" color-interpolation-filters="sRGB">` +
        `<feGaussianBlur in="SourceAlpha" stdDeviation="${round(deviation)}"/><feOffset dy="${round(down)}" result="a"/>` +
        `<feFlood flood-color="${shade}" flood-opacity="${opacity}"/><feComposite in2="a" operator="in"/>` +
        '<feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge></filter>',
    );
  }
  silhouette(colour) {
    return this.#url(id => `<filter id="${id}"><feFlood flood-color="${colour}"/><feComposite in2="SourceAlpha" operator="in"/></filter>`);
  }

  #definitions() {
    return `<defs>${[...this.#shared].map(([text, id]) => text.replace('id=""', `id="${id}"`)).join('')}</defs>`;
  }
  // Markup for use in other drawings; name: prefix that keeps its ids unique.
  inner(name) {
    return (this.#definitions() + this.#body.join('')).replace(/(id="|url\(#)/g, `$1${name}-`);
  }

  toString() {
    return (
      `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${this.width}" height="${this.height}" ` +
      `viewBox="0 0 ${this.width} ${this.height}">${this.#definitions()}${this.#body.join('')}</svg>`
    );
  }
}
