/*
 * Lays out a reward dog's facts: its worth above four trait tiles, with the sale text further
 * down.
 */
import type { Words } from '#content/Words';
import { dogAssets, traitTile, worthPlate } from '#dogs/kit';
import type { PageLayout } from '#engine';
import { box, label } from '#ui/kit';

export const path = 'game/petBreed/DogFacts';
export const assets = dogAssets;

/**
 * Tiles start at x 0, 128, 256 and 384; DogFactsView destroys those for which the dog has no
 * trait.
 */
const tiles = [0, 1, 2, 3].map((i) => traitTile({ x: i * 128, scaleX: 0.9, scaleY: 0.9, mouseEnabled: false }));

export default {
  type: 'View',
  props: { width: 524, height: 230 },
  child: [
    worthPlate({ var: 'worth', centerX: 0 }),
    box({ var: 'traits', centerX: 0, y: 86 }, ...tiles),
    // Below the card and its button.
    label('number', '', { var: 'labSold', centerX: 0, y: 420, width: 620, align: 'center', wrap: true }),
  ],
} satisfies PageLayout<Words>;
