import { colors, image, label, type Piece, type RankedRowOptions, rankedRow } from '#ui/kit';

/** The icon of a team's strength. */
export const POWER = 'game/dogBattle/icon_zhanli.png';
export const SCORE = 'game/icons/trophy.png';

interface CompetitorRowOptions extends RankedRowOptions {
  score: typeof POWER | typeof SCORE;
  /** Where the family's name stands. */
  family?: { x: number; y: number };
}

/** A player with their family and their division, which `showCompetitor` fills in. */
export function competitorRow({ family: { x, y } = { x: 320, y: 56 }, ...options }: CompetitorRowOptions, ...more: Piece[]): Piece {
  return rankedRow(
    { badge: true, ...options },
    image('game/icons/home.png', { name: 'unionIcon', x, y, width: 30, height: 30 }),
    label('caption', '', { name: 'star_num', x: x + 32, y: y + 2, width: 110, fontSize: 21, color: colors.faint }),
    ...more,
  );
}
