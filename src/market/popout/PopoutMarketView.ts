/*
 * Runs the gift popup. `showPages` takes the list of live pages and chooses one, `turnTo` moves to
 * another, and both lead to `render`, which draws everything from `shown`, `pages` and the shared
 * page data. Notifications of purchases and of new or ended pages come in through `init` and use
 * the same path, so the view keeps no copy of what has been bought.
 */
import { listen } from '#core/listen';
import { clock } from '#engine';
import * as ui from '#ui/pages';
import { showItems } from '../parts/items';
import { TimeLeft } from '../parts/TimeLeft';
import { giftsOf, itemsOfGift, textOf } from './pageContents';
import { endOf, livePages, popoutMarketInfo, sendBuyPopoutGift } from './pages';
import { PAGES, type PageType } from './wire';

const BOXES = ['gift1', 'gift2', 'gift3'] as const;
const TURN_MS = 4000 / 24;
const TAB_WIDTH = 112;

/** Shows one live page of gifts at a time, with arrows and tabs for the others. */
export class PopoutMarketView extends ui.game.shop.NewGiftUI {
  shown: PageType | undefined;
  private pages: PageType[] = [];
  private readonly timeLeft = new TimeLeft(this.boxCountdown);
  private readonly tabs = this.gifLlist.onRender(this, (cell, type: PageType) => {
    for (const [name, look] of [
      ['iconSelect', 1],
      ['bg', 2],
    ] as const) {
      const icon = cell.getChildByName(name);
      icon.skin = `game/market/icon_shop_${PAGES[type].icon}${look}.png`;
      // On the shown page's tab the selected icon is visible and the plain one hidden; on other
      // tabs it is the other way round.
      icon.visible = (type === this.shown) === (name === 'iconSelect');
    }
    cell.onClick(this, () => this.turnTo(type));
  });

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.btnLeft.onClick(this, () => this.turnTo(this.pages[this.position - 1]));
    // Past either end the index finds nothing, and `turnTo` ignores an undefined type.
    this.btnRight.onClick(this, () => this.turnTo(this.pages[this.position + 1]));
    for (const [i, name] of BOXES.entries()) {
      // During a page turn `shown` is already the new page while the boxes still show the old
      // gifts. A purchase then would be for a gift the player doesn't see, so taps are ignored
      // until `render` has run.
      const buy = () => this.shown && !clock.has(this, this.render) && sendBuyPopoutGift(this.shown, i);
      this.mainBox.getChildByName(name).getChildByName('btnBuy').onClick(this, buy, { throttle: 500 });
    }
    this.loop.play(0, true);
    listen(this, {
      UPDATE_POPOUT_MARKET_VIEW: () => this.render(),
      UPDATE_POPOUT_MARKET_ICON: () => this.showPages(this.shown ?? 'default'),
      REFRESH_POPOUT_MARKET_VIEW: () => this.showPages('default'),
      HIDE_POPOUT_MARKET_VIEW: () => this.closeView(),
    });
  }

  /** Shows a page if it is live, or else the first one that is. */
  showPages(wanted: PageType | 'default'): void {
    this.pages = livePages().map(({ type }) => type);
    // With no live page left, the old type stays. Its position is then -1 in an empty list, which
    // hides both arrows.
    this.shown = this.pages.find((type) => type === wanted) ?? this.pages[0] ?? this.shown;
    this.render();
  }

  private get position(): number {
    return this.pages.indexOf(this.shown!);
  }

  private turnTo(type: PageType | undefined): void {
    if (!type || type === this.shown) return;
    this.shown = type;
    this.pagedown.play();
    // The new contents appear about 167 ms into the `pagedown` animation instead of at its start.
    clock.once(TURN_MS, this, this.render);
  }

  private render(): void {
    const { pages, position } = this;
    const page = this.shown && popoutMarketInfo()[this.shown];
    this.btnLeft.visible = position > 0;
    this.btnRight.visible = position < pages.length - 1;
    this.tabs.visible = pages.length > 1;
    this.tabs.width = pages.length * TAB_WIDTH;
    this.tabs.array = [...pages];
    // The arrows and tabs are already up to date here; without page data the rest keeps its last
    // contents.
    if (!page) return;
    this.text01.text = textOf(page);
    this.timeLeft.start(endOf(page));
    const gifts = giftsOf(page);
    for (const [i, name] of BOXES.entries()) {
      const [box, gift, isBought] = [
        this.mainBox.getChildByName(name),
        gifts[i],
        page.buy_record.includes(i),
      ];
      box.visible = gift !== undefined;
      if (!gift) continue;
      showItems(box.getChildByName('boxItems'), itemsOfGift(gift), isBought);
      const button = box.getChildByName('btnBuy');
      button.label = gift.cPrice;
      // `buy_record` holds positions, so a bought gift stays in its box, ticked and greyed out,
      // and the others don't move up.
      button.disabled = button.gray = isBought;
    }
  }
}
