import { ConstVal } from '#config/ConstVal';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { ownsPet } from '#home/pets/requests';
import { PlayerProxy } from '#player/PlayerProxy';

/** Nobody has more than one of the cats. */
const CATS = ['2001', '2002'];

/** The fish that the player has collected for the cat. */
export const fishCount = (): number =>
  PlayerProxy.getCurPlayerProxy().bag.getItemAmount(ITEM_PROP_TYPE.FISH_ITEM);

export const fishNeeded = (): number => ConstVal('CAT_GETTING_FISH_NUM', 10) || 10;

export const ownsCat = (): boolean => CATS.some(ownsPet);

export const canGetCat = (): boolean => !ownsCat() && fishCount() >= fishNeeded();

/** Whether the player is seeing the exchange for the first time. */
export const isCatGuideDue = (): boolean =>
  PlayerProxy.getCurPlayerProxy().guides.guideData.guide_exchange_cat === 0;
