/*
 * Drives whole scene switches through the `SWITCH_SCENE` notification and checks their order,
 * their result and what they leave behind. Small test scenes log their start to `received`, and a
 * recording mediator logs notifications to the same list, so one comparison covers the order of
 * both. The facade, the stage and the table of scene classes are shared by all tests, and each
 * test starts from a newly entered login.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { GameFacade, notify } from '#core/GameFacade';
import type { NotificationName } from '#core/Notifications';
import { getRunningScene, getToScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { claimCount, clock, stage } from '#engine';
import { takeErrors } from '#engine/host/headless.setup';
import { releaseOldScene } from './oldScene';
import { SceneCommand } from './SceneCommand';
import { board, sceneClasses } from './sceneClasses';
import { UIScene } from './UIScene';
import { VexaMediator } from './VexaMediator';

const { NONE, LOGIN, GAME_SCENE, HOME_SCENE, CROWN_CHALLENGE_SCENE, NEW_CROWN_SCENE } = SceneEnum;
const facade = GameFacade.getInstance();
let received: string[];

/**
 * The name serves as the scene's resource group too: a switch clears resources only if the class
 * of the scene being left has one.
 */
function scene(sceneType: SceneEnum, NAME: string) {
  return class extends UIScene {
    static readonly NAME = NAME;
    override readonly sceneType = sceneType;

    constructor(readonly data: unknown) {
      super();
      // Thrown after `super()`, so the failed scene is already listed in `UIScene.scenes`.
      if (data === 'broken') throw new Error('no such page');
    }
    override init(): void {
      facade.registerSceneMediator(new VexaMediator(this, `${NAME}Mediator`));
      received.push(`${NAME} starts`);
    }
  };
}

/** Records the notifications sent during a switch. */
class Recorder extends VexaMediator {
  /**
   * A switch also sends `STOP_TIP_LOADING`, which isn't listed here and is therefore absent from
   * the expected sequences.
   */
  override listNotificationInterests(): NotificationName[] {
    return ['REQ_SYNC_BASIC_INFO', 'CANCEL_GUIDE', 'CLEAR_UNUSED_SOUND', 'upload_client_log'];
  }
  override handleNotification({ name, body }: { name: string; body?: unknown }): void {
    received.push(body === undefined ? name : `${name} ${body}`);
  }
}

beforeAll(() => {
  SceneCommand.register();
  const kinds = { LoginScene: LOGIN, GameScene: GAME_SCENE, HomeScene: HOME_SCENE };
  for (const [name, kind] of Object.entries({
    ...kinds,
    CrownGameScene: CROWN_CHALLENGE_SCENE,
    New: NEW_CROWN_SCENE,
  })) {
    sceneClasses.set(kind, scene(kind, name));
  }
  facade.registerMediator(new Recorder(stage, 'Ear'));
});
beforeEach(() => {
  received = [];
  // The list must exist before this switch, which already reaches the recorder, and is emptied
  // again so that a test sees only its own entries. Entering the login also destroys the scene
  // that the previous test left running.
  notify('SWITCH_SCENE', { from: NONE, to: LOGIN });
  received = [];
});

it('cleans up the old scene, then builds, installs and starts the next one', () => {
  const login = getRunningScene()!;
  notify('SWITCH_SCENE', { from: LOGIN, to: GAME_SCENE });
  // The clean-up comes entirely before the new scene's start. The 1 is the kind of the scene being
  // left, the login.
  expect(received).toEqual([
    'REQ_SYNC_BASIC_INFO',
    'CANCEL_GUIDE',
    'CLEAR_UNUSED_SOUND 1',
    'upload_client_log',
    'GameScene starts',
  ]);
  expect([getToScene(), getRunningScene()?.sceneType, login.destroyed, UIScene.scenes.length]).toEqual([
    2,
    2,
    true,
    1,
  ]);
  expect([facade.hasMediator('LoginSceneMediator'), facade.curSceneMediator?.name]).toEqual([
    false,
    'GameSceneMediator',
  ]);
});

it('leads to the new board while that is open', () => {
  board.kind = () => NEW_CROWN_SCENE;
  notify('SWITCH_SCENE', { from: LOGIN, to: GAME_SCENE });
  // Restored before the expectation, so that a failure here can't redirect the later tests'
  // switches to the game scene.
  board.kind = () => GAME_SCENE;
  expect([getToScene(), getRunningScene()?.sceneType]).toEqual([8, 8]);
});

it('refuses to switch to a home without an owner', () => {
  const login = getRunningScene();
  // @ts-expect-error whose home?
  notify('SWITCH_SCENE', { from: LOGIN, to: HOME_SCENE });
  // The home's class is registered, so it is the absent data that stops the switch. It stops
  // before anything is torn down or sent.
  expect([getRunningScene(), getToScene(), received]).toEqual([login, LOGIN, []]);
});

it('goes back to the login when a scene cannot be built', () => {
  notify('SWITCH_SCENE', { from: LOGIN, to: GAME_SCENE, data: 'broken' });
  expect([takeErrors().length, getRunningScene()?.sceneType]).toEqual([1, LOGIN]);
  // Returning to the login destroys every other listed scene, including the one whose constructor
  // threw.
  expect(UIScene.scenes.length).toBe(1);
});

it('keeps the board over the next scene until it is released', () => {
  notify('SWITCH_SCENE', { from: LOGIN, to: GAME_SCENE });
  const game = getRunningScene()!;
  received = [];
  notify('SWITCH_SCENE', { from: GAME_SCENE, to: CROWN_CHALLENGE_SCENE, data: { keepOldScene: true } });
  // The new scene is inserted at the index of the kept board, 0, which moves the board to 1 and so
  // leaves it on top.
  expect([game.destroyed, stage.children.map((one) => one === game)]).toEqual([false, [false, true]]);
  expect(received).not.toContain('CLEAR_UNUSED_SOUND 2');
  releaseOldScene();
  releaseOldScene();
  // The sounds of scene 2, the board, are cleared on release rather than during the switch, and
  // the second release does nothing.
  expect([game.destroyed, received.filter((one) => one === 'CLEAR_UNUSED_SOUND 2').length]).toEqual([
    true,
    1,
  ]);
});

it('leaves nothing behind after 200 switches', () => {
  const switchScenes = (times: number) => {
    for (let i = 0; i < times; i++) {
      notify('SWITCH_SCENE', { from: LOGIN, to: GAME_SCENE });
      notify('SWITCH_SCENE', { from: GAME_SCENE, to: LOGIN });
      clock.tick(16);
    }
  };
  const held = () => [stage.children.length, UIScene.scenes.length, claimCount(stage), clock.timerCount];
  // One round trip first, so that anything created once and then kept counts towards the baseline.
  // Both measurements are taken in the login.
  switchScenes(1);
  const before = held();
  switchScenes(100);
  expect(held()).toEqual(before);
});
