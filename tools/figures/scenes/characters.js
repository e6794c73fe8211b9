// Dragons with special roles: market, post, portals, the guide.
import {range} from '../draw/geometry.js';
import {dragonKinds} from '../dragons/kinds.js';
import {fade, light, thing, ways, whirlpool} from './kit.js';

const kinds = dragonKinds();
const kind = (name, changes = {}) => ({...kinds.find(k => k.name === name), ...changes});

// The position of an arm's paw, relative to the arm's pivot.
const pawOf = (stage, arm) => {
  const {box: [x0, y0, , y1], pivot} = stage.parts.find(p => p.name === arm);
  return [x0 - pivot[0] + 5, (y0 + y1) / 2 - pivot[1]];
};
const hold = (stage, dragon, picture, shift, options) => stage.part('held', picture,
  {on: `${dragon}.armN`, at: pawOf(stage, `${dragon}.armN`).map((v, i) => v + shift[i]), ...options});

function peeping(stage) { // looks over the edge of a button
  stage.dragon('d', kind('Ember'), 'a', {size: 190, plays: ['stand']});
  stage.move(96, {d: {y: '0 16, 12 0, 60 0, 74 22, 84 22', turn: '0 0, 20 -3, 50 4, 74 0'}});
}

function stall(stage) {
  const wood = 'P #8a4c24>#d9924e', stripe = i => (i % 2 ? '#fff3dc' : '#e2463c');
  stage.part('back', stage.picture(`${wood} 4 2 : -96 -176, -86 -176, -86 0, -96 0
    ${wood} 4 2 : 86 -176, 96 -176, 96 0, 86 0
    P #7c4528 0 0 : -86 -150, 86 -150, 86 -40, -86 -40`, '#8a4c24'), {z: 0});
  stage.dragon('d', kind('Sprout'), 'a', {size: 122, at: [2, -86], z: 12, plays: ['wave']});
  stage.part('counter', stage.picture(`${wood} 7 3 : -112 -74, 112 -74, 104 0, -104 0
    k #6e3a1c 1 : -108 -38, 108 -38
    P #9c5b2c>#f3bd78 4 2.4 : -120 -86, 120 -86, 120 -68, -120 -68
    O #f0a020>#ffe27a 2 1.6 : -84 -96 13 13, -62 -93 11 11
    M gem #2fce58 : 72 -84 0 26 24, 96 -84 10 20 20`, '#8a4c24'), {z: 10});
  stage.part('awning', stage.picture((p) => {
    const w = 31;
    range(8).forEach(i => p.solid([['M', -100 + i * 25, -224], ['L', -75 + i * 25, -224], ['L', -124 + (i + 1) * w, -172],
      ['C', -124 + (i + 1) * w, -150, -124 + i * w, -150, -124 + i * w, -172], ['Z']], stripe(i), {shadow: 5, light: 2}));
    p.solid([['M', -104, -232], ['L', 104, -232], ['L', 104, -220], ['L', -104, -220], ['Z']], '#d9924e', {shadow: 2, light: 1.5});
  }, '#8c2a2a'), {z: 11});
  stage.move(60, {awning: {sy: '0 1, 30 1.03'}});
  stage.repeat(stage.moves[0], 2);
}

function messenger(stage) {
  stage.dragon('d', kind('Feather', {build: 'upright', extra: 'cap', accent: '#3f7fe0', horns: 'none', crest: 'none'}), 'a',
    {size: 176, plays: ['stir']});
  hold(stage, 'd', thing(stage, 'scroll', 1.1), [-8, 22], {turn: -14, z: 2});
  stage.move(48, {d: {y: '0 0, 12 -5, 24 0, 36 -5'}});
}

function guide(stage) {
  stage.dragon('d', kind('Rune', {build: 'upright', horns: 'hat', horn: '#ffc93a', crest: 'none', wings: 'none', stars: 3, snout: 'soft',
    eyes: 'round', ears: 'none', tail: 'star', accent: '#ffd23e', pattern: 'stars', glow: '#ffe08a'}), 'b',
      {size: [350, 430], plays: ['talk', 'idle', 'wave']});
  stage.move(72);
  stage.move(72);
  stage.move(60);
}

function portal(stage) {
  stage.part('glow', light(stage, '#b873ff', 74, .8), {at: [-40, -30], z: 0});
  stage.part('portal', null, {at: [-40, -18], rest: {sy: .4}, z: 1});
  stage.part('swirl', whirlpool(stage, 47), {on: 'portal'});
  stage.dragon('d', kind('Charm', {build: 'upright'}), 'a', {size: 132, at: [36, 0], z: 2, plays: ['stir']});
  hold(stage, 'd', stage.picture('L #a8683a 2 1.4 : 4 -26 3.4, -12 36 3.4\n M star #ffd23e : 4 -24 0 20 20', '#8a4c24'), [0, 0], {turn: 20, z: 2});
  const move = stage.move(48, {glow: {s: '0 .9, 24 1.1'}, swirl: {turn: f => f * 15}});
  stage.emit(move, thing(stage, 'spark', .9, '#a562ec'), {count: 8, life: 30, at: [-40, -22], z: 3}, ways.rise({width: 80, height: 130}));
}

function jigsaw(stage) {
  stage.dragon('d', kind('Clover', {build: 'upright'}), 'a', {size: 164, at: [10, 0], plays: ['stir']});
  hold(stage, 'd', thing(stage, 'jigsaw', 1.05, '#1f80d2'), [-6, 20], {z: 2, turn: 8});
  const move = stage.move(60, {held: {turn: '0 -6, 15 8, 30 -6, 45 8'}});
  stage.emit(move, thing(stage, 'spark', .9), {count: 4, life: 26, at: [-52, -60], z: 6}, ways.twinkle({width: 70, height: 70}));
}

function twoIntoOne(stage) {
  stage.part('glow', light(stage, '#fff3b0', 90, 1), {at: [0, -64], z: 0});
  stage.dragon('one', kind('Ripple'), 'a', {size: 98, at: [0, -14], z: 1});
  stage.dragon('two', kind('Ember'), 'a', {size: 98, at: [0, -14], z: 2, flip: -1});
  const frames = 96, near = f => (1 + Math.cos(f / frames * Math.PI * 2)) / 2, angle = f => f / frames * Math.PI * 6;
  const spin = side => ({x: f => side * Math.cos(angle(f)) * 46 * near(f), y: f => side * Math.sin(angle(f)) * 12 * near(f) - 22 * (1 - near(f)),
    s: f => (1 + side * Math.sin(angle(f)) * .12) * (.84 + .16 * near(f))});
  const move = stage.move(frames, {one: spin(1), two: spin(-1), glow: {s: f => 1.25 - .8 * near(f), alpha: f => 1 - near(f)}});
  stage.emit(move, thing(stage, 'spark', 1), {count: 12, life: 40, at: [0, -64], z: 3}, (u, r) => {
    const a = (u * 1.5 + r[0]) * Math.PI * 2, d = 88 * (1 - u);
    return {x: Math.cos(a) * d, y: Math.sin(a) * d * .7, s: fade(u, .3, .8), alpha: fade(u, .2, .8)};
  });
}

function gifts(stage) {
  stage.dragon('d', kind('Ember'), 'a', {size: 150, at: [22, 0], z: 1, plays: ['throw']});
  const move = stage.move(72);
  const flying = [thing(stage, 'gift', .95, '#c83a5a'), thing(stage, 'gift', .8, '#c83a5a')];
  stage.emit(move, flying, {count: 4, life: 32, at: [-40, -50], z: 3},
    (u, r) => ({x: -40 * u, y: -300 * u * (1 - u) * (.75 + .25 * r[1]) + 36 * u, turn: -160 * u, s: Math.min(1, u * 7), alpha: fade(u, .04, .85)}));
}

function swords(stage) {
  stage.part('shield', thing(stage, 'shield', 1.25, '#8c1f2c'), {at: [0, -14], z: 0});
  const sword = thing(stage, 'sword', 1.35, '#5a6484');
  stage.part('left', sword, {at: [-62, -44], turn: 46, z: 1});
  stage.part('right', sword, {at: [62, -44], turn: -46, z: 2});
  stage.part('flash', light(stage, '#fff6c8', 70), {at: [0, -106], z: 3});
  const swing = k => ({turn: `0 0, 10 ${-26 * k}, 16 ${5 * k}, 20 0, 34 0`, x: `0 0, 10 ${-14 * k}, 16 ${4 * k}, 20 0`});
  const move = stage.move(60, {left: swing(1), right: swing(-1), shield: {s: '0 1, 15 1, 17 1.05, 24 1'},
    flash: {s: '0 .2, 15 .2, 18 1.2, 30 .4', alpha: '0 0, 15 0, 17 1, 30 0'}});
  stage.repeat(move, 3);
}

function royal(stage) {
  stage.dragon('d', kind('Monarch'), 'a', {size: 176, at: [0, 88], plays: ['idle']});
  stage.move(72, {d: {y: '0 0, 18 -4, 36 0, 54 -4'}});
}

export const characters = {
  '6513a': swords, '6518a': peeping, '6520a': stall, '6769a': messenger, '7307b': guide, '7602a': portal, '7606a': jigsaw, '7612a': twoIntoOne,
  '7613a': gifts, '7791a': royal,
};
