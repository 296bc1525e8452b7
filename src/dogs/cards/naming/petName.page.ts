/*
 * Lays out the rename popup with the dog's head, the text field and OK. PetBreedNameView fills
 * `imgHead` and reads `input`. The caption states the length limit as fixed text, so it has to
 * change together with the `PET_NAME_MAX_LEN` that the view checks.
 */
import { button, image, input, label, popup } from '#ui/kit';
import { centred } from '../layout/parts';

export const path = 'game/petBreed/petName';
export const assets = ['game/dogheads.atlas'];

/** Asks for a dog's new name. It sits high, above the keyboard. */
export default popup({
  width: 580,
  height: 500,
  title: { cn: '起个名字', en: 'Name Your Dog' },
  props: { centerY: -130 },
  child: [
    image('game/effect/glow.png', { centerX: 0, y: -46, width: 240, height: 240 }),
    { type: 'Image', props: { var: 'imgHead', centerX: 0, y: 12, width: 120, height: 120 } },
    input({ var: 'input', width: 440, prompt: { cn: '输入新名字', en: 'Type a new name' }, align: 'center' }, { centerX: 0, y: 150 }),
    label('caption', { cn: '最多7个汉字或14个字母', en: 'Up to 14 letters' }, { ...centred, y: 226 }),
    button('primary', { cn: '确定', en: 'OK' }, { var: 'btnOk', centerX: 0, y: 278, width: 280 }),
  ],
});
