// The skeleton of the `build` programs: parses OUT and --only, writes the files, and reports the result in
// one line.
import path from 'node:path';
import {AssetWriter} from './asset-writer.js';

// make(writer) throws TableErrors for invalid recipes, several at once as an AggregateError. It calls
// writer.picture() or writer.file() for each file.
export async function build(type, make) {
  const [out, flag, only] = process.argv.slice(2);
  if (!out || (flag && flag !== '--only')) {
    console.error(`usage: ${path.basename(path.dirname(process.argv[1]))}/build OUT [--only PREFIX]`);
    process.exit(2);
  }
  const start = performance.now();
  const writer = new AssetWriter(type, out, {only});
  const show = error => {
    for (const each of error.errors ?? [error]) console.error(each.stack);
    process.exitCode = 1;
  };
  const complete = await Promise.resolve(writer).then(make).then(() => true, error => { show(error); return false; });
  await writer.finish({complete}).catch(show);
  console.log(`${type}: ${writer.written} written in ${((performance.now() - start) / 1000).toFixed(1)} s`);
}
