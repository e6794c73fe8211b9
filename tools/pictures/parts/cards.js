// The elements of lists: cards, rows, cells, frames and tabs.
import {elements, legendary, materials, mix, rainbow, underWhite} from '../kit/materials.js';
import {around, ellipse, path, polygonPath, rect, round} from '../kit/svg.js';
import {colourOf, insetRect, part, rimmed, shrink, withoutShadow} from './part.js';
import {plainStops} from './windows.js';

const {gold, wood, paper} = materials;
const goldRim = drawing => drawing.gradient('down', [0, gold.light], [0.15, gold.base], [0.8, gold.dark], [1, gold.deep]);
const isRainbow = c => c === elements[legendary];

// Draws a card's coloured body with a metal rim. Returns the area inside the rim.
function cardBody(drawing, box, c, {radius = 26, metal = gold} = {}) {
  const plate = withoutShadow(box, 4, 3, 9),
    k = Math.min(1, Math.min(plate.w, plate.h) / 120);
  const face = rimmed(drawing, plate, Math.min(radius, plate.w * 0.12, plate.h * 0.2), {
    colour: c,
    metal,
    line: 1.4 + 1.6 * k,
    rim: 4 * k,
    shadow: [6 * k, 5 * k, 0.45],
  });
  const fill = isRainbow(c)
    ? drawing.gradient('slant', ...rainbow)
    : drawing.gradient('down', [0, mix(c.light, c.base, 0.3)], [0.4, c.base], [1, mix(c.base, c.dark, 0.75)]);
  drawing.add(
    insetRect(face, 0, {fill}),
    insetRect(face, 1, {
      fill: 'none',
      strokeWidth: 2.2 * k,
      stroke: drawing.gradient('down', [0, mix(c.light, '#ffffff', 0.5), 0.95], [0.3, c.light, 0.2], [1, c.dark, 0.6]),
    }),
  );
  return face;
}

// Draws a bright background for a creature, clipped to round corners: sky in the card's colour, rays and ground.
function stage(drawing, box, c, radius, ground = true) {
  const {x, y, w, h} = box,
    cx = x + w / 2,
    cy = y + h * 0.5,
    reach = Math.hypot(w, h) * 0.62;
  const sky = isRainbow(c)
    ? drawing.gradient('down', [0, '#8f7cf2'], [0.5, '#ffa3cf'], [1, '#ffe6a6'])
    : drawing.gradient('down', [0, mix(c.base, c.light, 0.25)], [0.5, mix(c.light, '#ffffff', 0.25)], [1, mix(c.light, '#ffffff', 0.5)]);
  const tips = around(cx, cy, reach, 24, -97),
    rays = Array.from({length: 12}, (_, i) => polygonPath([[cx, cy], tips[2 * i], tips[2 * i + 1]])).join('');
  drawing.add(
    rect(x - 2.5, y - 2.5, w + 5, h + 5, radius + 2.5, {fill: c.line}),
    `<g clip-path="${drawing.clip(rect(x, y, w, h, radius))}">`,
    rect(x, y, w, h, 0, {fill: sky}),
    path(rays, {fill: '#ffffff', fillOpacity: 0.2}),
    ellipse(cx, cy, w * 0.54, h * 0.5, {
      fill: drawing.radial([0, '#fffdf0', 0.95], [0.5, '#fffdf0', 0.6], [1, '#fffdf0', 0]),
    }),
  );
  if (ground)
    drawing.add(
      ellipse(cx, y + h * 1.14, w * 0.78, h * 0.3, {
        fill: drawing.gradient(
          'down',
          [0, mix(c.light, '#ffffff', 0.1)],
          [0.18, mix(c.base, c.light, 0.15)],
          [0.7, mix(c.base, c.dark, 0.5)],
        ),
      }),
      ellipse(cx - w * 0.08, y + h * 0.94, w * 0.38, h * 0.06, {fill: '#ffffff', fillOpacity: 0.22, filter: drawing.blur(h * 0.02)}),
    );
  drawing.add(
    rect(x - 4, y - 4, w + 8, h + 8, radius + 3, {
      fill: 'none',
      stroke: mix(c.line, '#1a0a2a', 0.4),
      strokeOpacity: 0.5,
      strokeWidth: h * 0.055,
      filter: drawing.blur(h * 0.02),
    }),
    '</g>',
  );
  return {...box, line: c.line};
}

// A dragon's card, with a background for the dragon above and a plain foot below. foot: its share of the height. strip:
// height of the strip for the name in the foot; 0 for none.
part('card', {colour: 'blue', foot: 0.3, strip: 34, ground: 'yes'}, (drawing, box, {colour, foot, strip, ground}) => {
  const c = colourOf(colour),
    inner = cardBody(drawing, box, c);
  const k = Math.min(1, box.w / 290),
    margin = 8 * k,
    below = inner.h * foot;
  const place = stage(
    drawing,
    {x: inner.x + margin, y: inner.y + margin, w: inner.w - 2 * margin, h: inner.h - below - margin * (foot ? 1 : 2)},
    c,
    Math.max(4, inner.radius - margin * 0.4),
    ground === 'yes',
  );
  if (foot && strip) {
    const name = {x: place.x, y: place.y + place.h + (strip > 40 ? 3 : 7) * k, w: place.w, h: strip * k};
    drawing.add(
      rect(name.x, name.y, name.w, name.h, 11 * k, {fill: c.line}),
      rect(name.x + 2, name.y + 2, name.w - 4, name.h - 4, 9 * k, {
        fill: drawing.gradient('down', [0, underWhite(mix(c.base, c.line, 0.45))], [1, underWhite(mix(c.dark, c.line, 0.6))]),
      }),
    );
  }
  return place;
});

// A card with a plain light face. band: height of the dark band for an amount at its lower edge, as a share of the face.
part('reward', {colour: 'gold', band: 0.27}, (drawing, box, {colour, band}) => {
  const c = colourOf(colour),
    inner = cardBody(drawing, box, c, {radius: 22}),
    {x, y, w, h, radius: r} = inner,
    low = h * band;
  const face = isRainbow(c)
    ? drawing.gradient('down', [0, '#fff0f8'], [0.5, '#e8f0ff'], [1, '#ffe8c8'])
    : drawing.gradient('down', [0, mix(c.light, '#ffffff', 0.35)], [0.6, mix(c.base, c.light, 0.55)], [1, c.base]);
  drawing.add(
    rect(x, y, w, h, r, {fill: face}),
    ellipse(x + w / 2, y + (h - low) / 2, w * 0.46, (h - low) * 0.48, {
      fill: drawing.radial([0, '#ffffff', 0.95], [1, '#ffffff', 0]),
    }),
  );
  if (band) drawing.add(rect(x, y + h - low, w, low, r * 0.9, {fill: c.line, fillOpacity: 0.78}));
  return {x, y, w, h: h - low, line: c.line};
});

// A wide row: a coloured frame around a plain face, which is dark for white text unless `inside` is paper or white.
// icon: whether it has a light square for an icon at the left. Wooden rows have a wooden rim, so that a golden row among
// them stands out.
part('row', {colour: 'wood', inside: '', icon: 'no'}, (drawing, box, {colour, inside, icon}) => {
  const c = colourOf(colour),
    inner = cardBody(drawing, box, c, {radius: 22, metal: c === wood ? wood : gold}),
    k = Math.min(1, inner.h / 100),
    face = shrink(inner, 5 * k + 1),
    r = Math.max(3, inner.radius - 5 * k);
  const light = inside === 'paper' || inside === 'white';
  drawing.add(
    rect(face.x - 1.5, face.y - 1.5, face.w + 3, face.h + 3, r + 1, {fill: c.line}),
    rect(face.x, face.y, face.w, face.h, r, {fill: drawing.gradient('down', ...plainStops(inside || colour))}),
    rect(face.x + 1, face.y + 1, face.w - 2, face.h - 2, r - 1, {
      fill: 'none',
      strokeWidth: 2,
      stroke: drawing.gradient('down', [0, '#12061a', light ? 0.12 : 0.4], [0.6, '#ffffff', 0.04], [1, '#ffffff', 0.2]),
    }),
  );
  if (icon === 'no') return {...face, line: c.line, darkText: light};
  const size = Math.min(face.h * 0.76, face.w * 0.4),
    place = {x: face.x + face.h * 0.04, y: face.y + (face.h - size) / 2, w: size, h: size};
  drawing.add(
    rect(place.x, place.y, size, size, size * 0.2, {fill: c.line}),
    rect(place.x + 2, place.y + 2, size - 4, size - 4, size * 0.18, {
      fill: drawing.gradient('down', [0, mix(c.light, '#ffffff', 0.55)], [1, mix(c.light, c.base, 0.6)]),
    }),
  );
  return {...place, line: c.line};
});

// A small cell for an icon, light inside.
part('cell', {colour: 'paper', radius: 14}, (drawing, box, {colour, radius}) => {
  const plate = withoutShadow(box, 3, 2, 6),
    c = colourOf(colour),
    rim = c === paper ? wood : c,
    {x, y, w, h} = plate,
    r = Math.min(radius, h * 0.28);
  drawing.add(
    rect(x, y, w, h, r, {fill: rim.line, filter: drawing.shadow(3, 2, 0.35)}),
    rect(x + 2, y + 2, w - 4, h - 4, r - 2, {
      fill: drawing.gradient('down', [0, rim.light], [0.4, rim.base], [1, rim.dark]),
    }),
    rect(x + 5, y + 5, w - 10, h - 10, r - 4, {fill: rim.line}),
    rect(x + 6, y + 6, w - 12, h - 12, r - 5, {
      fill: drawing.gradient(
        'down',
        ...(c === paper
          ? [
              [0, paper.light],
              [1, paper.dark],
            ]
          : [
              [0, mix(c.light, '#ffffff', 0.6)],
              [1, mix(c.light, c.base, 0.5)],
            ]),
      ),
    }),
  );
  return {...shrink(plate, 8), line: rim.line, darkText: c === paper};
});

part('slot', {}, (drawing, box) => {
  const {x, y, w, h} = shrink(box, 2);
  drawing.add(
    rect(x, y, w, h, 16, {fill: '#fff2d6', fillOpacity: 0.5}),
    rect(x + 2, y + 2, w - 4, h - 4, 14, {
      fill: 'none',
      stroke: '#b98a55',
      strokeWidth: 3,
      strokeDasharray: '11 8',
      strokeLinecap: 'round',
    }),
  );
});

// A frame for a portrait or window. width: thickness of the coloured band inside the golden line. inside: any text fills
// the frame with a lighter colour; it is transparent if empty.
part('frame', {colour: 'gold', width: 8, radius: 22, inside: ''}, (drawing, box, {colour, width, radius, inside}) => {
  const c = colourOf(colour),
    plate = withoutShadow(box, 3, 2, 6),
    {x, y, w, h} = plate,
    r = Math.min(radius, h * 0.2),
    hole = shrink(plate, width + 6),
    hr = Math.max(3, r - width * 0.7);
  const face = isRainbow(c)
    ? drawing.gradient('slant', ...rainbow)
    : drawing.gradient('down', [0, mix(c.light, c.base, 0.2)], [0.4, c.base], [1, c.dark]);
  const mask = drawing.mask(
    rect(box.x, box.y, box.w, box.h, 0, {fill: '#ffffff'}) + rect(hole.x, hole.y, hole.w, hole.h, hr, {fill: '#000000'}),
  );
  drawing.add(
    `<g mask="${mask}">`,
    rect(x, y, w, h, r, {fill: c.line, filter: drawing.shadow(3, 2.5, 0.4)}),
    rect(x + 2, y + 2, w - 4, h - 4, r - 1, {fill: goldRim(drawing)}),
    rect(x + 4.5, y + 4.5, w - 9, h - 9, r - 3, {fill: c.line}),
    rect(x + 5.5, y + 5.5, w - 11, h - 11, r - 4, {fill: face}),
    rect(x + 6.5, y + 6.5, w - 13, h - 13, r - 5, {fill: 'none', stroke: '#ffffff', strokeOpacity: 0.45, strokeWidth: 1.6}),
    '</g>',
    rect(hole.x - 0.5, hole.y - 0.5, hole.w + 1, hole.h + 1, hr, {fill: 'none', stroke: c.line, strokeWidth: 2}),
  );
  if (inside)
    drawing.add(
      rect(hole.x, hole.y, hole.w, hole.h, hr, {
        fill: isRainbow(c)
          ? drawing.gradient('down', [0, '#cfc4ff'], [0.5, '#ffd4ea'], [1, '#fff0c8'])
          : drawing.gradient('down', [0, mix(c.light, c.base, 0.45)], [1, mix(c.light, '#ffffff', 0.45)]),
      }),
    );
  return {...hole, line: c.line};
});

// A tab, open at its lower edge. band: whether it has a dark band, on which the game writes a caption.
part('tab', {state: 'normal', band: 'no', colour: 'wood'}, (drawing, box, {state, band, colour}) => {
  const lit = state === 'selected',
    c = colourOf(colour),
    {x, w} = shrink(box, 3),
    y = box.y + 4,
    h = box.h - 4,
    r = Math.min(18, h * 0.24),
    low = band === 'yes' ? h * 0.31 : 0;
  const outline = inset =>
    `M${round(x + inset)} ${round(y + h)}V${round(y + r)}Q${round(x + inset)} ${round(y + inset)} ${round(x + r)} ${round(y + inset)}` +
    `H${round(x + w - r)}Q${round(x + w - inset)} ${round(y + inset)} ${round(x + w - inset)} ${round(y + r)}V${round(y + h)}Z`;
  drawing.add(path(outline(0), {fill: c.line, filter: drawing.shadow(lit ? -1.5 : 1, 2, 0.4)}));
  if (lit)
    drawing.add(
      path(outline(2.6), {
        fill: drawing.gradient('down', [0, '#fffbd6'], [0.2, gold.light], [1, gold.dark]),
      }),
      path(outline(6), {fill: gold.line}),
      path(outline(7), {
        fill: drawing.gradient('down', [0, '#fff7c4'], [0.4, '#ffdb62'], [1, '#f6a92c']),
      }),
      ellipse(x + w / 2, y + (h - low) * 0.52, w * 0.38, (h - low) * 0.42, {
        fill: drawing.radial([0, '#fffdf0', 0.9], [1, '#fffdf0', 0]),
      }),
    );
  else
    drawing.add(
      path(outline(2.6), {
        fill: drawing.gradient('down', [0, c.light], [0.2, c.base], [1, c.deep]),
      }),
      path(outline(4.6), {
        fill: drawing.gradient('down', [0, mix(c.base, c.dark, 0.3)], [1, mix(c.dark, c.deep, 0.6)]),
      }),
    );
  const inset = lit ? 7 : 4.6;
  if (low)
    drawing.add(
      rect(x + inset, y + h - low, w - 2 * inset, low, 0, {
        fill: drawing.gradient('down', [0, '#4a2418'], [1, '#341812']),
      }),
      path(`M${x + inset} ${round(y + h - low)}H${x + w - inset}`, {stroke: lit ? gold.dark : c.deep, strokeWidth: 2.4}),
    );
  return {x: x + 6, y: y + 5, w: w - 12, h: h - low - 7, line: c.line};
});

// A flat round stand for an object. state: lit adds a beam of light.
part('pedestal', {colour: 'wood', state: 'normal'}, (drawing, box, {colour, state}) => {
  const c = colourOf(colour),
    lit = state === 'lit',
    {x, w} = shrink(box, 5),
    ry = Math.min(w * 0.2, box.h * 0.3),
    cy = box.y + box.h - ry * 1.55,
    cx = x + w / 2,
    deep = ry * 0.38;
  drawing.add(
    path(
      `M${round(x)} ${round(cy)}A${round(w / 2)} ${round(ry)} 0 0 0 ${round(x + w)} ${round(cy)}V${round(cy + deep)}A${round(w / 2)} ${round(ry)} 0 0 1 ${round(x)} ${round(cy + deep)}Z`,
      {
        fill: drawing.gradient('right', [0, c.base], [0.5, c.dark], [1, c.deep]),
        stroke: c.line,
        strokeWidth: 3,
        strokeLinejoin: 'round',
        filter: drawing.shadow(4, 3, 0.4),
      },
    ),
    ellipse(cx, cy, w / 2, ry, {
      fill: drawing.gradient('slant', [0, mix(c.light, c.base, 0.3)], [1, mix(c.base, c.dark, 0.3)]),
      stroke: c.line,
      strokeWidth: 3,
    }),
    ellipse(cx, cy, w * 0.4, ry * 0.78, {
      fill: lit ? drawing.radial([0, '#fffbe0'], [1, '#ffd85c']) : mix(c.base, c.dark, 0.5),
      stroke: lit ? gold.light : c.dark,
      strokeWidth: 3,
    }),
  );
  if (lit)
    drawing.add(
      path(
        `M${round(cx - w * 0.38)} ${round(cy)}L${round(cx - w * 0.46)} ${box.y + 6}H${round(cx + w * 0.46)}L${round(cx + w * 0.38)} ${round(cy)}Z`,
        {
          fill: drawing.gradient('down', [0, '#fff6c0', 0], [1, '#fff2a8', 0.75]),
          filter: drawing.blur(4),
        },
      ),
    );
  return {x: cx - w * 0.32, y: box.y + 4, w: w * 0.64, h: cy - box.y, line: c.line};
});
