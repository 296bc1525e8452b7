import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import type { TourStops } from '#tools/tour/stops';
import { tourGame } from '#tools/tour/tourGame';
import { JoinFamilyView } from './JoinFamilyView';
import { ReconfirmFamilyView } from './ReconfirmFamilyView';

async function families(coin = 300_000) {
  const game = await tourGame({ star: 120, coin });
  notify('SHOW_FAMILY_JOIN_UI');
  const view = await game.opened(JoinFamilyView);
  await game.advance(1000);
  return { game, view };
}

export default {
  'family/join': async () => {
    await families();
  },
  'family/join/found': async () => {
    const { game, view } = await families();
    tap(view.btn_bulid);
    await game.advance(500);
    view.name_input.text = 'Happy Paws';
  },
  'family/join/search': async (language) => {
    const { game, view } = await families();
    tap(view.btn_search);
    await game.advance(1500);
    view.search_input.text = language === 'en' ? 'o' : '星';
    tap(view.btnSearch);
    await game.advance(1000);
  },
  'family/join/confirm': async () => {
    const { game, view } = await families();
    tap(view.btnQuickJoin);
    await game.opened(ReconfirmFamilyView);
    await game.advance(500);
  },
} satisfies TourStops;
