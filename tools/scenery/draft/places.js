// Habitats of the elements that have no drawing of their own yet: plot, stones and crystals in the element's colours.
import {EL, ell, mix} from './lib.js';
import {N, bush, plot, rock, shard, tuft, fire, magic, nature, water} from './scenery.js';

function plain(element) {
  const c = EL[element],
    deep = mix(c.dark, c.line, 0.5),
    stone = {...c, deep};
  return D => {
    const ring = ell(256, 188, 104, 50, `fill="${mix(c.light, c.base, 0.4)}" stroke="${c.dark}" stroke-width="5"`);
    let body = plot(D, {...c, light: mix(c.light, c.base, 0.2)}, {...N.soil}) + ring;
    body +=
      rock(D, 196, 108, 76, 66, stone, {v: 1}) +
      rock(D, 320, 108, 78, 70, stone) +
      shard(D, 258, 116, 52, 108, {...stone, base: c.accent, light: '#ffffff'});
    body += rock(D, 120, 158, 46, 36, stone) + rock(D, 398, 158, 46, 38, stone, {v: 1});
    let front = '';
    for (const [x, y, i] of [
      [44, 188, 0],
      [92, 212, 1],
      [140, 234, 0],
      [198, 264, 1],
      [258, 290, 0],
      [320, 264, 1],
      [376, 234, 0],
      [426, 210, 1],
      [470, 186, 0],
    ])
      front += i ? shard(D, x, y, 20, 36, {...stone, base: c.accent, light: '#ffffff'}) : rock(D, x, y, 44, 30, stone);
    return {body, front};
  };
}

export const habitats = {1: water, 2: fire, 3: nature, 7: magic, 25: water};
for (const element of [4, 5, 6, 8, 9, 10, 11, 12]) habitats[element] = plain(element);
export {bush, tuft};
