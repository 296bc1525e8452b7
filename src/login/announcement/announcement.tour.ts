/*
 * Tour stop that shows announcement 1 over the tour scene. The view commands and the announcement
 * hook are registered before the notification is sent.
 */
import { notify } from '#core/GameFacade';
import { ViewCommand } from '#scene/view/ViewCommand';
import type { TourStops } from '#tools/tour/stops';
import { advance } from '#tools/tour/time';
import { tourScene } from '#tools/tour/tourScene';
import { announcement } from './feature';

async function show(): Promise<void> {
  await tourScene();
  ViewCommand.register();
  announcement.registerHooks!();
  notify('TRIGGER_ANNOUCE', 1);
  await advance(1000);
}

export default { 'login/news': show } satisfies TourStops;
