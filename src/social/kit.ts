/** Layout pieces for lists of players. */
import { genderBadge, image, label, type Piece, playerHead, playerName, row } from '#ui/kit';

export const ROW_WIDTH = 592;

/** A list row with a player's avatar, gender, name and stars. The space right of x 400 is free. */
export function playerRow(...more: Piece[]): Piece {
  return row(
    'plain',
    { width: ROW_WIDTH, height: 124 },
    playerHead({ name: 'box_head', size: 80, x: 24, y: 18 }),
    genderBadge({ name: 'gender', x: 146, y: 36 }),
    playerName({ name: 'name', x: 174, y: 20 }),
    image('game/icons/star.png', { x: 128, y: 62, width: 36, height: 36 }),
    label('heading', '', { name: 'star_num', x: 170, y: 66, width: 70, fontSize: 24 }),
    ...more,
  );
}

/** The properties of a list of such rows. */
export const scrolling = {
  width: ROW_WIDTH,
  centerX: 0,
  gapY: 2,
  elasticDistance: 50,
  elasticBackTime: 150,
} as const;
