/*
 * Sends the dog shop's draws to the server and spreads what comes back over the client. The four
 * draw requests go through draw, which on a refusal shows the reason and loads holdings and
 * counters again. A reply updates the GiftBag singleton, notifies whoever shows the dogs or
 * rewards, and ends up in storeProgress, which keeps the progress towards the shop's reward.
 * Single dogs also pass through PetManager and NewDogRewards, while a ten draw asks for the breed
 * data to be loaded again instead.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { type ItemAmount, mergeItems } from '#config/items';
import { notify } from '#core/GameFacade';
import { GameMessageMgr, readQuietly, showReason } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { ArgsOf, Refusal, ReplyOf, RequestName } from '#net/Requests';
import { shuffle } from '#util/random';
import { NewDogRewards } from '../model/NewDogRewards';
import { PetManager } from '../model/PetManager';
import type { PlayerPetData } from '../model/PlayerPetData';
import type { PetBreedInfo } from '../model/wire';
import { GiftBag, PET_GIFT_BAG_TYPE } from './GiftBag';
import type { Counters, DrawProgress, ProgressGift, SingleDraw, TenDraws } from './wire';

/**
 * Merges these names into the shared interface, so that notify checks their payloads.
 */
declare module '#core/Notifications' {
  interface Notifications {
    EVENT_GET_FREE_GIFT: { modelData: PlayerPetData; protect_reward?: ItemAmount[] };
    EVENT_GET_PAID_GIFT: { modelData: PlayerPetData; protect_reward?: ItemAmount[] };
    EVENT_GET_TEN_PAID_GIFT: { playerPetData: PetBreedInfo[]; protect_reward?: ItemAmount[] };
    /** By item type. */
    EVENT_GET_SELL_DOGS_ITEMS: Record<number, ItemAmount>;
    /** Opens the dog shop on a bag. */
    SHOW_DOG_SHOP_VIEW: PET_GIFT_BAG_TYPE;
  }
}

const { ORDIRNARY_BAG, ADVANCE_BAG } = PET_GIFT_BAG_TYPE;

export function requestPetFreeGift(hold?: Hold): void {
  draw('pet_market/get_free_gift', (reply) => handlerPetGiftInfo(ORDIRNARY_BAG, reply), hold);
}

export function requestPetPaidGift(hold?: Hold): void {
  draw('pet_market/get_paid_gift', (reply) => handlerPetGiftInfo(ADVANCE_BAG, reply), hold);
}

export function requestTenPaidPets(hold?: Hold): void {
  draw('pet_market/get_multiple_paid_gift', responseTenPaidPets, hold);
}

export function requestProgressGift(hold?: Hold): void {
  const onReply = (gift: ProgressGift) => {
    // The reward list goes out before the progress is stored, so listeners that run at once still
    // see the old progress.
    notify('COMMON_GET_AWARD', { data: gift.reward_list });
    storeProgress(gift);
  };
  draw('pet_market/get_progress_gift', onReply, hold);
}

/** The server carries out a resent draw once. One without a reply may still have happened, so everything is loaded again. */
function draw<N extends Extract<RequestName, `pet_market/${string}`>>(
  name: N,
  onReply: (reply: ReplyOf<N>) => void,
  hold?: Hold,
): void {
  const onRefused = (refusal: Refusal) => {
    showReason(refusal);
    reloadHoldings();
    requestPetPaidInfo();
  };
  GameMessageMgr.ask(name, {} as ArgsOf<N>, onReply, { hold, onRefused, needReSend: true });
}

function reloadHoldings(): void {
  notify('REQ_SYNC_PROP', [T.DIAMOND_ITEM_TYPE, T.COMMON_PET_TICKET]);
  notify('REQ_SYNC_BASIC_INFO');
  notify('REQ_GET_PET_BREED_INFO');
}

export function requestPetPaidInfo(): void {
  const onReply = (counters: Counters) => {
    // Both counts are optional in the reply, so an absent one reaches the setter as undefined.
    GiftBag.getInstance().setDayFreePetNum(counters.day_free_cnt);
    GiftBag.getInstance().setPaidPetNum(counters.paid_cnt);
    storeProgress(counters);
  };
  GameMessageMgr.ask('pet_market/query_paid_info', {}, onReply, readQuietly);
}

/** Takes in a drawn dog and returns it. */
export function handlerPetGiftInfo(bag: PET_GIFT_BAG_TYPE, draw: SingleDraw): PlayerPetData | null {
  const { pet_info, replace_reward, protect_reward } = draw;
  // A reply without a dog ends here: no counter rises, no progress is stored and nobody is
  // notified.
  if (!pet_info) return null;
  const modelData = PetManager.getInstance().updatePlayerPetBreedData(pet_info);
  const isFree = bag === ORDIRNARY_BAG;
  // Counted locally from the bag argument, as a draw's reply has no day_free_cnt or paid_cnt.
  if (isFree) GiftBag.getInstance().addDayFreePetNum();
  else GiftBag.getInstance().addPaidPetNum(1);
  GiftBag.getInstance().genPetGiftBag();
  storeProgress(draw);
  NewDogRewards.getInstance().addReplaceReward(pet_info.type, replace_reward);
  notify(isFree ? 'EVENT_GET_FREE_GIFT' : 'EVENT_GET_PAID_GIFT', { modelData, protect_reward });
  notify('REQ_SYNC_BASIC_INFO');
  return modelData;
}

function responseTenPaidPets(draws: TenDraws): void {
  const { pets, protect_reward, reward } = draws;
  notify('EVENT_GET_TEN_PAID_GIFT', {
    playerPetData: shuffle(pets.map(({ pet_info }) => pet_info)),
    protect_reward,
  });
  // Counts the dogs that came, so ten pets raise the paid count by ten in one step.
  GiftBag.getInstance().addPaidPetNum(pets.length);
  storeProgress(draws);
  // The payload has one entry per item type. Object.fromEntries keeps just the last of two equal
  // keys, so the list goes through mergeItems first.
  if (reward)
    notify(
      'EVENT_GET_SELL_DOGS_ITEMS',
      Object.fromEntries(mergeItems(reward).map((item) => [item.type, item])),
    );
  reloadHoldings();
}

function storeProgress({
  cur_progress_cnt = 0,
  total_progress_cnt = 1,
  progress_reward_id,
}: DrawProgress): void {
  // Without a reward id the stored progress stays as it is. With an id but no counts, the defaults
  // store 0 of 1.
  if (progress_reward_id === undefined) return;
  GiftBag.getInstance().setPaidProgress(cur_progress_cnt, total_progress_cnt, progress_reward_id);
}
