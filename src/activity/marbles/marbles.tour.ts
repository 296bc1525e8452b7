/*
 * Stages the marbles activity in named scenes. Each entry of the exported table first awaits
 * `enter`, which builds a game with a fixed player, bag and shop and returns once the handbook
 * page is open. The entry then taps a control, sends a notification or opens a view itself, waits
 * for the view it expects, and advances the game a little further before it ends. No entry relies
 * on another, since each makes its own game.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { findView, openView } from '#scene/view/openView';
import { addPoints } from '#server/neighbours/rivals';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { RuleDescView } from '#ui/rule/RuleDescView';
import { ActivityControlView } from '../framework/bar/ActivityControlView';
import { Activity_COMP_ORDER } from '../framework/frame';
import { FreeMarblesView } from './FreeMarblesView';
import { MarbleCardView } from './MarbleCardView';
import { MarblesHandbookView } from './MarblesHandbookView';
import { UnlockedMarblesView } from './UnlockedMarblesView';

/** Cells with marbles of several kinds and levels. */
const BAG = [10001, 10001, 10006, 10012, 10012, 10003, 10017, 10009, 10021, 10015, 10008];

async function enter(counted = 4): Promise<TourGame> {
  const game = await tourGame({
    star: 220,
    coin: 50_000,
    marble_bag: Object.fromEntries(BAG.map((id, cell) => [cell, id])),
    marble_handbook: [...new Set(BAG)],
  });
  // The shop is asked for first because the next two lines write into `marble_shop` and its
  // `stock`, and Object.assign throws on an undefined target.
  game.ask('marbles_handbook/query_shop', {});
  Object.assign(game.player.marble_shop, { counted, refreshes: 3 });
  // Slot 2 sells 10001, which BAG holds in cells 0 and 1. With a third one two equal marbles
  // become a TRIPLE, while 10006 and 10021 are each held once.
  Object.assign(game.player.marble_shop.stock, { 1: 10006, 2: 10001, 3: 10021 });
  notify('SHOW_LITTLE_ACTIVITY_VIEW', 'marbles_handbook');
  await game.opened(MarblesHandbookView);
  await game.advance(1500);
  return game;
}

export default {
  'activity/marbles': async () => {
    await enter();
  },
  'activity/marbles/rules': async () => {
    const game = await enter();
    tap(findView(ActivityControlView)!.btnDescription);
    await game.opened(RuleDescView);
    await game.advance(1000);
  },
  'activity/marbles/goal': async () => {
    const game = await enter();
    // The points are added on the server's side, so the resync has to follow before the award view
    // can be expected.
    addPoints(game.server!, game.player, 'marbles', 900);
    notify('RESYNC_PLAYER');
    await game.opened(CommonGetAwardView);
    await game.advance(1200);
  },
  'activity/marbles/card': async () => {
    const game = await enter();
    tap(findView(MarblesHandbookView)!.bag.cell(5));
    await game.opened(MarbleCardView);
    await game.advance(500);
  },
  'activity/marbles/new': async () => {
    const game = await enter();
    tap(findView(MarblesHandbookView)!.bag.cell(7));
    const card = await game.opened(MarbleCardView);
    // Shows the open card again with the id that BAG has at index 7, this time with the third
    // argument set.
    card.show(10009, undefined, true);
    await game.advance(500);
  },
  'activity/marbles/unlocked': async () => {
    const game = await enter();
    const opened = (page: UnlockedMarblesView) => page.show([10_021, 10_026]);
    openView(UnlockedMarblesView, { layer: Activity_COMP_ORDER, opened });
    await game.opened(UnlockedMarblesView);
    await game.advance(800);
  },
  'activity/marbles/free': async () => {
    // The only entry that replaces the default count of 4.
    const game = await enter(10);
    tap(findView(MarblesHandbookView)!.boxFreeDonut);
    const free = await game.opened(FreeMarblesView);
    await game.advance(500);
    tap(free.listFreeMarble.getCell(1)!);
    await game.advance(300);
  },
} satisfies TourStops;
