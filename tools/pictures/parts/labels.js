// Backgrounds for words: ribbons, bands, tags, strips, plates, bubbles, and painted words themselves.
import {materials, mix, veil} from '../kit/materials.js';
import {ellipse, group, path, rect, round} from '../kit/svg.js';
import {fittingSize, words} from '../kit/text.js';
import {colourOf, insetRect, middle, part, rimmed, shrink, withoutShadow} from './part.js';
import {foldedRibbon, thread} from './ribbon.js';

const {gold} = materials;

// A band bowed upwards, with folded tails unless `tails` is no.
part('ribbon', {colour: 'red', tails: 'yes'}, (drawing, box, {colour, tails}) => {
  const c = colourOf(colour),
    k = Math.min(1, box.h / 90),
    all = shrink(box, 5, 4, 5, 9 * k + 3);
  const fold = tails === 'yes' ? all.h * 0.16 : 0,
    bow = all.h * 0.1,
    h = all.h - fold - bow,
    tail = tails === 'yes' ? h * 0.5 : 0;
  const x = all.x + tail,
    w = all.w - 2 * tail,
    y = all.y + bow;
  foldedRibbon(drawing, {x, y, w, h}, c, {bow, fold, tail, k, seam: h < 48 ? 0.05 : 0.12});
  return {x: x + h * 0.15, y: y + h * 0.14 - bow, w: w - h * 0.3, h: h * 0.74, line: c.line};
});

// A wide band from edge to edge of the picture, for the middle of the screen.
part('band', {colour: 'gold'}, (drawing, box, {colour}) => {
  const c = colourOf(colour),
    {x, w} = box,
    y = box.y + 12,
    h = box.h - 28;
  drawing.add(
    rect(x - 20, y, w + 40, h, 0, {fill: c.line, filter: drawing.shadow(6, 5, 0.45)}),
    rect(x - 20, y + 3, w + 40, h - 6, 0, {fill: thread(drawing)}),
    rect(x - 20, y + 8, w + 40, h - 16, 0, {fill: c.line}),
    rect(x - 20, y + 10, w + 40, h - 20, 0, {
      fill: drawing.gradient('down', [0, mix(c.light, c.base, 0.4)], [0.4, c.base], [1, mix(c.base, c.deep, 0.7)]),
    }),
  );
  for (const at of [y + 20, y + h - 22]) drawing.add(rect(x - 20, at, w + 40, 2.4, 0, {fill: c.light, fillOpacity: 0.55}));
  return {...shrink({x, y, w, h}, 20, 24), line: c.line};
});

// A small tilted label. lean: degrees, clockwise.
part('tag', {colour: 'red', lean: -5}, (drawing, box, {colour, lean}) => {
  lean = Math.sign(lean) * Math.min(Math.abs(lean), (10 * box.h) / box.w); // long ones would become too thin
  const c = colourOf(colour),
    [cx, cy] = middle(box),
    tilt = Math.sin((Math.abs(lean) * Math.PI) / 180);
  const h = (box.h - 9 - box.w * tilt) / (1 - tilt * tilt),
    w = box.w - 7 - h * tilt,
    k = Math.min(1, h / 30);
  const plate = {x: -w / 2, y: -h / 2, w, h};
  drawing.add(
    `<g transform="translate(${round(cx)} ${round(cy - 2)}) rotate(${round(lean)})">` +
      rect(plate.x, plate.y, w, h, 7, {fill: c.line, filter: drawing.shadow(3 * k, 2 * k, 0.4)}) +
      rect(plate.x + 2, plate.y + 2, w - 4, h - 4, 5.5, {fill: '#fff6dc'}) +
      rect(plate.x + 4, plate.y + 4, w - 8, h - 8, 4, {
        fill: drawing.gradient('down', [0, mix(c.light, c.base, 0.5)], [0.4, c.base], [1, c.dark]),
      }) +
      '</g>',
  );
  return {x: cx - w / 2 + 5, y: cy - 2 - h / 2 + 3, w: w - 10, h: h - 6, line: c.line, turn: lean};
});

// A band across one corner of the picture. The words follow it.
part('corner', {colour: 'red', at: 'top-left', width: 0.3}, (drawing, box, {colour, at, width}) => {
  const c = colourOf(colour),
    size = Math.min(box.w, box.h),
    reach = size * 0.96,
    thick = size * width;
  const [left, top] = [at.endsWith('left'), at.startsWith('top')],
    X = v => round(left ? box.x + v : box.x + box.w - v),
    Y = v => round(top ? box.y + v : box.y + box.h - v);
  const band = (a, b) => `M${X(a)} ${Y(0)}L${X(b)} ${Y(0)}L${X(0)} ${Y(b)}L${X(0)} ${Y(a)}Z`;
  const a = reach - thick * 1.42,
    edge = size * 0.018 + 1;
  drawing.add(
    path(band(a, reach), {fill: c.line, filter: drawing.shadow(3, 2.5, 0.4)}),
    path(band(a + edge * 1.5, reach - edge * 1.5), {
      fill: drawing.gradient('down', [0, mix(c.light, c.base, 0.4)], [0.5, c.base], [1, c.dark]),
    }),
    path(`M${X(a + edge * 4)} ${Y(0)}L${X(0)} ${Y(a + edge * 4)}M${X(reach - edge * 4)} ${Y(0)}L${X(0)} ${Y(reach - edge * 4)}`, {
      stroke: gold.light,
      strokeWidth: edge * 0.8,
      strokeOpacity: 0.9,
    }),
  );
  const mid = (a + reach) / 4,
    length = reach * 0.86;
  return {
    x: (left ? box.x + mid : box.x + box.w - mid) - length / 2,
    y: (top ? box.y + mid : box.y + box.h - mid) - thick * 0.42,
    w: length,
    h: thick * 0.84,
    line: c.line,
    turn: left === top ? -45 : 45,
  };
});

// A half-transparent strip without a metal rim. ends: round, or soft for a strip that fades out at both sides.
part('strip', {colour: 'night', opacity: 0.6, ends: 'round', radius: 99}, (drawing, box, {colour, opacity, ends, radius}) => {
  const {x, y, w, h} = shrink(box, 1),
    c = colourOf(colour),
    light = colour === 'white' || colour === 'paper',
    r = Math.min(radius, h / 2);
  const tone = light ? c.light : c === materials.night ? veil : mix(c.dark, c.line, 0.5);
  if (ends === 'soft')
    drawing.add(
      rect(box.x, box.y, box.w, box.h, 0, {
        fill: drawing.gradient('right', [0, tone, 0], [0.2, tone, opacity], [0.8, tone, opacity], [1, tone, 0]),
      }),
    );
  else
    drawing.add(
      rect(x, y, w, h, r, {fill: tone, fillOpacity: opacity}),
      rect(x + 0.8, y + 0.8, w - 1.6, h - 1.6, r - 0.8, {
        fill: 'none',
        strokeWidth: 1.6,
        stroke: drawing.gradient(
          'down',
          ...(light
            ? [
                [0, '#ffffff', 0.9],
                [1, c.deep, 0.5],
              ]
            : [
                [0, '#12061a', 0.5],
                [1, '#ffffff', 0.22],
              ]),
        ),
      }),
    );
  return {...shrink(box, h * 0.3, 2), line: light ? '#8a5a30' : '#1d0f24'};
});

// A solid plate with a metal rim, dark enough for white words unless its colour is light.
part('plate', {colour: 'night', rim: 'gold', radius: 16}, (drawing, box, {colour, rim, radius}) => {
  const plate = withoutShadow(box, 3, 2, 6),
    k = Math.min(1, plate.h / 46),
    c = colourOf(colour),
    metal = colourOf(rim);
  const face = rimmed(drawing, plate, Math.min(radius, plate.h / 2), {
    colour: metal,
    metal,
    dark: c.line,
    line: 1 + 1.4 * k,
    rim: 1 + 1.6 * k,
    shadow: [3 * k, 2.4 * k, 0.4],
  });
  drawing.add(
    insetRect(face, 0, {
      fill: drawing.gradient('down', [0, mix(c.base, c.dark, 0.2)], [0.3, mix(c.base, c.dark, 0.1)], [1, mix(c.base, c.dark, 0.8)]),
    }),
    insetRect(face, 1, {
      fill: 'none',
      strokeWidth: 1.6,
      stroke: drawing.gradient('down', [0, '#ffffff', 0.45], [0.4, '#ffffff', 0.05], [1, '#ffffff', 0.15]),
    }),
  );
  return {...shrink(face, face.h * 0.12, 1), line: c.line};
});

// A speech bubble. tail: position of its tip, bottom-left or bottom-right; in the middle for all others.
part('speech', {tail: 'bottom-left', colour: 'white'}, (drawing, box, {tail, colour}) => {
  const plate = withoutShadow(box, 5, 4, 9),
    c = colourOf(colour),
    length = Math.min(28, plate.h * 0.2),
    {x, y, w} = plate,
    h = plate.h - length,
    r = Math.min(34, h * 0.36);
  const tip = {'bottom-left': x + w * 0.14, 'bottom-right': x + w * 0.86}[tail] ?? x + w / 2,
    root = tail === 'bottom-left' ? x + w * 0.24 : tail === 'bottom-right' ? x + w * 0.76 : tip;
  const half = Math.min(16, length * 0.6);
  const outline =
    `M${x + r} ${y}H${x + w - r}Q${x + w} ${y} ${x + w} ${y + r}V${y + h - r}Q${x + w} ${y + h} ${x + w - r} ${y + h}H${root + half}L${tip} ${y + h + length}L${root - half} ${y + h}` +
    `H${x + r}Q${x} ${y + h} ${x} ${y + h - r}V${y + r}Q${x} ${y} ${x + r} ${y}Z`;
  drawing.add(
    path(outline, {fill: c.line, stroke: c.line, strokeWidth: 3, strokeLinejoin: 'round', filter: drawing.shadow(4, 3, 0.35)}),
    path(outline, {
      fill: drawing.gradient('down', [0, '#ffffff'], [0.7, c.base], [1, mix(c.base, c.dark, 0.5)]),
    }),
  );
  return {...shrink({x, y, w, h}, 14, 8), line: c.line, darkText: colour === 'white' || colour === 'paper'};
});

// A bubble over things on the island; its tip is the lower middle of the picture.
part('bubble', {colour: 'gold'}, (drawing, box, {colour}) => {
  const c = colourOf(colour),
    scale = Math.min(box.w, box.h) / 78,
    [cx] = middle(box);
  const drop = 'M0 34C-8 26 -14 24 -20 20A30 30 0 1 1 20 20C14 24 8 26 0 34Z',
    rim = drawing.gradient('down', [0, c.light], [0.5, c.base], [1, c.dark]);
  const y = box.y + box.h - 38 * scale;
  drawing.add(
    group(
      path(drop, {fill: c.line, stroke: c.line, strokeWidth: 7, strokeLinejoin: 'round', filter: drawing.shadow(2, 1.5, 0.4)}) +
        path(drop, {fill: rim, stroke: rim, strokeWidth: 2, strokeLinejoin: 'round'}) +
        ellipse(0, -4, 25, 25, {
          fill: drawing.gradient('down', [0, '#fffdf2'], [1, '#ffe2a0']),
          stroke: c.deep,
          strokeWidth: 1.6,
        }),
      {x: cx, y, scale},
    ),
  );
  return {x: cx - 25 * scale, y: y - 29 * scale, w: 50 * scale, h: 50 * scale, line: c.line, round: true};
});

// A wooden sign that hangs on two ropes.
part('sign', {colour: 'wood'}, (drawing, box, {colour}) => {
  const c = colourOf(colour),
    top = box.h * 0.2;
  for (const at of [0.22, 0.78])
    drawing.add(
      path(`M${box.x + box.w * at} ${box.y}V${box.y + top + 8}`, {stroke: '#5a3420', strokeWidth: 6}),
      path(`M${box.x + box.w * at} ${box.y}V${box.y + top + 8}`, {stroke: '#e0b070', strokeWidth: 2.6, strokeDasharray: '5 2'}),
    );
  const plate = withoutShadow({x: box.x, y: box.y + top, w: box.w, h: box.h - top});
  drawing.add(
    rect(plate.x, plate.y, plate.w, plate.h, 12, {fill: c.line, filter: drawing.shadow(4, 3, 0.4)}),
    rect(plate.x + 3, plate.y + 3, plate.w - 6, plate.h - 6, 10, {
      fill: drawing.gradient('down', [0, mix(c.light, c.base, 0.4)], [0.5, c.base], [1, mix(c.base, c.dark, 0.8)]),
    }),
    rect(plate.x + 5, plate.y + 5, plate.w - 10, plate.h - 10, 8, {fill: 'none', stroke: '#ffffff', strokeOpacity: 0.35, strokeWidth: 2}),
  );
  return {...shrink(plate, 10, 5), line: c.line};
});

// Painted words, centred in the inner area of the preceding part. `/` begins a new line. size: letter size, as a share
// of a line's height.
part('words', {text: '', size: 0.62, colour: '', line: '', at: 'middle', turn: 0}, (drawing, box, {text, size, colour, line, at, turn}) => {
  const said = String(text).replaceAll('/', '\n'),
    height = box.h / said.split('\n').length,
    [cx, cy] = middle(box);
  const room = {left: 0.62, right: 0.62, middle: 1}[at] ?? 1,
    x = cx + {left: -box.w * 0.19, right: box.w * 0.17}[at] || cx;
  const letters = fittingSize(said, box.w * room * 0.98, height * size);
  const ink = line ? colourOf(line).line : (box.line ?? '#4a2414'),
    fill = colour ? (colour === 'white' ? '#ffffff' : colourOf(colour).base) : box.darkText ? '#7a4420' : '#ffffff';
  const golden = colour === 'gold' ? drawing.gradient('down', [0.1, gold.light], [0.5, gold.base], [0.9, gold.dark]) : fill;
  const painted = words(x, cy, said, {
    size: letters,
    line: ink,
    colour: golden,
    outline: box.darkText ? 0 : letters < 15 ? 0.24 : 0.19,
  });
  const lean = turn || box.turn;
  drawing.add(lean ? `<g transform="rotate(${lean} ${round(cx)} ${round(cy)})">${painted}</g>` : painted);
  return box;
});
