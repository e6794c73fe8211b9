// Draws shapes into one SVG picture and calculates the bounding box of the visible ones. Points are transformed by a
// matrix; line widths and shading aren't, so they are the same at every size and rotation.
import {RAD, mapPath, oval, shift} from './geometry.js';
import {RAINBOW, mix} from './colour.js';

// Number in the names of gradients and clips. Several pictures may share a document; each document starts at 0, so that builds
// are reproducible.
let serial = 0;
export const newDocument = () => { serial = 0; };

export class Pen {
  // k scale, x shift, ink line width, h height of the figure (its skin's gradient), c colours; measure: only calculates the box
  constructor(view) {
    Object.assign(this, {k: 1, x: 0}, view);
    this.out = '';
    this.m = [this.k, 0, 0, this.k, this.x, 0];
    this.box = [1e9, 1e9, -1e9, -1e9];
    this.clips = 0;
  }

  // Draws with the origin moved, turned and scaled.
  at(x, y, turn, sx, sy, draw) {
    const old = this.m, [a, b, c, d, e, f] = old, C = Math.cos(turn * RAD), S = Math.sin(turn * RAD);
    const [u, v, w, z] = [C * sx, S * sx, -S * sy, C * sy];
    this.m = [a * u + c * v, b * u + d * v, a * w + c * z, b * w + d * z, a * x + c * y + e, b * x + d * y + f];
    draw();
    this.m = old;
  }

  place(path) { const [a, b, c, d, e, f] = this.m; return mapPath(path, (x, y) => [a * x + c * y + e, b * x + d * y + f]); }
  extendBox(path, w = 0) {
    if (!this.clips) for (const c of path) for (let i = 1; i < c.length; i += 2) {
      const [x0, y0, x1, y1] = this.box, x = c[i], y = c[i + 1];
      this.box = [Math.min(x0, x - w), Math.min(y0, y - w), Math.max(x1, x + w), Math.max(y1, y + w)];
    }
  }

  text(path) {
    let out = '';
    for (const c of path) {
      out += c[0];
      for (let i = 1; i < c.length; i++) out += (i > 1 ? ' ' : '') + Math.round(c[i] * 100) / 100;
    }
    return out;
  }

  rawFill(path, colour, alpha = 1) {
    this.extendBox(path);
    if (this.measure) return;
    this.out += `<path d="${this.text(path)}" fill="${colour}"${alpha < 1 ? ` fill-opacity="${alpha}"` : ''}/>`;
  }
  rawLine(path, colour, w, alpha = 1) {
    this.extendBox(path, w / 2);
    if (this.measure) return;
    this.out += `<path d="${this.text(path)}" fill="none" stroke="${colour}" stroke-width="${+w.toFixed(2)}" stroke-linecap="round" `
      + `stroke-linejoin="round"${alpha < 1 ? ` stroke-opacity="${alpha}"` : ''}/>`;
  }
  rawClip(path, draw) {
    if (this.measure) return; // inner shapes never enlarge the bounding box
    const id = 'k' + ++serial;
    this.out += `<clipPath id="${id}"><path d="${this.text(path)}"/></clipPath><g clip-path="url(#${id})">`;
    this.clips++;
    draw();
    this.clips--;
    this.out += '</g>';
  }

  // stops: [offset, colour, opacity]
  gradient(x1, y1, x2, y2, stops) {
    if (this.measure) return '';
    const id = 'g' + ++serial;
    this.out += `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="${x1.toFixed(1)}" y1="${y1.toFixed(1)}" x2="${x2.toFixed(1)}" `
      + `y2="${y2.toFixed(1)}">${stops.map(([o, s, alpha = 1]) => `<stop offset="${o}" stop-color="${s}"${alpha < 1 ? ` stop-opacity="${alpha}"` : ''}/>`).join('')}</linearGradient>`;
    return `url(#${id})`;
  }

  // A soft glow, brightest in the middle.
  glow(x, y, r, colour, alpha = 1) {
    const id = 'g' + ++serial, P = this.place(oval(x, y, r)), [a, b, c, d, e, f] = this.m.map(v => +v.toFixed(4));
    const stop = (o, v) => `<stop offset="${o}" stop-color="${colour}" stop-opacity="${+(alpha * v).toFixed(3)}"/>`;
    this.out += `<radialGradient id="${id}" gradientUnits="userSpaceOnUse" gradientTransform="matrix(${[a, b, c, d, e, f].join(' ')})" `
      + `cx="${x}" cy="${y}" r="${r}">${stop(0, 1)}${stop(.25, .72)}${stop(.5, .36)}${stop(.75, .11)}${stop(1, 0)}</radialGradient>`;
    this.rawFill(P, `url(#${id})`);
  }

  // Adds existing SVG markup, whose bounding box is [x0, y0, x1, y1].
  markup(svg, [x0, y0, x1, y1]) {
    this.extendBox(this.place([['M', x0, y0], ['L', x1, y0], ['L', x1, y1], ['L', x0, y1]]));
    this.out += `<g transform="matrix(${this.m.map(v => +v.toFixed(4)).join(' ')})">${svg}</g>`;
  }

  fill(path, colour, alpha) { this.rawFill(this.place(path), colour, alpha); }
  line(path, colour, w, alpha) { this.rawLine(this.place(path), colour, w * this.ink, alpha); } // w: in outline widths
  clip(path, draw) { this.rawClip(this.place(path), draw); }

  // A single gradient for the whole figure, so that joints are invisible.
  skin(c) {
    const h = this.h;
    if (c.flat) return c.main;
    if (c.rainbow) return this.gradient(-h * .4, -h, h * .4, 0, RAINBOW.map((_, i) => [i / 5, mix(this.hue(i), '#ffffff', .16)]));
    return this.gradient(-h * .35, -h, h * .3, 0, [[0, mix(c.main, c.light, .28)], [.45, c.main], [1, mix(c.main, c.dark, .22)]]);
  }
  hue(i, colour) { return this.c.rainbow ? RAINBOW[(i + this.c.rainbow) % 6] : colour; }

  // Outlined shape, lit from the upper left. Its shadow and light are copies of the outline, moved inwards.
  solid(path, colour, {open = path, shadow = 4.5, light = 2.2, ink = 1, inside} = {}) {
    const P = this.place(path), O = open === path ? P : this.place(open), g = this.ink / 2.4, s = shadow * g, l = light * g;
    if (ink) this.rawLine(O, this.c.ink, ink * this.ink * 2);
    this.rawFill(P, colour);
    this.rawClip(P, () => {
      if (inside) inside();
      if (s) this.rawLine(shift(O, -s * .71, -s * .71), this.c.dark, s * 2, .3);
      if (s) this.rawLine(shift(O, -s * .36, -s * .36), this.c.dark, s, .25);
      if (l) this.rawLine(shift(O, l * .71, l * .71), '#fffdf0', l * 2, .42);
    });
  }
}

