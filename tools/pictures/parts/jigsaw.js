// Pieces of the jigsaw game. The core of 175 x 155 lies in the upper left corner; its tabs reach into the
// right and the lower neighbour, which have hollows of the same shape.
import {materials} from '../kit/materials.js';
import {form} from '../kit/form.js';
import {path, round} from '../kit/svg.js';
import {part} from './part.js';

const core = {w: 175, h: 155};
// One tab: cubic curves of points [along the edge, outwards] around its middle.
const tab = [
  [-13, 0],
  [-8, 6],
  [-10, 12],
  [-17, 16],
  [-32, 24],
  [-26, 48],
  [0, 48],
  [26, 48],
  [32, 24],
  [17, 16],
  [10, 12],
  [8, 6],
  [13, 0],
];

function edgeWithTab(place, backwards = false) {
  const [first, ...rest] = (backwards ? [...tab].reverse() : tab).map(([along, out]) => place(along, out).map(round).join(' '));
  return `L${first}C${rest.join(' ')}`;
}

const outline = (hollowLeft, hollowTop) =>
  'M0 0' +
  (hollowTop ? edgeWithTab((along, out) => [core.w / 2 + along, out]) : '') +
  `L${core.w} 0` +
  edgeWithTab((along, out) => [core.w + out, core.h / 2 + along]) +
  `L${core.w} ${core.h}` +
  edgeWithTab((along, out) => [core.w / 2 + along, core.h + out], true) +
  `L0 ${core.h}` +
  (hollowLeft ? edgeWithTab((along, out) => [out, core.h / 2 + along], true) : '') +
  'Z';

// number: 1 top left, 2 rest of the top row, 3 rest of the left column, 4 elsewhere. look: piece, shadow or
// glow.
part('jigsaw-piece', {number: 1, look: 'piece'}, (drawing, box, {number, look}) => {
  const d = outline(number === 2 || number === 4, number >= 3);
  if (look === 'shadow') drawing.add(path(d, {fill: '#1a0c28', fillOpacity: 0.45, filter: drawing.blur(2)}));
  else if (look === 'glow')
    drawing.add(
      path(d, {fill: 'none', stroke: '#ffffff', strokeWidth: 9, strokeOpacity: 0.8, strokeLinejoin: 'round', filter: drawing.blur(3)}),
      path(d, {fill: 'none', stroke: '#ffffff', strokeWidth: 4, strokeLinejoin: 'round'}),
    );
  else drawing.add(form(drawing, d, materials.blue, {size: 70, line: 3}));
});
