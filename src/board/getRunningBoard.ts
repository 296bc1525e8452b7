import { getRunningScene } from '#core/scene/currentScene';
import { GameUIView } from './wheel/GameUIView';

/** The board of the running scene, in any game mode. */
export function getRunningBoard(): GameUIView | undefined {
  return getRunningScene()?.children.find((child) => child instanceof GameUIView);
}
