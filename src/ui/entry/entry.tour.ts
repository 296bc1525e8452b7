/*
 * Puts the two cover pages on a scene for the tour, each held at a chosen frame of its opening
 * animation. `show` loads the page's bundle before constructing it, then fills in the text and
 * moves the animation. The texts are fixed here instead of coming from `showText`, whose random
 * tip or weekday entry would differ between runs.
 */
import { GameLanguage } from '#config/GameLanguage';
import type { BundleName } from '#res/AssetsBundle';
import { AssetsManager } from '#res/AssetsManager';
import type { TourStops } from '#tools/tour/stops';
import { advance } from '#tools/tour/time';
import { tourScene } from '#tools/tour/tourScene';
import { LoginDaysUI, SecenAniUI } from './pages';

async function show<P extends LoginDaysUI | SecenAniUI>(
  Page: { new (): P; BUNDLE_NAME: BundleName },
  frame: number,
  fill: (page: P) => void = () => {},
): Promise<void> {
  const scene = await tourScene();
  await new Promise((resolve) => AssetsManager.loadBundleAssets(Page.BUNDLE_NAME, scene, resolve));
  const page = new Page();
  scene.addChildToCenter(page);
  fill(page);
  page.startani.goto(frame);
  // At frame 18 the glaze has arrived, so the dog runs; at frame 5 the glaze is still on its way
  // down.
  if (frame === 18) page.loading.play(0, true);
  await advance(400);
}

const tip = (page: SecenAniUI) => {
  page.tipsText.text = GameLanguage.getTextById(31100002);
};
const diary = (page: LoginDaysUI) => {
  page.labDay.text = '第12天';
  page.labUnlock.text = '今天小柴学会了自己开门，客厅的地毯上全是泥爪印。明天带它去公园吧！';
};
const englishDiary = (page: LoginDaysUI) => {
  page.labDay.text = 'Day 12';
  page.labUnlock.text =
    'The puppy learned to open the door, and the rug is covered in paw prints. To the park tomorrow!';
};

export default {
  'ui/entry': () => show(SecenAniUI, 18, tip),
  'ui/entry/closing': () => show(SecenAniUI, 5, tip),
  'ui/entry/diary': (language) => show(LoginDaysUI, 18, language === 'en' ? englishDiary : diary),
} satisfies TourStops;
