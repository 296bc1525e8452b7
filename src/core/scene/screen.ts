import { DESIGN_HEIGHT, DESIGN_WIDTH, stage } from '#engine';

/** The largest aspect ratio (width / height) at which the design width still fills the stage. */
export const maxUIWHRatio = DESIGN_WIDTH / DESIGN_HEIGHT;

/** Stage units for one design unit. */
export function getUIScale(): number {
  return Math.min(stage.width, stage.height * maxUIWHRatio) / DESIGN_WIDTH;
}

/** Screens at least twice as high as wide keep a band at the top clear for the notch. */
export function isTallScreen(): boolean {
  return stage.height / stage.width >= 2;
}

export enum UI_SCREEN_STYLE {
  wide_screen,
  long_screen,
  normal_screen,
}

/** The stage's shape, compared with the design's. */
export function getScreenStyle(): UI_SCREEN_STYLE {
  const ratio = stage.width / stage.height;
  if (ratio === maxUIWHRatio) return UI_SCREEN_STYLE.normal_screen;
  return ratio > maxUIWHRatio ? UI_SCREEN_STYLE.wide_screen : UI_SCREEN_STYLE.long_screen;
}

/** Screens wider than the design, on which pages fill the scene instead of standing in its middle. */
export function isWideScreen(): boolean {
  return getScreenStyle() === UI_SCREEN_STYLE.wide_screen;
}
