/*
 * Wires the control bar to its board and to other features. Constructing the mediator creates the
 * cost switch; `init` then adds the entries and the auto switch, passes presses on to the board
 * and requests the ad counts. After that, notifications drive it: a strength update refreshes one
 * ad count, while a resync or a new day reloads both.
 */
import type { NotificationHandlers } from '#core/Notifications';
import { clock, type Touch } from '#engine';
import { AD_POS } from '#platform/AD_POS';
import { PlayerProxy } from '#player/PlayerProxy';
import { checkAutoUnlockDefault } from '#player/skills/unlocks';
import { VexaMediator } from '#scene/VexaMediator';
import { EntryBar } from '../entries/EntryBar';
import { bindAlarmLamps, bindChatHead } from '../entries/ornaments';
import { sendReqAdCnt } from '../strength/adRequests';
import { AutoShootSwitch } from './AutoShootSwitch';
import { CostSwitch } from './CostSwitch';
import { checkShowDesktopGuide, showAddAppHint } from './hostHints';
import type { MainControlView } from './MainControlView';

/** Starts the parts of the board's control bar. Each entry's behaviour comes from its own feature. */
export class MainControlMediator extends VexaMediator<MainControlView> {
  static override readonly NAME = 'MainControlMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_STRENGTH: () => this.refreshAdCount(),
    UPDATE_STAR: () => clock.callLater(this, checkAutoUnlockDefault),
    RESYNC_PLAYER: () => this.reloadAdCounts(),
    NEW_DAY: () => this.reloadAdCounts(),
  };

  readonly cost = new CostSwitch(this.view);
  /**
   * The strength at the last request. The initial -1 matches no real amount, so the first refresh
   * sends a request.
   */
  private lastStrength = -1;

  override init(): void {
    const { view } = this;
    new EntryBar(view);
    new AutoShootSwitch(view);
    bindChatHead(view.btn_chat, 'mainControlView');
    bindAlarmLamps(view.btn_breed);
    view.on('press', this, this.onViewMouseDown);
    // Unlike the press, the release is passed on whatever its target is, so a press that began on
    // the free area can end over a button.
    view.on('pressEnd', this, () => view.board.release());
    this.reloadAdCounts();
    checkAutoUnlockDefault();
    checkShowDesktopGuide(this);
    // The page has its size once it is in the scene.
    clock.callLater(this, () => showAddAppHint(view.imgAddApp));
  }

  /** A press on a button never throws a knife. */
  private onViewMouseDown({ target }: Touch): void {
    if (target === this.view) this.view.board.press();
  }

  private reloadAdCounts(): void {
    sendReqAdCnt(AD_POS.NO_STRENGTH_AD);
    // Forgetting the strength makes the refresh below send its request even if the amount is
    // unchanged.
    this.lastStrength = -1;
    this.refreshAdCount();
  }

  private refreshAdCount(): void {
    const { strength } = PlayerProxy.getCurPlayerProxy().bag;
    // A repeated update with the same strength requests nothing.
    if (strength !== this.lastStrength) sendReqAdCnt(AD_POS.NORMAL_STRENGTH_AD);
    this.lastStrength = strength;
  }
}
