/*
 * Decides whether entering the board, the home or the yard opens an offer, and which one. The step
 * first applies the conditions that need no table, then reads the scene's row and draws a kind of
 * goods from it. The offer run remembers whether its first check is over, and a mark kept for the
 * player limits offers that nobody asked for to one a day. That mark is set just before an offer
 * goes out.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { has_rotary_pop_item } from '#hud/entries/pendingItems';
import { PlayerProxy } from '#player/PlayerProxy';
import { PetInitStatus } from '#player/records/homePet';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { offerHolidayPack } from '../holiday/CommonGiftCommand';
import { MarketGoodType } from '../marketTypes';
import { isShopOpened, platform_enable_recharge } from '../mode';
import { checkWeekCardAppear, daysLeft } from '../weekCard/weekCards';
import type { CardType } from '../weekCard/wire';
import { check_show_flash_sale_gift } from './flow';
import { offerRun } from './OfferRun';
import { askForAdMarket } from './strengthOffer';
import { areOffersPaused, draw } from './timing';
import { countDayGifts, countOffer, mayOfferOnEntry } from './unasked';

/** The rows of `market/scene_pop_flow`. */
export enum OfferScene {
  BOARD = 1,
  HOME,
  YARD,
}

const { SINGLE_STRENGTH, SINGLE_GOLD, SINGLE_DOGFOOD, MONTH_VIP, REAL_VALUE } = MarketGoodType;
const GIFTS: readonly number[] = [SINGLE_STRENGTH, SINGLE_GOLD, SINGLE_DOGFOOD, MONTH_VIP, REAL_VALUE];
const CARDS: Readonly<Record<number, CardType | undefined>> = {
  [MarketGoodType.WEEK_CARD]: 'cat',
  [MarketGoodType.WEEK_DOG_CARD]: 'dog',
};

/** The step of a scene's entry checks that may make an offer, right after the pages before it. The next one waits for that. */
export const scene_pop_flash_gift =
  (scene: OfferScene) =>
  (end: () => void): void => {
    // The home's gifts come before this step.
    if (scene === OfferScene.HOME) countDayGifts();
    // mayOffer runs first because it also uses up the run's first check. On the home, a holiday
    // pack takes the place of a drawn offer.
    if (mayOffer(scene) && !(scene === OfferScene.HOME && offerHolidayPack())) offer(scene);
    end();
  };

function mayOffer(scene: OfferScene): boolean {
  const isFirst = offerRun().scene_first_check;
  // Cleared before the other conditions are read, so the first check is used up even if the shop
  // is closed or a guide is running.
  offerRun().scene_first_check = false;
  if (isFirst || !isShopOpened() || areOffersPaused()) return false;
  if (scene === OfferScene.BOARD) return !has_rotary_pop_item();
  const status =
    PlayerProxy.getCurPlayerProxy().pets.getPetData()?.petInitStatus ?? PetInitStatus.NOT_TRIGGER;
  return scene !== OfferScene.HOME || status > PetInitStatus.OUT_BOX;
}

function offer(scene: OfferScene): void {
  const row = getGeneralConfig('market/scene_pop_flow')?.[scene];
  if (!row) return;
  checkWeekCardAppear();
  if (!mayOfferOnEntry()) return;
  // This offer skips the draw below. offerCard clears the flag, so it isn't repeated.
  if (scene === OfferScene.HOME && LocalStorageMgr.get_FIRST_WEEK_CARD() && platform_enable_recharge()) {
    return offerCard('cat');
  }
  // With an iProb of 2,500, about one entry in four gets past this line.
  if (draw() > row.iProb) return;
  const candidates = row.cPossGuideFlow.filter((kind) => {
    const card = CARDS[kind];
    return !card || (platform_enable_recharge() && daysLeft(card) <= 0);
  });
  // If the filter leaves nothing, the index is 0 and finds undefined. The kind is then UNKNOW,
  // which matches neither a card nor a gift.
  const kind = candidates[Math.floor(Math.random() * candidates.length)] ?? MarketGoodType.UNKNOW;
  const card = CARDS[kind];
  if (card) offerCard(card);
  else if (GIFTS.includes(kind)) {
    countOffer();
    if (kind === SINGLE_STRENGTH) askForAdMarket();
    check_show_flash_sale_gift(kind, [-1], { not_lack: 1 });
  }
}

function offerCard(type: CardType): void {
  countOffer();
  notify('SHOW_WEEK_CARD_POP_VIEW', type);
  if (type === 'cat') LocalStorageMgr.set_FIRST_WEEK_CARD(false);
}
