/*
 * Builds the window in which a player is picked, used with different titles, frame colours and
 * names. It holds tabs, a scrolling list and a notice for an empty list. The parts carry names
 * instead of vars, so code finds them below the window it was given, and several pickers can exist
 * on one page.
 */
import {
  box,
  button,
  centredAt,
  colors,
  type FrameColour,
  genderBadge,
  image,
  label,
  list,
  type Piece,
  type Props,
  playerHead,
  row,
  type Text,
  tabs,
  windowFrame,
} from '#ui/kit';

const WIDTH = 660;
/**
 * Shared by the tabs, the list, its rows and the empty notice, so that their edges line up.
 */
const ROW = 588;

function playerRow(): Piece {
  // Both marks start hidden and have to be switched on for each row that needs them. The position
  // given after the spread overrides the top set here.
  const mark = { top: 14, width: 40, height: 40, visible: false };
  return row(
    'plain',
    { width: ROW, height: 126 },
    playerHead({ name: 'box_head', size: 80, x: 24, y: 19 }),
    genderBadge({ name: 'sex', x: 102, y: 90 }),
    label('heading', '', { name: 'name', x: 132, y: 18, width: 190, fontSize: 28 }),
    image('game/icons/star.png', { x: 130, y: 62, width: 36, height: 36 }),
    label('body', '', { name: 'starNum', x: 170, y: 65, width: 64 }),
    image('game/icons/home.png', { name: 'iconUnion', ...mark, x: 236, top: 60 }),
    image('game/icons/heart.png', { name: 'iconLink', ...mark, x: 280, top: 60 }),
    label('caption', '', { name: 'msg1', x: 326, y: 24, width: 100, align: 'center' }),
    label('heading', '', { name: 'drawCount', x: 326, y: 56, width: 100, align: 'center', color: colors.gold }),
    button('primary', '', { name: 'btnGet', size: 'medium', width: 136, right: 18, top: 22 }),
  );
}

interface PickerOptions {
  title: Text | Props<'Label'>;
  colour: FrameColour;
  /**
   * Spread after the default centre, so a caller can also move the window, not just name it.
   */
  props: Props<'Box'>;
  close?: Props<'Button'>;
}

/** A window with three tabs of players to choose from. Its top edge is at y 430. */
export function picker({ title, colour, props, close }: PickerOptions): Piece {
  // The list is 566 high and a row takes 126 plus a gap of 4, so four rows fit with 46 units of a
  // fifth showing. The empty notice lies over the same area and starts hidden. Without close
  // options the window gets no close button.
  return windowFrame({
    width: WIDTH,
    height: 780,
    colour,
    title,
    close: close ?? false,
    props: { ...centredAt(360, 820), ...props },
    child: [],
    over: [
      tabs(
        { name: 'tabs', width: ROW, centerX: 0, top: 84 },
        { name: 'recommandTab', label: { cn: '推荐', en: 'Suggested' } },
        { name: 'followTab', label: { cn: '关注', en: 'Following' } },
        { name: 'unionTab', label: { cn: '小区', en: 'Family' } },
      ),
      list(
        { name: 'players', width: ROW, height: 566, centerX: 0, top: 166, gapY: 4, selectable: true, elasticBackTime: 150, elasticDistance: 50 },
        playerRow(),
      ),
      box(
        { name: 'emptyNotice', width: ROW, height: 250, centerX: 0, top: 300, visible: false },
        image('game/common/empty.png', { centerX: 0 }),
        label('caption', '', { name: 'emptyLabel', left: 0, right: 0, top: 196, fontSize: 26, align: 'center' }),
      ),
    ],
  });
}
