// Arranges the frames of assets/lists/sheets.tsv on sprite sheets and writes the property lists with their
// positions.
import {propertyList} from '../lib/property-list.js';
import {TableError, expandBraces, readList} from '../lib/tables.js';
import {Drawing} from './kit/svg.js';
import {paint} from './recipe.js';

const gap = 2; // free pixels between frames, so that none bleeds into its neighbour when scaled

const entry = ({name, x, y, width, height}) => [name, {
  frame: `{{${x},${y}},{${width},${height}}}`, offset: '{0,0}', rotated: false, sourceColorRect: `{{0,0},{${width},${height}}}`,
  sourceSize: `{${width},${height}}`,
}];

const frameList = (sheet, frames) => propertyList({
  frames: Object.fromEntries(frames.map(entry)),
  metadata: {format: 2, size: `{${sheet.width},${sheet.height}}`, textureFileName: sheet.path.split('/').pop()},
});

// pictures: the listed pictures by path. recipes: {row, recipe} by frame name; those used here are removed from the map.
export function* sheets(pictures, recipes) {
  const rows = readList('sheets');
  for (const path of new Set(rows.map(row => row.sheet))) {
    const {width, height} = pictures.get(path),
      drawing = new Drawing(width, height),
      frames = [];
    let x = gap,
      y = gap,
      rowHeight = 0;
    for (const row of rows.filter(each => each.sheet === path))
      for (const {
        texts: [name],
      } of expandBraces(row.frame)) {
        const found = recipes.get(name),
          size = {width: Number(row.width), height: Number(row.height)};
        if (!found) throw new TableError(row, `${name} has no recipe`);
        recipes.delete(name);
        if (x + size.width + gap > width) {
          x = gap;
          y += rowHeight + gap;
          rowHeight = 0;
        }
        if (y + size.height > height) throw new TableError(row, `no room for ${name} in ${path}`);
        try {
          paint(drawing, {x, y, w: size.width, h: size.height}, found.recipe);
        } catch (error) {
          throw new TableError(found.row, error.message);
        }
        frames.push({name, x, y, ...size});
        x += size.width + gap;
        rowHeight = Math.max(rowHeight, size.height);
      }
    const plist = rows.find(row => row.sheet === path).plist;
    yield {path, plist, width, height, svg: drawing.toString(), text: frameList({path, width, height}, frames)};
  }
}
