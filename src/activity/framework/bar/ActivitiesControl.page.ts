import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { badge, roundButton } from '#ui/kit';

export const path = 'game/operatingActivities/ActivitiesControl';
export const bundle = 'LittleActivityControl';

const SIZE = 104;

/** Lies over an activity's page, along its lower edge. */
export default {
  type: 'View',
  props: { width: 720, height: 1280, mouseThrough: true },
  child: [
    roundButton('game/activities/back.png', { cn: '返回', en: 'Back' }, SIZE, { var: 'btnBack', left: 20 }),
    roundButton('game/activities/rules.png', { cn: '说明', en: 'Rules' }, SIZE, { var: 'btnDescription' }),
    roundButton('game/activities/messages.png', { cn: '消息', en: 'News' }, SIZE, { var: 'btnMessages' }),
    roundButton(
      'game/activities/rank.png',
      { cn: '排行', en: 'Ranking' },
      SIZE,
      { var: 'btnRank' },
      badge({ name: 'boxNum', right: -8, top: -8 }, { name: 'num' }),
    ),
    roundButton('game/activities/shop.png', { cn: '商店', en: 'Shop' }, SIZE, { var: 'btnShop' }),
  ],
} satisfies PageLayout<Words>;
