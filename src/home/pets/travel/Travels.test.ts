/*
 * Feeds responses to the travel store and checks which notifications follow. Travel 5 is the
 * current one, so answers that name travel 4 or an unknown condition must not change it.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine';
import { recordNotifications } from '#testing/notifications';
import { travels } from './Travels';

test('a travel ignores responses about other travels', () => {
  const heard = recordNotifications('UPDATE_PET_TRAVEL_INFO', 'UPDATE_PET_COND', 'SHOW_TRAVEL_REWARD');
  // Empties the record as it reads it, so each check sees only what came since the last.
  const names = () => heard.splice(0).map(([name]) => name);
  const times = { status: 1, start_time: 1, end_time: 9 };
  const arrCond = [{ cond_id: 3, state: 0 }];
  travels().updateTravelInfo([{ pet_id: '1001', travel_id: 5, ...times, reward_state: 1, arrCond } as never]);
  heard.length = 0;
  travels().updateStartTravel({ pet_id: '1001', travel_id: 4, ...times });
  travels().updateTravelCond({ pet_id: '1001', travel_id: 5, cond_id: 8, state: 1 });
  // Gives a delayed notification the time to show up before its absence is checked.
  clock.advance(700);
  expect(names()).toEqual([]);
  travels().updateTravelCond({ pet_id: '1001', travel_id: 5, cond_id: 3, state: 1 });
  expect(names()).toEqual(['UPDATE_PET_COND']);
  clock.advance(700);
  travels().showTravelReward({ pet_id: '1001', old_travel_id: 4 });
  // The old travel's reward is still announced, but the current travel keeps its own reward state.
  expect([names(), travels().getOnePetTravelInfo('1001')!.reward_state]).toEqual([
    ...[['UPDATE_PET_TRAVEL_INFO', 'SHOW_TRAVEL_REWARD'], 1],
  ]);
});
