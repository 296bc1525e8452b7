import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';

declare module '#core/Notifications' {
  interface Notifications {
    /** A badge of the gold tournament's buttons may have changed. */
    UPDATE_GOLDTOURNAMENT_REDPOINT: void;
    /** The badge of a kind of bone may have changed. */
    UPDATE_SUMMONDOG_BONE_REDPOINT: void;
  }
}

/** A badge for each kind of bone that can be spent. */
const BONES = ['WHITE_BONE_SS', 'YELLOW_BONE_SSS', 'COLOR_BONE_SSSS', 'GOLD_BONE_SSSSS'] as const;

/**
 * `SUMMON` is the badge of the buttons that lead to the summons, `REWARD` that of the reward table, and `MAINBTN` that of the
 * tournament's own button.
 */
export type RedPoint = 'SUMMON' | 'REWARD' | 'MAINBTN' | (typeof BONES)[number];

/** The badges of the gold tournament and the summons. The client decides them alone, and stores none. */
export class GoldTournamentMgr {
  private readonly redPointMap = new Map<RedPoint, boolean>();

  getRedPointVisible(key: RedPoint): boolean {
    return this.redPointMap.get(key) ?? false;
  }

  /** The summons have a badge while any kind of bone has one, and the tournament's button while anything on its page has. */
  setRedPointVisible(key: Exclude<RedPoint, 'MAINBTN'>, isOn: boolean): void {
    this.redPointMap.set(key, isOn);
    if (key !== 'SUMMON' && key !== 'REWARD') {
      notify('UPDATE_SUMMONDOG_BONE_REDPOINT');
      this.redPointMap.set(
        'SUMMON',
        BONES.some((bone) => this.getRedPointVisible(bone)),
      );
    }
    this.redPointMap.set('MAINBTN', this.getRedPointVisible('SUMMON') || this.getRedPointVisible('REWARD'));
    notify('UPDATE_GOLDTOURNAMENT_REDPOINT');
  }
}

export const goldTournamentMgr = perPlayer(() => new GoldTournamentMgr());
