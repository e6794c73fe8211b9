// Creates an uncompressed zip archive, because the pictures in it are compressed already. The same files always give the
// same bytes.
import zlib from 'node:zlib';

const VERSION = 10,
  FIRST_DAY = 0x21; // 1 January 1980

// fields: a list of [number of bytes, value].
function record(...fields) {
  return Buffer.concat(
    fields.map(([bytes, value]) => {
      const field = Buffer.alloc(bytes);
      field.writeUIntLE(value, 0, bytes);
      return field;
    }),
  );
}

// Returns the CRC-32 of the contents, which gzip writes at the end of its stream.
function checkSum(contents) {
  const stream = zlib.gzipSync(contents, {level: 0});
  return stream.readUInt32LE(stream.length - 8);
}

// files: a list of [name, Buffer].
export function zip(files) {
  const entries = [],
    directory = [];
  let offset = 0;
  for (const [path, contents] of files) {
    const name = Buffer.from(path),
      size = contents.length;
    const shared = record(
      [2, VERSION], [2, 0], [2, 0], [2, 0], [2, FIRST_DAY],
      [4, checkSum(contents)], [4, size], [4, size], [2, name.length], [2, 0]);
    entries.push(Buffer.concat([record([4, 0x04034b50]), shared, name, contents]));
    directory.push(record([4, 0x02014b50], [2, VERSION]), shared, record([2, 0], [2, 0], [2, 0], [4, 0], [4, offset]), name);
    offset += entries.at(-1).length;
  }
  const listing = Buffer.concat(directory);
  const end = record([4, 0x06054b50], [4, 0], [2, files.length], [2, files.length], [4, listing.length], [4, offset], [2, 0]);
  return Buffer.concat([...entries, listing, end]);
}
