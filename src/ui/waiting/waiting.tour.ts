/*
 * Provides a tour stop that shows the indicator with its animation running. It uses the bare page
 * instead of `TipLoading`, so it has to start the animation and set the text itself, and the text
 * never changes.
 */
import { GameLanguage } from '#config/GameLanguage';
import { type Label, loadAll } from '#engine';
import type { TourStops } from '#tools/tour/stops';
import { advance } from '#tools/tour/time';
import { tourScene } from '#tools/tour/tourScene';
import * as ui from '../pages';

async function show(): Promise<void> {
  const scene = await tourScene();
  await new Promise((resolve) => loadAll(['wxlocal/messageBox.atlas'], scene, resolve));
  const page = new ui.game.TipLoadingUI();
  scene.addChildToCenter(page);
  page.loading.play(0, true);
  const box = page.getChildByName('tipContentBox')!;
  box.getChildByName<Label>('tipContentLabel')!.text = GameLanguage.getTextById(101051);
  await advance(400);
}

export default { 'ui/waiting': show } satisfies TourStops;
