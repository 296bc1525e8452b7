import { notify } from '#core/GameFacade';
import { SceneEnum } from '#core/scene/SceneEnum';
import { stage } from '#engine';
import { EventTrackingKind, EventTrackingSubKind } from '#log/eventTracking';
import { PlayerProxy } from '#player/PlayerProxy';
import type { SceneSwitchInfo } from '#scene/SceneCommand';

/** Tracks a new player leaving the login scene, and resets the first check on a return to it. */
export const sceneReactions = {
  start(): void {
    stage.on('SCENE_LEFT', this, this.onSceneLeft);
  },

  onSceneLeft({ from, to }: SceneSwitchInfo): void {
    const player = PlayerProxy.getCurPlayerProxy();
    if (from === SceneEnum.LOGIN && player.star === 0) {
      notify('SEND_EVENT_TRACKING', {
        kind: EventTrackingKind.ZERO_STAR,
        sub_kind: EventTrackingSubKind.LoadingFinish,
        detail: {},
      });
    }
    if (to === SceneEnum.LOGIN) player.firstCheck = true;
  },
};
