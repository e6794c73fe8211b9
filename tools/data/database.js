// Converts rows to SQL, and SQL to a database.
import {execFileSync} from 'node:child_process';

const cell = value => (typeof value === 'string' ? `'${value.replaceAll("'", "''")}'` : String(value));

// rows: {table: [{where, column: value}]}; missing columns keep their defaults.
export function insertStatements(rows) {
  return Object.entries(rows)
    .flatMap(([table, all]) =>
      all.map(({where, ...row}) => `INSERT INTO ${table}(${Object.keys(row)}) VALUES(${Object.values(row).map(cell)});\n`),
    )
    .join('');
}

// Reproducible: the same SQL gives the same bytes.
export function writeDatabase(file, sql) {
  execFileSync('sqlite3', ['-bail', file], {input: `BEGIN;\n${sql}\nCOMMIT;\nVACUUM;\n`});
}
