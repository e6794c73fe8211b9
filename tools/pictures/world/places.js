// The places of battles, cards and minigames, by name.
import {indoors} from './indoors.js';
import {outdoors} from './outdoors.js';

export const places = {...outdoors, ...indoors};
