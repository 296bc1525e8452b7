import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import type { PlayerHeadBox } from '#ui/components/PlayerHeadBox';

interface Look {
  icon?: string;
  avatar?: string;
  avatar_ext_param?: number;
}

/** Shows a player's avatar and frame. A tap opens their card, with `parentView` as its origin. */
export function showHead(head: PlayerHeadBox, player_id: string, look: Look, parentView: string): void {
  head.player_id = player_id;
  head.parentView = parentView;
  head.skin = look.icon || ResManager.getResDir('social/img_head.png');
  head.extParam = look.avatar_ext_param ?? null;
  head.frameType = look.avatar ?? '';
}

export function isInOwnFamily({ family_id }: { family_id: string }): boolean {
  return family_id !== '' && family_id === PlayerProxy.getCurPlayerProxy().family_id;
}
