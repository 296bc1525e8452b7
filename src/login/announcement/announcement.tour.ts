import { notify } from '#core/GameFacade';
import { ViewCommand } from '#scene/view/ViewCommand';
import type { TourStops } from '#tools/tour/stops';
import { tourScene } from '#tools/tour/tourScene';
import { loginFeature } from '../feature';

async function show(language: 'cn' | 'en'): Promise<void> {
  await tourScene(language);
  ViewCommand.register();
  loginFeature.registerHooks!();
  notify('TRIGGER_ANNOUCE', 1);
  await new Promise((done) => setTimeout(done, 1000));
}

export default {
  'login/news': () => show('cn'),
  'login/news/en': () => show('en'),
} satisfies TourStops;
