/*
 * Brings the game to four states of the tournament, one for each named stop: the page, its reward
 * table, the last season's result and the moment after collecting. `play` prepares the player and
 * `openTournament` goes on to the page. Each stop ends with a wait, so that opening pages and
 * animations have time to run.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import type { MainControlMediator } from '#hud/widgets';
import { getChildEx } from '#scene/lookup';
import { getMediator } from '#scene/VexaMediator';
import { DAY } from '#server/time/days';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { SeasonRewardView } from '../seasonRewards/SeasonRewardView';
import { GoldTournamentSettlementView } from './GoldTournamentSettlementView';
import { GoldTournamentView } from './GoldTournamentView';

/** A player who has passed some levels, on the last day but one of a season. */
async function play(levels: number): Promise<TourGame> {
  const game = await tourGame({ star: 150, name: 'Biscuit' });
  // Added before a page opens, so that its first standing already counts them.
  game.player.levels.main += levels;
  return game;
}

async function openTournament(levels: number): Promise<[TourGame, GoldTournamentView]> {
  const game = await play(levels);
  tap(getChildEx(getMediator<MainControlMediator>('MainControlMediator')!.view.boxGoldChallenge, 'button')!);
  const view = await game.opened(GoldTournamentView);
  await game.advance(1200);
  return [game, view];
}

export default {
  'compete/goldTournament': async () => {
    await openTournament(86);
  },
  'compete/goldTournament/rewards': async () => {
    // No levels are passed here, since this stop is about the table and not the standing.
    const [game, view] = await openTournament(0);
    tap(view.btnReward);
    await game.opened(SeasonRewardView);
    await game.advance(800);
  },
  'compete/goldTournament/result': async () => {
    const game = await play(86);
    // The season has less than two days left, so this ends it and leaves a reward to collect.
    game.skip(2 * DAY);
    notify('QUERY_LAST_TOURNAMENT_REWARD');
    await game.opened(GoldTournamentSettlementView);
    await game.advance(1500);
  },
  'compete/goldTournament/collected': async () => {
    const game = await play(160);
    game.skip(2 * DAY);
    notify('QUERY_LAST_TOURNAMENT_REWARD');
    const view = await game.opened(GoldTournamentSettlementView);
    await game.advance(1500);
    tap(view.btnAccept);
    // Rainbow bones set out 1500 ms after the reply, so this stops some 800 ms or less into what
    // follows.
    await game.advance(2300);
  },
} satisfies TourStops;
