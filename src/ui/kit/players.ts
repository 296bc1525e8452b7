import { box, image, type Piece, type Props } from './pieces';
import { textStyles } from './texts';

/** A player's round avatar in a ring, which their frame covers. Code sets its `skin`. */
export function playerHead({
  size = 88,
  ...props
}: Props<'uibehavior.PlayerHeadBox'> & { size?: number } = {}): Piece {
  const ring = size * 1.18;
  return {
    type: 'uibehavior.PlayerHeadBox',
    props: { width: size, height: size, ...props },
    child: [
      image('game/common/head_empty.png', { name: 'head', width: size, height: size }),
      image('game/common/head.png', { width: ring, height: ring, centerX: 0, centerY: 0 }),
    ],
  };
}

/** A player's name, truncated after `maxLength` Chinese characters. */
export function playerName(props: Props<'uibehavior.NameLabel'> = {}): Piece {
  const look = { ...textStyles.heading, fontSize: 26, maxLength: 7 };
  return { type: 'uibehavior.NameLabel', props: { ...look, ...props } };
}

/** A gender or month card badge. Anchored at its centre, because badges differ in width. */
export function genderBadge(props: Props<'uibehavior.GenderImage'> = {}): Piece {
  const place = { anchorX: 0.5, anchorY: 0.5, scaleX: 0.75, scaleY: 0.75 };
  const skin = 'game/commonColorful/icon_gender00.png';
  return { type: 'uibehavior.GenderImage', props: { skin, ...place, ...props } };
}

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
