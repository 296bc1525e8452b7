/*
 * Sets up two views of the server selection for the tour, one for each tab. Both use the same
 * made-up roles and servers.
 */
import { tap } from '#engine/input/testing';
import { accounts, setRoleInfo } from '#net/accounts';
import type { TourStops } from '#tools/tour/stops';
import { advance } from '#tools/tour/time';
import { showPage, tourScene } from '#tools/tour/tourScene';
import { ChooseServerView } from './ChooseServerView';

async function show(tab: 0 | 1): Promise<void> {
  await tourScene();
  const role = { user_id: 'a', icon: '', gender: 1 };
  // The account data must be in place before the page opens, because the page reads it in `init`.
  // The recommended tab then lists servers 7, 3, 24 and 23.
  setRoleInfo([
    { ...role, name: '小柴的家', star: 128, server_id: 3 },
    { ...role, name: 'Rex', star: 1250, server_id: 7, gender: 2 },
  ]);
  Object.assign(accounts, { serverCount: 25, recommandServer: [7, 24, 23] });
  const view = await showPage(ChooseServerView);
  if (tab) tap(view.tabAll);
  await advance(600);
}

export default {
  'login/choose': () => show(0),
  'login/choose/all': () => show(1),
} satisfies TourStops;
