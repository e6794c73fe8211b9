// Creates a dragon's line art and colour map from its drawn lines and colours. The game compares the two pixel by pixel.
//
// In the line art a field is transparent except for one pure blue pixel at its widest point, where the game
// places the number.
import {CHANNELS} from '../lib/png.js';

const INK = [44, 26, 48], PAPER = [255, 255, 255], NUMBER_MARK = [0, 0, 255, 255];
const SMALLEST_FIELD = 200, SMALLEST_RADIUS = 5; // pixels; smaller or narrower fields become outline
const MOST_COLOURS = 12, SAME_COLOUR = 30; // distance in red, green and blue
const PALEST = [250, 246, 236]; // replaces white, which would look unfilled
const FAINTEST_INK = 8;

const distance = (a, b) => Math.hypot(...a.map((value, i) => value - b[i]));
const blend = (under, over, cover) => under.map((value, i) => Math.round(value + (over[i] - value) * cover / 255));

// The connected areas of free pixels, each with the pixel farthest from its edge.
function findPatches(isFree, width) {
  const sides = [1, -1, width, -width], around = [...sides, width + 1, width - 1, 1 - width, -1 - width];
  const seen = new Uint8Array(isFree.length), depth = new Uint16Array(isFree.length), patches = [];
  for (let start = 0; start < isFree.length; start++) {
    if (!isFree[start] || seen[start]) continue;
    const pixels = [start];
    seen[start] = 1;
    for (const at of pixels)
      for (const step of sides)
        if (isFree[at + step] && !seen[at + step]) {
          seen[at + step] = 1;
          pixels.push(at + step);
        }
    const inwards = pixels.filter(at => around.some(step => !isFree[at + step]));
    for (const at of inwards) depth[at] = 1;
    for (const at of inwards)
      for (const step of depth[at] % 2 ? sides : around) // alternately, to approximate a circle
        if (isFree[at + step] && !depth[at + step]) {
          depth[at + step] = depth[at] + 1;
          inwards.push(at + step);
        }
    const widestPoint = inwards.at(-1);
    patches.push({pixels, widestPoint, radius: depth[widestPoint]});
  }
  return patches;
}

// Merges the two most similar colours into that of the larger area, until there are few enough and they can
// be told apart.
function reduceColours(fields) {
  const groups = fields.map(field => ({colour: field.colour, area: field.pixels.length, members: [field]}));
  while (groups.length > 1) {
    groups.sort((a, b) => b.area - a.area);
    const pairs = groups.flatMap((large, i) => groups.slice(i + 1).map(small => ({large, small, gap: distance(large.colour, small.colour)})));
    const {large, small, gap} = pairs.reduce((best, pair) => pair.gap < best.gap ? pair : best);
    if (gap > SAME_COLOUR && groups.length <= MOST_COLOURS) break;
    large.area += small.area;
    large.members.push(...small.members);
    groups.splice(groups.indexOf(small), 1);
  }
  for (const {colour, members} of groups) for (const field of members) field.colour = colour;
}

export function colouringPictures(lines, colours) {
  const {width, height} = lines, count = width * height;
  const cover = new Uint8Array(count), isFree = new Uint8Array(count), fieldAt = new Array(count).fill(null);
  for (let at = 0; at < count; at++) {
    const alpha = lines.pixels[at * CHANNELS + 3], ink = Math.round(lines.pixels[at * CHANNELS] * alpha / 255);
    cover[at] = ink < FAINTEST_INK ? 0 : ink;
    isFree[at] = alpha === 255 && !cover[at];
  }
  const fields = [];
  for (const patch of findPatches(isFree, width)) {
    if (patch.pixels.length >= SMALLEST_FIELD && patch.radius >= SMALLEST_RADIUS) {
      const colour = [...colours.pixels.subarray(patch.widestPoint * CHANNELS, patch.widestPoint * CHANNELS + 3)];
      fields.push({...patch, colour: distance(colour, PAPER) < distance(PALEST, PAPER) ? PALEST : colour});
    }
  }
  reduceColours(fields);
  for (const field of fields) for (const at of field.pixels) fieldAt[at] = field;

  const lineArt = Buffer.alloc(count * CHANNELS), colourMap = Buffer.alloc(count * CHANNELS);
  const near = [1, 2].flatMap(far => [1, -1, width, -width, width + 1, width - 1, 1 - width, -1 - width].map(step => step * far));
  const put = (at, inLineArt, colour) => {
    lineArt.set(inLineArt, at * CHANNELS);
    colourMap.set([...colour, 255], at * CHANNELS);
  };
  for (let at = 0; at < count; at++) {
    const isInside = lines.pixels[at * CHANNELS + 3] === 255;
    if (fieldAt[at]) {
      put(at, at === fieldAt[at].widestPoint ? NUMBER_MARK : [0, 0, 0, 0], fieldAt[at].colour);
    } else if (isInside || cover[at]) {
      // A line's soft edge belongs to the adjacent field or the paper; far from both it is part of a speck.
      const under = isInside ? fieldAt[at + near.find(step => fieldAt[at + step])]?.colour : PAPER;
      const ink = under && cover[at] ? cover[at] : 255;
      put(at, [...INK, ink], blend(under ?? INK, INK, ink));
    }
  }
  return {lineArt: {width, height, pixels: lineArt}, colourMap: {width, height, pixels: colourMap}};
}
