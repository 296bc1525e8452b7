/*
 * Builds a popup that tells players their rewards come by mail after the cup and lists the reward
 * tiers below; its title has no text here, just the variable `labTitle` for filling it in.
 */
import { label, popup } from '#ui/kit';
import { tierList } from '../../seasonRewards/layout';

export const path = 'game/championship/QualifyingReward';
export const bundle = 'Tournament';
export const assets = ['game/getprops.atlas'];

/** What the members of all families earn by their place. */
export default popup({
  width: 680,
  height: 740,
  colour: 'pink',
  closeOnMask: true,
  title: { var: 'labTitle' },
  child: [
    label(
      'body',
      { cn: '比赛结束后，奖励会按个人贡献通过邮件发放。', en: 'When the cup is over, you’re rewarded by mail for your own contribution.' },
      { x: 24, y: 12, width: 576, wrap: true, fontSize: 24 },
    ),
    tierList({ x: 10, y: 86, height: 530 }),
  ],
});
