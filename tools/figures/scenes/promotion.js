// The fictional game in the advertisement that the park shows: ball dragons that hop from cloud to cloud.
import {mix} from '../draw/colour.js';
import {lerp, oval, range, sharp} from '../draw/geometry.js';
import {ballCalled, ballParts} from './families.js';
import {fade, light, painted, thing, ways} from './kit.js';

const TITLE = ['ROLY', 'HOP'];
const LOOP = 96;

// A sky with hills, w x h, with the origin in the middle of its lower edge. Drawn in low resolution, because it is soft and
// large.
function landscape(stage, w, h) {
  const grain = 2, hills = (colour, y, high, from) => (p, c) => p.solid([['M', -w / 2, 0], ['L', -w / 2, -y], ...range(4).map(i => {
    const x = -w / 2 + (i + 1) * w / 4, up = (i + from) % 2 ? high : -high * .2;
    return ['C', x - w / 5, -y - up, x - w / 9, -y - up, x, -y];
  }), ['L', w / 2, 0], ['Z']], colour, {shadow: 0, light: 4, ink: 0});
  stage.part('sky', stage.picture(p => p.fill(sharp([[-w / 2, -h], [w / 2, -h], [w / 2, 0], [-w / 2, 0]]),
    p.gradient(0, -h / grain, 0, 0, [[0, '#4a5ad8'], [.45, '#9a7cf0'], [.75, '#ffa8c8'], [1, '#ffe0a8']])), '#4a5ad8', {grain}));
  stage.part('sun', light(stage, '#fff3c0', h * .36, .95), {at: [w * .13, -h * .56], z: 1});
  stage.part('far', stage.picture(hills('#9a6cd8', h * .2, h * .2, 0), '#6a3cb4', {grain}), {z: 2});
  stage.part('near', stage.picture(hills('#5a48b8', h * .1, h * .14, 1), '#3a2a8c', {grain}), {z: 3});
}

const cloud = (stage, size) => stage.picture(p => {
  const balls = [[-62, 6, 30], [62, 6, 30], [-30, -12, 36], [28, -14, 40], [0, 8, 40]].map(b => b.map(v => v * size));
  for (const [x, y, r] of balls) p.fill(oval(x, y, r + 5), p.c.ink);
  for (const [x, y, r] of balls) p.fill(oval(x, y, r),
    p.gradient((x - r * .4) * p.k, (y - r) * p.k, (x + r * .5) * p.k, (y + r) * p.k,
      [[0, '#ffffff'], [.6, '#f2ecff'], [1, mix('#b8a4f0', '#ffffff', .25)]]));
}, '#8a78d8');

// Hops in place and is flattened when it lands. late: phase, as a share of a hop.
const hop = (height, late, times = 4) => {
  const u = f => ((f / LOOP * times + late) % 1 + 1) % 1, squash = f => Math.max(0, 1 - Math.min(u(f), 1 - u(f)) * 9);
  return {y: f => -4 * height * u(f) * (1 - u(f)), sy: f => 1 - .2 * squash(f), sx: f => 1 + .16 * squash(f),
    turn: f => 8 * Math.sin(u(f) * Math.PI * 2)};
};

function hoppers(stage, list) {
  const tracks = {};
  list.forEach(([name, x, y, size, height, late], i) => {
    stage.part(`cloud${i}`, cloud(stage, size * .5), {at: [x, y + 44 * size * .5], z: 4});
    tracks[`cloud${i}`] = {y: f => 10 * Math.max(0, 1 - Math.abs(((f / LOOP * 4 + late) % 1) - .12) * 8)};
    ballParts(stage, ballCalled(name), `${name}-`, {at: [x, y - 30 * size * .5], scale: size, z: 10 + i * 8});
    tracks[`${name}-all`] = hop(height, late);
    tracks[`${name}-wing`] = {turn: f => -20 * Math.abs(Math.sin(f / 6 * Math.PI))};
  });
  return tracks;
}

const play = stage => {
  landscape(stage, 1080, 1080);
  const tracks = hoppers(stage, [['green', -310, -330, 2.6, 190, 0], ['pink', 30, -560, 2.2, 170, .35], ['blue', 350, -250, 2.8, 210, .65]]);
  const move = stage.move(LOOP, tracks);
  stage.emit(move, [thing(stage, 'coin', 2.4), thing(stage, 'star', 2.2)], {count: 7, life: 90, z: 5},
    (u, r) => ({x: lerp(490, -490, u), y: -lerp(300, 980, r[0]) + 20 * Math.sin(u * 12), s: 1, turn: 20 * Math.sin(u * 16),
      alpha: fade(u, .06, .92)}));
  stage.emit(move, thing(stage, 'spark', 2.6), {count: 12, life: 32, at: [0, -560], z: 60}, ways.twinkle({width: 1000, height: 900}));
};

const title = stage => {
  landscape(stage, 1080, 720);
  const tracks = hoppers(stage, [['violet', -370, -130, 2.4, 120, 0], ['orange', 370, -130, 2.4, 120, .5]]);
  stage.part('shine', light(stage, '#ffffff', 330, .8), {at: [0, -430], rest: {sy: .7}, z: 3});
  TITLE.forEach((word, i) => {
    stage.part(word, painted(stage, word, 240, {colours: ['#ffffff', ['#ffd23e', '#7fe4ff'][i]], line: '#4a2a92'}),
      {at: [[-30, 40][i], [-520, -330][i]], turn: -4, z: 50 + i});
    tracks[word] = {s: f => 1 + .045 * Math.sin((f / LOOP * 2 + i * .5) * Math.PI * 2), turn: f => 1.6 * Math.sin((f / LOOP + i * .5) * Math.PI * 2)};
  });
  const move = stage.move(LOOP, tracks);
  stage.emit(move, thing(stage, 'star', 2), {count: 8, life: 60, at: [0, -420], z: 40}, ways.burst({reach: 480, flat: .6, spin: 200}));
};

export const promotion = {'7655a': play, '7661a': title};
