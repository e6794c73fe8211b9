// Painted words in Baloo 2: white, with an outline that is repeated a little lower.
import {attributes, round} from './svg.js';

// Advance widths of the extra bold letters from space to ~, in hundredths of the size.
const advances = (
  '20 30 41 71 57 80 67 22 31 31 35 55 24 35 24 34 61 39 52 52 60 52 56 48 56 56 26 27 49 51 49 50 107 63 62 57 67 55 53 66 67 31 41 62 51 80 68 ' +
  '70 58 71 61 55 56 66 63 86 60 57 56 30 36 32 49 51 30 54 59 49 59 55 43 57 59 28 29 56 28 85 58 59 59 59 41 49 40 58 55 79 52 55 48 34 28 34 50'
)
  .split(' ')
  .map(Number);
const capHeight = 0.6;

export const widthOf = words => [...words].reduce((sum, letter) => sum + (advances[letter.charCodeAt(0) - 32] ?? 60), 0) / 100;

const plain = words => words.replace(/&/g, '&amp;').replace(/</g, '&lt;');

// Capital letters stand centred on y.
export function words(x, y, text, {size, colour = '#ffffff', line = '#4a2414', outline = 0.18, weight = 800, anchor = 'middle'}) {
  const look = {x, textAnchor: anchor, fontFamily: "'Baloo 2'", fontWeight: weight, fontSize: size, strokeLinejoin: 'round'};
  const at = (down, more) => `<text${attributes({...look, y: round(y + (size * capHeight) / 2 + down), ...more})}>${plain(text)}</text>`;
  const width = size * outline;
  return (
    (outline
      ? at(size * 0.07, {fill: line, stroke: line, strokeWidth: width}) + at(0, {fill: line, stroke: line, strokeWidth: width})
      : '') + at(0, {fill: colour})
  );
}

// The greatest size, up to `size`, at which the words fit into the width.
export const fittingSize = (text, width, size) => Math.min(size, width / (widthOf(text) + 0.2));
