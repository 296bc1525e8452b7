/*
 * Fills the shared chooser layout for tickets and adds a grade emblem, which ignores the mouse
 * because it lies over the drag area.
 */
import { gradeEmblem } from '#dogs/kit';
import { chooser, chooserAssets } from './layout/chooser';

export const path = 'game/petBreed/DirectionalDog';
export const assets = chooserAssets;

export default chooser(
  { cn: '选狗券', en: 'Your Choice' },
  { cn: '用选狗券换一只喜欢的狗狗', en: 'Trade your ticket for the dog you like best' },
  { cn: '使用', en: 'Use ticket' },
  gradeEmblem(190, { var: 'imgGrade', x: 470, y: 430, rotation: 10, mouseEnabled: false }),
);
