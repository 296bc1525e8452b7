/*
 * Plugs the level board into the game: its command, scene, entry check and the choice of board.
 */
import { SceneEnum } from '#core/scene/SceneEnum';
import type { Feature } from '#scene/Feature';
import { board } from '#scene/sceneClasses';
import { checkFateLink } from './fateLink/FateLinkBox';
import { NewCrownCommand } from './NewCrownCommand';
import { NewCrownMgr } from './NewCrownMgr';
import { NewCrownScene } from './NewCrownScene';

/** The board with levels. */
export const newCrown: Feature = {
  commands: [NewCrownCommand],
  scenes: { [SceneEnum.NEW_CROWN_SCENE]: NewCrownScene },
  checks: { board: { CHECK_FATE_LINK: checkFateLink } },
  registerHooks() {
    // Asked on each call, not at registration, because `NewCrownMgr` needs the loaded tables.
    board.kind = () => NewCrownMgr.getInstance().boardScene;
  },
};
