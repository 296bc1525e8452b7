/*
 * Plays the clothes page through taps and an advancing clock, and compares what it shows with the
 * player's state on a test server. `openPage` fixes the server's random numbers so that a draw
 * brings coins; a test that needs another prize changes the mock before it draws. The stage is
 * emptied after each test, so no page carries over to the next.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { type Image, stage } from '#engine';
import { tap } from '#engine/input/testing';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import { giveClothes } from '#server/dogs/clothes/wardrobe';
import type { PlayerState } from '#server/State';
import { DAY } from '#server/time/days';
import { intercept } from '#testing/notifications';
import { testYard, yardHub, yardScene } from '#testing/testYard';
import { PetClothesImage } from '../components/PetClothesImage';
import { DrawPetClothesView } from './DrawPetClothesView';
import { GetPetClothesView } from './reveal/GetPetClothesView';
import { Wardrobe } from './Wardrobe';

afterEach(() => stage.destroyChildren());

/** Opens the page of a player who has one Shiba, and whose draws bring coins. */
async function openPage(clothes: number[] = [], state: Partial<PlayerState> = {}) {
  const game = await testYard([{ type: '1001', evaluate: 5 }], { star: 130, ...state });
  for (const id of clothes) giveClothes({ server: game.server!, player: game.player }, id);
  // The clothes were given on the server alone, so the client has to load them.
  Wardrobe.getInstance().reloadWithDogs();
  // At 9999 a draw falls through to the weighted prize below; the reveal test returns 100 to get
  // clothes instead.
  const ticket = vi.spyOn(game.server!.random, 'int').mockReturnValue(9999);
  vi.spyOn(game.server!.random, 'weighted').mockImplementation((prizes) => prizes[1]);
  tap(yardHub().boxPetClothes);
  const view = game.opened(DrawPetClothesView);
  const draw = () => {
    tap(view.btnDraw);
    // Enough for the wheel to stop and for the mediator's 500 ms wait before the prize, and longer
    // than the button's throttle of one second.
    game.advance(3500);
  };
  return { game, view, draw, ticket };
}

test('two free draws, then a ticket, then diamonds; the fifth reaches a mark; a new period starts over', async () => {
  const { game, view, draw } = await openPage([], { diamond_cnt: 170, bag: { [T.PET_CLOTHES_TICKET]: 1 } });
  const [awards, prices] = [intercept('COMMON_GET_AWARD'), [] as string[]];
  for (let i = 0; i < 6; i++) {
    prices.push(view.labPrice.text);
    draw();
  }
  // Six prices but only five draws: two are free, one takes the ticket and two cost 80 each, which
  // leaves 170 - 160 = 10 diamonds. The sixth tap can't be paid, so the score stays at 5, now
  // counted towards the mark at 10, and the price is red.
  expect(prices).toEqual(['免费', '免费', '1/1', '80', '80', '80']);
  expect([game.player.diamond_cnt, view.labPrice.color, view.labScore.text]).toEqual([10, '#ff0000', '5/10']);
  // Five prizes, and one progress reward for the mark at the fifth draw.
  expect(awards).toHaveLength(6);

  game.skip(3 * DAY);
  game.advance(20_000);
  expect([view.labPrice.text, view.labScore.text]).toEqual(['免费', '0/5']);
});

test('clothes that are drawn are revealed, and raise the worth of their kind', async () => {
  const { game, draw, ticket } = await openPage();
  // Read before the draw, which raises the dog's worth; the reveal has to end at 10,000 more than
  // this.
  const { price } = game.player.dogs[0]!;
  ticket.mockReturnValue(100);
  draw();
  const reveal = game.opened(GetPetClothesView);
  game.advance(2000);
  expect([reveal.price, reveal.imgDog.clothesId]).toEqual([price + 10_000, 65101]);
});

test('a spin refuses other tabs, and closing the page during it keeps the prize and the count of free draws', async () => {
  const { game, view, draw } = await openPage();
  intercept('COMMON_GET_AWARD');
  draw();
  // Two bones.
  vi.mocked(game.server!.random.weighted).mockImplementation((prizes) => prizes[7]);
  // Tapped directly, because `draw` would wait until the wheel has stopped, and the next steps
  // need it turning.
  tap(view.btnDraw);
  game.advance(300);
  tap(view.tabWardrobe);
  expect(view.boxWardrobe.visible).toBe(false);
  tap(view.btnClose);
  game.advance(1000);
  notify('OPEN_DRAW_PET_CLOTHES_VIEW', { type: '1002' });
  const again = game.opened(DrawPetClothesView);
  // Both free draws are used and there is no ticket, so the reopened page asks for diamonds. It
  // opens at the kind named in the notification, whose dog models the clothes of its own pool.
  expect([again.labPrice.text, again.imgDog.clothesId]).toEqual(['80', 65201]);
  expect(PlayerProxy.getCurPlayerProxy().bag.getItemAmount(T.WHITE_BONE_SS)).toBe(2);
});

test('the currency bar shows a prize when the wheel has stopped or the page closes, not before', async () => {
  const { game, view } = await openPage();
  intercept('COMMON_GET_AWARD');
  const { userInfoView } = yardScene();
  const spin = () => {
    tap(view.btnDraw);
    // After one second the server has already paid the prize, while the wheel still turns and the
    // bar holds the old amount.
    game.advance(1000);
    return [userInfoView!.coinsValue, game.player.coin];
  };
  const start = game.player.coin;
  expect(spin()).toEqual([start, start + 10_000]);
  // Lets the first spin finish, so the second starts with the bar at 10,000 more and only its own
  // prize held back.
  game.advance(3000);
  expect(spin()).toEqual([start + 10_000, start + 20_000]);
  tap(view.btnClose);
  game.advance(1000);
  expect(userInfoView!.coinsValue).toBe(start + 20_000);
});

test('clothes from a missed reply are in the wardrobe after the next resync', async () => {
  const { game } = await openPage();
  // Nothing tells the client about these clothes until the resync.
  giveClothes({ server: game.server!, player: game.player }, 65101);
  notify('RESYNC_PLAYER');
  game.advance(300);
  expect(Wardrobe.getInstance().getBestClothes('1001')?.type).toBe(65101);
});

test('two identical clothes are composed once, and the result is picked for the next composition', async () => {
  const { game, view } = await openPage([65101, 65101, 65101, 65201]);
  const pick = (index: number) => {
    game.advance(300);
    tap(view.listClothes.getCell(index)!.getChildByName('tile')!);
    return [view.slot1.visible, view.slot2.visible];
  };
  tap(view.tabWardrobe);
  const picks = [1, 0, 2, 3, 2, 3].map(pick);
  // Tile 1 fills a slot; tile 0 holds the other clothes, 65201, and adds nothing; tile 2 completes
  // the pair; tile 3 finds no slot free; tile 2 again takes itself out; tile 3 fills the gap.
  expect(picks.map((slots) => slots.filter(Boolean).length)).toEqual([1, 1, 2, 2, 1, 2]);
  tap(view.btnCompose);
  tap(view.btnCompose);
  game.opened(GetPetClothesView);
  // Two of the three 65101 became one 65102. The third is still there, so the second tap on the
  // button changed nothing.
  expect(game.player.clothes.wardrobe).toEqual([65101, 65201, 65102]);
  expect([view.imgModel.clothesId, view.slot2.visible, game.player.dogs[0]!.clothes_id]).toEqual([
    65102,
    false,
    65102,
  ]);
});

test('a dog image wears the best clothes of its kind at its own size, unless it is given others', async () => {
  const { game } = await openPage([65101, 65103]);
  // Half of the 300 by 340 in which clothes are placed, hence the scale of 0.5 below.
  const dog = Object.assign(stage.addChild(new PetClothesImage()), { width: 150, height: 170 });
  const worn = () => {
    game.advance(100);
    return dog.outfit.parts.children.map((part) => (part as Image).skin.split('/').at(-1));
  };
  dog.skin = ResManager.getResDir('dogs/1001_adult_sit.png');
  // Parts are added from the lowest to the topmost, so the file numbers run downwards.
  expect([worn(), dog.outfit.scaleX]).toEqual([['65103_3.png', '65103_2.png', '65103_1.png'], 0.5]);
  dog.showDog(1002, 65201);
  expect(worn()).toEqual(['65201_3.png']);
  // Named without clothes, the dog goes bare, although its kind owns some; setting `skin` picked
  // the best by itself.
  dog.showDog(1001);
  expect(worn()).toEqual([]);
});
