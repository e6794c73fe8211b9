// Simulates the campaign's automatic fights with the rows of a balance, to find out what a team needs. Random
// numbers are seeded, so the same rows always give the same result.
const SKILL = {5: {heal: 'self'}, 4: {at: 'front'}, 3: {strength: 1.5}, 2: {at: 'back', strength: 0.75}, 1: {heal: 'friends'}}; // by rarity
// A skill's charge: at the start, gained by each hit and wound, and when the skill is used.
const CHARGE = {start: 50, hit: 50, wound: 30, full: 100};
const HEALED = {own: 0.3, opponent: 0.2}; // share of the full health
const ROUNDS = 200; // after these the fight is lost

function seededRandom(seed) {
  return () => {
    seed = (seed + 0x6d2b79f5) | 0;
    let t = Math.imul(seed ^ (seed >>> 15), 1 | seed);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32;
  };
}

const front = team => team.slice(0, 2).filter(each => each.health > 0),
  back = team => team.slice(2).filter(each => each.health > 0);
const alive = team => team.filter(each => each.health > 0);

// Returns the first integer from `low` on for which holds() is true; `high` if there is none. Uses binary search, so
// holds() must also be true for all larger ones.
function lowest(low, high, holds) {
  while (low < high) {
    const middle = Math.floor((low + high) / 2);
    if (holds(middle)) high = middle;
    else low = middle + 1;
  }
  return low;
}

export class Fights {
  constructor(design) {
    const by = (table, column) => new Map(design[table].map(row => [row[column], row]));
    this.kinds = by('product_info', 'productid');
    this.fighters = by('fighter_info', 'productid');
    this.growth = new Map(design.fighter_update.map(row => [`${row.tier},${row.rarity}`, row]));
    this.tiers = new Map(design.fighter_evolve.map(row => [`${row.tier},${row.rarity}`, row]));
    this.factors = new Map(design.element_factor.map(row => [`${row.elementid1},${row.elementid2}`, row.factor]));
  }

  #fighter(kind, level, side) {
    const {rarity, element} = this.kinds.get(kind),
      base = this.fighters.get(kind);
    let {attack, defence, health, speed} = base,
      reached = 1;
    health += defence;
    const grow = (row, times, suffix = '') => {
      attack += times * row[`attack${suffix}`];
      defence += times * row[`defence${suffix}`];
      health += times * row[`health${suffix}`];
      speed += times * row[`speed${suffix}`];
    };
    for (let tier = 0; reached < level && tier <= 5; tier++) {
      const {level_cap: cap} = this.tiers.get(`${tier},${rarity}`),
        to = Math.min(level, cap);
      // The player's dragon gets the bonus of its new tier when it evolves. An opponent gets that of the previous tier,
      // one level later.
      if (tier && (side === 'own' || level > reached + 1)) grow(this.tiers.get(`${side === 'own' ? tier : tier - 1},${rarity}`), 1, '_bonus');
      grow(this.growth.get(`${tier},${rarity}`), to - reached);
      reached = to;
    }
    return {side, rarity, element, attack, speed, maxHealth: defence + health, health: defence + health, charge: CHARGE.start};
  }

  // A random member of the team, usually one of the two in front.
  #target(team, random) {
    const weights = team.map((each, i) => (each.health <= 0 ? 0 : i > 1 ? 5 : front(team).length === 2 ? 40 : 80));
    let left = random() * weights.reduce((sum, weight) => sum + weight, 0);
    return team[weights.findIndex(weight => weight && (left -= weight) < 0)];
  }

  #turn(attacker, own, others, battle, random) {
    const ready = attacker.charge >= CHARGE.full,
      skill = ready ? SKILL[attacker.rarity] : {};
    const targets =
      skill.at === 'front'
        ? front(others).length
          ? front(others)
          : back(others).slice(0, 2)
        : skill.at === 'back'
          ? back(others).length
            ? back(others)
            : front(others)
          : [this.#target(others, random)];
    for (const target of targets) {
      const factor = this.factors.get(`${attacker.element},${target.element}`) ?? 1;
      const hit = Math.max(10, Math.round(factor * attacker.attack * (battle <= 5 ? 2 : 3)));
      target.health -= Math.floor(hit * (skill.strength ?? 1));
      target.charge += CHARGE.wound;
    }
    const wounded =
      skill.heal === 'friends'
        ? alive(own)
            .filter(each => each !== attacker && each.health < each.maxHealth)
            .slice(0, 2)
        : [];
    for (const each of skill.heal ? [attacker, ...wounded] : [])
      each.health = Math.min(each.maxHealth, each.health + Math.floor(each.maxHealth * HEALED[each.side]));
    attacker.charge = ready ? 0 : attacker.charge + CHARGE.hit;
  }

  wins(ours, theirs, battle, random) {
    const own = ours.map(([kind, level]) => this.#fighter(kind, level, 'own')),
      others = theirs.map(([kind, level]) => this.#fighter(kind, level, 'opponent'));
    const order = [...own, ...others].reverse().sort((a, b) => b.speed - a.speed);
    for (let round = 0; round < ROUNDS; round++)
      for (const fighter of order) {
        if (fighter.health <= 0) continue;
        const [side, enemies] = fighter.side === 'own' ? [own, others] : [others, own];
        if (!alive(enemies).length) return fighter.side === 'own';
        this.#turn(fighter, side, enemies, battle, random);
      }
    return false;
  }

  // Returns the share of fights that the team wins against a battle's opponents. team: [[kind, level], ...]
  chanceOf(team, battle, times = 60) {
    const theirs = battle.opponents.split(';').map(each => each.split(',').map(Number)),
      random = seededRandom(battle.battle_id);
    let won = 0;
    for (let i = 0; i < times; i++) won += this.wins(team, theirs, battle.battle_id, random);
    return won / times;
  }

  // The lowest level at which a team of these kinds wins four times out of five; 101 when it never does.
  levelNeeded(kinds, battle) {
    return lowest(1, 101, level => this.#mostlyWins(kinds.map(kind => [kind, level]), battle));
  }

  // How many levels each member must gain to win four times out of five; negative if the team is stronger
  // than needed.
  levelsMissing(team, battle) {
    const changed = by => team.map(([kind, level]) => [kind, Math.min(Math.max(level + by, 1), 100)]);
    return lowest(-100, 100, by => this.#mostlyWins(changed(by), battle));
  }

  #mostlyWins = (team, battle) => this.chanceOf(team, battle) >= 0.8;
}
