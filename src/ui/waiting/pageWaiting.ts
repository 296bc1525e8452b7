import { WAITING_ORDER } from '#core/layers';
import { clock, stage } from '#engine';
import type { UIScene } from '#scene/UIScene';
import { isPageLoading } from '#scene/view/openView';
import * as ui from '#ui/pages';

const NAME = 'pageWaiting';
const CHECK_MS = 250;
/** Pages that load faster appear without an indicator. */
const SHORT_MS = 1000;

let waited = 0;

/** Shows a puppy while a page takes long to load. Unlike the waiting indicator, it lets all touches through. */
export function watchLoadingPages(): void {
  stage.on('SCENE_ENTERED', watchLoadingPages, watch);
}

function watch(scene: UIScene): void {
  waited = 0;
  clock.loop(CHECK_MS, scene, check);
}

function check(this: UIScene): void {
  waited = isPageLoading() ? waited + CHECK_MS : 0;
  const puppy = this.getChildByName(NAME);
  if (waited <= SHORT_MS) puppy?.destroy();
  else if (!puppy) showPuppy(this);
}

function showPuppy(scene: UIScene): void {
  const page = new ui.game.TipLoadingUI();
  page.blackBg.visible = false;
  Object.assign(page, { childName: NAME, zOrder: WAITING_ORDER, centerX: 0, centerY: 0 });
  page.loading.play(0, true);
  scene.addChild(page);
}
