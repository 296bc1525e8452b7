/*
 * Lays out the FAQ popup: a greeting, a list of questions with their answers, and a strip at the
 * bottom. That strip first holds the hint `labMore`. The two buttons start hidden in the same
 * place, so they would overlap the hint if all were visible together.
 */
import { badge, box, button, colors, image, label, list, panel, popup, row } from '#ui/kit';

export const path = 'game/Service';

const WIDTH = 580;
/**
 * Leaves a margin of 26 on both sides: 580 - 52 = 528 for the text, which wraps within the row.
 */
const wrapped = { x: 26, width: WIDTH - 52, wrap: true };

/**
 * The parts have names instead of a `var`, since the list repeats the row for its entries. The
 * question starts at 22 and the answer at 69, which leaves 47 for the question.
 */
const entry = row(
  'plain',
  { width: WIDTH, height: 196 },
  label('heading', '', { name: 'question', ...wrapped, y: 22, fontSize: 28, color: colors.gold }),
  label('body', '', { name: 'answer', ...wrapped, y: 69, fontSize: 24, leading: 4 }),
);

/** The frequently asked questions. Its buttons appear at the end of the list. */
export default popup({
  width: 680,
  height: 1100,
  colour: 'green',
  title: { cn: '常见问题', en: 'Help & FAQ' },
  child: [
    box(
      { var: 'center', left: 0, right: 0, top: 0, bottom: 0 },
      image('game/share/desk.png', { x: 10, y: 0, width: 240, height: 140 }),
      label('heading', { cn: '你好！想了解点什么？', en: 'Hi! How can we help?' }, { fontSize: 30, left: 250, right: 16, y: 54 }),
      panel({ left: 8, right: 8, y: 144, height: 734 }),
      list(
        { var: 'listAfq', centerX: 0, y: 158, width: WIDTH, height: 706, gapY: 8, elasticBackTime: 150, elasticDistance: 50, extraCellOffset: 50 },
        entry,
      ),
      label(
        'caption',
        { cn: '没找到答案？滑到底部联系客服', en: 'No answer here? Scroll to the end to contact us' },
        { var: 'labMore', fontSize: 24, left: 20, right: 20, y: 918, align: 'center' },
      ),
      {
        ...button(
          'secondary',
          { cn: '联系客服', en: 'Contact us' },
          { var: 'btnCustomerservice', size: 'medium', width: 280, x: 22, y: 896, visible: false },
        ),
        child: [badge({ var: 'imgRedpoint', width: 30, height: 30, right: -4, top: -6, visible: false })],
      },
      button('primary', { cn: '解决了', en: 'That helped' }, { var: 'btnAccept', size: 'medium', width: 280, right: 22, y: 896, visible: false }),
    ),
  ],
});
