/*
 * Connects the bank's notifications to its requests, its page and its guide. Each request handler
 * passes straight on to `BreedBankMessageHandler`, and the replies come back through `BreedBank`,
 * which sends its own notifications. No handler here waits for a reply.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Notifications } from '#core/Notifications';
import type { Hold } from '#net/Request';
import { LogicStack } from '#scene/LogicStack';
import { openView } from '#scene/view/openView';
import { checkHandbookGuide } from '../handbook/guide';
import { BreedBankMessageHandler } from './BreedBankMessageHandler';
import { DogOfflineView } from './DogOfflineView';
import type { StorageType } from './rules';

declare module '#core/Notifications' {
  interface Notifications {
    PET_SHOW_BANK_VIEW: void;
    REQ_PET_BANK_INFO: void;
    REQ_GET_PET_BANK_REWARD: { storage_type_list: readonly StorageType[]; hold?: Hold };
    REQ_PET_BANK_LEVELUP: Hold | undefined;
    REQ_BUY_PET_BANK_TIME: Hold | undefined;
    /** Runs the yard's entry step `CHECK_PET_BANK_GUIDE`. */
    PET_BANK_GUIDE_CLICK: void;
  }
}

/**
 * One list serves twice: at run time as the commands to register, and through `as const` as the
 * union of names given to `Handles`.
 */
const names = [
  'PET_SHOW_BANK_VIEW',
  'REQ_PET_BANK_INFO',
  'REQ_GET_PET_BANK_REWARD',
  'REQ_PET_BANK_LEVELUP',
  'REQ_BUY_PET_BANK_TIME',
  'PET_BANK_GUIDE_CLICK',
] as const;

/** Opens the bank, and starts its requests and its guide. */
export class BankCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  /**
   * The page opens without waiting for the query, so it first draws what `BreedBank` already holds
   * and is redrawn by notifications when the reply arrives.
   */
  _do_pet_show_bank_view(): void {
    BreedBankMessageHandler.sendQueryBankInfo();
    openView(DogOfflineView, { layer: UI_ZORDER_POPUP });
  }

  _do_req_pet_bank_info(): void {
    BreedBankMessageHandler.sendQueryBankInfo();
  }

  _do_req_get_pet_bank_reward({ storage_type_list, hold }: Notifications['REQ_GET_PET_BANK_REWARD']): void {
    BreedBankMessageHandler.sendGetBankReward(storage_type_list, hold);
  }

  _do_req_pet_bank_levelup(hold?: Hold): void {
    BreedBankMessageHandler.sendBankLevelup(hold);
  }

  _do_req_buy_pet_bank_time(hold?: Hold): void {
    BreedBankMessageHandler.sendBuyBankTime(hold);
  }

  /** If the handbook's guide starts, the step ends when the player collects the coins or closes the handbook. */
  _do_pet_bank_guide_click(): void {
    // The reply to a claim of coins alone removes this same entry, so the stack and step names
    // must match those in `onCoinsClaimed`.
    checkHandbookGuide(() => LogicStack.removeStack('PETPREED_SCENE_PRECHECK', 'CHECK_PET_BANK_GUIDE'));
  }
}
