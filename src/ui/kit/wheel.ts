import type { PicturePath } from '#content/art/paths';
import { box, image, type Piece, type Props } from './pieces';

/** A wheel of chance, 460 across. `showOdds` uncovers its winning sector, and code turns its `needle`. */
export function oddsWheel(props: Props<'Box'>, prizes: PicturePath = 'game/oddsWheel/win.png'): Piece {
  return box(
    { width: 460, height: 460, ...props },
    image('game/oddsWheel/lose.png'),
    image(prizes, { name: 'sucArea' }),
    image('game/oddsWheel/rim.png'),
    image('game/oddsWheel/needle.png', { name: 'needle', x: 230, y: 230, pivotX: 50, pivotY: 170 }),
  );
}
