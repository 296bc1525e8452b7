import { notify } from '#core/GameFacade';

declare module '#core/Notifications' {
  interface Notifications {
    /** The steps of the tutorial have changed. */
    UPDATE_GUIDE_TASK_DATA: void;
  }
}

const noGuides = {
  guide_hit_counts: 0,
  guide_reward_state: 0,
  guide_exchange_cat: 0,
  /** 1 once the guide's dog is known, 2 once it has been picked. */
  guide_breed_pet: 0,
  guide_star_tournament: 0,
  guide_family_tournament: 0,
  guide_first_furniture_ticket_reward: 0,
  guide_enter_dog_family_photo: 0,
  guide_draw_dog_family_photo: 0,
  guide_cat_adventure_start: 0,
  guide_cat_adventure_click_ballon: 0,
  guide_cat_adventure_runaway: 0,
  guide_cat_adventure_skip: 0,
  guide_dog_earnings_1: 0,
  guide_dog_earnings_levelup: 0,
  guide_dog_earnings_click_qipao: 0,
  guide_pet_handbook: 0,
  guide_dog_accessory: 0,
  guide_dog_toy: 0,
};

/** The progress of each guide; 0 means not started. */
export type GuideData = typeof noGuides;

export type GuideTaskData = Readonly<Record<string, { status: number } | undefined>>;

/** The player's tutorial progress. */
export class Guides {
  readonly guideData: GuideData = { ...noGuides };
  /** By the id of the tutorial's step. */
  guideTaskData: GuideTaskData = {};

  updateGuideData(data: Readonly<Record<string, number>> = {}): void {
    Object.assign(this.guideData, noGuides, data);
  }

  updateGuideTaskData(data: GuideTaskData = {}): void {
    this.guideTaskData = data;
    notify('UPDATE_GUIDE_TASK_DATA');
  }
}
