import type { MainFamilyView } from './MainFamilyView';

/** The content of one tab of the family's page. It lives as long as the page. */
export interface FamilyTab {
  /** The tab has been selected. */
  enter(): void;
}

/** Builds the battle tab's content into the page's `boxBattle`. The feature of the battles sets it. */
export const battleTab = {} as { create: (view: MainFamilyView) => FamilyTab };
