// Builds the films in assets/video-layers.tsv: moving layers, each rendered once from a picture recipe.
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import {Renderer} from '../lib/renderer.js';
import {TableError, inProject, readTable} from '../lib/tables.js';
import {Drawing} from '../pictures/kit/svg.js';
import {paint} from '../pictures/recipe.js';
import {encode, height, rate, width} from './encode.js';

const SECONDS = 10;

// A layer's offset as FFmpeg expressions; u runs from 0 to 1 in each cycle.
const MOVES = {
  still: () => ['0', '0'],
  sway: (u, reach) => [`${reach}*sin(2*PI*${u})`, '0'],
  hop: (u, reach) => ['0', `-4*${reach}*${u}*(1-${u})`],
  fall: (u, reach) => ['0', `${reach}*(${u}*${u}-1)`],
  land: (u, reach) => ['0', `-${reach}*max(0,1-pow(${u}*12,2))`], // falls once, then stays on the ground
};

function layerOf(row) {
  const [name, reach = 0, seconds = SECONDS, late = 0] = row.move.split(' '),
    drawing = new Drawing(width, height);
  if (!MOVES[name]) throw new TableError(row, `no move is called ${name}`);
  try {
    paint(drawing, {x: 0, y: 0, w: width, h: height}, row.recipe);
  } catch (error) {
    throw new TableError(row, error.message);
  }
  const round = name === 'land' ? `max(0,(t-${late})/${seconds})` : `mod((t+${SECONDS}-${late})/${seconds},1)`;
  return {svg: drawing.toString(), offset: MOVES[name](round, reach)};
}

async function film(layers, file) {
  const folder = fs.mkdtempSync(path.join(os.tmpdir(), 'film-')),
    renderer = new Renderer(),
    picture = i => path.join(folder, `${i}.png`);
  try {
    await Promise.all(layers.map(({svg}, i) => renderer.render(svg, picture(i), width, height)));
    const inputs = layers.flatMap((_, i) => ['-i', picture(i)]),
      steps = layers.map(({offset: [x, y]}, i) => `[below${i}][${i}]overlay=x='${x}':y='${y}'[below${i + 1}]`),
      graph = [`color=s=${width}x${height}:r=${rate}:d=${SECONDS}[below0]`, ...steps].join(';');
    await encode([...inputs, '-filter_complex', graph, '-map', `[below${layers.length}]`], file);
  } finally {
    renderer.close();
    fs.rmSync(folder, {recursive: true});
  }
}

export async function makeLayeredFilms(writer) {
  const films = new Map();
  for (const row of readTable(inProject('assets/video-layers.tsv')).filter(each => writer.wants(each.video)))
    films.set(row.video, [...(films.get(row.video) ?? []), layerOf(row)]);
  for (const [name, layers] of films) await writer.made(name, JSON.stringify(layers), file => film(layers, file));
}
