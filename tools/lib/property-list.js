// Converts plain data to a property list: objects, arrays, texts, numbers and booleans.
const escaped = text => String(text).replace(/[&<>]/g, sign => ({'&': '&amp;', '<': '&lt;', '>': '&gt;'})[sign]);

function element(value) {
  if (Array.isArray(value)) return `<array>\n${value.map(element).join('\n')}\n</array>`;
  if (typeof value === 'object')
    return `<dict>\n${Object.entries(value)
      .map(([key, each]) => `<key>${escaped(key)}</key>${element(each)}`)
      .join('\n')}\n</dict>`;
  if (typeof value === 'number') return Number.isInteger(value) ? `<integer>${value}</integer>` : `<real>${value}</real>`;
  return typeof value === 'boolean' ? `<${value}/>` : `<string>${escaped(value)}</string>`;
}

export const propertyList = value => `<?xml version="1.0" encoding="UTF-8"?>\n<plist version="1.0">\n${element(value)}\n</plist>\n`;
