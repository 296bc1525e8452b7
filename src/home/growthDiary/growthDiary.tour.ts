/*
 * Sets up the diary's states for the tour: the packs, the days of one pack, the advice and the
 * monument. Each stop starts from `open`, which prepares the purchase on the server before the
 * view asks for its data.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { useTestPayment } from '#market/testPayment/testPayment';
import { sdkPlatform } from '#platform/sdkPlatform';
import { packSeller } from '#server/home/growthPack/seller';
import type { TourStops } from '#tools/tour/stops';
import type { TourGame } from '#tools/tour/tourGame';
import { tourHome } from '#tools/tour/tourHome';
import { GrowthDiaryView } from './GrowthDiaryView';

/** The player has bought the third pack, and claimed its first day. */
async function open(show?: 1): Promise<[TourGame, GrowthDiaryView]> {
  const game = await tourHome(2040101);
  const { server, player } = game;
  useTestPayment(sdkPlatform()!);
  server!.state.transact(() => packSeller.deliver!({ server: server!, player, id: 61503, extra: {} }));
  // Types count from 0, so 2 is the third pack, the one that `getCell(2)` opens below. The pack
  // has to be delivered first, as a day can be claimed only from a purchased pack.
  game.ask('growth_diary/sign_in', { giftpack_type: 2 });
  notify('QUERY_GROWTH_DIARY_DATA', show);
  return [game, await game.opened(GrowthDiaryView)];
}

export default {
  'diary/packs': async () => {
    await open(1);
  },
  'diary/days': async () => {
    const [game, view] = await open(1);
    tap(view.listPacks.getCell(2)!);
    await game.advance(300);
  },
  'diary/advice': async () => {
    const [game] = await open(1);
    notify('SHOW_GROWTH_GIFTPACK_TIPS', 0);
    await game.advance(300);
  },
  'diary/monument': async () => {
    const [game, view] = await open();
    tap(view.list_furn.getCell(6)!);
    await game.advance(300);
  },
} satisfies TourStops;
