/*
 * Connects the story page to the playback it inherits: two notifications start and stop
 * conversations, and taps on the bubble reach onButton, with a tag if they hit an answer. Between
 * conversations the page stays hidden, ready for the next one, except on low-end devices.
 */
import { getRunningScene } from '#core/scene/currentScene';
import { checkPerformanceLevelLow } from '#res/performanceLevel';
import type { DialogTrigger } from '#scene/view/ViewCommand';
import { OPTIONS_TAG } from './Conversation';
import { DialogueMediator } from './DialogueMediator';
import type { DialogView } from './DialogView';

/** Plays the story's conversations. */
export class DialogViewMediator extends DialogueMediator<DialogView> {
  static override readonly NAME = 'DialogViewMediator';

  override readonly notifications = {
    START_DIALOG: (trigger: DialogTrigger) => this.startDialog(trigger),
    STOP_POSSIBLE_GUIDE: () => this.stopGuide(),
  };

  override init(): void {
    super.init();
    // Wires all boxes once, because steps only switch their visibility. Not every box needs to
    // have the label or each button.
    for (const box of this.view.boxMain.children) {
      const bubble = box.getChildByName('qipao')!;
      bubble.getChildByName('labelClick')?.onClick(this, (touch) => this.onButton(touch));
      for (const [index, tag] of OPTIONS_TAG.entries()) {
        bubble.getChildByName(`btnSure${index}`)?.onClick(this, (touch) => this.onButton(touch, tag));
      }
    }
  }

  protected override onIdle(): void {
    if (!checkPerformanceLevelLow()) return;
    this.view.destroy();
    getRunningScene()?.resources.clear_scene_ext_res();
  }
}
