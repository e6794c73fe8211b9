// The distant layers of a landscape: silhouettes without outline. Each is as wide as the view, its left and right ends
// join, and its lower edge is at y. tones: [lit, shaded].
import {mix, rainbow} from '../kit/materials.js';
import {ellipse, group, path, polygonPath, rect, round} from '../kit/svg.js';
import {scatter} from './scatter.js';

// Returns [x, random number] for `count` places along the width. Places near one end are repeated beyond the other, so
// that both ends join.
export function spread(width, count, seed, reach = width / count) {
  const random = scatter(seed),
    places = [];
  for (let i = 0; i < count; i++) {
    const x = ((i + 0.2 + 0.6 * random()) * width) / count,
      chance = random();
    places.push([x, chance]);
    if (x < reach) places.push([x + width, chance]);
    if (x > width - reach) places.push([x - width, chance]);
  }
  return places;
}

const ridge = (width, y, height, seed) => {
  const random = scatter(seed),
    swings = [1, 2, 3, 5].map((times, i) => [times, random() * 6.3, [0.5, 0.28, 0.16, 0.06][i]]);
  return x =>
    y -
    height *
      (0.5 + 0.5 * swings.reduce((sum, [times, start, share]) => sum + share * Math.sin((x / width) * 2 * Math.PI * times + start), 0));
};
const underRidge = (at, width, y) => {
  const points = [];
  for (let x = -10; x <= width + 10; x += 12) points.push([x, at(x)]);
  return polygonPath([...points, [width + 10, y], [-10, y]]);
};

export const layers = {
  hills(drawing, {width, y, height, tones, seed = 1}) {
    return path(underRidge(ridge(width, y, height, seed), width, y + 4), {fill: drawing.gradient('down', [0, tones[0]], [1, tones[1]])});
  },

  // Mountains with a lit and a shaded side; snow: colour of their tops.
  peaks(drawing, {width, y, height, tones, seed = 1, count = 5, snow}) {
    return spread(width, count, seed, width / 2)
      .sort((a, b) => b[1] - a[1])
      .map(([x, chance]) => {
        const h = height * (0.55 + 0.45 * chance),
          w = h * (0.72 + 0.2 * chance),
          at = (a, b) => [x + w * a, y - h * b];
        const right = polygonPath([
          at(0, 1),
          at(0.2, 0.74),
          at(0.42, 0.56),
          at(0.66, 0.3),
          at(1, 0),
          at(0.12, 0),
          at(0.2, 0.3),
          at(0.02, 0.52),
        ]);
        const cap = polygonPath([
          at(0, 1),
          at(0.2, 0.74),
          at(0.12, 0.66),
          at(0.05, 0.74),
          at(-0.04, 0.62),
          at(-0.12, 0.72),
          at(-0.22, 0.7),
        ]);
        return (
          path(
            polygonPath([
              at(0, 1),
              at(0.2, 0.74),
              at(0.42, 0.56),
              at(0.66, 0.3),
              at(1, 0),
              at(-1, 0),
              at(-0.62, 0.34),
              at(-0.4, 0.5),
              at(-0.22, 0.7),
            ]),
            {
              fill: drawing.gradient('down', [0, tones[0]], [1, mix(tones[0], tones[1], 0.5)]),
            },
          ) +
          path(right, {fill: tones[1], fillOpacity: 0.75}) +
          (snow ? path(cap, {fill: snow}) : '')
        );
      })
      .join('');
  },

  // Flat topped rocks of a canyon, with bands.
  mesas(drawing, {width, y, height, tones, seed = 1, count = 5}) {
    return spread(width, count, seed, width / 3)
      .sort((a, b) => b[1] - a[1])
      .map(([x, chance]) => {
        const h = height * (0.5 + 0.5 * chance),
          w = height * (0.26 + 0.3 * ((chance * 7) % 1)),
          d = `M${round(x - w)} ${y + 2}L${round(x - w * 0.84)} ${round(y - h * 0.6)}L${round(x - w * 0.72)} ${round(y - h * 0.64)}L${round(x - w * 0.66)} ${round(y - h)}H${round(x + w * 0.6)}L${round(x + w * 0.72)} ${round(y - h * 0.7)}L${round(x + w * 0.86)} ${round(y - h * 0.64)}L${round(x + w * 1.04)} ${y + 2}Z`;
        const bands = [0.2, 0.42, 0.8]
          .map(b => rect(x - w * 1.1, y - h * b, w * 2.2, h * 0.07, 0, {fill: tones[1], fillOpacity: 0.45}))
          .join('');
        return `<g clip-path="${drawing.clip(path(d))}">${path(d, {fill: drawing.gradient('right', [0, tones[0]], [0.55, tones[0]], [0.6, mix(tones[0], tones[1], 0.6)], [1, tones[1]])})}${bands}</g>`;
      })
      .join('');
  },

  // The edge of a wood: round crowns.
  wood(drawing, {width, y, height, tones, seed = 1, count = 16}) {
    const crowns = spread(width, count, seed, height);
    const fill = drawing.radialAt(0.34, 0.26, 0.8, [0, tones[0]], [1, tones[1]]);
    return (
      rect(0, y - height * 0.4, width, height * 0.4 + 3, 0, {fill: tones[1]}) +
      crowns
        .map(([x, chance]) => {
          const r = height * (0.3 + 0.16 * chance);
          return (
            ellipse(x, y - height * 0.34 - r * 0.5, r * 1.1, r, {fill}) + ellipse(x + r * 0.9, y - height * 0.3, r * 0.8, r * 0.7, {fill})
          );
        })
        .join('')
    );
  },

  pines(drawing, {width, y, height, tones, seed = 1, count = 18}) {
    return spread(width, count, seed, height)
      .map(([x, chance]) => {
        const h = height * (0.6 + 0.4 * chance),
          w = h * 0.26,
          tier = (low, high, k) =>
            `M${round(x - w * k)} ${round(y - h * low)}L${round(x)} ${round(y - h * high)}L${round(x + w * k)} ${round(y - h * low)}Z`;
        const d = tier(0, 0.6, 1) + tier(0.26, 0.8, 0.78) + tier(0.5, 1, 0.54);
        return (
          path(d, {fill: mix(tones[1], tones[0], chance * 0.5)}) +
          path(tier(0.5, 1, 0.54) + tier(0.26, 0.8, 0.78), {
            fill: tones[0],
            fillOpacity: 0.25,
            transform: `translate(${round(-w * 0.12)} 0)`,
          })
        );
      })
      .join('');
  },

  // Walls with towers: a castle, a fortress, metal masts with lights.
  towers(drawing, {width, y, height, tones, seed = 1, count = 5, roof, windows = '#ffe48a', wall = 0.4}) {
    let out = '';
    if (wall) {
      const top = y - height * wall;
      let teeth = `M0 ${y + 2}V${top}`;
      for (let x = 0; x < width; x += 24) teeth += `H${x + 12}V${round(top - height * 0.06)}H${x + 24}V${round(top)}`;
      out += path(`${teeth}V${y + 2}Z`, {fill: drawing.gradient('down', [0, tones[0]], [1, tones[1]])});
    }
    for (const [x, chance] of spread(width, count, seed, height * 0.3)) {
      const h = height * (0.62 + 0.38 * chance) * (roof ? 0.74 : 1),
        w = height * (0.09 + 0.05 * ((chance * 5) % 1)),
        top = y - h;
      out += rect(x - w, top, 2 * w, h + 2, 0, {
        fill: drawing.gradient('right', [0, tones[0]], [0.5, mix(tones[0], tones[1], 0.4)], [1, tones[1]]),
      });
      out += roof
        ? path(`M${round(x - w * 1.34)} ${round(top + 2)}L${round(x)} ${round(top - h * 0.36)}L${round(x + w * 1.34)} ${round(top + 2)}Z`, {
            fill: drawing.gradient('right', [0, roof], [1, mix(roof, '#2a1030', 0.45)]),
          })
        : rect(x - w * 1.24, top - w * 0.3, w * 2.48, w * 0.6, 2, {fill: tones[0]});
      if (windows)
        for (const k of [0.18, 0.42])
          out += rect(x - w * 0.24, top + h * k, w * 0.48, w * 0.8, w * 0.24, {fill: windows, fillOpacity: 0.85});
    }
    return out;
  },

  // Upright crystals or sharp rocks.
  spires(drawing, {width, y, height, tones, seed = 1, count = 9}) {
    return spread(width, count, seed, height * 0.4)
      .sort((a, b) => b[1] - a[1])
      .map(([x, chance]) => {
        const h = height * (0.35 + 0.65 * chance),
          w = h * 0.16 + 12,
          lean = (chance - 0.5) * h * 0.3,
          at = (a, b) => [x + w * a + lean * b, y - h * b];
        return (
          path(polygonPath([at(-1, -0.02), at(-0.9, 0.72), at(-0.1, 1), at(0.9, 0.64), at(1, -0.02)]), {
            fill: drawing.gradient('down', [0, tones[0]], [1, mix(tones[0], tones[1], 0.7)]),
          }) +
          path(polygonPath([at(-0.1, 1), at(0.9, 0.64), at(1, -0.02), at(0.2, -0.02), at(0.16, 0.58)]), {
            fill: tones[1],
            fillOpacity: 0.6,
          }) +
          path(polygonPath([at(-0.9, 0.72), at(-0.1, 1), at(0.16, 0.58), at(-0.5, 0.5)]), {fill: '#ffffff', fillOpacity: 0.28})
        );
      })
      .join('');
  },

  // Rows of seats full of people, above a wall.
  crowd(drawing, {width, y, height, tones, seed = 1}) {
    const random = scatter(seed),
      dress = ['#f0604c', '#4fa4ee', '#ffcc4a', '#7ccf5a', '#b07cec', '#fff0dc', '#ff9cc0'],
      step = width / 24;
    let out = '';
    for (let row = 0; row < 5; row++) {
      const top = y - height + (row * height * 0.72) / 5;
      out += rect(0, top, width, height, 0, {fill: mix(tones[0], tones[1], row / 5)});
      for (let i = 0; i <= 24; i++) {
        const x = (i + (row % 2) * 0.5) * step,
          head = mix('#f8d4b0', '#8a5638', random()),
          cloth = dress[Math.floor(random() * dress.length)];
        if (i < 24 || row % 2 === 0)
          out +=
            ellipse(x, top + height * 0.15, step * 0.36, height * 0.12, {fill: i === 24 ? dress[0] : i === 0 ? dress[0] : cloth}) +
            ellipse(x, top + height * 0.02, step * 0.2, step * 0.22, {fill: i % 24 ? head : '#f8d4b0'});
      }
    }
    return (
      out +
      rect(0, y - height * 0.28, width, height * 0.28 + 3, 0, {fill: drawing.gradient('down', [0, tones[0]], [1, tones[1]])}) +
      rect(0, y - height * 0.3, width, height * 0.05, 0, {fill: mix(tones[0], '#ffffff', 0.4)})
    );
  },

  // Pillars under a beam, open to what lies behind.
  // broken: some are only stumps.
  colonnade(drawing, {width, y, height, tones, count = 6, broken}) {
    const step = width / count;
    let out = '';
    for (let i = 0; i <= count; i++) {
      const x = i * step,
        w = height * 0.07,
        tall = broken ? height * [0.86, 0.4, 0.7, 0.3, 0.94, 0.5][(i % count) % 6] : height;
      out +=
        rect(x - w, y - tall, 2 * w, tall + 2, 0, {
          fill: drawing.gradient('right', [0, tones[0]], [0.4, mix(tones[0], tones[1], 0.2)], [1, tones[1]]),
        }) +
        rect(x - w * 1.5, y - (broken ? tall : height * 0.86), w * 3, height * 0.05, 3, {fill: tones[0]}) +
        rect(x - w * 1.5, y - height * 0.05, w * 3, height * 0.06, 3, {fill: tones[0]});
    }
    if (broken) return out;
    return (
      out +
      rect(0, y - height, width, height * 0.14, 0, {fill: drawing.gradient('down', [0, tones[0]], [1, tones[1]])}) +
      rect(0, y - height * 0.87, width, height * 0.02, 0, {fill: tones[1]})
    );
  },

  // Big round mushrooms, corals, lollipop trees: heads on stems.
  caps(drawing, {width, y, height, tones, seed = 1, count = 8}) {
    return spread(width, count, seed, height * 0.5)
      .map(([x, chance]) => {
        const h = height * (0.4 + 0.6 * chance),
          r = h * 0.36;
        return (
          path(
            `M${round(x - r * 0.16)} ${y + 2}Q${round(x - r * 0.3)} ${round(y - h * 0.5)} ${round(x - r * 0.1)} ${round(y - h * 0.8)}H${round(x + r * 0.16)}Q${round(x)} ${round(y - h * 0.4)} ${round(x + r * 0.24)} ${y + 2}Z`,
            {fill: mix(tones[1], '#ffffff', 0.3)},
          ) +
          path(
            `M${round(x - r)} ${round(y - h * 0.72)}C${round(x - r)} ${round(y - h * 0.72 - r * 0.78)} ${round(x + r)} ${round(y - h * 0.72 - r * 0.78)} ${round(x + r)} ${round(y - h * 0.72)}Q${round(x)} ${round(y - h * 0.6)} ${round(x - r)} ${round(y - h * 0.72)}Z`,
            {
              fill: drawing.gradient('slant', [0, tones[0]], [1, tones[1]]),
            },
          )
        );
      })
      .join('');
  },

  // Trees of the savannah: a leaning trunk forks again and again below flat crowns. tones: lit, shaded,
  // trunk.
  acacias(drawing, {width, y, height, tones: [lit, shaded, wood], seed = 1, count = 4}) {
    const crowns = [[-0.36, 0.66, 0.34], [0.4, 0.72, 0.36], [0.02, 0.86, 0.46]]; // middle, height and half width, in heights
    return spread(width, count, seed, height)
      .map(([x, chance], i) => {
        const h = height * (0.55 + 0.45 * chance), at = (a, b) => `${round(a * h)} ${round(-b * h)}`;
        const branches = crowns.map(([a, b]) => `M${at(0.03, 0.3)}Q${at(a * 0.35, 0.5)} ${at(a * 0.9, b)}M${at(a * 0.5, 0.52)}L${at(a * 0.5 + 0.12, b)}`);
        const leaves = crowns.map(([a, b, r]) =>
          path(`M${at(a - r, b)}C${at(a - r, b + 0.07)} ${at(a - r * 0.7, b + 0.1)} ${at(a - r * 0.5, b + 0.08)}Q${at(a - r * 0.1, b + 0.17)} ${at(a + r * 0.3, b + 0.1)}C${at(a + r * 0.7, b + 0.13)} ${at(a + r, b + 0.06)} ${at(a + r, b)}Q${at(a, b - 0.07)} ${at(a - r, b)}Z`, {
            fill: drawing.gradient('down', [0, lit], [1, shaded]),
          }));
        const trunk = path(`M${at(-0.06, -0.02)}Q${at(-0.01, 0.14)} ${at(0.01, 0.34)}H${round(0.06 * h)}Q${at(0.04, 0.14)} ${at(0.08, -0.02)}Z`, {fill: wood});
        const limbs = path(branches.join(''), {fill: 'none', stroke: wood, strokeWidth: h * 0.028, strokeLinecap: 'round'});
        return group(trunk + limbs + leaves.join(''), {x, y, flip: i % 2 > 0});
      })
      .join('');
  },

  // Banks of cloud.
  clouds(drawing, {width, y, height, tones, seed = 1, count = 9}) {
    const fill = drawing.gradient('down', [0, tones[0]], [1, tones[1]]);
    return (
      rect(0, y - height * 0.3, width, height * 0.3 + 3, 0, {fill: tones[1]}) +
      spread(width, count, seed, height)
        .map(([x, chance]) => ellipse(x, y - height * 0.3, height * (0.5 + 0.4 * chance), height * (0.36 + 0.34 * chance), {fill}))
        .join('')
    );
  },

  rainbow(drawing, {width, y, height, opacity = 0.8}) {
    return rainbow
      .map(([, colour], i) =>
        ellipse(width / 2, y, width * 0.46 - i * 13, height - i * 13, {
          fill: 'none',
          stroke: colour,
          strokeWidth: 14,
          strokeOpacity: opacity,
        }),
      )
      .join('');
  },

  // Small islands that float.
  islets(drawing, {width, y, height, tones, seed = 1, count = 4}) {
    return spread(width, count, seed, height)
      .map(([x, chance]) => {
        const s = height * (0.3 + 0.3 * chance),
          top = y - height * (0.3 + 0.7 * ((chance * 9) % 1));
        return group(
          path('M-1 0L-.6 .5L-.2 .6L0 1L.3 .6L.7 .4L1 0Z', {
            fill: drawing.gradient('right', [0, mix(tones[1], '#ffffff', 0.25)], [1, tones[1]]),
          }) +
            ellipse(0, 0, 1, 0.24, {fill: tones[0]}) +
            ellipse(-0.3, -0.26, 0.3, 0.26, {fill: mix(tones[0], '#2f7a4c', 0.3)}) +
            ellipse(0.1, -0.2, 0.22, 0.2, {fill: mix(tones[0], '#2f7a4c', 0.15)}),
          {x, y: top, scale: s},
        );
      })
      .join('');
  },

  // Lamps, balloons or lanterns on ropes.
  garlands(drawing, {width, y, height, colours = ['#ff6a5c', '#ffd23e', '#6fd45a', '#5cb4f8', '#b07cec'], count = 3, lit = true}) {
    const step = width / count;
    let out = '';
    for (let i = 0; i < count; i++) {
      const x = i * step;
      out += path(`M${round(x)} ${y - height}Q${round(x + step / 2)} ${round(y + height * 0.4)} ${round(x + step)} ${y - height}`, {
        fill: 'none',
        stroke: '#4a2414',
        strokeWidth: 3,
      });
      for (let k = 1; k < 8; k++) {
        const t = k / 8,
          cy = (1 - t) ** 2 * (y - height) + 2 * t * (1 - t) * (y + height * 0.4) + t * t * (y - height),
          colour = colours[(i * 7 + k) % colours.length];
        out +=
          (lit ? ellipse(x + step * t, cy + 12, 24, 24, {fill: drawing.radial([0, colour, 0.55], [1, colour, 0])}) : '') +
          ellipse(x + step * t, cy + 12, 8, 10, {
            fill: drawing.radialAt(0.35, 0.3, 0.8, [0, '#ffffff'], [0.4, colour], [1, mix(colour, '#4a1430', 0.25)]),
            stroke: mix(colour, '#2a1030', 0.6),
            strokeWidth: 1.6,
          });
      }
    }
    return out;
  },
};
