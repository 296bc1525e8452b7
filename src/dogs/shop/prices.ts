/*
 * Decides what a paid draw costs, shows it on the buttons and starts the purchase. Both the labels
 * and the purchase functions read the player's bag afresh, so the labels have to be refreshed
 * whenever the amounts change. A draw that can be afforded goes through askToDraw before any
 * request is sent; one that can't leads to the market or to a tip.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { DIAMONDS_SHORT, TEN_DRAW_TOO_DEAR } from '#config/TextId';
import { tip } from '#config/tip';
import type { Label, Node } from '#engine';
import { MarketMgr } from '#market/MarketMgr';
import { MarketGoodType } from '#market/marketTypes';
import { showsCashGoods } from '#market/mode';
import type { Hold } from '#net/Request';
import { PlayerProxy } from '#player/PlayerProxy';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { PetManager } from '../model/PetManager';
import { askAboutDearDogs } from '../room/askForRoom';
import { BreedLocks } from '../unlock/BreedLocks';
import { GiftBag } from './GiftBag';
import { requestPetPaidGift, requestTenPaidPets } from './requests';
import { CASH_DRAW_GOODS, tenDrawPrice } from './rules';

const market = () => MarketMgr.getInstance();
const bag = () => PlayerProxy.getCurPlayerProxy().bag;
/**
 * Read on each call, and the config must have loaded by then, as a missing table would throw here.
 */
const paidArgs = () => getGeneralConfig('pet_market/paid_args')!;

/** A player without diamonds buys their first paid dog for money. */
function isCashMode(): boolean {
  // All three must hold: no diamonds, no paid dog so far, and recharging enabled. One diamond or
  // one paid dog is enough to end it.
  return (
    bag().diamond_cnt <= 0 &&
    GiftBag.getInstance().getPaidPetNum() <= 0 &&
    market().platform_enable_recharge()
  );
}

/** Once the ten draw has been offered, it stays on offer. */
export function checkTenDrawGate(): boolean {
  // The stored flag decides first, so selling dogs or spending tickets later doesn't take the
  // offer away.
  if (LocalStorageMgr.get_unlock_ten_draw_dog()) return true;
  const isOpen =
    PetManager.getInstance().getAllPetPrice() >= paidArgs()['10_EXTRACT_OCCUR_CONDITION_PRICE'] ||
    bag().common_pet_ticket >= paidArgs()['10_EXTRACT_OCCUR_CONDITION_TICKETS'];
  LocalStorageMgr.set_unlock_ten_draw_dog(isOpen ? 1 : 0);
  return isOpen;
}

export function showSinglePrice(button: Node): void {
  const isCash = isCashMode();
  const cash = getGeneralConfig('market/diamond_market')?.[CASH_DRAW_GOODS]?.cPriceShow;
  // The cash price stands in the middle without an icon, while the diamond price starts right of
  // it at 156.
  const look = isCash
    ? { text: cash, x: 113, align: 'center' }
    : { text: paidArgs().COST_GEM_PRO, x: 156, align: 'left' };
  button.getChildByName('imgIcon')!.visible = !isCash;
  Object.assign(button.getChildByName('labPrice')!, look);
}

export function showTenPrice(button: Node): void {
  const { tickets, diamonds } = tenDrawPrice(bag().common_pet_ticket);
  const [mixed, plain] = [button.getChildByName('boxBuy')!, button.getChildByName('boxBuyNoTicket')!];
  // With 3 tickets the mixed box shows the remaining diamonds and x3; with none, the plain box
  // takes over.
  mixed.visible = tickets > 0;
  plain.visible = tickets === 0;
  for (const box of [mixed, plain]) box.getChildByName<Label>('labPrice')!.text = diamonds;
  mixed.getChildByName<Label>('labTicketNum')!.text = `x${tickets}`;
}

/** A drawn dog may be of any kind that the player has unlocked. */
export function askToDraw(page: object, draw: () => void): void {
  const kinds = BreedLocks.getInstance().unlockBreedPetList.map(({ pet_type }) => pet_type);
  askAboutDearDogs(page, kinds, draw);
}

export function buyOneDog(page: object, hold: Hold): void {
  // Has to come first: a player in this mode has no diamonds and would otherwise be told that they
  // are short.
  if (isCashMode()) return askToDraw(page, () => market().createOrder(String(CASH_DRAW_GOODS)));
  if (bag().diamond_cnt >= paidArgs().COST_GEM_PRO) return askToDraw(page, () => requestPetPaidGift(hold));
  // The tip below follows in either case, whether or not the market is asked for an offer.
  if (market().platform_enable_recharge()) market().check_show_flash_sale_gift(MarketGoodType.SINGLE_DIAMOND);
  tip(DIAMONDS_SHORT);
}

export function getTenPaidDogs(page: object, hold: Hold): void {
  // The price already takes the player's tickets into account, so only the diamonds are left to
  // compare.
  const isAffordable = bag().diamond_cnt >= tenDrawPrice(bag().common_pet_ticket).diamonds;
  // If the draw is too dear, addDiamonds opens the market as part of the condition, and the tip
  // appears only when that isn't possible.
  if (isAffordable) askToDraw(page, () => requestTenPaidPets(hold));
  else if (!market().platform_enable_recharge() || !addDiamonds()) tip(TEN_DRAW_TOO_DEAR);
}

/** Opens the market at its diamonds. Returns false if they aren't on sale. */
export function addDiamonds(): boolean {
  const isOnSale = market().isShopOpened() && showsCashGoods();
  if (isOnSale) market().dumpToMarketByNeedType(MarketGoodType.SINGLE_DIAMOND);
  return isOnSale;
}
