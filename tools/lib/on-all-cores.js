// Runs a module's default export for each item in parallel. Items and results must be plain data. Meant for
// slow scripts. Uses processes instead of threads, because with many threads starting other programs becomes
// slow.
import {fork} from 'node:child_process';
import os from 'node:os';
import {fileURLToPath} from 'node:url';

export class WorkerPool {
  #module;
  #workers = [];
  #idle = [];
  #waiting = [];

  constructor(module) {
    this.#module = String(module);
  }

  run(item) {
    return new Promise((resolve, reject) => {
      this.#waiting.push({item, resolve, reject});
      if (!this.#idle.length && this.#workers.length < os.availableParallelism()) this.#idle.push(this.#start());
      this.#next();
    });
  }

  // Stops all workers that are still running, for example after an error.
  close() {
    this.#waiting = [];
    this.#workers.forEach(each => each.kill());
  }

  #start() {
    const worker = fork(fileURLToPath(import.meta.url), [this.#module], {serialization: 'advanced'});
    worker.on('message', ({result, error}) => {
      const {job} = worker;
      worker.job = null;
      this.#idle.push(worker);
      this.#next();
      error ? job.reject(error) : job.resolve(result);
    });
    worker.on('exit', code => worker.job?.reject(new Error(`a worker ended with ${code}`)));
    this.#workers.push(worker);
    return worker;
  }

  #next() {
    while (this.#idle.length && this.#waiting.length) {
      const worker = this.#idle.pop();
      worker.job = this.#waiting.shift();
      worker.send(worker.job.item);
    }
  }
}

// The results, in the order of the items.
export async function onAllCores(module, items) {
  const pool = new WorkerPool(module);
  try {
    return await Promise.all(items.map(item => pool.run(item)));
  } finally {
    pool.close();
  }
}

if (process.send && process.argv[1] === fileURLToPath(import.meta.url)) {
  const {default: run} = await import(process.argv[2]);
  process.on('message', async item => {
    try {
      process.send({result: await run(item)});
    } catch (error) {
      process.send({error});
    }
  });
}
