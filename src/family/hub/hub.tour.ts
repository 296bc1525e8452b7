/*
 * Stages the chat's union tab in three situations, each in a game of its own: as a member of a
 * family, with 120 stars and no join, and with 12 stars. The member's stop has to join first and
 * post the message next, so that both are in place when openTab opens the chat and taps the tab.
 */
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { tap } from '#engine/input/testing';
import { familiesOf } from '#server/family/families';
import { SocialChatView } from '#social/hub/SocialChatView';
import { SocialMessageType } from '#social/model/enums';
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
    const family = familiesOf(game.server!)[3]!;
    joinQuietly(game, family.id);
    // Another member sends the message, so it reaches the player as somebody else's.
    game.as(family.members[1]!.user_id).request('family/send_family_msg', {
      msg_type: SocialMessageType.RENDER_MSG,
      msg_meta: { render_type: 'lucky_bag', item_id: ITEM_PROP_TYPE.CAT_CLAW },
    });
    await openTab(game);
  },

  'family/hub/none': async () => openTab(await start()),
  'family/hub/locked': async () => openTab(await tourGame({ star: 12 })),
} satisfies TourStops;
