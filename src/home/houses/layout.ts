import { box, image, label, type Piece } from '#ui/kit';

/** The card of one house in a row of four. */
export const houseCell = (width: number): Piece =>
  box(
    { width, height: 140 },
    image('game/home/btn_home_2.png', { name: 'btnHome', left: 2, right: 2, top: 0, bottom: 0 }),
    image('game/home/img_home_3.png', { name: 'houseImage', width: 88, height: 88, centerX: 0, top: 8 }),
    image('game/home/img_one.png', { name: 'indexImage', x: 6, y: 4, width: 36, height: 36 }),
    label('heading', '', { name: 'textHome', left: 8, right: 8, top: 96, fontSize: 22, align: 'center' }),
    image('game/icons/gift.png', {
      name: 'imgGift',
      x: width - 28,
      y: 28,
      width: 52,
      height: 52,
      anchorX: 0.5,
      anchorY: 0.5,
      visible: false,
    }),
  );
