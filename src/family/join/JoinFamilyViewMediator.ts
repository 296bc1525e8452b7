/*
 * Connects the window's buttons, tabs and lists with the server. Opening a tab or searching leads
 * to a request, whose answer first updates FamilyProxy and then fills a list; a tap on a row comes
 * back as familyChosen, and choose decides what follows. The action arrives with the event, as it
 * was worked out when the row was drawn.
 */
import { SEARCHING_TOO_OFTEN, TOO_FEW_STARS_TO_JOIN } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { clock } from '#engine';
import { VexaMediator } from '#scene/VexaMediator';
import { chatToFamilyLeader } from '#social/profile';
import { askFamily } from '../model/askFamily';
import { FamilyProxy } from '../model/FamilyProxy';
import type { FamilyBriefInfo } from '../wire';
import { FamilyAction } from './familyRows';
import type { JoinFamilyView } from './JoinFamilyView';
import { confirmFamily } from './ReconfirmFamilyView';

const THROTTLE = 500;
/**
 * The wait between two searches, in milliseconds. After a search at 50,000 the next one is refused
 * up to and including 60,000.
 */
const SEARCH_PAUSE = 10_000;

/** Loads the families to join, and confirms the one that the player chooses. */
export class JoinFamilyViewMediator extends VexaMediator<JoinFamilyView> {
  static override readonly NAME = 'JoinFamilyViewMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_FAMILY_WANTED: () => this.view.redrawFamilies(),
  };

  /**
   * Minus infinity makes the time since the last search infinite, so the first search passes.
   */
  private searchTime = Number.NEGATIVE_INFINITY;

  override init(): void {
    const { view } = this;
    view.closeViewBtn.onClick(view, view.closeView, { throttle: THROTTLE });
    view.btnQuickJoin.onClick(this, this.onBtnQuickJoin, { throttle: THROTTLE });
    view.btnSearch.onClick(this, this.searchFamilyByInput, { throttle: THROTTLE });
    // Enter has no throttle of its own; the pause in searchFamilyByInput covers both ways to
    // search.
    view.search_input.on('enter', this, this.searchFamilyByInput);
    view.on('familyChosen', this, this.choose);
    view.tabs.selectHandler = (index) => this.showTab(index);
    // Has to follow the line that sets selectHandler, since that handler is what loads the first
    // list.
    view.tabs.selectTab(0);
  }

  /**
   * Each visit starts afresh: the first tab asks for its families again, the second resets the
   * form and the third clears the former results.
   */
  private showTab(index: number): void {
    this.view.showBox(index);
    notify('PLAY_EFFECT', 'common_click');
    if (index === 0) this.requestFamilies();
    else if (index === 1) this.view.form.reset();
    else this.view.showSearchFamilyList();
  }

  private requestFamilies(): void {
    const { view } = this;
    this.request(undefined, (families) => view.showJoinFamilyList(families));
  }

  private searchFamilyByInput(): void {
    const input = this.view.search_input.text.trim();
    if (!input) return;
    const now = clock.wallTime();
    if (now - this.searchTime <= SEARCH_PAUSE) return tip(SEARCHING_TOO_OFTEN, 'search frequent tips');
    // Set before the request, so a search that fails also starts the pause. A refused attempt
    // returns earlier and does not prolong it.
    this.searchTime = now;
    this.request(input, (families) => this.view.showSearchFamilyList(families));
  }

  private request(input: string | undefined, show: (families: readonly FamilyBriefInfo[]) => void): void {
    askFamily(
      'family/family_list',
      { input },
      ({ family_list, concerns, wanted: familyWanted }) => {
        // Must come before show: drawing a row reads familyWanted to tell whether the player has
        // already applied.
        Object.assign(FamilyProxy.getInstance(), { concerns, familyWanted });
        show(family_list);
      },
      { page: this },
    );
  }

  /**
   * If the answer holds no family, the destructured value is undefined and no card opens.
   */
  private onBtnQuickJoin(): void {
    notify('PLAY_EFFECT', 'ui_makedonut');
    askFamily(
      'family/quick_join',
      {},
      ({ family_list: [family] }) => family && confirmFamily(family, 'list'),
      { page: this, hold: this.view.btnQuickJoin, key: 'quickJoinTip' },
    );
  }

  /**
   * A locked row is grey but can still be tapped, so its tap ends here with a tip. The button of a
   * family already applied to is disabled, which leaves JOIN for the last branch.
   */
  private choose(family: FamilyBriefInfo, action: FamilyAction): void {
    notify('PLAY_EFFECT', 'ui_option_click');
    if (action === FamilyAction.CONTACT) chatToFamilyLeader(family.id);
    else if (action === FamilyAction.LOCKED) tip(TOO_FEW_STARS_TO_JOIN, 'JoinStarTip');
    else confirmFamily(family, 'list');
  }
}
