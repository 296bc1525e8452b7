import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import { checkPerformanceLevelLow } from '#res/performanceLevel';
import type { BaseUIView, PageClass } from '#scene/view/BaseUIView';
import { VIEW_TYPE } from '#scene/view/viewTypes';

declare module '#core/Notifications' {
  interface Notifications {
    START_PLOT: void;
    SKIP_PLOT: void;
  }
}

/** The page of the story that newcomers see while the game loads. */
export interface OpeningStory extends BaseUIView {
  /** Before its start, and once it has been told. */
  isEnd(): boolean;
}

/** Its feature puts the page's class here; without one there is no story. */
export const openingStory: { Page: PageClass<OpeningStory> | null } = { Page: null };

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
