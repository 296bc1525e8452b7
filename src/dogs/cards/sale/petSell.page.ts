/*
 * Lays out the popup that asks before a dog is sold, with its picture, the coins and food it
 * brings, a warning and the two answers. Parts that change carry a `var` name through which code
 * reaches them, and the two amounts start empty.
 */
import { button, image, label, type Piece, panel, popup } from '#ui/kit';
import { centred } from '../layout/parts';

export const path = 'game/petBreed/petSell';
export const assets = ['game/dogs_sad.atlas'];

/**
 * Puts an icon and an empty amount label side by side, the label 14 lower. The food row at y 100
 * has its icon end at 168, inside the panel's height of 190.
 */
function payment(icon: 'coin' | 'food', imageName: string, labelName: string, y: number): Piece[] {
  return [
    image(`game/icons/${icon}.png`, { var: imageName, x: 22, y, width: 68, height: 68 }),
    label('heading', '', { var: labelName, x: 100, y: y + 14, width: 160, fontSize: 34 }),
  ];
}

/** Asks whether to sell a dog, and shows what it brings. */
export default popup({
  width: 580,
  height: 560,
  title: { cn: '出售狗狗', en: 'Sell this dog?' },
  mask: { var: 'balck' },
  child: [
    { type: 'Image', props: { var: 'imgDog', x: 0, y: -6, width: 228, height: 258 } },
    panel(
      { x: 232, y: 44, width: 276, height: 190 },
      ...payment('coin', 'goldImg', 'labGoldNum', 18),
      ...payment('food', 'foodImg', 'labFoodNum', 100),
    ),
    label('body', { cn: '出售后就不能再找回它了哦', en: 'You can’t get a dog back once it’s sold.' }, { ...centred, y: 276 }),
    button('calm', { cn: '留下它', en: 'Keep' }, { var: 'btnCancel', x: 20, y: 336, width: 232 }),
    button('danger', { cn: '出售', en: 'Sell' }, { var: 'btnOk', x: 272, y: 336, width: 232 }),
  ],
});
