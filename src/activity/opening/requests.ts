import { GameLanguage } from '#config/GameLanguage';
import {
  LAST_PASS_PAID,
  TAKE_IT_IN,
  TAKE_ITS_PRICE,
  type TextId,
  WON_DOG_NEEDS_ROOM,
  WON_IN_CONTEST,
} from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import type { Notifications } from '#core/Notifications';
import { DOG_ITEM_OFFSET } from '#dogs/model/rules';
import { askForRoom } from '#dogs/room/askForRoom';
import { clock, Handler } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import { syncItems } from '#player/bag/syncItems';
import { type AwardItem, isDog } from '#ui/reward/AwardItem';
import { TABS } from './tabs';
import type { BoughtGift, ClaimedSteps, OpenServerData, TrackKey } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    UPDATE_OPEN_SERVER_DATA: OpenServerData;
    GET_REWARD_RET: ClaimedSteps;
    UPDATE_FAST_PROMOTION: BoughtGift;
  }
}

/** Loads the state of all events. Its reply also brings the rewards of competitions that have ended. */
export function queryOpenServerData(onData: (data: OpenServerData) => void, onRefused?: () => void): void {
  const onReply = (data: OpenServerData) => {
    onData(data);
    const { pet_breed_reward_list = [], title_contention_reward_list = [] } = data.open_server_info ?? {};
    showPrizes(pet_breed_reward_list, TABS.pet_breed.title);
    showPrizes(title_contention_reward_list, TABS.title_contention.title);
  };
  GameMessageMgr.ask('open_server/query_open_server_data', {}, onReply, {
    needReSend: true,
    ...(onRefused && { onRefused }),
  });
}

/** The rewards of competitions that came with the data. */
export function prizesIn({ open_server_info = {} }: OpenServerData): AwardItem[] {
  const { pet_breed_reward_list = [], title_contention_reward_list = [] } = open_server_info;
  return [...pet_breed_reward_list, ...title_contention_reward_list];
}

/** Lets the player decide about a dog that they have won, if one of theirs would have to go for it. */
export function offerWaitingDog(page: object, { open_server_info }: OpenServerData): void {
  const [dog] = open_server_info?.waiting_dogs ?? [];
  if (!dog) return;
  const { type } = dog;
  const answer = (is_wanted: 0 | 1) =>
    GameMessageMgr.ask(
      'open_server/answer_for_dog',
      { type, is_wanted },
      ({ reward_list }) => {
        showPrizes(reward_list);
        // Another dog may wait. If this one has come in, the page reloads by itself, once the kennel has.
        if (!is_wanted) queryUpdateOpenServerData();
      },
      { needReSend: true },
    );
  askForRoom(page, [type - DOG_ITEM_OFFSET], () => answer(1), {
    question: WON_DOG_NEEDS_ROOM,
    buttons: [TAKE_IT_IN, TAKE_ITS_PRICE],
    declined: () => answer(0),
  });
}

const reload = () => queryOpenServerData((data) => notify('UPDATE_OPEN_SERVER_DATA', data));

/** Loads it again for the open page: once, if several events change at the same time. */
export function queryUpdateOpenServerData(): void {
  clock.callLater(null, reload);
}

export function queryGetReward(type: TrackKey, step: number, hold: Hold): void {
  const onReply = (reply: ClaimedSteps) => {
    showReward(reply.reward);
    notify('GET_REWARD_RET', reply);
  };
  GameMessageMgr.ask('open_server/get_reward', { type, index: [step] }, onReply, { hold, needReSend: true });
}

export function buyFastPromotionGift(gift_index: number, hold: Hold): void {
  const onReply = (reply: BoughtGift) => {
    notify('REQ_SYNC_BASIC_INFO');
    showReward(reply.reward_list);
    notify('UPDATE_FAST_PROMOTION', reply);
  };
  GameMessageMgr.ask('open_server/buy_fast_promotion_gift', { gift_index }, onReply, {
    hold,
    needReSend: true,
  });
}

/** Claims what the last round of the crown pass has left. */
export function sendReqGetPreCrownBattleReward(hold: Hold): void {
  const onReply = ({ reward_list }: { reward_list?: AwardItem[] }) => {
    if (reward_list) showReward(reward_list, { callback: Handler.once(null, () => tip(LAST_PASS_PAID)) });
    queryUpdateOpenServerData();
  };
  GameMessageMgr.ask('open_server/get_pre_crown_battle_reward', {}, onReply, { hold, needReSend: true });
}

function showReward(data: AwardItem[], more?: Partial<Notifications['COMMON_GET_AWARD']>): void {
  syncItems(data);
  notify('COMMON_GET_AWARD', { data, with_bg: true, ...more });
}

/** Each dog has a page of its own, and the rest follows together. All name the contest in which they were won, if one is given. */
function showPrizes(prizes: readonly AwardItem[], contest?: TextId): void {
  const desc =
    contest &&
    GameLanguage.getFormatTextByTextID(WON_IN_CONTEST, { name: GameLanguage.getTextById(contest) });
  const dogs = prizes.filter(isDog);
  const others = prizes.filter((prize) => !isDog(prize));
  if (dogs.length > 0) notify('REQ_GET_PET_BREED_INFO');
  for (const dog of dogs) notify('COMMON_GET_AWARD', { data: [dog], desc });
  if (others.length > 0) showReward(others, { desc });
}
