/*
 * Brings a game into a chosen state of the star or the family tournament for each named stop, and
 * leaves it on the screen to be seen. The helpers build on one another: `at` signs in and moves
 * the clock, `race` and `compete` add a history on the server, and `openFamily` and
 * `openAfterHint` open the page. Many stops then add their own taps and wait a fixed time so that
 * the page can settle. The clock is meant to go forwards, so the time passed to `race` or
 * `compete` must not lie before the day that helper starts from.
 */
import { notify } from '#core/GameFacade';
import { SceneEnum } from '#core/scene/SceneEnum';
import { tap } from '#engine/input/testing';
import { familiesOf } from '#server/family/families';
import { DAY, HOUR, startOfWeek, WEEK, weekOf } from '#server/time/days';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { tourHome } from '#tools/tour/tourHome';
import { FamilyImmediateFinishTipView } from './family/FamilyImmediateFinishTipView';
import { FamilyTournaContributeView } from './family/FamilyTournaContributeView';
import { FamilyTournamentView } from './family/FamilyTournamentView';
import { FamilyTournaResultView } from './family/FamilyTournaResultView';
import { FamilyTournaRewardView } from './family/FamilyTournaRewardView';
import { TournamentView } from './star/TournamentView';

/**
 * Each is noon, counted from Monday at 0:00: day 1 gives 24 + 12 = 36 hours, Tuesday at 12:00.
 * `map` returns an array of no fixed length, which is why the cast is needed to get four plain
 * numbers.
 */
const [TUESDAY, THURSDAY, SATURDAY, SUNDAY] = [1, 3, 5, 6].map((day) => day * DAY + 12 * HOUR) as [
  number,
  number,
  number,
  number,
];
/**
 * Added to a noon it gives 23:00, when a tournament that closes that day is over.
 */
const END = 11 * HOUR;

/** Signs in a player at a time of next week, counted from its Monday. */
async function at(time: number, start: (state: object) => Promise<TourGame> = tourGame): Promise<TourGame> {
  const game = await start({ star: 180, coin: 50_000, diamond_cnt: 120, name: 'Biscuit' });
  const monday = startOfWeek(weekOf(game.server!.time.now())) + WEEK;
  game.skip(monday + time - game.server!.time.now());
  return game;
}

/** Earns stars in the star tournament, and opens it. */
async function race(time: number, stars: number): Promise<TourGame> {
  const game = await at(TUESDAY);
  // The digest is asked for before and after the gain, so the server sees the old count of stars
  // first and can tell the new ones from those the player came with.
  game.ask('star_tournament/get_competitor_digest', {});
  game.player.star += stars;
  game.ask('star_tournament/get_competitor_digest', {});
  game.skip(time - TUESDAY);
  notify('GET_STAR_TOURNA_COMPETITOR_LIST');
  await game.opened(TournamentView);
  await game.advance(1200);
  return game;
}

/** Joins a family, and finishes some tasks of its tournament. */
async function compete(time: number, tasks = 3, start?: Parameters<typeof at>[1]): Promise<TourGame> {
  const game = await at(THURSDAY, start);
  const family = familiesOf(game.server!)[3]!;
  game.ask('family/join_family', { family_id: family.id });
  // `give_up_cnt` is the number finished earlier in this loop: 0, 1, 2 for three tasks. With
  // `tasks` 0 the loop is skipped and the player has merely joined.
  for (let i = 0; i < tasks; i++) {
    game.ask('family_tournament/get_task', {});
    game.ask('family_tournament/immediate_do_task', { task_id: game.player.family_task.id, give_up_cnt: i });
  }
  game.skip(time - THURSDAY);
  return game;
}

async function openFamily(game: TourGame): Promise<FamilyTournamentView> {
  notify('SHOW_FAMILY_TOURNAMENT');
  const view = await game.opened(FamilyTournamentView);
  await game.advance(1500);
  return view;
}

/** Opens the family tournament after a hint of the leader. */
async function openAfterHint(time: number, tasks?: number) {
  const game = await compete(time, tasks);
  // Asking for the list first gets the leader's hint out of the way before the page opens. The
  // `hint` stop leaves this request out in order to show it.
  game.ask('family_tournament/get_competitor_list', {});
  notify('GET_FAMILY_TOURNA_DIGEST');
  await game.advance(1500);
  return { game, view: await openFamily(game) };
}

export default {
  'tournaments/star': async () => {
    await race(TUESDAY + 8 * HOUR, 22);
  },
  'tournaments/star/over': async () => {
    // Tuesday noon plus 24 and 11 hours is Wednesday at 23:00, after the race has ended.
    await race(TUESDAY + DAY + END, 41);
  },
  /** A member who hasn't finished a task yet, and taps the family's gift. */
  'tournaments/family/newcomer': async () => {
    const { game, view } = await openAfterHint(SATURDAY, 0);
    tap(view.boxProgress.getChildByName('btnClaim'));
    await game.advance(600);
  },
  'tournaments/hud': async () => {
    const game = await compete(SATURDAY);
    game.player.family_task.progress = 5;
    notify('GET_FAMILY_TOURNA_DIGEST');
    await game.advance(4000);
  },
  'tournaments/hud/yard': async () => {
    const game = await at(TUESDAY, (state) => tourGame({ ...state, star: 100 }));
    notify('SWITCH_SCENE', { from: SceneEnum.GAME_SCENE, to: SceneEnum.PET_BREED_SCENE });
    await game.advance(6000);
  },
  'tournaments/hud/home': async () => {
    const game = await compete(SATURDAY, 3, (state) => tourHome(1060101, state));
    notify('GET_FAMILY_TOURNA_DIGEST');
    await game.advance(2000);
  },
  'tournaments/family': async () => {
    await openAfterHint(SATURDAY);
  },
  'tournaments/family/members': async () => {
    const { game, view } = await openAfterHint(SATURDAY);
    tap(view.btnTabUser);
    await game.advance(500);
  },
  'tournaments/family/hint': async () => {
    const game = await compete(SATURDAY);
    notify('GET_FAMILY_TOURNA_DIGEST');
    await game.advance(1500);
    await openFamily(game);
  },
  'tournaments/family/done': async () => {
    // With no task finished before, the instant finish is free and goes through without the page
    // that asks for confirmation; `finishNow` starts from 2 finished tasks to reach that page.
    const { game, view } = await openAfterHint(SATURDAY, 0);
    tap(view.btnChangeTask);
    await game.advance(1500);
  },
  'tournaments/family/over': async () => {
    const { game } = await openAfterHint(SUNDAY + END);
    const letter = await game.opened(FamilyTournaResultView);
    tap(letter.blackBg);
    await game.advance(800);
    tap(letter.btnOk);
    await game.advance(1500);
  },
  'tournaments/letter': async () => {
    // Ends with the letter on the screen, while `tournaments/family/over` goes on to close it.
    const { game } = await openAfterHint(SUNDAY + END);
    const letter = await game.opened(FamilyTournaResultView);
    await game.advance(800);
    tap(letter.blackBg);
    await game.advance(800);
  },
  'tournaments/family/none': async () => {
    // Uses `at` without `compete`, so the player has joined no family.
    await openFamily(await at(SATURDAY));
  },
  'tournaments/finishNow': async () => {
    const { game, view } = await openAfterHint(THURSDAY + HOUR, 2);
    tap(view.btnChangeTask);
    await game.opened(FamilyImmediateFinishTipView);
    await game.advance(500);
  },
  'tournaments/contributions': async () => {
    const { game, view } = await openAfterHint(SATURDAY);
    tap(view.btnRankContribute);
    await game.opened(FamilyTournaContributeView);
    await game.advance(500);
  },
  'tournaments/rewards': async () => {
    const { game, view } = await openAfterHint(SATURDAY);
    tap(view.btn_dont);
    await game.opened(FamilyTournaRewardView);
    await game.advance(500);
  },
} satisfies TourStops;
