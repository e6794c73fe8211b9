// Parts for presenting a dragon: its stand, the plaque with its name, the light from above.
import {Pen} from '../kit/form.js';
import {elements, legendary, materials, mix, rainbow, underWhite} from '../kit/materials.js';
import {around, ellipse, group, path, polygonPath, round, starPath} from '../kit/svg.js';
import {colourOf, part} from './part.js';

const {gold, marble} = materials;
const isRainbow = c => c === elements[legendary];
const goldAcross = drawing =>
  drawing.gradient('right', [0, gold.base], [0.2, gold.light], [0.5, gold.base], [0.85, gold.dark], [1, gold.deep]);

// The side of a round step whose top has its middle at x, y.
const stepSide = (x, y, rx, ry, high) =>
  `M${round(x - rx)} ${round(y)}A${round(rx)} ${round(ry)} 0 0 0 ${round(x + rx)} ${round(y)}v${round(high)}` +
  `A${round(rx)} ${round(ry)} 0 0 1 ${round(x - rx)} ${round(y + high)}Z`;

function jewel(x, y, w, h, c) {
  const tips = [[x, y - h], [x + w, y], [x, y + h], [x - w, y]];
  return (
    path(polygonPath(tips), {fill: gold.line, stroke: gold.line, strokeWidth: h * 0.62, strokeLinejoin: 'round'}) +
    path(polygonPath(tips), {fill: c.base, stroke: gold.base, strokeWidth: h * 0.3, strokeLinejoin: 'round'}) +
    path(polygonPath([[x, y - h * 0.75], [x, y], [x - w * 0.75, y]]), {fill: '#ffffff'}) +
    path(polygonPath([[x, y + h * 0.75], [x, y], [x + w * 0.75, y]]), {fill: c.dark})
  );
}

// Two round steps of marble. The upper one has a jewelled band and an inlaid star in the colour; its top has
// its middle at 30 % of the height. Drawn 400 x 170.
part('dais', {colour: 'gold'}, (drawing, box, {colour}) => {
  const c = colourOf(colour),
    x = 200,
    [top, rx, ry, high] = [51, 164, 42, 30],
    [lowTop, lowRx, lowRy, lowHigh] = [84, 190, 52, 16];
  const line = {stroke: marble.line, strokeWidth: 2.6, strokeLinejoin: 'round'},
    goldLine = {...line, stroke: gold.line};
  const band = isRainbow(c)
    ? drawing.gradient('right', ...rainbow)
    : drawing.gradient('right', [0, c.dark], [0.2, c.base], [0.55, c.dark], [1, c.deep]);
  const stone = drawing.gradient('slant', [0, marble.light], [0.55, marble.base], [1, mix(marble.base, marble.dark, 0.7)]);
  const jewels = [-66, -44, -22, 0, 22, 44, 66].map(degrees => {
    const angle = (degrees * Math.PI) / 180;
    return jewel(x + rx * Math.sin(angle), top + ry * Math.cos(angle) + high / 2, 3 + 7 * Math.cos(angle), 8.5, {...c, base: c.light});
  });
  const inlay =
    ellipse(0, 0, 132, 132, {fill: drawing.radial([0, mix(c.light, '#ffffff', 0.7)], [0.7, c.light], [1, mix(c.light, c.base, 0.6)])}) +
    path(starPath(0, 0, 124, 8, 0.5), {fill: '#ffffff', fillOpacity: 0.6, stroke: c.base, strokeWidth: 4, strokeLinejoin: 'round'}) +
    around(0, 0, 104, 8, -67.5).map(([a, b]) => ellipse(a, b, 8, 10, {fill: gold.base})).join('') +
    ellipse(0, 0, 132, 132, {fill: 'none', stroke: gold.dark, strokeWidth: 7});
  const whole =
    ellipse(x + 4, lowTop + lowHigh + 8, lowRx - 2, lowRy, {fill: '#2a1030', fillOpacity: 0.45, filter: drawing.blur(3.5)}) +
    path(stepSide(x, lowTop, lowRx, lowRy, lowHigh), {
      fill: drawing.gradient('right', [0, marble.deep], [0.2, marble.dark], [0.6, marble.deep], [1, marble.line]),
      ...line,
    }) +
    ellipse(x, lowTop, lowRx, lowRy, {fill: stone, ...line}) +
    ellipse(x + 4, top + high + 4, rx + 6, ry + 3, {fill: marble.deep, fillOpacity: 0.5, filter: drawing.blur(2)}) +
    path(stepSide(x, top + high - 3, rx + 3, ry + 1, 5), {fill: goldAcross(drawing), ...goldLine}) +
    path(stepSide(x, top, rx, ry, high - 3), {fill: band, ...line, stroke: c.line}) +
    jewels.join('') +
    path(stepSide(x, top - 2, rx + 4, ry + 1, 6), {fill: goldAcross(drawing), ...goldLine}) +
    ellipse(x, top - 2, rx + 4, ry + 1, {fill: drawing.gradient('slant', [0, gold.light], [1, gold.base]), ...goldLine}) +
    ellipse(x, top - 2, rx - 6, ry - 4, {fill: stone, stroke: gold.deep, strokeWidth: 1.6}) +
    `<g transform="translate(${x} ${top - 2}) scale(1 0.23)">${inlay}</g>`;
  drawing.add(group(whole, {x: box.x, y: box.y, scale: box.w / 400}));
});

// A golden dragon's wing that grows to the left from 0 0.
function goldenWing(pen) {
  pen.form('M8 -14C-10 -40 -40 -46 -66 -40C-56 -30 -54 -22 -56 -12C-44 -12 -38 -4 -38 8C-28 6 -20 14 -18 26C-8 20 2 20 8 24Z', gold, {size: 50});
  pen.stroke('M4 -6C-14 -28 -38 -36 -58 -37M2 -2C-16 -16 -36 -18 -50 -15M2 2C-10 -4 -24 -2 -34 4M2 6C-6 8 -12 14 -16 20', gold.deep, 2.2);
}

// A plaque with pointed ends between two golden wings, dark enough for white words. Drawn 560 x 112.
part('plaque', {colour: 'violet'}, (drawing, box, {colour}) => {
  const c = colourOf(colour);
  const outline = inset => {
    const [left, right, up, down] = [62 + inset * 1.2, 498 - inset * 1.2, 12 + inset, 96 - inset];
    return (
      `M${left} 54C${left + 14} 46 ${left + 8} ${up} ${left + 40} ${up}H${right - 40}C${right - 8} ${up} ${right - 14} 46 ${right} 54` +
      `C${right - 14} 62 ${right - 8} ${down} ${right - 40} ${down}H${left + 40}C${left + 8} ${down} ${left + 14} 62 ${left} 54Z`
    );
  };
  const face = isRainbow(c)
    ? drawing.gradient('right', [0, '#c42c86'], [0.5, '#7a34c0'], [1, '#2c50c8'])
    : drawing.gradient('down', [0, mix(c.dark, c.base, 0.35)], [0.5, mix(c.dark, c.line, 0.15)], [1, underWhite(c.deep)]);
  const whole =
    [false, true].map(flip => Pen.motif(drawing, flip ? 482 : 78, 54, 108, goldenWing, {flip, outline: 2.4})).join('') +
    path(outline(0), {fill: gold.line, filter: drawing.shadow(5, 3, 0.45)}) +
    path(outline(2.6), {fill: drawing.gradient('down', [0, gold.light], [0.3, gold.base], [1, gold.deep])}) +
    path(outline(7), {fill: c.line}) +
    path(outline(8.5), {fill: face}) +
    path(outline(10.5), {fill: 'none', stroke: drawing.gradient('down', [0, c.light, 0.8], [0.5, c.light, 0.1], [1, c.light, 0.3]), strokeWidth: 2});
  drawing.add(group(whole, {x: box.x, y: box.y, scale: box.w / 560}));
});

// A cone of light from above.
part('spotlight', {colour: 'gold', opacity: 0.26}, (drawing, {x, y, w, h}, {colour, opacity}) => {
  const {light} = colourOf(colour);
  for (const share of [0.42, 0.26])
    drawing.add(
      path(polygonPath([[x + w * (0.5 - share / 4), y], [x + w * (0.5 + share / 4), y], [x + w * (0.5 + share), y + h], [x + w * (0.5 - share), y + h]]), {
        fill: drawing.gradient('down', [0, light, 0], [0.12, light, opacity], [0.8, light, opacity * 0.5], [1, light, 0]),
        filter: drawing.blur(w * 0.02),
      }),
    );
});
