/*
 * Asks the server for the handbook's entries, for the reward of an entry and for the pack on
 * offer, and passes the replies to `PetBookMgr` and to listeners. A claimed reward leads on to the
 * request for its pack, on a timer.
 */
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import { PlayerProxy } from '#player/PlayerProxy';
import { type HandbookUpdateEvent, PetBookMgr } from './PetBookMgr';
import type { RecommendedPack } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    SHOW_PET_BOOK_VIEW: void;
    SHOW_PET_BOOK_GIFT_VIEW: void;
    REQ_GET_RECOMMEND_GIFTPACK_INFO_RET: RecommendedPack;
  }
}

/** The player first sees the dog light up, then its reward, then its pack. */
const REWARD_DELAY_MS = 1000;
/**
 * Counted from the same reply as the reward's delay, so the pack is requested 100 ms after the
 * reward shows. It must stay the longer of the two to keep that order.
 */
const PACK_DELAY_MS = 1100;

export function sendQueryPetBookInfo(): void {
  GameMessageMgr.ask(
    'pet_handbook/query_pet_handbook_info',
    {},
    (info) => PetBookMgr.getInstance().updateHandbookInfo(info),
    { key: 'QueryPetBookInfo' },
  );
}

export function sendGetUnlockReward(event: HandbookUpdateEvent, hold?: Hold): void {
  const responseGetUnlockReward = ({
    reward_list,
    guided,
  }: {
    reward_list: ItemAmount[];
    guided: number;
  }) => {
    const book = PetBookMgr.getInstance();
    // Updates the local copy at once, so `checkHandbookGuide` no longer finds the guide due.
    if (guided === 1) PlayerProxy.getCurPlayerProxy().guides.guideData.guide_pet_handbook = 1;
    book.finishUnlock(event);
    clock.once(REWARD_DELAY_MS, book, () => notify('COMMON_GET_AWARD', { data: reward_list, with_bg: true }));
    clock.once(PACK_DELAY_MS, book, () => sendGetRecommendGiftpackInfo(true, event));
  };
  const args = { evaluate: event.evaluate, pet_type: event.dogType, handbook_type: event.handbook_type };
  GameMessageMgr.ask('pet_handbook/get_unlock_reward', args, responseGetUnlockReward, {
    hold,
    key: 'GetUnlockReward',
    needReSend: true,
  });
}

/** With `needPop`, a pack on offer pops up; with an event too, only if it is that entry's pack. */
export function sendGetRecommendGiftpackInfo(needPop = false, event?: HandbookUpdateEvent): void {
  const responseGetRecommendGiftpackInfo = (pack: RecommendedPack) => {
    const book = PetBookMgr.getInstance();
    // Stored before either notification, because `PetBookGiftView` reads the pack from here.
    book.giftInfo = pack;
    // A `gift_id` of 0 never pops up. The second notification goes out regardless, and closes a
    // gift view that is still open.
    if (needPop && pack.gift_id && (!event || book.isUpdateEventGift(pack.gift_id, event)))
      notify('SHOW_PET_BOOK_GIFT_VIEW');
    notify('REQ_GET_RECOMMEND_GIFTPACK_INFO_RET', pack);
  };
  GameMessageMgr.ask('pet_handbook/get_recommend_giftpack_info', {}, responseGetRecommendGiftpackInfo, {
    key: 'GetRecommendGiftpackInfo',
  });
}
