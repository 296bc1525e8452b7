/*
 * Matches a won item with the popup that shows it: writes its picture and text into the event
 * page, then returns the event type together with the timeline to play. Nothing is played here;
 * that is left to the caller. Claws are looked up first, then puzzle pieces, then the remaining
 * single types.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { GOT_INSPIRATION, GOT_PUZZLE_PIECE, GOT_SHIELD, GOT_STRENGTH, type TextId } from '#config/TextId';
import type { Timeline } from '#engine';
import type * as ui from '#ui/pages';
import { clawImage } from '../orders/luckyBag/LuckyBag';
import { isPuzzleGiveItem, numberImage, PuzzleMgr } from '../puzzle/PuzzleMgr';
import { MainEventType } from './enums';

/**
 * This table is also the test for a claw: a type without an entry falls through to the later
 * checks.
 */
const CLAW_NAMES: Readonly<Record<number, TextId>> = {
  [T.CAT_CLAW]: 100214,
  [T.DOG_CLAW]: 100218,
  [T.PIG_CLAW]: 100220,
};

const text = (id: TextId) => GameLanguage.getTextById(id);

/** Fills the box that shows a won item, and returns it with its timeline. Some items have none. */
export function prepareItemAnimation(
  page: ui.game.main.eventUI,
  { type, amount }: ItemAmount,
): [MainEventType, Timeline] | undefined {
  const clawName = CLAW_NAMES[type];
  if (clawName) {
    page.img_zhuazi.skin = clawImage(type);
    page.lab_zhuazi.text = `${text(clawName)}+${amount}`;
    return [MainEventType.fudai, page.zhuazi];
  }
  // The picture falls back to the general puzzle image when the manager has none for this piece,
  // so the box does not keep the skin of an earlier win.
  if (isPuzzleGiveItem(type)) {
    const puzzle = PuzzleMgr.getInstance();
    page.puzzle_img.skin = puzzle.imageOf(type, 'c') || 'game/entries/puzzle.png';
    page.puzzle_name.text = text(GOT_PUZZLE_PIECE) + puzzle.CalFragIdByItemId(type);
    page.puzzle_num.skin = numberImage(type);
    return [MainEventType.puzzle, page.pintu];
  }
  // Only strength adds the amount to its text. The alarm bell writes nothing, since its caption is
  // fixed in the layout.
  switch (type) {
    case T.STRENGTH:
      page.strengthAmt.text = text(GOT_STRENGTH) + amount;
      return [MainEventType.donut, page.donut1];
    case T.INSPIRATION:
      page.lingganAmnt.text = text(GOT_INSPIRATION);
      return [MainEventType.linggan, page.linggan1];
    case T.SUGAR:
      page.sugarAmnt.text = text(GOT_SHIELD);
      return [MainEventType.sugar, page.sugar1];
    case T.ALARM_BELL:
      return [MainEventType.alarm_bell, page.getAlarm];
  }
  // For any other type the page is left untouched, and the caller has to do without a popup.
  return undefined;
}
