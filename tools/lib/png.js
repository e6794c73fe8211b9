// Reads and writes PNG files as raw pixels, for pictures that are calculated from others.
import fs from 'node:fs';
import zlib from 'node:zlib';

// Byte offsets in the file.
const WIDTH = 16,
  HEIGHT = 20,
  FORMAT = 24,
  FIRST_CHUNK = 8;
export const CHANNELS = 4;

// A PNG as the renderer writes it (8 bits, with alpha). Gives width, height and the pixels, four bytes each.
export function readPng(file) {
  const bytes = fs.readFileSync(file),
    width = bytes.readUInt32BE(WIDTH),
    height = bytes.readUInt32BE(HEIGHT),
    line = width * CHANNELS;
  if (bytes.readUInt16BE(FORMAT) !== 0x0806) throw new Error(`${file} has no alpha channel of 8 bits`);
  const packed = [];
  for (let at = FIRST_CHUNK; at < bytes.length; at += bytes.readUInt32BE(at) + 12)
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
  return {width, height, pixels};
}

function checksum(bytes) {
  let sum = ~0;
  for (const byte of bytes) {
    sum ^= byte;
    for (let bit = 0; bit < 8; bit++) sum = (sum >>> 1) ^ (sum & 1 ? 0xedb88320 : 0);
  }
  return ~sum >>> 0;
}

function number(value) {
  const bytes = Buffer.alloc(4);
  bytes.writeUInt32BE(value);
  return bytes;
}

function chunk(kind, ...contents) {
  const body = Buffer.concat([Buffer.from(kind), ...contents]);
  return Buffer.concat([number(body.length - kind.length), body, number(checksum(body))]);
}

// Encodes a PNG file without changing any pixel.
export function encodePng({width, height, pixels}) {
  const line = width * CHANNELS,
    raw = Buffer.alloc((line + 1) * height);
  for (let y = 0; y < height; y++) pixels.copy(raw, y * (line + 1) + 1, y * line, (y + 1) * line);
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', number(width), number(height), Buffer.from([8, 6, 0, 0, 0])),
    chunk('IDAT', zlib.deflateSync(raw)),
    chunk('IEND'),
  ]);
}
