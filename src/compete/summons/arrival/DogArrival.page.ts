/*
 * Lays out and animates the scene in which a summoned dog hops out of the gate. Nodes carry
 * numeric ids, and the `arrive` timeline moves them by those ids along one clock of frames.
 * DogArrivalView tints the lights, sets the pictures and plays `arrive`, whose end closes the
 * view. Its timers of 2130 and 2530 ms fit frames 128 and 152 at 60 frames a second, so sounds and
 * the first useful tap depend on the frame constants here.
 */
import type { Words } from '#content/Words';
import { dogAssets, gradeEmblem, sittingDog } from '#dogs/kit';
import type { Keyframe, PageLayout } from '#engine';
import { box, image, middle, move, moved, type Piece, timeline } from '#ui/kit';
import { GATE } from '../layout/stage';

export const path = 'game/main/summonArrival';
export const assets = [...dogAssets, 'game/dogs.atlas', 'game/dogs_dark.atlas'];

/**
 * Each id ties a node in the tree to its track in the timeline. SPARKS comes last because it is
 * the first of sixteen ids, 30 to 45, which have to stay free.
 */
const [SCENE, SWIRL, DARK, RAYS, MORE_RAYS, GLOW, SHADOW, DOG, GRADE, RING, FLASH, SPARKS] = [10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 30];
const FEET = 900;
const HEART = { x: 360, y: 640 };
/** The frames in which the dog stands before the player, is seen, and has its grade. */
const [STAND, REVEAL, STAMP, END] = [112, 128, 152, 250];

/**
 * Index arithmetic scatters the sparks, so they fly the same way every time. Spark 3 gets 412.5
 * degrees, a reach of 300 + 51 = 351 and a size of 40 + 5 = 45.
 */
const sparks = Array.from({ length: 16 }, (_, i) => ({
  angle: (i * 137.5 * Math.PI) / 180,
  reach: 300 + ((i * 97) % 240),
  size: 40 + ((i * 13) % 34),
}));

const shine = (id: number, name: string, skin: 'rays' | 'glow', size: number): Piece =>
  moved(id, image(`game/effect/${skin}.png`, { var: name, ...HEART, width: size, height: size, ...middle, blendMode: 'lighter', alpha: 0 }));

/** Three hops out of the gate, each nearer and larger. */
const hops = (from: number, to: number, height: number): Keyframe[] => {
  // Each hop lasts 24 frames and gives two keys, the peak halfway and the landing. The third
  // landing falls on 40 + 3 * 24 = 112, which has to stay equal to STAND, where `near` reaches
  // full size.
  const steps = [0, 1, 2].flatMap((hop): [number, number, string][] => {
    const [start, end] = [40 + hop * 24, 40 + (hop + 1) * 24];
    // The power of 1.5 lengthens the steps as the dog nears: from 550 to 900 it lands at about
    // 617, 741 and 900.
    const at = (part: number) => from + (to - from) * part ** 1.5;
    return [
      [(start + end) / 2, at((hop + 0.5) / 3) - height * (1 + hop), 'quadOut'],
      [end, at((hop + 1) / 3), 'quadIn'],
    ];
  });
  return move(from, [40, from, 'linear'], ...steps);
};

/**
 * The shadow and the dog share this scale, so nothing jumps when one replaces the other at REVEAL.
 * The swap takes one frame, under the flash at its brightest.
 */
const near = move(0.12, [40, 0.2], [STAND, 1, 'quadIn'], [STAND + 6, 1.05, 'quadOut'], [REVEAL, 0.96, 'quadIn'], [REVEAL + 14, 1, 'backOut']);
/**
 * The scene's box has its origin on the gate, so this zoom goes into the gate and not into the
 * middle of the page.
 */
const zoom = move(1, [REVEAL - 10, 1.9, 'quadInOut'], [END, 2.05]);
/**
 * The grade has no alpha track: scale 0 hides it up to frame 138. It then appears at 3.4 times its
 * size and strikes at STAMP, together with the ring.
 */
const slam = move(0, [STAMP - 14, 0], [STAMP - 13, 3.4], [STAMP, 1, 'quadIn'], [STAMP + 6, 1.2, 'quadOut'], [STAMP + 16, 1]);
const shock = move(0.4, [STAMP, 0.4], [STAMP + 30, 6, 'quadOut']);

/** A dog comes through the gate: first as a shadow, then in full light, and last with its grade. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    box(
      { var: 'stage', width: 720, height: 1280, centerX: 0, centerY: 0, ...middle },
      moved(
        SCENE,
        box(
          { x: GATE.x, y: GATE.y },
          image('game/summon/grove.jpg', { x: 360 - GATE.x, y: 640 - GATE.y, width: 1600, height: 1600, anchorX: 0.5, anchorY: 0.5 }),
          moved(SWIRL, image('game/summonParts/swirl.png', { var: 'swirl', width: GATE.size, height: GATE.size, ...middle, blendMode: 'lighter' })),
        ),
      ),
      moved(
        DARK,
        image('game/common/white.png', {
          var: 'dark',
          width: 4000,
          height: 4000,
          centerX: 0,
          centerY: 0,
          tint: '#1d1243',
          alpha: 0,
          mouseEnabled: true,
        }),
      ),
      shine(RAYS, 'rays', 'rays', 1700),
      shine(MORE_RAYS, 'moreRays', 'rays', 1150),
      shine(GLOW, 'halo', 'glow', 1000),
      ...sparks.map(({ size }, i) =>
        moved(SPARKS + i, image('game/effect/sparkle.png', { ...HEART, width: size, height: size, ...middle, alpha: 0 })),
      ),
      moved(RING, image('game/effect/ring.png', { x: 360, y: 246, width: 260, height: 260, ...middle, blendMode: 'lighter', alpha: 0 })),
      moved(SHADOW, sittingDog(440, { var: 'imgShadow', x: 360, y: FEET })),
      moved(DOG, sittingDog(440, { var: 'imgDog', x: 360, y: FEET, alpha: 0 })),
      moved(GRADE, gradeEmblem(370, { var: 'imgGrade', x: 360, y: 246 })),
      moved(FLASH, image('game/common/white.png', { width: 4000, height: 4000, centerX: 0, centerY: 0, alpha: 1 })),
    ),
  ],
  animations: [
    timeline('arrive', {
      [SCENE]: { scaleX: zoom, scaleY: zoom },
      [SWIRL]: { rotation: move(0, [REVEAL, 540, 'quadIn'], [END, 900]) },
      [DARK]: { alpha: move(0, [40, 0], [STAND, 0.72]) },
      [SHADOW]: { y: hops(GATE.y + 110, FEET, 50), scaleX: near, scaleY: near, alpha: move(0, [26, 0], [40, 1], [REVEAL, 1], [REVEAL + 1, 0]) },
      [DOG]: { scaleX: near, scaleY: near, alpha: move(0, [REVEAL, 0], [REVEAL + 1, 1]) },
      [FLASH]: { alpha: move(1, [26, 0, 'quadOut'], [REVEAL - 8, 0], [REVEAL, 1, 'quadIn'], [REVEAL + 26, 0, 'quadOut']) },
      [RAYS]: { alpha: move(0, [REVEAL, 0], [REVEAL + 1, 0.75]), rotation: move(0, [END, 40]) },
      [MORE_RAYS]: { alpha: move(0, [REVEAL, 0], [REVEAL + 1, 0.5]), rotation: move(15, [END, -25]) },
      [GLOW]: { alpha: move(0, [60, 0], [REVEAL - 8, 0.8], [END, 0.8]) },
      [GRADE]: { scaleX: slam, scaleY: slam },
      [RING]: { scaleX: shock, scaleY: shock, alpha: move(0, [STAMP - 1, 0], [STAMP, 1], [STAMP + 30, 0, 'quadIn']) },
      ...Object.fromEntries(
        sparks.map(({ angle, reach }, i) => {
          // Four waves, three frames apart. The last one has faded at 137 + 90 = 227, before END.
          const start = REVEAL + (i % 4) * 3;
          return [
            SPARKS + i,
            {
              x: move(HEART.x, [start, HEART.x], [start + 80, HEART.x + Math.cos(angle) * reach, 'quadOut']),
              y: move(HEART.y, [start, HEART.y], [start + 80, HEART.y + Math.sin(angle) * reach, 'quadOut']),
              alpha: move(0, [start, 0], [start + 4, 1], [start + 60, 1], [start + 90, 0]),
              rotation: move(0, [start, 0], [start + 90, 200]),
            },
          ];
        }),
      ),
    }),
    timeline('close', { [FLASH]: { alpha: move(0, [8, 0]) } }),
  ],
} satisfies PageLayout<Words>;
