/*
 * Stages the edit-info view for the tour, as it opens and with either of two tabs tapped. Each
 * stop builds a game for the same made-up player, asks for the avatar list and waits for the view
 * before it touches a tab.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import type { TourLanguage, TourStops } from '#tools/tour/stops';
import { tourGame } from '#tools/tour/tourGame';
import { EditInfoView } from './EditInfoView';

const NAMES = { cn: '小饼干船长', en: 'Captain Biscuit' };

async function show(language: TourLanguage, tab?: 'tabTitle' | 'tabBubble'): Promise<void> {
  const looks = { icon: 'game/heads/icon_7.png', gender: 2, title: '71002', bubble: '72003' };
  const game = await tourGame({ name: NAMES[language], star: 1280, ...looks });
  notify('QUERY_AVATAR_LIST');
  const view = await game.opened(EditInfoView);
  if (tab) tap(view[tab]);
  // Gives the view, and the tab if one was tapped, time to settle before the stop ends.
  await game.advance(500);
}

export default {
  'hud/profile': (language) => show(language),
  'hud/profile/titles': (language) => show(language, 'tabTitle'),
  'hud/profile/bubbles': (language) => show(language, 'tabBubble'),
} satisfies TourStops;
