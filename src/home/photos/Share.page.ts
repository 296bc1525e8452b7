import { button } from '#ui/kit';
import { viewfinder } from './layout';

export const path = 'game/home/Share';

/** The frame for a photo of what the player has just rebuilt. */
export default viewfinder(
  { cn: '焕然一新！', en: 'Good as new!' },
  { cn: '我亲手布置的家', en: 'All my own work' },
  button('calm', { cn: '下次吧', en: 'Not now' }, { var: 'btnReformBack', centerX: -150, centerY: 410, width: 260 }),
  button('primary', { cn: '晒一晒', en: 'Share' }, { var: 'btnReformDone', centerX: 150, centerY: 410, width: 260 }),
);
