/*
 * Maps the names of tour stops to functions that each start a game in a chosen state and bring the
 * control bar or a related panel onto the screen. The stars, strength and entry flags given to
 * `tourGame` set the starting point; taps, notifications or direct calls then produce what is to
 * be seen. Stops that need a panel wait for it with `opened`, and `advance` gives animations time
 * to run.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { PlayerProxy } from '#player/PlayerProxy';
import { sendReqGetOfflineProfit } from '#player/requests/claims';
import type { EntryName } from '#scene/view/entryNames';
import type { TourStops } from '#tools/tour/stops';
import { tourGame } from '#tools/tour/tourGame';
import { GeneralReward3View } from '#ui/reward/panels/GeneralReward3View';
import { NotGoldView } from '../notGold/NotGoldView';
import { OfflineRewardView } from '../offline/OfflineRewardView';
import { NoStrengthView } from '../strength/NoStrengthView';
import { controlBar } from './testing';

const ALL: readonly EntryName[] = [
  ...(['home', 'pet_backyard', 'chat', 'mengwu', 'bonus', 'order', 'puzzle', 'claw', 'family'] as const),
  ...(['open_server', 'little_activities', 'star_tournament', 'gold_tournament', 'challenge'] as const),
];

export default {
  'hud/controls': () => tourGame({ star: 60, strength: 25 }),

  'hud/controls/full': async () => {
    // Builds one flag per entry, such as `{ home: { visible: 1 }, chat: { visible: 1 } }`.
    const view = Object.fromEntries(ALL.map((name) => [name, { visible: 1 }]));
    const game = await tourGame({ star: 300, strength: 4, view });
    PlayerProxy.getCurPlayerProxy().updateAlarmBell(2);
    // Set directly, past the checks in `AutoShootSwitch`; an `UPDATE_STAR` after this would work
    // out the visibility again.
    controlBar().btn_auto.visible = true;
    tap(controlBar().btn_cost_times);
    await game.advance(5000);
  },

  'hud/noStrength': async () => {
    const game = await tourGame({ star: 60, strength: 0 });
    notify('SHOW_NO_STRENGTH_VIEW');
    await game.opened(NoStrengthView);
    await game.advance(600);
  },

  'hud/strengthAd': async () => {
    const game = await tourGame({ star: 60, strength: 3 });
    tap(controlBar().btnWatch);
    await game.opened(GeneralReward3View);
  },

  'hud/offline': async () => {
    const game = await tourGame({ star: 60, offline_coin: 24_500 });
    sendReqGetOfflineProfit(() => {});
    // The call passes the same 24,500 coins that the game was started with.
    (await game.opened(OfflineRewardView)).showOfflineReward(24_500, 'Mochi');
    await game.advance(500);
  },

  'hud/notGold': async () => {
    const game = await tourGame({ star: 60 });
    new NotGoldView().showAbove(controlBar().board.strengthCounter.area);
    await game.advance(500);
  },
} satisfies TourStops;
