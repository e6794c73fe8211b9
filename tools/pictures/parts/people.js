// Portraits and figures of people.
import {Pen} from '../kit/form.js';
import {materials, mix} from '../kit/materials.js';
import {circle} from '../kit/svg.js';
import {motifs} from '../motifs/motif.js';
import {backOf, bust, wizardFigure} from '../world/people.js';
import {middle, part} from './part.js';

const {gold} = materials;

// A round picture in a golden rim. of: a person, or dragon-KIND.
part('portrait', {of: 'knight', colour: ''}, (drawing, box, {of, colour}) => {
  const [cx, cy] = middle(box),
    r = Math.min(box.w, box.h) / 2 - 5,
    k = r / 95,
    dragon = of.startsWith('dragon-') && of.slice(7),
    back = colour ? materials[colour] : backOf(of);
  drawing.add(
    circle(cx, cy, r, {fill: gold.line, filter: drawing.shadow(2.4, 2, 0.4)}),
    circle(cx, cy, r - 3 * k, {fill: drawing.gradient('down', [0, gold.light], [0.3, gold.base], [1, gold.deep])}),
    circle(cx, cy, r - 10 * k, {fill: gold.line}),
    circle(cx, cy, r - 12 * k, {fill: drawing.radialAt(0.5, 0.35, 0.7, [0, mix(back.light, '#ffffff', 0.4)], [1, back.base])}),
    `<g clip-path="${drawing.clip(circle(cx, cy, r - 12 * k))}">`,
    dragon
      ? Pen.motif(drawing, cx, cy + 12 * k, 150 * k, pen => motifs.get('dragon-head')(pen, dragon), {shadow: false})
      : Pen.motif(drawing, cx, cy + 14 * k, 92 * k, pen => bust(pen, of), {shadow: false, outline: 2.6 * k}),
    '</g>',
  );
});

part('wizard', {}, (drawing, box) => {
  const k = box.w / 240;
  drawing.add(Pen.motif(drawing, box.x + 121 * k, box.y + box.h - 4, 100 * k, wizardFigure, {shadow: false, outline: 2.8 * k}));
});
