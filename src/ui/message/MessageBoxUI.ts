import { QUESTION_ORDER } from '#core/layers';
import { getRunningScene } from '#core/scene/currentScene';
import { getUIScale } from '#core/scene/screen';
import { addCommonGroup, type Box, loadAll, stage } from '#engine';
import { AssetsLoader } from '#res/AssetsLoader';
import { RES, ResManager } from '#res/ResManager';
import * as ui from '#ui/pages';

const ATLAS = ResManager.getResDir('messageBox.atlas', RES.LOCAL);

const FORMS = ['showBox', 'twoBtnBox', 'twoBtnBox2', 'showLong'] as const;
type Form = (typeof FORMS)[number];

/** The page of all message boxes. It needs nothing that has to be downloaded. */
export class MessageBoxUI extends ui.game.MessageBoxUI {
  static readonly NAME = 'MessageBoxUI';

  /** Has the pictures here for good before a box must tell that the line is down; after all that is more urgent. */
  static prepare(): void {
    addCommonGroup(ATLAS);
    loadAll([ATLAS], MessageBoxUI, () => {}, { priority: 4 });
  }

  /**
   * Opens a box in the middle of the running scene, over everything there, once its pictures are here; it has to speak
   * up without them as well. One with the same key opens once.
   */
  static show(key: string, fill: (page: MessageBoxUI) => void): void {
    AssetsLoader.load([ATLAS], MessageBoxUI, () => {
      const scene = getRunningScene();
      const parent = scene ?? stage;
      if (key && parent.getChildByName(key)) return;
      const page = new MessageBoxUI();
      page.childName = key;
      page.visible = false;
      page.zOrder = QUESTION_ORDER;
      page.coverScreen();
      page.init();
      fill(page);
      if (scene) scene.addChildToCenter(page);
      else Object.assign(stage.addChild(page).scale(getUIScale()), { centerX: 0, centerY: 0 });
      page.openView();
    });
  }

  /** Gives the key back at once: what the answer leads to may have to ask again. */
  override closeView(): void {
    this.childName = '';
    super.closeView();
  }

  /** Shows one form of the page. */
  useForm(name: Form): Box {
    for (const form of FORMS) this[form].visible = form === name;
    return this[name];
  }
}
