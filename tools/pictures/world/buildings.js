// Buildings of the island. Each has the size of its picture and draw(pen), in pixels of this picture. The foot is on the
// picture's lower edge.
import {elements, materials, mix} from '../kit/materials.js';
import {ellipsePath, path, round, starPath} from '../kit/svg.js';
import {draw} from '../motifs/motif.js';
import {awning, banner, barrel, crate, hanging, lantern, pillar, signBoard} from './built-things.js';
import {bush, flower, palm, pine, tree, tuft} from './plants.js';
import {diamondPath, plot} from './plot.js';
import {dome, drum, floatingIsland} from './round-things.js';
import {rock} from './stones.js';
import {onGround, put} from './thing.js';

const {wood, gold, straw, stone, red, grass, soil, leaf, white, blossom, blue, violet, yellow, iron} = materials;
const lawn = {...grass, light: '#dcf27c', base: '#9bd650', dark: '#58a53c'};

// A plot at the lower edge of a picture `height` high.
const grounded = (pen, height, top, side) => pen.place(0, height - 312, 100, inner => plot(inner, top, side));
const shadowAt = (pen, x, y, r, height) => put(pen, x, y, inner => onGround(inner, r, height));

// ---- nursery: a drum of woven straw for each nest. The game puts nests and eggs into the hollows.
const nests = [
  {x: 286, y: 100, height: 166},
  {x: 186, y: 160, height: 136},
  {x: 368, y: 202, height: 100},
];
function basket(pen, r, height) {
  const ry = r * 0.4,
    q = r * 0.84,
    {drawing} = pen;
  let rings = '',
    weave = '';
  for (let z = 34, i = 0; z < height + 12; z += 17, i++) {
    const w = r - (r - q) * Math.min(1, z / height);
    rings += `M${round(-w)} ${z}Q0 ${round(z + ry * 1.5)} ${round(w)} ${z}`;
    for (let t = -4; t <= 4; t++) {
      const u = ((t + (i % 2) * 0.5) / 4.6) * r;
      weave += `M${round(u)} ${round(z - 8 + ry * 0.75 * (1 - (u / r) ** 2) + 3)}l5 10`;
    }
  }
  const band = `M${round(-r)} ${round(height * 0.62)}Q0 ${round(height * 0.62 + ry * 1.55)} ${round(r)} ${round(height * 0.62)}`;
  const line = (d, stroke, strokeWidth, strokeOpacity) =>
    path(d, {fill: 'none', stroke, strokeWidth, strokeOpacity, strokeLinecap: 'round'});
  const wall = `M${-r} 0C${round(-r * 0.98)} ${round(height * 0.4)} ${round(-q)} ${round(height * 0.7)} ${round(-q)} ${height - 6}C${round(-q * 0.7)} ${round(height + ry * 0.9)} ${round(q * 0.7)} ${round(height + ry * 0.9)} ${round(q)} ${height - 6}C${round(q)} ${round(height * 0.7)} ${round(r * 0.98)} ${round(height * 0.4)} ${r} 0Z`;
  pen.form(
    wall,
    {...straw, base: '#efc255'},
    {
      size: 130,
      direction: 'right',
      inside:
        line(rings, straw.deep, 2.6, 0.5) + line(weave, straw.deep, 2.6, 0.32) + line(band, '#7c3320', 11) + line(band, '#e2603c', 6.5),
    },
  );
  pen.ball(0, 0, r + 5, ry + 5, {...straw, base: '#f6cf66'}, {size: 60});
  // The hollow is filled with straw, so that an egg stands in it.
  pen
    .dot(0, 2, r - 9, ry - 5, '#5c3312')
    .dot(0, 6, r - 11, ry - 8, drawing.gradient('down', [0, '#8f5822'], [0.5, '#d09a3c'], [1, '#ecc05a']));
  pen.stroke('M-44 10l16 8M-26 20l20 4M0 24l18 -3M24 18l18 -7M-12 12l18 4M14 8l16 4M-40 2l14 4', '#fff0a8', 2.6, {strokeOpacity: 0.6});
}
const nursery = {
  width: 512,
  height: 400,
  draw(pen) {
    grounded(pen, 400, lawn, soil);
    for (const {x, y, height} of nests) shadowAt(pen, x + 10, y + height + 8, 78, 30);
    for (const {x, y, height} of nests) put(pen, x, y, inner => basket(inner, 74, height));
    put(pen, 92, 284, bush('#ff8fb8'), 0.95);
    put(pen, 276, 374, bush('#ffffff'), 0.95);
    put(pen, 430, 254, signBoard(draw('egg', 'spotted')), 0.9);
    put(pen, 312, 346, tuft(), 1.5);
    put(pen, 140, 322, tuft(), 1.4);
  },
};

// ---- love temple
const rose = {light: '#ffe4ee', base: '#ff9cc0', dark: '#dc5c94', deep: '#ac3c7c', line: '#6c1c4c'},
  blush = {light: '#ffffff', base: '#fff0ec', dark: '#e4b4c4', deep: '#c08cac', line: '#6c2c54'};
const breedLab = {
  width: 512,
  height: 440,
  draw(pen) {
    const cx = 256;
    grounded(pen, 440, {...lawn, light: '#e4f684'}, soil);
    shadowAt(pen, cx - 20, 322, 150, 62);
    pen.flat('M214 340L196 396Q256 416 316 396L298 340Z', '#f6dcc8', {stroke: blush.line, strokeWidth: 3});
    drum(pen, cx, 300, 156, 64, 20, blush);
    drum(pen, cx, 286, 138, 56, 14, blush);
    drum(pen, cx, 172, 88, 34, 112, {...rose, light: '#fff0f4', base: '#ffc4d8', dark: '#e890b4'});
    pen
      .form('M222 326V256C222 222 290 222 290 256V326Q256 334 222 326Z', gold, {size: 40})
      .form('M231 326V258C231 234 281 234 281 258V326Q256 332 231 326Z', {...rose, base: '#d8508c', dark: '#9c2c68'}, {size: 34})
      .stroke('M256 242V328', rose.line, 3)
      .ball(248, 288, 3.4, 3.4, gold)
      .ball(264, 288, 3.4, 3.4, gold);
    for (const [dx, dy] of [
      [-124, 0],
      [124, 0],
      [-88, 26],
      [88, 26],
    ])
      put(pen, cx + dx, 300 + dy, pillar(142 + dy * 0.3, blush, {width: 19, cap: gold}));
    drum(pen, cx, 158, 142, 50, 20, {...blush, base: '#ffe0e8'}, {top: rose});
    pen.stroke('M118 172Q256 250 394 172', gold.base, 5);
    dome(pen, cx, 154, 134, 46, 118, rose, {tiles: 4});
    pen.place(cx, 196, 50, draw('heart'));
    pen.box(cx - 7, 30, 14, 14, 3, gold).place(cx, 18, 40, draw('heart', 'gold'));
    put(pen, 86, 316, tree(blossom), 0.9);
    put(pen, 428, 314, tree(blossom), 0.84);
    put(pen, 126, 348, bush('#ffffff'), 0.95);
    put(pen, 388, 348, bush('#ff8fb8'), 0.95);
    for (const x of [190, 322]) put(pen, x, 402, lantern, 0.9, {flip: x < 256});
  },
};

// ---- colosseum
const sandstone = {light: '#fff2d4', base: '#ecc894', dark: '#bc8a5c', deep: '#8f6240', line: '#4f2f24'};
const colosseum = {
  width: 512,
  height: 420,
  draw(pen) {
    const cx = 252,
      top = 172,
      rx = 232,
      ry = 100,
      wall = 118;
    shadowAt(pen, cx - 40, top + wall + 14, 196, 96);
    let arches = '';
    for (const [row, h] of [
      [20, 30],
      [68, 38],
    ])
      for (let t = -0.9; t <= 0.91; t += 0.15) {
        if (row > 40 && Math.abs(t) < 0.2) continue;
        const x = cx + rx * Math.sin((t * Math.PI) / 2),
          y = top + row + ry * Math.cos((t * Math.PI) / 2),
          w = 13 * Math.cos((t * Math.PI) / 2) + 2;
        arches += `M${round(x - w)} ${round(y + h)}V${round(y + 10)}C${round(x - w)} ${round(y - 4)} ${round(x + w)} ${round(y - 4)} ${round(x + w)} ${round(y + 10)}V${round(y + h)}Z`;
      }
    const ring = y => `M${cx - rx} ${top + y}A${rx} ${ry} 0 0 0 ${cx + rx} ${top + y}`;
    drum(pen, cx, top, rx, ry, wall, sandstone, {
      inside:
        path(arches, {fill: '#6a3f38', stroke: sandstone.deep, strokeWidth: 3}) +
        path(ring(56) + ring(10), {fill: 'none', stroke: sandstone.light, strokeWidth: 8}) +
        path(ring(62) + ring(16), {fill: 'none', stroke: sandstone.deep, strokeWidth: 3, strokeOpacity: 0.6}),
    });
    // Seats go down in rings to the sand.
    for (const [k, y, fill] of [
      [0.9, 4, '#8f6240'],
      [0.87, 8, '#f6dcae'],
      [0.78, 16, '#d6a46c'],
      [0.75, 20, '#f0cf9c'],
      [0.66, 28, '#c89460'],
      [0.63, 32, '#e8c08a'],
      [0.54, 42, '#8f5c40'],
    ])
      pen.dot(cx, top + y, rx * k, ry * k, fill);
    pen.dot(cx, top + 48, rx * 0.51, ry * 0.44, pen.drawing.gradient('down', [0, '#f2cc84'], [1, '#ffe9b4']), {
      stroke: sandstone.line,
      strokeWidth: 3,
    });
    pen.place(cx, top + 46, 62, draw('swords'));
    for (const [t, colour] of [
      [-0.96, red],
      [-0.6, blue],
      [-0.2, red],
      [0.2, blue],
      [0.6, red],
      [0.94, blue],
    ])
      put(
        pen,
        cx + rx * 0.94 * Math.sin((t * Math.PI) / 2),
        top + 2 - ry * 0.94 * Math.cos((t * Math.PI) / 2),
        banner(colour, {height: 46}),
        0.95,
      );
    // The gate stands out of the wall.
    put(pen, cx, top + wall + ry + 6, gate => {
      gate.box(-62, -128, 30, 130, 4, sandstone, {size: 30}).box(32, -128, 30, 130, 4, sandstone, {size: 30});
      gate
        .form('M-40 2V-92H40V2Z', sandstone, {size: 60})
        .form('M-28 2V-56C-28 -86 28 -86 28 -56V2Z', wood, {size: 40})
        .stroke('M0 -76V0M-14 -70V0M14 -70V0', wood.deep, 2.6, {strokeOpacity: 0.7})
        .stroke('M-27 -44H27M-27 -16H27', iron.base, 6);
      gate.form('M-72 -126L-64 -146H64L72 -126Z', {...sandstone, base: '#f6d8a6'}, {size: 18});
      for (const x of [-47, 47]) gate.place(x, -76, 38, draw('round-shield', x < 0 ? 'red' : 'blue'));
      gate.place(0, -118, 46, draw('trophy'));
    });
    put(pen, 66, 368, bush(), 0.9);
    put(pen, 440, 368, bush('#ffb04a'), 0.9);
  },
};

// ---- islands that float beside the park
const offerIsland = {
  width: 576,
  height: 500,
  draw(pen) {
    floatingIsland(pen, 288, 280, 272, 106, 106);
    put(pen, 92, 236, tree(), 1.35);
    put(pen, 166, 208, pine, 1.3);
    put(pen, 478, 226, tree(blossom), 1.4);
    put(pen, 412, 204, pine, 1.2);
    put(pen, 524, 276, rock(46, 34, undefined, {moss: true}));
    put(pen, 52, 286, bush('#ff8fb8'));
    pen
      .flat(ellipsePath(288, 306, 142, 58), '#f4dca0', {stroke: '#5c9a3c', strokeWidth: 6, strokeOpacity: 0.7})
      .dot(288, 302, 124, 46, '#ffeabc', {fillOpacity: 0.7});
    put(pen, 482, 330, bush('#ffffff'));
    put(pen, 96, 334, flower('#ffd84a'), 1.3);
    put(pen, 120, 346, flower('#ff8fb8'), 1);
    put(pen, 452, 352, flower('#ff8fb8'), 1.1);
  },
};
const adsIsland = {
  width: 768,
  height: 600,
  draw(pen) {
    floatingIsland(pen, 384, 364, 364, 132, 96);
    put(pen, 92, 330, palm, 1.7);
    put(pen, 676, 322, palm, 1.6, {flip: true});
    put(pen, 620, 300, tree(), 1.3);
    put(pen, 152, 300, pine, 1.3);
    // The screen between two posts, with curtains and lamps.
    put(pen, 384, 338, screen => {
      screen.box(-186, -250, 20, 256, 6, wood, {size: 20}).box(166, -250, 20, 256, 6, wood, {size: 20});
      screen.box(-204, -262, 408, 232, 20, {...red, dark: '#8f2430'}, {size: 70}).box(-186, -246, 372, 200, 12, gold, {size: 40});
      screen.box(-176, -236, 352, 180, 6, {...blue, light: '#ffffff', base: '#d8f2ff', dark: '#8cc4ea'}, {size: 60});
      for (let i = 0; i < 12; i++)
        screen.dot(-187 + i * 34, -254, 5, 5, i % 2 ? '#fffbd8' : '#ffd23e', {stroke: red.line, strokeWidth: 1.6});
      screen.place(0, -146, 150, draw('heap', 'gem'));
      awning(screen, -216, -292, 432, 32, red, 12);
    });
    for (const [x, y, w] of [
      [280, 420, 118],
      [488, 420, 118],
      [384, 468, 150],
    ])
      put(pen, x, y, bench => {
        onGround(bench, w * 0.5, 10);
        bench
          .box(-w / 2 + 8, -18, 10, 20, 2, wood)
          .box(w / 2 - 18, -18, 10, 20, 2, wood)
          .box(-w / 2, -26, w, 13, 5, wood, {size: 14})
          .box(-w / 2 + 4, -50, w - 8, 15, 5, {...red, base: '#e8604c'}, {size: 14});
      });
    put(pen, 610, 424, cart => {
      onGround(cart, 44, 12);
      cart.box(-34, -50, 68, 48, 6, red, {size: 40}).stroke('M-20 -48V-4M0 -48V-4M20 -48V-4', '#fff3dc', 8);
      cart.ball(-18, -2, 12, 12, wood).ball(20, -2, 12, 12, wood);
      for (const [x, y] of [
        [-22, -56],
        [-8, -62],
        [6, -58],
        [20, -56],
        [-2, -54],
      ])
        cart.ball(x, y, 9, 8, yellow, {size: 12});
      awning(cart, -46, -112, 92, 22, red, 6);
      cart.rod('M-36 -88V-50M36 -88V-50', wood, 4);
    });
    put(pen, 166, 420, lantern, 1.5);
    put(pen, 96, 420, bush('#ffb04a'), 1.2);
    put(pen, 690, 404, rock(56, 40, undefined, {moss: true}));
  },
};
const bigTent = (colour, w, h) => pen => {
  onGround(pen, w * 0.56, w * 0.16);
  const stripes = Array.from({length: 4}, (_, i) => {
    const a = -0.5 + (i * 2 + 0.5) / 8,
      b = a + 1 / 8;
    return path(`M0 ${-h * 1.5}L${a * w * 1.24} ${-h * 0.62}L${a * w} 8H${b * w}L${b * w * 1.24} ${-h * 0.62}Z`, {fill: '#fff6e4'});
  }).join('');
  pen.form(`M${-w / 2} 0L${-w * 0.5} ${-h * 0.62}H${w * 0.5}L${w / 2} 0Q0 ${w * 0.1} ${-w / 2} 0Z`, colour, {
    size: h * 0.6,
    inside: stripes,
  });
  pen.form(
    `M0 ${-h * 1.4}C${w * 0.1} ${-h * 1.04} ${w * 0.4} ${-h * 0.78} ${w * 0.62} ${-h * 0.62}Q0 ${-h * 0.42} ${-w * 0.62} ${-h * 0.62}C${-w * 0.4} ${-h * 0.78} ${-w * 0.1} ${-h * 1.04} 0 ${-h * 1.4}Z`,
    colour,
    {size: h * 0.6, inside: stripes},
  );
  pen.flat(
    `M${-w * 0.12} 6C${-w * 0.1} ${-h * 0.3} ${-w * 0.04} ${-h * 0.46} 0 ${-h * 0.5}C${w * 0.04} ${-h * 0.46} ${w * 0.1} ${-h * 0.3} ${w * 0.12} 6Z`,
    '#4a1c2a',
    {stroke: colour.line, strokeWidth: 3},
  );
  put(pen, 0, -h * 1.36, banner(yellow, {height: 30}), 1);
};
const challengeIsland = {
  width: 1024,
  height: 800,
  draw(pen) {
    floatingIsland(pen, 512, 470, 492, 196, 126);
    pen
      .flat('M470 690C430 600 440 560 512 520C584 560 594 600 554 690Z', '#f4dca0', {stroke: '#5c9a3c', strokeWidth: 6, strokeOpacity: 0.6})
      .dot(512, 486, 190, 78, '#f4dca0', {stroke: '#5c9a3c', strokeWidth: 6, strokeOpacity: 0.6})
      .dot(506, 480, 168, 64, '#ffeabc', {fillOpacity: 0.7});
    put(pen, 130, 446, pine, 2);
    put(pen, 892, 440, pine, 2);
    put(pen, 196, 408, tree(), 1.8);
    put(pen, 836, 402, tree(blossom), 1.8);
    put(pen, 512, 420, bigTent(red, 260, 190));
    put(pen, 292, 474, bigTent(blue, 180, 130));
    put(pen, 736, 474, bigTent(violet, 180, 130));
    const rope = 'M160 420Q230 396 292 290M292 290Q400 240 512 152M512 152Q620 240 736 290M736 290Q800 396 868 420';
    pen.stroke(rope, wood.line, 3);
    const pennants = [
      [206, 392, red],
      [250, 346, yellow],
      [346, 262, leaf],
      [402, 230, blue],
      [454, 194, yellow],
      [566, 190, leaf],
      [620, 228, red],
      [676, 258, yellow],
      [776, 338, red],
      [822, 390, blue],
    ];
    for (const [x, y, colour] of pennants) put(pen, x, y, flag => flag.form('M-13 0H13L0 28Z', colour, {size: 18}), 1.1);
    for (const [x, y, colour] of [
      [404, 546, red],
      [622, 546, blue],
      [412, 640, yellow],
      [612, 640, violet],
    ])
      put(pen, x, y, hanging(colour, {height: 90, badge: inner => inner.flat(starPath(0, 0, 44), '#fffbe0')}), 1.2);
    put(pen, 244, 590, stall => {
      onGround(stall, 80, 20);
      stall
        .box(-66, -62, 132, 62, 6, wood, {size: 50})
        .place(-34, -76, 40, draw('gift'))
        .place(4, -76, 40, draw('gift', 'blue'))
        .place(40, -76, 40, draw('gift', 'green'));
      stall.rod('M-62 -60V-130M62 -60V-130', wood, 6);
      awning(stall, -84, -160, 168, 34, {...materials.green}, 8);
    });
    put(pen, 790, 590, board => {
      onGround(board, 70, 18);
      board
        .rod('M-44 0V-120M44 0V-120', wood, 8)
        .ball(0, -84, 58, 58, red)
        .ball(0, -84, 42, 42, white)
        .ball(0, -84, 27, 27, red)
        .ball(0, -84, 11, 11, yellow);
    });
    put(pen, 350, 650, barrel, 1.5);
    put(pen, 686, 652, crate, 1.5);
    put(pen, 118, 540, bush('#ff8fb8'), 1.5);
    put(pen, 906, 540, bush('#ffb04a'), 1.5);
    put(pen, 330, 610, lantern, 1.6, {flip: true});
    put(pen, 694, 610, lantern, 1.6);
  },
};

// ---- small stands and building sites
const eggStand = element => ({
  width: 256,
  height: 200,
  draw(pen) {
    const c = elements[element],
      tinted = {
        ...stone,
        light: mix(stone.light, c.light, 0.6),
        base: mix(stone.base, c.base, 0.55),
        dark: mix(stone.dark, c.dark, 0.6),
        deep: c.deep,
        line: c.line,
      };
    shadowAt(pen, 112, 164, 82, 30);
    drum(pen, 128, 150, 94, 34, 12, tinted);
    drum(pen, 128, 100, 48, 18, 46, tinted, {foot: 62});
    drum(pen, 128, 72, 86, 32, 22, tinted, {foot: 58});
    pen.dot(128, 72, 68, 23, tinted.line).dot(128, 77, 64, 19, pen.drawing.gradient('down', [0, c.dark], [1, c.light]));
    pen.place(128, 134, 50, draw('element', String(element)));
  },
});
const plank = (x, y, w, turn) => pen => pen.place(x, y, 100, inner => inner.box(-w / 2, -6, w, 12, 3, wood, {size: 14}), {turn});
const construction = {
  width: 512,
  height: 312,
  draw(pen) {
    plot(pen, {...materials.sand, light: '#f6dca8', base: '#dcb47c', dark: '#b0804e', line: soil.line}, soil);
    shadowAt(pen, 262, 196, 120, 44);
    put(pen, 256, 190, site => {
      // Walls that end in steps, inside a scaffold.
      const half = {...materials.sand, light: '#ffeccb', base: '#f0cfa0', dark: '#c4965e', line: soil.line};
      for (const x of [-100, 100]) site.rod(`M${x} -12V-146`, wood, 8);
      site.rod('M-100 -132L0 -170L100 -132', wood, 7).rod('M0 -44V-176', wood, 8);
      site
        .form('M-84 -12V-60H-62V-84L-40 -76V-66H-16V-56L0 -50V26Z', half, {size: 50})
        .form(
          'M84 -12V-92L62 -84V-68L36 -58V-64L14 -54L0 -50V26Z',
          {...half, base: '#d4a874', light: '#e8c08c', dark: '#a87848'},
          {size: 50},
        )
        .stroke(
          'M-84 -36L0 2M-84 -58L0 -24M84 -36L0 2M84 -62L0 -24M-58 0V-22M-32 12V-12M-44 -20V-40M-18 -8V-32M58 0V-22M30 12V-12M44 -20V-42M18 -8V-32',
          soil.base,
          2.6,
          {strokeOpacity: 0.5},
        );
      site.rod('M0 36V-128M-100 -6V-142M100 -6V-142', wood, 8);
      site
        .form('M-108 -84L0 -36L0 -24L-108 -72Z', {...wood, base: '#e8b478'}, {size: 14})
        .form('M108 -84L0 -36V-24L108 -72Z', wood, {size: 14});
      site.rod('M-104 -128L0 -82L104 -128', wood, 6);
    });
    put(pen, 118, 186, plank(0, 0, 86, 20));
    put(pen, 124, 176, plank(0, 0, 86, 14));
    put(pen, 116, 166, plank(0, 0, 80, 24));
    put(pen, 402, 184, barrel, 1.2);
    put(pen, 370, 206, crate, 1.2);
    put(pen, 256, 266, barrier => {
      barrier.rod('M-40 6V-26M40 6V-26', wood, 6).box(-56, -36, 112, 18, 4, yellow, {
        size: 18,
        inside: '<path d="M-50 -16L-34 -38H-18L-34 -16ZM-14 -16L2 -38H18L2 -16ZM22 -16L38 -38H54L38 -16Z" fill="#4a2c20"/>',
      });
    });
  },
};
const emptyPlot = {
  width: 512,
  height: 312,
  draw(pen) {
    plot(pen, lawn, soil);
    pen.flat(diamondPath(256, 166, 208, 101, 0.16), 'none', {
      stroke: '#ffffff',
      strokeWidth: 6,
      strokeDasharray: '26 18',
      strokeLinecap: 'round',
      strokeOpacity: 0.85,
    });
    for (const [x, y] of [
      [160, 150],
      [330, 128],
      [300, 226],
    ])
      put(pen, x, y, tuft(), 1.4);
  },
};

export const buildings = {
  nursery,
  'breed-lab': breedLab,
  colosseum,
  'offer-island': offerIsland,
  'ads-island': adsIsland,
  'event-island': challengeIsland,
  construction,
  'empty-plot': emptyPlot,
  ...Object.fromEntries(elements.map((_, element) => [`egg-stand-${element}`, eggStand(element)]).slice(1)),
};
