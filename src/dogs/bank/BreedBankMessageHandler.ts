/*
 * Sends the bank's four requests and applies their replies. State goes into the player's
 * `BreedBank`, whose notifications redraw the page, while rewards, tutorial flags, red points and
 * balances are handled here by further notifications. A claim is the one request with a flag
 * around it: `isClaiming` is set before sending and cleared on reply or refusal. What follows a
 * claim depends on whether coins alone were asked for.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { type ItemAmount, mergeItems } from '#config/items';
import { notify } from '#core/GameFacade';
import { Handler } from '#engine';
import { MarketMgr } from '#market/MarketMgr';
import { MarketGoodType } from '#market/marketTypes';
import { showsCashGoods } from '#market/mode';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { NoArgs, Refusal } from '#net/Requests';
import type { GuideData } from '#player/Guides';
import { PlayerProxy } from '#player/PlayerProxy';
import { LogicStack } from '#scene/LogicStack';
import { BreedBank } from './BreedBank';
import { BANK_STORAGE_TYPE_LIST, type IdleWindow, type StorageType } from './rules';

/**
 * A reply may name only some of the stores. `updateAllBankIdleTimestamp` merges what it gets, so a
 * store left out keeps its window.
 */
type Stores<Extra = unknown> = { [S in StorageType]?: IdleWindow & Extra };

/** `guide_status` is 1 when the request has completed a step of the tutorial. */
interface Claim {
  storage_data: Stores<{ reward_list?: ItemAmount[] }>;
  guide_status: number;
}

interface LevelUp {
  bank_level: number;
  guide_status: number;
}

declare module '#net/Requests' {
  interface Requests {
    'breed_pet/query_bank_info': {
      args: { storage_type_list: readonly StorageType[] };
      reply: { storage_data: Stores; bank_level: number; buy_cnt: number };
    };
    'breed_pet/get_bank_reward': { args: { storage_type_list: readonly StorageType[] }; reply: Claim };
    /** A refusal may carry the true `bank_level`. */
    'breed_pet/bank_level_up': { args: NoArgs; reply: LevelUp };
    /** Replies with the coin store's new window. A refusal has `ret_code` 3 if diamonds are short. */
    'breed_pet/buy_bank_time': { args: NoArgs; reply: IdleWindow & { buy_cnt: number } };
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** The bank's level was raised for the first time. */
    EVENT_MODIFY_BANK_GUIDE: void;
  }
}

const DIAMONDS_SHORT = 3;
const CLAIM_GUIDE = 10051;

/** The requests of the earnings bank. */
export class BreedBankMessageHandler {
  static sendQueryBankInfo(): void {
    const args = { storage_type_list: BANK_STORAGE_TYPE_LIST };
    GameMessageMgr.ask(
      'breed_pet/query_bank_info',
      args,
      ({ storage_data, bank_level, buy_cnt }) => {
        const bank = BreedBank.getInstance();
        // This call also starts the tick that runs each second, so the bank sends no idle time or
        // reminders before a reply has brought windows.
        bank.updateAllBankIdleTimestamp(storage_data);
        bank.updateBankLevel(bank_level);
        bank.updateBankBuyCnt(buy_cnt);
      },
      { key: 'query_bank_info', isReadOnly: true },
    );
  }

  static sendGetBankReward(storage_type_list: readonly StorageType[], hold?: Hold): void {
    // Joining makes this an exact match: only a list with the single entry `ALL_COIN` passes. Both
    // stores together, or `ALL_COIN` given twice, lead to the award popup instead.
    const isCoinOnly = storage_type_list.join() === 'ALL_COIN';
    // Fetched once at sending, so that the flag is cleared on the same object on which it was set.
    const bank = BreedBank.getInstance();
    const responseGetBankReward = (claim: Claim) => {
      // Cleared before the windows change, because that update notifies listeners, who should then
      // find the claim finished.
      bank.isClaiming = false;
      bank.updateAllBankIdleTimestamp(claim.storage_data);
      notify('PULL_RED_POINT_DATA', 'pet_profit_coin_overflow');
      if (isCoinOnly) onCoinsClaimed(claim);
      else showClaim(claim);
    };
    const onRefused = (refusal: Refusal) => {
      bank.isClaiming = false;
      showReason(refusal, 'get_bank_reward');
    };
    // Both outcomes below must clear this again, or the bank would go on looking as if a
    // collection were under way.
    bank.isClaiming = true;
    GameMessageMgr.ask('breed_pet/get_bank_reward', { storage_type_list }, responseGetBankReward, {
      hold,
      onRefused,
      needReSend: true,
    });
  }

  static sendBankLevelup(hold?: Hold): void {
    const onRefused = (refusal: Refusal & { bank_level?: number }) => {
      // The level in a refusal corrects a client that has fallen out of step. It is shown with the
      // animation, just as a successful level-up is.
      if (refusal.bank_level) BreedBank.getInstance().updateBankLevel(refusal.bank_level, true);
      showReason(refusal, 'bank_level_up');
    };
    GameMessageMgr.ask('breed_pet/bank_level_up', {}, responseBankLevelup, {
      hold,
      onRefused,
      needReSend: true,
    });
  }

  static sendBuyBankTime(hold?: Hold): void {
    const onRefused = (refusal: Refusal & { ret_code?: number }) => {
      showReason(refusal, 'buy_bank_time');
      // The offer of diamonds follows only a shortage, and only where goods for cash are shown.
      // Other refusals end with the reason.
      if (refusal.ret_code === DIAMONDS_SHORT && showsCashGoods())
        MarketMgr.getInstance().check_show_flash_sale_gift(MarketGoodType.SINGLE_DIAMOND);
    };
    GameMessageMgr.ask('breed_pet/buy_bank_time', {}, responseBuyBankTime, {
      hold,
      onRefused,
      needReSend: true,
    });
  }
}

function guideData(): GuideData {
  return PlayerProxy.getCurPlayerProxy().guides.guideData;
}

function showClaim({ storage_data, guide_status }: Claim): void {
  // The lists of all stores are joined before merging, and a store without a `reward_list` adds
  // nothing.
  const items = mergeItems(Object.values(storage_data).flatMap((store) => store.reward_list ?? []));
  // The tutorial flag waits for the popup's callback, so code that reads it before then still
  // finds the first collection undone.
  const closed = () => {
    if (guide_status === 1) guideData().guide_dog_earnings_1 = 1;
  };
  notify('COMMON_GET_AWARD', {
    data: items.sort((a, b) => a.type - b.type),
    callback: Handler.once(null, closed),
  });
}

/** The yard flies these coins itself. */
function onCoinsClaimed({ guide_status }: Claim): void {
  if (guide_status === 1) guideData().guide_dog_earnings_click_qipao = 1;
  LogicStack.removeStack('PETPREED_SCENE_PRECHECK', 'CHECK_PET_BANK_GUIDE');
  // The reward in the reply is not added to the balance here; the coin count is asked for anew.
  notify('REQ_SYNC_PROP', [T.COIN]);
}

function responseBankLevelup({ bank_level, guide_status }: LevelUp): void {
  // The level goes in first, so the bank already has its new rate when the guide's notifications
  // go out.
  BreedBank.getInstance().updateBankLevel(bank_level, true);
  if (guide_status === 1) {
    guideData().guide_dog_earnings_levelup = 1;
    notify('EVENT_MODIFY_BANK_GUIDE');
    // The guide to collecting is triggered only if the flag is exactly 0, so a player who
    // collected before levelling up is not led through it again.
    if (guideData().guide_dog_earnings_1 === 0) notify('TRIGGER_GUIDE', CLAIM_GUIDE);
  }
  notify('PULL_RED_POINT_DATA', 'pet_bank_levelup');
}

/**
 * Taking `buy_cnt` out leaves just the window's own fields in `window`, which can then be stored
 * as it is.
 */
function responseBuyBankTime({ buy_cnt, ...window }: IdleWindow & { buy_cnt: number }): void {
  const bank = BreedBank.getInstance();
  // Only the coin store is passed, so the dog food goes on filling from its old window.
  bank.updateAllBankIdleTimestamp({ ALL_COIN: window });
  notify('PULL_RED_POINT_DATA', 'pet_profit_coin_overflow');
  bank.updateBankBuyCnt(buy_cnt);
  notify('REQ_SYNC_PROP', [T.DIAMOND_ITEM_TYPE]);
}
