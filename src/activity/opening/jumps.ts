/*
 * Leads from the opening page to other features, changing scene where needed. A feature of the
 * yard opens at once if the player is there; otherwise its opening is queued as a yard step, the
 * page closes and the scene changes. Where the page's data say that a feature is still closed, a
 * message explains it and offers a way towards opening it.
 */
import { GameLanguage } from '#config/GameLanguage';
import { CLOTHES_STILL_CLOSED, DRAW_DOGS, GO_HOME, NO_DOG_TO_TRAIN, type TextId } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { PET_GIFT_BAG_TYPE } from '#dogs/shop/GiftBag';
import { clock, Handler } from '#engine';
import { atOnce } from '#scene/entryChecks';
import { LogicStack } from '#scene/LogicStack';
import type { YardCheck } from '#scene/queueSteps';
import type { BaseUIView } from '#scene/view/BaseUIView';
import { ShowMsg } from '#ui/message/ShowMsg';
import type { OpenServerView } from './OpenServerView';

// The page's ways to other features. Those in the yard open over the page if the player is there already.

const isIn = (scene: SceneEnum): boolean => getRunningScene()?.sceneType === scene;

function leaveFor(page: BaseUIView, to: SceneEnum.PET_BREED_SCENE | SceneEnum.NEW_CROWN_SCENE): void {
  // A scene must be running, since the switch names the one it leaves.
  const from = getRunningScene()!.sceneType;
  page.closeView();
  // The switch waits a frame, so the page's closing comes first.
  clock.frameOnce(1, null, () => notify('SWITCH_SCENE', { from, to }));
}

function openInYard(page: BaseUIView, step: YardCheck, open: () => void): void {
  if (isIn(SceneEnum.PET_BREED_SCENE)) return open();
  // Queued before leaving, so the step is already there when the yard looks for it on entry.
  LogicStack.addStack('PETPREED_SCENE_PRECHECK', step, atOnce(open));
  leaveFor(page, SceneEnum.PET_BREED_SCENE);
}

export function jumpToSecretGift(page: BaseUIView): void {
  openInYard(page, 'OPEN_SERVER_JUMP_PET_DRAW', () =>
    notify('SHOW_DOG_SHOP_VIEW', PET_GIFT_BAG_TYPE.ADVANCE_BAG),
  );
}

export function jumpToClothes(page: OpenServerView): void {
  // A positive clothes_star means that clothes are still closed, the same test that clothesNote
  // uses.
  if (page.data.clothes_star > 0) return explain(CLOTHES_STILL_CLOSED, GO_HOME, () => goHome(page));
  // The page can be the parent only if it stays open. On the other path it is closed before the
  // view opens, so no parent is passed.
  const parent = isIn(SceneEnum.PET_BREED_SCENE) ? { parent: page } : undefined;
  openInYard(page, 'OPEN_SERVER_JUMP_PET_CLOTHES', () => notify('OPEN_DRAW_PET_CLOTHES_VIEW', parent));
}

export function jumpToPetLevel(page: OpenServerView): void {
  // Without a dog to train, the way offered is the jump for drawing one, which may itself change
  // scene.
  if (!page.data.can_train) return explain(NO_DOG_TO_TRAIN, DRAW_DOGS, () => jumpToSecretGift(page));
  openInYard(page, 'OPEN_SERVER_JUMP_PET_LEVEL', () => notify('PET_LEVEL_SYSTEM_INFO'));
}

/** Goes to the level board, or back to it. */
export function jumpToCrownScene(page: BaseUIView): void {
  // On either of these scenes the board is already beneath the page, so closing it is enough.
  if (isIn(SceneEnum.NEW_CROWN_SCENE) || isIn(SceneEnum.CROWN_CHALLENGE_SCENE)) page.closeView();
  else leaveFor(page, SceneEnum.NEW_CROWN_SCENE);
}

function goHome(page: BaseUIView): void {
  page.closeView();
  // At home, closing the page is the whole journey; elsewhere the request follows a frame later.
  if (!isIn(SceneEnum.HOME_SCENE))
    clock.frameOnce(1, null, () => notify('REQ_GET_HOME_INFO', { playerId: playerId() }));
}

/** Says why a feature is still closed, and leads to what opens it. */
function explain(reason: TextId, way: TextId, go: () => void): void {
  const buttons = [GameLanguage.getTextById(way)];
  // The jump runs from the message's handler, so the page stays open while the player reads.
  ShowMsg(GameLanguage.getTextById(reason), buttons, Handler.once(null, go), null, '__opening_jump', 2);
}
