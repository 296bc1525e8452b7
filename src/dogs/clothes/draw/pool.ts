/*
 * Turns the config of a dog kind's prize pool into reward items and paints such an item onto a box
 * of the wheel. `getPoolData` supplies the prizes, `ringOf` the boxes in the order of the
 * highlight, and `showPrize` fills one box with one prize.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getItemConfig, type ItemAmount, isAdultDogItem } from '#config/items';
import { getRewardContentByRewardId, type RewardItem } from '#config/rewards';
import { toBigNumberShortString } from '#config/text/shortNumbers';
import type * as ui from '#ui/pages';
import { setImage, showGrade } from '../../components/parts';
import { getDogEvaluateInReward } from '../../model/rules';
import { isPetClothesItem } from '../Wardrobe';

export type Page = ui.game.petBreed.dogClothesShopUI;
type WheelBox = Page['boxPethead01'];

/** The boxes are numbered row by row; the highlight runs clockwise. */
const RING = [
  '01',
  '02',
  '03',
  '04',
  '05',
  '07',
  '09',
  '11',
  '16',
  '15',
  '14',
  '13',
  '12',
  '10',
  '08',
  '06',
] as const;

/**
 * The second to fourth rows have only a left and a right box, so 05 is followed by 07, 09 and 11
 * down the right side, and 06 closes the ring below 01.
 */
export const ringOf = (page: Page): WheelBox[] => RING.map((number) => page[`boxPethead${number}`]);

/** Identifies a prize on the wheel. */
export const keyOf = ({ type, amount }: ItemAmount): string => `${type}$${amount}`;

/**
 * A kind without a row, or a missing table, gives an empty list.
 */
export function getPoolData(kind: number): RewardItem[] {
  const row = getGeneralConfig('backyard_pet_clothes/other_item_prob')?.[kind];
  return row ? getRewardContentByRewardId(row.iRewardID) : [];
}

/** The grade of a prize that is a dog, otherwise 0. */
export function gradeOfPrize({ type, attr }: RewardItem): number {
  // The type is checked first because the cast of `attr` only fits dogs.
  return isAdultDogItem(type) ? getDogEvaluateInReward(attr as { breed_purity?: [number, number] }) : 0;
}

export function showPrize(box: WheelBox, prize: RewardItem): void {
  const { type, amount, icon } = prize;
  const args = getGeneralConfig('backyard_pet_clothes/args');
  const isExpensive = args?.BACKYARD_CLOTHES_RARE_ITEMS.includes(type);
  const [isDog, text] = [isAdultDogItem(type), box.getChildByName('labNum')];
  setImage(
    box.getChildByName('imgBg'),
    `petBreed/dogClothesShop/img_dogclothes_box${isExpensive ? 2 : 1}.png`,
  );
  setImage(box.getChildByName('imgItem'), icon);
  showGrade(box.getChildByName('score'), gradeOfPrize(prize));
  box.getChildByName('imgRare').visible = !!args?.BACKYARD_CLOTHES_RARE_RARE_ITEMS.includes(type);
  // A dog shows its grade instead of an amount, so the strip and the text go together.
  box.getChildByName('imgStrip').visible = text.visible = !isDog;
  // Clothes show the last two characters of their item name; other prizes show an amount such as
  // x5.
  text.text = isPetClothesItem(type)
    ? (getItemConfig()[type]?.cName.slice(-2) ?? '')
    : `x${toBigNumberShortString(amount)}`;
}
