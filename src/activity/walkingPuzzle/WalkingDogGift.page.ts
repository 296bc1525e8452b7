/*
 * Lays out the gift popup with two item slots, a button that doubles them for an ad, one to
 * accept, and room for a banner below the frame.
 */
import { adButton, box, button, image, popup, slot } from '#ui/kit';

export const path = 'game/home/WalkingDogGift';
export const assets = ['game/commonColorful.atlas'];

/**
 * Slots are placed by their centres: 150 covers 65 to 235 and 354 covers 269 to 439, which leaves
 * a gap of 34.
 */
const item = (name: string, x: number) =>
  slot({ var: name, x, y: 140, width: 170, height: 170, anchorX: 0.5, anchorY: 0.5 }, { side: 108 }, { fontSize: 34 });

/** A gift for the day's walks. An ad doubles it. */
export default popup({
  width: 560,
  height: 560,
  title: { cn: '散步礼物', en: 'Walking Gift' },
  close: false,
  child: [
    image('game/effect/glow.png', { centerX: 0, y: -56, width: 480, height: 400, tint: '#ffb52e' }),
    item('item1', 150),
    item('item2', 354),
    adButton('secondary', { cn: '奖励翻倍', en: 'Double it' }, { var: 'boxDouble', width: 340, centerX: 0, bottom: 118 }),
    button('primary', { cn: '收下', en: 'Great!' }, { var: 'boxDone', width: 340, centerX: 0, bottom: 10 }),
  ],
  over: [box({ var: 'boxBanner', centerX: 0, bottom: -180, width: 560, height: 150 })],
});
