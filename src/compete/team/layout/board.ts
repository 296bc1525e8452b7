/*
 * Builds the board from which a team is chosen: tabs in a row, the dogs in two rows below, and two
 * buttons. `dogBoard` puts the pieces together, and the cells are templates that the lists repeat.
 * Marks, rules and the empty state are laid out hidden, and code shows them by `var` or `name`.
 * The page's timelines reach the board through `BOARD`.
 */
import { box, button, colors, emptyState, image, label, list, moved, type Piece, type Text } from '#ui/kit';
import { teamTile } from './tile';

const SIZE = { width: 720, height: 604 };
/** The id by which timelines move the board. */
export const BOARD = 10;
/** The tiles are drawn at this scale. */
const TILE = 0.8;
const CENTRED = { left: 8, right: 8, align: 'center' } as const;

const kindTab = box(
  { width: 60, height: 64 },
  image('game/common/btn_round_white.png', { name: 'bg', width: 60, height: 62 }),
  image('game/common/btn_round.png', { name: 'select', width: 60, height: 62, visible: false }),
  image('game/dogBattle/img_all.png', { name: 'Puppy01', x: 9, y: 7, width: 42, height: 42 }),
);

/** A dog that is in a team already: a tick, or the number of the other team. */
const taken = box(
  { name: 'boxSelect', x: 9, y: 12, width: 142, height: 134, visible: false },
  image('game/common/panel_dark.png', { width: 142, height: 134, alpha: 0.6 }),
  image('game/icons/tick.png', { name: 'tick', centerX: 0, centerY: 4, width: 84, height: 84 }),
  label('number', '', { name: 'labTeam', ...CENTRED, top: 48, fontSize: 30 }),
);

/**
 * Two rows of these cells and the gap fill the list exactly: 2 * 186 + 6 = 378. The children of
 * the tile are measured before scaling, so the plate at y 192 appears at about 154.
 */
const dogCell = box(
  { name: 'dog', width: 128, height: 186 },
  teamTile(
    { name: 'boxHead', scaleX: TILE, scaleY: TILE },
    image(
      'game/common/plate.png',
      { name: 'boxValue', x: 15, y: 192, width: 130 },
      label('heading', '', { name: 'labValue', ...CENTRED, top: 2, height: 36, fontSize: 27 }),
    ),
    taken,
  ),
);

const rule = (caption: Text, name: string, y: number): Piece[] => [
  label('heading', caption, { x: 26, y, width: 600, fontSize: 28 }),
  label('body', '', { var: name, x: 26, y: y + 44, width: 600, color: colors.gold }),
];

/** What a team's bonuses depend on. It covers the dogs. */
const rules = image(
  'game/common/panel_white.png',
  { var: 'boxTips', x: 26, y: 32, width: 668, height: 456, visible: false, mouseEnabled: true },
  ...rule({ cn: '同品种的狗狗越多，每只越强', en: 'Dogs of the same breed make each other stronger' }, 'labKinds', 36),
  ...rule({ cn: '特质相同的狗狗也一样', en: 'So do dogs with the same trait' }, 'labTraits', 172),
  ...rule({ cn: '最高的品级自带加成', en: 'The highest grades have a bonus of their own' }, 'labGrades', 308),
);

/** The player's dogs, from which they choose a team, at the bottom of the page. */
export function dogBoard(done: Text): Piece {
  // Later children lie over earlier ones, so `rules` must follow the lists to cover them. It ends
  // at 32 + 456 = 488, just above the buttons at 496, which stay in reach.
  const board = box(
    { var: 'boxMain', ...SIZE, mouseEnabled: true },
    image('game/common/window.png', { var: 'imgBoard', left: -10, right: -10, top: 0, bottom: -70 }),
    list({ var: 'listDog02', x: 30, y: 38, width: 660, height: 64, rows: 1, scrollDirection: 'horizontal', selectable: true }, kindTab),
    list(
      {
        var: 'listDog01',
        x: 30,
        y: 108,
        width: 660,
        height: 378,
        rows: 2,
        gapX: 4,
        gapY: 6,
        scrollDirection: 'horizontal',
        selectable: true,
        elasticDistance: 50,
        elasticBackTime: 150,
        extraCellOffset: 20,
      },
      dogCell,
    ),
    emptyState({ cn: '这里还没有成年的狗狗', en: 'No grown-up dogs here yet' }, { var: 'nothing', x: 120, y: 150, visible: false }),
    rules,
    button('secondary', { cn: '一键上阵', en: 'Auto' }, { var: 'btnDeploy', x: 40, y: 496, width: 250 }),
    button('primary', done, { var: 'btnDone', x: 310, y: 496, width: 370 }),
  );
  // The outer box holds the place at the bottom of the page while the timelines change `y` of the
  // inner one. The opening overshoots with `backOut`, and the window picture reaches 70 below the
  // board so that no gap shows there.
  return box({ ...SIZE, bottom: 0 }, moved(BOARD, board));
}
