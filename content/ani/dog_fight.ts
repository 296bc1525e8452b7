/*
 * Defines the body language of a fighting dog and the motion of its labels. The child tree holds
 * only named boxes without pictures, and ids tie each timeline to its box. Positions are relative
 * offsets, while scale, rotation and alpha are plain values. The end pose of `attack` is the start
 * pose of `attack_2`, which ends upright for the hop in `attack_3`, so poses at these joins have
 * to be edited in pairs.
 */
import type { Keyframe, Layout, LayoutNode } from '#engine';
import { move, timeline } from '#ui/kit/motion';

type Action = Record<string, Keyframe[]>;
/**
 * Taken from `move` itself, so the helpers below accept exactly its arguments: a first value, then
 * steps of frame, value and optional ease.
 */
type Moves = Parameters<typeof move>;

/** Distances from where the node is when the animation starts. Forward is to the left, as the drawings look. */
const by = (...steps: Moves): Keyframe[] => move(...steps).map((frame) => ({ ...frame, label: 'rel' }));
/**
 * Scales both axes alike. These frames carry no `rel` label, so 1 means the normal size.
 */
const grow = (...steps: Moves): Action => ({ scaleX: move(...steps), scaleY: move(...steps) });

/**
 * The box inside `boxDog` that the body motions address. The labels are outside it, so they don't
 * lean or jump with the dog.
 */
const PET = 1;
/**
 * These must stay distinct from the containers' ids, 10 and 11. The critical word has its own id
 * inside the critical label, so it can tilt while the label rises and fades.
 */
const [TRAIT, TRAIT_GLOW, TRAIT_NAME, DAMAGE, CRITICAL, CRITICAL_WORD] = [2, 3, 4, 5, 6, 7];

/**
 * Two boxes are both named `labBj`, so timelines have to address boxes by id and not by name.
 */
const node = (name: string, compId: number, ...child: LayoutNode[]): LayoutNode => ({
  type: 'Box',
  compId,
  props: { name },
  child,
});

/** A dog gathers itself before it leaps. */
const attack: Action = {
  x: by(0, [12, 16, 'quadOut'], [22, -8, 'quadIn']),
  y: by(0, [12, 0], [17, -26, 'quadOut'], [22, 0, 'quadIn']),
  scaleX: move(1, [12, 1.14, 'quadOut'], [17, 0.92], [22, 1.06]),
  scaleY: move(1, [12, 0.82, 'quadOut'], [17, 1.1], [22, 0.96]),
  rotation: move(0, [12, 5], [22, -10]),
};

/** It bumps into its target and bounces off. */
const attack2: Action = {
  x: by(-8, [3, -34, 'quadOut'], [7, -34], [16, 0, 'quadInOut']),
  y: by(0, [7, 0], [11, -18, 'quadOut'], [16, 0, 'quadIn']),
  scaleX: move(1.06, [3, 0.86], [7, 0.9], [16, 1]),
  scaleY: move(0.96, [3, 1.12], [7, 1.08], [16, 1]),
  rotation: move(-10, [3, -18], [16, 0]),
};

/** It hops back home. */
const attack3: Action = {
  y: by(0, [9, -34, 'quadOut'], [18, 0, 'quadIn']),
  scaleX: move(1, [9, 0.95], [18, 1.1], [24, 1]),
  scaleY: move(1, [9, 1.06], [18, 0.88], [24, 1]),
};

/**
 * Two squashes frame the hop: one at frame 4 for the push-off and one at 16 for the landing.
 */
const shine: Action = {
  y: by(0, [8, -16, 'quadOut'], [16, 0, 'quadIn']),
  scaleX: move(1, [4, 1.08], [8, 1.02], [16, 1.08], [24, 1]),
  scaleY: move(1, [4, 0.92], [8, 1.08], [16, 0.92], [24, 1]),
};

/**
 * Knocked backwards, to the right, and then back to offset 0, so that repeated hits don't push the
 * dog away.
 */
const hit: Action = {
  x: by(0, [3, 26, 'quadOut'], [9, 14], [20, 0, 'quadInOut']),
  rotation: move(0, [3, 16, 'quadOut'], [9, -6], [20, 0]),
};

/** Thrown into the air. */
const crit: Action = {
  x: by(0, [5, 40, 'quadOut'], [20, 30], [30, 0, 'quadInOut']),
  y: by(0, [8, -46, 'quadOut'], [18, 0, 'quadIn'], [22, -10, 'quadOut'], [26, 0, 'quadIn']),
  rotation: move(0, [8, 34, 'quadOut'], [18, -10], [30, 0]),
};

/** Topples over and stays down, still above its bar. */
const fall: Action = {
  x: by(0, [8, -10, 'quadOut'], [22, -52, 'quadIn']),
  y: by(0, [8, -20, 'quadOut'], [22, -26, 'quadIn'], [27, -34, 'quadOut'], [32, -26, 'quadIn']),
  rotation: move(0, [8, -8, 'quadOut'], [22, 84, 'quadIn'], [27, 76], [32, 84]),
};

/** A trait shared with the opponent flashes. */
const flash = (glow: boolean): Action => ({
  ...grow(1, [8, 1.45, 'backOut'], [18, 1.3], [28, 1, 'quadInOut']),
  ...(glow && { alpha: move(0, [6, 0.9], [14, 0.2], [20, 0.8], [28, 0]) }),
});

/**
 * Most of the climb comes early: a height of 52 gives -31.2 at frame 10 and -52 at frame 44.
 * `size` is the overshoot at frame 7, before the text settles at 1, and it fades only after frame
 * 32.
 */
const number = (height: number, size: number): Action => ({
  y: by(0, [10, -height * 0.6, 'quartOut'], [44, -height]),
  ...grow(0.3, [7, size, 'backOut'], [12, 1], [44, 0.92]),
  alpha: move(0, [2, 1], [32, 1], [44, 0]),
});

/** How a dog moves in a battle, and the texts around it. */
export default {
  type: 'View',
  child: [
    node(
      'adultDog01',
      10,
      node('boxDog', 11, node('pet', PET)),
      node('imgTezhi', TRAIT),
      node('imgTezhi_L', TRAIT_GLOW),
      node('labTezhi ', TRAIT_NAME),
      node('labPh', DAMAGE),
      node('labBj', CRITICAL, node('labBj', CRITICAL_WORD)),
    ),
  ],
  animations: [
    timeline('dog_shing', { [PET]: shine }),
    timeline('attack', { [PET]: attack }),
    timeline('attack_2', { [PET]: attack2 }),
    timeline('attack_3', { [PET]: attack3 }),
    timeline('fall', { [PET]: fall }),
    timeline('hit', { [PET]: hit, [DAMAGE]: number(52, 1.2) }),
    timeline('crit', {
      [PET]: crit,
      [CRITICAL]: number(60, 1.3),
      [CRITICAL_WORD]: { rotation: move(-24, [10, -12, 'backOut']) },
    }),
    timeline('tezhi_shining', {
      [TRAIT]: flash(false),
      [TRAIT_GLOW]: flash(true),
      [TRAIT_NAME]: flash(false),
    }),
  ],
} as Layout;
