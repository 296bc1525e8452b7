import { getRunningScene } from '#core/scene/currentScene';
import type { SceneEnum } from '#core/scene/SceneEnum';
import type { GuideData } from '#player/Guides';
import { PlayerProxy } from '#player/PlayerProxy';

/** A guide that tests its own condition. It is done once its flag in the player's `guideData` is set. */
export class GuideTaskBase {
  static readonly NAME: string = '';

  guideKey: keyof GuideData | '' = '';

  get guideData(): GuideData {
    return PlayerProxy.getCurPlayerProxy().guides.guideData;
  }

  /** For subclasses: sets `guideKey`. */
  initGuideData(): void {}

  hasBeenComplete(): boolean {
    return this.guideKey === '' || this.guideData[this.guideKey] >= 1;
  }

  /** For subclasses: the condition, such as `return this.meets(guidedataEqZero, overStar(60)) && isPageOpen()`. */
  canTrigger(): boolean {
    return false;
  }

  /** For subclasses: usually sends `TRIGGER_GUIDE`. */
  startGuide(): void {}

  /** For subclasses: the task has been forgotten. */
  remove(): void {}

  /** Tests the preconditions in order, up to the first that fails. */
  protected meets(...preconditions: Precondition[]): boolean {
    return preconditions.every((holds) => holds(this));
  }
}

export type Precondition = (task: GuideTaskBase) => boolean;

export const guidedataEqZero: Precondition = ({ guideKey, guideData }) =>
  guideKey !== '' && guideData[guideKey] === 0;

export function onlyInScene(sceneType: SceneEnum): Precondition {
  return () => getRunningScene()?.sceneType === sceneType;
}

export function overStar(star: number): Precondition {
  return () => PlayerProxy.getCurPlayerProxy().highestStar >= star;
}
