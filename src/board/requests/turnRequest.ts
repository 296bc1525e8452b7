import { SceneEnum } from '#core/scene/SceneEnum';
import type { RequestOptions } from '#net/Request';
import { once } from '#player/requests/once';

/** For what a turn asks of the server. */
export const turnRequest = (mask: string, priority: number): RequestOptions => ({
  ...once(mask, priority),
  scene: SceneEnum.GAME_SCENE,
});
