// Shared by several figures: particle paths, lights, objects from assets/figures/shapes/things.art, an
// opening chest.
import {art, motif, readShapes} from '../draw/art.js';
import {englishWidthOf, fittingSize, words} from '../../pictures/kit/text.js';
import {mix} from '../draw/colour.js';
import {RAD, curve, lerp, oval, range} from '../draw/geometry.js';

const THINGS = readShapes('things');

// An object of things.art as a picture. size: scale; colour: colour of its outline, and of smoke.
export const thing = (stage, name, size = 1, colour = '#8a5a30') =>
  stage.picture((p, c) => p.at(0, 0, 0, size, size,
    () => art(p, THINGS.get(name).art, c, mix(colour, '#ffffff', .45), mix(colour, '#ffffff', .85))), colour);

export const light = (stage, colour, radius, alpha = 1) => {
  const grain = Math.max(1, Math.min(4, radius / 30));
  return stage.picture(p => p.glow(0, 0, radius, colour, alpha), colour, {grain});
};

// The elapsed share of the time between two frames, 0 to 1.
export const share = (f, from, to) => Math.max(0, Math.min(1, (f - from) / (to - from)));
// Opacity during a particle's life: fades in until a, fades out from b.
export const fade = (u, a = .15, b = .6) => Math.max(0, Math.min(1, u / a, (1 - u) / (1 - b)));
export const slowing = u => u * (2 - u);
export const swell = (u, a = .3) => u < a ? 1.15 * Math.sin(u / a * Math.PI / 2) : 1.15 - .15 * Math.min(1,
  (u - a) / .2); // overshoots slightly

// Paths of particles for Stage.emit.
export const ways = {
  // outwards from the middle; fall: how far they also fall
  burst: ({reach = 100, fall = 0, flat = 1, from = 0, arc = 360, size = 1, spin = 0}) => (u, r) => {
    const a = (from + arc * r[0] - 90) * RAD, d = reach * lerp(.6, 1, r[1]) * slowing(u);
    return {x: Math.cos(a) * d, y: Math.sin(a) * d * flat + fall * u * u, s: size * lerp(.7, 1.1, r[2]) * fade(u, .1, .6), alpha: fade(u, .05, .7),
      turn: spin * (r[3] - .5) * u};
  },
  // upwards from a strip, swaying
  rise: ({width = 100, height = 200, sway = 10, size = 1, spin = 0}) => (u, r) => ({
    x: (r[0] - .5) * width + Math.sin((u * 2 + r[1]) * Math.PI) * sway, y: -height * lerp(.7, 1, r[2]) * u,
    s: size * lerp(.6, 1.1, r[3]) * fade(u, .2, .7), alpha: fade(u, .12, .6), turn: spin * Math.sin((u * 2 + r[4]) * Math.PI),
  }),
  // thrown up, falling back
  jump: ({width = 100, height = 100, drop = 0, size = 1, spin = 200}) => (u, r) => ({
    x: (r[0] - .5) * width * u, y: -4 * height * lerp(.7, 1, r[1]) * u * (1 - u) + drop * u * u,
      s: size * lerp(.8, 1.05, r[2]) * Math.min(1, u * 6), alpha: fade(u, .04, .86),
    turn: spin * (r[3] - .5) * u,
  }),
  // in place, growing and disappearing
  twinkle: ({width = 100, height = 100, size = 1}) => (u, r) => ({
    x: (r[0] - .5) * width, y: (r[1] - .5) * height, s: size * lerp(.5, 1, r[2]) * Math.sin(u * Math.PI), alpha: Math.sin(u * Math.PI), turn: 60 * u,
  }),
};

// A closed chest that can open: call open(from, to) for the tracks of its lid. width: in pixels; filling: the
// picture inside.
export function chest(stage, {on = null, at = [0, 0], z = 0, width = 100, filling = 'heap'} = {}) {
  const k = width / 100, hinge = [0, -45 * k], put = (name, what, options) => stage.part(name, thing(stage, what, k), {on: 'chest', ...options});
  stage.part('chest', null, {on, at, z});
  put('hollow', 'hollow', {at: hinge});
  put('inside', 'lid-open', {at: hinge, z: 1});
  if (filling) put('filling', filling, {at: [0, -44 * k], z: 2});
  put('box', 'chest', {z: 3});
  put('lid', 'lid', {at: hinge, z: 4});
  put('lock', 'lock', {at: [0, -42 * k], z: 5});
  return {
    shut: {inside: {sy: () => 0}, ...filling && {filling: {alpha: () => 0}}},
    // Seen from the front, an opening lid becomes flat; then its inside appears and grows.
    open(from, to) {
      const way = f => share(f, from, to), turned = f => way(f) >= .5, flattest = .6;
      return {
        lid: {sy: f => lerp(1, flattest, 2 * way(f)), alpha: f => turned(f) ? 0 : 1},
        lock: {y: f => -way(f) * 6 * k, alpha: f => way(f) < .3 ? 1 : 0},
        inside: {sy: f => turned(f) ? lerp(flattest, 1, 2 * way(f) - 1) : 0}, ...filling && {filling: {alpha: f => turned(f) ? 1 : 0}},
      };
    },
  };
}

// A violet pool whose arms spiral to the middle.
export const whirlpool = (stage, radius) => stage.picture(p => {
  p.solid(oval(0, 0, radius), '#6a33b4', {shadow: 0, light: 0});
  p.clip(oval(0, 0, radius), () => range(4).forEach(arm => {
    const wind = turn => range(13).map(i => {
      const a = (arm * 90 + turn + i * 26) * RAD, d = radius * (1 - i / 13);
      return [Math.cos(a) * d, Math.sin(a) * d];
    });
    p.line(curve(wind(0)), arm % 2 ? '#b873ff' : '#8f58e0', radius / 10);
    p.line(curve(wind(22)), '#7ff0f2', radius / 32, .8);
  }));
  p.glow(0, 0, radius * .5, '#ffffff', .95);
}, '#4c2a92');

// Painted words, centred on 0 0. colours: upper and lower part of the letters. The picture has the same size in all languages.
export const painted = (stage, text, size, {colours = ['#ffffff', '#ffd84a'], line = '#7a2414'} = {}) => stage.picture(p => {
  const w = englishWidthOf(text) * size * .6 + size * .16, h = size * .66;
  const face = p.gradient(0, -size * .35, 0, size * .35, [[.35, colours[0]], [.75, colours[1]]]);
  p.markup(words(0, 0, text, {size: fittingSize(text, w * 2, size), colour: face, line, outline: .2}), [-w, -h, w, h]);
}, line);

// Feathers that spread from 0 0 to the left, the longest on top.
export const goldenWing = (stage, length = 120, feathers = 6) => stage.picture(p => range(feathers).forEach(i =>
  motif(p, 'feather', 0, i * length * .05, -28 - i * 15, length * (.3 - i * .014), length * (1 - i * .1), '#ffd24a', '#fff3b0')), '#d98516');
