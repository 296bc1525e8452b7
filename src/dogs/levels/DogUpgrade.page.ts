import type { Words } from '#content/Words';
import { arrowButton, dogTile, dressedDog, gradeEmblem, tileAssets } from '#dogs/kit';
import type { PageLayout } from '#engine';
import { bar, box, button, chip, colors, image, label, list, move, type Piece, panel, popup, slot, timeline } from '#ui/kit';
import { resultBox, resultTimelines } from './layout/resultBox';

export const path = 'game/petBreed/DogUpgrade';
export const assets = [...tileAssets, 'game/dogs.atlas'];

const [DOG, RING, GAINS, SPARKS] = [10, 11, 12, 20];
const MIDDLE = { anchorX: 0.5, anchorY: 0.5 };
const CENTRED = { left: 16, right: 16, align: 'center' } as const;
const HEART = { x: 170, y: 220 };
const sparkAngles = [0, 1, 2, 3, 4, 5, 6, 7].map((i) => (i * Math.PI) / 4 + 0.3);

const gym = image(
  'game/dogScenes/gym.png',
  { width: 604, height: 400 },
  box(
    { var: 'boxShowInfo' },
    { ...image('game/effect/ring.png', { ...HEART, ...MIDDLE, alpha: 0 }), compId: RING },
    { ...dressedDog(256, { var: 'imgDog', x: HEART.x, y: 368 }), compId: DOG },
    ...sparkAngles.map((_, i): Piece => ({ ...image('game/effect/star.png', { ...HEART, ...MIDDLE, alpha: 0 }), compId: SPARKS + i })),
    gradeEmblem(140, { var: 'imgGrade', x: 76, y: 86, rotation: -10 }),
    image(
      'game/common/panel_white.png',
      { x: 330, y: 70, width: 258, height: 222 },
      label('heading', '', { var: 'labName', ...CENTRED, top: 12, fontSize: 28 }),
      bar('blue', { x: 16, y: 54, width: 226 }, { var: 'dogLevelProgress', value: 0 }, { var: 'labLevel' }),
      chip('game/icons/coin.png', { x: 24, y: 104, width: 218 }, { var: 'labPrice' }),
      chip('game/icons/star.png', { x: 24, y: 160, width: 218 }, { var: 'labStar' }),
    ),
    {
      ...label('number', '', { var: 'lvl_up_label', x: 10, width: 320, wrap: true, align: 'center', fontSize: 34, color: '#ffe14d', alpha: 0 }),
      compId: GAINS,
    },
  ),
);

const dogCell = box(
  { width: 126, height: 172 },
  image(
    'game/common/slot.png',
    { name: 'nodog', x: 7, y: 24, width: 112, height: 132, alpha: 0.8 },
    image('game/icons/paw.png', { centerX: 0, centerY: -4, width: 56, height: 56, alpha: 0.35 }),
  ),
  image('game/common/row_gold.png', { name: 'imgSelect', y: 4, width: 126, height: 168 }),
  dogTile({ name: 'boxHead', x: 63, y: 88, ...MIDDLE }),
);

const kindCell = box(
  { width: 54, height: 60 },
  image('game/common/btn_round.png', { name: 'imgSelect', y: 2, width: 54, height: 56 }),
  image('game/icons/paw.png', { name: 'head', x: 4, y: 4, width: 46, height: 46 }),
);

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
    list({ var: 'listDogSelection', x: 4, y: 694, width: 596, height: 60, rows: 1, scrollDirection: 'horizontal' }, kindCell),
    panel(
      { y: 758, width: 604, height: 188 },
      list({ var: 'list', x: 30, y: 8, width: 544, height: 172, rows: 1, scrollDirection: 'horizontal' }, dogCell),
      arrowButton('left', { var: 'btnLeft', x: 4, y: 94, scaleX: 0.75, scaleY: 0.75 }),
      arrowButton('right', { var: 'btnRight', x: 600, y: 94, scaleX: 0.75, scaleY: 0.75 }),
    ),
    label('heading', { cn: '合计', en: 'In all' }, { x: 30, y: 964, width: 100, fontSize: 26 }),
    chip('game/icons/coin.png', { x: 150, y: 956, width: 240 }, { var: 'labTotalPrice' }),
    chip('game/icons/star.png', { x: 420, y: 956, width: 150 }, { var: 'labTotalStar' }),
  ],
});

const swells = move(0.4, [30, 2.2, 'quadOut']);
const sparks = sparkAngles.map((angle, i) => [
  SPARKS + i,
  {
    x: move(HEART.x, [36, HEART.x + 160 * Math.cos(angle), 'quadOut']),
    y: move(HEART.y, [36, HEART.y + 160 * Math.sin(angle), 'quadOut']),
    alpha: move(0, [4, 1], [24, 1], [36, 0]),
  },
]);
const levelup = timeline('levelup', {
  [DOG]: { y: move(368, [10, 320, 'quadOut'], [30, 368, 'bounceOut']) },
  [RING]: { scaleX: swells, scaleY: swells, alpha: move(1, [30, 0]) },
  [GAINS]: { y: move(150, [70, 50, 'quadOut']), alpha: move(0, [6, 1], [55, 1], [70, 0]) },
  ...Object.fromEntries(sparks),
});

export default {
  ...page,
  child: [...page.child!, resultBox],
  animations: [...page.animations!, levelup, ...resultTimelines],
} satisfies PageLayout<Words>;
