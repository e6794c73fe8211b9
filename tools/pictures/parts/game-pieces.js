// Pieces of the minigames, as large as their picture.
import {Pen} from '../kit/form.js';
import {materials, mix} from '../kit/materials.js';
import {circle, rect} from '../kit/svg.js';
import {words} from '../kit/text.js';
import {motifs} from '../motifs/motif.js';
import {pieces} from '../world/game-pieces.js';
import {colourOf, middle, part} from './part.js';

part('piece', {name: 'boulder'}, (drawing, box, {name}) => {
  if (!pieces[name]) throw new Error(`no piece ${name}`);
  drawing.add(Pen.motif(drawing, box.x, box.y, 100, pen => pieces[name](pen, box.w, box.h), {shadow: false, outline: 2.4}));
});

// A square dug into the ground of the mine.
part('dug', {}, (drawing, {x, y, w, h}) => {
  const c = materials.soil;
  drawing.add(
    rect(x + 2, y + 2, w - 4, h - 4, 10, {fill: c.line}),
    rect(x + 4, y + 4, w - 8, h - 8, 8, {fill: drawing.gradient('down', [0, '#2c1a20'], [0.25, '#46302c'], [1, '#5c4034'])}),
    ...[
      [0.24, 0.8],
      [0.78, 0.72],
      [0.7, 0.24],
    ].map(([a, b]) => circle(x + w * a, y + h * b, 3.4, {fill: c.base, fillOpacity: 0.5})),
  );
});
part('digit', {text: '1', colour: 'blue'}, (drawing, box, {text, colour}) => {
  const [cx, cy] = middle(box),
    c = colourOf(colour);
  drawing.add(words(cx, cy - 1, String(text), {size: box.h * 0.7, colour: mix(c.light, c.base, 0.4), line: c.line}));
});

// A round tile with a faint sign, on which an icon is drawn.
part('round-tile', {colour: 'grey'}, (drawing, box, {colour}) => {
  const [cx, cy] = middle(box),
    r = Math.min(box.w, box.h) / 2 - 4,
    c = colourOf(colour),
    element = Number(colour) || 0;
  drawing.add(
    circle(cx, cy - 1, r, {fill: c.line, filter: drawing.shadow(2.4, 2, 0.4)}),
    circle(cx, cy - 1, r - 2.6, {fill: drawing.gradient('down', [0, c.light], [1, c.dark])}),
    circle(cx, cy - 1, r - 7, {fill: drawing.radialAt(0.5, 0.3, 0.8, [0, mix(c.light, c.base, 0.5)], [1, mix(c.base, c.dark, 0.5)])}),
    Pen.motif(drawing, cx, cy, r * 1.5, pen => (element ? motifs.get('symbol')(pen, String(element)) : motifs.get('paw')(pen)), {
      shadow: false,
      opacity: 0.22,
    }),
  );
});
