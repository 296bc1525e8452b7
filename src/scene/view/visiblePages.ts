import { getRunningScene } from '#core/scene/currentScene';
import { BaseUIView } from './BaseUIView';

export function visiblePages(): BaseUIView[] {
  const views = getRunningScene()?.views ?? [];
  return views.filter((view): view is BaseUIView => view instanceof BaseUIView && view.visible);
}
