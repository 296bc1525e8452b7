import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { GIFT_STATE, type GiftInfo, type RechargeRecord } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    UPDATE_PLAYER_RECHARGE_VIEW: RechargeRecord;
    /** The recommended gift has changed. */
    UPDATE_BACK_FLOW_RECOMMAND_ENTRY: void;
  }
}

const isAhead = (seconds: number): boolean => seconds * 1000 > Now();

/** What the player finds who has come back after some days. */
class ReturnPlayerMgr {
  recharge: RechargeRecord | undefined;
  /** The activities that a launch link may still start, and the one that the player's link names. */
  possibleActivities: readonly number[] = [];
  linkedActivity = '';
  /** The scene in which the player was greeted. */
  greetedIn: object | null = null;
  private recommended: GiftInfo | undefined;

  setRechargePlayerData(record: RechargeRecord): void {
    this.recharge = record;
    notify('UPDATE_PLAYER_RECHARGE_VIEW', record);
    notify('UPDATE_VIEW_DATA');
  }

  get isRechargeActive(): boolean {
    return !!this.recharge && isAhead(this.recharge.end_time);
  }

  get canClaim(): boolean {
    return !!this.recharge?.task_list.some(({ state }) => state === CLAIM_STATE.READY);
  }

  /** The possible activity that the launch link names. */
  get activityToRecord(): number | undefined {
    const rows = getGeneralConfig('return_player/activity_config') ?? {};
    if (!this.linkedActivity || this.isRechargeActive) return undefined;
    return this.possibleActivities.find((id) => rows[id]?.cActiveKey === this.linkedActivity);
  }

  get gift(): GiftInfo | undefined {
    return this.recommended;
  }

  set gift(info: GiftInfo | undefined) {
    this.recommended = info;
    notify('UPDATE_BACK_FLOW_RECOMMAND_ENTRY');
  }

  /** The gift that is on offer now. */
  get offeredGift(): GiftInfo | undefined {
    const { gift } = this;
    return gift?.state === GIFT_STATE.ON_OFFER && isAhead(gift.end_time) ? gift : undefined;
  }
}

export const returnPlayerMgr = perPlayer(() => new ReturnPlayerMgr());
