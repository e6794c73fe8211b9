// The farm: field, barn and fence, a little farmer who waters, and in each movement another crop that grows.
import {art, readShapes} from '../draw/art.js';
import {mix} from '../draw/colour.js';
import {range, sharp} from '../draw/geometry.js';
import {dragonKinds} from '../dragons/kinds.js';
import {fade} from './kit.js';

const CROPS = readShapes('crops'), BANDS = 4; // a crop is cut into strips that grow one after the other

// On the plot: u to the lower right, v to the lower left, both from -1 to 1; the front corner is the foot of
// the figure.
const at = (u, v, z = 0) => [(u - v) * 62, -70 + (u + v) * 31 - z];
const face = (...corners) => sharp(corners.map(c => at(...c)));

function plot(p) {
  const rim = (z0, z1) => [[-1, 1], [1, 1], [1, -1]].map(([u, v]) => [u, v, z0]).concat([[1, -1], [1, 1], [-1, 1]].map(([u, v]) => [u, v, z1]));
  p.solid(face(...rim(0, -8)), '#7a4c2e', {shadow: 3, light: 0});
  p.solid(face([-1, -1], [1, -1], [1, 1], [-1, 1]), p.gradient(-70, -130, 60, -10, [[0, '#d8f07a'], [.5, '#9bd650'], [1, '#5cae40']]),
    {shadow: 3, light: 2});
  p.solid(face([-.3, -.8], [.84, -.8], [.84, .84], [-.3, .84]), p.gradient(-30, -110, 50, -20, [[0, '#c98a54'], [1, '#8a5534']]),
    {shadow: 2.4, light: 1.4, ink: .8});
  for (const u of range(4).map(i => -.13 + i * .265)) {
    p.line([['M', ...at(u, -.7)], ['L', ...at(u, .74)]], '#6c3f28', 3.6);
    p.line([['M', ...at(u, -.7, 1.2)], ['L', ...at(u, .74, 1.2)]], '#b87a4a', 1.8);
  }
}

function barn(p) {
  const [u0, u1, v0, v1, wall, roof] = [-.94, -.4, -.84, .04, 36, 28], um = (u0 + u1) / 2, flat = {shadow: 0, light: 0};
  p.solid(face([u0 - .08, v1 + .07, wall - 6], [um, v1 + .07, wall + roof + 2], [um, v0 - .05, wall + roof + 2], [u0 - .08, v0 - .05, wall - 6]),
    '#cf9234', flat);
  p.solid(face([u0, v1, 0], [u1, v1, 0], [u1, v1, wall], [um, v1, wall + roof], [u0, v1, wall]),
    p.gradient(-90, -120, -50, -60, [[0, '#ff7a5c'], [1, '#dc443a']]), {shadow: 2.4, light: 1.6});
  p.solid(face([u1, v1, 0], [u1, v0, 0], [u1, v0, wall], [u1, v1, wall]), '#a82c3a', {shadow: 2.4, light: 0});
  const door = (a, z) => face([um - a, v1, 0], [um + a, v1, 0], [um + a, v1, z], [um - a, v1, z]);
  p.solid(door(.15, 25), '#fff3dc', flat);
  p.fill(door(.105, 21.6), '#a2443a');
  for (const s of [-1, 1]) p.line([['M', ...at(um - s * .1, v1, 0)], ['L', ...at(um + s * .1, v1, 21)]], '#fff3dc', 1.3);
  p.solid(face([um - .06, v1, wall + 1], [um + .06, v1, wall + 1], [um + .06, v1, wall + 12], [um - .06, v1, wall + 12]), '#ffe27a',
    {...flat, ink: .7});
  for (const v of [-.6, -.24]) p.solid(face([u1, v - .09, 12], [u1, v + .09, 12], [u1, v + .09, 23], [u1, v - .09, 23]), '#ffd86a',
    {...flat, ink: .7});
  p.solid(face([um, v1 + .07, wall + roof + 2], [u1 + .08, v1 + .07, wall - 6], [u1 + .08, v0 - .05, wall - 6], [um, v0 - .05, wall + roof + 2]),
    p.gradient(-70, -165, -10, -120, [[0, '#fff0a8'], [.5, '#f2c95a'], [1, '#d89a3a']]), {shadow: 3, light: 1.8});
  for (const t of [.25, .5, .75]) p.line([['M', ...at(um + (u1 + .08 - um) * t, v1 + .06, wall + roof + 2 - (roof + 8) * t)],
    ['L', ...at(um + (u1 + .08 - um) * t, v0 - .04, wall + roof + 2 - (roof + 8) * t)]], '#b07a2c', .8, .7);
}

function fence(p) {
  for (const [a, b, posts] of [[[-.3, .95], [.95, .95], 5], [[.95, -.92], [.95, .95], 7]]) {
    const on = (t, z) => at(a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t, z);
    for (const z of [5, 11]) { p.line([['M', ...on(0, z)], ['L', ...on(1, z)]], p.c.ink, 3.2); p.line([['M', ...on(0, z)], ['L', ...on(1, z)]],
      '#e2b478', 1.7); }
    for (const i of range(posts + 1)) {
      const [x, y] = on(i / posts, 0);
      p.solid(sharp([[x - 2.6, y], [x - 2.6, y - 14], [x, y - 17], [x + 2.6, y - 14], [x + 2.6, y]]), '#f0cc94', {shadow: 1.6, light: 1});
    }
  }
}

function farmer(stage) {
  const kind = dragonKinds().find(k => k.name === 'Ember');
  stage.dragon('farmer', {...kind, build: 'upright', horns: 'none', main: '#ff8a6a', belly: '#fff0c8', accent: '#ffcf5a', wing: '#ffd08a',
    horn: '#fff0cc', tail: 'spade'}, 'a', {size: 70, ink: 1.4, at: at(-.66, .62), z: 30, flip: -1, plays: ['stir']});
  const head = stage.parts.find(p => p.name === 'farmer.head'), [x0, y0, x1] = head.box;
  stage.part('hat', stage.picture(`S #cf9234>#fff0a8 2.4 1.4 : -25 3, 0 -5, 25 3, 0 8
    S #cf9234>#fff0a8 2.4 1.4 : -14 1 c, -12 -13, 0 -17, 12 -13, 14 1 c, 0 4
    l #e0473c 2 : -13 -1, 0 2, 13 -1`, '#9c6222'),
      {on: 'farmer.head', at: [(x0 + x1) / 2 + 1 - head.pivot[0], y0 + 7 - head.pivot[1]], turn: -6, scale: .95, z: 6});
  const arm = stage.parts.find(p => p.name === 'farmer.armN');
  stage.part('can', stage.picture(`T #7f8bab 1 : 6 -5, 15 -9, 13 4
    P #2f7fd0>#9be0ff 2 1.2 : -7 -8, 7 -8, 8 8, -8 8
    L #5ab0f0 1.4 .8 : -7 4 2, -16 -5 1.8
    O #9be0ff 1 .6 : -17 -6 3.6 3`, '#155fa6'), {on: 'farmer.armN',
      at: [arm.box[0] - arm.pivot[0] - 2, (arm.box[1] + arm.box[3]) / 2 - arm.pivot[1] + 3], turn: -12, scale: 1.05, z: 3});
}

const band = v => Math.min(BANDS - 1, Math.floor(v * BANDS));

function farmFigure(stage) {
  stage.ink = 1.5;
  stage.part('plot', stage.picture(plot, '#5c3a22'), {z: 0});
  stage.part('barn', stage.picture(barn, '#5c3a22'), {z: 1});
  stage.part('fence', stage.picture(fence, '#5c3a22'), {z: 40});
  farmer(stage);
  const places = range(4).flatMap(i => range(5).map(j => at(-.13 + i * .265, -.6 + j * .31))).sort((a, b) => a[1] - b[1]);
  const low = places[0][1], high = places[places.length - 1][1] + .01;
  const strips = range(BANDS).map(b => places.filter(([, y]) => band((y - low) / (high - low)) === b));
  for (const crop of CROPS.values()) strips.forEach((strip, b) => {
    const foot = strip[strip.length - 1][1];
    const rows = stage.picture((p, c) => strip.forEach(([x, y]) => p.at(x, y - foot, 0, 1.3, 1.3, () => art(p, crop.art, c))),
      mix('#2f6a2c', '#5a2c1a', .3), {ink: 1.05});
    stage.part(`crop${crop.name}-${b}`, rows, {at: [0, foot], z: 10 + b});
    stage.parts[stage.parts.length - 1].idle = {alpha: 0};
  });
  const frames = 96, drop = stage.picture('M drop #6fd0ff #ffffff : 0 3 0 5 8', '#1f80d2');
  for (const crop of CROPS.values()) stage.move(frames, Object.fromEntries(strips.map((_, b) => {
    const grown = f => Math.sin((f / frames - b * .12) * Math.PI * 2); // a wave of growing runs over the field
    return [`crop${crop.name}-${b}`, {sy: f => .93 + .13 * grown(f), sx: f => 1 - .012 * grown(f)}];
  })));
  range(4).forEach(i => { // the same water in every movement
    stage.part(`drop${i}`, drop, {at: at(-.28, .52, 20), z: 35});
    for (const move of stage.moves) stage.animate(move, `drop${i}`, {
      x: f => 9 * ((f / 16 + i / 4) % 1) + i * 1.5, y: f => 26 * ((f / 16 + i / 4) % 1) ** 2,
        alpha: f => (f % 48 > 12 && f % 48 < 40 ? 1 : 0) * fade((f / 16 + i / 4) % 1, .1, .8)});
  });
}

export const farm = {'101a': farmFigure};

// The idle farm, and the field alone, which is shown while the player chooses a place for it.
const still = {width: 256, height: 256, foot: [128, 254], mode: 'tap'};
export const farmStills = {'101a': [
  {...still, file: 'Replace/Farm/101a-static.png', only: ['plot', 'barn', 'fence']},
  {...still, file: 'Replace/Farm/e2-1.png', only: ['plot', 'fence']},
]};
