/*
 * Maps stop names to functions that each bring a fresh tour game to one dog page and leave it
 * there. A stop gives the player dogs through `withDogs`, opens a card by notification and then
 * taps a button, waits, or does both. The helpers hand back the game with the opened card or the
 * kennel's dogs, so a stop can go on from a known state. Nothing is shared between stops.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { type DogSketch, giveDogs } from '#testing/giveDogs';
import type { TourStops } from '#tools/tour/stops';
import { tourGame } from '#tools/tour/tourGame';
import { PetManager } from '../model/PetManager';
import { PetAdultInfoView } from './adult/PetAdultInfoView';
import { PetTypeListView } from './kindList/PetTypeListView';
import { PetBreedNameView } from './naming/PetBreedNameView';
import { PetBreedInfoView } from './puppy/PetBreedInfoView';
import { PetSellView } from './sale/PetSellView';
import { PetBreedCharInfoView } from './worth/PetBreedCharInfoView';

/**
 * The dogs are read from PetManager only after the 300 ms have passed, so the stops work with the
 * kennel's own records and not with the sketches.
 */
async function withDogs(...sketches: DogSketch[]) {
  const game = await tourGame({ star: 60, dogfood_cnt: 120 });
  giveDogs(game, ...sketches);
  await game.advance(300);
  return { game, dogs: PetManager.getInstance().getPetListInProxy() };
}

/**
 * `fields` overrides the defaults, as in the weak stop with 0 raises and a ratio of 4000. It
 * mustn't change `type`, because the notification asks for dog 1 of kind 1002.
 */
async function puppyCard(fields: Partial<DogSketch> = {}) {
  const { game } = await withDogs({ type: '1002', race_ratio: 7550, upgrade_times: 2, ...fields });
  notify('SHOW_PET_BREED_INFO', { type: '1002', index: 1 });
  return { game, card: await game.opened(PetBreedInfoView) };
}

async function adultCard() {
  const { game, dogs } = await withDogs(
    { type: '1003', evaluate: 7, accessory_quality: 2 },
    { type: '1003', evaluate: 3 },
  );
  notify('SHOW_ADULT_PET_INFO', dogs[0]!);
  return { game, card: await game.opened(PetAdultInfoView) };
}

/** The reveal of a new dog, some milliseconds in. */
const reveal = (type: string, evaluate: number, ms: number) => async () => {
  // The stops differ mainly in `ms`: the reveal runs on by itself, and the moment it is left at
  // decides which phase is seen.
  const { game, dogs } = await withDogs({ type, evaluate });
  notify('SHOW_SHOP_PET', dogs[0]!);
  await game.advance(ms);
};

export default {
  'dogs/puppy': () => puppyCard(),
  'dogs/puppy/weak': () => puppyCard({ upgrade_times: 0, race_ratio: 4000 }),
  'dogs/puppy/wheel': async () => {
    const { game, card } = await puppyCard();
    tap(card.btnOdds);
    await game.advance(1900);
  },
  'dogs/puppy/short': async () => {
    const { game, card } = await puppyCard();
    // Goes through the card's mediator to the raise bar. The bubble is then opened directly, as
    // 120 dog food needn't be too little for a raise.
    notify('UPDATE_BREED_PET_DISCOUNT', { prop_type: 'breed_pet_discount', prop_val: 10 });
    card.bar.bubble.offerDogFood();
    await game.advance(500);
  },
  'dogs/reveal/gift': reveal('1005', 6, 800),
  'dogs/reveal/traits': reveal('1005', 6, 2500),
  'dogs/reveal/silhouette': reveal('1005', 6, 4900),
  'dogs/reveal/grade': reveal('1001', 10, 7600),
  'dogs/reveal/plain': reveal('1007', 2, 9000),
  'dogs/adult': () => adultCard(),
  'dogs/adult/sell': async () => {
    const { game, card } = await adultCard();
    tap(card.btnSell);
    await game.opened(PetSellView);
  },
  'dogs/adult/name': async () => {
    const { game, card } = await adultCard();
    tap(card.btnName);
    await game.opened(PetBreedNameView);
  },
  'dogs/adult/worth': async () => {
    const { game, card } = await adultCard();
    tap(card.btnPrice);
    await game.opened(PetBreedCharInfoView);
  },
  'dogs/adult/trait': async () => {
    const { game, card } = await adultCard();
    tap(card.part2.getChildByName('btnOdds01'));
    await game.opened(PetBreedCharInfoView);
  },
  'dogs/kind': async () => {
    const { game, dogs } = await withDogs({ type: '1004', evaluate: 8 }, { type: '1004', evaluate: 4 });
    notify('SHOW_PET_TYPE_LIST_VIEW', { type: '1004', dataList: dogs, isOwnPet: true });
    await game.opened(PetTypeListView);
  },
  'dogs/showOff': async () => {
    // Pairs each grade with its own kind: 9 goes to 1005, 6 to 1006, and so on down to 1 for 1010.
    const { game, dogs } = await withDogs(
      ...[9, 6, 5, 3, 2, 1].map((evaluate, i) => ({ type: `${1005 + i}`, evaluate })),
    );
    notify('SHOW_OFF_PET_LIST', { dataList: dogs, talkerId: 'neighbour1' });
    await game.opened(PetTypeListView);
  },
} satisfies TourStops;
