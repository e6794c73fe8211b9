// Dragons on buttons are the game's own kinds, from the figures' drawing program. `choice` names the kind: by
// its name (Ember), by its number (2802), or by an element's number (2), which means the first kind of that element.
import {HIDDEN, partsOf} from '../../figures/dragons/parts.js';
import {dragonKinds} from '../../figures/dragons/kinds.js';
import {newDocument} from '../../figures/draw/pen.js';
import {firstPose} from '../../figures/output/still.js';
import {ball, ballCalled} from '../../figures/scenes/families.js';
import {Stage} from '../../figures/stage.js';
import {elements, materials} from '../kit/materials.js';
import {group} from '../kit/svg.js';
import {draw, motif} from './motif.js';

const rows = dragonKinds(),
  kinds = new Map(
    rows.flatMap(traits => [
      [traits.name, traits],
      [String(traits.id), traits],
    ]),
  );
for (let element = 1; element < elements.length; element++)
  kinds.set(
    String(element),
    rows.find(traits => Number(traits.element) === element),
  );
const drawn = new Map();

// The markup of a drawing, created only once. Its ids get a unique prefix, because a picture may contain several drawings.
function once(key, make) {
  if (!drawn.has(key)) {
    newDocument();
    const name = key.toLowerCase().replace(/\W/g, '');
    drawn.set(
      key,
      make()
        .replace(/id="/g, `id="${name}-`)
        .replace(/url\(#/g, `url(#${name}-`),
    );
  }
  return drawn.get(key);
}
function kindOf(name) {
  const traits = kinds.get(name);
  if (!traits) throw new Error(`no dragon ${name}`);
  return traits;
}

// A figure at rest, or one part of it, from back to front; fitted into the motif's square, standing on its
// lower edge.
function dragon(name, age, only = '') {
  return once(`${only} ${name} ${age}`, () => {
    const shown = partsOf(kindOf(name), age, {ink: only ? 3 : undefined})
      .parts.filter(part => part.out && (only ? part.name === only : !HIDDEN.includes(part.name)))
      .sort((a, b) => a.z - b.z);
    const edge = (i, pick) => pick(...shown.map(part => part.box[i])),
      [left, top, right, bottom] = [edge(0, Math.min), edge(1, Math.min), edge(2, Math.max), edge(3, Math.max)];
    const scale = 98 / Math.max(right - left, bottom - top);
    return group(shown.map(part => part.out).join(''), {x: (-scale * (left + right)) / 2, y: 49 - scale * bottom, scale});
  });
}
const silhouette = (pen, colour, markup) => pen.markup(`<g filter="${pen.drawing.silhouette(colour)}">${markup}</g>`);

motif('dragon-head', (pen, choice) => pen.markup(dragon(choice || 'Ember', 'a', 'head')));
motif('grown-head', (pen, choice) => pen.markup(dragon(choice || 'Ember', 'b', 'head')));
motif('dragon', (pen, choice) => pen.markup(dragon(choice || 'Ember', 'a')));
motif('grown-dragon', (pen, choice) => pen.markup(dragon(choice || 'Ember', 'b')));
motif('old-dragon', (pen, choice) => pen.markup(dragon(choice || 'Ember', 'c')));
motif('dragon-shadow', pen => silhouette(pen, '#4a4258', dragon('Charm', 'b')));
// A boss with a bright edge, so that it is visible against any arena.
const rimOffsets = ['-1 0', '1 0', '0 -1', '0 .6', '-.7 -.7', '.7 -.7'];
motif('boss', (pen, choice) => {
  const figure = dragon(choice, 'c');
  for (const offset of rimOffsets) silhouette(pen, '#fff0b0', `<g transform="translate(${offset})">${figure}</g>`);
  return pen.markup(figure);
});

// Two heads that look at each other.
const pair = (pen, above) =>
  pen
    .place(-24, 12, 62, draw('dragon-head', 'Ripple'), {flip: true})
    .place(24, 12, 62, draw('dragon-head', 'Ember'))
    .place(0, -28, 40, above);
motif('dragon-pair', pen => pair(pen, draw('heart')));
motif('dragon-fusion', pen =>
  pen
    .place(0, 0, 100, draw('swirl'))
    .place(-20, 4, 54, draw('dragon-head', 'Charm'), {flip: true})
    .place(20, 4, 54, draw('dragon-head', 'Ripple')),
);
motif('dragon-up', pen => pen.place(-6, 6, 86, draw('dragon-head')).place(30, -22, 48, draw('up-arrow')));
motif('dragon-stars', pen =>
  pen.place(0, 8, 84, draw('dragon-head', 'Sprout')).place(-18, -34, 30, draw('star')).place(18, -34, 30, draw('star')),
);
motif('dragon-pad', pen => pen.place(0, 14, 84, draw('gamepad')).place(0, -16, 58, draw('dragon-head', 'Sprout')));
motif('dragon-token', pen => pen.ball(0, 36, 34, 11, materials.gold).place(0, -8, 82, draw('dragon', 'Sprout')));
motif('dragon-badge', pen =>
  pen.ball(0, 0, 47, 47, materials.gold).ball(0, 0, 38, 38, materials.blue).place(0, 2, 68, draw('dragon-head')),
);
motif('dragon-ball', (pen, choice) =>
  pen.markup(
    once(`ball ${choice}`, () => {
      const row = ballCalled(choice || 'green'),
        stage = new Stage(Number(row.id), 'a');
      ball(stage, row);
      return group(firstPose(stage), {x: 6, y: 56, scale: 1.1});
    }),
  ),
);
