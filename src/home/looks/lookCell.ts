/*
 * Draws the cards in the list of looks from a LookOption. An option is in one of three states: not
 * built, which gives a silhouette without a tag; locked, which gives a price; or unlocked, which
 * gives a use or in-use tag. The helpers for stars and for a card without a tag are exported for
 * use on their own.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { getItemIcon } from '#config/items';
import { IN_USE, USE } from '#config/TextId';
import { toBigNumberDecimalString } from '#config/text/shortNumbers';
import { getTextById } from '#config/texts';
import type { PartOf, RowOf } from '#engine';
import { ResManager } from '#res/ResManager';
import type * as ui from '#ui/pages';
import { showFurniture } from '../map/mapImages';
import { ColorDoBoxUnlockWay } from '../tables/colors';
import { FURNITURE_SET_ID } from '../tables/furnitureSets';
import type { LookOption } from './options';

export type LookCell = RowOf<ui.game.home.HomeUserBtn1UI['furnishingList']>;

const SILHOUETTE = '#6a5548';
const MOST_STARS_DRAWN = 3;
const PRICE_LEFT = 50;
/** The furniture on a card without a tag. */
const FULL_CARD = { side: 132, centerY: -4 };

/** Shows a reward of stars, and nothing for none. */
export function drawStars(box: PartOf<LookCell, 'stars'>, count: number): void {
  // Three stars use icon_star_3 without text, while five use the single star of icon_star_1 and
  // the text "x5".
  const isMany = count > MOST_STARS_DRAWN;
  box.visible = count > 0;
  if (count > 0) box.getChildByName('starImg').skin = `game/home/icon_star_${isMany ? 1 : count}.png`;
  box.getChildByName('starMore').text = isMany ? `x${count}` : '';
}

/** Takes the tag off a card, and gives its room to the furniture. */
export function fillCard(cell: LookCell): void {
  cell.getChildByName('img_labelBg').visible = false;
  Object.assign(cell.getChildByName('imageFurnitiure'), FULL_CARD);
}

/** Draws a look's card: its furniture, and either its price or whether it is in use. */
export function drawLookCell(cell: LookCell, option: LookOption, isSelected = false): void {
  const { isLock, isBuilded, isUsing } = option;
  const image = cell.getChildByName('imageFurnitiure');
  showFurniture(image, option.res);
  if (!isBuilded) image.tint = SILHOUETTE;
  cell.getChildByName('img_selected').visible = isSelected;
  // The lock and the stars need a built position, so a silhouette shows neither.
  cell.getChildByName('lockImg').visible = isLock && isBuilded;
  cell.getChildByName('setNameImg').visible = option.setId === FURNITURE_SET_ID.CHUN_JIE;
  drawStars(cell.getChildByName('stars'), isLock && isBuilded ? option.star : 0);

  const tag = cell.getChildByName('img_labelBg');
  const [icon, text] = [tag.getChildByName('goldImg'), tag.getChildByName('coinLabel')];
  if (!isBuilded) fillCard(cell);
  // Being locked is tested first, so isUsing matters only for an unlocked look.
  tag.skin = `game/home/${isLock ? 'btn_s_3' : isUsing ? 'btn_sinin_receive' : 'btn_use'}.png`;
  icon.visible = isLock;
  if (!isLock) {
    text.text = getTextById(isUsing ? IN_USE : USE);
    return;
  }
  // The same choice of currency and amount as in the unlock bubble, so card and bubble agree. A
  // second price in mansion tickets appears only in the bubble.
  const byCoins = option.unlockWay === ColorDoBoxUnlockWay.useCoin;
  icon.skin = ResManager.getResDir(getItemIcon(byCoins ? T.COIN : T.FURNITURE_TICKET));
  text.left = PRICE_LEFT;
  text.text = toBigNumberDecimalString(byCoins ? option.coin : option.otherUnlock.cost);
}
