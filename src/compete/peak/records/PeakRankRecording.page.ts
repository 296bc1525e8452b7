/*
 * Lays out the popup of the group matches. A ranked row gets three additions that the view looks
 * up by name: the outcome, the server and the watch button. The message for an empty list starts
 * hidden until the view decides.
 */
import { button, emptyState, label, list, panel, popup, rankedRow } from '#ui/kit';

export const path = 'game/dogBattle/PeakRankRecording';
export const bundle = 'PeakArenaGroupRecord';
export const assets = ['game/common.atlas'];

/**
 * The panel's width. The list and its rows are 20 narrower, so 580 starting at 18 leaves 10 on
 * either side of a panel that starts at 8.
 */
const WIDTH = 600;

/** The player's matches in the group stage. */
export default popup({
  width: 672,
  height: 1000,
  colour: 'pink',
  title: { cn: '小组赛战绩', en: 'Group Matches' },
  closeOnMask: true,
  child: [
    panel({ x: 8, y: 0, width: WIDTH, height: 870 }),
    list(
      { var: 'listRank', x: 18, y: 10, width: WIDTH - 20, height: 850, gapY: 4, elasticDistance: 50, elasticBackTime: 150 },
      rankedRow(
        { width: WIDTH - 20, score: 'game/icons/trophy.png', reserved: 152 },
        label('number', '', { name: 'labRec', x: 8, y: 34, width: 84, height: 36, align: 'center', fontSize: 27 }),
        label('caption', '', { name: 'labServer', x: 300, y: 58, width: 110 }),
        button('calm', { cn: '观看', en: 'Watch' }, { name: 'btnWatch', size: 'small', x: 424, y: 22, width: 140 }),
      ),
    ),
    emptyState({ cn: '你还没有打过小组赛', en: 'You haven’t played a group match yet' }, { var: 'boxNothing', x: 68, y: 300, visible: false }),
  ],
});
