/*
 * Builds the four guides of the cat's page from one factory, so they differ only in name, flag,
 * guide id and condition. Each condition is tested against the flight last stored from the server,
 * and a guide that starts sets its flag and announces its id.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { GuideTaskBase } from '#hud/guide/tasks/GuideTaskBase';
import type { GuideData } from '#player/Guides';
import { findView } from '#scene/view/openView';
import { CatAdventureView } from './CatAdventureView';
import { catAdventure } from './catAdventure';
import { AdventureState } from './enums';
import { amountIn } from './rules';
import type { CatAdventureData } from './wire';

/** From here on, the cat has something to lose. */
const HOME_HINT_HEIGHT = 60;

/** A guide that starts on the cat's page. The server sets its flag once the player has done what it explains. */
function guide(
  name: string,
  key: `guide_cat_adventure_${string}` & keyof GuideData,
  guideId: number,
  isDue: (flight: CatAdventureData) => boolean,
) {
  return class extends GuideTaskBase {
    static override readonly NAME = name;

    override initGuideData(): void {
      this.guideKey = key;
    }

    override canTrigger(): boolean {
      const { data } = catAdventure();
      // Before the first reply the flight is null, and without an open page there is no view; both
      // give false.
      return Boolean(findView(CatAdventureView)?.visible && data && isDue(data));
    }

    override startGuide(): void {
      // Set here at once, without waiting for the server to do it.
      this.guideData[key] = 1;
      notify('TRIGGER_GUIDE', guideId);
    }
  };
}

/**
 * The first guide also needs a copter, because starting a flight takes one; `amountIn` gives 0 if
 * the list has none.
 */
export const catGuides = [
  guide(
    'GuideCatAdventureStart',
    'guide_cat_adventure_start',
    10032,
    ({ level, activity_items }) => level === 0 && amountIn(activity_items, T.DRAGON_FLY) > 0,
  ),
  guide(
    'GuideCatAdventureClickBallon',
    'guide_cat_adventure_click_ballon',
    10033,
    ({ level }) => level === 1,
  ),
  guide(
    'GuideCatAdventureRunaway',
    'guide_cat_adventure_runaway',
    10034,
    ({ height }) => height === HOME_HINT_HEIGHT,
  ),
  guide(
    'GuideCatAdventureSkip',
    'guide_cat_adventure_skip',
    10035,
    ({ adventure_state }) => adventure_state === AdventureState.FAIL,
  ),
];
