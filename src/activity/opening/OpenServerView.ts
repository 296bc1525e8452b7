/*
 * Shows the opening events as a page with a tab bar and one content box at a time. Server data
 * come in through bindData, which stores them and calls onChangeTab; that picks a tab, redraws the
 * bar, shows the matching box and lets it fill itself. The boxes keep a reference to the page and
 * read its data when shown, so data must be bound before a tab is drawn. When the earliest end
 * time passes, the page asks for new data, and the reply takes the same path again.
 */
import { GameLanguage } from '#config/GameLanguage';
import { notify } from '#core/GameFacade';
import type { Image, Label, Node } from '#engine';
import { isBadgeOn } from '#hud/badges/bindBadge';
import { ResManager } from '#res/ResManager';
import { CountdownRenderer, earliest } from '#ui/CountdownRenderer';
import * as ui from '#ui/pages';
import { CompetitionBox } from './boxes/CompetitionBox';
import { FundBox } from './boxes/FundBox';
import { PassBox } from './boxes/PassBox';
import { PromotionBox } from './boxes/PromotionBox';
import { SuperShopBox } from './boxes/SuperShopBox';
import { OpenServerMediator } from './OpenServerMediator';
import { offerWaitingDog, queryUpdateOpenServerData } from './requests';
import { calcShowTabs, TABS, type TabKey } from './tabs';
import type { OpenServerData } from './wire';

/** The opening events: a bar of tabs, and a box for the one that is selected. */
export class OpenServerView extends ui.game.openEvent.OpenCampaignUI {
  static readonly mediator = OpenServerMediator;

  data!: OpenServerData;
  cur_tab: TabKey | undefined;
  /**
   * Field initialisers run after the base constructor, and the boxes reach for the page's lists
   * and buttons in their own constructors, so those nodes must exist by then.
   */
  private readonly tabs = this.tabPanel.onRender(this, this.renderTab);
  private readonly competition = new CompetitionBox(this);
  private readonly promotion = new PromotionBox(this);
  private readonly superShop = new SuperShopBox(this);
  private readonly fund = new FundBox(this);
  private readonly pass = new PassBox(this);
  private readonly firstEnd = new CountdownRenderer(this);

  override init(): void {
    super.init();
    this.btnBack.onClick(this, this.closeView);
  }

  /** Shows new data on the same tab, if it still exists. */
  bindData(data: OpenServerData): void {
    this.data = data;
    this.onChangeTab(this.cur_tab);
    // An event that isn't running leaves its time undefined. With a shop refresh at 500 and a
    // promotion end at 900, the reload is set for 500, and the data that then arrive set the next
    // one.
    const end = earliest(
      (data.pet_breed ?? data.title_contention)?.countdown,
      data.super_shop?.next_refresh_timestamp,
      data.fast_promotion?.end_time,
      data.crown_battle_round_info?.end_time,
    );
    this.firstEnd.refreshAt(end, queryUpdateOpenServerData);
    if (this.isOpen) offerWaitingDog(this, data);
  }

  /** Shows a tab, or the first one if that event isn't running. */
  onChangeTab(wanted?: TabKey): void {
    const tabs = calcShowTabs(this.data);
    // An undefined or vanished tab finds no match and falls back to the first one. At least one
    // tab must be left, since the code below needs a key.
    const key = tabs.find((tab) => tab === wanted) ?? tabs[0]!;
    // Set before the bar gets its array, because renderTab compares its key with cur_tab to mark
    // the selected cell.
    this.cur_tab = key;
    this.tabs.array = tabs;
    this.boxCompetition.visible = key === 'pet_breed' || key === 'title_contention';
    this.boxShop.visible = key === 'fast_promotion';
    this.boxShopPacks.visible = key === 'super_shop';
    this.boxBattlePass.visible = key === 'crown_battle_cash';
    this.boxGrowthFunds.visible = key.endsWith('_fund');
    this.renderCurBox(key);
    // These two are seen, the others are claimed.
    if (key === 'pet_breed' || key === 'super_shop') notify('CANCEL_RED_POINT', `open_server_${key}`);
  }

  /**
   * The last branch relies on narrowing: what is left of TabKey there must be a fund. A new kind
   * of tab needs a branch here and a visibility line in onChangeTab.
   */
  private renderCurBox(key: TabKey): void {
    if (key === 'pet_breed' || key === 'title_contention') this.competition.show();
    else if (key === 'fast_promotion') this.promotion.show();
    else if (key === 'super_shop') this.superShop.show();
    else if (key === 'crown_battle_cash') this.pass.show();
    else this.fund.show(key);
  }

  private renderTab(cell: Node, key: TabKey): void {
    const { title, icon, badges } = TABS[key];
    const isSelected = key === this.cur_tab;
    cell.getChildByName<Image>('plate')!.skin = ResManager.getResDir(
      `openEvent/btn_tab_0${isSelected ? 1 : 2}.png`,
    );
    cell.getChildByName<Image>('icon')!.skin = icon;
    cell.getChildByName<Label>('title')!.text = GameLanguage.getTextById(title);
    cell.getChildByName('img_red')!.visible = isBadgeOn(...badges);
    cell.onClick(this, () => this.onChangeTab(key));
  }
}
