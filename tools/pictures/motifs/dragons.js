// Dragons on buttons are the game's own kinds, from the figures' drawing program. The choice is a kind's name or number,
// or an element's number for its first kind.
import {HIDDEN, partsOf} from '../../figures/dragons/parts.js';
import {dragonKinds} from '../../figures/dragons/traits.js';
import {icon} from '../../figures/dragons/portrait.js';
import {newDocument} from '../../figures/draw/pen.js';
import {materials} from '../kit/materials.js';
import {group} from '../kit/svg.js';
import {colourOf} from '../parts/part.js';
import {draw, motif} from './motif.js';

const rows = dragonKinds(), kinds = new Map(rows.flatMap(traits => [[traits.name, traits], [String(traits.id), traits]]));
for (let element = 1; element <= 12; element++) kinds.set(String(element), rows.find(traits => Number(traits.element) === element));
const drawn = new Map();

// The markup of a drawing, made once; its ids get a name of their own, since several may stand in one picture.
function once(key, make) {
  if (!drawn.has(key)) {
    newDocument();
    const name = key.toLowerCase().replace(/\W/g, '');
    drawn.set(key, make().replace(/id="/g, `id="${name}-`).replace(/url\(#/g, `url(#${name}-`));
  }
  return drawn.get(key);
}
function kindOf(name) {
  const traits = kinds.get(name);
  if (!traits) throw new Error(`no dragon ${name}`);
  return traits;
}
const head = (name, age = 'a') => once(`head ${name} ${age}`, () => icon(kindOf(name), age, 100));


// The figure at rest: its parts from back to front, fitted into 100 x 100 with the feet below.
function standing(name, age) {
  return once(`whole ${name} ${age}`, () => {
    const seen = partsOf(kindOf(name), age).parts.filter(part => part.out && !HIDDEN.includes(part.name)).sort((a, b) => a.z - b.z);
    const edge = (i, pick) => pick(...seen.map(part => part.box[i])), [x0, y0, x1, y1] = [edge(0, Math.min), edge(1, Math.min), edge(2, Math.max), edge(3, Math.max)];
    const scale = 98 / Math.max(x1 - x0, y1 - y0);
    return group(seen.map(part => part.out).join(''), {x: 50 - scale * (x0 + x1) / 2, y: 99 - scale * y1, scale});
  });
}

const picture = (pen, markup) => pen.markup(group(markup, {x: -50, y: -50}));

motif('dragon-head', (pen, choice) => picture(pen, head(choice || 'Ember')));
motif('dragon', (pen, choice) => picture(pen, standing(choice || 'Ember', 'a')));
motif('grown-dragon', (pen, choice) => picture(pen, standing(choice || 'Ember', 'b')));
motif('old-dragon', (pen, choice) => picture(pen, standing(choice || 'Ember', 'c')));
motif('dragon-shadow', (pen, choice) => pen.markup(`<g filter="${pen.drawing.silhouette(choice === 'light' ? '#b7aebf' : '#4a4258')}">${group(standing('Charm', 'b'), {x: -50, y: -50})}</g>`));

motif('boss', (pen, choice) => pen.markup(`<g filter="${pen.drawing.silhouette('#2a1436')}">${group(standing(choice, 'c'), {x: -50, y: -50})}</g>`));

// Two heads that look at each other.
const pair = (pen, above) => pen.place(-24, 12, 62, draw('dragon-head', 'Ripple'), {flip: true}).place(24, 12, 62, draw('dragon-head', 'Ember')).place(0, -28, 40, above);
motif('dragon-pair', pen => pair(pen, draw('heart')));
motif('dragon-fusion', pen => pen.place(0, 0, 100, draw('swirl')).place(-20, 4, 54, draw('dragon-head', 'Charm'), {flip: true}).place(20, 4, 54, draw('dragon-head', 'Ripple')));
motif('dragon-up', pen => pen.place(-6, 6, 86, draw('dragon-head')).place(30, -22, 48, draw('up-arrow')));
motif('dragon-stars', pen => pen.place(0, 8, 84, draw('dragon-head', 'Sprout')).place(-18, -34, 30, draw('star')).place(18, -34, 30, draw('star')));
motif('dragon-pad', pen => pen.place(0, 14, 84, draw('gamepad')).place(0, -16, 58, draw('dragon-head', 'Sprout')));
motif('dragon-token', pen => pen.ball(0, 36, 34, 11, materials.gold).place(0, -8, 82, draw('dragon', 'Sprout')));
motif('dragon-badge', pen => pen.ball(0, 0, 47, 47, materials.gold).ball(0, 0, 38, 38, materials.blue).place(0, 2, 68, draw('dragon-head')));
motif('dragon-ball', (pen, choice) => pen.form('M-20 -34L-28 -50L-8 -42ZM20 -34L28 -50L8 -42Z', materials.gold, {size: 14}).ball(0, 2, 43, 43, colourOf(choice || 'green')).dot(0, 26, 24, 15, '#f4ffd8', {fillOpacity: .8})
  .dot(-16, -6, 10, 13, '#ffffff').dot(16, -6, 10, 13, '#ffffff').dot(-14, -3, 6, 8, '#24122e').dot(14, -3, 6, 8, '#24122e').dot(-16, -7, 2.6, 3, '#ffffff').dot(12, -7, 2.6, 3, '#ffffff').stroke('M-12 16Q0 26 12 16', '#24122e', 3.6));
