/*
 * Lays out the leaderboard popup: two tabs above a scrolling list, then the player's own row and a
 * clock beside the time left. The view fills the parts that have a var. boxEmpty shares the panel
 * with the list, so it can stand in while there is no ranking.
 */
import { emptyState, image, label, list, panel, popup, rankedRow, tabs } from '#ui/kit';

export const path = 'game/operatingActivities/RankActivities';
export const bundle = 'LittleActivityRank';
export const assets = ['game/common.atlas', 'game/getprops.atlas', 'game/icons.atlas'];

const WIDTH = 584;
/**
 * Shared by the list's rows and the player's own row, so that their columns line up.
 */
const place = { width: WIDTH, score: 'game/icons/flag.png', rewards: 2 } as const;

/** An activity's leaderboard, with the rewards of each place and the player's own row below. */
export default popup({
  width: 660,
  height: 1110,
  colour: 'blue',
  closeOnMask: true,
  title: { cn: '活动排行榜', en: 'Ranking' },
  props: { centerY: 20 },
  child: [
    tabs({ width: 604 }, { var: 'tab_zoom', label: { cn: '本区', en: 'My region' } }, { var: 'tab_world', label: { cn: '世界', en: 'World' } }),
    panel(
      { y: 76, width: 604, height: 750 },
      list({ var: 'rankList', x: 10, y: 10, width: WIDTH, height: 730, elasticDistance: 50, elasticBackTime: 150 }, rankedRow(place)),
      emptyState({ cn: '正在加载排行榜', en: 'Loading the ranking' }, { var: 'boxEmpty', centerX: 0, centerY: 0 }),
    ),
    rankedRow({ ...place, var: 'rankMe', x: 10, y: 834 }),
    image('game/icons/clock.png', { x: 10, y: 944, width: 44, height: 44 }),
    label('body', '', { var: 'textTime', x: 62, y: 950, width: 520 }),
  ],
});
