/*
 * Hands out the most recently released coin, or a new one when none is waiting. A released coin
 * leaves its parent first, then is kept or, if the pool is full, destroyed.
 */
import { stage } from '#engine';
import { SingleGoldCoinAni } from './SingleGoldCoinAni';

export const COIN_ANI_POOL_MAX = 50;

/** Landed coins, pooled for the next burst. */
const gCoinAnisPool: SingleGoldCoinAni[] = [];

export function takeCoin(): SingleGoldCoinAni {
  return gCoinAnisPool.pop() ?? new SingleGoldCoinAni();
}

export function releaseCoin(coin: SingleGoldCoinAni): void {
  coin.removeSelf();
  if (gCoinAnisPool.length < COIN_ANI_POOL_MAX) gCoinAnisPool.push(coin);
  else coin.destroy();
}

export function ClearCoinAniPool(): void {
  for (const coin of gCoinAnisPool.splice(0)) coin.destroy();
}

stage.on('CLEAR_POOLS', gCoinAnisPool, ClearCoinAniPool);
