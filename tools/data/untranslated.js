// Finds texts that players can see in the code, tables and pictures, but that assets/data/texts.tsv doesn't
// translate.
import fs from 'node:fs';
import {readRecipe} from '../lib/recipe.js';
import {expandBraces, inProject, readTable} from '../lib/tables.js';
import {rowOfPainted} from '../pictures/kit/languages.js';
import {Source} from './source.js';

// Table columns that are displayed.
const shownColumns = [
  ['skills', 'name'],
  ['store', 'name'],
  ['timed-offers', 'name'],
  ['timed-offers', 'headline'],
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
// A quoted text in the code counts as visible to players if it has several words, or a single word that is capitalised
// or in capitals. SQL statements, logs, comments and the words in internal-words.txt are excluded.
const quoted = /\/\/.*$|([^\s"]*\s*)"((?:[^"\\\n]|\\.)*)"/gm;
const readsLikeText = /[A-Za-z]{2,}[^A-Za-z]* .*[A-Za-z]|^([A-Z][a-z]+|[A-Z]{2,})[!?.:]*$/;
const notForPlayers = /(\blog(Line|Once|Missing)|\bschedule\w*|#include)\W*$/;
const statement = /^(ALTER|SELECT|INSERT|UPDATE|DELETE|REPLACE|CREATE|PRAGMA|ATTACH|WHERE|ORDER BY|AND|RELEASE|ROLLBACK)\b/;
const joinedInCode = ['Evolving Dragons', 'Dragon Paint'];
const usedByTools = ['%@ Dragon']; // pattern for the dragons' names in translations.js
const forDevelopers = /\/simulation\/|DevelopmentMenus/;
const paintedByScript = /\b(?:words|painted)\((?:[^'{}\n]*, )'([^']+)'/g;

const filesIn = (folder, ending) =>
  fs
    .readdirSync(inProject(folder), {recursive: true})
    .filter(name => name.endsWith(ending))
    .sort()
    .map(name => `${folder}/${name}`);

const sourceOf = where => fs.readFileSync(inProject(where), 'utf8');

// Adjacent string literals are joined.
const quotedInCode = () =>
  ['.cpp', '.h', '.inc']
    .flatMap(ending => filesIn('game', ending))
    .flatMap(where =>
      [...sourceOf(where).replace(/"\s*\n\s*"/g, '').matchAll(quoted)]
        .filter(([, , text]) => text !== undefined)
        .map(([, before, text]) => ({where, before, text: text.replaceAll('\\"', '"')})),
    );

const isForPlayers = ({where, before, text}) =>
  readsLikeText.test(text) && !statement.test(text.trim()) && !notForPlayers.test(before) && !forDevelopers.test(where);

const paintedByScripts = () =>
  ['tools/pictures', 'tools/figures']
    .flatMap(folder => filesIn(folder, '.js'))
    .flatMap(where => [...sourceOf(where).matchAll(paintedByScript)].map(([, text]) => ({where, text})));

const paintedByRecipes = () =>
  filesIn('assets/pictures', '.tsv')
    .flatMap(file => readTable(inProject(file)))
    .flatMap(({where, recipe}) =>
      expandBraces(recipe)
        .flatMap(({texts}) => readRecipe(texts[0]))
        .filter(part => part.name === 'words')
        .map(({words, settings}) => ({where, text: (settings.text ?? words[0]).replaceAll('/', ' ')})),
    );

// The stages of token challenges are left out, because their names are never shown.
const challengeNames = () =>
  ['challenges', 'stages', 'tokens']
    .flatMap(table => readTable(inProject('assets/challenges', `${table}.tsv`)))
    .filter(({needs}) => !needs)
    .map(({where, name}) => ({where, text: name}));

const patternOf = file => new RegExp(`^(${fs.readFileSync(inProject(file), 'utf8').trim().replaceAll('\n', '|')})$`);

// One line for each missing translation, with its source. Rows that are no longer used are also listed.
export function untranslated() {
  const source = new Source(),
    rows = source.table('texts'),
    known = new Set(rows.map(row => row.english));
  const properName = patternOf('assets/data/proper-names.txt'),
    internal = patternOf('tools/data/internal-words.txt');
  const inCode = quotedInCode(),
    inTables = [
      ...shownColumns.flatMap(([table, column]) => source.table(table).map(row => ({where: row.where, text: row[column]}))),
      ...source.table('elements').map(({where, element}) => ({where, text: `${element} Habitat`})),
      ...challengeNames(),
    ],
    painted = [...paintedByRecipes(), ...paintedByScripts()];
  const withoutRow = [
    ...inCode.filter(isForPlayers).filter(({text}) => !known.has(text) && !internal.test(text)),
    ...inTables.filter(({text}) => !known.has(text)),
    ...painted.filter(({text}) => !rowOfPainted(text)),
  ];
  const shown = new Set([...joinedInCode, ...usedByTools, ...[...inCode, ...inTables].map(({text}) => text), ...painted.map(({text}) => rowOfPainted(text)?.english)]);
  return [
    ...withoutRow.filter(({text}) => /[A-Za-z]{2}/.test(text) && !properName.test(text)).map(({where, text}) => `${where}\t${text}`),
    ...rows.filter(({english}) => !shown.has(english)).map(({where, english}) => `${where}\t${english} (shown nowhere)`),
    ...rows.flatMap(row => Object.keys(row).flatMap(language => (row[language] ? [] : `${row.where}\t${row.english} (${language})`))),
  ];
}
