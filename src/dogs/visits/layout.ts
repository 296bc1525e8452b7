import {
  colors,
  genderBadge,
  image,
  label,
  type Piece,
  type Props,
  playerHead,
  playerName,
  row,
} from '#ui/kit';

/** Whose yard it is, 600 by 136; `showOwner` fills it. The right 190 are free for `more`. */
export const ownerPlate = (props: Props<'Image'>, ...more: Piece[]): Piece =>
  row(
    'gold',
    { width: 600, height: 136, centerX: 0, ...props },
    playerHead({ name: 'box_ava', x: 26, y: 20 }),
    genderBadge({ name: 'gender', x: 154, y: 42 }),
    playerName({ name: 'name', x: 178, y: 24, fontSize: 28 }),
    image('game/icons/star.png', { x: 136, y: 70, width: 34, height: 34 }),
    label('heading', '', { name: 'star_num', x: 174, y: 72, width: 56, fontSize: 26 }),
    label('body', '', { name: 'incomeSum', x: 236, y: 74, width: 190, fontSize: 22, color: colors.gold }),
    ...more,
  );
