/*
 * Runs a small story on stored data: an emergency is scheduled with a time, becomes current when
 * that time has come, and then waits for a choice. `update` has to be called repeatedly while the
 * pet travels, as nothing here sets a timer. The next emergency is scheduled by the choice, so an
 * unanswered one holds up the rest.
 */
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { ResManager } from '#res/ResManager';
import { pickOne } from '#util/random';
import {
  getPetTravelSpecific,
  setToCurEmergency,
  type TravelEmergencies,
  updateChoice,
  updateNextEmergency,
} from '#util/storage/petTravels';
import type { PetSystemView } from '../page/PetSystemView';
import { travels } from './Travels';
import { getTravelEmergencyTextConfig, getTravelTaskConfig, type TravelTaskRow } from './tables';
import type { PetTravel } from './wire';

/** News from the road, each with two choices. They exist only on the device, and change nothing but the story. */
export class Emergencies {
  /**
   * A button's index is the number of its choice, in the stored data as well as in `arrChoices`.
   */
  private readonly buttons;

  constructor(private readonly page: PetSystemView) {
    this.buttons = [page.btnEmergencyChoice1, page.btnEmergencyChoice2];
    for (const [choice, button] of this.buttons.entries())
      button.onClick(page, () => this.onBtnEmergencyClick(choice));
  }

  /** Schedules a travel's first emergency, makes a due one current, and shows the current one. */
  update(travel: PetTravel, task: TravelTaskRow): void {
    // Read again for `show`, because the steps between may have changed the stored data.
    const read = () => getPetTravelSpecific(travel.pet_id, travel.travel_id);
    const { emergencyCnt, curEmergencyId, nextEmergencyId, nextEmergencyTime } = read();
    if (emergencyCnt === 0) scheduleNext(travel, task);
    else if (curEmergencyId !== nextEmergencyId && nextEmergencyTime <= Now() / 1000)
      setToCurEmergency(travel.pet_id, travel.travel_id);
    this.show(read());
  }

  private show({ curEmergencyId, choice }: TravelEmergencies): void {
    const { page } = this;
    const row = getTravelEmergencyTextConfig()[curEmergencyId];
    page.boxEmergency.visible = row !== undefined;
    if (!row) return;
    page.imgEmergency.skin = ResManager.getResDir(row.cIcon);
    page.labelEmergency.text = row.cText;
    // A negative choice means that none was made: it finds no entry, so the outcome stays blank
    // and the buttons are offered.
    page.labelOutcome.text = row.arrChoices[choice]?.cOutcome ?? '';
    for (const [i, button] of this.buttons.entries()) {
      button.visible = choice < 0;
      button.label = row.arrChoices[i]?.cLabel ?? '';
    }
  }

  private onBtnEmergencyClick(choice: number): void {
    // The buttons are visible only with an emergency on display, so there is a travel and its
    // task.
    const travel = travels().getOnePetTravelInfo(this.page.petId)!;
    scheduleNext(travel, getTravelTaskConfig()[travel.travel_id]!);
    updateChoice(travel.pet_id, travel.travel_id, choice);
    notify('PLAY_EFFECT', 'common_click');
    notify('UPDATE_PET_TRAVEL_INFO');
  }
}

function scheduleNext({ pet_id, travel_id }: PetTravel, task: TravelTaskRow): void {
  const { emergencyCnt, emergencyIds } = getPetTravelSpecific(pet_id, travel_id);
  // Nothing is stored once the task's maximum is reached or the draw finds no candidate, and the
  // story ends with the current emergency.
  const next = emergencyCnt < task.iMaxEmergencyTime && generateEmergency(emergencyIds, task);
  if (next) updateNextEmergency(pet_id, travel_id, next.nextEmergencyId, next.nextEmergencyTime);
}

/** Draws an emergency that hasn't been scheduled yet, and its time in server seconds. */
function generateEmergency(
  scheduled: readonly number[],
  { arrEmergencies, arrInteractDuration }: TravelTaskRow,
) {
  // Leaves out those already scheduled, so none comes twice in a travel.
  const candidates = arrEmergencies.filter((id) => !scheduled.includes(id));
  if (candidates.length === 0) return null;
  const nextEmergencyId = pickOne(candidates);
  const [shortest = 0, longest = 0] = arrInteractDuration;
  // A duration of [10, 30] and a draw of 0.5 give 20 minutes, so 1200 seconds from now.
  const minutes = shortest + Math.random() * (longest - shortest);
  return { nextEmergencyId, nextEmergencyTime: Now() / 1000 + Math.floor(minutes * 60) };
}
