/*
 * Describes the popup with the friends and following tabs, one list for both and a note for each
 * when it is empty. The view finds the parts of the page by `var` and those of a row by `name`, so
 * renaming one here breaks the lookup there. The chat icon has no name, as the tap is handled by
 * the whole row.
 */
import { emptyState, image, label, list, panel, popup, tabs } from '#ui/kit';
import { playerRow, scrolling } from '../kit';

export const path = 'game/Following';
export const bundle = 'FollowList';

/**
 * Both notes share one place and start hidden; the view shows at most one, according to the
 * selected tab.
 */
const empty = { centerX: 0, top: 300, visible: false };

/** The player's close friends and the players that they follow. */
export default popup({
  width: 672,
  height: 1000,
  colour: 'green',
  title: { cn: '我的伙伴', en: 'My Friends' },
  peeking: 'game/banners/friends.png',
  mask: { var: 'imgBlack' },
  props: { centerY: 60 },
  child: [
    tabs(
      { width: 592, centerX: 0, top: 6 },
      { var: 'tabFriend', label: { cn: '好友', en: 'Friends' } },
      { var: 'tabFollowing', label: { cn: '关注', en: 'Following' } },
    ),
    panel({ left: 2, right: 2, top: 84, bottom: 4 }),
    list(
      { var: 'listPlayers', top: 94, height: 778, ...scrolling },
      playerRow(
        image('game/icons/cross.png', { name: 'forbid', x: 78, y: 68, width: 38, height: 38, visible: false }),
        label('caption', '', { name: 'textTime', x: 300, y: 68, width: 190, align: 'right' }),
        image('game/icons/chat.png', { right: 24, y: 28, width: 60, height: 60 }),
      ),
    ),
    emptyState(
      { cn: '还没有关注任何人，点头像就能关注', en: 'You aren’t following anyone yet. Tap an avatar to start' },
      { var: 'nothing', ...empty },
    ),
    emptyState({ cn: '互相关注就能成为好友', en: 'Follow each other to become friends' }, { var: 'nothingFriend', ...empty }),
  ],
});
