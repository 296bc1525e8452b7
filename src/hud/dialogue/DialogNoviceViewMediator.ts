/*
 * Ties the shared dialogue handling to the item page: a notification starts a conversation, and a
 * touch on the page's label is passed to `onButton`.
 */
import type { DialogTrigger } from '#scene/view/ViewCommand';
import type { DialogNoviceView } from './DialogNoviceView';
import { DialogueMediator } from './DialogueMediator';

/** Plays the conversations that present an item. */
export class DialogNoviceViewMediator extends DialogueMediator<DialogNoviceView> {
  static override readonly NAME = 'DialogNoviceViewMediator';

  override readonly notifications = {
    START_ITEM_DIALOG: (trigger: DialogTrigger) => this.startDialog(trigger),
    STOP_POSSIBLE_GUIDE: () => this.stopGuide(),
  };

  override init(): void {
    // The shared setup runs before the page's own label is bound.
    super.init();
    this.view.labelClick.onClick(this, (touch) => this.onButton(touch));
  }
}
