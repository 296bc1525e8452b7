/*
 * Fills the page's pass box, where a level pairs a free reward with a paid one. show joins two
 * config tables and two lists of states into one Step per level, and showStep draws it with a
 * single button for both rewards. That button claims whatever is ready or, failing that, offers
 * the pass. Claims go to the server, and the states on show change when the mediator marks the
 * reply in the page's data and has the tab drawn again.
 */
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { CLAIM_PAID, COLLECT, COLLECTED, GET_IT_FOR, PASS_LEVEL, PASS_LEVEL_SHORT } from '#config/TextId';
import { getShortDayHourMinCNBySecondV3 } from '#config/time/durationTexts';
import type { Button, Image, Label, Node } from '#engine';
import { getMarketGood } from '#market/tables';
import { ResManager } from '#res/ResManager';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { showRewardItem } from '#ui/reward/showItems';
import { offerFund } from '../FundOfferView';
import { jumpToCrownScene } from '../jumps';
import type { OpenServerView } from '../OpenServerView';
import { queryGetReward, sendReqGetPreCrownBattleReward } from '../requests';
import { firstLeft, PASS_GOODS, passReward } from '../rules';
import type { PassRow } from '../tables';

const { NOT_REACHED, READY, CLAIMED } = CLAIM_STATE;

/**
 * One level with both its rewards, and the states as they were when the list was filled.
 */
interface Step {
  level: number;
  free: PassRow;
  cash: PassRow;
  freeState: CLAIM_STATE;
  cashState: CLAIM_STATE;
}

/** The crown pass: each level has a free reward, and another one for those who have bought the pass. */
export class PassBox {
  private readonly rows;
  private readonly timeLeft;
  /**
   * Set for the life of the box, so a redraw after a claim leaves the list where the player
   * scrolled it.
   */
  private hasScrolled = false;

  constructor(private readonly page: OpenServerView) {
    this.rows = page.BattlePass.onRender(this, (row, step: Step, i) => this.showStep(row, step, i));
    this.timeLeft = new CountdownRenderer(page.text02Time);
    page.btnPass.onClick(page, () => this.offer(), { throttle: 500 });
    page.btnCrown.onClick(page, () => jumpToCrownScene(page), { throttle: 500 });
    page.btnLastPass.onClick(page, () => sendReqGetPreCrownBattleReward(page.btnLastPass), { throttle: 500 });
  }

  show(): void {
    const { page } = this;
    const { crown_battle_free: free, crown_battle_cash: cash, crown_battle_round_info: round } = page.data;
    // The round must be present in the data whenever this box is shown, and so must both reward
    // tracks.
    const { pass_level: num, end_time, has_pre_reward } = round!;
    page.text01Num.text = GameLanguage.getFormatTextByTextID(PASS_LEVEL, { num });
    page.btnLastPass.visible = has_pre_reward === 1;
    page.btnPass.visible = cash!.invested === 0;
    const price = getMarketGood(PASS_GOODS)?.cPrice;
    page.btnPass.label = GameLanguage.getFormatTextByTextID(GET_IT_FOR, { price });
    this.timeLeft.resetAndStart(end_time * 1000, (label, ms) => {
      // Rounded up, so 61,200 ms counts as 62 seconds, and 0 isn't written while time remains.
      if (label) label.text = getShortDayHourMinCNBySecondV3(Math.ceil(ms / 1000));
    });
    const paid = getGeneralConfig('growth_fund/crown_battle_cash') ?? [];
    // Position i must mean the same level in both tables and in both lists of states. The level
    // itself is read from the free table.
    this.rows.array = (getGeneralConfig('growth_fund/crown_battle_free') ?? []).map((row, i) => ({
      level: row.iCrownLevel,
      free: row,
      cash: paid[i]!,
      freeState: free!.reward_states[i]!.state,
      cashState: cash!.reward_states[i]!.state,
    }));
    // Only the free track decides where the list starts; a paid reward left at an earlier level
    // doesn't move it.
    if (!this.hasScrolled) this.rows.scrollTo(firstLeft(free!));
    this.hasScrolled = true;
  }

  private showStep(row: Node, { level, free, cash, freeState, cashState }: Step, index: number): void {
    // The free reward needs no purchase, so its state tells whether the level is reached. The paid
    // state can't, since it may still be NOT_REACHED on a reached level.
    const isReached = freeState !== NOT_REACHED;
    const colour = isReached ? 'green' : 'orange';
    row.getChildByName<Image>('imgProgress')!.skin = ResManager.getResDir(
      `openEvent/icon_bar_${colour}_box.png`,
    );
    row.getChildByName<Label>('textProgress')!.text = GameLanguage.getFormatTextByTextID(PASS_LEVEL_SHORT, {
      num: level,
    });
    this.showReward(row.getChildByName('pnl1')!, free, freeState);
    const paid = row.getChildByName('pnl2')!;
    this.showReward(paid, cash, cashState);
    // The lock follows the state alone, so it goes as soon as the paid reward is ready or claimed.
    paid.getChildByName('imgLock')!.visible = cashState === NOT_REACHED;

    // One button claims the free reward first, and then the other one.
    const button = row.getChildByName<Button>('btn_buy')!;
    const isOver = cashState === CLAIMED;
    // With the free reward claimed and the paid one not ready, the button reads CLAIM_PAID and
    // stays enabled, and a click on it leads to the offer.
    const text = isOver ? COLLECTED : freeState === CLAIMED ? CLAIM_PAID : COLLECT;
    button.label = GameLanguage.getTextById(text);
    button.gray = button.disabled = !isReached || isOver;
    // The states are those of this drawing. If both are READY, the first click claims the free
    // reward, and the row must be drawn again before a click can claim the paid one.
    const claim = () => {
      if (freeState === READY) queryGetReward('crown_battle_free', index, button);
      else if (cashState === READY) queryGetReward('crown_battle_cash', index, button);
      else this.offer();
    };
    button.onClick(this, claim, { throttle: 500 });
  }

  /**
   * Shared by the page's own pass button and by rows whose paid reward isn't available yet.
   */
  private offer(): void {
    offerFund('crown_battle_cash', this.page.data);
  }

  private showReward(cell: Node, row: PassRow, state: CLAIM_STATE): void {
    // The reward depends on the player's bubble_list as well as on the row, so it is worked out at
    // each drawing.
    showRewardItem(cell.getChildByName('slot')!, passReward(row, this.page.data.bubble_list));
    cell.getChildByName('img_get')!.visible = state === CLAIMED;
  }
}
