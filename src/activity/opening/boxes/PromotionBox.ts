/*
 * Fills the page's promotion box with a fixed set of gifts that cost diamonds. Prices and rewards
 * come from a config table, and whether a gift has been bought comes from the page's data. A click
 * checks the diamonds, then asks the player, and the answer sends the request. The row changes
 * once the mediator has written the purchase into buy_record and shown the tab again.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { getRewardContentByRewardId } from '#config/rewards';
import { BUY_CLOTHES_TICKETS, BUY_DOG_TICKETS, BUY_TRAINING_FOOD, USABLE_FROM } from '#config/TextId';
import { type Button, Handler, type RowOf } from '#engine';
import { MarketMgr } from '#market/MarketMgr';
import { showItems } from '#market/parts/items';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { ShowMsg } from '#ui/message/ShowMsg';
import { clothesNote } from '../clothesNote';
import { jumpToClothes, jumpToPetLevel } from '../jumps';
import type { OpenServerView } from '../OpenServerView';
import { buyFastPromotionGift } from '../requests';
import { showTimeLeft } from './showTimeLeft';

/**
 * These numbers are keys both of the goods table and of buy_record, and their order also decides
 * which question is asked.
 */
const GIFTS = [1, 2, 3, 4, 5, 6] as const;
/**
 * One question per pair of gifts, in the order of GIFTS.
 */
const QUESTIONS = [BUY_DOG_TICKETS, BUY_CLOTHES_TICKETS, BUY_TRAINING_FOOD] as const;

/** Gifts for diamonds that help new players along, once each. */
export class PromotionBox {
  private readonly rows;
  private readonly timeLeft;

  constructor(private readonly page: OpenServerView) {
    this.rows = page.listGifts.onRender(this, this.showGift);
    this.timeLeft = new CountdownRenderer(page.labPromotionTime);
    page.btnClothes.onClick(page, () => jumpToClothes(page), { throttle: 500 });
    page.btnTrain.onClick(page, () => jumpToPetLevel(page), { throttle: 500 });
  }

  show(): void {
    this.timeLeft.resetAndStart(this.page.data.fast_promotion!.end_time * 1000, showTimeLeft);
    // The array is the same at every show; what differs is the record that showGift looks up.
    this.rows.array = GIFTS;
  }

  private showGift(row: RowOf<OpenServerView['listGifts']>, gift: number): void {
    const { iDiamondCost, iRewardID } = getGeneralConfig('fast_improve/goods')![gift]!;
    // A gift without a record counts as state 0, which means not bought.
    const isBought = (this.page.data.fast_promotion?.buy_record[gift]?.state ?? 0) > 0;
    const items = getRewardContentByRewardId(iRewardID);
    showItems(
      row.getChildByName('boxItems'),
      items.map(({ icon, amount }) => ({ bgSkin: icon, amount })),
      isBought,
    );
    // A bought gift needs no warning about when its tickets can be used.
    row.getChildByName('note').text = isBought ? '' : clothesNote(this.page.data, items, USABLE_FROM);
    const button = row.getChildByName('btnBuy');
    button.getChildByName('text').text = iDiamondCost;
    button.visible = !isBought;
    row.getChildByName('got').visible = isBought;
    button.onClick(this, () => this.confirm(gift, iDiamondCost, button), { throttle: 500 });
  }

  private confirm(gift: number, cost: number, button: Button): void {
    // Checked before the question, so a player who can't pay isn't asked to confirm.
    if (!MarketMgr.getInstance().checkDiamondIsEnough(cost)) return;
    // Gifts 1 and 2 give index 0, 3 and 4 give 1, and 5 and 6 give 2. Another gift would need a
    // question to match.
    const question = GameLanguage.getFormatTextByTextID(QUESTIONS[Math.floor((gift - 1) / 2)]!, {
      num: cost,
    });
    // Nothing is bought yet: the request is handed to the dialogue as a handler, along with the
    // button that was clicked.
    const buy = Handler.once(null, () => buyFastPromotionGift(gift, button));
    const price = { item_id: T.FREE_DIAMOND_ITEM_TYPE, item_amount: cost };
    ShowMsg(question, null, buy, null, '__fast_promotion', 2, price);
  }
}
