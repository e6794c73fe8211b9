// The teams of assets/data/usual-teams.tsv, by which the balance is judged.
import {TableError, inProject, readTable} from '../lib/tables.js';

const rows = readTable(inProject('assets/data/usual-teams.tsv'));

// The dragons with which a player comes to a battle: [[kind, level], ...]. The first line serves the battles before it too.
export function usualTeam(design, battle) {
  const row = rows.find(each => battle <= each.battle);
  return row.team.split(',').map(dragon => {
    const [name, level] = dragon.split(' ');
    const kind = design.fighter_info.find(each => each.name === name);
    if (!kind) throw new TableError(row, `there is no dragon ${name}`);
    return [kind.productid, Number(level)];
  });
}
