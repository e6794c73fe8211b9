// Paints recipes (see ../lib/recipe.js): button blue + play at=left + words "FREE SPIN".
// Motifs (see motifs/) take at, size, turn and flip.
import {readRecipe, settingsOf} from '../lib/recipe.js';
import {TableError} from '../lib/tables.js';
import {Pen} from './kit/form.js';
import {Drawing} from './kit/svg.js';
import {motifs} from './motifs/all.js';
import {middle, parts} from './parts/part.js';
import './parts/buttons.js';
import './parts/wood.js';
import './parts/windows.js';
import './parts/labels.js';
import './parts/bars.js';
import './parts/effects.js';
import './parts/cards.js';
import './parts/stages.js';
import './parts/scenes.js';
import './parts/world.js';
import './parts/landscapes.js';
import './parts/people.js';
import './parts/title-views.js';
import './parts/game-pieces.js';
import './parts/jigsaw.js';

// Positions of motifs in their area: [x, y, size], as shares of it; size refers to its shorter side.
const spots = {
  middle: [0.5, 0.5, 0.9],
  full: [0.5, 0.5, 1],
  left: [0, 0.5, 0.86],
  right: [1, 0.5, 0.86],
  top: [0.5, 0.38, 0.72],
  bottom: [0.5, 0.7, 0.55],
  'upper-left': [0.27, 0.27, 0.5],
  'upper-right': [0.75, 0.25, 0.46],
  'lower-left': [0.26, 0.74, 0.5],
  'lower-right': [0.74, 0.74, 0.5],
  low: [0.5, 0.62, 0.74],
};
const motifDefaults = {colour: '', at: '', size: 0, turn: 0, flip: 'no', opacity: 1};

function drawMotif(drawing, place, name, words, settings) {
  const {colour, at, size, turn, flip, opacity} = settingsOf(name, motifDefaults, words, settings);
  const spot = at.includes(',') ? [...at.split(',').map(Number), 0.9] : spots[at || 'middle'];
  if (!spot) throw new Error(`no place ${at}`);
  const pixels = Math.min(place.w, place.h) * (size || spot[2]);
  let [x, y] = [place.x + place.w * spot[0], place.y + place.h * spot[1]];
  if (at === 'left' || at === 'right') x += (at === 'left' ? 1 : -1) * (pixels * 0.5 + Math.min(place.h * 0.12, place.w * 0.06));
  drawing.add(
    Pen.motif(drawing, x, y, pixels, pen => motifs.get(name)(pen, colour), {
      turn,
      flip: flip === 'yes',
      opacity: opacity === 1 ? undefined : opacity,
    }),
  );
}

// box: the picture's area {x, y, w, h}. Throws an error that describes what is wrong with the recipe.
export function paint(drawing, box, recipe) {
  let place = box,
    bare = true; // no plate yet, so motifs must keep their shadow inside the picture
  for (const {name, words, settings} of readRecipe(recipe)) {
    // Returns to the whole picture.
    if (name === 'back') {
      place = box;
      bare = true;
      continue;
    }
    if (name === 'empty') continue;
    const found = parts.get(name);
    if (found) {
      place = found.draw(drawing, place, settingsOf(name, found.defaults, words, settings)) ?? place;
      bare = false;
    } else if (motifs.has(name)) {
      const k = Math.min(place.w, place.h);
      drawMotif(
        drawing,
        bare ? {x: place.x + k * 0.04, y: place.y + k * 0.025, w: place.w - k * 0.08, h: place.h - k * 0.08} : place,
        name,
        words,
        settings,
      );
    } else throw new Error(`no part or motif ${name}`);
  }
  return middle(place);
}

// A whole picture as SVG. Errors in the recipe are reported with its row.
export function painted(row, width, height, recipe) {
  const drawing = new Drawing(width, height);
  try {
    paint(drawing, {x: 0, y: 0, w: width, h: height}, recipe);
  } catch (error) {
    if (process.env.DEBUG) console.error(error);
    throw new TableError(row, error.message);
  }
  return drawing.toString();
}
