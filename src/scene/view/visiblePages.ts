import { getRunningScene } from '#core/scene/currentScene';
import { BaseUIView } from './BaseUIView';

/** The pages on the running scene, the hidden ones included. */
export function scenePages(): BaseUIView[] {
  return (getRunningScene()?.views ?? []).filter((view) => view instanceof BaseUIView);
}

export function visiblePages(): BaseUIView[] {
  return scenePages().filter(({ visible }) => visible);
}
