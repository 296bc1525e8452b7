/*
 * Lays out the popup of an opponent's teams. It extends the shared `teamRow` with a plate for the
 * value and the ratio, which starts at 258, to the right of the row's title that ends at 220.
 * Three rows of 212 with two gaps of 6 take 648, which fits the list's height of 686.
 */
import { tileAssets } from '#dogs/kit';
import { box, emptyState, image, label, list, popup } from '#ui/kit';
import { teamRow } from './layout/team';

export const path = 'game/dogBattle/PeakLasttimeTeam';
/**
 * The competitor's page names the same bundle, so a rename has to cover both.
 */
export const bundle = 'PeakLastTime';
export const assets = [...tileAssets, 'game/dogBattle.atlas'];

/** An opponent's teams with their strength. */
export default popup({
  width: 672,
  height: 800,
  colour: 'pink',
  title: { cn: '对手上轮阵容', en: 'Their Last Teams' },
  closeOnMask: true,
  child: [
    list(
      { var: 'listTeam', x: 10, y: 10, width: 596, height: 686, gapY: 6, elasticDistance: 50, elasticBackTime: 150 },
      teamRow(
        box(
          { name: 'boxValue', x: 258, y: 8, width: 324, height: 44 },
          image('game/icons/fight.png', { width: 44, height: 44 }),
          label('heading', '', { name: 'labValue', x: 50, y: 4, width: 152, fontSize: 28 }),
          image(
            'game/common/plate_gold.png',
            { name: 'boxRatio', x: 212, width: 112 },
            label('number', '', { name: 'labAdd', left: 8, right: 8, top: 1, height: 40, align: 'center', fontSize: 24 }),
          ),
        ),
      ),
    ),
    emptyState({ cn: '还没有打过比赛', en: 'Hasn’t played a match yet' }, { var: 'boxNothing', x: 68, y: 200, visible: false }),
  ],
});
