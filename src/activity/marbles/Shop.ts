import { Now } from '#core/serverTime';
import type { Label, Node } from '#engine';
import { getChildEx } from '#scene/lookup';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import type * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { RefreshType } from './enums';
import { partnersOf, prices, showCapsule } from './marbles';
import { sendReqMarbles } from './requests';
import type { MarbleShop } from './wire';

type Page = ui.game.operatingActivities.MarblesHandbook.MarblesHandbookUI;

const THROTTLE = 500;

/** The marbles on sale. One that would merge with those in the bag glows. */
export class Shop {
  private readonly renewal: CountdownRenderer<Label>;
  private stock: MarbleShop['shop_marbles'] = {};
  /**
   * The controls that change the shop or the bag. One request is pending at a time: a purchase may merge the marble of a cell
   * into another one, which a sale would then take.
   */
  readonly buttons: Node[];

  constructor(
    private readonly page: Page,
    actions: { buy: (slot: number) => void; look: (id: number) => void },
  ) {
    this.renewal = new CountdownRenderer(page.refreshTime);
    this.buttons = [page.btnRefreshShop, page.boxFreeDonut, page.bagPanel];
    for (const [i, box] of page.boxShopItem.children.entries()) {
      const button = box.getChildByName('btnBuy')!;
      button.onClick(page, () => actions.buy(i + 1), { throttle: THROTTLE });
      this.buttons.push(button);
      box
        .getChildByName('boxDonut')!
        .onClick(page, () => actions.look(this.stock[i + 1]!), { throttle: THROTTLE });
    }
  }

  show({ shop_marbles, next_refresh_time, refresh_type }: MarbleShop): void {
    const { page } = this;
    const { marble, refresh } = prices();
    this.stock = shop_marbles;
    page.boxShopItem.visible = true;
    for (const [i, box] of page.boxShopItem.children.entries()) {
      const id = shop_marbles[i + 1];
      box.visible = id !== undefined;
      if (id === undefined) continue;
      showCapsule(box.getChildByName('boxDonut')!, id);
      box.getChildByName('imgLight')!.visible = partnersOf(id).length > 0;
      getChildEx<Label>(box, 'buyNum')!.text = makeSplitNumberText(marble);
    }
    page.boxAd.visible = refresh_type === RefreshType.AD;
    page.boxQuan.visible = refresh_type === RefreshType.COUPON;
    page.boxGold.visible = refresh_type === RefreshType.GOLD;
    page.textNum.text = makeSplitNumberText(refresh);
    page.btnRefreshShop.gray = page.btnRefreshShop.disabled = refresh_type === RefreshType.NONE;
    if (next_refresh_time * 1000 > Now()) this.renewal.refreshAt(next_refresh_time * 1000, sendReqMarbles);
  }

  /** The marble of a slot has left it. */
  empty(slot: number): void {
    this.slot(slot).visible = false;
  }

  slot(slot: number): Node {
    return this.page.boxShopItem.getChildByName(`box${slot}`)!;
  }
}
