// Wooden boards and their grain. The same seed gives the same board.
import {materials, mix} from '../kit/materials.js';
import {ellipse, path, rect, round} from '../kit/svg.js';
import {part, shrink, withoutShadow} from './part.js';

const {wood, gold} = materials;

function numbersFrom(seed) {
  let state = seed * 7919;
  return () => (state = state * 16807 % 2147483647) / 2147483647;
}

// Long lines along the board, with a knot now and then.
export function grain({x, y, w, h}, seed = 1, lines = Math.max(2, Math.round(h / 13)), colour = wood.deep, opacity = .3) {
  const next = numbersFrom(seed);
  let streaks = '', knots = '';
  for (let i = 0; i < lines; i++) {
    const level = y + h * (i + .5) / lines + (next() - .5) * h / lines * .4;
    for (let from = x + next() * 40 - 20; from < x + w - 30;) {
      const length = Math.min(60 + next() * 150, x + w - 6 - from), bend = (next() - .5) * 4;
      if (from > x + 2 && length > 16) streaks += `M${round(from)} ${round(level)}q${round(length / 2)} ${round(bend)} ${round(length)} 0`;
      from += length + 40 + next() * 120;
    }
    if (next() < .35 && h / lines > 9 && w > 90) {
      const knot = x + 30 + next() * (w - 60), below = level + h / lines * .45;
      knots += ellipse(knot, below, 6.5, 2.8, {fill: 'none', stroke: colour, strokeOpacity: opacity * .8, strokeWidth: 1.8})
        + ellipse(knot, below, 2.4, 1, {fill: colour, fillOpacity: opacity});
    }
  }
  const look = {fill: 'none', strokeLinecap: 'round'};
  return path(streaks, {...look, stroke: '#ffe2b0', strokeOpacity: opacity * .8, strokeWidth: 1.6, transform: 'translate(0 1.8)'})
    + path(streaks, {...look, stroke: colour, strokeOpacity: opacity, strokeWidth: 2}) + knots;
}

// tone: base, or dark for white text. rim: thickness of the golden rim, 0 for none.
part('board', {tone: 'base', rim: 4, seed: 3, radius: 16}, (drawing, box, {tone, rim, seed, radius}) => {
  const plate = withoutShadow(box), k = Math.min(1, plate.h / 60), edge = rim * k, line = 1.4 + 1.6 * k;
  const inner = shrink(plate, line + edge), r = Math.min(radius, plate.h * .3);
  const faces = tone === 'dark' ? [mix(wood.dark, wood.deep, .35), mix(wood.deep, wood.line, .25), mix(wood.deep, wood.line, .6)]
    : [mix(wood.light, wood.base, .35), wood.base, mix(wood.base, wood.dark, .75)];
  drawing.add(rect(plate.x, plate.y, plate.w, plate.h, r + 2, {fill: wood.line, filter: drawing.shadow(5 * k, 4 * k, .4)}));
  if (rim) drawing.add(
    rect(plate.x + line, plate.y + line, plate.w - 2 * line, plate.h - 2 * line, r, {fill: drawing.gradient([[0, gold.light], [.3, gold.base], [.75, gold.dark], [1, gold.deep]])}),
    rect(inner.x - 1.5, inner.y - 1.5, inner.w + 3, inner.h + 3, r - edge + 1.5, {fill: wood.line}));
  drawing.add(rect(inner.x, inner.y, inner.w, inner.h, r - edge, {fill: drawing.gradient([[0, faces[0]], [.5, faces[1]], [1, faces[2]]])}),
    `<g clip-path="${drawing.clip(rect(inner.x, inner.y, inner.w, inner.h, r - edge))}">`,
    grain(inner, seed, undefined, undefined, tone === 'dark' ? .14 : .3),
    rect(inner.x + 1, inner.y + 1, inner.w - 2, inner.h - 2, r - edge - 1, {fill: 'none', strokeWidth: 2.4 * k,
      stroke: drawing.gradient([[0, '#ffe9bd', tone === 'dark' ? .4 : .9], [.4, '#ffe9bd', .05], [1, wood.deep, .6]])}), '</g>');
  return {...inner, line: wood.line};
});

// Upright boards side by side, as in a wall.
export function planks(drawing, {x, y, w, h}, count, seed = 5) {
  const board = w / count;
  let out = '';
  for (let i = 0; i < count; i++) {
    out += rect(x + i * board + 1, y, board - 2, h, 3, {fill: i % 2 ? '#ffffff' : '#2a0f14', fillOpacity: .05})
      + `<g transform="translate(${round(x + (i + 1) * board - 3)} ${round(y + 4)}) rotate(90)">` + grain({x: 0, y: 0, w: h - 8, h: board - 6}, seed + i, 3, '#2a0f14', .16) + '</g>';
    if (i) out += path(`M${round(x + i * board)} ${y}v${h}`, {stroke: '#2a0f14', strokeOpacity: .5, strokeWidth: 3});
  }
  return out;
}
