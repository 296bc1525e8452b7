/*
 * Sets up the four sights of a fate link for the tour: the offer, the running task, the gift and
 * an invitation. Each stop starts its own game, brings it to the wanted state, and waits for the
 * view to open and its entrance to end.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { MINUTE } from '#server/time/days';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { FateLinkTaskViewType } from './enums';
import { FateLinkInviteView } from './FateLinkInviteView';
import { FateLinkTaskView } from './FateLinkTaskView';

const item = { [T.FATE_LINK_TRIGGER]: 1 };
const item_list = [{ type: T.FATE_LINK_TRIGGER, amount: 1 }];

/** Shows a link that was made some minutes ago. */
async function showLink(minutes: number, wheels: number): Promise<TourGame> {
  const game = await tourGame({ star: 60, popularity: 40 });
  // Added once the game is running; a game that starts with the item, as in the first stop, opens
  // the offer.
  game.player.bag[T.FATE_LINK_TRIGGER] = 1;
  game.ask('item/use_item', { user_id: game.userId, item_list });
  game.skip(13_000);
  game.ask('fate_link/fate_link_state', {});
  // Must follow the making of the link, since the task counts wheels played from then on.
  game.player.wheels += wheels;
  game.skip(minutes * MINUTE);
  notify('SHOW_FATE_LINK_TASK_VIEW', { viewType: FateLinkTaskViewType.ProcessTask });
  await game.opened(FateLinkTaskView);
  await game.advance(1500);
  return game;
}

export default {
  'activity/fateLink': async () => {
    const game = await tourGame({ star: 60, bag: item });
    await game.opened(FateLinkTaskView);
    await game.advance(1500);
  },
  'activity/fateLink/task': async () => {
    // Shows 13 of 20 wheels, with about 42 minutes left.
    await showLink(18, 13);
  },
  'activity/fateLink/gift': async () => {
    // All 20 wheels are played and the hour isn't over, so the page shows the gift.
    await showLink(57, 20);
  },
  'activity/fateLink/invitation': async () => {
    const game = await tourGame({ star: 60 });
    const bob = game.as('bob', { star: 60, name: 'Captain Biscuit', bag: item });
    bob.request('item/use_item', { user_id: bob.player.user_id, item_list });
    await game.opened(FateLinkInviteView);
    await game.advance(1200);
  },
} satisfies TourStops;
