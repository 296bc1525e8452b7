/*
 * Drives the speech bubble on the dog upgrade page: the judged state picks its text, and two
 * timelines open and close it. The dialog's visible flag is the state they share: show() sets it
 * before the opening plays, and the end of the closing timeline clears it.
 */
import { getTextById } from '#config/texts';
import type * as ui from '#ui/pages';
import { upgrade_level_state as State } from './rules';

const WORDS = {
  [State.max_level]: 61800050,
  [State.lack_material]: 61800051,
  [State.can_upgrade]: 61800052,
  [State.cond_not_enough]: 61800053,
} as const;

/** What the selected dog has to say about its next level. */
export class SpeechBubble {
  constructor(private readonly page: ui.game.petBreed.DogUpgradeUI) {
    page.qipao_close.on('complete', page, () => {
      page.dogSatDialog.visible = false;
    });
  }

  setState(state: State): void {
    this.page.labSpeech.text = getTextById(WORDS[state]);
  }

  show(): void {
    const { dogSatDialog, qipao_open } = this.page;
    if (dogSatDialog.visible) return;
    dogSatDialog.visible = true;
    qipao_open.play();
  }

  /** A bubble that is still opening stays. */
  hide(): void {
    const { dogSatDialog, qipao_open, qipao_close } = this.page;
    if (dogSatDialog.visible && !qipao_open.isPlaying) qipao_close.play();
  }
}
