import { eventPage, lightEffect, playerCard } from '../layout/pieces';
import { trick } from '../layout/trick';

export const path = 'game/main/superTreat';

/** The trick with its owner's card, and a button to give it up. */
export default eventPage(
  lightEffect(280),
  trick('superTreat', { var: 'title' }, { var: 'btnClose' }, playerCard({ var: 'playerInfo1', x: 44, y: 176, scaleX: 0.85, scaleY: 0.85 })),
);
