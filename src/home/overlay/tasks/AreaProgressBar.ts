import { GOAL, TOO_MANY_POINTS } from '#config/TextId';
import { getTextById } from '#config/texts';
import { type Image, type Timeline, tween } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { ResManager } from '#res/ResManager';
import { homeData } from '../../data/homeData';
import { getAreaProgress, getPointProgress } from '../../data/progress';
import { areaOfTask, houseOfTask } from '../../data/rules';
import type { Overlay } from '../Boxes';
import { GIFT_ICONS } from './taskRows';

const GROW_MS = 800;
const POINT_STEP = 34;

/** Shows how far the player is from the area's next gift, and how many of its gifts they have reached. */
export class AreaProgressBar {
  private growth: Timeline | null = null;

  constructor(private readonly view: Overlay) {}

  /** The bar's value. Setting it moves the percentage and the light too. */
  get taskProgressValue(): number {
    return this.view.progressBar.value;
  }
  set taskProgressValue(value: number) {
    const { progressBar, progressLabel, progressLight } = this.view;
    progressBar.value = value;
    progressLabel.text = `${(value * 100).toFixed(1)} %`;
    progressLight.x = progressBar.x + value * progressBar.width;
  }

  /** A higher value is reached slowly, unless `initime` is set. */
  updateProgress(initime = false): void {
    const { view } = this;
    const home = homeData();
    const taskId = home.shownTaskId;
    if (!view.progress.visible) return;
    // The loaded area may be that of a mansion while an ordinary house is shown, or the reverse.
    if (!home.areaAlltasks.includes(taskId)) home.setAreaData(houseOfTask(taskId), areaOfTask(taskId));
    const { curCount, maxCount, rewardType } = getAreaProgress(home);
    const value = maxCount > 0 ? curCount / maxCount : 0;
    view.target_label.text = `${getTextById(GOAL)}${curCount}/${maxCount}`;
    view.gift.skin = ResManager.getResDir(GIFT_ICONS[rewardType]);
    this.updatePointProgress();

    this.growth?.destroy();
    view.progressLight.visible = !initime && value > this.taskProgressValue;
    if (view.progressLight.visible) this.slowChangeProgress(value);
    else this.taskProgressValue = value;
  }

  private slowChangeProgress(taskProgressValue: number): void {
    const { view } = this;
    this.growth = tween(this as AreaProgressBar, { taskProgressValue }, GROW_MS, undefined, view);
    this.growth.once('complete', view, () => {
      view.progressLight.visible = false;
    });
  }

  private updatePointProgress(): void {
    const { points } = this.view;
    const { curCount = 0, maxCount = 0 } = getPointProgress(homeData()) ?? {};
    if (maxCount > points.children.length) return GameLogger.LogError(getTextById(TOO_MANY_POINTS));
    points.pivotX = (maxCount * POINT_STEP) / 2;
    for (const index of points.children.keys()) {
      const point = points.getChildAt<Image>(index)!;
      point.visible = index < maxCount;
      point.skin = `game/home/img_point0${index < curCount ? 1 : 2}.png`;
    }
  }
}
