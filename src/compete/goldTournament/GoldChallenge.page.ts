/*
 * Lays out the tournament's popup as nested pieces and leaves the texts that depend on the player
 * empty. `GoldTournamentView` reaches the pieces by `var` as fields, such as `labTime`, and by
 * `name` through `getChildByName`, such as `labPer` inside `boxInfo`, so a renamed piece has to be
 * renamed there too. `withBadge` gives both bottom buttons a hidden `imgRed` and replaces whatever
 * `child` the piece had. Those buttons fill their box exactly: 288 + a gap of 16 + 288 = 592.
 */
import { badge, banner, box, button, colors, emptyState, image, label, list, type Piece, type Props, panel, popup, rankedRow, row } from '#ui/kit';

/**
 * The view extends `ui.game.main.goldChallengeUI`, which mirrors this path with dots and a `UI`
 * suffix.
 */
export const path = 'game/main/goldChallenge';
/**
 * The plate, the clock and the flag lie in folders named like these two atlases.
 */
export const assets = ['game/common.atlas', 'game/icons.atlas'];

/** Adds a badge to a button. */
const withBadge = (piece: Piece, props: Props<'Image'>): Piece => ({
  ...piece,
  child: [badge({ name: 'imgRed', visible: false, ...props })],
});

/** The gold tournament: how the player stands, and the ten best. */
export default popup({
  width: 680,
  height: 1180,
  colour: 'pink',
  closeOnMask: true,
  title: { cn: '黄金赛', en: 'Gold Cup' },
  child: [
    banner('game/goldTournament/podium.png', { x: 6, y: 6 }),
    image(
      'game/common/plate.png',
      { x: 22, y: 20, width: 236, height: 44 },
      image('game/icons/clock.png', { x: 10, y: 5, width: 34, height: 34 }),
      label('number', '', { var: 'labTime', left: 50, right: 14, top: 4, height: 36, fontSize: 23, stroke: 5 }),
    ),
    row(
      'gold',
      { var: 'boxInfo', x: 16, y: 276, width: 592, height: 116 },
      label('caption', { cn: '已超过的玩家', en: 'Players overtaken' }, { x: 24, y: 14, width: 240, color: colors.text }),
      label('heading', '', { name: 'labTitle', x: 24, y: 40, width: 240, fontSize: 46, color: colors.gold }),
      label('heading', '', { name: 'labText01', x: 284, y: 16, width: 288, fontSize: 26 }),
      label('heading', '', { name: 'labPer', x: 284, y: 58, width: 288, fontSize: 26, color: colors.gold }),
    ),
    panel(
      { x: 10, y: 402, width: 604, height: 544 },
      list(
        { var: 'listRank', x: 6, y: 10, width: 592, height: 524, extraCellOffset: 50, elasticDistance: 50, elasticBackTime: 150 },
        rankedRow({ width: 592, score: 'game/icons/flag.png' }),
      ),
      emptyState({ cn: '还没有人上榜', en: 'Nobody is ranked yet' }, { var: 'boxNothing', centerX: 0, centerY: 0, visible: false }),
    ),
    box(
      { x: 16, y: 956, width: 592, height: 100 },
      withBadge(button('calm', { cn: '赛季奖励', en: 'Rewards' }, { var: 'btnReward', width: 288 }), { right: -4, top: -8 }),
      withBadge(button('primary', { cn: '召唤狗狗', en: 'Summon dogs' }, { var: 'btnDog', x: 304, width: 288 }), { right: -4, top: -8 }),
    ),
  ],
});
