// Reads tab-separated tables with a header line, and expands braces in their paths. Each row stores its file
// and line in `where` for error messages.
import fs from 'node:fs';
import path from 'node:path';
import {fileURLToPath} from 'node:url';

export const projectRoot = path.resolve(path.dirname(fileURLToPath(import.meta.url)), '../..');
export const inProject = (...parts) => path.join(projectRoot, ...parts);

// An error in a designer's table: reported with file and line, without a stack trace.
export class TableError extends Error {
  constructor(row, message) {
    super(`${row.where}: ${message}`);
    this.stack = this.message;
  }
}

// Lines that are empty or begin with # are left out.
export function readTable(file) {
  let columns;
  const rows = [];
  fs.readFileSync(file, 'utf8').split('\n').forEach((text, index) => {
    if (text.trim() === '' || text.startsWith('#')) return;
    const cells = text.split('\t');
    if (!columns) { columns = cells; return; }
    const row = {where: `${path.relative(projectRoot, file)}:${index + 1}`};
    columns.forEach((column, i) => { row[column] = cells[i] ?? ''; });
    if (cells.length > columns.length) throw new TableError(row, `${cells.length} cells, but ${columns.length} columns`);
    rows.push(row);
  });
  return rows;
}

export const readList = name => readTable(inProject('assets/lists', `${name}.tsv`));

let namedValues;
function valuesOf(braces) {
  namedValues ??= new Map(readList('names').map(row => [row.name, row.values]));
  const text = namedValues.get(braces) ?? braces;
  if (text.endsWith('.tsv')) return readTable(inProject(text)).map((row, i) => row.id ?? String(i + 1));
  return text === '' ? [] : text.split(',').flatMap(part => {
    if (namedValues.has(part)) return valuesOf(part);
    const range = /^(\d+)\.\.(\d+)$/.exec(part);
    if (!range) return [part];
    const [first, last] = [Number(range[1]), Number(range[2])];
    return Array.from({length: last - first + 1}, (_, i) => String(first + i));
  });
}

// All combinations of the braces in the given texts: [{texts, values}]; values are keyed by the text between
// the braces.
export function expandBraces(...texts) {
  const next = texts.map(text => /\{([^{}]+)\}/.exec(text)).find(found => found);
  if (!next) return [{texts, values: {}}];
  return valuesOf(next[1]).flatMap(value =>
    expandBraces(...texts.map(text => text.replaceAll(next[0], value)))
      .map(({texts: done, values}) => ({texts: done, values: {[next[1]]: value, ...values}})));
}

// Pictures with a pixel-exact hit test: buildings, trees and rocks of the island, pins.
const tapped = ({kind, path: name}) => kind === 'building' || /\/Outer2?\/d|\/PullThePin\/key|\/PullThePinLevels\/pin\d?\./.test(name);

// The rows of pictures.tsv, one for each picture, with numeric columns converted to numbers.
export function listedPictures() {
  return readList('pictures').flatMap(row => expandBraces(row.path).map(({texts, values}) =>
    ({...row, path: texts[0], width: Number(row.width), height: Number(row.height), tapped: tapped(row), values})));
}
