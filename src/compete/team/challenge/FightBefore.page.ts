import type { Words } from '#content/Words';
import { dogTile, tileAssets } from '#dogs/kit';
import type { PageLayout } from '#engine';
import { box, image, label, list, type Piece, ribbon } from '#ui/kit';
import { dogBoard } from '../layout/board';
import { strength, strengthBar, teamRow } from '../layout/team';

export const path = 'game/dogBattle/FightBefore';
export const bundle = 'PreChallenge';
export const assets = [...tileAssets, 'game/dogBattle.atlas'];

const tile = (...more: Piece[]): Piece => dogTile({ name: 'boxHead', x: 6, scaleX: 0.82, scaleY: 0.82 }, ...more);

const enemyCell = box(
  { width: 144, height: 200 },
  tile(),
  image(
    'game/common/plate.png',
    { name: 'boxValue', x: 17, y: 162, width: 110, height: 38 },
    label('heading', '', { name: 'labValue', left: 8, right: 8, top: 0, height: 34, align: 'center', fontSize: 24 }),
  ),
);

/** The player chooses the dogs that attack an opponent's team. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    image('game/bigColorful/bg_dogBattle.jpg', { width: 720, height: 1560, centerX: 0, centerY: 0 }),
    { type: 'Button', props: { var: 'btnBack', skin: 'game/common/btn_back.png', x: 16, y: 20 } },
    ribbon({ var: 'labTitle' }, { width: 420, centerX: 0, y: 12 }),
    box(
      { var: 'boxEnemy', width: 720, height: 270, bottom: 906 },
      list({ var: 'listEnemy', width: 720, height: 200, rows: 1, scrollDirection: 'horizontal', dragEnabled: false }, enemyCell),
      strength('labEnemyValue', 'game/dogBattle/pnl_red.png', { centerX: 0, y: 206 }),
    ),
    strengthBar({ bottom: 850 }),
    teamRow(tile(), 166, { bottom: 596 }),
    dogBoard({ cn: '挑战', en: 'Fight' }),
  ],
} satisfies PageLayout<Words>;
