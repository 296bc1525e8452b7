import type { PicturePath } from '#content/art/paths';
import { slot } from './amounts';
import { colors } from './colors';
import { box, image, type Piece, type Props } from './pieces';
import { genderBadge, playerHead, playerName } from './players';
import { row } from './rows';
import { label } from './texts';

const HEIGHT = 108;
const SLOT = 84;
const NAMES_AT = 188;
/** Names are cut after so many Chinese characters: the fewer, the less room there is for each. */
const [FEWEST, MOST, LEGIBLE] = [5, 10, 20];

export interface RankedRowOptions extends Props<'Image'> {
  width: number;
  /** The icon of the score. */
  score: PicturePath;
  /** Whether there is room for a badge: a division, a level or a family. */
  badge?: boolean;
  /** The number of reward slots. */
  rewards?: 0 | 1 | 2;
  /** The width that is kept free at the end, for the row's own button. */
  reserved?: number;
  /** Takes the avatar's place, 70 by 70. */
  face?: Piece;
}

/**
 * A place on a leaderboard, 108 high: medal or number, avatar, name and score, then badge and rewards. Code fills it
 * with `showRankedRow`.
 */
export function rankedRow(
  { width, score, badge = false, rewards = 0, reserved = 0, face, ...props }: RankedRowOptions,
  ...more: Piece[]
): Piece {
  const numbers = { x: 12, width: 80, align: 'center' } as const;
  const slotsAt = width - 14 - reserved - rewards * SLOT;
  const end = slotsAt - (badge ? 84 : 0);
  // A row with a face has no gender badge before the name.
  const nameAt = NAMES_AT + (face ? 2 : 38);
  const nameWidth = end - nameAt - 4;
  const reward = (_: unknown, i: number) => {
    const place = { x: slotsAt + i * SLOT, y: 9, scaleX: 0.62, scaleY: 0.62 };
    return slot({ name: `boxItem${i + 1}`, ...place }, {}, { fontSize: 32 });
  };
  return row(
    'plain',
    { width, height: HEIGHT, ...props },
    image('game/common/medal_1.png', { name: 'imgRank', x: 20, y: 14, width: 64, height: 70 }),
    label('heading', '', { ...numbers, name: 'labelRankNum', y: 27, fontSize: 36 }),
    label(
      'caption',
      { cn: '未上榜', en: 'Unranked' },
      { ...numbers, name: 'labelRank', y: 36, overflow: 'shrink' },
    ),
    face ?? playerHead({ name: 'box_head', x: 100, y: 15, size: 70 }),
    ...(face ? [] : [genderBadge({ name: 'imgSex', x: NAMES_AT + 16, y: 32 })]),
    playerName({
      name: 'labelName',
      x: nameAt,
      y: 16,
      width: nameWidth,
      height: 31,
      maxLength: Math.max(FEWEST, Math.min(MOST, Math.floor(nameWidth / LEGIBLE))),
      overflow: 'shrink',
      valign: 'middle',
    }),
    image(score, { name: 'imgStar', x: NAMES_AT, y: 53, width: 36, height: 36 }),
    label('heading', '', {
      name: 'labelStarNum',
      x: NAMES_AT + 42,
      y: 54,
      width: end - NAMES_AT - 48,
      fontSize: 28,
      color: colors.gold,
    }),
    ...(badge ? [emblem(end)] : []),
    ...Array.from({ length: rewards }, reward),
    ...more,
  );
}

const emblem = (x: number): Piece =>
  box(
    { name: 'boxBadge', x, y: 8, width: 76, height: 84 },
    { type: 'ItemIcon', props: { name: 'icon', side: 66, centerX: 0, centerY: -6 } },
    label('number', '', {
      name: 'text',
      left: 0,
      right: 0,
      bottom: 0,
      fontSize: 20,
      stroke: 5,
      align: 'center',
    }),
  );
