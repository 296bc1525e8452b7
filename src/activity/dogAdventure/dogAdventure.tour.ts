/*
 * Brings a test game to the screens of the dogs' adventure, one stop for each state worth seeing.
 * Every stop starts with enter(), which fixes the player's data, opens the main page and waits for
 * it. The first two stops end there; the others send a notification or tap the fight button, wait
 * for the expected view and let some time pass for it to settle.
 */
import { PetBattlePlayView } from '#compete/battle/PetBattlePlayView';
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { toSeconds } from '#server/time/days';
import { giveDogs } from '#testing/giveDogs';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { DogAdventureBattleResultView } from './DogAdventureBattleResultView';
import { DogAdventureTicketShopView } from './DogAdventureTicketShopView';
import { DogAdventureTipView } from './DogAdventureTipView';
import { DogAdventureView } from './DogAdventureView';
import { BoxType } from './enums';

/**
 * The stops for the boss, the fight and its results pass 10 searches instead of 6.
 */
async function enter(explored = 6): Promise<TourGame> {
  const game = await tourGame({ star: 220, diamond_cnt: 300, dogfood_cnt: 1240 });
  giveDogs(game, { type: '1001', evaluate: 6 });
  Object.assign(game.player.dog_adventure, { stage: 3, explored, income: 2860 });
  // The boxes' times are relative to the game's own server clock, so their states don't depend on
  // when the tour runs.
  const now = toSeconds(game.server!.time.now());
  // By isReady and isOpening, the first box is ready, the second still opening and the third not
  // started, as its time is 0.
  game.player.treasure_boxes.kept = [
    { box_id: 1, box_type: BoxType.SILVER, expire_timestamp: now - 5 },
    { box_id: 2, box_type: BoxType.GOLD, expire_timestamp: now + 5400 },
    { box_id: 3, box_type: BoxType.SILVER, expire_timestamp: 0 },
  ];
  notify('SHOW_LITTLE_ACTIVITY_VIEW', 'dog_adventure');
  await game.opened(DogAdventureView);
  await game.advance(1500);
  return game;
}

const lost = { win: false, challenge_count: 2, level_delta: 2, my_rank: -1 };

export default {
  'activity/trail': async () => void (await enter()),
  'activity/trail/boss': async () => void (await enter(10)),
  'activity/trail/box': async () => {
    const game = await enter();
    // Just the gold box that is opening: with 89 or 90 whole minutes left, openingPrice counts 9
    // steps of ten minutes.
    const boxes = game.player.treasure_boxes.kept.slice(1, 2);
    notify('SHOW_DOG_ADVENTURE_TIP', { kind: 'TIP_OPEN', boxes });
    await game.opened(DogAdventureTipView);
    await game.advance(500);
  },
  'activity/trail/boxes': async () => {
    const game = await enter();
    // The ids 4 to 6 follow the kept boxes' 1 to 3, so none occurs twice.
    const boxes = [BoxType.SILVER, BoxType.GOLD, BoxType.GOLD].map((box_type, i) => ({
      box_id: 4 + i,
      box_type,
      expire_timestamp: 0,
    }));
    notify('SHOW_DOG_ADVENTURE_TIP', { kind: 'TIP_FULL', boxes });
    await game.opened(DogAdventureTipView);
    await game.advance(500);
  },
  'activity/trail/fight': async () => {
    const game = await enter(10);
    tap(findView(DogAdventureView)!.btnPK);
    await game.opened(PetBattlePlayView);
    await game.advance(500);
  },
  'activity/trail/lost': async () => {
    const game = await enter(10);
    notify('SHOW_DOG_ADVENTURE_BATTLE_RESULT', lost);
    await game.opened(DogAdventureBattleResultView);
    await game.advance(500);
  },
  'activity/trail/won': async () => {
    const game = await enter(10);
    // Ranks count from 0, so 11 is the twelfth place, while the -1 in lost means no place.
    notify('SHOW_DOG_ADVENTURE_BATTLE_RESULT', { ...lost, win: true, my_rank: 11 });
    await game.opened(DogAdventureBattleResultView);
    await game.advance(500);
  },
  'activity/trail/tickets': async () => {
    const game = await enter();
    notify('SHOW_DOG_ADVENTURE_SHOP');
    await game.opened(DogAdventureTicketShopView);
    await game.advance(500);
  },
} satisfies TourStops;
