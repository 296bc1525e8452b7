/*
 * Lays out the page for choosing an attacking team: the opponent's dogs in a row at the top, both
 * strengths below, then the player's team and the board of dogs. The `var` and `name` values are
 * the handles by which the view and its renderers reach the pieces, so they have to change
 * together.
 */
import { tileAssets } from '#dogs/kit';
import { box, image, label, list, type Piece, ribbon } from '#ui/kit';
import { dogBoard } from '../layout/board';
import { strength, teamPage, teamRow } from '../layout/team';
import { teamTile } from '../layout/tile';

export const path = 'game/dogBattle/FightBefore';
export const bundle = 'PreChallenge';
export const assets = [...tileAssets, 'game/dogBattle.atlas'];

/**
 * Anchored at its centre, so that the jump in `welcome` grows from the middle; x 72 is half the
 * 144 of an enemy cell.
 */
const tile = (...more: Piece[]): Piece =>
  teamTile({ name: 'boxHead', x: 72, y: 80, anchorX: 0.5, anchorY: 0.5, scaleX: 0.82, scaleY: 0.82 }, ...more);

/**
 * The plate has the same middle as the tile, 17 + 110 / 2 = 72, and ends at the cell's lower edge,
 * 162 + 38 = 200.
 */
const enemyCell = box(
  { width: 144, height: 200 },
  tile(),
  image(
    'game/common/plate.png',
    { name: 'boxValue', x: 17, y: 162, width: 110, height: 38 },
    label('heading', '', { name: 'labValue', left: 8, right: 8, top: 0, height: 34, align: 'center', fontSize: 24 }),
  ),
);

/**
 * With this width the two plates lie symmetrically in the 720: the left one starts at 8, and the
 * right one ends at 394 + 318 = 712.
 */
const PLATE = { width: 318, height: 92 };

/** Both strengths, as the battle shows both players. */
const duel = box(
  { width: 720, height: 92, bottom: 858 },
  strength('labValue', 'game/dogBattle/pnl_blue.png', { x: 8, ...PLATE }, { top: 10, right: 34 }),
  label('number', '', { var: 'labAdd', x: 70, y: 50, width: 222, align: 'center', fontSize: 23, stroke: 5, color: '#ffe784' }),
  strength('labEnemyValue', 'game/dogBattle/pnl_red.png', { x: 394, ...PLATE }, { top: 22, left: 46, right: 16 }),
  image('game/dogBattle/img_vs.png', { x: 312, y: -4 }),
);

/** The player chooses the dogs that attack an opponent's team. */
export default teamPage(
  'game/bigColorful/bg_dogBattle.jpg',
  ribbon({ var: 'labTitle' }, { width: 400, centerX: 0, y: 12 }),
  list({ var: 'listEnemy', width: 720, height: 200, bottom: 958, rows: 1, scrollDirection: 'horizontal', dragEnabled: false }, enemyCell),
  duel,
  teamRow(tile(), 166, { bottom: 606 }),
  dogBoard({ cn: '挑战', en: 'Fight' }),
);
