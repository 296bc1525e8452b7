/*
 * Connects the group red bag to the board and to the replies for used items. The board gets the
 * function that opens the page, and a listener takes care of a bag whose reply finds no board to
 * show it.
 */
import { turnEventPages } from '#board/rewards/turnEvents';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { listen } from '#core/listen';
import type { Notifications } from '#core/Notifications';
import { getRunningScene, isStaying } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import type { Feature } from '#scene/Feature';
import { showInTurn } from '#scene/view/PopUpQueue';
import { openGroupRedBag } from './GroupShareRewardView';

const BOARDS = [SceneEnum.GAME_SCENE, SceneEnum.NEW_CROWN_SCENE];

export const groupRedBag: Feature = {
  registerHooks() {
    turnEventPages.openGroupRedBag = openGroupRedBag;
    listen(groupRedBag, { RESPONSE_USE_SINGLE_ITEM: showInNextScene });
  },
};

/** The board shows a bag that it has used. If the player left before the reply, the next scene shows it. */
function showInNextScene({ type, use }: Notifications['RESPONSE_USE_SINGLE_ITEM']): void {
  const scene = getRunningScene();
  // A board that the player is leaving doesn't count, as a page opened there would go with it.
  const isOnBoard = !!scene && BOARDS.includes(scene.sceneType) && isStaying(scene);
  // Without `use` there is no bag to show. On a board nothing happens here, or the bag would be
  // shown twice.
  if (type === T.GROUP_RED_BAG && use && !isOnBoard) showInTurn(() => openGroupRedBag(use));
}
