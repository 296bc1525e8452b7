/*
 * Handles unlocking and upgrading skills, and applies their effects to values. Unlocking needs
 * enough stars but takes nothing, while upgrading is paid for with items. A skill's level is an
 * index into that skill's own table, whose rows hold both the price of reaching the level and its
 * effects.
 */
import { SKILL_AT_TOP_LEVEL, SKILL_LOCKED, STARS_SHORT } from '#config/TextId';
import type { BuffType } from '#player/skills/effects';
import type { SkillRecord } from '#player/skills/PlayerSkillData';
import { skillOperations } from '#player/skills/rules';
import { starsReached } from '#server/gates/index';
import { listOf, whole } from '../check';
import type { Feature } from '../Feature';
import type { GameServer } from '../GameServer';
import { Refused, textReason } from '../refusals';
import type { PlayerState } from '../State';
import { pay } from './inventory';

declare module '../State' {
  interface PlayerState {
    skills: SkillRecord[];
  }
}

export const skills: Feature = {
  newPlayer: () => ({ skills: [] }),
  handlers: {
    'skill/get_skills': (_, { player }) => ({ skill_list: player.skills }),

    'skill/unlock_skill': ({ skill_list }, { player, server }) => {
      const requested = new Set(listOf(skill_list, (id) => whole(id)));
      // Skills that are already unlocked are skipped without an error, so a repeated request adds
      // nothing.
      const ids = [...requested].filter((id) => !skillOf(player, id)?.unlocked);
      const stars = server.table('skill/unlock');
      // One skill that is short of stars refuses the whole list before anything is added. An id
      // without a row needs infinite stars, so it is refused too.
      if (ids.some((id) => !(starsReached(player) >= (stars[id] ?? Number.POSITIVE_INFINITY)))) {
        throw new Refused(textReason(STARS_SHORT));
      }
      player.skills.push(...ids.map((skill_id) => ({ skill_id, level: 0, unlocked: true })));
      return { skill_list: player.skills };
    },

    'skill/upgrade_skill': ({ skill_id }, { player, server }) => {
      const skill = skillOf(player, whole(skill_id));
      if (!skill?.unlocked) throw new Refused(textReason(SKILL_LOCKED));
      const next = levelsOf(server, skill_id)[skill.level + 1];
      if (!next) throw new Refused(textReason(SKILL_AT_TOP_LEVEL));
      // `pay` throws if the player can't afford the price, so it must come before the level rises.
      // Going from level 0 to 1 costs the `cNeed` of row 1.
      pay(server, player, next.cNeed);
      skill.level++;
      return skill;
    },
  },
};

/** Applies a player's skills to a value. */
export function afterSkills(server: GameServer, player: PlayerState, buff: BuffType, value: number): number {
  const ids = server.table('skill/buff_to_skill')[buff] ?? [];
  // Each effect works on the result of the one before, so the order of the ids can matter.
  return ids.reduce((result, id) => {
    // A skill that the player has no record of is read at level 0.
    const effect = levelsOf(server, id)[skillOf(player, id)?.level ?? 0]?.attr[buff];
    return effect ? skillOperations[effect.cOp](result, effect.iVal) : result;
  }, value);
}

function skillOf({ skills }: PlayerState, id: number): SkillRecord | undefined {
  return skills.find(({ skill_id }) => skill_id === id);
}

/**
 * The `id` needs a row in `skill/info`, whose `cConf` names the table of levels.
 */
function levelsOf(server: GameServer, id: number) {
  return server.table(server.table('skill/info')[id]!.cConf);
}
