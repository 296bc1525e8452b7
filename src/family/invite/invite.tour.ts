/*
 * Shows the invitation letter at two moments, sealed and unfolded. Both stops share letter(),
 * which starts a game, sends the invitation and waits for the view; the second then taps the
 * backdrop.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { neighboursOf } from '#server/neighbours/index';
import type { TourStops } from '#tools/tour/stops';
import { tourGame } from '#tools/tour/tourGame';
import { FamilyInviteView } from './FamilyInviteView';

async function letter() {
  const game = await tourGame({ star: 60, name: 'Robin' });
  // Takes the last neighbour as the sender; the server must have at least one, or the
  // destructuring throws.
  const { name, icon, star } = neighboursOf(game.server!).at(-1)!;
  notify('DYN_FAMILY_INVITE', {
    family_data: { family_id: '1001', family_name: '糖果屋', family_score: 16_000 },
    invite_player: { name, icon, star, post: 0 },
  });
  const view = await game.opened(FamilyInviteView);
  await game.advance(800);
  return { game, view };
}

export default {
  'family/invitation/sealed': async () => {
    await letter();
  },
  'family/invitation': async () => {
    const { game, view } = await letter();
    tap(view.blackBg);
    await game.advance(600);
  },
} satisfies TourStops;
