import { GuideTaskStatus } from '#hud/guide/enums';
import type { GuideData } from '#player/Guides';
import type { GameServer } from '#server/GameServer';
import type { PlayerState } from '#server/State';
import { guideTable } from './steps';

type Progress = Pick<PlayerState, 'plot_seen' | 'guide_task' | 'guide'>;

const FIRST_STEP = 10001;

/** The flags of a player who has been through every guide. */
export const guideFlagsDone: Readonly<GuideData> = {
  guide_hit_counts: 1,
  guide_reward_state: 1,
  guide_exchange_cat: 1,
  guide_breed_pet: 2,
  guide_dog_accessory: 1,
  guide_dog_toy: 1,
  guide_star_tournament: 1,
  guide_family_tournament: 1,
  guide_first_furniture_ticket_reward: 1,
  guide_enter_dog_family_photo: 1,
  guide_draw_dog_family_photo: 1,
  guide_cat_adventure_start: 1,
  guide_cat_adventure_click_ballon: 1,
  guide_cat_adventure_runaway: 1,
  guide_cat_adventure_skip: 1,
  guide_dog_earnings_1: 1,
  guide_dog_earnings_levelup: 1,
  guide_dog_earnings_click_qipao: 1,
  guide_pet_handbook: 1,
};

const finished = (ids: readonly (string | number)[]) =>
  Object.fromEntries(ids.map((id) => [id, { status: GuideTaskStatus.FINISH }]));

/** The state of a player who has seen the story and every guide. */
export const tutorialDone = (server: GameServer): Progress => ({
  plot_seen: true,
  guide_task: finished(Object.keys(guideTable(server, 'guide/task'))),
  guide: { ...guideFlagsDone },
});

/** The state of a player who has seen nothing yet. */
export const newcomer = (): Progress => ({ plot_seen: false, guide_task: {}, guide: {} });

/** A `guide_task` in which the steps with lower ids are done. */
export const stepsDoneBefore = (guideId: number): Progress['guide_task'] =>
  finished(Array.from({ length: guideId - FIRST_STEP }, (_, i) => FIRST_STEP + i));
