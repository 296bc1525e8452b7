/*
 * Lays out the page of the daily walk: a title and two tabs above two boxes of equal size, one
 * with the lawn and its buttons, the other with the ranks. The var names become the fields through
 * which the view and its helpers reach the parts. The ranks start hidden, which matches the tab
 * that RankTab selects first, and later one box shows at a time.
 */
import {
  badge,
  barGift,
  box,
  button,
  closeButton,
  emptyState,
  giftBar,
  image,
  label,
  list,
  middle,
  page,
  panel,
  rankedRow,
  ribbon,
  tabs,
} from '#ui/kit';

export const path = 'game/home/WalkingDog';
export const assets = ['game/walkingPuzzle.atlas', 'game/home/walkingdog.atlas', 'game/ani/liugoulibao.ani'];

const WALKS = 'game/homeBar/walk.png';
const BOARD = 672;
/**
 * The lawn's 672 less a margin of 14 on both sides. Touches are turned into cells by dividing this
 * width by the number of dots in a row, so the box must cover just the grid.
 */
const CELLS = 644;

/**
 * The award item serves as a pattern: the view clones it for the gifts on the bar and then finds
 * the number inside by the name awardPosLabel, so that name must stay.
 */
const question = box(
  { var: 'questionBox', width: 720, height: 1280, mouseThrough: true },
  // The number of walks that earns it.
  barGift({ var: 'awardItem' }, label('number', '', { name: 'awardPosLabel', x: 0, y: 46, width: 48, align: 'center', fontSize: 25 })),
  image(
    'game/walkingPuzzle/lawn.png',
    { var: 'imgCanvasBg', x: 24, y: 318, width: BOARD, height: BOARD },
    box({ var: 'pointCanvas', x: 14, y: 14, width: CELLS, height: CELLS }),
  ),
  giftBar({ var: 'commitProgress', x: 100, y: 246, width: 480 }),
  button('calm', { cn: '重来', en: 'Reset' }, { var: 'btnResetCanvas', x: 60, y: 1004, width: 250 }),
  {
    ...button('secondary', '', { var: 'btnHelp', x: 410, y: 1004, width: 250 }),
    child: [badge({ var: 'labelHelpbg', x: 218, y: -12 }, { var: 'labelHelpCnt' })],
  },
  image(
    'game/common/tip.png',
    { var: 'shareTips', x: 350, y: 914, width: 350, height: 76, visible: false },
    label('heading', '', { name: 'text', left: 16, right: 16, top: 16, align: 'center', fontSize: 24, color: '#fff6e3' }),
  ),
);

/**
 * The list ends at 216 + 756 = 972, and the player's own row follows at 978, so it stays in view
 * while the list scrolls. Both use the same kind of row and width, and one function fills them.
 */
const ranks = box(
  { var: 'rankBox', width: 720, height: 1280, mouseThrough: true, visible: false },
  panel({ x: 36, y: 204, width: 648, height: 892 }),
  list(
    { var: 'rankList', x: 48, y: 216, width: 624, height: 756, elasticDistance: 50, elasticBackTime: 150 },
    rankedRow({ width: 624, score: WALKS }),
  ),
  emptyState(
    { cn: '本周还没有人散步，快来当第一！', en: 'Nobody has walked this week. Be the first!' },
    { var: 'box_empty', centerX: 0, y: 500, visible: false },
  ),
  rankedRow({ var: 'boxMe', x: 48, y: 978, width: 624, score: WALKS, visible: false }),
);

/** The daily walk: a lawn with stepping stones, on a flowery hill, and the week's best walkers. */
export default page(
  image('game/walkingHill/hill.jpg', { var: 'blackBg', width: 1760, height: 1760, centerX: 0, centerY: 18 }),
  box(
    { var: 'main', width: 720, height: 1280, centerX: 0, centerY: 0, mouseThrough: true, ...middle },
    ribbon({ var: 'levelName', text: '' }, { width: 520, centerX: 0, top: 16 }),
    tabs(
      { width: 440, x: 140, y: 122 },
      { var: 'btnWalkDog', label: { cn: '散步', en: 'Walk' } },
      { var: 'btnRank', label: { cn: '周榜', en: 'This week' } },
    ),
    badge({ var: 'rankRed', x: 556, y: 112 }),
    question,
    ranks,
    closeButton({ var: 'btnQuitWalkingDog', x: 636, y: 24 }),
  ),
);
