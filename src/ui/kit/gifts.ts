/*
 * Lays out a horizontal progress bar with a hidden tip for two rewards, and the gift that is
 * copied along it. Both functions return plain layout data in which the changing parts have names,
 * so code can find and fill them once the nodes are built.
 */
import { colors } from './colors';
import { box, image, type Piece, type Props } from './pieces';
import { label } from './texts';

const BAR = { width: 28, inset: 6 };

/** A progress bar with gifts along it; the gifts are copies of a `barGift` that its page makes. */
export function giftBar(props: Props<'uibehavior.GiftProgressBox'> & { width: number }): Piece {
  // The track picture reaches `inset` beyond the bar, so its height of 40 is 28 + 2 × 6. Change
  // them together.
  const { inset } = BAR;
  const reward = (place: 1 | 2, x: number): Piece[] => [
    image('game/icons/coin.png', { name: `rew${place}Img`, x, y: 13, width: 50, height: 50 }),
    label('heading', '', {
      name: `rew${place}Label`,
      x: x + 56,
      y: 21,
      width: 84,
      fontSize: 26,
      color: colors.cream,
    }),
  ];
  return {
    type: 'uibehavior.GiftProgressBox',
    props: { height: BAR.width, ...props },
    child: [
      image('game/common/bar.png', { left: -inset, right: -inset, top: -inset, height: 40 }),
      {
        type: 'ProgressBar',
        props: { ...fill, name: 'progressBar', width: props.width, height: BAR.width, value: 0 },
      },
      box(
        { name: 'awardTipImage', zOrder: 1, visible: false },
        image('game/common/tip.png', { name: 'imgTan', width: 330, height: 76 }),
        ...reward(1, 20),
        ...reward(2, 170),
      ),
    ],
  };
}

/**
 * Borrows the skin and any size grid that `image` looks up. `giftBar` reads this only when called,
 * after the module has loaded.
 */
const fill = image('game/common/bar_yellow.png').props as Props<'ProgressBar'>;

/** One gift of a `giftBar`: closed, glowing when claimable, or ticked when claimed. */
export function barGift(props: Props<'Box'> = {}, ...child: Piece[]): Piece {
  // Both signs share one corner and start hidden.
  const sign = { x: 46, y: 28, width: 48, height: 48, visible: false };
  return box(
    { name: 'giftItem', width: 88, height: 88, visible: false, ...props },
    image('game/icons/gift.png', { x: 4, y: -18, width: 80, height: 80 }),
    image('game/icons/lock.png', { name: 'giftCanNotGet', ...sign }),
    image('game/icons/tick.png', { name: 'giftHasGot', ...sign }),
    ...child,
  );
}
