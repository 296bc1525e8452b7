/*
 * Shows the player's main level as a number and the sub-levels as a row of dots. New level info
 * either sets both at once or, after a skip, starts a ticket flight that ends in a count-up. The
 * counter is an accessor, so a `Timeline` can animate it like any other property.
 */
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { Timeline } from '#engine';
import { centreIn, pointIn } from '#ui/fly/pointIn';
import * as ui from '#ui/pages';
import { Marks } from '../../hud/Marks';
import { ncrownLevelInfo, setNCrownLevelInfoLotteryLevel } from '../levelInfo';
import { flyPassLvTicketBox } from '../lottery/flyTickets';

declare module '#core/Notifications' {
  interface Notifications {
    /** The main level that the counter shows. */
    UPDATE_NCMAININFO_MAIN_LEVEL: number;
  }
}

const DOT_STEP = 13;
const DIGIT_WIDTH = 32.2;
const ORNAMENT_GAP = 34;
const SKIP_MS = 1000;

/** The main level's counter, with a dot for each of its sub-levels. */
export class LevelTrack {
  private readonly dots: Marks;
  private shown = 0;
  /**
   * Set by `NCROWN_MAIN_LEVEL_UP` and used up by the next `UPDATE_NCROWN_LEVEL_INFO`, so the
   * level-up has to be announced first.
   */
  private hasPassedMainLevel = false;
  /** The running animation of a skip. */
  private skip: Timeline | null = null;

  constructor(private readonly page: ui.game.main.Turntable1UI) {
    const template = { page: ui.game.main.Turntable1UI.uiPage, name: 'pointItem' };
    this.dots = new Marks(page.box_bottom.getChildByName('point'), template, { x: DOT_STEP, y: 0 });
    listen(page, {
      NCROWN_MAIN_LEVEL_UP: () => {
        this.hasPassedMainLevel = true;
      },
      UPDATE_NCROWN_LEVEL_INFO: () => this.updateLevelInfo(),
      // This skip doesn't wait for new level info. It counts up to the main level stored at this
      // moment.
      EVENT_SUPER_DAMAGE_SKIP_LEVEL: (levels) => this.quickPass(ncrownLevelInfo().main_level_id, levels),
    });
    page.reach.on('complete', page, () => this.lightDots(ncrownLevelInfo().cur_sub_level));
  }

  /** The counter's level, which has a fraction while it counts up. */
  get main_level_show(): number {
    return this.shown;
  }
  /**
   * The label and the notification follow whole levels only. On the way from 9 to 12, a value of
   * 9.4 is just stored, while 10.1 shows 10.
   */
  set main_level_show(level: number) {
    const hasChanged = Math.floor(level) !== Math.floor(this.shown);
    this.shown = level;
    if (hasChanged) this.updateMainLevelCnt(Math.floor(level));
  }

  private updateLevelInfo(): void {
    const { main_level_id, pass_lottery_level } = ncrownLevelInfo();
    this.page.box_bottom.visible = true;
    // The number of skipped levels was copied above, so this reset doesn't affect the test below.
    setNCrownLevelInfoLotteryLevel(0);
    if (pass_lottery_level > 0 && this.hasPassedMainLevel) this.quickPass(main_level_id, pass_lottery_level);
    else {
      // A count-up that is still running would go on overwriting the level set here.
      this.skip?.finish();
      this.main_level_show = main_level_id;
      this.updateLevelPoints(this.hasPassedMainLevel);
    }
    this.hasPassedMainLevel = false;
  }

  private updateMainLevelCnt(level: number): void {
    const label = this.page.box_bottom.getChildByName('level');
    label.text = String(level);
    // The ornaments sit outside the digits: "12" is 64.4 wide, so the right one goes to 98.4.
    label.width = label.text.length * DIGIT_WIDTH;
    label.getChildByName('left').x = -ORNAMENT_GAP;
    label.getChildByName('right').x = label.width + ORNAMENT_GAP;
    notify('UPDATE_NCMAININFO_MAIN_LEVEL', level);
  }

  /** The current dot lights up at the end of its effect, or at once on a new main level. */
  private updateLevelPoints(isNewMainLevel: boolean): void {
    const { page } = this;
    const current = ncrownLevelInfo().cur_sub_level;
    // `current` counts from 1. On sub-level 3 two dots are lit, the effect plays over `items[2]`,
    // and the third lights up when `reach` completes. If there is no such dot, no effect plays.
    this.lightDots(isNewMainLevel ? current : current - 1);
    const dot = this.dots.items[current - 1];
    if (!dot) return;
    const { x, y } = pointIn(page.box_bottom, dot, DOT_STEP / 2, DOT_STEP / 2);
    page.pointEffect.pos(x, y);
    page.reach.play();
    if (isNewMainLevel) page.reach_2.play();
  }

  private lightDots(lit: number): void {
    const count = ncrownLevelInfo().sub_level_count;
    this.page.box_bottom.getChildByName('point').width = count * DOT_STEP;
    this.dots.show(lit, count);
  }

  /** Flies the tickets from the lottery's total to the counter, which then counts up by `levels` to `main`. */
  private quickPass(main: number, levels: number): void {
    const { page } = this;
    const frame = page.box_bottom.getChildByName('frame');
    // With `main` 12 and `levels` 3 the counter drops to 9, waits for the tickets to land and then
    // takes a second to reach 12.
    this.main_level_show = main - levels;
    this.updateLevelPoints(false);
    const from = centreIn(page, page.boxAwardMine.getChildByName('boxGoods01'));
    const to = centreIn(page, page.box_bottom);
    flyPassLvTicketBox(levels, page, from, to, () => {
      frame.alpha = 0.2;
      notify('PLAY_EFFECT', 'ui_bonus_plus');
      this.skip = new Timeline(page).append<LevelTrack>(this, { main_level_show: main }, SKIP_MS).play();
      this.skip.once('complete', page, () => {
        frame.alpha = 0;
        this.updateLevelPoints(true);
      });
    });
  }
}
