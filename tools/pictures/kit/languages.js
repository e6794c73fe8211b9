// Renders pictures with words once more for each language, using assets/data/texts.tsv. These variants are in
// Languages/NAME/, where the game looks first. Code that uses text.js needn't do anything for this.
import {outlinesOf} from '../../lib/outlines.js';
import {inProject, readTable} from '../../lib/tables.js';

const baloo = 'Baloo 2';
// By column of texts.tsv. tallest: maximum height of a line, as a share of the font size, for scripts without capital letters.
const languages = {
  spanish: {code: 'es', family: baloo},
  german: {code: 'de', family: baloo},
  french: {code: 'fr', family: baloo},
  portuguese: {code: 'pt', family: baloo},
  japanese: {code: 'ja', family: 'Noto Sans CJK JP', tallest: 0.78},
  korean: {code: 'ko', family: 'Noto Sans CJK KR', tallest: 0.78},
  'chinese-sm': {code: 'zh-cn', family: 'Noto Sans CJK SC', tallest: 0.78},
  arabic: {code: 'ar', family: 'Noto Sans Arabic', tallest: 0.92},
  hindi: {code: 'hi', family: baloo, tallest: 0.92},
  thai: {code: 'th', family: 'Noto Sans Thai', tallest: 0.95},
};

let language = ''; // the current language; empty for English
const differing = new Set(); // the languages in which the current picture differs from English
let rows;
const letterings = new Map();

// Finds the row of a painted text. Ignores case and line breaks: "NO\nTHANKS" also matches "No thanks".
export function rowOfPainted(english) {
  rows ??= readTable(inProject('assets/data/texts.tsv'));
  const wanted = english.replaceAll('\n', ' ');
  return rows.find(row => row.english === wanted) ?? rows.find(row => row.english.toUpperCase() === wanted.toUpperCase());
}

// Breaks a text into `count` lines of similar length, if it has enough spaces.
function broken(text, count) {
  const spaces = [...text.matchAll(/ /g)].map(found => found.index);
  if (count === 1 || !spaces.length) return [text];
  const distance = at => Math.abs(at - text.length / count),
    end = spaces.reduce((best, at) => (distance(at) < distance(best) ? at : best));
  return [text.slice(0, end), ...broken(text.slice(end + 1), count - 1)];
}

// The lines in all languages where the text differs from English.
function lettering(english) {
  const row = rowOfPainted(english) ?? {},
    inCapitals = english === english.toUpperCase();
  const lines = Object.entries(languages).flatMap(([name, {code, family, tallest}]) => {
    const said = (row[name] ?? '').replaceAll('\\n', ' '),
      texts = broken(inCapitals ? said.toUpperCase() : said, english.split('\n').length);
    return !said || texts.join('\n') === english ? [] : texts.map(text => ({name, code, family, tallest, text}));
  });
  return lines.length ? outlinesOf(lines).map((outline, i) => ({...lines[i], ...outline})) : [];
}

// The lines of a text in the current language, as outlines with `tallest`; empty if it isn't translated.
export function translatedLines(english) {
  if (!letterings.has(english)) letterings.set(english, lettering(english));
  for (const {name} of letterings.get(english)) differing.add(name);
  return letterings.get(english).filter(line => line.name === language);
}

// Calls paint() for English and for each language with different words. Returns [folder, result] for each,
// English first.
export function inEveryLanguage(paint) {
  differing.clear();
  const all = [['', paint()]];
  try {
    for (language of [...differing]) all.push([`Languages/${language}/`, paint()]);
  } finally {
    language = '';
  }
  return all;
}
