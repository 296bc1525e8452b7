/*
 * Builds a capsule from nested pictures that scale with one size: at 100, the donut is 66 wide and
 * its middle is at 50, 45.
 */
import type { PicturePath } from '#content/art/paths';
import { box, image, middle, type Piece, type Props } from '#ui/kit';

/** A capsule around its donut. Code fills it with `showCapsule`. */
export function capsule(size: number, props: Props<'Box'> = {}): Piece {
  const part = (name: string, skin: PicturePath, share = 1): Piece =>
    image(skin, { name, x: size / 2, y: size / 2, width: size * share, height: size * share, ...middle });
  // The order puts the donut between back and front. `props` come last, so a caller can override
  // the defaults.
  return box(
    { name: 'boxDonut', width: size, height: size, ...props },
    part('imgLevel01', 'game/marbles/back_1.png'),
    {
      type: 'Image',
      props: {
        name: 'imgMarble',
        x: size / 2,
        y: size * 0.45,
        width: size * 0.66,
        height: size * 0.66,
        ...middle,
      },
    },
    part('imgLevel', 'game/marbles/front_1.png'),
  );
}
