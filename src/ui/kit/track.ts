import { badge, bar, slot } from './amounts';
import { button } from './buttons';
import { colors } from './colors';
import { box, image, type Piece, type Props, type Text } from './pieces';
import { row } from './rows';
import { label } from './texts';

/** The pieces of a reward track: rewards that are claimed once each, when their requirements are met. */

const SLOT = 84;
const CLAIM: Text = { cn: '领取', en: 'Claim' };
const CLAIMED: Text = { cn: '已领取', en: 'Claimed' };

export interface TrackRowOptions extends Props<'Image'> {
  width: number;
  /** The number of reward slots. */
  rewards?: 1 | 2 | 3;
}

/** A requirement with its progress, rewards and claim button, 116 high. Code fills it with `showTrackRow`. */
export function trackRow({ width, rewards = 2, ...props }: TrackRowOptions, ...more: Piece[]): Piece {
  const buttonAt = width - 148;
  const slotsAt = buttonAt - 8 - rewards * SLOT;
  const room = slotsAt - 30;
  return row(
    'plain',
    { width, height: 116, ...props },
    label('heading', '', { name: 'labTitle', x: 20, y: 14, width: room, fontSize: 26 }),
    bar(
      'green',
      { name: 'boxProgress', x: 18, y: 54, width: room },
      { name: 'bar' },
      { name: 'text', fontSize: 22 },
    ),
    ...Array.from({ length: rewards }, (_, i) => reward(i + 1, { x: slotsAt + i * SLOT, y: 13 })),
    button('primary', CLAIM, { name: 'btnClaim', x: buttonAt, y: 25, size: 'small', width: 132 }),
    box(
      { name: 'imgClaimed', x: buttonAt, y: 12, width: 132, height: 84 },
      image('game/icons/tick.png', { centerX: 0, width: 52, height: 52 }),
      label('caption', CLAIMED, { left: 0, right: 0, top: 54, align: 'center', color: colors.good }),
    ),
    ...more,
  );
}

/** A reward with its requirement below, 100 by 132, for tracks along a road. Code fills it with `showTrackStep`. */
export function trackStep(props: Props<'Box'> = {}, ...more: Piece[]): Piece {
  return box(
    { width: 100, height: 132, ...props },
    image('game/effect/glow.png', {
      name: 'imgReady',
      x: -30,
      y: -30,
      width: 160,
      height: 160,
      tint: '#ff9d00',
    }),
    reward(1, { x: 7, y: 4, scaleX: 0.68, scaleY: 0.68 }),
    badge({ name: 'imgDot', x: 66, y: -8 }),
    image('game/icons/tick.png', { name: 'imgClaimed', x: 26, y: 20, width: 52, height: 52 }),
    image(
      'game/common/plate.png',
      { name: 'plate', y: 96, width: 100, height: 36 },
      label('number', '', {
        name: 'labTitle',
        left: 8,
        right: 8,
        top: 1,
        height: 34,
        fontSize: 20,
        stroke: 5,
        align: 'center',
      }),
    ),
    ...more,
  );
}

const reward = (place: number, props: Props<'Image'>): Piece =>
  slot({ name: `boxItem${place}`, scaleX: 0.62, scaleY: 0.62, ...props }, {}, { fontSize: 32 });
