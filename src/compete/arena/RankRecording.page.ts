/*
 * Lays out the popup of past fights: a list whose rows add a result, a time and a button to watch
 * to the shared row of a competitor. The message for an empty list lies after the list and starts
 * hidden, so whoever fills `recordList` must also switch `boxNothing`.
 */
import { button, emptyState, label, list, panel, popup } from '#ui/kit';
import { competitorRow, POWER } from './layout/competitor';

export const path = 'game/dogBattle/RankRecording';
export const bundle = 'ArenaRecordList';
export const assets = ['game/dogBattle.atlas', 'game/common.atlas'];

/**
 * The list keeps 10 free inside the panel: x 18 to 598 within 8 to 608.
 */
const WIDTH = 600;

/** The player's latest fights in the arena. */
export default popup({
  width: 672,
  height: 1080,
  colour: 'blue',
  title: { cn: '战报', en: 'Your Fights' },
  closeOnMask: true,
  child: [
    panel({ x: 8, y: 0, width: WIDTH, height: 950 }),
    list(
      { var: 'recordList', x: 18, y: 10, width: WIDTH - 20, height: 930, elasticDistance: 40, elasticBackTime: 150 },
      competitorRow(
        { width: WIDTH - 20, height: 172, score: POWER },
        label('number', '', { name: 'labRec', x: 8, y: 38, width: 84, height: 36, align: 'center', fontSize: 26, stroke: 3 }),
        label('caption', '', { name: 'labTime', x: 22, y: 124, width: 240 }),
        button('calm', { cn: '观看', en: 'Watch' }, { name: 'btnWatch', size: 'small', x: 420, y: 108, width: 150 }),
      ),
    ),
    emptyState({ cn: '还没有战斗记录，快去挑战吧！', en: 'No fights yet. Challenge someone!' }, { var: 'boxNothing', x: 68, y: 330, visible: false }),
  ],
});
