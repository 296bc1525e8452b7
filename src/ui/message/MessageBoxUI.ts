import { QUESTION_ORDER } from '#core/layers';
import { getRunningScene } from '#core/scene/currentScene';
import { getUIScale } from '#core/scene/screen';
import { addCommonGroup, type Box, isEnded, loadAll, stage } from '#engine';
import { AssetsLoader } from '#res/AssetsLoader';
import { RES, ResManager } from '#res/ResManager';
import * as ui from '#ui/pages';

const ATLAS = ResManager.getResDir('messageBox.atlas', RES.LOCAL);

const FORMS = ['showBox', 'twoBtnBox', 'twoBtnBox2', 'showLong'] as const;
type Form = (typeof FORMS)[number];

/** The page of all message boxes. It needs nothing that has to be downloaded. */
export class MessageBoxUI extends ui.game.MessageBoxUI {
  static readonly NAME = 'MessageBoxUI';

  /** Preloads the box's images at low priority and keeps them, so that it can still be shown while offline. */
  static prepare(): void {
    addCommonGroup(ATLAS);
    loadAll([ATLAS], MessageBoxUI, () => {}, { priority: 4 });
  }

  /**
   * Opens a box centred on top of the current scene once its images have loaded, or failed to, unless its owner has ended by
   * then. Only one box per key is open at a time.
   */
  static show(key: string, fill: (page: MessageBoxUI) => void, owner?: object | null): void {
    AssetsLoader.load([ATLAS], MessageBoxUI, () => {
      if (isEnded(owner)) return;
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

  /** Releases the key immediately, because the button's handler may open the same box again. */
  override closeView(): void {
    this.childName = '';
    super.closeView();
  }

  /** Shows one variant of the page. */
  useForm(name: Form): Box {
    for (const form of FORMS) this[form].visible = form === name;
    return this[name];
  }
}
