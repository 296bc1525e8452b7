import { notify } from '#core/GameFacade';
import { Handler, type Node } from '#engine';
import { type AskOptions, GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { ArgsOf, Refusal } from '#net/Requests';
import { syncItems } from '#player/bag/syncItems';
import { PlayerProxy } from '#player/PlayerProxy';
import { updatePlace } from '../framework/requests';
import { catAdventure } from './catAdventure';
import type { CatAdventureData } from './wire';

type FlightRequest =
  `cat_adventure/${'cat_adventure_data' | 'start_adventure' | 'next_level' | 'skip_level'}`;

/** Sends a request that changes the flight, stores its new state, and then calls `then`. */
export function sendFlight<N extends FlightRequest>(
  name: N,
  request: ArgsOf<N>,
  then: (data: CatAdventureData) => void,
  options?: AskOptions,
): void {
  const store = catAdventure();
  const onReply = ({ cat_adventure_data }: { cat_adventure_data: CatAdventureData }) => {
    store.data = cat_adventure_data;
    PlayerProxy.getCurPlayerProxy().bag.syncProp(cat_adventure_data.activity_items);
    then(cat_adventure_data);
  };
  GameMessageMgr.ask(name as 'cat_adventure/next_level', request as { level: number }, onReply, {
    needReSend: true,
    ...options,
  });
}

/** Loads the flight again. If that fails, its last known state gives the page back to the player. */
export function sendReqCatAdventureData(): void {
  const store = catAdventure();
  const update = () => store.data && notify('UPDATE_CAT_ADVENTURE_VIEW', store.data);
  sendFlight('cat_adventure/cat_adventure_data', {}, update, { onRefused: update, isReadOnly: true });
}

/** The cat isn't where the page shows it, so it is loaded again. */
export function reloadFlight(refusal: Refusal): void {
  showReason(refusal);
  sendReqCatAdventureData();
}

/** Ends the flight, and shows what the cat has brought home. `left` runs before that. */
export function sendReqRunAway(hold: Hold, left = () => {}): void {
  notify('PLAY_EFFECT', 'ui_hint');
  const store = catAdventure();
  GameMessageMgr.ask(
    'cat_adventure/runaway',
    {},
    ({ cat_adventure_data, reward_list: data }) => {
      store.data = cat_adventure_data;
      const land = () => notify('UPDATE_CAT_ADVENTURE_VIEW', cat_adventure_data);
      left();
      updatePlace('cat_adventure');
      syncItems(data);
      if (data.length > 0)
        notify('COMMON_GET_AWARD', { data, with_bg: true, callback: Handler.once(null, land) });
      else land();
    },
    { hold, needReSend: true, onRefused: reloadFlight },
  );
}

export function sendReqGetCostAward(hold: Node): void {
  const store = catAdventure();
  GameMessageMgr.ask(
    'cat_adventure/get_cost_award',
    {},
    ({ reward_list: data, activity_items }) => {
      const flight = store.data!;
      store.data = { ...flight, activity_items, last_award_index: flight.last_award_index + 1 };
      syncItems(data);
      const update = () => notify('UPDATE_CAT_ADVENTURE_VIEW', store.data!);
      notify('COMMON_GET_AWARD', { data, with_bg: true, callback: Handler.once(null, update) });
    },
    { hold, needReSend: true },
  );
}
