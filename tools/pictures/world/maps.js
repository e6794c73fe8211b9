// Battle maps, seen from above: two pictures, one above the other, with a road that connects the battles' buttons.
import {inProject, readTable} from '../../lib/tables.js';
import {Pen} from '../kit/form.js';
import {materials, mix} from '../kit/materials.js';
import {ellipse, group, path, rect, round} from '../kit/svg.js';
import {draw} from '../motifs/motif.js';
import {banner, barrel, brazier, crate, hanging, lantern, palisade, pillar, torch} from './built-things.js';
import {
  darkCastle,
  iceCastle,
  igloo,
  lighthouse,
  oasis,
  pond,
  pyramid,
  skeleton,
  stoneCircle,
  stormCastle,
  temple,
  toadstoolHouse,
  volcano,
  warTent,
  watchtower,
  windmill,
  wreck,
} from './landmarks.js';
import {bush, cactus, fern, flower, mushroom, oldTree, palm, pine, tree, tuft} from './plants.js';
import {scatter} from './scatter.js';
import {clusters, crystals, flame, rock, spike} from './stones.js';
import {put} from './thing.js';

const {sand, stone, basalt, violet, red, snow, ice, amethyst, yellow} = materials;
const night = {light: '#8c7c9c', base: '#5c4c6c', dark: '#3c2c50', deep: '#2c1c40', line: '#1c102c'};
const motif =
  (name, choice, size = 80) =>
  pen =>
    pen.place(0, -size * 0.42, size, draw(name, choice));
const plain = ['#f4dca0', '#b98a54'];
// Ponds: shore, shallows, depth.
const fresh = ['#f4dca0', '#86eee0', '#2c9ce0'],
  frozen = ['#ffffff', '#d8f6ff', '#84c4f0'],
  murky = ['#3c4438', '#6ca0a0', '#28506c'],
  molten = ['#2c1820', '#ff5a26', '#ffe45a'];

// ground: [light, dark]; way: colours of the road and of its edge; landmarks: the largest first; things: large objects;
// small: objects between them.
const lands = {
  meadow: {
    landmarks: [windmill, pond(fresh)],
    ground: ['#a8e05c', '#8ccc4c'],
    way: plain,
    things: [
      tree(),
      bush('#ff8fb8'),
      tree(materials.blossom),
      rock(50, 36, undefined, {moss: true}),
      pine,
      bush(),
      tree(materials.leaf, red),
    ],
    small: [tuft(), flower('#ff8fb8'), flower('#ffffff')],
  },
  forest: {
    landmarks: [toadstoolHouse(), pond(fresh)],
    ground: ['#74b850', '#569c48'],
    way: ['#dcc48c', '#8c7044'],
    things: [pine, tree(), pine, fern(0.7), oldTree, mushroom()],
    small: [tuft(), mushroom()],
  },
  beach: {
    landmarks: [wreck],
    ground: ['#ffeab4', '#f4d08c'],
    way: ['#fff8dc', '#d0a060'],
    things: [palm, rock(54, 38), palm, bush(), rock(44, 30, undefined, {moss: true})],
    small: [rock(20, 13), flower('#ff8a78')],
  },
  cliffs: {
    landmarks: [lighthouse()],
    ground: ['#c4c488', '#a09c78'],
    way: plain,
    things: [rock(90, 80, undefined, {edged: true, moss: true}), rock(70, 60), pine, rock(60, 70, undefined, {edged: true})],
    small: [tuft(), rock(22, 15)],
  },
  desert: {
    landmarks: [pyramid, oasis],
    ground: ['#fcd88c', '#f0bc6c'],
    way: ['#fff0c4', '#c48c4c'],
    things: [cactus, rock(60, 42, sand, {edged: true}), cactus, rock(44, 30, sand)],
    small: [rock(20, 13, sand), tuft({light: '#e8d070', dark: '#a88438'})],
  },
  ruins: {
    landmarks: [temple, oasis],
    ground: ['#ecc484', '#d8a468'],
    way: ['#fff0c4', '#b47c44'],
    things: [pillar(70, sand), pillar(40, sand), rock(70, 50, sand, {edged: true}), motif('pillar', 'sand')],
    small: [rock(22, 14, sand)],
  },
  snowfield: {
    landmarks: [igloo, pond(frozen, pine)],
    ground: ['#f8fdff', '#d4ecfb'],
    way: ['#c4dcf0', '#8cb0d4'],
    things: [pine, rock(56, 40, snow), bush(undefined, snow), pine],
    small: [rock(20, 13, snow)],
  },
  'ice-castle': {
    landmarks: [iceCastle, pond(frozen, clusters(ice)[0])],
    ground: ['#d4f0ff', '#a8d8f8'],
    way: ['#f4fdff', '#74acdc'],
    things: [
      crystals([0, 28, 70, -6, ice], [20, 20, 44, 14, ice]),
      pine,
      rock(60, 44, snow, {edged: true}),
      crystals([0, 24, 56, 6, ice]),
    ],
    small: [crystals([0, 12, 24, 6, ice])],
  },
  'war-meadow': {
    landmarks: [watchtower, pond(murky)],
    ground: ['#6c7c50', '#54643f'],
    way: ['#b49468', '#5c4434'],
    things: [oldTree, palisade(5, 30), banner(red), rock(54, 40, stone), barrel],
    small: [tuft({light: '#94a460', dark: '#4c5838'}), rock(20, 13, stone)],
  },
  'war-camp': {
    landmarks: [warTent],
    ground: ['#8c6c54', '#6c5044'],
    way: ['#c49c74', '#54382c'],
    things: [pen => put(pen, 0, 0, warTent, 0.55), palisade(5, 34), hanging(red), crate, torch],
    small: [rock(20, 13, stone)],
  },
  lava: {
    landmarks: [volcano, pond(molten, spike(50, true))],
    ground: ['#6c3c44', '#4c2834'],
    way: ['#b08070', '#341824'],
    things: [spike(60, true), rock(64, 46, basalt, {cracks: '#ff9a2e'}), flame, spike(44)],
    small: [rock(22, 14, basalt), flame],
  },
  bones: {
    landmarks: [skeleton, pond(molten, spike(50))],
    ground: ['#7c6484', '#5c4868'],
    way: ['#c4b0b8', '#3c2c48'],
    things: [motif('skull', '', 46), spike(56, false, night), rock(60, 46, night, {edged: true}), brazier],
    small: [rock(20, 13, night)],
  },
  'dark-wood': {
    landmarks: [toadstoolHouse(violet), pond(murky)],
    ground: ['#3f5c58', '#2c4448'],
    way: ['#8c9c8c', '#1c2c34'],
    things: [pine, oldTree, mushroom(violet), pine],
    small: [mushroom(violet), tuft({light: '#6c9c84', dark: '#2c5450'})],
  },
  'dark-castle': {
    landmarks: [darkCastle, pond(murky)],
    ground: ['#54486c', '#3c3254'],
    way: ['#a898b8', '#241a38'],
    things: [pillar(64, night), brazier, hanging(violet), rock(60, 46, night)],
    small: [rock(20, 13, night)],
  },
  moor: {
    landmarks: [stoneCircle],
    ground: ['#6ca088', '#54847c'],
    way: ['#d0d4c8', '#4c5c64'],
    things: [pine, rock(64, 50, stone, {edged: true, moss: true}), oldTree, rock(48, 34, stone)],
    small: [tuft({light: '#a4ccac', dark: '#3c6c64'}), rock(20, 13, stone)],
  },
  'thunder-rocks': {
    landmarks: [stormCastle],
    ground: ['#64709c', '#4c5480'],
    way: ['#c4c8e4', '#2c3058'],
    things: [crystals([0, 24, 60, -6, yellow], [18, 16, 36, 14, yellow]), rock(70, 66, night, {edged: true}), rock(54, 40, stone)],
    small: [rock(20, 13, night), crystals([0, 12, 24, 6, yellow])],
  },
  cavern: {
    ground: ['#5c4874', '#44345c'],
    way: ['#a898c0', '#20142c'],
    things: [
      rock(80, 80, night, {edged: true}),
      torch,
      rock(60, 46, night),
      crystals([0, 22, 50, -6, amethyst], [16, 16, 30, 12, amethyst]),
    ],
    small: [rock(22, 14, night)],
  },
  'violet-cavern': {
    ground: ['#6c4c9c', '#4c347c'],
    way: ['#c8a8e8', '#2c1850'],
    things: [
      crystals([0, 28, 70, -6, amethyst], [20, 20, 44, 14, amethyst]),
      rock(70, 60, night, {edged: true}),
      crystals([0, 24, 60, 8, amethyst]),
      lantern,
    ],
    small: [crystals([0, 12, 24, 6, amethyst])],
  },
};

// The ten battles of one picture: [x, height above its lower edge].
const battlesOf = id =>
  readTable(inProject('assets/data/map-buttons.tsv'))
    .find(row => row.maps.split(',').includes(String(id)))
    .places.split(' ')
    .map(place => place.split(',').map(Number));
// Colours of a sea along the right edge, from the shore outwards.
const lagoon = ['#fff0bd', '#86eee0', '#3dbbe2', '#1f7ec8'],
  breakers = ['#8c94a4', '#7cb4c4', '#3c6c9c', '#243c6c'];
const pictureHeight = (640 * 980) / 720;
const campaign = (id, from, to, seed, sea) => ({
  sea,
  from,
  to,
  seed,
  width: 640,
  height: pictureHeight,
  places: [0, 1].flatMap(k => battlesOf(id).map(([x, y]) => [x, y + pictureHeight * k])),
  open: true,
});
const maps = {
  shore: campaign(1, 'meadow', 'forest', 3, lagoon),
  beach: campaign(2, 'beach', 'cliffs', 5, lagoon),
  desert: campaign(3, 'desert', 'ruins', 8),
  snow: campaign(4, 'snowfield', 'ice-castle', 11),
  storm: campaign(5, 'moor', 'thunder-rocks', 29, breakers),
  war: campaign(11, 'war-meadow', 'war-camp', 14),
  lava: campaign(11, 'lava', 'bones', 17),
  'dark-wood': campaign(12, 'dark-wood', 'dark-castle', 20),
  bones: campaign(12, 'bones', 'lava', 23),
  tower: {
    from: 'cavern',
    to: 'violet-cavern',
    seed: 26,
    width: 640,
    height: 800,
    places: [
      [455, 220],
      [165, 440],
      [480, 650],
      [170, 830],
      [450, 1050],
      [155, 1255],
      [470, 1460],
    ],
    steps: true,
  },
};

// A smooth line through the points.
const through = points =>
  points.reduce((d, [x, y], i) => {
    if (!i) return `M${round(x)} ${round(y)}`;
    const [a, b, c, e] = [points[Math.max(0, i - 2)], points[i - 1], [x, y], points[Math.min(points.length - 1, i + 1)]];
    return `${d}C${round(b[0] + (c[0] - a[0]) / 6)} ${round(b[1] + (c[1] - a[1]) / 6)} ${round(c[0] - (e[0] - b[0]) / 6)} ${round(c[1] - (e[1] - b[1]) / 6)} ${round(x)} ${round(y)}`;
  }, '');

const shoreAt = y => 560 + 26 * Math.sin(y / 95) + 12 * Math.sin(y / 41 + 1);

function drawSea([strand, shallow, water, deep], width, height, random) {
  const shore = Array.from({length: Math.ceil(height / 30) + 3}, (_, i) => (i - 1) * 30),
    beyond = (distance, look) =>
      path(`${through(shore.map(y => [shoreAt(y) + distance, y]))}L${width + 200} ${height + 60}V-30Z`, look);
  let out =
    beyond(-18, {fill: strand}) +
    beyond(0, {fill: shallow, stroke: '#ffffff', strokeWidth: 7}) +
    beyond(22, {fill: water, fillOpacity: 0.8}) +
    beyond(58, {fill: deep, fillOpacity: 0.6});
  for (let y = 20; y < height; y += 46) {
    const x = shoreAt(y) + 26 + random() * 50;
    out += path(`M${round(x)} ${y}q7 -7 14 0q7 -7 14 0`, {fill: 'none', stroke: '#ffffff', strokeOpacity: 0.6, strokeWidth: 2.5, strokeLinecap: 'round'});
  }
  return out;
}

// half: 1 is the lower picture, 2 the upper one.
export function drawMap(drawing, box, name, half) {
  const map = maps[name];
  if (!map) throw new Error(`no map ${name}`);
  const [lower, upper] = [lands[map.from], lands[map.to]],
    {width} = map,
    height = map.height * 2,
    random = scatter(map.seed);
  const places = map.places.map(([x, y]) => [x, height - y]),
    ends = map.open ? [[[320, height + 80]], [[places[0][0], -70]]] : [[[320, height + 40]], [[320, -40]]],
    way = [...ends[0], ...places, ...ends[1]];
  const line = through(way);
  // The upper land begins in the lower half of the upper picture.
  const border = height * 0.34,
    landAt = y => (y + (random() - 0.5) * 160 < border ? upper : lower),
    nearWay = (x, y, room) => {
      for (let i = 1; i < way.length; i++) {
        const [a, b] = [way[i - 1], way[i]],
          t = Math.max(
            0,
            Math.min(1, ((x - a[0]) * (b[0] - a[0]) + (y - a[1]) * (b[1] - a[1])) / ((b[0] - a[0]) ** 2 + (b[1] - a[1]) ** 2)),
          );
        if (Math.hypot(x - a[0] - (b[0] - a[0]) * t, (y - a[1] - (b[1] - a[1]) * t) * 1.2) < room) return true;
      }
      return false;
    };
  let out = rect(-4, -4, width + 8, height + 8, 0, {
    fill: drawing.gradient('down', [0, upper.ground[0]], [0.24, upper.ground[1]], [0.44, lower.ground[0]], [1, lower.ground[1]]),
  });
  for (let i = 0; i < 70; i++) {
    const [x, y] = [random() * width, random() * height],
      tone = mix(landAt(y).ground[i % 2], i % 2 ? '#1c3040' : '#ffffff', 0.22),
      r = 50 + random() * 90;
    out += ellipse(x, y, r, r * 0.5, {fill: drawing.radial([0, tone, 0.6], [1, tone, 0])});
  }
  if (map.sea) out += drawSea(map.sea, width, height, random);
  const ribbon = (stroke, strokeWidth, more = {}) => path(line, {fill: 'none', stroke, strokeWidth, strokeLinecap: 'round', ...more}),
    edge = drawing.gradient([0, 0, 0, 1], [0.3, upper.way[1]], [0.44, lower.way[1]]),
    face = drawing.gradient([0, 0, 0, 1], [0.3, upper.way[0]], [0.44, lower.way[0]]);
  out += ribbon('#1d2a52', 66, {strokeOpacity: 0.16, transform: 'translate(4 8)'}) + ribbon(edge, 60) + ribbon(face, 50);
  out += map.steps
    ? ribbon(lower.way[1], 46, {strokeDasharray: '5 17', strokeLinecap: 'butt', strokeOpacity: 0.6})
    : ribbon(lower.way[1], 5, {strokeDasharray: '2 26', strokeOpacity: 0.35});
  for (const [x, y] of places) {
    const [light, dark] = (y < border ? upper : lower).way;
    out += ellipse(x, y + 4, 50, 32, {fill: dark}) + ellipse(x, y, 46, 28, {fill: mix(light, '#ffffff', 0.3)});
  }

  // Bosses wait beside every fifth battle. Each landmark takes the widest free ground of its picture.
  const lairs = map.open ? places.filter((_, i) => i % 5 === 4).map(([x, y]) => [x + (x < width / 2 ? -135 : 135), y + 50]) : [],
    landmarks = [],
    roomAt = (x, foot) => {
      const y = foot - 60;
      let room = Math.min(x + 15, (map.sea ? shoreAt(foot) : width) + 15 - x, ...[...lairs, ...landmarks].map(([a, b]) => Math.hypot(x - a, foot - b) - 75));
      while (room > 0 && [-45, 0, 45].some(up => nearWay(x, y + up, room + 22))) room -= 4;
      return room;
    };
  [lower, upper].forEach((land, k) => {
    const spots = [];
    for (let up = 110; up < map.height - 200; up += 15) for (let x = 80; x <= width - 80; x += 15) spots.push([x, height - map.height * k - up]);
    for (const landmark of land.landmarks ?? [])
      landmarks.push([...spots.map(spot => [roomAt(...spot), spot]).sort((a, b) => b[0] - a[0])[0][1], landmark]);
  });
  const isTaken = (x, y) =>
      (map.sea && x > shoreAt(y) - 30) || [...landmarks, ...lairs].some(([a, b]) => Math.abs(x - a) < 100 && y > b - 150 && y < b + 95),
    // Objects are drawn upwards from their foot, so those just below the road would cover it.
    hidesWay = (x, y) => [10, 60, 110].some(up => nearWay(x, y - up, up > 100 ? 60 : 84));
  const things = landmarks.map(landmark => [...landmark, 1]);
  const step = 84;
  for (let y = 40; y < height + 60; y += step * 0.8)
    for (let x = 10; x < width + 30; x += step) {
      const at = [x + (random() - 0.5) * 50, y + (random() - 0.5) * 44],
        land = landAt(at[1]);
      const [large, scale, choice] = [random() < 0.62, 0.85 + random() * 0.4, random()];
      if (isTaken(...at)) continue;
      if (large && !hidesWay(...at)) things.push([...at, land.things[Math.floor(choice * land.things.length)], scale]);
      else if (!nearWay(at[0], at[1], 50) && !nearWay(at[0], at[1] - 32, 52)) things.push([...at, land.small[Math.floor(choice * land.small.length)], scale]);
    }
  out += things
    .sort((a, b) => a[1] - b[1])
    .filter(([, y]) => (half === 1 ? y > map.height - 20 : y < map.height + 190))
    .map(([x, y, thing, scale]) => Pen.motif(drawing, x, y, 100, pen => put(pen, 0, 0, thing, scale), {shadow: false, outline: 2.2}))
    .join('');
  const k = box.w / width;
  drawing.add(group(out, {x: box.x, y: box.y - (half === 1 ? map.height * k : 0), scale: k}));
}
