// Converts the tables in assets/challenges/ to database rows: those of a new save, and those in each challenge's pack.
import {TableError, inProject, readTable} from '../lib/tables.js';

const KINDS = {tokens: {type: 3, fightKind: '0'}, fights: {type: 9, fightKind: '0'}, boss: {type: 9, fightKind: '1'}};
const DRAGON_REWARD = 2,
  KEYS_PER_CHALLENGE = 100, // keys of stages and units begin with their challenge's number, so that packs never collide
  KEYS_PER_STAGE = 10;

export const table = name => readTable(inProject('assets/challenges', `${name}.tsv`));
export const rowsOf = (name, challenge) => table(name).filter(row => row.challenge === challenge.id);
const unused = names => Object.fromEntries(names.split(' ').map(name => [name, '0']));

function idOf(name, among, row) {
  const found = among.find(each => each.name === name);
  if (!found) throw new TableError(row, `there is no ${name}`);
  return Number(found.id);
}

export function challengeRows() {
  return table('challenges').map(row => {
    const kind = KINDS[row.kind];
    if (!kind) throw new TableError(row, `no kind ${row.kind}`);
    return {
      challengeid: Number(row.id),
      challenge_name: row.name,
      challenge_type: kind.type,
      time_start: '00-00',
      time_end: '00-00',
      challenge_status: 0,
      c2: row.levels,
      c6: kind.fightKind,
      c7: row.team,
      c8: rowsOf('tokens', row).map(token => token.id).join() || '0',
      ...unused('buy_bucks buy_coins challenge_decription challenge_help tilex tiley c1 c3 c4 c5 c9'),
    };
  });
}

export function packRows(challenge) {
  const dragons = readTable(inProject('assets/data/dragons.tsv')),
    tokens = rowsOf('tokens', challenge),
    stages = rowsOf('stages', challenge).map((row, i) => ({
      ...row,
      order: i + 1,
      key: challenge.id * KEYS_PER_CHALLENGE + i + 1,
    }));
  return {
    resources: tokens.map(row => ({
      resid: Number(row.id),
      res_name: row.icon,
      display_name: row.name,
      amount: 0,
      capacity: 0,
      bucks_value: Number(row.gems),
      c1: row.pace,
    })),
    challenge_component: stages.map(row => ({
      challenge_component_id: row.key,
      challengeid: Number(challenge.id),
      componentid: row.dragons.split(',').map(name => idOf(name, dragons, row)).join(),
      component_type: DRAGON_REWARD,
      component_name: row.name,
      component_order: row.order,
      component_status: 0,
      c2: row.reward || '0',
      c3: row.level ? `${row.level},${row.opponents},0,1` : '0',
      ...unused('component_description timestamp buy_bucks c4 c5 c6 c7 c8 c9'),
    })),
    challenge_unit: stages.flatMap(row =>
      (row.needs ? row.needs.split(',') : []).map((need, i) => ({
        unit_id: row.key * KEYS_PER_STAGE + i,
        challenge_component_id: row.key,
        unit_type: idOf(need.split(' ')[0], tokens, row),
        value: Number(need.split(' ')[1]),
        unit_status: 0,
        ...unused('buy_bucks c1 c2 c3 c4 c5 c6 c7 c8 c9'),
      })),
    ),
  };
}
