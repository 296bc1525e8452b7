/*
 * Lays out the adoption page: stage, champion, wheel, signs, buttons and the task prompt. The
 * wheel's ten slots are children of `boxContext`, so they turn with it, and AdoptionWheel finds
 * them by their order and their parts by name. Pieces wrapped in `moved` carry a number, and the
 * timelines at the end use the same numbers to animate them. KingDogAdoptView starts `cloudsLoop`
 * and `tipsTasks`, and AdoptionWheel plays `pointer` at the start of a spin.
 */
import type { Words } from '#content/Words';
import { dogAssets, gradeEmblem } from '#dogs/kit';
import { timeLeft } from '#market/kit';
import {
  badge,
  bar,
  box,
  button,
  chip,
  colors,
  image,
  label,
  middle,
  move,
  moved,
  type Piece,
  type Props,
  page,
  ribbon,
  roundButton,
  sparkle,
  sway,
  timeline,
  twinkle,
} from '#ui/kit';

export const path = 'game/operatingActivities/KingDog/KingDogs';
/**
 * The popup with the day's tasks names the same bundle.
 */
export const bundle = 'KingDogAdopt';
export const assets = [...dogAssets, 'game/adoptionParts.atlas', 'game/getprops.atlas'];

/**
 * These numbers tie pieces to timelines and have to differ from each other. The sparkles take 20
 * to 23, one for each place, so no other piece may use those. The wheel is turned by a tween in
 * AdoptionWheel, not by a timeline.
 */
const [WHEEL, DOG, RAYS, POINTER, TASK, SPARKLES] = [10, 11, 12, 13, 14, 20];
/**
 * A place's index gives both its sparkle's number and its `twinkle`, so a new place needs no
 * further change.
 */
const SPARKLE_PLACES = [
  [150, 160],
  [572, 160],
  [60, 420],
  [664, 450],
] as const;

/**
 * AdoptionWheel divides the full turn by the number of a level's prizes. Its steps match these
 * slots of 36 degrees only if a level has nine prizes beside the champion.
 */
const SLOTS = 10;
const SIZE = 560;
/** From the wheel's centre to its prizes. */
const REACH = 196;

/**
 * Spans the parent's whole width, so that a text of any length stays centred.
 */
const line = { left: 0, right: 0, align: 'center' } as const;

/** The champion's slot is the first, at the top. */
function slot(place: number): Piece {
  const angle = (place * 2 * Math.PI) / SLOTS;
  // Measured clockwise from the top; y is subtracted because it grows downwards. Place 0 lies at
  // (280, 84), and place 1, at 36 degrees, at about (395, 121).
  const [x, y] = [SIZE / 2 + REACH * Math.sin(angle), SIZE / 2 - REACH * Math.cos(angle)];
  const isChampion = place === 0;
  // Each slot is rotated by its own angle, so its top points outwards and it stands upright once
  // the wheel has brought it to the top. The names `light`, `icon` and `num` are looked up by
  // AdoptionWheel, which lights the slot that has won.
  return box(
    { x, y, width: 130, height: 150, rotation: (place * 360) / SLOTS, ...middle },
    image('game/effect/glow.png', { name: 'light', x: 65, y: 70, width: 230, height: 230, ...middle, visible: false }),
    { type: 'ItemIcon', props: { name: 'icon', side: isChampion ? 112 : 88, centerX: 0, centerY: isChampion ? 14 : -18 } },
    label('number', '', { name: 'num', ...line, top: 100, fontSize: 30 }),
  );
}

/**
 * The rim, the hub and the pointer lie outside `boxContext` and after it, so they stay still and
 * are drawn over the turning wheel. The pointer sits at the top, where the champion's slot is
 * while the rotation is 0. The image of level 1 is only the start, as AdoptionWheel sets that of
 * the current level.
 */
const wheel = box(
  { x: 360, y: 660, width: 620, height: 620, ...middle },
  moved(
    WHEEL,
    image(
      'game/adoption/wheel_1.png',
      { var: 'boxContext', x: 310, y: 310, width: SIZE, height: SIZE, ...middle },
      ...Array.from({ length: SLOTS }, (_, place) => slot(place)),
    ),
  ),
  image('game/adoptionParts/rim.png', { width: 620, height: 620 }),
  image(
    'game/adoptionParts/hub.png',
    { x: 310, y: 310, width: 200, height: 200, ...middle },
    {
      type: 'uibehavior.PetRatioProgress',
      props: { var: 'Progress', x: 20, y: 20, width: 160, height: 160, progressImg: 'ring' },
      child: [image('game/commonDog/img_ring.png', { name: 'ring', width: 160, height: 160 })],
    },
    gradeEmblem(136, { var: 'imgLevel', x: 100, y: 100 }),
  ),
  moved(POINTER, image('game/adoptionParts/pointer.png', { x: 310, y: 0, width: 96, height: 120, ...middle })),
);

/**
 * Anchored at the middle of its lower edge, so the dog sways around its feet and the rosette moves
 * along.
 */
const champion = moved(
  DOG,
  box(
    { x: 360, y: 386, width: 198, height: 216, anchorX: 0.5, anchorY: 1 },
    image('game/dogs/1005_adult_sit.png', { width: 198, height: 216 }),
    image('game/adoptionParts/rosette.png', { x: 128, y: 118, width: 66, height: 90 }),
  ),
);

/** A sign beside the champion, with a number below its caption. */
const sign = (caption: Words, props: Props<'Image'>, number: string): Piece =>
  image(
    'game/common/panel_white.png',
    { y: 204, width: 192, height: 118, ...props },
    label('caption', caption, { left: 12, right: 12, top: 14, align: 'center' }),
    label('heading', '', { var: number, left: 12, right: 12, top: 46, fontSize: 40, align: 'center', color: colors.gold }),
  );

/**
 * `child` comes after the spread, so these three pieces take the place of any that `button` would
 * bring. `labTicketNum` receives texts such as 3/1, tickets owned and tickets needed.
 */
const draw = {
  ...button('primary', '', { var: 'btnAdopt', x: 360, y: 1040, width: 300, height: 116, ...middle }),
  child: [
    label('number', { cn: '领养', en: 'Spin' }, { ...line, top: 10, fontSize: 36 }),
    image('game/icons/ticket_champion.png', { x: 82, y: 54, width: 48, height: 48 }),
    label('number', '', { var: 'labTicketNum', x: 136, y: 60, width: 120, fontSize: 30, stroke: 6 }),
  ],
} as Piece;

/** Reminds of the next task, above the button to all of them. */
const taskPrompt = moved(
  TASK,
  image(
    'game/common/speech.png',
    { var: 'boxTaskprompt', x: 20, y: 976, width: 276, height: 134, anchorY: 1, alpha: 0, mouseEnabled: false },
    label('body', '', { var: 'labTask', ...line, top: 12, fontSize: 24 }),
    bar('green', { x: 24, y: 50, width: 228 }, { var: 'progress1', value: 0 }, { var: 'labTaskCount' }),
  ),
);
/** The frames in which it is there: 4 seconds. */
const [PROMPT_IN, PROMPT_OUT, PROMPT_END] = [14, 254, 264];

/**
 * The pointer is knocked back 16 degrees within 6 frames and springs to rest by frame 40, about
 * two thirds of a second at 60 frames a second.
 */
const swing = move(0, [6, -16, 'quadOut'], [40, 0, 'elasticOut']);

/** The wheel on which champions are adopted. */
export default page(
  image('game/adoption/stage.jpg', { width: 1760, height: 1760, centerX: 0, centerY: 0 }),
  box(
    { var: 'main', width: 720, height: 1280, centerX: 0, centerY: 0, ...middle },
    moved(RAYS, image('game/effect/rays.png', { x: 360, y: 290, width: 620, height: 620, alpha: 0.45, ...middle })),
    champion,
    wheel,
    ribbon({ cn: '金牌狗领养', en: 'Adopt a Champion' }, { width: 520, centerX: 0, top: 16 }),
    chip('game/icons/clock.png', { width: 220, centerX: 0, top: 108, scaleX: 0.8, scaleY: 0.8 }, { var: 'labRound' }),
    sign({ cn: '必得金牌狗还差', en: 'Sure to win in' }, { var: 'boxSlogan', x: 16 }, 'textNum'),
    sign({ cn: '升级还需领养', en: 'To next level' }, { var: 'boxSlogan02', x: 512 }, 'text1'),
    ...SPARKLE_PLACES.map(([x, y], i) => sparkle(SPARKLES + i, x, y)),
    draw,
    {
      type: 'uibehavior.GambleAuthLabal',
      props: { ...label('number', '', { ...line, top: 1104, fontSize: 22, stroke: 6 }).props, gambleKind: 'GoldenDog' },
    } as Piece,
    roundButton(
      'game/icons/tasks.png',
      { cn: '任务', en: 'Tasks' },
      108,
      { var: 'btnTask', left: 34, bottom: 186 },
      badge({ name: 'imgRed', right: 12, top: -4, scaleX: 0.7, scaleY: 0.7 }),
    ),
    roundButton(
      'game/icons/gift_purple.png',
      { cn: '每日礼包', en: 'Daily gift' },
      108,
      { var: 'shopLtd', right: 34, bottom: 186 },
      timeLeft({ name: 'imgTime', x: -18, y: -40, width: 146 }),
    ),
    taskPrompt,
  ),
  timeline('pointer', { [POINTER]: { rotation: swing } }),
  timeline('tipsTasks', {
    [TASK]: {
      alpha: move(0, [PROMPT_IN, 1], [PROMPT_OUT, 1], [PROMPT_END, 0]),
      scaleX: move(0.6, [PROMPT_IN, 1, 'backOut']),
      scaleY: move(0.6, [PROMPT_IN, 1, 'backOut']),
    },
  }),
  timeline('cloudsLoop', {
    [DOG]: { rotation: sway(-2, 2) },
    [RAYS]: { rotation: move(0, [180, 45]) },
    ...Object.fromEntries(SPARKLE_PLACES.map((_, i) => [SPARKLES + i, twinkle(i)])),
  }),
);
