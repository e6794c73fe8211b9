// Changes of the whole sound so far: the room around it, its colour, an end that leads back to the start.
import {filtered} from '../synth/filter.js';
import {add, samples} from '../synth/wave.js';
import {inRoom} from '../synth/room.js';
import {change} from './part.js';

change('room', {name: 'wood', loudness: 1}, (channels, {name, loudness}) => inRoom(channels, name, loudness));
change('soft', {pitch: 3000}, (channels, {pitch}) => channels.map(each => filtered(each, 'low', pitch, channels.loops)));

// Makes a loop of the given length: what sounds after its end is mixed into its start.
export function looped(channels, seconds) {
  const length = samples(seconds);
  return channels.map(channel => {
    const round = new Float32Array(length);
    for (let start = 0; start < channel.length; start += length) add(round, channel.subarray(start), 0);
    return round;
  });
}
change('loop', {seconds: 1}, (channels, {seconds}) => Object.assign(looped(channels, seconds), {loops: true}));
