/*
 * Runs the lottery machine on the HUD, from its opening through the paid draws to its closing. An
 * arriving state opens the machine or redraws its chests; a tap sends a request, and its result
 * leads to a new query or to closing. Two locks keep actions apart: boxLotteryData is null while
 * the server is awaited, and isAnimating is true while something moves. The redraw needs both to
 * be free, so it is tried when the state arrives and again when the animation ends, and whichever
 * comes last does the work.
 */
import { LOTTERY_RULES, NO_CHESTS } from '#config/TextId';
import { getTextById } from '#config/texts';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import type { Notifications } from '#core/Notifications';
import { clock } from '#engine';
import { MarketMgr } from '#market/MarketMgr';
import { showDiamonds } from '#market/showDiamonds';
import { centreIn } from '#ui/fly/pointIn';
import type * as ui from '#ui/pages';
import { setNCrownLevelInfoLotteryLevel } from '../levelInfo';
import { Chest } from './Chest';
import { flyPassLvTicketBox } from './flyTickets';
import { type LotteryInfo, ticketsIn } from './wire';

/**
 * The wait before the state is asked for again when a query fails while the machine is open.
 */
const RETRY_MS = 3000;

/** The level lottery on the HUD. It takes one action at a time, and always shows the server's state in between. */
export class LotteryMachine {
  /**
   * The index is the server's box_id, from 0, while the page's nodes count from 1: box_id 2 is
   * `box3`.
   */
  private readonly chests: readonly Chest[];
  /** Null from a tap until the server's new state has arrived. */
  private boxLotteryData: LotteryInfo | null = null;
  /** The machine or a chest is opening, or tickets are flying. */
  private isAnimating = false;
  /**
   * Set by a draw and cleared by the next redraw, so the chests that are still closed play their
   * upgrade once per draw.
   */
  private hasDrawn = false;

  constructor(private readonly page: ui.game.main.Turntable1UI) {
    this.chests = ([1, 2, 3, 4] as const).map(
      (n) =>
        new Chest(page.boxSuccess01.getChildByName(`box${n}`), page[`opencheck0${n}`], page[`addcheck0${n}`]),
    );
    for (const [id, { button }] of this.chests.entries()) button.onClick(page, () => this.draw(id));
    page.boxAwardMine.getChildByName('btnDone').onClick(page, () => this.onBtnGotLotteryAwardAndQuit());
    page.boxSuccess01.getChildByName('goodsNum').text = getTextById(LOTTERY_RULES);
    page.open_success01.on('complete', page, () => this.animationEnded());
    page.close_success01.on('complete', page, () => this.closed());
    listen(page, {
      NEWCRONW_LOTTERY_INFO_RET: (info) => this.takeInfo(info),
      NEWCROWN_DRAW_LOTTERY_RET: (draw) => this.drawLotteryRet(draw),
      CONCLUDE_NEWCROWN_LOTTERY_RET: (ok) => this.close(ok),
    });
    showDiamonds(page.labDiamond);
  }

  /**
   * A state with a draw on offer is shown, and opens the machine if needed. Otherwise a closed
   * machine lets the turn resume, an open one closes if the server says that there is no lottery,
   * and an open one retries if the query failed.
   */
  private takeInfo(info: LotteryInfo | undefined): void {
    const isOpen = this.page.boxSuccess01.visible;
    if (info?.cur_lottery_times) {
      this.boxLotteryData = info;
      setNCrownLevelInfoLotteryLevel(ticketsIn(info.draw_lottery_opened_box));
      // Must come before open(), which sets isAnimating and would make this redraw return early.
      this._doUpdateBoxLottery();
      if (!isOpen) this.open();
      return;
    }
    if (info) tip(NO_CHESTS);
    if (!isOpen) notify('RESUME_TURN');
    else if (info) this.close(false);
    else clock.once(RETRY_MS, this.page, () => notify('REQ_NEWCROWN_LOTTERY_INFO'));
  }

  private open(): void {
    this.page.boxSuccess01.visible = this.page.coversScene = this.isAnimating = true;
    this.page.open_success01.play();
    this.page.lottery_loop.play(0, true);
    notify('PLAY_EFFECT', 'ui_box_show');
  }

  private _doUpdateBoxLottery(): void {
    const { page, boxLotteryData } = this;
    if (!boxLotteryData || this.isAnimating) return;
    const { cost = 0, cur_lottery_times, draw_lottery_opened_box: opened } = boxLotteryData;
    for (const [id, chest] of this.chests.entries()) {
      // Chests are matched by box_id, not by their place in the list. With `[{ box_id: 2,
      // draw_level: 5 }]` the third chest shows x5, and the other three show the cost.
      const tickets = opened.find(({ box_id }) => box_id === id)?.draw_level;
      if (tickets === undefined) chest.showClosed(cost, this.hasDrawn);
      else chest.showOpened(tickets);
    }
    this.hasDrawn = false;
    page.boxAwardMine.getChildByName('boxGoods01').getChildByName('goodsNum').text = String(
      ticketsIn(opened),
    );
    // The number of the draw on offer counts from 1, so 2 means that one chest has been opened.
    // Before that there are no tickets to take, and the box with the done button stays hidden.
    page.boxAwardMine.visible = page.imgDiamond.visible = cur_lottery_times > 1;
  }

  private draw(box_id: number): void {
    const info = this.boxLotteryData;
    if (!info || this.isAnimating || !MarketMgr.getInstance().checkDiamondIsEnough(info.cost ?? 0)) return;
    // Locks the machine: further taps on chests or on the done button return early until a new
    // state arrives.
    this.boxLotteryData = null;
    this.chests[box_id]!.button.visible = false;
    notify('DRAW_LOTTERY_PASS_TICKET', { box_id });
  }

  /** After a failure too, the server's state restores the chests: a lost draw may have been carried out. */
  private drawLotteryRet(draw: Notifications['NEWCROWN_DRAW_LOTTERY_RET']): void {
    if (!this.page.boxSuccess01.visible) return;
    // The animation starts before the state is requested, so isAnimating already holds the redraw
    // back when the reply comes. A missing reward counts as 0 tickets.
    if (draw) this.playDraw(this.chests[draw.box_id]!, draw.reward_list[0]?.amount ?? 0);
    notify('REQ_NEWCROWN_LOTTERY_INFO');
  }

  private playDraw(chest: Chest, amount: number): void {
    const { boxSuccess01: machine, boxAwardMine } = this.page;
    this.isAnimating = this.hasDrawn = true;
    notify('PLAY_EFFECT', 'ui_box_open_01');
    chest.playOpening(amount, () => {
      // The points are measured only once the chest has opened, both in the machine's coordinates,
      // because the tickets are added to the machine.
      const from = centreIn(machine, chest.tickets);
      const to = centreIn(machine, boxAwardMine.getChildByName('boxGoods01'));
      flyPassLvTicketBox(amount, machine, from, to, () => this.animationEnded());
    });
  }

  private animationEnded(): void {
    this.isAnimating = false;
    this._doUpdateBoxLottery();
  }

  private onBtnGotLotteryAwardAndQuit(): void {
    if (!this.boxLotteryData || this.isAnimating) return;
    this.boxLotteryData = null;
    notify('CONCLUDE_NEWCROWN_LOTTERY');
  }

  /** A lottery that isn't concluded keeps its tickets on the server, and opens again after the next turn. */
  private close(isConcluded: boolean): void {
    // Drops the tickets from the level info, where takeInfo had put their sum. After a successful
    // conclusion they are left in place.
    if (!isConcluded) setNCrownLevelInfoLotteryLevel(0);
    if (this.page.boxSuccess01.visible) this.page.close_success01.play();
  }

  /**
   * Runs when the closing animation completes. Until then the machine counts as visible, so a
   * state that arrives meanwhile is not treated as a fresh opening.
   */
  private closed(): void {
    this.page.boxSuccess01.visible = this.page.coversScene = false;
    this.page.lottery_loop.stop();
    notify('EVENT_COMMIT_REWARD_SHOWONE');
  }
}
