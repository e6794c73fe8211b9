// The format of all films, and encoding with FFmpeg.
import {execFile} from 'node:child_process';
import {promisify} from 'node:util';

export const [width, height] = [720, 540],
  rate = 24;

const FORMAT = '-c:v libx264 -preset slow -crf 27 -pix_fmt yuv420p -movflags +faststart -f mp4'.split(' ');

// input: FFmpeg's arguments for the source.
export const encode = (input, file) =>
  promisify(execFile)('ffmpeg', ['-v', 'error', '-xerror', '-nostdin', ...input, ...FORMAT, file]);
