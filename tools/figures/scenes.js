// All figures except the island's dragons, by the stem of their files: a function that puts the figure on the
// stage.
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

// Still pictures that must match a figure, by the stem of its files: the options of stillPicture() in output/still.js.
export const stills = {...familyStills, ...farmStills, ...panelStills};
