// Notes of the sound font's instruments: short figures such as harp "C4 E4 G4 C5" .5, and whole tunes.
import {inProject} from '../../lib/tables.js';
import {readBars, readChord, readNote} from '../music/notation.js';
import {players, render} from '../music/sampler.js';
import {notesOf, readTune} from '../music/tune.js';
import {inRoom} from '../synth/room.js';
import {rate, smooth} from '../synth/wave.js';
import {part} from './part.js';
import {looped} from './whole.js';

// time: seconds of a bar. tail: how long the last note may ring.
for (const player of players.values())
  part(player.name, {notes: player.key ? 'x' : 'C5', time: 0.3, tail: 0.8, chord: ''}, ({notes, time, tail, chord}, chance) => {
    const {words, bars} = readBars(notes),
      around = chord && readChord(chord);
    const played = words.flatMap(({word, at, length}) => {
      const found = readNote(word, player, around);
      return found.notes.map((note, i) => ({
        player,
        note,
        at: at * time + i * player.strum,
        length: length * time,
        strength: found.strength + chance.between(-0.03, 0.03),
      }));
    });
    const seconds = bars * time + tail;
    return render(played, seconds).map(channel => channel.map((x, i) => x * smooth(((seconds - i / rate) / tail) * 1.5)));
  });

export const tuneFile = name => inProject('assets/sounds/tunes', `${name}.txt`);

part('tune', {name: ''}, ({name}) => {
  const tune = readTune(tuneFile(name)),
    {notes, seconds} = notesOf(tune),
    tail = 4;
  return Object.assign(looped(inRoom(render(notes, seconds + tail), tune.room), seconds), {loops: true});
});
