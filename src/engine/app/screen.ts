import { DESIGN_HEIGHT, DESIGN_WIDTH } from '../designSize';
import type { ScreenSize } from '../host/Host';

/**
 * `full`: the stage has the screen's size. `fit`: the whole design area is visible, scaled and centred. `portrait`:
 * `full` on upright screens; on wider ones `fit` with a margin, so that the page can frame the game.
 */
export type ScreenMode = 'full' | 'fit' | 'portrait';

/** The widest upright screen (width / height): a tablet. */
const WIDEST_UPRIGHT = 0.8;
/** The fraction of a wide screen's height that the framed stage takes. */
const FRAMED_HEIGHT = 0.95;

/** Where the stage lies on the screen, in host pixels. */
export const screen = { left: 0, top: 0, width: DESIGN_WIDTH, height: DESIGN_HEIGHT, scale: 1 };

/** Fits the stage to a screen and returns its size in stage units. */
export function fitScreen(
  { width, height }: ScreenSize,
  mode: ScreenMode,
): { width: number; height: number } {
  if (mode === 'full' || (mode === 'portrait' && width / height < WIDEST_UPRIGHT)) {
    Object.assign(screen, { left: 0, top: 0, width, height, scale: 1 });
    return { width, height };
  }
  const usable = mode === 'portrait' ? Math.floor(height * FRAMED_HEIGHT) : height;
  const scale = Math.min(width / DESIGN_WIDTH, usable / DESIGN_HEIGHT);
  screen.scale = scale;
  screen.width = DESIGN_WIDTH * scale;
  screen.height = DESIGN_HEIGHT * scale;
  screen.left = Math.round((width - screen.width) / 2);
  screen.top = Math.round((height - screen.height) / 2);
  return { width: DESIGN_WIDTH, height: DESIGN_HEIGHT };
}

/** Converts a screen point to stage units. */
export function toStage(x: number, y: number): { x: number; y: number } {
  return { x: (x - screen.left) / screen.scale, y: (y - screen.top) / screen.scale };
}
