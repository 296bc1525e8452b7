/*
 * Writes a player's place, name, score and extras into the named children of an existing row. The
 * rank decides between a medal, a number and the unranked mark, and `showGoods` deals with the
 * reward slots. The gender image, head, badge and slots may be absent from a row, but the other
 * children must exist.
 */
import { playerId } from '#core/playerChange';
import type { Image, Label, Node } from '#engine';
import { GENDER } from '#util/gender';
import { makeSplitNumberText } from '#util/text/numberTexts';
import type { GenderImage } from './components/GenderImage';
import type { PlayerHeadBox } from './components/PlayerHeadBox';
import { showHead } from './components/showHead';
import type { AwardItem } from './reward/AwardItem';
import { showGoods } from './reward/showItems';

export interface RankedPlayer {
  /** The place, from 0. Without one, or below 0, the row is unranked. */
  rank?: number;
  player_id: string;
  name: string;
  icon?: string;
  gender?: GENDER;
  month_card_lv?: number;
  avatar?: string;
  avatar_ext_param?: number;
}

export interface RankedRowExtras {
  /** The path of the badge's icon, and what is written on it. */
  badge?: { icon: string; text?: string | number };
  rewards?: readonly AwardItem[];
}

const MEDALS = 3;

/** Fills a `rankedRow`. Every part is set each time, so a reused row keeps nothing of its former player. */
export function showRankedRow(
  row: Node,
  player: RankedPlayer,
  score: number | string,
  { badge, rewards = [] }: RankedRowExtras = {},
): void {
  // A missing rank becomes -1, so it takes the same path as a negative one.
  const { rank = -1, player_id, name, gender, month_card_lv } = player;
  const image = (child: string) => row.getChildByName<Image>(child)!;
  const write = (child: string, text: string | number) => row.getChildByName<Label>(child)!.changeText(text);
  const hasMedal = rank >= 0 && rank < MEDALS;
  (row as Image).skin = `game/common/${player_id === playerId() ? 'row_own' : 'row'}.png`;
  image('imgRank').visible = hasMedal;
  if (hasMedal) image('imgRank').skin = `game/common/medal_${rank + 1}.png`;
  // Negative ranks are below `MEDALS` too, so this one condition empties the number both for
  // medals and for unranked rows. Rank 2 gives an empty text, rank 3 gives 4.
  write('labelRankNum', rank < MEDALS ? '' : rank + 1);
  image('labelRank').visible = rank < 0;
  write('labelName', name);
  write('labelStarNum', typeof score === 'number' ? makeSplitNumberText(score) : score);
  // A missing gender is set as `UNKNOWN` instead of being skipped, which would leave the former
  // player's on display.
  row.getChildByName<GenderImage>('imgSex')?.setGender(gender ?? GENDER.UNKNOWN, month_card_lv);
  const head = row.getChildByName<PlayerHeadBox>('box_head');
  if (head) showHead(head, player_id, player);

  const emblem = row.getChildByName('boxBadge');
  if (emblem) {
    emblem.visible = badge !== undefined;
    emblem.getChildByName<Image>('icon')!.skin = badge?.icon ?? '';
    emblem.getChildByName<Label>('text')!.text = badge?.text ?? '';
  }
  // A slot that the row lacks becomes an empty array, which `flatMap` drops, so `showGoods` gets
  // existing nodes only.
  const slots = ['boxItem1', 'boxItem2'].flatMap((slot) => row.getChildByName(slot) ?? []);
  showGoods(slots, rewards);
}
