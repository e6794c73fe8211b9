// The kinds of dragons: one row of assets/figures/dragons.tsv each, with name, element and stars from the
// game's data.
import {Dragons} from '../../data/dragons.js';
import {Source} from '../../data/source.js';
import {TableError} from '../../lib/tables.js';
import {MOTIFS} from '../draw/art.js';
import {readRecipes} from '../recipes.js';
import {BUILDS} from './builds.js';
import {EYES, SNOUTS} from './head.js';
import {EARS, HORNS, MARKS, WINGS} from './ornaments.js';
import {EXTRAS, METAL} from './traits.js';

const motifs = [...MOTIFS.keys()], fans = motifs.filter(name => MOTIFS.get(name).fan);
const CHOICES = {
  build: Object.keys(BUILDS), snout: Object.keys(SNOUTS), eyes: Object.keys(EYES), metal: Object.keys(METAL),
  horns: ['none', ...HORNS.keys()], ears: ['none', ...EARS.keys()], wings: ['none', ...WINGS.keys(), ...fans],
  crest: ['none', ...motifs], mane: ['none', ...motifs], tail: motifs, pattern: ['none', 'strata', ...MARKS.keys()],
  extra: ['-', ...EXTRAS],
};
const COLOURS = ['main', 'belly', 'accent', 'glow', 'horn', 'iris', 'wing'];

function check(look) {
  for (const [column, words] of Object.entries(CHOICES))
    for (const word of column === 'extra' ? look.extra.split(',') : [look[column]])
      if (!words.includes(word)) throw new TableError(look, `${column} is '${word}', not one of: ${words.join(', ')}`);
  for (const column of COLOURS)
    if (!/^#[0-9a-f]{6}$/i.test(look[column])) throw new TableError(look, `${column} is '${look[column]}', no colour like #45b0f5`);
}

export function dragonKinds() {
  const data = new Dragons(new Source());
  return readRecipes('dragons.tsv', ['id']).map(look => {
    check(look);
    const kind = data.kind(look.id);
    if (!kind) throw new TableError(look, `${look.id} is no dragon of assets/data/dragons.tsv`);
    return {...look, name: kind.name, element: kind.element, stars: kind.stars};
  });
}
