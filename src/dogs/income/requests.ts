/*
 * Collects idle income from the server and restarts the local estimate from the time of the
 * collection. Listeners are then told the amount that was paid.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import { IdleIncome } from './IdleIncome';
import type { Earnings } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    PET_RECEIVE_GOLD: [kind: string, amount: number];
    PET_RECEIVE_DOGFOOD: number;
  }
}

/** Collects the coins of one kind. */
export function sendReqCoinReward(type: string): void {
  const onCoinReward = ({ reward, reward_time }: Earnings) => {
    for (const { amount } of reward.filter((item) => item.type === T.COIN)) {
      // Restarted before the notification, so listeners read the new estimate. Income since
      // `reward_time` counts at once: if that was 10 seconds ago, the amount is ten times the
      // rate, not 0.
      IdleIncome.getInstance().coins(type).restart(0, reward_time);
      notify('PET_RECEIVE_GOLD', [type, amount]);
    }
  };
  GameMessageMgr.ask('breed_pet/get_coin_reward', { type }, onCoinReward, quietly);
}

/**
 * Dog food has one accumulator for the whole kennel, so no kind is sent.
 */
export function sendReqDogFoodReward(): void {
  const onDogFoodReward = ({ reward, reward_time }: Earnings) => {
    for (const { amount } of reward.filter((item) => item.type === T.DOG_FOOD)) {
      IdleIncome.getInstance().dogFood.restart(0, reward_time);
      notify('PET_RECEIVE_DOGFOOD', amount);
    }
  };
  GameMessageMgr.ask('breed_pet/get_dogfood_reward', {}, onDogFoodReward, quietly);
}
