import { getMediator } from '#scene/VexaMediator';
import type { MainControlMediator } from './MainControlMediator';
import type { MainControlView } from './MainControlView';

/** The running board's control bar, for tests and the tour. */
export const controlBar = (): MainControlView =>
  getMediator<MainControlMediator>('MainControlMediator')!.view;
