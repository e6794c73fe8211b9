// Renders SVG texts to picture files on all cores. Starting a program for each picture would take longer than
// rendering it, so a few render-svg processes stay running and get one job after another.
import {spawn} from 'node:child_process';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import readline from 'node:readline';
import {program, versionOf} from './programs.js';
import {inProject} from './tables.js';

const libraries = ['librsvg-2.0', 'fontconfig', 'libpng', 'libjpeg'];
export const paintingFonts = inProject('build/fonts');
export const rendererVersion = versionOf('render-svg');

export class Renderer {
  #waiting = [];
  #idle = [];
  #processes = [];

  constructor(cores = os.availableParallelism()) {
    const file = program('render-svg', libraries);
    for (let i = 0; i < cores; i++) this.#start(file);
  }

  #start(file) {
    const child = spawn(file, [paintingFonts], {stdio: ['pipe', 'pipe', 'inherit']});
    const worker = {child, job: null};
    readline.createInterface({input: child.stdout}).on('line', answer => {
      const {job} = worker;
      worker.job = null;
      this.#idle.push(worker);
      this.#next();
      answer === 'ok' ? job.resolve() : job.reject(new Error(`${job.file}: ${answer}`));
    });
    child.on('exit', () => worker.job?.reject(new Error(`${worker.job.file}: the renderer ended`)));
    child.stdin.on('error', () => {}); // the exit handler above reports the error
    this.#processes.push(worker);
    this.#idle.push(worker);
  }

  #next() {
    while (this.#idle.length && this.#waiting.length) {
      const worker = this.#idle.pop(), job = this.#waiting.shift();
      worker.job = job;
      const svg = Buffer.from(job.svg);
      worker.child.stdin.write(`${svg.length} ${job.width} ${job.height} ${job.mode} ${job.file}\n`);
      worker.child.stdin.write(svg);
    }
  }

  // mode 'tap': for pictures with a pixel-exact hit test.
  render(svg, file, width, height, mode = 'plain') {
    fs.mkdirSync(path.dirname(file), {recursive: true});
    return new Promise((resolve, reject) => {
      this.#waiting.push({svg, file, width, height, mode, resolve, reject});
      this.#next();
    });
  }

  close() { for (const {child} of this.#processes) child.stdin.end(); }
}
