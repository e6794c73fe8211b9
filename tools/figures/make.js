// Makes all files of one figure or dragon and returns {pictures, files, rigs}. `build` runs this in parallel processes.
import {inEveryLanguage} from '../pictures/kit/languages.js';
import {newDocument} from './draw/pen.js';
import {dragon} from './dragons/dragon.js';
import {egg, front, icon as iconOf} from './dragons/portrait.js';
import {jointedFiles} from './output/rig.js';
import {enlarged, page} from './output/sheet.js';
import {skeletonFiles} from './output/skeleton.js';
import {stillPicture} from './output/still.js';
import {scenes, stills} from './scenes.js';
import {Stage} from './stage.js';

const ANIMALS = 'Replace/SkeletalAnimation/Animal/';
// Scale of the high-resolution pictures for close-ups; babies are enlarged most on the screen.
const CLOSE_UP = {a: 3, b: 2, c: 2, front: 3};

function still(file, width, height, draw) {
  newDocument();
  return [file, page(width, height, draw()), width, height];
}

function dragonFiles(traits) {
  const {id} = traits, folder = `${ANIMALS}${id}/`, faces = `${ANIMALS}FrontFace/`;
  const ages = ['a', 'b', 'c'].map(age => {
    newDocument();
    const figure = dragon(traits, age), icon = [`${folder}i${id}${age}.png`, page(100, 100, iconOf(figure, 100)), 100, 100];
    const made = jointedFiles(folder, figure);
    const [, ...sheet] = made.pictures[0], closeUp = enlarged([`${folder}${id}${age}-close.png`, ...sheet], CLOSE_UP[age]);
    return {...made, pictures: [...made.pictures, closeUp, icon]};
  });
  return {
    pictures: [
      ...ages.flatMap(a => a.pictures),
      still(`${folder}${id}-egg.png`, 120, 150, () => egg(traits, 120, 150)),
      ...[`pi${id}b.png`, `${id}b.png`].map(name => still(faces + name, 220, 220, () => front(traits, 220, 220))),
      enlarged(still(`${faces}pi${id}b-close.png`, 220, 220, () => front(traits, 220, 220)), CLOSE_UP.front),
    ],
    files: ages.flatMap(a => a.files),
    rigs: ages.flatMap(a => a.rigs),
  };
}

// `folder` and `files` are columns of assets/lists/figures.tsv. If `files` names a .skel or .json file, a skeleton is made,
// otherwise a rig.
function sceneFiles({stem, folder, files}) {
  const [, id, letter] = /^(\d+)(\w)$/.exec(stem), stage = new Stage(+id, letter), ending = /\.(skel|json)\b/.exec(files)?.[0];
  newDocument();
  scenes[stem](stage);
  const made = ending ? skeletonFiles(folder, stage, ending) : jointedFiles(folder, stage);
  return {...made, pictures: [...made.pictures, ...(stills[stem] ?? []).map(still => stillPicture(stage, still))]};
}

// All languages share a figure's parts and movements; only the pictures differ.
function translatedSceneFiles(item) {
  const all = inEveryLanguage(() => sceneFiles(item));
  return {...all[0][1], pictures: all.flatMap(([language, {pictures}]) => pictures.map(([file, ...rest]) => [language + file, ...rest]))};
}

export default item => item.traits ? dragonFiles(item.traits) : translatedSceneFiles(item);
