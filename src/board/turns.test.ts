/*
 * Plays whole turns against the test server with random taps, failing requests and interruptions,
 * then compares the accounts of both sides. playTurn drives the clock until another wheel is dealt
 * and returns the box of the turn just finished, from which the tests work out what the player
 * should own. Some wheels are cleared on purpose through clearWheel, because random throws seldom
 * do it. Faults are switched off before the client's coins are compared, so that pending replies
 * can arrive.
 */
import v8 from 'node:v8';
import vm from 'node:vm';
import { expect, it, vi } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock, type Node } from '#engine';
import { NoStrengthView } from '#hud/strength/NoStrengthView';
import { sdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { getMediator } from '#scene/VexaMediator';
import { findView } from '#scene/view/openView';
import type { DealtBox } from '#server/board/rotary/deal';
import type { BoardChoice } from '#server/configuration/Tables';
import type { Fault } from '#server/faults';
import { rewardItems } from '#server/player/inventory';
import { GroupShareRewardView } from '#share/groupRedBag/GroupShareRewardView';
import { type TestGame, testGame } from '#testing/testGame';
import { useSeed } from '#testing/useSeed';
import type { CrownGameScene } from './crown/CrownGameScene';
import { tapAnyEventButton } from './events/testing';
import type { NCMainInfoMediator } from './newCrown/hud/NCMainInfoMediator';
import { clearWheel, getRunningBoard, isBoardReady } from './testing';
import { GameUIStatus } from './turn/enums';
import { type KnifeHitInfo, toRecords } from './turn/KnifeHitInfo';
import { turntableData } from './turn/TurntableData';
import { TurntableManager } from './turn/TurntableManager';

/** `TURNS=1000 npx vitest run src/board/turns` plays for longer. */
const TURNS = Number(process.env.TURNS ?? 120);
/**
 * A large stock, so that turns fail for lack of strength just when a disruption takes it away.
 */
const STRENGTH = 100_000;
/** A turn that takes longer than this is stuck. */
const TURN_TIMEOUT_MS = 120_000;
/** The allowed heap growth: the JavaScript engine keeps compiling for a while. */
const HEAP_GROWTH = 5_000_000;

/**
 * The server commands that may be hit by one of the faults below.
 */
const FAULTY = ['rotary', 'crown_challenge', 'crown_draw_lottery', 'knife_challenge', 'item', 'social'];
const FAULTS: readonly Fault[] = [
  { kind: 'cutBefore' },
  { kind: 'cutAfter' },
  { kind: 'loseRequest' },
  { kind: 'loseReply' },
  { kind: 'repeatRequest' },
  { kind: 'delayReply', ms: 700 },
  { kind: 'control', ctrl: { type: 'sys', sub_type: 'retry' } },
  { kind: 'control', ctrl: { type: 'sys', sub_type: 'cmd_denied' } },
];

/** Disruptions that can happen between two throws. */
const disruptions: readonly ((game: TestGame) => void)[] = [
  function hide() {
    notify('PLATFORM_ON_HIDE');
    clock.advance(oneOf([50, 3000]));
    notify('PLATFORM_ON_SHOW');
  },
  function lookAfterHome(game) {
    const { HOME_SCENE } = SceneEnum;
    // Noted before leaving, so that the way back leads to the same game mode.
    const to = getRunningScene()!.sceneType as SceneEnum.GAME_SCENE;
    notify('INIT_HOME_INFO', { houseUserId: game.userId, isOwnHouse: true });
    game.until(() => getRunningScene()?.sceneType === HOME_SCENE);
    clock.advance(500);
    notify('SWITCH_SCENE', { from: HOME_SCENE, to });
    game.until(() => board() !== undefined);
  },
  /** The current turn is rejected, and resumes once there is strength again. */
  function spendStrengthElsewhere({ player }) {
    const { strength } = player;
    player.strength = 0;
    clock.advance(3000);
    // Added rather than assigned, which keeps strength that was credited in the meantime.
    player.strength += strength;
    notify('USER_STRENGTH_INFO');
  },
];

function chance(share: number): boolean {
  return Math.random() < share;
}

function oneOf<V>(list: readonly V[]): V {
  return list[Math.floor(Math.random() * list.length)]!;
}

const board = getRunningBoard;

function tap(): void {
  // A throw takes both events. Between scenes there may be no board, and then the tap does
  // nothing.
  board()?.event('press', null as never);
  board()?.event('pressEnd', null as never);
}

/** Presses the buttons that the boxes between two turns wait for. */
function answerBoxes(): void {
  // Either box may be missing, depending on the game mode, so both are looked up anew on each
  // call.
  const hud = getMediator<NCMainInfoMediator>('NCMainInfoMediator')?.view;
  const result = (getRunningScene() as CrownGameScene).challengeView?.box_settlement;
  if (result?.visible) press(result, 'next');
  if (hud?.boxSuccess.visible) press(hud.boxSuccess, 'btnDone');
  if (!hud?.boxSuccess01.visible) return;
  if (hud.boxAwardMine.visible) press(hud.boxAwardMine, 'btnDone');
  press(hud.boxSuccess01.getChildByName(oneOf(['box1', 'box4'] as const)), 'btnBuy');
}

function press(box: Node, name: string): void {
  const button = box.getChildByName(name)!;
  // The handler gets a minimal event, just enough for it to call stopPropagation.
  if (button.visible) button.event('click', { stopPropagation() {} } as never);
}

function heap(): number {
  // The flag affects only contexts created after it is set, so gc is fetched from a new one.
  // Collecting first means that the figure counts live objects, not garbage.
  v8.setFlagsFromString('--expose-gc');
  vm.runInNewContext('gc')();
  return v8.getHeapStatistics().used_heap_size;
}

/** Throws at random, at a varying frame rate, until the server has committed the turn and dealt the next wheel. */
function playTurn(game: TestGame): DealtBox {
  // Read before the tick that may deal the next wheel, so that after the loop it still holds the
  // finished turn's box.
  let box = game.player.box!;
  // The sum covers both counters, so the same loop serves the boards and the crown challenge.
  const dealt = () => game.player.wheels + game.player.challenge_turns;
  const before = dealt();
  const end = clock.now + TURN_TIMEOUT_MS;
  while (dealt() === before) {
    // A refused request replaces the object.
    box = game.player.box!;
    if (clock.now > end) throw new Error(`the turn is stuck in ${GameUIStatus[board()?.status ?? -1]}`);
    if (chance(0.3)) tap();
    if (chance(0.1)) answerBoxes();
    // The script's throws pass through this page, but its taps on an event don't.
    findView(NoStrengthView)?.destroy();
    findView(GroupShareRewardView)?.closeView();
    if (clock.frame % 5 === 0) tapAnyEventButton();
    if (chance(0.003)) oneOf(disruptions)(game);
    // Uneven steps vary how far the wheel and the knives move between two frames.
    clock.tick(oneOf([17, 33, 50, 100]));
  }
  return box;
}

/** Starts a game whose board requests fail now and then. */
async function startGame(choice: BoardChoice, neighbours = false): Promise<TestGame> {
  // Seeded before the game starts, so that its random choices are drawn from the same sequence on
  // each run.
  useSeed(7);
  const game = await testGame({ star: 200, coin: 0, strength: STRENGTH }, { board: choice, neighbours });
  // About one in twenty of the listed requests gets a random fault; undefined lets a request
  // through.
  game.server!.misbehave = ({ cmd }) => (FAULTY.includes(cmd) && chance(0.05) ? oneOf(FAULTS) : undefined);
  return game;
}

it.each(['classic', 'levels'] as const)(
  'the %s board keeps playing through any disruption, and commits each turn once',
  async (choice) => {
    const game = await startGame(choice);
    const { player } = game;
    // Events would add coins of their own.
    player.turn_events.wheels_to_go = Number.MAX_SAFE_INTEGER;
    // The spy still calls the real method and keeps its results, which shows what the client last
    // reported.
    const sent = vi.spyOn(TurntableManager.prototype, 'getKnifeHitInfoList');
    // The expected account, kept from the server's boxes and compared after each turn.
    const booked = { coin: 0, strength: STRENGTH };
    // Nothing is booked for this call: it runs up to the first wheel, so that the loop starts with
    // one dealt.
    playTurn(game);
    let before = 0;
    for (let turn = 0; turn < TURNS; turn++) {
      // Random throws rarely clear a wheel.
      if (turn % 3 === 0) {
        game.until(isBoardReady);
        // Only an untouched wheel is cleared. clearWheel reports a hit on every crown, so crowns
        // already taken would be reported twice.
        if (turntableData().hitKnifeList.length === 0 && board()!.canUseKnifes === player.box!.knife)
          clearWheel();
      }
      const box = playTurn(game);
      // The server must have stored exactly the hits that the client last sent, whatever was lost
      // or repeated on the way.
      expect(box.knife_list).toEqual(toRecords(sent.mock.results.at(-1)!.value as KnifeHitInfo[]));
      booked.strength -= box.use_tili;
      // Passing a level can pay extra; without a level result there is just the box's own reward.
      for (const { type, amount } of [...box.reward!, ...(player.level_result?.pass_reward_list ?? [])]) {
        if (type === T.COIN || type === T.STRENGTH) booked[type === T.COIN ? 'coin' : 'strength'] += amount;
      }
      // A turn committed twice would show here at once, as strength or coins off by one box.
      expect(player).toMatchObject(booked);
      // Measured halfway, once caches have filled: with 120 turns, the second 60 may add at most
      // the allowed growth. TURNS has to be even for this to match.
      if (turn === TURNS / 2) before = heap();
    }
    expect(heap() - before).toBeLessThan(HEAP_GROWTH);
    expect(player.levels.main > 5).toBe(choice === 'levels');

    // Without faults, five seconds let outstanding replies and queued scores settle. The client
    // must then show the booked coins, with no virtual ones left.
    game.server!.misbehave = () => undefined;
    clock.advance(5000);
    const { bag } = PlayerProxy.getCurPlayerProxy();
    expect([bag.coin, bag.virtualCoins]).toEqual([booked.coin, 0]);
    sent.mockRestore();
  },
  300_000,
);

it.each(['classic', 'levels'] as const)(
  'the %s board keeps playing through every event, and ends with the server’s coins',
  async (choice) => {
    const game = await startGame(choice, true);
    const { player } = game;
    // Payment is offered, but each order fails, so the game also has to carry on after a purchase
    // that didn't go through.
    const channel = Object.assign(sdkPlatform()!, {
      payable: () => true,
      createOrder: (goodsId: string) => notify('ORDER_FAILED', { goodsId }),
    });
    // An ad ends after 300 ms, watched in about 70 percent of cases and skipped otherwise. Either
    // callback may be absent.
    channel.watchAD = (_, watched, skipped) =>
      clock.once(300, {}, () => (chance(0.7) ? watched : skipped)?.());
    const events = game.server!.table('rotary/events');
    // The item types of all events whose row has no cFlag. Each is crossed off when a turn's
    // reward starts with it.
    const unseen = new Set(Object.values(events).flatMap((row) => (row!.cFlag ? [] : row!.arrItem)));
    playTurn(game);
    // Goes on beyond TURNS until no type is left, so the test's time limit is what stops it if one
    // never turns up.
    for (let turn = 0; turn < TURNS || unseen.size > 0; turn++) {
      // Set again before each turn, so that an event is always close.
      player.turn_events.wheels_to_go = 1;
      unseen.delete(playTurn(game).reward![0]!.type);
    }

    game.server!.misbehave = () => undefined;
    // One more turn without a new event, so that the comparison isn't made in the middle of one.
    player.turn_events.wheels_to_go = Number.MAX_SAFE_INTEGER;
    playTurn(game);
    clock.advance(5000);
    const { bag } = PlayerProxy.getCurPlayerProxy();
    // Compared with the server's own total, because this test keeps no account of what the events
    // pay.
    expect([bag.coin, bag.virtualCoins]).toEqual([player.coin, 0]);
    expect(player.bag[41001]).toBeGreaterThan(0);
  },
  300_000,
);

it('the crown challenge keeps playing through any disruption, and pays each milestone once', async () => {
  const game = await startGame('levels');
  notify('SWITCH_SCENE', { from: SceneEnum.NEW_CROWN_SCENE, to: SceneEnum.CROWN_CHALLENGE_SCENE });
  playTurn(game);
  for (let turn = 0; turn < TURNS / 2; turn++) {
    // Five turns of each ten are cleared where possible and five are left to chance, so that runs
    // of success grow and also break off.
    if (turn % 10 < 5) {
      game.until(isBoardReady);
      // Knives saved in earlier turns are added to the count, so it may exceed the turn's own: 6
      // dealt and 3 saved make 9.
      if (turntableData().hitKnifeList.length === 0 && turntableData().curKnifeCount >= turntableData().knife)
        clearWheel();
    }
    playTurn(game);
  }
  const { coin, strength, challenge_best } = game.player;
  // The milestones up to today's best. Keys are strings, hence the conversion, and the entry for 0
  // is left out.
  const reached = Object.entries(game.server!.table('crown/reward_info')).filter(
    ([level]) => +level > 0 && +level <= challenge_best.today,
  );
  const earned = reached.reduce((sum, [, id]) => sum + rewardItems(game.server!, id!)[0]!.amount, 0);
  // The player began with no coins, so the total must equal one payment for each milestone
  // reached. Strength must be unchanged, and more than one milestone is required so that the sum
  // proves something.
  expect([coin, strength, reached.length > 1]).toEqual([earned, STRENGTH, true]);
}, 300_000);
