// Parses recipes, which consist of parts: button blue + play at=left + words "FREE SPIN".
// Values without a name set a part's parameters in order; name=value sets a single one.

const token = /([\w-]+=)?(?:"([^"]*)"|([^\s"]+))/g;

// [{name, words, settings}]
export function readRecipe(text) {
  return text.split(' + ').map(layer => {
    const [first, ...rest] = [...layer.trim().matchAll(token)].map(([, name, quoted, plain]) => ({
      name: name?.slice(0, -1),
      value: quoted ?? plain,
    }));
    if (!first || first.name) throw new Error(`no part in "${layer}"`);
    return {
      name: first.value,
      words: rest.filter(each => !each.name).map(each => each.value),
      settings: Object.fromEntries(rest.filter(each => each.name).map(each => [each.name, each.value])),
    };
  });
}

// A part's parameters: its defaults, overridden by the recipe.
export function settingsOf(name, defaults, words, settings) {
  const names = Object.keys(defaults),
    result = {...defaults};
  const set = (key, value) => {
    if (!(key in defaults)) throw new Error(`${name} has no setting ${key}`);
    result[key] = typeof defaults[key] === 'number' ? Number(value) : value;
    if (Number.isNaN(result[key])) throw new Error(`${name}: ${key}=${value} is no number`);
  };
  if (words.length > names.length) throw new Error(`${name}: too many words`);
  words.forEach((value, i) => set(names[i], value));
  for (const [key, value] of Object.entries(settings)) set(key, value);
  return result;
}
