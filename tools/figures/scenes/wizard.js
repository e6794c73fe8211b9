// The old wizard who gives advice: four gestures while he talks, in a blue and in a green robe.
import {art, readShapes} from '../draw/art.js';
import {light, thing, ways} from './kit.js';

const SHAPES = readShapes('wizard');

const wizard = (dark, bright) => stage => {
  stage.ink = 3;
  const picture = (...names) => stage.picture((p, c) => names.forEach(name => art(p, SHAPES.get(name).art, c, dark, bright)), dark);
  const put = (name, picture, options) => stage.part(name, picture, options);
  put('shoes', stage.picture((p, c) => [[-34, 0], [58, 0]].forEach(([x, y]) => p.at(x, y, 0, 1, 1, () => art(p, SHAPES.get('shoe').art, c))),
    '#5a2c1a'), {z: 0});
  put('body', null, {z: 1});
  put('far', null, {on: 'body', at: [-46, -374], z: -1});
  put('staff', picture('staff'), {on: 'far', at: [-104, 118], z: -1});
  put('shine', light(stage, '#8fe4ff', 54, .9), {on: 'staff', at: [0, -246], z: 1});
  put('farArm', picture('arm'), {on: 'far', z: 1});
  put('robe', picture('robe', 'belt'), {on: 'body'});
  put('head', null, {on: 'body', at: [-6, -424], z: 3});
  put('face', picture('head'), {on: 'head'});
  put('mouth', picture('mouth'), {on: 'head', at: [-14, 18], z: 1});
  put('moustache', picture('moustache'), {on: 'head', at: [-6, 8], z: 2});
  put('eyes', picture('eyes'), {on: 'head', z: 3});
  put('lids', picture('lids'), {on: 'head', at: [0, -46], z: 4, rest: {y: 46}});
  put('brows', picture('brows'), {on: 'head', z: 5});
  put('hat', picture('cone'), {on: 'head', at: [2, -17], turn: 3, z: 6});
  put('arm', picture('arm'), {on: 'body', at: [44, -366], z: 4});

  const talk = (frames, step = 9) => f => Math.abs(Math.sin(f / step * Math.PI)) * (f > frames - 20 ? 0 : .5 + .5 * Math.abs(Math.sin(f * .37)));
  const blink = at => ({alpha: f => f >= at && f < at + 4 ? 1 : 0});
  const gesture = (frames, tracks) => stage.move(frames, {
    body: {sy: `0 1, ${frames / 4} 1.008, ${frames / 2} 1, ${frames * .75} 1.008`}, mouth: {sy: talk(frames)}, lids: blink(40),
      moustache: {y: f => 1.6 * Math.sin(f * .7)},
    shine: {s: `0 .85, ${frames / 4} 1.15, ${frames / 2} .85, ${frames * .75} 1.15`}, ...tracks,
  });
  const moves = [
    gesture(96, {head: {turn: '0 0, 14 4, 34 -3, 56 4, 78 0'}, arm: {turn: '0 0, 16 18, 36 4, 56 22, 80 0'}, far: {turn: '0 0, 40 3, 80 0'},
      brows: {y: '0 0, 16 -5, 34 0, 56 -5, 74 0'}}),
    gesture(84, {head: {turn: '0 0, 12 -5, 50 -4, 72 0'}, arm: {turn: '0 0, 12 58, 20 50, 28 60, 36 50, 52 56, 72 0'},
      brows: {y: '0 0, 10 -9, 54 -8, 72 0'}}), // points upwards
    gesture(84, {head: {turn: '0 0, 10 7, 20 0, 30 7, 40 0, 66 3, 78 0'},
      far: {y: '0 0, 12 -16, 18 4, 24 0, 36 -16, 42 4, 48 0', turn: '0 0, 12 5, 18 0, 36 5, 42 0'}, arm: {turn: '0 0, 30 -8, 60 0'}}),
        // thumps with his staff
    gesture(96, {head: {turn: '0 0, 14 -6, 30 6, 46 -6, 62 6, 80 0'},
      arm: {turn: '0 0, 12 38, 48 34, 60 42, 82 0', sx: '0 1, 12 .94, 60 .94, 82 1'}, far: {turn: '0 0, 14 -7, 60 -5, 82 0'},
        brows: {y: '0 0, 12 -6, 60 -6, 80 0'}}), // shrugs
  ];
  for (const move of moves) stage.emit(move, thing(stage, 'spark', 1.3, '#3db2f5'), {count: 3, life: 30, on: 'staff', at: [0, -246], z: 2},
    ways.twinkle({width: 90, height: 90}));
};

export const wizards = {'7306a': wizard('#2c56b8', '#7fb4ff'), '7312a': wizard('#2a8048', '#9be07a')};
