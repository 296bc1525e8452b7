/*
 * Lays out the window that announces a battle: banner, fixed text and one wide button. The button
 * has no label here and the banner is a default, as the view sets both when shown.
 */
import { button, image, label, popup } from '#ui/kit';

export const path = 'game/UnionBattleTips';

/** A family battle is on. */
export default popup({
  width: 660,
  height: 600,
  title: { cn: '小区对决', en: 'Family Battle' },
  close: { var: 'btnBack' },
  child: [
    image('game/bigColorful/img_union_battle.png', { var: 'imgBanner', x: 20, y: 12, width: 564, height: 270 }),
    label(
      'body',
      { cn: '今天的对决已经打响，家人们都在等你！', en: 'Today’s battle has begun. Your family is counting on you!' },
      { x: 30, y: 290, width: 544, height: 72, wrap: true, align: 'center', valign: 'middle' },
    ),
    button('primary', '', { var: 'btnDone', centerX: 0, bottom: 10, width: 300 }),
  ],
});
