import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { PlayerProxy } from '#player/PlayerProxy';
import { RedPointType } from './enums';

/** The family entry's badge, which depends on what the player has looked at in this run. */
class FamilyBadge {
  /** Set when the player opens the family's battle tab. */
  has_gone_to_family_pk = false;

  /** Whether the family is fighting and the player hasn't looked yet. */
  get isBattleNew(): boolean {
    return Boolean(this.flags.can_family_pk) && !this.has_gone_to_family_pk;
  }

  get isOn(): boolean {
    const { can_get_progress_reward, can_show_family_join_guide } = this.flags;
    return this.isBattleNew || Boolean(can_get_progress_reward || can_show_family_join_guide);
  }

  /** The player has opened the battle tab. */
  seeBattle(): void {
    this.has_gone_to_family_pk = true;
    notify('CHECK_COMMON_RED_POINT', RedPointType.HomeFamily);
  }

  private get flags(): Record<string, unknown> {
    return PlayerProxy.getCurPlayerProxy().badges.redPointsData[RedPointType.HomeFamily]?.cur_data ?? {};
  }
}

export const familyBadge = perPlayer(() => new FamilyBadge());
