// How a dragon moves: the tracks of assets/figures/dragon-moves.txt turned into poses of its parts.
import {RAD} from '../draw/geometry.js';
import {readMovements, valueAt} from '../movement.js';
import {HIDDEN} from './parts.js';

const MOVES = readMovements('dragon-moves.txt'), ROLES = readMovements('character-moves.txt');
// PHASE: the leg's offset as a share of the cycle. SWING: degrees to each side, by the number of legs.
const PHASE = {legFN: 0, legBF: .06, legFF: .5, legBN: .56}, SWING = {2: 20, 4: 17};

// A foot is on the ground for half the cycle, then it is lifted forward. u: share of the cycle.
function step(name, legs, u) {
  const s = (u + (legs === 2 ? (name === 'legBN' ? 0 : .5) : PHASE[name])) % 1;
  return s < .5 ? {turn: SWING[legs] * (1 - 4 * s), lift: 0} : {turn: SWING[legs] * (4 * s - 3), lift: 5 * Math.sin((s - .5) * 2 * Math.PI)};
}

// The pose of a frame gives for every part [x, y from the parent's pivot, scale x, scale y, turn, opacity].
function poseAt(dragon, move, frame) {
  const {k, legs, hip} = dragon, u = frame / move.frames, walk = move.name === 'walk';
  const g = (name, none = 0) => move.tracks[name] ? valueAt(move.tracks[name], move.frames, frame) : none;
  const bx = g('bx') * k, by = g('by') * k, br = g('br');
  return p => {
    let [x, y] = p.off, sx = 1, sy = 1, turn = 0;
    const n = p.name;
    if (n === 'ground') {
      y += g('y') * k; sx = g('sx', 1); sy = g('sy', 1); turn = g('lean');
      if (walk && !legs) { sx *= 1 + .05 * Math.sin(u * 2 * Math.PI); sy *= 1 - .04 * Math.sin(u * 2 * Math.PI); } // crawling, floating
    } else if (n === 'body') { x += bx; y += by; turn = br; }
    else if (n.startsWith('leg')) { // keeps the foot in place while the body moves
      const C = Math.cos(br * RAD), S = Math.sin(br * RAD), X = x - bx, Y = y - by, up = g('legs');
      x = X * C + Y * S + bx; y = Y * C - X * S - 3 * k * up;
      turn = -br - Math.atan2(bx, hip) / RAD + (n[3] === 'B' ? -16 : 16) * up * (n[4] === 'N' ? 1 : .6);
      if (walk) { const s = step(n, legs, u); turn += s.turn; y -= s.lift * k; }
    } else if (n === 'head') { turn = g('head'); sx = g('look', 1); }
    else if (n === 'breath') { sx = sy = g('burst'); x -= 34 * k * g('fly'); y -= 8 * k * g('fly'); }
    else if (n === 'mouth') sx = sy = g('mouth');
    else if (HIDDEN.includes(n)) sy = g(n);
    else if (n.startsWith('wing')) turn = g('wing') * (n === 'wingF' ? .8 : 1);
    else if (n.startsWith('arm')) turn = g('arm') * (n === 'armN' ? 1 : walk ? -1 : .8);
    else turn = g(n); // neck, tail, tip
    return [x, y, sx, sy, turn, 1];
  };
}

// The distance covered by a walk cycle, chosen so that standing feet don't slide.
const stride = ({k, legs, hip}) => Math.round(legs ? 4 * hip * Math.sin(SWING[legs] * RAD) : 30 * k);

const playable = (dragon, moves) => moves.map(move => ({
  name: move.name, frames: move.frames, distance: move.name === 'walk' ? stride(dragon) : 0, pose: frame => poseAt(dragon, move, frame),
}));
export const movesOf = dragon => playable(dragon, MOVES);
export const allMovesOf = dragon => playable(dragon, [...MOVES, ...ROLES]); // includes those of character-moves.txt
