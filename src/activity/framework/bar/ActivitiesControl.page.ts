/*
 * Lays out the bar of five round buttons that an activity's page shares with the others. It spans
 * the whole 720 by 1280 screen, so `mouseThrough` is needed to let taps beside the buttons reach
 * the page below.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { image, label, roundButton } from '#ui/kit';

export const path = 'game/operatingActivities/ActivitiesControl';
export const bundle = 'LittleActivityControl';

/**
 * Five buttons of this size take 520 of the 720, which leaves 200 for the gaps and edges.
 */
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
      // The player's place, not in the red of a badge, which would call for attention.
      image(
        'game/common/chip.png',
        { name: 'boxNum', right: -14, top: -10, width: 66, height: 36 },
        label('number', '', { name: 'num', stroke: 0, fontSize: 24, left: 4, right: 4, top: 0, height: 34, align: 'center', valign: 'middle' }),
      ),
    ),
    roundButton('game/activities/shop.png', { cn: '商店', en: 'Shop' }, SIZE, { var: 'btnShop' }),
  ],
} satisfies PageLayout<Words>;
