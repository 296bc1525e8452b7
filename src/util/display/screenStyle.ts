import { maxUIWHRatio } from '#core/scene/screen';
import { stage } from '#engine';

export enum UI_SCREEN_STYLE {
  wide_screen,
  long_screen,
  normal_screen,
}

/** The shape of the screen: pages place themselves differently on wide ones. */
export let UIScreenStyle = UI_SCREEN_STYLE.normal_screen;

/** Updates `UIScreenStyle`. Called at start-up and on every resize. */
export function getScreenStyle(): void {
  const ratio = stage.width / stage.height;
  if (ratio > maxUIWHRatio) UIScreenStyle = UI_SCREEN_STYLE.wide_screen;
  else if (ratio < maxUIWHRatio) UIScreenStyle = UI_SCREEN_STYLE.long_screen;
  else UIScreenStyle = UI_SCREEN_STYLE.normal_screen;
}
