import { listen } from '#core/listen';
import type { Image, Node } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import { getChildEx } from '#scene/lookup';
import type { PlayerHeadBox } from '#ui/components/PlayerHeadBox';

/** Keeps the player's avatar and frame on a `chatEntry`. `parentView` names the bar for the avatar's handlers. */
export function bindChatHead(entry: Node, parentView: string): void {
  const head = getChildEx<PlayerHeadBox>(entry, 'box_ava')!;
  const draw = () => {
    const player = PlayerProxy.getCurPlayerProxy();
    if (player.userIcon) head.skin = player.userIcon;
    head.player_id = player.userId;
    head.parentView = parentView;
    head.extParam = player.avatarExtParam();
    head.frameType = player.avatar();
  };
  // The profile editor announces a new avatar together with the name.
  listen(head, { UPDATE_AVATAR: draw, UPDATE_NICKNAME: draw });
  draw();
}

/** Keeps one lamp of a `yardEntry` lit for each of the player's alarm bells. */
export function bindAlarmLamps(entry: Node): void {
  const draw = () => {
    const count = PlayerProxy.getCurPlayerProxy().alarm_bell;
    for (const i of [1, 2, 3]) {
      const skin = `petBreed/petVisitor/icon_small_alarm_lamp${i <= count ? 1 : 2}.png`;
      getChildEx<Image>(entry, `Alarm${i}`)!.skin = ResManager.getResDir(skin);
    }
  };
  listen(entry, { UPDATE_ALARM_BELL: draw });
  draw();
}
