/*
 * Turns the player's taps, or a timer when the cat picks by itself, into flight requests, and
 * shows the replies on the page. Flight data leads to show, which draws the level, decides whether
 * a balloon may be picked, and opens or closes the stop window. A pick takes a longer way: the
 * balloons burst first, and only then does show or stop take over. canPick is cleared before a
 * pick is sent and set again by show alone, so a level takes one pick at a time.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { COPTER_NEEDED, FLY_HOME, FLY_HOME_QUESTION } from '#config/TextId';
import { getTextById } from '#config/texts';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { clock, Handler } from '#engine';
import { statesGuideMgr } from '#hud/guide/tasks/statesGuideMgr';
import type { Refusal } from '#net/Requests';
import { syncItems } from '#player/bag/syncItems';
import { PlayerProxy } from '#player/PlayerProxy';
import { VexaMediator } from '#scene/VexaMediator';
import { closeView } from '#scene/view/openView';
import { ShowMsg } from '#ui/message/ShowMsg';
import { getRandomInt } from '#util/random';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { openOverActivity } from '../framework/frame';
import { tryPopFlashSale } from '../framework/shop/activityGoods';
import { Little_Activity_Id } from '../framework/wire';
import { CatAdventureStopView } from './CatAdventureStopView';
import type { CatAdventureView } from './CatAdventureView';
import { args, balloonsOf, catAdventure, top } from './catAdventure';
import { AdventureState } from './enums';
import { reloadFlight, sendFlight, sendReqGetCostAward, sendReqRunAway } from './requests';
import { amountIn } from './rules';
import type { CatAdventureData } from './wire';

const ID = Little_Activity_Id.cat_adventure;
const THROTTLE = 500;
const BALLOONS = 4;
/** Between a reward and the next level, and before the cat picks by itself. */
const CLIMB_MS = 650;
const AUTO_MS = 900;

/** Plays the flight: one balloon after another, until the eagle, the top or the player ends it. */
export class CatAdventureMediator extends VexaMediator<CatAdventureView> {
  static override readonly NAME = 'CatAdventureMediator';

  override readonly notifications: NotificationHandlers = {
    // While balloons open, the page shows the flight's new state only after them.
    UPDATE_CAT_ADVENTURE_VIEW: (data) => this.isOpening || this.show(data),
    // The counts checked before a start or a dart throw come from activity_items in the flight's
    // data, so a purchase has to be followed by a reload.
    BUY_ITEM_SUCCESS: () => notify('GET_CAT_ADVENTURE_DATA'),
    CASH_BUY_ITEM_SUCCESS: () => notify('GET_CAT_ADVENTURE_DATA'),
    RESYNC_PLAYER: () => notify('GET_CAT_ADVENTURE_DATA'),
    // The energy and its rewards begin again.
    NEW_DAY: () => notify('GET_CAT_ADVENTURE_DATA'),
  };

  /** Whether the balloons of the level can be picked. */
  private canPick = false;
  /**
   * Set from a pick's reply until its balloons have opened and the pause after them is over. If
   * goOn didn't clear it, later updates would not be shown.
   */
  private isOpening = false;
  /** Whether the cat picks by itself. */
  private isAuto = false;

  override init(): void {
    const { view } = this;
    const throttle = { throttle: THROTTLE };
    const flyByItself = args()?.CAT_ADVENTURE_ONE_KEY_FLY_OPEN_STAR ?? 600;
    view.btnAutoFly.visible = PlayerProxy.getCurPlayerProxy().highestStar >= flyByItself;
    view.onPick = (index) => this.isAuto || this.pick(index);
    view.btnStartAdventure.onClick(this, () => this.start(false), throttle);
    view.btnAutoFly.onClick(this, () => this.start(true), throttle);
    view.btnStop.onClick(this, () => this.setAuto(false), throttle);
    view.btnRun.onClick(this, this.goHome, throttle);
    view.targetimg.onClick(this, () => view.energy.canClaim && sendReqGetCostAward(view.targetimg), throttle);
    const { data } = catAdventure();
    if (data) this.show(data);
    notify('GET_CAT_ADVENTURE_DATA');
  }

  private show(data: CatAdventureData): void {
    const { view } = this;
    const { level, adventure_state } = data;
    if (level === 0) view.showBefore(data);
    else view.showLevel(data);
    // Level 0 is the ground and top() the end. If top() is 30, a pick is possible from level 1 to
    // 29, and only while the state is NORMAL.
    this.canPick = level > 0 && level < top() && adventure_state === AdventureState.NORMAL;
    if (adventure_state === AdventureState.FAIL) this.showEagle(data);
    else if (level >= top()) this.stop(data);
    else closeView(CatAdventureStopView);
    // The stop method has already ended automatic flight at the eagle and the top. This covers the
    // rest, such as level 0 after flying home, before a timer can be set.
    if (!this.canPick) this.setAuto(false);
    if (this.isAuto) clock.once(AUTO_MS, this, this.pickByItself);
    else statesGuideMgr.getInstance().triggerPossibleTask();
  }

  private start(isAuto: boolean): void {
    const { view } = this;
    if (amountIn(catAdventure().data?.activity_items, T.DRAGON_FLY) < 1) {
      tip(COPTER_NEEDED, 'not enough dragonfly');
      return tryPopFlashSale(ID);
    }
    notify('PLAY_EFFECT', 'ui_dog_walkdone');
    const begin = (data: CatAdventureData) => {
      notify('PLAY_EFFECT', 'game_cat_explorer_start');
      // The bag is brought up to date even if the page has gone meanwhile. Further down, setAuto
      // precedes show because show reads isAuto to set the first timer.
      syncItems(data.activity_items);
      if (view.destroyed) return;
      this.setAuto(isAuto);
      this.show(data);
    };
    sendFlight('cat_adventure/start_adventure', {}, begin, {
      hold: [view.btnStartAdventure, view.btnAutoFly],
      onRefused: reloadFlight,
    });
  }

  private pick(index: number): void {
    const { view } = this;
    const { level } = catAdventure().data ?? { level: 0 };
    if (!this.canPick) return;
    // Cleared before the request, so a second tap on a balloon does nothing. After a refusal it
    // stays false until reloaded data reaches show.
    this.canPick = false;
    LocalStorageMgr.set_cat_adventure_choose_index(index);
    const opened = (data: CatAdventureData) => {
      if (view.destroyed) return;
      const [won] = data.level_reward_list;
      const goOn = () => {
        this.isOpening = false;
        // Updates that arrived while isOpening was set were not drawn, so the current data is read
        // here instead of the reply.
        const now = catAdventure().data!;
        if (won) this.show(now);
        else this.stop(now);
      };
      this.isOpening = true;
      // The level is the one read before the request, to which these balloons belong. After a win
      // the page rests for 650 ms, after an eagle it goes on with a delay of 0.
      view.burst(index, balloonsOf(level, index, won?.type), data, () =>
        clock.once(won ? CLIMB_MS : 0, this, goOn),
      );
    };
    const onRefused = (refusal: Refusal) => {
      if (!view.destroyed) this.setAuto(false);
      reloadFlight(refusal);
    };
    sendFlight('cat_adventure/next_level', { level }, opened, { onRefused });
  }

  private readonly pickByItself = (): void => {
    // Stopping the automatic flight doesn't cancel a timer that is already running, so isAuto is
    // checked again when it fires.
    if (this.isAuto) this.pick(getRandomInt(0, BALLOONS - 1));
  };

  /** The player comes back to a flight that the eagle has stopped. */
  private showEagle(data: CatAdventureData): void {
    // showLevel has just closed the balloons, so this must come after it. The index is the one
    // pick stored, and the missing reward type means the eagle, as in pick.
    this.view.reveal(balloonsOf(data.level, LocalStorageMgr.get_cat_adventure_choose_index(), undefined));
    this.stop(data);
  }

  private stop(data: CatAdventureData): void {
    this.setAuto(false);
    const opened = (page: CatAdventureStopView) => {
      page.show(data);
      statesGuideMgr.getInstance().triggerPossibleTask();
    };
    openOverActivity(CatAdventureStopView, { keepsPlace: true, opened });
  }

  private setAuto(isAuto: boolean): void {
    this.isAuto = isAuto;
    this.view.btnStop.visible = isAuto;
    this.view.btnRun.visible = !isAuto;
  }

  private goHome(): void {
    const { btnRun } = this.view;
    if (!this.canPick) return;
    const confirm = Handler.once(btnRun, () => {
      this.canPick = false;
      sendReqRunAway(btnRun);
    });
    ShowMsg(getTextById(FLY_HOME_QUESTION), [getTextById(FLY_HOME)], confirm, null, '__msg_box_btn_run', 1);
  }
}
