/*
 * Runs the sequence of a task's gift: the box opens, the items are shown, and once they are taken
 * the player's data is synced and the next step is chosen. The overlay stays covered from
 * `showHomeGiftLogic` until `afterGiftShow`, which also clears `liheAppear` and removes the light.
 * Both ways of showing items, the gift page and the general award pop-up, lead into that same
 * closing step through the `taken` callback.
 */
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import type { Notifications } from '#core/Notifications';
import { ANI_FRAME_INTERVAL, clock, Handler } from '#engine';
import { GuangXiaoView } from '#hud/widgets';
import { GameLogger } from '#log/GameLogger';
import { syncItems } from '#player/bag/syncItems';
import { LogicStack } from '#scene/LogicStack';
import { openView } from '#scene/view/openView';
import * as ui from '#ui/pages';
import { homeData } from '../../data/homeData';
import { getTaskInfo } from '../../tables/tasks';
import type { Boxes, Overlay } from '../Boxes';
import { openTasksInTurn } from '../tasks/openTasksInTurn';
import { HomeGiftView } from './HomeGiftView';

const LID_OFF_MS = 31 * ANI_FRAME_INTERVAL;
const GIFT_LAYER = 160;
const LIGHT_SCALE = 3;

/** Opens a finished task's gift box, shows what is in it, and leads on to the next task or area. */
export class GiftShow {
  /** True from the box's drop until its items have been taken. */
  liheAppear = false;
  private light: GuangXiaoView | null = null;

  constructor(
    private readonly view: Overlay,
    private readonly boxes: Boxes,
  ) {}

  showHomeGiftLogic({ taskId, reward, rewardType }: Notifications['SHOW_HOME_GIFT']): void {
    const { view } = this;
    this.liheAppear = true;
    this.boxes.cover(true);
    // Within an area, the next task loads while the player looks at the gift.
    if (!homeData().areaFinished) notify('REQ_NEXT_TASK');

    const box = view.addChild(new ui.game.home.liheUI());
    box.zOrder = 1;
    // Reward types 0 and 1 pick the first two openings, and other values fall back to the third.
    // The box destroys itself when its animation completes.
    ([box.ani1, box.ani2][rewardType] ?? box.ani3).once('complete', box, box.destroy).play();
    notify('PLAY_EFFECT', 'ui_gift_open');
    // The items come up on a timer and not on the animation's end, so they can appear while the
    // box is still playing.
    clock.once(LID_OFF_MS, view, () =>
      this.showHomeGiftItemLogic(reward, () => this.afterGiftShow(taskId, reward)),
    );
  }

  private showHomeGiftItemLogic(reward: ItemAmount[], taken: () => void): void {
    // The gift page has slots for two or three items. Another number is logged and goes to the
    // general pop-up, whose callback continues the sequence just the same.
    if (reward.length !== 2 && reward.length !== 3) {
      GameLogger.LogError(`Fatal error giftInfo length is neither 2 nor 3 ${reward.length}`);
      return notify('COMMON_GET_AWARD', { data: reward, callback: Handler.once(this.view, taken) });
    }
    const { view } = this;
    const light = view
      .addChild(new GuangXiaoView())
      .pos(view.width / 2, view.height / 2 - 40)
      .scale(LIGHT_SCALE);
    // The first light animation runs once and then hands over to a looping one, which lasts until
    // `afterGiftShow` destroys the light.
    light.guang3.once('complete', light, () => light.guang4.play(0, true)).play();
    this.light = light;
    notify('PLAY_EFFECT', 'ui_money_come');
    openView(HomeGiftView, {
      layer: GIFT_LAYER,
      opened: (page) => page.show(reward),
      // An ending of `'left'` skips `taken`, so no sync and no next step follow from it.
      ended: (how) => how !== 'left' && taken(),
    });
  }

  private afterGiftShow(taskId: number, reward: readonly ItemAmount[]): void {
    this.light?.destroy();
    this.liheAppear = false;
    this.boxes.cover(false);
    notify('REQ_SYNC_BASIC_INFO');
    syncItems(reward);
    LogicStack.removeStack('HOME_SCENE_PRECHECK', 'FIRST_GUIDE_REWARD');

    const { areaFinished, houseFinished } = homeData();
    // A finished area was left out of the early request in `showHomeGiftLogic`, so its next task
    // is asked for here, unless the house is finished as well.
    const next = areaFinished && !houseFinished ? 'REQ_NEXT_TASK' : 'TRY_OPEN_TASK_LIST';
    // A closing dialogue takes the next step along and sends it when it ends. Without one, the
    // step is started directly.
    const finishId = getTaskInfo(taskId)?.finishId;
    if (finishId) notify('TRIGGER_DIALOG', { mainId: String(finishId), endNotification: next });
    else if (next === 'TRY_OPEN_TASK_LIST') openTasksInTurn();
    else clock.once(100, this.view, () => notify(next));
  }
}
