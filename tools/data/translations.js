// The dictionaries of the game's languages: English text to translated text.
import {TableError} from '../lib/tables.js';

const lines = text => text.replaceAll('\\n', '\n');
const placeholders = text => text.split('%@').length;

// A text's direction follows its first letter, so an Arabic text that begins with a Latin name needs this
// invisible mark.
const rightToLeftMark = '\u200f';
const directed = (language, text) => (language === 'arabic' && /^\P{L}*(%@|[A-Za-z]).*\p{Script=Arabic}/su.test(text) ? rightToLeftMark + text : text);
const kindPattern = '%@ Dragon';

// {language: {english: translated}} for each column except English. kinds: the dragons' names.
export function dictionaries(rows, kinds) {
  const all = {};
  for (const {where, english, ...translations} of rows)
    for (const [language, text] of Object.entries(translations)) {
      const dictionary = (all[language] ??= {});
      if (lines(english) in dictionary) throw new TableError({where}, `'${english}' stands here for the second time`);
      if (!text) continue;
      if (placeholders(text) !== placeholders(english)) throw new TableError({where}, `${language} needs as many %@ as English`);
      dictionary[lines(english)] = directed(language, lines(text));
    }
  for (const dictionary of Object.values(all))
    for (const kind of kinds) dictionary[kindPattern.replace('%@', kind)] ??= (dictionary[kindPattern] ?? kindPattern).replace('%@', dictionary[kind] ?? kind);
  return all;
}
