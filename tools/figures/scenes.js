// All figures that aren't dragons of the island, by the stem of their files: stage => puts the figure on the stage.
import {characters} from './scenes/characters.js';
import {effects} from './scenes/effects.js';
import {families} from './scenes/families.js';
import {farm} from './scenes/farm.js';
import {panels} from './scenes/panels.js';
import {promotion} from './scenes/promotion.js';
import {skills} from './scenes/skills.js';
import {titles} from './scenes/titles.js';
import {wizards} from './scenes/wizard.js';

export const scenes = {...characters, ...effects, ...families, ...farm, ...panels, ...promotion, ...skills, ...titles, ...wizards};
