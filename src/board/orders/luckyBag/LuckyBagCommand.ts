/*
 * Turns the lucky bag's notifications into server requests and announces the replies as further
 * notifications. The info reply is stored in LuckyBag, which then announces the page and badge
 * updates. Opening a bag and giving a claw both end with a quiet info request, since their own
 * replies carry no new amounts or count of bags left. The entry opens the page hidden and then
 * asks for the data that is to show it.
 */
import type { ItemAmount } from '#config/items';
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { GameMessageMgr, readQuietly, showReason } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { Refusal } from '#net/Requests';
import type { Entry } from '#scene/entries';
import { findView, openView } from '#scene/view/openView';
import { FuDaiView } from './FuDaiView';
import { LuckyBag } from './LuckyBag';
import { GiveState, type Recipient, type Recipients } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** The body is whether the response shows the page. */
    REQ_GET_FUDAI_INFO: boolean;
    /** Opens a bag. The result has a `reason` if it was refused or lost. */
    REQ_GET_FUDAI_REWARD: void;
    /**
     * An empty `reason` means success. A refusal has an empty `reward` and a `reason` that is
     * never empty, because 'failed' stands in when there is no text.
     */
    UPDATE_FUDAI_REWARD: { reward: readonly ItemAmount[]; reason: string };
    /** Requests the players that a claw can be given to. */
    REQ_GET_FUDAI_LIST: boolean;
    UPDATE_FUDAI_LIST: Recipients;
    REQ_GIVE_FUDAI: ClawGift;
    /**
     * `send_data` is the same object that REQ_GIVE_FUDAI carried, so a listener can tell which
     * gift is answered.
     */
    UPDATE_GIVE_FUDAI: { send_data: ClawGift; ret: GiveState };
  }
}

/** One claw for another player. The picker adds the row and `on_ios`, the chat its `text`. */
export interface ClawGift {
  player_id: string;
  item_id: number;
  player_data?: Recipient;
  on_ios?: boolean;
  text?: string;
  hold?: Hold;
}

const names = ['REQ_GET_FUDAI_INFO', 'REQ_GET_FUDAI_REWARD', 'REQ_GET_FUDAI_LIST', 'REQ_GIVE_FUDAI'] as const;

/** The lucky bag's requests. */
export class LuckyBagCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_req_get_fudai_info(showUI: boolean): void {
    const bag = LuckyBag.getInstance();
    GameMessageMgr.ask(
      'lucky_bag/get_info',
      {},
      ({ item, leftNum, needItem }) => bag.updateFuDaiInfo({ fudaiItem: item, leftNum, needItem }, showUI),
      showUI ? { isReadOnly: true } : readQuietly,
    );
  }

  _do_req_get_fudai_reward(): void {
    // Only a lost response shows its reason here. Other refusals are left to the listeners of
    // UPDATE_FUDAI_REWARD.
    const onRefused = (refusal: Refusal) => {
      if (refusal.lost) showReason(refusal);
      notify('UPDATE_FUDAI_REWARD', {
        reward: [],
        reason: MessageTextTransUitl.checkString(refusal.reason) || 'failed',
      });
    };
    // An open page gets the reward through UPDATE_FUDAI_REWARD. Without one, the general award
    // notification is sent instead, so that the reward is still seen.
    const take = ({ reward }: { reward: readonly ItemAmount[] }) => {
      notify('REQ_SYNC_BASIC_INFO');
      notify('UPDATE_FUDAI_REWARD', { reward, reason: '' });
      if (!findView(FuDaiView)?.isOpen) notify('COMMON_GET_AWARD', { data: reward });
      notify('REQ_GET_FUDAI_INFO', false);
    };
    GameMessageMgr.ask('lucky_bag/get_reward', {}, take, {
      needReSend: true,
      onRefused,
    });
  }

  _do_req_get_fudai_list(): void {
    GameMessageMgr.ask('lucky_bag/get_list', {}, (lists) => notify('UPDATE_FUDAI_LIST', lists));
  }

  _do_req_give_fudai(send_data: ClawGift): void {
    const { player_id, item_id } = send_data;
    // Serves replies and refusals alike. GIVEN is 0, so `ret` must be compared and not tested for
    // truth.
    const report = ({ state: ret = GiveState.UNKNOWN }: { state?: GiveState; reason?: string }) => {
      notify('UPDATE_GIVE_FUDAI', { send_data, ret });
      if (ret === GiveState.GIVEN) notify('REQ_GET_FUDAI_INFO', false);
    };
    GameMessageMgr.ask('lucky_bag/give', { player_id, item_id }, report, {
      hold: send_data.hold,
      needReSend: true,
      // A refusal with a `state` is left to the listeners. One without it shows its reason and is
      // reported as UNKNOWN.
      onRefused: (refusal: Refusal & { state?: GiveState }) => {
        if (refusal.state === undefined) showReason(refusal);
        report(refusal);
      },
    });
  }
}

export const luckyBagEntry: Entry = {
  // The page stays hidden until its data has arrived, so each press asks again.
  open: () =>
    openView(FuDaiView, {
      layer: UI_ZORDER_POPUP,
      hidden: true,
      opened: () => notify('REQ_GET_FUDAI_INFO', true),
    }),
  // Until this data arrives, canGetFudaiReward() finds no bags left and returns -2, so there is no
  // badge.
  onShow: () => notify('REQ_GET_FUDAI_INFO', false),
  badge: () => LuckyBag.getInstance().canGetFudaiReward() === 1,
  refreshOn: ['UPDATE_FUDAI_RED'],
};
