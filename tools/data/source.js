// Reads the tables of assets/data/ for one balance of the game. They contain balance A. For another balance, a table
// lists the changed cells: table, first cell of the row, column, new value.
import {TableError, inProject, readTable} from '../lib/tables.js';

export const balances = ['A', 'B'];
const read = name => readTable(inProject('assets/data', `${name}.tsv`));
const firstCell = row => Object.values(row)[1]; // the first entry of a row is its source line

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

  // Rows with all cells as texts.
  table(name) {
    if (!this.#tables.has(name)) this.#tables.set(name, read(name));
    return this.#tables.get(name);
  }

  // An element's number is its position in the table.
  elementNumbers() {
    return Object.fromEntries(this.table('elements').map((row, i) => [row.element, i + 1]));
  }
}
