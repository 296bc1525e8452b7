import type { Button } from '#engine';
import type { MainFamilyView } from './MainFamilyView';

/** The content of one tab of the family's page. It lives as long as the page. */
export interface FamilyTab {
  /** The tab has been selected. */
  enter(): void;
}

/** What the feature of the battles adds to the family's page. */
export const battleTab = {} as {
  /** Connects the ways into the tab: its button, and the hall's. */
  bindEntries(view: MainFamilyView, hallButton: Button): void;
  /** Builds the tab's content into the page's `boxBattle`. */
  create(view: MainFamilyView): FamilyTab;
};
