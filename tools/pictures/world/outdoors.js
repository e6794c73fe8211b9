// Places in the open air. Their entries are explained at landscape() in landscape.js.
import {materials} from '../kit/materials.js';
import {draw} from '../motifs/motif.js';
import {banner, barrel, brazier, hanging, lantern, palisade, pillar, torch, urn} from './built-things.js';
import {bush, cactus, fern, flower, mushroom, oldTree, palm, pine, reeds, sunflower, tree, tuft} from './plants.js';
import {clusters, crystal, flame, rock, spike} from './stones.js';

const {
  autumn,
  basalt,
  blossom,
  blue,
  cloud,
  copper,
  coral,
  dusk,
  gold,
  grey,
  ice,
  iron,
  leaf,
  marble,
  moonstone,
  moor,
  orange,
  quartz,
  red,
  sand,
  snow,
  stone,
  terracotta,
  turquoise,
  violet,
  yellow,
} = materials;

export const outdoors = {
  meadow: {
    back: ['#4fb0f6', '#a4defc', '#e8faff'],
    light: [0.2, 0.3, 40, '#fffbe0', '#fff2a4'],
    air: [['clouds', {seed: 3}]],
    far: [
      ['hills', {height: 0.34, tones: ['#a4dcc0', '#8ccfa4'], seed: 4}],
      ['hills', {height: 0.2, tones: ['#a8e070', '#7cc452'], seed: 9}],
    ],
    row: [tree(), bush('#ff8fb8'), tree(blossom), pine, bush(), bush('#ffffff')],
    ground: {
      tones: ['#c4ec6a', '#9cd850', '#64b444'],
      mark: [
        ['patches', '#eaffa0', 22],
        ['patches', '#4a9c44', 12],
      ],
    },
    spots: [tuft(), flower('#ff8fb8'), tuft(), flower('#ffffff'), tuft(), flower('#ffd84a'), tuft()],
    sides: [
      [tree(), 2.2, 40, 60],
      [bush('#ff8fb8'), 2, 110, 92],
    ],
    front: [[bush('#ffffff'), 2.6, 56, 20]],
  },
  'love-garden': {
    back: ['#8b5fb4', '#f08cac', '#ffdcb0'],
    light: [0.5, 0.62, 60, '#fff6dc', '#ffd0b8'],
    air: [
      ['stars', {count: 24}],
      ['flecks', {colour: '#ffe0ea', count: 26, r: 5}],
    ],
    far: [
      ['hills', {height: 0.3, tones: ['#d898c4', '#c47cb4'], seed: 7}],
      ['hills', {height: 0.16, tones: ['#b4d884', '#84bc6c'], seed: 2}],
    ],
    row: [tree(blossom), bush('#ff8fb8'), tree(blossom), urn(marble, '#ff5fa2'), bush('#ffffff')],
    ground: {
      tones: ['#c4e478', '#8cc858', '#48945c'],
      mark: [
        ['patches', '#ffd0e4', 16],
        ['patches', '#3f8a54', 12],
      ],
    },
    spots: [flower('#ff8fb8'), tuft(), flower('#ffffff'), flower('#ff5fa2'), tuft()],
    sides: [
      [tree(blossom), 2.4, 20, 50],
      [bush('#ff8fb8'), 1.8, 70, 92],
    ],
    front: [[bush('#ff8fb8'), 2.6, 56, 20]],
  },
  beach: {
    back: ['#38b0f0', '#90e0fc', '#fff6d8'],
    light: [0.74, 0.3, 38, '#fffbe0', '#fff2a4'],
    air: [['clouds', {seed: 8, count: 4}]],
    far: [
      ['hills', {height: 0.12, tones: ['#8cd0dc', '#7cc4d4'], seed: 2, up: 0.06}],
      ['hills', {height: 0.07, tones: ['#5cd4e4', '#38b4dc'], seed: 5}],
    ],
    row: [palm, rock(60, 40), palm, bush(), palm],
    ground: {
      tones: ['#fff2c4', '#fce0a0', '#e8b872'],
      mark: [
        ['ripples', '#dca460', 22],
        ['pebbles', '#c89060', 16],
      ],
    },
    spots: [rock(26, 16), flower('#ff8a78'), rock(20, 13, coral)],
    sides: [[palm, 3, 60, 80]],
    front: [[rock(60, 40, undefined, {moss: true}), 2.2, 50, 10]],
  },
  'pine-wood': {
    back: ['#7cc4e0', '#bce8e4', '#e8f8d8'],
    air: [['rays', {x: 0.3}]],
    far: [
      ['pines', {height: 0.7, tones: ['#8cc8b4', '#74b4a4'], seed: 3}],
      ['pines', {height: 0.54, tones: ['#5ca488', '#3f8870'], seed: 6, count: 15}],
    ],
    haze: '#dcf4d4',
    row: [pine, pine, bush(undefined, materials.pine), pine, rock(50, 36, undefined, {moss: true})],
    rowCount: 12,
    ground: {
      tones: ['#a8d468', '#74b450', '#3f8a48'],
      mark: [
        ['patches', '#d8f08a', 18],
        ['patches', '#2f6c40', 16],
        ['pebbles', '#8a7258', 10],
      ],
    },
    spots: [tuft(), mushroom(), tuft(), fern(0.4), tuft()],
    sides: [
      [pine, 3.2, 44, 80],
      [bush(undefined, materials.pine), 2, 116, 96],
    ],
    front: [[fern(0.8), 2.2, 60, 10]],
  },
  canyon: {
    back: ['#5cb4e8', '#fbd8a4', '#ffeccb'],
    light: [0.5, 0.4, 34, '#fff2c0', '#ffe89a'],
    far: [
      ['mesas', {height: 0.86, tones: ['#eeb488', '#d8946c'], seed: 4}],
      ['mesas', {height: 0.62, tones: ['#dc8454', '#a85038'], seed: 11, count: 4}],
    ],
    haze: '#ffdcae',
    row: [
      rock(90, 70, terracotta, {edged: true}),
      cactus,
      rock(60, 40, terracotta),
      bush(undefined, {...leaf, base: '#a9b84a', dark: '#6a7c34'}),
    ],
    ground: {
      tones: ['#f8c48c', '#e49c62', '#b4643c'],
      mark: [
        ['cracks', '#9c5434', 20],
        ['pebbles', '#8a4a30', 18],
      ],
    },
    spots: [rock(26, 16, terracotta), tuft({light: '#e8d070', dark: '#a88438'}), rock(20, 14, terracotta, {edged: true})],
    sides: [
      [rock(120, 190, terracotta, {edged: true}), 1.6, 40, 70],
      [cactus, 1.8, 140, 100],
    ],
    front: [[rock(90, 60, terracotta, {edged: true}), 2, 40, 0]],
  },
  volcano: {
    back: ['#3c1530', '#a03434', '#ff9a4a'],
    light: [0.52, 0.42, 60, '#ffb04a'],
    air: [['flecks', {colour: '#ffc45c', count: 46, r: 3}]],
    far: [
      ['peaks', {height: 1, tones: ['#7c3440', '#4c2034'], seed: 3, count: 3, snow: '#ffb43a'}],
      ['peaks', {height: 0.5, tones: ['#5c2c3c', '#38182c'], seed: 8, count: 6}],
    ],
    row: [spike(70, true), rock(70, 52, basalt, {cracks: '#ff9a2e'}), spike(54), rock(60, 40, basalt, {edged: true}), flame],
    ground: {
      tones: ['#9c4c48', '#6c3440', '#3c1c30'],
      mark: [
        ['cracks', '#ff8a2e', 22],
        ['patches', '#ff6a2c', 12],
        ['pebbles', '#2c1424', 14],
      ],
    },
    spots: [rock(26, 16, basalt), flame, rock(24, 16, basalt, {edged: true})],
    sides: [
      [spike(90, true), 2.4, 44, 90],
      [rock(70, 50, basalt, {cracks: '#ff9a2e'}), 1.8, 130, 110],
    ],
    front: [[spike(60, true), 2.6, 60, 0]],
  },
  snow: {
    back: ['#5ca4e4', '#b0dcf8', '#f4fbff'],
    air: [
      ['clouds', {seed: 6, count: 4}],
      ['flecks', {count: 60}],
    ],
    far: [
      ['peaks', {height: 0.95, tones: ['#a8cbe8', '#7ca4d0'], seed: 3, snow: '#ffffff'}],
      ['pines', {height: 0.3, tones: ['#a0cce0', '#6ca4c4'], seed: 5}],
    ],
    row: [pine, rock(60, 46, snow), pine, bush(undefined, snow), rock(50, 34, snow, {edged: true})],
    ground: {
      tones: ['#ffffff', '#e8f6ff', '#b0d4f0'],
      mark: [
        ['patches', '#a4ccf0', 24],
        ['ripples', '#c4e0f6', 14],
      ],
    },
    spots: [rock(24, 15, snow), tuft({light: '#ffffff', dark: '#9cc4e0'}), rock(20, 13, snow)],
    sides: [
      [pine, 3, 44, 80],
      [bush(undefined, snow), 2.2, 116, 100],
    ],
    front: [[bush(undefined, snow), 2.8, 56, 10]],
  },
  ice: {
    back: ['#4c7cd0', '#8cc8f4', '#e4faff'],
    air: [['flecks', {count: 50}]],
    far: [
      ['peaks', {height: 0.8, tones: ['#a4d4f4', '#6ca4dc'], seed: 5, snow: '#ffffff'}],
      ['spires', {height: 0.5, tones: ['#c8f4ff', '#6cb8ec'], seed: 4}],
    ],
    row: [...clusters(ice), rock(60, 40, snow)],
    ground: {
      tones: ['#f4fdff', '#c8ecff', '#7cbce8'],
      mark: [
        ['cracks', '#ffffff', 18],
        ['patches', '#6cb4ec', 16],
      ],
    },
    spots: [rock(24, 15, snow), crystal(12, 26, ice)],
    sides: [[clusters(ice)[0], 2.6, 50, 90]],
    front: [[rock(70, 44, snow), 2.2, 50, 0]],
  },
  swamp: {
    back: ['#3f6c70', '#7ca48a', '#cfe4a4'],
    light: [0.7, 0.4, 40, '#f4ffc0', '#f4ffc8'],
    air: [['flecks', {colour: '#d8ff8a', count: 34, r: 4}]],
    far: [
      ['caps', {height: 0.8, tones: ['#8cae8c', '#5c8474'], seed: 5, count: 6}],
      ['wood', {height: 0.3, tones: ['#7ca070', '#4c745c'], seed: 3}],
    ],
    haze: '#c8e4a0',
    row: [oldTree, mushroom(), reeds, bush(undefined, moor), mushroom(violet)],
    rowCount: 11,
    ground: {
      tones: ['#a4bc60', '#6c9050', '#38604a'],
      mark: [
        ['patches', '#4cb0a0', 26],
        ['ripples', '#a8e0b0', 12],
      ],
    },
    spots: [mushroom(), tuft(moor), mushroom(violet), tuft(moor), mushroom(yellow)],
    sides: [
      [oldTree, 2.8, 60, 80],
      [mushroom(violet), 3, 140, 110],
    ],
    front: [[mushroom(), 3.4, 60, 10]],
  },
  desert: {
    back: ['#3f9ce4', '#a4dcf4', '#fff0c4'],
    light: [0.74, 0.36, 46, '#fff6c0', '#ffe48a'],
    far: [
      ['hills', {height: 0.4, tones: ['#fbdc9c', '#e8b46c'], seed: 3}],
      ['colonnade', {height: 0.56, tones: ['#f0cc94', '#bc8a5c'], count: 7, broken: true}],
      ['hills', {height: 0.12, tones: ['#f8d48c', '#e8b870'], seed: 7}],
    ],
    row: [cactus, pillar(60, sand), rock(60, 42, sand, {edged: true}), pillar(34, sand), cactus],
    ground: {
      tones: ['#ffe8ac', '#f8cc7c', '#d8944c'],
      mark: [
        ['ripples', '#d8984c', 26],
        ['pebbles', '#b87c44', 12],
      ],
    },
    spots: [rock(26, 16, sand), tuft({light: '#e8d070', dark: '#a88438'}), rock(20, 14, sand)],
    sides: [
      [pillar(120, sand, {width: 30}), 1.9, 50, 90],
      [cactus, 1.9, 134, 110],
    ],
    front: [[rock(80, 50, sand, {edged: true}), 2, 44, 0]],
  },
  'castle-yard': {
    back: ['#5c9ce4', '#b4dcf8', '#f4f0e4'],
    air: [['clouds', {seed: 5, count: 4}]],
    far: [
      ['towers', {height: 0.86, tones: ['#c8bccc', '#8c7c98'], roof: '#d85c4c', seed: 3}],
      ['towers', {height: 0.4, tones: ['#dcd0d8', '#a090ac'], wall: 0.7, count: 4, seed: 8}],
    ],
    row: [banner(red), barrel, banner(blue), bush(), hanging(red)],
    ground: {tones: ['#dcd0cc', '#bcaab0', '#8c7a8c'], tile: '#6c5a74', mark: [['patches', '#f4ecdc', 14]]},
    spots: [tuft(), rock(22, 14), tuft()],
    sides: [
      [pillar(130, stone, {width: 30}), 1.9, 46, 90],
      [barrel, 2, 130, 110],
    ],
    front: [[barrel, 2.6, 50, 0]],
  },
  sky: {
    back: ['#3c94ee', '#84ccfc', '#e4f8ff'],
    light: [0.2, 0.3, 40, '#ffffff', '#fffbd8'],
    air: [['clouds', {seed: 3, count: 6}]],
    far: [
      ['islets', {height: 0.5, tones: ['#9cdc78', '#a494b4'], seed: 3, up: 0.3}],
      ['clouds', {height: 0.36, tones: ['#ffffff', '#c0e2f8'], seed: 4}],
    ],
    row: [bush(undefined, cloud), tree(blossom), bush(undefined, cloud), tree()],
    ground: {
      tones: ['#ffffff', '#dcf2ff', '#94c8f0'],
      mark: [
        ['patches', '#8cc4f0', 26],
        ['patches', '#ffffff', 26],
      ],
    },
    spots: [bush(undefined, cloud), flower('#ffd84a')],
    sides: [
      [pillar(120, marble, {cap: gold, width: 28}), 1.9, 50, 90],
      [bush(undefined, cloud), 2.6, 116, 116],
    ],
    front: [[bush(undefined, cloud), 3.2, 56, 0]],
  },
  autumn: {
    back: ['#7cb4d8', '#f8dca4', '#fff0cc'],
    air: [
      ['rays', {x: 0.7}],
      ['flecks', {colour: '#f08a3c', count: 26, r: 5}],
    ],
    far: [
      ['wood', {height: 0.56, tones: ['#f4bc6c', '#d88c54'], seed: 4}],
      ['wood', {height: 0.36, tones: ['#f09a4c', '#b85c3c'], seed: 8}],
    ],
    haze: '#ffe4b0',
    row: [tree(autumn), bush(undefined, autumn), tree({...yellow, deep: '#b06a10'}), tree(autumn), mushroom()],
    ground: {
      tones: ['#e8cc6c', '#c89c4c', '#8c6438'],
      mark: [
        ['patches', '#f08a3c', 26],
        ['pebbles', '#c4503a', 26],
      ],
    },
    spots: [tuft({light: '#f0d070', dark: '#a87838'}), mushroom(), rock(24, 16), mushroom(orange)],
    sides: [
      [tree(autumn), 2.4, 44, 70],
      [bush(undefined, autumn), 2, 120, 100],
    ],
    front: [[bush(undefined, autumn), 2.7, 56, 10]],
  },
  arena: {
    back: ['#4ca4ee', '#a8dcfa', '#fff4d8'],
    air: [['clouds', {seed: 9, count: 3}]],
    far: [['crowd', {height: 0.78, tones: ['#f0d0a0', '#b8845c']}]],
    row: [banner(red), torch, banner(blue), hanging(yellow)],
    ground: {
      tones: ['#ffe6b0', '#f4cc8c', '#c8915c'],
      mark: [
        ['patches', '#fff4d0', 20],
        ['pebbles', '#b07c50', 16],
      ],
    },
    sides: [
      [pillar(130, sand, {width: 30}), 1.9, 46, 90],
      [banner(red), 2, 126, 112],
    ],
    front: [[palisade(6, 30), 2.4, 60, 0]],
  },
  night: {
    back: ['#1c2058', '#3f448c', '#8478c0'],
    light: [0.76, 0.34, 42, '#dce4ff', '#fff6cc'],
    air: [['stars', {}]],
    far: [
      ['hills', {height: 0.36, tones: ['#4c549c', '#3c4484'], seed: 4}],
      ['wood', {height: 0.22, tones: ['#3c6484', '#284866'], seed: 6}],
    ],
    row: [tree(dusk), lantern, pine, bush(undefined, dusk)],
    ground: {
      tones: ['#64a084', '#3f7874', '#234a5c'],
      mark: [
        ['patches', '#8cd0a0', 20],
        ['patches', '#1c3854', 14],
      ],
    },
    spots: [tuft({light: '#8cd0a0', dark: '#285a58'}), flower('#c4b4ff'), tuft({light: '#8cd0a0', dark: '#285a58'})],
    sides: [
      [pine, 3, 44, 80],
      [lantern, 2.2, 120, 110],
    ],
    front: [[bush('#c4b4ff', dusk), 2.7, 56, 10]],
  },
  reef: {
    back: ['#8cecf4', '#38b4e4', '#1c74c0'],
    air: [
      ['rays', {colour: '#e4ffff', opacity: 0.5}],
      ['flecks', {colour: '#d4fbff', count: 44, r: 7}],
    ],
    far: [
      ['caps', {height: 0.6, tones: ['#5cb4dc', '#3c8cc4'], seed: 4, count: 8}],
      ['hills', {height: 0.16, tones: ['#3ca0d0', '#2c84bc'], seed: 5}],
    ],
    row: [bush(undefined, coral), fern(0.7), rock(60, 44, turquoise), bush(undefined, quartz), reeds, mushroom(coral)],
    rowCount: 11,
    ground: {
      tones: ['#f4e4ac', '#c0d0a8', '#5c9cb0'],
      mark: [
        ['ripples', '#fff8d0', 24],
        ['pebbles', '#5c8ca0', 14],
      ],
    },
    spots: [rock(24, 15, turquoise), flower('#ff8a78'), tuft({light: '#a4f0b0', dark: '#2c8c7c'}), flower('#ffd84a')],
    sides: [
      [fern(1.2), 2.8, 50, 80],
      [bush(undefined, coral), 2.4, 124, 108],
    ],
    front: [[bush(undefined, quartz), 2.8, 56, 0]],
  },
  storm: {
    back: ['#2c2c5c', '#5c5490', '#c8a468'],
    air: [
      ['clouds', {tones: ['#8c88b4', '#645c90', '#403c6c'], seed: 4, count: 7}],
      ['lightning', {}],
    ],
    far: [
      ['towers', {height: 0.9, tones: ['#7c7ca4', '#40406c'], wall: 0, windows: '#fff27a', seed: 5, count: 7}],
      ['hills', {height: 0.14, tones: ['#5c5480', '#48406c'], seed: 5}],
    ],
    row: [torch, rock(60, 40, iron, {edged: true}), banner(yellow), rock(50, 36, iron)],
    ground: {
      tones: ['#c4a860', '#8c7858', '#4c4458'],
      mark: [
        ['cracks', '#ffe45c', 18],
        ['patches', '#ffe45c', 10],
      ],
    },
    spots: [rock(24, 15, iron), tuft({light: '#e8d070', dark: '#7c6c48'})],
    sides: [
      [pillar(130, copper, {width: 28}), 1.9, 50, 90],
      [rock(70, 50, iron), 2, 130, 112],
    ],
    front: [[rock(80, 50, iron, {edged: true}), 2.2, 50, 0]],
  },
  temple: {
    back: ['#f0a04c', '#ffd48a', '#fff2c8'],
    light: [0.5, 0.44, 54, '#fff6c0', '#fff0a0'],
    far: [
      ['peaks', {height: 0.5, tones: ['#f8c88c', '#e0a068'], seed: 3}],
      ['colonnade', {height: 0.66, tones: ['#ffe6a4', '#cc8c48']}],
    ],
    row: [brazier, urn(gold), pillar(54, gold), urn(gold, '#ffffff')],
    rowCount: 7,
    ground: {tones: ['#ffeab4', '#f4c878', '#c88a48'], tile: '#a8682c', mark: [['patches', '#fffbe0', 14]]},
    sides: [
      [pillar(140, gold, {width: 30}), 1.9, 46, 90],
      [urn(gold, '#ff8fb8'), 2.2, 130, 112],
    ],
    front: [[brazier, 2.6, 60, 0]],
  },
  moon: {
    back: ['#14143c', '#34307c', '#6c64b4'],
    light: [0.24, 0.32, 46, '#a4d4ff', '#8cd0f8'],
    air: [['stars', {count: 90}]],
    far: [['peaks', {height: 0.5, tones: ['#9ca0d0', '#686ca4'], seed: 5, count: 6}]],
    row: [rock(80, 60, moonstone), rock(50, 34, moonstone, {edged: true}), ...clusters(moonstone)],
    ground: {
      tones: ['#dce0f8', '#b0b4dc', '#7074ac'],
      mark: [
        ['patches', '#5c609c', 30],
        ['pebbles', '#7c80b4', 16],
      ],
    },
    spots: [rock(26, 16, moonstone), rock(20, 13, moonstone)],
    sides: [[rock(100, 110, moonstone, {edged: true}), 2, 44, 90]],
    front: [[rock(80, 52, moonstone), 2.2, 50, 0]],
  },
  battlefield: {
    back: ['#48243c', '#a84840', '#f4a068'],
    air: [
      ['clouds', {tones: ['#c87460', '#8c4450', '#5c2c44'], seed: 6}],
      ['flecks', {colour: '#ffb86a', count: 24, r: 3}],
    ],
    far: [
      ['towers', {height: 0.62, tones: ['#8c4c50', '#542c40'], seed: 4, windows: '#ffb04a'}],
      ['hills', {height: 0.14, tones: ['#7c4048', '#5c2c3c'], seed: 5}],
    ],
    row: [banner(red, {height: 80}), palisade(5, 34), hanging(red), palisade(4, 26), rock(50, 34, basalt)],
    ground: {
      tones: ['#c07c60', '#8c5048', '#4c2834'],
      mark: [
        ['cracks', '#4c2430', 18],
        ['patches', '#e09a6c', 12],
      ],
    },
    spots: [rock(24, 15, basalt), tuft({light: '#c49060', dark: '#6c4038'})],
    sides: [
      [hanging(red, {height: 120}), 2, 60, 90],
      [palisade(5, 40), 2, 130, 116],
    ],
    front: [[palisade(6, 34), 2.6, 70, 0]],
  },
  rainbow: {
    back: ['#7c6cf0', '#f49cd8', '#fff2c8'],
    light: [0.5, 0.5, 60, '#fffbe0', '#fffbe8'],
    air: [
      ['clouds', {tones: ['#ffffff', '#ffe4f6', '#d8b0f0'], seed: 5, count: 6}],
      ['stars', {count: 24}],
    ],
    far: [
      ['rainbow', {height: 0.84}],
      ['colonnade', {height: 0.46, tones: ['#ffffff', '#dcb0e8'], count: 7, broken: true}],
      ['clouds', {height: 0.3, tones: ['#ffffff', '#f0c4ec'], seed: 4}],
    ],
    row: [
      ...clusters(quartz, turquoise),
      urn(gold, '#ff8fb8'),
      bush(undefined, {...cloud, base: '#fff0fa', dark: '#e0b0e4', line: '#8a5cac'}),
    ],
    ground: {
      tones: ['#fff6fc', '#f8d4f4', '#b49cec'],
      mark: [
        ['patches', '#ffe48a', 14],
        ['patches', '#8ce4f4', 14],
        ['patches', '#ff9ccc', 14],
      ],
    },
    spots: [flower('#ffffff'), crystal(12, 26, turquoise)],
    sides: [
      [pillar(130, gold, {width: 28}), 1.9, 46, 90],
      [clusters(quartz)[0], 2, 128, 112],
    ],
    front: [[bush(undefined, {...cloud, base: '#fff0fa', dark: '#e0b0e4', line: '#8a5cac'}), 3, 56, 0]],
  },
  evening: {
    back: ['#5c4ca4', '#e88c9c', '#ffd8a0'],
    light: [0.3, 0.62, 44, '#fff2b8', '#ffe58c'],
    air: [['clouds', {tones: 'evening', seed: 3}]],
    far: [
      ['hills', {height: 0.26, tones: ['#c07c9c', '#a46c94'], seed: 4}],
      ['hills', {height: 0.12, tones: ['#b4a064', '#8c8c54'], seed: 7}],
    ],
    row: [tree(), bush(), tree({...leaf, base: '#9cac48', dark: '#6a7a38'}), rock(50, 34)],
    ground: {
      tones: ['#dcd86c', '#a0b850', '#5c8444'],
      mark: [
        ['patches', '#ffeaa0', 18],
        ['patches', '#4c7040', 12],
      ],
    },
    spots: [tuft(), flower('#ffb04a'), tuft()],
    sides: [
      [tree(), 2.3, 44, 70],
      [bush(), 2, 116, 100],
    ],
    front: [[bush('#ffb04a'), 2.6, 56, 10]],
  },
  savannah: {
    back: ['#6c4c9c', '#f08c74', '#ffdc94'],
    light: [0.5, 0.66, 64, '#ffe89a', '#ffd46a'],
    far: [
      ['hills', {height: 0.16, tones: ['#c87c6c', '#a8645c'], seed: 4}],
      ['acacias', {height: 0.34, tones: ['#a08444', '#6c5a3c', '#4c3a34'], seed: 5, count: 3}],
    ],
    ground: {
      tones: ['#f0c468', '#c8944c', '#7c5c3c'],
      mark: [
        ['patches', '#ffe89a', 20],
        ['patches', '#6c4c34', 12],
      ],
    },
    spots: [tuft({light: '#f0d070', dark: '#a87838'})],
  },
  farm: {
    back: ['#4cb0f4', '#a8e0fc', '#f0fbff'],
    light: [0.2, 0.34, 40, '#fffbe0', '#fff2a4'],
    air: [['clouds', {seed: 7, count: 4}]],
    far: [
      ['hills', {height: 0.3, tones: ['#b4e07c', '#8ccc5c'], seed: 4}],
      ['hills', {height: 0.14, tones: ['#f4dc7c', '#dcb050'], seed: 8}],
    ],
    row: [sunflower, tree(leaf, red), palisade(6, 18), sunflower, palisade(6, 18)],
    rowCount: 12,
    ground: {
      tones: ['#c4e870', '#98d050', '#5ca844'],
      mark: [
        ['patches', '#f0ff9c', 20],
        ['patches', '#4c9840', 12],
      ],
    },
    sides: [
      [pen => pen.place(0, -46, 100, draw('barn')), 1.9, 80, 60],
      [palisade(8, 20), 1.9, 90, 110],
    ],
    front: [
      [sunflower, 2.8, 46, 0],
      [sunflower, 2.3, 110, -10],
    ],
  },
  valley: {
    back: ['#4ca8f0', '#9cdcfc', '#eefaff'],
    light: [0.78, 0.24, 40, '#fffbe0', '#fff2a4'],
    air: [['clouds', {seed: 12, count: 7}]],
    far: [
      ['peaks', {height: 0.4, tones: ['#b8dcec', '#94c4dc'], seed: 6, snow: '#ffffff'}],
      ['hills', {height: 0.26, tones: ['#acdca8', '#88c894'], seed: 4}],
      ['hills', {height: 0.14, tones: ['#a8e070', '#7cc452'], seed: 9}],
    ],
    row: [bush(), tree(), bush('#ff8fb8'), pine],
    ground: {tones: ['#b4e85c', '#8cd04c', '#5cac40'], mark: [['patches', '#eaffa0', 14]]},
    spots: [tuft()],
  },
  mountains: {
    back: ['#3c8ce4', '#8cccf8', '#f0faff'],
    air: [['clouds', {seed: 4, count: 6}]],
    far: [
      ['peaks', {height: 0.62, tones: ['#b4d8f0', '#8cb8dc'], seed: 5, snow: '#ffffff', up: -0.02}],
      ['clouds', {height: 0.16, tones: ['#ffffff', '#d4ecfb'], seed: 4}],
    ],
    ground: {tones: ['#d8effc', '#c4e4f8', '#94c8ec']},
  },

  ashes: {
    back: ['#3c3844', '#6c6470', '#a89c98'],
    air: [
      ['clouds', {tones: ['#8c848c', '#6c6470', '#4c4654'], seed: 4, count: 7}],
      ['flecks', {colour: '#d8ccc8', count: 30, r: 3}],
    ],
    far: [
      ['towers', {height: 0.5, tones: ['#6c6470', '#48424e'], seed: 4, windows: ''}],
      ['hills', {height: 0.12, tones: ['#5c5460', '#48424e'], seed: 5}],
    ],
    row: [banner(grey, {height: 70}), rock(60, 40, stone, {edged: true}), palisade(4, 24, grey)],
    ground: {tones: ['#8c8084', '#645a64', '#38323e'], mark: [['cracks', '#3c3642', 18]]},
    sides: [[rock(90, 70, stone, {edged: true}), 2, 40, 90]],
    front: [[palisade(6, 30, grey), 2.4, 60, 0]],
  },
  'night-arena': {
    back: ['#141848', '#34347c', '#6c5ca4'],
    air: [['stars', {count: 40}]],
    far: [
      ['crowd', {height: 0.7, tones: ['#6c64a4', '#3c3874']}],
      ['garlands', {height: 0.14, up: 0.78}],
    ],
    row: [torch, banner(yellow), torch, banner(violet)],
    ground: {
      tones: ['#c8a878', '#8c6c74', '#3c2c54'],
      mark: [
        ['patches', '#ffd89c', 18],
        ['pebbles', '#4c385c', 14],
      ],
    },
  },
  islets: {
    back: ['#3c94ee', '#6cbcf8', '#b4e4fd', '#e8f8ff'],
    air: [['clouds', {seed: 3, count: 7}]],
    far: [
      ['islets', {height: 0.34, tones: ['#b4e49c', '#b4a8cc'], seed: 6, up: 0.56, count: 3}],
      ['islets', {height: 0.42, tones: ['#a8e088', '#a494b4'], seed: 9, up: 0.16, count: 3}],
    ],
    ground: {tones: ['#e8f8ff', '#e8f8ff', '#e8f8ff']},
  },
  'high-sky': {
    back: ['#3c94ee', '#6cbcf8', '#b4e4fd', '#e8f8ff'],
    air: [
      ['rays', {colour: '#fffbe0', x: 0.1, opacity: 0.3}],
      ['clouds', {seed: 9, count: 9}],
    ],
    far: [
      ['islets', {height: 0.14, tones: ['#9cdcc8', '#84acdc'], seed: 3, count: 3, up: 0.84}],
      ['islets', {height: 0.16, tones: ['#a8e4cc', '#94bce4'], seed: 8, count: 3, up: 0.64}],
      ['peaks', {height: 0.46, tones: ['#c4e2f6', '#a0c8e8'], seed: 5, snow: '#ffffff', up: 0.03}],
      ['clouds', {height: 0.2, tones: ['#f4fbff', '#c8e4f8'], seed: 7, up: 0.04}],
      ['clouds', {height: 0.14, tones: ['#ffffff', '#d8eefc'], seed: 4, count: 11}],
    ],
    ground: {tones: ['#e8f8ff', '#e8f8ff', '#e8f8ff']},
  },
  // A high sky over a valley, for games that are played in the air.
  highlands: {
    back: ['#4ca8f0', '#9cdcfc', '#eefaff'],
    air: [
      ['rays', {colour: '#fffbe0', x: 0.1, opacity: 0.3}],
      ['clouds', {seed: 12, count: 7}],
    ],
    far: [
      ['islets', {height: 0.2, tones: ['#a0e0a4', '#98a8d0'], seed: 3, count: 3, up: 0.74}],
      ['islets', {height: 0.16, tones: ['#ace4c4', '#a4c0e0'], seed: 8, count: 3, up: 0.56}],
      ['peaks', {height: 1, tones: ['#c4e2f4', '#a0cce8'], seed: 2, count: 3, snow: '#ffffff'}],
      ['peaks', {height: 0.62, tones: ['#a8d0e8', '#84b4d4'], seed: 6, snow: '#ffffff'}],
      ['hills', {height: 0.36, tones: ['#acdca8', '#88c894'], seed: 4}],
      ['pines', {height: 0.24, tones: ['#84c89c', '#5cac84'], seed: 4}],
      ['hills', {height: 0.14, tones: ['#a8e070', '#7cc452'], seed: 9}],
    ],
    row: [bush(), tree(), bush('#ff8fb8'), pine],
    ground: {tones: ['#b4e85c', '#8cd04c', '#5cac40'], mark: [['patches', '#eaffa0', 14]]},
    spots: [tuft(), flower('#ffffff'), tuft()],
  },
  fairground: {
    back: ['#8b5fb4', '#ea8a9c', '#ffb58a', '#ffe3a6'],
    air: [['clouds', {tones: 'evening', seed: 5, count: 4}]],
    far: [
      ['hills', {height: 0.5, tones: ['#b88cb4', '#a4a49c'], seed: 4}],
      ['wood', {height: 0.3, tones: ['#8cc46c', '#4c945c'], seed: 9}],
      ['garlands', {height: 0.2, up: 0.72}],
    ],
    row: [tree(), lantern, tree(blossom), bush('#ffffff'), banner(blue, {height: 70}), pine],
    rowCount: 11,
    ground: {
      tones: ['#d4ee70', '#a6da50', '#56a848'],
      mark: [
        ['patches', '#f2ff9a', 22],
        ['patches', '#4c9840', 14],
      ],
    },
    spots: [tuft()],
    front: [
      [bush(), 1.7, 150, -6],
      [bush('#ff8fb8'), 2.4, 50, 0],
    ],
  },
};
