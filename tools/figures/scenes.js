// All figures that aren't dragons of the island, by the stem of their files: stage => puts the figure on the stage.
import {characters} from './scenes/characters.js';
import {effects} from './scenes/effects.js';
import {skills} from './scenes/skills.js';

export const scenes = {...characters, ...effects, ...skills};
