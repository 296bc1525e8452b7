/*
 * Plugs the crown challenge into the game with its command, its scene, the entry that switches to
 * it from the current board, and the view that shows its ranking.
 */
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { SceneEnum } from '#core/scene/SceneEnum';
import { rankViews } from '#player/records/Ranks';
import type { Feature } from '#scene/Feature';
import { board } from '#scene/sceneClasses';
import { openView } from '#scene/view/openView';
import { CrownCommand } from './CrownCommand';
import { CrownGameScene } from './CrownGameScene';
import { CrownChallengeRank } from './rank/CrownChallengeRank';
import { RANK_TYPE } from './wire';

/** The crown challenge. */
export const crown: Feature = {
  commands: [CrownCommand],
  scenes: { [SceneEnum.CROWN_CHALLENGE_SCENE]: CrownGameScene },
  entries: {
    challenge: {
      open: () => notify('SWITCH_SCENE', { from: board.kind(), to: SceneEnum.CROWN_CHALLENGE_SCENE }),
    },
  },
  registerHooks() {
    // The HUD's rank button sends the same `RANK_TYPE` with its request, so both must keep using
    // this one constant.
    rankViews[RANK_TYPE] = () => openView(CrownChallengeRank, { layer: UI_ZORDER_POPUP });
  },
};
