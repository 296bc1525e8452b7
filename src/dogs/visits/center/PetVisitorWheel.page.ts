/*
 * Lays out the page that plays a theft's outcome: the wheel with its offer of another spin, and
 * three boxes for a win, the alarm and being caught. All four lie over each other, and the view
 * shows one at a time. Each outcome box has a timeline that makes it pop in, and the timeline's
 * end is the view's signal to go on.
 */
import { swing } from '#content/ani/kit/swing';
import type { PicturePath } from '#content/art/paths';
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { adButton, box, button, image, label, middle, move, moved, nightMask, oddsWheel, type Piece, ribbon, timeline } from '#ui/kit';
import { ownerPlate } from '../layout';

export const path = 'game/petBreed/PetVisitorWheel';
export const bundle = 'PetVisitor';

/**
 * These numbers tie a moving part to its track in the timelines, so each one must be unique on the
 * page. Counting on from 10 gives `Fail` 14.
 */
enum Id {
  Succeed = 10,
  Rays,
  Alarm,
  Bell,
  Fail,
}

const CENTRE = { x: 360, y: 600 };

/**
 * The later `y: 640` overrides the 600 from `CENTRE`, so the glow and the wheel sit 40 lower than
 * the outcome boxes. `boxLost` is a child of the turntable and therefore disappears with it.
 */
const turntable = box(
  { var: 'boxTurntable', width: 720, height: 1280 },
  ownerPlate({ var: 'playerInfo', y: 210 }, image('game/icons/food_bag.png', { right: 36, y: 14 })),
  image('game/effect/glow.png', { ...CENTRE, y: 640, ...middle, width: 860, height: 860 }),
  oddsWheel({ var: 'wheel', ...CENTRE, y: 640, ...middle, scaleX: 1.2, scaleY: 1.2 }),
  box(
    { var: 'boxLost', y: 940, width: 720, height: 250 },
    label('number', { cn: '差一点就得手了！', en: 'So close!' }, { left: 0, right: 0, fontSize: 34, align: 'center' }),
    adButton('primary', { cn: '再转一次', en: 'Spin again' }, { var: 'btnGo', centerX: 0, y: 60, width: 360 }),
    button('calm', { cn: '放弃', en: 'Give up' }, { var: 'btnVisitorList', size: 'medium', centerX: 0, y: 172, width: 220 }),
  ),
);

/**
 * The children are placed around the box's own origin, so that it grows from its centre. That is
 * why a ribbon 540 wide starts at -270.
 */
const outcome = (member: string, compId: Id, skin: PicturePath, title: Words, ...child: Piece[]): Piece =>
  moved(compId, box({ var: member, ...CENTRE }, ...child, ribbon(title, { skin, x: -270, y: 150, width: 540 })));

/**
 * Shared by the three outcomes, so their pictures sit at the same height above the ribbon.
 */
const dog = (skin: PicturePath) => image(skin, { ...middle, y: -20 });
const popIn = (frames: number) => {
  // Grows from 0.3 to full size by frame 16 and then holds it up to `frames`. The hold keeps the
  // outcome readable, as the view moves on when the timeline completes.
  const size = move(0.3, [16, 1, 'backOut'], [frames, 1]);
  return { scaleX: size, scaleY: size };
};

/** The outcome of a theft: the owner's alarm, or the wheel and then a win or the offer of another spin. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    nightMask(),
    turntable,
    outcome(
      'boxSucceed',
      Id.Succeed,
      'game/common/ribbon_gold.png',
      { cn: '得手啦！', en: 'Got it!' },
      moved(Id.Rays, image('game/effect/rays.png', { ...middle, width: 820, height: 820 })),
      dog('game/visits/succeed.png'),
    ),
    outcome('boxAlarm', Id.Alarm, 'game/common/ribbon_red.png', { cn: '警铃响了！', en: 'The alarm!' }, moved(Id.Bell, dog('game/visits/alarm.png'))),
    outcome('boxFail', Id.Fail, 'game/common/ribbon_blue.png', { cn: '被发现了…', en: 'Caught…' }, dog('game/visits/caught.png')),
  ],
  animations: [
    timeline('succeed', { [Id.Succeed]: popIn(80), [Id.Rays]: { rotation: move(0, [80, 50]) } }),
    timeline('Alarm', { [Id.Alarm]: popIn(80), [Id.Bell]: { rotation: swing(-12, 12, 8, 80) } }),
    timeline('fail', { [Id.Fail]: popIn(70) }),
  ],
} satisfies PageLayout<Words>;
