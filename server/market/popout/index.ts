/*
 * Opens timed pages of gift bags and sells their gifts for diamonds. After a request, each page
 * type is tested against the levels in its table, and the highest newly reached level opens a
 * page, which is stored on the player and pushed to the client. The clothes page is opened by the
 * clothes draw instead. The stored page holds its start, its level and what was bought from it,
 * and both the list and the purchase handler judge from these whether it is still live.
 */
import { BOUGHT_OR_ORDERED, NOT_FOR_SALE } from '#config/TextId';
import {
  GIFT_CONTENTS,
  GIFTS_PER_PAGE,
  PAGES,
  type PageType,
  type PopoutCause,
  type PopoutPage,
} from '#market/popout/wire';
import { text, whole } from '#server/check';
import { constant } from '#server/constant';
import { adultsOf } from '#server/dogs/kennel/dogs';
import type { Actor, Feature } from '#server/Feature';
import { starsReached } from '#server/gates/index';
import { LADDER } from '#server/gates/ladder';
import { isAreaFinished } from '#server/home/building/progress';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { toSeconds } from '#server/time/days';
import { payDiamonds } from '../goods/purchases';

declare module '#server/State' {
  interface PlayerState {
    /** The page of each type that opened last. */
    popout_pages: Record<number, PopoutPage>;
  }
}

/** For each page that opens by itself: what has reached a level of its table, if anything has. */
const MILESTONES: { readonly [T in PageType]?: (actor: Actor, level: number) => PopoutCause | undefined } = {
  101: (actor, level) => bestDog(actor, level, 0),
  104: (actor, level) => bestDog(actor, level, 0),
  103: (actor, level) => bestDog(actor, level, 1),
  102: (actor, area) => {
    // A step id holds its area above the last four digits: 30012 belongs to area 3. The last such
    // step is reported as the cause.
    const sub_task_id = actor.player.home.steps.findLast((step) => Math.floor(step / 10_000) === area);
    return sub_task_id && isAreaFinished(actor, area) ? { sub_task_id } : undefined;
  },
};

/** Gift bags that go on sale for a while when the player reaches a milestone. */
export const popout: Feature = {
  newPlayer: () => ({ popout_pages: {} }),

  afterRequest: (actor) => {
    const { server, player } = actor;
    if (starsReached(player) < LADDER.market) return;
    // No page opens by itself until the player has the stars for the market and the first waiting
    // time since `init_time` is over.
    if (toSeconds(server.time.now()) < player.init_time + constant(server, 'FIRST_OFFER_SECONDS', 0)) return;
    for (const type of PAGES.order) openAtMilestone(actor, type);
  },

  handlers: {
    'popout_market/info': (_, actor) =>
      Object.fromEntries(Object.entries(actor.player.popout_pages).filter(([, page]) => isLive(actor, page))),

    'popout_market/buy_gift': ({ type, buy_index }, actor) => {
      const { server, player } = actor;
      const page = player.popout_pages[Number(text(type))];
      // The level the page opened at picks the bag from the row's gift array, and `buy_index` then
      // picks the gift within that bag.
      const bag =
        page && server.table('popout_market/gift_bag')[rowOf(actor, page.type).iGiftArray[page.gift_index]!];
      const gift = server.table('popout_market/item_market')[bag?.cContent[whole(buy_index)] ?? 0];
      if (!page || !gift || !isLive(actor, page)) throw new Refused(textReason(NOT_FOR_SALE));
      if (page.buy_record.includes(buy_index)) throw new Refused(textReason(BOUGHT_OR_ORDERED));
      // Payment comes before the record, so if it throws, the gift isn't marked as bought.
      payDiamonds(actor, Number(gift.cPrice));
      page.buy_record.push(buy_index);
      const items = GIFT_CONTENTS.flatMap(([column, , type]) =>
        gift[column] ? [{ type, amount: gift[column] }] : [],
      );
      return { type: page.type, buy_record: page.buy_record, reward_list: give(server, player, items) };
    },
  },
};

/** Opens the clothes page, if this prize of the clothes draw is worth celebrating and the page isn't live. */
export function celebrateTurntablePrize(actor: Actor, item_type: number): void {
  // The stored page may have run out or been bought up; in both cases a new prize may replace it.
  const page = actor.player.popout_pages[105];
  if (actor.server.table('newmarket/turntable_items')[item_type] && !(page && isLive(actor, page))) {
    openPage(actor, '105', 0, { item_type });
  }
}

/** Opens the bag of the highest level that has been reached since the page last opened. */
function openAtMilestone(actor: Actor, type: PageType): void {
  const { iLevelArray = [] } = rowOf(actor, type);
  const last = actor.player.popout_pages[Number(type)]?.gift_index ?? -1;
  // Runs from the highest level down and stops at the first one reached. If the page last opened
  // at index 0 and levels 1 and 2 are both reached now, index 2 opens and index 1 is skipped for
  // good, because later searches stop above 2. With no page yet, `last` is -1 and all levels are
  // tried.
  for (let index = iLevelArray.length - 1; index > last; index--) {
    const cause = MILESTONES[type]?.(actor, iLevelArray[index]!);
    if (cause) return openPage(actor, type, index, cause);
  }
}

function openPage({ server, player }: Actor, type: PageType, gift_index: number, cause: PopoutCause): void {
  const page = { type, start_date: toSeconds(server.time.now()), gift_index, buy_record: [], ...cause };
  // Replaces the earlier page of this type, along with its purchase record and start time.
  player.popout_pages[Number(type)] = page;
  server.push(player.user_id, 'popout_market/opened', { [type]: page });
}

const rowOf = ({ server }: Actor, type: PageType) => server.table(PAGES[type].table)[type]!;

function isLive({ server }: Actor, { start_date, buy_record }: PopoutPage): boolean {
  // The constant is in minutes and the rest in seconds: 120 keeps a page live for 7200 seconds.
  // The page also ends once enough of its gifts are bought.
  const end = start_date + constant(server, 'NEW_POPUP_GIFT_STILL_TIME', 0) * 60;
  return toSeconds(server.time.now()) < end && buy_record.length < GIFTS_PER_PAGE;
}

function bestDog({ player }: Actor, leastPrice: number, leastLevel: number): PopoutCause | undefined {
  // Both limits must hold for the same dog, and the price reported is the highest among those that
  // pass. With limits 200 and 1, dogs of price 300 at level 1 and 900 at level 0 give 300.
  const dogs = adultsOf(player).filter(({ price, level = 0 }) => price >= leastPrice && level >= leastLevel);
  return dogs.length > 0 ? { pet_price: Math.max(...dogs.map(({ price }) => price)) } : undefined;
}
