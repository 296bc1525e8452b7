/*
 * Lays out the result of one battle over a dark mask, with the outcome on top, the two fighters
 * below it and the battle's row under them. That row is the same `battleRow` as in the match's
 * list, so `showBattle` can fill either. It is centred at (720 - 604) / 2 = 58.
 */
import { tileAssets } from '#dogs/kit';
import { box, button, image, nightMask, page } from '#ui/kit';
import { fighter, outcome, outcomeAssets, winnersLight } from '../../arena/layout/result';
import { BATTLE, battleRow } from './layout/battle';

export const path = 'game/dogBattle/PeakRankResult';
export const bundle = 'PeakRankResult';
export const assets = [...tileAssets, ...outcomeAssets];

/** How one battle of a match ended. */
export default page(
  nightMask({ var: 'blackBg' }),
  box(
    { width: 720, height: 1280, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5 },
    outcome(0.84),
    fighter('boxMe', 70, 544),
    image('game/dogBattle/img_vs.png', { x: 360, y: 610, anchorX: 0.5, anchorY: 0.5 }),
    fighter('boxEnemy', 410, 544),
    battleRow({ var: 'boxBattle', x: (720 - BATTLE.width) / 2, y: 780 }),
    button('primary', { cn: '完成', en: 'Done' }, { var: 'btnDone', x: 220, y: 1092, width: 280 }),
  ),
  winnersLight,
);
