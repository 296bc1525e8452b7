import { tap } from '#engine/input/testing';
import { familiesOf } from '#server/family/families';
import { SocialChatView } from '#social/hub/SocialChatView';
import { SocialMgr } from '#social/SocialMgr';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { joinQuietly } from '../testing';

async function openTab(game: TourGame): Promise<void> {
  SocialMgr.getInstance().openWorldChat();
  const view = await game.opened(SocialChatView);
  await game.advance(800);
  tap(view.btn_union);
  await game.advance(1500);
}

const start = () => tourGame({ star: 120, name: 'Biscuit' });

export default {
  'family/hub': async () => {
    const game = await start();
    game.ask('family/join_family', { family_id: familiesOf(game.server!)[2]!.id });
    joinQuietly(game, familiesOf(game.server!)[3]!.id);
    await openTab(game);
  },

  'family/hub/none': async () => openTab(await start()),
  'family/hub/locked': async () => openTab(await tourGame({ star: 12 })),
} satisfies TourStops;
