// Figures of windows, cards and buttons: chests with gems, shines, sparks, televisions, fireworks.
import {art} from '../draw/art.js';
import {RAD, lerp, oval, range} from '../draw/geometry.js';
import {chest, fade, light, share, slowing, thing, ways, whirlpool} from './kit.js';

const ABOVE_ANY_WINDOW = 1400;

// Shakes, opens, light comes out and gems fly; it stays open.
const openingChest = ({width, gems = [], beam = 220, drop = 0, trim = null}) => stage => {
  const c = chest(stage, {width, filling: 'gemheap', z: 1}), top = [0, -width * .5], open = drop + 22;
  if (trim) stage.part('trim', thing(stage, trim, width / 100, '#b5610f'), {on: 'chest', at: [0, -width * .2], z: 6});
  stage.part('glow', light(stage, '#fff0a0', beam, .95), {at: top, z: 0});
  stage.part('beam', stage.picture(p => {
    const g = p.gradient(0, 0, 0, -beam * 1.9 * p.k, [[0, '#fff6c0', .8], [1, '#fff6c0', 0]]);
    p.fill([['M', -width * .3, 0], ['L', -width * .85, -beam * 1.9], ['L', width * .85, -beam * 1.9], ['L', width * .3, 0], ['Z']], g);
  }, '#ffcc3f', {grain: 4}), {at: top, z: 0});
  const lidTracks = c.open(open, open + 9), out = f => share(f, open + 2, open + 14);
  const fall = f => drop && f < drop ? -ABOVE_ANY_WINDOW * (1 - (f / drop) ** 1.5) : 0, squash = f => Math.exp(-Math.max(0, f - Math.max(drop, 0)) / 5);
  const move = stage.move(open + 54, {...lidTracks,
    chest: {y: fall, turn: f => f > drop + 4 && f < open ? 5 * Math.sin((f - drop) * 1.25) : 0,
      sy: f => (drop && f >= drop ? 1 - .22 * squash(f) * Math.cos((f - drop) / 2.2) : 1) * (f >= open && f < open + 12 ? 1 + .08 * Math.sin((f - open) / 12 * Math.PI) : 1)},
    glow: {s: f => .3 + .7 * slowing(out(f)), alpha: f => out(f) * (1 - .25 * share(f, open + 30, open + 54))},
      beam: {sy: f => .1 + .9 * slowing(out(f)), alpha: f => out(f) * (1 - .4 * share(f, open + 30, open + 54))},
  }, {once: true});
  const flying = gems.length ? gems.map(([name, size]) => thing(stage, name, size)) : [thing(stage, 'gem', 1.7), thing(stage, 'gem', 1.2),
    thing(stage, 'gem', 1.45)];
  stage.emit(move, flying, {count: 20, life: 34, first: open + 5, last: open + 18, at: top, z: 2},
    ways.jump({width: width * 2.5, height: width * 1.05, drop: width * .6}));
  stage.emit(move, thing(stage, 'spark', 2), {count: 14, life: 26, first: open + 3, last: open + 26, at: top, z: 3},
    ways.burst({reach: beam * 1.05, from: -100, arc: 200}));
};

function risingSparks(stage) { // over a card of 270 x 390
  stage.part('low', light(stage, '#ffc93a', 130, .6), {at: [0, -6], rest: {sx: 1.2, sy: .5}, add: true});
  const move = stage.move(96, {low: {alpha: '0 .6, 48 1'}});
  stage.emit(move, [thing(stage, 'spark', 1.3), thing(stage, 'spark', .8)], {count: 22, life: 70, z: 1},
    ways.rise({width: 250, height: 385, sway: 9, size: 1.1}));
}

// A slanted light that moves across a button, then pauses. Nothing is drawn outside the light.
const shine = ({width, height, frames}) => stage => {
  const lean = height * .3, band = (width, alpha) => stage.picture(p => {
    for (const w of [1, .8, .62, .45, .3].map(k => k * width)) // brighter towards its middle
      p.fill([['M', -w + lean, -height], ['L', w + lean, -height], ['L', w - lean, 0], ['L', -w - lean, 0], ['Z']], '#ffffff', alpha / 5);
  }, '#ffffff');
  stage.part('wide', band(height * .36, .95));
  stage.part('thin', band(height * .08, .95), {z: 1});
  const run = late => ({x: f => lerp(-width / 2 - height, width / 2 + height, share(f, late, late + 26)),
    alpha: f => f >= late && f < late + 26 ? 1 : 0});
  stage.move(frames, {wide: run(2), thin: run(7)});
};

function television(stage) {
  stage.part('set', thing(stage, 'television', .92, '#6e3a1c'), {at: [0, 8]});
  stage.part('screen', thing(stage, 'screen', .92, '#0f3f78'), {on: 'set', z: 1});
  stage.part('gem', thing(stage, 'gem', 1.25), {on: 'set', at: [-8, 0], z: 2});
  const move = stage.move(72, {set: {turn: '0 0, 4 -5, 9 5, 14 -4, 19 3, 24 0', sy: '0 1, 4 .95, 10 1.04, 16 .98, 24 1'},
    gem: {s: '0 1, 30 1, 36 1.18, 42 1, 48 1.12, 54 1', turn: '0 0, 30 0, 36 -8, 42 8, 48 0'}});
  stage.emit(move, thing(stage, 'spark', .9), {count: 4, life: 26, on: 'set', at: [-8, 0], z: 3}, ways.twinkle({width: 70, height: 50}));
}

function cabinet(stage) { // the area for the screen, 440 x 250 around (0, -262), is plain and dark
  stage.part('glow', light(stage, '#ffd84a', 300, .5), {at: [0, -260]});
  stage.part('cabinet', stage.picture(`T #8a94ac 3 : -30 -430, -96 -505
    T #8a94ac 3 : 30 -430, 96 -505
    O #f65a45 2.4 1.6 : -96 -505 11 11, 96 -505 11 11
    S #8a4a22>#f2b878 12 5 : -286 -430 c, 0 -440, 286 -430 c, 292 -240, 284 -64 c, 0 -56, -284 -64 c, -292 -240
    S #b5610f>#ffe27a 6 3 : -246 -402 c, 0 -410, 246 -402 c, 250 -262, 246 -122 c, 0 -114, -246 -122 c, -250 -262
    S #1c0e24>#3a2446 0 0 : -222 -388 c, 0 -394, 222 -388 c, 224 -262, 222 -136 c, 0 -130, -222 -136 c, -224 -262
    P #6e3a1c>#a2642e 3 2 : -220 -62, -180 -62, -192 -4, -226 -4
    P #6e3a1c>#a2642e 3 2 : 220 -62, 180 -62, 192 -4, 226 -4`, '#6e3a1c'), {z: 1});
  const lamps = [...range(9).map(i => [-232 + i * 58, -418]), ...range(9).map(i => [232 - i * 58, -92])],
    on = stage.picture('G #ffe27a 1 : 0 0 22\n O #ffd84a>#fffbe0 1 1 : 0 0 8 8', '#b5610f'),
      off = stage.picture('O #a2581e>#d98a3a 1.4 1 : 0 0 8 8', '#8a4a1e');
  const tracks = {glow: {alpha: '0 .8, 12 1, 24 .8, 36 1'}};
  lamps.forEach(([x, y], i) => {
    stage.part(`off${i}`, off, {at: [x, y], z: 2});
    stage.part(`lamp${i}`, on, {at: [x, y], z: 3});
    tracks[`lamp${i}`] = {alpha: f => (Math.floor(f / 6) + i) % 2 ? 1 : 0};
  });
  const gem = [thing(stage, 'gem', 2.2), thing(stage, 'gem', 1.5)];
  [[-250, -34, 0], [-196, -24, 1], [-286, -18, 1], [250, -34, 0], [198, -24, 1], [288, -18, 1], [-140, -20, 1],
    [142, -20, 1]].forEach(([x, y, kind], i) => {
    stage.part(`gem${i}`, gem[kind], {at: [x, y], turn: (i % 3 - 1) * 12, z: 4 + (kind ? 1 : 0)});
    tracks[`gem${i}`] = {s: f => 1 + .08 * Math.sin((f / 48 + i / 8) * Math.PI * 2)};
  });
  const move = stage.move(48, tracks);
  stage.emit(move, thing(stage, 'spark', 1.7), {count: 9, life: 26, at: [0, -44], z: 8}, ways.twinkle({width: 600, height: 80}));
}

function fireworks(stage) {
  stage.part('shield', thing(stage, 'shield', 2.5, '#5a279c'), {at: [0, -130], z: 5});
  stage.part('star', thing(stage, 'star', 4.4, '#b5610f'), {at: [0, -336], z: 6});
  const frames = 96, move = stage.move(frames, {star: {s: '0 1, 24 1.06, 48 1, 72 1.06'}});
  const spark = colour => stage.picture(p => { p.glow(0, 0, 28, colour, 1); p.fill(oval(0, 0, 8, 8), colour); p.fill(oval(0, 0, 4.6, 4.6),
    '#ffffff'); }, colour);
  [[-235, -500, '#b873ff', 0], [230, -540, '#ffd23e', 48], [-255, -230, '#ffb52e', 60], [250, -250, '#d08cff', 12], [0, -590, '#ffe27a', 30],
    [-10, -90, '#b873ff', 78]].forEach(([x, y, colour, start], n) => {
    const picture = spark(colour);
    stage.part(`flash${n}`, light(stage, colour, 120, .9), {at: [x, y], z: 1});
    const since = f => (f - start + frames) % frames;
    stage.animate(move, `flash${n}`, {s: f => .3 + .8 * slowing(share(since(f), 0, 14)),
      alpha: f => share(since(f), 0, 2) * (1 - share(since(f), 6, 24))});
    range(16).forEach(i => {
      const a = i * 22.5 * RAD, far = i % 2 ? 165 : 105, name = `spark${n}-${i}`;
      stage.part(name, picture, {at: [x, y], z: 2});
      stage.animate(move, name, {x: f => Math.cos(a) * far * slowing(share(since(f), 0, 30)),
        y: f => Math.sin(a) * far * slowing(share(since(f), 0, 30)) + 46 * share(since(f), 8, 40) ** 2,
        s: f => 1.2 - .9 * share(since(f), 14, 40), alpha: f => share(since(f), 0, 2) * (1 - share(since(f), 24, 40))});
    });
  });
}

function packCard(stage) { // 250 x 300 from the lower left corner
  const wing = stage.picture('M feather #ffd24a #fff3b0 : 0 0 -40 18 54, 0 4 -66 17 48, 0 8 -92 15 40', '#d98516');
  stage.part('left', wing, {at: [26, -238]});
  stage.part('right', wing, {at: [224, -238], flip: -1});
  const flap = k => ({turn: `0 0, 6 ${-16 * k}, 12 0, 18 ${-16 * k}, 24 0`});
  const move = stage.move(84, {left: flap(-1), right: flap(1)});
  stage.emit(move, [thing(stage, 'spark', 1.4), thing(stage, 'spark', .9)], {count: 16, life: 56, at: [125, -8], z: 1},
    ways.rise({width: 225, height: 280, sway: 8}));
}

function chestCard(stage) {
  stage.part('glow', light(stage, '#ffe27a', 96, .9), {at: [125, -168], rest: {sx: 1.15, sy: .62}, add: true});
  stage.part('core', light(stage, '#ffffff', 50, .8), {at: [125, -168], rest: {sx: 1.5, sy: .4}, add: true});
  const move = stage.move(72, {glow: {s: '0 .86, 18 1.1, 36 .86, 54 1.1', alpha: '0 .55, 18 1, 36 .55, 54 1'},
    core: {alpha: '0 .3, 18 1, 36 .3, 54 1'}});
  stage.emit(move, [thing(stage, 'spark', 1.4), thing(stage, 'spark', .9)], {count: 14, life: 48, at: [125, -150], z: 1},
    ways.burst({reach: 122, from: -95, arc: 190}));
}

function driftingSparks(stage) { // 620 x 140 from the left edge
  const move = stage.move(120);
  stage.emit(move, [thing(stage, 'spark', 1.3), thing(stage, 'spark', .8)], {count: 18, life: 96, z: 1},
    (u, r) => ({x: lerp(10, 560, r[0]) + 60 * u, y: (r[1] - .5) * 116 - 14 * Math.sin(u * 7 + r[2] * 6), turn: 90 * u,
      s: lerp(.6, 1.2, r[3]) * fade(u, .25, .6) * (.8 + .2 * Math.sin(u * 20 + r[4] * 6)), alpha: fade(u, .2, .65)}));
}

function joystick(stage) {
  stage.part('ring', stage.picture(p => { p.line(oval(0, 0, 98, 98), '#ffffff', 5, .35); p.line(oval(0, 0, 98, 98), '#ffffff', 1.6,
    .9); p.fill(oval(0, 0, 96, 96), '#ffffff', .12); }, '#3db2f5'), {at: [0, 10]});
  stage.part('knob', stage.picture('O #1f80d2>#bff0ff 5 2.6 : 0 0 34 34\n o #ffffff .5 : -10 -13 13 8 -25', '#155fa6'), {at: [0, 10], z: 1});
  stage.part('hand', thing(stage, 'glove', 1.35, '#3a4a6e'), {at: [4, 82], z: 2});
  const path = {x: '0 0, 14 56, 30 56, 52 -56, 68 -56, 84 0', y: '0 0, 14 -22, 30 -22, 52 16, 68 16, 84 0'};
  stage.move(96, {knob: path, hand: {...path, s: '0 1.08, 8 1, 84 1, 92 1.08'}});
}

// The same stones as the building: a ring of blocks that lies on the ground, between two pillars.
function stoneRing(stage) {
  const block = (dark, light) => `P ${dark}>${light} 8 3.4`;
  stage.part('back', stage.picture((p, c) => {
    range(13).map(i => 180 + i * 15).forEach(a => p.at(Math.cos(a * RAD) * 196, -158 + Math.sin(a * RAD) * 98, 0, 1, 1,
      () => art(p, `${block('#80708a', '#f0e6e6')} : -30 -14, 28 -16, 31 22, -28 24`, c)));
    for (const x of [-176, 176]) p.at(x, -226, 0, 1, 1, () => art(p, `${block('#6a5a78', '#e4d8e4')} : -26 0, -22 -130, 22 -130, 26 0
      ${block('#80708a', '#f6ecf2')} : -34 -122, 34 -122, 30 -146, -30 -146
      ${block('#80708a', '#f0e6e6')} : -36 10, 36 10, 32 -16, -32 -16
      k #b873ff 2 : -8 -96, 8 -82, -8 -68, 8 -54
      M crystal #a562ec #f4d8ff : 0 -144 0 34 52`, c));
  }, '#5c4e6c'), {z: 1});
  stage.part('pool', null, {at: [0, -158], rest: {sy: .5}, z: 2});
  stage.part('swirl', whirlpool(stage, 172), {on: 'pool'});
  stage.part('glow', light(stage, '#b873ff', 200, .7), {at: [0, -190], rest: {sy: .8}, z: 3});
  stage.part('front', stage.picture((p, c) => range(13).map(i => i * 15).sort((a, b) => Math.sin(a * RAD) - Math.sin(b * RAD)).forEach(a =>
    p.at(Math.cos(a * RAD) * 196, -158 + Math.sin(a * RAD) * 98, 0, 1, 1,
      () => art(p, `${block('#80708a', '#f0e6e6')} : -31 -18, 29 -20, 33 30, -29 33\n p #ffffff .35 : -31 -18, 29 -20, 27 -8, -29 -7`, c))),
        '#5c4e6c'), {z: 4});
}

function portal(stage) {
  stoneRing(stage);
  const move = stage.move(96, {swirl: {turn: f => f * 3.75}, glow: {s: '0 .92, 24 1.06, 48 .92, 72 1.06', alpha: '0 .75, 24 1, 48 .75, 72 1'}});
  stage.emit(move, [thing(stage, 'spark', 1.6, '#a562ec'), stage.picture('M star #d08cff #ffffff : 0 12 0 24 24', '#6a33b4')],
    {count: 16, life: 64, at: [0, -160], z: 3}, ways.rise({width: 300, height: 230, sway: 16}));
}

function demolition(stage) { // a tower room of 520 x 300 falls apart
  const brick = [['#a8323c', '#ff9a80'], ['#b8424a', '#ffb094'],
    ['#8c2a3a', '#ee7a6c']].map(([dark, bright]) => stage.picture(`P ${dark}>${bright} 6 3 : -44 -24, 44 -24, 43 25, -44 24`, '#6a1c2c'));
  const tracks = {}, frames = 44;
  range(6).forEach(row => range(6 - row % 2).forEach(col => {
    const name = `stone${row}-${col}`, x = (col - (5 - row % 2) / 2) * 89, y = (row - 2.5) * 50, r = Math.abs(Math.sin(row * 7.3 + col * 3.1)),
      late = 4 + Math.abs(x) / 70 + (5 - row) * .7;
    stage.part(name, brick[(row + col * 2) % 3], {at: [x, y], z: 2 + row});
    const t = f => Math.max(0, f - late) / 24;
    tracks[name] = {x: f => (f < late ? Math.sin(f * 2.4 + row) * 3 : 0) + x * .75 * t(f) + (r - .5) * 90 * t(f),
      y: f => -150 * (.4 + r) * t(f) + 330 * t(f) ** 2, turn: f => (r - .5) * 420 * t(f), s: f => 1 - .55 * share(f, late + 8, 38),
        alpha: f => 1 - share(f, 30, 42)};
  }));
  const move = stage.move(frames, tracks, {once: true});
  stage.emit(move, thing(stage, 'puff', 4.4, '#b88a80'), {count: 14, life: 30, first: 4, last: 13, at: [0, 70], z: 10},
    (u, r) => ({x: (r[0] - .5) * 580 * (.5 + .5 * slowing(u)), y: -110 * r[1] * u - r[2] * 60,
      s: lerp(.5, 1.2, slowing(u)) * (1 - Math.max(0, (u - .45) / .55) ** 2), turn: 60 * (r[3] - .5) * u}));
  stage.emit(move, thing(stage, 'stone', 1.4, '#8c2a3a'), {count: 16, life: 26, first: 5, last: 16, z: 11},
    ways.burst({reach: 300, fall: 260, flat: .7, spin: 600}));
}

// The building's still picture, which is shown until something happens in it.
export const panelStills = {'7736a': [{file: 'Replace/Decor/Fusion/d966.png', width: 512, height: 440, mode: 'tap',
  only: ['back', 'pool', 'front']}]};

export const panels = {
  '7634a': openingChest({width: 220}), '7688a': openingChest({width: 210, trim: 'compass'}),
  '7731b': openingChest({width: 260, drop: 14, beam: 300, gems: [['coin', 2], ['gem', 1.7], ['berry', 1.8]]}),
  '7635a': risingSparks, '7636a': shine({width: 260, height: 130, frames: 96}), '7651a': shine({width: 520, height: 76, frames: 84}),
  '7659a': television, '7662a': cabinet, '7734b': fireworks, '7736a': portal, '7753a': demolition,
  '7921a': packCard, '7922a': chestCard, '7923a': driftingSparks, '7639b': joystick,
};
