// Makes one sound: from its recipe to the MP3 file.
import {mastered} from './master.js';
import {encode} from './mp3.js';
import {play} from './recipe.js';

export default function make({name, recipe, seconds, loudness, file}) {
  const made = play(recipe, name);
  encode(mastered(made, seconds, loudness), file, made.loops);
}
