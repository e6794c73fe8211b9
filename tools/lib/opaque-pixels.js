// The opaque pixels of a built picture, for shapes calculated from it.
import {CHANNELS, readPng} from './png.js';

// Returns width, height and isOpaque(x, y), which is true for opaque pixels; 0 0 is the upper left corner.
export function opaquePixels(file, minAlpha = 128) {
  const {width, height, pixels} = readPng(file);
  return {width, height, isOpaque: (x, y) => pixels[(y * width + x) * CHANNELS + 3] >= minAlpha};
}
