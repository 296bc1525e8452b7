/*
 * Builds the tab that evolves a dog, the list for choosing one, and their timelines. `upgrade`
 * makes the three evolution effects from one recipe, timed mainly by four moments: the bones have
 * gathered, the light blazes, the new grade lands, and the end. It also drives the circle, glow,
 * pillar and flash of stage.ts, so those nodes have to be on the page. The short timelines pulse
 * the plus sign, or shake the dog's slot or the bone count.
 */
import { dogTile, gradeEmblem, sittingDog } from '#dogs/kit';
import type { Keyframe } from '#engine';
import { arrowButton, box, button, image, label, list, middle, move, moved, type Piece, panel, type Text, timeline } from '#ui/kit';
import { boneCount, CIRCLE, FLASH, GATE, GATE_GLOW, PILLAR } from './stage';

/**
 * ORBIT is the first of six ids, 60 to 65. The ids here stay clear of the stage's 10 to 15,
 * because `upgrade` puts both in one timeline.
 */
const [DOG, DOG_LIGHT, OLD, NEW, SHOCK, SLOT, FOOD, ADD, ARROW, ORBIT] = [50, 51, 52, 53, 54, 55, 56, 57, 58, 60];
const ORBITING = 6;
const FEET = 730;
/**
 * The middle of the dark dog picture: with its foot at 730 and a height of 340 it reaches up to
 * 390, and 560 lies halfway.
 */
const HEART = { x: GATE.x, y: 560 };

/** A place for a dog: the one that is to advance, or what becomes of it. */
const place = (name: string, x: number, caption: Text): Piece =>
  dogTile(
    { var: name, x, y: 862, ...middle },
    image('game/icons/paw.png', { name: 'dog0', x: 32, y: 40, width: 96, height: 96, alpha: 0.35 }),
    label('number', caption, { left: 0, right: 0, top: 194, align: 'center', fontSize: 24, stroke: 6 }),
  );

/**
 * DOG_LIGHT is a child of DOG, so it rises and swells with the dog and needs only an alpha track.
 * The SLOT box holds the tile, the plus sign and the change button, so that a shake moves the
 * three together.
 */
export const evolution = box(
  { var: 'dogEvolution', width: 720, height: 1280, visible: false },
  moved(OLD, gradeEmblem(190, { var: 'img5S', x: 560, y: 650 })),
  moved(DOG, {
    ...sittingDog(300, { var: 'imgDog', x: GATE.x, y: FEET }),
    child: [moved(DOG_LIGHT, { type: 'Image', props: { var: 'imgDogLight', width: 300, height: 340, blendMode: 'lighter', alpha: 0 } })],
  }),
  image('game/dogs_dark/1001.png', { var: 'imgDog0', x: GATE.x, y: FEET, width: 300, height: 340, anchorX: 0.5, anchorY: 1, alpha: 0.8 }),
  moved(SHOCK, image('game/effect/ring.png', { ...HEART, width: 300, height: 300, ...middle, blendMode: 'lighter', alpha: 0 })),
  moved(NEW, gradeEmblem(300, { var: 'img6S', x: GATE.x, y: 300, visible: false })),
  image(
    'game/common/speech.png',
    { var: 'boxDialog1', x: GATE.x, y: 372, width: 470, height: 150, anchorX: 0.5, anchorY: 1 },
    label('body', '', { var: 'dialog', left: 26, right: 26, top: 12, height: 96, wrap: true, align: 'center', valign: 'middle', fontSize: 25 }),
  ),
  moved(
    SLOT,
    box(
      {},
      place('boxDog5S', 204, { cn: '进化前', en: 'Before' }),
      moved(ADD, image('game/common/btn_plus.png', { var: 'imgAdd', x: 204, y: 862, width: 72, height: 72, ...middle })),
      { type: 'Button', props: { var: 'imgChange', skin: 'game/icons/refresh.png', x: 268, y: 940, width: 64, height: 64, ...middle } },
    ),
  ),
  moved(ARROW, image('game/common/arrow_up.png', { x: 360, y: 862, width: 84, height: 88, ...middle, rotation: 90 })),
  place('boxDog6S', 516, { cn: '进化后', en: 'After' }),
  button('primary', { cn: '进化', en: 'Evolve' }, { var: 'btnAdvance', x: 360, y: 1076, width: 340, ...middle }),
  moved(FOOD, box({ var: 'dogfood01', x: 360, y: 1158, width: 720, height: 48, ...middle }, boneCount('labDengji', 'imgAdvanceBone', 0))),
  ...Array.from({ length: ORBITING }, (_, i) =>
    moved(ORBIT + i, image('game/getprops/icon_gutou_sssss.png', { var: `orbit${i}`, ...HEART, width: 92, height: 92, ...middle, alpha: 0 })),
  ),
);

const row = box(
  { width: 150, height: 186 },
  image('game/common/row_gold.png', { name: 'imgSelect', width: 150, height: 186, visible: false }),
  dogTile({ name: 'boxHead', x: 75, y: 93, scaleX: 0.84, scaleY: 0.84, ...middle }),
);

/** The dogs to choose from. */
export const selection = box(
  { var: 'dogSelection', width: 720, height: 1280, visible: false },
  image('game/common/black.png', { var: 'black01', width: 4000, height: 4000, centerX: 0, centerY: 0, alpha: 0.55, mouseEnabled: true }),
  panel(
    { var: 'black02', x: 30, y: 700, width: 660, height: 290, mouseEnabled: true },
    label('heading', { cn: '选择要进化的狗狗', en: 'Choose a dog' }, { left: 20, right: 20, top: 20, align: 'center' }),
    list({ var: 'dogSelectionList', centerX: 0, y: 76, width: 540, height: 186, rows: 1, gapX: 8 }, row),
    arrowButton('left', { var: 'btnLeft', x: 34, y: 168 }),
    arrowButton('right', { var: 'btnRight', x: 626, y: 168 }),
  ),
);

const steady = (value: number): Keyframe[] => move(value);

/** Bones circle the dog ever closer, it rises in their light, and its new grade lands above it. `power` is 1 to 3. */
function upgrade(name: string, power: number) {
  // For power 1, 2 and 3 the bones gather at frame 100, 130 and 160. With power 3 the blaze comes
  // at 186, the landing at 206 and the end at 266, after three and a half turns.
  const turns = power + 0.5;
  const gather = 70 + 30 * power;
  const blaze = gather + 26;
  const land = blaze + 20;
  const end = land + 60;
  const orbit = (i: number) => {
    const steps = Array.from({ length: 21 }, (_, step) => {
      const part = step / 20;
      // Squaring `part` makes the bones circle faster and faster, while the cube below keeps them
      // far out until late. Halfway through 3.5 turns they have made 0.875 of a turn and are still
      // about 219 of 250 away. At the last step the reach is 0, so the six meet in HEART, just as
      // they fade out.
      const angle = 2 * Math.PI * (i / ORBITING + turns * part * part);
      const reach = 250 * (1 - part ** 3);
      return { frame: Math.round(8 + (gather - 8) * part), x: HEART.x + Math.cos(angle) * reach, y: HEART.y + Math.sin(angle) * reach * 0.62 };
    });
    // The list has a fixed length of 21, so the first step exists. Its place also serves as the
    // value before frame 8, which keeps a bone from sliding in from elsewhere.
    const [first] = steps as [(typeof steps)[0]];
    return {
      x: move(first.x, ...steps.map(({ frame, x }): [number, number] => [frame, x])),
      y: move(first.y, ...steps.map(({ frame, y }): [number, number] => [frame, y])),
      alpha: move(0, [8, 1], [gather - 6, 1], [gather, 0]),
      rotation: move(0, [gather, 360 * turns, 'quadIn']),
    };
  };
  // Grows with the light, holds until the grade lands, takes a short push from the blow and is
  // back at 1 in the end.
  const swell = move(1, [gather, 1], [blaze, 1.14, 'quadIn'], [land, 1.14], [land + 8, 1.2, 'quadOut'], [end, 1, 'backOut']);
  const slam = move(0, [blaze, 0], [blaze + 1, 3.2], [land, 1, 'quadIn'], [land + 6, 1.16, 'quadOut'], [land + 16, 1]);
  const ring = move(0.3, [land, 0.3], [land + 28, 5, 'quadOut']);
  // The shared lights end at alpha 0, so none of them stays lit after the effect. The flash peaks
  // at 0.3 + 0.2 * power, which is 0.9 for power 3; a power of 4 would pass 1. The new grade is
  // invisible in the layout and no track here sets `visible`, so it has to be shown for its
  // landing to be seen.
  return timeline(name, {
    ...Object.fromEntries(Array.from({ length: ORBITING }, (_, i) => [ORBIT + i, orbit(i)])),
    [DOG]: {
      y: move(FEET, [20, FEET], [blaze, FEET - 70, 'quadInOut'], [land, FEET - 70], [land + 12, FEET, 'quadIn']),
      scaleX: swell,
      scaleY: swell,
    },
    [DOG_LIGHT]: { alpha: move(0, [gather - 30, 0.2], [blaze, 1, 'quadIn'], [land, 1], [end, 0, 'quadOut']) },
    [OLD]: {
      scaleX: move(1, [gather, 1], [blaze, 0, 'backIn']),
      scaleY: move(1, [gather, 1], [blaze, 0, 'backIn']),
      rotation: move(0, [gather, 0], [blaze, 200, 'quadIn']),
    },
    [NEW]: { scaleX: slam, scaleY: slam, alpha: move(0, [blaze, 0], [blaze + 4, 1]) },
    [SHOCK]: { scaleX: ring, scaleY: ring, alpha: move(0, [land - 1, 0], [land, 1], [land + 28, 0, 'quadIn']) },
    [CIRCLE]: { alpha: move(0, [30, 1], [land + 20, 1], [end, 0]), rotation: move(0, [end, 180 * turns, 'quadInOut']) },
    [GATE_GLOW]: { alpha: move(0, [gather, 0.5], [blaze, 1], [end, 0, 'quadOut']) },
    [PILLAR]: {
      alpha: move(0, [gather - 10, 0], [blaze, 0.9, 'quadIn'], [land, 0.9], [end, 0, 'quadOut']),
      scaleX: move(0.3, [gather, 0.3], [blaze, 1.3, 'quadOut']),
    },
    [FLASH]: { alpha: move(0, [blaze - 8, 0], [blaze, 0.3 + 0.2 * power], [blaze + 24, 0, 'quadOut']) },
  });
}

/**
 * Ends at the scale it began with, so it can repeat without a jump.
 */
const beat = move(1, [20, 1.18, 'quadInOut'], [40, 1, 'quadInOut']);
/**
 * Swings around `at` and ends on it. `at` has to be the node's resting x, 0 for the slot and 360
 * for the bone count, or the node would stay displaced.
 */
const no = (at: number): Keyframe[] => move(at, [4, at - 14], [10, at + 14], [16, at - 10], [22, at + 8], [28, at]);

/**
 * `dogLack` also holds the plus sign at scale 1, so that a pulse of `dogAdd` cut short doesn't
 * leave it enlarged.
 */
export const evolutionTimelines = [
  upgrade('upgrade', 3),
  upgrade('upgrade5s', 2),
  upgrade('upgrade4s', 1),
  timeline('dogAdd', { [ADD]: { scaleX: beat, scaleY: beat } }),
  timeline('dogLack', { [SLOT]: { x: no(0) }, [ADD]: { scaleX: steady(1), scaleY: steady(1) } }),
  timeline('foodLack', { [FOOD]: { x: no(360) } }),
];
