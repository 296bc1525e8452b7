import type { AttackAction, Battle, BattleSide, Fighter } from '#compete/battle/wire';
import { Random } from '#server/Random';

/** The share of HP that a blow takes when both dogs are equally strong, and by how much luck varies it. */
const BLOW = 0.65;
const LUCK = 0.7;
/** A blow against a dog with the same label trait. */
const SAME_TRAIT = 1.5;
/** Each action hits this much harder than the one before, so that every battle ends. */
const FURY = 0.04;

/** Decides a battle. The same sides and seed always give the same one. */
export function fight(attack: BattleSide, defense: BattleSide, seed: number): Battle {
  const random = new Random(seed);
  const sides = [structuredClone(attack), structuredClone(defense)] as const;
  const next = [0, 0];
  const attacks: AttackAction[] = [];
  let acting = random.int(0, 1);
  while (sides.every(isStanding)) {
    const [own, enemy] = [sides[acting]!, sides[1 - acting]!];
    const index = nextAlive(own, next[acting]!);
    next[acting] = index + 1;
    const target = random.pick(aliveSlots(enemy));
    const blow = strike(own.fight_list[index]!, enemy.fight_list[target]!, random, attacks.length);
    attacks.push({
      action_type: 'attack',
      attacker: { player_id: own.player_id, index, delta_hp: 0 },
      defender: { index: target, delta_hp: blow },
    });
    acting = 1 - acting;
  }
  const [after_attack_info, after_defense_info] = sides;
  return {
    attack_info: attack,
    defense_info: defense,
    battle_sequence: [...attacks, { action_type: 'finish' }],
    winner_player_id: (isStanding(after_attack_info) ? attack : defense).player_id,
    after_attack_info,
    after_defense_info,
  };
}

/** Takes HP from the target and returns how many. Weak dogs dent strong ones too. */
function strike(actor: Fighter, target: Fighter, random: Random, turn: number): number {
  const strength = Math.sqrt(actor.max_hp * target.max_hp);
  const luck = 1 - LUCK + 2 * LUCK * random.next();
  const bond = actor.tag === target.tag ? SAME_TRAIT : 1;
  const blow = Math.ceil(strength * BLOW * luck * bond * (1 + FURY * turn));
  const lost = Math.min(blow, target.hp);
  target.hp -= lost;
  return lost;
}

function aliveSlots({ fight_list }: BattleSide): number[] {
  return fight_list.flatMap(({ hp }, slot) => (hp > 0 ? slot : []));
}

function isStanding(side: BattleSide): boolean {
  return aliveSlots(side).length > 0;
}

/** The dogs of a side act in turn. */
function nextAlive(side: BattleSide, from: number): number {
  const alive = aliveSlots(side);
  return alive.find((slot) => slot >= from) ?? alive[0]!;
}
