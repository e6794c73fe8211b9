// Writes MP3 files with LAME. The format adds silence at both ends; the LAME header in the first frame tells
// players how many samples to skip. Loops are encoded with additional audio before and after them, which the
// same header removes again, so that they repeat seamlessly.
import {spawnSync} from 'node:child_process';
import fs from 'node:fs';

// Numbers of samples.
const frame = 1152,
  margin = frame; // added before and after a loop

function crc16(bytes) {
  let crc = 0;
  for (const byte of bytes) {
    crc ^= byte;
    for (let bit = 0; bit < 8; bit++) crc = crc & 1 ? (crc >> 1) ^ 0xa001 : crc >> 1;
  }
  return crc;
}

// Changes the header so that players skip `before` more samples and stop after `length`.
function trim(file, before, length) {
  const bytes = fs.readFileSync(file),
    info = Math.max(bytes.indexOf('Info'), bytes.indexOf('Xing')),
    note = bytes.indexOf('LAME', info) + 21;
  const start = bytes.lastIndexOf(0xff, info),
    frames = bytes.readUInt32BE(info + 8);
  const delay = (bytes.readUIntBE(note, 3) >> 12) + before,
    padding = frames * frame - delay - length;
  if (delay > 4095 || padding > 4095 || padding < 0) throw new Error('the loop cannot be trimmed');
  bytes.writeUIntBE((delay << 12) | padding, note, 3);
  bytes.writeUInt16BE(crc16(bytes.subarray(start, start + 190)), start + 190);
  fs.writeFileSync(file, bytes);
}

function continued(channel) {
  const whole = new Float32Array(channel.length + 2 * margin);
  for (let i = 0; i < whole.length; i++) whole[i] = channel[(i - margin + channel.length * margin) % channel.length];
  return whole;
}

export function encode([left, right], file, loops) {
  const mono = left.every((x, i) => Math.abs(x - right[i]) < 1e-4),
    channels = (mono ? [left] : [left, right]).map(each => (loops ? continued(each) : each));
  const values = new Int16Array(channels[0].length * channels.length);
  channels.forEach((channel, side) =>
    channel.forEach((x, i) => {
      values[i * channels.length + side] = Math.round(x * 32767);
    }),
  );
  const {status, stderr, error} = spawnSync(
    'lame',
    ['--silent', '-r', '-s', '44.1', '--bitwidth', '16', '-m', mono ? 'm' : 'j', '-V', '4', '-', file],
    {input: Buffer.from(values.buffer)},
  );
  // On a full disk LAME may report an error but end with 0.
  if (error || status || /error/.test(stderr)) throw new Error(`lame: ${error?.message ?? stderr}`);
  if (loops) trim(file, margin, left.length);
}
