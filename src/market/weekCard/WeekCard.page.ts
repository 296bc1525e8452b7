/*
 * Describes the page that offers a week card, with the card's face above and the buy and send
 * buttons at the bottom.
 */
import { popup } from '#ui/kit';
import { marketAssets, stageMotion } from '../kit';
import { weekCardButtons, weekCardFace } from './layout';

export const path = 'game/shop/WeekCard';
export const bundle = 'WeekCard';
export const assets = marketAssets;

/**
 * The face and loop_star take the same number, so keep them in step.
 */
const STAGE = 10;

/** The offer of a week card. */
export default popup({
  width: 660,
  height: 910,
  colour: 'blue',
  title: { var: 'labTitle' },
  child: [weekCardFace(STAGE, { var: 'boxMain', centerX: 0, top: 6 }), weekCardButtons({ var: 'boxButtons', bottom: 14 })],
  animations: [stageMotion('loop_star', STAGE)],
});
