// Wooden boards and their grain. The same seed gives the same board.
import {materials, mix} from '../kit/materials.js';
import {ellipse, path, rect, round} from '../kit/svg.js';
import {fittingSize, words} from '../kit/text.js';
import {insetRect, part, rimmed, withoutShadow} from './part.js';

const {wood} = materials;

function numbersFrom(seed) {
  let state = seed * 7919;
  return () => (state = (state * 16807) % 2147483647) / 2147483647;
}

// Draws long lines along the board and a few knots.
export function grain({x, y, w, h}, seed = 1, lines = Math.max(2, Math.round(h / 13)), colour = wood.deep, opacity = 0.3) {
  const next = numbersFrom(seed);
  let streaks = '',
    knots = '';
  for (let i = 0; i < lines; i++) {
    const level = y + (h * (i + 0.5)) / lines + (((next() - 0.5) * h) / lines) * 0.4;
    for (let from = x + next() * 40 - 20; from < x + w - 30;) {
      const length = Math.min(60 + next() * 150, x + w - 6 - from),
        bend = (next() - 0.5) * 4;
      if (from > x + 2 && length > 16) streaks += `M${round(from)} ${round(level)}q${round(length / 2)} ${round(bend)} ${round(length)} 0`;
      from += length + 40 + next() * 120;
    }
    if (next() < 0.35 && h / lines > 9 && w > 90) {
      const knot = x + 30 + next() * (w - 60),
        below = level + (h / lines) * 0.45;
      knots +=
        ellipse(knot, below, 6.5, 2.8, {fill: 'none', stroke: colour, strokeOpacity: opacity * 0.8, strokeWidth: 1.8}) +
        ellipse(knot, below, 2.4, 1, {fill: colour, fillOpacity: opacity});
    }
  }
  const look = {fill: 'none', strokeLinecap: 'round'};
  return (
    path(streaks, {...look, stroke: '#ffe2b0', strokeOpacity: opacity * 0.8, strokeWidth: 1.6, transform: 'translate(0 1.8)'}) +
    path(streaks, {...look, stroke: colour, strokeOpacity: opacity, strokeWidth: 2}) +
    knots
  );
}

// tone: base, or dark for white text. rim: thickness of the golden rim, 0 for none.
part('board', {tone: 'base', rim: 4, seed: 3, radius: 16}, (drawing, box, {tone, rim, seed, radius}) => {
  const plate = withoutShadow(box),
    k = Math.min(1, plate.h / 60);
  const face = rimmed(drawing, plate, Math.min(radius, plate.h * 0.3) + 2, {
    colour: wood,
    line: 1.4 + 1.6 * k,
    rim: rim * k,
    shadow: [5 * k, 4 * k, 0.4],
  });
  const tones =
    tone === 'dark'
      ? [mix(wood.dark, wood.deep, 0.35), mix(wood.deep, wood.line, 0.25), mix(wood.deep, wood.line, 0.6)]
      : [mix(wood.light, wood.base, 0.35), wood.base, mix(wood.base, wood.dark, 0.75)];
  drawing.add(
    insetRect(face, 0, {
      fill: drawing.gradient('down', [0, tones[0]], [0.5, tones[1]], [1, tones[2]]),
    }),
    `<g clip-path="${drawing.clip(rect(face.x, face.y, face.w, face.h, face.radius))}">`,
    grain(face, seed, undefined, undefined, tone === 'dark' ? 0.14 : 0.3),
    insetRect(face, 1, {
      fill: 'none',
      strokeWidth: 2.4 * k,
      stroke: drawing.gradient('down', [0, '#ffe9bd', tone === 'dark' ? 0.4 : 0.9], [0.4, '#ffe9bd', 0.05], [1, wood.deep, 0.6]),
    }),
    '</g>',
  );
  return {...face, line: wood.line};
});

// A word that looks carved into the wood on which the game shows the picture.
part('carving', {text: ''}, (drawing, {x, y, w, h}, {text}) => {
  const size = fittingSize(text, w * 0.96, h * 0.7),
    letters = (colour, lower) => words(x + w / 2, y + h / 2 + lower, text, {size, colour, outline: 0});
  drawing.add(letters('#f8cc90', 2), letters(wood.line, -1), letters(mix(wood.deep, wood.dark, 0.35), 0.4));
});
