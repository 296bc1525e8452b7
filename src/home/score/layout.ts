/*
 * Describes the strip that `ScoreStrip` fills: a panel with the area's name, the score, a bar and
 * a box for the reward icons. Parts with a `var` are the page members it uses, while those inside
 * `awardItem` have a `name`, because they are looked up within each copy.
 */
import { badge, bar, box, image, label, type Piece, type Props } from '#ui/kit';

/** An area's furniture score, 150 high, with a copy of `awardItem` at each of its grades. */
export function scoreStrip({ width, ...props }: Props<'Box'> & { width: number }): Piece {
  const middle = { anchorX: 0.5, anchorY: 0.5 };
  // Stays hidden itself and serves as the template for the copies. The centred anchor puts a
  // copy's middle on its grade.
  const award = box(
    { name: 'awardItem', width: 84, height: 104, anchorX: 0.5, visible: false },
    box(
      { name: 'awardPos', x: 42, y: 38, width: 76, height: 76, ...middle },
      image('game/common/slot.png', { name: 'imgSlot', width: 76, height: 76 }),
      { type: 'ItemIcon', props: { name: 'goods', side: 52, centerX: 0, centerY: -4 } },
      label('number', '', {
        name: 'awardNum',
        left: 0,
        right: 4,
        top: 46,
        fontSize: 20,
        stroke: 5,
        align: 'right',
      }),
      image('game/icons/tick.png', { name: 'tickImage', x: 8, y: 4, width: 60, height: 60 }),
      badge({ name: 'imgRed', right: -8, top: -8, width: 28, height: 28, visible: false }),
    ),
    label('heading', '', {
      name: 'awardPosLabel',
      left: 0,
      right: 0,
      top: 76,
      fontSize: 22,

      align: 'center',
    }),
  );
  // At a width of 600 the bar runs from 16 to 556 and `boxAwards` from 22 to 550, six inside it at
  // either end.
  return box(
    { var: 'prgressNew', width, height: 150, ...props },
    image('game/common/panel.png', { left: 0, right: 0, top: 0, bottom: 0 }),
    label('heading', '', { var: 'furnitureScoreLab', left: 22, right: 150, top: 8, fontSize: 24 }),
    label('heading', '', {
      var: 'labScore',
      right: 22,
      width: 120,
      top: 8,
      fontSize: 24,

      align: 'right',
      color: '#b8650c',
    }),
    bar('yellow', { left: 16, width: width - 60, top: 60 }, { var: 'furnitureScoreProgress', value: 0 }),
    box({ var: 'boxAwards', left: 22, width: width - 72, top: 42 }, award),
  );
}
