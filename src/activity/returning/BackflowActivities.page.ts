/*
 * Lays out the popup from top to bottom: a banner with a greeting and the time left, a line of
 * sums, the list of rewards and the way to the shop. The title, sums and time carry a `var` and no
 * text, so they stay blank until code fills them in. Rows are made from the one `trackRow` given
 * to the list.
 */
import { banner, button, chip, image, label, list, popup, trackRow } from '#ui/kit';

export const path = 'game/returnPlayer/BackflowActivities';
export const bundle = 'ReturnPlayer';
export const assets = ['game/returning.atlas', 'game/getprops.atlas', 'game/icons.atlas'];

/**
 * Gives the list and its rows one width. The line of sums keeps within it too, ending at 512 + 90
 * = 602.
 */
const ROW = 604;

/** Rewards for what a returning player pays within their week. */
export default popup({
  width: 660,
  height: 1040,
  title: { var: 'activity_name' },
  child: [
    banner(
      'game/returning/gate.png',
      { y: 4 },
      image(
        'game/common/speech.png',
        { x: 206, y: 16, width: 372, height: 130, mouseEnabled: false },
        label(
          'body',
          { cn: '汪！你终于回来啦，我给你留了好多礼物！', en: 'Woof! You’re back! I’ve kept lots of gifts for you.' },
          { var: 'say_label', left: 24, right: 20, top: 12, height: 72, wrap: true, valign: 'middle' },
        ),
      ),
      chip('game/icons/clock.png', { x: 350, y: 162, width: 230 }, { var: 'remain_time' }),
    ),
    label('body', { cn: '已累计充值', en: 'Spent so far' }, { x: 14, y: 246, width: 150 }),
    label('heading', '', { var: 'total_charge', x: 168, y: 242, width: 120 }),
    label('body', { cn: '距离下一份奖励还差', en: 'To the next gift' }, { var: 'next_text', x: 290, y: 246, width: 214, align: 'right' }),
    label('heading', '', { var: 'next_value', x: 512, y: 242, width: 90 }),
    list({ var: 'listContent', y: 290, width: ROW, height: 524, elasticDistance: 50, elasticBackTime: 150 }, trackRow({ width: ROW, rewards: 2 })),
    button('secondary', { cn: '去商店', en: 'To the shop' }, { var: 'btnToMarket', centerX: 0, bottom: 2, width: 300 }),
  ],
});
