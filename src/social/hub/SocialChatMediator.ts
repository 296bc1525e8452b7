/*
 * Connects each tab button of the hub with the box it shows and the part that fills it, and keeps
 * the unread badges on the tabs. All parts are built together with the mediator, before a tab is
 * chosen. Setting up binds the buttons and draws the badges but chooses no tab, so whoever opens
 * the hub has to call select, as HubCommand does. Taps go through the same method, which remembers
 * the current tab.
 */
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { VexaMediator } from '#scene/VexaMediator';
import { HubTab } from '../model/enums';
import { SocialMgr } from '../SocialMgr';
import { FamilyTab } from './FamilyTab';
import { FollowingTab } from './FollowingTab';
import { familyInHub } from './familyInHub';
import { bindHeader } from './header';
import { SessionsTab } from './SessionsTab';
import type { SocialChatView } from './SocialChatView';
import { WorldTab } from './world/WorldTab';

/** Switches the hub's tabs. Each tab listens for its own notifications. */
export class SocialChatMediator extends VexaMediator<SocialChatView> {
  static override readonly NAME = 'SocialChatMediator';

  /**
   * Both events redraw both badges, since one method does the counting for the two.
   */
  override readonly notifications: NotificationHandlers = {
    EVENT_UPDATE_SESSION_SNAPSHOT: () => this.checkChatNew(),
    UPDATE_FAMILY_UNREAD: () => this.checkChatNew(),
  };

  /**
   * Must stay above tabs, whose initialiser reads it; fields are set in the order they are
   * written.
   */
  readonly world = new WorldTab(this.view);
  select_tab?: HubTab;

  private readonly tabs = {
    [HubTab.TAB_SELECT_WORLD_CHAT]: {
      button: this.view.btn_world_chat,
      box: this.view.box_world_chat,
      part: this.world,
    },
    [HubTab.TAB_SELECT_CHAT]: {
      button: this.view.btn_chat,
      box: this.view.box_chat,
      part: new SessionsTab(this.view),
    },
    [HubTab.TAB_SELEECT_CONCERN]: {
      button: this.view.btn_following,
      box: this.view.box_following,
      part: new FollowingTab(this.view),
    },
    [HubTab.TAB_SELECT_UNION]: {
      button: this.view.btn_union,
      box: this.view.box_union,
      part: new FamilyTab(this.view),
    },
  };

  override init(): void {
    bindHeader(this.view);
    // Object.entries turns the enum's numbers into string keys, hence the conversion back. Without
    // it the comparison in onTab would never find the current tab.
    for (const [tab, { button }] of Object.entries(this.tabs))
      button.onClick(this, () => this.onTab(Number(tab)));
    for (const button of [this.view.btnFollows, this.view.btnFollowList])
      button.onClick(this, () => notify('SHOW_FOLLOW_LIST'));
    this.checkChatNew();
  }

  /**
   * Runs enter even for the tab that is already chosen, so asking for the open hub again refreshes
   * its content.
   */
  select(tab: HubTab): void {
    this.select_tab = tab;
    const chosen = this.tabs[tab];
    // The boxes switch before enter runs, because SessionsTab doesn't draw into a hidden box.
    for (const { button, box } of Object.values(this.tabs))
      button.selected = box.visible = box === chosen.box;
    chosen.part.enter();
  }

  /**
   * A tap on the current tab makes no sound and loads nothing.
   */
  private onTab(tab: HubTab): void {
    if (tab === this.select_tab) return;
    notify('PLAY_EFFECT', 'ui_option_click');
    this.select(tab);
  }

  /**
   * Chats are counted by conversation and the family by message. A count of 0 hides its badge.
   */
  private checkChatNew(): void {
    const count = SocialMgr.getInstance().snapshots.getNewMessageCnt();
    this.view.chatNew.visible = count > 0;
    this.view.labChatNew.text = count;
    const unread = familyInHub.unread();
    this.view.unionNew.visible = unread > 0;
    this.view.labUnionNew.text = unread;
  }
}
