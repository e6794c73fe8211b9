// Effects of the island and its panels: hatching, levelling up, love, smoke, chests, marks in fights.
import {lerp} from '../draw/geometry.js';
import {chest, fade, light, slowing, thing, ways} from './kit.js';

function hatchingEgg(stage) {
  const foot = 62, spark = thing(stage, 'spark', 1.2), shell = [thing(stage, 'shell', 1.3), thing(stage, 'shell', .9)];
  stage.part('shine', light(stage, '#fff6c8', 150), {z: 0});
  stage.part('rays', stage.picture(p => {
    for (let i = 0; i < 12; i++) p.at(0, 0, i * 30, 1, 1,
      () => p.fill([['M', 0, 0], ['L', -9, -146], ['L', 9, -146], ['Z']], i % 2 ? '#fff3b0' : '#ffffff', .75));
  }, '#ffcc3f', {grain: 2}), {z: 1});
  stage.part('egg', null, {at: [0, foot], z: 2});
  stage.part('whole', thing(stage, 'egg'), {on: 'egg', z: 1});
  stage.part('crack', thing(stage, 'crack'), {on: 'egg', z: 2});
  stage.part('foot', thing(stage, 'egg-foot'), {on: 'egg', z: 3});
  stage.part('top', thing(stage, 'egg-top'), {on: 'egg', z: 4});
  const open = 28, after = f => Math.max(0, Math.min(1, (f - open) / 24)), late = f => 1 - Math.max(0, (after(f) - .55) / .45);
  const move = stage.move(60, {
    shine: {s: f => f < open ? .25 + .2 * f / open : lerp(.6, 1, slowing(after(f))), alpha: f => f < open ? f / open * .7 : late(f)},
    rays: {s: f => f < open ? .01 : slowing(after(f)), turn: f => f * 1.5, alpha: f => f < open ? 0 : late(f) * .9},
    egg: {turn: '0 0, 4 -5, 8 5, 11 -7, 14 7, 17 -8, 20 8, 23 -9, 26 9, 28 0', sx: '0 1, 24 1, 27 1.1, 31 .96, 36 1',
      sy: '0 1, 24 1, 27 .9, 31 1.06, 36 1'},
    whole: {alpha: f => f < open ? 1 : 0}, crack: {alpha: f => f < 8 ? 0 : f < open ? 1 : 0, sx: f => Math.min(1, f / 20)},
    foot: {alpha: f => f < open ? 0 : late(f), y: f => 10 * after(f)},
    top: {alpha: f => f < open ? 0 : late(f), y: f => -95 * slowing(after(f)) + 40 * after(f) ** 2, x: f => 46 * after(f), turn: f => 70 * after(f)},
  }, {once: true});
  stage.emit(move, shell, {count: 10, life: 26, first: open, last: open + 3, z: 6}, ways.burst({reach: 120, fall: 60, spin: 500}));
  stage.emit(move, spark, {count: 10, life: 22, first: open, last: open + 9, z: 7}, ways.burst({reach: 135, size: 1.3}));
}

function ghost(stage) {
  const cloud = stage.picture(`S #9fb4ee>#ffffff 5 3 : 0 -104, 30 -94, 44 -62, 42 -22, 50 -2, 34 -8, 22 4, 8 -6, -8 6, -20 -6, -34 4, -48 -4, -40 -26, -44 -62, -30 -94
    o #33406e : -15 -64 6 9, 13 -64 6 9
    o #ffffff : -17 -68 2 3, 11 -68 2 3
    o #33406e .8 : -1 -44 7 5
    o #ff9fb8 .6 : -27 -51 6 4, 25 -51 6 4`, '#8aa0e0');
  stage.part('cloud', cloud, {at: [0, -20], z: 1});
  const move = stage.move(48, {cloud: {y: f => -120 * slowing(f / 48), x: f => Math.sin(f / 6) * 9, turn: f => Math.sin(f / 6 + 1) * 5,
    s: f => lerp(.4, 1, Math.min(1, f / 14)), alpha: f => fade(f / 48, .15, .65) * .92}}, {once: true});
  stage.emit(move, thing(stage, 'puff', .8, '#8aa0e0'), {count: 8, life: 22, first: 0, last: 20, at: [0, -14], z: 0},
    ways.burst({reach: 70, flat: .35}));
  stage.repeat(move, 5);
}

function ring(stage) {
  const band = colour => stage.picture(`G ${colour} .55 : 0 0 84`, colour), line = colour => stage.picture(p => {
    const o = [['M', 80, 0], ['C', 80, 15, 44, 26, 0, 26], ['C', -44, 26, -80, 15, -80, 0], ['C', -80, -15, -44, -26, 0, -26],
      ['C', 44, -26, 80, -15, 80, 0], ['Z']];
    p.line(o, colour, 3.4); p.line(o, '#ffffff', 1.3, .85);
  }, colour);
  const tracks = {};
  ['#ff4a3c', '#4fe04a'].forEach((colour, i) => {
    stage.part(`glow${i}`, band(colour), {rest: {sy: .32}, z: 0});
    stage.part(`ring${i}`, line(colour), {z: 1});
    tracks[i] = {[`glow${i}`]: {alpha: '0 .6, 15 1'}, [`ring${i}`]: {s: '0 .84, 15 1.02', alpha: '0 .75, 15 1'}, [`glow${1 - i}`]: {alpha: () => 0},
      [`ring${1 - i}`]: {alpha: () => 0}};
  });
  stage.move(30, tracks[0]);
  stage.move(30, tracks[1]);
}

function gemChest(stage) { // the lid bounces on green gems
  const c = chest(stage, {width: 88, filling: 'gemheap'});
  const hop = '0 -15, 6 -27, 12 -15, 16 -20, 21 -15';
  const move = stage.move(60, {...c.shut, chest: {sy: '0 1, 3 .94, 7 1.05, 12 .95, 17 1.02, 22 1', sx: '0 1, 3 1.03, 7 .98, 12 1.03, 18 1'},
    filling: {alpha: () => 1, y: () => 1}, lid: {y: hop, turn: '0 -3, 6 -8, 12 -3, 16 1, 21 -3'}, lock: {y: '0 0'}});
  stage.emit(move, thing(stage, 'spark', 1.1, '#2fce58'), {count: 6, life: 26, at: [0, -48], z: 6}, ways.twinkle({width: 90, height: 60, size: 1.1}));
}

function coinChest(stage) {
  const c = chest(stage, {width: 112, filling: 'heap'}), shake = '0 0, 2 -5, 4 5, 6 -5, 8 5, 10 -4, 12 3, 14 0';
  const hop = '0 -14, 13 -12, 17 -30, 23 -14, 26 -19, 30 -14';
  const move = stage.move(60, {...c.shut, filling: {alpha: () => 1, y: () => 0}, chest: {turn: shake, sy: '0 1, 12 .93, 17 1.06, 24 .97, 30 1'},
    lid: {y: hop, turn: '0 -3, 13 -2, 17 -9, 23 -3'}});
  stage.emit(move, thing(stage, 'coin', .8), {count: 8, life: 24, on: 'chest', at: [0, -50], z: 6}, ways.jump({width: 190, height: 46, drop: 50}));
  stage.emit(move, thing(stage, 'spark', .8), {count: 4, life: 20, at: [0, -50], z: 6}, ways.twinkle({width: 110, height: 60}));
}

function sack(stage) {
  stage.part('sack', stage.picture(`S #a8703c>#f0c88a 8 3.4 : -46 -96 c, -66 -62, -78 -28, -64 -4, -30 2, 30 2, 64 -4, 78 -28, 66 -62, 46 -96 c, 24 -90, 0 -88, -24 -90
    l #7c4d2c 1 : -40 -84, -52 -50, -56 -22
    l #7c4d2c 1 : 40 -84, 50 -54, 52 -30
    o #e2603c : 0 -42 21 21
    o #ffd98a : 0 -36 9 7, -11 -45 4 5, -4 -52 4 5, 4 -52 4 5, 11 -45 4 5`, '#a8703c'), {z: 3});
  stage.part('mouth', stage.picture(`O #5a3018 0 0 : 0 -98 46 13
    O #ffcc3f 2 1.6 : -20 -100 15 8, 4 -103 15 8, 24 -99 14 8`, '#8a5a30'), {z: 1});
  stage.part('hem', stage.picture('L #d9a25e 2.6 1.6 : -48 -96 6, -26 -89 7, 0 -87 7, 26 -89 7, 48 -96 6', '#a8703c'), {z: 4});
  const squash = {sy: '0 1, 8 .94, 16 1.04, 26 1, 38 .95, 46 1.03, 54 1', sx: '0 1, 8 1.03, 16 .98, 26 1, 38 1.03, 46 .98, 54 1'};
  const move = stage.move(72, {sack: squash, mouth: squash, hem: squash});
  stage.emit(move, [thing(stage, 'coin'), thing(stage, 'berry'), thing(stage, 'coin', .8)], {count: 12, life: 34, at: [0, -98], z: 2},
    ways.jump({width: 210, height: 118, drop: 70}));
  stage.emit(move, thing(stage, 'spark'), {count: 5, life: 24, at: [0, -140], z: 5}, ways.twinkle({width: 190, height: 110}));
}

function hearts(stage) {
  const move = stage.move(96);
  stage.emit(move, [thing(stage, 'heart', 1.1, '#ff4f6e'), thing(stage, 'heart', .8, '#ff4f6e')], {count: 12, life: 72, at: [0, 92], z: 1},
    ways.rise({width: 210, height: 165, sway: 14, size: 1.15, spin: 14}));
}

function pillar(stage) {
  const beam = (w, colour, alpha) => stage.picture(p => {
    const g = p.gradient(0, -262 * p.k, 0, 0, [[0, colour, 0], [.35, colour, .7], [1, colour]]);
    p.fill([['M', -w, 0], ['C', -w, -90, -w * .8, -180, -w * .6, -262], ['L', w * .6, -262], ['C', w * .8, -180, w, -90, w, 0],
      ['C', w * .6, 16, -w * .6, 16, -w, 0], ['Z']], g, alpha);
  }, colour, {grain: 2});
  stage.part('glow', light(stage, '#ffb52e', 110, .9), {at: [0, -70], rest: {sy: 1.3}, z: 0});
  stage.part('wide', beam(78, '#ffb52e', .3), {z: 1});
  stage.part('beam', beam(54, '#ffd75e', .42), {z: 2});
  stage.part('core', beam(26, '#fff6c8', .6), {z: 3});
  stage.part('ring', light(stage, '#ffe48a', 100, 1), {at: [0, -6], rest: {sy: .28}, z: 4});
  const up = (a, b) => f => Math.min(1, Math.max(0, (f - a) / b)), out = f => Math.min(1, Math.max(0, (48 - f) / 16));
  const grow = (a, k = 1) => ({sy: f => slowing(up(a, 12)(f)), sx: f => out(f) * .5 + .5, alpha: f => out(f) * k * Math.min(1, f / 3)});
  const move = stage.move(48, {glow: {alpha: f => out(f) * up(0, 8)(f)}, wide: grow(2), beam: grow(1), core: grow(0),
    ring: {s: f => .4 + .6 * slowing(up(0, 14)(f)), alpha: f => out(f) * up(0, 4)(f)}}, {once: true});
  stage.emit(move, [thing(stage, 'star', .8, '#ffb52e'), thing(stage, 'spark', 1.2, '#ffb52e')],
    {count: 16, life: 26, first: 2, last: 21, at: [0, -8], z: 5}, ways.rise({width: 130, height: 250, sway: 6}));
}

function smoke(stage) {
  const puffs = ['#8f88a0', '#a8a2b6'].map((c, i) => thing(stage, 'puff', 1.9 - i * .4, c)), at = [0, -74];
  const move = stage.move(26, {}, {once: true}), shrink = u => 1 - Math.max(0, (u - .45) / .55) ** 2; // fading shows outlines
  stage.emit(move, puffs, {count: 12, life: 24, first: 0, last: 2, at, z: 1}, (u, r, i) => {
    const a = i / 12 * Math.PI * 2, d = 62 * slowing(u);
    return {x: Math.cos(a) * d, y: Math.sin(a) * d * .75 - 16 * u, s: lerp(.5, 1.15, slowing(u)) * lerp(.8, 1.1, r[0]) * shrink(u),
      turn: (r[1] - .5) * 80 * u};
  });
  stage.emit(move, puffs[0], {count: 3, life: 20, first: 0, last: 2, at, z: 2},
    (u, r, i) => ({x: (i - 1) * 26, y: (i % 2 ? -14 : 10) - 24 * u, s: lerp(.7, 1.5, slowing(u)) * shrink(u)}));
  stage.emit(move, thing(stage, 'star', .75), {count: 7, life: 24, first: 0, last: 2, at, z: 3}, ways.burst({reach: 92, spin: 300, size: 1.1}));
}

function energyRings(stage) {
  const hoop = stage.picture(p => {
    const o = [['M', 86, 0], ['C', 86, 15, 47, 26, 0, 26], ['C', -47, 26, -86, 15, -86, 0], ['C', -86, -15, -47, -26, 0, -26],
      ['C', 47, -26, 86, -15, 86, 0], ['Z']];
    p.line(o, '#2f8cff', 5, .45); p.line(o, '#6fd0ff', 3); p.line(o, '#f0fcff', 1.3);
  }, '#3db2f5');
  stage.part('glow', light(stage, '#58c4ff', 105, .8), {at: [0, -90], z: 0});
  const move = stage.move(36, {glow: {alpha: f => fade(f / 36, .3, .5)}}, {once: true});
  stage.emit(move, hoop, {count: 5, life: 22, first: 0, last: 13, at: [0, -26], z: 1},
    u => ({y: -160 * slowing(u), s: lerp(1.05, .45, u), alpha: fade(u, .15, .5)}));
  stage.emit(move, thing(stage, 'spark', .9, '#3db2f5'), {count: 10, life: 20, first: 0, last: 15, at: [0, -20], z: 2},
    ways.rise({width: 150, height: 180}));
}

function eggLove(stage) {
  stage.part('glow', light(stage, '#ff8fc6', 110, .75), {at: [0, -88], z: 0});
  const move = stage.move(72, {glow: {s: '0 .9, 36 1.08', alpha: '0 .7, 36 1'}});
  const round = (dx, dy, size) => (u, r, i) => {
    const a = u * Math.PI * 2;
    return {x: Math.cos(a) * dx, y: Math.sin(a) * dy - Math.sin(a * 2 + i) * 6, s: size * lerp(.72, 1.1, (Math.sin(a) + 1) / 2),
      alpha: lerp(.55, 1, (Math.sin(a) + 1) / 2), turn: Math.sin(a * 2) * 12};
  };
  stage.emit(move, thing(stage, 'heart', .85, '#ff4f9a'), {count: 6, at: [0, -88], z: 2}, round(108, 34, 1));
  stage.emit(move, [thing(stage, 'spark', 1.1, '#ff8fc6')], {count: 10, at: [0, -96], z: 3}, round(94, 66, .9));
  stage.emit(move, thing(stage, 'spark', .8, '#ff8fc6'), {count: 6, life: 48, at: [0, -20], z: 1}, ways.rise({width: 170, height: 180}));
}

export const effects = {
  '6302a': hatchingEgg, '6309a': ghost, '6321a': ring, '6505a': gemChest, '6561a': sack, '7555a': hearts, '7557a': pillar,
  '7611a': coinChest, '7625a': eggLove, '8202a': smoke, '8204b': energyRings,
};
