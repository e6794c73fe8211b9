// A distance field of a shape, which provides smooth parallel outlines at any distance: for shores, foam and
// cliffs.
import {round} from '../kit/svg.js';

const far = 1e9;

// Squared distances along one row or column, to the nearest entry that is 0.
function nearest(values, out) {
  const count = values.length,
    hills = new Int32Array(count),
    borders = new Float64Array(count + 1);
  let last = 0;
  borders[0] = -far;
  borders[1] = far;
  const meeting = (a, b) => (values[a] + a * a - (values[b] + b * b)) / (2 * a - 2 * b);
  for (let i = 1; i < count; i++) {
    let at = meeting(i, hills[last]);
    while (at <= borders[last]) at = meeting(i, hills[--last]);
    hills[++last] = i;
    borders[last] = at;
    borders[last + 1] = far;
  }
  for (let i = 0, k = 0; i < count; i++) {
    while (borders[k + 1] < i) k++;
    out[i] = (i - hills[k]) ** 2 + values[hills[k]];
  }
}

export class DistanceField {
  // inside(x, y) returns whether a point belongs to the shape; step: distance between samples.
  constructor({x, y, width, height}, step, inside) {
    Object.assign(this, {x, y, step, columns: Math.ceil(width / step) + 1, rows: Math.ceil(height / step) + 1});
    const shape = new Uint8Array(this.columns * this.rows);
    for (let row = 0, i = 0; row < this.rows; row++)
      for (let column = 0; column < this.columns; column++, i++) shape[i] = inside(x + column * step, y + row * step) ? 1 : 0;
    const outward = this.#distances(shape, 1),
      inward = this.#distances(shape, 0);
    this.values = outward.map((value, i) => (value - inward[i]) * step);
  }

  #distances(shape, target) {
    const {columns, rows} = this,
      squares = Float64Array.from(shape, value => (value === target ? 0 : far));
    const line = (count, at) => {
      const values = new Float64Array(count),
        out = new Float64Array(count);
      for (let i = 0; i < count; i++) values[i] = squares[at(i)];
      nearest(values, out);
      for (let i = 0; i < count; i++) squares[at(i)] = out[i];
    };
    for (let column = 0; column < columns; column++) line(rows, i => i * columns + column);
    for (let row = 0; row < rows; row++) line(columns, i => row * columns + i);
    return squares.map(Math.sqrt);
  }

  // Rounds corners by averaging over a square, twice.
  smooth(radius) {
    const reach = Math.round(radius / this.step),
      {columns, rows} = this;
    const pass = (count, lines, at) => {
      const row = new Float64Array(count);
      for (let line = 0; line < lines; line++) {
        for (let i = 0; i < count; i++) row[i] = this.values[at(i, line)];
        for (let i = 0; i < count; i++) {
          let sum = 0;
          for (let k = -reach; k <= reach; k++) sum += row[Math.max(0, Math.min(count - 1, i + k))];
          this.values[at(i, line)] = sum / (2 * reach + 1);
        }
      }
    };
    for (let i = 0; i < 2; i++) {
      pass(columns, rows, (column, row) => row * columns + column);
      pass(rows, columns, (row, column) => row * columns + column);
    }
    return this;
  }

  // Returns a field whose samples are value(x, y, old value).
  map(value) {
    const field = Object.assign(Object.create(DistanceField.prototype), this);
    field.values = this.values.map((old, i) =>
      value(this.x + (i % this.columns) * this.step, this.y + Math.floor(i / this.columns) * this.step, old),
    );
    return field;
  }

  at(x, y) {
    const column = Math.max(0, Math.min(this.columns - 1.001, (x - this.x) / this.step)),
      row = Math.max(0, Math.min(this.rows - 1.001, (y - this.y) / this.step));
    const [c, r] = [Math.floor(column), Math.floor(row)],
      [s, t] = [column - c, row - r],
      value = (i, j) => this.values[(r + j) * this.columns + c + i];
    return (value(0, 0) * (1 - s) + value(1, 0) * s) * (1 - t) + (value(0, 1) * (1 - s) + value(1, 1) * s) * t;
  }

  // Closed outlines [[x, y], ...] around all points nearer than `distance`.
  outlines(distance) {
    const next = new Map(),
      {columns, rows, step, values} = this;
    const crossing = (a, b) => {
      const t = (distance - values[a]) / (values[b] - values[a]),
        place = i => [this.x + (i % columns) * step, this.y + Math.floor(i / columns) * step],
        [p, q] = [place(a), place(b)];
      return [p[0] + (q[0] - p[0]) * t, p[1] + (q[1] - p[1]) * t];
    };
    const points = new Map(),
      edge = (a, b) => {
        const key = a < b ? a * 4 + (b - a === 1 ? 1 : 0) : b * 4 + (a - b === 1 ? 1 : 0);
        if (!points.has(key)) points.set(key, crossing(a, b));
        return key;
      };
    for (let row = 0; row + 1 < rows; row++)
      for (let column = 0; column + 1 < columns; column++) {
        const i = row * columns + column,
          corners = [i, i + 1, i + columns + 1, i + columns],
          near = corners.map(corner => values[corner] < distance);
        // Connects the edges where the outline enters the cell with those where it leaves.
        for (let k = 0; k < 4; k++) {
          if (!near[k] || near[(k + 1) % 4]) continue;
          let m = (k + 1) % 4;
          while (near[m] || !near[(m + 1) % 4]) m = (m + 1) % 4;
          next.set(edge(corners[k], corners[(k + 1) % 4]), edge(corners[m], corners[(m + 1) % 4]));
        }
      }
    const outlines = [];
    while (next.size) {
      const [start] = next.keys(),
        outline = [];
      for (let key = start; next.has(key);) {
        outline.push(points.get(key));
        const following = next.get(key);
        next.delete(key);
        key = following;
      }
      outlines.push(outline);
    }
    return outlines;
  }
}

export const outlinePath = outlines =>
  outlines.map(points => 'M' + points.map(([x, y]) => `${round(x)} ${round(y)}`).join('L') + 'Z').join('');
