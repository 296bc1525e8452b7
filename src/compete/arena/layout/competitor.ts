import { colors, image, label, type Piece, type Props, rankedRow } from '#ui/kit';

/** The icon of a team's strength. */
export const POWER = 'game/dogBattle/icon_zhanli.png';
export const SCORE = 'game/icons/trophy.png';

/** A player with their family and their division, which `showCompetitor` fills in. */
export function competitorRow(
  { width, score, ...props }: Props<'Image'> & { width: number; score: typeof POWER | typeof SCORE },
  ...more: Piece[]
): Piece {
  return rankedRow(
    { width, score, badge: true, ...props },
    image('game/icons/home.png', { name: 'unionIcon', x: 320, y: 56, width: 30, height: 30 }),
    label('caption', '', { name: 'star_num', x: 352, y: 58, width: 110, fontSize: 21, color: colors.faint }),
    ...more,
  );
}
