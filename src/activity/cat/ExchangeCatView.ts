/*
 * Shows how far the exchange has come and plays its scenes. On opening, it puts in the fish
 * already given and, if there are enough, goes on to the scene with the cat. The reward of a task
 * flies from its box to the row, and the caller hears when the last fish has landed.
 * show_getCatBox clears the window and offers the button, and celebrate plays the ending. The view
 * sends no claims itself; tasks and rewards are handed to its methods.
 */
import { getAchieveContentConfig } from '#config/achievements';
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { GameLanguage } from '#config/GameLanguage';
import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import { CAT_WANTS_FISH, FISH_TIMES } from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { createSkeletonByResurl } from '#res/animation/createSkeleton';
import { ResManager } from '#res/ResManager';
import { centreIn, pointIn } from '#ui/fly/pointIn';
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
/**
 * This isn't passed on with FLY_IMG, so the moment at which a fish appears in the row is timed
 * here alone.
 */
const FLIGHT_MS = 900;
const FLIGHT_GAP_MS = 250;

/**
 * The number is the amount of fish in a reward, so each amount in a RewardList needs an icon of
 * its own.
 */
const fishIcon = (count: number) => `home/petsystem/icon_fish0${count}.png`;

/** The cat, the fish that it has been given, and the tasks that bring more. With enough of them, it can be taken home. */
export class ExchangeCatView extends ui.game.home.ExchangeCatUI {
  static readonly mediator = ExchangeCatViewMediator;

  private readonly cat = createSkeletonByResurl('ani/petAni/CatAnim/gray/huimao.sk', this.banner_bg);
  /** Includes those that are still in flight. */
  private fishGiven = 0;

  override init(): void {
    const { width, height } = this.banner_bg;
    // In the layout's box of 604 by 387, this is about 201 and 290.
    this.cat.pos(width / 3, height * 0.75).scale(CAT_SCALE);
    this.cat.play(0, true, WAIT);
    this.tipsText.getChildByName('text').text = GameLanguage.getFormatTextByTextID(CAT_WANTS_FISH, {
      num: fishNeeded(),
    });
    this.showFish();
    super.init();
  }

  override openComplete(): void {
    // Covers a visit that begins with enough fish, when no landing would bring up the scene.
    if (canGetCat()) this.show_getCatBox();
  }

  override playOpenSound(): void {
    notify('PLAY_EFFECT', 'ui_menu_open');
  }

  override playCloseSound(): void {
    notify('PLAY_EFFECT', 'ui_menu_close');
  }

  showFish(): void {
    // The loop shows fish but hides none, so it relies on a count that doesn't fall while the view
    // is open.
    this.fishGiven = fishCount();
    for (let i = 0; i < this.fishGiven; i++) this.fishAt(i).visible = true;
  }

  boxReward(task: FishTask) {
    // The values of FishTask have to match the numbers in the layout, boxReward1 to boxReward3.
    return this[`boxReward${task}`];
  }

  showTaskList(tasks: Readonly<Record<string, ExchangeTask>>): void {
    // The keys don't matter, as a task carries its own type. Two of the same type would write to
    // the same box.
    for (const task of Object.values(tasks)) this.showTask(task);
  }

  /** Lets the fish of a task fly to their places in the row. */
  showRewardAnim(task: FishTask, count: number, landed: () => void): void {
    const { x: startX, y: startY } = centreIn(this, this.boxReward(task));
    const look = { itemScale: 1, offScaleX: 2, offScaleY: 2, fadeScale: 0.2, resUrl: fishIcon(1) };
    // Takes the places before anything flies, so a second reward that starts meanwhile gets the
    // next ones. With 4 given and a count of 2, these are fish04 and fish05, and fishGiven becomes
    // 6.
    const places = Array.from({ length: count }, () => this.fishAt(this.fishGiven++));
    for (const [i, place] of places.entries()) {
      const { x: destX, y: destY } = pointIn(this, place);
      const flight = { parent: this, itemNum: 1, startX, startY, destX, destY, ...look };
      clock.once(1 + i * FLIGHT_GAP_MS, this, () => notify('FLY_IMG', flight));
      // The first fish appears after 900 ms, the second after 1150, and so on.
      clock.once(FLIGHT_MS + i * FLIGHT_GAP_MS, this, () => {
        place.visible = true;
        notify('PLAY_EFFECT', 'ui_exchange_cat_fish_appear');
        // The last fish reports for the whole reward, so the count has to be at least 1 for landed
        // to be called.
        if (i === count - 1) landed();
      });
    }
  }

  /** The cat has had enough: everything else makes way for it. */
  show_getCatBox(): void {
    // The button appears when lingqu1 has finished, so the scene isn't played again after that.
    if (this.getCatBtn.visible) return;
    this.cat.play(0, true, HAPPY);
    // Faded parts could still be tapped until they are hidden, so the view takes no input during
    // the animation.
    this.disabled = true;
    this.lingqu1.play().once('complete', this, () => {
      this.disabled = false;
      for (const part of [this.bg, this.fishes, this.boxTasks, this.tipsText, this.btnClose])
        part.visible = false;
      this.getCatBtn.visible = true;
    });
  }

  /** Jumps for joy. */
  celebrate(): void {
    // Goes first, so that it can't be tapped again during the jump.
    this.getCatBtn.visible = false;
    this.cat.play(0, false, ADOPTED);
    this.lingqu2.play();
  }

  /** The place of a fish. Those that don't fit into the row share the last one. */
  private fishAt(index: number) {
    // The cast only satisfies the type of the names. At run time, index 3 gives fish03 and index
    // 12 gives fish09.
    return this.fishes.getChildByName(`fish0${Math.min(index, PLACES - 1) as 0}`);
  }

  private showTask({ task_type, task_id, reward_type, cur_data }: ExchangeTask): void {
    const row = getExchangeCatInfoConfig()[task_type];
    // A type without a row in the config is skipped, and its box stays hidden as in the layout.
    if (!row) return;
    const box = this.boxReward(task_type);
    const part = box.getChildByName.bind(box);
    const [isOpen, isReady] = [reward_type === CLAIM_STATE.NOT_REACHED, reward_type === CLAIM_STATE.READY];
    // For an open task, the invite button takes the place of the paw, provided that invitations
    // are switched on.
    const canInvite = isOpen && task_type === FishTask.INVITATIONS && getModuleSwitch('INVITE_OPEN') > 0;
    box.visible = true;
    part('imgNotReceived').visible = isOpen && !canInvite;
    part('labelCanGet').visible = isOpen;
    part('imgReceivable').visible = part('labelClickGet').visible = isReady;
    part('imgReceived').visible = reward_type === CLAIM_STATE.CLAIMED;
    part('inviteBtn').visible = canInvite;

    const fish = row.RewardList[task_id]!;
    part('imgGoods').skin = ResManager.getResDir(fishIcon(fish));
    part('labelNum').text = getTextById(FISH_TIMES) + fish;
    // task_id is the position in both lists, so a stage's reward and its condition have to stand
    // at the same index.
    const goal = getAchieveContentConfig()[row.ConditionList[task_id]!]?.iThreshold;
    // Stars show their progress, such as 120/220, while the other tasks name just the goal.
    const cnt = task_type === FishTask.STARS ? `${cur_data}/${goal}` : goal;
    // Both labels get the same words, and one of them is shown. Without a goal they stay empty, so
    // that no undefined gets into the text.
    part('labelDesc').text = part('labelDescReceived').text = goal ? renderText(row.Desc, { cnt }) : '';
    // The button leaves less room for the words.
    part('labelDescReceived').visible = isReady || canInvite;
    part('labelDesc').visible = !part('labelDescReceived').visible;
  }
}
