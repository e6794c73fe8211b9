// Caves, halls and tents. Their entries are explained at landscape() in landscape.js.
import {materials} from '../kit/materials.js';
import {draw} from '../motifs/motif.js';
import {banner, barrel, brazier, curtain, easelWith, hanging, lantern, paintPot, palisade, pillar, signBoard, torch, urn} from './built-things.js';
import {bush, fern, flower, palm, reeds, tree, tuft} from './plants.js';
import {clusters, crystal, rock} from './stones.js';

const {amethyst, blossom, copper, coral, gold, ice, iron, marble, night, quartz, red, ruby, stone, terracotta, turquoise, violet} =
  materials;

export const indoors = {
  // ---- caves
  'crystal-cave': {
    back: ['#20123c', '#4c2c7c', '#8c5cc0'],
    wall: ['rock', '#e0b0ff'],
    light: [0.5, 0.6, 70, '#d8a8ff'],
    air: [['flecks', {colour: '#e8c8ff', count: 30, r: 3}]],
    far: [
      ['spires', {height: 0.76, tones: ['#a47ce0', '#5c3c9c'], seed: 4}],
      ['spires', {height: 0.4, tones: ['#7cd4ec', '#4c6cc0'], seed: 9, count: 7}],
    ],
    row: [...clusters(amethyst, turquoise, quartz), rock(60, 42, {...stone, base: '#7c64a4', dark: '#4c3c78', line: '#2c1c54'})],
    ground: {
      tones: ['#a084d0', '#7050a8', '#38245c'],
      mark: [
        ['patches', '#7cf0f4', 14],
        ['cracks', '#c8a0f4', 14],
      ],
    },
    spots: [
      crystal(14, 28, turquoise),
      rock(24, 15, {...stone, base: '#7c64a4', dark: '#4c3c78', line: '#2c1c54'}),
      crystal(12, 24, quartz),
    ],
    sides: [
      [clusters(amethyst)[0], 3, 50, 90],
      [clusters(turquoise)[0], 1.9, 136, 116],
    ],
    front: [[clusters(quartz)[0], 2.8, 60, 0]],
  },
  cave: {
    back: ['#2c1c24', '#5c3c34', '#946448'],
    wall: ['rock', '#ffd0a0'],
    light: [0.5, 0.2, 80, '#ffd89a'],
    far: [['spires', {height: 0.5, tones: ['#8c6048', '#5c3c34'], seed: 4}]],
    row: [torch, rock(80, 56, terracotta), rock(60, 42, terracotta, {edged: true}), torch],
    ground: {
      tones: ['#b07c54', '#80543c', '#442c2c'],
      mark: [
        ['pebbles', '#503430', 24],
        ['patches', '#e0a870', 12],
      ],
    },
    spots: [rock(26, 16, terracotta), rock(20, 14, terracotta, {edged: true})],
    sides: [
      [rock(110, 150, terracotta, {edged: true}), 1.9, 40, 90],
      [torch, 2.2, 140, 60],
    ],
    front: [[rock(90, 60, terracotta), 2.2, 46, 0]],
  },
  treasury: {
    back: ['#2c1830', '#5c3440', '#a86c44'],
    wall: ['bricks', '#1c0e24'],
    light: [0.5, 0.3, 100, '#ffdc8a'],
    air: [
      ['rays', {colour: '#ffe8a4', opacity: 0.5}],
      ['flecks', {colour: '#ffe48a', count: 30, r: 3}],
    ],
    row: [
      pen => pen.place(0, -22, 76, draw('chest-open', 'coin')),
      pen => pen.place(0, -14, 70, draw('heap', 'coin')),
      pen => pen.place(0, -20, 66, draw('chest')),
    ],
    rowCount: 7,
    ground: {tones: ['#e8b45c', '#b07844', '#5c3438'], tile: '#4c2430', mark: [['patches', '#ffe48a', 16]]},
    sides: [[pen => pen.place(0, -24, 80, draw('heap', 'coin')), 2.6, 70, 110]],
    front: [[pen => pen.place(0, -24, 80, draw('heap', 'coin')), 3, 70, 0]],
  },
  grotto: {
    back: ['#0c2c5c', '#1c6cac', '#5cccec'],
    wall: ['rock', '#a4f0ff'],
    light: [0.5, 0.3, 90, '#a4f4ff'],
    air: [
      ['rays', {colour: '#d8ffff', opacity: 0.45}],
      ['flecks', {colour: '#d4fbff', count: 36, r: 6}],
    ],
    far: [['spires', {height: 0.4, tones: ['#3c98cc', '#1c5c94'], seed: 6}]],
    row: [bush(undefined, coral), rock(70, 50, turquoise), reeds, bush(undefined, quartz), fern(0.6)],
    ground: {tones: ['#6cdcec', '#2c94cc', '#124c8c'], mark: [['ripples', '#d4fbff', 24]]},
    sides: [
      [rock(110, 150, {...turquoise, base: '#3c98cc', dark: '#1c5c94'}, {edged: true}), 1.8, 40, 90],
      [bush(undefined, coral), 2.4, 136, 112],
    ],
    front: [[fern(0.9), 2.6, 60, 0]],
  },
  mine: {
    back: ['#4c3428', '#6c4a34', '#7c5840'],
    wall: ['rock', '#ffdcae'],
    ground: {tones: ['#7c5840', '#6c4a38', '#4c3430'], mark: [['pebbles', '#4c3028', 18]]},
    front: [[rock(80, 56, terracotta), 2.2, 46, 0]],
  },
  'blue-mine': {
    back: ['#24345c', '#34507c', '#44688c'],
    wall: ['rock', '#c4e4ff'],
    ground: {tones: ['#44688c', '#38547c', '#24345c'], mark: [['pebbles', '#1c2c50', 18]]},
    front: [[...clusters(ice), 2.2, 56, 0]],
  },

  // ---- halls
  throne: {
    back: ['#341848', '#5c2c80', '#8c4cb0'],
    wall: ['diamonds', '#ffd86a'],
    light: [0.5, 0.5, 80, '#e8b4ff'],
    far: [['colonnade', {height: 0.92, tones: ['#b488d0', '#54307c'], count: 5}]],
    row: [hanging(violet), brazier, urn(gold, '#c98cf0')],
    rowCount: 7,
    ground: {tones: ['#a870c8', '#6c3c98', '#341c54'], tile: '#2c1450', mark: [['patches', '#e8b4ff', 12]]},
    sides: [
      [pillar(150, gold, {width: 30}), 2, 46, 90],
      [brazier, 2, 136, 112],
    ],
    front: [[urn(gold, '#c98cf0'), 2.8, 60, 0]],
  },
  'dark-throne': {
    back: ['#180c24', '#38203c', '#642c44'],
    wall: ['bricks', '#100818'],
    light: [0.5, 0.6, 70, '#ff7a4a'],
    far: [['colonnade', {height: 0.92, tones: ['#6c4860', '#2c1830'], count: 5}]],
    row: [hanging(red, {height: 80}), torch, brazier],
    rowCount: 7,
    ground: {tones: ['#84505c', '#503048', '#20122c'], tile: '#180c20', mark: [['patches', '#ff7a4a', 10]]},
    sides: [
      [pillar(150, night, {width: 30}), 2, 46, 90],
      [torch, 2.2, 136, 112],
    ],
    front: [[brazier, 2.6, 60, 0]],
  },
  'royal-hall': {
    back: ['#141c5c', '#24389c', '#4868d0'],
    wall: ['diamonds', '#ffd86a'],
    light: [0.5, 0.4, 90, '#a4c0ff'],
    ground: {tones: ['#5874d8', '#34489c', '#161e58'], tile: '#141a50'},
    sides: [[curtain(gold, 420), 1.9, 40, 30]],
    front: [[urn(gold, '#ffd84a'), 2.8, 60, 0]],
  },
  'stone-circle': {
    back: ['#20124c', '#4c2c8c', '#a46cdc'],
    light: [0.5, 0.6, 90, '#d8a4ff'],
    air: [['stars', {count: 70}]],
    far: [['colonnade', {height: 0.6, tones: ['#9c88c0', '#544080'], count: 6}]],
    row: [...clusters(amethyst), rock(60, 46, stone, {edged: true})],
    ground: {tones: ['#a08cc4', '#6c5898', '#30204c'], tile: '#2c1c50', mark: [['patches', '#c88cff', 14]]},
    sides: [
      [pillar(150, stone, {width: 32}), 2, 46, 90],
      [clusters(amethyst)[0], 2, 136, 112],
    ],
    front: [[clusters(amethyst)[0], 2.6, 60, 0]],
  },
  'star-hall': {
    back: ['#101040', '#2c2c80', '#6c5cc0'],
    light: [0.5, 0.56, 90, '#a4d0ff'],
    air: [['stars', {count: 110}]],
    far: [['colonnade', {height: 0.8, tones: ['#8c90d0', '#3c3c84'], count: 4}]],
    row: [...clusters(turquoise), brazier, ...clusters(amethyst)],
    rowCount: 7,
    ground: {tones: ['#8c8cd4', '#50509c', '#1c1c50'], tile: '#181848', mark: [['patches', '#8ce4ff', 14]]},
    sides: [
      [pillar(150, stone, {width: 30}), 2, 46, 90],
      [clusters(turquoise)[0], 2, 136, 112],
    ],
    front: [[clusters(amethyst)[0], 2.6, 60, 0]],
  },
  library: {
    back: ['#28144c', '#4c2c84', '#7848b0'],
    wall: ['shelves', '#2c1450'],
    light: [0.5, 0.46, 100, '#e0b4ff'],
    air: [['flecks', {colour: '#f0d4ff', count: 30, r: 4}]],
    ground: {tones: ['#9c6cc8', '#603c94', '#28164c'], tile: '#24124c'},
    sides: [
      [curtain(violet, 380), 1.9, 36, 40],
      [clusters(amethyst)[0], 2.2, 130, 110],
    ],
    front: [[clusters(turquoise)[0], 2.4, 60, 0]],
  },
  fortress: {
    back: ['#2c0c1c', '#5c1c2c', '#a03c3c'],
    wall: ['bricks', '#1c0814'],
    light: [0.5, 0.5, 90, '#ff9a6a'],
    row: [hanging(red, {height: 80}), torch, pen => pen.place(0, -24, 54, draw('round-shield', 'red'))],
    rowCount: 7,
    ground: {tones: ['#b05c50', '#743840', '#341424'], tile: '#280c1c'},
    sides: [
      [pillar(150, ruby, {width: 30}), 2, 46, 90],
      [torch, 2.2, 136, 112],
    ],
    front: [[palisade(6, 30), 2.6, 60, 0]],
  },
  'storm-tower': {
    back: ['#443018', '#a87828', '#ffd860'],
    wall: ['bricks', '#5c3c14'],
    light: [0.5, 0.5, 90, '#fff6a4'],
    air: [['lightning', {}]],
    row: [torch, pillar(60, copper), brazier],
    rowCount: 7,
    ground: {tones: ['#f0c048', '#b08030', '#503418'], tile: '#442c14'},
    sides: [
      [pillar(150, copper, {width: 30}), 2, 46, 90],
      [brazier, 2.2, 136, 112],
    ],
    front: [[rock(80, 50, iron, {edged: true}), 2.2, 50, 0]],
  },
  'jungle-temple': {
    back: ['#14443c', '#3c8c50', '#c0e47c'],
    wall: ['bricks', '#12382c'],
    light: [0.5, 0.34, 90, '#f0ffb0'],
    air: [['rays', {colour: '#f4ffc0', opacity: 0.4}]],
    row: [fern(0.9), pillar(60, {...stone, base: '#a4b48c', dark: '#5c7c5c', line: '#24442c'}), bush('#ff8fb8'), fern(0.7)],
    ground: {tones: ['#a8d860', '#5ca04c', '#1f5438'], tile: '#1c4c30', mark: [['patches', '#e4ff94', 14]]},
    sides: [
      [fern(1.6), 3, 44, 100],
      [bush('#ff8fb8'), 2.2, 140, 116],
    ],
    front: [[fern(1.1), 2.8, 60, 0]],
  },
  jungle: {
    back: ['#2c8c6c', '#84cc7c', '#e4f8b0'],
    air: [['rays', {colour: '#fbffd0', opacity: 0.45}]],
    far: [
      ['wood', {height: 0.8, tones: ['#8cd088', '#5cac74'], seed: 4}],
      ['wood', {height: 0.46, tones: ['#5cb45c', '#34845c'], seed: 9}],
    ],
    haze: '#dcf8b0',
    row: [fern(0.9), tree(), palm, bush('#ff8fb8'), fern(0.7)],
    rowCount: 12,
    ground: {
      tones: ['#b8e468', '#6cb84c', '#2c7444'],
      mark: [
        ['patches', '#f0ffa0', 18],
        ['patches', '#24603c', 12],
      ],
    },
    spots: [tuft(), flower('#ff8fb8'), fern(0.3), tuft()],
    sides: [
      [fern(1.5), 3, 44, 90],
      [bush('#ffb04a'), 2.2, 140, 112],
    ],
    front: [[fern(1.1), 2.8, 60, 0]],
  },
  'tent-war': {
    back: ['#2c1418', '#5c2c28', '#8c4c38'],
    wall: ['cloth', '#3c1a20'],
    light: [0.5, 0.3, 90, '#ffb87a'],
    ground: {tones: ['#9c6444', '#6c4034', '#301a20'], mark: [['pebbles', '#4c2c28', 14]]},
    sides: [
      [lantern, 3, 70, 20],
      [barrel, 2.4, 80, 110],
    ],
    front: [[barrel, 2.8, 60, 0]],
  },
  'war-camp': {
    back: ['#7c54ac', '#ec8c8c', '#ffd494'],
    air: [['clouds', {tones: 'evening', seed: 6}]],
    far: [['hills', {height: 0.2, tones: ['#8c4c5c', '#6c3850'], seed: 5}]],
    row: [
      pen => pen.place(0, -40, 90, draw('tent')),
      banner(red, {height: 80}),
      palisade(5, 30),
      pen => pen.place(0, -40, 90, draw('tent', 'violet')),
      hanging(red),
    ],
    ground: {tones: ['#a4c85c', '#6ca448', '#3c7440'], mark: [['patches', '#d8e88c', 10]]},
    spots: [tuft()],
    sides: [[hanging(red, {height: 110}), 2, 60, 80]],
  },
  fair: {
    back: ['#2c1c54', '#7c3c7c', '#f08c6c'],
    air: [
      ['stars', {count: 30}],
      ['flecks', {colour: '#ffe48a', count: 20, r: 4}],
    ],
    far: [
      ['towers', {height: 0.5, tones: ['#7c4484', '#5c306c'], roof: '#e0607c', wall: 0, seed: 4, count: 5}],
      ['garlands', {height: 0.16, up: 0.7}],
      ['garlands', {height: 0.14, up: 0.5, count: 2}],
    ],
    row: [
      pen => pen.place(0, -40, 90, draw('tent')),
      lantern,
      pen => pen.place(0, -40, 90, draw('tent', 'blue')),
      pen => pen.place(0, -34, 80, draw('stall')),
    ],
    ground: {tones: ['#d8a06c', '#945c60', '#402848'], mark: [['patches', '#ffdc9c', 16]]},
    sides: [
      [lantern, 3, 60, 60],
      [pen => pen.place(0, -20, 50, draw('gift')), 2, 120, 110],
    ],
    front: [[pen => pen.place(0, -22, 54, draw('gift', 'blue')), 2.4, 60, 0]],
  },
  festival: {
    back: ['#141850', '#3c3c94', '#9c64b4'],
    air: [['stars', {count: 70}]],
    far: [
      ['garlands', {height: 0.14, up: 0.78}],
      ['garlands', {height: 0.12, up: 0.58, count: 2}],
      ['hills', {height: 0.12, tones: ['#54489c', '#443c88'], seed: 5}],
    ],
    row: [lantern, pen => pen.place(0, -22, 56, draw('gift')), lantern, bush('#ffd84a')],
    ground: {tones: ['#7c68b8', '#4c4090', '#1c1c50'], mark: [['patches', '#ffdc9c', 14]]},
    sides: [[lantern, 3, 60, 60]],
    front: [[pen => pen.place(0, -22, 54, draw('gift', 'violet')), 2.6, 66, 0]],
  },
  party: {
    back: ['#c43c54', '#f07c5c', '#ffd08a'],
    wall: ['cloth', '#ffe0b0'],
    light: [0.5, 0.46, 110, '#fff2c8'],
    far: [['garlands', {height: 0.14, up: 0.76, lit: false}]],
    ground: {tones: ['#ffd49c', '#e88c68', '#984050'], mark: [['patches', '#fff0c8', 14]]},
    sides: [
      [curtain(red, 380), 1.9, 36, 40],
      [pen => pen.place(0, -22, 54, draw('gift', 'blue')), 2.2, 130, 110],
    ],
    front: [[pen => pen.place(0, -22, 54, draw('gift')), 2.8, 66, 0]],
  },
  'toy-shop': {
    back: ['#7c4c8c', '#b47cac', '#f4c4b8'],
    wall: ['planks', '#5c3468'],
    light: [0.5, 0.46, 110, '#fff0d8'],
    far: [['garlands', {height: 0.1, up: 0.7}]],
    ground: {tones: ['#f0b88c', '#c47c74', '#6c3c60'], tile: '#5c3054'},
    front: [
      [pen => pen.place(0, -22, 54, draw('gift', 'green')), 2.4, 56, 0],
      [pen => pen.place(0, -24, 58, draw('toy-box')), 1.5, 170, 24],
      [pen => pen.place(0, -22, 54, draw('gift', 'blue')), 1.1, 262, 40],
    ],
  },
  'games-room': {
    back: ['#2c2450', '#5c3c6c', '#b4746c'],
    wall: ['planks', '#3c2848'],
    light: [0.5, 0.2, 110, '#ffe8c0'],
    far: [['garlands', {height: 0.14, up: 0.5}]],
    ground: {tones: ['#58b868', '#2c8c58', '#14503c'], mark: [['patches', '#8cdc8c', 14]]},
    front: [
      [pen => pen.place(0, -22, 60, draw('chest-open', 'coin')), 2.6, 76, 30],
      [pen => pen.place(0, -22, 56, draw('dice')), 1.7, 200, 16],
      [pen => pen.place(0, -16, 56, draw('few', 'gem')), 1.1, 296, 14],
    ],
  },
  studio: {
    back: ['#c89c78', '#e8c8a0', '#f8e4c4'],
    wall: ['planks', '#a87850'],
    light: [0.5, 0.4, 110, '#fffbe8'],
    far: [['garlands', {height: 0.12, up: 0.74, lit: false}]],
    row: [paintPot(red), paintPot(turquoise), paintPot(gold), paintPot(violet)],
    rowCount: 5,
    ground: {tones: ['#d8a474', '#b47c54', '#7c5040'], mark: [['patches', '#f4d0a0', 10]]},
    sides: [[easelWith(draw('dragon', 'Sprout')), 2.6, 120, 290]],
    front: [[paintPot(turquoise), 2.2, 280, 50]],
  },
  camp: {
    back: ['#48acf0', '#a4dcf8', '#f0faff'],
    air: [['clouds', {seed: 5, count: 4}]],
    far: [['pines', {height: 0.4, tones: ['#94ccb4', '#6cb09c'], seed: 4}]],
    row: [bush()],
    ground: {
      tones: ['#c4e870', '#98d050', '#5ca844'],
      mark: [
        ['patches', '#f0ff9c', 20],
        ['patches', '#4c9840', 12],
      ],
    },
    spots: [tuft()],
    sides: [[bush(), 2.6, 30, 80]],
    front: [[barrel, 2.4, 56, 0]],
  },
  dungeon: {
    back: ['#20202c', '#3c3c50', '#585870'],
    wall: ['bricks', '#12121c'],
    light: [0.5, 0.9, 80, '#ffb05c'],
    row: [torch, pillar(90, stone), torch],
    rowCount: 6,
    ground: {tones: ['#6c6c84', '#48485c', '#242430'], tile: '#1c1c28'},
  },
  'dungeon-wall': {
    back: ['#20202c', '#3c3c50', '#4c4c62'],
    wall: ['bricks', '#12121c'],
    ground: {tones: ['#6c6c84', '#48485c', '#242430'], tile: '#1c1c28'},
  },
  training: {
    back: ['#5cb0ee', '#b4e0f8', '#f0f8ff'],
    air: [['clouds', {seed: 5, count: 3}]],
    far: [['hills', {height: 0.18, tones: ['#b4dcac', '#98cc94'], seed: 5}]],
    row: [palisade(7, 34, stone), palisade(7, 34, stone)],
    rowCount: 9,
    ground: {tones: ['#ecdcb4', '#dcc090', '#b89468'], mark: [['patches', '#f8ecc8', 14]]},
  },
  gallery: {
    back: ['#241c30', '#4c3850', '#785860'],
    wall: ['rock', '#ffd8b0'],
    light: [0.5, 0.4, 100, '#ffd8a4'],
    row: [torch, pen => pen.place(0, -36, 74, draw('shield', 'red')), torch, pen => pen.place(0, -36, 74, draw('shield', 'blue'))],
    rowCount: 6,
    ground: {tones: ['#9c7468', '#644854', '#2c2034'], tile: '#241828'},
    sides: [
      [pillar(150, stone, {width: 30}), 2, 46, 90],
      [torch, 2.2, 136, 60],
    ],
    front: [[rock(80, 50, stone), 2.2, 50, 0]],
  },
};
