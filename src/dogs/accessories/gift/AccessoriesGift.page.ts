/*
 * Lays out the gift shop that `DogAccessoryGiftView` drives; the view relies on the names
 * `labTitle`, `btn_off`, `imgMachine` and `loop`.
 */
import { marketAssets, pill } from '#market/kit';
import { dayTabs, giftDog, loop, rewardsAndTiers, sparkles, tipBox } from '#market/tiered/layout';
import { image, popup } from '#ui/kit';

export const path = 'game/petBreed/AccessoriesGift';
export const bundle = 'DogAccessory';
export const assets = [...marketAssets, 'game/dogs.atlas'];

/**
 * The title has no text here and the machine is the accessory one; the view sets both for the kind
 * on sale. `tipBox` is added in the export below, which places it after all other children.
 */
const page = popup({
  width: 690,
  height: 1084,
  colour: 'pink',
  props: { centerY: 24 },
  title: { var: 'labTitle' },
  close: { var: 'btn_off', right: -8 },
  child: [
    dayTabs({ cn: '第1天', en: 'Day 1' }, { cn: '第2天', en: 'Day 2' }, { cn: '第3天', en: 'Day 3' }),
    image('game/market/stage/purple.png', { width: 584, height: 350, centerX: 0, top: 80 }),
    image('game/Accessories/pages/accessory_machine.png', { var: 'imgMachine', x: 350, y: 96, width: 200, height: 311 }),
    giftDog({ skin: 'game/dogs/1004_adult_sit.png' }),
    pill('red', { cn: '4倍超值', en: 'Value x4' }, { width: 170, x: 420, y: 372, rotation: -4 }),
    ...sparkles,
    ...rewardsAndTiers(),
  ],
  animations: [loop],
});

/** Ticket packs over three days. */
export default { ...page, child: [...page.child!, tipBox] };
