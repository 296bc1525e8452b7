/*
 * Describes the leaderboard popup: two scope buttons, a strip of kind tabs between arrows, the
 * ranked rows and a line for the server. Page code reaches parts by their var, and the parts
 * inside list cells by their name, so both must match what PetRankView and PetRankMediator look
 * up.
 */
import { dogTile, purityRing, tileAssets } from '#dogs/kit';
import {
  arrowButton,
  box,
  colors,
  emptyState,
  image,
  label,
  list,
  move,
  moved,
  panel,
  playerHead,
  playerName,
  popup,
  row,
  tabs,
  timeline,
} from '#ui/kit';

export const path = 'game/petBreed/Rank';
export const bundle = 'PetBreedRank';
export const assets = tileAssets;

/**
 * Ties the row list to its track in the switch timeline, which showKind() plays.
 */
const ROWS = 10;

/**
 * The list is 480 wide, so four cells of 120 fit. The background is 114 wide at x 3, which leaves
 * a gap of 6 between neighbours.
 */
const kindTab = box(
  { width: 120, height: 116 },
  row('plain', { name: 'bg', x: 3, width: 114, height: 116 }),
  { type: 'Image', props: { name: 'head', x: 26, y: 6, width: 68, height: 68 } },
  label('heading', '', { name: 'title', left: 10, right: 10, top: 74, fontSize: 20, align: 'center' }),
);

/**
 * The medal and the place number share one spot, as a row shows one or the other. The background
 * covers 140 of the 144 height, leaving 4 between rows.
 */
const rankRow = box(
  { width: 584, height: 144 },
  row('plain', { name: 'imgWhite', y: 4, width: 584, height: 140 }),
  image('game/common/medal_1.png', { name: 'imgMedal', x: 12, y: 34, width: 64, height: 70 }),
  label('heading', '', { name: 'labelRankNum', x: 12, y: 48, width: 64, fontSize: 36, align: 'center' }),
  dogTile({ name: 'boxPethead', x: 82, y: 14, scaleX: 0.6, scaleY: 0.6 }),
  image('game/icons/worth.png', { x: 202, y: 20, width: 40, height: 40 }),
  label('heading', '', { name: 'labValue01', x: 248, y: 20, width: 200, color: colors.gold }),
  playerHead({ name: 'boxRen', x: 204, y: 72, size: 46 }),
  playerName({ name: 'labOwner', x: 264, y: 80, fontSize: 24 }),
  purityRing({ name: 'perPb', x: 464, y: 18, scaleX: 0.75, scaleY: 0.75, rotateDir: -1 }),
);

/**
 * boxEmpty starts hidden, so it isn't seen before a loaded list turns out to be empty.
 */
export default popup({
  width: 660,
  height: 1110,
  colour: 'blue',
  closeOnMask: true,
  title: { cn: '名犬榜', en: 'Top Dogs' },
  props: { centerY: 20 },
  child: [
    tabs(
      { width: 604 },
      { var: 'btnCurServer', label: { cn: '本服', en: 'My server' } },
      { var: 'btnAllServer', label: { cn: '全服', en: 'All servers' } },
    ),
    list({ var: 'list_tab', x: 62, y: 80, width: 480, height: 116, rows: 1, scrollDirection: 'horizontal' }, kindTab),
    arrowButton('left', { var: 'imgLeft', x: 30, y: 136, size: 56 }),
    arrowButton('right', { var: 'imgRight', x: 574, y: 136, size: 56 }),
    panel(
      { y: 204, width: 604, height: 746 },
      moved(ROWS, list({ var: 'list_rank', x: 10, y: 10, width: 584, height: 726 }, rankRow)),
      emptyState(
        { cn: '这个品种还没有狗狗上榜', en: 'No dog of this breed is ranked yet' },
        { var: 'boxEmpty', centerX: 0, centerY: 0, visible: false },
      ),
    ),
    label('caption', '', { var: 'labServer', left: 20, right: 20, top: 960, align: 'center' }),
  ],
  animations: [timeline('switch', { [ROWS]: { alpha: move(0, [12, 1]) } })],
});
