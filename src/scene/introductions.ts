import { getRunningScene } from '#core/scene/currentScene';

/** The last scene in which a feature was introduced. */
let introducedIn: object | null = null;

/** Whether this visit to the scene may still introduce a new feature. One is enough: the others wait for the next visit. */
export const mayIntroduce = (): boolean => introducedIn !== getRunningScene();

/** Call it when an introduction opens. */
export function countIntroduction(): void {
  introducedIn = getRunningScene();
}
