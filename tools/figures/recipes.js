// Parses the text recipes of assets/figures. An invalid line aborts the build with an error message.
import fs from 'node:fs';
import {TableError, inProject, readTable} from '../lib/tables.js';

const recipe = name => inProject('assets/figures', name);

function linesOf(name) {
  const lines = [];
  let open = null; // a line that ends in \ goes on in the next one
  fs.readFileSync(recipe(name), 'utf8').split('\n').forEach((text, i) => {
    const more = text.endsWith('\\'), piece = (more ? text.slice(0, -1) : text).trim();
    if (open) open.text += piece;
    else if (piece && piece[0] !== '#') lines.push(open = {text: piece, where: `assets/figures/${name}:${i + 1}`});
    if (!more) open = null;
  });
  return lines;
}

// [name  key value value  key value]
function heading(line) {
  const [name, ...words] = line.text.slice(1, -1).trim().split(/\s+/), values = {};
  let key;
  for (const word of words) {
    if (isNaN(word)) values[key = word] = [];
    else if (key) values[key].push(+word);
    else throw new TableError(line, `${word} has no name`);
  }
  for (const k of Object.keys(values)) if (values[k].length === 1) [values[k]] = values[k];
  return {name, ...values, where: line.where, lines: []};
}

// Reads sections, each a heading followed by lines. Returns a map from name to {name, lines} and the heading's keys,
// each with a number or a list.
export function readSections(file) {
  const sections = new Map();
  let current;
  for (const line of linesOf(file)) {
    if (/^\[.*\]$/.test(line.text)) {
      current = heading(line);
      if (sections.has(current.name)) throw new TableError(line, `${current.name} stands here for the second time`);
      sections.set(current.name, current);
    } else if (current) current.lines.push(line);
    else throw new TableError(line, 'a line before the first [heading]');
  }
  return sections;
}

// Reads the rows of a table. numeric: columns to convert to numbers.
export const readRecipes = (file, numeric = []) => readTable(recipe(file)).map(row => {
  for (const n of numeric) {
    if (!row[n] || isNaN(row[n])) throw new TableError(row, `${n} is no number: ${row[n]}`);
    row[n] = +row[n];
  }
  return row;
});
