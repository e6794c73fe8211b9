// Writes a database from an SQL script with the sqlite3 program.
import {execFileSync} from 'node:child_process';

// The same script gives the same bytes.
export function writeDatabase(file, sql) {
  execFileSync('sqlite3', ['-bail', file], {input: `BEGIN;\n${sql.replace(/^(BEGIN|COMMIT);$/gm, '')}\nCOMMIT;\nVACUUM;\n`});
}
