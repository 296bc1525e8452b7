/*
 * Lays out the leaderboard popup. The list's rows and the player's own row come from the same
 * rankedRow with equal width, icon and left edge, so their columns line up. The list ends at 830,
 * above the own row at 852. The empty notice stays hidden until showRows finds no rows.
 */
import { emptyState, image, list, panel, popup, rankedRow } from '#ui/kit';

export const path = 'game/main/CrownChallengeRank';
export const assets = ['game/commonColorful.atlas'];

const LEVEL = 'game/main/icon_guanqia.png';

/** The week's best players of the crown challenge, below their podium. */
export default popup({
  width: 664,
  height: 1080,
  colour: 'pink',
  title: { cn: '皇冠挑战周榜', en: 'Best of the Week' },
  closeOnMask: true,
  child: [
    image('game/challenge/podium.png', { centerX: 0, y: -6 }),
    panel({ x: 8, y: 190, width: 592, height: 652 }),
    list(
      { var: 'rankList', x: 20, y: 202, width: 568, height: 628, elasticDistance: 50, elasticBackTime: 150 },
      rankedRow({ width: 568, score: LEVEL }),
    ),
    emptyState(
      { cn: '本周还没有人上榜，快来挑战吧！', en: 'Nobody is ranked this week. Be the first!' },
      { var: 'box_empty', centerX: 0, y: 380, visible: false },
    ),
    rankedRow({ var: 'boxMe', x: 20, y: 852, width: 568, score: LEVEL }),
  ],
});
