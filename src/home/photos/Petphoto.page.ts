import { button, closeButton } from '#ui/kit';
import { viewfinder } from './layout';

export const path = 'game/home/Petphoto';

/** The frame for a photo of the pet at home. */
export default viewfinder(
  { cn: '看镜头！', en: 'Say cheese!' },
  { cn: '我家的小可爱', en: 'My little darling' },
  button('primary', { cn: '拍照分享', en: 'Snap and share' }, { var: 'btnShare', centerX: 0, centerY: 410, width: 380 }),
  closeButton({ centerX: 290, centerY: -240 }),
);
