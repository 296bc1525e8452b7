/** Layout pieces for lists of players. */
import {
  box,
  genderBadge,
  image,
  label,
  list,
  type Piece,
  type Props,
  playerHead,
  playerName,
  row,
} from '#ui/kit';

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

export const drawerTabIcon = { name: 'icon', width: 48, height: 48, centerX: 0, y: 3 };

/** One of the tabs at the top of a drawer that opens over a chat. */
export function drawerTab(props: Props<'TwoWayButton'>, index: number, icon: Piece): Piece {
  const skins = { skin: 'game/social/icon_selected_2.png', selectedSkin: 'game/social/icon_selected.png' };
  return {
    type: 'TwoWayButton',
    props: { ...skins, x: 13 + 112 * index, y: 10, width: 104, height: 56, sizeGrid: '0,30,0,30', ...props },
    child: [icon],
  };
}

/** The content of a drawer, 612 by 212, from which an `EmotionPicker` offers emotions. */
export function emotionPicker(): Piece[] {
  const emotion: Piece = { type: 'Button', props: { width: 110, height: 110 } };
  const sideways = { scrollDirection: 'horizontal', elasticDistance: 50, elasticBackTime: 150 } as const;
  return [
    box(
      { var: 'box_theme' },
      ...[0, 1, 2].map((i) => drawerTab({}, i, { type: 'Image', props: drawerTabIcon })),
    ),
    list({ var: 'list_emotion', x: 14, y: 76, width: 592, height: 114, gapX: 10, ...sideways }, emotion),
  ];
}
