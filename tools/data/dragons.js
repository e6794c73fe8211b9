// The dragon kinds and their battle values.
import {TableError} from '../lib/tables.js';
import {choice, number} from './cells.js';

const PRIZE_LEVEL = 1000; // as in game/data/DBProductInfo.h: no player reaches it
const VALUES = ['power', 'attack', 'defence', 'health', 'speed'];

export class Dragons {
  constructor(source) {
    this.source = source;
    this.elements = source.elementNumbers();
    this.stars = new Map(source.table('stars').map(row => [row.stars, row]));
    this.kinds = source
      .table('dragons')
      .map(row => ({
        ...row,
        id: number(row, 'id'),
        stars: number(row, 'stars'),
        level: row.level === 'prize' ? PRIZE_LEVEL : number(row, 'level'),
        element: choice(row, 'element', this.elements),
      }))
      .sort((a, b) => a.level - b.level);
    for (const column of ['id', 'name'])
      this.kinds.reduce((seen, kind) => {
        if (seen.has(kind[column])) throw new TableError(kind, `${column} ${kind[column]} stands here for the second time`);
        return seen.add(kind[column]);
      }, new Set());
  }

  kind(id) {
    return this.kinds.find(kind => kind.id === Number(id));
  }

  #skills(kind) {
    const {element} = this.source.table('elements')[kind.element - 1];
    return [element, 'second', 'third']
      .map(place => {
        const skillFor = words => this.source.table('skills').find(row => row.for.split(',').includes(words)),
          skill = skillFor(`${place} ${element}`) ?? skillFor(place);
        if (!skill) throw new TableError(kind, `there is no skill for ${place}`);
        return skill.id;
      })
      .join();
  }

  #hatches(kind) {
    if (kind.hatches) return kind.hatches;
    const {hatches} = this.stars.get(String(kind.stars));
    return kind.stars > 1 ? hatches : hatches.replace(/\d+/, minutes => minutes * kind.level);
  }

  // Returns the fusion recipe: one dragon for each of the three next lower star counts. It is the first available kind
  // of the same element, or else of the element in column `borrows`.
  #recipe(kind) {
    if (kind.stars < 4 || kind.level === PRIZE_LEVEL) return '0';
    const row = this.source.table('elements')[kind.element - 1];
    const lender = row.borrows ? choice(row, 'borrows', this.elements) : kind.element;
    const earliest = (stars, element) => this.kinds.find(other => other.stars === stars && other.element === element);
    const parts = [3, 2, 1].map(less => earliest(kind.stars - less, kind.element) ?? earliest(kind.stars - less, lender));
    if (parts.includes(undefined))
      throw new TableError(kind, 'neither its element nor the one it borrows from has all parts of its recipe');
    return parts.map(part => [part.id, part.element, part.stars, 1].join('-')).join(';');
  }

  rows() {
    const growth = [...this.stars.values()].map(row => ({
      rarity: 6 - row.stars,
      ...Object.fromEntries(VALUES.map(value => [value, number(row, `+${value}`)])),
    }));
    const tiers = this.source.table('tiers').flatMap(tier => growth.map(row => ({tier, ...row})));
    return {
      product_info: this.kinds.map(kind => {
        const star = this.stars.get(String(kind.stars));
        return {
          where: kind.where,
          productid: kind.id,
          categoryid: 2,
          name: `${kind.name} Dragon`,
          level: kind.level,
          element: kind.element,
          rarity: 6 - kind.stars,
          star: kind.stars,
          max_tier: number(star, 'last tier'),
          price: `3,${kind.gems || star.gems}`,
          breed_time: this.#hatches(kind),
          fusion_recipe: this.#recipe(kind),
          coin_base: star.coins,
          coin_increment: '0s',
        };
      }),
      fighter_info: this.kinds.map(kind => {
        const star = this.stars.get(String(kind.stars));
        return {
          where: kind.where,
          productid: kind.id,
          name: kind.name,
          power: number(star, 'power'),
          attack: number(star, 'attack'),
          defence: number(star, 'defence'),
          health: number(star, 'health'),
          speed: number(star, 'speed') + (kind.id % 5),
          skills: this.#skills(kind),
          elemental_value: 20,
        };
      }),
      fighter_update: tiers.map(({tier, ...row}, i) => ({where: tier.where, fighter_update_id: i + 1, tier: number(tier, 'tier'), ...row})),
      fighter_evolve: tiers.map(({tier, ...row}, i) => ({
        where: tier.where,
        fighter_evolve_id: i + 1,
        tier: number(tier, 'tier'),
        rarity: row.rarity,
        price: tier.gems ? `4,${tier.gems}` : '0',
        level_cap: number(tier, 'last level'),
        ...Object.fromEntries(VALUES.map(value => [`${value}_bonus`, row[value] * number(tier, 'gift')])),
      })),
      skills: this.source.table('skills').map(row => ({
        where: row.where,
        skillid: number(row, 'id'),
        skill_name: row.name,
        type: 1,
        unlock_level: 1,
        prices: '0',
        attacks: `${number(row, 'strength')},0`,
        c1: '0',
        c2: '0,0',
      })),
      element_factor: this.source.table('elements').flatMap(row => {
        const strong = this.elements[row.element],
          weak = choice(row, 'beats', this.elements);
        return [
          {elementid1: strong, elementid2: weak, factor: 1.2},
          {elementid1: weak, elementid2: strong, factor: 0.8},
        ].map(pair => ({where: row.where, ...pair}));
      }),
    };
  }
}
