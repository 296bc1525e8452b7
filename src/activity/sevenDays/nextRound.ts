import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { clock } from '#engine';
import { showInTurn } from '#scene/view/PopUpQueue';
import type { DialogTrigger } from '#scene/view/ViewCommand';
import { dogChoices, RoundDog, type SevenDaysRecord } from './wire';

const PAUSE_MS = 1000;

/** The dog that the player has picked for the next round. */
export const nextDog = perPlayer(() => ({ kind: RoundDog.POODLE }));

/** After a finished round, lets the player pick the dog of the next one. The end of the story starts that round. */
export function offerNextRound(record: SevenDaysRecord | undefined): void {
  if (getModuleSwitch('REPEAT_SEVEN_REWARD_OPEN') !== 1) return;
  if (!record?.reward_lst.every(({ state }) => state === CLAIM_STATE.CLAIMED)) return;
  const story = storyAfter(record.pet_types);
  if (story) clock.once(PAUSE_MS, nextDog(), startStory, story);
}

function startStory(story: DialogTrigger): void {
  showInTurn(() => notify('TRIGGER_DIALOG', story));
}

function storyAfter(had: readonly RoundDog[]): DialogTrigger | undefined {
  const hasPoodle = had.includes(RoundDog.POODLE);
  const endNotification = 'REQ_SEVENDAY_START_NEXT_REWARD';
  const choices = dogChoices(had).map((kind) => () => {
    nextDog().kind = kind;
  });
  if (had.length === 1) return { mainId: '30204', bindChoice: { 3: choices }, endNotification, args: true };
  if (had.length === 2)
    return { mainId: hasPoodle ? '30213' : '30212', bindChoice: { 1: choices }, endNotification, args: true };
  if (had.length > 3) return undefined;
  // The last dog is the one that is missing.
  if (!hasPoodle) return { mainId: '30214', endNotification };
  return { mainId: had.includes(RoundDog.CORGI) ? '30211' : '30215', endNotification };
}
