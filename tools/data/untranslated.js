// Finds what a player may read and assets/data/texts.tsv doesn't translate: in the code, the tables and the pictures.
import fs from 'node:fs';
import {readRecipe} from '../lib/recipe.js';
import {expandBraces, inProject, readTable} from '../lib/tables.js';
import {rowOfPainted} from '../pictures/kit/languages.js';
import {Source} from './source.js';

// Columns of the tables that the game shows.
const shownColumns = [
  ['dragons', 'name'],
  ['goals', 'title'],
  ['goals', 'speech'],
  ['daily-tasks', 'text'],
  ['pass-goals', 'title'],
  ['farm', 'name'],
  ['decor', 'name'],
  ['elements', 'element'],
  ['start', 'name'],
];
const lookedUp =
  /(?:\b(?:localized|getLocalizedString|translated|createLabel|darkText|showAlert|loadTitle|loadBarTitle)\(|[.>]text\(|\.title =)\s*"((?:[^"\\]|\\.)*)"/g;
const forDevelopers = /\/simulation\//;
const paintedByScript = /\b(?:words|painted)\((?:[^'{}\n]*, )'([^']+)'/g;

const filesIn = (folder, ending) =>
  fs
    .readdirSync(inProject(folder), {recursive: true})
    .filter(name => name.endsWith(ending))
    .sort()
    .map(name => `${folder}/${name}`);

// Texts that are joined from several lines of code count as one.
const matchesIn = (files, pattern) =>
  files.flatMap(where =>
    [...fs.readFileSync(inProject(where), 'utf8').replace(/"\s*\n\s*"/g, '').matchAll(pattern)].map(([, text]) => ({
      where,
      text: text.replaceAll('\\"', '"'),
    })),
  );

const paintedByRecipes = () =>
  filesIn('assets/pictures', '.tsv')
    .flatMap(file => readTable(inProject(file)))
    .flatMap(({where, recipe}) =>
      expandBraces(recipe)
        .flatMap(({texts}) => readRecipe(texts[0]))
        .filter(part => part.name === 'words')
        .map(({words, settings}) => ({where, text: (settings.text ?? words[0]).replaceAll('/', ' ')})),
    );

// One line for each: its place and the text.
export function untranslated() {
  const source = new Source(),
    rows = source.table('texts'),
    known = new Set(rows.map(row => row.english));
  const properName = new RegExp(`^(${fs.readFileSync(inProject('assets/data/proper-names.txt'), 'utf8').trim().replaceAll('\n', '|')})$`);
  const written = [
    ...matchesIn(filesIn('game', '.cpp'), lookedUp).filter(({where}) => !forDevelopers.test(where)),
    ...shownColumns.flatMap(([table, column]) => source.table(table).map(row => ({where: row.where, text: row[column]}))),
  ];
  const painted = [...paintedByRecipes(), ...matchesIn([...filesIn('tools/pictures', '.js'), ...filesIn('tools/figures', '.js')], paintedByScript)];
  const withoutRow = [...written.filter(({text}) => !known.has(text)), ...painted.filter(({text}) => !rowOfPainted(text))];
  return [
    ...withoutRow.filter(({text}) => /[A-Za-z]{2}/.test(text) && !properName.test(text)).map(({where, text}) => `${where}\t${text}`),
    ...rows.flatMap(row => Object.keys(row).flatMap(language => (row[language] ? [] : `${row.where}\t${row.english} (${language})`))),
  ];
}
