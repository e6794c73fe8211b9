// The habitats by their number.
import {builtHabitats} from './built-habitats.js';
import {plot, rim} from './plot.js';
import {wildHabitats} from './wild-habitats.js';

const habitats = {...wildHabitats, ...builtHabitats};
function habitat(kind) {
  if (!habitats[kind]) throw new Error(`no habitat ${kind}`);
  return habitats[kind];
}

// habitatBody() draws the parts behind the dragons, habitatRim() those in front, both in the plot's 512 x 312 pixels.
export function habitatBody(pen, kind) {
  const {top, side, body} = habitat(kind);
  plot(pen, top, side);
  body(pen);
}
export const habitatRim = (pen, kind) => rim(pen, habitat(kind).rim);
