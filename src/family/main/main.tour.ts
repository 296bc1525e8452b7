import { tap } from '#engine/input/testing';
import { PetInitStatus, PetStatus } from '#player/records/homePet';
import { familiesOf } from '#server/family/families';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { sendReqJoinFamily } from '../model/membership';
import { MainFamilyView } from './MainFamilyView';

const pet = {
  petId: '1001',
  petName: 'Mochi',
  petStatus: PetStatus.INHOME,
  petInitStatus: PetInitStatus.ALREADY_GOT,
};
const pets = { 1001: { ...pet, posID: '', metTime: 1, level: 4, exp: 0 } };

/** Joins the neighbours' family of this name, and opens its page. */
async function join(game: TourGame, name: string): Promise<MainFamilyView> {
  const family = familiesOf(game.server!).find((one) => one.name === name)!;
  sendReqJoinFamily(family.id);
  const view = await game.opened(MainFamilyView);
  await game.advance(1500);
  return view;
}

const start = () => tourGame({ star: 120, name: 'Biscuit', bubble: '72003', pets });

export default {
  'family/main/chat': async () => {
    const game = await start();
    const view = await join(game, 'Harbour');
    view.family_textinput.text = 'Hi everyone! 大家好！';
    tap(view.btn_family_chat);
    await game.advance(8000);
  },

  'family/main/hall': async () => {
    const game = await start();
    const view = await join(game, 'Harbour');
    tap(view.tagHall);
    await game.advance(800);
  },

  'family/main/emotions': async () => {
    const game = await start();
    const view = await join(game, '星星湾');
    tap(view.btn_biaoqingbao);
    await game.advance(500);
  },
} satisfies TourStops;
