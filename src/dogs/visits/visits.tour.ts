/*
 * Brings the game to the moments of a visit that are worth looking at, one function per stop. The
 * helpers build on each other: a yard with past visitors, its entry panel, another player's yard,
 * and a theft there with a chosen outcome. A stop ends at the moment it is meant to show, so the
 * waits in milliseconds pick the picture.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { DAY } from '#server/time/days';
import type { TourStops } from '#tools/tour/stops';
import type { TourGame } from '#tools/tour/tourGame';
import { tourYard, yardHub } from '#tools/tour/tourYard';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { PetVisitorCenterView } from './center/PetVisitorCenterView';
import { StealWheelView } from './center/StealWheelView';
import { PetVisitorView } from './controls/PetVisitorView';
import { PetVisitorEntryView } from './entry/PetVisitorEntryView';
import { PetVisitorMgr } from './PetVisitorMgr';
import { PetVisitorRecordView } from './records/PetVisitorRecordView';

/** The player's yard after some neighbours have come by. */
async function hosting(): Promise<TourGame> {
  const game = await tourYard(['1001', '1002', '1003'].map((type) => ({ type, evaluate: 7 })));
  game.player.bag[T.ALARM_BELL] = 1;
  // Each round puts the next guest's time a day into the past and lets the server catch up, so two
  // days' worth of neighbours come by.
  for (let day = 0; day < 2; day++) {
    game.player.next_guest_time = game.server!.time.now() - DAY;
    game.server!.catchUp(game.player);
  }
  await game.advance(500);
  return game;
}

async function entry() {
  const game = await hosting();
  tap(yardHub().boxPetVisitor);
  return { game, panel: await game.opened(PetVisitorEntryView) };
}

async function visit(): Promise<TourGame> {
  const { game, panel } = await entry();
  tap(panel.btnGo);
  await game.opened(PetVisitorView);
  await game.advance(600);
  return game;
}

/** Taps a bubble, with the owner's bells and the wheel's draw as given. */
async function steal(bells: number, draw: number, ms: number): Promise<TourGame> {
  const game = await visit();
  // The owner is known only after the arrival, so the bells are set here, but before the tap that
  // asks for the theft.
  game.server!.state.player(PetVisitorMgr.getInstance().getVisitorID()!)!.bag[T.ALARM_BELL] = bells;
  game.server!.random.next = () => draw;
  tap(findView(PetVisitorCenterView)!.owned[0]!.gold);
  await game.until(() => findView(StealWheelView));
  // Counted from the opening of the wheel, not from the tap, so the time for the request doesn't
  // shift the picture.
  await game.advance(ms);
  return game;
}

export default {
  'visits/entry': entry,

  'visits/yard': async () => {
    const game = await visit();
    tap(findView(PetVisitorView)!.btnLike);
    await game.advance(700);
  },

  'visits/steal/lost': () => steal(0, 0.8, 3000),
  'visits/steal/won': () => steal(0, 0.1, 3400),
  'visits/steal/loot': () => steal(0, 0.1, 4600),
  'visits/steal/alarm': () => steal(1, 0.1, 700),
  'visits/steal/caught': () => steal(1, 0.1, 2000),

  'visits/records': async () => {
    const { game, panel } = await entry();
    tap(panel.btnVisitorList);
    await game.opened(PetVisitorRecordView);
  },

  'visits/candidates': async () => {
    const game = await steal(0, 0.8, 3000);
    // Gives up the lost attempt, which starts the cooldown, so the list opened next has a robbed
    // yard in it.
    tap(findView(StealWheelView)!.btnVisitorList);
    await game.advance(500);
    tap(findView(PetVisitorView)!.btnAttention);
    await game.opened(PetVisitorRecordView);
  },

  'visits/likes': async () => {
    const game = await hosting();
    notify('REQ_UNREAD_RECORD_CHECK');
    // The reward would cover the tips that fly by, so it is closed as soon as it opens.
    (await game.opened(CommonGetAwardView)).destroy();
    await game.advance(6500);
  },
  'visits/likes/reward': async () => {
    const game = await hosting();
    notify('REQ_UNREAD_RECORD_CHECK');
    await game.opened(CommonGetAwardView);
    await game.advance(1500);
  },
} satisfies TourStops;
