import { DESIGN_HEIGHT, DESIGN_WIDTH } from '../designSize';
import type { ScreenSize } from '../host/Host';

/** `full`: the stage has the screen's size. `fit`: the whole design area is visible, scaled and centred. */
export type ScreenMode = 'full' | 'fit';

/** Where the stage lies on the screen, in host pixels. */
export const screen = { left: 0, top: 0, width: DESIGN_WIDTH, height: DESIGN_HEIGHT, scale: 1 };

/** Fits the stage to a screen and returns its size in stage units. */
export function fitScreen(
  { width, height }: ScreenSize,
  mode: ScreenMode,
): { width: number; height: number } {
  if (mode === 'full') {
    Object.assign(screen, { left: 0, top: 0, width, height, scale: 1 });
    return { width, height };
  }
  const scale = Math.min(width / DESIGN_WIDTH, height / DESIGN_HEIGHT);
  screen.scale = scale;
  screen.width = DESIGN_WIDTH * scale;
  screen.height = DESIGN_HEIGHT * scale;
  screen.left = (width - screen.width) / 2;
  screen.top = (height - screen.height) / 2;
  return { width: DESIGN_WIDTH, height: DESIGN_HEIGHT };
}

/** Converts a screen point to stage units. */
export function toStage(x: number, y: number): { x: number; y: number } {
  return { x: (x - screen.left) / screen.scale, y: (y - screen.top) / screen.scale };
}
