/*
 * Checks `fight` by its statistics and by replaying its list of actions. `battles` runs the same
 * pairing with seeds 0 to 999, so the shares of wins are the same on every run and can be held
 * against fixed bounds. The replay starts from the line-ups in the result, takes off the blows
 * itself and must arrive at the HP that the battle reports.
 */
import { expect, test } from 'vitest';
import type { Battle, BattleSide } from '#compete/battle/wire';
import { fight } from './fight';

const HP = [100_000, 90_000, 80_000, 70_000, 60_000];
const FIGHTS = 1000;

/**
 * Tags run on from `tag`: from 1 and 10 the teams get 1 to 5 and 10 to 14, so no blow between them
 * gets the bonus for a shared trait.
 */
function side(player_id: string, strength: number, tag = 1): BattleSide {
  const fight_list = HP.map((base, i) => {
    const hp = Math.round(base * strength);
    return { type: '1001', hp, max_hp: hp, tag: tag + i, evaluate: 5, level: 0 };
  });
  return { player_id, fight_list };
}

const battles = (strength: number): Battle[] =>
  Array.from({ length: FIGHTS }, (_, seed) => fight(side('ann', strength), side('bob', 1, 10), seed));

test.each([
  [1, 0.45, 0.55],
  [1.1, 0.56, 0.7],
  [1.3, 0.73, 0.88],
  [1.6, 0.88, 0.99],
])('a team %f times as strong wins more than %f and less than %f of its battles', (strength, least, most) => {
  const won = battles(strength).filter(({ winner_player_id }) => winner_player_id === 'ann').length / FIGHTS;
  expect(won).toBeGreaterThan(least);
  expect(won).toBeLessThan(most);
});

test('the same sides and seed give the same battle', () => {
  expect(fight(side('ann', 1), side('bob', 1), 7)).toEqual(fight(side('ann', 1), side('bob', 1), 7));
});

test('dogs act only while they stand, and the battle ends when a side has fallen', () => {
  for (const battle of battles(1.1)) {
    const { attack_info, defense_info, battle_sequence, after_attack_info, after_defense_info } = battle;
    // The keys are the side objects themselves, and the map keeps their order, attacker first,
    // which the comparison with `after` relies on.
    const hp = new Map(
      [attack_info, defense_info].map((side) => [side, side.fight_list.map(({ hp }) => hp)]),
    );
    for (const action of battle_sequence) {
      if (action.action_type !== 'attack') continue;
      const { attacker, defender } = action;
      const [own, enemy] =
        attacker.player_id === 'ann' ? [attack_info, defense_info] : [defense_info, attack_info];
      // Checked before the blow is taken off, since the blow may fell its target.
      expect(Math.min(hp.get(own)![attacker.index]!, hp.get(enemy)![defender.index]!)).toBeGreaterThan(0);
      hp.get(enemy)![defender.index]! -= defender.delta_hp;
    }
    const after = [after_attack_info, after_defense_info].map(({ fight_list }) =>
      fight_list.map(({ hp }) => hp),
    );
    expect([...hp.values()]).toEqual(after);
    expect(after.filter((side) => side.every((left) => left === 0))).toHaveLength(1);
    // At most 30 blows, plus the closing `finish`.
    expect(battle_sequence.length).toBeLessThanOrEqual(31);
    expect(battle_sequence.at(-1)).toEqual({ action_type: 'finish' });
  }
});
