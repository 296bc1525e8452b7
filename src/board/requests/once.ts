import { SceneEnum } from '#core/scene/SceneEnum';
import type { RequestOptions } from '#net/Request';

/** For what a turn asks of the server: whatever the line does, it is carried out once. */
export const once = (mask: string, priority: number): RequestOptions => ({
  needReSend: true,
  needReConnect: true,
  scene: SceneEnum.GAME_SCENE,
  group: 'priority-only',
  priority,
  mask,
});
