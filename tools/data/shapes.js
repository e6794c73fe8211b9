// Collision shapes for the ball game, calculated from its pictures: convex polygons around the opaque pixels.
import fs from 'node:fs';
import path from 'node:path';
import {opaquePixels} from '../lib/opaque-pixels.js';
import {propertyList} from '../lib/property-list.js';
import {listedPictures} from '../lib/tables.js';

const FOLDER = 'Images/Minigame/BallJump/';
const MOST_CORNERS = 8; // of a polygon
const SHRINK = 0.92; // shrinks the shapes, so that barely touching doesn't count
const RIM = 0.1; // height of a rim, as a share of the picture's height

const crossProduct = ([ax, ay], [bx, by], [cx, cy]) => (bx - ax) * (cy - ay) - (by - ay) * (cx - ax);

// The convex hull of the points, counter-clockwise with y up.
function hull(points) {
  const half = sorted =>
    sorted
      .reduce((line, point) => {
        while (line.length > 1 && crossProduct(line.at(-2), line.at(-1), point) <= 0) line.pop();
        return [...line, point];
      }, [])
      .slice(0, -1);
  const sorted = [...points].sort((a, b) => a[0] - b[0] || a[1] - b[1]);
  return [...half(sorted), ...half(sorted.reverse())];
}

// Removes the corners that change the area least.
function simplified(corners) {
  const left = [...corners],
    loss = (_, i) => crossProduct(left.at(i - 1), left[i], left[(i + 1) % left.length]);
  while (left.length > MOST_CORNERS) {
    const losses = left.map(loss);
    left.splice(losses.indexOf(Math.min(...losses)), 1);
  }
  return left;
}

// A polygon around the pixels in a part of the picture, in pixels from the picture's centre, y up; null if
// the part is empty.
function polygon({width, height, isOpaque}, x0, x1, y0, y1) {
  const points = [];
  for (let y = y0; y < y1; y++) {
    const row = Array.from({length: x1 - x0}, (_, i) => x0 + i).filter(x => isOpaque(x, y));
    if (row.length)
      for (const x of [row[0], row.at(-1) + 1]) points.push([x - width / 2, height / 2 - y], [x - width / 2, height / 2 - y - 1]);
  }
  if (!points.length) return null;
  const corners = simplified(hull(points)),
    middle = [0, 1].map(i => corners.reduce((sum, corner) => sum + corner[i], 0) / corners.length);
  return corners.map(corner => `{${corner.map((value, i) => Math.round((middle[i] + (value - middle[i]) * SHRINK) * 10) / 10)}}`).join();
}

// shape: 'rims' for one polygon each along the upper and lower edge, or the number of columns with a polygon each.
export function shapesOf(pixels, shape) {
  const {width, height} = pixels,
    rim = Math.round(height * RIM),
    columns = shape === 'rims' ? 1 : Number(shape);
  const parts =
    shape === 'rims'
      ? [
          [0, width, 0, rim],
          [0, width, height - rim, height],
        ]
      : Array.from({length: columns}, (_, i) => [Math.round((width * i) / columns), Math.round((width * (i + 1)) / columns), 0, height]);
  return parts.map(part => polygon(pixels, ...part)).filter(Boolean);
}

// Returns [name, property list] for each file. If a picture hasn't been built yet, its whole rectangle is used.
export function shapeLists(rows, out) {
  const sizes = new Map(listedPictures().map(row => [row.path, row])),
    lists = {};
  for (const row of rows) {
    const name = `${FOLDER}${row.picture}.png`,
      file = path.join(out, name);
    const pixels = fs.existsSync(file) ? opaquePixels(file) : {...sizes.get(name), isOpaque: () => true};
    (lists[`${FOLDER}${row.file}.plist`] ??= {})[row.picture] = {
      tag: 0,
      density: 0.1,
      restitution: 0.5,
      friction: 0.5,
      shapes: shapesOf(pixels, row.shape).map(corners => ({polygon: corners})),
    };
  }
  return Object.entries(lists).map(([name, bodies]) => [name, propertyList({bodies})]);
}
