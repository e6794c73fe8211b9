// Sky and sea behind the islands.
import {ell, g, pa, r1} from './lib.js';
export function cloud(D, x, y, k = 1, o = {}) {
  // far things have no outline; one gradient over the whole cloud
  const {a = 1, top = '#fff4dc', mid = '#ffd0b8', low = '#c58cc4'} = o;
  const B = [
    [-66, 0, 20],
    [-40, -12, 28],
    [-6, -24, 36],
    [34, -12, 30],
    [66, 0, 22],
    [-20, 2, 26],
    [16, 2, 26],
  ];
  const f = D.linU(
    [
      [0, top],
      [0.5, mid],
      [1, low],
    ],
    -30,
    -58,
    14,
    22,
    'cloud',
  );
  return g(
    B.map(([p, q, r]) => ell(p, q, r, r * 0.84, `fill="${f}"`)).join('') +
      pa('M-84 6Q-84 -4 -66 -4H66Q88 -4 88 7Q88 20 66 20H-66Q-84 20 -84 6Z', `fill="${f}"`) +
      pa(
        'M-62 -8A24 20 0 0 1 -44 -32M-34 -28A34 30 0 0 1 0 -50M22 -32A28 24 0 0 1 44 -35',
        'fill="none" stroke="#fffdf0" stroke-width="6" stroke-linecap="round" stroke-opacity=".75" filter="' + D.blur(1.2) + '"',
      ),
    {x, y, s: k, opacity: a},
  );
}
export function sky(D) {
  let s = `<rect width="720" height="300" fill="${D.lin(
    [
      [0, '#4b439a'],
      [0.3, '#8b5fb4'],
      [0.56, '#ea8a9c'],
      [0.78, '#ffb58a'],
      [1, '#ffe3a6'],
    ],
    'v',
    'sky',
  )}"/>`;
  s +=
    ell(
      118,
      232,
      330,
      170,
      `fill="${D.rad(
        [
          [0, '#fff2b8', 0.95],
          [0.22, '#ffdc90', 0.6],
          [1, '#ffb070', 0],
        ],
        [0.5, 0.5, 0.5],
        'glow',
      )}"`,
    ) +
    ell(118, 226, 64, 64, 'fill="#fff2bc" fill-opacity=".5"') +
    ell(
      118,
      226,
      46,
      46,
      `fill="${D.lin(
        [
          [0, '#fffef0'],
          [1, '#ffe58c'],
        ],
        'v',
        'sun',
      )}"`,
    );
  let st = '';
  for (const [x, y, r] of [
    [330, 92, 1.8],
    [470, 104, 1.5],
    [560, 86, 2],
    [250, 100, 1.4],
    [690, 112, 1.6],
    [410, 126, 1.3],
  ])
    st += ell(x, y, r, r, 'fill="#fff6dc" fill-opacity=".8"');
  return (
    s +
    st +
    cloud(D, 608, 160, 1.02) +
    cloud(D, 500, 214, 0.56, {a: 0.9}) +
    cloud(D, 268, 136, 0.6, {a: 0.92}) +
    cloud(D, 372, 196, 0.42, {a: 0.85}) +
    cloud(D, 16, 128, 0.7, {a: 0.9})
  );
}
export function sea(D) {
  let s = `<rect y="250" width="720" height="1030" fill="${D.lin(
    [
      [0, '#ffd9a0'],
      [0.022, '#f3bda6'],
      [0.075, '#8fb6c6'],
      [0.22, '#45a9cc'],
      [0.7, '#2b86c2'],
      [1, '#1a5fa4'],
    ],
    'v',
    'sea',
  )}"/>`;
  s +=
    pa('M-10 251L30 240Q56 228 84 241L128 251ZM548 251L592 238Q628 216 668 234L730 251Z', 'fill="#a5709f"') +
    pa('M592 238Q628 216 668 234L700 242Q640 236 592 238Z', 'fill="#f0a9a4" fill-opacity=".7"');
  s += g(
    [
      [118, 257, 86, 3],
      [112, 265, 64, 3],
      [130, 274, 74, 3.4],
      [104, 284, 46, 3.4],
      [128, 295, 54, 3.6],
      [100, 306, 28, 3.4],
    ]
      .map(([x, y, w, h]) => ell(x, y, w, h, 'fill="#fff6cc" fill-opacity=".85"'))
      .join(''),
    {filter: D.blur(0.7)},
  );
  const w = [
    [30, 1092],
    [70, 1150],
    [560, 1128],
    [676, 1060],
    [690, 1120],
    [420, 1144],
    [230, 1146],
    [640, 1156],
    [500, 1160],
    [330, 1160],
    [130, 1108],
    [660, 318],
    [700, 346],
    [600, 296],
    [20, 338],
    [24, 1040],
  ];
  return (
    s +
    pa(
      w
        .map(([x, y], i) => {
          const q = i % 3 ? 1 : 0.75;
          return `M${r1(x - 18 * q)} ${y}q${r1(9 * q)} ${r1(-6 * q)} ${r1(18 * q)} 0q${r1(9 * q)} ${r1(6 * q)} ${r1(18 * q)} 0`;
        })
        .join(''),
      'fill="none" stroke="#d2f7f4" stroke-width="3.2" stroke-linecap="round" stroke-opacity=".6"',
    )
  );
}
