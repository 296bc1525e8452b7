import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { type ItemAmount, mergeItems } from '#config/items';
import { notify } from '#core/GameFacade';
import { quietly } from '#net/GameMessageMgr';
import type { NoArgs } from '#net/Requests';
import { shuffle } from '#util/random';
import { dogRequest, type Hold } from '../dogRequest';
import { NewDogRewards } from '../model/NewDogRewards';
import { PetManager } from '../model/PetManager';
import type { PlayerPetData } from '../model/PlayerPetData';
import type { PetBreedInfo } from '../model/wire';
import { GiftBag, PET_GIFT_BAG_TYPE } from './GiftBag';

/** The paid draws made towards the shop's reward. */
export interface DrawProgress {
  cur_progress_cnt?: number;
  total_progress_cnt?: number;
  progress_reward_id?: number;
}

interface SingleDraw extends DrawProgress {
  pet_info?: PetBreedInfo;
  replace_reward?: ItemAmount[];
  protect_reward?: ItemAmount[];
}

interface TenDraws extends DrawProgress {
  pets: { pet_info: PetBreedInfo }[];
  protect_reward?: ItemAmount[];
  /** The price of the dogs that were sold to make room. */
  reward?: ItemAmount[];
}

type ProgressGift = DrawProgress & { reward_list: ItemAmount[] };
type Counters = DrawProgress & { day_free_cnt?: number; paid_cnt?: number };

declare module '#net/Requests' {
  interface Requests {
    'pet_market/get_free_gift': { args: NoArgs; reply: SingleDraw };
    'pet_market/get_paid_gift': { args: NoArgs; reply: SingleDraw };
    'pet_market/get_multiple_paid_gift': { args: NoArgs; reply: TenDraws };
    'pet_market/get_progress_gift': { args: NoArgs; reply: ProgressGift };
    'pet_market/query_paid_info': { args: NoArgs; reply: Counters };
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    EVENT_GET_FREE_GIFT: { modelData: PlayerPetData; protect_reward?: ItemAmount[] };
    EVENT_GET_PAID_GIFT: { modelData: PlayerPetData; protect_reward?: ItemAmount[] };
    EVENT_GET_TEN_PAID_GIFT: { playerPetData: PetBreedInfo[]; protect_reward?: ItemAmount[] };
    /** By item type. */
    EVENT_GET_SELL_DOGS_ITEMS: Record<number, ItemAmount>;
    SHOW_PROGRESS_AWARD: ProgressGift;
    /** Opens the dog shop on a bag. */
    SHOW_DOG_SHOP_VIEW: PET_GIFT_BAG_TYPE;
  }
}

export function requestPetFreeGift(hold?: Hold): void {
  dogRequest(
    'pet_market/get_free_gift',
    {},
    (draw) => handlerPetGiftInfo(PET_GIFT_BAG_TYPE.ORDIRNARY_BAG, draw),
    { hold },
  );
}

export function requestPetPaidGift(hold?: Hold): void {
  dogRequest(
    'pet_market/get_paid_gift',
    {},
    (draw) => handlerPetGiftInfo(PET_GIFT_BAG_TYPE.ADVANCE_BAG, draw),
    { hold },
  );
}

export function requestTenPaidPets(hold?: Hold): void {
  dogRequest('pet_market/get_multiple_paid_gift', {}, responseTenPaidPets, { hold });
}

export function requestProgressGift(hold?: Hold): void {
  const onReply = (gift: ProgressGift) => {
    notify('SHOW_PROGRESS_AWARD', gift);
    if (gift.progress_reward_id) storeProgress(gift);
  };
  dogRequest('pet_market/get_progress_gift', {}, onReply, { hold });
}

export function requestPetPaidInfo(): void {
  const onReply = (counters: Counters) => {
    GiftBag.getInstance().setDayFreePetNum(counters.day_free_cnt);
    GiftBag.getInstance().setPaidPetNum(counters.paid_cnt);
    storeProgress(counters);
  };
  dogRequest('pet_market/query_paid_info', {}, onReply, quietly);
}

function handlerPetGiftInfo(bag: PET_GIFT_BAG_TYPE, draw: SingleDraw): void {
  const { pet_info, replace_reward, protect_reward } = draw;
  if (!pet_info) return;
  const modelData = PetManager.getInstance().updatePlayerPetBreedData(pet_info);
  const isFree = bag === PET_GIFT_BAG_TYPE.ORDIRNARY_BAG;
  if (isFree) GiftBag.getInstance().addDayFreePetNum();
  GiftBag.getInstance().genPetGiftBag();
  storeProgress(draw);
  NewDogRewards.getInstance().addReplaceReward(pet_info.type, replace_reward);
  notify(isFree ? 'EVENT_GET_FREE_GIFT' : 'EVENT_GET_PAID_GIFT', { modelData, protect_reward });
}

function responseTenPaidPets(draws: TenDraws): void {
  const { pets, protect_reward, reward } = draws;
  notify('EVENT_GET_TEN_PAID_GIFT', {
    playerPetData: shuffle(pets.map(({ pet_info }) => pet_info)),
    protect_reward,
  });
  notify('REQ_SYNC_PROP', [T.DIAMOND_ITEM_TYPE, T.COMMON_PET_TICKET]);
  storeProgress(draws);
  if (reward)
    notify(
      'EVENT_GET_SELL_DOGS_ITEMS',
      Object.fromEntries(mergeItems(reward).map((item) => [item.type, item])),
    );
  notify('REQ_GET_PET_BREED_INFO');
}

function storeProgress({
  cur_progress_cnt = 0,
  total_progress_cnt = 1,
  progress_reward_id,
}: DrawProgress): void {
  if (progress_reward_id === undefined) return;
  GiftBag.getInstance().setPaidProgress(cur_progress_cnt, total_progress_cnt, progress_reward_id);
}
