/*
 * Lays out the popup of a match: two players with the score between them, above a list of battles.
 * A piece with a `var` becomes a field of the view, while one with a `name` is looked up through
 * its parent. The view resizes the list at 290 a row, which is the 284 of `BATTLE.height` plus the
 * `gapY` of 6, so these numbers have to change together. Three battles give 870.
 */
import { tileAssets } from '#dogs/kit';
import { box, colors, image, label, list, type Piece, playerHead, playerName, popup } from '#ui/kit';
import { BATTLE, battleRow } from './layout/battle';

export const path = 'game/dogBattle/PeakFightRecording';
export const bundle = 'PeakArenaFightRecord';
export const assets = [...tileAssets, 'game/dogBattle.atlas'];

const CENTRED = { align: 'center', valign: 'middle' } as const;

/**
 * Without a family the view moves `boxAbout` right by 54. The star and its number span 20 to 106,
 * so their middle goes from 63 to 117, close to the box's middle at 115.
 */
const player = (name: string, x: number): Piece =>
  box(
    { var: name, x, y: 8, width: 230, height: 190 },
    playerHead({ name: 'box_ava', size: 88, x: 71, y: 8 }),
    playerName({ name: 'labelName', y: 108, width: 230, height: 32, ...CENTRED, maxLength: 8, overflow: 'shrink' }),
    box(
      { name: 'boxAbout', y: 146, width: 230, height: 34 },
      image('game/icons/star.png', { x: 20, width: 34, height: 34 }),
      label('heading', '', { name: 'labStar', x: 56, y: 2, width: 50, fontSize: 24, color: colors.gold }),
      image('game/icons/home.png', { name: 'unionIcon', x: 108, width: 32, height: 32 }),
      label('caption', '', { name: 'star_num', x: 142, y: 3, width: 88 }),
    ),
  );

/** A match of the championship with its battles. */
export default popup({
  width: 672,
  height: 1200,
  colour: 'pink',
  title: { cn: '对战详情', en: 'Match' },
  closeOnMask: true,
  props: { centerY: 20 },
  child: [
    player('boxMe', 20),
    label('title', '', { var: 'labScore', x: 238, y: 44, width: 140, height: 70, ...CENTRED, fontSize: 56 }),
    player('boxEnemy', 366),
    list(
      { var: 'listDog', x: 6, y: 206, width: BATTLE.width, height: 872, gapY: 6, elasticDistance: 50, elasticBackTime: 150, extraCellOffset: 10 },
      battleRow(),
    ),
  ],
});
