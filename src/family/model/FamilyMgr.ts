import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { WAIT_TO_WRITE_TO_FAMILY } from '#config/TextId';
import { notify } from '#core/GameFacade';
import type { NotificationName } from '#core/Notifications';
import { perPlayer } from '#core/playerChange';
import { clock } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { SocialMgr } from '#social/SocialMgr';
import { FamilyPkMode, FamilyPkStatus } from '../enums';
import type { FamilyDraft } from '../wire';
import { sendFamilyMessage } from './chat';
import { sendReqPlayerFamilyData } from './membership';

declare module '#core/Notifications' {
  interface Notifications {
    /** The mode of the family's battle has been set, perhaps to the same. */
    UPDATE_FAMILY_PK_MODE: void;
  }
}

/** The client waits a fifth longer than the server's interval, so that a slow connection doesn't cause a rejection. */
const MS_PER_INTERVAL = 1200;
const PEAK = new Set([
  FamilyPkStatus.PEAK_PREPARE,
  FamilyPkStatus.PEAK_BATTLE_FIGHTING,
  FamilyPkStatus.PEAK_BATTLE_NO_JOINING,
]);

/** The entry of all family features, and what several family pages share. */
export class FamilyMgr {
  static readonly getInstance = perPlayer(() => new FamilyMgr());

  private status = FamilyPkStatus.PREPARE;
  private mode = FamilyPkMode.NORMAL;

  /** Opens the player's family, or the families to join. `familyPlayCommand` names the battle to show. */
  openFamilyPanel(familyPlayCommand?: NotificationName): void {
    const player = PlayerProxy.getCurPlayerProxy();
    if (player.family_id) notify('SHOW_FAMILY_MAIN_UI', familyPlayCommand);
    else sendReqPlayerFamilyData(true, familyPlayCommand);
    notify('PLAY_EFFECT', 'ui_page_open');
    // Also for whoever has left a family that they had fought for.
    notify('QUERY_FAMILY_BATTLE_RESULT');
  }

  /** Whether the hall shows the welfare road and the battle tickets. */
  get is_open_family_donut(): boolean {
    return ConstVal('FAMILY_DONUT_OPEN') === 1;
  }

  /**
   * Returns 0 if the message went out, 1 if it came too soon after the last, and 2 without a family. `accepted` runs when
   * the server has taken it.
   */
  onSendFamilyMessage(draft: FamilyDraft, sendOnce = false, accepted?: () => void): 0 | 1 | 2 {
    if (!PlayerProxy.getCurPlayerProxy().family_id) return 2;
    const social = SocialMgr.getInstance();
    const wait = social.secondsUntilSend(ConstVal('FAMILY_SEND_MSG_INTERVAL', 0) * MS_PER_INTERVAL);
    if (wait > 0 && !sendOnce) {
      const text = GameLanguage.getFormatTextByTextID(WAIT_TO_WRITE_TO_FAMILY, { val0: wait });
      notify('SHOW_TIPS', { text, key: 'familyChatInvTip' });
      return 1;
    }
    sendFamilyMessage(draft, accepted);
    social.last_send_time = clock.wallTime();
    return 0;
  }

  // Battles

  get family_pk_status(): FamilyPkStatus {
    return this.status;
  }
  set family_pk_status(status: FamilyPkStatus) {
    this.status = status;
    // The end of a peak battle leaves the mode as it is.
    if (status === FamilyPkStatus.PEAK_BATTLE_FIGHTING_END) return;
    this.family_pk_mode = PEAK.has(status) ? FamilyPkMode.PEAK : FamilyPkMode.NORMAL;
  }

  get family_pk_mode(): FamilyPkMode {
    return this.mode;
  }
  set family_pk_mode(mode: FamilyPkMode) {
    this.mode = mode;
    notify('UPDATE_FAMILY_PK_MODE');
  }
}
