import { perPlayer } from '#core/playerChange';
import { getRunningScene, isStaying } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock, guard, isEnded, isTapPending } from '#engine';
import { isPageLoading, timeSinceCover } from './openView';
import { openUnasked } from './unasked';
import { scenePages, visiblePages } from './visiblePages';

const CHECK_MS = 100;
/** Longer than the gaps between pages that follow each other, such as a new dog's card and its rewards. */
const GAP_MS = 500;

interface Turn {
  readonly show: () => void;
  readonly owner: object | null;
}

/**
 * Lets what opens by itself open one at a time. What is open is read from the scene at every check, not counted, so
 * neither a page that fails nor a change of scene can block the queue.
 */
class PopUpQueue {
  private readonly turns: Turn[] = [];
  private lastTurn = Number.NEGATIVE_INFINITY;

  add(turn: Turn): void {
    if (this.turns.some(({ show }) => show === turn.show)) return;
    this.turns.push(turn);
    if (clock.has(this, this.check)) return;
    clock.loop(CHECK_MS, this, this.check);
    this.check();
  }

  private check(): void {
    while (this.turns[0] && isEnded(this.turns[0].owner)) this.turns.shift();
    if (this.turns.length === 0) return clock.clear(this, this.check);
    if (!isSceneFree() || Math.min(timeSinceCover(), clock.now - this.lastTurn) < GAP_MS) return;
    this.lastTurn = clock.now;
    const { owner, show } = this.turns.shift()!;
    guard(owner, openUnasked, show);
  }
}

const popUpQueue = perPlayer(() => new PopUpQueue());

/**
 * Shows something that the player didn't ask for, as soon as no page, dialogue or guide has the screen. If the scene is
 * left first, it is shown in the next one, unless its `owner` has ended.
 *
 *     showInTurn(() => openView(BattleLetterView, { ended }));
 */
export function showInTurn(show: () => void, owner: object | null = null): void {
  popUpQueue().add({ show, owner });
}

/**
 * Shows the next of several things that follow each other, such as the checks of a scene's entry: at once, before the player
 * turns to the scene, or in its turn if they have asked for a page meanwhile.
 */
export function showNext(show: () => void, owner: object | null = null): void {
  if (isSceneFree()) openUnasked(show);
  else showInTurn(show, owner);
}

/** Whether a page covers the running scene. Whatever goes on by itself there pauses meanwhile. */
export function isSceneCovered(): boolean {
  return visiblePages().some((page) => page.coversScene);
}

/** Whether something may open by itself now. Nothing does over another player's home. */
export function isSceneFree(): boolean {
  const scene = getRunningScene();
  if (!scene || !isStaying(scene) || scene.isVisit || scene.sceneType === SceneEnum.LOGIN) return false;
  if (isPageLoading() || isTapPending()) return false;
  return !isSceneCovered() && !scenePages().some(({ holdsPopUps }) => holdsPopUps);
}
