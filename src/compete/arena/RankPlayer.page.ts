/*
 * Lays out a popup with a scrolling list of players and their scores, and a second layer that
 * explains how daily points are earned. Pieces marked `var` are those that code reaches by that
 * name, as the arena tests do with `seedList`, while a `name` marks a piece inside a repeated row.
 * The second layer, `boxRule`, has the popup's full size and starts hidden, so the page opens on
 * the list until `boxRule` is made visible.
 */
import { banner, box, button, colors, dimmer, image, label, list, panel, popup, row, windowFrame } from '#ui/kit';
import { competitorRow, SCORE } from './layout/competitor';

export const path = 'game/dogBattle/RankPlayer';
export const bundle = 'ArenaSeedPlayer';
export const assets = ['game/dogBattle.atlas', 'game/common.atlas'];

/**
 * The banner and the panel take this width from x 8. The list is 20 narrower and starts at x 18,
 * so it ends at 598 and leaves 10 on both sides of the panel, which ends at 608.
 */
const WIDTH = 600;
/**
 * Width of a row in the rules. The window adds 68, which makes 538.
 */
const RULE = 470;

/** What each place adds to the score each day. */
const rules = windowFrame({
  width: RULE + 68,
  height: 816,
  colour: 'green',
  title: { cn: '每日积分', en: 'Daily Score' },
  close: { var: 'btnRuleClose' },
  props: { centerX: 0, centerY: 0 },
  child: [
    label(
      'body',
      { cn: '每天零点，按名次获得积分', en: 'Each midnight, your place adds to your score' },
      { x: 16, y: 8, width: RULE - 20, align: 'center', fontSize: 24 },
    ),
    list(
      { var: 'listRule', x: 6, y: 56, width: RULE, height: 616 },
      row(
        'plain',
        { width: RULE, height: 88 },
        image('game/dogBattle/icon_duanwei_1.png', { name: 'iconLevel', x: 18, y: 6, width: 88, height: 68 }),
        label('number', '', { name: 'labeNum', x: 118, y: 24, width: 150, fontSize: 27 }),
        image(SCORE, { x: 304, y: 18, width: 44, height: 44 }),
        label('heading', '', { name: 'labValue', x: 356, y: 22, width: 100, color: colors.gold }),
      ),
    ),
  ],
});

/** The arena's best scores. The first of them enter the peak championship as seeds. */
export default popup({
  width: 672,
  height: 1130,
  colour: 'pink',
  title: { cn: '种子选手', en: 'Seeds' },
  closeOnMask: true,
  child: [
    banner('game/dogBattle/pages/seeds.png', { x: 8, y: 0, width: WIDTH, height: 212 }),
    label('body', '', { var: 'labelNameX', x: 18, y: 220, width: 420, height: 60, wrap: true, valign: 'middle', fontSize: 23 }),
    button('calm', { cn: '积分规则', en: 'Scores' }, { var: 'btnRule', size: 'small', x: 448, y: 222, width: 156 }),
    panel({ x: 8, y: 288, width: WIDTH, height: 712 }),
    list(
      { var: 'seedList', x: 18, y: 298, width: WIDTH - 20, height: 692, elasticDistance: 40, elasticBackTime: 150 },
      competitorRow({ width: WIDTH - 20, score: SCORE }),
    ),
  ],
  over: [box({ var: 'boxRule', width: 672, height: 1130, visible: false }, dimmer({ var: 'imgRuleBlack' }), rules)],
});
