/*
 * Sets up a tour stop that shows the order animation over a garden. Its files are loaded first,
 * and time then advances by 700 so that the animation is under way.
 */
import { loadAll } from '#engine';
import type { TourStops } from '#tools/tour/stops';
import { advance } from '#tools/tour/time';
import { tourScene } from '#tools/tour/tourScene';
import { playOrderAnimation } from './orderAnimation';

const FILES = ['game/bg/garden.jpg', 'game/effect.atlas', 'game/delivery.atlas', 'game/ani/car.ani'];

async function show(): Promise<void> {
  const scene = await tourScene();
  await new Promise((done) => loadAll(FILES, scene, done));
  scene.addBg('game/bg/garden.jpg');
  playOrderAnimation();
  await advance(700);
}

export default { 'market/order': show } satisfies TourStops;
