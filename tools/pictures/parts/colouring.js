// The dragon of the colouring game, 1024 x 1024: as line art, whose fields are pure blue with see-through edges of the outlines,
// and coloured. Both come from the same shapes, since the game compares them pixel by pixel.
import {group, path} from '../kit/svg.js';
import {part} from './part.js';

const ink = '#2c1a30',
  outline = 10;
const colours = {
  skin: '#8fd14f',
  belly: '#fff0b8',
  wing: '#f7a1c4',
  bone: '#ffd35c',
  crest: '#ef6a7a',
  eye: '#ffffff',
  iris: '#3f8fd8',
  pupil: ink,
  claw: '#f4e4d0',
  cheek: '#f58aa0',
  patch: '#5ea83a',
  heart: '#e04860',
};
// [colour, path, both sides], back to front; those on both sides are drawn for the left one.
const shapes = [
  ['wing', 'M400 560C330 470 270 330 250 190C330 230 400 330 430 470Z', true],
  ['wing', 'M400 560C300 500 170 400 110 250C190 250 260 300 322 384Z', true],
  ['wing', 'M400 580C290 560 130 520 50 400C130 380 200 390 262 436Z', true],
  ['bone', 'M395 585C330 480 255 330 240 170C262 172 272 180 278 196C296 330 360 460 428 540Z', true],
  ['skin', 'M640 860C760 900 880 850 890 740C894 690 870 650 850 630C900 640 950 700 944 780C930 920 770 980 620 940Z'],
  ['crest', 'M850 640C800 610 800 550 850 500C910 540 920 610 880 650Z'],
  ['skin', 'M512 520C620 520 690 640 690 760C690 880 620 940 512 940C404 940 334 880 334 760C334 640 404 520 512 520Z'],
  ['belly', 'M512 590C590 590 630 660 634 690H390C394 660 434 590 512 590Z'],
  ['belly', 'M388 690H636C644 730 644 750 640 776H384C380 750 380 730 388 690Z'],
  ['belly', 'M384 776H640C632 820 614 850 596 866H428C410 850 392 820 384 776Z'],
  ['belly', 'M428 866H596C574 890 546 902 512 902C478 902 450 890 428 866Z'],
  ['skin', 'M336 780C260 800 240 880 270 930C300 970 400 970 420 920C430 860 400 790 336 780Z', true],
  ['claw', 'M262 916C250 950 270 974 296 962C306 950 304 930 296 916Z', true],
  ['claw', 'M306 930C300 966 322 980 344 966C352 950 350 936 342 926Z', true],
  ['claw', 'M354 926C354 960 380 970 396 950C402 936 398 924 390 916Z', true],
  ['skin', 'M380 610C320 640 300 720 340 760C380 790 430 750 430 700C430 660 420 620 380 610Z', true],
  ['patch', 'M340 812C310 826 300 860 318 884C350 890 372 850 366 822Z', true],
  ['heart', 'M512 700C480 676 476 652 490 644C500 638 510 646 512 656C514 646 524 638 534 644C548 652 544 676 512 700Z'],
  ['bone', 'M386 190C340 150 322 90 340 40C390 60 430 110 444 166Z', true],
  ['bone', 'M348 130C334 100 330 68 340 40C366 50 390 70 408 96Z', true],
  ['skin', 'M300 330C230 300 190 240 200 190C260 190 320 230 340 280Z', true],
  ['wing', 'M290 306C250 280 226 244 226 212C264 218 302 244 318 276Z', true],
  ['skin', 'M512 130C660 130 750 230 750 350C750 480 650 560 512 560C374 560 274 480 274 350C274 230 364 130 512 130Z'],
  ['crest', 'M470 150C470 110 490 70 512 40C534 70 554 110 554 150C530 160 494 160 470 150Z'],
  ['crest', 'M478 232C480 200 494 176 512 156C530 176 544 200 546 232C530 240 494 240 478 232Z'],
  ['patch', 'M330 236C350 206 384 186 412 182C408 208 376 240 344 252Z', true],
  ['belly', 'M512 400C610 400 670 430 670 470C670 520 600 548 512 548C424 548 354 520 354 470C354 430 414 400 512 400Z'],
  ['eye', 'M404 246C448 246 474 288 474 334C474 380 448 410 404 410C360 410 336 380 336 334C336 288 360 246 404 246Z', true],
  ['iris', 'M414 280C442 280 458 308 458 340C458 372 442 396 414 396C386 396 370 372 370 340C370 308 386 280 414 280Z', true],
  ['cheek', 'M312 420C334 420 350 434 350 450C350 466 334 478 314 476C300 462 294 440 296 424Z', true],
];
const strokes =
  'M424 482Q512 540 600 482M470 440Q478 428 488 440M536 440Q546 428 554 440M414 314A20 26 0 1 0 415 314M610 314A20 26 0 1 0 611 314';

function drawAll(line, fillOf) {
  const look = {stroke: line, strokeWidth: outline, strokeLinejoin: 'round', strokeLinecap: 'round'};
  return (
    shapes
      .map(([colour, d, both]) => {
        const one = path(d, {...look, fill: fillOf(colour)});
        return both ? one + group(one, {x: 1024, flip: true}) : one;
      })
      .join('') +
    path(strokes, {...look, fill: 'none'}) +
    path('M414 314A20 26 0 1 0 415 314ZM610 314A20 26 0 1 0 611 314Z', {...look, fill: line})
  );
}

// Drawn with red lines on blue fields: red tells how much outline a pixel has, and becomes its opacity. Pixels without any stay pure blue.
const edges = id =>
  `<filter id="${id}" x="-5%" y="-5%" width="110%" height="110%" color-interpolation-filters="sRGB">` +
  '<feColorMatrix in="SourceGraphic" values="0 0 0 0 .17  0 0 0 0 .1  0 0 0 0 .19  1 0 0 0 0" result="ink"/><feComposite in="ink" in2="SourceAlpha" operator="in" result="ink"/>' +
  '<feColorMatrix in="SourceGraphic" values="0 0 0 0 0  0 0 0 0 0  0 0 0 0 1  -600 0 0 1 0" result="fields"/><feMerge><feMergeNode in="fields"/><feMergeNode in="ink"/></feMerge></filter>';

part('colouring', {look: 'lines'}, (drawing, {w}, {look}) => {
  const art =
    look === 'lines'
      ? group(
          drawAll('#ff0000', () => '#0000ff'),
          {filter: `url(#${drawing.define(edges)})`},
        )
      : drawAll(ink, colour => colours[colour]);
  drawing.add(group(art, {scale: w / 1024}));
});
