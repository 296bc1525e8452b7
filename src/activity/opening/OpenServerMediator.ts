import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { VexaMediator } from '#scene/VexaMediator';
import type { OpenServerView } from './OpenServerView';
import { queryUpdateOpenServerData } from './requests';
import { TABS } from './tabs';
import type { BoughtGift, ClaimedSteps } from './wire';

/** Keeps the opening events' page up to date. */
export class OpenServerMediator extends VexaMediator<OpenServerView> {
  static override readonly NAME = 'OpenServerMediator';

  override readonly notifications: NotificationHandlers = {
    SHOW_COMMON_RED_POINT: () => this.view.tabPanel.refresh(),
    UPDATE_OPEN_SERVER_DATA: (data) => this.view.bindData(data),
    UPDATE_FAST_PROMOTION: (gift) => this.markBought(gift),
    GET_REWARD_RET: (steps) => this.markClaimed(steps),
    // A fund or the pass may have been bought.
    CASH_BUY_ITEM_SUCCESS: queryUpdateOpenServerData,
    // In the yard, dogs are drawn and trained over the page.
    UPDATE_PET_BREED_DATA: queryUpdateOpenServerData,
    RESYNC_PLAYER: queryUpdateOpenServerData,
  };

  override init(): void {
    for (const { badges } of Object.values(TABS)) {
      for (const badge of badges) notify('CHECK_COMMON_RED_POINT', badge);
    }
  }

  private markBought({ gift_index, state }: BoughtGift): void {
    const { fast_promotion } = this.view.data;
    if (fast_promotion) fast_promotion.buy_record[gift_index] = { state };
    if (this.view.cur_tab === 'fast_promotion') this.view.onChangeTab('fast_promotion');
  }

  private markClaimed({ type, index, super_growth_fund }: ClaimedSteps): void {
    const { view } = this;
    // A late reply may be about a fund that is used up, which newer data leave out.
    const steps = view.data[type]?.reward_states ?? [];
    for (const [i, step] of steps.entries()) if (index.includes(i)) step.state = CLAIM_STATE.CLAIMED;
    if (super_growth_fund) view.data.super_growth_fund = super_growth_fund;
    const isFollowed = super_growth_fund && view.cur_tab === 'growth_fund';
    view.onChangeTab(isFollowed ? 'super_growth_fund' : view.cur_tab);
  }
}
