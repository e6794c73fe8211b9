import './resources.js';
import './boxes.js';
import './arms.js';
import './signs.js';
import './food.js';
import './things.js';
import './nature.js';
import './places.js';
import './dragons.js';
import './eggs.js';
import './treasures.js';

export {motifs} from './motif.js';
