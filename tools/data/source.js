// The tables of assets/data/ as one balance of the game sees them. Balance A is what the tables say; another one is a table of
// changes: table, row (the first cell of it), column, value.
import {TableError, inProject, readTable} from '../lib/tables.js';

export const balances = ['A', 'B'];
const read = name => readTable(inProject('assets/data', `${name}.tsv`));
const firstCell = row => Object.values(row)[1]; // the place of the row comes before

export class Source {
  #tables = new Map();

  constructor(balance = 'A') {
    if (balance === 'A') return;
    for (const change of read(`balance-${balance}`)) {
      const row = this.table(change.table).find(each => firstCell(each) === change.row);
      if (!row) throw new TableError(change, `${change.table} has no row ${change.row}`);
      if (!(change.column in row)) throw new TableError(change, `${change.table} has no column ${change.column}`);
      row[change.column] = change.value;
      row.where += `, ${change.where}`;
    }
  }

  // Rows with their cells as texts.
  table(name) {
    if (!this.#tables.has(name)) this.#tables.set(name, read(name));
    return this.#tables.get(name);
  }

  // Elements are numbered in the order of their table.
  elementNumbers() {
    return Object.fromEntries(this.table('elements').map((row, i) => [row.element, i + 1]));
  }
}
