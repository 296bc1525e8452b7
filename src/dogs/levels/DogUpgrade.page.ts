/*
 * Lays out the dog training popup and defines its animations. Nodes get a var name, through which
 * PetLevelView, DogStrip and KindFilter reach them as fields, and moved gives a node the number
 * under which a timeline finds it. The view's classes play the timelines by name, so renaming a
 * var or a timeline here has to be matched there. The result box and its timelines come from a
 * layout of their own and are joined on at the end.
 */
import type { Words } from '#content/Words';
import { dogTile, dressedDog, gradeEmblem, tileAssets } from '#dogs/kit';
import type { PageLayout } from '#engine';
import {
  arrowButton,
  bar,
  box,
  button,
  chip,
  colors,
  image,
  label,
  list,
  middle,
  move,
  moved,
  type Piece,
  panel,
  popup,
  slot,
  timeline,
} from '#ui/kit';
import { resultBox, resultTimelines } from './layout/resultBox';

export const path = 'game/petBreed/DogUpgrade';
export const assets = [...tileAssets, 'game/dogs.atlas'];

/**
 * Numbers that tie moved nodes to the timelines below, so they must stay distinct. SPARKS is the
 * first of a run: eight sparks take 20 to 27.
 */
const [DOG, RING, GAINS, BUBBLE, KINDS, AWARDS, STAR, SPARKS] = [10, 11, 12, 13, 14, 15, 16, 20];
const CENTRED = { left: 16, right: 16, align: 'center' } as const;
/**
 * The common starting point of ring, sparks and flying star. It serves both the gym and the page
 * because the gym is placed without an offset.
 */
const HEART = { x: 170, y: 220 };
/**
 * Eight directions an eighth of a turn apart, turned by 0.3 radians so that none runs exactly
 * along an axis.
 */
const sparkAngles = [0, 1, 2, 3, 4, 5, 6, 7].map((i) => (i * Math.PI) / 4 + 0.3);

const award = (name: string, y: number) => image('game/common/arrow_up.png', { var: name, x: 208, y, width: 36, height: 38 });

/**
 * The anchor sits on the bottom edge, 0.15 * 336 = 50 from the left. Scaling from 0 therefore
 * makes the bubble grow out of that point instead of its corner.
 */
const bubble = image(
  'game/common/speech.png',
  { var: 'dogSatDialog', x: 300, y: 152, width: 336, height: 132, anchorX: 0.15, anchorY: 1, visible: false },
  label('body', '', { var: 'labSpeech', ...CENTRED, top: 12, height: 80, fontSize: 24, wrap: true, valign: 'middle' }),
);

/**
 * boxShowInfo holds what depends on a selected dog, so the view can hide it all at once and leave
 * the empty gym. The two award arrows stand at the height of the worth and star chips, 108 beside
 * 104 and 164 beside 160.
 */
const gym = image(
  'game/dogScenes/gym.png',
  { width: 604, height: 400 },
  box(
    { var: 'boxShowInfo' },
    moved(RING, image('game/effect/ring.png', { ...HEART, ...middle, alpha: 0 })),
    moved(DOG, dressedDog(256, { var: 'imgDog', x: HEART.x, y: 368 })),
    ...sparkAngles.map((_, i): Piece => moved(SPARKS + i, image('game/effect/star.png', { ...HEART, ...middle, alpha: 0 }))),
    gradeEmblem(140, { var: 'imgGrade', x: 76, y: 86, rotation: -10 }),
    image(
      'game/common/panel_white.png',
      { x: 330, y: 162, width: 258, height: 222 },
      label('heading', '', { var: 'labName', ...CENTRED, top: 12, fontSize: 28 }),
      bar('blue', { x: 16, y: 54, width: 226 }, { var: 'dogLevelProgress', value: 0 }, { var: 'labLevel' }),
      chip('game/icons/worth.png', { x: 24, y: 104, width: 218 }, { var: 'labPrice' }),
      chip('game/icons/star.png', { x: 24, y: 160, width: 218 }, { var: 'labStar' }),
      moved(AWARDS, box({ alpha: 0 }, award('imgAward1', 108), award('imgAward2', 164))),
    ),
    moved(BUBBLE, bubble),
    moved(
      GAINS,
      label('number', '', { var: 'lvl_up_label', x: 10, width: 320, wrap: true, align: 'center', fontSize: 34, color: '#ffe14d', alpha: 0 }),
    ),
  ),
);

/**
 * DogStrip looks these children up by name and counts on the width of 126 when it scrolls by whole
 * cells.
 */
const dogCell = box(
  { width: 126, height: 172 },
  image(
    'game/common/slot.png',
    { name: 'nodog', x: 7, y: 24, width: 112, height: 132, alpha: 0.8 },
    image('game/icons/paw.png', { centerX: 0, centerY: -4, width: 56, height: 56, alpha: 0.35 }),
  ),
  image('game/common/row_gold.png', { name: 'imgSelect', y: 4, width: 126, height: 168 }),
  dogTile({ name: 'boxHead', x: 63, y: 88, ...middle }),
);

/**
 * KindFilter finds imgSelect and head by name. At 49 wide, eleven kinds fit into the list's 539.
 */
const kindCell = box(
  { width: 49, height: 60 },
  image('game/common/btn_round.png', { name: 'imgSelect', y: 4, width: 49, height: 51 }),
  image('game/icons/paw.png', { name: 'head', x: 3, y: 6, width: 43, height: 43 }),
);

/**
 * The two pictures take turns: imgKind while the row is folded, imgFold while it is open. imgFold
 * starts hidden to match the folded start of KindFilter.
 */
const kindButton: Piece = {
  type: 'Button',
  props: { var: 'btnDogSelection', skin: 'game/common/btn_round_white.png', x: 2, y: 692, width: 60, height: 62 },
  child: [
    image('game/icons/paw.png', { var: 'imgKind', x: 7, y: 5, width: 46, height: 46 }),
    image('game/common/arrow_up.png', { var: 'imgFold', x: 30, y: 28, width: 32, height: 34, ...middle, rotation: -90, visible: false }),
  ],
};

/**
 * Costs and condition text share one panel; the view leaves the text empty when the dog can level
 * up or just lacks material. The three slots are the most costs that can be shown. The flying star
 * belongs to the page rather than the gym because it ends at (436, 980), by the star total, far
 * below the gym's height of 400.
 */
const page = popup({
  width: 660,
  height: 1130,
  colour: 'green',
  title: { cn: '狗狗训练营', en: 'Dog Training' },
  props: { centerY: 20 },
  child: [
    gym,
    panel(
      { y: 408, width: 604, height: 168 },
      box({ var: 'boxMaterials', y: 20 }, ...[0, 1, 2].map(() => slot())),
      label('heading', '', { var: 'labCondition', ...CENTRED, top: 10, height: 148, fontSize: 28, color: colors.bad, wrap: true, valign: 'middle' }),
    ),
    {
      type: 'uibehavior.GuideBox',
      props: { nodeName: 'guide_pet_level_up', centerX: 0, y: 588, width: 320, height: 96 },
      child: [button('primary', { cn: '升级', en: 'Level up' }, { var: 'btnUp', width: 320 })],
    },
    kindButton,
    label('heading', '', { var: 'labKind', x: 72, y: 706, width: 300, fontSize: 26 }),
    moved(
      KINDS,
      list({ var: 'listDogSelection', x: 65, y: 694, width: 539, height: 60, rows: 1, scrollDirection: 'horizontal', visible: false }, kindCell),
    ),
    panel(
      { y: 758, width: 604, height: 188 },
      list({ var: 'list', x: 30, y: 8, width: 544, height: 172, rows: 1, scrollDirection: 'horizontal' }, dogCell),
      arrowButton('left', { var: 'btnLeft', x: 4, y: 94, size: 54 }),
      arrowButton('right', { var: 'btnRight', x: 600, y: 94, size: 54 }),
    ),
    label('heading', { cn: '合计', en: 'Total' }, { x: 30, y: 964, width: 100, fontSize: 26 }),
    chip('game/icons/worth.png', { x: 150, y: 956, width: 240 }, { var: 'labTotalPrice' }),
    chip('game/icons/star.png', { x: 420, y: 956, width: 150 }, { var: 'labTotalStar' }),
    moved(STAR, image('game/icons/star.png', { ...HEART, width: 72, height: 72, ...middle, alpha: 0, mouseEnabled: false })),
  ],
});

const swells = move(0.4, [30, 2.2, 'quadOut']);
/**
 * A spark flies 160 outwards and fades on the way. The first, at angle 0.3, goes from (170, 220)
 * to about (323, 267).
 */
const sparks = sparkAngles.map((angle, i) => [
  SPARKS + i,
  {
    x: move(HEART.x, [36, HEART.x + 160 * Math.cos(angle), 'quadOut']),
    y: move(HEART.y, [36, HEART.y + 160 * Math.sin(angle), 'quadOut']),
    alpha: move(0, [4, 1], [24, 1], [36, 0]),
  },
]);
/**
 * The dog hops up by 48 and lands at 368, where the layout puts it, while the effects end at alpha
 * 0, so the page is back at rest and the timeline can be played again. The last keys are at 70;
 * the mediator waits for that end before it brings the bubble back.
 */
const levelup = timeline('levelup', {
  [DOG]: { y: move(368, [10, 320, 'quadOut'], [30, 368, 'bounceOut']) },
  [RING]: { scaleX: swells, scaleY: swells, alpha: move(1, [30, 0]) },
  [GAINS]: { y: move(150, [70, 50, 'quadOut']), alpha: move(0, [6, 1], [55, 1], [70, 0]) },
  [AWARDS]: { y: move(12, [14, 0, 'backOut']), alpha: move(0, [6, 1], [55, 1], [70, 0]) },
  ...Object.fromEntries(sparks),
});

/** From the dog to the totals. */
const starFly = timeline('starFly', {
  [STAR]: {
    x: move(HEART.x, [40, 436, 'quadOut']),
    y: move(HEART.y, [12, 130, 'quadOut'], [40, 980, 'quadIn']),
    rotation: move(0, [40, 360]),
    alpha: move(0, [4, 1], [38, 1], [42, 0]),
  },
});

const [grows, shrinks] = [move(0, [16, 1, 'backOut']), move(1, [8, 0, 'quadIn'])];
/**
 * The kinds scale in x alone, so the row slides out sideways from its button, while the bubble
 * scales both ways. KindFilter hides the row when closedogList completes.
 */
const foldings = [
  timeline('qipao_open', { [BUBBLE]: { scaleX: grows, scaleY: grows } }),
  timeline('qipao_close', { [BUBBLE]: { scaleX: shrinks, scaleY: shrinks } }),
  timeline('opendogList', { [KINDS]: { scaleX: move(0, [10, 1, 'quadOut']) } }),
  timeline('closedogList', { [KINDS]: { scaleX: shrinks } }),
];

/**
 * The child and animations entries must follow the spread, or the page's own would replace them.
 * Both take over what popup supplied before adding more.
 */
export default {
  ...page,
  child: [...page.child!, resultBox],
  animations: [...page.animations!, levelup, starFly, ...foldings, ...resultTimelines],
} satisfies PageLayout<Words>;
