// A figure's first pose as a still picture. only: names of the root parts to show, all by default. foot: position of the
// figure's origin in the picture.
import {page} from './sheet.js';

const transform = ([x, y, sx, sy, turn]) => `translate(${x} ${y}) rotate(${turn}) scale(${sx} ${sy})`;

export function firstPose({parts, moves}, only) {
  const pose = moves[0].pose(0), byLayer = list => list.sort((a, b) => a.z - b.z);
  const show = part => {
    const now = pose(part), kids = byLayer(parts.filter(p => p.parent === part.name));
    if (!now[2] || !now[3] || now[5] <= 0) return '';
    return `<g transform="${transform(now)}" opacity="${now[5]}">${kids.filter(k => k.z < part.z).map(show).join('')}`
      + `<g transform="translate(${-part.pivot[0]} ${-part.pivot[1]})">${part.out}</g>${kids.filter(k => k.z >= part.z).map(show).join('')}</g>`;
  };
  const roots = byLayer(parts.filter(p => !p.parent && (!only || only.includes(p.name))));
  return roots.map(show).join('');
}

export function stillPicture(stage, {file, width, height, foot = [width / 2, height], scale = 1, mode = 'plain', only}) {
  return [file, page(width, height, `<g transform="translate(${foot.join(' ')}) scale(${scale})">${firstPose(stage, only)}</g>`), width, height, mode];
}
