// The teams in assets/data/usual-teams.tsv, used to judge the balance.
import {TableError, inProject, readTable} from '../lib/tables.js';

const rows = readTable(inProject('assets/data/usual-teams.tsv'));

// The typical team of a player at a battle: [[kind, level], ...]. A row applies to its battle and to those between the
// previous row and it.
export function usualTeam(design, battle) {
  const row = rows.find(each => battle <= each.battle);
  return row.team.split(',').map(dragon => {
    const [name, level] = dragon.split(' ');
    const kind = design.fighter_info.find(each => each.name === name);
    if (!kind) throw new TableError(row, `there is no dragon ${name}`);
    return [kind.productid, Number(level)];
  });
}
