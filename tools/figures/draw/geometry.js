// Paths as lists of commands M, L, C and Z: smooth curves, ovals, limbs. x to the right, y down.

export const RAD = Math.PI / 180;
export const lerp = (a, b, t) => a + (b - a) * t;
export const length = (a, b) => Math.hypot(b[0] - a[0], b[1] - a[1]) || 1e-6;
export const range = n => [...Array(n).keys()];

// '0 1, 2 3 c' gives [[0, 1], [2, 3, 'c']]; c marks a corner
export const points = s => typeof s !== 'string' ? s
  : s.split(',').map(a => a.trim().split(/\s+/).map(v => v === 'c' ? v : +v));

// Smooth curve through points, as path commands M, C and Z.
export function spline(list, closed = true) {
  const P = points(list), n = P.length, out = [['M', P[0][0], P[0][1]]];
  const direction = i => {
    if (P[i][2] === 'c' || (!closed && (i === 0 || i === n - 1))) return null;
    const a = P[(i + n - 1) % n], b = P[i], c = P[(i + 1) % n], u = length(a, b), v = length(b, c);
    const x = (b[0] - a[0]) / u * v + (c[0] - b[0]) / v * u, y = (b[1] - a[1]) / u * v + (c[1] - b[1]) / v * u;
    const l = Math.hypot(x, y) || 1;
    return [x / l, y / l];
  };
  for (let i = 0; i < (closed ? n : n - 1); i++) {
    const j = (i + 1) % n, a = P[i], b = P[j], l = length(a, b), k = .36 * l;
    const straight = [(b[0] - a[0]) / l, (b[1] - a[1]) / l], u = direction(i) || straight, v = direction(j) || straight;
    out.push(['C', a[0] + u[0] * k, a[1] + u[1] * k, b[0] - v[0] * k, b[1] - v[1] * k, b[0], b[1]]);
  }
  if (closed) out.push(['Z']);
  return out;
}
export const curve = list => spline(list, false);
export const sharp = (list, closed = true) => spline(points(list).map(([x, y]) => [x, y, 'c']), closed);

export function oval(cx, cy, rx, ry = rx, turn = 0) {
  const k = .5523, c = Math.cos(turn * RAD), s = Math.sin(turn * RAD);
  const [a, ...r] = [[1, 0], [1, k], [k, 1], [0, 1], [-k, 1], [-1, k], [-1, 0], [-1, -k], [-k, -1], [0, -1], [k, -1], [1, -k], [1, 0]]
    .map(([x, y]) => [cx + x * rx * c - y * ry * s, cy + x * rx * s + y * ry * c]);
  return [['M', ...a], ...[0, 3, 6, 9].map(i => ['C', ...r[i], ...r[i + 1], ...r[i + 2]]), ['Z']];
}

export const mapPath = (p, f) => p.map(c => {
  const o = [c[0]];
  for (let i = 1; i < c.length; i += 2) o.push(...f(c[i], c[i + 1]));
  return o;
});
export const shift = (p, dx, dy) => mapPath(p, (x, y) => [x + dx, y + dy]);

// Calculates a limb from its spine of [x, y, radius]. mid: points on the spine with their normal nx, ny; left, right: the sides.
export function limb(spine, steps = 5) {
  const S = points(spine), mid = [], at = i => S[Math.max(0, Math.min(S.length - 1, i))];
  for (let i = 0; i < S.length - 1; i++) for (let j = 0; j < steps; j++) {
    const [a, b, c, d] = [at(i - 1), at(i), at(i + 1), at(i + 2)], t = j / steps;
    mid.push([0, 1, 2].map(k => .5 * (2 * b[k] + (c[k] - a[k]) * t + (2 * a[k] - 5 * b[k] + 4 * c[k] - d[k]) * t * t
      + (3 * b[k] - a[k] - 3 * c[k] + d[k]) * t * t * t)));
  }
  mid.push(S[S.length - 1].slice(0, 3));
  mid.forEach((m, i) => {
    const a = mid[Math.max(0, i - 1)], b = mid[Math.min(mid.length - 1, i + 1)], l = length(a, b);
    m.nx = (b[1] - a[1]) / l;
    m.ny = -(b[0] - a[0]) / l;
  });
  return {mid, left: mid.map(m => [m[0] + m.nx * m[2], m[1] + m.ny * m[2]]), right: mid.map(m => [m[0] - m.nx * m[2], m[1] - m.ny * m[2]])};
}
// Outline of a limb or of a piece of it. closed: the whole path. open: the part that gets a line, without the root and,
// unless tip is set, without the end.
export function skinOf(l, from = 0, to = l.mid.length - 1, tip = true) {
  const a = l.mid[from], b = l.mid[to], L = l.left.slice(from, to + 1), R = l.right.slice(from, to + 1).reverse();
  const end = b[2] > .6 ? [[b[0] - b.ny * b[2] * .9, b[1] + b.nx * b[2] * .9]] : [], root = [a[0] + a.ny * a[2] * .85, a[1] - a.nx * a[2] * .85];
  return {closed: spline([...L, ...end, ...R, root]), open: tip ? curve([...L, ...end, ...R]) : [...curve(L), ...curve(R)]};
}

