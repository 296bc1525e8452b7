/*
 * Keeps the latest state of both breed events and derives their yard buttons from it. `loadEvents`
 * asks the server for both, and the replies reach `knownEvents` through the feature's command. It
 * also schedules the check that announces the final breed to a player whose dogs qualify.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { getRunningScene } from '#core/scene/currentScene';
import { Now } from '#core/serverTime';
import { clock, storage } from '#engine';
import type { Entry } from '#scene/entries';
import { showInTurn } from '#scene/view/PopUpQueue';
import { PetQualificationScoreType } from '../model/enums';
import { PetManager } from '../model/PetManager';
import { reqQuerySuperBreedInfo } from './requests';
import { deadlineOf, isRunning } from './rules';
import { BreedEventType, type S2CSuperBreedInfo } from './wire';

const TIPS_SEEN = 'FINAL_BREED_TIPS';
const TIPS_DELAY = 500;

/** The latest known state of each event. */
export const knownEvents = perPlayer(() => new Map<BreedEventType, S2CSuperBreedInfo>());

/** Loads both events on entering the yard. */
export function loadEvents(): void {
  reqQuerySuperBreedInfo(false, false);
  reqQuerySuperBreedInfo(false, true);
  clock.once(TIPS_DELAY, getRunningScene(), checkFinalBreedTip);
}

/** An event's button, which shows while it runs. */
export function eventEntry(type: BreedEventType): Entry {
  // Looked up on each call, since the entries are built when the feature's module loads, before
  // any state is known.
  const event = () => knownEvents().get(type);
  return {
    // The button asks the server first, so the page opens with a fresh state.
    open: () => reqQuerySuperBreedInfo(true, type === BreedEventType.FINAL),
    isShown: () => isRunning(getGeneralConfig, event(), Now()),
    // `deadlineOf` counts in milliseconds, the entry in seconds.
    countdown: () => event() && deadlineOf(getGeneralConfig, event()!) / 1000,
    isLively: () => event()?.cur_breed_amounts === 0,
  };
}

/** Announces the final breed, once per device. */
function checkFinalBreedTip(): void {
  const count = getGeneralConfig('final_breed_pet/args')?.FINAL_BREED_OPEN ?? -1;
  const qualifies = PetManager.getInstance().isHasDog(count, PetQualificationScoreType.SSSSS, true);
  if (!qualifies || storage.get(TIPS_SEEN) === '1') return;
  const announce = () => {
    // Marked as seen when its turn comes, not when it is queued, so an announcement that never
    // showed is tried again.
    storage.set(TIPS_SEEN, '1');
    notify('SHOW_FINAL_BREED_TIPS');
  };
  showInTurn(announce, getRunningScene());
}
