import { box, image, type Piece, type Props } from '#ui/kit';

/** What several family pages are composed of. */

export const levelAssets = ['game/unionLevel.atlas'];

/** The badge of a family's level, which `drawFamilyLevel` fills in. */
export function levelBadge({ size = 88, ...props }: Props<'Box'> & { size?: number } = {}): Piece {
  const scale = size / 120;
  return box(
    { width: size, height: size, ...props },
    image('game/unionLevel/shield1.png', { name: 'levelBg', width: 120 * scale, height: 124 * scale }),
    image('game/unionLevel/level1.png', {
      name: 'star_img',
      x: 18 * scale,
      y: 2 * scale,
      width: 84 * scale,
      height: 94.5 * scale,
    }),
  );
}
