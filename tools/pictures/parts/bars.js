// Progress bars: troughs and their fills. A trough is as large as its picture; its fill ends 6 pixels inside it.
import {materials, mix} from '../kit/materials.js';
import {circle, rect} from '../kit/svg.js';
import {colourOf, middle, part, shrink} from './part.js';

const hollow = [
  [0, '#1c0e24'],
  [0.4, '#34203c'],
  [1, '#4d3454'],
];

part('trough', {rim: 'gold'}, (drawing, box, {rim}) => {
  const m = colourOf(rim),
    {x, y, w, h} = box,
    across = Math.min(w, h),
    r = across / 2,
    k = Math.min(1, across / 24);
  const ring = (inset, fill) => rect(x + inset, y + inset, w - 2 * inset, h - 2 * inset, r, {fill});
  drawing.add(
    ring(0, m.line),
    ring(1.8 * k, drawing.gradient('down', [0, m.light], [0.4, m.base], [1, m.deep])),
    ring(4.2 * k, m.line),
    ring(5.2 * k, drawing.gradient('down', ...hollow)),
  );
  return {...shrink(box, 6 * k), line: '#1d0f24'};
});

// inset: free pixels around the fill: 6 if its picture is as large as the trough's, 2 if it is 8 pixels smaller.
part('fill', {colour: 'green', inset: 2, to: ''}, (drawing, box, {colour, inset, to}) => {
  const {x, y, w, h} = shrink(box, inset),
    r = Math.min(w, h) / 2,
    c = colourOf(colour),
    upright = h > w;
  const body = to
    ? drawing.gradient('right', [0, c.base], [0.5, materials.yellow.base], [1, colourOf(to).base])
    : drawing.gradient(upright ? 'right' : 'down', [0, c.light], [0.45, c.base], [1, mix(c.base, c.deep, 0.7)]);
  drawing.add(rect(x, y, w, h, r, {fill: body, stroke: h > 8 ? c.line : 'none', strokeWidth: 1}));
  if (h > 8)
    drawing.add(
      upright
        ? rect(x + w * 0.16, y + r * 0.5, w * 0.28, h - r, w * 0.14, {fill: '#ffffff', fillOpacity: 0.6})
        : rect(x + r * 0.5, y + h * 0.14, w - r, h * 0.28, h * 0.14, {fill: '#ffffff', fillOpacity: 0.6}),
    );
});

// Ring-shaped progress bars. thick: thickness of the ring, as a share of the radius; the same for trough and fill.
const ringOf = ({w, h}, thick) => {
  const r = Math.min(w, h) / 2 - 2;
  return {radius: r * (1 - thick / 2), width: r * thick};
};

part('ring-trough', {colour: 'night', thick: 0.22}, (drawing, box, {colour, thick}) => {
  const [cx, cy] = middle(box),
    {radius, width} = ringOf(box, thick),
    c = colourOf(colour);
  drawing.add(
    circle(cx, cy, radius, {fill: 'none', stroke: c.line, strokeWidth: width + 2}),
    circle(cx, cy, radius, {
      fill: 'none',
      stroke: drawing.gradient('down', [0, c.dark], [1, c.light]),
      strokeWidth: width - 1,
    }),
  );
});

part('ring-fill', {colour: 'gold', thick: 0.22}, (drawing, box, {colour, thick}) => {
  const [cx, cy] = middle(box),
    {radius, width} = ringOf(box, thick),
    c = colourOf(colour);
  drawing.add(
    circle(cx, cy, radius, {fill: 'none', stroke: c.line, strokeWidth: width - 1}),
    circle(cx, cy, radius, {
      fill: 'none',
      stroke: drawing.gradient('down', [0, c.light], [0.5, c.base], [1, c.dark]),
      strokeWidth: width - 3,
    }),
    circle(cx, cy, radius + width * 0.18, {fill: 'none', stroke: '#ffffff', strokeOpacity: 0.5, strokeWidth: width * 0.16}),
  );
});

// Thin upright lines that divide a bar into equal parts. count: number of lines.
part('cuts', {count: 1}, (drawing, {x, y, w, h}, {count}) => {
  for (let i = 1; i <= count; i++) {
    const at = count === 1 ? x + w / 2 : x + (w * i) / (count + 1);
    drawing.add(
      rect(at - 1.5, y + 2, 3, h - 4, 1, {fill: '#2a1030', fillOpacity: 0.4}),
      rect(at - 1, y + 2, 2, h - 4, 1, {fill: '#ffffff', fillOpacity: 0.9}),
    );
  }
});
