// Parses the cells of the designers' tables.
import {TableError} from '../lib/tables.js';

const RESOURCES = {coins: 1, food: 2, gems: 3, experience: -1};

export function number(row, column) {
  if (!/^-?\d+(\.\d+)?$/.test(row[column])) throw new TableError(row, `${column} is no number: '${row[column]}'`);
  return Number(row[column]);
}

// Maps one of the allowed words to its value.
export function choice(row, column, words) {
  if (!(row[column] in words)) throw new TableError(row, `${column} is '${row[column]}', not one of: ${Object.keys(words).join(', ')}`);
  return words[row[column]];
}

// Converts '300 coins, 5 gems' to the game's format '1,300;3,5'. '20 food x level' is multiplied by the
// level.
export function amounts(row, column, level = 1) {
  return row[column]
    .split(', ')
    .map(text => {
      const [, amount, resource, times] = /^(\d+) (\w+)( x level)?$/.exec(text) ?? [];
      if (!(resource in RESOURCES)) throw new TableError(row, `${column}: '${text}' is no amount such as '300 coins'`);
      return `${RESOURCES[resource]},${amount * (times ? level : 1)}`;
    })
    .join(';');
}

export const resource = (row, column) => choice(row, column, RESOURCES);

// Interpolates '3-5' with a share from 0 to 1, rounded to a whole number.
export function within(row, column, share) {
  const [, first, last = first] = /^(\d+)(?:-(\d+))?$/.exec(row[column]) ?? [];
  if (!first) throw new TableError(row, `${column} is neither a number nor a range: '${row[column]}'`);
  return Math.ceil(+first + (last - first) * share - 0.5);
}
