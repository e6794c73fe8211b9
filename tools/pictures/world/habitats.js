// The habitats by their number.
import {builtHabitats} from './built-habitats.js';
import {plot, rim} from './plot.js';
import {wildHabitats} from './wild-habitats.js';

const habitats = {...wildHabitats, ...builtHabitats};
function habitat(kind) {
  if (!habitats[kind]) throw new Error(`no habitat ${kind}`);
  return habitats[kind];
}

// Both draw on the plot's 512 x 312 pixels: what lies behind the dragons, and what stands before them.
export function habitatBody(pen, kind) {
  const {top, side, body} = habitat(kind);
  plot(pen, top, side);
  body(pen);
}
export const habitatRim = (pen, kind) => rim(pen, habitat(kind).rim);
