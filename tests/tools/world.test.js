// The pictures of the world: node --test tests/tools/*.test.js
import assert from 'node:assert/strict';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import {test} from 'node:test';
import zlib from 'node:zlib';
import {Renderer} from '../../tools/lib/renderer.js';
import {Drawing} from '../../tools/pictures/kit/svg.js';
import {paint} from '../../tools/pictures/recipe.js';
import {freeCells, gridSize, pointOf} from '../../tools/pictures/world/free-cells.js';

const folder = fs.mkdtempSync(path.join(os.tmpdir(), 'world-'));

// The red, green, blue and alpha values of each pixel in a PNG file written by our renderer.
function pixelsOf(file, size) {
  const bytes = fs.readFileSync(file), parts = [];
  for (let at = 8; at < bytes.length; at += 12 + bytes.readUInt32BE(at))
    if (bytes.toString('latin1', at + 4, at + 8) === 'IDAT') parts.push(bytes.subarray(at + 8, at + 8 + bytes.readUInt32BE(at)));
  const raw = zlib.inflateSync(Buffer.concat(parts)), width = size * 4, pixels = Buffer.alloc(size * width);
  for (let y = 0; y < size; y++) {
    const filter = raw[y * (width + 1)];
    for (let i = 0; i < width; i++) {
      const left = i >= 4 ? pixels[y * width + i - 4] : 0, above = y ? pixels[(y - 1) * width + i] : 0;
      pixels[y * width + i] = raw[y * (width + 1) + 1 + i] + [0, left, above][filter];
    }
  }
  return pixels;
}

// The centres of the pictures in the island scene, and their width there.
const middles = {newisland1: [2388, 2960], newisland2: [4636, 2960], newisland3: [6884, 2960], newisland4: [9132, 2960],
  newislandtop: [4636, 5208.4], newislandtop2: [6885, 5208.4], newislandbottom: [4636, 711.6], newislandbottom2: [6885, 711.6]};
const width = 1024 * 2.2;

test('the drawn lawns lie under the free cells of the island, and only there', async () => {
  const size = 256, renderer = new Renderer(), ground = [];
  await Promise.all(Object.entries(middles).map(async ([name, [x, y]]) => {
    const drawing = new Drawing(size, size), file = path.join(folder, `${name}.png`);
    paint(drawing, {x: 0, y: 0, w: size, h: size}, `ground ${name} midday`);
    await renderer.render(drawing.toString(), file, size, size);
    ground.push({x, y, pixels: pixelsOf(file, size)});
  }));
  renderer.close();

  const scale = size / width;
  const isLawn = ([x, y]) => ground.some(picture => {
    const [column, row] = [size / 2 + (x - picture.x) * scale, size / 2 - (y - picture.y) * scale].map(Math.floor);
    if (column < 0 || row < 0 || column >= size || row >= size) return false;
    const [red, green, blue] = picture.pixels.subarray((row * size + column) * 4);
    return green > red && green > blue + 40;
  });
  const free = freeCells(), isFree = new Set(free.map(([x, y]) => x * gridSize + y));
  // In some places a flower covers the lawn.
  const bare = free.filter(([x, y]) => !isLawn(pointOf(x - 0.5, y - 0.5)));
  assert.ok(bare.length < free.length * 0.015, `${bare.length} free cells without lawn, the first at ${bare[0]}`);

  const outside = [];
  for (let x = 4; x < gridSize - 4; x++)
    for (let y = 4; y < gridSize - 4; y++) {
      let near = false;
      for (let i = -4; i <= 4; i++) for (let k = -4; k <= 4; k++) near ||= isFree.has((x + i) * gridSize + y + k);
      if (!near && isLawn(pointOf(x - 0.5, y - 0.5))) outside.push([x, y]);
    }
  assert.ok(outside.length < 20, `${outside.length} cells far from any free one look like lawn, the first at ${outside[0]}`);
});
