/*
 * Prepares the pages around joining a family as stops of a tour, keyed by name. Each stop starts
 * its own game, brings a page into the state to be shown and waits until it has settled, then
 * returns with the page still open. The clock and the opening of views are awaited here.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { recruitForNeighbours } from '#server/family/recruiting';
import { HubTab } from '#social/model/enums';
import type { TourStops } from '#tools/tour/stops';
import { tourGame } from '#tools/tour/tourGame';
import { joinQuietly } from '../testing';
import { JoinFamilyView } from './JoinFamilyView';
import { OtherFamilyView } from './OtherFamilyView';
import { ReconfirmFamilyView } from './ReconfirmFamilyView';

/**
 * The start that the join stops share: a player with 120 stars, by default with 300,000 coins, on
 * the open join page.
 */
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
    // The query follows the tour's language: a Latin letter for English, a Chinese character for
    // any other.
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
  'family/others': async () => {
    const game = await tourGame({ star: 120 });
    // Joins first, so that the list of other families is seen by a member of one.
    joinQuietly(game, '1002');
    await game.advance(500);
    notify('REQ_OTHER_FAMILY_LIST');
    await game.opened(OtherFamilyView);
    await game.advance(1000);
  },
  'family/recruit': async () => {
    const game = await tourGame({ star: 120 });
    // Recruiting happens before the hub opens, so the world chat has calls to show.
    for (const turn of [0, 1]) recruitForNeighbours(game.server!, turn);
    notify('SHOW_SOCIAL_HUB', HubTab.TAB_SELECT_WORLD_CHAT);
    await game.advance(3000);
  },
} satisfies TourStops;
