// How the kinds of dragons look: one row of assets/figures/dragons.tsv each, with name, element and stars from the game's data,
// and the colours that follow from it.
import {Dragons} from '../../data/dragons.js';
import {Source} from '../../data/source.js';
import {TableError} from '../../lib/tables.js';
import {mix, tones} from '../draw/colour.js';
import {readRecipes} from '../recipes.js';

export function dragonKinds() {
  const data = new Dragons(new Source());
  return readRecipes('dragons.tsv', ['id']).map(look => {
    const kind = data.kind(look.id);
    if (!kind) throw new TableError(look, `${look.id} is no dragon of assets/data/dragons.tsv`);
    return {...look, name: kind.name, element: kind.element, stars: kind.stars};
  });
}

export const has = (traits, word) => traits.extra.split(',').includes(word);

const METAL = {gold: ['#ffd04a', '#fff3b0'], silver: ['#d5dcec', '#ffffff'], bronze: ['#d98e4a', '#ffdca0'], steel: ['#98a5c2', '#e6ecfa']};

// far: the same colours, darker, for parts on the far side.
export function coloursOf(t) {
  const c = tones(t.main);
  for (const k of ['belly', 'accent', 'glow', 'horn', 'iris', 'wing']) c[k] = t[k];
  c.deep = mix(t.wing, c.dark, .22);
  c.vein = mix(t.wing, c.dark, .45);
  [c.metal, c.shine] = METAL[t.metal];
  c.far = {...c, flat: true};
  for (const k of ['main', 'belly', 'accent', 'glow', 'horn', 'wing', 'deep', 'vein', 'white']) c.far[k] = mix(c[k], c.dark, .27);
  c.rainbow = has(t, 'rainbow') ? t.id % 5 + 1 : 0;
  c.socks = has(t, 'socks');
  return c;
}
