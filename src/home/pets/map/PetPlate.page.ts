/*
 * Lays out one centred line of text that lets touches through. PetOverlays fills and colours it
 * through the var `nameText`, so that name must stay the same.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { label } from '#ui/kit';

export const path = 'game/home/PetPlate';
export const bundle = 'HomeBase';
export const assets = ['game/home.atlas'];

/** The name over a pet on the map. */
export default {
  type: 'View',
  props: { width: 220, height: 30, anchorX: 0.5, anchorY: 0.5, mouseThrough: true },
  child: [label('number', '', { var: 'nameText', fontSize: 24, stroke: 6, left: 0, right: 0, align: 'center' })],
} satisfies PageLayout<Words>;
