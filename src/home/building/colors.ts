/*
 * Previews colours in the model and has the server confirm them. A preview changes the colour
 * only, while a confirmed choice also stores the owned colours, takes off the set and reports what
 * it cost. The automatic first choice takes a shorter way, with no tip, star or cost. Requests go
 * through `askOwnHome`, so the replies are stored only while the player's own home is shown.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { COLOR_UNLOCKED } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { MarketGoodType } from '#market/marketTypes';
import { quietly, showReason } from '#net/GameMessageMgr';
import { homeData } from '../data/homeData';
import { COLOR_SHORT_CODE, colorStars } from '../data/rules';
import { ColorDoBoxUnlockWay } from '../tables/colors';
import { askOwnHome } from './askOwnHome';
import type { PreviewOptions } from './notifications';
import { offerCoins, offerTickets, type RefusalOf } from './refusals';
import type { ColorReply } from './wire';

/**
 * Keyed by a refusal's `ret_code`, so that the offer is for the kind of ticket that is short.
 */
const TICKETS = {
  [COLOR_SHORT_CODE.furniture]: MarketGoodType.SINGLE_FURNITURE_TICKET,
  [COLOR_SHORT_CODE.mansion]: MarketGoodType.MANSION_TICKET,
  [COLOR_SHORT_CODE.advanced]: MarketGoodType.ADV_MANSION_TICKET,
};

/** Previews a colour. It changes the model, but unlocks nothing. */
export function updateTaskPosColorLocal(posId: string, color: number, extData?: PreviewOptions): void {
  const pos = homeData().posInfo.get(posId);
  if (!pos) return;
  homeData().updatePos(posId, { color });
  // Only an explicit false suppresses the notification; without `extData` it is sent.
  if (extData?.updateUI !== false)
    notify('UPDATE_TASK_POS_COLOR', { posId, level: pos.level, color, extData });
}

export function sendReqSetTaskPosColor(
  pos_id: string,
  color: number,
  mask: number,
  ul_type: ColorDoBoxUnlockWay,
): void {
  askOwnHome('home/set_pos_color', { pos_id, color, mask, ul_type }, reponseSetTaskPosColor, {
    onRefused: colorRefused,
  });
}

/** Takes the free first colour without asking the player. */
export function sendReqAutoSetTaskPosColor(pos_id: string): void {
  // Mask 1 marks a first choice, the same value that `HomeCommand` sends for a position without
  // paid colours.
  const args = { pos_id, color: 0, mask: 1, ul_type: ColorDoBoxUnlockWay.useCoin };
  askOwnHome('home/set_pos_color', args, responseAutoSetTaskPosColor, quietly);
}

function responseAutoSetTaskPosColor({ pos_id, color, paid_color }: ColorReply): void {
  // The chosen colour is added to the reply's list, so it counts as owned whether or not the list
  // names it.
  homeData().updatePos(pos_id, { color, paidColors: [color, ...paid_color] });
  notify('UPDATE_FURNITURE_LIST');
}

function reponseSetTaskPosColor(reply: ColorReply): void {
  const mansionTickets = [T.MANSION_TICKET, T.ADV_MANSION_TICKET];
  // Furniture tickets are listed even when the reply has none, then with amount 0. Mansion tickets
  // appear only if the reply carries them, so a plain purchase with coins gives two entries: the
  // coins and a 0.
  const tickets = [T.FURNITURE_TICKET, ...mansionTickets.filter((type) => reply[type] !== undefined)];
  const cost = [
    { type: T.COIN, amount: reply.gold },
    ...tickets.map((type) => ({ type, amount: reply[type] ?? 0 })),
  ];
  updateTaskPosColorNet(reply, cost);
  notify('UPDATE_FURNITURE_LIST');
  notify('REQ_SYNC_PROP', mansionTickets);
}

function updateTaskPosColorNet({ pos_id: posId, color, paid_color }: ColorReply, cost: ItemAmount[]): void {
  const home = homeData();
  const pos = home.posInfo.get(posId);
  if (!pos) return;
  // Worked out before `updatePos` stores the colour as owned. With nothing owned, a reply with one
  // paid colour is a free first choice (`isNew` false, `isFirstSelect` true), and one with two is
  // a purchase (true, false).
  const hadNone = pos.paidColor.length === 0;
  // A first choice that was paid for comes with the plain colour, and counts as a further one.
  const isNew = hadNone ? paid_color.length === 2 : !pos.paidColor.includes(color);
  if (isNew) {
    notify('UPDATE_STAR', { doAni: true, star: colorStars(posId) });
    tip(COLOR_UNLOCKED, '__unlock_color_success');
  }
  home.updatePos(posId, { color, paidColors: [color, ...paid_color] });
  // The server takes the set off, or the colour would be hidden under it.
  home.updatePosSet(posId, '');
  // The mansion tickets are missing here because the caller syncs them.
  notify('REQ_SYNC_PROP', [T.COIN, T.FURNITURE_TICKET]);
  notify('UPDATE_TASK_POS_COLOR_NET', {
    posId,
    level: pos.level,
    color,
    cost,
    isNew,
    isFirstSelect: hadNone && !isNew,
  });
}

function colorRefused(refusal: RefusalOf<{ ul_type: ColorDoBoxUnlockWay }>): void {
  if (refusal.ul_type === ColorDoBoxUnlockWay.useFurnishingTicket) offerTickets(refusal.ret_code, TICKETS);
  else if (!refusal.lost) offerCoins();
  showReason(refusal, '__reponseSetTaskPosColorTips');
}
