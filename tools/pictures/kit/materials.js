// The colours of the game, and how they mix. A material has four tones from light to deep, and `line`, the colour of its outline.

const material = (light, base, dark, deep, line) => ({light, base, dark, deep, line});

export const ink = '#3d1c22'; // outline of a motif without a colour of its own
export const shade = '#2a1030'; // all shadows
export const veil = '#2a1436'; // half transparent strips and covers

export const materials = {
  wood: material('#f3bd78', '#d08c48', '#9c5b2c', '#6e3a1c', '#4a2414'),
  gold: material('#fff3a6', '#ffcc3f', '#ee9a1e', '#b5610f', '#6e3509'),
  paper: material('#fff9e8', '#fdecc8', '#eecf9b', '#c99a5e', '#8a5a30'),
  green: material('#c9f45f', '#74cf2a', '#46a016', '#2c7a10', '#1e540f'),
  blue: material('#9be8ff', '#3db2f5', '#1f80d2', '#155fa6', '#0f3f78'),
  red: material('#ffab8c', '#f65a45', '#cf342f', '#9c2027', '#641219'),
  yellow: material('#fff28c', '#ffc531', '#ec9317', '#bd650f', '#743a09'),
  orange: material('#ffd08a', '#ff9838', '#e4661c', '#ad4212', '#6b260c'),
  violet: material('#e3b1ff', '#aa66f2', '#7a3cc9', '#5a279c', '#371567'),
  pink: material('#ffd0e4', '#ff8fbe', '#d2508e', '#a03070', '#701442'),
  grey: material('#e4dfd8', '#bdb6ad', '#958d85', '#736b65', '#4c4541'),
  stone: material('#efe6ea', '#bfb3c0', '#857891', '#5d5070', '#41364f'),
  night: material('#6b4a6e', '#43284a', '#2c1833', '#201128', '#1d0f24'),
  royal: material('#8fb0ff', '#4867d8', '#2c3fa6', '#202c7c', '#161c52'),
  iron: material('#b9c2d0', '#7c8798', '#525c6e', '#3a4252', '#232935'),
  steel: material('#ffffff', '#d5dbe8', '#97a2b8', '#6a748c', '#343a52'),
  white: material('#ffffff', '#fffaf0', '#e2d6d8', '#b9a8b6', '#4a3350'),
  leaf: material('#c9ee62', '#6cc03a', '#33873a', '#20603c', '#1d4a30'),
  sand: material('#fff0bd', '#f8d88c', '#dfae62', '#b9814a', '#7c5030'),
  soil: material('#c98a54', '#9c6238', '#6c3f28', '#4c2a20', '#3a1f1c'),
  rock: material('#f0e6e6', '#b9aab6', '#80708a', '#5c4e6c', '#40344e'),
  grass: material('#d3f06a', '#86cf3f', '#479c34', '#2c7040', '#245234'),
  pine: material('#a5e07a', '#46a35a', '#22704e', '#175040', '#143c36'),
  blossom: material('#ffe0ea', '#ff9fc0', '#dd6598', '#a8437c', '#6e2858'),
  autumn: material('#ffe08a', '#f79a3c', '#cc5a2c', '#963a26', '#5a2018'),
  trunk: material('#d99c66', '#a3683c', '#704026', '#4e2a1e', '#3c2018'),
  marble: material('#ffffff', '#f2ece8', '#c4b6c8', '#9484a4', '#57466c'),
  copper: material('#ffd0a0', '#e08a4c', '#a8502c', '#74321c', '#46200f'),
  cloud: material('#ffffff', '#eef8ff', '#aed4f2', '#7aa8d8', '#5a86b8'),
  basalt: material('#8f5c66', '#5f3848', '#3c2136', '#2c1628', '#26121f'),
  snow: material('#ffffff', '#e4f4ff', '#9cc4e8', '#7aa4d0', '#3c5a86'),
  ice: material('#ffffff', '#a4e4ff', '#4c9ce0', '#3478bc', '#1f4c86'),
  terracotta: material('#f8c08c', '#d0824e', '#94502e', '#6c3820', '#46200f'),
  amethyst: material('#f0d0ff', '#b673f2', '#6f36b8', '#54289a', '#3c1a70'),
  turquoise: material('#e6fffb', '#62e2ee', '#2488c4', '#1c6ca4', '#14487c'),
  quartz: material('#ffe0f4', '#ff84cc', '#c23c9c', '#982c80', '#6a1c62'),
  amber: material('#fff0a8', '#ffb52e', '#d8661e', '#a84a18', '#6b260c'),
  moonstone: material('#ffffff', '#ccd4ee', '#8a92c4', '#666ea6', '#3c4276'),
  coral: material('#ffd0b8', '#ff8a78', '#d44c64', '#a83454', '#6a1c3c'),
  ruby: material('#ffb0a0', '#d8484c', '#94283c', '#701c34', '#480f24'),
  moor: material('#c4dc6a', '#7a9c40', '#46683a', '#345030', '#22362a'),
  dusk: material('#8cc49c', '#3f8a70', '#245a5c', '#1c4850', '#122c3c'),
  straw: material('#fff0a8', '#f2c95a', '#cf9234', '#9c6222', '#64390f'),
  berry: material('#ffc0dd', '#ff5fa2', '#cf2a78', '#9c1c5c', '#701442'),
  gem: material('#d6ffb8', '#4fdc62', '#169a52', '#0d6c46', '#0a4534'),
  crystal: material('#d4f7ff', '#4db8ff', '#2479d4', '#17569e', '#0f3f78'),
  bronze: material('#ffd2a4', '#d98d52', '#a25a2e', '#733a1c', '#47200f'),
  silver: material('#ffffff', '#cfd6e4', '#929db6', '#656f8a', '#39405a'),
  black: material('#8a8398', '#464055', '#2b2638', '#1b1726', '#120f1a'),
};

const element = (name, base, light, dark, accent, line) => ({name, base, light, dark, accent, line});

// The index is the element's number in the game's tables.
export const elements = [
  null,
  element('water', '#33a1f0', '#9be6ff', '#1a62b8', '#ffd98a', '#123c74'),
  element('fire', '#f2503a', '#ffa765', '#b02331', '#ffd23e', '#641425'),
  element('nature', '#62c23a', '#c4f06a', '#2f8a36', '#ff8fb8', '#1b5228'),
  element('air', '#a9dcf5', '#f2fcff', '#6aa3d6', '#ffc4a8', '#38618f'),
  element('earth', '#b9804c', '#ecc48c', '#7c4d2c', '#a9cf52', '#4c2b1a'),
  element('electric', '#ffd02e', '#fff6a0', '#e0920f', '#5a6cf0', '#7a4408'),
  element('magic', '#a562ec', '#e2b4ff', '#6a33b4', '#7ff0f2', '#3c1a70'),
  element('moon', '#b8c2de', '#f3f6ff', '#7682ae', '#ffeaa0', '#414a74'),
  element('sun', '#ffb32c', '#ffe98c', '#e47712', '#ff6a3c', '#7d3908'),
  element('war', '#b03038', '#ea7a6c', '#721a2c', '#c3cad8', '#420f1e'),
  element('king', '#8440b8', '#c98cf0', '#54237e', '#ffcc3f', '#31124e'),
  element('legendary', '#ff7fc0', '#fff0b8', '#5b6cf0', '#ffdc52', '#4a2a78'),
];
export const legendary = 12;
export const rainbow = [
  [0, '#ff7d94'],
  [0.25, '#ffbb55'],
  [0.48, '#a6e272'],
  [0.74, '#5cb4f8'],
  [1, '#a472f0'],
];

const channels = colour => [1, 3, 5].map(i => parseInt(colour.slice(i, i + 2), 16));

// The colour at share t (0 to 1) of the way from a to b.
export function mix(a, b, t) {
  const [from, to] = [channels(a), channels(b)];
  return (
    '#' +
    from
      .map((value, i) =>
        Math.round(value + (to[i] - value) * t)
          .toString(16)
          .padStart(2, '0'),
      )
      .join('')
  );
}

// A tone of the colour that is dark enough for white text: at most 35 % lightness.
export function underWhite(colour) {
  const all = channels(colour),
    light = (Math.min(...all) + Math.max(...all)) / 510;
  return mix('#000000', colour, Math.min(1, 0.35 / light));
}

for (const each of elements) if (each) each.deep = mix(each.dark, each.line, 0.5);
