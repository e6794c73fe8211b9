// Third-party packages used to build the assets: from npm in build/packages/, or installed on the system.
import {execFileSync} from 'node:child_process';
import fs from 'node:fs';
import path from 'node:path';
import {inProject} from './tables.js';

const run = (program, parameters, options) =>
  execFileSync(program, parameters, {encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'], ...options});

// The folder of a package such as @scope/name@1.0.0, fetched once; null when the registry can't be reached.
export function npmPackage(name) {
  const folder = inProject('build/packages', name.replace(/[^\w.-]+/g, '_'));
  if (fs.existsSync(folder)) return folder;
  const part = `${folder}.part`;
  fs.rmSync(part, {recursive: true, force: true});
  fs.mkdirSync(part, {recursive: true});
  try {
    // Short timeouts, so that users without a connection don't have to wait; the next start tries again.
    const timeouts = ['--fetch-timeout=30000', '--fetch-retries=1', '--fetch-retry-mintimeout=1000'];
    const archive = run('npm', ['pack', '--silent', ...timeouts, name], {cwd: part}).trim();
    run('tar', ['xzf', archive, '--strip-components=1'], {cwd: part});
    fs.rmSync(path.join(part, archive));
    fs.renameSync(part, folder);
  } catch {
    return null;
  }
  return folder;
}

// {version, copyright} of an installed Debian package; null when it isn't installed.
export function debianPackage(name) {
  try {
    return {
      version: run('dpkg-query', ['-W', '-f=${Version}', name]).replace(/^\d+:|[+-].*/g, ''),
      copyright: fs.readFileSync(`/usr/share/doc/${name}/copyright`, 'utf8'),
    };
  } catch {
    return null;
  }
}

// Returns the file of an installed font. pattern: its family, with ":bold" for the bold font. Null if the system would
// substitute another family.
export function installedFont(pattern) {
  const [family, file] = run('fc-match', ['-f', '%{family[0]}\n%{file}', pattern]).split('\n');
  return family === pattern.replace(/:.*/, '') ? file : null;
}
