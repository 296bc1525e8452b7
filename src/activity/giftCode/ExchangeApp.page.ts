/*
 * Lays out the dialog for gift codes: a banner, an input, an error mark with its message, and the
 * button that redeems. The input takes letters, digits and spaces. Its limit leaves room for the
 * grouping: a code of 15 characters makes five groups with 4 spaces between them, so 19 characters
 * fit.
 */
import { CODE_LENGTH } from '#activity/giftCode/wire';
import { banner, button, colors, image, input, label, popup } from '#ui/kit';

export const path = 'game/ExchangeApp';
export const assets = ['game/icons.atlas'];

/**
 * Stretches a label across the dialog, so that its text is centred at any length.
 */
const centred = { left: 10, right: 10, align: 'center' } as const;

/** Redeems a gift code. */
export default popup({
  width: 600,
  height: 640,
  colour: 'pink',
  props: { centerY: -60 },
  title: { cn: '礼包兑换', en: 'Gift Code' },
  child: [
    banner('game/banners/parcel.png', { centerX: 0, top: 8 }),
    label('body', { cn: '输入礼包码，领取你的礼物', en: 'Enter your code to get the gift' }, { ...centred, top: 262 }),
    input(
      {
        var: 'inputNum',
        width: 460,
        align: 'center',
        fontSize: 32,
        restrict: 'a-zA-Z0-9 ',
        // The groups are separated by spaces.
        maxChars: CODE_LENGTH + Math.ceil(CODE_LENGTH / 3) - 1,
        prompt: { cn: '礼包码', en: 'Code' },
      },
      { centerX: 0, top: 306 },
    ),
    image('game/icons/cross.png', { var: 'imgError', right: 56, top: 316, width: 44, height: 44 }),
    label('caption', { cn: '请检查礼包码', en: 'Please check the code' }, { var: 'labError', ...centred, top: 376, color: colors.bad }),
    button('primary', { cn: '兑换', en: 'Redeem' }, { var: 'btnOK', centerX: 0, bottom: 8, width: 280 }),
  ],
});
