// Runs the default export of a module for each item, on all cores. Items and results are plain data.
// For work that takes long in the scripts themselves.
import os from 'node:os';
import {Worker, isMainThread, parentPort, workerData} from 'node:worker_threads';

export class Crew {
  #module;
  #workers = [];
  #idle = [];
  #waiting = [];

  constructor(module) { this.#module = String(module); }

  run(item) {
    return new Promise((resolve, reject) => {
      this.#waiting.push({item, resolve, reject});
      if (!this.#idle.length && this.#workers.length < os.availableParallelism()) this.#idle.push(this.#start());
      this.#next();
    });
  }

  close() { this.#workers.forEach(each => each.terminate()); }

  #start() {
    const worker = new Worker(new URL(import.meta.url), {workerData: this.#module});
    worker.on('message', ({result, error}) => {
      const {job} = worker;
      this.#idle.push(worker);
      this.#next();
      error ? job.reject(error) : job.resolve(result);
    });
    worker.on('error', error => worker.job?.reject(error));
    this.#workers.push(worker);
    return worker;
  }

  #next() {
    while (this.#idle.length && this.#waiting.length) {
      const worker = this.#idle.pop();
      worker.job = this.#waiting.shift();
      worker.postMessage(worker.job.item);
    }
  }
}

// The results, in the order of the items.
export async function onAllCores(module, items) {
  const crew = new Crew(module);
  try {
    return await Promise.all(items.map(item => crew.run(item)));
  } finally {
    crew.close();
  }
}

if (!isMainThread && workerData) {
  const {default: run} = await import(workerData);
  parentPort.on('message', async item => {
    try {
      parentPort.postMessage({result: await run(item)});
    } catch (error) {
      parentPort.postMessage({error});
    }
  });
}
