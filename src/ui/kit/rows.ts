import { type PicturePath, pictures } from '#content/art/paths';
import { colors } from './colors';
import { box, image, type Piece, type Props, type Text } from './pieces';
import { label } from './texts';

/** An inset panel for lists and groups. */
export function panel(props: Props<'Image'>, ...child: Piece[]): Piece {
  return image('game/common/panel.png', props, ...child);
}

/** A window's illustration at its drawn size. An image that is a file of its own would otherwise be sized in pixels. */
export function banner(skin: PicturePath, props: Props<'Image'>, ...child: Piece[]): Piece {
  const [width, height] = pictures[skin];
  return image(skin, { width, height, ...props }, ...child);
}

const ROWS = { plain: 'row', own: 'row_own', gold: 'row_gold', off: 'row_grey' } as const;

/** A card for a list row or an offer. The bottom 8 units are shadow. */
export function row(look: keyof typeof ROWS, props: Props<'Image'>, ...child: Piece[]): Piece {
  return image(`game/common/${ROWS[look]}.png`, props, ...child);
}

/** A list that shows its data in copies of one row. */
export function list(props: Props<'List'>, cell: Piece): Piece {
  return { type: 'List', props, child: [cell] };
}

export function divider(props: Props<'Image'>): Piece {
  return image('game/common/divider.png', props);
}

/** The placeholder of an empty list. */
export function emptyState(text: Text, props: Props<'Box'> = {}): Piece {
  return box(
    { width: 480, height: 250, ...props },
    image('game/common/empty.png', { centerX: 0 }),
    label('caption', text, { fontSize: 26, left: 0, right: 0, top: 196, align: 'center', wrap: true }),
  );
}

/** A text input field. */
export function input(
  { prompt = '', width = 400, ...props }: Omit<Props<'TextInput'>, 'height'>,
  frame: Props<'Image'> = {},
): Piece {
  const style = { fontSize: 26, color: colors.text };
  const place = { left: 24, right: 24, top: 8, height: 46 };
  return image(
    'game/common/input.png',
    { width, height: 64, ...frame },
    { type: 'TextInput', props: { ...style, ...place, ...props, prompt } },
  );
}
