// Colours as #rrggbb and the palettes that several figures share.
import {lerp} from './geometry.js';

const rgb = h => [1, 3, 5].map(i => parseInt(h.slice(i, i + 2), 16));
export const mix = (a, b, t) => '#' + rgb(a).map((v, i) => Math.round(lerp(v, rgb(b)[i], t)).toString(16).padStart(2, '0')).join('');

export const RAINBOW = ['#ff7f96', '#ffb45c', '#ffe46a', '#86e090', '#6cc8ff', '#a88cff'];

// The tones for shading an object in one colour: outline, shadow side and light side.
export const tones = main => ({
  main,
  white: '#ffffff',
  ink: mix(mix(main, '#20123a', .76), '#000000', .05),
  dark: mix(main, '#2a1060', .66),
  light: mix(main, '#fffbe6', .82),
});
