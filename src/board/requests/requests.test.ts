/*
 * Plays the classic board against a test server and compares the client's state with what the
 * server has stored. The tests share one game and must run in order, because later ones build on
 * the strength, throw cost and wheel left by earlier ones. Notifications replace the player's
 * throws and commits, and game.until lets the game run until a condition holds.
 */
import { beforeAll, expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { rewardOf } from '#server/board/rotary/reward';
import { recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { KnifeHitType } from '../turn/enums';
import type { HitScore } from '../turn/notifications';
import { turntableData } from '../turn/TurntableData';
import { BoxState } from './wire';

let game: TestGame;
beforeAll(async () => {
  const card = { month_card_lv: 3, vip_end_time: 2e9 };
  game = await testGame({ star: 60, strength: 9, coin: 0, ...card }, { board: 'classic' });
  game.until(() => turntableData().knife > 0);
});

const coins = { type: T.COIN, amount: 500 };

test('the server awards the coins that the board showed for crowns, and a wheel without crowns is free', () => {
  clock.advance(2000);
  const { crownList } = turntableData();
  const heard = recordNotifications('KNIFE_HIT_COIN_REWARD');
  for (const place of crownList) {
    const hit = { hitType: KnifeHitType.AWARD, knifeId: `knife_${place}`, pos: [place], shootItemType: [0] };
    notify('KNIFE_HIT_TURNTABLE_ITEM', hit);
  }
  const shown = heard
    .flatMap(([, scores]) => scores as HitScore[])
    .reduce((sum, { score }) => sum + score, 0);
  // Kept from before the commit, because the next wheel may take its place in game.player.box
  // while this one's hits and reward are still needed.
  const box = game.player.box!;
  notify('COMMIT_INFO');
  game.until(() => box.reward !== undefined);
  // With its hits turned into normal ones, the wheel yields the coins for the knives alone.
  // Together with the coins shown for crowns they must equal the whole balance, since the game
  // began with 0.
  const knife_list = box.knife_list.map((hit) => ({ ...hit, hit_type: KnifeHitType.NORMAL }));
  const [{ amount: forKnives }] = rewardOf(game.server!, game.player, { ...box, knife_list }) as [
    typeof coins,
  ];
  // This also fails if the wheel has no crowns, as 0 is not greater than 0. Three crowns need more
  // than 300.
  expect(shown).toBeGreaterThan(crownList.length * 100);
  expect([game.player.coin, game.player.strength]).toEqual([Math.floor(shown + forKnives), 9]);
});

test('a wheel falls back to the normal cost when strength is too low', () => {
  const { throwCost } = PlayerProxy.getCurPlayerProxy();
  // The wheel committed by the previous test has a reward, so this waits for the next one.
  game.until(() => game.player.box!.reward === undefined);
  clock.advance(2000);
  // A cost of 2 exceeds a strength of 1, so the commit is refused and nothing is charged. The next
  // test relies on the strength and the cost both being 1 afterwards.
  game.player.strength = 1;
  throwCost.strengthCostTimes = 2;
  const heard = recordNotifications('SHOW_TIPS', 'UPDATE_COST_TIMES', 'RESUME_TURN');
  notify('COMMIT_INFO');
  game.until(() => heard.at(-1)?.[0] === 'RESUME_TURN');
  expect([throwCost.strengthCostTimes, game.player.strength]).toEqual([1, 1]);
});

test('a wheel stays playable when it is unknown whether its last strength was charged', () => {
  const { throwCost } = PlayerProxy.getCurPlayerProxy();
  game.until(() => game.player.box!.reward === undefined);
  clock.advance(500);
  const hit = { hitType: KnifeHitType.NORMAL, knifeId: 'knife_1', pos: [7], shootItemType: [] };
  notify('KNIFE_HIT_TURNTABLE_ITEM', hit);
  // The server carries out the save, but its reply is lost. The client then assumes that the cost
  // of 1 was charged.
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === 'commit_box' ? { kind: 'loseReply' } : undefined);
  notify('SYNC_INFO');
  game.until(() => throwCost.curgame_use_tili === 1);
  expect([game.player.strength, game.player.box!.knife_list.length]).toEqual([0, 1]);
  game.server!.misbehave = () => undefined;
});

test('the board continues if an event item can’t be used', () => {
  const resumed = recordNotifications('RESUME_TURN');
  notify('USE_TRICK_TREAT_ITEM');
  game.until(() => resumed.length > 0);
});

test('a late save of an earlier wheel leaves the wheel in play alone', () => {
  // A copy, because a box changed in place would still equal itself.
  const before = structuredClone(game.player.box);
  const knife_list = [{ hit_type: KnifeHitType.NORMAL, hit_pos: [1] }];
  const version = String(game.player.wheels - 1);
  const reply = game.ask('rotary/commit_box', { user_id: game.userId, knife_list, cost_times: 1, version });
  expect([reply, game.player.box]).toMatchObject([{ state: BoxState.MISSING }, before]);
});
