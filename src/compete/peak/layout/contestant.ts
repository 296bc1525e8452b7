import { box, image, label, type Piece, type Props, playerHead } from '#ui/kit';

/** The room for a player's name. */
const WIDTH = 170;

/**
 * A player's avatar with their stars, and below it their name and family. `x` is its middle and `y` the avatar's upper
 * edge. `showContestant` fills it.
 */
export function contestant({ size, gap = 4, ...props }: Props<'Box'> & { size: number; gap?: number }, ...more: Piece[]): Piece {
  const line = { width: WIDTH, align: 'center' } as const;
  return box(
    { width: WIDTH, height: size + gap + 46, anchorX: 0.5, ...props },
    box({ name: 'boxHead', x: (WIDTH - size) / 2, width: size, height: size }, playerHead({ name: 'box_ava', size })),
    label('number', '', { ...line, name: 'labelName', y: size + gap - 1, fontSize: 23, stroke: 6 }),
    box(
      { name: 'boxAbout', y: size + gap + 25, width: WIDTH, height: 22 },
      image('game/icons/star.png', { name: 'imgStar', width: 22, height: 22 }),
      label('number', '', { name: 'star', x: 24, fontSize: 19, stroke: 5, color: '#ffe784' }),
      label('number', '', { name: 'Union', x: 70, fontSize: 19, stroke: 5, color: '#e6dcff' }),
    ),
    ...more,
  );
}
