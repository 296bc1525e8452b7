/*
 * Builds the nodes of an explosion and several timelines that drive them. The variants share the
 * keyframes of the glow, the ring and the optional rays, while the flights of the sparks are
 * worked out anew for each. Nodes and keyframes meet through node ids, so the child list and the
 * timelines must count the same sparks from the same first id.
 */
import type { PicturePath } from '#content/art/paths';
import type { Keyframe, Layout, LayoutAnimation } from '#engine';
import { move, timeline } from '#ui/kit/motion';
import { image, type Piece } from '#ui/kit/pieces';
import { chance } from './chance';

interface Burst {
  /** The number of variants, named `ani1`, `ani2` and so on. */
  variants: number;
  sparks: number;
  /** The particle images, used in rotation. */
  pictures: readonly PicturePath[];
  /** How far the particles fly. */
  reach: number;
  /** The central glow's scale and strength. */
  light: number;
  strength?: number;
  /** In frames. */
  length: number;
  /** Adds rotating rays in the background. */
  rays?: boolean;
}

/**
 * Ten sparks take ids 4 to 13. FIRST must stay above the other three, or a flight would replace
 * the keyframes of a light when both are merged.
 */
const [RAYS, GLOW, RING, FIRST] = [1, 2, 3, 4];
const centred = { anchorX: 0.5, anchorY: 0.5, alpha: 0 };
/** Additive blending. */
const light = { ...centred, blendMode: 'lighter' } as const;

const grow = (...steps: Parameters<typeof move>) => ({ scaleX: move(...steps), scaleY: move(...steps) });

/** A flash of light that throws particles in all directions. */
export function burst(options: Burst): Layout {
  const { variants, sparks, pictures, reach, strength = 1, length, rays = false } = options;
  // Renamed, since a local `light` would hide the blending props that the child list needs.
  const { light: size } = options;
  const numbered = (piece: Piece, compId: number) => ({ ...piece, compId });
  // The glow and the ring are gone four frames early. The glow has a keyframe at 8, so `length`
  // must be above 12 to keep the frames in order.
  const end = length - 4;
  const still: Record<number, Record<string, Keyframe[]>> = {
    [GLOW]: {
      ...grow(size * 0.4, [6, size, 'quadOut'], [end, size * 1.15]),
      alpha: move(strength, [8, strength * 0.9], [end, 0, 'quadIn']),
    },
    [RING]: { ...grow(0.3, [end, size * 2.2, 'quartOut']), alpha: move(strength, [end, 0]) },
  };
  if (rays) {
    still[RAYS] = {
      ...grow(0.3, [12, size, 'quadOut'], [length, size * 1.2]),
      rotation: move(0, [length, 50]),
      alpha: move(0, [6, strength * 0.9], [length * 0.6, strength * 0.6], [length, 0]),
    };
  }
  const variant = (index: number): LayoutAnimation => {
    const between = chance(11 * index + sparks);
    const flights = Array.from({ length: sparks }, (_, i) => {
      // Each spark keeps to its own sector: of ten, number 3 flies between 0.31 and 0.39 of the
      // circle, so neighbours never share a direction.
      const angle = ((i + between(0.1, 0.9)) / sparks) * 2 * Math.PI;
      const [far, size, last] = [
        between(0.5, 1) * reach,
        between(0.6, 1.2),
        Math.round(between(0.6, 1) * length),
      ];
      return [
        FIRST + i,
        {
          x: move(0, [last, Math.cos(angle) * far, 'quartOut']),
          y: move(0, [last, Math.sin(angle) * far, 'quartOut']),
          rotation: move(0, [last, between(-160, 160)]),
          ...grow(size * 0.5, [5, size], [last, 0.1, 'quadIn']),
          alpha: move(1, [last - 8, 1], [last, 0]),
        },
      ] as const;
    });
    return timeline(`ani${index}`, { ...still, ...Object.fromEntries(flights) });
  };
  return {
    type: 'View',
    child: [
      ...(rays ? [numbered(image('game/effect/rays.png', light), RAYS)] : []),
      numbered(image('game/effect/glow.png', light), GLOW),
      numbered(image('game/effect/ring.png', light), RING),
      ...Array.from({ length: sparks }, (_, i) =>
        numbered(image(pictures[i % pictures.length]!, centred), FIRST + i),
      ),
    ],
    animations: Array.from({ length: variants }, (_, i) => variant(i + 1)),
  } as Layout;
}
