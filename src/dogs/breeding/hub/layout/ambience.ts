/*
 * Two clouds and a butterfly are paired by id with the tracks of one 1800-frame timeline, so a
 * piece and its track must carry the same Id.
 */
import { swing } from '#content/ani/kit/swing';
import { image, move, moved, type Piece, timeline } from '#ui/kit';
import { Id } from './ids';

const FRAMES = 1800;

/** Clouds that drift, and a butterfly over the lawn. */
export const ambience: Piece[] = [
  moved(Id.Cloud, image('game/effect/cloud.png', { y: -40, width: 200, height: 100, alpha: 0.9 })),
  moved(Id.FarCloud, image('game/effect/cloud.png', { y: -90, width: 120, height: 60, alpha: 0.7 })),
  moved(Id.Butterfly, image('game/yard/butterfly.png', { anchorX: 0.5, anchorY: 0.5 })),
];

/**
 * The butterfly's last key at FRAMES brings x back to its starting 130, so a repeat of the
 * timeline does not make it jump sideways.
 */
export const ambienceTimeline = timeline('ambience', {
  [Id.Cloud]: { x: swing(330, 440, 1, FRAMES) },
  [Id.FarCloud]: { x: swing(230, 150, 1, FRAMES) },
  [Id.Butterfly]: {
    x: move(130, [500, 420, 'sineInOut'], [800, 590, 'sineInOut'], [1300, 260, 'sineInOut'], [FRAMES, 130, 'sineInOut']),
    y: swing(330, 410, 7, FRAMES),
    rotation: swing(-20, 20, 9, FRAMES),
    scaleX: swing(1, 0.3, 90, FRAMES),
  },
});
