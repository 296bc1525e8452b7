/*
 * Shows a step of a conversation as an item's picture, and hands the label for the text back to
 * the caller.
 */
import { getResDirByType } from '#res/ImageUrlMapMgr';
import * as ui from '#ui/pages';
import type { Conversation } from './Conversation';
import { DialogNoviceViewMediator } from './DialogNoviceViewMediator';
import type { DialoguePage } from './DialogueMediator';

/** An item beside a text about it. It offers no choices. */
export class DialogNoviceView extends ui.game.DialogNoviceUI implements DialoguePage {
  static readonly NAME = 'DialogNoviceView';
  static readonly mediator = DialogNoviceViewMediator;

  showStep({ row, isFirstStep }: Conversation) {
    // A row without a type falls back to type 0.
    this.setTypeImage(row.iDialogueType ?? 0);
    // Later steps change the picture only; the bubble doesn't pop up again, and the shine keeps
    // looping.
    if (isFirstStep) {
      this.boxtext.play();
      this.shine.play(0, true);
    }
    return { labelContent: this.labelContent, hasOptions: false };
  }

  setTypeImage(itemType: number): void {
    this.rewards.skin = getResDirByType(itemType);
  }
}
