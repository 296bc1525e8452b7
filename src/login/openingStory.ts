import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import { checkPerformanceLevelLow } from '#res/performanceLevel';
import type { BaseUIView } from '#scene/view/BaseUIView';
import { VIEW_TYPE } from '#scene/view/viewTypes';

declare module '#core/Notifications' {
  interface Notifications {
    START_PLOT: void;
    SKIP_PLOT: void;
  }
}

/** The page of the story that newcomers see while the game loads. */
export interface OpeningStory extends BaseUIView {
  /** True before the story starts and after it has finished. */
  isEnd(): boolean;
}

/** The story feature registers its page class here; without one, no story is shown. */
export const openingStory: { Page: (new () => OpeningStory) | null } = { Page: null };

/** Whether the player is new enough for the story, and the device good enough. */
export function isStoryDue(): boolean {
  const { views, star } = PlayerProxy.getCurPlayerProxy();
  return (
    views.viewShouldShow(VIEW_TYPE.NOVICE_PLOT) &&
    star === 0 &&
    ModuleSwitchMgr.isModuleOpen('STROY_SHOW_OPEN') &&
    !checkPerformanceLevelLow()
  );
}
