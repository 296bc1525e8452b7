import { notify } from '#core/GameFacade';
import type { Feature } from '#scene/Feature';
import { hasWalkedToday } from './lastWalk';
import { WalkingDogCommand } from './WalkingDogCommand';

/** The daily one-stroke puzzle: a walk with a dog. */
export const walkingPuzzle: Feature = {
  commands: [WalkingDogCommand],
  entries: { walkdog: { open: () => notify('REQ_QUESTION'), badge: () => !hasWalkedToday() } },
};
