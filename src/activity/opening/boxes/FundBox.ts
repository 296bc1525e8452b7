/*
 * Fills the page's fund box, which serves more than one fund: the key passed to show selects the
 * goods, the step table and the player's record. Each step row compares the best record with what
 * the step needs and offers either a claim or the purchase of the fund. A timer meanwhile changes
 * the dog in the picture, independently of the data. The box remembers the fund it showed last, so
 * a refresh of the same fund doesn't scroll the list.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { FUND_BOUGHT, FUND_NEEDS_STARS, FUND_NEEDS_WORTH, FUND_RULE, GET_IT_FOR } from '#config/TextId';
import { toBigNumberShortString } from '#config/text/shortNumbers';
import { clock, type Label, type Node } from '#engine';
import { getMarketGood } from '#market/tables';
import { showTrackRow } from '#ui/showRewardTrack';
import { clothesNote } from '../clothesNote';
import { offerFund } from '../FundOfferView';
import type { OpenServerView } from '../OpenServerView';
import { queryGetReward } from '../requests';
import { FUNDS, firstLeft, fundReward, WORTH_UNIT } from '../rules';
import type { FundRow } from '../tables';
import type { FundKey } from '../wire';

const SWITCH_DOG_MS = 5000;
const PANEL = { whole: 684, overButton: 580 };

/** A fund, which pays at each step that the player reaches. */
export class FundBox {
  private readonly rows;
  /**
   * Undefined until the first show, which also keeps the timer idle until then.
   */
  private key: FundKey | undefined;
  private dog = 0;

  constructor(private readonly page: OpenServerView) {
    this.rows = page.listFund.onRender(this, (row, step: FundRow, i) => this.showStep(row, step, i));
    // The key is read at the click, so this one handler serves whichever fund is on show.
    page.btnFund.onClick(page, () => offerFund(this.key!, page.data), { throttle: 500 });
    clock.loop(SWITCH_DOG_MS, page, () => this.key && this.showNextDog());
  }

  show(key: FundKey): void {
    const { page } = this;
    const isBought = page.data[key]!.invested === 1;
    const good = getMarketGood(FUNDS[key].goods)!;
    page.labFund.text = good.cName ?? '';
    const steps = getGeneralConfig(FUNDS[key].table) ?? [];
    // Before the purchase, a note about clothes tickets takes precedence. It is an empty string
    // when there is nothing to say, and the general rule then takes its place.
    page.labFundRule.text = isBought
      ? GameLanguage.getTextById(FUND_BOUGHT)
      : clothesNote(page.data, steps.flatMap(fundReward)) || GameLanguage.getTextById(FUND_RULE);
    page.btnFund.visible = !isBought;
    page.btnFund.label = GameLanguage.getFormatTextByTextID(GET_IT_FOR, { price: good.cPrice });
    // A bought fund has no button, so the panel takes over its room: the list is 684 - 16 = 668
    // high instead of 564.
    page.panelFund.height = isBought ? PANEL.whole : PANEL.overButton;
    page.listFund.height = page.panelFund.height - 16;
    this.rows.array = steps;
    // The key still names the fund shown before. Both checks need that old value, so it is
    // replaced last: a first show draws a dog at once, and a change of fund scrolls to the first
    // step left.
    if (!this.key) this.showNextDog();
    if (key !== this.key) this.rows.scrollTo(firstLeft(page.data[key]!));
    this.key = key;
  }

  private showStep(row: Node, step: FundRow, index: number): void {
    const key = this.key!;
    const { invested, top_record, reward_states } = this.page.data[key]!;
    const isForStars = FUNDS[key].needs === 'iStar';
    // Stars are compared as they are, while worth is scaled to the unit of top_record.
    const needed = isForStars ? step.iStar! : step.iPrice! * WORTH_UNIT;
    const title = GameLanguage.getFormatTextByTextID(isForStars ? FUND_NEEDS_STARS : FUND_NEEDS_WORTH, {
      num: toBigNumberShortString(needed),
    });
    // States are matched to steps by position, so the server's list must follow the order of the
    // table.
    const { state } = reward_states[index]!;
    // Capped, so that a record of 120 against a need of 100 reads 100/100.
    const progress = { count: Math.min(top_record, needed), needed };
    const button = showTrackRow(row, { title, rewards: fundReward(step), state }, progress);
    const counts = [progress.count, needed].map(toBigNumberShortString);
    row.getChildByName('boxProgress')!.getChildByName<Label>('text')!.text = counts.join('/');
    // A step that has been reached leads to the fund until it is bought.
    if (!invested) button.gray = button.disabled = top_record < needed;
    const claim = () => (invested ? queryGetReward(key, index, button) : offerFund(key, this.page.data));
    button.onClick(this, claim, { throttle: 500 });
  }

  private showNextDog(): void {
    const { OPEN_DAYS_DOG_ORDER_NEW: kinds, FUND_DOG_CLOTHES: clothes } = getGeneralConfig('open_days/args')!;
    // Wraps round: with four kinds, 3 is followed by 0. Kinds and clothes are matched by position
    // and must stay in the same order.
    this.dog = (this.dog + 1) % kinds.length;
    this.page.imgFundDog.showDog(String(kinds[this.dog]), clothes[this.dog]);
  }
}
