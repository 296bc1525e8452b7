/*
 * Hooks the bakery into the game with its command, its scene and the `mengwu` entry, whose badge
 * follows `canMakeDonut`. The count of today's donuts is requested when the entry shows, on a new
 * day and after a resync. Its reply announces `UPDATE_DONUT_COUNT`, which is among the entry's
 * refresh notifications.
 */
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { SceneEnum } from '#core/scene/SceneEnum';
import type { Feature } from '#scene/Feature';
import { canMakeDonut } from './cost';
import { DonutCollectionCommand } from './DonutCollectionCommand';
import { DonutScene } from './DonutScene';
import { sendReqMakeDonutCount } from './requests';

/** The bakery, where players draw the donuts that the knife board spins. */
export const donuts: Feature = {
  commands: [DonutCollectionCommand],
  scenes: { [SceneEnum.DONUT_SCENE]: DonutScene },
  entries: {
    mengwu: {
      open: () => notify('INIT_DONUT_INFO'),
      badge: canMakeDonut,
      onShow: sendReqMakeDonutCount,
      refreshOn: ['UPDATE_INSPIRATION', 'ADD_INSPIRATION_FEED_BACK', 'UPDATE_DONUT_COUNT'],
    },
  },
  registerHooks() {
    listen(donuts, { NEW_DAY: sendReqMakeDonutCount, RESYNC_PLAYER: sendReqMakeDonutCount });
  },
};
