// Writes the files of one type of asset below the asset root, but only those whose contents changed since the last
// build. A picture's stamp is the hash of its SVG text, which reflects everything that its recipe depends on.
import crypto from 'node:crypto';
import fs from 'node:fs';
import path from 'node:path';
import {inProject, projectRoot} from './tables.js';
import {Renderer, paintingFonts, rendererVersion} from './renderer.js';

const hash = (...parts) => parts.reduce((sum, part) => sum.update(part).update('\0'), crypto.createHash('sha1')).digest('hex');

export class AssetWriter {
  written = 0;
  #done = [];
  #failures = [];
  #stamps = {};
  #old = {};

  // only: files outside this prefix aren't changed.
  constructor(type, out, {only = ''} = {}) {
    this.out = path.resolve(out);
    this.only = only;
    this.stampFile = inProject('build/stamps', `${type}-${hash(path.relative(projectRoot, this.out)).slice(0, 8)}.json`);
    // Without readable stamps, for example after a full disk, everything is built again.
    try { this.#old = JSON.parse(fs.readFileSync(this.stampFile)); } catch {}
    this.fonts = fs.existsSync(paintingFonts) ? fs.readdirSync(paintingFonts).join() : '';
  }

  // Ignores the language folder, so that a picture is always built with its translations.
  wants(name) { return name.replace(/^Languages\/[^/]+\//, '').startsWith(this.only); }

  // Runs write(file) unless the file exists and was made from the same input.
  #update(name, stamp, write) {
    const file = path.join(this.out, name);
    this.#stamps[name] = stamp;
    if (this.#old[name] === stamp && fs.existsSync(file)) return;
    this.written++;
    const done = Promise.resolve(write(file)).catch(error => {
      delete this.#stamps[name];
      this.#failures.push(error);
    });
    this.#done.push(done);
    return done;
  }

  picture(name, svg, width, height, mode = 'plain') {
    if (!this.wants(name)) return;
    this.#update(name, hash(svg, `${width} ${height} ${mode}`, rendererVersion, this.fonts), file => {
      this.renderer ??= new Renderer();
      return this.renderer.render(svg, file, width, height, mode);
    });
  }

  file(name, contents) {
    this.made(name, contents, part => fs.writeFileSync(part, contents));
  }

  // For files written by make(part), which gets a temporary name; called only when the input has changed.
  // Errors are reported by finish().
  made(name, input, make) {
    if (!this.wants(name)) return;
    return this.#update(name, hash(input), async file => {
      fs.mkdirSync(path.dirname(file), {recursive: true});
      fs.rmSync(`${file}.part`, {force: true});
      await make(`${file}.part`);
      fs.renameSync(`${file}.part`, file);
    });
  }

  // Waits for all files, removes those that are no longer built, and saves the stamps. Throws all errors
  // together. complete: false if the build was aborted, so that nothing is removed.
  async finish({complete = true} = {}) {
    await Promise.all(this.#done);
    this.renderer?.close();
    for (const name of Object.keys(this.#old)) {
      if (name in this.#stamps) continue;
      if (!complete || !this.wants(name)) this.#stamps[name] = this.#old[name];
      else if (!this.#failures.length) fs.rmSync(path.join(this.out, name), {force: true});
    }
    fs.mkdirSync(path.dirname(this.stampFile), {recursive: true});
    fs.writeFileSync(this.stampFile, JSON.stringify(this.#stamps, null, 1));
    if (this.#failures.length) throw new AggregateError(this.#failures, this.#failures[0].message);
  }
}
