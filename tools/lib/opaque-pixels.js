// Which pixels of a built picture are there: for shapes that follow from what was drawn.
import fs from 'node:fs';
import zlib from 'node:zlib';

const WIDTH = 16,
  HEIGHT = 20,
  FORMAT = 24,
  FIRST = 8; // places in the file
const CHANNELS = 4;

// A PNG as the renderer writes it (8 bits, with alpha). Gives width, height and there(x, y), from the upper left corner.
export function opaquePixels(file, least = 128) {
  const bytes = fs.readFileSync(file),
    width = bytes.readUInt32BE(WIDTH),
    height = bytes.readUInt32BE(HEIGHT),
    line = width * CHANNELS;
  if (bytes.readUInt16BE(FORMAT) !== 0x0806) throw new Error(`${file} has no alpha channel of 8 bits`);
  const packed = [];
  for (let at = FIRST; at < bytes.length; at += bytes.readUInt32BE(at) + 12)
    if (bytes.toString('latin1', at + 4, at + 8) === 'IDAT') packed.push(bytes.subarray(at + 8, at + 8 + bytes.readUInt32BE(at)));
  const raw = zlib.inflateSync(Buffer.concat(packed)),
    pixels = Buffer.alloc(line * height);
  for (let y = 0; y < height; y++) {
    const filter = raw[y * (line + 1)];
    for (let x = 0; x < line; x++) {
      const at = y * line + x,
        left = x < CHANNELS ? 0 : pixels[at - CHANNELS],
        up = y ? pixels[at - line] : 0;
      const corner = y && x >= CHANNELS ? pixels[at - line - CHANNELS] : 0,
        guess = left + up - corner;
      const [dl, du, dc] = [left, up, corner].map(value => Math.abs(guess - value));
      const before = [0, left, up, (left + up) >> 1, dl <= du && dl <= dc ? left : du <= dc ? up : corner][filter];
      pixels[at] = raw[y * (line + 1) + 1 + x] + before;
    }
  }
  return {width, height, there: (x, y) => pixels[y * line + x * CHANNELS + 3] >= least};
}
