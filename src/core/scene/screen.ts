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

/** Screens wider than the design, on which pages fill the scene instead of standing in its middle. */
export function isWideScreen(): boolean {
  return stage.width / stage.height > maxUIWHRatio;
}
