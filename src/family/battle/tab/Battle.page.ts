/*
 * Lays out the tab as plain data. Its parts share one room, and the names under `var` become the
 * fields by which the view and its helpers reach them, as in `boxRetry`. The touch layer and the
 * retry box start hidden until code shows them.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { barGift, box, button, emptyState } from '#ui/kit';
import { ladderMark } from './layout/headers';
import { fighting } from './layout/house';
import { preparation } from './layout/preparation';
import { ROOM } from './layout/sizes';

/**
 * FamilyBattleView passes this same path when it clones `giftItem` and `degreeBox`.
 */
export const path = 'game/union/Battle';

/** The battle tab of the family's page. */
export default {
  type: 'View',
  props: ROOM,
  child: [
    preparation,
    fighting,
    box({ var: 'emptyBox', ...ROOM, visible: false, mouseEnabled: true }),
    box(
      { var: 'boxRetry', ...ROOM, visible: false },
      emptyState({ cn: '对决信息加载失败', en: 'The battle couldn’t be loaded' }, { centerX: 0, y: 200 }),
      button('primary', { cn: '再试一次', en: 'Try again' }, { var: 'btnRetry', centerX: 0, y: 480, width: 300 }),
    ),
    barGift({ var: 'giftItem' }),
    ladderMark,
  ],
} satisfies PageLayout<Words>;
