// Turns SVG texts into picture files on all cores. Starting a program for each picture would take longer than
// drawing it, so a few render-svg processes stay alive and get job after job.
import {execFileSync, spawn} from 'node:child_process';
import crypto from 'node:crypto';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import readline from 'node:readline';
import {inProject} from './tables.js';

const source = inProject('tools/lib/render-svg.cpp');
const libraries = ['librsvg-2.0', 'fontconfig', 'libpng', 'libjpeg'];
export const paintingFonts = inProject('build/fonts');
export const rendererVersion = crypto.createHash('sha1').update(fs.readFileSync(source)).digest('hex').slice(0, 12);

function program() {
  const file = inProject('build/tools', `render-svg-${rendererVersion}`);
  if (fs.existsSync(file)) return file;
  fs.mkdirSync(path.dirname(file), {recursive: true});
  const flags = execFileSync('pkg-config', ['--cflags', '--libs', ...libraries], {encoding: 'utf8'}).trim().split(/\s+/);
  const part = `${file}.${process.pid}`;
  execFileSync(process.env.CXX ?? 'c++', ['-std=c++20', '-O2', '-Wall', '-Wextra', '-Werror', source, '-o', part, ...flags], {stdio: 'inherit'});
  fs.renameSync(part, file);
  return file;
}

export class Renderer {
  #waiting = [];
  #idle = [];
  #processes = [];

  constructor(cores = os.availableParallelism()) {
    const file = program();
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
    child.stdin.on('error', () => {}); // the exit above tells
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

  // mode 'tap': for pictures whose taps are tested by pixel.
  render(svg, file, width, height, mode = 'plain') {
    fs.mkdirSync(path.dirname(file), {recursive: true});
    return new Promise((resolve, reject) => {
      this.#waiting.push({svg, file, width, height, mode, resolve, reject});
      this.#next();
    });
  }

  close() { for (const {child} of this.#processes) child.stdin.end(); }
}
