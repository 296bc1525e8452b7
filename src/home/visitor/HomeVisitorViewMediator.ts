/*
 * Connects the visitor page with the profiles and the follow list in `otherPlayers`. Taps become a
 * home request, a follow or notifications, and incoming notifications refresh the owner's box, the
 * follow button or a single row. The owner's box is filled by a timer or by the arrival of the
 * owner's profile, and filling it twice does no harm.
 */
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { playerId } from '#core/playerChange';
import { clock } from '#engine';
import { otherPlayers } from '#hud/otherPlayers';
import { VexaMediator } from '#scene/VexaMediator';
import { sendReqGetHomeInfo } from '../building/homeInfo';
import type { HomeVisitorView } from './HomeVisitorView';

const OWNER_DELAY_MS = 400;

/** Shows whose home is visited, and leads on to other homes and back. */
export class HomeVisitorViewMediator extends VexaMediator<HomeVisitorView> {
  static override readonly NAME = 'HomeVisitorViewMediator';

  override readonly notifications: NotificationHandlers = {
    EVENT_UPDATE_CONCERN_LIST: () => this.concernedChanged(),
    SOCIALDATA_BASICINFO: ([, { id }]) => this.profileLoaded(id),
  };

  override init(): void {
    const { view } = this;
    const follow = view.boxHouseOwnerInfo.getChildByName('btnAttention');
    view.btnReturn.onClick(this, () => sendReqGetHomeInfo(playerId(), view.btnReturn));
    view.btnNextHouse.onClick(this, () => notify('SOCIALACTION_GO_TO_RANDOM_HOUSE'), { throttle: 1000 });
    view.btnAttention.onClick(this, this.onBtnAttentionList);
    view.btnClose.onClick(this, this.onAttentionWindowBtnClose);
    follow.onClick(this, () => {
      notify('PLAY_EFFECT', 'ui_page_click');
      otherPlayers.follow(view.ownerId, 'home_visit', follow);
    });
    // If the profile is still unknown when this fires, `initOwnerInfo` leaves the box hidden, and
    // `profileLoaded` fills it later.
    clock.once(OWNER_DELAY_MS, this, this.initOwnerInfo);
  }

  private initOwnerInfo(): void {
    const owner = otherPlayers.profileOf(this.view.ownerId);
    if (!owner) return;
    this.view.updateHouseOwnerInfo(owner);
    this.concernedChanged();
  }

  private profileLoaded(id: string): void {
    const { view } = this;
    if (id === view.ownerId) this.initOwnerInfo();
    // The list holds ids, so the position of an id is its row; -1 means that the player isn't
    // listed.
    const row = view.followed.array.indexOf(id);
    if (row >= 0) view.followed.redraw(row);
  }

  /** An open window keeps its rows, unless it opened before the list had loaded. */
  private concernedChanged(): void {
    const { view } = this;
    view.updateConcerned(otherPlayers.isFollowed(view.ownerId));
    if (view.boxEmpty.visible) view.updateAttentionList(otherPlayers.followed());
  }

  private onBtnAttentionList(): void {
    notify('PLAY_EFFECT', 'ui_home_page_open');
    // Opens at once with the ids known so far. The notification comes after it, so an update that
    // arrives later finds the window either filled or marked as empty.
    this.view.showAttentionList(otherPlayers.followed());
    notify('SOCIALACTION_UPDATE_CONCERN_LIST');
  }

  private onAttentionWindowBtnClose(): void {
    this.view.hideAttentionList();
    notify('PLAY_EFFECT', 'ui_home_page_close');
  }
}
