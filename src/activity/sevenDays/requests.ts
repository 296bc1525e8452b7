import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { Handler, type Node } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { syncItems } from '#player/bag/syncItems';
import { isDog } from '#ui/reward/AwardItem';
import type { ClaimedDay, RoundDog, SevenDaysRecord } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** The days' rewards and states have been loaded. */
    UPDATE_SEVENT_DAY_VIEW: SevenDaysRecord;
    /** The player has seen a day's reward. */
    SEVEN_DAY_REWARD_SEEN: ClaimedDay;
  }
}

export function sendReqSevenDayGetRewardState(): void {
  GameMessageMgr.ask(
    '7d/sevenday_get_reward_state',
    { pet_type: 0 },
    (record) => notify('UPDATE_SEVENT_DAY_VIEW', record),
    { isReadOnly: true },
  );
}

export function sendReqSevenDayGetReward(day: number, hold: Node): void {
  GameMessageMgr.ask('7d/sevenday_get_reward', { day }, showReward, { hold, needReSend: true });
}

function showReward(claimed: ClaimedDay): void {
  sendReqSevenDayGetRewardState();
  const { reward: data } = claimed;
  if (data.some(isDog)) notify('REQ_GET_PET_BREED_INFO');
  else syncItems(data);
  const callback = Handler.once(null, () => notify('SEVEN_DAY_REWARD_SEEN', claimed));
  notify('COMMON_GET_AWARD', { data, with_bg: true, callback });
}

/** Starts the next round, and shows it. If days are left unclaimed after all, it shows those. */
export function sendReqStartNextSevendayReward(dog?: RoundDog): void {
  GameMessageMgr.ask(
    'repeat_7d/sevenday_start_next',
    { user_id: playerId(), pet_type: dog ? String(dog) : '' },
    () => notify('SHOW_SEVEN_DAYS_VIEW', {}),
    { needReSend: true },
  );
}
