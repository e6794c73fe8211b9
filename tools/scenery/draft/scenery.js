import {P, EL, mix, form, pa, ell, ellPath, rr, g, r1} from './lib.js';

export const N = {
  // nature colours
  grass: {light: '#d3f06a', base: '#86cf3f', dark: '#479c34', deep: '#2c7040', line: '#245234'},
  leaf: {light: '#c9ee62', base: '#6cc03a', dark: '#33873a', deep: '#20603c', line: '#1d4a30'},
  pine: {light: '#a5e07a', base: '#46a35a', dark: '#22704e', deep: '#175040', line: '#143c36'},
  pink: {light: '#ffe0ea', base: '#ff9fc0', dark: '#dd6598', deep: '#a8437c', line: '#6e2858'},
  sand: {light: '#fff0bd', base: '#f8d88c', dark: '#dfae62', deep: '#b9814a', line: '#7c5030'},
  soil: {light: '#c98a54', base: '#9c6238', dark: '#6c3f28', deep: '#4c2a20', line: '#3a1f1c'},
  rock: {light: '#f0e6e6', base: '#b9aab6', dark: '#80708a', deep: '#5c4e6c', line: '#40344e'},
  straw: {light: '#fff0a8', base: '#f2c95a', dark: '#cf9234', deep: '#9c6222', line: '#64390f'},
  trunk: {light: '#d99c66', base: '#a3683c', dark: '#704026', deep: '#4e2a1e', line: '#3c2018'},
};
// ---- isometric base ------------------------------------------------------
// Plot of a habitat: 512 x 312, foot on the lower edge. iso(u,v): u to the lower right, v to the lower left, both -1..1.
export const CX = 256,
  CY = 170,
  A = 246,
  B = 123;
export const iso = (u, v, z = 0) => [CX + ((u - v) * A) / 2, CY + ((u + v) * B) / 2 - z];
export function diamond(cx, cy, a, b, r = 0.16) {
  // rounded diamond, corners cut at the share r
  const p = [
    [cx, cy - b],
    [cx + a, cy],
    [cx, cy + b],
    [cx - a, cy],
  ];
  let d = '';
  for (let i = 0; i < 4; i++) {
    const q = p[i],
      n = p[(i + 1) % 4],
      o = p[(i + 3) % 4];
    const s = [q[0] + (o[0] - q[0]) * r, q[1] + (o[1] - q[1]) * r],
      e = [q[0] + (n[0] - q[0]) * r, q[1] + (n[1] - q[1]) * r];
    d += `${i ? 'L' : 'M'}${r1(s[0])} ${r1(s[1])}Q${r1(q[0])} ${r1(q[1])} ${r1(e[0])} ${r1(e[1])}`;
  }
  return d + 'Z';
}
export function plot(D, top, side, o = {}) {
  // raised ground with two side faces
  const {h = 14, a = A - 3, b = B - 3, cy = CY - 4} = o;
  const d = diamond(CX, cy, a, b),
    low = diamond(CX, cy + h, a, b);
  const half = x => D.clip(`<rect x="${x}" y="0" width="256" height="330"/>`, 'half');
  return (
    pa(low, `fill="${side.line}" stroke="${side.line}" stroke-width="5" stroke-linejoin="round"`) +
    pa(d, `fill="${side.line}" stroke="${side.line}" stroke-width="5"`) +
    `<g clip-path="${half(0)}">` +
    pa(
      low,
      `fill="${D.lin(
        [
          [0, side.base],
          [1, side.dark],
        ],
        'h',
        'sideL',
      )}"`,
    ) +
    `</g><g clip-path="${half(256)}">` +
    pa(
      low,
      `fill="${D.lin(
        [
          [0, side.deep],
          [1, side.dark],
        ],
        'h',
        'sideR',
      )}"`,
    ) +
    `</g>` +
    form(D, d, top, {sh: 10, hl: 5, lw: 0, dir: [0.15, 0.1, 0.8, 0.95], ...o})
  );
}
// ---- stones, plants ------------------------------------------------------
export function rock(D, x, y, w, h, c = N.rock, o = {}) {
  const k = (a, b) => `${r1(a * w)} ${r1(b * h)}`,
    v = o.v || 0;
  const S = [
    `M${k(-0.5, -0.06)}C${k(-0.54, -0.4)} ${k(-0.4, -0.66)} ${k(-0.2, -0.88)}C${k(-0.06, -1.04)} ${k(0.16, -1.02)} ${k(0.3, -0.84)}C${k(0.46, -0.62)} ${k(0.54, -0.34)} ${k(0.5, -0.06)}C${k(0.34, 0.08)} ${k(-0.34, 0.08)} ${k(-0.5, -0.06)}Z`,
    `M${k(-0.5, -0.05)}L${k(-0.42, -0.5)}Q${k(-0.36, -0.72)} ${k(-0.16, -0.82)}L${k(0.06, -0.98)}Q${k(0.2, -1.02)} ${k(0.28, -0.84)}L${k(0.48, -0.4)}Q${k(0.54, -0.2)} ${k(0.46, -0.04)}Q${k(0, 0.1)} ${k(-0.5, -0.05)}Z`,
  ][v % 2];
  const top = `M${k(-0.2, -0.88)}Q${k(0.08, -1.1)} ${k(0.3, -0.84)}L${k(0.1, -0.62)}L${k(-0.28, -0.54)}L${k(-0.42, -0.5)}Z`,
    right = `M${k(0.3, -0.84)}Q${k(0.54, -0.4)} ${k(0.5, 0)}L${k(0.14, 0.1)}L${k(0.1, -0.62)}Z`;
  return g(
    form(D, S, c, {
      sh: Math.min(7, w * 0.1),
      hl: Math.min(3, w * 0.06),
      lw: 2.4,
      inside:
        pa(right, `fill="${c.dark}" fill-opacity=".5"`) +
        pa(top, `fill="${c.light}" fill-opacity=".6"`) +
        (o.glow
          ? pa(
              `M${k(-0.3, 0)}L${k(-0.12, -0.34)}L${k(0.02, -0.2)}L${k(0.2, -0.5)}`,
              `fill="none" stroke="#ff9a2e" stroke-width="2.6" stroke-linecap="round" stroke-linejoin="round"`,
            )
          : ''),
    }),
    {x, y, s: o.flip ? undefined : 1, ...(o.flip ? {sx: -1, sy: 1} : {})},
  );
}
// Clump of leaves, cloud or smoke: balls [x,y,r] from back to front, each lit from the upper left
export function clump(D, balls, c, lw = 2.6, o = {}) {
  let s = '';
  for (const [x, y, r] of balls) s += ell(x, y, r + lw, r + lw, `fill="${c.line}"`);
  const f = D.rad(
    [
      [0, c.light],
      [0.42, c.base],
      [0.95, c.dark],
    ],
    [0.32, 0.26, 0.82],
    'leaves',
  );
  for (const [x, y, r] of balls) s += ell(x, y, r, r, `fill="${f}"`);
  if (o.tufts !== false)
    balls.forEach(([x, y, r], i) => {
      if (r > 9 && (balls.length < 7 || i % 3 !== 1))
        s +=
          pa(
            `M${r1(x - r * 0.55)} ${r1(y - r * 0.28)}q${r1(r * 0.16)} ${r1(-r * 0.3)} ${r1(r * 0.46)} ${r1(-r * 0.34)}`,
            `fill="none" stroke="${mix(c.light, '#ffffff', 0.35)}" stroke-width="${r1(Math.max(1.6, r * 0.1))}" stroke-linecap="round" stroke-opacity=".8"`,
          ) +
          pa(
            `M${r1(x + r * 0.1)} ${r1(y + r * 0.55)}q${r1(r * 0.3)} ${r1(-r * 0.04)} ${r1(r * 0.46)} ${r1(-r * 0.36)}`,
            `fill="none" stroke="${c.deep || c.dark}" stroke-width="${r1(Math.max(1.4, r * 0.09))}" stroke-linecap="round" stroke-opacity=".45"`,
          );
    });
  return s;
}
export const ground = (D, x, y, rx, ry = rx * 0.42, a = 0.34) =>
  ell(x + rx * 0.5, y + ry * 0.25, rx * 1.2, ry, `fill="#1d2a52" fill-opacity="${a}" filter="${D.blur(2)}"`);
export function roundTree(D, x, y, s = 1, c = N.leaf) {
  // foot at (x,y), about 84 x 98
  const t = form(D, 'M-8 -2C-5 -14 -6 -26 -12 -38L14 -38C8 -26 7 -14 11 -2C14 2 6 4 1 4C-5 4 -12 2 -8 -2Z', N.trunk, {
    sh: 4,
    hl: 2,
    lw: 2.4,
  });
  return g(
    ground(D, 0, 0, 30, 10) +
      t +
      clump(
        D,
        [
          [4, -74, 20],
          [-24, -54, 19],
          [27, -52, 19],
          [-10, -66, 20],
          [17, -62, 19],
          [-12, -44, 16],
          [13, -42, 17],
          [1, -54, 20],
        ],
        c,
      ),
    {x, y, s},
  );
}
export function pine(D, x, y, s = 1) {
  const c = N.pine,
    tier = (yy, w, h) =>
      form(
        D,
        `M0 ${yy - h}C${r1(w * 0.16)} ${r1(yy - h * 0.6)} ${r1(w * 0.34)} ${r1(yy - h * 0.25)} ${r1(w * 0.54)} ${yy - 4}C${r1(w * 0.56)} ${yy + 4} ${r1(w * 0.4)} ${yy + 4} ${r1(w * 0.3)} ${yy + 1}C${r1(w * 0.2)} ${yy + 8} ${r1(w * 0.06)} ${yy + 7} 0 ${yy + 2}C${r1(-w * 0.06)} ${yy + 7} ${r1(-w * 0.2)} ${yy + 8} ${r1(-w * 0.3)} ${yy + 1}C${r1(-w * 0.4)} ${yy + 4} ${r1(-w * 0.56)} ${yy + 4} ${r1(-w * 0.54)} ${yy - 4}C${r1(-w * 0.34)} ${r1(yy - h * 0.25)} ${r1(-w * 0.16)} ${r1(yy - h * 0.6)} 0 ${yy - h}Z`,
        c,
        {sh: 8, hl: 4, lw: 2.4},
      );
  return g(
    ground(D, 0, 0, 26, 9) +
      form(D, 'M-6 2L-5 -18L6 -18L7 2Q0 5 -6 2Z', N.trunk, {sh: 3, hl: 1.6}) +
      tier(-16, 64, 36) +
      tier(-38, 52, 34) +
      tier(-58, 38, 34),
    {x, y, s},
  );
}
export function palm(D, x, y, s = 1) {
  const leaf = (q, l = 1) =>
    g(
      form(D, 'M0 0C10 -14 30 -16 44 2C40 2 37 1 34 0C35 4 34 6 33 8C29 4 26 3 23 2C23 6 22 8 20 10C16 4 8 4 0 0Z', N.leaf, {
        sh: 4,
        hl: 2.4,
        lw: 2.2,
      }),
      {rot: q, s: l, x: -6, y: -62},
    );
  return g(
    ground(D, 0, 0, 20, 8) +
      form(D, 'M-7 0C-6 -22 -10 -42 -12 -62L-2 -62C-1 -42 3 -22 7 0Q0 4 -7 0Z', N.trunk, {
        sh: 4,
        hl: 2,
        inside: pa('M-14 -52h18M-13 -40h18M-11 -28h18M-10 -16h20', `stroke="${N.trunk.deep}" stroke-width="2" stroke-opacity=".55"`),
      }) +
      g(leaf(14), {sx: -1, sy: 1, x: -12}) +
      leaf(14) +
      g(leaf(-26, 0.95), {sx: -1, sy: 1, x: -12}) +
      leaf(-26, 0.95) +
      leaf(-84, 0.66) +
      ell(-9, -56, 5, 5, `fill="#a5602e" stroke="${N.trunk.line}" stroke-width="2"`) +
      ell(0, -54, 5, 5, `fill="#c07a3c" stroke="${N.trunk.line}" stroke-width="2"`),
    {x, y, s},
  );
}
export function bush(D, x, y, s = 1, c = N.leaf, fl) {
  let f = '';
  if (fl)
    for (const [a, b] of [
      [-15, -14],
      [2, -24],
      [15, -12],
      [-3, -8],
    ])
      f += flower(D, a, b, 0.55, fl);
  return g(
    ground(D, 0, 0, 26, 8) +
      clump(
        D,
        [
          [-16, -10, 12],
          [16, -10, 12],
          [0, -16, 15],
          [-6, -7, 10],
          [8, -7, 10],
        ],
        c,
      ) +
      f,
    {x, y, s},
  );
}
export function flower(D, x, y, s = 1, col = '#ff8fb8') {
  let p = '';
  for (let i = 0; i < 5; i++) {
    const a = -Math.PI / 2 + i * 1.2566;
    p += ell(Math.cos(a) * 5.6, Math.sin(a) * 5.6, 4.9, 4.9, `fill="${col}" stroke="${mix(col, '#5a1c4c', 0.55)}" stroke-width="1.6"`);
  }
  let q = '';
  for (let i = 0; i < 5; i++) {
    const a = -Math.PI / 2 + i * 1.2566;
    q += ell(Math.cos(a) * 5.6 - 0.6, Math.sin(a) * 5.6 - 0.8, 3.9, 3.9, `fill="${mix(col, '#ffffff', 0.22)}"`);
  }
  return g(p + q + ell(0, 0, 3.6, 3.6, 'fill="#ffd84a" stroke="#b5610f" stroke-width="1.2"'), {x, y, s});
}
export function tuft(x, y, s = 1, c = N.grass) {
  return (
    pa(
      'M-7 0C-7 -5 -9 -7 -10 -9C-6 -8 -4 -5 -3 -2C-3 -7 -2 -11 0 -14C2 -10 3 -6 2 -2C4 -6 7 -8 10 -9C8 -6 7 -3 6 0Z',
      `fill="${c.dark}" transform="translate(${r1(x)} ${r1(y)}) scale(${s})"`,
    ) +
    pa(
      'M-4 0C-4 -4 -6 -6 -7 -7C-3 -6 -2 -3 -1 -1C-1 -5 -1 -8 0 -11C2 -8 2 -4 1 0Z',
      `fill="${c.light}" fill-opacity=".75" transform="translate(${r1(x)} ${r1(y)}) scale(${s})"`,
    )
  );
}
export function reed(D, x, y, s = 1) {
  return g(
    pa(
      'M-8 0C-9 -20 -14 -34 -20 -42C-10 -36 -4 -20 -3 0ZM2 0C2 -26 6 -44 14 -56C12 -40 9 -20 8 0ZM-3 0C-4 -20 -4 -40 0 -52C3 -38 4 -18 3 0Z',
      `fill="${D.lin(
        [
          [0, N.leaf.light],
          [1, N.leaf.dark],
        ],
        'v',
        'reed',
      )}" stroke="${N.leaf.line}" stroke-width="2.2" stroke-linejoin="round"`,
    ) +
      pa(
        'M-11 0C-11 -18 -10 -40 -9 -60M9 0C10 -16 14 -34 19 -46',
        `fill="none" stroke="${N.leaf.line}" stroke-width="3" stroke-linecap="round"`,
      ) +
      rr(
        -13,
        -74,
        8,
        20,
        4,
        `fill="${D.lin(
          [
            [0, '#c98a54'],
            [1, '#7c4528'],
          ],
          'h',
          'cattail',
        )}" stroke="${N.trunk.line}" stroke-width="2"`,
      ) +
      g(
        rr(
          -4,
          -18,
          8,
          18,
          4,
          `fill="${D.lin(
            [
              [0, '#c98a54'],
              [1, '#7c4528'],
            ],
            'h',
            'cattail',
          )}" stroke="${N.trunk.line}" stroke-width="2"`,
        ),
        {x: 20, y: -44, rot: 18},
      ),
    {x, y, s},
  );
}
// crystal needle, foot at (0,0)
export function shard(D, x, y, w, h, c, rot = 0) {
  const d = `M${r1(-w / 2)} 0L${r1(-w * 0.5)} ${r1(-h * 0.72)}L${r1(-w * 0.08)} ${r1(-h)}L${r1(w * 0.5)} ${r1(-h * 0.66)}L${r1(w * 0.42)} 0Z`;
  return g(
    pa(d, `fill="${c.line}" stroke="${c.line}" stroke-width="4.6" stroke-linejoin="round"`) +
      pa(
        d,
        `fill="${D.lin(
          [
            [0, c.light],
            [0.55, c.base],
            [1, mix(c.base, c.dark, 0.5)],
          ],
          'v',
          'shard',
        )}"`,
      ) +
      pa(
        `M${r1(-w * 0.08)} ${r1(-h)}L${r1(w * 0.5)} ${r1(-h * 0.66)}L${r1(w * 0.42)} 0L${r1(w * 0.1)} 0L${r1(w * 0.08)} ${r1(-h * 0.6)}Z`,
        `fill="${c.dark}" fill-opacity=".62"`,
      ) +
      pa(
        `M${r1(-w * 0.5)} ${r1(-h * 0.72)}L${r1(-w * 0.08)} ${r1(-h)}L${r1(w * 0.08)} ${r1(-h * 0.6)}L${r1(-w * 0.3)} ${r1(-h * 0.52)}Z`,
        'fill="#ffffff" fill-opacity=".6"',
      ) +
      pa(
        `M${r1(-w * 0.3)} ${r1(-h * 0.46)}V${r1(-h * 0.16)}`,
        `stroke="#ffffff" stroke-width="${r1(Math.max(1.6, w * 0.1))}" stroke-linecap="round" stroke-opacity=".8"`,
      ),
    {x, y, rot},
  );
}
export function flame(D, x, y, s = 1) {
  return g(
    pa(
      'M0 0C-14 0 -17 -12 -12 -21C-10 -17 -8 -16 -6 -16C-8 -26 -2 -34 5 -40C4 -30 14 -24 14 -12C14 -4 8 0 0 0Z',
      `fill="#ff6a2c" stroke="#8c1f22" stroke-width="2.4" stroke-linejoin="round"`,
    ) +
      pa('M0 -1C-9 -1 -10 -9 -7 -14C-4 -12 -3 -14 -2 -22C4 -18 9 -12 8 -7C7 -3 4 -1 0 -1Z', 'fill="#ffd23e"') +
      pa('M0 -2C-4 -2 -5 -6 -3 -9C0 -8 1 -10 2 -12C5 -8 4 -2 0 -2Z', 'fill="#fffbd0"'),
    {x, y, s},
  );
}
// ---- habitats: {body, front}, both on the 512 x 312 plot -------------------
export function water(D) {
  const st = {light: '#f4eadf', base: '#c9b7b0', dark: '#8f7c88', deep: '#66566c', line: '#40344e'};
  const pool = diamond(CX, CY - 2, A - 34, B - 19, 0.2);
  const wc = {light: '#aaf6f2', base: '#3fc3ee', dark: '#1c74c8', line: '#17508c'};
  let b = plot(D, {...N.sand, light: '#fff3cf', base: '#f0d59a', dark: '#cfa066'}, st);
  b += form(D, pool, wc, {
    sh: 0,
    hl: 0,
    lw: 3,
    fill: D.lin(
      [
        [0, '#9df4ee'],
        [0.3, '#4fd0f0'],
        [0.7, '#2a9ae6'],
        [1, '#1b6cc6'],
      ],
      [0.25, 0, 0.65, 1],
      'pool',
    ),
    inside:
      pa(pool, `fill="none" stroke="#0f4f92" stroke-opacity=".5" stroke-width="18" transform="translate(5 7)" filter="${D.blur(4)}"`) +
      pa(pool, `fill="none" stroke="#d2fff4" stroke-opacity=".85" stroke-width="5" transform="translate(-1 -3)"`) +
      pa(
        'M150 176q16 8 34 0M300 214q18 9 40 0M330 150q14 7 30 0M214 234q14 7 30 0M180 134q10 5 22 0M392 182q10 5 20 0',
        `fill="none" stroke="#e9ffff" stroke-width="3.4" stroke-linecap="round" stroke-opacity=".8"`,
      ),
  });
  // spring in the rocks behind
  b += rock(D, 196, 98, 70, 66, N.rock, {v: 1}) + rock(D, 318, 98, 72, 70, N.rock, {v: 0});
  b += rock(D, 258, 82, 98, 78, N.rock, {v: 1});
  const fall = 'M240 32C250 26 268 26 276 33C280 60 284 84 288 104C270 114 244 114 228 104C234 82 238 56 240 32Z';
  b += form(
    D,
    fall,
    {light: '#ffffff', base: '#a8ecff', dark: '#4db4ee', line: '#1f6fb0'},
    {
      sh: 6,
      hl: 3,
      lw: 2.4,
      inside: pa(
        'M250 34C248 60 244 84 240 108M262 32C262 60 262 86 262 112M271 36C274 62 276 84 280 106',
        'fill="none" stroke="#ffffff" stroke-width="4" stroke-opacity=".85"',
      ),
    },
  );
  b += clump(
    D,
    [
      [226, 108, 9],
      [290, 108, 9],
      [246, 113, 10],
      [270, 113, 10],
    ],
    {light: '#ffffff', base: '#e4fbff', dark: '#9fdcf4', line: '#4f9fd0'},
    2,
    {tufts: false},
  );
  b += rock(D, 150, 116, 46, 32, N.rock, {v: 0}) + rock(D, 366, 118, 52, 40, N.rock, {v: 1});
  b += reed(D, 404, 138, 0.9) + reed(D, 112, 140, 0.72);
  const pad = (x, y, s, f) =>
    g(
      ell(0, 4, 30, 13, 'fill="#0f4f92" fill-opacity=".4"') +
        form(D, 'M0 0L26 -7C34 3 18 13 0 13C-18 13 -31 6 -30 -2C-28 -10 -14 -14 0 -14C8 -14 15 -13 20 -11Z', N.leaf, {
          sh: 4,
          hl: 3,
          lw: 2.2,
        }) +
        (f
          ? g(
              pa(
                'M0 0C-14 -2 -16 -12 -14 -15C-9 -14 -7 -12 -5 -10C-5 -16 -2 -21 0 -23C3 -21 5 -16 5 -10C7 -12 10 -14 14 -15C16 -11 14 -2 0 0Z',
                `fill="${D.lin(
                  [
                    [0, '#ffe3ee'],
                    [1, '#ff7fae'],
                  ],
                  'v',
                  'lotus',
                )}" stroke="#8f2a5c" stroke-width="2.2" stroke-linejoin="round"`,
              ),
              {y: -1},
            )
          : ''),
      {x, y, s},
    );
  b += pad(170, 200, 0.95, 1) + pad(356, 178, 0.8, 0);
  // front rim
  let f =
    rock(D, 44, 186, 44, 30, N.rock, {v: 0}) +
    rock(D, 92, 212, 50, 36, N.rock, {v: 1}) +
    rock(D, 138, 232, 40, 26, N.rock, {v: 0}) +
    rock(D, 470, 184, 42, 30, N.rock, {v: 1}) +
    rock(D, 426, 208, 48, 34, N.rock, {v: 0}) +
    rock(D, 380, 230, 40, 26, N.rock, {v: 1}) +
    reed(D, 70, 206, 0.62) +
    rock(D, 196, 262, 48, 30, N.rock, {v: 1}) +
    rock(D, 322, 260, 46, 30, N.rock, {v: 0}) +
    rock(D, 258, 288, 58, 34, N.rock, {v: 1}) +
    g(
      form(
        D,
        'M0 0C-18 -2 -20 -18 0 -22C20 -18 18 -2 0 0Z',
        {light: '#fff0ea', base: '#ffb3a0', dark: '#dd6f74', line: '#7c2f4a'},
        {sh: 4, hl: 2, inside: pa('M0 0L-11 -17M0 0L-4 -21M0 0L4 -21M0 0L11 -17', 'stroke="#b8506a" stroke-width="1.8"')},
      ),
      {x: 226, y: 279, s: 0.9},
    );
  return {body: b, front: f};
}
export function fire(D) {
  const bs = {light: '#a06a72', base: '#6c4050', dark: '#44263a', deep: '#301a2c', line: '#26121f'},
    ash = {light: '#8f5c66', base: '#5f3848', dark: '#3c2136', deep: '#2c1628', line: '#26121f'};
  let b = plot(D, bs, {...ash, base: '#7c3c3c', dark: '#4c2030', deep: '#38162a'}, {ha: 0.5});
  // glowing cracks
  b +=
    pa(
      'M84 176L120 168L138 182L172 176M150 224L180 214L196 226M344 236L368 220L396 222M420 168L394 158L380 166M300 74L322 88L316 100',
      `fill="none" stroke="#b8242c" stroke-width="7" stroke-linecap="round" stroke-linejoin="round" stroke-opacity=".8"`,
    ) +
    pa(
      'M84 176L120 168L138 182L172 176M150 224L180 214L196 226M344 236L368 220L396 222M420 168L394 158L380 166M300 74L322 88L316 100',
      `fill="none" stroke="#ffb23a" stroke-width="2.8" stroke-linecap="round" stroke-linejoin="round"`,
    );
  // pool
  const pool = 'M176 186C170 162 214 146 262 146C318 144 370 158 366 186C364 212 318 232 266 230C214 230 180 212 176 186Z';
  b +=
    pa(pool, `fill="none" stroke="#ff7a2a" stroke-opacity=".5" stroke-width="26" filter="${D.blur(7)}"`) +
    pa(pool, `fill="${ash.line}" stroke="${ash.line}" stroke-width="12"`) +
    pa(pool, `fill="none" stroke="${bs.light}" stroke-width="5" transform="translate(0 -2)"`);
  b += form(
    D,
    pool,
    {light: '#fff7b0', base: '#ffae2c', dark: '#e2401e', line: '#5c1420'},
    {
      sh: 0,
      hl: 0,
      lw: 3,
      fill: D.rad(
        [
          [0, '#fff6a4'],
          [0.4, '#ffc638'],
          [0.75, '#ff7a24'],
          [1, '#dd3420'],
        ],
        [0.45, 0.4, 0.62],
        'lava',
      ),
      inside:
        pa(pool, `fill="none" stroke="#8c1420" stroke-opacity=".6" stroke-width="12" transform="translate(3 6)" filter="${D.blur(3)}"`) +
        pa(
          'M212 176q20 8 42 0M282 200q18 8 38 0M300 168q12 5 26 0',
          'fill="none" stroke="#fffbd8" stroke-width="4" stroke-linecap="round" stroke-opacity=".85"',
        ) +
        ell(236, 204, 8, 5, 'fill="#fffbd8" fill-opacity=".7"') +
        ell(334, 184, 6, 4, 'fill="#fffbd8" fill-opacity=".6"'),
    },
  );
  // volcano behind
  const cone = 'M120 138C150 120 176 70 196 30C206 20 262 18 276 28C296 68 326 116 366 132C340 158 156 162 120 138Z';
  b += form(
    D,
    cone,
    {light: '#b0747a', base: '#74424f', dark: '#43233a', line: '#26121f'},
    {
      sh: 16,
      hl: 6,
      lw: 3,
      inside:
        pa('M276 28C296 68 326 116 366 132L300 160C290 120 270 70 252 30Z', 'fill="#2f1530" fill-opacity=".42"') +
        pa(
          'M170 92L156 128M186 66L180 86M318 96L336 126',
          'stroke="#2f1530" stroke-opacity=".5" stroke-width="5" stroke-linecap="round" fill="none"',
        ),
    },
  );
  b +=
    pa(
      'M208 32C206 56 224 64 220 92C216 118 236 128 238 152C250 158 268 156 276 150C276 126 258 118 262 94C264 72 270 52 264 30Z',
      `fill="${D.lin(
        [
          [0, '#fff29a'],
          [0.35, '#ffb52e'],
          [1, '#ff7a24'],
        ],
        'v',
        'stream',
      )}" stroke="#8c1f22" stroke-width="3" stroke-linejoin="round"`,
    ) +
    pa(
      'M226 38C226 58 238 70 236 94C234 118 250 128 254 148',
      'fill="none" stroke="#fffbd0" stroke-width="6" stroke-linecap="round" stroke-opacity=".8"',
    );
  b += ell(236, 29, 40, 11, `fill="#ff8a2a" stroke="#5c1420" stroke-width="3"`) + ell(236, 30, 31, 7, 'fill="#ffe76a"');
  b +=
    rock(D, 92, 150, 44, 46, ash, {v: 1, glow: 1}) +
    rock(D, 398, 150, 50, 58, ash, {v: 0, glow: 1}) +
    rock(D, 430, 166, 34, 30, ash, {v: 1});
  b += flame(D, 132, 172, 0.7) + flame(D, 420, 182, 0.6);
  const spike = (x, y, h, k = 1, gl = 0) =>
    g(
      form(D, `M-20 2C-16 -${r1(h * 0.4)} -10 -${r1(h * 0.75)} -2 -${h}C6 -${r1(h * 0.7)} 16 -${r1(h * 0.4)} 21 2Q0 9 -20 2Z`, ash, {
        sh: 7,
        hl: 3,
        lw: 2.6,
        inside:
          pa(`M-2 -${h}C6 -${r1(h * 0.7)} 16 -${r1(h * 0.4)} 21 4L4 6Z`, 'fill="#2a1228" fill-opacity=".5"') +
          (gl
            ? pa(
                `M-10 0L-4 -${r1(h * 0.3)}L2 -${r1(h * 0.18)}L6 -${r1(h * 0.46)}`,
                'stroke="#ff9a2e" stroke-width="2.8" fill="none" stroke-linecap="round" stroke-linejoin="round"',
              )
            : ''),
      }),
      {x, y, s: k},
    );
  let f =
    spike(40, 182, 36, 0.9) +
    spike(80, 204, 50, 1, 1) +
    spike(122, 224, 34, 0.9) +
    flame(D, 160, 240, 0.72) +
    spike(472, 182, 34, 0.9) +
    spike(434, 202, 52, 1, 1) +
    spike(394, 224, 36, 0.9) +
    spike(198, 262, 42, 1) +
    flame(D, 356, 240, 0.66) +
    spike(318, 262, 44, 1, 1) +
    spike(258, 290, 34, 1.1, 1);
  return {body: b, front: f};
}
export function nature(D) {
  const top = {light: '#a6e463', base: '#55b845', dark: '#26823f', line: N.leaf.line};
  let b = plot(D, top, N.soil);
  // clearing, path
  const cl = 'M150 186C146 156 204 142 262 142C326 142 374 158 368 188C364 216 318 232 262 232C204 232 154 214 150 186Z';
  b +=
    pa(cl, `fill="#e9d08c" stroke="#2f8a3e" stroke-width="7" stroke-opacity=".7"`) +
    pa(
      cl,
      `fill="none" stroke="#a9814a" stroke-opacity=".3" stroke-width="10" transform="translate(4 5)" filter="${D.blur(4)}" clip-path="${D.clip(pa(cl))}"`,
    ) +
    ell(210, 180, 7, 3.4, 'fill="#b9975a" fill-opacity=".6"') +
    ell(304, 204, 9, 4, 'fill="#b9975a" fill-opacity=".6"') +
    ell(320, 170, 6, 3, 'fill="#b9975a" fill-opacity=".6"');
  b += tuft(120, 178, 1) + tuft(392, 196, 1) + tuft(232, 258, 0.9) + tuft(308, 254, 0.8);
  // jungle behind
  const big = (x, y, s, q) =>
    g(
      form(D, 'M0 0C-20 -16 -24 -46 -2 -74C22 -50 22 -18 0 0Z', N.leaf, {
        sh: 6,
        hl: 3,
        lw: 2.6,
        inside: pa(
          'M0 0C-2 -24 -2 -44 -2 -66M-1 -20L-14 -32M-1 -20L12 -32M-2 -38L-14 -50M-2 -38L11 -50',
          `fill="none" stroke="${N.leaf.deep}" stroke-opacity=".55" stroke-width="2.4" stroke-linecap="round"`,
        ),
      }),
      {x, y, s, rot: q},
    );
  b +=
    big(200, 118, 0.8, -30) +
    big(316, 118, 0.8, 32) +
    big(192, 122, 0.7, -66) +
    big(324, 122, 0.7, 66) +
    big(124, 146, 0.66, -46) +
    big(126, 146, 0.7, 6) +
    big(132, 146, 0.6, 48) +
    big(396, 146, 0.66, -44) +
    big(398, 146, 0.72, 2) +
    big(402, 146, 0.64, 46);
  b += form(D, 'M236 118C244 96 242 70 232 50L282 50C272 72 272 96 284 118C288 126 268 130 258 130C246 130 232 126 236 118Z', N.trunk, {
    sh: 8,
    hl: 4,
    lw: 2.8,
    inside:
      pa(
        'M250 66C252 84 252 100 248 116M264 62C262 80 264 100 268 116',
        `fill="none" stroke="${N.trunk.deep}" stroke-opacity=".45" stroke-width="3" stroke-linecap="round"`,
      ) + ell(259, 92, 7, 10, `fill="${N.trunk.deep}"`),
  });
  b += clump(
    D,
    [
      [258, 30, 26],
      [214, 44, 25],
      [304, 42, 26],
      [184, 58, 18],
      [334, 58, 18],
      [236, 50, 25],
      [282, 50, 25],
      [258, 58, 20],
    ],
    N.leaf,
    2.8,
  );
  b += bush(D, 124, 150, 1, N.leaf) + bush(D, 396, 150, 1.05, N.leaf, '#ff8fb8');
  for (const [x, y, r] of [
    [206, 34, 5],
    [300, 30, 5],
    [262, 20, 5],
    [236, 66, 5],
    [322, 62, 5],
  ])
    b += ell(x, y, r, r, 'fill="#ff7a6a" stroke="#8c2a34" stroke-width="2"') + ell(x - 1.4, y - 1.6, 1.6, 1.6, 'fill="#ffffff"');
  // mushrooms
  const mush = (x, y, s) =>
    g(
      form(
        D,
        'M-6 0C-5 -8 -5 -12 -7 -16L7 -16C5 -12 5 -8 6 0Q0 4 -6 0Z',
        {light: '#ffffff', base: '#ffeccb', dark: '#d9a876', line: '#6e3a2c'},
        {sh: 3, hl: 1, lw: 2},
      ) +
        form(
          D,
          'M-18 -14C-18 -30 -8 -36 0 -36C8 -36 18 -30 18 -14C10 -10 -10 -10 -18 -14Z',
          {light: '#ffb09a', base: '#f4544a', dark: '#b8283a', line: '#641425'},
          {
            sh: 5,
            hl: 3,
            lw: 2.2,
            inside: ell(-7, -24, 4, 4, 'fill="#ffffff"') + ell(6, -29, 3.4, 3, 'fill="#ffffff"') + ell(9, -18, 3.6, 3.6, 'fill="#ffffff"'),
          },
        ),
      {x, y, s},
    );
  let f =
    bush(D, 44, 188, 0.84, N.leaf) +
    bush(D, 88, 212, 0.95, N.leaf, '#ffb04a') +
    tuft(126, 232, 1.3) +
    mush(150, 242, 0.8) +
    mush(132, 240, 0.55) +
    bush(D, 470, 188, 0.84, N.leaf) +
    bush(D, 426, 212, 0.95, N.leaf, '#ff8fb8') +
    tuft(384, 234, 1.3) +
    bush(D, 196, 268, 0.86, N.leaf) +
    bush(D, 322, 268, 0.86, N.leaf, '#ffffff') +
    flower(D, 360, 250, 1, '#ff8fb8') +
    flower(D, 376, 244, 0.8, '#ffffff') +
    bush(D, 258, 296, 0.95, N.leaf, '#ff8fb8');
  return {body: b, front: f};
}
export function magic(D) {
  const top = {light: '#d2a8fa', base: '#9464dc', dark: '#5c36a8', line: '#331a64'},
    side = {base: '#7a55b4', dark: '#4c2f86', deep: '#38206a', line: '#2c1458'};
  const v = {light: '#f0d0ff', base: '#b673f2', dark: '#6f36b8', line: '#3c1a70'},
    c = {light: '#e6fffb', base: '#62e2ee', dark: '#2488c4', line: '#14487c'},
    pk = {light: '#ffe0f4', base: '#ff84cc', dark: '#c23c9c', line: '#6a1c62'};
  let b = plot(D, top, side);
  b +=
    ell(256, 188, 108, 52, `fill="#7df4f4" fill-opacity=".35" filter="${D.blur(10)}"`) +
    ell(256, 188, 98, 47, `fill="#6a3fc0" stroke="#3a1a78" stroke-width="5"`) +
    ell(
      256,
      188,
      98,
      47,
      `fill="${D.rad(
        [
          [0, '#c8fff6'],
          [0.35, '#74e0f0'],
          [0.75, '#7a6ae6'],
          [1, '#6a3fc0'],
        ],
        [0.5, 0.5, 0.55],
        'portal',
      )}" stroke="#a5fff2" stroke-width="3"`,
    ) +
    ell(256, 188, 72, 34, 'fill="none" stroke="#f2ffff" stroke-width="2.6" stroke-opacity=".85"') +
    pa(
      'M256 188C256 182 268 182 270 189C272 200 242 202 236 190C230 172 276 166 292 182',
      'fill="none" stroke="#f2ffff" stroke-width="3" stroke-opacity=".85" stroke-linecap="round"',
    ) +
    pa(
      'M190 188h-10M332 188h-10M256 156v-5M256 225v-5M210 165l-6 -4M302 165l6 -4M210 211l-6 4M302 211l6 4',
      'fill="none" stroke="#f2ffff" stroke-width="3" stroke-linecap="round" stroke-opacity=".85"',
    );
  const sp = (x, y, r, a = 1) =>
    pa(
      `M${x} ${y - r}Q${x + r * 0.14} ${y - r * 0.14} ${x + r} ${y}Q${x + r * 0.14} ${y + r * 0.14} ${x} ${y + r}Q${x - r * 0.14} ${y + r * 0.14} ${x - r} ${y}Q${x - r * 0.14} ${y - r * 0.14} ${x} ${y - r}Z`,
      `fill="#fffbe0" fill-opacity="${a}"`,
    );
  b += sp(112, 188, 7, 0.9) + sp(150, 222, 6, 0.8) + sp(396, 206, 7, 0.9) + sp(360, 228, 5, 0.8) + sp(420, 176, 5, 0.7);
  b += ell(262, 112, 92, 20, 'fill="#2c1458" fill-opacity=".4" filter="' + D.blur(4) + '"');
  b +=
    shard(D, 206, 112, 34, 74, v, -20) +
    shard(D, 322, 112, 36, 78, v, 18) +
    shard(D, 232, 114, 38, 98, c, -6) +
    shard(D, 296, 114, 38, 92, pk, 8) +
    shard(D, 264, 118, 50, 114, v, 1) +
    shard(D, 188, 122, 24, 42, pk, -28) +
    shard(D, 340, 124, 26, 46, c, 28) +
    shard(D, 240, 124, 22, 36, pk, -8) +
    shard(D, 292, 126, 24, 40, v, 10);
  b +=
    shard(D, 106, 158, 24, 56, v, -8) +
    shard(D, 126, 164, 18, 34, c, 14) +
    shard(D, 410, 158, 26, 60, pk, 8) +
    shard(D, 388, 166, 18, 36, v, -12);
  b += sp(256, 18, 0) + sp(170, 60, 8) + sp(360, 54, 9) + sp(80, 118, 6) + sp(440, 112, 6);
  const moss = {light: '#e8c4ff', base: '#ab78ee', dark: '#6a3cb8', deep: '#4c2a92', line: '#331a64'};
  let f =
    bush(D, 44, 188, 0.8, moss) +
    shard(D, 82, 208, 20, 44, c, -8) +
    bush(D, 106, 222, 0.8, moss) +
    shard(D, 144, 238, 18, 32, v, 10) +
    bush(D, 470, 188, 0.8, moss) +
    shard(D, 430, 208, 20, 44, v, 8) +
    bush(D, 406, 224, 0.8, moss) +
    shard(D, 370, 240, 18, 32, pk, -10) +
    bush(D, 200, 268, 0.84, moss) +
    shard(D, 228, 276, 16, 28, pk, -8) +
    bush(D, 318, 268, 0.84, moss) +
    shard(D, 284, 280, 18, 34, c, 8) +
    bush(D, 256, 296, 0.9, moss) +
    sp(66, 176, 6) +
    sp(446, 176, 6) +
    sp(256, 262, 6);
  return {body: b, front: f};
}
// ---- nursery 512 x 400, farm 384 x 300 --------------------------------------
export function egg(D, x, y, s, c, spot) {
  const d = 'M0 0C-26 0 -36 -20 -34 -40C-32 -66 -16 -88 0 -88C16 -88 32 -66 34 -40C36 -20 26 0 0 0Z';
  return g(
    form(D, d, c, {
      sh: 12,
      hl: 6,
      lw: 3,
      inside:
        ell(-18, -30, 9, 11, `fill="${spot}"`) +
        ell(14, -58, 9, 11, `fill="${spot}"`) +
        ell(18, -20, 10, 9, `fill="${spot}"`) +
        ell(-12, -68, 6, 7, `fill="${spot}"`) +
        ell(0, -40, 5, 6, `fill="${spot}"`),
    }) + ell(-15, -60, 6, 12, 'fill="#ffffff" fill-opacity=".75" transform="rotate(20 -15 -60)"'),
    {x, y, s},
  );
}
export function nursery(D) {
  const c = N.straw;
  const y0 = 88; // plot 512 x 312 stands on the lower edge of 400
  let b = g(plot(D, {...N.grass, light: '#dcf27c', base: '#9bd650', dark: '#58a53c'}, N.soil), {y: y0});
  for (const [x, y, r] of [
    [312, 276, 84],
    [214, 304, 84],
    [398, 312, 80],
  ])
    b += ell(x, y, r, r * 0.4, `fill="#1d4a3a" fill-opacity=".3" filter="${D.blur(5)}"`);
  // drums of woven straw; the hollows lie at (286,100), (186,160) and (368,202)
  b += drum(D, 286, 100, 74, 166) + drum(D, 186, 160, 74, 136) + drum(D, 368, 202, 74, 100);
  b += bush(D, 92, 282, 0.9, N.leaf, '#ff8fb8') + bush(D, 276, 372, 0.9, N.leaf, '#ffffff') + tuft(312, 344, 1.5) + tuft(140, 322, 1.4);
  return b;
}
function drum(D, x, y, r, h, e) {
  // hollow at (x,y), foot h below
  const c = N.straw,
    ry = r * 0.36,
    q = r * 0.84;
  const wall = `M${-r} 0C${r1(-r * 0.98)} ${r1(h * 0.4)} ${r1(-q)} ${r1(h * 0.7)} ${r1(-q)} ${r1(h - 6)}C${r1(-q * 0.7)} ${r1(h + ry * 0.9)} ${r1(q * 0.7)} ${r1(h + ry * 0.9)} ${r1(q)} ${r1(h - 6)}C${r1(q)} ${r1(h * 0.7)} ${r1(r * 0.98)} ${r1(h * 0.4)} ${r} 0Z`;
  let w = '';
  for (let z = 34; z < h + 10; z += 17) {
    const rr_ = r - (r - q) * Math.min(1, z / h);
    w += `M${r1(-rr_)} ${z}Q0 ${r1(z + ry * 1.5)} ${r1(rr_)} ${z}`;
  }
  let k = '';
  for (let z = 26, i = 0; z < h + 20; z += 17, i++)
    for (let t = -4; t <= 4; t++) {
      const u = ((t + (i % 2) * 0.5) / 4.6) * r;
      k += `M${r1(u)} ${r1(z + ry * 0.75 * (1 - (u / r) ** 2) + 3)}l5 10`;
    }
  const band = z =>
    pa(`M${r1(-r * 0.95)} ${z}Q0 ${r1(z + ry * 1.55)} ${r1(r * 0.95)} ${z}`, 'fill="none" stroke="#7c3320" stroke-width="11"') +
    pa(`M${r1(-r * 0.95)} ${z}Q0 ${r1(z + ry * 1.55)} ${r1(r * 0.95)} ${z}`, 'fill="none" stroke="#e2603c" stroke-width="6.5"');
  return g(
    form(
      D,
      wall,
      {...c, base: '#efc255'},
      {
        sh: 16,
        hl: 5,
        lw: 3,
        dir: 'h',
        inside:
          pa(w, `fill="none" stroke="${c.deep}" stroke-opacity=".5" stroke-width="2.6"`) +
          pa(k, `stroke="${c.deep}" stroke-opacity=".32" stroke-width="2.6" stroke-linecap="round"`) +
          band(h * 0.62),
      },
    ) +
      form(
        D,
        ellPath(0, 0, r + 5, ry + 5),
        {...c, base: '#f6cf66'},
        {sh: 5, hl: 4, lw: 3, inside: ell(0, 2, r - 14, ry - 6, 'fill="#5c3312"') + ell(0, 6, r - 16, ry - 9, 'fill="#8f5822"')},
      ) +
      (e || '') +
      form(
        D,
        `M${-r - 5} 2C${r1(-r * 0.7)} ${r1(ry * 0.9)} ${r1(-r * 0.4)} ${r1(ry * 0.86)} 0 ${r1(ry * 0.86)}C${r1(r * 0.4)} ${r1(ry * 0.86)} ${r1(r * 0.7)} ${r1(ry * 0.9)} ${r + 5} 2C${r + 10} 14 ${r1(r * 0.8)} ${r1(ry + 14)} 0 ${r1(ry + 16)}C${r1(-r * 0.8)} ${r1(ry + 14)} ${-r - 10} 14 ${-r - 5} 2Z`,
        c,
        {
          sh: 6,
          hl: 4,
          lw: 3,
          inside: pa(
            `M${-r + 4} 14l16 10M${-r + 24} 22l18 6M${-r * 0.3} 26l18 5M${r * 0.1} 32l18 -5M${r * 0.45} 28l16 -8M${r * 0.75} 20l12 -10`,
            `stroke="${c.deep}" stroke-opacity=".5" stroke-width="2.6" stroke-linecap="round"`,
          ),
        },
      ),
    {x, y},
  );
}
export function farm(D) {
  // 512 x 312 plot, drawn at 3/4 of a habitat
  let b = plot(D, {...N.grass, light: '#dcf27c', base: '#9bd650', dark: '#58a53c'}, N.soil);
  const quad = (u0, v0, u1, v1, z = 0) => {
    const p = [iso(u0, v0, z), iso(u1, v0, z), iso(u1, v1, z), iso(u0, v1, z)];
    return 'M' + p.map(q => q.map(r1).join(' ')).join('L') + 'Z';
  };
  const field = quad(-0.3, -0.78, 0.82, 0.82);
  b +=
    pa(field, `fill="${N.soil.line}" stroke="${N.soil.line}" stroke-width="7" stroke-linejoin="round"`) +
    form(D, field, {...N.soil, light: '#d99a62', base: '#a86a3e', dark: '#74452c'}, {sh: 8, hl: 4, lw: 0});
  // rows of berries
  for (let i = 0; i < 5; i++) {
    const u = -0.16 + i * 0.21;
    const a = iso(u, -0.7),
      e = iso(u, 0.74);
    b +=
      pa(`M${r1(a[0])} ${r1(a[1])}L${r1(e[0])} ${r1(e[1])}`, `stroke="${N.soil.deep}" stroke-width="15" stroke-linecap="round"`) +
      pa(`M${r1(a[0])} ${r1(a[1] - 2.5)}L${r1(e[0])} ${r1(e[1] - 2.5)}`, `stroke="#c08050" stroke-width="9" stroke-linecap="round"`);
  }
  for (let i = 0; i < 5; i++)
    for (let j = 0; j < 6; j++) {
      const u = -0.16 + i * 0.21,
        v = -0.62 + j * 0.255,
        p = iso(u, v);
      b += g(
        clump(
          D,
          [
            [-6, -6, 7],
            [6, -6, 7],
            [0, -11, 8],
          ],
          N.leaf,
          2.2,
          {tufts: false},
        ) +
          ell(-5, -5, 3.6, 3.6, 'fill="#ff5fa2" stroke="#8f1f5c" stroke-width="1.4"') +
          ell(5, -8, 3.6, 3.6, 'fill="#ff5fa2" stroke="#8f1f5c" stroke-width="1.4"'),
        {x: p[0], y: p[1], s: 1.1},
      );
    }
  // barn on the back left edge
  const X = (u, v, z) => iso(u, v, z).map(r1).join(' '),
    u0 = -0.92,
    u1 = -0.42,
    v0 = -0.52,
    v1 = 0.34,
    h = 56,
    k = 44,
    um = (u0 + u1) / 2,
    L = '#5c1420',
    R = EL[2];
  const left = `M${X(u0, v1, 0)}L${X(u1, v1, 0)}L${X(u1, v1, h)}L${X(um, v1, h + k)}L${X(u0, v1, h)}Z`,
    right = `M${X(u1, v1, 0)}L${X(u1, v0, 0)}L${X(u1, v0, h)}L${X(u1, v1, h)}Z`;
  const ov = 0.05,
    roofR = `M${X(u1 + ov * 1.4, v1 + ov, h - 9)}L${X(u1 + ov * 1.4, v0 - ov, h - 9)}L${X(um, v0 - ov, h + k + 3)}L${X(um, v1 + ov, h + k + 3)}Z`,
    roofL = `M${X(u0 - ov * 1.4, v1 + ov, h - 9)}L${X(um, v1 + ov, h + k + 3)}L${X(um, v0 - ov, h + k + 3)}L${X(u0 - ov * 1.4, v0 - ov, h - 9)}Z`;
  b += pa(
    `M${X(u0, v1, 0)}L${X(u1, v1, 0)}L${X(u1, v0, 0)}L${X(u1 + 0.3, v0 + 0.1, 0)}L${X(u1 + 0.26, v1 + 0.1, 0)}Z`,
    `fill="#1d2a52" fill-opacity=".34" filter="${D.blur(3)}"`,
  );
  b += pa(roofL, `fill="${N.straw.dark}" stroke="${L}" stroke-width="4" stroke-linejoin="round"`);
  b +=
    pa(
      left,
      `fill="${D.lin(
        [
          [0, '#ff7a5c'],
          [1, '#e0473c'],
        ],
        'v',
        'barnL',
      )}" stroke="${L}" stroke-width="4" stroke-linejoin="round"`,
    ) +
    pa(
      right,
      `fill="${D.lin(
        [
          [0, '#c4343a'],
          [1, '#a3283a'],
        ],
        'v',
        'barnR',
      )}" stroke="${L}" stroke-width="4" stroke-linejoin="round"`,
    );
  const dr = (ua, ub, za, zb) => `M${X(ua, v1, za)}L${X(ub, v1, za)}L${X(ub, v1, zb)}L${X(ua, v1, zb)}Z`;
  const a0 = um - 0.13,
    a1 = um + 0.13;
  b +=
    pa(dr(a0, a1, 0, 40), `fill="#fff3dc" stroke="${L}" stroke-width="3.4" stroke-linejoin="round"`) +
    pa(dr(a0 + 0.035, a1 - 0.035, 0, 35), `fill="#a8483c"`) +
    pa(
      `M${X(a0 + 0.035, v1, 0)}L${X(a1 - 0.035, v1, 35)}M${X(a1 - 0.035, v1, 0)}L${X(a0 + 0.035, v1, 35)}`,
      'stroke="#fff3dc" stroke-width="3.4"',
    ) +
    pa(dr(um - 0.06, um + 0.06, h - 2, h + 18), `fill="#ffe27a" stroke="#fff3dc" stroke-width="4" stroke-linejoin="round"`);
  for (const v of [-0.32, -0.02]) {
    b += pa(
      `M${X(u1, v - 0.09, 20)}L${X(u1, v + 0.09, 20)}L${X(u1, v + 0.09, 38)}L${X(u1, v - 0.09, 38)}Z`,
      `fill="#ffd86a" stroke="#f4dcc0" stroke-width="3.6" stroke-linejoin="round"`,
    );
  }
  b += pa(
    roofR,
    `fill="${D.lin(
      [
        [0, '#ffe9a0'],
        [0.5, N.straw.base],
        [1, N.straw.dark],
      ],
      [0.2, 0, 0.7, 1],
      'roof',
    )}" stroke="${L}" stroke-width="4" stroke-linejoin="round"`,
  );
  for (let i = 1; i < 5; i++) {
    const t = i / 5,
      uu = um + (u1 + ov * 1.4 - um) * t,
      zz = h + k + 3 + (h - 9 - h - k - 3) * t;
    b += pa(`M${X(uu, v1 + ov, zz)}L${X(uu, v0 - ov, zz)}`, `stroke="${N.straw.deep}" stroke-opacity=".4" stroke-width="3"`);
  }
  b +=
    pa(`M${X(um, v1 + ov, h + k + 3)}L${X(um, v0 - ov, h + k + 3)}`, `stroke="#fff6d0" stroke-width="4" stroke-linecap="round"`) +
    pa(
      `M${X(u0 - ov * 1.4, v1 + ov, h - 9)}L${X(um, v1 + ov, h + k + 3)}L${X(u1 + ov * 1.4, v1 + ov, h - 9)}`,
      `fill="none" stroke="${L}" stroke-width="11" stroke-linejoin="round" stroke-linecap="round"`,
    ) +
    pa(
      `M${X(u0 - ov * 1.4, v1 + ov, h - 9)}L${X(um, v1 + ov, h + k + 3)}L${X(u1 + ov * 1.4, v1 + ov, h - 9)}`,
      `fill="none" stroke="#fff3dc" stroke-width="6" stroke-linejoin="round" stroke-linecap="round"`,
    );
  // fence on the two front edges
  const fc = {light: '#fff0d0', base: '#e2b478', dark: '#a86f40', line: N.trunk.line};
  const fence = (A0, A1, n) => {
    let s = '';
    const p = t => [A0[0] + (A1[0] - A0[0]) * t, A0[1] + (A1[1] - A0[1]) * t];
    for (const z of [10, 21]) {
      const a = p(0),
        e = p(1);
      s +=
        pa(`M${r1(a[0])} ${r1(a[1] - z)}L${r1(e[0])} ${r1(e[1] - z)}`, `stroke="${fc.line}" stroke-width="9" stroke-linecap="round"`) +
        pa(`M${r1(a[0])} ${r1(a[1] - z)}L${r1(e[0])} ${r1(e[1] - z)}`, `stroke="${fc.base}" stroke-width="4.6" stroke-linecap="round"`);
    }
    for (let i = 0; i <= n; i++) {
      const q = p(i / n);
      s += g(form(D, 'M-5 0V-26Q0 -34 5 -26V0Q0 3 -5 0Z', fc, {sh: 3, hl: 1.6, lw: 2.4}), {x: q[0], y: q[1]});
    }
    return s;
  };
  const f = fence(iso(-0.3, 0.95), iso(0.95, 0.95), 6) + fence(iso(0.95, -0.92), iso(0.95, 0.95), 9);
  return {body: b, front: f};
}
