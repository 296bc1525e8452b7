/*
 * Offers a small sum for free or the full one for a purchase. The free way uses up the item and
 * ends after an animation once the server has answered; the paid way ends as soon as the payment
 * is reported. Either report may come when the box is no longer visible, so each step checks that
 * first, and the event is handed back once.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { TAKE_COINS } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { flyCoins } from '#hud/currency/flyCoins';
import { MarketMgr } from '#market/MarketMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import { type ItemUse, sendReqUseItems } from '#player/requests/items';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { COIN_BURST } from './coinBurst';
import type { EventView } from './EventView';
import { MainEventType } from './enums';
import { endEventCore } from './handBack';
import { CoinClaim, freeThousandGold } from './rules';

const offerId = () => String(ConstVal('THOUSAND_GOLD_ID'));
const takeText = (coin_buy: string) => GameLanguage.getFormatTextByTextID(TAKE_COINS, { coin_buy });

/** A few coins for free, or a thousand times as many by a purchase. */
export class ThousandGoldEvent {
  constructor(private readonly page: EventView) {
    page.commonGet.onClick(page, () => this.takeFree(), { throttle: 1000 });
    page.superGet.onClick(page, () => MarketMgr.getInstance().createOrder(offerId()), { throttle: 1000 });
  }

  private get thousandShow(): boolean {
    return this.page.curViewType === MainEventType.thousandGold;
  }

  open(): void {
    const { page } = this;
    const full = ConstVal('THOUSANDS_COINS_NUMBER', 0);
    page.goldIconBox.visible = false;
    page.goldIconBox.getChildByName('name').text = freeThousandGold(full);
    // The free sum is derived from the full one: 200,000 coins give 200.
    page.commonGet.label = takeText(String(freeThousandGold(full)));
    // Without the config, or without this offer in it, the price stays empty.
    page.superGet.getChildByName('label1').text =
      getGeneralConfig('market/diamond_market')?.[offerId()]?.cPriceShow ?? '';
    page.superGet.getChildByName('label2').text = takeText(makeSplitNumberText(full));
    // The buttons open when the entrance has played, and the loop starts at the same moment.
    page.thousandGold.disabled = true;
    page.frame.play(page.tGoldOpen, () => {
      page.frame.loop(page.tGoldLoop);
      page.thousandGold.disabled = false;
    });
  }

  used({ extra }: ItemUse): void {
    // Synced before the check below, because a use that is answered after the event has closed has
    // still changed the bag.
    notify('REQ_SYNC_PROP', [T.COIN, T.THOUSAND_COIN]);
    if (!this.thousandShow) return;
    // The icon carries the free sum, so it stays hidden when the use belongs to an order.
    this.page.goldIconBox.visible = !extra?.thousand_order;
    this.page.frame.play(this.page.tGoldGet, () => this.end());
  }

  /** The order's delivery brings the coins and uses up the item. */
  paid(): void {
    if (!this.thousandShow) return;
    const { page } = this;
    flyCoins(page.parent!, { ...COIN_BURST, from: page.chestIcon, times: 3 });
    this.end();
  }

  /** Ends the event, unless it has ended already. */
  end(): void {
    if (!this.thousandShow) return;
    // This sets curViewType to none, so a second call stops at the check above and endEventCore
    // runs once.
    this.page.eventCompelete(T.THOUSAND_COIN);
    endEventCore();
  }

  private takeFree(): void {
    // A bag count of 0 is still sent as 1, while a count of 3 is sent whole.
    const amount = Math.max(1, PlayerProxy.getCurPlayerProxy().bag.getItemAmount(T.THOUSAND_COIN));
    // Stays locked while the server answers. Both a use and a refusal lead to the end of the
    // event, so nothing here unlocks it.
    this.page.thousandGold.disabled = true;
    sendReqUseItems([{ type: T.THOUSAND_COIN, amount, int_args: [CoinClaim.BASE], str_args: [] }]);
  }
}
