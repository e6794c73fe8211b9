// The effects of skills on their target, in fights and minigames. Each is played once, for about a second.
import {mix} from '../draw/colour.js';
import {RAD, lerp, oval, range} from '../draw/geometry.js';
import {fade, light, share, slowing, swell, thing, ways} from './kit.js';

const FRAMES = 30;

// A blade of light between two points, thick in the middle; it grows along its length.
const slash = (stage, colour, length, width) => stage.picture(p => {
  const form = k => [['M', 0, 0], ['C', length * .3, -width * k, length * .7, -width * k, length, 0],
    ['C', length * .7, width * .3 * k, length * .3, width * .3 * k, 0, 0], ['Z']];
  p.solid(form(1), colour, {shadow: 0, light: 0, ink: .8});
  p.fill(form(.5), '#ffffff', .9);
}, colour);

function claws(stage, {colour = '#dfe8ff', slant = 118, sparks = null} = {}) {
  const cut = slash(stage, colour, 190, 17), tracks = {};
  range(3).forEach(i => {
    stage.part(`cut${i}`, cut, {at: [46 + i * 46 - 6, -206 + i * 12], turn: slant, z: 1});
    const go = f => slowing(share(f, i * 3, i * 3 + 7));
    tracks[`cut${i}`] = {sx: go, alpha: f => share(f, i * 3 - 1, i * 3) * (1 - share(f, 14 + i * 2, 24 + i * 2)),
      sy: f => 1.2 - .7 * share(f, 8, 26)};
  });
  const move = stage.move(FRAMES, tracks, {once: true});
  if (sparks) stage.emit(move, sparks, {count: 12, life: 17, first: 4, last: 12, at: [0, -105], z: 2}, ways.burst({reach: 105, fall: 30, spin: 200}));
}

// A ball of shaded billows, hot in the middle.
const billow = (stage, radius, colour, core) => stage.picture(p => {
  const balls = [...range(6).map(i => [Math.cos(i * 60 * RAD) * radius * .55, Math.sin(i * 60 * RAD) * radius * .5, radius * (i % 2 ? .42 : .52)]),
    [0, 0, radius * .6]];
  for (const ball of balls) p.line(oval(...ball), mix(colour, '#30102a', .5), 1.6);
  for (const ball of balls) p.fill(oval(...ball), mix(colour, '#30102a', .18));
  for (const [x, y, r] of balls) p.fill(oval(x - r * .12, y - r * .16, r * .82), colour);
  for (const [x, y, r] of balls) p.fill(oval(x * .6 - r * .1, y * .6 - r * .14, r * .58), mix(colour, core, .55));
  p.glow(-radius * .08, -radius * .1, radius * .62, core, 1);
}, colour);

// A flash and a ring of pressure, billows that swell and break up, streaks and things that fly off; smoke for
// what burns.
function explosion(stage, {colour, core = '#fffbe0', bits, smoke = null, size = 100, count = 14, fall = 0, middle = -110, billows = 7}) {
  const at = [0, middle];
  stage.part('glow', light(stage, colour, size * 1.4, .9), {at, z: 0});
  stage.part('ring', stage.picture(p => {
    p.line(oval(0, 0, size), colour, 4, .5);
    p.line(oval(0, 0, size), core, 1.8);
  }, colour), {at, z: 1});
  stage.part('heart', billow(stage, size * .62, mix(colour, core, .35), '#ffffff'), {at, z: 4});
  stage.part('flash', light(stage, '#ffffff', size * .9, 1), {at, z: 5});
  const move = stage.move(FRAMES, {
    glow: {s: f => .4 + .6 * slowing(share(f, 0, 10)), alpha: f => share(f, 0, 2) * (1 - share(f, 10, 24))},
    ring: {s: f => .2 + 1.15 * slowing(share(f, 0, 13)), alpha: f => share(f, 0, 1) * (1 - share(f, 6, 13))},
    heart: {s: f => swell(share(f, 0, 12), .4) * (1 - share(f, 10, 20) ** 2), turn: f => f * 2},
    flash: {s: f => .5 + .6 * share(f, 0, 4), alpha: f => share(f, 0, 1) * (1 - share(f, 2, 8))},
  }, {once: true});
  const outwards = (number, reach, rise) => (u, r, i) => {
    const a = (i + r[1] * .5) / number * 360 * RAD, d = size * reach * lerp(.8, 1, r[2]) * slowing(u);
    return {x: Math.cos(a) * d, y: Math.sin(a) * d * .85 - rise * u * u, turn: 70 * (r[3] - .5) * u,
      s: lerp(.5, 1.15, slowing(u)) * (1 - Math.max(0, (u - .45) / .55) ** 2)};
  };
  if (smoke) stage.emit(move, billow(stage, size * .36, smoke, mix(smoke, '#ffffff', .4)), {count: 8, life: 24, first: 4, last: 6, at, z: 2},
    outwards(8, .9, 46));
  if (billows) stage.emit(move, billow(stage, size * .42, colour, core), {count: billows, life: 20, first: 1, last: 3, at, z: 3},
    outwards(billows, .68, 18));
  stage.emit(move, slash(stage, mix(colour, core, .5), size * .5, size * .07), {count: 9, life: 11, first: 0, last: 2, at, z: 6}, (u, r) => {
    const turn = r[0] * 360, d = size * lerp(.25, .85, slowing(u));
    return {x: Math.cos(turn * RAD) * d, y: Math.sin(turn * RAD) * d, turn, sx: Math.sin(u * Math.PI) * lerp(.7, 1.1, r[1])};
  });
  stage.emit(move, bits, {count, life: 24, first: 0, last: 4, at, z: 1}, ways.burst({reach: size * 1.35, fall, spin: 420, size: 1.1}));
}

function wave(stage) {
  const crest = stage.picture(`S #1c74d0>#7fdcff 8 3 : 96 0 c, 100 -60, 66 -128, -6 -138, -62 -112, -70 -76, -50 -60, -38 -78 c, -14 -84, 8 -62, 6 -30, -10 0 c
    l #e4fbff 2.4 : 72 -10, 72 -62, 40 -106, -10 -116
    l #bdf0ff 1.6 : 46 -8, 46 -48, 24 -84, -14 -98
    o #ffffff : -52 -62 12 11, -66 -78 11 11, -58 -100 12 11, -34 -122 10 9
    O #e4fbff 2 1 : -12 -2 14 10, 12 0 17 12, 40 -1 16 13, 68 0 17 11, 92 -2 13 9`, '#1f80d2');
  stage.part('back', crest, {at: [40, 0], scale: .8, z: 0});
  stage.part('wave', crest, {z: 2});
  const roll = d => ({x: f => lerp(92, -66, share(f - d, 0, 24)), sy: f => Math.sin(share(f - d, 0, 25) * Math.PI) ** .6,
    sx: f => .8 + .2 * share(f, 0, 10), alpha: f => share(f - d, 0, 3) * (1 - share(f - d, 20, 26))});
  const move = stage.move(FRAMES, {back: roll(3), wave: roll(0)}, {once: true});
  stage.emit(move, stage.picture('M drop #6fd0ff #e4f8ff : 0 10 0 15 22', '#1f80d2'),
    {count: 14, life: 18, first: 3, last: 12, at: [-24, -70], z: 3}, ways.burst({reach: 112, from: -70, arc: 120, fall: 110, spin: 200}));
}

// Objects that circle upwards around the target.
const whirl = (pictures, {count = 18, width = 105, height = 230, size = 1, colour, lines = 0}) => stage => {
  stage.part('glow', light(stage, colour, 120, .6), {at: [0, -height * .5], z: 0});
  const move = stage.move(FRAMES, {glow: {alpha: f => fade(f / FRAMES, .3, .6)}}, {once: true});
  const swirl = (u, r, i) => {
    const a = (u * 1.6 + r[0]) * Math.PI * 2, w = width * lerp(.45, 1, u);
    return {x: Math.cos(a) * w, y: -height * u + Math.sin(a) * w * .26, s: size * lerp(.75, 1.15, (Math.sin(a) + 1) / 2) * fade(u, .15, .7),
      turn: u * 300, alpha: fade(u, .08, .75)};
  };
  if (lines) {
    const hoop = stage.picture(p => {
      const arc = [['M', -78, -6], ['C', -60, 26, 60, 26, 78, -6], ['C', 84, -20, 40, -30, 10, -27]];
      p.line(arc, colour, 6.4, .9); p.line(arc, '#ffffff', 2.8);
    }, colour);
    stage.emit(move, hoop, {count: lines, life: 18, first: 0, last: 11, at: [0, -10], z: 1},
      (u, r, i) => ({y: -height * .92 * u, x: Math.sin(u * 9 + i) * 10, sx: lerp(.35, 1.25, u) * (i % 2 ? -1 : 1), sy: lerp(.5, 1, u),
        alpha: fade(u, .15, .6)}));
  }
  stage.emit(move, pictures(stage), {count, life: 19, first: 0, last: 11, at: [0, -8], z: 2}, swirl);
};

function lightning(stage) {
  const bolt = flip => stage.picture(p => p.at(0, 0, 0, flip, 1, () => {
    const path = [['M', -34, -420], ['L', 24, -420], ['L', 2, -300], ['L', 44, -306], ['L', 0, -176], ['L', 38, -184], ['L', -12, 0],
      ['L', -6, -130], ['L', -42, -122], ['L', -14, -252], ['L', -54, -244], ['Z']];
    p.solid(path, '#ffd23a', {shadow: 0, light: 0, ink: 1.2});
    p.at(-2, -20, 0, .5, .94, () => p.fill(path, '#fffdea'));
  }), '#e0920f');
  stage.part('sky', light(stage, '#ffe45a', 100, .8), {at: [0, -200], rest: {sy: 2}, z: 0});
  stage.part('ground', light(stage, '#fff3a0', 96, 1), {at: [0, -8], rest: {sy: .4}, z: 1});
  stage.part('one', bolt(1), {z: 2});
  stage.part('two', bolt(-1), {scale: .86, z: 3});
  const on = (...spans) => f => spans.some(([a, b]) => f >= a && f < b) ? 1 : 0;
  const move = stage.move(FRAMES, {one: {alpha: on([1, 5], [12, 16]), sy: f => Math.min(1, f / 2)}, two: {alpha: on([6, 10], [16, 18])},
    sky: {alpha: f => on([1, 18])(f) * (f % 5 < 3 ? 1 : .5) + (f >= 18 ? .6 * (1 - share(f, 18, 25)) : 0)},
      ground: {s: f => .5 + .5 * share(f, 2, 8), alpha: f => share(f, 1, 3) * (1 - share(f, 17, 27))}}, {once: true});
  stage.emit(move, [stage.picture('M bolt #ffe45a #ffffff : 0 12 0 14 24', '#e0920f'), thing(stage, 'spark', 1, '#e0920f')],
    {count: 12, life: 15, first: 3, last: 14, at: [0, -16], z: 4}, ways.burst({reach: 92, from: -85, arc: 170, fall: 40, spin: 300}));
}

function rockfall(stage) {
  const rock = size => stage.picture(p => p.at(0, 0, 0, size, size, () => {
    const facet = (...corners) => [...corners.map(([x, y], i) => [i ? 'L' : 'M', x, y]), ['Z']];
    p.fill(facet([-14.8, -3], [-8.4, -12.8], [5.3, -13.8], [14.8, -4.3], [12.7, 8.5], [1, 13.8], [-11.6, 9.6]), '#4c2b1a');
    p.fill(facet([-14, -3], [-8, -12], [5, -13], [14, -4], [12, 8], [1, 13], [-11, 9]), '#b9804c');
    p.fill(facet([-14, -3], [-8, -12], [5, -13], [4, -4], [-5, 0]), '#ecc48c');
    p.fill(facet([14, -4], [12, 8], [1, 13], [3, 4], [4, -4]), '#7c4d2c');
    p.fill(facet([-11, 9], [-5, 5], [3, 4], [1, 13]), '#966238');
    p.line([['M', -5, 0], ['L', -3, 3], ['L', -5, 5]], '#4c2b1a', .6, .7);
  }), '#7c4d2c'), big = [rock(3.2), rock(2.5), rock(2.8)];
  const move = stage.move(36, {}, {once: true});
  stage.emit(move, big, {count: 6, life: 17, first: 0, last: 16, z: 2}, (u, r, i) => {
    const land = .62, fall = Math.min(1, u / land);
    return {x: [-62, 44, -8, 76, -36, 20][i], y: -330 * (1 - fall * fall) - 26, turn: 160 * fall * (i % 2 ? 1 : -1),
      s: u < land ? 1 : 1 - ((u - land) / (1 - land)) ** 2, alpha: Math.min(1, u * 8)};
  });
  stage.emit(move, [rock(1), rock(.7)], {count: 18, life: 15, first: 10, last: 21, at: [0, -18], z: 3},
    ways.burst({reach: 128, from: -80, arc: 160, fall: 70, spin: 500}));
  stage.emit(move, thing(stage, 'puff', 1.3, '#a88660'), {count: 10, life: 16, first: 10, last: 20, at: [0, -10], z: 1},
    (u, r) => ({x: (r[0] - .5) * 230 * slowing(u), y: -24 * u, s: Math.sin(u * Math.PI) * lerp(.7, 1.2, r[1])}));
}

function sunFlare(stage) {
  const at = [0, -160], ray = stage.picture(p => range(12).forEach(i => p.at(0, 0, i * 30, 1, 1, () =>
    p.solid([['M', -11, -62], ['L', 0, i % 2 ? -118 : -152], ['L', 11, -62], ['Z']], '#ffb32c', {shadow: 0, light: 1.4, ink: .9}))), '#e47712');
  stage.part('glow', light(stage, '#ffc23a', 160, 1), {at, z: 0});
  stage.part('rays', ray, {at, z: 1});
  stage.part('disc', stage.picture('O #ff9c24>#fff3a0 6 4 : 0 0 60 60\n o #fffbe0 .8 : -14 -16 26 24', '#e47712'), {at, z: 2});
  const size = f => swell(share(f, 0, 20), .4) * (1 - share(f, 21, 29) ** 2);
  const move = stage.move(FRAMES, {glow: {s: f => .3 + .7 * share(f, 0, 12), alpha: f => share(f, 0, 3) * (1 - share(f, 18, 29))},
    rays: {s: size, turn: f => f * 3}, disc: {s: f => size(f) * (1 + .05 * Math.sin(f))}}, {once: true});
  stage.emit(move, thing(stage, 'spark', 1.4, '#ffb32c'), {count: 12, life: 18, first: 5, last: 11, at, z: 3}, ways.burst({reach: 155}));
}

function crescents(stage) {
  const blade = stage.picture(p => {
    const moon = [['M', 0, -78], ['C', 66, -62, 66, 62, 0, 78], ['C', 30, 40, 30, -40, 0, -78], ['Z']];
    p.solid(moon, '#cfd8f4', {shadow: 4, light: 2.4});
    p.line([['M', 14, -58], ['C', 48, -30, 48, 30, 14, 58]], '#ffffff', 1.4, .9);
  }, '#7682ae');
  stage.part('glow', light(stage, '#dfe6ff', 120, .9), {at: [0, -120], z: 0});
  stage.part('left', blade, {at: [0, -120], z: 1});
  stage.part('right', blade, {at: [0, -120], flip: -1, z: 2});
  const cross = side => ({x: f => side * lerp(-118, 100, share(f, 0, 18)), y: f => lerp(-40, 36, share(f, 0, 18)),
    turn: f => side * lerp(-30, 34, share(f, 0, 18)), alpha: f => share(f, 0, 2) * (1 - share(f, 16, 22))});
  const move = stage.move(FRAMES, {left: cross(1), right: cross(-1), glow: {alpha: f => fade(share(f, 4, 22), .25, .4)}}, {once: true});
  stage.emit(move, thing(stage, 'spark', 1.3, '#b8c2de'), {count: 14, life: 16, first: 6, last: 13, at: [0, -120], z: 3}, ways.burst({reach: 135}));
}

function fireBreath(stage) { // from the mouth at 0 0 to the left
  const flame = (s, a, b) => stage.picture(`M flame ${a} ${b} : 0 14 0 ${26 * s} ${44 * s}`, '#c83a1c');
  const move = stage.move(FRAMES, {}, {once: true});
  const stream = (spread, size) => (u, r) => ({x: -285 * u, y: (r[0] - .5) * spread * u - 8 * Math.sin(u * 9 + r[1] * 6),
    turn: -90 + (r[2] - .5) * 40, s: size * lerp(.45, 1.5, slowing(u)) * (1 - Math.max(0, (u - .65) / .35) ** 2), alpha: fade(u, .04, .8)});
  stage.emit(move, light(stage, '#ff7a26', 40, .8), {count: 10, life: 13, first: 0, last: 16, z: 0}, stream(60, 1.1));
  stage.emit(move, [flame(1.3, '#ff5a26', '#ffb52e'), flame(1.1, '#ff7a26', '#ffe45a')], {count: 20, life: 13, first: 0, last: 16, z: 1},
    stream(90, 1));
  stage.emit(move, flame(.8, '#ffb52e', '#fffbd0'), {count: 12, life: 11, first: 0, last: 17, z: 2}, stream(44, .9));
}

function healing(stage) {
  const plus = s => stage.picture(`P #46c83a>#c9ff8a 2.6 1.8 : ${[[-5, -15], [5, -15], [5, -5], [15, -5], [15, 5], [5, 5], [5, 15], [-5, 15], [-5, 5], [-15, 5], [-15, -5], [-5, -5]].map(([x, y]) => `${x * s} ${y * s}`).join(', ')}`, '#2f9a3a');
  stage.part('glow', light(stage, '#7dff8a', 105, .8), {at: [0, -90], rest: {sy: 1.15}, z: 0});
  stage.part('ground', light(stage, '#d2ffb0', 96, .9), {at: [0, -8], rest: {sy: .26}, z: 1});
  const move = stage.move(36, {glow: {alpha: f => fade(f / 36, .25, .55)},
    ground: {alpha: f => fade(f / 36, .15, .6), s: f => .6 + .4 * share(f, 0, 10)}}, {once: true});
  stage.emit(move, [plus(1.25), plus(.9)], {count: 10, life: 23, first: 0, last: 12, at: [0, -18], z: 2},
    ways.rise({width: 165, height: 205, sway: 5}));
  stage.emit(move, thing(stage, 'spark', 1, '#7dff8a'), {count: 10, life: 19, first: 0, last: 16, at: [0, -10], z: 3},
    ways.rise({width: 170, height: 220}));
}

// A jagged star where a blow without an element lands. Its spikes, rotation and particles differ for each kind of hit.
const hit = ({spikes, turn, colour = '#ffd65a', bits}) => stage => {
  const at = [0, -100], star = (reach, inner) => range(spikes * 2).map(i => {
    const a = (turn + i * 180 / spikes) * RAD, d = i % 2 ? inner : reach * (i % 4 ? .78 : 1);
    return [i ? 'L' : 'M', Math.cos(a) * d, Math.sin(a) * d];
  }).concat([['Z']]);
  stage.part('glow', light(stage, colour, 92, .8), {at, z: 0});
  stage.part('star', stage.picture(p => {
    p.solid(star(74, 33), colour, {shadow: 0, light: 0, ink: 1.5});
    p.fill(star(54, 25), '#ffffff');
  }, '#a8521c'), {at, z: 2});
  const move = stage.move(FRAMES, {
    glow: {s: f => .5 + .5 * share(f, 0, 5), alpha: f => share(f, 0, 2) * (1 - share(f, 6, 16))},
    star: {s: f => swell(share(f, 0, 9), .35) * (1 - share(f, 10, 17) ** 2), turn: f => f * 1.2},
  }, {once: true});
  stage.emit(move, slash(stage, colour, 44, 6), {count: 8, life: 12, first: 0, last: 2, at, z: 1}, (u, r, i) => {
    const way = (i + r[0] * .6) * 45, d = lerp(48, 96, slowing(u));
    return {x: Math.cos(way * RAD) * d, y: Math.sin(way * RAD) * d, turn: way, sx: Math.sin(u * Math.PI)};
  });
  stage.emit(move, bits(stage), {count: 8, life: 20, first: 1, last: 3, at, z: 3}, ways.burst({reach: 112, fall: 36, spin: 360}));
};

function armour(stage) { // crystals of light close round a dragon, then burst
  const shard = stage.picture(`P #2479d4>#8fdcff 0 0 : 0 12, -27 -26, -25 -112, 0 -168, 25 -112, 27 -26
    p #d8f7ff .8 : 0 12, -27 -26, -25 -112, 0 -168, -9 -108, -9 -22
    p #17569e .35 : 0 12, 13 -22, 12 -106, 0 -168, 25 -112, 27 -26`, '#1f80d2'), tracks = {};
  stage.part('glow', light(stage, '#6fd0ff', 170, .95), {at: [0, -180], rest: {sy: 1.15}, z: 0});
  const closed = 22;
  range(8).forEach(i => {
    const a = (i / 8 * 360 + 22) * RAD, x = Math.cos(a), z = Math.sin(a);
    stage.part(`shard${i}`, shard, {at: [x * 112, -46 + z * 30], turn: x * -13, z: z > 0 ? 4 : 1, scale: 1 + z * .15, rest: {sy: 1.55}});
    tracks[`shard${i}`] = {
      x: f => f < closed ? x * 70 * (1 - slowing(share(f, i, 12 + i))) : x * 130 * slowing(share(f, closed + 4, 40)),
        y: f => f < closed ? 0 : -80 * share(f, closed + 4, 40) * (z < 0 ? 1 : .3),
      sy: f => slowing(share(f, i, 9 + i)), alpha: f => share(f, i, i + 4) * .92 * (1 - share(f, 28, 38)),
        turn: f => x * 50 * share(f, closed + 4, 40)};
  });
  stage.part('flash', light(stage, '#ffffff', 150, 1), {at: [0, -170], rest: {sy: 1.2}, z: 5});
  const move = stage.move(48, {...tracks, glow: {alpha: f => share(f, 0, 18) * (1 - share(f, 32, 46))},
    flash: {s: f => .4 + .9 * share(f, 20, 30), alpha: f => share(f, 19, 24) * (1 - share(f, 26, 38))}}, {once: true});
  stage.emit(move, [thing(stage, 'crystal', 1, '#1f80d2'), thing(stage, 'spark', 1.5, '#6fd0ff')],
    {count: 18, life: 20, first: 24, last: 28, at: [0, -170], z: 6}, ways.burst({reach: 185, fall: 60, spin: 400}));
  stage.repeat(move, 2);
}

const bit = (motif, a, b, w, h, line) => stage => stage.picture(`M ${motif} ${a} ${b} : 0 ${h / 2} 0 ${w} ${h}`, line);
const flameBit = bit('flame', '#ff7a26', '#ffe45a', 20, 30, '#a82a1c');

export const skills = {
  '8000b': stage => claws(stage),
  '8001b': stage => explosion(stage, {colour: '#f2503a', core: '#ffd23e', bits: flameBit(stage), smoke: '#6c4450',
    size: 105}),
  '8002b': wave,
  '8003b': whirl(stage => [bit('leaf', '#5cc24a', '#d8f79a', 22, 36, '#2f8a36')(stage),
    bit('leaf', '#9bd84a', '#f0ffb0', 18, 30, '#2f8a36')(stage)], {colour: '#8fe05a', size: 1.35, count: 24, lines: 4}),
  '8004b': lightning,
  '8005b': rockfall,
  '8006b': whirl(stage => thing(stage, 'puff', .6, '#8fb8dc'), {colour: '#4fb4f0', count: 10, height: 270, lines: 9}),
  '8007b': stage => explosion(stage, {colour: '#a562ec', core: '#ffd8ff',
    bits: [bit('star', '#d08cff', '#ffffff', 30, 30, '#6a33b4')(stage), thing(stage, 'spark', 1.3, '#a562ec')], size: 105}),
  '8008b': sunFlare,
  '8009b': crescents,
  '8045b': fireBreath,
  '8308b': stage => claws(stage, {colour: '#ff9838', slant: 124, sparks: thing(stage, 'spark', 1.2, '#ff9838')}),
  '8322b': healing,
  '8331b': hit({spikes: 8, turn: 0, bits: stage => thing(stage, 'spark', 1.2, '#d98a1e')}),
  '8332b': hit({spikes: 7, turn: 20, colour: '#ffe9a8', bits: stage => thing(stage, 'star', .7)}),
  '8333b': hit({spikes: 9, turn: 35, colour: '#ffc04a', bits: stage => thing(stage, 'puff', .45, '#b89468')}),
  '8337b': stage => explosion(stage, {colour: '#ffd27a', core: '#ffffff', bits: thing(stage, 'stone', .7, '#7c4d2c'),
    smoke: '#70647c', middle: -100, size: 100, fall: 50}),
  '7634b': armour,
};
