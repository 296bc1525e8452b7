/*
 * Builds the two blocks of a week card's look: the card with its rows of amounts, and its buttons.
 * Texts that depend on the card start empty; code that uses the blocks reaches them by child name,
 * such as `boxMain`, then `boxTime`, so the names must stay.
 */
import { box, button, colors, image, label, middle, type Piece, type Props, row, type Text } from '#ui/kit';
import { pill, priceTag, stage } from '../kit';

/**
 * The sum has the space from x 350 to 556 (584 - 28) and is aligned right, so longer sums grow
 * towards the icon.
 */
function amount(name: string, look: 'plain' | 'gold', text: Text, y: number): Piece {
  return row(
    look,
    { name, width: 584, height: 94, y },
    label('heading', text, { x: 28, y: 25, width: 230, fontSize: 30 }),
    image('game/icons/coin.png', { name: 'icon', x: 280, y: 10, width: 66, height: 66 }),
    label('heading', '', {
      name: 'amount',
      left: 350,
      right: 28,
      y: 18,
      fontSize: 42,
      color: colors.gold,
      align: 'right',
    }),
  );
}

/** A week card on its stage, and what it pays. `stageId` is for `stageMotion`. */
export function weekCardFace(stageId: number, props: Props<'Box'>): Piece {
  // `props` follows the defaults, so a caller can replace them. The rows step by 98, their height
  // of 94 and a gap of 4; the last ends at 560 + 94 = 654, the height of the box.
  return box(
    { name: 'boxMain', width: 584, height: 654, ...props },
    stage(stageId, {}, 'game/market/cat.png', 'game/market/pack_gold.png'),
    pill('green', '', { name: 'boxTime', width: 210, x: 354, y: 20 }),
    amount('goldImme', 'plain', { cn: '立即获得', en: 'Right now' }, 364),
    amount('goldDay', 'plain', { cn: '每天领取', en: 'Every day' }, 462),
    amount('goldTotal', 'gold', { cn: '7天共得', en: 'All 7 days' }, 560),
  );
}

export function weekCardButtons(props: Props<'Box'>): Piece {
  // The price sits at x 292, half of 584. The gift's price and diamond are children of its button,
  // so they move with it.
  return box(
    { name: 'boxButtons', width: 584, height: 90, centerX: 0, ...props },
    priceTag({ x: 292, y: 45, scaleX: 1.1, scaleY: 1.1, width: 210, ...middle }),
    {
      ...button(
        'calm',
        { cn: '送好友', en: 'Send as gift' },
        { name: 'btnSend', size: 'medium', width: 190, x: 484, y: 45, ...middle },
      ),
      child: [
        pill('red', '', { name: 'boxSendPrice', width: 96, x: 100, y: -22 }),
        image('game/icons/diamond.png', { name: 'imgDiamond', x: 80, y: -24, width: 40, height: 40 }),
      ],
    },
  );
}
