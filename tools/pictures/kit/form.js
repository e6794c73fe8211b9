// Solid forms, lit from the upper left: body, dark band inside the lower right edge, light one inside the
// upper left, outline.
import {ink, mix} from './materials.js';
import {circle, ellipse, ellipsePath, group, path, rect, round, roundRectPath} from './svg.js';

// size: the form's shorter side, which determines the width of the bands. inside: markup drawn after the body and before
// the bands.
export function form(drawing, d, colour, {size = 60, line = 2.4, fill, inside = '', direction = 'slant', shine = 0.75} = {}) {
  const outline = colour.line ?? mix(colour.dark, ink, 0.6);
  const body =
    fill ??
    drawing.gradient(direction, [0, mix(colour.light, colour.base, 0.35)], [0.45, colour.base], [1, mix(colour.base, colour.dark, 0.55)]);
  const dark = size * 0.08,
    light = size * 0.045;
  const bands =
    path(d, {
      fill: 'none',
      stroke: colour.dark,
      strokeWidth: dark * 1.5,
      strokeOpacity: 0.55,
      transform: `translate(${round(-dark * 0.5)} ${round(-dark * 0.7)})`,
    }) +
    (shine
      ? path(d, {
          fill: 'none',
          stroke: colour.light,
          strokeWidth: light * 1.4,
          strokeOpacity: shine,
          transform: `translate(${round(light * 0.6)} ${round(light * 0.8)})`,
        })
      : '');
  return (
    path(d, {fill: body}) +
    `<g clip-path="${drawing.clip(path(d))}">${inside}${bands}</g>` +
    (line ? path(d, {fill: 'none', stroke: outline, strokeWidth: line, strokeLinejoin: 'round', strokeLinecap: 'round'}) : '')
  );
}

// The outline width for a motif of this size on the screen, in pixels.
const outlineFor = size => Math.min(4.2, 1.2 + size * 0.022);

// Draws motifs in a square from -50 to 50 around 0 0. All forms together get one dark outline.
export class Pen {
  #back = '';
  #front = '';

  constructor(drawing, line) {
    this.drawing = drawing;
    this.line = line;
  }

  // A motif at its place: draw(pen) in a square of `size` pixels around x, y.
  static motif(drawing, x, y, size, draw, {turn = 0, flip = false, shadow = true, opacity, outline = outlineFor(size)} = {}) {
    const pen = new Pen(drawing, (outline * 100) / size);
    draw(pen);
    const drop = shadow ? drawing.shadow(Math.min(5, 1.2 + size * 0.02), Math.min(4, 0.9 + size * 0.016), 0.4) : undefined;
    return group((pen.#back ? group(pen.#back, {filter: drop}) : '') + pen.#front, {x, y, scale: size / 100, turn, flip, opacity});
  }

  #outline(d, colour, look = {}) {
    const line = colour.line ?? ink;
    this.#back += path(d, {fill: line, stroke: line, strokeWidth: this.line * 2, strokeLinejoin: 'round', strokeLinecap: 'round', ...look});
  }

  form(d, colour, options = {}) {
    this.#outline(d, colour);
    this.#front += form(this.drawing, d, colour, {line: this.line * 0.75, ...options});
    return this;
  }
  // A flat facet or detail without a line around it. below: colour of an outline behind all forms, for parts at the motif's edge.
  flat(d, fill, {below, ...look} = {}) {
    if (below) this.#outline(d, {line: below});
    this.#front += path(d, {fill, ...look});
    return this;
  }
  // A stroke with outline: rods, ropes, arrows, letters made of lines.
  rod(d, colour, width, {fill} = {}) {
    const look = {fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round'};
    this.#back += path(d, {...look, stroke: colour.line, strokeWidth: width + this.line * 2});
    this.#front +=
      path(d, {...look, stroke: colour.line, strokeWidth: width + this.line * 0.4}) +
      path(d, {...look, stroke: fill ?? colour.base, strokeWidth: width}) +
      path(d, {
        ...look,
        stroke: colour.light,
        strokeWidth: width * 0.34,
        strokeOpacity: 0.8,
        transform: `translate(${round(-width * 0.14)} ${round(-width * 0.18)})`,
      });
    return this;
  }
  stroke(d, colour, width, look = {}) {
    this.#front += path(d, {fill: 'none', stroke: colour, strokeWidth: width, strokeLinecap: 'round', strokeLinejoin: 'round', ...look});
    return this;
  }
  ball(x, y, rx, ry, colour, options) {
    return this.form(ellipsePath(x, y, rx, ry), colour, {size: 2 * Math.min(rx, ry), ...options});
  }
  box(x, y, w, h, radius, colour, options) {
    return this.form(roundRectPath(x, y, w, h, radius), colour, {size: Math.min(w, h), ...options});
  }
  dot(x, y, rx, ry, fill, look = {}) {
    this.#front += ellipse(x, y, rx, ry, {fill, ...look});
    return this;
  }
  plate(x, y, w, h, radius, fill, look = {}) {
    this.#front += rect(x, y, w, h, radius, {fill, ...look});
    return this;
  }
  glint(x, y, rx, ry, turn = -38) {
    this.#front += group(ellipse(0, 0, rx, ry, {fill: '#ffffff', fillOpacity: 0.85}), {x, y, turn});
    return this;
  }
  markup(text) {
    this.#front += text;
    return this;
  }
  glow(r, colour, opacity = 0.8, x = 0, y = 0) {
    this.#front += circle(x, y, r, {
      fill: this.drawing.radial([0, colour, opacity], [0.4, colour, opacity * 0.55], [1, colour, 0]),
    });
    return this;
  }

  // Draws another motif in a square of `size` units around x, y. line: width of its outline, as a share of this motif's.
  place(x, y, size, draw, {turn = 0, flip = false, lean = 0, line = 1} = {}) {
    const pen = new Pen(this.drawing, (this.line * line * 100) / size);
    draw(pen);
    const at = {x, y, scale: size / 100, turn, flip, lean};
    this.#back += group(pen.#back, at);
    this.#front += group(pen.#back + pen.#front, at);
    return this;
  }
}
