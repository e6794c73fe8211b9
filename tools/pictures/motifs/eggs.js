// Eggs and the two halves of the nest around them.
import {materials, mix} from '../kit/materials.js';
import {ellipsePath, path, round} from '../kit/svg.js';
import {colourOr, motif} from './motif.js';

const {straw, trunk} = materials;
const shell = 'M0 -49C22 -49 38 -12 38 12C38 36 21 49 0 49C-21 49 -38 36 -38 12C-38 -12 -22 -49 0 -49Z';

motif('spotted-egg', (pen, choice) => {
  const c = colourOr(choice, 'white'),
    spots = [
      [-16, -18, 8, 9],
      [14, -6, 10, 11],
      [-20, 16, 9, 9],
      [8, 28, 9, 8],
      [27, 18, 6, 8],
      [4, -35, 6, 5],
    ];
  pen
    .form(shell, c, {
      size: 76,
      inside: path(spots.map(([x, y, rx, ry]) => ellipsePath(x, y, rx, ry)).join(''), {fill: mix(c.dark, c.deep, 0.4), fillOpacity: 0.75}),
    })
    .glint(-17, -24, 10, 5, -62);
});

const sweets = {rainbow: ['#ff7d94', '#ffbb55', '#fff08a', '#8fe072', '#5cb4f8', '#b48af4']};
motif('candy-egg', (pen, choice) => {
  const c = choice === 'rainbow' ? {...materials.white, dark: '#d89ad8', line: '#5a2a6a'} : colourOr(choice, 'blue'),
    tones = sweets[choice] ?? [mix(c.light, '#ffffff', 0.55), c.base];
  const bands = Array.from({length: 9}, (_, i) => {
    const y = -62 + i * 15;
    return path(`M-50 ${y + 16}Q-20 ${y - 10} 4 ${y + 6}T52 ${y - 10}V${y + 5}Q22 ${y + 32} 4 ${y + 21}T-50 ${y + 31}Z`, {
      fill: tones[i % tones.length],
    });
  }).join('');
  pen
    .form(shell, c, {size: 76, inside: bands})
    .flat('M-24 8C-28 -14 -16 -34 -6 -38C-10 -24 -16 -10 -14 10Z', '#ffffff', {fillOpacity: 0.55})
    .glint(18, 30, 7, 3.4, -50);
});

// The twigs of the nest, as short strokes along its front or back half.
const twigs = (front, count) =>
  Array.from({length: count}, (_, i) => {
    const a = (Math.PI * (i + 0.5)) / count,
      side = front ? 1 : -1,
      r = 41 + (i % 3) * 2.4,
      lean = (i % 2 ? 1 : -1) * 0.16;
    const at = (angle, k) => `${round(r * k * Math.cos(angle))} ${round(side * r * k * 0.4 * Math.sin(angle))}`;
    return `M${at(a - 0.16, 1.06 + lean * 0.3)}L${at(a + 0.16, 0.98 - lean * 0.3)}`;
  }).join('');
for (const front of [true, false])
  motif(front ? 'nest-front' : 'nest-back', pen => {
    const sweep = front ? 0 : 1,
      half = `M-48 0A48 20 0 0 ${sweep} 48 0L33 0A33 11 0 0 ${1 - sweep} -33 0Z`;
    if (!front) pen.flat(`M-36 0A36 13 0 0 1 36 0Z`, '#7c4a1c');
    pen
      .form(half, straw, {size: 16})
      .stroke(twigs(front, 15), straw.deep, 1.7, {strokeOpacity: 0.75})
      .stroke(twigs(front, 11), straw.light, 1.7, {strokeOpacity: 0.9})
      .stroke(front ? 'M-30 15l-9 5M8 19l10 3M34 11l9 1' : 'M-34 -13l-8 -4M12 -18l9 -4M36 -11l9 -3', trunk.base, 2);
  });
