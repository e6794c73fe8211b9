// Texts in any script as paths (see outline-text.cpp). Because this is slow, results are cached in
// build/tools/outlines/.
import {execFileSync} from 'node:child_process';
import crypto from 'node:crypto';
import fs from 'node:fs';
import path from 'node:path';
import {program, versionOf} from './programs.js';
import {paintingFonts} from './renderer.js';
import {inProject} from './tables.js';

export const outlineSize = 100;

function outputFor(words) {
  const fonts = fs.existsSync(paintingFonts) ? fs.readdirSync(paintingFonts) : [];
  const input = JSON.stringify([versionOf('outline-text'), fonts, words]);
  const file = inProject('build/tools/outlines', crypto.createHash('sha1').update(input).digest('hex'));
  if (!fs.existsSync(file)) {
    fs.mkdirSync(path.dirname(file), {recursive: true});
    fs.writeFileSync(`${file}.${process.pid}`, execFileSync(program('outline-text', ['harfbuzz', 'fribidi', 'fontconfig']), [paintingFonts, ...words]));
    fs.renameSync(`${file}.${process.pid}`, file);
  }
  return fs.readFileSync(file, 'utf8');
}

// For each {code, family, text} its {left, top, right, bottom, d}.
export const outlinesOf = texts =>
  outputFor(texts.flatMap(({code, family, text}) => [code, family, text]))
    .trimEnd()
    .split('\n')
    .map(line => {
      const [left, top, right, bottom, ...d] = line.split(' ');
      return {left: Number(left), top: Number(top), right: Number(right), bottom: Number(bottom), d: d.join(' ')};
    });
