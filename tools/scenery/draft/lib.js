// Drawing helpers of the look sheets: a document with shared defs, form shading, texts.

export const P = {
  ink: '#3d1c22',
  wood: {light: '#f3bd78', base: '#d08c48', dark: '#9c5b2c', deep: '#6e3a1c', line: '#4a2414'},
  gold: {light: '#fff3a6', base: '#ffcc3f', dark: '#ee9a1e', deep: '#b5610f', line: '#6e3509'},
  paper: {light: '#fff9e8', base: '#fdecc8', dark: '#eecf9b', deep: '#c99a5e', line: '#8a5a30'},
  night: {light: '#6b4a6e', base: '#43284a', dark: '#2c1833', line: '#1d0f24'},
  stone: {light: '#efe6ea', base: '#bfb3c0', dark: '#857891', deep: '#5d5070', line: '#41364f'},
  green: {light: '#c9f45f', base: '#74cf2a', dark: '#46a016', deep: '#2c7a10', line: '#1e540f'},
  blue: {light: '#9be8ff', base: '#3db2f5', dark: '#1f80d2', deep: '#155fa6', line: '#0f3f78'},
  red: {light: '#ffab8c', base: '#f65a45', dark: '#cf342f', deep: '#9c2027', line: '#641219'},
  yellow: {light: '#fff28c', base: '#ffc531', dark: '#ec9317', deep: '#bd650f', line: '#743a09'},
  violet: {light: '#e3b1ff', base: '#aa66f2', dark: '#7a3cc9', deep: '#5a279c', line: '#371567'},
  grey: {light: '#e4dfd8', base: '#bdb6ad', dark: '#958d85', deep: '#736b65', line: '#4c4541'},
};
// element: base, light, dark, accent
export const EL = {
  1: {name: 'water', base: '#33a1f0', light: '#9be6ff', dark: '#1a62b8', accent: '#ffd98a', line: '#123c74'},
  2: {name: 'fire', base: '#f2503a', light: '#ffa765', dark: '#b02331', accent: '#ffd23e', line: '#641425'},
  3: {name: 'nature', base: '#62c23a', light: '#c4f06a', dark: '#2f8a36', accent: '#ff8fb8', line: '#1b5228'},
  4: {name: 'air', base: '#a9dcf5', light: '#f2fcff', dark: '#6aa3d6', accent: '#ffc4a8', line: '#38618f'},
  5: {name: 'earth', base: '#b9804c', light: '#ecc48c', dark: '#7c4d2c', accent: '#a9cf52', line: '#4c2b1a'},
  6: {name: 'electric', base: '#ffd02e', light: '#fff6a0', dark: '#e0920f', accent: '#5a6cf0', line: '#7a4408'},
  7: {name: 'magic', base: '#a562ec', light: '#e2b4ff', dark: '#6a33b4', accent: '#7ff0f2', line: '#3c1a70'},
  8: {name: 'moon', base: '#b8c2de', light: '#f3f6ff', dark: '#7682ae', accent: '#ffeaa0', line: '#414a74'},
  9: {name: 'sun', base: '#ffb32c', light: '#ffe98c', dark: '#e47712', accent: '#ff6a3c', line: '#7d3908'},
  10: {name: 'war', base: '#b03038', light: '#ea7a6c', dark: '#721a2c', accent: '#c3cad8', line: '#420f1e'},
  11: {name: 'king', base: '#8440b8', light: '#c98cf0', dark: '#54237e', accent: '#ffcc3f', line: '#31124e'},
  12: {name: 'legendary', base: '#ff7fc0', light: '#fff0b8', dark: '#5b6cf0', accent: '#ffdc52', line: '#4a2a78'},
};

export const r1 = n => String(Math.round(n * 10) / 10);
export const hex = c => [1, 3, 5].map(i => parseInt(c.slice(i, i + 2), 16));
export const mix = (a, b, t) => {
  const A = hex(a),
    B = hex(b);
  return (
    '#' +
    A.map((v, i) =>
      Math.round(v + (B[i] - v) * t)
        .toString(16)
        .padStart(2, '0'),
    ).join('')
  );
};

export class Doc {
  constructor(w, h, vb, prefix = '') {
    this.w = w;
    this.h = h;
    this.vb = vb || `0 0 ${w} ${h}`;
    this.prefix = prefix;
    this.defs = new Map();
    this.names = new Set();
    this.body = '';
  }
  def(label, make) {
    // same content, same id
    const probe = make('@');
    if (this.defs.has(probe)) return this.defs.get(probe).id;
    label = this.prefix + label;
    let id = label,
      n = 2;
    while (this.names.has(id)) id = label + n++;
    this.names.add(id);
    this.defs.set(probe, {id, text: make(id)});
    return id;
  }
  stops(s) {
    return s.map(([o, c, a]) => `<stop offset="${o}" stop-color="${c}"${a == null || a === 1 ? '' : ` stop-opacity="${a}"`}/>`).join('');
  }
  // dir: 'v' top to bottom, 'h' left to right, 'd' upper left to lower right, or [x1,y1,x2,y2]
  lin(s, dir = 'v', label = 'grad') {
    const d = Array.isArray(dir) ? dir : {v: [0, 0, 0, 1], h: [0, 0, 1, 0], d: [0.1, 0, 0.8, 1]}[dir];
    return `url(#${this.def(label, id => `<linearGradient id="${id}" x1="${d[0]}" y1="${d[1]}" x2="${d[2]}" y2="${d[3]}">${this.stops(s)}</linearGradient>`)})`;
  }
  linU(s, x1, y1, x2, y2, label = 'grad') {
    // same, in user space: one gradient over several shapes
    return `url(#${this.def(label, id => `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}">${this.stops(s)}</linearGradient>`)})`;
  }
  rad(s, [cx, cy, r] = [0.35, 0.28, 0.85], label = 'ball') {
    return `url(#${this.def(label, id => `<radialGradient id="${id}" cx="${cx}" cy="${cy}" r="${r}">${this.stops(s)}</radialGradient>`)})`;
  }
  shape(d, label = 'shape') {
    return this.def(label, id => `<path id="${id}" d="${d}"/>`);
  }
  clip(inner, label = 'clip') {
    return `url(#${this.def(label, id => `<clipPath id="${id}">${inner}</clipPath>`)})`;
  }
  blur(s, label = 'soft') {
    return `url(#${this.def(label + String(s).replace('.', '_'), id => `<filter id="${id}" x="-40%" y="-40%" width="180%" height="180%"><feGaussianBlur stdDeviation="${s}"/></filter>`)})`;
  }
  shadow(dx = 0, dy = 4, blur = 3, alpha = 0.35, color = '#2a1030') {
    return `url(#${this.def('shadow', id => `<filter id="${id}" x="-30%" y="-30%" width="160%" height="170%" color-interpolation-filters="sRGB"><feGaussianBlur in="SourceAlpha" stdDeviation="${blur}"/><feOffset dx="${dx}" dy="${dy}"/><feComposite in2="SourceAlpha" operator="over" result="a"/><feFlood flood-color="${color}" flood-opacity="${alpha}"/><feComposite in2="a" operator="in"/><feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge></filter>`)})`;
  }
  // the finish for every motif that was not drawn here: soft dark outline, light from the upper left, shade below right, drop shadow
  finish(r = 2.4, line = P.ink, sh = 3, label = 'finish') {
    return `url(#${this.def(
      label,
      id =>
        `<filter id="${id}" x="-20%" y="-20%" width="140%" height="150%" color-interpolation-filters="sRGB">` +
        `<feGaussianBlur in="SourceAlpha" stdDeviation="${r1(r * 0.75)}"/><feComponentTransfer result="fat"><feFuncA type="linear" slope="9" intercept="-.6"/></feComponentTransfer>` +
        `<feFlood flood-color="${line}"/><feComposite in2="fat" operator="in" result="outline"/>` +
        `<feOffset in="SourceAlpha" dx="${r1(r * 1)}" dy="${r1(r * 1.3)}"/><feGaussianBlur stdDeviation="${r1(r * 0.45)}"/><feComposite in="SourceAlpha" operator="out" result="l0"/><feFlood flood-color="#fff6d2" flood-opacity=".7"/><feComposite in2="l0" operator="in" result="l1"/><feComposite in2="SourceAlpha" operator="in" result="light"/>` +
        `<feOffset in="SourceAlpha" dx="${r1(-r * 1.4)}" dy="${r1(-r * 1.8)}"/><feGaussianBlur stdDeviation="${r1(r * 0.9)}"/><feComposite in="SourceAlpha" operator="out" result="d0"/><feFlood flood-color="#5a1c5c" flood-opacity=".38"/><feComposite in2="d0" operator="in" result="d1"/><feComposite in2="SourceAlpha" operator="in" result="shade"/>` +
        `<feOffset in="fat" dx="0" dy="${sh}"/><feGaussianBlur stdDeviation="${r1(sh * 0.7)}"/><feColorMatrix values="0 0 0 0 .16  0 0 0 0 .06  0 0 0 0 .18  0 0 0 .42 0" result="drop"/>` +
        `<feMerge><feMergeNode in="drop"/><feMergeNode in="outline"/><feMergeNode in="SourceGraphic"/><feMergeNode in="shade"/><feMergeNode in="light"/></feMerge></filter>`,
    )})`;
  }
  add(...s) {
    this.body += s.join('\n') + '\n';
    return this;
  }
  toString() {
    const d = [...this.defs.values()].map(v => v.text).join('\n');
    return `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${this.w}" height="${this.h}" viewBox="${this.vb}">\n<defs>\n${d}\n</defs>\n${this.body}</svg>\n`;
  }
}

export const g = (inner, {x = 0, y = 0, s = 1, sx, sy, rot = 0, ...a} = {}) => {
  const t = [];
  if (x || y) t.push(`translate(${r1(x)} ${r1(y)})`);
  if (rot) t.push(`rotate(${rot})`);
  if (s !== 1 || sx || sy) t.push(`scale(${sx ?? s} ${sy ?? s})`);
  const at = Object.entries(a)
    .map(([k, v]) => ` ${k.replace(/_/g, '-')}="${v}"`)
    .join('');
  return `<g${t.length ? ` transform="${t.join(' ')}"` : ''}${at}>${inner}</g>`;
};
export const rr = (x, y, w, h, r, a = '') =>
  `<rect x="${r1(x)}" y="${r1(y)}" width="${r1(w)}" height="${r1(h)}" rx="${r1(Math.min(r, w / 2, h / 2))}"${a && ' ' + a}/>`;
export const rrPath = (x, y, w, h, r) => {
  r = Math.min(r, w / 2, h / 2);
  return `M${r1(x + r)} ${r1(y)}h${r1(w - 2 * r)}a${r1(r)} ${r1(r)} 0 0 1 ${r1(r)} ${r1(r)}v${r1(h - 2 * r)}a${r1(r)} ${r1(r)} 0 0 1 ${r1(-r)} ${r1(r)}h${r1(2 * r - w)}a${r1(r)} ${r1(r)} 0 0 1 ${r1(-r)} ${r1(-r)}v${r1(2 * r - h)}a${r1(r)} ${r1(r)} 0 0 1 ${r1(r)} ${r1(-r)}z`;
};
export const ell = (cx, cy, rx, ry, a = '') => `<ellipse cx="${r1(cx)}" cy="${r1(cy)}" rx="${r1(rx)}" ry="${r1(ry)}"${a && ' ' + a}/>`;
export const pa = (d, a = '') => `<path d="${d}"${a && ' ' + a}/>`;
export const ellPath = (cx, cy, rx, ry) =>
  `M${r1(cx - rx)} ${r1(cy)}a${r1(rx)} ${r1(ry)} 0 1 1 ${r1(2 * rx)} 0a${r1(rx)} ${r1(ry)} 0 1 1 ${r1(-2 * rx)} 0z`;

// A solid form: body gradient, shade along the lower right inner edge, light along the upper left one, soft outline.
export function form(D, d, c, o = {}) {
  const {sh = 6, hl = 3, lw = 2.4, fill, line = c.line || mix(c.dark, P.ink, 0.6), sa = 0.55, ha = 0.75, dir = 'd'} = o;
  const f =
    fill ||
    D.lin(
      [
        [0, mix(c.light, c.base, 0.35)],
        [0.45, c.base],
        [1, mix(c.base, c.dark, 0.55)],
      ],
      dir,
      'form',
    );
  const id = D.shape(d, o.id),
    u = a => `<use xlink:href="#${id}" ${a}/>`,
    cp = D.clip(`<use xlink:href="#${id}"/>`, 'in-' + (o.id || 'shape'));
  let s = u(`fill="${f}"`);
  let inner = '';
  if (o.inside) inner += o.inside;
  if (sh)
    inner += u(
      `fill="none" stroke="${c.dark}" stroke-width="${r1(sh * 1.5)}" stroke-opacity="${sa}" transform="translate(${r1(-sh * 0.5)} ${r1(-sh * 0.7)})" filter="${D.blur(r1(sh * 0.3))}"`,
    );
  if (hl)
    inner += u(
      `fill="none" stroke="${c.light}" stroke-width="${r1(hl * 1.4)}" stroke-opacity="${ha}" transform="translate(${r1(hl * 0.6)} ${r1(hl * 0.8)})" filter="${D.blur(r1(Math.max(0.3, hl * 0.2)))}"`,
    );
  if (inner) s += `<g clip-path="${cp}">${inner}</g>`;
  if (lw) s += u(`fill="none" stroke="${line}" stroke-width="${lw}" stroke-linejoin="round" stroke-linecap="round"`);
  return s;
}

// Text with outline and a hard lower shadow.
export function text(x, y, str, o = {}) {
  const {
    size = 24,
    fill = '#ffffff',
    line = '#4a2414',
    lw = Math.max(2, size * 0.16),
    dy = Math.max(1, size * 0.07),
    weight = 800,
    anchor = 'middle',
    ls = 0,
    shadow = line,
  } = o;
  const a = `x="${r1(x)}" text-anchor="${anchor}" font-family="'Baloo 2'" font-weight="${weight}" font-size="${size}"${ls ? ` letter-spacing="${ls}"` : ''}`;
  str = String(str).replace(/&/g, '&amp;');
  let s = '';
  if (lw) {
    s += `<text ${a} y="${r1(y + dy)}" fill="${shadow}" stroke="${shadow}" stroke-width="${r1(lw * 1.0)}" stroke-linejoin="round">${str}</text>`;
    s += `<text ${a} y="${r1(y)}" fill="${line}" stroke="${line}" stroke-width="${r1(lw)}" stroke-linejoin="round">${str}</text>`;
  }
  return s + `<text ${a} y="${r1(y)}" fill="${fill}">${str}</text>`;
}
// closed smooth curve through points, and its sampled outline for offsets
export function curve(pts, n = 10) {
  const o = [],
    m = pts.length;
  for (let i = 0; i < m; i++) {
    const [a, b, c, d] = [-1, 0, 1, 2].map(k => pts[(i + k + m) % m]);
    for (let j = 0; j < n; j++) {
      const t = j / n,
        f = q =>
          0.5 *
          (2 * b[q] +
            (c[q] - a[q]) * t +
            (2 * a[q] - 5 * b[q] + 4 * c[q] - d[q]) * t * t +
            (3 * b[q] - a[q] - 3 * c[q] + d[q]) * t * t * t);
      o.push([f(0), f(1)]);
    }
  }
  return o;
}
export const poly = p => 'M' + p.map(q => r1(q[0]) + ' ' + r1(q[1])).join('L') + 'Z';
export function inset(p, d) {
  const m = p.length;
  return p.map((q, i) => {
    const a = p[(i - 2 + m) % m],
      b = p[(i + 2) % m],
      x = b[0] - a[0],
      y = b[1] - a[1],
      l = Math.hypot(x, y),
      k = typeof d === 'function' ? d(i / m, x / l) : d;
    return [q[0] - (y / l) * k, q[1] + (x / l) * k];
  });
}
