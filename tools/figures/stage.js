/* Assembles a figure from a recipe: a hierarchy of parts, movements, particles, whole dragons.
   Units are pixels, x to the right, y DOWN, the figure's origin at 0 0, 24 frames per second.
   A part's tracks change its rest pose: x y turn are added; sx sy s (both) alpha are multiplied. Children inherit
   the opacity. */
import {tones} from './draw/colour.js';
import {art} from './draw/art.js';
import {Pen} from './draw/pen.js';
import {partsOf} from './dragons/parts.js';
import {allMovesOf} from './dragons/movement.js';
import {readTrack, valueAt} from './movement.js';

const REST = {x: 0, y: 0, turn: 0, sx: 1, sy: 1, s: 1, alpha: 1};

// Reproducible random numbers: n numbers from 0 to 1 for a seed.
export function chance(seed, n = 4) {
  let v = seed * 2654435761 % 4294967296 + 97;
  return Array.from({length: n}, () => {
    v = (v ^ v << 13) >>> 0; v ^= v >>> 17; v = (v ^ v << 5) >>> 0;
    return v / 4294967296;
  });
}

export class Stage {
  parts = [];
  moves = [];
  #tracks = new Map(); // movement: part name: frame => changes

  constructor(id, letter, {ink = 2.4} = {}) {
    Object.assign(this, {id, letter, ink});
  }

  /* A picture for one part or many. drawing: text of the drawing language, or a function of a pen;
     colour: basis of its shading; grain: factor by which it is drawn smaller and then enlarged by the game, for
     blurry objects; ink: width of its outline. */
  picture(drawing, colour = '#8a5a30', {grain = 1, height = 120, ink = this.ink, ...palette} = {}) {
    const c = {...tones(colour), ...palette}, p = new Pen({k: 1 / grain, ink: ink / grain, c, h: height / grain});
    typeof drawing === 'string' ? art(p, drawing, c, colour, palette.b ?? c.light) : drawing(p, c);
    return {out: p.out, box: p.box, grain};
  }

  // on: name of its parent part; at: its pivot relative to the parent's pivot, where the picture's 0 0 is
  // placed.
  part(name, picture, {on = null, at = [0, 0], z = 0, turn = 0, scale = 1, flip = 1, alpha = 1, add = false, rest = {}} = {}) {
    const {out = '', box = [1e9, 1e9, -1e9, -1e9], grain = 1} = picture ?? {};
    const parent = this.parts.find(p => p.name === on);
    if (on && (!parent || parent.grain !== 1)) throw new Error(`${this.id}${this.letter}: ${name} can't hang on ${on}`);
    this.parts.push({name, parent: on, pivot: [0, 0], off: at, z: z + (parent?.z ?? 0), out, box, grain, add,
      rest: {...REST, turn, sx: scale * flip, sy: scale, alpha, ...rest}});
    return name;
  }

  // tracks: {part: {channel: 'frame value, ...' or a function of the frame}}
  move(frames, tracks = {}, {once = false, name = String(this.moves.length)} = {}) {
    const move = {name, frames, once, distance: 0, pose: frame => part => this.#pose(move, part, frame)};
    this.moves.push(move);
    this.#tracks.set(move, new Map());
    for (const [part, channels] of Object.entries(tracks)) this.animate(move, part, channels);
    return move;
  }

  // Adds the same movement again until there are count movements.
  repeat(move, count) { while (this.moves.length < count) this.moves.push(move); }

  animate(move, part, channels) {
    if (!this.parts.some(p => p.name === part)) throw new Error(`${this.id}${this.letter}: no part is called ${part}`);
    const read = Object.entries(channels).map(([channel, track]) => {
      if (!(channel in REST)) throw new Error(`${this.id}${this.letter}: no channel is called ${channel}`);
      if (typeof track === 'function') return [channel, track];
      const keys = readTrack(track, `${this.id}${this.letter} ${part} ${channel}`);
      if (move.once) keys.push([move.frames + 1e-3, keys[keys.length - 1][1]]);
      return [channel, frame => valueAt(keys, move.frames, frame)];
    });
    this.#tracks.get(move).set(part, frame => Object.fromEntries(read.map(([channel, at]) => [channel, at(frame)])));
  }

  #pose(move, part, frame) {
    if (part.pose) return part.pose(move, frame);
    const r = part.rest, change = {...REST, ...(this.#tracks.get(move).get(part.name)?.(frame) ?? part.idle)}, g = part.grain;
    return [part.off[0] + r.x + change.x, part.off[1] + r.y + change.y, r.sx * change.sx * change.s * g, r.sy * change.sy * change.s * g,
      r.turn + change.turn, r.alpha * change.alpha];
  }

  /* Particles: count copies of the pictures, each living for life frames. way(u, r, i): the changes of the pose at
     the share u of its life; r: random numbers of particle i, the first one evenly distributed. In a loop they
     appear at even intervals, in a movement that is played once between the frames first and last. */
  emit(move, pictures, {count, life = move.frames, first = 0, last = move.frames - life, on = null, at, z = 0, add = false}, way) {
    for (let i = 0; i < count; i++) {
      const name = `p${this.parts.length}`, r = [i * .618 % 1, ...chance(i * 7 + this.parts.length * 13 + 1, 5)];
      const birth = move.once ? first + (last - first) * (count > 1 ? i / (count - 1) : 0) : Math.round(move.frames * i / count);
      this.part(name, [pictures].flat()[i % [pictures].flat().length], {on, at, z, add});
      this.parts[this.parts.length - 1].idle = {alpha: 0};
      this.#tracks.get(move).set(name, frame => {
        const age = move.once ? frame - birth : (frame - birth + move.frames) % move.frames, u = age / life;
        return u < 0 || u > 1 ? {...way(u < 0 ? 0 : 1, r, i), alpha: 0} : way(u, r, i);
      });
    }
  }

  /* A dragon with all its parts, called NAME.head and so on. size: the box it fits into, one number or width and
     height; plays: for each movement of the figure a movement of the dragon, repeated a whole number of times. */
  dragon(name, traits, age, {size, ink, plays = ['idle'], on = null, at = [0, 0], z = 0, flip = 1}) {
    const drawn = partsOf(traits, age, {width: [size].flat()[0], height: [size].flat()[1], ink}), moves = allMovesOf(drawn);
    this.part(name, null, {on, at, z, flip});
    for (const p of drawn.parts) this.parts.push({...p, name: `${name}.${p.name}`, parent: p.parent ? `${name}.${p.parent}` : name,
      z: p.z + z, grain: 1,
      pose: (move, frame) => {
        const m = moves.find(m => m.name === (plays[this.moves.indexOf(move)] ?? plays[0])), times = Math.max(1, Math.round(move.frames / m.frames));
        return m.pose(frame * times * m.frames / move.frames % m.frames)(p);
      }});
  }
}
