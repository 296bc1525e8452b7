import type { BattleSide } from '#compete/battle/wire';
import type { Actor } from '#server/Feature';
import { fight } from '../../compete/battle/fight';
import { battleSide, mostValuable } from '../../compete/team/teams';

const BOSS = 'boss_dog';
/** What each level gained against the boss adds to a dog's strength. */
const LEVEL_GAIN = 0.08;
/** The strength of the first boss's dogs, and how much stronger each boss is than the one before. */
const FIRST = 40_000;
const GROWTH = 1.35;
const PACK = 5;

/** Lets a player's strongest dogs fight the boss of a stage. */
export function fightBoss({ server, player }: Actor, stage: number, gained: number) {
  const own = battleSide(server, player, mostValuable(player));
  const boosted = own.fight_list.map((dog) => {
    const hp = Math.round(dog.max_hp * (1 + LEVEL_GAIN * gained));
    return { ...dog, hp, max_hp: hp, level: dog.level + gained };
  });
  return fight({ ...own, fight_list: boosted }, bossOf(stage), server.random.int(0, 2 ** 31));
}

function bossOf(stage: number): BattleSide {
  const hp = Math.round(FIRST * GROWTH ** (stage - 1));
  const dog = { type: '1003', hp, max_hp: hp, tag: 0, evaluate: Math.min(10, 4 + stage), level: stage };
  return { player_id: BOSS, fight_list: Array.from({ length: PACK }, () => ({ ...dog })) };
}
