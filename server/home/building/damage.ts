import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { areaOfPos, isMansionArea, parseItems, REASON, repairCost } from '#home/data/rules';
import { text } from '#server/check';
import type { Actor, Handlers } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { pay } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { builtPositions, posEntries } from './positions';

/** Tricks pick among the furniture that was built last, which is near where the owner works. */
const WITHIN_REACH = 8;

/** The prefixes of the intact furniture that a trick can hit, oldest first. Mansions are safe. */
export function damageablePositions(owner: Actor): string[] {
  return [...builtPositions(owner)]
    .filter(([prefix, { level }]) => level > 0 && !isMansionArea(areaOfPos(prefix)))
    .slice(-WITHIN_REACH)
    .map(([prefix]) => prefix)
    .filter((prefix) => !owner.player.home.damage[prefix]);
}

/**
 * Damages a piece of a player's furniture, by default a random one, and shows it to them if they are at home. Returns
 * its prefix, or undefined if there is nothing to damage.
 */
export function damageFurniture(
  server: GameServer,
  player: PlayerState,
  by: PlayerState,
  wanted?: string,
): string | undefined {
  const owner = { server, player };
  const targets = damageablePositions(owner).filter((prefix) => prefix === (wanted ?? prefix));
  if (targets.length === 0) return undefined;
  const prefix = server.random.pick(targets);
  const { name, gender, star, icon, user_id: player_id } = by;
  player.home.damage[prefix] = { name, gender, star, icon, player_id };
  server.push(player.user_id, 'home/update_pos_info', { pos_info: posEntries(owner) });
  return prefix;
}

export const repairHandlers: Handlers = {
  'home/repair_pos': ({ pos_id }, session) => {
    const { server, player } = session;
    const built = builtPositions(session).get(text(pos_id));
    const repaired = { pos_id, damaged: 0 };
    if (!built || !player.home.damage[pos_id])
      throw new Refused(textReason(REASON.alreadyRepaired), repaired);
    const need = parseItems(server.table('home/sub_task')[built.step]!.cNeed);
    pay(server, player, [{ type: ITEM_PROP_TYPE.COIN, amount: repairCost(need) }]);
    delete player.home.damage[pos_id];
    return repaired;
  },
};
