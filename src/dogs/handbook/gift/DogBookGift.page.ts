/*
 * Lays out the blue popup that sells the handbook pack. The showcase at the top has the dog, its
 * grade, a title and the time left; below it, a panel adds the chosen rewards to a fixed amount of
 * gems. Under that, the player picks from a row of rewards and finds the buy button, with the old
 * price and a discount badge beside it. The cells define how the two lists draw an item.
 */
import { swing } from '#content/ani/kit/swing';
import { dogAssets, gradeEmblem, sittingDog } from '#dogs/kit';
import { box, button, chip, colors, image, label, list, moved, panel, popup, slot, timeline } from '#ui/kit';

export const path = 'game/petBreed/DogBookGift';
export const bundle = 'PetBook';
export const assets = [...dogAssets, 'game/dogs.atlas'];

/**
 * Links the dog to its track in the loop timeline, where it gently stretches and settles.
 */
const DOG = 10;
/**
 * Shared by both lists, which scroll sideways in a single row.
 */
const ROW = { rows: 1, scrollDirection: 'horizontal' } as const;

/**
 * A chosen reward, with a plus for adding and a minus for removing. The glow of 220 starts at -40,
 * which centres it on the cell of 140. The list is 420 wide, so exactly three cells fit without
 * scrolling.
 */
const slotCell = box(
  { width: 140, height: 140 },
  image('game/effect/glow.png', { name: 'imgSelect', x: -40, y: -40, width: 220, height: 220 }),
  slot({ name: 'item', x: 5, y: 5 }),
  image('game/common/btn_plus.png', { name: 'imgAdd', x: 44, y: 40 }),
  image('game/common/btn_minus.png', { name: 'imgSub', x: 98, y: 2, width: 40, height: 40 }),
);

/**
 * A reward to pick from, with a tick to mark it. Its slot is scaled to 0.85, and five cells of 114
 * fill the list's width of 570.
 */
const poolCell = box(
  { width: 114, height: 116 },
  slot({ name: 'item', x: 2, y: 4, scaleX: 0.85, scaleY: 0.85 }),
  image('game/icons/tick.png', { name: 'imgGet', x: 66, width: 48, height: 48 }),
);

/**
 * The box with the old price shares the buy button's y and ignores the mouse, so it doesn't take
 * taps meant for the button. The strike through the price is a thin black image that is centred on
 * the label: both have their middle at x 88.
 */
export default popup({
  width: 660,
  height: 1040,
  colour: 'blue',
  title: { cn: '图鉴礼包', en: 'Handbook Pack' },
  child: [
    image(
      'game/dogScenes/showcase_2.png',
      { width: 604, height: 380 },
      moved(DOG, sittingDog(250, { var: 'imgDog', x: 302, y: 350 })),
      gradeEmblem(190, { var: 'imgS', x: 484, y: 110, rotation: 10 }),
      label('title', '', { var: 'text01', x: 24, y: 16, width: 330 }),
      chip('game/icons/clock.png', { x: 414, y: 316, width: 176 }, { var: 'labTime' }),
    ),
    panel(
      { y: 390, width: 604, height: 170 },
      slot({ x: 14, y: 20, rarity: 3 }, { skin: 'game/icons/diamond.png' }, { var: 'labGems' }),
      label('heading', '+', { x: 146, y: 62, width: 28, fontSize: 40, align: 'center' }),
      list({ var: 'listAdd', x: 172, y: 15, width: 420, height: 140, ...ROW }, slotCell),
    ),
    label('heading', { cn: '挑选你心仪的奖励', en: 'Choose your rewards' }, { left: 20, right: 20, top: 578, fontSize: 28, align: 'center' }),
    list({ var: 'choose', x: 17, y: 622, width: 570, height: 116, ...ROW }, poolCell),
    button('primary', '', { var: 'btn_buy', centerX: 0, y: 790, width: 300 }),
    box(
      { var: 'boxOFF', y: 790, mouseEnabled: false },
      label('heading', '', { var: 'labPriceold', x: 40, y: 26, width: 96, color: colors.faint, align: 'center' }),
      image('game/common/black.png', { x: 44, y: 44, width: 88, height: 3, rotation: -4 }),
      image(
        'game/common/badge.png',
        { x: 400, y: -16, width: 104, rotation: 8 },
        label('number', '', { var: 'labOffNum', left: 8, right: 8, top: 6, fontSize: 24, stroke: 0, align: 'center' }),
      ),
    ),
  ],
  animations: [timeline('loop', { [DOG]: { scaleY: swing(1, 1.03, 1, 110) } })],
});
