/*
 * Lays out the classic board's HUD by adding two parts to the shared `hudPage`: a row in the
 * field, and a hidden knife that `MainInfoView` copies into it.
 */
import { box, image } from '#ui/kit';
import { HUD_ASSETS, hudPage } from './layout/hud';

export const path = 'game/main/Donut';
export const bundle = 'MainBase';
export const assets = HUD_ASSETS;

/** The remaining throws, centred below the ready knife. */
const knives = box(
  { name: 'knife', centerX: 0, y: 1092, width: 0, height: 60, visible: false },
  image('game/common/chip.png', { left: -18, right: -16, top: 8, height: 48, zOrder: -1 }),
);

/**
 * The lit knife lies on top of the thrown one, so hiding `light` uncovers it.
 */
const knife = box(
  { name: 'knifeItem', width: 24, height: 60, visible: false },
  image('game/hud/knife_gone.png', { x: -1 }),
  image('game/hud/knife.png', { name: 'light', x: -1 }),
);

/** The classic board's HUD. */
export default hudPage({ field: [knives], page: [knife] });
