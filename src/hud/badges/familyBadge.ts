import { perPlayer } from '#core/playerChange';
import type { RedPoint } from '#player/Badges';

/** The family entry's badge, which depends on what the player has looked at in this run. */
class FamilyBadge {
  /** Set when the player opens the family's battle tab. */
  has_gone_to_family_pk = false;

  isOn({ cur_data: flags = {} }: RedPoint): boolean {
    const isBattleNew = flags.can_family_pk && !this.has_gone_to_family_pk;
    return Boolean(isBattleNew || flags.can_get_progress_reward || flags.can_show_family_join_guide);
  }
}

export const familyBadge = perPlayer(() => new FamilyBadge());
