import { getDonutInfoConfig } from '#config/donuts';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { DONUT_PICKED, DONUT_TIMED_OUT, DONUT_UNPICKED } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import type { Notifications } from '#core/Notifications';
import { GameMessageMgr, readQuietly, showReason } from '#net/GameMessageMgr';
import type { ReplyOf } from '#net/Requests';
import { PlayerProxy } from '#player/PlayerProxy';
import { requestFresh } from '#player/requests/requestFresh';
import { getMediator } from '#scene/VexaMediator';
import { SplitItemStr } from '#util/text/SplitItemStr';
import { donuts } from './donuts';
import type { DonutPicks } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** A drawing has become a donut. */
    UPDATE_DONUT: {
      type: number;
      amount: number;
      firstDonut: boolean;
      firstDonutKind: boolean;
      drawing: readonly number[];
    };
    /** The server has refused a drawing. */
    DONUT_REFUSED: readonly number[];
    /** It is unknown whether a drawing has become a donut. */
    CLOSE_DONUT_DRWAING: readonly number[];
    /** The donuts in the bag have been loaded again. */
    REFRESH_DONUT_INFO: void;
    /** Which donuts appear on the board has changed. */
    UPDATE_PICK_DONUT: void;
    /** The number of today's donuts has arrived. */
    UPDATE_DONUT_COUNT: void;
  }
}

const TIMEOUT_MS = 10_000;

export function sendReqMakeDonut(points: number[]): void {
  const onRefused = (refusal: { reason: string; lost?: string }) => {
    if (refusal.lost) return responseMakeDonutTimeout(points);
    showReason(refusal as Parameters<typeof showReason>[0]);
    notify('DONUT_REFUSED', points);
  };
  const options = { needReSend: true, timeout: TIMEOUT_MS, onRefused };
  const onReply = (reply: ReplyOf<'donut/make_donut'>) => responseMakeDonut(reply, points);
  GameMessageMgr.ask('donut/make_donut', { points }, onReply, options);
}

function responseMakeDonut({ donut, first_make }: ReplyOf<'donut/make_donut'>, drawing: number[]): void {
  const { bag } = PlayerProxy.getCurPlayerProxy();
  const firstDonutKind = !bag.hasItem(donut.type);
  bag.addProp([donut]);
  // Stars follow when the page closes.
  notify('REQ_SYNC_PROP', [T.INSPIRATION, T.STRENGTH]);
  const made = { ...donut, firstDonut: first_make > 0, firstDonutKind, drawing };
  notify('UPDATE_DONUT', made);
  if (!getMediator('DonutDrawingViewMediator')) awardDonut(made);
  sendReqMakeDonutCount();
}

/** Shows a donut whose drawing is no longer on the sheet, and what it has brought. */
export function awardDonut({ type, amount, firstDonutKind }: Notifications['UPDATE_DONUT']): void {
  const { cReward, cRepeatReward } = getDonutInfoConfig()[type]!;
  const gifts = SplitItemStr(firstDonutKind ? cReward : cRepeatReward)
    .map(({ itemId, amount }) => ({ type: itemId, amount }))
    .filter(({ amount }) => amount > 0);
  notify('REQ_SYNC_PROP', [T.STAR]);
  notify('COMMON_GET_AWARD', { data: [{ type, amount }, ...gifts] });
}

/** The donut may have been made all the same: the bag tells. */
function responseMakeDonutTimeout(drawing: number[]): void {
  notify('CLOSE_DONUT_DRWAING', drawing);
  requestFresh('bag/get_bag', {}, function ({ item_list }) {
    this.bag.correctBag(item_list);
    notify('REFRESH_DONUT_INFO');
  });
  notify('REQ_SYNC_PROP', [T.INSPIRATION, T.STRENGTH, T.STAR]);
  sendReqMakeDonutCount();
  tip(DONUT_TIMED_OUT);
}

export function sendReqMakeDonutCount(): void {
  const store = donuts();
  const onReply = ({ count, unpicked }: ReplyOf<'donut/make_count'>) => {
    store.made = count;
    store.unpicked = unpicked;
    notify('UPDATE_DONUT_COUNT');
    notify('UPDATE_PICK_DONUT');
  };
  GameMessageMgr.ask('donut/make_count', {}, onReply, readQuietly);
}

export function sendReqPickDonut(donut_type: number, pick: 0 | 1): void {
  const store = donuts();
  GameMessageMgr.ask('donut/pick', { donut_type, pick }, ({ unpicked }: DonutPicks) => {
    store.unpicked = unpicked;
    if (pick) tip(DONUT_PICKED, '__donut_activate__');
    else tip(DONUT_UNPICKED, '__donut_cancel__');
    notify('UPDATE_PICK_DONUT');
  });
}
