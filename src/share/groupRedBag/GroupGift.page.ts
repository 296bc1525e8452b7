/*
 * Lays out the group red bag's page in both of its states, a closed bag with a share button and an
 * open one to tap. The view switches between them by hiding and showing the parts that have a
 * `var`. The rays and the bag move in `loop`, while each hint has a timeline of its own that plays
 * when the hint appears. In the loop the bag rests until 180, then shakes until 240 and ends
 * upright, ready for the next round.
 */
import { box, button, colors, image, label, middle, move, moved, nightMask, type Piece, page, ribbon, type Text, timeline } from '#ui/kit';

export const path = 'game/main/GroupGift';

/**
 * Ids that tie the moving pieces to the timelines at the end of the page.
 */
const [RAYS, BAG, TIP_SENT, TIP_GROUP] = [10, 11, 12, 13];

/**
 * Both hints have the same place, so only one may be visible. Centred on y 684 with height 96, a
 * hint spans 636 to 732. That covers the line of `labHow`, which the view hides first, and ends
 * above the share button at 756.
 */
const hint = (name: string, compId: number, text: Text): Piece =>
  moved(
    compId,
    image(
      'game/common/panel_white.png',
      { var: name, x: 300, y: 684, width: 560, height: 96, ...middle, visible: false },
      label('body', text, { left: 20, right: 20, top: 0, height: 96, align: 'center', valign: 'middle', wrap: true }),
    ),
  );

/**
 * The two pictures have the same size and place, so swapping their visibility opens the bag. The
 * `?` stays if the view has no amount to show. The invitation to tap belongs to the open picture
 * and appears with it, below its lower edge at 494.
 */
const bag = box(
  { x: 300, y: 350, width: 390, height: 494, ...middle },
  image(
    'game/event/red_bag_dog.png',
    { var: 'imgClosed', width: 390, height: 494 },
    image('game/icons/coin.png', { x: 70, y: 388, width: 60, height: 60 }),
    label('number', '?', { var: 'goodsNum', color: '#ffe784', fontSize: 48, stroke: 9, x: 130, y: 388, width: 190, align: 'center' }),
  ),
  image(
    'game/event/red_bag_open.png',
    { var: 'imgOpen', width: 390, height: 494, visible: false },
    label('number', { cn: '点击领取', en: 'Tap to collect' }, { fontSize: 36, left: 0, right: 0, y: 520, align: 'center' }),
  ),
);

/**
 * `mouseThrough` lets a tap beside the contents reach the mask behind, which closes the page. The
 * rays come first so that they are drawn behind the bag.
 */
const main = box(
  { var: 'boxMain', width: 600, height: 940, ...middle, centerX: 0, centerY: 0, mouseThrough: true },
  moved(RAYS, image('game/effect/rays.png', { x: 300, y: 350, width: 820, height: 820, ...middle, alpha: 0.7 })),
  ribbon({ cn: '群红包', en: 'Group Red Packet' }, { width: 520, centerX: 0, y: -20 }),
  moved(BAG, bag),
  label(
    'body',
    { cn: '发到群里，大家都能领', en: 'Send it to a group: everyone gets a share' },
    { var: 'labHow', color: colors.cream, fontSize: 28, left: 0, right: 0, y: 666, align: 'center' },
  ),
  hint('boxTips01', TIP_SENT, { cn: '红包已发出！群友打开后，你也有一份', en: 'Sent! You get your share when someone opens it' }),
  hint('boxTips02', TIP_GROUP, { cn: '要发到群里，并从群里打开才能领取哦', en: 'Send it to a group chat, and open it from there' }),
  button('primary', { cn: '发红包', en: 'Share' }, { var: 'btnShare', width: 360, centerX: 0, y: 756 }),
  button('calm', { cn: '关闭', en: 'Close' }, { var: 'btnNo', size: 'small', width: 200, centerX: 0, y: 870 }),
);

/**
 * Grows from 0.6 to full size, and `backOut` overshoots a little before it settles. Both axes use
 * it, which keeps the hint's proportions.
 */
const pop = move(0.6, [14, 1, 'backOut']);

/** A red bag for a whole group: ready to be shared, or opened. */
export default page(
  nightMask({ var: 'imgBlack' }),
  main,
  timeline('loop', {
    [RAYS]: { rotation: move(0, [120, 8, 'sineInOut'], [240, 0, 'sineInOut']) },
    [BAG]: { rotation: move(0, [180, 0], [188, -4], [200, 4], [212, -3], [224, 2], [240, 0]) },
  }),
  timeline('tips01', { [TIP_SENT]: { scaleX: pop, scaleY: pop } }),
  timeline('tips02', { [TIP_GROUP]: { scaleX: pop, scaleY: pop } }),
);
