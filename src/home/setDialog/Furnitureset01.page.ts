/*
 * Lays out the dialog in which `HomeFurnitureSetView` offers the New Year set or the ordinary
 * furniture, with two tabs above three preview pictures. `btnDone` and `boxLocked` share the
 * bottom of the popup, and the view's `updateBtn` shows one or the other.
 */
import { banner, box, button, image, label, popup, tabs } from '#ui/kit';

export const path = 'game/home/Furnitureset01';

/**
 * Builds one preview slot. Indexes 0 to 2 start at x 14, 186 and 358, and give the `previewImg0`
 * to `previewImg2` that the view fills.
 */
const piece = (index: number) =>
  box(
    { x: 14 + index * 172, y: 74, width: 172, height: 210 },
    { type: 'ItemIcon', props: { var: `previewImg${index}`, side: 160, centerX: 0, centerY: 0 } },
  );

/** The choice between the New Year set and the ordinary furniture. */
export default popup({
  width: 640,
  height: 620,
  colour: 'pink',
  title: { cn: '家具套装', en: 'Furniture Sets' },
  closeOnMask: true,
  child: [
    tabs(
      { var: 'boxTabs', width: 520, centerX: 0, top: 6 },
      { var: 'chunjieSetBtn', label: { cn: '新春套装', en: 'New Year' } },
      { var: 'normalSetBtn', label: { cn: '普通家具', en: 'Classic' } },
    ),
    banner('game/banners/showroom.png', { centerX: 0, top: 88 }, piece(0), piece(1), piece(2)),
    button('primary', { cn: '去布置', en: 'Decorate' }, { var: 'btnDone', width: 300, centerX: 0, bottom: 14 }),
    box(
      { var: 'boxLocked', width: 480, height: 60, centerX: 0, bottom: 34 },
      label('heading', { cn: '解锁还需要', en: 'Still needed' }, { x: 0, y: 10, width: 270, align: 'right' }),
      image('game/icons/star.png', { x: 280, width: 56, height: 56 }),
      label('heading', '', { var: 'labelTipsStar', x: 342, y: 10, width: 130 }),
    ),
  ],
});
