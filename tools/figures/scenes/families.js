// Figures that differ only by a row of a table: light of the elements, ball-shaped dragons.
import {art, motif, readShapes} from '../draw/art.js';
import {RAINBOW, mix} from '../draw/colour.js';
import {RAD, lerp, oval, range} from '../draw/geometry.js';
import {readRecipes} from '../recipes.js';
import {fade, light, thing} from './kit.js';

// For additive blending: dark outlines disappear, bright faces glow.
const glowing = (stage, {motif: name, colour, light: bright}, size) =>
  stage.picture((p, c) => motif(p, name, 0, size * .5, 0, size * .82, size, colour, bright, {...c, ink: mix(colour, '#000000', .6)}), colour);

const WAYS = { // over a field of 800 x 560 above the foot
  rise: (u, r) => ({x: (r[0] - .5) * 800 + Math.sin((u * 2 + r[1]) * Math.PI) * 26, y: -lerp(-10, 560, u * lerp(.7, 1, r[2])),
    turn: Math.sin((u * 2 + r[3]) * Math.PI) * 14}),
  fall: (u, r) => ({x: (r[0] - .5) * 800 + Math.sin((u * 3 + r[1]) * Math.PI) * 40, y: -lerp(580, 20, u),
    turn: 90 * Math.sin((u * 2 + r[3]) * Math.PI)}),
  drift: (u, r) => ({x: (r[0] - .5) * 760 + (u - .5) * 190 * (r[1] > .5 ? 1 : -1), y: -lerp(40, 500, r[2]) - Math.sin(u * Math.PI) * 26,
    turn: (u - .5) * 60}),
};

function frontGlow(stage, row) {
  const sizes = [58, 42, 30].map(size => glowing(stage, row, size));
  [[-330, 150], [330, 150], [0, 130]].forEach(([x, r], i) => stage.part(`pool${i}`, light(stage, row.colour, r * 1.5, .5),
    {at: [x, -10], rest: {sx: 1.6, sy: .7}, add: true}));
  const move = stage.move(96, {pool0: {alpha: '0 .6, 48 1'}, pool1: {alpha: '0 1, 48 .6'}, pool2: {s: '0 .9, 48 1.1'}});
  const way = (size, share) => (u, r, i) => {
    const now = WAYS[row.way](u, r, i), middle = Math.min(1, Math.abs(now.x) / 220 + .25); // the dragon is in the middle
    return {...now, s: size * lerp(.7, 1.2, r[4]) * fade(u, .2, .7), alpha: share * middle * fade(u, .15, .65)};
  };
  stage.emit(move, sizes, {count: 20, life: 80, z: 1, add: true}, way(1, .9));
  stage.emit(move, thing(stage, 'spark', 1.2), {count: 14, life: 44, z: 2, add: true}, way(1, 1));
}

function backdrop(stage, row) {
  const reach = 380, shine = stage.picture(p => { // glow and rays share a picture, because each would fill the window
    p.glow(0, 0, reach, row.colour, .95);
    range(12).forEach(i => p.at(0, 0, i * 30, 1, 1, () => {
      const ray = p.gradient(0, 0, ...[Math.sin(i * 30 * RAD) * reach * p.k, -Math.cos(i * 30 * RAD) * reach * p.k],
        [[0, row.light, .34], [1, row.light, 0]]);
      p.fill([['M', 0, 0], ['L', -48, -reach], ['L', 48, -reach], ['Z']], ray);
    }));
  }, row.colour, {grain: 4});
  const at = [0, -330];
  stage.part('shine', shine, {at, add: true});
  stage.part('core', light(stage, row.light, 230, .7), {at, z: 1, add: true});
  const move = stage.move(240, {shine: {turn: f => f / 240 * 30, alpha: '0 .9, 60 1, 120 .9, 180 1'},
    core: {s: '0 .92, 60 1.08, 120 .92, 180 1.08'}});
  stage.emit(move, glowing(stage, row, 96), {count: 12, life: 200, z: 3, add: true},
    (u, r, i) => ({...WAYS[row.way](u, r, i), s: lerp(.6, 1.2, r[4]), alpha: .34 * fade(u, .25, .6)}));
}

const MARKS = readShapes('marks'), WINGS = readShapes('wings');

// A ball-shaped dragon, which faces right. Its eyes are parts of their own, because they roll too. n: prefix of its parts' names.
export function ballParts(stage, row, n = '', options = {at: [0, -44]}) {
  const palette = {accent: row.accent, belly: row.belly, glow: mix(row.accent, '#ffffff', .35), horn: '#fff0cc', wing: row.accent}, r = 33;
  const picture = draw => stage.picture(draw, row.main, palette), rainbow = row.mark === 'bands';
  const carrier = stage.part(`${n}all`, null, options);
  const wing = picture((p, c) => p.at(0, 0, -92, -.36, .36,
    () => art(p, WINGS.get('bat').art, {...c, deep: mix(c.wing, c.dark, .2), vein: mix(c.wing, c.dark, .45)})));
  stage.part(`${n}wing`, wing, {on: carrier, at: [-20, -12], z: -3});
  stage.part(`${n}tail`, picture((p, c) => { art(p, 'L skin 2 1.2 : 8 -3 7, -6 0 5, -13 -8 3', {...c, main: row.main}); motif(p, 'spade', -13, -7,
    -10, 13, 14, c.accent, c.glow); }), {on: carrier, at: [-27, 18], z: -2});
  stage.part(`${n}crest`, picture((p, c) => range(3).forEach(i => motif(p, row.crest, (i - 1) * 13, Math.abs(i - 1) * 3.5, (i - 1) * 24, 14,
    i === 1 ? 19 : 15, rainbow ? RAINBOW[i + 2] : c.accent, c.glow))), {on: carrier, at: [-14, -26], turn: -26, z: -2});
  stage.part(`${n}horns`, picture((p, c) => art(p,
    'L horn 1.8 1.2 : 20 -22 5.4, 24 -33 4, 22 -42 .8\n L horn 1.8 1.2 : 4 -28 5.8, 6 -39 4.4, 1 -49 .8', c)), {on: carrier, z: -1});
  stage.part(`${n}body`, picture((p, c) => {
    const skin = rainbow ? p.gradient(-r, -r, r, r, RAINBOW.map((colour, i) => [i / 5, colour])) : p.gradient(-r * .6, -r, r * .5, r,
      [[0, mix(row.main, c.light, .45)], [.5, row.main], [1, mix(row.main, c.dark, .3)]]);
    p.solid(oval(0, 0, r), skin, {shadow: 6, light: 2.6, inside: () => {
      const marks = MARKS.get(row.mark)?.variants;
      if (marks) [[-20, -12, 4.6], [-8, -25, 4.2], [-26, 6, 4.2], [-14, 21, 4.6],
        [16, -26, 3.8]].forEach(([x, y, s], i) => p.at(x, y, i * 20, s, s, () => art(p, marks[i % marks.length], c)));
      p.fill(oval(13, 21, 24, 15, -12), row.belly);
      p.fill(oval(-11, -23, 9, 4, -25), '#ffffff', .45);
    } });
    p.line([['M', 3, 14], ['C', 9, 21, 21, 21, 27, 11]], c.ink, 1.1);
    p.fill(oval(-3, 10, 4.6, 3), '#ff6f86', .45);
  }), {on: carrier});
  for (const [name, x, rx] of [['near', 5, 10], ['far', 22, 7.6]]) {
    stage.part(`${n}${name}White`, picture((p, c) => { p.line(oval(0, 0, rx, 12), c.ink, 1); p.fill(oval(0, 0, rx, 12), '#ffffff'); }),
      {on: carrier, at: [x, -7], z: 1});
    stage.part(`${n}${name}Pupil`, picture(p => { p.fill(oval(0, 0, rx * .52, 6.4), '#1b1230'); p.fill(oval(-1.4, -2.2, 1.9, 2.2), '#ffffff'); }),
      {on: carrier, at: [x, -7], z: 2});
  }
}

export function ball(stage, row) {
  ballParts(stage, row);
  const roll = wide => ({x: f => f < 12 || f > 60 ? 3 * wide : Math.cos((f - 12) / 24 * Math.PI * 2) * 3 * wide,
    y: f => f < 12 || f > 60 ? 0 : Math.sin((f - 12) / 24 * Math.PI * 2) * 4.6});
  stage.move(84, {nearPupil: roll(1.2), farPupil: roll(.9), all: {y: '0 0, 21 -3, 42 0, 63 -3', sy: '0 1, 21 1.02, 42 .98, 63 1.02'},
    wing: {turn: '0 0, 10 -24, 21 0, 31 -24, 42 0, 52 -24, 63 0, 73 -24'}, tail: {turn: '0 -8, 42 10'}});
}

const glows = readRecipes('glows.tsv', ['element']), balls = readRecipes('balls.tsv', ['id']);
export const ballCalled = name => balls.find(row => row.name === name);

// The ids of an element's lights are these values plus the element's number. Keep them in sync with game/data/Elements.h.
export const lightNumbers = {frontLightsBase: 7700, backLightsBase: 7712};

export const families = {
  ...Object.fromEntries(glows.map(row => [`${lightNumbers.frontLightsBase + row.element}b`, stage => frontGlow(stage, row)])),
  ...Object.fromEntries(glows.map(row => [`${lightNumbers.backLightsBase + row.element}b`, stage => backdrop(stage, row)])),
  ...Object.fromEntries(balls.map(row => [`${row.id}a`, stage => ball(stage, row)])),
};

export const familyStills = Object.fromEntries(balls.map(({id}) =>
  [`${id}a`, [{file: `Replace/SkeletalAnimation/Rig/${id}/ball${id}.png`, width: 80, height: 80, foot: [46, 86], scale: .88}]]));
