import v8 from 'node:v8';
import vm from 'node:vm';
import { expect, it, vi } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import type { Fault } from '#server/faults';
import { type TestGame, testGame } from '#testing/testGame';
import { useSeed } from '#testing/useSeed';
import { GameScene } from './scene/GameScene';
import { GameUIStatus } from './turn/enums';
import type { KnifeHitInfo } from './turn/KnifeHitInfo';
import { TurntableManager } from './turn/TurntableManager';

/** `TURNS=1000 npx vitest run src/board/turns` plays for longer. */
const TURNS = Number(process.env.TURNS ?? 120);
const STRENGTH = 100_000;
/** A turn that takes longer than this is stuck. */
const TURN_TIMEOUT_MS = 120_000;
/** The allowed heap growth: the JavaScript engine keeps compiling for a while. */
const HEAP_GROWTH = 5_000_000;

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
    const { GAME_SCENE, HOME_SCENE } = SceneEnum;
    notify('INIT_HOME_INFO', { houseUserId: game.userId, isOwnHouse: true });
    game.until(() => getRunningScene()?.sceneType === HOME_SCENE);
    clock.advance(500);
    notify('SWITCH_SCENE', { from: HOME_SCENE, to: GAME_SCENE });
    game.until(() => board() !== null);
  },
  /** The current turn is rejected, and resumes once there is strength again. */
  function spendStrengthElsewhere({ player }) {
    const { strength } = player;
    player.strength = 0;
    clock.advance(3000);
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

function board() {
  const scene = getRunningScene();
  return scene instanceof GameScene ? scene.board : null;
}

function tap(): void {
  board()?.event('press', null as never);
  board()?.event('pressEnd', null as never);
}

function heap(): number {
  v8.setFlagsFromString('--expose-gc');
  vm.runInNewContext('gc')();
  return v8.getHeapStatistics().used_heap_size;
}

/** Throws at random, at a varying frame rate, until the server has committed the turn and dealt the next wheel. */
function playTurn(game: TestGame): void {
  const { wheels } = game.player;
  const end = clock.now + TURN_TIMEOUT_MS;
  while (game.player.wheels === wheels) {
    if (clock.now > end) throw new Error(`the turn is stuck in ${GameUIStatus[board()?.status ?? -1]}`);
    if (chance(0.3)) tap();
    if (chance(0.003)) oneOf(disruptions)(game);
    clock.tick(oneOf([17, 33, 50, 100]));
  }
}

it('keeps playing through any disruption, and commits each turn once', async () => {
  useSeed(7);
  const game = await testGame({ star: 60, coin: 0, strength: STRENGTH }, { board: 'classic' });
  const sent = vi.spyOn(TurntableManager.prototype, 'getKnifeHitInfoList');
  const booked = { coin: 0, strength: STRENGTH };
  game.server!.misbehave = ({ cmd }) => (cmd === 'rotary' && chance(0.05) ? oneOf(FAULTS) : undefined);
  playTurn(game);
  let before = 0;
  for (let turn = 0; turn < TURNS; turn++) {
    const box = game.player.box!;
    playTurn(game);
    const hits = sent.mock.results.at(-1)!.value as KnifeHitInfo[];
    expect(box.knife_list).toEqual(
      hits.map(({ hitType, hitPos }) => ({ hit_type: hitType, hit_pos: hitPos })),
    );
    booked.strength -= box.use_tili;
    for (const { type, amount } of box.reward!) booked[type === T.COIN ? 'coin' : 'strength'] += amount;
    expect(game.player).toMatchObject(booked);
    if (turn === TURNS / 2) before = heap();
  }
  expect(heap() - before).toBeLessThan(HEAP_GROWTH);

  game.server!.misbehave = () => undefined;
  clock.advance(5000);
  const { bag } = PlayerProxy.getCurPlayerProxy();
  expect([bag.coin, bag.virtualCoins]).toEqual([booked.coin, 0]);
}, 300_000);
