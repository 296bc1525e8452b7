import { getAchieveContentConfig } from '#config/achievements';
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { GameLanguage } from '#config/GameLanguage';
import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import { CAT_WANTS_FISH, FISH_TIMES } from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { type Button, clock } from '#engine';
import { createSkeletonByResurl } from '#res/animation/createSkeleton';
import { ResManager } from '#res/ResManager';
import { centreIn } from '#ui/fly/pointIn';
import * as ui from '#ui/pages';
import { renderText } from '#util/text/renderText';
import { canGetCat, fishCount, fishNeeded } from './cat';
import { ExchangeCatViewMediator } from './ExchangeCatViewMediator';
import { getExchangeCatInfoConfig } from './tables';
import { type ExchangeTask, FishTask } from './wire';

/** The cat's animations. */
const [WAIT, HAPPY, ADOPTED] = [1, 2, 3];
const CAT_SCALE = 0.7;
/** The most fish that the row shows. */
const PLACES = 10;
const FLIGHT_MS = 900;
const FLIGHT_GAP_MS = 250;

const fishIcon = (count: number) => `home/petsystem/icon_fish0${count}.png`;

/** The cat, the fish that it has been given, and the tasks that bring more. With enough of them, it can be taken home. */
export class ExchangeCatView extends ui.game.home.ExchangeCatUI {
  static readonly mediator = ExchangeCatViewMediator;

  private readonly cat = createSkeletonByResurl('ani/petAni/CatAnim/gray/huimao.sk', this.banner_bg);
  private fishShown = 0;

  override init(): void {
    const { width, height } = this.banner_bg;
    this.cat.pos(width / 3, height * 0.75).scale(CAT_SCALE);
    this.cat.play(0, true, WAIT);
    this.tipsText.getChildByName('text').text = GameLanguage.getFormatTextByTextID(CAT_WANTS_FISH, {
      num: fishNeeded(),
    });
    this.showFish(fishCount());
    this.lingqu1.on('complete', this, () => {
      this.disabled = false;
    });
    super.init();
  }

  override openComplete(): void {
    if (canGetCat()) this.show_getCatBox();
  }

  override playOpenSound(): void {
    notify('PLAY_EFFECT', 'ui_menu_open');
  }

  override playCloseSound(): void {
    notify('PLAY_EFFECT', 'ui_menu_close');
  }

  showTaskList(
    tasks: Readonly<Record<string, ExchangeTask>>,
    claim: (task: FishTask, button: Button) => void,
    invite: () => void,
  ): void {
    for (const task of Object.values(tasks)) this.showTask(task, claim, invite);
  }

  /** Lets the fish of a task fly to their places in the row. */
  showRewardAnim(task: FishTask, count: number, landed: () => void): void {
    const { x: startX, y: startY } = centreIn(this, this.boxReward(task));
    const first = this.fishShown;
    for (let i = 0; i < count; i++) {
      const place = this.fishes.getChildByName(`fish0${Math.min(first + i, PLACES - 1) as 0}`);
      const { x: destX, y: destY } = centreIn(this, place);
      const way = { startX, startY, destX, destY };
      const look = { itemScale: 1, offScaleX: 2, offScaleY: 2, fadeScale: 0.2, resUrl: fishIcon(1) };
      clock.once(1 + i * FLIGHT_GAP_MS, this, () =>
        notify('FLY_IMG', { parent: this, itemNum: 1, ...way, ...look }),
      );
      clock.once(FLIGHT_MS + i * FLIGHT_GAP_MS, this, () => {
        this.showFish(first + i + 1);
        notify('PLAY_EFFECT', 'ui_exchange_cat_fish_appear');
        if (i === count - 1) landed();
      });
    }
  }

  /** The cat has had enough: everything else makes way for it. */
  show_getCatBox(): void {
    if (this.getCatBtn.visible) return;
    this.cat.play(0, true, HAPPY);
    this.disabled = true;
    this.lingqu1.play();
    this.lingqu1.once('complete', this, () => {
      for (const part of [this.bg, this.fishes, this.boxTasks, this.tipsText, this.btnClose])
        part.visible = false;
      this.getCatBtn.visible = true;
    });
  }

  /** Jumps for joy. */
  celebrate(): void {
    this.getCatBtn.visible = false;
    this.cat.play(0, false, ADOPTED);
    this.lingqu2.play();
  }

  private boxReward(task: FishTask) {
    return this[`boxReward${task}`];
  }

  private showFish(count: number): void {
    this.fishShown = count;
    for (let i = 0; i < PLACES; i++) this.fishes.getChildByName(`fish0${i as 0}`).visible = i < count;
  }

  private showTask(
    { task_type, task_id, reward_type, cur_data }: ExchangeTask,
    claim: (task: FishTask, button: Button) => void,
    invite: () => void,
  ): void {
    const row = getExchangeCatInfoConfig()[task_type];
    if (!row) return;
    const box = this.boxReward(task_type);
    const part = box.getChildByName.bind(box);
    const [isOpen, isReady] = [reward_type === CLAIM_STATE.NOT_REACHED, reward_type === CLAIM_STATE.READY];
    const canInvite = isOpen && task_type === FishTask.INVITATIONS && getModuleSwitch('INVITE_OPEN') > 0;
    box.visible = true;
    part('imgNotReceived').visible = isOpen && !canInvite;
    part('labelCanGet').visible = isOpen;
    part('imgReceivable').visible = part('labelClickGet').visible = isReady;
    part('imgReceived').visible = reward_type === CLAIM_STATE.CLAIMED;
    part('inviteBtn').visible = canInvite;
    part('inviteBtn').onClick(this, invite, { throttle: 1000 });
    const button = part('imgReceivable');
    button.onClick(this, () => claim(task_type, button));

    const fish = row.RewardList[task_id]!;
    part('imgGoods').skin = ResManager.getResDir(fishIcon(fish));
    part('labelNum').text = getTextById(FISH_TIMES) + fish;
    const goal = getAchieveContentConfig()[row.ConditionList[task_id]!]?.iThreshold;
    const cnt = `${cur_data}/${goal}`;
    part('labelDesc').text = part('labelDescReceived').text = goal ? renderText(row.Desc, { cnt }) : '';
    // The button leaves less room for the words.
    part('labelDescReceived').visible = isReady || canInvite;
    part('labelDesc').visible = !part('labelDescReceived').visible;
  }
}
