import { clock, frames } from '#engine';
import type { TourStops } from '#tools/tour/stops';
import { tourScene } from '#tools/tour/tourScene';
import { playOrderAnimation } from './orderAnimation';

async function show(): Promise<void> {
  const scene = await tourScene();
  scene.addBg('game/bg/garden.jpg');
  playOrderAnimation();
  await new Promise((shown) => clock.once(1500, {}, () => shown(undefined)));
  frames.rate = 'sleep';
}

export default { 'market/order': show } satisfies TourStops;
