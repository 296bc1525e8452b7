/*
 * Stages scenes of the dog yard, each under a path-like key. A stop opens the yard with a chosen
 * kennel through tourYard, then drives it with notifications, taps and advanced time until the
 * wanted state is on screen. Stops that do more than open the yard await tourYard first, because
 * the hub they touch belongs to the game it sets up.
 */
import { notify } from '#core/GameFacade';
import { SceneEnum } from '#core/scene/SceneEnum';
import { Now } from '#core/serverTime';
import { tap } from '#engine/input/testing';
import { entries } from '#scene/entries';
import type { EntryName } from '#scene/view/entryNames';
import type { TourStops } from '#tools/tour/stops';
import { tourYard, yardHub } from '#tools/tour/tourYard';
import { VisitRecordType } from '../visits/enums';
import { PetHelpInfoView } from './help/PetHelpInfoView';

/**
 * Kinds count up while grades count down: adults(4) gives 1001 to 1004 with evaluate 10, 9, 8 and
 * 7. An eleventh dog would get evaluate 0.
 */
const adults = (count: number) =>
  Array.from({ length: count }, (_, i) => ({ type: String(1001 + i), evaluate: 10 - i }));

export default {
  'yard/hub/first': () => tourYard([{ type: '1001', evaluate: 3 }, { type: '1003' }], { dogfood_cnt: 300 }),

  'yard/hub/notices': async () => {
    const game = await tourYard([...adults(4), { type: '1002' }, { type: '1004' }]);
    const theft = {
      user_id: 'bob',
      type: VisitRecordType.Stolen,
      msg_meta: { reward_list: [{ type: 10001, amount: 25_000 }] },
    };
    notify('REQ_UNREAD_RECORD_CHECK_RET', { unread_visit_record: [theft] });
    // The timestamp lies 9 seconds ahead and the stop advances 4.3, so it has not passed when the
    // stop ends.
    notify('SHOW_CUTE_HOUSE_TIPS', {
      timestamp: Now() + 9000,
      evaluate: 5,
      dogType: '1002',
      icon: 'game/dogheads/1006.png',
      breeder: { cName: 'Momo', iHeadFrame: 0 },
    });
    tap(yardHub().shadow.touch);
    await game.advance(4300);
  },

  /** Every kind and every entry at once, with a stand-in where the feature registers none. */
  'yard/hub/full': async () => {
    const game = await tourYard(
      [...adults(10), ...['1005', '1008', '1009', '1010'].map((type) => ({ type }))],
      { star: 300 },
    );
    const hub = yardHub();
    for (const box of hub.children) {
      const name = (box as { entryName?: EntryName }).entryName;
      // Children without an entryName are passed over, and names matching the pattern keep
      // whatever is registered for them.
      if (name && !/_gift$|clothes|tournament|family_task/.test(name)) {
        entries[name] = { open: () => {}, isShown: () => true };
        Object.assign(game.player.view, { [name]: { visible: 1 } });
      }
    }
    game.skip(86_400_000);
    notify('SWITCH_SCENE', { from: SceneEnum.PET_BREED_SCENE, to: SceneEnum.PET_BREED_SCENE });
    await game.advance(4000);
    // The hub is looked up again here, because the scene switch above may have replaced the one
    // held in hub.
    yardHub().boxDogShop02.visible = true;
  },

  'yard/dogReward': async () => {
    const game = await tourYard([{ type: '1004', evaluate: 6 }]);
    notify('COMMON_GET_AWARD', { data: [{ type: 50104, amount: 1, attr: game.player.dogs[0] }] });
    await game.advance(2500);
  },

  'yard/help': async () => {
    const game = await tourYard();
    tap(yardHub().btnHelp);
    await game.opened(PetHelpInfoView);
  },
} satisfies TourStops;
