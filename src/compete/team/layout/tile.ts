import { dogTile } from '#dogs/kit';
import { image, type Piece, type Props } from '#ui/kit';

/** A `dogTile` that marks the grades with a bonus of their own. Code fills it with `showTeamTile`. */
export const teamTile = (props: Props<'Box'> = {}, ...more: Piece[]): Piece =>
  dogTile(props, image('game/dogBattle/img_up.png', { name: 'imgUp', x: -4, y: 2, width: 48, height: 52, visible: false }), ...more);
