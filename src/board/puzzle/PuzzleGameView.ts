/*
 * Draws the weekly puzzle page from what PuzzleMgr holds: the image with its placed and empty
 * pieces, the fragment list, the time left and the next completion reward. renderView redraws all
 * of it, while renderBoxPuzzle and renderFragsList redraw one part each. The model counts a
 * fragment as placed before its piece has landed, and the flying set bridges that gap. Clicking a
 * fragment only records it in selected and opens a bubble; the page sends no placing request here.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getRewardShowById } from '#config/rewards';
import { DAYS_UNIT, FINISH_THE_PUZZLE, PUZZLE_PRIZES_WON } from '#config/TextId';
import { notify } from '#core/GameFacade';
import type { Image, Node } from '#engine';
import { ResManager } from '#res/ResManager';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { centreIn } from '#ui/fly/pointIn';
import { giveButtonText } from '#ui/giveButtonText';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { DAY_SECONDS, getHourMinuteSecondText } from '#util/time/durations';
import { PuzzleGameMediator } from './PuzzleGameMediator';
import { maxRewardsPerWeek, numberImage, PuzzleMgr } from './PuzzleMgr';
import { FRAGMENTS } from './wire';

const SCROLL_MS = 250;
/** The first fragment that the right arrow scrolls to. */
const SECOND_PAGE = 5;

/** The puzzle's image, the player's fragments, and this week's rewards. */
export class PuzzleGameView extends ui.game.CutePetPuzzleUI {
  static readonly mediator = PuzzleGameMediator;

  /** Placed fragments that are still flying to their place. */
  readonly flying = new Set<number>();
  /** The fragment that the open bubble belongs to. */
  selected = 0;
  private readonly puzzle = PuzzleMgr.getInstance();
  private readonly countdown = new CountdownRenderer(this.labelTimeText);

  /**
   * A cell is drawn from the bag count and the placed state together. Without a copy it gets the
   * 'd' icon, no count and boxBubble1; with one it gets the 'c' icon and boxBubble2. The chatNew
   * mark needs a copy and an empty place, and it stays hidden before the first response, because
   * isPlaced then returns true.
   */
  private readonly fragments = this.fragList.onRender(this, (cell, type: number) => {
    const count = this.puzzle.countOf(type);
    cell.getChildByName('frag_id').skin = numberImage(type);
    cell.getChildByName('fragImg').skin = this.puzzle.imageOf(type, count > 0 ? 'c' : 'd');
    cell.getChildByName('chatNew').visible = count > 0 && !this.puzzle.isPlaced(type);
    cell.getChildByName('zhua_num').text = count > 0 ? `x${count}` : '';
    cell.onClick(this, () => this.showBubble(count > 0 ? this.boxBubble2 : this.boxBubble1, cell, type));
  });

  override init(): void {
    super.init();
    this.btn_handsel.label = giveButtonText();
    this.btnBack.onClick(this, this.closeView);
    this.btnLeft.onClick(this, () => this.fragments.scrollTo(0, SCROLL_MS));
    this.btnRight.onClick(this, () => this.fragments.scrollTo(SECOND_PAGE, SCROLL_MS));
    this.emptyBox.onClick(this, this.hideBubbleBox);
    this.giftItem.onClick(this, () => {
      this.awardTipImage.visible = this.emptyBox.visible = true;
      notify('PLAY_EFFECT', 'ui_option_click');
    });
  }

  renderView({ end_time, get_reward_cnt }: { end_time: number; get_reward_cnt: number }): void {
    const next = () => notify('GET_PUZZLE_INFO');
    // The end time is in seconds and the countdown works in milliseconds. When the time is up, the
    // page asks for the puzzle again, which brings in the new week.
    this.countdown.refreshAt(end_time * 1000, next, (_, ms) => {
      this.labelTimeText.text = timeLeftText(Math.floor(ms / 1000));
    });
    this.hideBubbleBox();
    this.renderGiftItem(get_reward_cnt);
    this.renderBoxPuzzle();
    this.renderFragsList();
  }

  renderBoxPuzzle(): void {
    // The children of both boxes must be in the order of FRAGMENTS, since the index alone pairs a
    // piece with its type.
    for (const [i, type] of FRAGMENTS.entries()) {
      const [placed, empty] = [this.placeOf(type), this.boxPuzzlebehind.children[i] as Image];
      placed.skin = this.puzzle.imageOf(type, 'a');
      empty.skin = this.puzzle.imageOf(type, 'b');
      // A flying piece keeps its empty place on show until it is taken out of the set and this
      // method runs again.
      placed.visible = this.puzzle.isPlaced(type) && !this.flying.has(type);
      empty.visible = !placed.visible;
    }
  }

  renderFragsList(): void {
    this.fragments.array = FRAGMENTS;
    this.btnApplyAll.gray = !this.puzzle.isPuzzleRed();
  }

  placeOf(type: number): Image {
    return this.boxPuzzleabove.children[FRAGMENTS.indexOf(type)] as Image;
  }

  /** A fragment's cell, or the whole list while that is scrolled out of view. */
  cellOf(type: number): Node {
    return this.fragments.getCell(FRAGMENTS.indexOf(type)) ?? this.fragList;
  }

  hideBubbleBox(): void {
    for (const node of [this.boxBubble1, this.boxBubble2, this.awardTipImage, this.emptyBox])
      node.visible = false;
  }

  private showBubble(bubble: Node, cell: Node, type: number): void {
    const margin = bubble.width / 2;
    this.selected = type;
    // Keeps the bubble's x at least half its width from either edge. With a page 700 wide and a
    // bubble 300 wide, x stays within 150 to 550, so a cell centred at 60 gets its bubble at 150.
    bubble.x = Math.min(Math.max(centreIn(this.boxMain, cell).x, margin), this.boxMain.width - margin);
    bubble.visible = this.emptyBox.visible = true;
    notify('PLAY_EFFECT', 'common_click');
  }

  /** Once the week's rewards are all won, the preview shows the last. */
  private renderGiftItem(count: number): void {
    const max = maxRewardsPerWeek();
    // Reward rows count from 1, so the next completion is row count + 1. With a maximum of 3, one
    // win shows row 2, and three wins stay at row 3 instead of reaching for row 4.
    const rewardId = getGeneralConfig('puzzle/reward')?.[Math.min(count + 1, max)];
    const shown = getRewardShowById(rewardId ?? '') ?? [];
    this.giftnumber.text = `${count}/${max}`;
    this.puzzleTips.text = GameLanguage.getTextById(count >= max ? PUZZLE_PRIZES_WON : FINISH_THE_PUZZLE);
    for (const [i, [image, label]] of (
      [
        [this.rew1Img, this.rew1Label],
        [this.rew2Img, this.rew2Label],
      ] as const
    ).entries()) {
      image.skin = shown[i] ? ResManager.getResDir(shown[i].icon) : '';
      label.text = makeSplitNumberText(shown[i]?.amount);
    }
  }
}

/**
 * Rounds down to whole days, so a day and 23 hours reads as 1 day. At exactly one day or less it
 * switches to hours, minutes and seconds.
 */
function timeLeftText(seconds: number): string {
  if (seconds <= DAY_SECONDS) return getHourMinuteSecondText(seconds);
  return Math.floor(seconds / DAY_SECONDS) + GameLanguage.getTextById(DAYS_UNIT);
}
