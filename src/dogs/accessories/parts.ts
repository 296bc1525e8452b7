/*
 * Turns a kind's rules and progress into names, texts and filled tiles for the accessory pages.
 * The two `show` functions find children by the names that `kit.ts` gives them, so the layout and
 * this code must change together.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getItemConfig } from '#config/items';
import { FOR_BREED, FOR_TRAIT } from '#config/TextId';
import type { Image, Label, Node, ProgressBar } from '#engine';
import { setImage, traitName } from '../components/parts';
import { kindRow } from '../model/tables';
import type { DevelopProgress } from '../model/wire';
import { rulesOf } from './DogAccessoryMgr';
import type { KindRules } from './rules';
import type { ShowKind } from './wire';

const NAMES = { accessory: 61200009, toy: 61200019 } as const;
/**
 * Higher qualities share this frame but keep their own emblem: quality 8 uses `slot_6` with the
 * emblem of level 8.
 */
const TOP_FRAME = 6;

export const kindName = (kind: ShowKind): string => GameLanguage.getTextById(NAMES[kind]);

/**
 * Gives an empty name if the ticket has no entry in the item table.
 */
export const ticketName = (kind: ShowKind): string =>
  getItemConfig()[rulesOf(kind).args.TICKET_ITEM_TYPE]?.cName ?? '';

/** Names the dogs that an item benefits. */
export function audienceText(rules: KindRules, key: number): string {
  // The same number means a trait for some kinds and a breed for others, so the rules must belong
  // to the kind that the key came from.
  const name = rules.isPerTrait ? traitName(key) : (kindRow(key)?.cName ?? '');
  return GameLanguage.getFormatTextByTextID(rules.isPerTrait ? FOR_TRAIT : FOR_BREED, { name });
}

/** Fills an `itemTile`. A quality of 0 gives a plain frame without an emblem. */
export function showTile(tile: Node, rules: KindRules, image: string | undefined, quality: number): void {
  // Quality 0 also finds no level, so the emblem below is set to no picture, which matters when a
  // tile is reused.
  const frame = quality > 0 ? `slot_${Math.min(quality, TOP_FRAME)}` : 'slot';
  setImage(tile.getChildByName<Image>('imgFrame'), `common/${frame}.png`);
  setImage(tile.getChildByName<Image>('imgItem'), image);
  setImage(tile.getChildByName<Image>('imgLevel'), rules.level(quality)?.cLevelSrc);
}

/** Fills a `fragmentBar`. */
export function showFragments(
  bar: Node,
  rules: KindRules,
  { quality, fragment_count }: DevelopProgress,
): void {
  // Missing for an item without a level, and possibly 0. Both hide the bar and return before the
  // division.
  const needed = rules.level(quality)?.iLevelUpFragNum;
  bar.visible = !!needed;
  if (!needed) return;
  // The bar takes a fraction and the label the plain numbers: 5 fragments of 20 give 0.25 and
  // "5/20".
  bar.getChildByName<ProgressBar>('proNum')!.value = fragment_count / needed;
  bar.getChildByName<Label>('Num')!.text = `${fragment_count}/${needed}`;
}
