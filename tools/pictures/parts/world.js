// The objects on the island.
import {Pen} from '../kit/form.js';
import {materials} from '../kit/materials.js';
import {group, path, rect} from '../kit/svg.js';
import {buildings} from '../world/buildings.js';
import {drawGround} from '../world/ground.js';
import {habitatBody, habitatRim} from '../world/habitats.js';
import {cactus, oldTree, palm, pine, tree} from '../world/plants.js';
import {plotSize} from '../world/plot.js';
import {seaTile, seaView} from '../world/sky.js';
import {rock} from '../world/stones.js';
import {put} from '../world/thing.js';
import {part} from './part.js';

const outline = 2.2;

// Scales a drawing made for a picture `width` wide to the width of the box.
const drawn = (drawing, box, width, draw) =>
  Pen.motif(drawing, box.x, box.y, (100 * box.w) / width, draw, {shadow: false, outline: (outline * box.w) / width});

// A habitat's picture contains two layers, one below the other: the first 200 rows of pixels what is in front of the
// dragons, the others the plot.
const frontRows = 200;
part('habitat-layers', {kind: 1}, (drawing, box, {kind}) => {
  const {width, height} = plotSize;
  const layer = (y, rows, shift, draw) =>
    group(group(drawn(drawing, {x: 0, y: 0, w: width}, width, draw), {y: shift}), {clipPath: drawing.clip(rect(0, y, width, rows, 0))});
  const front = layer(0, frontRows, frontRows - height, pen => habitatRim(pen, kind)),
    body = layer(frontRows, height, frontRows, pen => habitatBody(pen, kind));
  drawing.add(group(front + body, {x: box.x, y: box.y, scale: box.w / width}));
});
// The whole habitat, as large as it fits.
part('whole-habitat', {kind: 1}, (drawing, box, {kind}) => {
  const {width, height} = plotSize,
    w = box.w * 0.98,
    place = {x: box.x + (box.w - w) / 2, y: box.y + (box.h - (w * height) / width) / 2, w};
  drawing.add(
    drawn(drawing, place, width, pen => {
      habitatBody(pen, kind);
      habitatRim(pen, kind);
    }),
  );
});
part('building', {name: 'nursery'}, (drawing, box, {name}) => {
  const building = buildings[name];
  if (!building) throw new Error(`no building ${name}`);
  drawing.add(drawn(drawing, box, building.width, building.draw));
});

part('ground', {name: 'newisland1', light: 'evening'}, (drawing, box, {name, light}) => drawGround(drawing, box, name, light));

part('sea-view', {light: 'evening'}, (drawing, box, {light}) => {
  drawing.add(group(seaView(drawing, light), {x: box.x, y: box.y, scale: box.w / 720}));
});

part('sea-tile', {light: 'evening'}, (drawing, box, {light}) => {
  drawing.add(group(seaTile(drawing, light), {x: box.x, y: box.y, scale: box.w / 512}));
});

// Trees and rocks that the player can remove. foot: x of their foot, as a share of the width.
const growths = {
  rock: pen => {
    put(pen, -6, 0, rock(66, 58, undefined, {edged: true, moss: true}));
    put(pen, 24, 2, rock(32, 24));
  },
  tree: tree(),
  palm,
  pine,
  'old-tree': oldTree,
  blossom: tree(materials.blossom),
  cactus,
};
part('growth', {name: 'tree', scale: 0.9, foot: 0.47}, (drawing, box, {name, scale, foot}) => {
  drawing.add(
    drawn(drawing, {x: box.x + box.w * foot, y: box.y + box.h * 0.9, w: box.w}, 100, pen => put(pen, 0, 0, growths[name], scale)),
  );
});

// One cell of the island's grid, as wide as the picture, on its lower edge.
part('grid-cell', {colour: 'green', opacity: 0.6}, (drawing, box, {colour, opacity}) => {
  const c = colour === 'white' ? {base: '#ffffff', light: '#ffffff'} : materials[colour],
    [x, y] = [box.x + box.w / 2, box.y + box.h],
    w = box.w / 2;
  drawing.add(
    path(`M${x} ${y - w}L${x + w} ${y - w / 2}L${x} ${y}L${x - w} ${y - w / 2}Z`, {fill: c.base, fillOpacity: opacity}),
    path(`M${x} ${y - w + 2}L${x + w - 4} ${y - w / 2}L${x} ${y - 2}L${x - w + 4} ${y - w / 2}Z`, {
      fill: 'none',
      stroke: c.light,
      strokeWidth: 2,
      strokeOpacity: Math.min(1, opacity * 1.4),
    }),
  );
});

// Tints everything drawn so far with evening light.
part('evening', {}, drawing => drawing.tint(1.05, 0.99, 0.94));
