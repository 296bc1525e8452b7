import { GO, type TextId } from '#config/TextId';
import { getTextById } from '#config/texts';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { Handler, release, stage } from '#engine';
import { LogicStack } from './LogicStack';
import type { JumpStep } from './queueSteps';

declare module '#core/Notifications' {
  interface Notifications {
    /** Navigates to a scene and opens views in it. `textID` is the prompt to confirm leaving the current scene, if any. */
    JUMP_TO_VIEW: { cmd: readonly JumpStep[]; textID?: TextId };
    /** Requests a player's home and enters it once the data arrives. */
    REQ_GET_HOME_INFO: { playerId: string };
    /** Opens the walking puzzle. */
    REQ_QUESTION: void;
    /** Opens the home's tasks. */
    TRY_OPEN_TASK_LIST: void;
  }
}

const { DONUT_SCENE, HOME_SCENE, GAME_SCENE, NEW_CROWN_SCENE, PET_BREED_SCENE } = SceneEnum;

/** Jump steps that lead to a scene: the scene types that satisfy each step, and how to get there. */
const toScenes: { readonly [S in JumpStep]?: { kinds: readonly SceneEnum[]; go: () => void } } = {
  JUMP_TO_HOMESCENE: {
    kinds: [HOME_SCENE],
    go: () => notify('REQ_GET_HOME_INFO', { playerId: playerId() }),
  },
  JUMP_TO_GAMESCENE: {
    kinds: [GAME_SCENE, NEW_CROWN_SCENE],
    go: () => notify('SWITCH_SCENE', { from: currentKind(), to: GAME_SCENE }),
  },
  JUMP_TO_PETSCENE: {
    kinds: [PET_BREED_SCENE],
    go: () => notify('SWITCH_SCENE', { from: currentKind(), to: PET_BREED_SCENE }),
  },
  JUMP_TO_DONUTSCENE: {
    kinds: [DONUT_SCENE],
    go: () => notify('SWITCH_SCENE', { from: currentKind(), to: DONUT_SCENE }),
  },
};

const toViews: { readonly [S in JumpStep]?: 'REQ_QUESTION' | 'TRY_OPEN_TASK_LIST' } = {
  JUMP_TO_WALKDOG: 'REQ_QUESTION',
  JUMP_TO_HOMETASK: 'TRY_OPEN_TASK_LIST',
};

/** Navigates from anywhere to a scene, and then to a view in it. */
export class SubModuleCommand extends FeatureCommand implements Handles<'JUMP_TO_VIEW'> {
  static override readonly commands = ['JUMP_TO_VIEW'] as const;

  _do_jump_to_view({ cmd, textID }: { cmd: readonly JumpStep[]; textID?: TextId }): void {
    LogicStack.clearStack('JUMP_VIEW_STACK');
    const leaves = cmd.filter(addStep).some((step) => toScenes[step]);
    if (!leaves || textID === undefined) return LogicStack.triggerStack('JUMP_VIEW_STACK');
    notify('SHOW_MSG', {
      text: getTextById(textID),
      buttons: [getTextById(GO)],
      key: '__msg_confirm_jump',
      onConfirm: Handler.once(null, () => LogicStack.triggerStack('JUMP_VIEW_STACK')),
      onDecline: Handler.once(null, () => LogicStack.clearStack('JUMP_VIEW_STACK')),
    });
  }
}

/** Queues a step. Returns false if the player is already there. */
function addStep(step: JumpStep): boolean {
  const view = toViews[step];
  const scene = toScenes[step];
  if (view) LogicStack.addStack('JUMP_VIEW_STACK', step, () => notify(view), { autoNext: true });
  if (!scene || scene.kinds.includes(currentKind())) return view !== undefined;
  LogicStack.addStack('JUMP_VIEW_STACK', step, (end) => {
    // The step ends when the target scene is entered; scenes in between are ignored.
    const owner = {};
    stage.on('SCENE_ENTERED', owner, ({ sceneType }) => {
      if (!scene.kinds.includes(sceneType)) return;
      release(owner);
      end();
    });
    scene.go();
  });
  return true;
}

function currentKind(): SceneEnum {
  return getRunningScene()?.sceneType ?? SceneEnum.NONE;
}
