/*
 * Holds the latest travel and album of each pet as the server's replies report them, and notifies
 * the views after a change. Queries replace whole records. Replies about a purchase, a departure
 * or a reward find the stored travel by pet and travel id and change it in place, so a query must
 * have stored that travel first.
 */
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { clock } from '#engine';
import { RewardState, TravelStatus } from './rules';
import type { PetTravel, TravelAlbum, TravelCondReply, TravelRewardReply, TravelStart } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    UPDATE_PET_TRAVEL_INFO: void;
    UPDATE_PET_TRAVEL_HISTORY: void;
    /** A travel condition was met. Its animation plays before the travel is redrawn. */
    UPDATE_PET_COND: TravelCondReply;
    SHOW_TRAVEL_REWARD: TravelRewardReply;
  }
}

/**
 * Time between UPDATE_PET_COND and the UPDATE_PET_TRAVEL_INFO that redraws the travel.
 */
const SHOW_MS = 600;

/** The travels of the home's pets, by pet. Responses about any travel but the current one are ignored. */
class Travels {
  private petTravelInfo: Record<string, PetTravel | undefined> = {};
  private albums: Record<string, TravelAlbum | undefined> = {};

  getOnePetTravelInfo(petId: string): PetTravel | undefined {
    return this.petTravelInfo[petId];
  }

  getOnePetTravelHistory(petId: string): TravelAlbum | undefined {
    return this.albums[petId];
  }

  /**
   * Needs both fields: after the reward is taken the status can still be RETURN_NOT_REWARD, as
   * showTravelReward changes just reward_state. An unknown pet gives false.
   */
  isRewardWaiting(petId: string): boolean {
    const travel = this.petTravelInfo[petId];
    return travel?.status === TravelStatus.RETURN_NOT_REWARD && travel.reward_state === RewardState.WAITING;
  }

  updateTravelInfo(travels: readonly PetTravel[]): void {
    // Pets missing from the reply keep their old record, and of two entries for one pet the last
    // stays.
    for (const travel of travels) this.petTravelInfo[travel.pet_id] = travel;
    notify('UPDATE_PET_TRAVEL_INFO');
  }

  updateTravelHistory(albums: readonly TravelAlbum[]): void {
    for (const album of albums) this.albums[album.pet_id] = album;
    notify('UPDATE_PET_TRAVEL_HISTORY');
  }

  updateStartTravel({ pet_id, travel_id, status, start_time, end_time }: TravelStart): void {
    const travel = this.current(pet_id, travel_id);
    if (!travel) return;
    Object.assign(travel, { status, start_time, end_time });
    notify('UPDATE_PET_TRAVEL_INFO');
  }

  updateTravelCond(reply: TravelCondReply): void {
    const travel = this.current(reply.pet_id, reply.travel_id);
    // Covers two cases at once: with no current travel the chain gives undefined, just as for a
    // condition the travel doesn't have.
    const condition = travel?.arrCond.find(({ cond_id }) => cond_id === reply.cond_id);
    if (!condition) return;
    condition.state = reply.state;
    notify('UPDATE_PET_COND', reply);
    clock.once(SHOW_MS, this, this.notifyTravel);
  }

  showTravelReward(reply: TravelRewardReply): void {
    const travel = this.current(reply.pet_id, reply.old_travel_id);
    if (travel) Object.assign(travel, { reward_state: RewardState.TAKEN, needSee: true });
    // Sent even when the travel is no longer the current one, so the reward still reaches whoever
    // shows it.
    notify('SHOW_TRAVEL_REWARD', reply);
  }

  /**
   * Compares ids because a query may have put the next travel in place before a late reply about
   * the old one arrives.
   */
  private current(petId: string, travelId: number): PetTravel | undefined {
    const travel = this.petTravelInfo[petId];
    return travel?.travel_id === travelId ? travel : undefined;
  }

  private notifyTravel(): void {
    notify('UPDATE_PET_TRAVEL_INFO');
  }
}

export const travels = perPlayer(() => new Travels());
