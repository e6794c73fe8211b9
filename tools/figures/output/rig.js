// The rig row of a jointed figure, in the text formats of the table product_joint; there y counts upwards.
import {keysOf, number, samples} from './keys.js';
import {frameList, sheetOf, spriteOf} from './sheet.js';

const COLUMNS = 12;

function partText(part, parts) {
  const s = spriteOf(part);
  const anchor = [(part.pivot[0] - s.x) / s.w, 1 - (part.pivot[1] - s.y) / s.h];
  return [parts.findIndex(a => a.name === part.parent), ...anchor.map(number), number(part.off[0]), number(-part.off[1]), part.z].join(' ');
}

const keyText = (frame, [x, y, sx, sy, turn, alpha]) =>
  [frame, ...[x, -y, sx, sy, turn, alpha].map(number)].join(' ').replace(/( 1 1 0)? 1$/, '');

// In a rig, parts don't inherit their parent's opacity, so it is multiplied into their own here.
function inheritOpacity(parts, poses) {
  parts.forEach((part, i) => {
    const parent = parts.findIndex(p => p.name === part.parent);
    if (parent >= 0) poses[i] = poses[i].map((pose, f) => [...pose.slice(0, 5), pose[5] * poses[parent][f][5]]);
  });
  return poses;
}

function moveText(parts, move) {
  const {frames, tracks} = samples(parts, move);
  return inheritOpacity(parts, tracks).map(poses => {
    const keys = keysOf(frames, poses);
    if (!move.once) keys.pop(); // the game returns to the first key automatically
    return keys.map(i => keyText(frames[i], poses[i])).join(' # ');
  }).join(' part ');
}

// productid, age, parts, animations, frames, distance, scale, c1 to c5; c1 50 makes one unit one pixel.
function rigRow({id, letter, parts, moves}) {
  const row = [id, letter, parts.map(p => partText(p, parts)).join(' part '), moves.map(m => moveText(parts, m)).join(' seq '),
    moves.map(m => m.frames).join(), moves.map(m => m.distance || 0).join(), '100', '50'];
  return [...row, ...Array(COLUMNS - row.length).fill('')];
}

const quoted = v => typeof v === 'number' ? v : `'${v.replaceAll("'", "''")}'`;
const insertText = row => `INSERT INTO product_joint VALUES(${row.map(quoted).join(',')});\n`;

// Sheet, property list and rig row of a figure.
export function jointedFiles(folder, figure) {
  const {id, letter, parts} = figure, {svg, width, height, places} = sheetOf(parts), file = folder + id + letter;
  return {
    pictures: [[`${file}.png`, svg, width, height]],
    files: [[`${file}.plist`, frameList(letter, places)]],
    rigs: [insertText(rigRow(figure))],
  };
}
