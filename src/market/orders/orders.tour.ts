import { clock, frames, loadAll } from '#engine';
import type { TourStops } from '#tools/tour/stops';
import { tourScene } from '#tools/tour/tourScene';
import { playOrderAnimation } from './orderAnimation';

const FILES = ['game/bg/garden.jpg', 'game/effect.atlas', 'game/delivery.atlas', 'game/ani/car.ani'];

async function show(): Promise<void> {
  const scene = await tourScene();
  await new Promise((done) => loadAll(FILES, scene, done));
  scene.addBg('game/bg/garden.jpg');
  playOrderAnimation();
  clock.advance(700);
  frames.rate = 'sleep';
}

export default { 'market/order': show } satisfies TourStops;
