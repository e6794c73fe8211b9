// The folded ribbon behind titles.
import {materials, mix} from '../kit/materials.js';
import {path, round} from '../kit/svg.js';

const {gold} = materials;
export const thread = drawing => drawing.gradient('right', [0, gold.dark], [0.3, gold.light], [0.7, gold.base], [1, gold.dark]);

// A band that bows upwards by `bow`, with tails of the length `tail` that hang `fold` lower. seam: the share
// of the height at which the golden threads run, out of the way of words. k: below 1 for the thinner lines of
// a small one.
export function foldedRibbon(drawing, {x, y, w, h}, c, {bow, fold, tail, seam, k = 1}) {
  const line = 1.4 + 1.4 * k;
  const side = flip => {
    const place = at => round(flip ? 2 * (x + w / 2) - at : at);
    const cloth =
      `M${place(x + h * 0.3)} ${round(y + fold)}L${place(x - tail)} ${round(y + fold + 2)}L${place(x - tail * 0.5)} ${round(y + fold + h / 2)}` +
      `L${place(x - tail)} ${round(y + fold + h)}H${place(x + h * 0.3)}Z`;
    const thin = [0.14, 0.86].map(at => `M${place(x)} ${round(y + fold + h * at)}H${place(x - tail * 0.86)}`).join('');
    return (
      path(cloth, {
        fill: drawing.gradient('down', [0, c.base], [1, c.deep]),
        stroke: c.line,
        strokeWidth: line,
        strokeLinejoin: 'round',
        filter: drawing.shadow(4 * k, 3 * k, 0.4),
      }) +
      path(thin, {stroke: gold.dark, strokeWidth: 1 + 1.4 * k}) +
      path(`M${place(x)} ${round(y + h)}H${place(x + h * 0.28)}V${round(y + h + fold)}Z`, {
        fill: mix(c.line, c.deep, 0.3),
        stroke: c.line,
        strokeWidth: line,
        strokeLinejoin: 'round',
      })
    );
  };
  if (tail) drawing.add(side(false), side(true));
  const across = (at, start = 'M', from = x, to = x + w) =>
    `${start}${round(from)} ${round(at)}Q${round(x + w / 2)} ${round(at - bow * 2)} ${round(to)} ${round(at)}`;
  const band = across(y) + `V${round(y + h)}` + across(y + h, 'L', x + w, x) + 'Z';
  drawing.add(
    path(band, {fill: c.line, filter: drawing.shadow(5 * k, 4 * k, 0.42)}),
    path(band, {
      fill: drawing.gradient('down', [0, mix(c.light, c.base, 0.45)], [0.35, c.base], [1, mix(c.base, c.deep, 0.6)]),
      stroke: c.line,
      strokeWidth: line,
      strokeLinejoin: 'round',
    }),
  );
  for (const at of [seam, 1 - seam])
    drawing.add(
      path(across(y + h * at, 'M', x + 2, x + w - 2), {fill: 'none', stroke: c.line, strokeWidth: h < 48 ? 0 : 4.6 * k}),
      path(across(y + h * at, 'M', x + 2, x + w - 2), {fill: 'none', stroke: thread(drawing), strokeWidth: 1 + 1.6 * k}),
    );
}
