/*
 * Sets up the scenes of the leaderboards that the tour stops at, each under a path-like name. A
 * stop starts a game of its own, brings it to the wanted view by taps or notifications and ends
 * there, leaving the view open. Two helpers cover the common beginnings: the ranking opened from
 * the home, and the news of a changed tier. The star count decides which page appears, as 120
 * stays below the hall and 201 reaches it.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { homeControl } from '#home/controlBar/homeControl';
import { giveDogs } from '#testing/giveDogs';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { tourHome } from '#tools/tour/tourHome';
import { RealtimeRankView } from './page/RealtimeRankView';
import { RankBuffView } from './perks/RankBuffView';

const WEEK = 7 * 24 * 3_600_000;

async function openRanks(star: number): Promise<[TourGame, RealtimeRankView]> {
  // The hall has welcomed the player before.
  const game = await tourHome(2040101, { star, fame_entered: ['world_rank', 'world_pet_rank'] });
  // Gives the player something to be ranked by on the dogs' tab.
  giveDogs(game, { type: '1001', evaluate: 9, level: 12 });
  await game.advance(500);
  tap(homeControl()!.view.boxRank);
  return [game, await game.opened(RealtimeRankView)];
}

/**
 * Shows a change from tier `oidx` to `nidx`: -1 to 0 and 2 to 1 bring the gain, 0 to 1 the loss.
 */
async function showChange(
  oidx: number,
  nidx: number,
  type: 'world_rank' | 'world_pet_rank',
): Promise<RankBuffView> {
  const game = await tourHome(2040101, { star: 480 });
  const none = { oidx: -1, nidx: -1 };
  // The computed key comes last, so it replaces the `none` of the chosen leaderboard.
  notify('SHOW_RANK_BUFF_VIEW', { world_rank: none, world_pet_rank: none, [type]: { oidx, nidx } });
  return game.opened(RankBuffView);
}

export default {
  'ranks/own': async () => void (await openRanks(120)),
  'ranks/hall': async () => void (await openRanks(201)),
  'ranks/hall/dogs': async () => {
    const [game, view] = await openRanks(230);
    tap(view.tab_petprice);
    await game.advance(500);
  },
  'ranks/rules': async () => {
    const [game, view] = await openRanks(230);
    tap(view.btnTips);
    await game.advance(1000);
  },
  'ranks/popularity': async () => {
    const game = await tourHome(2040101, { star: 120 });
    notify('SHOW_WORLD_RANK', { type: 'world_popularity_rank' });
    await game.opened(RealtimeRankView);
  },
  'ranks/gift': async () => {
    const game = await tourGame({ star: 120 });
    // Lets a round end, so that there is a gift to show.
    game.skip(WEEK);
    await game.advance(100);
    notify('SHOW_WORLD_RANK', {});
    await game.opened(RealtimeRankView);
    // Leaves time for the query and for the 500 ms that `RoundRewardBox` waits before it shows the
    // gift.
    await game.advance(1500);
  },
  'ranks/perks/first': async () => void (await showChange(-1, 0, 'world_rank')),
  'ranks/perks/dogs': async () => void (await showChange(2, 1, 'world_pet_rank')),
  'ranks/perks/lost': async () => void (await showChange(0, 1, 'world_rank')),
  'ranks/perks/all': async () => {
    const [game, view] = await openRanks(120);
    tap(view.btnPerks);
    await game.opened(RankBuffView);
  },
} satisfies TourStops;
