// All figures that aren't dragons of the island, by the stem of their files: stage => puts the figure on the stage.
import {characters} from './scenes/characters.js';
import {effects} from './scenes/effects.js';
import {families, familyStills} from './scenes/families.js';
import {farm, farmStills} from './scenes/farm.js';
import {panelStills, panels} from './scenes/panels.js';
import {promotion} from './scenes/promotion.js';
import {skills} from './scenes/skills.js';
import {titles} from './scenes/titles.js';
import {wizards} from './scenes/wizard.js';

export const scenes = {...characters, ...effects, ...families, ...farm, ...panels, ...promotion, ...skills, ...titles, ...wizards};

// Still pictures that must look like the figure: by the same stem, what output/still.js takes.
export const stills = {...familyStills, ...farmStills, ...panelStills};
