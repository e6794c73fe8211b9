// Painted words with an outline, which is drawn again slightly lower as a shadow. Texts are given in English and painted
// in the current language (languages.js); \n begins a new line.
import {outlineSize} from '../../lib/outlines.js';
import {translatedLines} from './languages.js';
import {attributes, round} from './svg.js';

// Advance widths of the extra bold letters from space to ~, in hundredths of the size.
const advances = (
  '20 30 41 71 57 80 67 22 31 31 35 55 24 35 24 34 61 39 52 52 60 52 56 48 56 56 26 27 49 51 49 50 107 63 62 57 67 55 53 66 67 31 41 62 51 80 68 ' +
  '70 58 71 61 55 56 66 63 86 60 57 56 30 36 32 49 51 30 54 59 49 59 55 43 57 59 28 29 56 28 85 58 59 59 59 41 49 40 58 55 79 52 55 48 34 28 34 50'
)
  .split(' ')
  .map(Number);
const capHeight = 0.6;
const lineHeight = 1.02;
const sideRoom = 0.2; // for the outline, as a share of the size

export const englishWidthOf = line => [...line].reduce((sum, letter) => sum + (advances[letter.charCodeAt(0) - 32] ?? 60), 0) / 100;

const plain = text => text.replace(/&/g, '&amp;').replace(/</g, '&lt;');

// A line is an object with its width at size 1 and draw(x, y, size, look), which centres the line on x and y.
const englishLine = text => ({
  width: englishWidthOf(text),
  draw(x, y, size, look) {
    const font = {x, textAnchor: 'middle', fontFamily: "'Baloo 2'", fontWeight: 800, fontSize: size, strokeLinejoin: 'round'};
    return `<text${attributes({...font, y: round(y + (size * capHeight) / 2), ...look})}>${plain(text)}</text>`;
  },
});

function translatedLine({left, top, right, bottom, d, tallest}) {
  const unit = Math.min(1 / outlineSize, (tallest ?? Infinity) / (bottom - top)),
    middle = tallest ? (top + bottom) / 2 : (-capHeight * outlineSize) / 2;
  return {
    width: (right - left) * unit,
    draw(x, y, size, {strokeWidth = 0, ...look}) {
      const scale = size * unit,
        transform = `translate(${round(x - ((left + right) / 2) * scale)} ${round(y - middle * scale)}) scale(${scale.toFixed(4)})`;
      return `<path d="${d}"${attributes({transform, strokeLinejoin: 'round', strokeWidth: round(strokeWidth / scale), ...look})}/>`;
    },
  };
}

function linesOf(text) {
  const translated = translatedLines(text);
  return translated.length ? translated.map(translatedLine) : text.split('\n').map(englishLine);
}

// The width of the widest line at size 1.
export const widthOf = text => Math.max(...linesOf(text).map(line => line.width));

// The greatest size, up to `size`, at which the words fit into the width.
export const fittingSize = (text, width, size) => Math.min(size, width / (widthOf(text) + sideRoom));

// Paints text with its capital letters centred on x and y. Take the size from fittingSize, because translations are often longer.
export function words(x, y, text, {size, colour = '#ffffff', line = '#4a2414', outline = 0.18}) {
  const rim = {fill: line, stroke: line, strokeWidth: size * outline};
  return linesOf(text)
    .map(({draw}, i, all) => {
      const at = (down, look) => draw(x, y + (i - (all.length - 1) / 2) * size * lineHeight + down, size, look);
      return (outline ? at(size * 0.07, rim) + at(0, rim) : '') + at(0, {fill: colour});
    })
    .join('');
}
