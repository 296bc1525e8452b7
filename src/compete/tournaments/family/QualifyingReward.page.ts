import { box, colors, image, label, list, popup, row, slot } from '#ui/kit';

export const path = 'game/championship/QualifyingReward';
export const bundle = 'Tournament';
export const assets = ['game/getprops.atlas'];

const ROW = { width: 556, height: 124 };

const tier = row(
  'plain',
  ROW,
  image('game/icons/trophy.png', { x: 16, y: 22, width: 72, height: 72 }),
  label('heading', '', { name: 'labMsgTop', x: 100, y: 24, width: 170, fontSize: 28 }),
  label('caption', '', { name: 'labMsgBottom', x: 100, y: 64, width: 170, color: colors.gold }),
  box(
    { name: 'listGoods', x: 284, y: 16, width: 264, height: 90 },
    ...[0, 1, 2].map((i) => slot({ x: i * 88, scaleX: 0.64, scaleY: 0.64 }, {}, { fontSize: 32 })),
  ),
);

/** What the members of all families earn by their place. */
export default popup({
  width: 632,
  height: 740,
  colour: 'pink',
  closeOnMask: true,
  title: { var: 'labTitle' },
  child: [
    label(
      'body',
      { cn: '比赛结束后，奖励会按个人贡献通过邮件发放。', en: 'When the cup is over, you’re rewarded by mail for your own contribution.' },
      { x: 24, y: 12, width: 528, wrap: true, fontSize: 24 },
    ),
    list({ var: 'listRank', x: 10, y: 86, width: 556, height: 530 }, tier),
  ],
});
