// Skies, clouds and the open sea.
import {ellipse, group, path, rect, round} from '../kit/svg.js';
import {scatter} from './scatter.js';

// The clouds as balls [x, y, r], about 160 wide, with their lower edge at y 0.
const shapes = [
  [
    [-66, -12, 20],
    [-40, -24, 28],
    [-6, -36, 36],
    [34, -24, 30],
    [66, -12, 22],
    [-20, -14, 26],
    [16, -14, 26],
  ],
  [
    [-58, -12, 22],
    [-26, -30, 30],
    [16, -22, 28],
    [50, -14, 24],
    [0, -12, 26],
  ],
  [
    [-62, -10, 18],
    [-34, -18, 24],
    [0, -24, 26],
    [30, -34, 32],
    [62, -14, 24],
    [10, -12, 24],
  ],
  [
    [-50, -14, 26],
    [-10, -22, 28],
    [24, -16, 24],
    [58, -10, 18],
    [-30, -12, 22],
  ],
  [
    [-64, -10, 18],
    [-42, -26, 26],
    [-12, -18, 24],
    [22, -34, 34],
    [58, -18, 26],
    [0, -12, 22],
  ],
];

// Far clouds have no outline. tones: upper, middle and lower colour.
export function cloud(drawing, x, y, scale, tones, {shape = 0, opacity = 1, flip = false} = {}) {
  const balls = shapes[shape % shapes.length],
    [top, mid, low] = tones;
  const all =
      balls.map(([cx, cy, r]) => ellipse(cx, cy, r, r * 0.84)).join('') +
      path('M-84 -6Q-84 -16 -66 -16H66Q88 -16 88 -5Q88 8 66 8H-66Q-84 8 -84 -6Z'),
    lights = balls
      .filter(([, , r]) => r > 25)
      .map(
        ([cx, cy, r]) =>
          `M${round(cx - r * 0.78)} ${round(cy - r * 0.12)}A${r * 0.8} ${r * 0.72} 0 0 1 ${round(cx + r * 0.2)} ${round(cy - r * 0.66)}`,
      )
      .join('');
  const clip = drawing.clip(all);
  return group(
    group(rect(-100, -90, 200, 100, 0, {fill: drawing.gradient('down', [0.15, top], [0.6, mid], [1, low])}), {clipPath: clip}) +
      path(lights, {fill: 'none', stroke: '#ffffff', strokeOpacity: 0.7, strokeWidth: 5, strokeLinecap: 'round'}),
    {x, y, scale, flip, opacity},
  );
}

export const cloudTones = {
  evening: ['#fff4dc', '#ffd0b8', '#c58cc4'],
  midday: ['#ffffff', '#f2fbff', '#b4dcf6'],
};

export const openSea = {evening: '#2f94cc', midday: '#2ca4de'};

const skies = {
  evening: {
    sky: [
      [0, '#4b439a'],
      [0.3, '#8b5fb4'],
      [0.56, '#ea8a9c'],
      [0.78, '#ffb58a'],
      [1, '#ffe3a6'],
    ],
    sea: [
      [0, '#ffd9a0'],
      [0.04, '#f3bda6'],
      [0.13, '#8fb6c6'],
      [0.3, '#45a9cc'],
      [0.6, openSea.evening],
    ],
    zenith: '#2c2a72',
    hills: '#a5709f',
    lit: '#f0a9a4',
    sun: [118, 226, ['#fffef0', '#ffe58c'], '#ffdc90'],
    stars: true,
  },
  midday: {
    sky: [
      [0, '#2f86e6'],
      [0.5, '#6cc0fb'],
      [0.85, '#c9f0ff'],
      [1, '#f4fcff'],
    ],
    sea: [
      [0, '#d4f6fb'],
      [0.07, '#8ce4f2'],
      [0.3, '#3dbbe2'],
      [0.6, openSea.midday],
    ],
    zenith: '#1c62cc',
    hills: '#8cc4dc',
    lit: '#b8e4d8',
    sun: [560, 84, ['#ffffff', '#fff2a4'], '#fff6c8'],
  },
};
// The view is drawn with the horizon at y 250, then moved down so that the horizon is in the middle of the picture.
const horizon = 250,
  high = 640 - horizon;

// The view behind the islands, 720 x 1280: sky, far coast, open sea.
export function seaView(drawing, light) {
  const look = skies[light],
    tones = cloudTones[light],
    [sunX, sunY, sun, glow] = look.sun,
    random = scatter(4);
  let out = rect(0, -high, 720, high + 2, 0, {fill: drawing.gradient('down', [0, look.zenith], [1, look.sky[0][1]])});
  out += rect(0, 0, 720, horizon + 2, 0, {fill: drawing.gradient('down', ...look.sky)});
  out +=
    ellipse(sunX, sunY, 330, 180, {fill: drawing.radial([0, glow, 0.95], [0.25, glow, 0.6], [1, glow, 0])}) +
    ellipse(sunX, sunY, 64, 64, {fill: sun[1], fillOpacity: 0.45}) +
    ellipse(sunX, sunY, 46, 46, {fill: drawing.gradient('down', [0, sun[0]], [1, sun[1]])});
  if (look.stars)
    for (let i = 0; i < 80; i++)
      out += ellipse(random() * 720, 130 - random() * (high + 110), 0.8 + random() * 1.3, 0.8 + random() * 1.3, {
        fill: '#fff6dc',
        fillOpacity: 0.4 + random() * 0.5,
      });
  for (const [x, y, scale, shape, opacity] of [
    [608, 180, 1.02, 0, 1],
    [500, 226, 0.56, 1, 0.9],
    [268, 146, 0.6, 2, 0.92],
    [372, 206, 0.42, 3, 0.85],
    [16, 140, 0.7, 4, 0.9],
    [168, 62, 0.5, 1, 0.7],
    [440, 84, 0.62, 2, 0.75],
    [620, -50, 0.8, 3, 0.4],
    [130, -130, 0.9, 0, 0.3],
  ])
    out += cloud(drawing, x, y, scale, tones, {shape, opacity});
  out += rect(0, horizon, 720, 640, 0, {fill: drawing.gradient('down', ...look.sea)});
  out +=
    path('M-10 251L30 240Q56 228 84 241L128 251ZM548 251L592 238Q628 216 668 234L730 251Z', {fill: look.hills}) +
    path('M592 238Q628 216 668 234L700 242Q640 236 592 238Z', {fill: look.lit, fillOpacity: 0.7});
  // The reflection of the sun on the water.
  for (let i = 0; i < 9; i++) {
    const w = 96 - i * 8;
    out += ellipse(sunX + Math.sin(i * 2.3) * 12, horizon + 8 + i * 11, w, 1.6 + i * 0.35, {fill: '#fff6cc', fillOpacity: 0.85 - i * 0.07});
  }
  return group(out, {y: high});
}

// A tile of open sea, 512 wide. Nothing touches its edges, so that tiles join without seams.
export function seaTile(drawing, light) {
  const random = scatter(9),
    step = 512 / 5;
  let out = rect(0, 0, 512, 512, 0, {fill: openSea[light]});
  for (let i = 0; i < 25; i++) {
    const w = 5 + random() * 4,
      x = ((i % 5) + 0.04 + random() * 0.56) * step,
      y = (Math.floor(i / 5) + 0.15 + random() * 0.7) * step,
      tone = random() < 0.5 ? '#7fe0ec' : '#1a5fa4';
    out +=
      ellipse(Math.min(440, Math.max(72, x)), Math.min(484, Math.max(28, y)), 70, 26, {
        fill: drawing.radial([0, tone, 0.2], [1, tone, 0]),
      }) +
      path(`M${round(x)} ${round(y)}q${round(w)} ${round(-w * 0.66)} ${round(2 * w)} 0q${round(w)} ${round(w * 0.66)} ${round(2 * w)} 0`, {
        fill: 'none',
        stroke: '#d2f7f4',
        strokeWidth: 2.4,
        strokeLinecap: 'round',
        strokeOpacity: 0.22 + random() * 0.3,
      });
  }
  return out;
}
