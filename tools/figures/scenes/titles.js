// Painted words that make an entrance: level up, victory, extra spins, the boss.
import {goldenWing, light, painted, share, slowing, swell, thing, ways} from './kit.js';

function levelUp(stage) {
  const at = [0, -196], wing = goldenWing(stage, 168);
  stage.part('glow', light(stage, '#ffe27a', 190, .85), {at, z: 0});
  stage.part('left', wing, {at: [-46, -176], z: 1});
  stage.part('right', wing, {at: [46, -176], flip: -1, z: 1});
  stage.part('badge', thing(stage, 'badge', 1.5, '#b5610f'), {at, z: 3});
  stage.part('ribbon', thing(stage, 'ribbon', 1.12, '#9c2027'), {at: [0, -66], z: 5});
  const flap = side => ({turn: f => side * (7 * Math.sin(f / 36 * Math.PI * 2) - 4)});
  const move = stage.move(72, {glow: {s: '0 .92, 18 1.08, 36 .92, 54 1.08'}, left: flap(1), right: flap(-1),
    badge: {s: '0 1, 18 1.035, 36 1, 54 1.035'}, ribbon: {y: '0 0, 18 -3, 36 0, 54 -3'}});
  stage.emit(move, [thing(stage, 'star', .8, '#d98516'), thing(stage, 'spark', 1.4)], {count: 14, life: 44, at: [0, -180], z: 2},
    ways.burst({reach: 205, spin: 240}));
}

// A ribbon with the word, golden wings behind it. The winner stands between them, so their middle stays free.
function victory(stage) {
  const wing = goldenWing(stage, 225, 4);
  stage.part('glow', light(stage, '#ffe27a', 200, .7), {at: [0, -150], rest: {sx: 1.25}, z: 0});
  stage.part('all', null, {at: [0, -66], z: 1});
  stage.part('left', wing, {on: 'all', at: [-92, -6], z: 1});
  stage.part('right', wing, {on: 'all', at: [92, -6], flip: -1, z: 1});
  stage.part('ribbon', thing(stage, 'ribbon', 1.5, '#9c2027'), {on: 'all', at: [0, 0], z: 3});
  stage.part('words', painted(stage, 'VICTORY', 84, {colours: ['#ffffff', '#ffe27a'], line: '#641219'}), {on: 'all', at: [0, -9], z: 4});
  const spread = f => 1 - slowing(share(f, 7, 20));
  const burst = stage.move(36, {
    glow: {s: f => .3 + .7 * slowing(share(f, 0, 14)), alpha: f => share(f, 0, 6)},
    ribbon: {sx: f => f < 1 ? 0 : .2 + .8 * swell(share(f, 1, 12), .5), sy: f => f < 1 ? 0 : swell(share(f, 1, 10), .5)},
    left: {turn: f => -58 * spread(f), s: f => f < 3 ? 0 : .5 + .5 * slowing(share(f, 3, 16))},
    right: {turn: f => 58 * spread(f), s: f => f < 3 ? 0 : .5 + .5 * slowing(share(f, 3, 16))},
    words: {s: f => f < 5 ? 0 : swell(share(f, 5, 18), .45)},
  }, {once: true});
  stage.emit(burst, [thing(stage, 'star', .8, '#d98516'), thing(stage, 'spark', 1.4)],
    {count: 18, life: 26, first: 6, last: 12, at: [0, -120], z: 2}, ways.burst({reach: 250, fall: 60, spin: 300}));
  const keep = stage.move(60, {glow: {s: '0 1, 30 1.08'}, left: {turn: '0 0, 15 6, 30 0, 45 6'}, right: {turn: '0 0, 15 -6, 30 0, 45 -6'},
    words: {s: '0 1, 15 1.03, 30 1, 45 1.03'}});
  stage.emit(keep, thing(stage, 'spark', 1.3), {count: 8, life: 30, at: [0, -130], z: 5}, ways.twinkle({width: 430, height: 190, size: 1.2}));
}

function extraSpins(stage) {
  stage.part('glow', light(stage, '#ffd84a', 210, .95), {z: 0});
  stage.part('extra', painted(stage, 'EXTRA', 122, {line: '#5a279c'}), {at: [0, -48], z: 3});
  stage.part('spins', painted(stage, 'SPINS', 138, {colours: ['#ffffff', '#7fe4ff'], line: '#5a279c'}), {at: [0, 56], z: 4});
  const pop = from => ({s: f => f < from ? 0 : swell(share(f, from, from + 18), .45) * (1 - share(f, 52, 60) ** 2),
    turn: f => -10 * (1 - slowing(share(f, from, from + 12)))});
  const move = stage.move(60, {glow: {s: f => .4 + .6 * slowing(share(f, 0, 14)), alpha: f => share(f, 0, 5) * (1 - share(f, 46, 59))},
    extra: pop(1), spins: pop(7)}, {once: true});
  stage.emit(move, [thing(stage, 'star', 1.3, '#d98516'), thing(stage, 'spark', 1.8), thing(stage, 'star', .9, '#d98516')],
    {count: 24, life: 36, first: 3, last: 20, z: 2}, ways.burst({reach: 235, spin: 300}));
}

// Covers the whole screen, 1080 x 1600: eyes in the sky and the word at the near edge of the ring. The boss stays
// visible between them.
function boss(stage) {
  const sky = -1457, ground = -330, away = 1420; // from the middle to where a band is out of sight
  const band = stage.picture(p => p.fill([['M', -50, -20], ['L', 50, -20], ['L', 50, 20], ['L', -50, 20], ['Z']], '#1a0e24'), '#1a0e24', {grain: 4});
  const edge = stage.picture(p => p.fill([['M', -50, -2], ['L', 50, -2], ['L', 50, 2], ['L', -50, 2], ['Z']], '#d8384a'), '#d8384a', {grain: 2});
  const eye = stage.picture(`S #b01828>#ffd23e 10 0 : -104 -20 c, -30 -34, 50 -12, 104 32 c, 40 44, -48 30, -104 -20 c
    s #2a0a14 : 8 -20 c, 24 6, 14 40 c, -4 10
    o #ffffff : -18 -8 9 6`, '#5c0f1c');
  stage.part('dark', band, {at: [0, -800], rest: {sx: 16, sy: 56}, z: 0});
  for (const [name, y] of [['upper', sky], ['lower', ground]]) {
    stage.part(name, null, {at: [0, y], z: 1});
    stage.part(`${name}Band`, band, {on: name, rest: {sx: 15, sy: 5}, turn: -4});
    stage.part(`${name}Edge`, edge, {on: name, at: [0, name === 'upper' ? 98 : -98], rest: {sx: 15, sy: 3}, turn: -4, z: 1});
  }
  stage.part('glow', light(stage, '#ff2a3c', 330, .8), {at: [0, sky + 10], rest: {sx: 1.4}, z: 2});
  stage.part('leftEye', eye, {at: [-170, sky], scale: 1.25, z: 3});
  stage.part('rightEye', eye, {at: [170, sky], scale: 1.25, flip: -1, z: 3});
  stage.part('word', painted(stage, 'BOSS', 330, {colours: ['#ffd84a', '#f65a45'], line: '#3a0a18'}), {at: [0, ground - 5], z: 4});
  stage.part('flash', light(stage, '#ffffff', 500, 1), {at: [0, ground - 5], rest: {sx: 1.3, sy: .6}, z: 5});
  const inOut = f => slowing(share(f, 0, 10)) * (1 - share(f, 60, 70) ** 2), open = f => share(f, 14, 22) * (1 - share(f, 58, 62));
  const slide = side => ({x: f => side * away * (1 - slowing(share(f, 0, 10)) - share(f, 60, 71) ** 2)});
  const eyes = {sy: f => open(f) * (f > 36 && f < 40 ? .1 : 1), alpha: f => share(f, 13, 15) * (1 - share(f, 59, 63))};
  const shake = f => f > 29 && f < 42 ? Math.sin(f * 2.6) * (42 - f) * 1.1 : 0;
  const move = stage.move(72, {dark: {alpha: f => .62 * inOut(f)}, upper: slide(-1), lower: slide(1),
    glow: {alpha: open, s: f => 1 + .08 * Math.sin(f / 3)}, leftEye: {...eyes, x: shake}, rightEye: {...eyes, x: shake},
    word: {s: f => f < 24 ? 0 : .3 + .7 * slowing(share(f, 24, 30)), alpha: f => share(f, 24, 27) * (1 - share(f, 58, 65)), x: shake},
      flash: {alpha: f => f < 29 ? 0 : 1 - share(f, 30, 42), s: f => 1 + share(f, 29, 42) * .4}}, {once: true});
  stage.emit(move, [thing(stage, 'stone', 1.8, '#5c1c2c'), thing(stage, 'spark', 3, '#ff6a3c')],
    {count: 20, life: 28, first: 29, last: 32, at: [0, ground - 5], z: 6}, ways.burst({reach: 560, fall: 260, flat: .7, spin: 500, size: 1.3}));
}

export const titles = {'7615a': victory, '7620a': levelUp, '7649a': extraSpins, '7637a': boss};
