/*
 * Turns the lottery's three notifications into server requests and answers each with a result
 * notification. LotteryMachine sends the draw and conclude notifications and listens for all the
 * results, so the two never call each other directly. A refusal shows its reason first and then
 * reports undefined or false, which lets the machine leave its waiting state.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { PlayerProxy } from '#player/PlayerProxy';
import { DrawResult, type LotteryInfo } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** Requests the lottery's state, which opens the machine. It is a presentation of the reward queue. */
    REQ_NEWCROWN_LOTTERY_INFO: void;
    DRAW_LOTTERY_PASS_TICKET: { box_id: number };
    CONCLUDE_NEWCROWN_LOTTERY: void;

    // The results. Each is undefined or false if its request failed.
    NEWCRONW_LOTTERY_INFO_RET: LotteryInfo | undefined;
    NEWCROWN_DRAW_LOTTERY_RET: { box_id: number; reward_list: readonly ItemAmount[] } | undefined;
    CONCLUDE_NEWCROWN_LOTTERY_RET: boolean;
  }
}

const names = ['REQ_NEWCROWN_LOTTERY_INFO', 'DRAW_LOTTERY_PASS_TICKET', 'CONCLUDE_NEWCROWN_LOTTERY'] as const;

/** Sends the level lottery's requests. Each reports its result, also when it fails. */
export class LotteryCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_req_newcrown_lottery_info(): void {
    const report = (info?: LotteryInfo) => notify('NEWCRONW_LOTTERY_INFO_RET', info);
    // The same function serves both outcomes: a reply passes the info on, and a refusal calls it
    // without an argument, so listeners get undefined.
    GameMessageMgr.ask('crown_draw_lottery/query_crown_draw_lottery_info', {}, report, orElse(report));
  }

  _do_draw_lottery_pass_ticket({ box_id }: { box_id: number }): void {
    const options = orElse(() => notify('NEWCROWN_DRAW_LOTTERY_RET'));
    GameMessageMgr.ask(
      'crown_draw_lottery/draw_lottery',
      { box_id, user_id: me().userId },
      ({ ret_code, reason = '', reward_list }) => {
        // A draw can also be refused inside a normal reply. It then takes the same path as a
        // refused request, so the reason is shown and no reward is announced.
        if (ret_code === DrawResult.REFUSED) return options.onRefused({ reason });
        notify('NEWCROWN_DRAW_LOTTERY_RET', { box_id, reward_list });
        notify('REQ_SYNC_PROP', [T.DIAMOND_ITEM_TYPE]);
      },
      options,
    );
  }

  _do_conclude_newcrown_lottery(): void {
    // The item and tournament updates are requested before the result is announced, which makes
    // the machine close.
    const concluded = () => {
      notify('REQ_SYNC_PROP', [T.QUICK_PASSLEVEL_LOTTERY_ITEM]);
      notify('QUERY_TOURNAMENT_INFO');
      notify('CONCLUDE_NEWCROWN_LOTTERY_RET', true);
    };
    const options = orElse(() => notify('CONCLUDE_NEWCROWN_LOTTERY_RET', false));
    GameMessageMgr.ask('crown_draw_lottery/conclude_draw', {}, concluded, options);
  }
}

const me = () => PlayerProxy.getCurPlayerProxy();

/**
 * Builds the options that the requests share. The reason is shown before `failed` reports the
 * result.
 */
const orElse = (failed: () => void) => ({
  needReSend: true,
  onRefused(refusal: Refusal): void {
    showReason(refusal);
    failed();
  },
});
