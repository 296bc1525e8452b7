/*
 * Fills the two reusable halves of a week card page: the face, with the amounts and the days left,
 * and the buttons, with the price. Both wrap nodes that a page owns and can be shown again for
 * either kind of card. The face can also count its days up on the engine's clock, and a fresh
 * figure arriving during the count changes where it ends instead of interrupting it.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import { DAYS_LEFT } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import type * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { PriceTag } from '../parts/PriceTag';
import { dressStage } from '../parts/packs';
import { getMarketGood } from '../tables';
import { buyWeekCard, goodsIdOf } from './weekCards';
import { type CardType, cardAmounts } from './wire';

export const CARD_LOOKS = {
  cat: {
    icon: 'game/icons/coin.png',
    imgBg: 'market/stage/blue.png',
    imgHost: 'market/cat.png',
    imgTitle: 'market/pack_gold.png',
  },
  dog: {
    icon: 'game/icons/food.png',
    imgBg: 'market/stage/green.png',
    imgHost: 'market/shiba.png',
    imgTitle: 'market/pack_food.png',
  },
} as const;

const RISE_MS = 300;
/** The middle of the buy and the send button, when they stand alone or together. */
const PLACES = { alone: 292, buy: 232, send: 486 };

/**
 * Needs the week_card/args table to be loaded, as nothing stands in for it.
 */
export const amountsOf = (type: CardType) => cardAmounts(getGeneralConfig('week_card/args')!, type);
export const daysLeftText = (days: number): string => GameLanguage.getFormatTextByTextID(DAYS_LEFT, { days });

/** Shows what a week card pays, and the days left on it. */
export class WeekCardFace {
  /**
   * The figure to end on, which may be ahead of the one on screen while the days rise.
   */
  private days = 0;

  constructor(private readonly node: ui.game.shop.WeekCardUI['boxMain']) {}

  show(type: CardType, days: number): void {
    const { immediate, daily, total } = amountsOf(type);
    dressStage(this.node.getChildByName('boxStage'), CARD_LOOKS[type]);
    for (const [name, amount] of [
      ['goldImme', immediate],
      ['goldDay', daily],
      ['goldTotal', total],
    ] as const) {
      const row = this.node.getChildByName(name);
      row.getChildByName('icon').skin = CARD_LOOKS[type].icon;
      row.getChildByName('amount').text = makeSplitNumberText(amount);
    }
    this.days = days;
    // A pending step means the days are rising. Drawing now would make the number jump, so step is
    // left to reach the new figure.
    if (!clock.has(this.node, this.step)) this.showDays(days);
  }

  /** Counts the days up. It ends on the server's figure, if that has arrived meanwhile. */
  rise(from: number, to: number): void {
    this.days = to;
    // From 3 to 10 the pause is 300 / 7, about 43 ms a day. Equal figures give an infinite pause,
    // but step stops before using it.
    clock.once(0, this.node, this.step, from, RISE_MS / (to - from));
  }

  stopRising(): void {
    clock.clear(this.node, this.step);
  }

  /**
   * An arrow field, so that the clock is given one and the same function to start, find and clear.
   * The minimum keeps the count from passing a figure that has dropped meanwhile.
   */
  private readonly step = (days: number, pause: number): void => {
    this.showDays(Math.min(days, this.days));
    if (days < this.days) clock.once(pause, this.node, this.step, days + 1, pause);
  };

  /**
   * With no days left the whole time box is hidden, not shown as zero.
   */
  private showDays(days: number): void {
    const time = this.node.getChildByName('boxTime');
    time.visible = days > 0;
    time.getChildByName('label').text = daysLeftText(days);
  }
}

/** The buttons that buy a week card, for the player or for a friend. */
export class WeekCardButtons {
  private type: CardType = 'cat';
  private readonly price: PriceTag;

  constructor(private readonly node: ui.game.shop.WeekCardUI['boxButtons']) {
    const throttle = 2000;
    // The type is read at the tap, so this one handler serves whichever card was shown last.
    this.price = new PriceTag(node.getChildByName('boxPrice'), () => buyWeekCard(this.type), throttle);
    node
      .getChildByName('btnSend')
      .onClick(node, () => notify('CHOOSE_WEEK_CARD_RECIPIENT', this.type), { throttle });
  }

  show(type: CardType): void {
    const [buy, send, good] = [
      this.price.node,
      this.node.getChildByName('btnSend'),
      getMarketGood(goodsIdOf(type)),
    ];
    this.type = type;
    if (good) this.price.show(good, true);
    send.getChildByName('boxSendPrice').getChildByName('label').text = good?.cPrice ?? '';
    send.getChildByName('imgDiamond').visible = good?.cPriceType === 'GEMS';
    // The cat card can always be bought here. The switches hide a button only when they are
    // exactly 0, so an unset one leaves it visible.
    buy.visible = type === 'cat' || getModuleSwitch('WEEK_CARD_BUY_OPEN') !== 0;
    send.visible = getModuleSwitch('WEEK_CARD_SEND_OPEN') !== 0;
    // Each button looks at the other: together they stand at 232 and 486, and one alone moves to
    // 292. Both visibilities must be set first.
    buy.x = send.visible ? PLACES.buy : PLACES.alone;
    send.x = buy.visible ? PLACES.send : PLACES.alone;
  }
}
