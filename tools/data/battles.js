// The maps, their battles, and the player levels, which are calculated from the battles' rewards.
import {TableError} from '../lib/tables.js';
import {amounts, number, resource, within} from './cells.js';

const BATTLES_PER_MAP = 20;
const BATTLES_PER_PICTURE = 10; // each map has two pictures
const LEVELS_AHEAD = 3; // opponents may be of kinds that the player gets only this many levels later
const NEWEST_KINDS = 11; // opponents are chosen from this many of the newest kinds with their star count
const SECOND_CAMPAIGN = 2000; // added to a battle's number in the second campaign to get its id
const SECOND_CAMPAIGN_LEVEL = 15;

const shareOf = (battle, row) => (battle - row.first) / (row.last - row.first || 1);
const list = count => Array.from({length: count}, (_, i) => i);

export class Battles {
  constructor(source, dragons) {
    this.source = source;
    this.dragons = dragons;
  }

  // The opponents of a battle, chosen from the kinds available at the player's level. stars: the star count
  // of each.
  #team(battle, playerLevel, stars, level) {
    const places = new Map();
    return stars
      .map(count => {
        const kinds = this.dragons.kinds.filter(kind => kind.stars === count),
          together = stars.filter(each => each === count).length;
        const known = kinds
          .slice(0, Math.max(together, kinds.filter(kind => kind.level <= playerLevel + LEVELS_AHEAD).length))
          .slice(-NEWEST_KINDS);
        const place = places.get(count) ?? (battle - 1) * 5;
        places.set(count, place + 1);
        return `${known[place % known.length].id},${level}`;
      })
      .join(';');
  }

  #namedTeam(row, kinds, level) {
    return kinds
      .split(',')
      .map(name => {
        const kind = this.dragons.kinds.find(each => each.name === name);
        if (!kind) throw new TableError(row, `there is no dragon ${name}`);
        return `${kind.id},${level}`;
      })
      .join(';');
  }

  // endless: the battle can be repeated without limit and pays only coins.
  #reward(campaign, battle, endless = false) {
    return this.source
      .table('battle-rewards')
      .filter(row => row.campaign === campaign && !(endless && row.resource !== 'coins'))
      .map(row => `${resource(row, 'resource')},${number(row, 'base') + number(row, 'each') * battle}`)
      .join(';');
  }

  // Returns the battles of a table. Each row describes battles `first` to `last`; later rows override earlier ones.
  #battlesOf(table) {
    const rows = [];
    for (const row of this.source.table(table))
      for (let battle = number(row, 'first'); battle <= number(row, 'last'); battle++) rows[battle - 1] = row;
    return [...rows].map((row, i) => {
      if (!row) throw new TableError({where: table}, `no opponents for battle ${i + 1}`);
      return {row, battle: i + 1, share: shareOf(i + 1, row), stars: row.stars.split(',').map(Number)};
    });
  }

  #place(campaign, battle) {
    const map = this.source.table('maps').filter(row => row.campaign === campaign)[Math.floor((battle - 1) / BATTLES_PER_MAP)];
    const stages = map.stages.split(','),
      onMap = (battle - 1) % BATTLES_PER_MAP,
      route = this.source.table('map-buttons').find(row => row.maps.split(',').includes(map.id));
    if (!route) throw new TableError(map, 'map-buttons has no places for this map');
    const [x, height] = route.places.split(' ')[onMap % BATTLES_PER_PICTURE].split(',');
    return {
      map_id: number(map, 'id'),
      position: `${height},${x}`,
      stage: stages[Math.floor((onMap * stages.length) / BATTLES_PER_MAP)],
    };
  }

  rows() {
    const first = this.#battlesOf('campaign').map(({row, battle, share, stars}) => {
      const team = (kinds, level) =>
        kinds
          ? this.#namedTeam(row, kinds, level)
          : this.#team(
              battle,
              battle,
              list(within(row, 'opponents', share)).map(i => stars[i % stars.length]),
              level,
            );
      return {
        where: row.where,
        battle_id: battle,
        ...this.#place('1', battle),
        opponents: team(row.kinds, within(row, 'level', share)),
        manual_opponents: row['by hand'] ? team(row['kinds by hand'] || row.kinds, within(row, 'by hand', share)) : '0',
        idle_rate: amounts(row, 'treasure'),
        reward: this.#reward('1', battle),
      };
    });
    const second = this.#battlesOf('second-campaign').map(({row, battle, share, stars}, i, all) => {
      const sizes = row.waves.split(',').map(Number),
        team = this.#team(
          battle,
          SECOND_CAMPAIGN_LEVEL + battle,
          sizes.flatMap(size => list(size).map(() => stars[0])),
          within(row, 'level', share),
        ).split(';');
      const waves = sizes.map(size => team.splice(0, size).join(';'));
      return {
        where: row.where,
        battle_id: SECOND_CAMPAIGN + battle,
        ...this.#place('2', battle),
        button_text: String(battle),
        opponents: waves.at(-1),
        reward: this.#reward('2', battle, i === all.length - 1),
        waves: waves.join('_'),
      };
    });
    const maps = this.source.table('maps');
    return {
      levels: this.#levels(first.length),
      battle_info: [
        ...first,
        ...second,
        ...maps
          .filter(row => !row.campaign)
          .map(row => ({where: row.where, battle_id: number(row, 'id'), map_id: number(row, 'id'), stage: row.stages})),
      ],
      map_info: maps.map(row => ({where: row.where, map_id: number(row, 'id'), name: row.name, mode: Number(row.campaign || row.id)})),
    };
  }

  // One level for each battle, one that the last battle leads to, and one more as the end of that level's progress bar.
  #levels(battles) {
    const paid = this.source.table('battle-rewards').find(row => row.campaign === '1' && row.resource === 'experience');
    let experience = 0;
    return list(battles + 2).map(won => {
      if (won) experience += number(paid, 'base') + number(paid, 'each') * won;
      return {where: paid.where, levelid: won + 1, experience, coins: 100, bucks: 1};
    });
  }
}
