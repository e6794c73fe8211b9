// The figures of assets/lists/figures.tsv one by one: the row, its folder and files, and the stem of the
// files such as 7620a.
import {expandBraces, readList} from '../lib/tables.js';

export const listedFigures = () => readList('figures').flatMap(row => expandBraces(row.folder, row.files).map(({texts: [folder, files]}) =>
  ({...row, folder, files, stem: /\S+(?=\.png)/.exec(files)[0]})));
