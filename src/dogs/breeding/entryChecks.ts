import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { sendReqStartItemGuide } from '#hud/guide/requests';
import { statesGuideMgr } from '#hud/guide/tasks/statesGuideMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import { atOnce, type EntryChecks, entryChecks } from '#scene/entryChecks';
import { LogicStack } from '#scene/LogicStack';
import type { YardCheck } from '#scene/queueSteps';
import type { DevelopKind } from '../accessories/wire';
import { NewPetMessageHandler } from '../unlock/NewPetMessageHandler';

const QUEUE = 'PETPREED_SCENE_PRECHECK';

declare module '#core/Notifications' {
  interface Notifications {
    /** The yard has been entered: the summons may check whether they have opened. */
    IS_PET_ADVANCED_OPEN: void;
    IS_5S_SUMMON_OPEN: void;
    IS_4S_SUMMON_OPEN: void;
  }
}

/** The item guides whose first step leads to the yard. */
const GUIDES_TO_YARD = [10038, 10041];

/** The yard's own checks. One that only sends a notification is ended by name, with `LogicStack.removeStack`. */
export const ownYardChecks: EntryChecks['yard'] = {
  STOP_GUIDE: atOnce(() => notify('STOP_TRIGGER_GUIDE')),
  TRY_GET_FIRST_SHARE_PET: atOnce(() => notify('TRY_GET_FIRST_SHARE_PET')),
  IS_PET_ADVANCED_OPEN: atOnce(() => notify('IS_PET_ADVANCED_OPEN')),
  IS_5S_SUMMON_OPEN: atOnce(() => notify('IS_5S_SUMMON_OPEN')),
  IS_4S_SUMMON_OPEN: atOnce(() => notify('IS_4S_SUMMON_OPEN')),
  TRY_FIRST_PET_SHARE: () => notify('TRY_FIRST_PET_SHARE'),
  CHECK_PET_BANK_GUIDE: () => {
    notify('REQ_PET_BANK_INFO');
    notify('PET_BANK_GUIDE_CLICK');
  },
  NEW_PET_CHECK: atOnce(NewPetMessageHandler.sendQueryLockBreedPet),
  START_GUIDE: atOnce(() => {
    PlayerProxy.getCurPlayerProxy().firstCheck = false;
    notify('START_TRIGGER_GUIDE');
  }),
  CHECK_NEXT_ITEM_GUIDE: (end) => {
    const guide = statesGuideMgr.getInstance().curItemGuide;
    if (guide?.guide_index === 0 && GUIDES_TO_YARD.includes(guide.guide_id))
      sendReqStartItemGuide(1, guide.item_type);
    else end();
  },
};

/** The guide of dog development, which runs once for each open kind. Its feature replaces both members. */
export const developGuide = {
  kinds: (): readonly DevelopKind[] => [],
  check: (_kind: DevelopKind, end: () => void): void => end(),
};

const BEFORE_DEVELOPMENT: readonly YardCheck[] = [
  'STOP_GUIDE',
  'TRY_GET_FIRST_SHARE_PET',
  'IS_PET_ADVANCED_OPEN',
  'IS_5S_SUMMON_OPEN',
  'IS_4S_SUMMON_OPEN',
  'TRY_FIRST_PET_SHARE',
  'DOG_ACCESSORY_GUIDE',
];

const AFTER_DEVELOPMENT: readonly YardCheck[] = [
  'CHECK_PET_CLOTHES',
  'CHECK_PET_BANK_GUIDE',
  'OPEN_SERVER_GUIDE',
  'HAS_PET_LEVEL_GUIDE',
  'GUIDE_PET_HANDBOOK',
  'CHECK_STEAL_FOOD',
  'NEW_PET_CHECK',
  'POP_FLASH_SALE_GIFT',
  'START_GUIDE',
  'CHECK_PET_TICKETS',
  'CHECK_SUPER_BREED_INFO',
  'CHECK_NEXT_ITEM_GUIDE',
];

/** Queues the checks behind any that are left over. They start at the end of the frame, after the scene's own requests. */
export function petBreedScenePrecheck(scene: object): void {
  const add = (step: YardCheck, check = entryChecks.yard[step]) =>
    check && LogicStack.addStack(QUEUE, step, check);
  for (const step of BEFORE_DEVELOPMENT) add(step);
  for (const kind of developGuide.kinds())
    add(`COMMON_DOG_DEVELOP_GUIDE_${kind}`, (end) => developGuide.check(kind, end));
  for (const step of AFTER_DEVELOPMENT) add(step);
  clock.callLater(scene, () => LogicStack.triggerStack(QUEUE));
}
