// Motifs: small drawings in a square from -50 to 50 that must be recognisable at 40 pixels. draw(pen,
// choice): `choice` is the word after the name in a recipe, usually a colour or the content of a box.
import {colourOf} from '../parts/part.js';

export const motifs = new Map();
export const motif = (name, draw) => {
  if (motifs.has(name)) throw new Error(`two motifs are called ${name}`);
  motifs.set(name, draw);
};
export const draw =
  (name, choice = '') =>
  pen =>
    motifs.get(name)(pen, choice);
export const colourOr = (choice, otherwise) => colourOf(choice || otherwise);
