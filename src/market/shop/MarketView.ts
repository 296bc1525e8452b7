/*
 * Builds the shop's frame, creates one object for each tab and switches between them. Every switch
 * goes through showBox, which picks the tab, sets the visibility of the boxes and the state of
 * their buttons, and then lets the chosen tab fill itself. The mediator and the shop commands
 * reach the tabs through the public fields.
 */
import { notify } from '#core/GameFacade';
import { tween } from '#engine';
import * as ui from '#ui/pages';
import { MarketEntryType } from '../marketTypes';
import { getMarketEnableType, showsCashGoods } from '../mode';
import { showDiamonds } from '../showDiamonds';
import { GemsTab } from './GemsTab';
import { GoodsTab } from './GoodsTab';
import { MarketMediator } from './MarketMediator';
import { VipTab } from './VipTab';
import { WeekCardTab } from './WeekCardTab';

const BUTTONS = {
  boxVip: 'btnVip',
  boxGems: 'btnDiamond',
  boxWeekCard: 'btnWeekCard',
  boxGoods: 'btnGoods',
} as const;
type TabName = keyof typeof BUTTONS;
const TABS = Object.keys(BUTTONS) as TabName[];
const FADE_MS = 160;

/** The shop's frame and tab bar. Each tab fills its own box. */
export class MarketView extends ui.game.shop.vipUI {
  static readonly mediator = MarketMediator;

  cur_box: TabName = 'boxVip';
  /**
   * Field initialisers run after the base constructor, and the boxes passed here have to exist by
   * then.
   */
  readonly vip = new VipTab(this.boxVip);
  readonly gems = new GemsTab(this.boxGems);
  readonly weekCards = new WeekCardTab(this.boxWeekCard);
  readonly goods = new GoodsTab(this, MarketView.uiPage);

  override init(): void {
    super.init();
    for (const name of TABS) this[BUTTONS[name]].onClick(this, () => this.showBox(name));
    this.btnClose.onClick(this, this.closeView);
    this.imgTitle.skin = showsCashGoods() ? 'game/shop/txt_shop_01.png' : 'game/shop/txt_shop_02.png';
    showDiamonds(this.labDiamonds);
    this.loop_star.play(0, true);
  }

  /** Shows a tab; the VIP tab for an unknown name. A shop that takes only diamonds has only its goods. */
  showBox(name?: string): void {
    const onlyGoods = getMarketEnableType() === MarketEntryType.UNABLE_CONSUME_DIAMOND;
    // With diamonds as the only payment the requested name is ignored, so even a call for boxVip
    // ends at the goods.
    const shown = onlyGoods ? 'boxGoods' : (TABS.find((tab) => tab === name) ?? 'boxVip');
    this.cur_box = shown;
    this.boxTabs.visible = !onlyGoods;
    this.singleGoodTab.visible = onlyGoods;
    // Sets both the box and its button for every tab, so exactly one pair is on afterwards.
    for (const tab of TABS) this[tab].visible = this[BUTTONS[tab]].selected = tab === shown;
    if (!onlyGoods) notify('PLAY_EFFECT', 'ui_page_click');

    // VIP and week cards start over at their first card on each showing. A caller that wants
    // another card must choose it after showBox.
    if (shown === 'boxVip') this.vip.changeVipTab('normal');
    if (shown === 'boxWeekCard') this.weekCards.changeWeekCardTab('cat');
    if (shown === 'boxGoods') this.goods.show();
    if (shown === 'boxGems') {
      this.gems.renderBoxGems();
      this.loop_gems.play(0, true);
    } else this.loop_gems.stop();
    // Starts from transparent each time, as the last fade left the box at full alpha.
    this[shown].alpha = 0;
    tween(this[shown], { alpha: 1 }, FADE_MS);
  }
}
