/*
 * Describes the naming popup that PetNameView drives. The view finds its parts by the vars
 * `imgPet`, `input` and `btnOK`, so renaming one here means changing it there too. The picture is
 * only a starting value, as the view's `show` sets the skin for the pet.
 */
import { button, image, input, label, popup } from '#ui/kit';

export const path = 'game/home/Petname';

/** Asks for a home pet's name. It sits high, above the keyboard. */
export default popup({
  width: 600,
  height: 660,
  colour: 'pink',
  title: { cn: '给它起个名字', en: 'Pick a Name' },
  close: false,
  props: { var: 'nameBox', centerY: -130 },
  child: [
    image('game/effect/glow.png', { centerX: 0, y: -50, width: 420, height: 420 }),
    image('game/petStory/adopted.png', { var: 'imgPet', centerX: 0, y: -4, width: 300, height: 300 }),
    input({ var: 'input', width: 440, prompt: { cn: '输入名字', en: 'Type a name' }, align: 'center' }, { centerX: 0, y: 314 }),
    label('caption', { cn: '最多7个汉字或14个字母', en: 'Up to 14 letters' }, { left: 0, right: 0, align: 'center', y: 388 }),
    button('primary', { cn: '就叫这个', en: 'That’s it!' }, { var: 'btnOK', centerX: 0, y: 436, width: 300 }),
  ],
});
