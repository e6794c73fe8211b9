// The places of battles, cards and minigames. See landscape.js for what the entries mean.
import {materials} from '../kit/materials.js';
import {draw} from '../motifs/motif.js';
import {banner, barrel, brazier, curtain, hanging, lantern, palisade, pillar, signBoard, torch, urn} from './built-things.js';
import {bush, cactus, fern, flower, mushroom, oldTree, palm, pine, reeds, sunflower, tree, tuft} from './plants.js';
import {crystal, crystals, flame, rock, spike} from './stones.js';

const {autumn, basalt, blossom, gold, leaf, marble, pine: needles, red, sand, stone, violet, blue, yellow} = materials;
const snowy = {light: '#ffffff', base: '#e4f4ff', dark: '#9cc4e8', deep: '#7aa4d0', line: '#3c5a86'},
  ice = {light: '#ffffff', base: '#a4e4ff', dark: '#4c9ce0', deep: '#3478bc', line: '#1f4c86'},
  clay = {light: '#f8c08c', base: '#d0824e', dark: '#94502e', deep: '#6c3820', line: '#46200f'},
  amethyst = {light: '#f0d0ff', base: '#b673f2', dark: '#6f36b8', deep: '#54289a', line: '#3c1a70'},
  turquoise = {light: '#e6fffb', base: '#62e2ee', dark: '#2488c4', deep: '#1c6ca4', line: '#14487c'},
  rose = {light: '#ffe0f4', base: '#ff84cc', dark: '#c23c9c', deep: '#982c80', line: '#6a1c62'},
  coral = {light: '#ffd0b8', base: '#ff8a78', dark: '#d44c64', deep: '#a83454', line: '#6a1c3c'},
  swampLeaf = {light: '#c4dc6a', base: '#7a9c40', dark: '#46683a', deep: '#345030', line: '#22362a'},
  moonrock = {light: '#ffffff', base: '#c4cce8', dark: '#848cbc', deep: '#666ea6', line: '#3c4276'},
  ruby = {light: '#ffb0a0', base: '#d8484c', dark: '#94283c', deep: '#701c34', line: '#480f24'};
const ofColour = (...colours) =>
  colours.map(colour => crystals([0, 26, 62, -8, colour], [20, 18, 38, 14, colour], [-20, 16, 30, -20, colour]));
const seaweed = pointing => fern(pointing);

export const places = {
  // ---- under the open sky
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
    row: [pine, pine, bush(undefined, needles), pine, rock(50, 36, undefined, {moss: true})],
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
      [bush(undefined, needles), 2, 116, 96],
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
    row: [rock(90, 70, clay, {edged: true}), cactus, rock(60, 40, clay), bush(undefined, {...leaf, base: '#a9b84a', dark: '#6a7c34'})],
    ground: {
      tones: ['#f8c48c', '#e49c62', '#b4643c'],
      mark: [
        ['cracks', '#9c5434', 20],
        ['pebbles', '#8a4a30', 18],
      ],
    },
    spots: [rock(26, 16, clay), tuft({light: '#e8d070', dark: '#a88438'}), rock(20, 14, clay, {edged: true})],
    sides: [
      [rock(120, 190, clay, {edged: true}), 1.6, 40, 70],
      [cactus, 1.8, 140, 100],
    ],
    front: [[rock(90, 60, clay, {edged: true}), 2, 40, 0]],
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
    row: [pine, rock(60, 46, snowy), pine, bush(undefined, snowy), rock(50, 34, snowy, {edged: true})],
    ground: {
      tones: ['#ffffff', '#e8f6ff', '#b0d4f0'],
      mark: [
        ['patches', '#a4ccf0', 24],
        ['ripples', '#c4e0f6', 14],
      ],
    },
    spots: [rock(24, 15, snowy), tuft({light: '#ffffff', dark: '#9cc4e0'}), rock(20, 13, snowy)],
    sides: [
      [pine, 3, 44, 80],
      [bush(undefined, snowy), 2.2, 116, 100],
    ],
    front: [[bush(undefined, snowy), 2.8, 56, 10]],
  },
  ice: {
    back: ['#4c7cd0', '#8cc8f4', '#e4faff'],
    air: [['flecks', {count: 50}]],
    far: [
      ['peaks', {height: 0.8, tones: ['#a4d4f4', '#6ca4dc'], seed: 5, snow: '#ffffff'}],
      ['spires', {height: 0.5, tones: ['#c8f4ff', '#6cb8ec'], seed: 4}],
    ],
    row: [...ofColour(ice), rock(60, 40, snowy)],
    ground: {
      tones: ['#f4fdff', '#c8ecff', '#7cbce8'],
      mark: [
        ['cracks', '#ffffff', 18],
        ['patches', '#6cb4ec', 16],
      ],
    },
    spots: [rock(24, 15, snowy), crystal(12, 26, ice)],
    sides: [[ofColour(ice)[0], 2.6, 50, 90]],
    front: [[rock(70, 44, snowy), 2.2, 50, 0]],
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
    row: [oldTree, mushroom(), reeds, bush(undefined, swampLeaf), mushroom(violet)],
    rowCount: 11,
    ground: {
      tones: ['#a4bc60', '#6c9050', '#38604a'],
      mark: [
        ['patches', '#4cb0a0', 26],
        ['ripples', '#a8e0b0', 12],
      ],
    },
    spots: [mushroom(), tuft(swampLeaf), mushroom(violet), tuft(swampLeaf), mushroom(yellow)],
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
    row: [bush(undefined, materials.cloud), tree(blossom), bush(undefined, materials.cloud), tree()],
    ground: {
      tones: ['#ffffff', '#dcf2ff', '#94c8f0'],
      mark: [
        ['patches', '#8cc4f0', 26],
        ['patches', '#ffffff', 26],
      ],
    },
    spots: [bush(undefined, materials.cloud), flower('#ffd84a')],
    sides: [
      [pillar(120, marble, {cap: gold, width: 28}), 1.9, 50, 90],
      [bush(undefined, materials.cloud), 2.6, 116, 116],
    ],
    front: [[bush(undefined, materials.cloud), 3.2, 56, 0]],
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
    spots: [tuft({light: '#f0d070', dark: '#a87838'}), mushroom(), rock(24, 16), mushroom(materials.orange)],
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
    row: [
      tree({light: '#8cc49c', base: '#3f8a70', dark: '#245a5c', deep: '#1c4850', line: '#122c3c'}),
      lantern,
      pine,
      bush(undefined, {light: '#8cc49c', base: '#3f8a70', dark: '#245a5c', deep: '#1c4850', line: '#122c3c'}),
    ],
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
    front: [[bush('#c4b4ff', {light: '#8cc49c', base: '#3f8a70', dark: '#245a5c', deep: '#1c4850', line: '#122c3c'}), 2.7, 56, 10]],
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
    row: [bush(undefined, coral), fern(0.7), rock(60, 44, turquoise), bush(undefined, rose), reeds, mushroom(coral)],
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
      [seaweed(1.2), 2.8, 50, 80],
      [bush(undefined, coral), 2.4, 124, 108],
    ],
    front: [[bush(undefined, rose), 2.8, 56, 0]],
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
    row: [torch, rock(60, 40, materials.iron, {edged: true}), banner(yellow), rock(50, 36, materials.iron)],
    ground: {
      tones: ['#c4a860', '#8c7858', '#4c4458'],
      mark: [
        ['cracks', '#ffe45c', 18],
        ['patches', '#ffe45c', 10],
      ],
    },
    spots: [rock(24, 15, materials.iron), tuft({light: '#e8d070', dark: '#7c6c48'})],
    sides: [
      [pillar(130, materials.copper, {width: 28}), 1.9, 50, 90],
      [rock(70, 50, materials.iron), 2, 130, 112],
    ],
    front: [[rock(80, 50, materials.iron, {edged: true}), 2.2, 50, 0]],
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
    row: [rock(80, 60, moonrock), rock(50, 34, moonrock, {edged: true}), ...ofColour(moonrock)],
    ground: {
      tones: ['#dce0f8', '#b0b4dc', '#7074ac'],
      mark: [
        ['patches', '#5c609c', 30],
        ['pebbles', '#7c80b4', 16],
      ],
    },
    spots: [rock(26, 16, moonrock), rock(20, 13, moonrock)],
    sides: [[rock(100, 110, moonrock, {edged: true}), 2, 44, 90]],
    front: [[rock(80, 52, moonrock), 2.2, 50, 0]],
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
      ...ofColour(rose, turquoise),
      urn(gold, '#ff8fb8'),
      bush(undefined, {...materials.cloud, base: '#fff0fa', dark: '#e0b0e4', line: '#8a5cac'}),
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
      [ofColour(rose)[0], 2, 128, 112],
    ],
    front: [[bush(undefined, {...materials.cloud, base: '#fff0fa', dark: '#e0b0e4', line: '#8a5cac'}), 3, 56, 0]],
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
      ['caps', {height: 0.3, tones: ['#8c7444', '#64543c'], seed: 9, count: 4, flat: 0.34}],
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
    row: [sunflower, tree(materials.leaf, red), palisade(6, 18), sunflower, palisade(6, 18)],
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
    spots: [tuft(), flower('#ffffff'), tuft()],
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
    row: [banner(materials.grey, {height: 70}), rock(60, 40, stone, {edged: true}), palisade(4, 24, materials.grey)],
    ground: {tones: ['#8c8084', '#645a64', '#38323e'], mark: [['cracks', '#3c3642', 18]]},
    sides: [[rock(90, 70, stone, {edged: true}), 2, 40, 90]],
    front: [[palisade(6, 30, materials.grey), 2.4, 60, 0]],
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
    air: [['clouds', {seed: 9, count: 9}]],
    ground: {tones: ['#e8f8ff', '#e8f8ff', '#e8f8ff']},
  },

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
    row: [...ofColour(amethyst, turquoise, rose), rock(60, 42, {...stone, base: '#7c64a4', dark: '#4c3c78', line: '#2c1c54'})],
    ground: {
      tones: ['#a084d0', '#7050a8', '#38245c'],
      mark: [
        ['patches', '#7cf0f4', 14],
        ['cracks', '#c8a0f4', 14],
      ],
    },
    spots: [crystal(14, 28, turquoise), rock(24, 15, {...stone, base: '#7c64a4', dark: '#4c3c78', line: '#2c1c54'}), crystal(12, 24, rose)],
    sides: [
      [ofColour(amethyst)[0], 3, 50, 90],
      [ofColour(turquoise)[0], 1.9, 136, 116],
    ],
    front: [[ofColour(rose)[0], 2.8, 60, 0]],
  },
  cave: {
    back: ['#2c1c24', '#5c3c34', '#946448'],
    wall: ['rock', '#ffd0a0'],
    light: [0.5, 0.2, 80, '#ffd89a'],
    far: [['spires', {height: 0.5, tones: ['#8c6048', '#5c3c34'], seed: 4}]],
    row: [torch, rock(80, 56, clay), rock(60, 42, clay, {edged: true}), torch],
    ground: {
      tones: ['#b07c54', '#80543c', '#442c2c'],
      mark: [
        ['pebbles', '#503430', 24],
        ['patches', '#e0a870', 12],
      ],
    },
    spots: [rock(26, 16, clay), rock(20, 14, clay, {edged: true})],
    sides: [
      [rock(110, 150, clay, {edged: true}), 1.9, 40, 90],
      [torch, 2.2, 140, 60],
    ],
    front: [[rock(90, 60, clay), 2.2, 46, 0]],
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
    sides: [
      [torch, 2.6, 60, -60],
      [pen => pen.place(0, -24, 80, draw('heap', 'coin')), 2.6, 70, 110],
    ],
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
    row: [bush(undefined, coral), rock(70, 50, turquoise), reeds, bush(undefined, rose), fern(0.6)],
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
    sides: [[torch, 2.4, 60, -120]],
    front: [[rock(80, 56, clay), 2.2, 46, 0]],
  },
  'blue-mine': {
    back: ['#24345c', '#34507c', '#44688c'],
    wall: ['rock', '#c4e4ff'],
    ground: {tones: ['#44688c', '#38547c', '#24345c'], mark: [['pebbles', '#1c2c50', 18]]},
    sides: [[torch, 2.4, 60, -120]],
    front: [[...ofColour(ice), 2.2, 56, 0]],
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
      [pillar(150, materials.night, {width: 30}), 2, 46, 90],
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
  'love-temple': {
    back: ['#e0609c', '#ff9cc4', '#ffe0ea'],
    wall: ['diamonds', '#ffffff'],
    light: [0.5, 0.46, 90, '#fff4f8'],
    air: [['flecks', {colour: '#ffffff', count: 24, r: 5}]],
    far: [['colonnade', {height: 0.9, tones: ['#fff4f6', '#eca4c4'], count: 5}]],
    row: [urn(marble, '#ff5fa2'), pen => pen.place(0, -26, 46, draw('heart')), urn(marble, '#ffffff')],
    rowCount: 7,
    ground: {tones: ['#ffe0ea', '#fcacc8', '#d0649c'], tile: '#c05090'},
    sides: [
      [pillar(150, marble, {cap: gold, width: 30}), 2, 46, 90],
      [urn(marble, '#ff5fa2'), 2.2, 136, 112],
    ],
    front: [[bush('#ffffff', blossom), 2.8, 60, 0]],
  },
  'stone-circle': {
    back: ['#20124c', '#4c2c8c', '#a46cdc'],
    light: [0.5, 0.6, 90, '#d8a4ff'],
    air: [['stars', {count: 70}]],
    far: [['colonnade', {height: 0.6, tones: ['#9c88c0', '#544080'], count: 6}]],
    row: [...ofColour(amethyst), rock(60, 46, stone, {edged: true})],
    ground: {tones: ['#a08cc4', '#6c5898', '#30204c'], tile: '#2c1c50', mark: [['patches', '#c88cff', 14]]},
    sides: [
      [pillar(150, stone, {width: 32}), 2, 46, 90],
      [ofColour(amethyst)[0], 2, 136, 112],
    ],
    front: [[ofColour(amethyst)[0], 2.6, 60, 0]],
  },
  'star-hall': {
    back: ['#101040', '#2c2c80', '#6c5cc0'],
    light: [0.5, 0.56, 90, '#a4d0ff'],
    air: [['stars', {count: 110}]],
    far: [['colonnade', {height: 0.8, tones: ['#8c90d0', '#3c3c84'], count: 4}]],
    row: [...ofColour(turquoise), brazier, ...ofColour(amethyst)],
    rowCount: 7,
    ground: {tones: ['#8c8cd4', '#50509c', '#1c1c50'], tile: '#181848', mark: [['patches', '#8ce4ff', 14]]},
    sides: [
      [pillar(150, stone, {width: 30}), 2, 46, 90],
      [ofColour(turquoise)[0], 2, 136, 112],
    ],
    front: [[ofColour(amethyst)[0], 2.6, 60, 0]],
  },
  library: {
    back: ['#28144c', '#4c2c84', '#7848b0'],
    wall: ['shelves', '#2c1450'],
    light: [0.5, 0.46, 100, '#e0b4ff'],
    air: [['flecks', {colour: '#f0d4ff', count: 30, r: 4}]],
    ground: {tones: ['#9c6cc8', '#603c94', '#28164c'], tile: '#24124c'},
    sides: [
      [curtain(violet, 380), 1.9, 36, 40],
      [ofColour(amethyst)[0], 2.2, 130, 110],
    ],
    front: [[ofColour(turquoise)[0], 2.4, 60, 0]],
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
    row: [torch, pillar(60, materials.copper), brazier],
    rowCount: 7,
    ground: {tones: ['#f0c048', '#b08030', '#503418'], tile: '#442c14'},
    sides: [
      [pillar(150, materials.copper, {width: 30}), 2, 46, 90],
      [brazier, 2.2, 136, 112],
    ],
    front: [[rock(80, 50, materials.iron, {edged: true}), 2.2, 50, 0]],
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
    back: ['#3c2448', '#a4545c', '#f8b078'],
    air: [['clouds', {tones: ['#d88c84', '#9c5c70', '#6c3c5c'], seed: 6}]],
    far: [['hills', {height: 0.2, tones: ['#8c4c5c', '#6c3850'], seed: 5}]],
    row: [
      pen => pen.place(0, -40, 90, draw('tent')),
      banner(red, {height: 80}),
      palisade(5, 30),
      pen => pen.place(0, -40, 90, draw('tent', 'violet')),
      hanging(red),
    ],
    ground: {tones: ['#8c5850', '#58343c', '#2c1824'], mark: [['patches', '#b07458', 10]]},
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
    far: [['garlands', {height: 0.1, up: 0.84}]],
    row: [
      pen => pen.place(0, -24, 58, draw('gift')),
      pen => pen.place(0, -24, 60, draw('toy-box')),
      pen => pen.place(0, -22, 54, draw('gift', 'blue')),
      pen => pen.place(0, -22, 56, draw('dice')),
    ],
    ground: {tones: ['#f0b88c', '#c47c74', '#6c3c60'], tile: '#5c3054'},
    sides: [[pen => pen.place(0, -24, 58, draw('toy-box')), 2.6, 70, 100]],
    front: [[pen => pen.place(0, -22, 54, draw('gift', 'green')), 2.8, 66, 0]],
  },
  studio: {
    back: ['#c89c78', '#e8c8a0', '#f8e4c4'],
    wall: ['planks', '#a87850'],
    light: [0.5, 0.4, 110, '#fffbe8'],
    row: [pen => pen.place(0, -44, 90, draw('jigsaw-board')), urn(clay, '#ff8fb8'), pen => pen.place(0, -20, 50, draw('pencil'))],
    rowCount: 6,
    ground: {tones: ['#d8a474', '#b47c54', '#7c5040'], mark: [['patches', '#f4d0a0', 10]]},
    sides: [[urn(clay, '#ffb04a'), 2.6, 64, 100]],
    front: [[urn(clay, '#ff8fb8'), 2.8, 60, 0]],
  },
  camp: {
    back: ['#48acf0', '#a4dcf8', '#f0faff'],
    air: [['clouds', {seed: 5, count: 4}]],
    far: [['pines', {height: 0.4, tones: ['#94ccb4', '#6cb09c'], seed: 4}]],
    row: [
      signBoard(draw('tick-mark')),
      pen => pen.place(0, -40, 88, draw('tent', 'blue')),
      bush(),
      signBoard(draw('star')),
      pen => pen.place(0, -40, 88, draw('tent', 'orange')),
    ],
    ground: {
      tones: ['#c4e870', '#98d050', '#5ca844'],
      mark: [
        ['patches', '#f0ff9c', 20],
        ['patches', '#4c9840', 12],
      ],
    },
    spots: [tuft(), flower('#ffffff')],
    sides: [[signBoard(draw('tick-mark')), 2.6, 74, 80]],
    front: [[barrel, 2.4, 56, 0]],
  },
  dungeon: {
    back: ['#20202c', '#3c3c50', '#585870'],
    wall: ['bricks', '#12121c'],
    row: [torch, pillar(70, stone), pillar(70, stone)],
    rowCount: 6,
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
