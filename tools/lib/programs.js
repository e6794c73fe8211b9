// Compiles the tools' C++ helper programs when they are first needed and after each change.
import {execFileSync} from 'node:child_process';
import crypto from 'node:crypto';
import fs from 'node:fs';
import path from 'node:path';
import {inProject} from './tables.js';

const sourceOf = name => inProject('tools/lib', `${name}.cpp`);

export const versionOf = name => crypto.createHash('sha1').update(fs.readFileSync(sourceOf(name))).digest('hex').slice(0, 12);

// Returns the path of the program. libraries: names for pkg-config.
export function program(name, libraries) {
  const file = inProject('build/tools', `${name}-${versionOf(name)}`);
  if (fs.existsSync(file)) return file;
  fs.mkdirSync(path.dirname(file), {recursive: true});
  const flags = execFileSync('pkg-config', ['--cflags', '--libs', ...libraries], {encoding: 'utf8'}).trim().split(/\s+/);
  const part = `${file}.${process.pid}`;
  execFileSync('c++', ['-std=c++20', '-O2', '-Wall', '-Wextra', sourceOf(name), '-o', part, ...flags], {stdio: 'inherit'});
  fs.renameSync(part, file);
  return file;
}
