import type { PlayerHeadBox } from './PlayerHeadBox';

interface Look {
  icon?: string;
  avatar?: string;
  avatar_ext_param?: number;
}

/** Shows a player's avatar and frame. A tap opens their card, with `parentView` as its origin. */
export function showHead(head: PlayerHeadBox, player_id: string, look: Look, parentView = ''): void {
  head.player_id = player_id;
  head.parentView = parentView;
  head.skin = look.icon ?? '';
  head.extParam = look.avatar_ext_param ?? null;
  head.frameType = look.avatar ?? '';
}
