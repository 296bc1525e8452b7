/*
 * Lays out the popup that reports a finished season: a stage on top, the texts in `boxInfo`, the
 * reward in `boxItem` and one button. The boxes are stacked by hand, `boxInfo` ending at 364 + 190
 * = 554, where `boxItem` begins, so a change of one height moves the rest.
 * `GoldTournamentSettlementView` fills the empty labels and plays the `loop` animation.
 */
import { stage, stageMotion } from '#market/kit';
import { box, button, colors, emptyState, label, popup, row } from '#ui/kit';
import { goods } from '../seasonRewards/layout';

export const path = 'game/main/goldChallengeSettlement';
export const assets = ['game/common.atlas', 'game/getprops.atlas', 'game/icons.atlas'];

/**
 * Goes to both `stage` and `stageMotion`, so the animation and the stage it moves must share it.
 */
const STAGE = 10;
/**
 * Spread first into the labels of `boxInfo`, so that what follows it can override it.
 */
const centred = { left: 20, right: 20, align: 'center' } as const;

/** The result of the last season, with the player's reward. */
export default popup({
  width: 640,
  height: 990,
  colour: 'pink',
  close: false,
  title: { cn: '黄金赛战报', en: 'Gold Cup Results' },
  child: [
    stage(STAGE, { centerX: 0, top: 6 }, 'game/market/corgi.png', 'game/goldTournament/cup.png'),
    box(
      { var: 'boxInfo', left: 0, right: 0, top: 364, height: 190 },
      label('heading', '', { name: 'labText01', ...centred, top: 0, fontSize: 32 }),
      label('body', '', { name: 'labPassed', ...centred, top: 50 }),
      label('title', '', { name: 'labPer', ...centred, top: 82, fontSize: 68, color: '#ffd23d' }),
    ),
    row(
      'gold',
      { var: 'boxItem', x: 12, top: 554, width: 560, height: 186 },
      label('heading', '', { name: 'labMsgBottom', x: 24, y: 14, width: 320, fontSize: 28, color: colors.gold }),
      label('heading', '', { name: 'labMsgTop', right: 24, y: 16, width: 170, fontSize: 24, align: 'right' }),
      goods(124, { x: 32, y: 54 }),
      emptyState({ cn: '这次没有奖励', en: 'There is no reward this time' }, { var: 'boxNothing', centerX: 0, centerY: 0, visible: false }),
    ),
    button('primary', { cn: '领取', en: 'Collect' }, { var: 'btnAccept', width: 320, centerX: 0, bottom: 14 }),
  ],
  animations: [stageMotion('loop', STAGE)],
});
