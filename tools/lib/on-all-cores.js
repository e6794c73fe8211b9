// Runs the default export of a module for each item, on all cores. Items and results are plain data; results keep the order.
// For drawing scripts whose own work, not the rendering, takes the time.
import os from 'node:os';
import {Worker, isMainThread, parentPort, workerData} from 'node:worker_threads';

export function onAllCores(module, items, cores = os.availableParallelism()) {
  const results = new Array(items.length);
  let next = 0, open = items.length;
  if (!open) return Promise.resolve(results);
  return new Promise((resolve, reject) => {
    const workers = Array.from({length: Math.min(cores, items.length)}, () => {
      const worker = new Worker(new URL(import.meta.url), {workerData: String(module)});
      const give = () => { if (next < items.length) worker.postMessage({index: next, item: items[next++]}); };
      worker.on('message', ({index, result}) => {
        results[index] = result;
        if (--open === 0) { workers.forEach(each => each.terminate()); resolve(results); } else give();
      });
      worker.on('error', error => { workers.forEach(each => each.terminate()); reject(error); });
      give();
      return worker;
    });
  });
}

if (!isMainThread && workerData) {
  const {default: run} = await import(workerData);
  parentPort.on('message', async ({index, item}) => parentPort.postMessage({index, result: await run(item)}));
}
