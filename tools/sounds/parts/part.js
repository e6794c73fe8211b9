// The elements of sound recipes. A part generates one or two channels from its settings; a change modifies
// all parts before it. Every part also takes: at (seconds), gain (decibels), pan (-1 left to 1 right), times
// and every (seconds) to repeat it.
export const parts = new Map();
export const changes = new Map();

// make(settings, chance)
export function part(name, defaults, make) {
  parts.set(name, {defaults, make});
}
// make(sound, settings) takes and gives {channels, ...}
export function change(name, defaults, make) {
  changes.set(name, {defaults, make});
}
