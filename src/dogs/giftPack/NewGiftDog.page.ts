/*
 * Lays out a pink popup that offers a pack of dogs one tier at a time. The showcase holds the dog,
 * its grade, a name and a clock, with an arrow on either side for the neighbouring tiers; below it
 * come a row of tier dots, the gifts that go with the dog, the buy button and a caption. Texts
 * given as an empty string are filled at run time through the var names. The loop timeline keeps
 * the dog and the arrows moving, while page_up and page_down bring a dog in from one side.
 */
import { swing } from '#content/ani/kit/swing';
import { dogAssets, gradeEmblem, sittingDog } from '#dogs/kit';
import { arrowButton, box, button, chip, image, label, list, move, moved, type Piece, panel, popup, slot, timeline } from '#ui/kit';

export const path = 'game/petBreed/NewGiftDog';
export const bundle = 'CommonPetGiftPack';
export const assets = [...dogAssets, 'game/dogs.atlas'];

/**
 * Ids that tie a piece to its tracks in the timelines below, so they must differ within this page.
 */
const [DOG, LEFT, RIGHT] = [10, 11, 12];
const CENTRED = { left: 20, right: 20, align: 'center' } as const;

/** An arrow with the grade and the name of the tier that it leads to. */
const neighbour = (side: 'left' | 'right', name: string, x: number, compId: number): Piece => {
  const arrow = arrowButton(side, { var: name, x, y: 230 });
  const tier = [
    gradeEmblem(100, { name: 'imgLevel', x: 36, y: -30 }),
    label('number', '', { name: 'labName', x: -16, y: 74, width: 104, fontSize: 22, align: 'center' }),
  ];
  // The arrow's own children come first, so the grade and the name are drawn over them.
  return { ...arrow, compId, child: [...arrow.child!, ...tier] } as Piece;
};

/**
 * Both stars are centred on (28, 24), so the larger lit one covers the unlit one when it is shown.
 */
const tierDot = box(
  { width: 56, height: 48 },
  image('game/common/star_off.png', { x: 8, y: 4, width: 40, height: 40 }),
  image('game/common/star_on.png', { name: 'iconSelect', x: 4, width: 48, height: 48 }),
);

/**
 * The dog starts at the given x, overshoots and settles at 302, its place in the layout; page_up
 * starts it 118 to the right, page_down 118 to the left.
 */
const slide = (name: string, from: number) => timeline(name, { [DOG]: { x: move(from, [16, 302, 'backOut']), alpha: move(0, [8, 1]) } });

export default popup({
  width: 660,
  height: 990,
  colour: 'pink',
  closeOnMask: true,
  title: { var: 'labTitle' },
  child: [
    label('body', '', { var: 'text01', ...CENTRED, top: 4 }),
    image(
      'game/dogScenes/showcase_1.png',
      { var: 'imgBox', y: 48, width: 604, height: 380 },
      moved(DOG, sittingDog(250, { var: 'imgDog', x: 302, y: 350 })),
      gradeEmblem(180, { var: 'imgLevel', x: 456, y: 84, rotation: 10 }),
      label('title', '', { var: 'text02', x: 24, y: 16, width: 230, fontSize: 38 }),
      chip('game/icons/clock.png', { x: 414, y: 326, width: 176 }, { var: 'time' }),
      neighbour('left', 'btnLeft', 62, LEFT),
      neighbour('right', 'btnRight', 542, RIGHT),
    ),
    list({ var: 'gifLlist', centerX: 0, y: 434, height: 48, rows: 1, scrollDirection: 'horizontal' }, tierDot),
    panel(
      { y: 492, width: 604, height: 210 },
      label('heading', { cn: '随狗狗附赠', en: 'Comes with' }, { ...CENTRED, top: 14, fontSize: 26 }),
      box({ var: 'gift1', x: 77, y: 58 }, ...[0, 1, 2].map((i) => slot({ x: i * 160, rarity: 3 }))),
    ),
    button('primary', '', { var: 'btnBuy', centerX: 0, y: 722, width: 320 }),
    label('caption', '', { var: 'labelLimited', ...CENTRED, top: 828 }),
  ],
  animations: [
    timeline('loop', { [DOG]: { scaleY: swing(1, 1.03, 1, 110) }, [LEFT]: { x: swing(62, 56, 1, 110) }, [RIGHT]: { x: swing(542, 548, 1, 110) } }),
    slide('page_up', 420),
    slide('page_down', 184),
  ],
});
