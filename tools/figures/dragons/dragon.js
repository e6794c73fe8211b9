// One dragon kind at one age, as a figure: parts and movements.
import {movesOf} from './movement.js';
import {partsOf} from './parts.js';

export function dragon(traits, age) {
  const figure = {id: traits.id, letter: age, ...partsOf(traits, age)};
  return {...figure, moves: movesOf(figure)};
}
