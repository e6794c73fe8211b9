// Windows and sheets. A window has a golden rim, a frame of wood or coloured lacquer, golden corners and a plain inside.
import {materials, mix, underWhite} from '../kit/materials.js';
import {circle, ellipse, group, path, rect} from '../kit/svg.js';
import {colourOf, insetRect, part, rimmed, shrink, withoutShadow} from './part.js';
import {foldedRibbon} from './ribbon.js';
import {grain} from './wood.js';

const {gold, wood, paper} = materials;

// The gradient stops of a plain background: paper and white for dark text, all others dark enough for white text.
export function plainStops(name) {
  if (name === 'paper')
    return [
      [0, '#ffe9bf'],
      [0.12, paper.base],
      [0.7, paper.light],
      [1, '#ffedc9'],
    ];
  if (name === 'white')
    return [
      [0, '#f4ecf4'],
      [0.15, '#ffffff'],
      [1, '#fff8f0'],
    ];
  if (name === 'night')
    return [
      [0, '#2e1660'],
      [0.3, '#3f2080'],
      [1, '#55309c'],
    ];
  if (name === 'wood')
    return [
      [0, '#3d2018'],
      [0.3, '#542d1d'],
      [1, '#6a3c24'],
    ];
  const c = colourOf(name);
  return [
    [0, mix(c.deep, c.line, 0.75)],
    [0.3, mix(c.deep, c.line, 0.45)],
    [1, mix(c.deep, c.dark, 0.25)],
  ].map(([at, tone]) => [at, underWhite(tone)]);
}
const isLight = name => name === 'paper' || name === 'white';

function innerShade(drawing, {x, y, w, h}, radius, light, size = 18) {
  return (
    `<g clip-path="${drawing.clip(rect(x, y, w, h, radius))}">` +
    rect(x - 8, y - 8, w + 16, h + 20, radius + 8, {
      fill: 'none',
      stroke: light ? '#8a4a20' : '#12061a',
      strokeOpacity: 0.38,
      strokeWidth: size,
      filter: drawing.blur(size / 3),
    }) +
    '</g>'
  );
}

// The golden cap of the upper left corner. turn: degrees by which the caller rotates it for another corner; the light
// still comes from above.
function corner(drawing, turn) {
  const lit = {0: [0, 0, 1, 1], 90: [0, 1, 1, 0], 180: [1, 1, 0, 0], 270: [1, 0, 0, 1]}[turn];
  return (
    path('M1 60C-3 22 22 -3 60 1C66 2 66 9 62 12C54 18 52 24 50 32C46 46 44 48 32 50C24 52 18 54 12 62C9 66 2 66 1 60Z', {
      fill: drawing.gradient(lit, [0, gold.light], [0.4, gold.base], [1, gold.dark]),
      stroke: gold.line,
      strokeWidth: 3,
      strokeLinejoin: 'round',
    }) +
    path(turn === 180 ? 'M10 50C5 38 12 16 50 9' : 'M9 44C10 26 24 11 46 9', {
      fill: 'none',
      stroke: '#fffbe0',
      strokeWidth: 3.6,
      strokeLinecap: 'round',
      strokeOpacity: {0: 0.95, 180: 0.25}[turn] ?? 0.5,
    }) +
    circle(25, 25, 9.5, {fill: gold.line, opacity: 0.8}) +
    circle(25, 25, 7, {
      fill: drawing.gradient(lit, [0, '#ff9a86'], [0.5, '#e93c44'], [1, '#8c1630']),
    })
  );
}

// Panels write their title this far below the picture's upper edge.
const titleLine = 40,
  titleHeight = 62;

// Draws the folded ribbon of a title and returns the y of its lower edge. Its tails leave the corners free for the close button.
function titleRibbon(drawing, box, c) {
  const w = Math.min(box.w * 0.64, 440),
    bow = 6;
  const band = {x: box.x + (box.w - w) / 2, y: box.y + titleLine - titleHeight / 2 + bow * 0.7, w, h: titleHeight};
  foldedRibbon(drawing, band, c, {bow, fold: 13, tail: Math.min(44, box.w * 0.075), seam: 0.09});
  return band.y + band.h;
}

// Only the ribbon of a window's title, for windows with a picture inside.
part('title', {colour: 'red'}, (drawing, box, {colour}) => {
  titleRibbon(drawing, box, colourOf(colour));
});

// The background inside a window: plain for paper and white; other colours are lighter in the middle and have a faint
// quilted pattern.
function ground(drawing, hole, radius, name) {
  const {x, y, w, h} = hole,
    fill = paint => rect(x, y, w, h, radius, {fill: paint});
  if (isLight(name)) return fill(drawing.gradient('down', ...plainStops(name)));
  const c = colourOf(name === 'night' ? 'violet' : name),
    [edge, middle] = richTones[name] ?? [underWhite(mix(c.deep, c.line, 0.55)), underWhite(c.dark)];
  const step = 56,
    quilt = [];
  for (let row = 0; row * step * 0.5 < h + step; row++)
    for (let column = -Math.ceil(w / step / 2) - 1; column * step < w / 2 + step; column++)
      if (row % 2 === 0)
        quilt.push(
          `M${x + w / 2 + column * step} ${y + (row * step) / 2 - step / 2}l${step / 2} ${step / 2}l${-step / 2} ${step / 2}l${-step / 2} ${-step / 2}Z`,
        );
  return (
    fill(edge) +
    `<g clip-path="${drawing.clip(rect(x, y, w, h, radius))}">` +
    ellipse(x + w / 2, y + h * 0.48, w * 0.47, h * 0.44, {fill: middle, filter: drawing.blur(Math.min(w, h) * 0.13)}) +
    path(quilt.join(''), {fill: '#ffffff', opacity: 0.045}) +
    '</g>' +
    rect(x + 9, y + 9, w - 18, h - 18, Math.max(4, radius - 6), {fill: 'none', stroke: gold.base, strokeOpacity: 0.3, strokeWidth: 1.6})
  );
}
// Colours at the edge and in the middle of the most common backgrounds.
const richTones = {
  night: ['#3a1c78', '#6a3cb8'],
  blue: ['#123f8c', '#1c6cc4'],
  wood: ['#542a18', '#8a4e28'],
};

// title: colour of a ribbon for the title. frame: thickness; 0 makes it depend on the size. hollow: the inside stays transparent.
part(
  'window',
  {inside: 'night', rim: 'wood', title: '', frame: 0, corners: 'yes', seed: 5, hollow: 'no'},
  (drawing, box, {inside, rim, title, frame, corners, seed, hollow}) => {
    const small = Math.min(1, Math.min(box.w, box.h) / 420),
      c = colourOf(rim);
    const {x, y, w, h} = shrink(box, 10 * small, title ? 18 : 6 * small, 10 * small, 20 * small);
    const r = 18 + 20 * small,
      f = (frame || Math.round(12 + 12 * small)) + 10,
      ir = Math.max(10, r - f * 0.6);
    const hole = {x: x + f, y: y + f, w: w - 2 * f, h: h - 2 * f};
    const around =
      hollow === 'yes'
        ? {
            mask: drawing.mask(
              rect(box.x, box.y, box.w, box.h, 0, {fill: '#ffffff'}) + rect(hole.x, hole.y, hole.w, hole.h, ir, {fill: '#000000'}),
            ),
          }
        : {};
    let out =
      rect(x, y, w, h, r, {fill: c.line, filter: drawing.shadow(10 * small, 9 * small, 0.5)}) +
      rect(x + 3, y + 3, w - 6, h - 6, r - 3, {
        fill: drawing.gradient('down', [0, gold.light], [0.12, gold.base], [0.8, gold.dark], [1, gold.deep]),
      }) +
      rect(x + 8, y + 8, w - 16, h - 16, r - 8, {fill: c.line}) +
      rect(x + 10, y + 10, w - 20, h - 20, r - 10, {
        fill: drawing.gradient('down', [0, mix(c.light, c.base, 0.3)], [0.1, c.base], [0.85, mix(c.base, c.dark, 0.5)], [1, c.dark]),
      });
    if (c === wood) {
      const side = {x: 0, y: 0, w: h - 60, h: f - 12};
      out +=
        `<g clip-path="${drawing.clip(rect(x + 9, y + 9, w - 18, h - 18, r - 9))}">` +
        grain({x: x + 10, y: y + 10, w: w - 20, h: f - 10}, seed, 2) +
        grain({x: x + 10, y: y + h - f, w: w - 20, h: f - 10}, seed + 1, 2) +
        group(grain(side, seed + 2, 2), {x: x + f - 2, y: y + 30, turn: 90}) +
        group(grain(side, seed + 3, 2), {x: x + w - 10, y: y + 30, turn: 90}) +
        '</g>';
    }
    out +=
      rect(x + 11, y + 11, w - 22, h - 22, r - 11, {
        fill: 'none',
        strokeWidth: 3,
        stroke: drawing.gradient(
          'slant',
          [0, mix(c.light, '#ffffff', 0.5), 0.95],
          [0.3, c.light, 0.55],
          [0.6, c.deep, 0.1],
          [1, c.deep, 0.8],
        ),
      }) +
      rect(hole.x - 5, hole.y - 5, hole.w + 10, hole.h + 10, ir + 5, {fill: c.line}) +
      rect(hole.x - 3.5, hole.y - 3.5, hole.w + 7, hole.h + 7, ir + 3.5, {
        fill: drawing.gradient('down', [0, gold.dark], [0.5, gold.base], [1, gold.light]),
      }) +
      rect(hole.x - 1, hole.y - 1, hole.w + 2, hole.h + 2, ir + 1, {fill: c.line});
    drawing.add(group(out, around));
    if (hollow !== 'yes') drawing.add(ground(drawing, hole, ir, inside), innerShade(drawing, hole, ir, isLight(inside)));
    if (corners === 'yes')
      for (const [a, b, turn] of [
        [x, y, 0],
        [x + w, y, 90],
        [x + w, y + h, 180],
        [x, y + h, 270],
      ])
        drawing.add(group(corner(drawing, turn), {x: a, y: b, turn, scale: Math.max(0.5, small)}));
    if (!title) return {...hole, line: c.line};
    const low = titleRibbon(drawing, box, colourOf(title));
    return {...hole, y: low, h: hole.y + hole.h - low, line: c.line};
  },
);

// The perforated edges of a film, down both sides of a window's inside.
part('film-edges', {width: 22}, (drawing, box, {width}) => {
  const holes = Math.floor((box.h - 20) / width),
    step = (box.h - 20) / holes;
  for (const x of [box.x + 2, box.x + box.w - width - 2]) {
    drawing.add(rect(x, box.y, width, box.h - 12, 5, {fill: '#1c1030'}));
    for (let i = 0; i < holes; i++) drawing.add(rect(x + width * 0.25, box.y + 4 + (i + 0.25) * step, width / 2, step / 2, 2, {fill: paper.light}));
  }
  return box;
});

// A window's background without its frame.
part('quilt', {colour: 'night'}, (drawing, box, {colour}) => {
  drawing.add(ground(drawing, box, 16, colour));
});

// A sheet or tray with a thin rim.
part('sheet', {inside: 'paper', rim: 'gold', radius: 22}, (drawing, box, {inside, rim, radius}) => {
  const plate = withoutShadow(box, 4, 3, 8),
    metal = colourOf(rim),
    k = Math.min(1, plate.h / 90);
  const face = rimmed(drawing, plate, Math.min(radius, plate.h * 0.3), {
    colour: metal,
    metal,
    line: 1.2 + 1.6 * k,
    rim: 1 + 2 * k,
    shadow: [5 * k, 4 * k, 0.4],
  });
  drawing.add(
    insetRect(face, 0, {fill: drawing.gradient('down', ...plainStops(inside))}),
    innerShade(drawing, face, face.radius, isLight(inside), 4 + 10 * k),
  );
  return {...face, line: isLight(inside) ? paper.line : metal.line};
});

// A dark hollow for rows and slots.
part('inset', {colour: 'night', opacity: 0.85, radius: 18}, (drawing, box, {colour, opacity, radius}) => {
  const {x, y, w, h} = shrink(box, 1),
    r = Math.min(radius, h * 0.35, w * 0.35),
    c = colourOf(colour);
  drawing.add(
    rect(x, y, w, h, r, {
      fill: drawing.gradient('down', [0, mix(c.dark, c.line, 0.5), opacity], [1, mix(c.base, c.dark, 0.6), opacity]),
    }),
    rect(x + 1, y + 1, w - 2, h - 2, r - 1, {
      fill: 'none',
      strokeWidth: 2,
      stroke: drawing.gradient('down', [0, '#12061a', 0.6], [0.6, '#ffffff', 0.06], [1, '#ffffff', 0.3]),
    }),
  );
  return {...shrink(box, 4), line: '#1d0f24'};
});

// Bars across the screen: their outer edges run out of the picture. side: top or bottom.
part('bar', {colour: 'wood', side: 'top', stripes: 0}, (drawing, box, {colour, side, stripes}) => {
  const {x, y, w, h} = box,
    c = colourOf(colour),
    top = side === 'top',
    deep = h * 0.07;
  // The visible edge is slightly curved outwards.
  const edge = inset =>
    top
      ? `M${x - 20} ${y - 20}H${x + w + 20}V${y + h - 20 - deep - inset}Q${x + w / 2} ${y + h - 20 + deep - inset} ${x - 20} ${y + h - 20 - deep - inset}Z`
      : `M${x - 20} ${y + h + 20}H${x + w + 20}V${y + 14 + deep + inset}Q${x + w / 2} ${y + 14 - deep + inset} ${x - 20} ${y + 14 + deep + inset}Z`;
  const inner = {x, y: top ? y : y + 22, w, h: h - 32};
  drawing.add(
    path(edge(0), {fill: c.line, stroke: c.line, strokeWidth: 7, filter: drawing.shadow(top ? 6 : -3, 5, 0.45)}),
    path(edge(0), {
      fill: drawing.gradient('right', [0, gold.dark], [0.3, gold.light], [0.7, gold.base], [1, gold.dark]),
    }),
    path(edge(6), {fill: c.line}),
    path(edge(8.5), {
      fill: drawing.gradient(
        'down',
        ...(top
          ? [
              [0, mix(c.light, c.base, 0.5)],
              [0.5, c.base],
              [1, mix(c.base, c.dark, 0.8)],
            ]
          : [
              [0, c.base],
              [1, c.dark],
            ]),
      ),
    }),
  );
  if (c === wood) drawing.add(grain({x, y: inner.y + 4, w, h: inner.h - 10}, 21));
  // Tent cloth with `stripes` light stripes.
  const step = w / stripes,
    cloth = Array.from({length: stripes}, (_, i) => rect(x + step * (i + 0.25), y, step / 2, h, 0, {fill: '#fff3dc', fillOpacity: 0.92}));
  if (stripes) drawing.add(`<g clip-path="${drawing.clip(path(edge(8.5)))}">${cloth.join('')}</g>`);
  drawing.add(path(edge(11), {fill: 'none', stroke: '#ffffff', strokeOpacity: 0.2, strokeWidth: 2}));
  return {...inner, line: c.line};
});
