// Draws a dragon as in a colouring book: without light, shadow and gradients, and with a line around every
// area.
import {HIDDEN, partsOf} from '../figures/dragons/parts.js';
import {coloursOf} from '../figures/dragons/traits.js';
import {newDocument} from '../figures/draw/pen.js';
import {page} from '../figures/output/sheet.js';

const MARGIN = 24, OUTLINE = 6, THIN_LINE = 4.5; // pixels
const NARROWEST_BAND = 13; // a coloured stroke below it becomes a line
const LEAST_OPACITY = .6; // fainter patches are light or shadow
const PUPIL = '#1b1230';

const attribute = (element, name) => new RegExp(` ${name}="([^"]*)"`).exec(element)?.[1];
const stroke = (d, colour, width) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

// The middle colour stop of each gradient, by the paint that refers to it. Glows have none.
function gradientColours(markup) {
  return new Map([...markup.matchAll(/<linearGradient id="(\w+)".*?<\/linearGradient>/g)].map(([gradient, id]) => {
    const stops = [...gradient.matchAll(/stop-color="([^"]*)"/g)];
    return [`url(#${id})`, stops[(stops.length - 1) >> 1][1]];
  }));
}

function flatten(markup, ink, line, paintOf) {
  const gradients = gradientColours(markup);
  return markup.replace(/<path d="([^"]*)" [^>]*>/g, (element, d) => {
    const paint = attribute(element, 'stroke') ?? attribute(element, 'fill'), width = attribute(element, 'stroke-width');
    const colour = paint.startsWith('url') ? gradients.get(paint) : paint;
    if (!colour || +(attribute(element, '(?:fill|stroke)-opacity') ?? 1) < LEAST_OPACITY) return '';
    const isInk = colour === ink || colour === PUPIL;
    if (!width) return `<path d="${d}" fill="${isInk ? line : paintOf(colour)}"/>` + stroke(d, line, THIN_LINE);
    if (isInk) return stroke(d, line, width);
    return width < NARROWEST_BAND ? stroke(d, line, THIN_LINE) : stroke(d, line, +width + THIN_LINE) + stroke(d, paintOf(colour), width - THIN_LINE);
  });
}

// Two SVG pages of the same shapes: white lines on black patches, and the patches in their colours.
export function flatDragon(traits, age, side) {
  newDocument();
  const parts = partsOf(traits, age, {width: side - 2 * MARGIN, ink: OUTLINE}).parts
    .filter(part => part.out && !HIDDEN.includes(part.name)).sort((a, b) => a.z - b.z);
  const top = Math.min(...parts.map(part => part.box[1])), bottom = Math.max(...parts.map(part => part.box[3]));
  const markup = parts.map(part => part.out).join(''), {ink} = coloursOf(traits);
  const drawn = (line, paintOf) =>
    page(side, side, `<g transform="translate(${side / 2} ${(side - top - bottom) / 2})">${flatten(markup, ink, line, paintOf)}</g>`);
  return {lines: drawn('#ffffff', () => '#000000'), colours: drawn(ink, colour => colour)};
}
