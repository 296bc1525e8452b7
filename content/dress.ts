/*
 * Builds the table of cosmetics that players can wear, keyed by image name. Three small makers,
 * one per category, turn an id and two names into an entry, so a row can't carry a category that
 * differs from its maker. `satisfies` checks the entries while keeping the exact keys in the
 * table's type, so a misspelt image name fails to compile where the table is used.
 */
import { ITEM_CATEGORY } from '#config/ITEM_KIND';
import type { Words } from './Words';

interface Dress {
  id: number;
  category: ITEM_CATEGORY;
  name: Words;
}

/**
 * Takes the category first and returns a maker for the rows of that category.
 */
const of =
  (category: ITEM_CATEGORY) =>
  (id: number, cn: string, en: string): Dress => ({ id, category, name: { cn, en } });
/**
 * Frames have ids in both the 70000s and the 12000s, so the category has to be read from the entry
 * and can't be worked out from a range of ids.
 */
const frame = of(ITEM_CATEGORY.CATEGORY_AVATAR);
const title = of(ITEM_CATEGORY.CATEGORY_TITLE);
const bubble = of(ITEM_CATEGORY.CATEGORY_BUBBLE);

/** Player cosmetics, by image name. */
export const dress = {
  frame_paw: frame(70001, '新朋友头像框', 'New friend’s frame'),
  frame_bone: frame(70002, '骨头头像框', 'Bone frame'),
  frame_star: frame(70003, '星光头像框', 'Starlight frame'),
  frame_heart: frame(70004, '爱心头像框', 'Heart frame'),
  frame_crown: frame(70005, '冠军头像框', 'Champion’s frame'),
  hall_star: frame(12001, '星星名人堂头像框', 'Star Hall of Fame frame'),
  hall_dog: frame(12002, '狗狗名人堂头像框', 'Dog Hall of Fame frame'),
  glory_1: frame(12011, '巅峰冠军头像框', 'Peak champion’s frame'),
  glory_2: frame(12012, '巅峰四强头像框', 'Peak top 4 frame'),
  glory_3: frame(12013, '巅峰八强头像框', 'Peak top 8 frame'),
  rank_star_1: frame(12031, '星星榜金牌头像框', 'Gold star ranking frame'),
  rank_star_2: frame(12032, '星星榜银牌头像框', 'Silver star ranking frame'),
  rank_star_3: frame(12033, '星星榜铜牌头像框', 'Bronze star ranking frame'),
  rank_dog_1: frame(12041, '名犬榜金牌头像框', 'Gold dog ranking frame'),
  rank_dog_2: frame(12042, '名犬榜银牌头像框', 'Silver dog ranking frame'),
  rank_dog_3: frame(12043, '名犬榜铜牌头像框', 'Bronze dog ranking frame'),
  title_paw: title(71001, '铲屎官', 'Dog friend'),
  title_bone: title(71002, '骨头猎人', 'Bone hunter'),
  title_star: title(71003, '闪耀之星', 'Shining star'),
  title_knife: title(71004, '飞刀高手', 'Knife master'),
  title_crown: title(71005, '皇冠之王', 'Crown king'),
  title_worth: title(71006, '名犬大亨', 'Dog tycoon'),
  title_show: title(71007, '犬展冠军', 'Best in Show'),
  bubble_paw: bubble(72001, '爪印气泡', 'Paw bubble'),
  bubble_bone: bubble(72002, '骨头气泡', 'Bone bubble'),
  bubble_heart: bubble(72003, '爱心气泡', 'Heart bubble'),
  bubble_star: bubble(72004, '星星气泡', 'Star bubble'),
  bubble_crown: bubble(72005, '皇冠气泡', 'Crown bubble'),
} satisfies Record<string, Dress>;
