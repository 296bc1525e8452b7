/*
 * Assembles the page of the level board's HUD from layout pieces, with parts in the field apart
 * from those on the page itself. The HUD's classes find children by name, so a renamed piece has
 * to be renamed there too.
 */
import { HUD_ASSETS, hudPage } from '../../hud/layout/hud';
import { fateLink, goalAnimations, smallGoal } from './layout/goals';
import { lottery, lotteryAnimations } from './layout/lottery';
import { failure, resultAnimations, success } from './layout/results';
import { tickets } from './layout/tickets';
import { dot, knife, knives, track, trackAnimations } from './layout/track';

export const path = 'game/main/Turntable1';
export const bundle = 'NewCrownBase';
export const assets = HUD_ASSETS;

/** The level board's HUD. */
export default hudPage({
  field: [knives, track, smallGoal, failure],
  page: [fateLink, success, lottery, knife, dot, tickets({ name: 'flyingTickets', visible: false })],
  animations: [...trackAnimations, ...goalAnimations, ...resultAnimations, ...lotteryAnimations],
});
