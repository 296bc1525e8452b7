/** Layout pieces for lists of players, and for the components of `#social/widgets`. */
import { box, genderBadge, image, label, type Piece, type Props, playerHead, playerName, row } from '#ui/kit';

/** The world chat's ticker, with room for two messages. */
export function worldChatTicker(props: Props<'uibehavior.WorldChatScrollBox'>): Piece {
  const cell = box(
    { name: 'box_dialog', height: 46, visible: false },
    image('game/common/chip.png', { name: 'img_chat_bg', x: 10, y: 3, height: 40 }),
    image('game/common/head_empty.png', { name: 'head', x: 2, y: 3, width: 40, height: 40 }),
    image('game/common/head.png', { x: -1, y: 0, width: 46, height: 46 }),
    label('body', '', { name: 'world_label', x: 50, y: 11, fontSize: 20, color: '#ffffff' }),
  );
  return {
    type: 'uibehavior.WorldChatScrollBox',
    props: { height: 92, mouseThrough: true, ...props },
    child: [cell],
  };
}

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
