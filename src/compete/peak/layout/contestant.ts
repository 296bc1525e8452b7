import { box, image, label, type Piece, type Props, playerHead } from '#ui/kit';

/** The room for a player's name. */
const WIDTH = 170;

/**
 * A player's avatar with their stars on its lower edge, and below it their name and family. `x` is its middle and `y` the
 * avatar's upper edge. `showContestant` fills it.
 */
export function contestant({ size, gap = 8, ...props }: Props<'Box'> & { size: number; gap?: number }, ...more: Piece[]): Piece {
  // Contestants stand side by side.
  const line = { x: 5, width: WIDTH - 10, align: 'center' } as const;
  return box(
    { width: WIDTH, height: size + gap + 52, anchorX: 0.5, ...props },
    box({ name: 'boxHead', x: (WIDTH - size) / 2, width: size, height: size }, playerHead({ name: 'box_ava', size })),
    box(
      { name: 'boxStars', y: size - 16, height: 28 },
      image('game/icons/star.png', { width: 28, height: 28 }),
      label('number', '', { name: 'star', x: 28, y: 1, fontSize: 23, stroke: 6, color: '#ffe784' }),
    ),
    label('number', '', { ...line, name: 'labelName', y: size + gap, fontSize: 24, stroke: 6 }),
    label('number', '', { ...line, name: 'Union', y: size + gap + 27, fontSize: 21, stroke: 5, color: '#e6dcff' }),
    ...more,
  );
}
