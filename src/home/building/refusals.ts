import { GameLanguage } from '#config/GameLanguage';
import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import { REQUEST_LOST, type TextId } from '#config/TextId';
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { notify } from '#core/GameFacade';
import { MarketMgr } from '#market/MarketMgr';
import { MarketEntryType, MarketGoodType } from '#market/marketTypes';
import { showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';

/** A refusal that may carry fields of the reply, and a code for the ticket that is short. */
export type RefusalOf<Reply> = Refusal & Partial<Reply> & { ret_code?: number };

/** The reason in the player's language. */
function reasonOf({ reason, lost }: Refusal): string {
  return lost ? GameLanguage.getTextById(REQUEST_LOST) : MessageTextTransUitl.checkString(reason);
}

export function hasReason(refusal: Refusal, textId: TextId): boolean {
  return reasonOf(refusal) === GameLanguage.getTextById(textId);
}

export function showReasonBox(refusal: Refusal): void {
  const text = reasonOf(refusal);
  if (text) notify('SHOW_MSG', { text });
}

/** Offers coins, for a step or for anything else, as often as the market's rules allow. Returns false if none are sold. */
export function offerCoins(subTaskId = -1): boolean {
  const market = MarketMgr.getInstance();
  const isSold = market.getMarketEnableType() !== MarketEntryType.UNABLE_NOT_CONSUME;
  if (!getModuleSwitch('GC_PAY_GUIDE_OPEN') || !isSold) return false;
  market.check_show_flash_sale_gift(MarketGoodType.SINGLE_GOLD, [subTaskId]);
  return true;
}

/** Coins are short for a row of the task list: for a step, or with -1 for the row that was pressed. */
export function coinsAreShort(refusal: Refusal, subTaskId = -1): void {
  if (offerCoins(subTaskId)) showReason(refusal, 'not gold tips');
  else notify('NOT_ENOUGH_MONEY', subTaskId);
}

/** Offers the tickets that a refusal's code stands for. */
export function offerTickets(
  code: number | undefined,
  goods: Readonly<Record<number, MarketGoodType>>,
): void {
  const good = goods[code ?? 0];
  if (good) MarketMgr.getInstance().check_show_flash_sale_gift(good);
}
