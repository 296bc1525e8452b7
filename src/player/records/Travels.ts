/*
 * Holds each pet's latest travel and album, and turns server replies into changes to them and
 * notifications. `updateTravelInfo` has to store a travel first, because the replies for a start,
 * a condition or a reward only modify a stored one. They find it through `current`, which compares
 * travel ids, so a late reply can't alter the travel that replaced its own.
 */
import { notify } from '#core/GameFacade';
import { clock } from '#engine';

declare module '#core/Notifications' {
  interface Notifications {
    UPDATE_PET_TRAVEL_INFO: void;
    UPDATE_PET_TRAVEL_HISTORY: void;
    /** A travel condition was met. Its animation plays before the travel is redrawn. */
    UPDATE_PET_COND: TravelCondReply;
    SHOW_TRAVEL_REWARD: TravelRewardReply;
  }
}

/** A pet's current travel. */
export interface PetTravel {
  pet_id: string;
  travel_id: number;
  /** 1 away, 2 back. */
  status: number;
  /** Server seconds. */
  start_time: number;
  end_time: number;
  /** 1 claimable, 2 claimed. */
  reward_state: number;
  /** The reward was just claimed, and the page should show it. */
  needSee?: boolean;
  arrCond: { cond_id: number; state: number }[];
  place_id: number;
  text_id: number;
  travel_cnt: number;
}

/** Where a pet has been. */
export interface TravelAlbum {
  pet_id: string;
  travel_list: readonly { travel_id: number; place_id: number; text_id: number; end_time: number }[];
}

export type TravelStart = Pick<PetTravel, 'pet_id' | 'travel_id' | 'status' | 'start_time' | 'end_time'>;

export interface TravelCondReply {
  pet_id: string;
  travel_id: number;
  cond_id: number;
  state: number;
}

export interface TravelRewardReply {
  pet_id: string;
  old_travel_id: number;
}

const SHOW_MS = 600;

/** The travels of the home's pets, by pet. Responses about any travel but the current one are ignored. */
export class Travels {
  petTravelInfo: Record<string, PetTravel | undefined> = {};
  private albums: Record<string, TravelAlbum | undefined> = {};

  getOnePetTravelInfo(petId: string): PetTravel | undefined {
    return this.petTravelInfo[petId];
  }

  getOnePetTravelHistory(petId: string): TravelAlbum | undefined {
    return this.albums[petId];
  }

  updateTravelInfo(travels: readonly PetTravel[]): void {
    // Pets that aren't in the list keep their earlier travel. The received object itself is
    // stored, and later replies change it in place.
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
    // Only these three fields change, so the conditions and the reward state survive the start.
    Object.assign(travel, { status, start_time, end_time });
    notify('UPDATE_PET_TRAVEL_INFO');
  }

  updateTravelCond(reply: TravelCondReply): void {
    const travel = this.current(reply.pet_id, reply.travel_id);
    const condition = travel?.arrCond.find(({ cond_id }) => cond_id === reply.cond_id);
    if (!condition) return;
    condition.state = reply.state;
    notify('UPDATE_PET_COND', reply);
    // Passing the same method each time lets a second condition replace the waiting timer.
    // Conditions met at 0 and 400 ms lead to one redraw at 1000 ms.
    clock.once(SHOW_MS, this, this.notifyTravel);
  }

  showTravelReward(reply: TravelRewardReply): void {
    const travel = this.current(reply.pet_id, reply.old_travel_id);
    if (travel) Object.assign(travel, { reward_state: 2, needSee: true });
    // This is sent even if the travel has been replaced; only the change to the record depends on
    // the match.
    notify('SHOW_TRAVEL_REWARD', reply);
  }

  private current(petId: string, travelId: number): PetTravel | undefined {
    const travel = this.petTravelInfo[petId];
    // With no travel stored, the left side is undefined and can't equal a number, so both cases
    // end as undefined.
    return travel?.travel_id === travelId ? travel : undefined;
  }

  private notifyTravel(): void {
    notify('UPDATE_PET_TRAVEL_INFO');
  }
}
