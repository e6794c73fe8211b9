// Writes the files of one family below the asset root, but only those whose contents changed since the last build.
// The stamp of a picture is the hash of its SVG text: whatever a recipe depends on shows there.
import crypto from 'node:crypto';
import fs from 'node:fs';
import path from 'node:path';
import {inProject} from './tables.js';
import {Renderer, paintingFonts, rendererVersion} from './renderer.js';

const hash = (...parts) => parts.reduce((sum, part) => sum.update(part).update('\0'), crypto.createHash('sha1')).digest('hex');

export class AssetWriter {
  written = 0;
  #done = [];
  #failures = [];
  #stamps = {};
  #old = {};

  // only: paths outside this prefix stay as they are.
  constructor(family, out, {only = ''} = {}) {
    this.out = path.resolve(out);
    this.only = only;
    this.stampFile = inProject('build/stamps', `${family}-${hash(this.out).slice(0, 8)}.json`);
    if (fs.existsSync(this.stampFile)) this.#old = JSON.parse(fs.readFileSync(this.stampFile));
    this.fonts = fs.existsSync(paintingFonts) ? fs.readdirSync(paintingFonts).join() : '';
  }

  // A picture's translations go with it.
  wants(name) { return name.replace(/^Languages\/[^/]+\//, '').startsWith(this.only); }

  // Runs write(file) unless the file is there and was made from the same input.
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

  // A file that make(part) writes under the temporary name it is given; only when the input changed.
  // The promise is kept when it is done, well or not: finish() tells.
  made(name, input, make) {
    if (!this.wants(name)) return;
    return this.#update(name, hash(input), async file => {
      fs.mkdirSync(path.dirname(file), {recursive: true});
      fs.rmSync(`${file}.part`, {force: true});
      await make(`${file}.part`);
      fs.renameSync(`${file}.part`, file);
    });
  }

  // Waits for all, removes what the family no longer makes, and remembers the stamps. Throws all failures.
  // complete: false when the family stopped half way, so that nothing is removed.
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
