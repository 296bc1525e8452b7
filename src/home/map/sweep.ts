import { clock, type Point } from '#engine';
import type { FurnitureItem } from './FurnitureItem';
import { effect } from './mapImages';

/** A garden floor is too large for a broom, and is cleaned after a pause. */
const NO_BROOM_MS = 1000;

/** Sweeps a piece of furniture with a broom, for some passes of its animation. */
export function sweep(item: FurnitureItem, passes: number, done: () => void): void {
  if (item.posIdPrefix.includes('huayuan_di')) return clock.once(NO_BROOM_MS, item, done);
  const broom = item.parent!.addChild(effect('ani/besomClean.ani'));
  const { x, y } = broomPlace(item);
  let left = passes;
  broom.pos(x, y).on('complete', broom, () => {
    if (--left > 0) return;
    broom.destroy();
    if (!item.destroyed) done();
  });
  broom.play(0, true);
}

/** Puffs smoke at the foot of a piece of furniture. */
export function puff(item: FurnitureItem, action: string | undefined): void {
  if (!action) return;
  const smoke = item.parent!.addChild(effect('ani/homeExtra2.ani'));
  const { x, y } = item.furnitureInfo;
  // The image of an isometric piece ends at its nearest corner, in front of the middle of its footprint.
  smoke.pos(x, y - Math.min(item.width, item.height) / 4);
  smoke.once('complete', smoke, smoke.destroy).play(0, false, action);
}

function broomPlace({ posIdPrefix: prefix, furnitureInfo, width, height }: FurnitureItem): Point {
  const { x, y, anChorX, anChorY, scaleX, scaleY } = furnitureInfo;
  if (prefix.includes('louti')) {
    return {
      x: x + ((anChorX / 100 - 0.5) * width * scaleX) / 100,
      y: y + ((anChorY / 100 - 0.5) * height * scaleY) / 100,
    };
  }
  if (prefix.includes('huichen')) return { x, y: y - 160 };
  return { x, y: prefix.includes('qiang') ? y : y - 120 };
}
