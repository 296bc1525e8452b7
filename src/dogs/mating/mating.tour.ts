/*
 * Walks a test game to named states of the mating page by tapping its buttons as a player would.
 * Every stop builds on openMating, which sets up the yard and the loans and chooses the first
 * parent; some go on through choosePair for the second. The order of taps matters, since a row can
 * be pressed only once a parent's slot has opened the list.
 */
import { Now } from '#core/serverTime';
import { tap } from '#engine/input/testing';
import { grantLoan } from '#server/dogs/mating/loans';
import { giveDogs } from '#testing/giveDogs';
import type { TourStops } from '#tools/tour/stops';
import { tourYard, yardHub } from '#tools/tour/tourYard';
import { PetBreedMatingView } from './PetBreedMatingView';
import { PetBreedSkipMateCDView } from './skip/PetBreedSkipMateCDView';
import { rowButton } from './testing';

async function openMating() {
  // Kinds rise while grades fall: i = 2 gives { type: '1003', evaluate: 5 }.
  const dogs = [7, 6, 5, 4, 3].map((evaluate, i) => ({ type: String(1001 + i), evaluate }));
  const game = await tourYard(dogs, { dogfood_cnt: 800 });
  // Now() counts milliseconds and last_mate_time seconds, hence the division.
  game.player.dogs[2]!.last_mate_time = Now() / 1000 - 200;
  const bob = game.as('bob');
  for (const dog of giveDogs({ server: game.server, player: bob.player }, { type: '1009', evaluate: 8 }))
    grantLoan({ server: game.server!, player: game.player }, bob.player.user_id, dog);
  tap(yardHub().puppies.beds[0]!.btnAdd);
  const view = await game.opened(PetBreedMatingView);
  // Lets game time pass after the tap, so that the page has reacted before the next one.
  const press = async (node: Parameters<typeof tap>[0], ms = 600) => {
    tap(node);
    await game.advance(ms);
  };
  await press(view.pet01);
  await press(rowButton(view, 0));
  return { game, view, press };
}

async function choosePair() {
  const { view, press } = await openMating();
  await press(view.pet02);
  await press(rowButton(view, 1));
  return { view, press };
}

export default {
  'mating/one': openMating,
  'mating/pair': choosePair,

  'mating/list': async () => {
    const { view, press } = await openMating();
    await press(view.pet02);
  },

  'mating/borrowed': async () => {
    const { view, press } = await openMating();
    await press(view.pet02);
    await press(view.btnOther);
  },

  'mating/skip': async () => {
    const { game, view, press } = await openMating();
    await press(view.pet02);
    // A plain tap, because game.opened does the waiting here.
    tap(rowButton(view, 2, 'btnBuy'));
    await game.opened(PetBreedSkipMateCDView);
  },

  'mating/meeting': async () => {
    const { view, press } = await choosePair();
    await press(view.matingBtn, 1400);
  },

  'mating/puppy': async () => {
    const { view, press } = await choosePair();
    await press(view.matingBtn, 4000);
  },
} satisfies TourStops;
