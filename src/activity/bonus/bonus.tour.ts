/*
 * Sets up the bonus centre for the stops of a tour: one for each tab, and two variants. open
 * starts a game, gives the player a mixture of finished, unfinished and claimed rewards, moves the
 * clock to half past twelve and chooses the tab. The stops for daily tasks then change the state
 * once more and switch tabs, so that the view loads it.
 */
import { tap } from '#engine/input/testing';
import { SPECIAL_ENTRY } from '#platform/SPECIAL_ENTRY';
import { sdkPlatform } from '#platform/sdkPlatform';
import { entries } from '#scene/entries';
import { HOUR } from '#server/time/days';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { PresentView } from './PresentView';

async function open(tab: 'tab_star' | 'tab_hongbao' | 'tab_guanzhu', isGlobal = false): Promise<TourGame> {
  const game = await tourGame({ star: 50, coin: 20_000 });
  // Has to come before the view opens, because PresentView picks its sign-in render when it is
  // built.
  if (isGlobal) sdkPlatform()!.addSpecialEntry(SPECIAL_ENTRY.GLOBAL_TIME);
  const { player } = game;
  Object.assign(player.daily_tasks.counts, { wheels: 15, strength: 9, earned: 3000, spent: 3000, dogs: 1 });
  for (const index of [2, 3]) game.ask('daily/get_reward', { index });
  game.ask('liveness/get_liveness_progress_reward', { index: 0 });
  player.invited = ['neighbour3', 'neighbour8', 'neighbour12'];
  // The first reward is claimed, and three friends are enough for the second.
  player.invite_claims = [0];
  // From noon on, in UTC+8.
  const hour = (game.server!.time.now() / HOUR + 8) % 24;
  // 36.5 stands for 12:30 on the next day. From 10 o'clock this skips 26.5 % 24 = 2.5 hours; from
  // 20 o'clock it skips 16.5 and passes midnight.
  game.skip(((36.5 - hour) % 24) * HOUR);
  await game.advance(1000);
  entries.bonus!.open();
  const view = await game.opened(PresentView);
  await game.advance(500);
  tap(view[tab]);
  await game.advance(1500);
  return game;
}

export default {
  'activity/bonus': async () => {
    const game = await open('tab_star');
    const { counts, claimed } = game.player.daily_tasks;
    // The skip in open may have passed midnight, which clears the daily counts, so they are set
    // again.
    Object.assign(counts, { wheels: 15, strength: 9, earned: 3000, spent: 3000, dogs: 1 });
    claimed.push(28003, 28004);
    const view = await game.opened(PresentView);
    tap(view.tab_hongbao);
    await game.advance(1500);
    tap(view.tab_star);
    await game.advance(1500);
  },
  'activity/bonus/allDone': async () => {
    const game = await open('tab_star');
    const { counts, claimed } = game.player.daily_tasks;
    Object.assign(counts, { wheels: 15 });
    // Leaves a task to be claimed by the tap below. The filter keeps an id from being entered
    // twice.
    claimed.push(...[2, 3, 4, 5, 6, 7].map((i) => 28000 + i).filter((id) => !claimed.includes(id)));
    const view = await game.opened(PresentView);
    tap(view.tab_hongbao);
    await game.advance(1500);
    tap(view.tab_star);
    await game.advance(1500);
    tap(view.listContent.getCell(0)!.getChildByName('btnClaim')!);
    // The big reward follows once the task's own reward has been closed.
    (await game.opened(CommonGetAwardView)).closeView();
    await game.advance(2500);
  },
  'activity/bonus/signIn': async () => {
    await open('tab_hongbao');
  },
  'activity/bonus/global': async () => {
    await open('tab_hongbao', true);
  },
  'activity/bonus/invite': async () => {
    await open('tab_guanzhu');
  },
} satisfies TourStops;
