/*
 * Fills the shared chooser layout with the words for a new breed and adds no further pieces.
 */
import { chooser, chooserAssets } from './layout/chooser';

export const path = 'game/petBreed/ChooseDog';
export const bundle = 'NewPetChoose';
export const assets = chooserAssets;

export default chooser(
  { cn: '迎接新品种', en: 'A New Breed' },
  { cn: '选一位新朋友住进后院吧', en: 'Who will move into your yard?' },
  { cn: '就是它了', en: 'This one!' },
);
