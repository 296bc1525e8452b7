/*
 * Plays many random turns on each board and compares the server's player with sums kept by the
 * test. A turn that is committed twice or lost would make the two differ. The first test also
 * checks the knives sent and the heap; the second derives the expected coins from the milestones
 * reached.
 */
import v8 from 'node:v8';
import vm from 'node:vm';
import { expect, it, vi } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { rewardItems } from '#server/player/inventory';
import { playTurn, STRENGTH, startGame, TURNS } from '#testing/randomTurns';
import { clearWheel, getRunningBoard, isBoardReady } from '../testing';
import { type KnifeHitInfo, toRecords } from '../turn/KnifeHitInfo';
import { turntableData } from '../turn/TurntableData';
import { TurntableManager } from '../turn/TurntableManager';

/** The allowed heap growth: the JavaScript engine keeps compiling for a while. */
const HEAP_GROWTH = 5_000_000;

/**
 * The collector is exposed at run time, so it is fetched from a fresh context. Collecting first
 * keeps garbage out of the figure.
 */
function heap(): number {
  v8.setFlagsFromString('--expose-gc');
  vm.runInNewContext('gc')();
  return v8.getHeapStatistics().used_heap_size;
}

it.each(['classic', 'levels'] as const)(
  'the %s board keeps playing through any disruption, and commits each turn once',
  async (choice) => {
    const game = await startGame(choice);
    const { player } = game;
    // Events would add coins of their own.
    player.turn_events.wheels_to_go = Number.MAX_SAFE_INTEGER;
    // The spy still calls the real method. It just records each list, to be compared with what the
    // server received.
    const sent = vi.spyOn(TurntableManager.prototype, 'getKnifeHitInfoList');
    const booked = { coin: 0, strength: STRENGTH };
    playTurn(game);
    let before = 0;
    for (let turn = 0; turn < TURNS; turn++) {
      // Random throws rarely clear a wheel.
      if (turn % 3 === 0) {
        game.until(isBoardReady);
        // The wheel is cleared only while the turn is untouched: no knife has hit, and the board
        // still has all the knives that the server gave.
        if (
          turntableData().hitKnifeList.length === 0 &&
          getRunningBoard()!.canUseKnifes === player.box!.knife
        )
          clearWheel();
      }
      const box = playTurn(game);
      expect(box.knife_list).toEqual(toRecords(sent.mock.results.at(-1)!.value as KnifeHitInfo[]));
      booked.strength -= box.use_tili;
      for (const { type, amount } of [...box.reward!, ...(player.level_result?.pass_reward_list ?? [])]) {
        if (type === T.COIN || type === T.STRENGTH) booked[type === T.COIN ? 'coin' : 'strength'] += amount;
      }
      expect(player).toMatchObject(booked);
      // The heap is first measured halfway, after the board has warmed up. TURNS must be even, or
      // this never matches and before stays 0.
      if (turn === TURNS / 2) before = heap();
    }
    expect(heap() - before).toBeLessThan(HEAP_GROWTH);
    expect(player.levels.main > 5).toBe(choice === 'levels');

    // Disruptions stop here, and the clock runs on so that pending work can settle before the
    // client's coins are compared.
    game.server!.misbehave = () => undefined;
    clock.advance(5000);
    const { bag } = PlayerProxy.getCurPlayerProxy();
    expect([bag.coin, bag.virtualCoins]).toEqual([booked.coin, 0]);
    sent.mockRestore();
  },
);

it('the crown challenge keeps playing through any disruption, and pays each milestone once', async () => {
  const game = await startGame('levels');
  notify('SWITCH_SCENE', { from: SceneEnum.NEW_CROWN_SCENE, to: SceneEnum.CROWN_CHALLENGE_SCENE });
  playTurn(game);
  for (let turn = 0; turn < TURNS / 2; turn++) {
    // In each ten turns, the first five may clear the wheel to climb levels, and the other five
    // are left to random throws.
    if (turn % 10 < 5) {
      game.until(isBoardReady);
      if (turntableData().hitKnifeList.length === 0 && turntableData().curKnifeCount >= turntableData().knife)
        clearWheel();
    }
    playTurn(game);
  }
  const { coin, strength, challenge_best } = game.player;
  const reached = Object.entries(game.server!.table('crown/reward_info')).filter(
    ([level]) => +level > 0 && +level <= challenge_best.today,
  );
  const earned = reached.reduce((sum, [, id]) => sum + rewardItems(game.server!, id!)[0]!.amount, 0);
  // The strength must be unchanged, so the challenge may not cost any. More than one milestone
  // must be reached, or the sum would prove little.
  expect([coin, strength, reached.length > 1]).toEqual([earned, STRENGTH, true]);
});
