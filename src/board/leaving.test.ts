/*
 * Plays the classic board against a test server and checks what happens to coins and event items
 * when the player goes home and returns. The tests share one game and its clock, so they run in
 * order, and each has to end back on an idle board with the server in a state that suits the next.
 */
import { beforeAll, expect, it } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { enterHome } from '#testing/testHome';
import { commitBoxRet } from './rewards/commitResult';
import type { GameScene } from './scene/GameScene';
import { GameUIStatus, KnifeHitType } from './turn/enums';
import { turntableData } from './turn/TurntableData';

/**
 * Looked up anew on every call, because a trip home changes the running scene. While another scene
 * runs there may be no board, so the waiting loops use `?.`.
 */
const board = () => (getRunningScene() as GameScene).board;
const bag = () => PlayerProxy.getCurPlayerProxy().bag;

let game: TestGame;
beforeAll(async () => {
  game = await testGame({ star: 60, coin: 0 }, { board: 'classic' });
  game.until(() => board()?.status === GameUIStatus.IDLE);
});

/**
 * Returns without waiting for home to open. Tests that need the exit to finish advance the clock
 * themselves.
 */
function leave(): void {
  notify('INIT_HOME_INFO', { houseUserId: game.userId, isOwnHouse: true });
}

function comeBack(): void {
  notify('SWITCH_SCENE', { from: SceneEnum.HOME_SCENE, to: SceneEnum.GAME_SCENE });
  game.until(() => board()?.status === GameUIStatus.IDLE);
}

/**
 * Reports a hit on one of the wheel's crowns, as a thrown knife would. The index must exist in
 * `crownList`, and it also serves as the knife's id, so two hits in one test need different
 * indexes.
 */
function hitCrown(index: number): void {
  const pos = [turntableData().crownList[index]!];
  notify('KNIFE_HIT_TURNTABLE_ITEM', {
    hitType: KnifeHitType.AWARD,
    knifeId: `${index}`,
    pos,
    shootItemType: [0],
  });
  clock.advance(300);
}

it('shows unconfirmed coins only on the board, and only for the hits that the server has saved', () => {
  hitCrown(0);
  const oneCrown = bag().virtualCoins;
  expect(oneCrown).toBeGreaterThan(0);
  notify('SYNC_INFO');
  hitCrown(1);
  // From here on commits are lost, so the second crown remains unsaved. The first was covered by
  // `SYNC_INFO`, which is why exactly `oneCrown` is back after the return.
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === 'commit_box' ? { kind: 'loseRequest' } : undefined);
  const tips = recordNotifications('SHOW_TIPS');
  enterHome(game);
  expect(bag().virtualCoins).toBe(0);
  expect(tips).toMatchObject([['SHOW_TIPS', { text: expect.stringContaining('金币') }]]);
  game.server!.misbehave = () => undefined;
  comeBack();
  expect(bag().virtualCoins).toBe(oneCrown);
});

it('pays for a wheel that is left while it bursts', () => {
  // Ends the turn without throwing the remaining knives. The game began with 0 coins, so a
  // positive balance below shows that the wheel was paid.
  board()!.gameTurnEnd = true;
  game.until(() => board()!.status === GameUIStatus.GAME_TURN_END);
  leave();
  clock.advance(2000);
  expect(game.player.coin).toBeGreaterThan(0);
  expect([bag().coin, bag().virtualCoins]).toEqual([game.player.coin, 0]);
  comeBack();
});

it('keeps an event item that is won while leaving for the next visit', () => {
  leave();
  // The item is put into the server's bag as well, since the return trip drops items that the
  // server doesn't have.
  game.player.bag[T.GIFT_ITEM] = 1;
  commitBoxRet([{ type: T.GIFT_ITEM, amount: 1 }]);
  clock.advance(2000);
  expect(game.player.turn_events.offers).toEqual({});
  comeBack();
  expect(game.player.turn_events.offers).toHaveProperty([T.GIFT_ITEM]);
  // Clears the server's copy, because the next test relies on the server not having this item.
  game.player.bag[T.GIFT_ITEM] = 0;
});

it('drops an event item that the server no longer knows', () => {
  // Adds the item to the client's bag only. The round trip then has to bring the bag in line with
  // the server.
  bag().syncProp([{ type: T.GIFT_ITEM, amount: 1 }]);
  leave();
  comeBack();
  expect(bag().hasItem(T.GIFT_ITEM)).toBe(false);
});
