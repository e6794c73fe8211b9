// The objects on the island: buildings, trees and rocks, habitats, the farm.
import {choice, number} from './cells.js';

const KINDS = {nursery: 985, temple: 999, fusion: 965, arena: 981, 'egg-stand': 975, tree: 99};
// price and experience are multiplied by the habitat's level. capacity: dragons. A habitat holds base + each * level coins.
const HABITAT = {price: 1000, capacity: 4, experience: 10, base: 2400, each: 600};
const MARKET_DIVISOR = 2; // the market divides the listed prices of habitats by this

export function islandRows(source) {
  return {
    decor: source.table('decor').map(row => {
      const tree = row.kind === 'tree',
        coins = number(row, 'coins');
      return {
        where: row.where,
        decorid: number(row, 'id'),
        category: tree ? 'Tree' : 'Building',
        themeid: choice(row, 'kind', KINDS),
        name: row.name,
        buy_coins: tree ? 0 : coins,
        remove_coins: tree ? coins : 0,
        level_id: Number(row.level),
        width: number(row, 'cells'),
        height: number(row, 'cells'),
        experience: number(row, 'experience'),
      };
    }),
    products_land: source.table('elements').map((row, i) => {
      const level = number(row, 'habitat');
      return {
        where: row.where,
        products_landid: i + 1,
        element: i + 1,
        name: `${row.element} Habitat`,
        level_id: level,
        buy_coins: MARKET_DIVISOR * HABITAT.price * level,
        buy_bucks: 0,
        width: 8,
        height: 8,
        capacity: HABITAT.capacity,
        experience: HABITAT.experience * level,
        coin_capacity: HABITAT.base + HABITAT.each * level,
      };
    }),
    farm_info: source.table('farm').map(row => {
      const common = {
        where: row.where,
        farm_id: number(row, 'id'),
        name: row.name,
        level: number(row, 'level'),
        price: `1,${number(row, 'coins')}`,
      };
      return choice(row, 'kind', {
        farm: {...common, farm_group: 0, width: 6, height: 6, grow_time: '0', yield: '0', experience: 10, factors: '100_100_100_100'},
        crop: {...common, farm_group: 1, width: 0, height: 0, grow_time: row.time, yield: `2,${row.food}`, experience: 0, factors: '0'},
      });
    }),
  };
}
