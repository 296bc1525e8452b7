/*
 * Brings the gift pages into the states in which a tour shows them. Each stop starts a game of its
 * own, so that a gift opened at one is still there at the next. All of them go through `open`,
 * which joins a family, fills it with gifts and opens their page; the later stops tap on from
 * there.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { familiesOf } from '#server/family/families';
import { shareGifts } from '#server/family/gifts/records';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { UnionGiftOpenView } from './UnionGiftOpenView';
import { UnionGiftRewardView } from './UnionGiftRewardView';
import { UnionGiftShopView } from './UnionGiftShopView';
import { UnionShareGiftView } from './UnionShareGiftView';

/** The gifts of a family whose members have given some. */
async function open(game: TourGame): Promise<UnionShareGiftView> {
  const server = game.server!;
  const family = familiesOf(server).find(({ name }) => name === 'Harbour')!;
  game.ask('family/join_family', { family_id: family.id });
  // The player has joined before this, so as to be a member when the gifts are shared.
  server.state.transact(() => {
    // Index 0 passes 1 and 'free', index 1 passes 1 and 'bought', index 2 passes 2 and 'free', so
    // kinds and numbers differ between members.
    for (const [i, { user_id }] of family.members.entries())
      shareGifts(
        { server, player: server.state.player(user_id)! },
        i === 2 ? 2 : 1,
        i % 2 ? 'bought' : 'free',
      );
  });
  notify('SHOW_UNION_SHARE_GIFT');
  const view = await game.opened(UnionShareGiftView);
  await game.advance(800);
  return view;
}

const start = () => tourGame({ star: 120, name: 'Biscuit', diamond_cnt: 200 });

export default {
  'family/gifts': async () => void (await open(await start())),

  'family/gifts/week': async () => {
    const game = await start();
    tap((await open(game)).tab_petprice);
    await game.advance(500);
  },

  'family/gifts/open': async () => {
    const game = await start();
    tap((await open(game)).giftList.getCell(1)!.getChildByName('unionGift')!);
    await game.opened(UnionGiftOpenView);
    await game.advance(700);
  },

  'family/gifts/shop': async () => {
    const game = await start();
    tap((await open(game)).btnAccept);
    await game.opened(UnionGiftShopView);
    await game.advance(500);
  },

  'family/gifts/all': async () => {
    const game = await start();
    // The button shows from four waiting gifts on, so `open` has to provide at least that many.
    tap((await open(game)).btnAll);
    await game.opened(UnionGiftRewardView);
    await game.advance(500);
  },
} satisfies TourStops;
