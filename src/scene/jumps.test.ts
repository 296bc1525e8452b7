/*
 * Runs jumps to a view through the registered commands, with bare scene classes standing in for
 * the board and the home. Each test starts in the board scene, sends `JUMP_TO_VIEW`, and compares
 * the ordered log in `received` with the requests it expects. The confirmation prompt is recorded
 * separately in `questions`, so that a test can answer it by running its callbacks.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { notify } from '#core/GameFacade';
import type { MessageQuestion } from '#core/Notifications';
import { setPlayer } from '#core/playerChange';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock } from '#engine';
import { recordNotifications } from '#testing/notifications';
import { EntryScene } from '#ui/entry/EntryScene';
import { SceneCommand } from './SceneCommand';
import { SubModuleCommand } from './SubModuleCommand';
import { sceneClasses } from './sceneClasses';

const { NONE, GAME_SCENE, HOME_SCENE } = SceneEnum;
let received: unknown[];
let questions: ReturnType<typeof recordNotifications>;
const question = () => questions.at(-1)?.[1] as MessageQuestion | undefined;

beforeAll(() => {
  SceneCommand.register();
  SubModuleCommand.register();
  for (const kind of [GAME_SCENE, HOME_SCENE]) {
    const Scene = class extends EntryScene {
      static readonly NAME = '';
      override readonly sceneType = kind;

      protected override onPrepairFinishAniCompelete(): void {
        super.onPrepairFinishAniCompelete();
        // Logged beside the notifications, so the tests can tell whether a view was requested
        // before or after the home was prepared.
        if (kind === HOME_SCENE) received.push(BUILT);
      }
    };
    sceneClasses.set(kind, Scene);
  }
  setPlayer('ann');
});
beforeEach(() => {
  // Switch before recording starts, so that nothing sent by this switch ends up in the logs.
  notify('SWITCH_SCENE', { from: NONE, to: GAME_SCENE });
  received = recordNotifications('REQ_GET_HOME_INFO', 'TRY_OPEN_TASK_LIST', 'REQ_QUESTION');
  questions = recordNotifications('SHOW_MSG');
});

const ASKS = ['REQ_GET_HOME_INFO', { playerId: 'ann' }];
const BUILT = 'the home is built';
const OPENS = ['TRY_OPEN_TASK_LIST'];
const toTasks = { cmd: ['JUMP_TO_HOMESCENE', 'JUMP_TO_HOMETASK'], textID: 52000001 } as const;
const enterHome = () => {
  const data = { houseUserId: 'ann', isOwnHouse: true };
  notify('SWITCH_SCENE', { from: getRunningScene()!.sceneType, to: HOME_SCENE, data });
};

it('prompts before leaving a scene, and opens the view once the next scene is entered', () => {
  notify('JUMP_TO_VIEW', toTasks);
  expect(received).toEqual([]);
  // Confirming only asks for the home's data; the test makes the switch itself with `enterHome`.
  question()!.onConfirm!.run();
  expect(received).toEqual([ASKS]);
  enterHome();
  clock.tick(16);
  expect(received).toEqual([ASKS, BUILT, OPENS]);
});

it('drops a jump that the player declines or replaces', () => {
  notify('JUMP_TO_VIEW', toTasks);
  question()!.onDecline!.run();
  notify('JUMP_TO_VIEW', toTasks);
  // The second jump is still unanswered when this one replaces it, so neither home jump may leave
  // `ASKS` in the log.
  notify('JUMP_TO_VIEW', { cmd: ['JUMP_TO_WALKDOG'], textID: 52000001 });
  expect(received).toEqual([['REQ_QUESTION']]);
});

it('opens views of the current scene immediately', () => {
  enterHome();
  notify('JUMP_TO_VIEW', toTasks);
  expect([question(), received]).toEqual([undefined, [BUILT, OPENS]]);
});
