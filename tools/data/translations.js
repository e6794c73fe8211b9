// The dictionaries of the game's languages: English text to translated text.
import {TableError} from '../lib/tables.js';

const lines = text => text.replaceAll('\\n', '\n');
const places = text => text.split('%@').length;

// {language: {english: translated}} for each column; English itself needs none.
export function dictionaries(rows) {
  const all = {};
  for (const {where, english, ...translations} of rows)
    for (const [language, text] of Object.entries(translations)) {
      const dictionary = (all[language] ??= {});
      if (lines(english) in dictionary) throw new TableError({where}, `'${english}' stands here for the second time`);
      if (!text) continue;
      if (places(text) !== places(english)) throw new TableError({where}, `${language} needs as many %@ as English`);
      dictionary[lines(english)] = lines(text);
    }
  return all;
}
