/*
 * Wraps the shared tier list in a popup whose title stays empty until `updateView` of
 * `SeasonRewardView` sets it.
 */
import { popup } from '#ui/kit';
import { tierList } from './layout';

export const path = 'game/main/goldChallengeReward';
export const bundle = 'CommonGetAward';
export const assets = ['game/getprops.atlas'];

/** What a season pays, by place. */
export default popup({
  width: 680,
  height: 1120,
  colour: 'pink',
  closeOnMask: true,
  title: { var: 'labTitle' },
  child: [tierList({ x: 10, y: 10, height: 976 })],
});
